#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/PageEvents.h"

namespace ZARN_QOX {

// The way to the free wheel moves while there is a spin to be had.
class FreeSpinWheelAnimationCheck : public engine::Component {
 public:
  Ref<engine::Animator> animator;

  void UpdateUI();
  void OnEnabled() override;
  void OnDisabled() override { shown.Leave(); }

  FIELDS(animator)
  OPTIONAL(animator)

 private:
  PageEvents shown;
};

}  // namespace ZARN_QOX
