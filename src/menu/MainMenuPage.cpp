/*
 * Runs the home page, from its entry to the start of a level. Creation sets the language and the
 * entry effects, enabling joins the page to the player's data and draws it, and the first frame
 * ties buttons to methods and schedules the panels that open unasked. Those panels are routines
 * that wait until no page is open before they look at the player's record. The record lives in
 * DataManager, which must exist before this page does; flags in UtilityData outlive the page and
 * tell a first visit from a return.
 */
#include "menu/MainMenuPage.h"

#include "content/LoadingPage.h"
#include "engine/Animator.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Picture.h"
#include "engine/Scenes.h"
#include "engine/Slider.h"
#include "menu/ButtonSlideEffect.h"
#include "pages/CollectEffect.h"
#include "pages/Counters.h"
#include "pages/PopUpPage.h"
#include "platform/GameAccount.h"
#include "rewards/DailyGiftPage.h"
#include "rewards/OneByOne.h"
#include "rewards/StorePage.h"
#include "services/GooglePlaySaveManager.h"
#include "services/InterstitialAdManager.h"
#include "services/RewardedAdManager.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/SaveLater.h"
#include "state/SceneParts.h"
#include "state/TextImageChanger.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::MainMenuPage)

using namespace UTF;
using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {

// CurrentLevel is cut to this on enabling and again on play, and the cut value is saved: 73
// becomes 50, 12 stays 12.
constexpr int lastLevelOfOwn = 50;  // the levels that this page itself can start

// A free function, so that it can also be handed to the coin effect as a callback.
void Refresh() { DataManager::Instance->InvokeUIUpdate(); }

}  // namespace

void MainMenuPage::OnCreated() {
  // Neither achievements nor leaderboard has been asked for yet; a sign-in that succeeds in this
  // state leads to the leaderboard.
  id = 0;
  LocalizationManager::Language(DataManager::Instance->gameData.currentLang);
  // The entry effects run once in a run of the program. On later visits the images are switched on
  // at once, without the delay that leaves time for the slide.
  if (UtilityData::isStart) {
    DelayEnableImg();
  } else {
    for (const Ref<ButtonSlideEffect>& effect : allButtonSlideEfect) effect->EffectStart();
    CallLater(&MainMenuPage::DelayEnableImg, 2);
    UtilityData::isStart = true;
  }
  platform::GameAccount::Activate();
  OnClickNotification();
}

void MainMenuPage::DelayEnableImg() {
  for (const Ref<engine::Picture>& image : enableImgs) image->Switch(true);
}

void MainMenuPage::OnEnabled() {
  const SaveLater together;
  DataManager& data = *DataManager::Instance;
  data.gameData.isPlayerInLevel = 0;
  data.SaveGameData();
  // Joined here and left in OnDisabled, so a hidden page isn't called. Changes made meanwhile go
  // unheard, which is why UpdateUi is also called directly below.
  events.Join(&DataManager::OnUIUpdate, this, &MainMenuPage::UpdateUi);
  events.Join(&DataManager::OnGoldCoinCollectEffect, this, &MainMenuPage::OnGoldCoinCollectEffect);
  events.Join(&DataManager::PlayerFound, this, &MainMenuPage::notificationCount);
  UpdateUi();
  Start(DisplayTime());
  data.gameData.CurrentLevel = std::min(data.gameData.CurrentLevel, lastLevelOfOwn);
  data.SaveGameData();
  if (auto adverts = InterstitialAdManager::Instance; adverts && !adverts->CheckAdAvailable())
    adverts->LoadIntertialAdsCor();
}

void MainMenuPage::OnFirstFrame() {
  DataManager& data = *DataManager::Instance;
  BindButtons();
  LocalizationManager::Language(data.gameData.currentLang);
  AuthenticateCheck();
  // The panels that open by themselves are held back while the entry animation hasn't been shown
  // yet.
  if (UtilityData::MainMenuAnimShown)
    DelayStart();
  else
    CallLater(&MainMenuPage::DelayStart, 5);
  data.CheckInternetSpeedGood(this, [this](bool good) { OnInternetSpeedChecked(good); });
  if (data.gameData.KeyCount <= 0 && KeyCountButton) KeyCountButton->Owner().Activate(false);
}

void MainMenuPage::OnDisabled() {
  events.Leave();
  UtilityData::NotificationType.clear();  // what came while the player was here was told here
  UtilityData::mainMenuId = 0;
}

