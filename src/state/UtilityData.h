#pragma once
#include "engine/DateTime.h"
#include "platform/Settings.h"
#include "state/GameData.h"
#include "state/PageID.h"

namespace UTF {

// A chapter that is shown as the second part of another one's title, with the level numbers that it shows.
struct ChapterDataPart {
  ZARN_QOX::EnumLevelCategory levelCategory = ZARN_QOX::QM1;
  int startLevel = 0, endLevel = 0;
};

// The game's configuration, and a board on which pages of different scenes leave each other notes. Nothing here is
// saved. Addresses, links and outside ids come from the entries of the same name in settings.json.
namespace UtilityData {

// Chapters and levels
inline int CurrentCategory = ZARN_QOX::QM46;  // the game's own chapter
extern List<int> offlineLevels;               // built into the program; all others are downloaded
inline constexpr int comingSoon = 50;
inline constexpr int totalLevels = 1000;
extern List<ChapterDataPart> partTwoChapters;
extern List<ZARN_QOX::EnumLevelCategory> earlyAccessCategory, newCategory, offWalkthroughCategory;

// Scenes and files
inline constexpr const char* sceneName = "QM_";  // the level's number follows
inline constexpr const char* newMainMenuSceneName = "NewMainMenu";
inline constexpr const char* newMainMenu = "NewMainMenu";
inline constexpr const char* popSceneName = "PopUpScene";
inline constexpr const char* congratulationPage = "CongratulationPage";
inline constexpr const char* QoxAnimationPage = "QOXAnimation";  // the first scene
inline constexpr const char* LOADINGBARANIMATIONCLIPNAME = "Loading Bar";
inline constexpr const char* musicMixer = "Music";
inline constexpr const char* sfxMixer = "SFX";
inline constexpr const char* maincontainerCsv = "QM_Common";
inline constexpr const char* LOCALIZATION_FILE_NAME = "localization_assetbundle_level_";  // the level's number follows
inline constexpr const char* LOCALIZATION_FOLDER = "Localization";
inline constexpr const char* fullPromotionAssetBundleName = "FullPromotion";
inline constexpr const char* analytics_type = "TYPE";

// What the loading overlay loads
inline constexpr int LOADPUZZLEID = 1;
inline constexpr int LOADLEVELONLINEID = 2;
inline constexpr int LOADLEVELOFFLINEID = 3;
inline constexpr int LOADEARNEDCOINSCUSTOMGAME = 4;
inline bool isLoading = false;  // the overlay is at it

// States of a level's button
inline constexpr int UNLOCK_STATE = 1;
inline constexpr int LOCK_STATE = 2;
inline constexpr int COMPLETED_STATE = 3;
inline constexpr int CURRENTLY_PLAYING_STATE = 4;
inline constexpr int RESUME_STATE = 5;

// Times in seconds
inline constexpr int TwentyFourHour = 86400;
inline constexpr float Pack1 = 3600;
inline constexpr float Pack5 = 900;
inline constexpr int timeDurationDefault_45min = 2700;
inline constexpr int LifeleftDefault_5 = 5;  // lives, not seconds

// Rewards, prices, thresholds
inline constexpr int TASK_REWARD_VALUE = 5;
inline constexpr int GoldCoinAdValue = 5;
inline constexpr int SilverCoinRewardAdValue = 25;
inline constexpr int KeyRewardAdValue = 1;
inline constexpr int rewardedIntertitialAdsSilverKeys = 5;
inline constexpr int silverCoinCountSlot1 = 2, silverCoinCountSlot2 = 20, silverCoinCountSlot3 = 5,
                     silverCoinCountSlot4 = 3, silverCoinCountSlot5 = 30, silverCoinCountSlot6 = 8,
                     silverCoinCountSlot7 = 6, silverCoinCountSlot8 = 4;
inline constexpr int spinWheelTextValue[] = {2, 20, 5, 3, 30, 8, 6, 4};
inline int FREE_SPIN_COUNT = 5;  // a day; fewer for experts
inline constexpr int DoubleTheCoinDeductAfterLevels = 4;
inline constexpr int QuadrupleTheCoinDeductAfterLevels = 9;
inline constexpr int TWO = 2;
inline constexpr int FOUR = 4;
inline constexpr int ChallengeVictoryReward = 10;
inline constexpr int ChallengeDefeatReward = 5;
inline constexpr int ChallengeVictoryStarReward = 3;
inline constexpr int ChallengeDefeatStarReward = 1;
inline constexpr int LEADERBOARD_FETCH_DATA_PEOPLE = 12;
inline constexpr int LEADERBOARD_REPORT_RESTRICT_VALUE = 60000;  // milliseconds; faster is not believed
inline int promocodeCoins = 50;
inline bool DEACTIVATE_BEHAVIOUR_OFFER = true;
// Mini-games by number: those that pay coin by coin, that use lives, that run on a daily time.
extern List<int> allGiveCoinsRuntime, allLifeLeftSatte, allTimerState;

// Adverts
inline bool CanShowAds = true;
inline bool CanShowRewardedAds = true;
inline bool STOP_INTERTITIAL_ADS = false;
inline bool DisableIronsourceAds = false;
inline bool DisableEngineAds = true;
inline bool DisableGoogleAds = true;
inline bool DisableHuaweiAds = true;
inline bool NeedBannerAds = false;
extern platform::Setting intertitialAdIdAndroid, rewardedAdIdAndroid, rewardedAdIdKeysAndroid,
    rewardedInterstitialAdIdKeysAndroid, BannerAdsId, RewardedAdIdYandex, IntertitialAdIdYandex;
extern platform::Setting IronSourceAppKey;  // never logged

// Leaderboards, achievements, figures on the chapter pages
const List<std::string>& allLeaderBoard();     // by global level minus one, up to level 219; some are empty
const List<std::string>& AchievementsNames();  // 53, for reports
extern const List<int> totalAchievementsText;  // these three by chapter
extern const List<std::string> viewersText, ratingText;

// Saved games in the cloud
inline constexpr const char* onlineSaveFileName = "BrindlecrestSavedFile";
inline constexpr const char* onlineLevelDataSaveFileName = "QuenmoorLevelDataSaveFile";
inline constexpr const char* onlineLevelHintSaveFileName = "BrindlecrestLevelHintSavedFile";
inline constexpr int TOTALDAILYPROCESS = 2;

// Addresses. Folders end in "/".
extern platform::Setting TimerServerLink;  // the device's time is appended, so that no cache answers
extern platform::Setting apiUrl;           // where the player is
extern platform::Setting LocalizationLevelFilePathPrimary, LocalizationLevelFilePathAlternative;
extern platform::Setting RULocalizationLevelFilePathPrimary, RULocalizationLevelFilePathAlternative;
extern platform::Setting CommonShaderAlternativePath, CommonShaderZARNPath;
extern platform::Setting EaredCoinsPuzzleAlternativePath, EaredCoinsPuzzleShaderZARNPath;
extern platform::Setting RUCommonShaderAlternativePath, RUCommonShaderZARNPath;
extern platform::Setting RUEaredCoinsPuzzleAlternativePath, RUEaredCoinsPuzzleShaderZARNPath;
extern platform::Setting customLoadMiniGameAlternative, customLoadMiniGameZARN;
extern platform::Setting bundleURL, bundleURL1, FullPromotionBundleUrl;
extern platform::Setting newsNewReleasePromotionNewsPageXmlAndLevelsComingSoon, linkForUpdatePopUp;
extern platform::Setting ReferralLink, AddFriendsLink;  // the player's token follows
extern platform::Setting ProgressUpdateURL, TrackLevelURL, TrackDailyLoginURL, TrackInstallURL;
extern platform::Setting privacyPolicy, termsAndConditions, rateUsUrl, moreGamesUrl;
extern platform::Setting FaceBookLinkText, InstagramLinkText, TwitterLinkText, WhatsAppLinkText;
extern platform::Setting WhatsAppChannelLinkText;

// Other games that the game recommends
extern platform::Setting gameUrl, defaultPromotionImgUrl;
inline constexpr int lastPromotionIndex = 2;
inline constexpr int NewlastPromotionIndex = 6;
inline constexpr int newPromotionAppClose_6 = 6;
inline constexpr int newPromotionAppClose_10 = 10;
extern std::string checkNewReleaseOrBetaRelease;
inline ZARN_QOX::FullPromotionType defaultFullPromotionType = ZARN_QOX::FullPromotionType::NewReleaseGame;
inline ZARN_QOX::FullPromotionType currentFullPromotionType = ZARN_QOX::FullPromotionType::RecommendedGame;
inline ZARN_QOX::FullPromotionType CurrentNewAdvancedWithoutNewReleaseLinkGiftDefault =
    ZARN_QOX::FullPromotionType::LatestGame;
inline int GameIDPromotionGift = 0;
inline constexpr const char* gameName = "canvoravanished";  // this game, for the web service
extern std::string currentGameName, CurrentNewReleaseGameName, CurrentWithoutNewReleaseGameNameGift,
    currentNewAdvancedGameName;
extern platform::Setting newAdvancedPromotionGameName;  // this game's own picture, which is left out
extern platform::Setting currentFullPromotionLink, currentFullPromotionLinkCongratualtionPage,
    CurrentNewReleaseLinkGift, CurrentWithoutNewReleaseLinkGift, currentNewAdvancedFullPromotionLink,
    currentNewAdvancedFullPromotionLinkCongratualtionPage, CurrentNewAdvancedNewReleaseLinkGift,
    CurrentNewAdvancedWithoutNewReleaseLinkGift;

// Key and start value of invitations and shared results; never logged
extern platform::Setting key, iv;

// Notes of this run
inline bool IsAdShown = false;
inline engine::DateTime LastAdTime;
inline int firebaseInstantiated = 0;  // 1: events can be reported
extern std::string Token;             // of the games service; never logged
inline bool isInRussia = true;
inline constexpr bool RussianApk = true;
extern std::string jsonResponseIpApi;  // where the player is, as received
inline int bADBlockDetected = -1;      // 1 yes, 0 no
inline int bIsAdmin = 0;
inline bool bIsStartOrderDone = false;
inline bool isStart = false;
inline bool MainMenuAnimShown = false;
inline bool brightnessCheck = false;
inline int mainMenuId = 0;  // the page that the main menu opens
inline ZARN_QOX::StorePageID StorePageID = ZARN_QOX::StorePageID::Coin;
inline bool isStoreOpen = false;
inline bool storePageOpen = false;
inline bool popUp = false;  // the pop-up page is open
extern std::string currentPuzzleName, miniGameSceneName;
inline int dailyPuzzleState = 0;  // the mini-game by number
inline bool InMinigame = false;
inline int WatchAdTimesCount = 0;  // adverts until the player has enough
inline int LEVEL_END_REWARD_VALUE = 1;
inline int LEVEL_SKIPED = 0;
inline int REFERRAL_GIVE_COINS = 0;
inline int ONE_TIME_BEHAVIOUR_SHOW = 0, ONE_TIME_BEHAVIOUR_SHOW_KEY = 0;
inline bool ONE_TIME_SHOW_DAILY_OFFER_CHECK = false, LoginShowPopUp = false, onTimeShowInviteFriends = false;
extern std::string NotificationType;  // of the last push notice
inline int offerstatus = 0;           // 1: an offer runs
inline int newDownload = 0;           // 1: promotion pictures are out of date
inline bool inappUpdate = false;
inline bool LeaderboardTesting = false;
inline bool SetPortrait = false;

}  // namespace UtilityData

}  // namespace UTF
