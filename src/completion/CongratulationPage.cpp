/*
 * Runs the level-complete page from its first frame to the end-of-chapter panels. OnFirstFrame()
 * works through guarded steps that join events, save the player's state, wire the buttons and
 * grade the result, and then leaves the reward and the chapter's end to timers. Listeners in shown
 * last while the page is enabled, those in alive until it is left or destroyed. Once the reward is
 * settled, ShowStars() and ScaleStars() play the stars and lead to the review question.
 * ChallengeTimeOver cuts this short: no grade, no clean-up and no completion is noted.
 */
#include "completion/CongratulationPage.h"

#include <algorithm>
#include <functional>
#include <utility>

#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/Guard.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Sound.h"
#include "engine/Text.h"
#include "engine/Tween.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "pages/Counters.h"
#include "pages/PopUpPage.h"
#include "platform/Device.h"
#include "rewards/PiggyBank.h"
#include "rewards/StorePage.h"
#include "state/DataManager.h"
#include "state/LocalizeText.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::CongratulationPage)

using namespace UTF;
using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

namespace {

DataManager& Manager() { return *DataManager::Instance; }
GameData& Player() { return Manager().gameData; }
int NumberInChapter() { return UtilityClass::GetCurrentLevelNumberFromCategory(Player()); }
bool IsLastOfChapter() {
  return UtilityClass::CheckItIsLastLevelOfCategory(Player().CurrentLevelCategory, Manager().levelData,
                                                    Player().CurrentLevel);
}
void PushProgress() {
  if (DataManager::PushCloudSave) DataManager::PushCloudSave();
}

// In the table of GradeOf(), minutes is the longest time that still earns the grade. The callers
// read only stars and score.
struct Grade {
  float minutes;
  int stars, score;
};
// The limits are inclusive and must stand in rising order, as the first match wins. 1200 seconds
// are 20 minutes and earn 3 stars and 20000; 1201 seconds fall to 2 stars and 10000. Anything over
// 1800 seconds gets 1 star and 5000, a negative time no star and 100.
Grade GradeOf(int seconds) {
  constexpr Grade grades[] = {{20, 3, 20000}, {30, 2, 10000}};
  const float minutes = static_cast<float>(seconds) / 60;
  if (minutes < 0) return {minutes, 0, 100};
  for (const Grade& grade : grades)
    if (minutes <= grade.minutes) return grade;
  return {minutes, 1, 5000};
}

}  // namespace

void CongratulationPage::OnEnabled() {
  using Page = CongratulationPage;
  // Joined at each enabling and dropped in OnDisabled(); without that pairing, a page shown twice
  // would answer each event twice.
  shown.Join(&DataManager::RewardedIntertitialAdsDoubleEvent, this, &Page::DoubleAdCompleted);
  shown.Join(&DataManager::RewardedIntertitialAdsClosed, this, &Page::HideLoadingThrobber2);
  shown.Join(&DataManager::LeaderBoardDataFetched, this, &Page::IsDataFetched);
  shown.Join(&DataManager::SignInCompleted, this, &Page::CloseCommonLoginPanel);
  shown.Join(&DataManager::InternetSlowPopUp, this, &Page::OpenSlowInternetPopUp);
  shown.Join(&DataManager::NoInternetPopUp, this, &Page::OpenNoInternetPopUp);
  isInCongratulationPage = true;
}
void CongratulationPage::OnDisabled() {
  shown.Leave();
  // The page may be disabled while an advert is still awaited, so the wait is ended here, too.
  wait.End();
  isInCongratulationPage = false;
}
void CongratulationPage::OnDestroyed() {
  alive.Leave();
  ChallengeTimeOver = false;
  NewStars = 0;
  // Star tweens may still be running and must not go on with objects that are being destroyed.
  engine::Tweens::KillAllOfScene(Owner());
}

