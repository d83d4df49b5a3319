/*
 * Reports a press on a tile to the board and puts the tile back to its first place when the board
 * resets.
 */
#include "levels/909/TileClick.h"

#include "engine/Class.h"
#include "level/AudioManager.h"
#include "levels/909/Mp9PuzzleManager.h"

COMPONENT(QM_Common::QM_Level_909::TileClick)

namespace QM_Common::QM_Level_909 {

void TileClick::OnCreated() {
  SpriteButton::OnCreated();
  startPos = Owner().Position().Flat();
  pressEvent.Add(this, [this] { manager->Click(Owner()); });
  manager->ResetAction.Add(this, &TileClick::Restart);
}

void TileClick::Restart() {
  Release();
  Owner().SetPosition(startPos);
}

void TileClick::OnPressed(const engine::PointerEvent& event) {
  // Tested before the sound, so a press that does not count stays silent.
  if (isAnimateing || !manager->CanPlay) return;
  PlaySound(manager->audioManager, 0);
  SpriteButton::OnPressed(event);
}

}  // namespace QM_Common::QM_Level_909
