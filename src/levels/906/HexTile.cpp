/*
 * Handles a press on a tile, its glide to a new cell and its return to the start. A press removes
 * the tile and lets the manager look for a pair. MovingCount is shared by all tiles: it holds back
 * presses during a move and tells when the last one has arrived.
 */
#include "levels/906/HexTile.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "engine/Sprite.h"
#include "level/AudioManager.h"
#include "levels/906/Mp6PuzzleManager.h"

COMPONENT(QM_Common::QM_Level_906::HexTile)

namespace QM_Common::QM_Level_906 {

void HexTile::Init() {
  startId = {x, y};
  startPos = Owner().Position();
  manager->ResetAction.Add(this, &HexTile::Restart);
  manager->SkipAction.Add(this, &HexTile::Skip);
}

void HexTile::OnPressed(const engine::PointerEvent& event) {
  if (!IsClickable || !manager->CanPlay) return;
  if (manager->MustWait(manager->MovingCount > 0, [this, event] { OnPressed(event); })) return;
  if (!Owner().IsActive()) return;  // it was pressed twice while others moved
  PlaySound(manager->audioManager, 0);
  manager->ClickTile.Add(this);
  // The cell must be empty before FallCheck, since the fall looks for gaps in the grid.
  gridManager->RemoveTile(x, y);
  manager->FallCheck();
}

// A tile that falls may have to slide on before it has arrived.
void HexTile::MoveToPosition(engine::Vector3 target) {
  // Tiles are counted, not glides: one that slides on while falling is counted once, and its last
  // glide takes it off again.
  if (!move.IsRunning()) ++manager->MovingCount;
  move.Kill();
  move = engine::Tweens::Move(Owner(), target, 0.2f).With(engine::Ease::Linear).Then(this, [this] {
    if (--manager->MovingCount == 0) manager->WinCheck();
  });
}

void HexTile::Restart() {
  // The glide is about to be killed, so its count is taken off here, while IsRunning can still
  // tell.
  if (move.IsRunning()) --manager->MovingCount;
  move.Kill();
  Owner().Activate(true);
  Owner().SetPosition(startPos);
  x = startId.x;
  y = startId.y;
  // The cell it leaves needs no clearing: every cell began with a tile, so a reset of them all
  // writes each one anew.
  gridManager->At(x, y) = Owner();
}

void HexTile::Skip() {
  Restart();
  if (!IsClickable) Owner().Get<engine::Sprite>()->Show(gridManager->GreenSprite);
}

}  // namespace QM_Common::QM_Level_906
