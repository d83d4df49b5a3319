#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// The page at the end of a level.
class CongratulationPage : public engine::Component {
 public:
  static inline bool isInCongratulationPage = false;
  static inline bool ChallengeTimeOver = false;  // set for the next page: a challenge was lost, the level not finished
};

}  // namespace ZARN_QOX
