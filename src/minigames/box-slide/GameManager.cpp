/*
 * Runs a sliding-tile puzzle in which the player joins grooves until a ball can roll from the
 * start tile. FitBoard sizes picture and camera, and LoadLevel then collects the tiles and makes
 * the ball, the cells and the dialogs. UpdateLevel turns the finger into one move at a time, with
 * boardState telling which move is under way and targetTile which tile is held. Each finished move
 * ends in CheckPath, which follows the joined tiles and, if the way is complete, sets the ball
 * rolling; the ball calls FinishLevel when it arrives.
 */
#include "minigames/box-slide/GameManager.h"

#include <algorithm>

#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "engine/Preferences.h"
#include "engine/Scenes.h"
#include "engine/Time.h"
#include "level/AudioManager.h"
#include "minigames/box-slide/Ball.h"
#include "minigames/box-slide/Board.h"
#include "minigames/box-slide/Hint.h"
#include "minigames/box-slide/LevelCompletedDialog.h"
#include "minigames/box-slide/LevelText.h"
#include "minigames/box-slide/MainManager.h"
#include "minigames/box-slide/SoundManager.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::Earned_Coins::P11::GameManager)

namespace QM_Common::Earned_Coins::P11 {

using engine::Pointer;
using engine::Scenes;
using engine::Vector2;
using engine::Vector3;

// Anchors in opposite corners and no extra size make the widget stretch with its parent.
void FillParent(Object& widget) {
  widget.SetRect({.size = {}, .anchorLow = {0, 0}, .anchorHigh = {1, 1}});
  widget.SetAnchoredPosition({});
}

// Set-up

void GameManager::OnCreated() { engine::Time::SetFrameRate(60); }

void GameManager::OnEnabled() {
  manager = Scenes::FindTagged("Finish")->Get<MainManager>();
  hint = Owner().GetInChildren<Hint>();
  const Object* button = Scenes::FindNamed("Hint-Button");
  hintButton = button ? button->Get<engine::Button>() : nullptr;
}

void GameManager::OnFirstFrame() {
  ReadSoundSetting("SoundSettings");
  FitBoard();
}

void GameManager::ReadSoundSetting(const std::string& preference) {
  // Sound is on until something else is stored: a missing preference becomes 1.
  if (!engine::Preferences::Has(preference)) engine::Preferences::Set(preference, 1);
  soundEnabled = engine::Preferences::Whole(preference) != 0;
}

// The frame of the board's picture surrounds all cells, and the camera sees the whole board.
void GameManager::FitBoard() {
  board = Owner().GetInChildren<Board>()->Owner().Parent();
  const Board& size = *Owner().GetInChildren<Board>();
  Object* const named = board->FindChild("board-image");
  Object& image = named ? *named : *board;
  const auto& sprite = *image.Get<engine::Sprite>();
  tileSize = size.tileSize * (1 / static_cast<float>(size.pixelsToUnits));
  constexpr float side = 6.71f;  // of the picture, however finely it is drawn
  // The scale makes the part inside the borders as large as the cells together. With a border of
  // 0.355, 6.71 - 0.71 leaves 6, so six tiles of 1 unit give a scale of 1. The tiles' corner then
  // lies at 0.355 - 3.355 = -3, just inside the left border.
  const Vector2 scale = size.mapSize * tileSize * (1 / (side - 2 * boardBorderWidth));
  image.SetLocalScale(Vector3(scale * (side / sprite.OwnSize().x), 1));
  const Vector2 whole = sprite.WorldBox().size;
  size.Owner().SetLocalPosition({scale.x * boardBorderWidth - whole.x / 2, whole.y / 2 - scale.y * boardBorderWidth});
  const float shape = whole.x / whole.y, screenShape = Pointer::screen.x / Pointer::screen.y;
  // On a screen narrower than the board, half the board's height times shape / screenShape makes
  // the view exactly as wide as the board. On a wider one the height decides: 6.71 gives 4.71,
  // more than the 3.355 that half the board needs.
  manager->cam->SetHalfHeight(screenShape >= shape ? whole.y - 2 : whole.y / 2 * shape / screenShape);
}

// Needs FitBoard to have set board and tileSize. The order inside counts too: MakeBall needs
// startTile, and MakeCells needs the corner in boardInitX and boardInitY.
void GameManager::LoadLevel() {
  goalAchieved = false;
  stars = 0;
  if (const Object* label = Scenes::FindNamed("LevelText"))
    Write(label->Get<LevelText>()->text, manager->levelindex + 1);
  tiles = Owner().GetAllInChildren<Tile>();
  for (const Ref<Tile>& tile : tiles) {
    if (tile->isStartTile) startTile = tile;
    if (tile->isGoalTile) goalTile = tile;
  }
  MakeBall();
  boardState = BoardState::NO_MOVE;
  const Board& size = *Owner().GetInChildren<Board>();
  boardInitX = size.Owner().Position().x;
  boardInitY = size.Owner().Position().y;
  MakeCells(size.mapSize);
  manager->addcamera();
  MakeDialogs();
  SetHintCountText();
}

void GameManager::MakeBall() {
  ball = &Object::Copy(ballTemplate, &manager->Owner());
  manager->LevelObjects.Add(ball);
  ballScript = ball->Get<Ball>();
  ball->SetPosition(startTile->Owner().Position());
  if (!hint || hint->Owner().ChildCount() == 0) return;
  int angle = static_cast<int>(hint->Owner().Child(0).Angles().z);
  if (angle < 2) angle = 0;
  // Turns above 180 are counted backwards, and the ball gets 90 less than the hint: 270 becomes
  // -90 and gives -180, while 90 gives 0. Angles between quarter turns leave the ball as it was
  // copied.
  if (angle > 180) angle -= 360;
  if (angle % 90 == 0) ball->SetLocalAngles({0, 0, static_cast<float>(angle - 90)});
}

// They lie behind the tiles: the pointer finds only those that are free.
void GameManager::MakeCells(Vector2 mapSize) {
  // With tiles of 1 unit the colliders are 0.9 wide, so a finger on the border between two cells
  // finds neither.
  constexpr float gap = 0.1f, behind = 1;
  for (int column = 0; column < static_cast<int>(mapSize.x); ++column)
    for (int row = 0; row < static_cast<int>(mapSize.y); ++row) {
      Object& cell = Object::Make("boardRect", board.Get());
      cell.SetTag("BoardCollider");
      cell.SetPosition({boardInitX + tileSize.x * (static_cast<float>(column) + 0.5f),
                        boardInitY - tileSize.y * (static_cast<float>(row) + 0.5f), behind});
      boardCollider = &cell.Add<engine::Collider>();
      boardCollider->SetTrigger(true);
      boardCollider->SetSize(tileSize - Vector2{gap, gap});
    }
}

// Made once and kept for all levels
void GameManager::MakeDialogs() {
  Object* const canvas = Scenes::FindNamed("Canvas");
  if (!canvas) return;
  const auto make = [&](const std::string& part) -> Ref<Object> {
    if (part.empty()) return nullptr;
    // The name is what follows the last slash; without a slash, rfind's npos + 1 is 0 and the
    // whole path is the name. A child of that name is reused instead of copied again.
    const std::string name = part.substr(part.rfind('/') + 1);
    if (Object* known = canvas->FindChild(name)) return known;
    return Object::Copy(part, canvas);
  };
  levelCompletedDialog = make(levelCompletedTemplate);
  SetShown(levelCompletedDialog, false);
  genericDialog = make(genericTemplate);
}

void GameManager::SetHintCountText() {
  const Object* label = hintButton ? hintButton->Owner().FindChild("Text") : nullptr;
  if (label) label->Get<engine::Text>()->Write("(" + engine::ToText(manager->getHint()) + ")");
}

// The finger

engine::Collider* GameManager::UnderPointer() const {
  return engine::Collider::At(manager->cam->ScreenToWorld(Pointer::At()).Flat());
}

Ref<Tile> GameManager::TileUnderPointer() {
  const engine::Collider* found = UnderPointer();
  const Ref<Tile> tile = found ? found->Owner().GetInParents<Tile>() : nullptr;
  // This also notes the tile's cell, from which FollowDrag measures the drag. Without a tile the
  // old cell stays.
  if (tile) FindCell(tile->Owner().Position(), tileX, tileY);
  return tile;
}

// Columns count from the left, rows from below.
void GameManager::FindCell(Vector3 place, int& x, int& y) const {
  // boardInitY is the upper edge, and -boardInitY serves as the lower one, which holds while the
  // board is centred on height 0. With six rows of 1 unit and boardInitY 3, a height of -2.5 gives
  // row 0 and 2.5 gives row 5.
  x = engine::FloorToInt((place.x - boardInitX) / tileSize.x);
  y = engine::FloorToInt((place.y + boardInitY) / tileSize.y);
}

// Tiles that still grow don't cover their cells yet: another one could slide onto them.
bool GameManager::TakesPresses() const {
  return boardState == BoardState::NO_MOVE && !ballScript->move && !goalAchieved &&
         tiles.IndexWhere([](const Ref<Tile>& tile) { return !tile->IsThere(); }) < 0;
}

void GameManager::UpdateLevel() {
  if (Pointer::WasPressed() && TakesPresses()) targetTile = TileUnderPointer();
  // The release is handled before the drag: a tile let go without a tap is dropped here and can't
  // start to slide in the same frame.
  if (Pointer::WasReleased()) Release();
  if (targetTile) FollowDrag();
  if (boardState == BoardState::ROTATE) {
    if (tiles.IndexWhere([](const Ref<Tile>& tile) { return tile->rotating; }) < 0) FinishMove();
  } else if (boardState != BoardState::NO_MOVE && targetTile) {
    Slide();
  }
}

void GameManager::Release() {
  // A tap ends on the tile where it began, without having reached a free cell. A tile already
  // sliding is kept, so that Slide can bring it to its cell; FinishMove lets go of it.
  if (targetTile && boardState == BoardState::NO_MOVE) {
    if (TileUnderPointer() == targetTile && targetTile->isRotatable && !ballScript->move && !startSwipe) {
      if (!targetTile->rotating) targetTile->BeginRotation();
      boardState = BoardState::ROTATE;
    } else {
      targetTile = nullptr;
    }
  }
  startSwipe = false;
}

void GameManager::FollowDrag() {
  const engine::Collider* cell = UnderPointer();
  if (!cell || cell->Owner().Tag() != "BoardCollider") return;
  const Vector3 place = cell->Owner().Position();
  FindCell(place, moveToX, moveToY);
  if (boardState != BoardState::NO_MOVE) return;
  // Once the finger has been over a free cell, letting go no longer counts as a tap.
  startSwipe = true;
  const int right = moveToX - tileX, up = moveToY - tileY;
  // Only the four direct neighbours pass: one to the right and one up add up to 2 and are refused,
  // as is a jump of two cells.
  if (std::abs(right) + std::abs(up) != 1) return;
  boardState = right < 0   ? BoardState::MOV_LEFT
               : right > 0 ? BoardState::MOV_RIGHT
               : up < 0    ? BoardState::MOV_DOWN
                           : BoardState::MOV_UP;
  // The cells lie further back than the tiles, so the tile keeps its own depth.
  targetPosition = {place.x, place.y, targetTile->Owner().Position().z};
}

// Moves

void GameManager::Slide() {
  if (targetTile->isFixed) {
    targetTile = nullptr;
    return FinishMove();
  }
  if (soundEnabled) QM_Common::PlaySound(manager->dragSound, 0);
  Object& tile = targetTile->Owner();
  tile.SetPosition(engine::Towards(tile.Position(), targetPosition, Tile::movSpeed * engine::Time::Delta()));
  constexpr float near = 1e-5f;
  if ((tile.Position() - targetPosition).Length() >= near) return;
  // The new cell becomes the start of the next step, so a finger still down can lead the tile on.
  FindCell(tile.Position(), tileX, tileY);
  FinishMove();
}

void GameManager::FinishMove() {
  boardState = BoardState::NO_MOVE;
  // While the finger is down after a swipe, startSwipe is still set and the tile stays held.
  if (!startSwipe) targetTile = nullptr;
  PlaySound(&SoundManager::moveTileSound);
  CheckPath();
}

void GameManager::CheckPath() {
  if (goalAchieved || ballScript->move) return;
  const auto points = Owner().GetAllInChildren<ConnectionPoint>();
  // All links are renewed before the walk, since the last move may have joined or parted tiles.
  for (const Ref<Tile>& tile : tiles) tile->FindConnections(points);
  ballScript->ClearWaypoints();
  // The walk leaves by the start tile's first point and takes at each tile the link that doesn't
  // lead back. For start, A and goal, with the goal linked only to A, the waypoints are A and
  // goal; the ball already lies on the start. A tile that isn't connected voids the whole list.
  Ref<Tile> before = startTile, tile = startTile->connectionPoint1->connectedTile;
  while (tile) {
    if (!tile->IsConnected()) return ballScript->ClearWaypoints();
    ballScript->AddWaypoint(&tile->Owner());
    Ref<Tile> next;
    for (const Ref<ConnectionPoint>& point : {tile->connectionPoint1, tile->connectionPoint2})
      if (point && point->connectedTile != before) next = point->connectedTile;
    before = std::exchange(tile, next);
  }
  if (ballScript->waypoints.IsEmpty()) return;
  // Letting go of the tile keeps a finger still down from dragging it out of the ball's way.
  targetTile = nullptr;
  ballScript->move = true;
  PlaySound(&SoundManager::pathCompletedSound);
  // Whoever leaves while the ball rolls has won, with the stars that still lie on its way.
  manager->earnedCoinsPuzzleManager->KeepWin(this, [this] {
    ballScript->move = false;
    isWin = goalAchieved = true;
    for (const Ref<Object>& way : ballScript->waypoints)
      for (const Ref<engine::Collider>& thing : way->GetAllInChildren<engine::Collider>())
        stars += thing->Owner().Tag() == "star-collectable";
    manager->showCoinCollectEffect(std::max(1, stars));
  });
}

// The end

void GameManager::FinishLevel() {
  isWin = true;
  // Here the ball has arrived, so the stars it counted are paid as they are, with at least 1 coin
  // even for none.
  manager->earnedCoinsPuzzleManager->KeepWin(this, 2, [this] { manager->showCoinCollectEffect(std::max(1, stars)); });
}

void GameManager::RestartLevel() { manager->resetLevel(); }

void GameManager::ShowLevelCompletedDialog(int stars) {
  // A dialog already open keeps the stars it shows.
  if (!levelCompletedDialog || levelCompletedDialog->IsActive()) return;
  FillParent(*levelCompletedDialog);
  levelCompletedDialog->Activate(true);
  levelCompletedDialog->Get<LevelCompletedDialog>()->ShowStars(stars);
}

}  // namespace QM_Common::Earned_Coins::P11
