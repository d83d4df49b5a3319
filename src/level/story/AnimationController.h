#pragma once
#include <vector>

#include "level/story/Steps.h"

namespace QM_Common {

// The thing's own ear: it hears presses and drops and asks the manager for the step that they mean.
class AnimationController : public engine::Component {
 public:
  Shared<QM_Common::Animations> Animations;  // given by the manager
  bool IsBG = false;                         // lies in a room: waiting steps play when the room is shown

  void SetAnimationEndState(Shared<AnimationType> animationType);
  void OnZoomShotFullyOpened();
  void PlayWaitingSteps();

  void OnEnabled() override;
  void OnPressed(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;
  void OnDrop(const engine::PointerEvent& event) override;

  FIELDS(IsBG)

 private:
  // Itself and those below it, the topmost first: what has no outline of its own hears through its close-up.
  std::vector<AnimationController*> Hearing() const;
  Shared<AnimationType> WithText() const;
};

}  // namespace QM_Common
