#pragma once
#include <map>
#include <memory>
#include <set>

#include "engine/Component.h"
#include "engine/DateTime.h"
#include "platform/Documents.h"

namespace ZARN_QOX {

class NewContainer;

// Talks between two players: takes what friends write into the histories on this device, whether or not the chat is
// open. Place i of the histories and of the three lists of friends belongs to the same friend.
//
// The cloud is only a mailbox: who has a message in the saved history and has seen it marks it there, and once both
// have, it is removed.
class ChatManager : public engine::Component {
 public:
  static inline Ref<ChatManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  std::string userId;  // the player's own id
  int selectedId = 0;  // the friend on the chat screen
  std::string selectedUserId;
  int selectedAvator = 0;
  bool InsideChat = false;  // the chat screen is open

  std::set<std::string> receivedMessages;  // those that the histories have taken in this run
  std::vector<std::shared_ptr<NewContainer>> messages;
  List<std::string> otherUserIds, playerNames;
  List<int> playerAvator;
  std::map<std::string, List<std::string>> unseenMessageIds;  // by friend
  std::map<std::string, engine::DateTime> lastMessageTime;    // by friend
  std::set<std::string> formerFriends;                        // their game may not know it yet

  Event<std::string> LoadCurrentUserMessages;  // with the chat's id
  Event<> UpdateUnseenMessages;
  Event<std::string, engine::DateTime> OnLastMessageTimeUpdated;  // with the friend
  Event<std::string> AddRecentFriends;                            // with the friend
  Event<> FriendsChanged;                                         // their places, too

  static std::string ChatOf(const std::string& one, const std::string& other);  // its id, whoever asks
  static std::string MessagesOf(const std::string& chat) { return "QMChat/" + chat + "/messages"; }

  void Initialize();     // knows all friends who were fetched
  void FollowFriends();  // they were fetched just now: whoever isn't among them can't write any more
  void BeginAnew();      // after the account was deleted: the next one has other friends
  void MarkMessagesAsSeen(std::string friendId);
  void AddLastSeen();
  void AddRecentFriendsInChat(std::string friendId);
  List<std::string> GetUnseenMessages(const std::string& friendId);
  int GetUnseenMessageCount(const std::string& friendId);
  int GetTotalUnseenMessages();  // how many friends wait to be read
  void AddUnseenMessage(const std::string& friendId, std::string messageId);
  std::string GetPlayerName(int index);
  int GetPlayerAvator(int index);

  void OnDisabled() override;

 private:
  void Forget();
  void AddFriend(const std::string& friendId, const std::string& name, int avatar);
  void RemoveFriend(int index);
  void Hear(const std::string& friendId, const List<platform::Documents::Document>& documents);

  std::map<std::string, platform::Documents::Listener> chatListeners;  // by chat
  std::map<std::string, List<std::string>> unmarked;  // by friend: what lies in the cloud without the player's mark
};

}  // namespace ZARN_QOX
