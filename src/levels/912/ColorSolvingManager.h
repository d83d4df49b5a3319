#pragma once
#include "levels/912/ColorPiece.h"
#include "levels/Board.h"

namespace QM_Common::QM_Level_912 {

// The colour wheel: its panes must be as yellow and blue as they once were.
class ColorSolvingManager : public Board {
 public:
  List<Ref<ColorPiece>> AllPieces, BluePieces, yellowPiece;
  bool CanPlay = false;
  bool ClueViewed = false;  // each opening lays bare all panes
  Ref<SolvingManager> solvingManager;
  Ref<AudioManager> audioManager;  // 0 panes change their colour

  void Paint(const List<Ref<ColorPiece>>& pieces, bool blue);
  void ResetGame();
  void SkipGame();

  void OnEnabled() override { ResetGame(); }

  FIELDS(AllPieces, BluePieces, yellowPiece, CanPlay, ClueViewed, solvingManager, audioManager)
  OPTIONAL(audioManager)
  OPERATIONS(ResetGame, SkipGame)

 private:
  void CheckWinCondtion();
  void Win();
};

}  // namespace QM_Common::QM_Level_912
