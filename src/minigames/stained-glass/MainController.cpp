/*
 * Runs the stained-glass game from one level to the next, keeping the clock, the moves and the
 * hints. GameState holds the place to play next, while `level` and `world` hold the one on screen
 * and name its preference keys. startCalls takes the first over into the second and fills
 * levelPrefs before the region loads, because loading reads the saved placements back through this
 * controller. A full window returns through OnComplete, which pays, stores the next place and
 * after a delay has OnNextClick clear up and load it.
 */
#include "minigames/stained-glass/MainController.h"

#include <algorithm>
#include <cstdio>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Object.h"
#include "engine/Pointer.h"
#include "engine/Record.h"
#include "engine/Time.h"
#include "level/AudioManager.h"
#include "minigames/hub/EarnedCoinsPuzzleManager.h"
#include "minigames/stained-glass/DialogController.h"
#include "minigames/stained-glass/GameState.h"
#include "minigames/stained-glass/Piece.h"
#include "minigames/stained-glass/TileRegion.h"
#include "platform/Device.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::Earn_Coins_P10::MainController)

namespace QM_Common::Earn_Coins_P10 {

namespace Preferences = engine::Preferences;
using engine::ToText;

namespace {

constexpr int lastLevel = Const::MAX_LEVEL - 1;

}  // namespace

void MainController::OnCreated() { instance = this; }
void MainController::OnFirstFrame() {
  isTab = IsTablet();
  // The region reads the tray's position while it lays out the pieces, so the tray has to stand in
  // place before startCalls.
  PlaceTray();
  startCalls();
  CallLater(&MainController::loadadDelay, 3);
}
void MainController::OnFrame() {
  PlaceTray();
  updateTime();
}

bool MainController::IsTablet() const {
  constexpr float smallestTablet = 6.5f;  // inches from corner to corner
  // A screen of 1536 by 2048 pixels has a diagonal of 2560, which at 320 dots per inch makes 8
  // inches: a tablet.
  return engine::Pointer::screen.Length() / platform::Device::dotsPerInch >= smallestTablet;
}
void MainController::PlaceTray() {
  TailBackground->SetPosition((isTab ? tailBackgroundTargetPosTab : tailBackgroundTargetPosMobile)->Position());
}
void MainController::loadadDelay() { earnedCoinsPuzzleManager->ShowBannerAds(ZARN_QOX::MiniGameBannerPos::Top); }

// Levels

const List<GameLevel>& MainController::LevelsOf(int number) const {
  const List<GameLevel>* const worlds[Const::MAX_WORLD] = {&world1, &world2, &world3, &world4};
  return *worlds[std::clamp(number, 1, Const::MAX_WORLD) - 1];
}
std::string MainController::KeyOf(const char* name) const {
  return std::string(name) + "_" + ToText(world) + "_" + ToText(level);
}

void MainController::startCalls() {
  if (GameState::getCurrentLevel() == 0) {
    GameState::setHintCount(2);
    GameState::setLevel(1);
  }
  if (GameState::getCurrentWorld() == 0) GameState::setWorld(1);
  const int savedWorld = GameState::getCurrentWorld(), savedLevel = GameState::getCurrentLevel();
  if (savedWorld < 1 || savedWorld > Const::MAX_WORLD || savedLevel < 1 || !LevelsOf(savedWorld).IsIndex(savedLevel)) {
    engine::Log::Warning("no level " + ToText(savedLevel) + " in world " + ToText(savedWorld));
    GameState::setPlace(1, 1);
  }
  level = GameState::getCurrentLevel();
  world = GameState::getCurrentWorld();
  gameLevel = LevelsOf(world).Share(level);
  PauseTimer = false;
  // Emptied first, so that a level without a saved record does not take over the placements of the
  // one before.
  levelPrefs = {};
  if (const std::string saved = Preferences::Text(KeyOf("level_data")); !saved.empty())
    engine::FromText(saved, levelPrefs);
  tileRegion->Load(*gameLevel);
  GameState::canPlay = true;
  setLevelText();
  Write(HintText, "x" + ToText(GameState::getHintCount()));
  // Counts how often this level has been loaded, not the moves made in it.
  const std::string starts = KeyOf("num_move");
  Preferences::Set(starts, Preferences::Whole(starts) + 1);
}

// The worlds show 1 to 59, 61 to 119 and so on.
void MainController::setLevelText() {
  // World 2, level 17 gives 17 + 120 - 60 = 77. No world has a level 60, hence the gaps.
  v = level + world * Const::MAX_LEVEL - Const::MAX_LEVEL;
  Write(levelText, " " + ToText(v));
}

void MainController::SaveNextLevel() {
  const bool isWorldDone = level == lastLevel, isLast = isWorldDone && world == Const::MAX_WORLD;
  earnedCoinsPuzzleManager->SaveCurrentEarnedCoinsPuzzleState(isLast ? 0 : v);
  if (isLast) earnedCoinsPuzzleManager->MiniGameLevelCompleted(lastLevel, 10);
  // World 2, level 59 leads to world 3, level 1, and the very last window back to world 1, level
  // 1. Only GameState changes here: `level`, `world` and `v` stay with the finished level until
  // startCalls.
  GameState::setPlace(isLast ? 1 : world + isWorldDone, isWorldDone ? 1 : level + 1);
}
void MainController::OnNextClick() {
  for (const Ref<Object>& tile : destroyable)
    if (tile) tile->Destroy();
  // MakeCells adds the new tiles to this list during startCalls, so the old ones must be out by
  // then.
  destroyable.Clear();
  resetTime();
  resetMove();
  startCalls();
  tileRegion->Owner().SetPosition(tileRegion->startPosition);
}

void MainController::Replay() {
  GameState::canPlay = true;
  for (const Ref<Piece>& piece : tileRegion->pieces) piece->MoveBack();
  resetMove();
  PauseTimer = false;
  PlaySound(audioManager, 4);
}

// Time and moves

void MainController::updateTime() {
  if (!PauseTimer) currentTime = std::max(currentTime + engine::Time::Delta(), 0.f);
  const int whole = static_cast<int>(currentTime);
  char text[24];
  std::snprintf(text, sizeof text, "%02d:%02d", whole / 60, whole % 60);
  Write(timerText, std::string(text));
}
void MainController::updateMove(int count) {
  moveCount += count;
  Write(moveText, moveCount);
}
void MainController::resetMove() { updateMove(-moveCount); }

// A full window

void MainController::OnComplete(int numTile) {
  PauseTimer = true;
  GameState::canPlay = false;
  SavePrefs();
  const std::string unlocked = "unlocked_level_world_" + ToText(world);
  // Only the furthest level moves this mark on; playing an earlier one again leaves it alone.
  if (Preferences::Whole(unlocked, 1) == level) Preferences::Set(unlocked, level + 1);
  const int coins = Rating();
  engine::Log::Info("coins: " + ToText(coins));
  earnedCoinsPuzzleManager->ShowCoinCollectEffect(coins, 2);
  SaveNextLevel();  // whoever leaves before it comes goes on with it
  CallLater(&MainController::OnNextClick, static_cast<float>(numTile) * 0.03f + 1);
}

int MainController::Rating() const {
  // With 200 seconds for the world, 40 seconds are 20 percent and give 3 coins, 80 are 40 percent
  // and give 2, 120 are 60 percent and give 1. Going over the time still gives 1.
  const int percent = static_cast<int>(currentTime / static_cast<float>(seconds[world - 1]) * 100);
  return percent < 26 ? 3 : percent < 51 ? 2 : 1;
}
void MainController::SavePrefs() { Preferences::Set(KeyOf("level_data"), engine::ToText(levelPrefs)); }

void MainController::ProcessLevelGift() {
  const std::string received = KeyOf("received_gift");
  if (level % 4 != 3 || Preferences::Flag(received)) return;
  // Set before the delay, so that a second call within the half second does not bring a second
  // dialog.
  Preferences::Set(received, true);
  CallLater(&MainController::ShowLevelGift, 0.5f);
}
void MainController::ShowLevelGift() { dialogs->ShowDialog(DialogType::LevelGift); }

// Help

void MainController::ShowHint() {
  const int hints = GameState::getHintCount();
  if (hints <= 0) return earnedCoinsPuzzleManager->OpenStorePanel(10);
  // A hint is spent only if the region really showed one.
  if (tileRegion->ShowHint()) GameState::setHintCount(hints - 1);
  Write(HintText, "x" + ToText(GameState::getHintCount()));
}
void MainController::addCoin(int count) {
  GameState::setHintCount(GameState::getHintCount() + count);
  Write(HintText, GameState::getHintCount());
}
void MainController::ButtonPause() {
  if (!tileRegion->IsFull()) dialogs->ShowDialog(DialogType::Pause);
}

}  // namespace QM_Common::Earn_Coins_P10
