#pragma once
#include "level/story/OwnSteps.h"

namespace QM_Common {

// A thing that takes items out of the bar without the manager.
class OnPlayAnimation : public OwnSteps {
 public:
  void OnDrop(const engine::PointerEvent& event) override;
};

}  // namespace QM_Common
