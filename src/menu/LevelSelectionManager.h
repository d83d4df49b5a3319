/*
 * Holds the widgets and the state of the page around a chapter's levels, on top of the pop-ups and
 * the loading overlay that LevelPage brings. The widgets show what the player's record says, while
 * isEditing and the timer fields are state of the page itself. Methods without an argument can be
 * bound to buttons directly, which OnFirstFrame does for many of them.
 */
#pragma once
#include "engine/DateTime.h"
#include "engine/Names.h"
#include "engine/Routine.h"
#include "menu/LevelPage.h"
#include "pages/PageEvents.h"
#include "state/PageID.h"

namespace ZARN_QOX {

// The frame around a chapter's path of levels: what the player has, how far the chapter is, and how the player likes
// it.
class LevelSelectionManager : public LevelPage {
 public:
  Ref<engine::Button> homeBtn, supportBtn, newsBtn, referralBtn, dailyPuzzleBtn;
  // Switched by the Load and Close methods: levelPage gives way to homePage, and is shown again
  // when the store or the news closes.
  Ref<Object> storePage, homePage, newsPage, levelPage;
  Ref<engine::Button> closeSupprtBtn, closeStoreBtn, closeNewsBtn, closeReferralBtn;

  // EarnCoinsButton opens the store at its earned coins. The buttons for silver coins and keys are
  // hidden on the first frame if their count is 0 or less.
  Ref<engine::Button> EarnCoinsButton, GoldCoinCountButton, HintCountButton, SkipCountButton, VideoCountButton,
      KeyCountButton, SilverCoinCountButton, SilverKeyCountButton;
  Ref<engine::Text> GoldCoinCountText, HintCountText, SkipCountText, VideoCountText, KeyCountText, SilverCoinCountText,
      SilverKeyCountText;
  // OpenStorePage does nothing without it, but OpenFreeSpinWheel reaches the wheel through it and
  // needs it set.
  Ref<StorePage> StorePageScript;

  // The wait for the next daily puzzle
  engine::RoutineHandle timeLeft;
  Ref<engine::Text> timeLeftText;
  // StartTimer works these out, and SaveState copies them into the player's record, from which
  // DisplayTime reads the end.
  engine::DateTime TimerStart, TimerEnd;
  // The parts of the wait are added up, so 1 day and 2 hours make 26 hours.
  int Days = 0, Hours = 0, Minutes = 0, Seconds = 0;

  List<std::string> allChaptersSprites;  // by chapter
  Ref<engine::Picture> chapterImg;
  Ref<Object> PackTimer;  // of a free pack
  Ref<engine::Text> PackTimerText;

  // The player's stars for the chapter
  Ref<engine::Button> OneStarRateUS, TwoStarRateUS, ThreeStarRateUS, FourStarRateUs, FiveStarRateUs;
  // Lit from the front: the object at index i is on while i is below the rating's star count.
  List<Ref<Object>> allStars;
  // One of the two shows at a time: the first while the player may choose, the second once there
  // is a rating.
  Ref<Object> ChooseYourRating, YourRating;
  Ref<engine::Button> EditStar;
  // True while a press on a star counts, that is, without a rating or after ResetStar. EnableObj
  // ignores presses otherwise.
  bool isEditing = false;

  Ref<engine::Text> totalAchievementsText, CompletedAchievementsText, TotalLevelsText, CompletedLevelsText;
  // Each is filled by the share that is done, 0 for none and 1 for all.
  Ref<engine::Picture> AchievementFiller, CurrentProgressFiller;

  void OpenStorePage(StorePageID storePageID);
  void UpdateState();
  void UpdateUIGoldText();
  void GetPackedTimer();
  void UpdateRatingData();
  void ShowProgress();
  void SetChapterImg();
  // Takes the number of stars, from 1 for the first button to 5 for the last.
  void EnableObj(int stars);
  void ResetStar();
  void LoadHomePage();
  void LoadSupportScene();
  void LoadNewsPage();
  void LoadReferralPage();
  void LoadDailyPuzzle();
  void CloseSupportPage();
  void CloseStorePage();
  void CloseNewsPage();
  void CloseReferralPage();
  void OpenFreeSpinWheel();
  void StartTimer();
  // Sets the puzzle's flag along with both times, so it belongs after StartTimer has worked them
  // out.
  void SaveState();
  engine::Routine DisplayTime();
  void InitializeWindow();

  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override { shown.Leave(); }

  FIELDS(homeBtn, supportBtn, newsBtn, referralBtn, dailyPuzzleBtn, storePage, homePage, newsPage, levelPage,
         closeSupprtBtn, closeStoreBtn, closeNewsBtn, closeReferralBtn, EarnCoinsButton, GoldCoinCountButton,
         HintCountButton, SkipCountButton, VideoCountButton, KeyCountButton, SilverCoinCountButton,
         SilverKeyCountButton, GoldCoinCountText, HintCountText, SkipCountText, VideoCountText, KeyCountText,
         SilverCoinCountText, SilverKeyCountText, StorePageScript, timeLeftText, Days, Hours, Minutes, Seconds,
         allChaptersSprites, chapterImg, PackTimer, PackTimerText, OneStarRateUS, TwoStarRateUS, ThreeStarRateUS,
         FourStarRateUs, FiveStarRateUs, allStars, ChooseYourRating, YourRating, EditStar, totalAchievementsText,
         CompletedAchievementsText, TotalLevelsText, CompletedLevelsText, AchievementFiller, CurrentProgressFiller)
  REQUIRED(allStars)
  OPERATIONS(OpenStorePage, UpdateState, EnableObj, ResetStar, LoadHomePage, LoadSupportScene, LoadNewsPage,
             LoadReferralPage, LoadDailyPuzzle, CloseSupportPage, CloseStorePage, CloseNewsPage, CloseReferralPage,
             OpenFreeSpinWheel)

 private:
  // Joined in OnEnabled and left in OnDisabled, so a page that is switched off does not redraw.
  PageEvents shown;
};

}  // namespace ZARN_QOX
