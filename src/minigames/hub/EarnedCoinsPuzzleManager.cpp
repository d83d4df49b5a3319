/*
 * Stands between a mini-game and the hub that pays, advertises and shows panels. It keeps the
 * game's saved level and marks in SaveManager's record, forwards the game's requests to the hub,
 * and passes the hub's events back to the game. OnCreated loads the record at once, but the hub is
 * copied in a frame later, so the forwarding methods first ask whether it is there. A win can wait
 * in KeepWin and a finished level in KeepResult; Leave settles both before the scene changes.
 */
#include "minigames/hub/EarnedCoinsPuzzleManager.h"

#include <charconv>
#include <utility>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Pointer.h"
#include "engine/Scenes.h"
#include "engine/Tween.h"
#include "level/SaveManager.h"
#include "minigames/hub/QMEarnCoinManager.h"
#include "state/BaseQMCommonClass.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(QM_Common::EarnedCoinsPuzzleManager)

namespace QM_Common {

namespace UtilityData = UTF::UtilityData;
using Host = EarnedCoinsPuzzleManager;
using Relay = QMEarnCoinManager;
using ZARN_QOX::DataManager;

namespace {

// MakeHub joins and OnDestroyed leaves by this same table, so an event added here is also removed
// at the end.
constexpr struct {
  Event<> Relay::*said;
  void (Host::*passOn)();
} news[] = {{&Relay::PuzzleReset, &Host::PuzzleReset},
            {&Relay::PuzzleContine, &Host::PuzzleContinue},
            {&Relay::PuzzlePlay, &Host::PuzzlePlay},
            {&Relay::PuzzlePause, &Host::PuzzlePause},
            {&Relay::GiveHintsWatchAds, &Host::GiveHintWatchAds},
            {&Relay::OnPuzzleNext, &Host::onPuzzleNext}};

// One record in memory serves all puzzles; its currentPuzzleName says whose it is at the moment.
EarnedCoinsPuzzleManagerData& Record() { return SaveManager::EarnedCoinsPuzzleManagerData; }

void Say(const std::string& text, std::string_view color) { BaseQMCommonClass::ShowDebugText(text, color, 0); }

// A scene that was opened by its name, not through a menu, says itself which game it is: "QM_EarnedCoins_P4".
void NumberGame(const std::string& scene) {
  constexpr std::string_view beginning = "QM_EarnedCoins_P";
  if (UtilityData::dailyPuzzleState != 0 || !scene.starts_with(beginning)) return;
  // Reading stops at the first character that isn't a digit: "QM_EarnedCoins_P12_Night" gives 12.
  // Without a digit after the P the state stays 0.
  std::from_chars(scene.data() + beginning.size(), scene.data() + scene.size(), UtilityData::dailyPuzzleState);
}

}  // namespace

void Host::OnCreated() {
  NumberGame(Owner().GetScene().name);
  LoadRecord();
  Start(MakeHub());
}

void Host::LoadRecord() {
  // A record that already belongs to this puzzle is kept, so reopening the scene doesn't load it
  // again. Another name replaces it with this puzzle's saved state.
  if (Record().currentPuzzleName == CurrentPuzzleName) return Say("Current Puzzle " + CurrentPuzzleName, "#00FFFF");
  SaveManager::LoadEarnedCoinsPuzzleState(CurrentPuzzleName);
  Record().currentPuzzleName = CurrentPuzzleName;
  SaveManager::SaveEarnedCoinsPuzzleData(CurrentPuzzleName);
  Say("Loaded Current Earned Coins Puzzle " + CurrentPuzzleName, "#00FFFF");
}

engine::Routine Host::MakeHub() {
  // Until the next frame EarnCoinManager isn't set by this routine; what needs the hub must not
  // count on it in the first frame.
  co_await engine::NextFrame();
  Object& made = Object::Copy(BaseQMCommonClass::EarnedCoinsPuzzleManagerPath, &Owner());
  made.SetName("QM Earn Coin Manager");
  made.SetPosition({});
  made.SetAngles({});
  EarnCoinManager = made.Get<Relay>();
  // The relay is initialised before its events are joined.
  EarnCoinManager->InitializeEarnCoinManager();
  for (const auto& [said, passOn] : news) ((*EarnCoinManager).*said).Add(this, passOn);
}

// Shows the rules once per puzzle. The mark is saved in the puzzle's record, so OnCreated has to
// have loaded that first.
void Host::OnFirstFrame() {
  constexpr const char* seen = "rules";
  if (!rules || HasCustomString(seen)) return;
  AddCustomStringToSaveData(seen);
  rules->Activate(true);
}

// Whoever touches the board has begun something new. Buttons, also those of the panels, don't count here.
void Host::OnFrame() {
  if (engine::Pointer::WasPressed()) ForgetResult();
}

void Host::OnDestroyed() {
  // The scene may close before MakeHub has made the hub; then there is nothing to leave.
  if (!EarnCoinManager) return;
  for (const auto& [said, passOn] : news) ((*EarnCoinManager).*said).Remove(this, passOn);
}

int Host::GetCurrentEarnedCoinsPuzzleState() { return Record().currentPuzzleState; }
// Changes the record in memory and writes it out at once under CurrentPuzzleName.
void Host::SaveCurrentEarnedCoinsPuzzleState(int puzzleState) {
  Record().currentPuzzleState = puzzleState;
  SaveManager::SaveEarnedCoinsPuzzleData(CurrentPuzzleName);
}
// Keeps the saved level within 0 to count - 1. With a count of 10, a saved 9 is returned as it is,
// while 10 or -1 is set back to 0 and saved.
int Host::GetLevelBelow(int count) {
  if (const int level = GetCurrentEarnedCoinsPuzzleState(); level < 0 || level >= count)
    SaveCurrentEarnedCoinsPuzzleState(0);
  return GetCurrentEarnedCoinsPuzzleState();
}
// After the last level it begins again at the first: with a count of 10, level 8 gives 9 and level
// 9 gives 0. It goes by the level passed in, not the saved one, and count must not be 0.
int Host::SaveLevelAfter(int level, int count) {
  SaveCurrentEarnedCoinsPuzzleState((level + 1) % count);
  return GetCurrentEarnedCoinsPuzzleState();
}

bool Host::HasCustomString(const std::string& customValue) const { return Record().customSave.Has(customValue); }
void Host::AddCustomStringToSaveData(std::string customValue) {
  // A string is kept once; adding it again writes nothing.
  if (HasCustomString(customValue))
    return Say(customValue + " Custom String Value Already Exist in Save Data", "#2E8B57");
  Say(customValue + " Custom String Value Added To Save Data", "#7B68EE");
  Record().customSave.Add(customValue);
  SaveManager::SaveEarnedCoinsPuzzleData(CurrentPuzzleName);
}
void Host::RemoveCustomStringFromSaveData(std::string customValue) {
  if (!Record().customSave.Remove(customValue))
    return Say(customValue + " Custom String Value Doesn't Exist in Save Data", "#FFF0F5");
  Say(customValue + " Custom String Value Removed From Save Data", "#7B68EE");
  SaveManager::SaveEarnedCoinsPuzzleData(CurrentPuzzleName);
}

// OnWin is raised even without a hub. The hub is told the level saved at this moment, so it
// matters whether SaveLevelAfter has run before.
void Host::ShowCoinCollectEffect(float delayTime) {
  OnWin.Raise();
  AskIfThere(EarnCoinManager,
             [&](Relay& hub) { hub.AddCoinAndAnimate(GetCurrentEarnedCoinsPuzzleState(), delayTime); });
}
void Host::ShowCoinCollectEffect(int coinValue, float delayTime) {
  OnWin.Raise();
  AskIfThere(EarnCoinManager,
             [&](Relay& hub) { hub.AddCoinAndAnimate(coinValue, GetCurrentEarnedCoinsPuzzleState(), delayTime); });
}
// Skipping takes the same way as a win, OnWin included, with a delay of 2.
void Host::Skip() { ShowCoinCollectEffect(2.f); }

// At most one win waits: a new one replaces the old, which is then not paid.
void Host::KeepWin(engine::Component* game, std::function<void()> pay) {
  ForgetWin();
  win.Add(game, std::move(pay));
}
// The win is paid after the given seconds, or earlier if PayWin is called, as Leave does.
void Host::KeepWin(engine::Component* game, float seconds, std::function<void()> pay) {
  KeepWin(game, std::move(pay));
  CallLater(&Host::PayWin, seconds);
}
void Host::PayWin() {
  CancelCalls(&Host::PayWin);
  // The win is taken out before it is raised, so a second call pays nothing, and a win kept by the
  // handler itself isn't wiped out afterwards.
  std::exchange(win, {}).Raise();
}
void Host::ForgetWin() {
  // Without this an old timer would pay the next win too early: one set for 3 seconds, followed
  // after 2 seconds by a new win, would pay that one after 1 second.
  CancelCalls(&Host::PayWin);
  win = {};
}

// Coins given during play don't raise OnWin.
void Host::GiveCoinsRuntime(int coinValue) {
  AskIfThere(EarnCoinManager, [&](Relay& hub) { hub.AddCoinAtRuntime(coinValue); });
}
void Host::GiveCoinsRuntime(int coinValue, Ref<Object> transform) {
  AskIfThere(EarnCoinManager, [&](Relay& hub) { hub.AddCoinAtRuntime(coinValue, transform); });
}
bool Host::reduceCoinCountOfMini(int coinValue, int PuzzleId) {
  const bool isPaid = AskIfThere(EarnCoinManager, [&](Relay& hub) { return hub.reduceCoinCount(coinValue, PuzzleId); });
  if (!isPaid && gold) {
    // Refusals may follow each other quickly. Ending the old shake and straightening the picture
    // keeps the next one from starting at a tilt.
    engine::Tweens::KillAll(*gold);
    gold->SetLocalAngles({});
    engine::Tweens::ShakeTurn(*gold, 0.5f, {0, 0, 20});
  }
  return isPaid;
}
// Goes to the hub's ReduceCoun instead of its reduceCoinCount, and a refusal doesn't shake the
// gold.
bool Host::reduceCoinCount(int coinValue, int PuzzleId) {
  return AskIfThere(EarnCoinManager, [&](Relay& hub) { return hub.ReduceCoun(coinValue, PuzzleId); });
}
int Host::GetStarCount() {
  return AskIfThere(EarnCoinManager, [](Relay& hub) { return hub.GetStarCount(); });
}
void Host::AddStar(int star) {
  AskIfThere(EarnCoinManager, [&](Relay& hub) { hub.AddStar(star); });
}
void Host::MiniGameLevelCompleted(int level, int puzzleID) {
  AskIfThere(EarnCoinManager, [&](Relay& hub) { hub.MiniGameLevelCompleted(level, puzzleID); });
}
void Host::SaveMiniGameCompletedNew(int level) {
  AskIfThere(EarnCoinManager, [&](Relay& hub) { hub.SaveMiniGameCompletedNew(level); });
}

void Host::ShowCurrentPuzzleResetPanel() {
  // A lost game calls ForgetResult before the panel comes, just as a touch on the board does in
  // OnFrame.
  ForgetResult();
  AskIfThere(EarnCoinManager, [](Relay& hub) { hub.ShowPuzzleResetPanel(); });
}
void Host::ShowCurrentPuzzleOutOfMovesPanel() {
  ForgetResult();
  AskIfThere(EarnCoinManager, [](Relay& hub) { hub.ShowPuzzleOutOfMovesPanel(); });
}
void Host::ShowCurrentPuzzleRestartPanel() {
  AskIfThere(EarnCoinManager, [](Relay& hub) { hub.ShowPuzzleRestartPanel(); });
}
void Host::OpenStorePanel(int id) {
  AskIfThere(EarnCoinManager, [&](Relay& hub) { hub.OpenStorePanel(id); });
}

void Host::ShowBannerAds(ZARN_QOX::MiniGameBannerPos bannerPos) {
  AskIfThere(EarnCoinManager, [&](Relay& hub) { hub.ShowBannerAds(bannerPos); });
}
void Host::HideBannerAds() {
  AskIfThere(EarnCoinManager, [](Relay& hub) { hub.HideBannerAds(); });
}
void Host::LoadIntertitialAds(int level) {
  AskIfThere(EarnCoinManager, [&](Relay& hub) { hub.LoadIntertitialAds(level); });
}
void Host::LoadCommonRewardedAd() {
  AskIfThere(EarnCoinManager, [](Relay& hub) { hub.LoadCommonRewardedAd(); });
}
bool Host::LoadLink(std::string link) {
  return AskIfThere(EarnCoinManager, [&](Relay& hub) { return hub.LoadLink(link); });
}
void Host::GoHome() {
  AskIfThere(EarnCoinManager, [](Relay& hub) { hub.GoHome(); });
}

void Host::Leave() {
  // A win still waiting for its timer is paid now, before another scene is loaded.
  PayWin();
  DataManager::Instance->PayStarsOfGame();  // nobody can collect them any more
  // A kept result comes before the way home: its page is opened instead.
  if (ShowResult()) return;
  if (EarnCoinManager) return GoHome();
  engine::Scenes::Load(UtilityData::newMainMenuSceneName);  // nobody is locked in where the hub is missing
}
// Without a kept result it changes nothing and returns false, and Leave goes on.
bool Host::ShowResult() {
  if (!hasResult) return false;
  HideBannerAds();
  UtilityData::InMinigame = false;
  engine::Scenes::Load("MinigameCongratulationPage");
  return true;
}

void Host::PuzzleReset() {
  // The game's listeners hear of the reset before a life is taken, so they still see the old
  // count.
  OnPuzzleReset.Raise();
  DataManager& data = *DataManager::Instance;
  if (UTF::UtilityClass::IsInLifeLeft(UtilityData::dailyPuzzleState)) {
    int& lives = data.gameData.lifeLeftBallShooterGame.lifeleft;
    // With 3 lives a reset leaves 2; with 0 the count drops to -1 and is set back to 0.
    if (--lives < 0) {
      lives = 0;
      data.SaveGameData();
    }
  }
  data.InvokeUIUpdate();
}

void Host::KeepResult(int levelNumber, int timer) {
  // Score and stars have slightly different limits: a timer of 299 gives 10000 and 3 stars,
  // exactly 300 gives 5000 and 3 stars, and 601 gives 4000 and 1 star.
  const ZARN_QOX::MiniGamesData result{.LevelNumber = levelNumber,
                                       .Timing = timer,
                                       .score = timer < 300   ? 10000
                                                : timer < 600 ? 5000
                                                              : 4000,
                                       .star = timer <= 300   ? 3
                                               : timer <= 600 ? 2
                                                              : 1,
                                       .minigameName = minigameName};
  DataManager& data = *DataManager::Instance;
  auto& results = data.gameData.miniGames;
  // A level may be won again and again: its fastest result stays beside the newest.
  bool hasFastest = false;
  // Picks at most one old result of this level. std::exchange returns the flag's former value, so
  // the first result that isn't slower than the new one is passed over and sets it.
  const int replaced = results.IndexWhere([&](const auto& old) {
    return old.minigameName == minigameName && old.LevelNumber == levelNumber &&
           (old.Timing > timer || std::exchange(hasFastest, true));
  });
  // The first win of a level finds nothing to replace, and the list grows by one.
  if (replaced >= 0) results.RemoveAt(replaced);
  results.Add(result);
  data.SaveGameData();
  // Taken after the Add, so the last index is the new result.
  data.gameData.LastCompletedMinigame = results.Share(results.Count() - 1);
  // From here on Leave opens the congratulation page instead of going home.
  hasResult = true;
}
// The result is kept before the page is loaded. A game that calls KeepResult alone stays open, and
// the page comes with Leave.
void Host::onLevelComplete(int levelNumber, int timer) {
  KeepResult(levelNumber, timer);
  engine::Scenes::Load("MinigameCongratulationPage");
  onLevelComplete();
}
void Host::onLevelComplete() { engine::Log::Info("level is completed"); }

}  // namespace QM_Common
