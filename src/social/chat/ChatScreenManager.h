#pragma once
#include "engine/Component.h"
#include "engine/DateTime.h"
#include "engine/Task.h"
#include "social/Names.h"

namespace ZARN_QOX {

// The chat screen: the friends on the left, and the talk with the chosen one.
class ChatScreenManager : public engine::Component {
 public:
  Ref<engine::TextField> InputField;
  Ref<engine::Button> sendButton;
  Ref<MessageContainer> messageContainer;
  Ref<FriendsButtonCreator> friendsButtonCreator;  // the template
  Ref<Object> friendsButtonCreatorObj;             // holds the buttons
  Ref<ChatSearchFriends> chatSearchFriends;
  Ref<ChatUIManager> chatUIManager;
  Ref<ChatNotificationManager> chatNotificationManager;
  Ref<Object> NoMessages, NoInternetPopUp;                // what an empty chat says, and one without a network
  List<Ref<FriendsButtonCreator>> FriendsButtonCreators;  // in the order of the friends

  void UnloadChat();
  void UpdateUnseenMessagesUI();
  void AddRecentTimeFriends(std::string friendId);
  void LoadTheCurrentMessages(std::string chatId);
  void UpdateLastMessageTimeUI(std::string friendId, engine::DateTime time);
  std::string GetPlayerName(int index);
  int GetPlayerAvator(int index);

  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override;
  void OnDestroyed() override;

  FIELDS(InputField, sendButton, messageContainer, friendsButtonCreator, friendsButtonCreatorObj, chatSearchFriends,
         chatUIManager, chatNotificationManager, NoMessages, NoInternetPopUp)
  REQUIRED()
  OPERATIONS(UnloadChat)

 private:
  void ListFriends();
  void AddFriend(int index);
  void FollowFriends();
  int FirstInSight() const;
  void Select(int index);
  void ShowNewest();
  void Send();
  static engine::Task<> Deliver(Ref<ChatScreenManager> screen, std::string from, std::string to, std::string text);
};

}  // namespace ZARN_QOX
