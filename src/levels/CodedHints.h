#pragma once
#include "levels/LevelHints.h"

namespace QM_Common {

// Hints that can be typed as lines of text by whoever writes the level. The table of a level makes them without it.
class CodedHints : public LevelHints {
 public:
  std::string AllCodes;
  int CurrentHintID = 0;  // of the next line

  void SetupAuto();

  FIELDS(AllCodes, CurrentHintID)
};

}  // namespace QM_Common
