#pragma once
#include "engine/DateTime.h"
#include "engine/Type.h"
#include "state/LevelData.h"
#include "state/OpenStep.h"

namespace ZARN_QOX {

namespace MiniGameType {
ENUM(MiniGameName, EyesBlaster, FruitBox, CardFlipEasy, CardFlipHard, BallGear, CardBox, FixHex)
}
// The lists of promoted games.
ENUM(FullPromotionType, LatestGame, NewReleaseGame, RecommendedGame, TrendingGame)

// A time taken apart, as records keep it. All zeros: none was stored.
struct QMTimeSpan {
  int Date = 0, Month = 0, Year = 0, Second = 0, Minute = 0, Hour = 0;
  FIELDS(Date, Month, Year, Second, Minute, Hour)
};

struct QMTimeSpanInit {
  int Date = 0, Month = 0, Year = 0, Second = 0, Minute = 0, Hour = 0;
  bool init = false;
  FIELDS(Date, Month, Year, Second, Minute, Hour, init)
};

struct QMCommonTimeSpan {
  int DateData = 0, MonthData = 0, YearData = 0, SecondData = 0, MinuteData = 0, HourData = 0;
  bool initialCheck = false;      // a time was stored once
  bool serverTimeChange = false;  // it came from the server
  FIELDS(DateData, MonthData, YearData, SecondData, MinuteData, HourData, initialCheck, serverTimeChange)
};

// What comes back after a day: when it began, and whether it is used up.
struct QMTimeSpanOneDayOffer {
  int DateData = 0, MonthData = 0, YearData = 0, SecondData = 0, MinuteData = 0, HourData = 0;
  bool initialCheck = false;
  bool completed = false;
  bool serverTimeChange = false;
  FIELDS(DateData, MonthData, YearData, SecondData, MinuteData, HourData, initialCheck, completed, serverTimeChange)
};

// The seconds that the memory game may still be played today.
struct MemoryGameTimeData {
  float timeDuration = 0;
  int DateData = 0, MonthData = 0, YearData = 0, SecondData = 0, MinuteData = 0, HourData = 0;
  bool initialCheck = false;
  FIELDS(timeDuration, DateData, MonthData, YearData, SecondData, MinuteData, HourData, initialCheck)
};

// The lives that the ball game has left today.
struct LifeLeft {
  int lifeleft = 2;
  int DateData = 0, MonthData = 0, YearData = 0, SecondData = 0, MinuteData = 0, HourData = 0;
  bool initialCheck = false;
  FIELDS(lifeleft, DateData, MonthData, YearData, SecondData, MinuteData, HourData, initialCheck)
};

struct EarnedCoinsLevelCompleteCheck {
  bool earnedCoinsPuzzle11 = false;
  FIELDS(earnedCoinsPuzzle11)
};

// What was offered to players who lacked coins or keys.
struct BehaviourCoinPurchase {
  bool oneTimeShowOfferPurchased = false;
  List<int> coinValue, offerCoinValueShow, offerCoinValueForApproximate;
  int currentPurchaseCoin = 0, ShowCountCoin = 0;
  bool oneTimeShowOfferKey = false;
  List<int> keyValue, offerKeyValue, offerKeyValuePurchased;
  int currentPurchaseKey = 0, ShowCountKey = 0;
  FIELDS(oneTimeShowOfferPurchased, coinValue, offerCoinValueShow, offerCoinValueForApproximate, currentPurchaseCoin,
         ShowCountCoin, oneTimeShowOfferKey, keyValue, offerKeyValue, offerKeyValuePurchased, currentPurchaseKey,
         ShowCountKey)
};

struct AchievementData {
  List<bool> allAchievements = List<bool>::Sized(5000);  // by number
  QMTimeSpanInit SingleDayCheckQM6;
  List<int> SingleDayAddedLevels;
  int SingleDayCount = 0, DayCountDailyReward = 0, FreeSpinWheelCount = 0, SilverCoinCount = 0;
  int InviteFriendsCount = 0, SpecialConditionForAchievement_26 = 0, SpecialConditionForAchievement_37 = 0;
  FIELDS(allAchievements, SingleDayCheckQM6, SingleDayAddedLevels, SingleDayCount, DayCountDailyReward,
         FreeSpinWheelCount, SilverCoinCount, InviteFriendsCount, SpecialConditionForAchievement_26,
         SpecialConditionForAchievement_37)
};

struct RatingValues {
  std::string rating_1_50, rating_51_100, rating_101_150;
  FIELDS(rating_1_50, rating_51_100, rating_101_150)
};

struct RatingData {
  int Chapter = 0, StarCount = 0;
  FIELDS(Chapter, StarCount)
};

struct BestTimeCompletion {
  bool initialCheck = false;
  int bestTimeCompletion = 0, lastTimeCompletion = 0;
  FIELDS(initialCheck, bestTimeCompletion, lastTimeCompletion)
};

struct LevelCompletionData {
  int LevelNo = 0, LevelTime = 0;
  FIELDS(LevelNo, LevelTime)
};

// The folder in which a downloaded level lies.
struct LevelFolder {
  int Level = 0;
  std::string Folder;
  FIELDS(Level, Folder)
};

struct MiniGamesData {
  int LevelNumber = 0, Timing = 0, score = 0, star = 0;
  MiniGameType::MiniGameName minigameName = MiniGameType::MiniGameName::EyesBlaster;
  FIELDS(LevelNumber, Timing, score, star, minigameName)
};

// By mini-game and level: 1 for a completed one.
struct MiniGameLevelData {
  List<int> screwGameCount = List<int>::Sized(10000), fruitsGameCount = List<int>::Sized(30),
            hexaCount = List<int>::Sized(240), carCount = List<int>::Sized(200), eyesCount = List<int>::Sized(50),
            dotCount = List<int>::Sized(1550), bubbleShooterCount = List<int>::Sized(99),
            tileMatchNewData = List<int>::Sized(5000), tapToBlastCount = List<int>::Sized(600),
            busTrafficCount = List<int>::Sized(100);
  FIELDS(screwGameCount, fruitsGameCount, hexaCount, carCount, eyesCount, dotCount, bubbleShooterCount,
         tileMatchNewData, tapToBlastCount, busTrafficCount)
};

// Which promoted game comes next.
struct GamePromotion {
  FullPromotionType currentType = FullPromotionType::LatestGame;
  int currentIndexLatestGame = 0, currentIndexNewReleaseGame = 0, currentIndexRecommendedGame = 0,
      currentIndexTrendingGame = 0;
  FIELDS(currentType, currentIndexLatestGame, currentIndexNewReleaseGame, currentIndexRecommendedGame,
         currentIndexTrendingGame)
};

// What the player owns, has reached and has set. Level code reads it through DataManager::PlayerRecord(). A load
// replaces it, so nobody keeps a pointer into it.
struct GameData {
  static constexpr int numTotalLevels = 75, numTotalLanguage = 25, TOTALDAILYPROCESS = 2;

