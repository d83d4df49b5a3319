#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// The play button appears once the entry of home has been seen, and at once for who has played before.
class EnablePlayButton : public engine::Component {
 public:
  Ref<Object> playButton;
  Ref<engine::Animator> playButtonAnimator;

  void ShowPlayButton();

  void OnFirstFrame() override;

  FIELDS(playButton, playButtonAnimator)
  OPTIONAL(playButtonAnimator)
  OPERATIONS(ShowPlayButton)
};

}  // namespace ZARN_QOX
