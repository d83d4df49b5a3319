/*
 * Hands out the daily gifts on four tracks: gold, keys, time and lives. Each track has a free gift
 * and then steps that are paid with adverts. What differs among them stands in `tracks` as member
 * pointers, so the same functions serve all four. WatchFor remembers a step and starts an advert,
 * and OnDailyGiftAdWatched counts it and pays through Collect once there were enough. Collect
 * grants the prize, raises the track's counter and starts the effect, whose end refreshes the page
 * and may close it.
 */
#include "rewards/DailyGiftPage.h"

#include <algorithm>
#include <array>

#include "engine/Button.h"
#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Report.h"
#include "engine/Text.h"
#include "pages/CollectEffect.h"
#include "rewards/Prize.h"
#include "services/NativeNotificationController.h"
#include "services/RewardedIntertitialAds.h"
#include "state/AdvertReward.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"
#include "state/TextImageChanger.h"
#include "state/UtilityClass.h"

COMPONENT(ZARN_QOX::DailyGiftPage)

using engine::ToText;
using QM_Common::Bind;
using QM_Common::SetClickable;
using QM_Common::SetShown;
using QM_Common::Write;
namespace UtilityClass = UTF::UtilityClass;

namespace ZARN_QOX {

namespace {

using Page = DailyGiftPage;
constexpr const char *oneAdvert = "QM_C_B73", *moreAdverts = "QM_C_B74";  // the word after their number

GameData& Player() { return DataManager::Instance->gameData; }

}  // namespace

// What differs among the tracks
struct DailyGiftPage::Track {
  // Pointers to members name a field without a page, so one constant table fits whichever page
  // uses it, as in this->*track.steps.
  List<RewardType> Page::*steps;
  // The ids of the track's steps, by which OnDailyGiftAdWatched finds the track. They must differ
  // among all tracks, or one advert would count for two.
  std::array<int, 4> ids;
  std::array<const char*, 4> words;  // none: the texts of the scene stay
  void (Page::*claimStep)(const Step& step);
  // Counts the free gift too: 1 means that the free gift was taken, 2 that the first step was paid
  // as well.
  int Page::*collected;
  Ref<engine::Button> Page::*freeClaim;
  void (Page::*claimFree)();
  Ref<Object> Page::*freeClaimed;
  List<Ref<Object>> Page::*places;
  Ref<Object> Page::*marker;
  Ref<engine::Picture> Page::*bar;
  Ref<CollectEffect> Page::*effect;
  // The one field of a Prize that this track fills.
  int Prize::*goods;
  void (*logAdverts)(int count);
};

// clang-format off
const DailyGiftPage::Track DailyGiftPage::tracks[] = {
    {&Page::GoldDailyGiftType, {0, 1, 2, 3}, {oneAdvert, moreAdverts, moreAdverts, nullptr},
     &Page::OnGoldCoinDailyGiftClaim, &Page::GoldCoinCollectCount,
     &Page::GoldCoinFreeClaimButton, &Page::OnGoldCoinFreeClaim, &Page::GoldCoinFreeClaimed,
     &Page::GoldCurrentPosition, &Page::GoldCurrentPoint, &Page::GoldFillImage, &Page::GoldCoinCollectEffect,
     &Prize::gold, &UtilityClass::AnalyticsDailyCoinAds},
    {&Page::KeyDailyGiftType, {4, 5, 6, 7}, {oneAdvert, moreAdverts, moreAdverts, moreAdverts},
     &Page::OnKeyDailyGiftClaim, &Page::KeyCollectCount,
     &Page::KeyFreeClaimButton, &Page::OnKeyFreeClaim, &Page::keyFreeClaimed,
     &Page::KeyCurrentPosition, &Page::KeyCurrentPoint, &Page::KeyFillImage, &Page::KeyCollectEffect,
     &Prize::keys, &UtilityClass::AnalyticsDailyKeyAds},
    {&Page::TimerDailyGiftType, {8, 9, 18, 19}, {oneAdvert, moreAdverts, oneAdvert, moreAdverts},
     &Page::OnTimerDailyGiftClaim, &Page::TimerCollectCount,
     &Page::TimerFreeClaimButton, &Page::OnTimerFreeClaim, &Page::TimerFreeClaimed,
     &Page::TimerCurrentPosition, &Page::TimerCurrentPoint, &Page::TimerFillImage, &Page::TimerCollectEffect,
     &Prize::minutes, &UtilityClass::AnalyticsDailyTimerAds},
    {&Page::LifeDailyGiftType, {10, 11, 12, 20}, {moreAdverts, moreAdverts, moreAdverts, moreAdverts},
     &Page::OnLifeDailyGiftClaim, &Page::LifeCollectCount,
     &Page::LifeFreeClaimButton, &Page::OnLifeFreeClaim, &Page::LifeFreeClaimed,
     &Page::LifeCurrentPosition, &Page::LifeCurrentPoint, &Page::LifeFillImage, &Page::LifeCollectEffect,
     &Prize::lives, &UtilityClass::AnalyticsDailyLifeAds}};
// clang-format on
enum { Gold, Keys, Time, Lives };  // places in `tracks`

// An advert that was begun here pays even if the page has been closed before it ends.
void DailyGiftPage::OnCreated() {
  alive.Join(&DataManager::OnDailyGiftAdWatched, this, &DailyGiftPage::OnDailyGiftAdWatched);
}
void DailyGiftPage::OnEnabled() {
  shown.Join(&DataManager::OnUIUpdate, this, &Page::UpdateUI);
  shown.Join(&DataManager::OnGoldCoinCollectEffect, this, &Page::OnGoldCoinCollectEffect);
  shown.Join(&DataManager::OnKeyCollectEffect, this, &Page::OnKeyCollectEffect);
  shown.Join(&DataManager::OnTimerCollectEffect, this, &Page::OnTimerCollectEffect);
  shown.Join(&DataManager::OnLifeCollectEffect, this, &Page::OnLifeCollectEffect);
  shown.Join(&DataManager::RewardedIntertitialAdsClosed, this, &Page::HideLoadingThrobber);
  // Fills up to three keys but gives at least one: 0 keys get 3, 1 gets 2, and 2 or more get 1.
  KeyCountValue = std::max(1, 3 - Player().KeyCount);
  Write(KeyValueText, KeyCountValue);
  UpdateUI();
}
void DailyGiftPage::OnDisabled() {
  // Takes back the store mark if WatchFor had set it here. A mark that was already set by another
  // page stays.
  wait.End();
  shown.Leave();
}
void DailyGiftPage::OnFirstFrame() {
  // Fixed once, at the first frame: 29 coins get 10 and 30 get 5. The claim pays this same number
  // that the text shows, even if the coins have changed since.
  GoldCountValue = Player().GoldCoinCount < 30 ? 10 : 5;
  Write(goldCoinRewardText, GoldCountValue);
  Bind(this, LeftNavButton, &Page::GoToLeftPage);
  Bind(this, RightNavButton, &Page::GoToRightPage);
  Bind(this, CloseButton, &Page::CloseBtnCheck);
  Bind(this, DailyPanelClosePopUpCloseOk, &Page::HideDailyGift);
  Bind(this, DailyPanelClosePopUpClose, [this] { SetShown(DailyPanelClosePopUp, false); });
  for (const Track& track : tracks) {
    Bind(this, this->*track.freeClaim, track.claimFree);
    const List<RewardType>& steps = this->*track.steps;
    // The handlers keep a reference to `track`, which lasts because the table is static, and the
    // number of the step, which is looked up anew at the click.
    for (int i = 0; i < steps.Count(); ++i)
      Bind(this, steps[i].ClaimButton, [this, &track, i] { (this->*track.claimStep)((this->*track.steps).Share(i)); });
  }
  SetShown(Bonus50Button, true);
  SetShown(Bonus100Button, true);
  Bind(this, Bonus50Button, [this] { TakeBonus(Bonus50Button, 50); });
  Bind(this, Bonus100Button, [this] { TakeBonus(Bonus100Button, 100); });
  SetPages();
  CallLater(&Page::UpdateUI, 1);
}
void DailyGiftPage::Check(engine::Report& report) const {
  // In the order of `tracks`, since the place in the table chooses the name.
  constexpr const char* names[] = {"GoldDailyGiftType", "KeyDailyGiftType", "TimerDailyGiftType", "LifeDailyGiftType"};
  for (const Track& track : tracks) {
    const int steps = (this->*track.steps).Count(), places = (this->*track.places).Count();
    // A track may be left out of a scene altogether, with no steps and no places. Otherwise it
    // needs four of both, because Show fills the bar in quarters and puts the marker at the place
    // with the counter's number.
    if ((steps != 0 || places != 0) && (steps != 4 || places != 4))
      report.Problem(names[&track - tracks], "each track has four steps, and a place for its marker at each");
  }
}

void DailyGiftPage::ShowDailyGift() {
  DailyPagePanel->Activate(true);
  if (NativeNotificationController::Instance) NativeNotificationController::Instance->ScheduleAndroidNotification();
}
void DailyGiftPage::HideDailyGift() {
  // Closing counts as done for the day, also when nothing was taken.
  CompleteDailyGift();
  DailyPagePanel->Activate(false);
  UtilityClass::AnalyticsDailyReward(GoldCoinCollectCount, KeyCollectCount, TimerCollectCount, LifeCollectCount, 0, 0,
                                     0, 0);
}
void DailyGiftPage::CompleteDailyGift() {
  Player().DailyGiftOffer.completed = true;
  DataManager::Instance->SaveGameData();
}
// Runs after each effect. claimCount is raised by the free gold and the free keys alone, so the
// page closes itself after the first of them, unless the second was claimed while the effect still
// ran: then the count is 2 and the player closes it.
void DailyGiftPage::CheckAutoClose() {
  if (claimCount == 1 && DailyPagePanel->IsActive()) HideDailyGift();
}

// Free gifts. The day's mark is saved together with the coins or keys: neither comes without the other.

void DailyGiftPage::OnGoldCoinFreeClaim() {
  // The counter is raised within the same claim, so a second click finds it above 0 and gets
  // nothing.
  if (GoldCoinCollectCount > 0) return;
  ++claimCount;
  // Set before the coins are granted, as is the count below, so that saving them takes all three
  // along.
  Player().DailyGiftOffer.completed = true;
  const int claims = ++Player().dailyrewardCount;
  CollectGoldCoinReward(GoldCountValue);
  UtilityClass::AnalyticsDailyCoinFree();
  UtilityClass::AnalyticsDailyRewardCount(claims);
}
void DailyGiftPage::OnKeyFreeClaim() {
  if (KeyCollectCount > 0) return;
  ++claimCount;
  Player().DailyGiftOffer.completed = true;
  CollectKeyReward(KeyCountValue);
  UtilityClass::AnalyticsDailyKeyFree();
}
// Unlike gold and keys, this neither raises claimCount nor marks the day, so the page stays open
// afterwards. The free lives do the same.
void DailyGiftPage::OnTimerFreeClaim() {
  if (TimerCollectCount > 0) return;
  CollectTimerReward(45);
  UtilityClass::AnalyticsDailyTimerFree();
}
void DailyGiftPage::OnLifeFreeClaim() {
  if (LifeCollectCount > 0) return;
  CollectLifeReward(5);
  UtilityClass::AnalyticsDailyLifeFree();
}
void DailyGiftPage::TakeBonus(const Ref<engine::Button>& button, int coins) {
  // Hidden first, so it can't be clicked again. InvokeUIUpdate also takes the hidden button as the
  // sign that this bonus was claimed.
  SetShown(button, false);
  Player().DailyGiftOffer.completed = true;
  // Grants directly and not through Collect: a bonus must not raise the gold counter, which would
  // unlock a step.
  Grant({.gold = coins});
  OnGoldCoinCollectEffect(coins);
}

void DailyGiftPage::CollectGoldCoinReward(int amount) { Collect(tracks[Gold], amount); }
void DailyGiftPage::CollectKeyReward(int amount) { Collect(tracks[Keys], amount); }
void DailyGiftPage::CollectTimerReward(int minutes) { Collect(tracks[Time], minutes); }
void DailyGiftPage::CollectLifeReward(int amount) { Collect(tracks[Lives], amount); }
// For two keys, prize.keys becomes 2 and its other fields keep their defaults. The counter rises
// before the effect starts, so the refresh at the effect's end already shows the new state.
void DailyGiftPage::Collect(const Track& track, int amount) {
  Prize prize;
  prize.*track.goods = amount;
  Grant(prize);
  ++(this->*track.collected);
  Fly(track, amount);
}

// These four show an effect that was asked for through DataManager. They grant and count nothing;
// Collect does that.
void DailyGiftPage::OnGoldCoinCollectEffect(int amount) { Fly(tracks[Gold], amount); }
void DailyGiftPage::OnKeyCollectEffect(int amount) { Fly(tracks[Keys], amount); }
void DailyGiftPage::OnTimerCollectEffect(int minutes) { Fly(tracks[Time], minutes); }
void DailyGiftPage::OnLifeCollectEffect(int amount) { Fly(tracks[Lives], amount); }
void DailyGiftPage::Fly(const Track& track, int amount) {
  HideLoadingThrobber();
  CollectEffect::Play(this->*track.effect, amount, [this] { InvokeUIUpdate(); });
}
void DailyGiftPage::InvokeUIUpdate() {
  DataManager::Instance->InvokeUIUpdate();
  CheckAutoClose();
  if (Bonus50Button && !Bonus50Button->Owner().IsSetActive()) SetShown(Bonus50Claimed, true);
  if (Bonus100Button && !Bonus100Button->Owner().IsSetActive()) SetShown(Bonus100Claimed, true);
}

// Steps for adverts

void DailyGiftPage::WatchFor(const Step& step) {
  // A step that was paid already starts no further advert.
  if (step->TotalWatched == step->AdCount) return;
  // The step and the kind of reward are noted before the advert is asked for, so that they are in
  // place whenever it reports back.
  CurrentRewardType = step;
  Player().RewardedAdID = AdvertReward::DailyGift;
  wait.Begin();
  if (RewardedIntertitialAds::Instance) RewardedIntertitialAds::Instance->ShowRewardedIntertitialAdsCorForStore();
  ShowLoadingThrobber();
}
void DailyGiftPage::OnDailyGiftAdWatched() {
  // Taken out while it is read, so a second report for the same advert finds none and pays
  // nothing.
  const Step step = std::exchange(CurrentRewardType, {});
  if (!step) return;
  for (const Track& track : tracks) {
    if (std::find(track.ids.begin(), track.ids.end(), step->ID) == track.ids.end()) continue;
    // With an AdCount of 2, the first advert makes 1 and just refreshes the text to "1/2"; the
    // second makes 2 and goes on to the prize.
    if (++step->TotalWatched != step->AdCount) return UpdateUI();
    // The last gold step draws its amount by chance and the last key step gives one key, whatever
    // RewardValue says; the others pay their RewardValue.
    const int amount = step->ID == 3 ? engine::Chance::Below(5, 10) : step->ID == 7 ? 1 : step->RewardValue;
    Collect(track, amount);
    track.logAdverts(step->AdCount);
  }
}
void DailyGiftPage::ShowLoadingThrobber() {
  SetShown(LoadingThrobber, true);
  // A call left from an earlier advert would hide the new throbber too soon.
  CancelCalls(&DailyGiftPage::HideLoadingThrobber);
  CallLater(&DailyGiftPage::HideLoadingThrobber, 3);
}
void DailyGiftPage::HideLoadingThrobber() { SetShown(LoadingThrobber, false); }

// What is shown

void DailyGiftPage::UpdateUI() {
  const GameData& player = Player();
  const int lives = player.lifeLeftBallShooterGame.lifeleft;
  Write(GoldCoinCountText, player.GoldCoinCount);
  Write(KeyCountText, player.KeyCount);
  Write(TimerCountText,
        UtilityClass::SecondsToHoursFormat(static_cast<int>(player.easyMemoryGameTimeData.timeDuration)));
  // Fewer than six lives are shown as 0 until a gift of lives was collected: 4 reads as 0 before
  // it, 7 as 7.
  Write(LifeCountText, lives >= 6 || LifeCollectCount > 0 ? lives : 0);
  for (const Track& track : tracks) Show(track);
  if (TextImageChanger) TextImageChanger->SetImageText();
}
// Brings one track in line with its counter. At 2, the free gift is claimed, steps 0 and 1 have
// lost their locks, step 0 is marked as claimed, the marker stands at places[1] and the bar is at
// 0.5.
void DailyGiftPage::Show(const Track& track) {
  const int collected = this->*track.collected;
  SetClickable(this->*track.freeClaim, collected == 0);
  if (collected > 0) SetShown(this->*track.freeClaimed, true);

  const List<RewardType>& steps = this->*track.steps;
  for (int i = 0; i < steps.Count(); ++i) {
    const RewardType& step = steps[i];
    if (step.AdCountText) step.AdCountText->Owner().Activate(false);
    // The table has four words, so further steps keep their text, as do those whose word is null.
    if (i < 4 && track.words[i])
      Write(step.AdCountText,
            LocalizationManager::Joined(ToText(step.AdCount), LocalizationManager::Localize(track.words[i])));
    Write(step.WatchedCountText, ToText(step.TotalWatched) + "/" + ToText(step.AdCount));
    if (i < collected) SetShown(step.Locked, false);
    // Step i is paid when the counter is at least i + 2, since the free gift took the first count.
    // The steps from the next one on keep their buttons.
    if (i >= collected - 1) continue;
    SetClickable(step.ClaimButton, false);
    SetShown(step.Claimed, true);
  }

  // The free gift and four steps make 5, one more than there are places and quarters.
  const int reached = std::min(collected, 4);
  if (reached == 0) return;
  const List<Ref<Object>>& places = this->*track.places;
  if (this->*track.marker && places.IsIndex(reached - 1))
    (this->*track.marker)->SetPosition(places[reached - 1]->Position());
  if (this->*track.bar) (this->*track.bar)->SetFilled(static_cast<float>(reached) / 4);
}

// Two panels at a time

void DailyGiftPage::GoToLeftPage() { TurnTo((PageIndex + 2) % 3); }
// Three views in a circle. To the left it is + 2 and not - 1, which would give -1 from view 0.
void DailyGiftPage::GoToRightPage() { TurnTo((PageIndex + 1) % 3); }
void DailyGiftPage::TurnTo(int view) {
  PageIndex = view;
  SetPages();
}
void DailyGiftPage::SetPages() {
  // All are hidden first, as a panel of the last view may not belong to the new one.
  for (const Ref<Object>& panel : DailyGiftPages) SetShown(panel, false);
  const Ref<Object> points[] = {LeftPoint, RightPoint};
  for (int side = 0; side < 2; ++side) {
    // Five panels in three pairs: view 0 shows 0 and 1, view 1 shows 2 and 3, view 2 shows 4 and
    // again 0.
    const int panel = (2 * PageIndex + side) % 5;
    // A panel that the scene doesn't have leaves its side empty.
    if (!DailyGiftPages.IsIndex(panel) || !DailyGiftPages[panel]) continue;
    DailyGiftPages[panel]->Activate(true);
    // Panel 0 stands on the left in view 0 and on the right in view 2, so the position is set at
    // every change.
    if (points[side]) DailyGiftPages[panel]->SetPosition(points[side]->Position());
  }
  UpdateUI();
}

}  // namespace ZARN_QOX
