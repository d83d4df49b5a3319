#include "social/chat/ChatScreenManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChatScreenManager)

namespace ZARN_QOX {

void ChatScreenManager::UnloadChat() {}
void ChatScreenManager::UpdateUnseenMessagesUI() {}
void ChatScreenManager::AddRecentTimeFriends(std::string) {}
void ChatScreenManager::LoadTheCurrentMessages(std::string) {}
void ChatScreenManager::UpdateLastMessageTimeUI(std::string, engine::DateTime) {}
std::string ChatScreenManager::GetPlayerName(int) { return {}; }
int ChatScreenManager::GetPlayerAvator(int) { return 0; }

}  // namespace ZARN_QOX
