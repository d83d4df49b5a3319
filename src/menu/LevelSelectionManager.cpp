/*
 * Fills the frame around a chapter's levels with counts, progress, rating and pack timer, and
 * leads to the neighbouring pages. OnEnabled prepares the stored data and draws, OnFirstFrame
 * binds the buttons, and from then on OnUIUpdate brings control back to UpdateState. The chapter
 * shown is the player's CurrentLevelCategory, which has to be set before the page is enabled. The
 * methods share the player's record through DataManager, and those that change a rating or start
 * the puzzle's wait save it themselves.
 */
#include "menu/LevelSelectionManager.h"

#include "content/LoadingPage.h"
#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "engine/Picture.h"
#include "engine/Routine.h"
#include "engine/Text.h"
#include "menu/ChapterRatingManager.h"
#include "pages/Counters.h"
#include "pages/PopUpPage.h"
#include "rewards/FreeSpinWheel.h"
#include "rewards/StorePage.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::LevelSelectionManager)

using namespace UTF;
using QM_Common::Bind;
using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

namespace {

DataManager& Manager() { return *DataManager::Instance; }
GameData& Player() { return Manager().gameData; }
void Fill(const Ref<engine::Picture>& bar, int done, int all) {
  // A total of 0 gives an empty bar instead of a division by zero; 3 of 12 gives 0.25.
  if (bar) bar->SetFilled(all == 0 ? 0 : static_cast<float>(done) / static_cast<float>(all));
}
// However a chapter was stored, its first level is open.
void OpenFirstLevels() {
  for (int chapter = 0; chapter < ChapterFields::Count; ++chapter) {
    // LevelState is a pointer to a member, with which `.*` picks this chapter's list out of
    // levelData. The reference makes the change below land in the stored list.
    List<int>& states = Manager().levelData.*ChapterFields::Of(chapter)->LevelState;
    // Empty lists are skipped. Just 0 and LOCK_STATE are raised, so a first level that is already
    // being played or completed keeps its state.
    if (states.IsIndex(0) && (states[0] == 0 || states[0] == UtilityData::LOCK_STATE))
      states[0] = UtilityData::UNLOCK_STATE;
  }
}

}  // namespace

void LevelSelectionManager::OnEnabled() {
  // Everything below reads the player's record, so without the manager the page neither joins the
  // updates nor draws.
  if (!DataManager::Instance) return;
  Player().isPlayerInLevel = 0;
  shown.Join(&DataManager::OnUIUpdate, this, &LevelSelectionManager::UpdateState);
  UpdateUIGoldText();
  UpdateRatingData();
  OpenFirstLevels();
  UpdateState();
  SetChapterImg();
}
void LevelSelectionManager::OnFirstFrame() {
  using Page = LevelSelectionManager;
  // The first entry spells out std::pair so that the type of the list can be deduced, and the
  // others follow it in plain braces. That works because the methods all take nothing and return
  // nothing; one with an argument needs a lambda, as below.
  for (const auto& [button, act] : {std::pair(homeBtn, &Page::LoadHomePage),
                                    {supportBtn, &Page::LoadSupportScene},
                                    {newsBtn, &Page::LoadNewsPage},
                                    {referralBtn, &Page::LoadReferralPage},
                                    {dailyPuzzleBtn, &Page::LoadDailyPuzzle},
                                    {closeSupprtBtn, &Page::CloseSupportPage},
                                    {closeStoreBtn, &Page::CloseStorePage},
                                    {closeNewsBtn, &Page::CloseNewsPage},
                                    {closeReferralBtn, &Page::CloseReferralPage},
                                    {EditStar, &Page::ResetStar}})
    Bind(this, button, act);
  WireCounters(*this);
  Bind(this, EarnCoinsButton, [this] { OpenStorePage(StorePageID::EarnedCoins); });
  const Ref<engine::Button> stars[] = {OneStarRateUS, TwoStarRateUS, ThreeStarRateUS, FourStarRateUs, FiveStarRateUs};
  // The lambda copies i, so each button keeps its own number: the third has i = 2 and passes 3
  // stars.
  for (int i = 0; i < 5; ++i) Bind(this, stars[i], [this, i] { EnableObj(i + 1); });
  if (Player().SilverCoinCount <= 0) SetShown(SilverCoinCountButton, false);
  if (Player().KeyCount <= 0) SetShown(KeyCountButton, false);
}

