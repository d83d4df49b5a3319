/*
 * Chooses hints for the two close-ups that take a pair of things, and for the three puzzles.
 * Anything not handled here goes on to LevelHints.
 */
#include "levels/906/HintManager_906.h"

#include "engine/Class.h"
#include "level/puzzles/SolvingManager.h"
#include "levels/906/Hints.h"

COMPONENT(QM_Common::QM_Level_906::HintManager_906)

namespace QM_Common::QM_Level_906 {

using namespace Hints_906;

// Press and frame stand take two things each, which lie behind other things in any order.
void HintManager_906::ShowZoomShotHint() {
  bool isLed = false;
  switch (Selected()) {
    // The order matters: putting down a cog that was taken stands before fetching another thing.
    case pelletPress:
      isLed = TakeFirst({Here(dropLargeCog).After({takeLargeCog}), Here(dropSmallCog).After({takeSmallCog}),
                         Go(takeScrewdriver, workbench), Here(takeLargeCog, flap), Go(takePliers, crate),
                         Go(takeSmallCog, cableBox)});
      break;
    case frameStand:
      isLed = TakeFirst({Here(dropLightComb).After({takeLightComb}), Here(dropDarkComb).After({takeDarkComb}),
                         Go(takeLightComb, smokeDuct), Go(takeDarkComb, queensBox)});
      break;
  }
  if (!isLed) LevelHints::ShowZoomShotHint();
}

// Each ID leads to a puzzle and to the mark of its side hint, numbered one higher: ID 1 gives
// CustomNumSolving and Custom_Solving_2_SH. LevelManager_906 looks for the same marks in Replay,
// so both must agree.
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

}  // namespace QM_Common::QM_Level_906
