/*
 * Stands between a running mini game and the player's data: it shows coins, lives and time, pays
 * for wins, opens the panels and leads back to the menu. Much depends on Game(), the number of the
 * game being played. A win goes through AddCoinAndAnimate to ShowWinPanel, which has DataManager
 * keep its stars until CollectValue, a later win or the way home pays them. Stars earned during
 * play skip this and are added at once. Reset, pause and continuation are passed on as events.
 */
#include "minigames/hub/EarnCoinManager.h"

#include <algorithm>
#include <iterator>
#include <stdexcept>
#include <utility>

#include "content/LoadingPage.h"
#include "engine/Canvas.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Scenes.h"
#include "minigames/hub/EarnedCoinsPuzzleManager.h"
#include "minigames/hub/HeartBroken.h"
#include "minigames/hub/HintAdvert.h"
#include "pages/CollectEffect.h"
#include "platform/Device.h"
#include "services/AskNetwork.h"
#include "services/BannerAdsManager.h"
#include "services/RewardedAdManager.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::EarnCoinManager)

namespace ZARN_QOX {

namespace UtilityClass = UTF::UtilityClass;
namespace UtilityData = UTF::UtilityData;
using engine::ToText;
using engine::Log::Info;
using QM_Common::Bind;
using QM_Common::SetShown;
using QM_Common::Write;

namespace {

DataManager& Data() { return *DataManager::Instance; }
GameData& Player() { return Data().gameData; }
int Game() { return UtilityData::dailyPuzzleState; }

// What a game pays by its level: less once all its levels were won.
struct Payouts {
  int game;
  bool GameData::*wasCompleted;
  std::vector<int> first, later;
};
// Places in the lists are levels, counted from 0. In a row the second list must be no shorter than
// the first, as Pay takes its limit from the first for both.
const Payouts payouts[] = {
    {2,
     &GameData::EarnCoinsP2OnceCompleted,
     {3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 25, 25, 25, 25, 25, 25},
     {2,  2,  2,  2,  2,  2,  10, 10, 10, 10, 15, 15, 15, 15, 15,
      15, 15, 15, 20, 20, 20, 20, 20, 20, 25, 25, 25, 25, 25, 25}},
    {3,
     &GameData::EarnCoinsP3OnceCompleted,
     {5, 5, 10, 10, 10, 10, 15, 15, 15, 15, 15, 15, 20, 20, 20, 20, 25, 25, 25, 25},
     {5, 5, 10, 10, 10, 10, 15, 15, 15, 15, 15, 15, 20, 20, 20, 20, 25, 25, 25, 25}},
    {4,
     &GameData::EarnCoinsP4OnceCompleted,
     {5, 5, 5, 10, 10, 10, 15, 15, 20, 25},
     {5, 5, 5, 10, 10, 10, 15, 15, 20, 25}}};
constexpr int goldCoins1[] = {5, 5, 10, 10, 15, 15, 15, 20, 20, 20};
constexpr int goldCoins5[] = {5, 10, 10, 10, 10, 15, 15, 20, 20, 25};

// The level is held within the table: in game 4, level 12 counts as 9 and pays 25. The mark is set
// before the list is chosen, so winning the last level already pays by the later one. In game 2,
// level 0 pays 3 at first and 2 once the mark is set.
int Pay(const Payouts& table, int level) {
  const int last = static_cast<int>(table.first.size()) - 1;
  level = std::clamp(level, 0, last);
  if (level == last) Player().*table.wasCompleted = true;
  return (Player().*table.wasCompleted ? table.later : table.first)[level];
}

// It lies below the game, unless the game was opened alone.
void OpenMenu() {
  if (engine::Scenes::Loaded().size() > 1)
    LoadingPage::ReleaseloadedScene();
  else
    engine::Scenes::Load(UtilityData::newMainMenuSceneName);
}

void OfferAdvert(bool isFarEnough) {
  if (isFarEnough && UtilityClass::CheckCanPlayInterstitialAd() && UtilityClass::isIntertitialAdsAvailable())
    UtilityClass::PlayInterstitialAdInLevel();
}

}  // namespace

void EarnCoinManager::InitialzeManager() {
  // The buttons are bound before the canvas is looked at, so they work without one.
  Bind(this, Home, &EarnCoinManager::OpenHomePage);
  Bind(this, collect, &EarnCoinManager::CollectValue);
  for (const auto& button : {ResetBtn, OutOfMovesBtn, RestartBtn}) Bind(this, button, &EarnCoinManager::PuzzleReset);
  if (!canvas) return engine::Log::Warning("Canvas is not assigned.");
  if (Object* camera = engine::Scenes::FindTagged(cameraTag)) canvas->SetCamera(camera->Get<engine::Camera>());
}

void EarnCoinManager::OnEnabled() {
  events.Join(&DataManager::OnUIUpdate, this, &EarnCoinManager::UpdateUi);
  // Changes made while this was disabled were not heard, so the texts are brought up to date at
  // once.
  UpdateUi();
}
void EarnCoinManager::OnDisabled() {
  // Another way home was faster, and nobody else would take the hourglass away.
  if (std::exchange(GoingHome, false)) Data().DisbleMiniGameLoading();
  events.Leave();
  refills.Forget();
}

// The counters of the running game

void EarnCoinManager::OnFirstFrame() {
  // Lives go before time: if both apply, the lives are shown and no countdown starts.
  const bool hasLives = UtilityClass::IsInLifeLeft(Game()), hasTime = UtilityClass::IsInTimerState(Game());
  if (!hasLives && !hasTime) return;
  SetShown(lifesObj, hasLives);
  SetShown(timerObj, !hasLives);
  if (hasLives) return Write(timerText, Player().lifeLeftBallShooterGame.lifeleft);
  const float left = Player().easyMemoryGameTimeData.timeDuration;
  if (left <= 0) return Write(timerText, 0);
  // The routine is kept so that others can ask whether it runs. Meanwhile timeD follows the
  // seconds left, for SaveTimer to store.
  playTime = Start(CountDown(
      *this, timerText, left,
      [this] {
        Info("Timer completed!");
        timeD = 0;
        OnPuzzlePause.Raise();
      },
      [this](int seconds) { timeD = static_cast<float>(seconds); }));
}

void EarnCoinManager::OnPaused(bool paused) {
  if (paused) SaveTimer();
}
// The stored time is replaced only while the countdown runs, since timeD follows it only then. The
// game data is saved in either case.
void EarnCoinManager::SaveTimer() {
  if (UtilityClass::IsInTimerState(Game()) && playTime.IsRunning())
    Player().easyMemoryGameTimeData.timeDuration = timeD;
  Data().SaveGameData();
}

void EarnCoinManager::UpdateUi() {
  Write(GoldText, Player().SilverCoinCount);
  Write(GoldCoinText, Player().GoldCoinCount);
  UiUpdate();
}

void EarnCoinManager::UiUpdate() {
  Write(oldCoinText, collectValue);
  // A running countdown writes timerText itself, so the stored time, which is older, is shown only
  // when none runs.
  if (UtilityClass::IsInLifeLeft(Game()))
    Write(timerText, Player().lifeLeftBallShooterGame.lifeleft);
  else if (UtilityClass::IsInTimerState(Game()) && !playTime.IsRunning())
    Write(timerText, std::max(0, static_cast<int>(Player().easyMemoryGameTimeData.timeDuration)));
  newCoinText->Owner().Activate(true);
  Write(newCoinText, collectValue * multiplier);
  refills.Restart(*this, lifeTextTimer1, timerTextTimer1, [this] {
    Info("Timer completed!");
    OnPuzzlePause.Raise();
  });
}

// A win

void EarnCoinManager::AddCoinAndAnimate(int PuzzleID, float) {
  Info("Save level" + ToText(PuzzleIDMain));
  PuzzleIDMain = PuzzleID;
  switch (Game()) {
    case 1:
    // Both lists have ten entries, so the shortened id has to lie between 0 and 9.
    case 5:
      PuzzleIDMain = GetLastDigit(PuzzleID);
      collectValue = (Game() == 1 ? goldCoins1 : goldCoins5)[PuzzleIDMain];
      break;
    // This game hands over the coins themselves in place of a level.
    case 6:
      collectValue = PuzzleID;
      Info("main coins  :" + ToText(collectValue));
      break;
    default:
      for (const Payouts& table : payouts)
        if (table.game == Game()) collectValue = Pay(table, PuzzleID);
  }
  ShowWinPanel();
}

void EarnCoinManager::AddCoinAndAnimate(int coinValue, int PuzzleID, float) {
  // The games that mark each level won by this way, with the method that does it. The other games
  // only get their coins and the panel.
  constexpr struct {
    int game;
    void (DataManager::*complete)(int level);
  } marks[] = {{2, &DataManager::SetLevelCompletedFruitMiniGame},
               {10, &DataManager::SetLevelCompletedHexaMiniGame},
               {11, &DataManager::SetLevelCompletedCarMiniGame},
               {12, &DataManager::SetLevelCompletedEyesMiniGame}};
  Info("add coins");
  PuzzleIDMain = Game() == 2 ? PuzzleID : coinValue;
  // Here the caller sets the price, and no table is asked.
  collectValue = coinValue;
  const auto mark = std::ranges::find_if(marks, [](const auto& one) { return one.game == Game(); });
  const bool counts = mark != std::end(marks);
  if (counts) {
    Info("Save level" + ToText(PuzzleID));
    (Data().*mark->complete)(PuzzleID);
  }
  ShowWinPanel();  // saves the mark, too
  // The advert comes after the panel and from level 3 on; games without a mark get none here.
  if (counts) OfferAdvert(PuzzleID > 2);
}

// Games may go on to their next level while the panel is open. So its stars are the player's from now on: those that
// nobody collects come with the next win, or the next start.
void EarnCoinManager::ShowWinPanel() {
  // Stars still kept from an earlier win are paid before those of the new one are handed over.
  // While the panel is open this is left out, so a second call does not pay what is still on show.
  if (!winPanel->IsSetActive()) Data().PayStarsOfGame();
  // With a value of 5 and a multiplier of 2, 10 stars are kept, the same number that UiUpdate
  // writes beside the old one.
  Data().KeepStarsOfGame(collectValue * multiplier);
  SetShown(winPanel, true);
  QM_Common::PlaySound(audioManager, 0);
  Write(coinText, LocalizationManager::Localize("QM_C_B392"));
  UiUpdate();
  if (CoinCollectEffect) SetShown(CoinCollectEffect->CollectFrame, true);
}

// The button is dead until OffPanel runs at the end of the effect, so a second press cannot
// collect again. The stars are paid before they fly, so leaving during the effect loses none.
void EarnCoinManager::CollectValue() {
  collect->SetClickable(false);
  Data().PayStarsOfGame();
  if (CoinCollectEffect)
    CoinCollectEffect->ScaleAndMove([this] { OffPanel(); }, collectValue, collectValue * multiplier);
  // These games do not wait for the effect: the first three are reset at once, the other two get
  // their call four seconds later.
  switch (Game()) {
    case 6:
    case 8:
    case 9:
      return OnPuzzleReset.Raise();
    case 11:
    case 12:
      return CallLater(&EarnCoinManager::calldelay, 4);
  }
}

// The panel is gone and the counters are fresh before the game hears that it may go on.
void EarnCoinManager::OffPanel() {
  SetShown(winPanel, false);
  collect->SetClickable(true);
  Data().InvokeUIUpdate();
  OnPuzzleContinue.Raise();
}

// Stars while the game goes on

void EarnCoinManager::AddCoinAndAnimateRuntime(int coinValue) { FlyDuringPlay(coinValue, {}); }
void EarnCoinManager::AddCoinAndAnimateRuntime(int coinValue, Ref<Object> transform) {
  FlyDuringPlay(coinValue, transform);
}

// Stars count at once, but only one flight is shown at a time: three that come quickly add three
// and may fly as one. If a place is given, the effect starts from there.
void EarnCoinManager::FlyDuringPlay(int coinValue, const Ref<Object>& from) {
  if (!UtilityClass::IsInGiveCoinsRuntime(Game())) return;
  QM_Common::PlaySound(audioManager, 0);
  Data().AddStarEarnedCoinCount(coinValue, -1);
  starsOfRun += coinValue;
  if (isInCoinEffect) return;
  const Ref<ZARN_QOX::CollectEffect>& effect = from ? giveCostsEffectRuntimePosition : giveCoinsEffectRuntime;
  if (from) {
    effect->StartFrom(from->Position());
    silverPosition->SetPosition(from->Position());
  }
  isInCoinEffect = true;
  effect->ScaleAndMove([this] { CompleteAnimation(); });
}

// The counters change only now, when the stars have arrived, and the next flight is allowed again.
void EarnCoinManager::CompleteAnimation() {
  Info("completed00");
  Data().InvokeUIUpdate();
  giveCoinsEffectRuntime->Owner().Activate(false);
  isInCoinEffect = false;
}

// A loss

void EarnCoinManager::ShowPuzzleResetPanel() { ResetPanelObj->Activate(true); }
void EarnCoinManager::ShowPuzzleOutOfMovesPanel() { OutOfMovesObj->Activate(true); }
void EarnCoinManager::ShowPuzzleRestartPanel() {
  Write(runText, starsOfRun);
  SetShown(RestartPanelObj, true);
}
// The buttons of all three panels lead here. Only the count for the restart panel is cleared; the
// stars of the run were added to the player's when they were earned.
void EarnCoinManager::PuzzleReset() {
  Info("resetttt");
  starsOfRun = 0;
  SetShown({ResetPanelObj, OutOfMovesObj, RestartPanelObj}, false);
  OnPuzzleReset.Raise();
}
void EarnCoinManager::LifeEffect() {
  // Losing the last life shows no effect, as the count is 0 by then.
  if (heartBrokenEffect && UtilityClass::IsInLifeLeft(Game()) && Player().lifeLeftBallShooterGame.lifeleft > 0)
    heartBrokenEffect->EnableObj();
}

// Money and marks

bool EarnCoinManager::CoinReduce(int, int) { throw std::logic_error("CoinReduce is not implemented"); }
// Without enough coins nothing changes and the answer is false. With 30 coins a price of 30 is
// paid and leaves 0, while 31 is refused.
bool EarnCoinManager::reduceCoinCount(int coinValue, int) {
  if (Player().GoldCoinCount < coinValue) return false;
  Player().GoldCoinCount -= coinValue;
  Data().SaveGameData();
  Data().InvokeUIUpdate();
  return true;
}
int EarnCoinManager::GetStarCount() { return Player().TotalStarCount; }
void EarnCoinManager::AddStar(int star) { Data().AddStarEarnedCoinCount(star, 0); }

void EarnCoinManager::MiniGameLevelCompleted(int level, int puzzleID) {
  // Only level 200 of the game being played is marked; otherwise nothing is saved.
  if (level != 200 || puzzleID != Game()) return;
  Player().earnedCoinsLevelCompleteCheck.earnedCoinsPuzzle11 = true;
  Data().SaveGameData();
}
void EarnCoinManager::SaveMiniGameCompletedNew(int levelIndex) {
  // Games that are not listed here save nothing by this call.
  switch (Game()) {
    case 13:
      return Data().SetLevelCompletedScrewMiniGame(levelIndex);
    case 14:
      Info("savedddddd");
      return Data().SetLevelCompletedDotGame(levelIndex);
    case 16:
      return Data().SetLevelCompletedBubbleShooterGame(levelIndex);
    case 17:
      return Data().SetLevelCompletedTapToBlastGame(levelIndex);
    case 19:
      return Data().SetLevelCompletedBusTrafficGame(levelIndex);
  }
}

// Adverts and links

void EarnCoinManager::OpenStorePanel(int) { EarnedCoins10Objs->Activate(true); }
void EarnCoinManager::LoadCommonRewardedAd() {
  // The press is reported only with a connection, but the advert is asked for either way.
  if (UtilityClass::IsConnectedToInternet()) UtilityClass::AnalyticsRewardedBtnClicked();
  ShowHintAdvert(&RewardedAdManager::ShowRewardedAdsCor);
}
// Game 16 may offer an advert from level 2 on, the others from level 3.
void EarnCoinManager::LoadIntertitialAds(int levelIndex) { OfferAdvert(levelIndex > (Game() == 16 ? 1 : 2)); }

void EarnCoinManager::ShowBannerAd(MiniGameBannerPos pos) {
  Info("Show ADDS");
  // The manager of the strips may be missing, and then none is shown.
  if (!BannerAdsManager::Instance) return;
  if (pos == MiniGameBannerPos::Top) BannerAdsManager::Instance->ShowBannerAd(1);
  if (pos == MiniGameBannerPos::Bottom) BannerAdsManager::Instance->ShowBannerAd(2);
}
void EarnCoinManager::HideBannerAd() { Ask(&BannerAdsManager::HideBannerAd); }
bool EarnCoinManager::LoadLink(std::string link) { return platform::Device::OpenAddress(link); }

// Home

// From the panel of a won level by way of its result.
void EarnCoinManager::OpenHomePage() {
  UtilityData::InMinigame = false;
  HideBannerAd();
  Data().PayStarsOfGame();
  Data().InvokeUIUpdate();
  // This also saves the game data, so it comes after the stars are paid.
  SaveTimer();
  auto* const host = Owner().GetInParents<QM_Common::EarnedCoinsPuzzleManager>();
  // The menu opens directly if no host is found above this object or the host has no result to
  // show.
  if (!host || !host->ShowResult()) OpenMenu();
  UtilityClass::AnalyticsEarnedCoinPuzzleEntry(UtilityData::currentPuzzleName);
}

void EarnCoinManager::GoHome() {
  // GoingHome covers the pauses and isLoading the load after them, so a second press during either
  // does nothing.
  if (!GoingHome && !isLoading) Start(LeaveForHome());
}
// With adverts there are two pauses of 0.5 seconds, one after the strip is hidden and one after
// the screen is turned, so the load begins about a second later. Without them both are left out.
engine::Routine EarnCoinManager::LeaveForHome() {
  GoingHome = true;
  UtilityData::InMinigame = false;
  Data().EnableMiniGameLoading();
  HideBannerAd();
  const float pause = UtilityData::DisableIronsourceAds ? 0 : 0.5f;  // the network's strip takes so long to go
  if (pause > 0) co_await engine::RealSeconds(pause);
  UtilityData::SetPortrait = false;
  Data().SetLandscape();
  if (pause > 0) co_await engine::RealSeconds(pause);
  // The last move may have won meanwhile.
  if (auto* const host = Owner().GetInParents<QM_Common::EarnedCoinsPuzzleManager>()) host->PayWin();
  // This has to follow PayWin, so that a win found at the last moment is paid along with the rest.
  Data().PayStarsOfGame();
  // It is cleared before the load, or OnDisabled would take the hourglass away as soon as this
  // scene goes. From here the callback below does that.
  GoingHome = false;
  isLoading = true;
  engine::SceneLoad load = engine::Scenes::Load(UtilityData::newMainMenuSceneName);
  // The callback is tied to DataManager and checks hub, because this object may be gone when the
  // load ends. The hourglass goes away even if the load fails, and a hub that is still there can
  // then try again.
  load.OnDone().Add(DataManager::Instance.Get(), [hub = Ref(this)](bool isThere) {
    if (isThere) Info("Scene has fully loaded!");
    Data().DisbleMiniGameLoading();
    Ask(&BannerAdsManager::HideBannerAd);
    if (hub) hub->isLoading = false;
  });
}

}  // namespace ZARN_QOX
