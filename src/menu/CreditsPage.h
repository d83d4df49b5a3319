#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// The rolling credits stand still while they are held.
class CreditsPage : public engine::Component {
 public:
  Ref<engine::Animator> animator;

  void OnPressed(const engine::PointerEvent&) override;
  void OnReleased(const engine::PointerEvent&) override;
  void OnDisabled() override;

  FIELDS(animator)

 private:
  void Roll(float speed);
};

}  // namespace ZARN_QOX