// Buttons that a scene leaves out are skipped. The gold text and the store button lead to the same
// method.
void MainMenuPage::BindButtons() {
  const std::pair<Ref<engine::Button>, void (MainMenuPage::*)()> ways[] = {
      {goldTextAsBtn, &MainMenuPage::StorePage},
      {storePage, &MainMenuPage::StorePage},
      {KeysBtn, &MainMenuPage::KeysStore},
      {playBtn, &MainMenuPage::PlayButton},
      {news, &MainMenuPage::LoadNewsPage},
      {leaderBoard, &MainMenuPage::ShowLeaderBoardUI},
      {levels, &MainMenuPage::LoadLevelPanel},
      {settings, &MainMenuPage::LoadSettingsPage},
      {PiggyBankButton, &MainMenuPage::LoadPiggyBank},
      {SpinWheelButton, &MainMenuPage::LoadSpinWheel},
      {FreeSpinWheelButton, &MainMenuPage::LoadFreeSpinWheel},
      {moreGames, &MainMenuPage::MoreGames},
      {LeaderBoardLoginBtn, &MainMenuPage::LoginLeaderboard},
      {refferralBtn, &MainMenuPage::OpenRefferral},
  };
  for (const auto& [button, way] : ways)
    if (button) button->click.Add(this, way);
  WireCounters(*this);
  if (brightnessSlider) brightnessSlider->change.Add(this, &MainMenuPage::OnBrightnessChanged);
}

// What opens once the player has seen the entry

void MainMenuPage::DelayStart() {
  Start(CheckIfDifficultPanelShown());
  GameData& player = DataManager::Instance->gameData;
  // The very first visit just sets the mark and saves it; the daily gift is considered from the
  // next visit on.
  if (player.ondayOfferPopUp) return void(Start(CheckDailyGiftPageAvailable()));
  player.ondayOfferPopUp = true;
  DataManager::Instance->SaveGameData();
}

engine::Routine MainMenuPage::CheckIfDifficultPanelShown() {
  co_await UntilNoPageIsOpen();
  const GameData& player = DataManager::Instance->gameData;
  // Read after the wait, since the player's record may change while another page is open. The
  // panel is for those who have played before but not yet chosen.
  if (!player.AlreadyPlayed || player.IsDifficultSelected || !DifficultPanel) co_return;
  if (DifficultyBeginnerButton) DifficultyBeginnerButton->click.Add(this, &MainMenuPage::OnDifficultyBeginner);
  if (DifficultyExpertButton) DifficultyExpertButton->click.Add(this, &MainMenuPage::OnDifficultyExpert);
  DifficultPanel->Activate(true);
}

engine::Routine MainMenuPage::CheckDailyGiftPageAvailable() {
  co_await engine::NextFrame();  // whoever is welcomed hears that first
  co_await UntilNoPageIsOpen();
  if (DailyGiftPage && !DataManager::Instance->gameData.DailyGiftOffer.completed) DailyGiftPage->ShowDailyGift();
}

// Takes the flag to set as a member pointer, so both choices share one path. IsDifficultSelected
// is set with it, which keeps the panel from being offered again.
void MainMenuPage::ChooseDifficulty(bool GameData::*difficulty) {
  GameData& player = DataManager::Instance->gameData;
  player.*difficulty = player.IsDifficultSelected = true;
  DataManager::Instance->SaveGameData();
  DifficultPanel->Activate(false);
}
void MainMenuPage::OnDifficultyBeginner() {
  ChooseDifficulty(&GameData::DifficultBeginner);
  UtilityClass::AnalyticsDifficultyBeginner();
}
void MainMenuPage::OnDifficultyExpert() {
  // Set before ChooseDifficulty, whose save then includes it.
  DataManager::Instance->gameData.IsDifficultOfferUsed = true;
  ChooseDifficulty(&GameData::DifficultyExpert);
  UtilityClass::AnalyticsDifficultyExpert();
}

void MainMenuPage::CheckBrightnessPopUp() {
  if (!UtilityData::brightnessCheck) return;
  // Cleared first, so one request opens the panel once. The 0.5 set next is the value at which the
  // brightness picture is empty.
  UtilityData::brightnessCheck = false;
  DataManager::Instance->SetBrightness(0.5f);
  SetShown(brightnessPopUp, true);
}
void MainMenuPage::OnBrightnessChanged(float value) {
  DataManager::Instance->SetBrightness(value);
  // Stretches the range 0.5 to 1 over the whole picture: 0.75 gives (0.75 - 0.5) * 2 = 0.5, half
  // filled. Values under 0.5 would come out negative.
  if (brightnessImage) brightnessImage->SetFilled((value - 0.5f) * 2);
}

void MainMenuPage::OnInternetSpeedChecked(bool good) {
  engine::Log::Info(good ? "Internet speed is good." : "Internet speed is slow.");
  // Loads an advert when the network is good, the player's record asks for adverts and none is
  // ready. The manager may be absent, so it is tested before use.
  if (good && DataManager::Instance->gameData.IsNeedToLoadAds && !UtilityClass::isRewardedAdsAvailable() &&
      RewardedAdManager::Instance)
    RewardedAdManager::Instance->LoadRewardedAdsCor();
}

// What the player has

