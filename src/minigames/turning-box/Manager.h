#pragma once
#include "engine/Collider.h"
#include "engine/Text.h"
#include "level/AudioManager.h"
#include "minigames/hub/EarnedCoinsPuzzleManager.h"

namespace QM::ExtraPuzzle_2 {

class Board;
class Colors;
class rayPoint;

// Leads from box to box, counts the turns, and lets three of a kind vanish when all stones lie still.
class Manager : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  List<Ref<Object>> Levels;  // only the current one is shown
  List<int> moveCounts;      // turns that each level allows
  int levelIndex = 0;
  int CurrentMove = 0;  // turns left
  int resetCount = 0;   // each makes the stars fewer
  bool canPlay = true;
  bool isMovingg = false;  // the box turns
  Ref<Board> board;
  float duration = 0.35f;        // of a turn, in seconds
  float fallSpeed = 12;          // units a second
  float fadeOutDuration = 0.3f;  // seconds
  List<Ref<rayPoint>> allRayPoints;
  engine::LayerMask PointMask, colorMask;
  List<Ref<Colors>> allcolors, blocks;        // of this level
  List<Ref<Colors>> matchedColors;            // they vanish
  Ref<QM_Common::AudioManager> audioManager;  // 0 a turn, 1 a stone lands, 2 it vanishes
  Ref<Object> MainParent;                     // what vanishes leaves its sparks here
  Ref<engine::Text> levelNumber, movesLeft, movesLeft2;
  Ref<Object> HighLetMoveCount;  // shows the turns that are left; hidden when the level is won
  int coinPerWalk = 5;           // the price of a walkthrough, in gold
  List<std::string> walkThrough;
  Ref<Object> walkButton, walkPrice;  // hidden without a video; without a price once it is paid
  Ref<QM_Common::EarnedCoinsPuzzleManager> earnedCoinsManager;

  // Of the scene's buttons
  void nextLevel();
  void resetGame();
  void skipGame();
  void addMove(int count);
  void showWalk();
  void setHint(int value);

  bool TakesTurns() const;  // nothing moves, and there are turns left
  void decreaseMove();
  void triggerFall();
  void startMatches();
  bool IsMoving() const;

  void OnFirstFrame() override;

  FIELDS(Levels, moveCounts, levelIndex, CurrentMove, resetCount, canPlay, isMovingg, board, duration, fallSpeed,
         fadeOutDuration, allRayPoints, PointMask, colorMask, allcolors, blocks, matchedColors, audioManager,
         MainParent, levelNumber, movesLeft, movesLeft2, HighLetMoveCount, coinPerWalk, walkThrough, walkButton,
         walkPrice, earnedCoinsManager)
  OPTIONAL(movesLeft2, walkThrough, walkButton, walkPrice)
  OPERATIONS(nextLevel, resetGame, skipGame, addMove, showWalk, setHint)

 private:
  void Open(int level);
  void ShowMoves();
  void ShowBanner();
  void ShowWalkButton();
  std::string WalkLink() const;
  std::string WalkMark() const;  // the preference that says whether it is paid
  bool HasStones() const;
  void Mark(const List<Ref<Colors>>& shape);
  void Win();
  void PayAndGoOn();
  engine::Routine LoseWhenStill();
};

}  // namespace QM::ExtraPuzzle_2
