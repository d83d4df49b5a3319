/*
 * Runs what lies over a level while it is played: the counters, the clocks of the pack and of a
 * friend's challenge, the ways to other pages, and the show when something is won. The balances
 * live in DataManager's gameData; winnings are added there first, and OnUIUpdate then makes
 * UpdateUI copy them into the texts. Settings and store work together with QMGameManager, which
 * OnFirstFrame looks up if the scene hasn't set it. OnLateFrame moves both clocks on and ends the
 * challenge or the pack offer when its time is up.
 */
#include "completion/GameManager.h"

#include <algorithm>
#include <cmath>
#include <cstdio>

#include "completion/LevelSettingsPage.h"
#include "content/LoadingPage.h"
#include "engine/Camera.h"
#include "engine/Canvas.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Pointer.h"
#include "engine/Sparkle.h"
#include "engine/Text.h"
#include "engine/Time.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "level/hud/QMDataManager.h"
#include "level/hud/QMGameManager.h"
#include "level/hud/TimerManager.h"
#include "pages/CollectEffect.h"
#include "pages/PopUpPage.h"
#include "rewards/StorePage.h"
#include "services/RewardedAdManager.h"
#include "state/AddTo.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::GameManager)

using namespace UTF;
using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

namespace {

constexpr int hudOrder = 4, effectOrder = 105;  // flying coins pass above every page

GameData& Player() { return DataManager::Instance->gameData; }
// Where the chapter map notes something of the level that is played; none outside of the chapters.
template <class T>
T* NoteOfLevel(List<T> LevelData::*ChapterFields::*notes) {
  const ChapterFields* const chapter = ChapterFields::Of(Player().CurrentLevelCategory);
  if (!chapter) return nullptr;
  List<T>& all = DataManager::Instance->levelData.*(chapter->*notes);
  const int level = UtilityClass::GetCurrentLevelNumberFromCategory(Player());
  // Levels count from 1 within the chapter, so level 3 has its note at index 2. A list too short
  // for the level gives nullptr, just as a missing chapter does, and callers have to test for it.
  return all.IsIndex(level - 1) ? &all[level - 1] : nullptr;
}

}  // namespace

void GameManager::OnEnabled() {
  shown.Join(&DataManager::openBtn, this, &GameManager::OnEarnCoinClosed);
  shown.Join(&DataManager::GiveRewardedIntertitialAds, this, &GameManager::RewardedIntertialAdsEffect);
  shown.Join(&DataManager::NoAdsAvailable, this, &GameManager::OpenNoAdsAvailablePopUp);
}

void GameManager::OnFirstFrame() {
  // Later methods use QMGameManager without a test, so it has to be there after this line.
  if (!QMGameManager) QMGameManager = engine::Scenes::Find<QM_Common::QMGameManager>();
  UtilityData::firebaseInstantiated = 1;
  UtilityClass::AnalyticsLevelStart(Player().CurrentLevel);
  using Tab = StorePageID;
  // Counters that the scene leaves out are skipped. tab is copied into the handler, because the
  // loop's own one is gone by the time of a click.
  for (const auto& [counter, tab] : {std::pair(GoldCoinButton, Tab::Coin),
                                     {HintCountButton, Tab::Hint},
                                     {SkipCountButton, Tab::Skip},
                                     {VideoCountButton, Tab::Video},
                                     {SilverCoinCountButton, Tab::SilverCoin},
                                     {SilverKeyCountButton, Tab::SilverKey}})
    if (counter) counter->click.Add(this, [this, tab = tab] { OpenStorePage(tab); });
  if (StorePage) StorePage->OnStoreClosed.Add(this, &GameManager::CloseStorePage);
  played.Join(&DataManager::OnShowInLevelAd, this, &GameManager::ShowInLevelAdPopUp);
  played.Join(&DataManager::OnUIUpdate, this, &GameManager::UpdateUI);
  // The event joined above comes with the next change, so the counters are filled once by hand.
  UpdateUI();
  ShowChallenge();
}
// Ends the joins that OnFirstFrame made through played.
void GameManager::OnDestroyed() { played.Leave(); }

void GameManager::UpdateUI() {
  const GameData& player = Player();
  Write(GoldCoinCountText, player.GoldCoinCount);
  Write(HintCountText, player.HintCount);
  Write(SkipCountText, player.SkipCount);
  Write(VideoCountText, player.VideoCount);
  Write(SilverCoinCountText, player.SilverCoinCount);
  Write(SilverKeyCountText, player.SilverKeyCount);
  Write(SilverKeyCountTextRI, player.SilverKeyCount);
  SetShown(SilverCoinButton, player.SilverCoinCount > 0);
  // Shown from 10 keys on: 9 keep the button hidden. The coin button above needs just 1 coin.
  SetShown(SilverKeyButton, player.SilverKeyCount > 9);
  // OnLateFrame counts on this copy and writes it back to the player in the same frame, so taking
  // it over again at any update loses no time.
  Timer = player.PackTimer;
  IsFreeForNow = player.IsFreeForNow;
  SetShown(PackTimer, IsFreeForNow);
  if (player.PackType1 || player.PackType5) {
    SetShown(PackTimerClock, true);
    // Owner() can be asked only of a text that exists; without one, SetShown gets an empty Ref.
    SetShown(PackTimerDayCount ? Ref<Object>(&PackTimerDayCount->Owner()) : Ref<Object>(), false);
  }
}

