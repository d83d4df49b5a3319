/*
 * Decides when tiles fall and when the comb is solved. Pressed tiles gather in ClickTile until two
 * are from neighbouring columns; the last tile to arrive then calls WinCheck. Restart and Skip
 * reach the tiles through actions.
 */
#include "levels/906/Mp6PuzzleManager.h"

#include "engine/Class.h"
#include "engine/Collider.h"
#include "levels/906/HexGridManager.h"
#include "levels/906/HexTile.h"

COMPONENT(QM_Common::QM_Level_906::Mp6PuzzleManager)

namespace QM_Common::QM_Level_906 {

// The first two in neighbouring columns let what lies above them fall.
void Mp6PuzzleManager::FallCheck() {
  for (const Ref<HexTile>& first : ClickTile)
    for (const Ref<HexTile>& second : ClickTile) {
      if (std::abs(first->x - second->x) != 1) continue;
      for (const HexTile* tile : {first.Get(), second.Get()}) tile->gridManager->FallTilesStart(tile->x, tile->y);
      // The whole list goes, not just the pair: after presses in columns 2, 4 and 5, those in 4
      // and 5 fall and 2 is forgotten. Returning at once matters, as the loops still run over this
      // list.
      return ClickTile.Clear();
    }
}

void Mp6PuzzleManager::WinCheck() {
  for (const Ref<Object>& point : winPointes) {
    const engine::Collider* there = engine::Collider::At(point->Position().Flat());
    const auto* tile = there ? there->Owner().Get<HexTile>() : nullptr;
    // Each point needs a red tile over it, one that cannot be clicked.
    if (!tile || tile->IsClickable) return;
  }
  Win();
}
void Mp6PuzzleManager::Win() { End(puzzleManager, {"PuzzleCompleted", 1}); }

void Mp6PuzzleManager::Restart() {
  ClickTile.Clear();
  ResetAction.Raise();
  BeginAgain();
}

void Mp6PuzzleManager::Skip() {
  // The tiles must be reset first, because that shows every tile again, even those hidden below.
  SkipAction.Raise();
  for (const Ref<Object>& point : winPointes) point->Activate(true);
  for (const Ref<Object>& tile : SkipHideTiles) tile->Activate(false);
  Win();
}

}  // namespace QM_Common::QM_Level_906