  GameData();

  // Where the player is, and how far
  int CurrentLevel = 1;                          // global number of the level being played or last opened
  int TotalStarCount = 0;                        // of all levels, and those that no level gave
  int EarnedStarCount = 0;                       // the latter: from mini-games and challenges
  EnumLevelCategory CurrentLevelCategory = QM1;  // set to the own chapter at every start
  int isPlayerInLevel = 0;                       // 1 while a level is open
  int lastLevelCompletedTime = 0;                // seconds
  List<int> playerBestLevelCompletionTime = List<int>::Sized(75);
  int currentlyPlayingLevel = 0;                // chosen on the level selection
  List<int> levelState = List<int>::Sized(75);  // by global level minus one, like the next lists
  List<int> levelCompleted = List<int>::Sized(75);
  List<int> stars = List<int>::Sized(75);
  int LevelId = 0;
  int loadingPageId = 0;  // load kind of the loading overlay
  int congratulationPageId = 0;
  int currentLevelForPurchase = 0;  // the level that keys or coins shall open
  List<int> coinsSpent = List<int>::Sized(75);
  List<BestTimeCompletion> bestTimeCompletions = List<BestTimeCompletion>::Sized(1000);  // by global level minus one
  List<int> LevelsCompleted;
  List<int> LevelsUnlocked;
  EnumLevelCategory TempCurrentLevelCategory = QM1;  // while the story is shown
  int previousCompletedLevel = 0;
  EnumLevelCategory previousLevelCategory = QM1;
  List<int> CompletedLevels;                                  // their downloaded files may go
  List<LevelCompletionData> AllCompletedLevels;               // with their times
  List<bool> ChaperFirstTimeEntry = List<bool>::Sized(2000);  // by chapter
  bool chapterNewPlayer = false;                              // has not seen the chapter list yet
  int PlayerEnteredLevelOne = 0;
  List<int> FirstTimeTaskShown = List<int>::Sized(2000);  // by global level: 1 once its first task was shown

