#pragma once
#include "engine/Component.h"
#include "engine/Time.h"

namespace QM_Common {

// The page that says how a mini-game goes. The game stands as long as it is read.
class Rules : public engine::Component {
 public:
  void OnEnabled() override { engine::Time::SetScale(0); }
  void OnDisabled() override { engine::Time::SetScale(1); }

  FIELDS()
};

}  // namespace QM_Common
