/*
 * Runs a puzzle on a grid: objects drop until nothing can fall, equal neighbours then vanish
 * together, and this repeats until the board is at rest. LoadLevel clears the old level, copies
 * the stored cells into levelMat and lets the grid make the boxes, which are entered in
 * presentObjects or props. A destroyed skull leads to a reset, while reaching the required count
 * wins, drops the board, pays and moves on. Waiting calls to resetGame, LoadLevel and draw serve
 * as state: other methods ask for them before they act.
 */
#include "minigames/box-eyes/Manager.h"

#include <algorithm>
#include <iterator>

#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Preferences.h"
#include "engine/Sprite.h"
#include "engine/Tween.h"
#include "minigames/box-eyes/Box.h"
#include "minigames/box-eyes/ScreenGrid.h"
#include "minigames/hub/PaidWalkthrough.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::EyesBlade::Manager)

namespace QM_Common::EyesBlade {

namespace Preferences = engine::Preferences;
using engine::ToText;

namespace {

constexpr int game = 12;
constexpr const char* levelKey = "levelEYE";
constexpr int freeWalks = 2;                                       // of the first levels
constexpr int introductions[] = {0, 4, 8, 9, 11, 13, 16, 20, 32};  // levels with something new

std::string WalkKey(int level) { return ToText(level) + "_walk"; }

template <class Use>
void EachCell(const Use& use) {
  for (int row = 0; row < GameData::rows; ++row)
    for (int col = 0; col < GameData::cols; ++col) use(row, col);
}

}  // namespace

// Cells

void Manager::setValuesDataOnMatrix(Box& box, int i, int j) {
  // The cell that the box held before is not emptied here, and overwriting i and j forgets it. A
  // box that moves needs removeValuesFromMatrix first.
  presentObjects[i][j] = &box;
  box.i = i;
  box.j = j;
}
void Manager::setPropsOnMatrix(Box& box, int i, int j) {
  props[i][j] = &box;
  box.i = i;
  box.j = j;
}
void Manager::removeValuesFromMatrix(const Box& box) { presentObjects[box.i][box.j] = nullptr; }
// Cells off the board read as empty, so findMatch can ask for the neighbours of an edge box
// without checks of its own.
Ref<Box> Manager::getBox(int row, int col) const {
  return GameData::IsCell(row, col) ? presentObjects[row][col] : nullptr;
}
Ref<Box> Manager::getPropsBox(int row, int col) const { return GameData::IsCell(row, col) ? props[row][col] : nullptr; }
Ref<Box> Manager::FindLowestEmptyRow(int row, int col) const {
  while (++row < GameData::rows)
    if (const Ref<Box> box = getBox(row, col)) return box;
  return nullptr;
}

// Falling and vanishing

void Manager::ApplyGravity() {
  do {
    bool falls = false;
    // The bottom row has nowhere to fall. Lower boxes are asked first, so that one which gives up
    // its cell makes room for the box above it in the same pass.
    for (int row = GameData::rows - 2; row >= 0; --row)
      for (int col = 0; col < GameData::cols; ++col)
        if (const Ref<Box> box = getBox(row, col); box && !box->isBlock && box->movePlace()) falls = true;
    if (falls) return PlaySound(boxDropSound, 0);  // they go on when they arrive
  } while (findMatch() > 0);
}

// Matches are collected over the whole board before anything is destroyed: removing the first box
// of a pair at once would leave the second without an equal neighbour.
int Manager::findMatch() {
  EachCell([this](int row, int col) {
    const Ref<Box> box = getBox(row, col);
    if (!box || !box->isDestroyable) return;
    const Ref<Box> neighbours[] = {getBox(row - 1, col), getBox(row + 1, col), getBox(row, col - 1),
                                   getBox(row, col + 1)};
    if (std::ranges::any_of(neighbours, [&](const Ref<Box>& other) { return other && other->code == box->code; }))
      MatchedBoxes.Add(box);
  });
  return DestroyMatchedBoxes();
}

int Manager::DestroyMatchedBoxes() {
  const List<Ref<Box>> matched = std::exchange(MatchedBoxes, {});
  bool hasSkull = false;
  for (const Ref<Box>& box : matched) {
    hasSkull |= box->isSkull;
    box->selfDestroy(true);
  }
  // A skull outweighs a win in the same group, and the 0 stops ApplyGravity from looking for more
  // matches.
  if (hasSkull) {
    Lose(1.5f);
    return 0;
  }
  // A reset that already waits also blocks the win, so a lost level can't be won by what still
  // falls.
  if (destroyedObjects >= destroyableObjectsCount && !IsCallWaiting(&Manager::resetGame)) win();
  return matched.Count();
}

// Lost, begun again, won

void Manager::Lose(float after) {
  if (isWin) return;  // what still falls after the last pair
  canPlay = false;
  if (!IsCallWaiting(&Manager::resetGame)) CallLater(&Manager::resetGame, after);
}

void Manager::resetGame() {
  // A restart may come while the reset from Lose still waits; without this the level would begin
  // anew twice.
  CancelCalls(&Manager::resetGame);
  if (isWin || IsBuildDue()) return;
  ++resetCount;
  const std::string plays = ToText(levelIndex);
  Preferences::Set(plays, Preferences::Whole(plays) + 1);
  // Only this layer is emptied; props keep their cells. Boxes made during play are destroyed,
  // those of the level are kept and reset.
  presentObjects = {};
  for (const Ref<Object>& made : std::exchange(TempBoxes, {}))
    if (made) made->Destroy();
  for (const Ref<Box>& box : TotalBoxes) box->resetBox();
  movingObjects = destroyedObjects = 0;
  ApplyGravity();
  canPlay = true;
}

void Manager::win() {
  // Only the first call gets through. From here until Clear the flag also shuts out Lose,
  // resetGame and skipLevel.
  if (std::exchange(isWin, true)) return;
  earnedCoinsPuzzleManager->KeepWin(this, [this] { PayAndGoOn(); });
  Start(ApplyRealGravity());
}

// The board falls out of the picture, from below.
engine::Routine Manager::ApplyRealGravity() {
  PlaySound(boxfallSound, 0);
  engine::Tweens::Fade(*backdrop, 0, 1);
  for (const Ref<Box>& box : TotalBoxes) box->Rest();
  for (int row = GameData::rows - 1; row >= 0; --row)
    for (int col = 0; col < GameData::cols; ++col) {
      co_await engine::Seconds(0.001f);
      for (const Ref<Box>& box : {getBox(row, col), getPropsBox(row, col)})
        if (box) box->Drop();
    }
  earnedCoinsPuzzleManager->PayWin();
}

void Manager::PayAndGoOn() {
  setLevel();  // those before it may have been skipped: the marks are this one's
  // No restart gives 3 coins, one gives 2, two or more give 1.
  earnedCoinsPuzzleManager->ShowCoinCollectEffect(std::max(1, 3 - resetCount), 2);
  // After the last level this equals the number of levels, and LoadLevel turns it back to 0.
  ++levelIndex;
  setLevel();  // whoever leaves before it comes goes on with it
  CallLater(&Manager::LoadLevel, 1);
}

// Levels

void Manager::OnFirstFrame() {
  for (int level = 0; level < freeWalks; ++level) Preferences::Set(WalkKey(level), 1);
  levelIndex = std::max(0, Preferences::Whole(levelKey));
  LoadLevel();
}

void Manager::LoadLevel() {
  Clear();
  resetCount = 0;
  if (levelIndex >= boxMatrixDatas.Count()) {
    levelIndex = 0;
    earnedCoinsPuzzleManager->MiniGameLevelCompleted(boxMatrixDatas.Count(), game);
    for (int level = 0; level < boxMatrixDatas.Count(); ++level) {
      Preferences::Set(ToText(level), 0);
      Preferences::Set(WalkKey(level), level < freeWalks ? 1 : 0);
    }
  }
  setLevel();
  const std::string plays = ToText(levelIndex);
  Preferences::Set(plays, Preferences::Whole(plays) + 1);
  ReadLevel();
  draw();
}

void Manager::setLevel() {
  earnedCoinsPuzzleManager->SaveCurrentEarnedCoinsPuzzleState(levelIndex);
  Preferences::Set(levelKey, levelIndex);
}

void Manager::Clear() {
  for (const Ref<Object>& made : std::exchange(TempBoxes, {}))
    if (made) made->Destroy();
  for (const Ref<Box>& box : std::exchange(TotalBoxes, {})) {
    box->Rest();
    box->Owner().Destroy();
  }
  SetShown(backdrop, false);
  presentObjects = props = {};
  movingObjects = 0;
  isWin = false;
  // A waiting reset belongs to the old level, and Lose has blocked play for it, so both are
  // undone. Otherwise canPlay stays as it was.
  if (!IsCallWaiting(&Manager::resetGame)) return;
  CancelCalls(&Manager::resetGame);
  canPlay = true;
}

void Manager::ReadLevel() {
  const BoxMatrixData& level = boxMatrixDatas[levelIndex];
  EachCell([&](int row, int col) { levelMat[row][col] = level.getMatrixAt(row, col); });
  destroyedObjects = 0;
  destroyableObjectsCount = level.getDestroyableObject();
  Write(levelText, levelIndex + 1);
  Write(hintCountText, levelIndex < freeWalks ? "X0" : "X5");
  SetShown(walkthrough, !WalkLink().empty());
}

void Manager::draw() {
  if (boxfallSound) boxfallSound->StopPlayingAudio();
  grid->DrawGrid();
  LookAtField();
  const auto* const found = std::ranges::find(introductions, levelIndex);
  if (found == std::end(introductions)) return;
  // The position in the list picks the page: level index 8 shows number 2, counted from 0. Swipes
  // stay blocked until canPlay is set again.
  ShowOnly(HowToPlayObjects, static_cast<int>(found - introductions));
  HintCanvas->Activate(true);
  canPlay = false;
}

// The smaller the field, the nearer it is seen. Beside and above it there is room for the frame's buttons.
void Manager::LookAtField() const {
  std::vector<engine::Vector3> places;
  EachCell([&](int row, int col) {
    if (levelMat[row][col] != 0) places.push_back(grid->GetCellCenter(row, col));
  });
  if (places.empty()) return;
  const engine::Box field = engine::Box::Around(places);
  backdrop->Activate(true);
  backdrop->Get<engine::Sprite>()->SetAlpha(1);
  backdrop->SetPosition(field.Middle());
  backdrop->SetLocalScale({field.size.x, field.size.y, 1});
  // The field spans cell centres, so half a cell is added to reach its outer edge, and the side
  // farther from the world's origin counts. With x from -4 to 2 and cells of 0.8 this is 4.4, or
  // 4.18 after the factor below.
  const auto reach = [&](float engine::Vector2::*side) {
    return std::max(std::abs(field.at.*side), std::abs(field.End().*side)) + grid->cellHeight / 2;
  };
  const float nearest = std::max(reach(&engine::Vector2::x) * 0.95f, reach(&engine::Vector2::y) + 0.25f);
  cam->SetHalfHeight(std::clamp(nearest, 3.6f, engine::Camera::standardHalfHeight));
}

bool Manager::IsBuildDue() const { return IsCallWaiting(&Manager::LoadLevel) || IsCallWaiting(&Manager::draw); }

void Manager::skipLevel() {
  if (isWin || IsBuildDue()) return;
  earnedCoinsPuzzleManager->ForgetResult();
  // Skipping the last level leads back to 0. The new index isn't saved here; PayAndGoOn saves it
  // with a win.
  levelIndex = (levelIndex + 1) % boxMatrixDatas.Count();
  Clear();
  ReadLevel();
  CallLater(&Manager::draw, 1);
}

std::string Manager::WalkLink() const { return PaidWalkthrough{game}.Link(WalkThroughLinks, levelIndex); }

void Manager::showWalk() {
  PaidWalkthrough{game, coinPerWalk}.Open(*earnedCoinsPuzzleManager, WalkKey(levelIndex), WalkLink());
}

}  // namespace QM_Common::EyesBlade