  // Goods
  int GoldCoinCount = 0;
  int SilverCoinCount = 0;
  int SilverKeyCount = 0;
  int HintCount = 10;
  int SkipCount = 1;
  int VideoCount = 1;
  int KeyCount = 0;
  int VideoCountAdsWatchCount = 4;  // adverts until the next free video

  // Settings
  float MusicVolume = 1;
  float SFXVolume = 1;
  bool IsVoiceOverOn = true;
  bool NeedHintConfirmation = true;
  int effectSound = 1;
  int currentLanguage = 0;              // 1 to 26; 0 before the first start
  int startLanguage = 0;                // the language was chosen on the title page
  std::string currentLang = "ENGLISH";  // its name
  int noNeedHintConfirmation = 0;
  float musicMover = 1;
  float soundMover = 1;
  bool isVoiceOver = true;
  bool IsDifficultSelected = false;
  bool DifficultBeginner = false;
  bool DifficultyExpert = false;  // fewer free spins a day
  bool LoginDontShowAgainValue = false;
  int sortState = 0;
  bool PrivacyPolicyAccepted = false;
  bool DontShowDownloadChapterPanel = false;
  bool DontShowDeleteChapterPanel = false;
  bool DontShowDownloadLevelPanel = false;
  bool DontShowDeleteLevelPanel = false;
  bool DontShowMiniGame = false;    // no confirmation before a mini-game is downloaded
  bool glitterConfirmation = true;  // glitter is shown

  // Free packs and offers
  bool IsFreeForNow = false;  // hints and skips cost nothing until PackTimer is up
  float PackTimer = 0;        // seconds
  bool PackType1 = false;     // the beginner pack runs
  bool PackType5 = false;     // the expert pack runs
  int PackDate = 0;           // when the pack began
  int PackMonth = 0;
  int PackYear = 0;
  int offerID = 0;
  std::string offerTime;  // "yyyy-MM-ddTHH:mm:ss"
  bool IsDifficultOfferUsed = false;
  QMTimeSpanOneDayOffer offer1TimeSpan;
  bool ondayOfferPopUp = false;
  BehaviourCoinPurchase behaviourCoinPurchase;
  QMTimeSpanOneDayOffer DailyGiftOffer;  // completed: the gift of the day is taken
  int DailyGiftCoinPurchaseCount = 0;
  int DailyGiftKeyPurchaseCount = 0;
  int DailyGiftTimer1PurchaseCount = 0;
  int DailyGiftTimer2PurchaseCount = 0;
  int DailyGiftLifePurchaseCount = 0;
  int offerDataPatern = 0;
  bool PackType1Free = false;
  bool StartingWelcomeBonusClaimed = false;

