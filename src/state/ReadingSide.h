#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Begins the lines of a longer text on the side from which its language is read.
class ReadingSide : public engine::Component {
 public:
  void OnEnabled() override;
};

}  // namespace ZARN_QOX
