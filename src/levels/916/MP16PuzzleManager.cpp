/*
 * Judges the whole board: a node is empty if no gem holds it, and the game is won once all gems
 * are placed. Gems ask IsEmpty before a move and call WinCheck after the last glide; Skip goes
 * straight to Win.
 */
#include "levels/916/MP16PuzzleManager.h"

#include "engine/Class.h"
#include "levels/916/Gem.h"
#include "levels/916/NodePoint.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::QM_Level_916::MP16PuzzleManager)

namespace QM_Common::QM_Level_916 {

bool MP16PuzzleManager::IsEmpty(const NodePoint& node) const {
  return gems.IndexWhere([&](const Ref<Gem>& gem) { return gem->holdingNode == &node; }) < 0;
}

void MP16PuzzleManager::WinCheck() {
  if (gems.IndexWhere([](const Ref<Gem>& gem) { return !gem->IsPlaced(); }) < 0) Win();
}
void MP16PuzzleManager::Win() {
  SetShown(winf, true);
  End(puzzleManager, {"Puzzz", 1});
}

void MP16PuzzleManager::Restart() {
  // Gem::Restart kills glides under way, so none may stay counted.
  MoveCount = 0;
  for (const Ref<Gem>& gem : gems) gem->Restart();
  SetShown(winf, false);
  BeginAgain();
}

void MP16PuzzleManager::Skip() {
  // From here on gems ignore presses and releases.
  CanPlay = false;
  for (const Ref<Gem>& gem : gems) gem->Skip();
  Win();
}

}  // namespace QM_Common::QM_Level_916
