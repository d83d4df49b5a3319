#pragma once
#include "engine/Component.h"

namespace playroom {

// The game's time stands still while this is there.
class Pause : public engine::Component {
 public:
  void OnEnabled() override;
  void OnDisabled() override;
};

}  // namespace playroom
