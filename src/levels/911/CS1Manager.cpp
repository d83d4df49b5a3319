/*
 * Checks the parcels and, when all are placed, plays a step of the level's animation; the board
 * itself ends in Win, a separate operation. Disabling the board resets it through
 * ResetLevelManually.
 */
#include "levels/911/CS1Manager.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/puzzles/SolvingManager.h"
#include "level/story/AnimationManager.h"
#include "levels/911/SelectableObject.h"
#include "levels/911/SwapObject.h"

COMPONENT(QM_Common::QM_Level_911::CS1Manager)

namespace QM_Common::QM_Level_911 {

// The step that follows tells when it is won.
void CS1Manager::CheckWin() {
  // A negative index means that no unplaced parcel was found, which also holds for an empty list.
  if (allObjects.IndexWhere([](const Ref<SelectableObject>& parcel) { return !parcel->isPlaced; }) < 0)
    solvingManager->BaseLevelManager->AnimationManager->PlayAnimation(8, 1, true);
}
void CS1Manager::Win() { End(solvingManager, {.marker = "AfterCS1", .reportAfter = 1}); }

void CS1Manager::ResetLevelManually() {
  swapObject->ResetInternalState();
  for (const Ref<SelectableObject>& parcel : allObjects) parcel->ResetSelf();
  BeginAgain();
}

}  // namespace QM_Common::QM_Level_911
