#pragma once
#include "level/story/Steps.h"

namespace QM_Common {

// A thing that runs its own steps, without the manager: nothing of it is counted or saved.
class OwnSteps : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  Shared<QM_Common::Animations> Animations;

  void PlayAnimation(int animationTypeIndex);  // also one that is done
  void SetAnimationEndState(int animationTypeIndex);

  void OnClick(const engine::PointerEvent& event) override;

  FIELDS(BaseLevelManager, Animations)
  OPTIONAL(BaseLevelManager)
  OPERATIONS(PlayAnimation, SetAnimationEndState)

 protected:
  // The run brings only what is special to it.
  void StartStep(const Shared<AnimationType>& step, Steps::Run run = {});
  bool isAside = false;  // the level around it goes on as if nothing happened
};

}  // namespace QM_Common
