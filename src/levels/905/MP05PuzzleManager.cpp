/*
 * Tests, resets and skips the columns of tiles. A solved or skipped board puts each column into
 * its final state and ends through winner, while a restart sets the columns back and ends in
 * BeginAgain.
 */
#include "levels/905/MP05PuzzleManager.h"

#include <algorithm>

#include "engine/Class.h"
#include "levels/905/Scroll.h"

COMPONENT(QM_Common::QM_Level_905_puzzle::MP05PuzzleManager)

namespace QM_Common::QM_Level_905_puzzle {

void MP05PuzzleManager::WinCheck() {
  const bool isSolved = std::ranges::all_of(winPoints->Children(), [this](const Ref<Object>& target) {
    // A target with no tile at its point fails like one over a tile of another name.
    const engine::Collider* tile = engine::Collider::At(target->Position().Flat(), tileMask.Bits());
    return tile && tile->Owner().Name() == target->Name();
  });
  if (!isSolved) return;
  CanPlay = false;
  for (const Ref<Scroll>& scroll : scrolls) scroll->Skip();  // the picture has no steps in it
  winner();
}

void MP05PuzzleManager::Restart() {
  for (const Ref<Scroll>& scroll : scrolls) scroll->Restart();
  BeginAgain();
}

void MP05PuzzleManager::Skip() {
  for (const Ref<Scroll>& scroll : scrolls) scroll->Skip();
  winner();
}

}  // namespace QM_Common::QM_Level_905_puzzle