void LevelSelectionManager::UpdateState() {
  ShowCounts(*this, Player());
  ShowProgress();  // levels come from other devices, too
  // Hidden at each redraw, so whatever shows this button lasts until the next update at most.
  SetShown(newsBtn, false);
  GetPackedTimer();
}
void LevelSelectionManager::UpdateUIGoldText() {
  InitializeWindow();
  GetPackedTimer();
}
void LevelSelectionManager::GetPackedTimer() {
  if (PackTimerText) PackTimerText->Write(UtilityClass::SecondsToHoursFormat(static_cast<int>(Player().PackTimer)));
  // The text above is written in any case; this object appears just while IsFreeForNow is set.
  SetShown(PackTimer, Player().IsFreeForNow);
}
void LevelSelectionManager::SetChapterImg() {
  // A chapter without an entry in the list keeps the picture that is already there.
  if (!chapterImg || !allChaptersSprites.IsIndex(Player().CurrentLevelCategory)) return;
  chapterImg->Show(allChaptersSprites[Player().CurrentLevelCategory]);
  // The size is taken after Show, so that it belongs to the new picture and not to the one before.
  chapterImg->TakeOwnSize();
}

// How far the chapter is, and how the player likes it

void LevelSelectionManager::UpdateRatingData() {
  const auto rating = Manager().GetRatingByChapter(Player().CurrentLevelCategory);
  // Without a rating every star goes dark; with a StarCount of 3, indices 0 to 2 are lit.
  for (int i = 0; i < allStars.Count(); ++i) allStars[i]->Activate(rating && i < rating->StarCount);
  SetShown(EditStar, static_cast<bool>(rating));
  // A chapter without a rating can be rated at once, while a rated one has to pass through
  // ResetStar first.
  isEditing = !rating;
  ShowProgress();
  SetShown(YourRating, !isEditing);
  SetShown(ChooseYourRating, isEditing);
}
void LevelSelectionManager::ShowProgress() {
  const int chapter = Player().CurrentLevelCategory;
  const int levels = UtilityClass::GetTotalNoOfLevels(chapter, Manager().levelData);
  const int done = UtilityClass::GetTotalNoOfLevelCompleted(chapter, Manager().levelData);
  // This is UtilityData's table of numbers by chapter, not the text member of the same name.
  const int achievements = UtilityData::totalAchievementsText[chapter];
  const int achieved = UtilityClass::CompletedAchievement(chapter);
  Write(TotalLevelsText, levels);
  Write(CompletedLevelsText, done);
  Write(totalAchievementsText, achievements);
  Write(CompletedAchievementsText, achieved);
  Fill(CurrentProgressFiller, done, levels);
  Fill(AchievementFiller, achieved, achievements);
}
// Clears the page alone: the stored rating stays as it is until EnableObj writes a new one.
void LevelSelectionManager::ResetStar() {
  for (const Ref<Object>& star : allStars) star->Activate(false);
  isEditing = true;
  SetShown(YourRating, false);
  SetShown(ChooseYourRating, true);
}
void LevelSelectionManager::EnableObj(int stars) {
  if (!isEditing) return;
  // Stored before the redraw, because UpdateRatingData reads the rating back from the manager.
  Manager().SetChapterRatingData(stars);
  UpdateRatingData();
  // Turns the number into a single character, 4 into '4', which works for 0 to 9; the star buttons
  // pass 1 to 5.
  const char digit = static_cast<char>('0' + stars);
  engine::Log::Info(std::string("Char value: ") + digit);
  const int chapter = Player().CurrentLevelCategory;
  RatingValues& values = Player().ratingValues;
  // A reference, so that the assignment below changes the player's own string and not a copy.
  std::string& some = chapter < 50                     ? values.rating_1_50
                      : chapter > 50 && chapter <= 100 ? values.rating_51_100
                                                       : values.rating_101_150;
  some = UtilityClass::SetChapterRatingString(some, chapter, digit);
  Manager().SaveGameData();
  if (ChapterRatingManager::Instance) ChapterRatingManager::Instance->SubmitRating();
  isEditing = false;
}