// Each step stands alone: when one fails, the others still run, and nobody is left before a page that takes no touches.
void CongratulationPage::OnFirstFrame() {
  // Noted at the start, because ResetLevel() needs to know it much later, when the challenge may
  // no longer be marked as active.
  wasChallenge = CurrentActiveChallenge::IsInChallenge;
  const auto step = [this](const char* name, const std::function<void()>& run) { engine::Guarded(this, name, run); };
  step("cloud save", PushProgress);
  step("promotion", [this] {
    // With an empty list there is nothing to choose from, and currentLink stays as it was.
    if (PromoImgListAndroid.Count() == 0) return;
    CurrentImageData = engine::Chance::OneOf(PromoImgListAndroid);
    currentLink = CurrentImageData.imageLink;
    if (GamePromotionImage) GamePromotionImage->Show(CurrentImageData.imageSprite);
  });
  step("counters", [this] {
    alive.Join(&DataManager::OnUIUpdate, this, &CongratulationPage::UpdateUI);
    alive.Join(&DataManager::OnLevelUnlocked, this, &CongratulationPage::OpenNextLevelOnUnlock);
    alive.Join(&DataManager::OpenPromotionGames, this, &CongratulationPage::OpenPromotionGame);
    // The counters are written once by hand; later changes arrive through the event joined above.
    UpdateUI();
  });
  step("player", [] {
    Player().isPlayerInLevel = 0;
    Manager().SaveGameData();
  });
  step("buttons", [this] { WireButtons(); });
  step("other game", [this] { StartFullPromotionDynamic(); });
  step("result", [this] { ShowResult(); });
  if (!ChallengeTimeOver) step("files", [this] { CleanUp(); });
  // Relies on the result step, which has set bHasHintReward by now.
  CallLater(&CongratulationPage::RewardKeyOnComplete, 0.1f);
  if (!ChallengeTimeOver) {
    step("completion", [this] { LogCompletion(); });
    CallLater(&CongratulationPage::ShowEndOfChapter, 1);
  }
  // Comes last, so the steps above still find the previous level and chapter in the record.
  step("noted", [] {
    Player().previousCompletedLevel = Player().CurrentLevel;
    Player().previousLevelCategory = Player().CurrentLevelCategory;
  });
}

void CongratulationPage::UpdateUI() {
  const GameData& player = Player();
  ShowCounts(*this, player);
  // Leaves out the stars just won until ScaleStars() has shown them: with a total of 40 and 2 new
  // ones the label says 38 first, then 40.
  Write(StarCountText, player.TotalStarCount - NewStars);
  Write(CurrentLevelText, NumberInChapter());
  Write({keyText, lateKeyText}, player.KeyCount);
  Write({GoldText, lateGoldText}, player.GoldCoinCount);
  SetShown(GamePromotionObject, false);
  // Silver keys need at least 10 for their button to appear, silver coins just 1.
  SetShown(SilverKeyCountButton, player.SilverKeyCount > 9);
  SetShown(SilverCoinCountButton, player.SilverCoinCount > 0);
  GetPackedTimer();
  // A challenge that ran out of time isn't reported as a completed level.
  if (ChallengeTimeOver) return;
  const std::string device = platform::Device::Id();
  Manager().UpdateProgress(device, NumberInChapter(), 100, UtilityData::gameName);
  Manager().LogLevelActivity(device, UtilityData::gameName, NumberInChapter(), "completed");
}
void CongratulationPage::GetPackedTimer() {
  if (PackTimerText) PackTimerText->Write(UtilityClass::SecondsToHoursFormat(static_cast<int>(Player().PackTimer)));
  SetShown(PackTimer, Player().IsFreeForNow);
}

// The result

void CongratulationPage::ShowResult() {
  if (CurrentLevelTimeText)
    CurrentLevelTimeText->Write(UtilityClass::SecondsToHoursFormat(Player().lastLevelCompletedTime));
  // Stays 0 when the method returns early, after a lost challenge or for another kind of
  // congratulation page.
  Write(CurrentLevelScoreText, 0);
  if (auto* const title = ChallengeTimeOver && CongratsTextObject ? CongratsTextObject->Get<LocalizeText>() : nullptr)
    title->LocalizationKey("QM_Common_TimeUp");
  if (ChallengeTimeOver || Player().congratulationPageId != 0) return;
  const Grade reached = GradeOf(Player().lastLevelCompletedTime);
  // Kept for ScaleStars(), which switches on that many stars.
  star = reached.stars;
  Write(CurrentLevelScoreText, reached.score);
  NoteStars(Player().lastLevelCompletedTime);
  CheckNeedToGiveLevelCompleteReward();
}

