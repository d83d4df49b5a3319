#include "social/ChatManager.h"

#include "engine/Class.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::ChatManager)

namespace ZARN_QOX {

void ChatManager::Initialize() {}
void ChatManager::BeginAnew() {
  userId.clear();
  selectedUserId.clear();
  selectedId = 0;
  receivedMessages.clear();
  messages.clear();
  otherUserIds.Clear();
  playerNames.Clear();
  playerAvator.Clear();
  unseenMessageIds.clear();
  lastMessageTime.clear();
  DataManager::Instance->InitializeChatData();
}
void ChatManager::MarkMessagesAsSeen(std::string) {}
void ChatManager::AddLastSeen() {}
void ChatManager::AddRecentFriendsInChat(std::string) {}
List<std::string> ChatManager::GetUnseenMessages(const std::string&) { return {}; }
int ChatManager::GetUnseenMessageCount(const std::string&) { return 0; }
int ChatManager::GetTotalUnseenMessages() { return 0; }
void ChatManager::AddUnseenMessage(const std::string&, std::string) {}
std::string ChatManager::GetPlayerName(int) { return {}; }
int ChatManager::GetPlayerAvator(int) { return 0; }

}  // namespace ZARN_QOX