void MainMenuPage::UpdateUi() {
  const GameData& player = DataManager::Instance->gameData;
  ShowCounts(*this, player);
  if (PackTimerText) PackTimerText->Write(UtilityClass::SecondsToHoursFormat(int(player.PackTimer)));
  // With neither pack, clock and day count stay as they were.
  if (player.PackType1 || player.PackType5) {
    SetShown(PackTimerClock, true);
    SetShown(PackTimerDayCount, false);
  }
  for (const Ref<TextImageChanger>& image : TextImageChangers) image->SetImageText();
}
void MainMenuPage::InvokeUIUpdate() { Refresh(); }

void MainMenuPage::OnGoldCoinCollectEffect(int amount) {
  // The refresh is left to the effect, so without an effect no refresh comes from here.
  if (GoldCoinCollectEffect) GoldCoinCollectEffect->ScaleAndMove(Refresh, amount);
}

// The daily puzzle is open again once its time is up.
engine::Routine MainMenuPage::DisplayTime() {
  GameData& player = DataManager::Instance->gameData;
  const int puzzle = player.DAILYREWARD;
  // Looks once a frame and ends when the puzzle is free. One begun after that is watched from the
  // next time the page is enabled.
  while (player.inprogress[puzzle]) {
    if (engine::DateTime::Now() > player.TimerEnd[puzzle]) player.inprogress[puzzle] = false;
    co_await engine::NextFrame();
  }
}

// Ways to other pages

void MainMenuPage::OpenStorePage(ZARN_QOX::StorePageID storePageID) {
  // Stored before the store opens, because OpenStorePage takes no argument to say which page is
  // wanted.
  UtilityData::StorePageID = storePageID;
  if (StorePageScript) StorePageScript->OpenStorePage();
}
void MainMenuPage::LoadPuzzle() { OpenStorePage(StorePageID::EarnedCoins); }
// Shows the panel directly and leaves StorePageID untouched, unlike OpenStorePage.
void MainMenuPage::StorePage() {
  SetShown(storePanel, true);
  Refresh();
}
void MainMenuPage::KeysStore() { StorePage(); }
void MainMenuPage::LoadNewsPage() {
  SetShown(newsPanel, true);
  Refresh();
}
void MainMenuPage::LoadSettingsPage() {
  SetShown(settingsPanel, true);
  Refresh();
}
void MainMenuPage::LoadLevelPanel() {
  SetShown(LevelPanel, true);
  SetShown(mainPanel, false);
}
void MainMenuPage::LoadPiggyBank() { SetShown(piggyBankPage, true); }
void MainMenuPage::LoadSpinWheel() { SetShown(spinWheelPage, true); }
void MainMenuPage::LoadFreeSpinWheel() { SetShown(FreeSpinWheelPage, true); }
void MainMenuPage::OpenCreditsPage() { SetShown(creditsPanel, true); }
void MainMenuPage::CloseCreditsPage() { SetShown(creditsPanel, false); }
void MainMenuPage::MoreGames() { showPopUp(int(POPUPID::MORE_GAMES_CONFIRMATION_PANEL)); }
void MainMenuPage::showPopUp(int popUp) { popPopPage->ShowPopup(popUp); }
void MainMenuPage::ShowCurrentStateOfMainMenu(int panel) {
  // Switches the others off in the same pass. An index outside the list, such as -1, leaves them
  // all off.
  for (int i = 0; i < menuPanels.Count(); ++i) menuPanels[i]->Activate(i == panel);
}

void MainMenuPage::OpenRefferral() { UtilityClass::AnalyticsTitleShare(); }
void MainMenuPage::LoadReferralCodePage() { Refresh(); }
void MainMenuPage::PlayBallGlow() {
  if (titleAnimation) titleAnimation->Play("Ball glow");
}
void MainMenuPage::LoadHomePage() {
  engine::Scenes::Reload();
  Refresh();
}
void MainMenuPage::LoadPromo() {
  engine::Scenes::Add("NewReleaseGame");
  Refresh();
}
void MainMenuPage::Delete(int i) {
  if (i == 0 || i == 1) DataManager::Instance->ClearAllOldBundle();
}
void MainMenuPage::LoadLeaderBoard() { engine::Scenes::Load("LeaderBoard"); }

void MainMenuPage::PlayButton() {
  // Further taps are ignored until DelayPlayEffect has run and released the flag.
  if (isPlayBtn) return;
  isPlayBtn = true;
  CallLater(&MainMenuPage::DelayPlayEffect, 0);
}
void MainMenuPage::DelayPlayEffect() {
  UtilityClass::CheckPromotionForEnterLevels();
  GameData& player = DataManager::Instance->gameData;
  player.CurrentLevel = std::min(player.CurrentLevel, lastLevelOfOwn);
  DataManager::Instance->SaveGameData();
  // A level beyond comingSoon opens nothing, while one equal to it still opens. The flag is
  // released either way, so the button answers again.
  if (player.CurrentLevel <= UtilityData::comingSoon) loadingPage->Open(player.CurrentLevel);
  isPlayBtn = false;
}

}  // namespace ZARN_QOX
