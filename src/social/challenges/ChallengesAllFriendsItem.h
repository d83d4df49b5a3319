#pragma once
#include "engine/Component.h"
#include "social/Names.h"

namespace ZARN_QOX {

// A friend on the hub's own list of friends.
class ChallengesAllFriendsItem : public engine::Component {
 public:
  Ref<engine::Text> UserNameText;
  Ref<engine::Picture> UserImage;
  std::string UserTexture;

  void Initialize(std::string name);
  void SetUserImage(std::string texture);

  FIELDS(UserNameText, UserImage)
  REQUIRED()
};

}  // namespace ZARN_QOX
