/*
 * Replaces one board with the next and keeps the player's progress in the preferences, passing the
 * level on to the hub as well. The first frame restores the level and spawns it; after that
 * nextLevel and resetLevel go through SpawnSoon, which clears the old board and calls SpawnLevel a
 * moment later. SpawnLevel derives stage and counts from levelindex, so levelindex has to be set
 * before it runs. The rest sells hints and walkthroughs and holds the counting of moves, time and
 * coins.
 */
#include "minigames/box-slide/MainManager.h"

#include <algorithm>

#include "engine/Canvas.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "engine/Preferences.h"
#include "engine/Time.h"
#include "minigames/box-slide/GameManager.h"
#include "minigames/box-slide/Hint.h"
#include "minigames/hub/PaidWalkthrough.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::Earned_Coins::P11::MainManager)

namespace QM_Common::Earned_Coins::P11 {

namespace Preferences = engine::Preferences;

namespace {

constexpr int gameNumber = 11;

}  // namespace

void MainManager::OnFirstFrame() {
  setLevel(levelindex = getLevel());  // the host may know another one, if either record was lost
  // P11_Start marks that the game has run before, so the two starting hints are given once and a
  // later start keeps the count, until resetLevels clears the mark.
  if (Preferences::Whole("P11_Start") == 0) setHint(2);
  Preferences::Set("P11_Start", 1);
  SpawnLevel();
  // The board lies left of the middle and a little below it, clear of the banner.
  constexpr float pixelsToUnits = 350, up = 0.69f;
  engine::Vector3 place = cam->Owner().Position();
  // The camera moves to the right so that the board appears further left. With a screen 700 wide,
  // 350 / 350 adds 1 unit to the x of the screen's middle.
  place.x = engine::Pointer::screen.x * 0.5f / pixelsToUnits + cam->ScreenToWorld(engine::Pointer::screen * 0.5f).x;
  place.y = up;
  cam->Owner().SetPosition(place);
  constexpr float bannerAfter = 1;  // the hub isn't there at once
  CallLater(&MainManager::ShowBanner, bannerAfter);
}
void MainManager::ShowBanner() { earnedCoinsPuzzleManager->ShowBannerAds(ZARN_QOX::MiniGameBannerPos::Top); }

// Levels

void MainManager::SpawnLevel() {
  // A SetUp still waiting for its frame has to be stopped first, or it would add its board beside
  // the new one.
  StopRoutines();
  DestroyLevel();
  constexpr int stageEnds[] = {40, 80, 120, 160, 180};
  // Counts the stage ends already reached: level index 39 gives stage 1, 40 gives stage 2, and 180
  // or more gives stage 6.
  stage = 1 + static_cast<int>(std::ranges::count_if(stageEnds, [&](int end) { return end <= levelindex; }));
  ResetCounts();
  ShowWalkButton();
  Start(SetUp());
}
engine::Routine MainManager::SetUp() {
  if (background) background->Switch(true);
  co_await engine::NextFrame();
  LevelObjects.Add(Object::Copy(allLevels[levelindex], &Owner()));
}

void MainManager::DestroyLevel() {
  for (const Ref<Object>& object : LevelObjects)
    if (object) object->Destroy();
  LevelObjects.Clear();
}

void MainManager::SpawnSoon() {
  StopRoutines();
  DestroyLevel();
  // Dropping a call that still waits keeps two quick requests from spawning the board twice.
  CancelCalls(&MainManager::SpawnLevel);
  CallLater(&MainManager::SpawnLevel, 0.0001f);
}

void MainManager::nextLevel() {
  SaveNextLevel();
  levelindex = getLevel();
  SpawnSoon();
}
// Leaves levelindex as it is. So when showCoinCollectEffect has saved already and nextLevel saves
// again, both store the same next index and no level is skipped. After the last level the
// remainder leads back to 0.
void MainManager::SaveNextLevel() {
  earnedCoinsPuzzleManager->MiniGameLevelCompleted(levelindex + 1, gameNumber);
  setLevel((levelindex + 1) % allLevels.Count());
}
void MainManager::resetLevel() {
  // The ball has come home, or will: then the next board comes.
  earnedCoinsPuzzleManager->PayWin();
  if (GameManager::Instance && GameManager::Instance->isWin) return;
  ResetCounts();
  SpawnSoon();
}

int MainManager::getLevel() const {
  const int index = Preferences::Whole("P11_Level");
  // A stored index that no longer fits allLevels falls back to the first level.
  return allLevels.IsIndex(index) ? index : 0;
}
void MainManager::setLevel(int index) {
  earnedCoinsPuzzleManager->SaveCurrentEarnedCoinsPuzzleState(index);
  Preferences::Set("P11_Level", index);
}
void MainManager::resetLevels() {
  Preferences::Set("P11_Level", 0);
  Preferences::Set("P11_Start", 0);
  setHint(5);
}
void MainManager::setLevelFromInputField() {
  // The typed number is an index, counted from 0. Text that is no whole number, or has no level,
  // changes nothing; a good one changes the index and the records, while the board on the screen
  // stays.
  if (int level = 0;
      levelNumberField && engine::ReadWhole(levelNumberField->Typed(), level) && allLevels.IsIndex(level))
    setLevel(levelindex = level);
}

void MainManager::showCoinCollectEffect(int starsCount) {
  earnedCoinsPuzzleManager->ShowCoinCollectEffect(starsCount, 2);
  SaveNextLevel();  // whoever leaves before it comes goes on with it
}

void MainManager::addcamera() {
  for (const Ref<engine::Canvas>& canvas : Owner().GetAllInChildren<engine::Canvas>()) canvas->SetCamera(cam.Get());
}

// Help

void MainManager::ShowHint() {
  if (const auto& level = GameManager::Instance; level && level->hint) level->hint->ShowHint();
}

int MainManager::getHint() const { return Preferences::Whole("P11_hint"); }
void MainManager::setHint(int hintCount) { Preferences::Set("P11_hint", hintCount); }
void MainManager::addHint(int count) {
  setHint(getHint() + count);
  // The count can change while no board is there, and then there is no text to refresh.
  if (GameManager::Instance) GameManager::Instance->SetHintCountText();
}
void MainManager::showHintPurchase() { earnedCoinsPuzzleManager->OpenStorePanel(gameNumber); }

void MainManager::ShowWalkButton() {
  SetShown(walkButton, !WalkLink().empty());
  // The mark is kept for each level, so a walkthrough paid on one level still shows its price on
  // the next.
  SetShown(walkPrice, Preferences::Whole(WalkMark()) == 0);
}
std::string MainManager::WalkLink() const { return PaidWalkthrough{gameNumber}.Link(walkThroughLink, levelindex); }
std::string MainManager::WalkMark() const { return "P11_walk" + engine::ToText(levelindex); }
void MainManager::checkWalk() {
  PaidWalkthrough{gameNumber, coinPerWalk}.Open(*earnedCoinsPuzzleManager, WalkMark(), WalkLink());
  // Reads the mark again, so that the price goes away if Open has set it.
  ShowWalkButton();
}

// Moves and time

void MainManager::ResetCounts() {
  moveCount = moveCountsByLevel.IsIndex(levelindex) ? moveCountsByLevel[levelindex] : 0;
  resetTime();
  updateMoveText();
}
void MainManager::updateMoveText() { Write(movecountText, moveCount); }
void MainManager::decreaseMove() {
  --moveCount;
  updateMoveText();
  // The half second gives the last move time to win: checkMoves starts the level again only if the
  // ball isn't rolling by then.
  if (moveCount <= 0) CallLater(&MainManager::checkMoves, 0.5f);
}
void MainManager::checkMoves() {
  if (!GameManager::Instance || !GameManager::Instance->isWin) resetLevel();
}
void MainManager::updateTime() {
  currentTime = std::max(currentTime + engine::Time::Delta(), 0.f);
  const int seconds = static_cast<int>(currentTime);
  Write(movecountText, engine::Format("{0:00}:{1:00}", {engine::ToText(seconds / 60), engine::ToText(seconds % 60)}));
}
void MainManager::setMoveCount() {
  for (int& count : moveCountsByLevel) count = 99;
}
int MainManager::CoinCalculationBasedOnTime() const {
  // The division by 60 and the like is cut to whole percents: with a base of 60 seconds, 15
  // seconds are 25 percent and give 3, 30 seconds give 2, and 31 seconds are 51 percent and give
  // 1. BaseTime needs an entry for the current stage.
  const int percent = static_cast<int>(currentTime / static_cast<float>(BaseTime[stage - 1]) * 100);
  return percent <= 25 ? 3 : percent <= 50 ? 2 : 1;
}
int MainManager::coinCalculationBasedOnMovements() const {
  return levelindex < 40 ? 15 : levelindex < 120 ? 20 : levelindex < 180 ? 25 : 30;
}
void MainManager::moveStart(const Ref<Object>& star) { Start(MoveStar(star)); }
engine::Routine MainManager::MoveStar(Ref<Object> star) {
  constexpr float near = 0.1f;
  // Read anew in each round, so the star follows startCount if that moves. Flat leaves out the
  // depth, which would otherwise keep the distance from falling below near.
  const auto target = [this] { return engine::Vector3(startCount->Position().Flat()); };
  while ((star->Position().Flat() - target().Flat()).Length() > near) {
    star->SetPosition(engine::Towards(star->Position().Flat(), target(), startMovingSpeed * engine::Time::Delta()));
    co_await engine::NextFrame();
  }
  star->Activate(false);
}

}  // namespace QM_Common::Earned_Coins::P11
