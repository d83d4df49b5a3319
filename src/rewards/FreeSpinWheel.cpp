/*
 * Runs a wheel that pays gold coins and keeps count of the spins left. A press on either spin
 * button leads to TurnByChance, which picks the angle before the wheel moves; the base class turns
 * it, and GiveAwardByAngle then pays through OnSlot and EndSpin. UpdateUI derives all buttons and
 * groups from FreeSpinCount and FreeSpinBought, so it has to run after either changes. With no
 * free spins left, a countdown runs each frame and asks for new ones at zero.
 */
#include "rewards/FreeSpinWheel.h"

#include <algorithm>
#include <utility>

#include "engine/Button.h"
#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Report.h"
#include "engine/Text.h"
#include "engine/Time.h"
#include "level/AudioManager.h"
#include "pages/AchievementManager.h"
#include "pages/CollectEffect.h"
#include "pages/OnlineGate.h"
#include "rewards/Prize.h"
#include "services/RewardedIntertitialAds.h"
#include "state/AddTo.h"
#include "state/AdvertReward.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"
#include "state/TextImageChanger.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::FreeSpinWheel)

using namespace UTF;
using engine::ToText;
using QM_Common::Bind;
using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

namespace {

// ShowLook writes the labels and OnSlot pays the prize with this same factor, so what is shown is
// what is paid: a table value of 5 reads 40 and pays 40.
constexpr int times = 8;  // what a place pays for each coin in the table

// A reference, so changes land in the data that SaveGameData stores. DataManager::Instance must
// exist.
GameData& Player() { return DataManager::Instance->gameData; }
void Refresh() { DataManager::Instance->InvokeUIUpdate(); }

}  // namespace

void FreeSpinWheel::OnEnabled() {
  // Without the manager there is nothing to join, and UpdateUI would read through a null pointer.
  if (!DataManager::Instance) return;
  shown.Join(&DataManager::OnUIUpdate, this, &FreeSpinWheel::UpdateUI);
  shown.Join(&DataManager::RewardedIntertitialAdsClosed, this, &FreeSpinWheel::HideLoadingThrobber);
  shown.Join(&DataManager::InternetSlowPopUp, this, [this] { SetShown(SlowInternetPopUpObj, true); });
  shown.Join(&DataManager::NoInternetPopUp, this, [this] { SetShown(NoInternetPopDownObj, true); });
  shown.Join(&DataManager::WatchAdSpin, this, &FreeSpinWheel::EnableSpinBtn);
  // The events tell only of later changes, so the present state is drawn once by hand.
  UpdateUI();
}

void FreeSpinWheel::OnDisabled() {
  BaseSpinWheel::OnDisabled();
  // Ends the wait that ShowAdsForSpinWheel began, even if no advert has come by the time the wheel
  // is hidden.
  wait.End();
}

void FreeSpinWheel::OnFirstFrame() {
  BaseSpinWheel::OnFirstFrame();
  Bind(this, SpinWheelButton, &FreeSpinWheel::RotateWheel);
  Bind(this, SpinBtn, &FreeSpinWheel::SpinWatchunc);
  // Each button gets two handlers, so one press both asks for the advert and shows the throbber.
  for (const auto& button : {watchAds, cheatedAds}) {
    Bind(this, button, &FreeSpinWheel::ShowAdsForSpinWheel);
    Bind(this, button, &FreeSpinWheel::ShowLoadingThrobber);
  }
  SetShown(cheatedAds, Player().cheated);
  if (Player().cheated) SetShown(watchAds, false);
  SetShown(KeyObj, Player().KeyCount > 0);
}

void FreeSpinWheel::Check(engine::Report& report) const {
  // ShowLook uses a label's index for the table too, so a ninth label would read past its end. An
  // empty list is allowed.
  for (const auto* texts : {&SectorTexts, &SectorTexts2})
    if (!texts->IsEmpty() && texts->Count() != std::size(UtilityData::spinWheelTextValue))
      report.Problem(texts == &SectorTexts ? "SectorTexts" : "SectorTexts2", "the wheel has eight places");
}

