#pragma once
#include "engine/Component.h"
#include "social/Names.h"

namespace ZARN_QOX {

// A friend whom the player can give to, or ask.
class FriendItemForSharing : public engine::Component {
 public:
  std::string username, userId;
  Ref<ZARN_QOX::FriendsListForSharing> friendsListForSharing;
  Ref<engine::Text> usernameText;
  Ref<engine::Picture> profilePicture;

  void Show(const FriendRow& player, Ref<ZARN_QOX::FriendsListForSharing> list);
  void selectFriend();
  void selectFriendForRequest();

  FIELDS(usernameText, profilePicture)
  REQUIRED()
  OPERATIONS(selectFriend, selectFriendForRequest)
};

}  // namespace ZARN_QOX