void GameManager::OnFrame() {
  // This runs in each frame with a finger down, not just at the first touch, so the effect starts
  // anew wherever the first finger is.
  if (!ClickEffect || engine::Pointer::FingerCount() == 0) return;
  const engine::Canvas* const canvas = LevelInGameCanvas.Get();
  const engine::Camera* const camera = canvas ? canvas->GetCamera() : engine::Camera::Main();
  const engine::Vector3 place = camera->ScreenToWorld(engine::Pointer::FingerAt(0));
  ClickEffect->Stop();
  // The depth that the camera gives is dropped: the effect is placed at z 0.
  ClickEffect->Owner().SetPosition({place.x, place.y, 0});
  ClickEffect->Play();
}

void GameManager::OnLateFrame() {
  // isLevelOver keeps a challenge from being lost twice: LoseChallenge sets it through
  // OpenCongratulationPage, and the next frame stops here.
  if (CurrentActiveChallenge::IsInChallenge && !isLevelOver) {
    // Without a level clock the frames are added up instead. Reaching the target time exactly is
    // not yet a loss; it takes more than that.
    ChallengeTime = levelClock ? levelClock->Timer : ChallengeTime + engine::Time::Delta();
    if (ChallengeTime > CurrentActiveChallenge::CurrentChallenge->TargetTimer) LoseChallenge();
  }
  if (!IsFreeForNow) return;
  Timer -= engine::Time::Delta();
  const int left = std::max(0, static_cast<int>(Timer));
  // Whole days are cut off, so the text shows the rest of the day: 90000 seconds left give 90000 -
  // 86400 = 3600, one hour. left is held at 0 or above, so an overdrawn timer doesn't show a
  // negative time.
  if (PackTimerText) PackTimerText->Write(UtilityClass::SecondsToHoursFormat(left % (24 * 60 * 60)));
  // Written back before the end of the offer is announced, so the player's data already holds the
  // spent time then. A changed IsFreeForNow gets here through UpdateUI.
  Player().PackTimer = Timer;
  if (Timer <= 0) DataManager::Instance->OnPackOfferOver();
}

// Pages

void GameManager::OpenSettingsPage() { LevelSettingsPage->OpenSettingsPage(); }
void GameManager::CloseSettingsPage() { QMGameManager->CloseSettingsPage(); }
void GameManager::OpenStorePage() { StorePage->OpenStorePage(); }
// The level stops its clock and puzzles, and comes back here.
void GameManager::OpenStorePage(StorePageID storePageID) {
  // The tab has to be put down before the level is asked to open the store, because neither that
  // call nor OpenStorePage() carries it.
  SetStorePageID(storePageID);
  QMGameManager->OpenStorePage();
}
void GameManager::CloseStorePage() { QMGameManager->CloseStorePage(); }
void GameManager::SetStorePageID(StorePageID storePageID) { UtilityData::StorePageID = storePageID; }
// The type of the id picks the page: a PopPageID goes to PopUpPage, a PopUpPageID to
// CoinPopUpPage. The two enums look alike, so check which one a caller passes.
void GameManager::ShowPopUpPage(PopPageID panelID) {
  PopUpPage->OpenPopUpPage();
  PopUpPage->CustomShowPopup(static_cast<int>(panelID));
}
void GameManager::ShowPopUpPage(PopUpPageID popUpPageID) {
  CoinPopUpPage->OpenPopUpPage();
  CoinPopUpPage->CustomShowGoldPopUp(static_cast<int>(popUpPageID));
}
// WatchAdTimesCount is shared with ShowNeededSkipCount, so it holds the number of whichever was
// called last.
void GameManager::ShowNeededGoldCoinCount(int neededGoldCoinCount) {
  UtilityData::WatchAdTimesCount = neededGoldCoinCount;
  CoinPopUpPage->SetPuzzleNeedSkipCountText(engine::ToText(neededGoldCoinCount));
}
void GameManager::ShowNeededSkipCount(int neededSkipCount) {
  UtilityData::WatchAdTimesCount = neededSkipCount;
  PopUpPage->SetPuzzleNeedSkipCountText(engine::ToText(neededSkipCount));
}
void GameManager::ShowInLevelAdPopUp() { PopUpPage->ShowInLevelAdPopUp(); }
void GameManager::OpenNoAdsAvailablePopUp() { SetShown(NoadsAvailable, true); }
void GameManager::OnEarnCoinClosed() {
  OpenStorePage(StorePageID::EarnedCoins);
  // With 10 silver coins or more the offer to convert them is opened after the store; with 9 the
  // store opens alone.
  if (Player().SilverCoinCount >= 10) ShowPopUpPage(PopUpPageID::EARN_COIN_PUZZLE_CONVERT);
}
void GameManager::ShowRewardedAds(int id) {
  // The id goes into the player's data first, since the call that shows the advert carries none.
  Player().RewardedAdID = id;
  RewardedAdManager::Instance->ShowRewardedAdsCorLevels();
}