void FreeSpinWheel::OpenFreeSpinWheel() {
  // The callback is called without a check, and an empty std::function would throw; hence one that
  // does nothing.
  OpenFreeSpinWheelCallBack([](bool) {});
}
void FreeSpinWheel::OpenFreeSpinWheelCallBack(std::function<void(bool)> callback) {
  // Both answers hold their own copy of the callback, since they may run after this method has
  // returned.
  const auto refuse = [this, callback] {
    SetShown(NoInternetPopDownObj, true);
    callback(false);
  };
  const auto open = [this, callback] {
    engine::Log::Info("Open Spin Wheel");
    Owner().Activate(true);
    callback(true);
  };
  WhenOnline(this, open, {.speed = Speed::Good, .offline = refuse, .slow = refuse});
}

void FreeSpinWheel::UpdateUI() {
  GameData& player = Player();
  // The larger of the two, not their sum: 0 free and one bought show 1, 3 free and one bought show
  // 3.
  const int left = std::max(player.FreeSpinCount, player.FreeSpinBought ? 1 : 0);  // the one for an advert counts too
  Write(SpinWheelText, LocalizationManager::Joined(LocalizationManager::Localize("QM_Common_Spin"), ToText(left)));
  const bool isOut = player.FreeSpinCount <= 0;
  if (isOut) {
    // OnSlot takes one off the count for a bought spin too, so 0 becomes -1 there and is set right
    // here.
    player.FreeSpinCount = 0;
    AskForTimeLeft();
  }
  // This button is for free spins alone; a bought one has SpinBtn.
  if (SpinWheelButton) SpinWheelButton->SetClickable(CanTurn());
  IsSpinOverCountdownShowing = isOut;
  SetShown(SpinOverCountdown, isOut);
  // With none free, a bought spin shows this group and SpinBtn beside the countdown; without one,
  // OutOfSpinsGroup takes their place.
  SetShown(SpinsLeftGroup, !isOut || player.FreeSpinBought);
  SetShown(OutOfSpinsGroup, isOut && !player.FreeSpinBought);
  // FreeSpinBought stays true until EndSpin, so without the last test an update during the turn
  // would bring the button back.
  SetShown(SpinBtn, isOut && player.FreeSpinBought && !_isStarted);
  SetShown(watchAds, false);
  ShowLook();
  if (textImageChanger) textImageChanger->SetImageText();
  Write(SilverCoinText, player.SilverCoinCount);
  Write(GoldCoinText, player.GoldCoinCount);
  Write(GoldKeyText, player.KeyCount);
  Write(SilverKeyText, player.SilverKeyCount);
}
// Of its looks it wears the third.
void FreeSpinWheel::ShowLook() {
  constexpr int look = 2, state = 3;
  for (const Ref<Object>& other : OtherWheels) SetShown(other, false);
  const auto show = [](const Ref<engine::Picture>& image, const List<std::string>& sprites) {
    // A list too short for this look leaves the picture as it was.
    if (image && sprites.IsIndex(look)) image->Show(sprites[look]);
  };
  show(MainSpinWheelImage, MainSprites);
  show(OuterSpinWheelImage, OuterSprites);
  show(InnerSpinWheelImage, InnerSprites);
  show(MarkerSpinWheelImage, MarkerSprites);
  if (InnerSpinWheelImage) InnerSpinWheelImage->Owner().Activate(false);
  QM_Common::ShowOnly(CurrentStateTexts, state);
  for (const auto* texts : {&SectorTexts, &SectorTexts2})
    for (int i = 0; i < texts->Count(); ++i) Write((*texts)[i], times * UtilityData::spinWheelTextValue[i]);
}

// Turning

bool FreeSpinWheel::CanTurn() const { return !_isStarted && Player().FreeSpinCount > 0; }

