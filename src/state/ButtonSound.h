#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// Lets a button click aloud.
class ButtonSound : public engine::Component {
 public:
  Ref<engine::Button> button;

  void OnFirstFrame() override;
  void PlayButtonSound();

  FIELDS(button)
  OPERATIONS(PlayButtonSound)
};

}  // namespace ZARN_QOX
