#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// The page at the end of a level.
class CongratulationPage : public engine::Component {
 public:
  static inline bool isInCongratulationPage = false;
};

}  // namespace ZARN_QOX
