/*
 * Declares the helpers that pages share for chapters and levels, save merging, times, network,
 * texts, adverts and reports. They are free functions without an object to hold state: data comes
 * in as arguments or from shared places such as DataManager::Instance and UtilityData. A page
 * usually turns a global level number into a category first, and passes that category on to the
 * other chapter functions or to the reports. The adverts and a few scheduling calls are inline
 * stubs with fixed answers, so callers can keep calling them without effect.
 */
#pragma once
#include <functional>
#include <utility>

#include "engine/DateTime.h"
#include "engine/Names.h"
#include "engine/Task.h"
#include "state/LevelData.h"

namespace engine {
// Only named here as the result of FindAnimation. Code that uses the members of a clip must
// include its full definition.
struct Clip;
}
namespace ZARN_QOX {
// These are passed by reference alone, so the declarations are enough and the header stays light.
// A caller that builds one or reads its fields needs the real header.
struct GameData;
struct LifeLeft;
struct MemoryGameTimeData;
struct QMTimeSpan;
}  // namespace ZARN_QOX

namespace UTF {

// GetChapterData returns a pointer to this type, so reading a field such as levelCategory needs
// state/UtilityData.h as well.
struct ChapterDataPart;
// GetChapterState picks one of these from a fixed list of categories. Intermediate is its answer
// for a category that the list leaves out, so a new chapter gets that value until it is added
// there.
ENUM(ChapterState, Beginner, Easy, Intermediate, Expert)

// Small things that pages of all areas need. A chapter is given as its EnumLevelCategory value, a level by its global
// number unless said otherwise.
namespace UtilityClass {

// Levels and chapters: state/UtilityClass.Levels.cpp
int GetCategoryFromLevelNumber(int levelNumber);
// Gives 0 for a category that has no chapter.
int GetFirstLevelNumberFromCategory(int enumLevelCategory);
// An unknown category gives 0, which cannot be the number of a level inside its chapter, as those
// start at 1.
int GetCurrentLevelNumberFromCategory(int enumLevelCategory, int levelID);  // the level's number in its chapter
int GetCurrentLevelNumberFromCategory(const ZARN_QOX::GameData& player);    // of the level that the player is in
// The same number as from the overload above, except that an unknown category gives 1, so the
// result can be shown as a level number.
int ReturnCurrentLevelFromCatagory(const ZARN_QOX::GameData& gameData);
// Differs from the number in the chapter for QM3, QM5 and QM18 only. Use
// GetCurrentLevelNumberFromCategory where each chapter has to start at 1 again.
int GetCurrentLevelNumber(int enumLevelCategory, int levelID);  // as the player reads it
// Agrees with GetCurrentLevelNumber except for QM18.
int GetCurrentLevelNumberForWalkThrough(int enumLevelCategory, int levelID);
// Both numbers are global level numbers and both belong to the chapter, so a loop has to include
// the second. An unknown chapter gives 0 and 0.
std::pair<int, int> GetChapterStartEndIndex(int chapter);  // chapter counted from 1
// The answer rests on the chapter table alone; levelData is not read. An unknown category gives
// false.
bool CheckItIsLastLevelOfCategory(int category, const ZARN_QOX::LevelData& levelData, int currentLevel);
// Gives the size of the chapter, whatever the player has done, and 0 for an unknown category.
int GetTotalNoOfLevels(int enumLevelCategory, const ZARN_QOX::LevelData& levelData);
// Here levelData does matter: the count is asked from that object, so a loaded save and the live
// data can give different answers.
int GetTotalNoOfLevelCompleted(int enumLevelCategory, const ZARN_QOX::LevelData& levelData);
// The map's own list, or null.
List<int>* GetLevelStateArrayLevelState(int levelCategory, ZARN_QOX::LevelData& levelData);
// The result is null for an unknown category, so test it before use. It points into levelData
// itself: writing through it changes that object, and it must not be kept longer than the object
// lives.
List<int>* GetLevelStateArrayLevelStars(int levelCategory, ZARN_QOX::LevelData& levelData);
List<int>* GetLevelStateArrayLevelCompleted(int levelCategory, ZARN_QOX::LevelData& levelData);
// Reads the value stored for this chapter in levelData, or gives 1 for an unknown category.
int GetCurrentLevelFromCategoryValue(int levelCategory, const ZARN_QOX::LevelData& levelData);
// One released level is enough. An unknown category gives false.
bool CheckIsChapterAvailable(int category, const ZARN_QOX::LevelData& levelData);
// The level is a global number and is compared with the released part of the chapter. An unknown
// category gives true, so ask CheckIsChapterAvailable as well where that matters.
bool CheckIsLevelAvailable(int category, int level, const ZARN_QOX::LevelData& levelData);
// Needs DataManager::Instance to exist, since the added challenges are asked first.
bool IsLevelStillToCome(int level);  // not released, or no catalogue has its content yet
// Counts the entries equal to UtilityData::COMPLETED_STATE; an empty list gives 0.
int NoOfLevelsCompleted(const List<int>& numbers);
bool IsComingSoonLevel(int currentLevel);
bool IsEngineLeaderboardChapter(int levelCategory, int levelId);  // levelId: number in the chapter
// Gives "Chapter 3" for category 2, and an empty text for an unknown one. QM46 has a title in
// place of a number.
std::string GetLevelCategoryProperName(int enumLevelCategory);
std::string GetLevelCategoryName(int enumLevelCategory);  // for reports
bool IsCategoryAvailable(int categoryToFind);             // shown as the second part of another chapter
// Null for a category that is not in UtilityData::partTwoChapters. The pointer leads into that
// list, so it must not be kept across a change of the list.
const ChapterDataPart* GetChapterData(int enumLevelCategory);
// This and IsNewCategory search lists in UtilityData that start out empty, so both answer false
// until something fills them.
bool IsEarlyAccessCategory(int enumLevelCategory);
bool IsNewCategory(int enumLevelCategory);
ChapterState GetChapterState(int enumLevelCategory);
// Counts what the player has reached, not what the chapter offers. Chapters without achievements
// give 0.
int CompletedAchievement(int enumLevelCategory);
// Both ends are included and must be valid positions in the player's achievement list. A start
// above the end gives 0.
int AcheivementCheck(int start, int end);
// The input is left alone and the result has the same length. Empty input gives an empty text, and
// both failures are logged.
std::string SetChapterRatingString(const std::string& input, int index, char newValue);
// The totalLevels argument is not used. The count of completed levels is read from
// DataManager::Instance, so the answer can change while the arguments stay the same.
int GetLevelUnlockKeyCountValue(int LevelNumer, int totalLevels);
// Gives 0.1 whatever the level and type.
float GetHintRewardValue(int LevelNumber, int type);
// Merges of what a cloud save brings
void ChangeQMLevelState(const ZARN_QOX::LevelData& levelData);
// Keeps the target value wherever current is not completed. As in the two merges below, target is
// changed in place and returned, and nothing happens unless both lists have the same length.
List<int>& GainLevelComplete(const List<int>& current, List<int>& target);
// Replaces the target values instead of adding to them, so a level completed in target alone loses
// that state. The argument order therefore decides which side wins.
List<int>& GainLevelState(const List<int>& current, List<int>& target);
// Only an entry of 1 is carried over; other entries leave the target value standing.
List<int>& GainWalkthroughComplete(const List<int>& current, List<int>& target);
// Does nothing, so a caller must not count on any change to the levels after it.
inline void ChangeLevelState(const ZARN_QOX::GameData&) {}

// Times, network, texts, engine things: state/UtilityClass.General.cpp
std::string SecondsToHoursFormat(int seconds);
std::string MillisecondsToHoursFormat(float milliseconds);
std::string FormatTimer(engine::TimeSpan timeLeft);
std::string FormatTimeLeft(engine::TimeSpan timeLeft);
std::string CalculateTimeLeft(const ZARN_QOX::LifeLeft& lifeLeft);
// Seconds until a day after the stored time
int CalculateTimeLeftRetSeconds(const ZARN_QOX::LifeLeft& lifeLeft);
// The overload is chosen by the type of the stored time, so no flag is needed to tell the cases
// apart.
int CalculateTimeLeftRetSeconds(const ZARN_QOX::MemoryGameTimeData& lifeLeft);
int CalculateTimeLeftRetSeconds(const ZARN_QOX::QMTimeSpan& lifeLeft);
// Nothing is returned: the seconds arrive as the argument of onCompleted, so code that depends on
// them belongs in that function and not after the call.
void CalculateTimeLeftRetSecondsCallBack(const ZARN_QOX::QMTimeSpan& lifeLeft, engine::Entity* owner,
                                         std::function<void(int)> onCompleted);  // by the server's clock
std::string datetimeToString(engine::DateTime dateTime);
engine::DateTime stringtoDateTime(const std::string& offertime);
engine::TimeSpan CompareDateTime(int month, int day, int hours);
void StartOffer(int month, int day, int hours);
void OfferCheck();
void SetTimerForDailyPuzzle();
int GetBestTimeCompletion(int currentLevel);
bool IsConnectedToInternet();
bool IsInternetConnected();                 // asks the network and waits for it
engine::Task<bool> AskInternetConnected();  // the same question, without holding the game up
bool CheckIsCurrentIsOffline(int level);    // the level being played is built in
bool CheckIsCurrentIsOfflineSendedData(int level);
int GetBundleVersionCode();
bool CheckPuzzleUpdate(const std::string& Downloadedversion);
bool IsInLifeLeft(int value);
bool IsInTimerState(int value);
bool IsInGiveCoinsRuntime(int value);
// The text is taken by value, so the caller's own string stays as it is and the result has to be
// used. ReplaceFirstCharacter works on a copy in the same way.
std::string ChangeCharacterOfString(std::string str, int index, char c);
bool CheckCharacters(const std::string& inputString, const std::string& character);
std::string ReplaceFirstCharacter(std::string inputString, const std::string& replacementChar);
std::string ExtractIdentifier(const std::string& path);
Shared<engine::Clip> FindAnimation(engine::Animator& animator, std::string_view name);
// Hands the name back unchanged, so a texture and its sprite go by the same name.
inline std::string TextureToSprite(std::string myTexture) { return myTexture; }
void SetAlpha(Ref<engine::Group> canvasGroup, float alpha);
// 0 is silence for the first and -60 dB for the second.
void SetVolume(const std::string& audioMixer, const std::string& group, float volume);
// The value comes before the group here, while SetVolume takes the group first.
void SetVolumeUsingAudioMixer(const std::string& audioMixer, float setValue, const std::string& group);
std::string GetCurrentSceneName(int currentLevel);
std::string LocalizationFile(int level);  // where the texts of a downloaded level lie, in the data folder
void DeleteLocalizationFiles(int level);
inline void ScheduleAndroidDailyReward() {}

// Advert rules, content keys, promotion: state/UtilityClass.Adverts.cpp. No page shows an advert on its own.
inline bool CheckCanPlayInterstitialAd() { return false; }
// Like the other questions in this block it answers false at once, so a branch that waits for a
// true answer is not entered.
inline bool CheckCanPlayInterstitialAdLevelLoading() { return false; }
inline bool CheckCanPlayLevelInterstitialAd() { return false; }
inline bool isIntertitialAdsAvailable() { return false; }
inline bool isRewardedAdsAvailable() { return false; }
inline bool isRewardedIntertitialAdsAvailable() { return false; }
// The three play functions have empty bodies and return at once. They report no end of an advert,
// so game flow must not wait for one.
inline void PlayIntertitialAd() {}
inline void PlayInterstitialAdInLevel() {}
inline void PlayRewardedInterstitialAdInLevel() {}
void ResetLastAdSeenTime();
// IsLevelStillToCome looks for the folder of this key in the catalogue, so the key has to match
// what the catalogue knows.
std::string GetQMAddressableKeyForLevel(int currentLevel);
std::string GetQMLevelTextKey(int currentLevel);
std::string GetQMAddressableBundleName(int currentLevel);
std::string GetTheAddressableKeyForMiniGame(int gameIndex);
std::string GetTheAddressableKeyForLevel(int currentLevel);
std::string LevelAddressableBundleName(int currentLevel);
int FullPromotionData(int type);
void FullPromotionReset();
void CheckPromotionForEnterLevels();

// Reports of what players do: state/UtilityClass.Analytics.cpp. They never fail, and send nothing before
// UtilityData::firebaseInstantiated is 1.
std::string ReturnProgressToString(int progress);
void AnalyticsLevelStart(int levelNumber);
void AnalyticsLevelEnd(int levelNumber);
// Takes no level, unlike the overload with a number. Dropping the argument by accident still
// compiles and picks this one.
void AnalyticsLevelStart();
void AnalyticsLevelEnd();
void AnalyticsNewRelease();
void AnalyticsMoreGames();
void AnalyticsLanguage(const std::string& language);
void AnalyticsRateUs();
void AnalyticsRewardedAdOpen();
void AnalyticsRewardedBtnClicked();
void AnalyticsRewardedHuaweiAdsBtnClicked();
void AnalyticsRewardedBtnFreeSpinWheelClicked();
void AnalyticsRewardedAdKeyOpen();
void AnalyticsRewardedKeyBtnClicked();
void AnalyticsTitleShare();
// Both values are texts, so numbers have to be converted first, and swapping the two is not caught
// by the compiler.
void AnalyticsCoinsSpent(const std::string& coinCount, const std::string& level);
void AnalyticsHintCash();
void AnalyticsPlayerEntry();
void AnalyticsFullPromotion(const std::string& value);
void AnalyticsInterstitialAdSuccess();
void AnalyticsInterstitialAdRequest();
void AnalyticsInterstitialFail();
void AnalyticsRewardedAdSuccess();
void AnalyticsRewardedAd_Key_Success();
void AnalyticsRewardedInterstitialAdSuccess();
void AnalyticsRewardedInterstitialAdRequest();
void AnalyticsRewardedInterstitialFail();
void AnalyticsAdNetwork(const std::string& adnetwork);
void AnalyticsAdsCount(int value);
void AnalyticsCheatedPerson();
void AnalyticsReferralReceive();
void AnalyticsMoreGamesNews(const std::string& gameName);
void AnalyticsNewReleaseNEWS();
void AnalyticsDailyPuzzle();
void AnalyticsDailyPuzzleCompleted(int currentPuzzle);
void AnalyticsLoadCloudServer();
void AnalyticsLoadZARNServer();
void AnalyticsWalkthrough(int currentLevel);
void AnalyticsPuzzleSkip(int currentLevel, int puzzleNumber);
void AnalyticsPuzzleVideo(int currentLevel, int puzzleNumber);
// The level is a text from here to AnalyticsPuzzleMovesBuyMoves, while the skip and video reports
// above take it as a number.
void AnalyticsPuzzleOpened(const std::string& currentLevel, int puzzleNumber);
void AnalyticsPuzzleClosed(const std::string& currentLevel, int puzzleNumber);
void AnalyticsPuzzleCompleted(const std::string& currentLevel, int puzzleNumber);
void AnalyticsPuzzleTimerChallengeAccepted(const std::string& currentLevel, int puzzleNumber);
void AnalyticsPuzzleTimerChallengeDecline(const std::string& currentLevel, int puzzleNumber);
void AnalyticsPuzzleMovesBuyMovesWatchAD(const std::string& currentLevel, int puzzleNumber);
void AnalyticsPuzzleMovesBuyMovesUseCoins(const std::string& currentLevel, int puzzleNumber);
void AnalyticsPuzzleMovesBuyMoves(const std::string& currentLevel, int puzzleNumber, int movesCount);
void AnalyticsChallengeFriends();
void AnalyticsChallengeFriendsStarted();
void AnalyticsChallengeFriendsCompleted();
void AnalyticsChallengeFriendsRetry();
void AnalyticsDonate();
void AnalyticsBorrow();
void AnalyticsDifficultyBeginner();
void AnalyticsDifficultyExpert();
void AnalyticsForInstagram();
void AnalyticsForFaceBook();
void AnalyticsForWhatsAppNumber();
void AnalyticsForTwitter();
void AnalyticsForWhatsAppChannel();
void AnalyticsForMail();
void AnalyticsPromoCoinGet();
void AnalyticsForInstagramPromoCode();
void AnalyticsForWhatsappPromoCode();
void AnalyticsForTwitterPromoCode();
void AnalyticsForFacebookPromoCode();
void HintdeductionPopUpON();
void HintdeductionPopUpOFF();
void VoiceOverON();
void VoiceOverOFF();
void AnalyticsEarnedCoinPuzzleBtn();
void AnalyticsEarnedCoinPuzzleEntry(const std::string& puzzleName);
void AnalyticsEarnedCoinPuzzleExit(const std::string& puzzleName);
void FreeSpinWheelSlot(const std::string& rewardValue);
// Eight numbers of one type: the four stages come first, then the four purchases, both in the
// order coin, key, timer, life. The compiler cannot notice a swap.
void AnalyticsDailyReward(int CoinStage, int Keystage, int Timerstage, int Lifestage, int Purchasecoin,
                          int Purchasekeys, int Purchasetimer, int Purchaselife);
void AnalyticsDailyCoinAds(int ads);
void AnalyticsDailyKeyAds(int ads);
void AnalyticsDailyTimerAds(int ads);
void AnalyticsDailyLifeAds(int ads);
void AnalyticsDailyCoinFree();
void AnalyticsDailyKeyFree();
void AnalyticsDailyTimerFree();
void AnalyticsDailyLifeFree();
void AnalyticsDailyRewardCount(int value);
void AnalyticsClaimReward();
void AnalyticsReferralSharedBtn();
void AnalyticsReferralSharedBtnLevelComplete();
void ReferralShareFirstClick();
void ReferralShareFirstClickLevelComplete();
void InstallThroughReferral();
void AnalyticsReferredCount(int value);
void AddAchievementsAnalytics(int id);
void AnalyticsChapterBundleDownload(int chapter);
void AnalyticsLevelBundleDownload(int level);
void AnalyticsChapterBundleDelete(int chapter);
void AnalyticsLevelBundleDelete(int level);
// A link to another game was followed.
void FullPromotionName(const std::string& PromotionGameName);
void FullPromotionDailyRewardGiftN();
void FullPromotionDailyRewardGiftOthers();
void FullPromotionCongGiftN();
void FullPromotionCongGiftOthers();
// About a level; LevelNumber is its number in its chapter, Progress goes to 100.
void AnalyticsLevelCategoryLevelStateEventStart(int LevelCategory, int LevelNumber);
// Category and level are both plain ints, so their order has to be kept by hand in this whole
// group.
void AnalyticsLevelCategoryLevelStateEventEnd(int LevelCategory, int LevelNumber);
void AnalyticsLevelCategoryLevelCompletedEvent(int LevelCategory, int LevelNumber);
void AnalyticsLevelCategoryFirstTimeLevelCompletedEvent(int LevelCategory, int LevelNumber);
void AnalyticsLevelCategoryFirstTimeLevelCompletedEventWithDifficultyBeginner(int LevelCategory, int LevelNumber);
void AnalyticsLevelCategoryFirstTimeLevelCompletedEventWithDifficultyExpert(int LevelCategory, int LevelNumber);
void AnalyticsRating(int LevelCategory, int star);
void AnalyticsLevelCategoryLeaderboardShare(int LevelCategory, int LevelNumber);
void AnalyticsLevelGamePlayHintEvent(int LevelCategory, int LevelNumber);
void AnalyticsLevelExitToLevelsEvent(int LevelCategory, int LevelNumber, int Progress);
void AnalyticsLevelExitToHomeEvent(int LevelCategory, int LevelNumber, int Progress);
void AnalyticsLevelExitToLevelQuitEvent(int LevelCategory, int LevelNumber, int Progress);
// The gold variants add the coins as the last argument, after Progress.
void AnalyticsLevelExitToLevelsWithGoldEvent(int LevelCategory, int LevelNumber, int Progress, int goldCoin);
void AnalyticsLevelExitToHomeWithGoldEvent(int LevelCategory, int LevelNumber, int Progress, int goldCoin);
void AnalyticsLevelExitToLevelQuitWithGoldEvent(int LevelCategory, int LevelNumber, int Progress, int goldCoin);
void AnalyticsLevelPuzzleSkipEvent(int LevelCategory, int LevelNumber, int puzzleNumber);
void AnalyticsLevelPuzzleVideoEvent(int LevelCategory, int LevelNumber, int puzzleNumber);
void AnalyticsLevelPuzzlePaidHintEvent(int LevelCategory, int LevelNumber, int puzzleNumber);
void AnalyticsLevelMiniGameSkipEvent(int LevelCategory, int LevelNumber, int minigameNumber);
void AnalyticsLevelMiniGameVideoEvent(int LevelCategory, int LevelNumber, int minigameNumber);
void AnalyticsLevelMiniGamePaidHintEvent(int LevelCategory, int LevelNumber, int minigameNumber);
void AnalyticsLevelSolvingSkipEvent(int LevelCategory, int LevelNumber, int solvingNumber);
void AnalyticsLevelSolvingVideoEvent(int LevelCategory, int LevelNumber, int solvingNumber);
void AnalyticsLevelSolvingPaidHintEvent(int LevelCategory, int LevelNumber, int solvingNumber);
void AnalyticsLevelHiddenGameSkipEvent(int LevelCategory, int LevelNumber, int hiddenGameNumber);
void AnalyticsLevelHiddenGameVideoEvent(int LevelCategory, int LevelNumber, int hiddenGameNumber);
void AnalyticsLevelHiddenGamePaidHintEvent(int LevelCategory, int LevelNumber, int hiddenGameNumber);

}  // namespace UtilityClass

}  // namespace UTF