  // Adverts, spin wheel, daily gift, piggy bank
  int RewardedAdID = 0;                         // the AdvertReward of the one that is running; 0 none
  std::string PiggyBankFreeReward1 = "000000";  // "1" for each reward collected
  int FreeSpinCount = 5;
  QMTimeSpan FreeSpinTimeSpan;             // when the last free spin was spent; all zeros: no countdown
  int DAILYREWARD = 1;                     // index into inprogress and TimerEnd
  QMCommonTimeSpan FreeSpinWheelTimeSpan;  // when the free spins were refilled, in server time
  bool IsNeedToLoadAds = false;
  bool cheated = false;         // the device clock was set back
  bool FreeSpinBought = false;  // an extra spin is pending
  // Won, and not collected yet. They stand beside the balances, so that one save takes the mark away and pays.
  bool GoldOfAdvertWaits = false, SilverOfAdvertWaits = false, SlotMachineWaits = false;
  int GoldOfLevelWaits = 0, LevelOfGold = 0;  // for help used in a level, and which one that was
  int StarsOfGameWait = 0;                    // of a mini-game's win panel
  int adsWatchedCount = 0;
  int adsWatchedState = 0;  // how many hundreds of them were reported
  int dailyrewardCount = 0;
  int SpinCount = 0;  // of the spin wheel of hints, skips and videos

  // Daily puzzle
  List<engine::DateTime> TimerStart = List<engine::DateTime>::Sized(2);  // only while the game runs, like TimerEnd
  List<engine::DateTime> TimerEnd = List<engine::DateTime>::Sized(2);
  List<bool> inprogress = List<bool>::Sized(2);
  int DAILYPUZZLE = 0;
  int DailyPuzzleVersion = 1;
  bool DailyPuzzleVersionBool = false;
  int dailyPuzzleState = 0;  // the mini-game that comes next
  List<int> dailyPuzzlePaidHint = List<int>::Sized(7);
  int dailyPuzzleStage = 0;
  int dailyPuzzleStage1 = 0;
  int dailyPuzzleStage2 = 0;
  int dailyPuzzleStage3 = 0;

  // Coin-earning mini-games
  bool EarnCoinsP3OnceCompleted = false;
  bool EarnCoinsP4OnceCompleted = false;
  bool EarnCoinsP2OnceCompleted = false;
  MemoryGameTimeData easyMemoryGameTimeData;
  LifeLeft lifeLeftBallShooterGame;
  EarnedCoinsLevelCompleteCheck earnedCoinsLevelCompleteCheck;
  List<MiniGamesData> miniGames;
  Shared<MiniGamesData> LastCompletedMinigame;  // none before the first one
  MiniGameLevelData miniLevelData;
  int MiniGameIndex = -1;  // opened from the main menu; -1 none

  // Achievements and ratings
  int rateUs = 0;
  AchievementData achievementData;
  List<int> CategoryRateUsShown;
  List<RatingData> ratingsData;  // one entry for each rated chapter
  RatingValues ratingValues;     // one star digit for each chapter
  bool CanShowRateUs = false;

  // Invitations, sharing, friends
  std::string ReferralLink;
  std::string uniqueRedeemId;
  int referred = 0;
  List<std::string> usedRedeemCode;
  bool referralCreated = false;
  List<std::string> savepromocode;
  std::string newPromoCode;
  std::string referralGiveCoinsID;
  bool isReferred = false;
  int isIdAddedInDatabase = 0;
  int isShared = 0;
  bool OneTimeRefferalCheck = false;
  bool FirstTimeInstallRefferal = false;
  bool DownloadedThroughReferral = false;
  bool IsUserShareThroughLink = false;
  int InstallThroughLink = 0;
  std::string referredPerson;
  bool IsUserAddedToDB = false;
  int referredCount = 0;
  std::string referredPlayerId;
  bool submited = false;  // the friendship that came with the invitation is done
  bool OneTimeReferralCheck = false;