int CongratulationPage::NoteStars(int seconds) {
  const int stars = GradeOf(seconds).stars, number = NumberInChapter();
  // Level numbers count from 1. Anything lower has no entry, so the method returns without saving.
  if (number < 1) return 0;
  int gain = 0;
  if (const ChapterFields* const chapter = ChapterFields::Of(Player().CurrentLevelCategory)) {
    List<int>& best = Manager().levelData.*chapter->LevelStars;
    if (!best.IsIndex(number - 1)) {
      engine::Log::Error("Index " + engine::ToText(number - 1) + " out of bounds for levelStars array in category QM" +
                         engine::ToText(Player().CurrentLevelCategory + 1));
    } else if (best[number - 1] < stars) {
      // The exchange stores the new best and hands back the old one, with a negative entry
      // counting as 0. Going from 1 to 3 stars gains 2, from -1 to 3 gains 3. An equal or worse
      // result doesn't come here, so a best is not lowered.
      gain = stars - std::max(0, std::exchange(best[number - 1], stars));
      Manager().CountStars();
    }
  }
  Manager().SaveLevelData();
  Manager().SaveGameData();
  return gain;
}

void CongratulationPage::ShowStars() {
  SetShown(StarAnimPage, true);
  CallLater(&CongratulationPage::ScaleStars, 1);
}
void CongratulationPage::ScaleStars() {
  for (int i = 0; i < Stars.Count(); ++i) {
    if (i < star) Stars[i]->Activate(true);
    // Every star gets the tween, but just the first ones, up to star, are switched on. They start
    // 0.1 seconds apart: at once, after 0.1, after 0.2.
    engine::Tweens::Scale(*Stars[i], 0.5f, 2).With(engine::Ease::OutElastic).After(0.1f * static_cast<float>(i));
  }
  CallLater(
      [this] {
        // From here on UpdateUI() takes nothing off the total any more.
        NewStars = 0;
        Write(StarCountText, Player().TotalStarCount);
      },
      0.5f);
  CallLater(&CongratulationPage::OnRewardCollectedCompleted, 1.3f);
}

// What a finished level leaves behind

void CongratulationPage::CleanUp() {
  const int level = Player().CurrentLevel;
  // The level is added first, so the list checked in the next line already includes it.
  Manager().AddCompletedLevels(level);
  if (Player().CompletedLevels.Count() > 0) Manager().DeleteFiles(level);
  UtilityClass::DeleteLocalizationFiles(level);
}
void CongratulationPage::LogCompletion() {
  List<int>& finished = Player().LevelsCompleted;
  const int chapter = Player().CurrentLevelCategory;
  // The list tells a first completion from a repeated one. A level is added only when it is
  // absent, so it doesn't appear twice.
  if (finished.Has(Player().CurrentLevel)) {
    engine::Log::Info("LevelCompleted");
    UtilityClass::AnalyticsLevelCategoryLevelCompletedEvent(chapter, NumberInChapter());
  } else {
    engine::Log::Info("First Time LevelCompleted");
    finished.Add(Player().CurrentLevel);
    UtilityClass::AnalyticsLevelCategoryFirstTimeLevelCompletedEvent(chapter, NumberInChapter());
  }
  Manager().SaveGameData();
}
void CongratulationPage::ShowEndOfChapter() {
  engine::Log::Info(IsLastOfChapter() ? "LOG TRUE" : "LOG FALSE");
  if (!IsLastOfChapter()) return;
  const int chapter = Player().CurrentLevelCategory;
  const LevelData& map = Manager().levelData;
  // Finishing the last level isn't the same as finishing the chapter: with 18 of 20 levels
  // completed only FinalLevelObject appears, with 20 of 20 both do.
  SetShown(ChapterDoneObject,
           UtilityClass::GetTotalNoOfLevelCompleted(chapter, map) == UtilityClass::GetTotalNoOfLevels(chapter, map));
  SetShown(FinalLevelObject, true);
}

}  // namespace ZARN_QOX
