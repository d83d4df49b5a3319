#pragma once
#include "level/story/OwnSteps.h"

namespace QM_Common {

// Where things out of the bag belong: each right one plays the next step.
class HiddenObjectItemPlayAnimation : public OwnSteps {
 public:
  void OnDrop(const engine::PointerEvent& event) override;
};

}  // namespace QM_Common