  // Promotion of other games, update notice
  int percentageOfPlayingLevel = 0;
  int popUpId = 0;
  int isXmlDownloaded = 0;
  std::string promotionCondition = "000";  // one flag in each digit
  std::string promotionLevelCompletion = "000";
  List<int> promotionLvlCompletion = List<int>::Sized(2);
  int numOfTimeAppClose = 3;  // before a promotion is shown
  int promotionappClose = 0;
  int promotionNormallyGoToLevel = 0;
  std::string linkText;  // of a promoted game
  bool ischeckUpdate = false;
  int newsVersionXml = 1;
  int newPromotionIndex = 0;
  int newPromotionScenario = 0;
  int newPromotionScenarioCompleted = 0;
  int afterfirstdayScenarioAppOpenClose = 0;
  int appOpenClose = 0;
  int appExit = 0;
  std::string firstDayTime;
  std::string secondDayTime;
  int currentScenarioGameID = 0;
  GamePromotion gamePromotion;
  GamePromotion gamePromotionWithOutNewReleaseGift;
  int currentNewReleaseIndexGift = 0;
  GamePromotion newAdvancedGamePromotion;
  int newAdvancedGamePromotionID = 0;
  GamePromotion newAdvancedGamePromotionDailyGift;
  GamePromotion newAdvancedGamePromotionOnlyNewReleaseDailyGift;

  // Downloaded levels
  int comingSoon = 15;
  List<int> currentint = List<int>::Sized(50);  // content versions by global level minus one
  List<LevelFolder> levelAndFolders;            // where downloaded levels lie
  List<int> DownloadingQMChapters;
  List<int> DownloadedQMChapters;
  List<int> DownloadingQMLevels;
  List<int> DownloadedQMLevels;

  // Launches, consent, region, cloud save, reports
  bool firstTimeLogin = false;  // the cloud save was merged once
  std::string SavedBy;          // the last push: the account's record has the same mark
  int firstTimeNoAds = 0;
  bool isConsentFormShown = false;
  bool IsOldUsers = false;  // the first language has been set
  bool AlreadyPlayed = false;
  bool OneTimeRecommendedPopUp = false;
  bool isInRussia = false;  // as the region check of this or the last run found
  int PlayerSessionCount = 0;
  bool FirstTimeAdsShowAppOpen = false;
  bool FirstCallForAnalytics = false;  // the first report was accepted
  bool FirstInstallRecord = false;     // the install report was accepted

  List<OpenStep> OpenSteps;  // what is still to be done outside for what was paid here

  // Only kept so that older saves stay whole
  int random = 0;
  int watchAds = 0;
  int _numTotalLevels = 75;
  int _numTotalLanguage = 25;
  int ONE_LEVEL_KEYS_ID = 1;
  int ONE_LEVEL_KEYS = 1;
  int DAILY_REWARD_KEYS = 5;
  bool isFirstDailyReward = false;
  bool isGamePaused = false;
  bool updateChecker_1 = false;