void FreeSpinWheel::RotateWheel() {
  if (!CanTurn()) return;
  // The wait that follows the last one needs the time service.
  if (Player().FreeSpinCount == 1) {
    // Returns before anything is spent, so the last spin is kept for later.
    if (!UtilityClass::IsConnectedToInternet()) return SetShown(NoInternetPopDownObj, true);
    // Set before the question is asked, so that even an immediate answer finds the prize still
    // awaited.
    isPrizeAwaited = true;
    // The wheel does not wait for this answer, which may come before or after the prize.
    DataManager::Instance->CheckInternetSpeedGood(this, [this](bool isGood) {
      isOffline = !isGood;
      SayWhenOffline();
    });
  }
  TurnByChance();
}
// The prize is paid all the same, so it is seen first.
void FreeSpinWheel::SayWhenOffline() {
  // Called from both sides, and whichever comes last shows the message. If the bad answer is
  // first, it is kept in isOffline until the coins have landed; if the prize is first, the answer
  // itself shows it. The exchange clears the flag, so it is said once.
  if (!isPrizeAwaited && std::exchange(isOffline, false)) SetShown(NoInternetPopDownObj, true);
}
void FreeSpinWheel::SpinWatchunc() {
  if (_isStarted) return;
  // Hidden at once, before the turn begins, so it can't be pressed twice.
  SetShown(SpinBtn, false);
  TurnByChance();
}

void FreeSpinWheel::TurnByChance() {
  // Counts turns for the achievements only. The spin itself is taken in OnSlot, when the wheel has
  // stopped.
  ++Player().achievementData.FreeSpinWheelCount;
  DataManager::Instance->SaveGameData();
  if (AchievementManager::Instance) AchievementManager::Instance->CommonAchievements_47();
  // First the draw chooses the list, then OneOf an angle in it. A rareProbability of 0 keeps the
  // rare angles out, as no draw lies below it.
  const bool isRare = engine::Chance::Between(0, 1) < rareProbability;
  const float angle = engine::Chance::OneOf(isRare ? _rareAngles : _sectorsAngles);
  engine::Log::Info("Random : " + ToText(angle));
  Turn(angle);
  QM_Common::PlaySound(SpinWheelManager, 0);
}

void FreeSpinWheel::GiveAwardByAngle() {
  if (SpinWheelManager) SpinWheelManager->StopPlayingAudio();
  // A negative place means that the angle fits none; then nothing is paid and no spin is taken.
  if (const int place = PlaceAt(_startAngle); place >= 0) OnSlot(place);
}
void FreeSpinWheel::OnSlot(int place) {
  const int amount = times * UtilityData::spinWheelTextValue[place];
  engine::Log::Info("SLOT " + ToText(place + 1));
  // Must come before EndSpin, which reads the lowered count to tell whether this was the last
  // spin.
  --Player().FreeSpinCount;
  EndSpin({.gold = amount});
  // The coins are already granted; the flight is for show, and its end refreshes the numbers and
  // lets a held message out.
  CollectEffect::Play(GoldCoinCollectEffect, amount, [this] {
    Refresh();
    isPrizeAwaited = false;
    SayWhenOffline();
  });
  UtilityClass::FreeSpinWheelSlot(ToText(amount));
}
// One save holds the prize and the end of its spin. With the last one begins the wait for new ones.
void FreeSpinWheel::EndSpin(const Prize& prize) {
  // Read before FreeSpinBought is cleared. A last free spin goes from 1 to 0 and starts the wait;
  // a bought one goes from 0 to -1 but doesn't, since its wait is already running.
  const bool isLast = Player().FreeSpinCount <= 0 && !Player().FreeSpinBought;
  Player().FreeSpinBought = false;
  Grant(prize);
  if (isLast) DataManager::Instance->OnSpinCountOver();
}

