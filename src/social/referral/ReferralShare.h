#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// A button that invites somebody to the game.
class ReferralShare : public engine::Component {
 public:
  Ref<engine::Button> shareButton;

  void OnFirstFrame() override;
  void ShareText();
  void ShareLink();
  std::string OurLink();        // by which the game itself opens
  void ShareLinkWithChooser();  // sends that one

  FIELDS(shareButton)
  REQUIRED()
};

}  // namespace ZARN_QOX