  FIELDS(CurrentLevel, TotalStarCount, CurrentLevelCategory, isPlayerInLevel, lastLevelCompletedTime,
         playerBestLevelCompletionTime, currentlyPlayingLevel, levelState, levelCompleted, stars, LevelId,
         loadingPageId, congratulationPageId, currentLevelForPurchase, coinsSpent, bestTimeCompletions, LevelsCompleted,
         LevelsUnlocked, TempCurrentLevelCategory, previousCompletedLevel, previousLevelCategory, CompletedLevels,
         AllCompletedLevels, ChaperFirstTimeEntry, chapterNewPlayer, PlayerEnteredLevelOne, FirstTimeTaskShown,
         GoldCoinCount, SilverCoinCount, SilverKeyCount, HintCount, SkipCount, VideoCount, KeyCount,
         VideoCountAdsWatchCount, MusicVolume, SFXVolume, IsVoiceOverOn, NeedHintConfirmation, effectSound,
         currentLanguage, startLanguage, currentLang, noNeedHintConfirmation, musicMover, soundMover, isVoiceOver,
         IsDifficultSelected, DifficultBeginner, DifficultyExpert, LoginDontShowAgainValue, sortState,
         PrivacyPolicyAccepted, DontShowDownloadChapterPanel, DontShowDeleteChapterPanel, DontShowDownloadLevelPanel,
         DontShowDeleteLevelPanel, DontShowMiniGame, glitterConfirmation, IsFreeForNow, PackTimer, PackType1, PackType5,
         PackDate, PackMonth, PackYear, offerID, offerTime, IsDifficultOfferUsed, offer1TimeSpan, ondayOfferPopUp,
         behaviourCoinPurchase, DailyGiftOffer, DailyGiftCoinPurchaseCount, DailyGiftKeyPurchaseCount,
         DailyGiftTimer1PurchaseCount, DailyGiftTimer2PurchaseCount, DailyGiftLifePurchaseCount, offerDataPatern,
         PackType1Free, StartingWelcomeBonusClaimed, RewardedAdID, PiggyBankFreeReward1, FreeSpinCount,
         FreeSpinTimeSpan, DAILYREWARD, FreeSpinWheelTimeSpan, IsNeedToLoadAds, cheated, FreeSpinBought,
         adsWatchedCount, adsWatchedState, dailyrewardCount, SpinCount, inprogress, DAILYPUZZLE, DailyPuzzleVersion,
         DailyPuzzleVersionBool, dailyPuzzleState, dailyPuzzlePaidHint, dailyPuzzleStage, dailyPuzzleStage1,
         dailyPuzzleStage2, dailyPuzzleStage3, EarnCoinsP3OnceCompleted, EarnCoinsP4OnceCompleted,
         EarnCoinsP2OnceCompleted, easyMemoryGameTimeData, lifeLeftBallShooterGame, earnedCoinsLevelCompleteCheck,
         miniGames, LastCompletedMinigame, miniLevelData, MiniGameIndex, rateUs, achievementData, CategoryRateUsShown,
         ratingsData, ratingValues, CanShowRateUs, ReferralLink, uniqueRedeemId, referred, usedRedeemCode,
         referralCreated, savepromocode, newPromoCode, referralGiveCoinsID, isReferred, isIdAddedInDatabase, isShared,
         OneTimeRefferalCheck, FirstTimeInstallRefferal, DownloadedThroughReferral, IsUserShareThroughLink,
         InstallThroughLink, referredPerson, IsUserAddedToDB, referredCount, referredPlayerId, submited,
         OneTimeReferralCheck, percentageOfPlayingLevel, popUpId, isXmlDownloaded, promotionCondition,
         promotionLevelCompletion, promotionLvlCompletion, numOfTimeAppClose, promotionappClose,
         promotionNormallyGoToLevel, linkText, ischeckUpdate, newsVersionXml, newPromotionIndex, newPromotionScenario,
         newPromotionScenarioCompleted, afterfirstdayScenarioAppOpenClose, appOpenClose, appExit, firstDayTime,
         secondDayTime, currentScenarioGameID, gamePromotion, gamePromotionWithOutNewReleaseGift,
         currentNewReleaseIndexGift, newAdvancedGamePromotion, newAdvancedGamePromotionID,
         newAdvancedGamePromotionDailyGift, newAdvancedGamePromotionOnlyNewReleaseDailyGift, comingSoon, currentint,
         levelAndFolders, DownloadingQMChapters, DownloadedQMChapters, DownloadingQMLevels, DownloadedQMLevels,
         firstTimeLogin, firstTimeNoAds, isConsentFormShown, IsOldUsers, AlreadyPlayed, OneTimeRecommendedPopUp,
         isInRussia, PlayerSessionCount, FirstTimeAdsShowAppOpen, FirstCallForAnalytics, FirstInstallRecord, random,
         watchAds, _numTotalLevels, _numTotalLanguage, ONE_LEVEL_KEYS_ID, ONE_LEVEL_KEYS, DAILY_REWARD_KEYS,
         isFirstDailyReward, isGamePaused, updateChecker_1, GoldOfAdvertWaits, SilverOfAdvertWaits, SlotMachineWaits,
         GoldOfLevelWaits, LevelOfGold, StarsOfGameWait, EarnedStarCount, SavedBy, OpenSteps)
};

}  // namespace ZARN_QOX
