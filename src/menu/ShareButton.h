#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// A button that sends the game's address to somebody.
class ShareButton : public engine::Component {
 public:
  Ref<engine::Button> shareButton;  // that of its own object
  std::string ShareLink;

  ShareButton();
  void OnFirstFrame() override;
  void ShareText();
};

}  // namespace ZARN_QOX
