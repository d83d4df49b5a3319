#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Ties a level to what lies around it: store, questions, its end.
class GameManager : public engine::Component {
 public:
  void CheckIsRateUsPop(const List<int>& levels);
  void ShowInLevelAdPopUp();
  void ShowNeededGoldCoinCount(int missing);
  void ShowNeededSkipCount(int missing);
};

}  // namespace ZARN_QOX