void FreeSpinWheel::OnKeySlot(int silverKeys) {
  AddTo(Player().SilverKeyCount, silverKeys);
  --Player().FreeSpinCount;
  DataManager::Instance->SaveGameData();
  CollectEffect::Play(SilverKeyCollectEffect, silverKeys, &Refresh);
}
void FreeSpinWheel::OnSilverCoinCollectEffect(int amount) {
  CollectEffect::Play(SilverCoinCollectEffect, amount, &Refresh);
  EndSpin({});
}
void FreeSpinWheel::OnGoldKeyCollectEffect(int amount) {
  CollectEffect::Play(GoldKeyCollectEffect, amount, &Refresh);
  EndSpin({});
}

// Waiting for new spins

void FreeSpinWheel::AskForTimeLeft() {
  UtilityClass::CalculateTimeLeftRetSecondsCallBack(Player().FreeSpinTimeSpan, this, [this](int seconds) {
    engine::Log::Info("Seconds left: " + ToText(seconds));
    // Until the first answer TotalTimeLeft is just its initial 0, which OnLateFrame would
    // otherwise take for the end of the wait.
    knowsTimeLeft = true;
    TotalTimeLeft = static_cast<float>(seconds);
  });
}
void FreeSpinWheel::OnLateFrame() {
  if (!IsSpinOverCountdownShowing || !knowsTimeLeft) return;
  TotalTimeLeft = std::max(TotalTimeLeft - engine::Time::Delta(), 0.0f);
  if (TotalTimeLeft > 0)
    return Write(SpinOverCountdownText, UtilityClass::SecondsToHoursFormat(static_cast<int>(TotalTimeLeft)));
  Write(SpinOverCountdownText, "…");  // the day is over, or the time service is silent
  // Reached on each frame at zero; isTimerOver lets only the first call through.
  AskForSpins();
}
void FreeSpinWheel::AskAgain() {
  isTimerOver = false;
  // Spins may have come during the pause, and then there is no time left to ask for.
  if (IsSpinOverCountdownShowing) AskForTimeLeft();
}
// While the time service is silent it is asked again and again, but not all the time.
void FreeSpinWheel::AskForSpins() {
  constexpr float pause = 5;
  if (isTimerOver) return;
  isTimerOver = true;
  // The answer's value is ignored: after either one, AskAgain clears the flag and fetches the time
  // anew, and if that is still zero the round starts over.
  DataManager::Instance->OnFreeSpinTimerOver(this, [this](bool) { CallLater(&FreeSpinWheel::AskAgain, pause); });
}

// One more for an advert

void FreeSpinWheel::ShowAdsForSpinWheel() {
  const auto show = [this] {
    const Ref<RewardedIntertitialAds> adverts = RewardedIntertitialAds::Instance;
    // The online check may answer late, so the wheel may be closed by now or another advert may be
    // on screen.
    if (!adverts || adverts->IsShowingAd() || !Owner().IsActive()) return;
    wait.Begin();
    // Set before the advert is shown or waited for, so that its reward is known to be a spin.
    Player().RewardedAdID = AdvertReward::Spin;
    if (adverts->IsLoadingAd()) {
      adverts->showAdId = 1;
      return;
    }
    if (UtilityClass::IsConnectedToInternet()) UtilityClass::AnalyticsRewardedBtnFreeSpinWheelClicked();
    adverts->ShowRewardedIntertitialAdsCorForStore();
  };
  WhenOnline(this, show, {.speed = Speed::Good});
}
void FreeSpinWheel::EnableSpinBtn() { UpdateUI(); }
void FreeSpinWheel::ShowLoadingThrobber() {
  SetShown(LoadingThrobber, true);
  // Hides it after a moment even if no advert opens; the event for a closed advert may hide it
  // again, which changes nothing.
  CallLater(&FreeSpinWheel::HideLoadingThrobber, 1);
}
void FreeSpinWheel::HideLoadingThrobber() { SetShown(LoadingThrobber, false); }

}  // namespace ZARN_QOX
