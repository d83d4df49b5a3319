#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// A button that invites somebody who has the game to a friendship.
class AddFriendsShare : public engine::Component {
 public:
  Ref<engine::Button> shareButton;

  void OnFirstFrame() override;
  void ShareText();
  void ShareLink();
  std::string OurLink();

  FIELDS(shareButton)
  REQUIRED()
};

}  // namespace ZARN_QOX
