#pragma once
#include "engine/Component.h"

namespace QOX {

// Where the player would be asked whether they may be tracked. This device doesn't ask.
class AttPermissionRequest : public engine::Component {
 public:
  void OnFirstFrame() override;
};

}  // namespace QOX
