#pragma once
#include "levels/LevelHints.h"

namespace QM_Common {

// The same as CodedHints, for levels whose lines are written another way.
class BoxedHints : public LevelHints {
 public:
  std::string hintName = "Enter Hint Name below", HintBox;
  int CurrentHintID = 0;  // of the next line

  void HintInitialized();

  FIELDS(hintName, HintBox, CurrentHintID)
};

}  // namespace QM_Common
