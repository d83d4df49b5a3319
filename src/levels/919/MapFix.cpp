/*
 * Shows one sheet of the wall map and keeps buttons, frame and the level's CurrectMap in step with
 * curInd. Changes of the sheet end in SetActivePanel.
 */
#include "levels/919/MapFix.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/Loop.h"
#include "engine/Object.h"
#include "level/BaseLevelManager.h"
#include "levels/919/LevelManager_919_.h"

COMPONENT(QM_Common::QM_Level_919::MapFix)

namespace QM_Common::QM_Level_919 {

void MapFix::Turn(int by) {
  // Stops at both ends: of 4 sheets, 3 + 1 stays 3. There must be at least one sheet.
  curInd = std::clamp(curInd + by, 0, lists.Count() - 1);
  SetActivePanel();
}

void MapFix::SetActivePanel() {
  const bool hasLeft = curInd > 0, hasRight = curInd < lists.Count() - 1 && !Mapfix;
  for (int i = 0; i < lists.Count(); ++i) lists[i]->Activate(i == curInd);
  LeftButton->Activate(hasLeft);
  RightButton->Activate(hasRight);
  frame->Activate(hasLeft && hasRight);
  // HintManager_919 chooses its map hint by this.
  levelManager->CurrectMap = curInd == 0;
}

void MapFix::CloseZoomShot() {
  if (Mapfix) return;
  curInd = 1;
  SetActivePanel();
}

void MapFix::Map_fix() {
  StaysRight();
  baseLevelManager->AddCustomStringToSaveData("MapFix");
}
// Apart from Map_fix so that Replay can use it without saving.
void MapFix::StaysRight() {
  Mapfix = true;
  curInd = 0;
  SetActivePanel();
}

void MapFix::ExitGame() { engine::Loop::Quit(); }

}  // namespace QM_Common::QM_Level_919