// Other pages

void LevelSelectionManager::OpenStorePage(StorePageID storePageID) {
  // The wanted part of the store travels in this shared field and not as an argument, so it has to
  // be set before the page opens.
  UtilityData::StorePageID = storePageID;
  if (StorePageScript) StorePageScript->OpenStorePage();
}
void LevelSelectionManager::LoadHomePage() {
  SetShown(homePage, true);
  SetShown(levelPage, false);
  Manager().InvokeUIUpdate();
}
void LevelSelectionManager::LoadSupportScene() {
  popUpPage->ShowPopup(static_cast<int>(POPUPID::COMMUNITYPAGE));
  Manager().InvokeUIUpdate();
}
void LevelSelectionManager::LoadNewsPage() {
  SetShown(newsPage, true);
  Manager().InvokeUIUpdate();
}
void LevelSelectionManager::LoadReferralPage() {
  popUpPage->ShowPopup(static_cast<int>(POPUPID::REFFERAL_PANEL));
  Manager().InvokeUIUpdate();
}
// Support and referral open as pop-ups, so there is no page object to hide here and a redraw is
// enough.
void LevelSelectionManager::CloseSupportPage() { Manager().InvokeUIUpdate(); }
void LevelSelectionManager::CloseReferralPage() { Manager().InvokeUIUpdate(); }
void LevelSelectionManager::CloseStorePage() {
  SetShown(storePage, false);
  SetShown(levelPage, true);
  Manager().InvokeUIUpdate();
}
void LevelSelectionManager::CloseNewsPage() {
  SetShown(newsPage, false);
  SetShown(levelPage, true);
  Manager().InvokeUIUpdate();
}
// The store follows from the callback, and just when the wheel reports that it opened. A failure
// is logged and leaves the page as it is.
void LevelSelectionManager::OpenFreeSpinWheel() {
  StorePageScript->FreeSpinWheelPage->OpenFreeSpinWheelCallBack([this](bool isOpen) {
    engine::Log::Info(isOpen ? "Spin Wheel Opened Successfully" : "Failed to open Spin Wheel");
    if (isOpen) OpenStorePage(StorePageID::EarnedCoins);
  });
}

// The daily puzzle

void LevelSelectionManager::LoadDailyPuzzle() {
  // While a wait for the next puzzle is running, a press does nothing.
  if (!Player().inprogress[Player().DAILYPUZZLE]) loadingPage->showLoadingPage(UtilityData::LOADPUZZLEID);
}
void LevelSelectionManager::StartTimer() {
  // A wait that is running keeps its end; starting again would push it back.
  if (Player().inprogress[Player().DAILYPUZZLE]) return;
  TimerStart = engine::DateTime::Now();
  // Minutes are folded into the seconds: 2 minutes and 30 seconds add 150.
  TimerEnd = TimerStart.AddDays(Days).AddHours(Hours).AddSeconds(Minutes * 60 + Seconds);
  SaveState();
  InitializeWindow();
}
void LevelSelectionManager::SaveState() {
  Player().inprogress[Player().DAILYPUZZLE] = true;
  Player().TimerStart[Player().DAILYPUZZLE] = TimerStart;
  // The end is kept as a point in time and not as a remaining length, so DisplayTime can work out
  // what is left at any moment.
  Player().TimerEnd[Player().DAILYPUZZLE] = TimerEnd;
  Manager().SaveGameData();
}
// Writes the remaining time once a frame for as long as the puzzle's flag is set. When the end is
// reached it writes the last text and clears the flag, and the loop stops at its next check, one
// frame later.
engine::Routine LevelSelectionManager::DisplayTime() {
  while (Player().inprogress[Player().DAILYPUZZLE]) {
    const engine::TimeSpan left = Player().TimerEnd[Player().DAILYPUZZLE] - engine::DateTime::Now();
    if (left.TotalSeconds() > 0) {
      timeLeftText->Write(UtilityClass::FormatTimer(left));
    } else {
      timeLeftText->Write("Finished");
      Player().inprogress[Player().DAILYPUZZLE] = false;
    }
    co_await engine::NextFrame();
  }
}
void LevelSelectionManager::InitializeWindow() { timeLeft.Stop(); }

}  // namespace ZARN_QOX
