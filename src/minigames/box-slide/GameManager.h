#pragma once
#include "engine/Button.h"
#include "engine/Collider.h"
#include "minigames/box-slide/Tile.h"

namespace QM_Common::Earned_Coins::P11 {

class Ball;
class Hint;
class MainManager;

ENUM(BoardState, NO_MOVE, MOV_RIGHT, MOV_LEFT, MOV_UP, MOV_DOWN, ROTATE)

// The play of one level: tiles slide to free cells and turn, and when they make a way home, the ball rolls.
class GameManager : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;
  static constexpr int Order = -1;  // the board has its place before the level is loaded
  static constexpr engine::Keep kept = engine::Keep::Scene;
  static inline Ref<GameManager> Instance;
  static inline bool soundEnabled = true;
  static constexpr float boardBorderWidth = 0.15f;  // in the board's picture
  static inline engine::Vector2 tileSize;           // of a cell, in world units

  std::string ballTemplate, levelCompletedTemplate, genericTemplate;  // parts
  Ref<MainManager> manager;
  Ref<Hint> hint;
  Ref<Object> HintTaransform;
  Ref<engine::Button> hintButton;
  Ref<Object> board;
  List<Ref<Tile>> tiles;
  Ref<Tile> startTile, goalTile;
  Ref<Object> ball;
  Ref<Ball> ballScript;
  float boardInitX = 0, boardInitY = 0;  // the upper left corner
  Ref<engine::Collider> boardCollider;   // of the last cell
  BoardState boardState = BoardState::NO_MOVE;
  Ref<Tile> targetTile;     // under the finger since it was pressed
  bool startSwipe = false;  // the press has become a drag
  int tileX = 0, tileY = 0, moveToX = 0, moveToY = 0;
  engine::Vector3 targetPosition;
  int stars = 0;
  bool goalAchieved = false;
  bool isWin = false;  // the ball rolls
  Ref<Object> levelCompletedDialog, genericDialog;

  static void ReadSoundSetting(const std::string& preference);

  void LoadLevel();
  void UpdateLevel();
  void FinishLevel();
  void RestartLevel();
  void RestartLevelW() { RestartLevel(); }
  void SetHintCountText();
  void ShowLevelCompletedDialog(int stars);

  void OnCreated() override;
  void OnEnabled() override;
  void OnFirstFrame() override;

  FIELDS(ballTemplate, levelCompletedTemplate, genericTemplate, manager, hint, HintTaransform, hintButton, board, tiles,
         startTile, goalTile, ball, ballScript, boardInitX, boardInitY, boardCollider, boardState, targetTile,
         startSwipe, tileX, tileY, moveToX, moveToY, targetPosition, stars, goalAchieved, isWin, levelCompletedDialog,
         genericDialog)
  REQUIRED(ballTemplate)
  OPERATIONS(RestartLevel, RestartLevelW, ShowLevelCompletedDialog)

 private:
  void FitBoard();
  void MakeBall();
  void MakeCells(engine::Vector2 mapSize);
  void MakeDialogs();
  engine::Collider* UnderPointer() const;
  Ref<Tile> TileUnderPointer();
  void FindCell(engine::Vector3 place, int& x, int& y) const;
  bool TakesPresses() const;
  void Release();
  void FollowDrag();
  void Slide();
  void FinishMove();
  void CheckPath();
};

// Stretches a widget over its whole parent.
void FillParent(Object& widget);

}  // namespace QM_Common::Earned_Coins::P11
