/*
 * Holds the widgets and the identity of one row in the chat list, whose looks are changed through
 * its methods.
 */
#pragma once
#include "engine/Component.h"
#include "social/Names.h"

namespace ZARN_QOX {

// A friend on the chat screen.
class FriendsButtonCreator : public engine::Component {
 public:
  Ref<engine::Button> currentButton;
  Ref<engine::Text> FriendName, messgaeCount;
  Ref<Object> messageObj;  // the badge
  Ref<engine::Picture> messageImg, SelectedImg, ProfileImg;
  std::string selectedSprite, defaultSprite;
  Ref<engine::Text> lastMessageTimeText;
  std::string playerName, playerID;
  // Must be set before SetProfileImg, which looks up the portrait by it; a later change shows only
  // after another call.
  int playerAvatarId = 0;

  void EnableMessageCount(int count);
  void DisableMessageCount();
  void SetSelected();
  void SetDefault();
  void SetProfileImg();
  void UpdateLastMessageTime(std::string time);

  FIELDS(currentButton, FriendName, messgaeCount, messageObj, messageImg, SelectedImg, ProfileImg, selectedSprite,
         defaultSprite, lastMessageTimeText)
  REQUIRED()
};

}  // namespace ZARN_QOX
