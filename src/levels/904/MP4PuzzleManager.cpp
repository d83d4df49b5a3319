/*
 * Plays a matching game on layered tiles. Tile calls Click only for an uncovered tile while
 * CanPlay holds; Click compares the pictures of two picks and either switches both tiles off and
 * counts the pair, or restarts the whole board. Thirty pairs, or Skip, lead to Win.
 */
#include "levels/904/MP4PuzzleManager.h"

#include "engine/Class.h"
#include "engine/Sprite.h"
#include "level/AudioManager.h"
#include "levels/904/Tile.h"

COMPONENT(QM_Common::QM_Level_904::MP4PuzzleManager)

namespace QM_Common::QM_Level_904 {

namespace {

const std::string& PictureOf(const Ref<Object>& tile) { return tile->Get<engine::Sprite>()->Shown(); }

}  // namespace

void MP4PuzzleManager::OnCreated() {
  // Tiles named by the scene win; the children are gathered only when the list is empty.
  if (tiles.IsEmpty())
    for (const Ref<Tile>& tile : Owner().GetAllInChildren<Tile>(true)) tiles.Add(tile->Owner());
}

void MP4PuzzleManager::Click(Object& click) {
  const PickTwo::Pick pick = picked.Take(click);
  GlowSet(pick == PickTwo::Pick::First, click.Position());
  if (pick == PickTwo::Pick::Again) return;
  PlaySound(audioManager, 0);
  if (pick == PickTwo::Pick::First) return;
  // Tiles match by the name of the picture they show, not by object or layer. One mismatch gives
  // up the pairs found so far.
  if (PictureOf(picked.First()) != PictureOf(picked.Second())) return Restart();
  for (const Ref<Object>& tile : {picked.First(), picked.Second()}) tile->Activate(false);
  picked.Clear();
  ++winCount;
  WinCheck();
}

void MP4PuzzleManager::GlowSet(bool state, engine::Vector3 pos) {
  glow->Activate(state);
  if (state) glow->SetPosition(pos.Flat());
}

void MP4PuzzleManager::Restart() {
  picked.Clear();
  winCount = 0;
  glow->Activate(false);
  for (const Ref<Object>& tile : tiles) tile->Activate(true);
  BeginAgain();
}

void MP4PuzzleManager::WinCheck() {
  // The count is fixed, so the board must hold 30 pairs, which is 60 tiles. winCount grows by one
  // at a time and cannot jump past it.
  if (winCount == 30) Win();
}
void MP4PuzzleManager::Win() { End(puzzleManager, {"AfterPuzzle", 0.5f}); }

void MP4PuzzleManager::Skip() {
  glow->Activate(false);
  for (const Ref<Object>& tile : tiles) tile->Activate(false);
  Win();
}

}  // namespace QM_Common::QM_Level_904
