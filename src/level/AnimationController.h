#pragma once
#include "engine/Component.h"
#include "level/Animations.h"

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
};

// A thing that runs its own steps, without the manager: nothing of it is counted or saved.
class OnPlayAnimation : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  Shared<QM_Common::Animations> Animations;

  void PlayAnimation(int animationTypeIndex);  // also one that is done
  void SetAnimationEndState(int animationTypeIndex);

  void OnCreated() override;
  void OnClick(const engine::PointerEvent& event) override;
  void OnDrop(const engine::PointerEvent& event) override;

  FIELDS(BaseLevelManager, Animations)
  OPTIONAL(BaseLevelManager)
  OPERATIONS(PlayAnimation, SetAnimationEndState)

 private:
  void StartStep(const Shared<AnimationType>& step, const Ref<InventorySlot>& slot);
};

}  // namespace QM_Common
