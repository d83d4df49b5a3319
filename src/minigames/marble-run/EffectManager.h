#pragma once
#include "engine/Object.h"

namespace QM_Common::QM_Extra_3 {

// The sparks where a marble has ended. They are hidden after a moment.
class EffectManager : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  void OnEnabled() override { CallLater(&EffectManager::offEffect, 1); }
  void OnDisabled() override { CancelCalls(); }

  FIELDS()

 private:
  void offEffect() { Owner().Activate(false); }
};

}  // namespace QM_Common::QM_Extra_3
