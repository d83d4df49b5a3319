#include "levels/906/HintManager_906.h"

#include "engine/Class.h"
#include "level/puzzles/SolvingManager.h"

COMPONENT(QM_Common::QM_Level_906::HintManager_906)

namespace QM_Common::QM_Level_906 {

// Press and frame stand take two things each, which lie behind other things in any order.
void HintManager_906::ShowZoomShotHint() {
  bool isLed = false;
  switch (Selected()) {
    case 62:
      isLed = TakeFirst({{63, 63, Shown, {54}},
                         {64, 64, Shown, {60}},
                         {51, 50, Redirected},
                         {54, 52},
                         {57, 55, Redirected},
                         {60, 58, Redirected}});
      break;
    case 72:
      isLed = TakeFirst({{73, 73, Shown, {69}}, {74, 74, Shown, {71}}, {69, 68, Redirected}, {71, 70, Redirected}});
      break;
  }
  if (!isLed) LevelHints::ShowZoomShotHint();
}

void HintManager_906::OnShowHintTypeSolving(Hint current) {
  switch (current->SolvingHintID) {
    case 0:
      return SideHint(PatternSolving, 0, "Custom_Solving_1_SH");
    case 1:
      return SideHint(CustomNumSolving, 1, "Custom_Solving_2_SH");
    case 2:
      return SideHint(ClickorderSolving, 2, "Custom_Solving_3_SH");
    default:
      return LevelHints::OnShowHintTypeSolving(current);
  }
}

void HintManager_906::OnObjectHintCompleted(Hint hint) {
  switch (hint->UniqueID) {
    case 4:
    case 5:
      return Group(3, {4, 5}, true);
    case 11:
    case 12:
      return Group(9, {11, 12}, true);
    case 36:
    case 37:
      return Group(33, {36, 37}, true);
    case 60:
    case 61:
      return Group(58, {60, 61}, true);
    case 63:
    case 64:
      return Select(62);
    case 73:
    case 74:
      return Select(72);
  }
}

}  // namespace QM_Common::QM_Level_906
