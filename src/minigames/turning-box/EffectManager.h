#pragma once
#include "engine/Object.h"

namespace QM::ExtraPuzzle_2 {

// The sparks of a stone that has vanished. They are gone after a moment.
class EffectManager : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  float disappearTime = 1;  // seconds

  void OnEnabled() override {
    CallLater([this] { Owner().Destroy(); }, disappearTime);
  }
  void OnDisabled() override { Owner().Destroy(); }

  FIELDS(disappearTime)
};

}  // namespace QM::ExtraPuzzle_2