// What the player wins. It is noted first, and then shown.

void GameManager::OnGoldCoinCollectEffect(int goldCoinAmount, bool showEffect) {
  // The whole canvas is lifted from order 4 to 105 for the flight, and arrived puts it back. Every
  // way out of this method must therefore lead to arrived, or the counters would stay above the
  // pages.
  if (LevelInGameCanvas) LevelInGameCanvas->SetOrder(effectOrder);
  DataManager::Instance->AddGoldCoinCount(goldCoinAmount, -1);
  const auto arrived = [this] {
    if (LevelInGameCanvas) LevelInGameCanvas->SetOrder(hudOrder);
    DataManager::Instance->InvokeUIUpdate();
  };
  // With no flight to wait for, arrived runs at once, so the order is restored and the update
  // raised here too.
  if (!showEffect || !GoldCoinCollectEffect) return arrived();
  GoldCoinCollectEffect->ScaleAndMove(arrived, goldCoinAmount);
  // Reads the balance when it runs, not when it is queued, so coins won or spent in between are
  // counted.
  CallLater([this] { Write(GoldCoinCountText, Player().GoldCoinCount); }, 2);
}
// Leaves the canvas order alone; the update is raised from the effect's callback.
void GameManager::OnGoldCoinCollectEffectMove(int goldCoinAmount) {
  DataManager::Instance->AddGoldCoinCount(goldCoinAmount, -1);
  if (GoldCoinCollectMoveEffect)
    GoldCoinCollectMoveEffect->ScaleAndMoveNew([] { DataManager::Instance->InvokeUIUpdate(); });
}

// showEffect changes the show alone: the coins are booked and saved either way.
void GameManager::OnSilverCoinCollectEffect(int silverCoinAmount, bool showEffect) {
  AddSilver(silverCoinAmount, &GameData::SilverCoinCount, NoteOfLevel(&ChapterFields::LevelSilverCoin),
            showEffect ? SilverCoinCollectEffect : nullptr);
}
void GameManager::OnSilverKeyCollectEffect(int silverKeyAmount, bool showEffect) {
  AddSilver(silverKeyAmount, &GameData::SilverKeyCount, NoteOfLevel(&ChapterFields::LevelSilverKey),
            showEffect ? SilverKeyCollectEffect : nullptr);
}
// Books the amount twice: 2 coins raise the player's balance and the note of the level by 2 each.
// Outside the chapters there is no note, and the balance alone changes. Both are saved before the
// effect starts, so closing the game during the flight loses nothing.
void GameManager::AddSilver(int amount, int GameData::*balance, int* noteOfLevel, const Ref<CollectEffect>& effect) {
  AddTo(Player().*balance, amount);
  if (noteOfLevel) *noteOfLevel += amount;
  DataManager::Instance->SaveLevelData();
  DataManager::Instance->SaveGameData();
  CollectEffect::Play(effect, amount, [] { DataManager::Instance->InvokeUIUpdate(); });
}

// The advert has paid already.
void GameManager::RewardedIntertialAdsEffect() {
  // The number of keys passed here is for the show; no balance changes in this method.
  if (SilverKeyCollectEffectRI)
    SilverKeyCollectEffectRI->ScaleAndMove([] { DataManager::Instance->InvokeUIUpdate(); },
                                           UtilityData::rewardedIntertitialAdsSilverKeys);
}

bool GameManager::OnLevelRewarded() {
  // A level without a note, outside the chapters or past the end of the list, counts as not
  // rewarded.
  const bool* const isGiven = NoteOfLevel(&ChapterFields::HintRewardGiven);
  return isGiven && *isGiven;
}

// What the level used up, and what the settings page changes for it

void GameManager::OnHintUsed() { DataManager::Instance->OnHintUsed(); }
void GameManager::OnCoinUsed(int addCoinUsed) { DataManager::Instance->OnCoinUsed(addCoinUsed); }
// This and the setters below go to the data manager of the level through QMGameManager, so they
// can be called once OnFirstFrame has found it.
void GameManager::ChangeNeedHintConfirmation(bool value) {
  QMGameManager->QMDataManager->SetNeedHintConfirmation(value);
}
void GameManager::ChangeIsVoiceOverOn(bool value) { QMGameManager->QMDataManager->SetIsVoiceOverOn(value); }
void GameManager::ChangeMusicVolume(float value) { QMGameManager->QMDataManager->SetMusicAudioVolume(value); }
void GameManager::ChangeSFXVolume(float value) { QMGameManager->QMDataManager->SetSFXAudioVolume(value); }

}  // namespace ZARN_QOX
