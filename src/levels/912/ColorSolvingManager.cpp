/*
 * Paints panes for the colour buttons and compares them with their wanted colours after each
 * painting. CanPlay bars painting once the wheel is won, and ResetGame opens it again, but not
 * before ClueViewed is set.
 */
#include "levels/912/ColorSolvingManager.h"

#include "engine/Class.h"
#include "level/AudioManager.h"

COMPONENT(QM_Common::QM_Level_912::ColorSolvingManager)

namespace QM_Common::QM_Level_912 {

void ColorSolvingManager::Paint(const List<Ref<ColorPiece>>& pieces, bool blue) {
  if (!CanPlay) return;
  PlaySound(audioManager, 0);
  for (const Ref<ColorPiece>& piece : pieces) piece->ChangeSprite(blue);
  CheckWinCondtion();
}

void ColorSolvingManager::CheckWinCondtion() {
  for (const Ref<ColorPiece>& piece : BluePieces)
    if (piece->isBlue != piece->MustBlue) return;
  // The test is turned round here: MustYellow true wants isBlue false, and MustYellow false wants
  // it true.
  for (const Ref<ColorPiece>& piece : yellowPiece)
    if (piece->isBlue == piece->MustYellow) return;
  Win();
}

void ColorSolvingManager::Win() {
  CanPlay = false;
  End(solvingManager, {"BG3_SolvingCompleted", 1});
}

void ColorSolvingManager::SkipGame() {
  for (const Ref<ColorPiece>& piece : BluePieces) piece->ChangeSprite(piece->MustBlue);
  for (const Ref<ColorPiece>& piece : yellowPiece) piece->ChangeSprite(!piece->MustYellow);
  Win();
}

void ColorSolvingManager::ResetGame() {
  if (!ClueViewed) return;
  for (const Ref<ColorPiece>& piece : AllPieces) piece->ResetMe();
  CanPlay = true;
  BeginAgain();
}

}  // namespace QM_Common::QM_Level_912
