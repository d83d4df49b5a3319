#pragma once
#include <map>
#include <memory>
#include <set>

#include "engine/Component.h"
#include "engine/DateTime.h"

namespace ZARN_QOX {

class NewContainer;

// Talks between two players: takes what friends write into the histories on this device, whether or not the chat is
// open. Place i of the histories and of the three lists of friends belongs to the same friend.
class ChatManager : public engine::Component {
 public:
  static inline Ref<ChatManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  std::string userId;  // the player's own id
  int selectedId = 0;  // the friend on the chat screen
  std::string selectedUserId;
  int selectedAvator = 0;
  bool InsideChat = false;  // the chat screen is open

  std::set<std::string> receivedMessages;
  std::vector<std::shared_ptr<NewContainer>> messages;
  List<std::string> otherUserIds, playerNames;
  List<int> playerAvator;
  std::map<std::string, List<std::string>> unseenMessageIds;  // by friend
  std::map<std::string, engine::DateTime> lastMessageTime;    // by friend

  Event<std::string> LoadCurrentUserMessages;  // with the chat's id
  Event<> UpdateUnseenMessages;
  Event<std::string, engine::DateTime> OnLastMessageTimeUpdated;  // with the friend
  Event<std::string> AddRecentFriends;                            // with the friend

  void Initialize();
  void BeginAnew();  // after the account was deleted: the next one has other friends
  void MarkMessagesAsSeen(std::string friendId);
  void AddLastSeen();
  void AddRecentFriendsInChat(std::string friendId);
  List<std::string> GetUnseenMessages(const std::string& friendId);
  int GetUnseenMessageCount(const std::string& friendId);
  int GetTotalUnseenMessages();  // how many friends wait to be read
  void AddUnseenMessage(const std::string& friendId, std::string messageId);
  std::string GetPlayerName(int index);
  int GetPlayerAvator(int index);
};

}  // namespace ZARN_QOX
