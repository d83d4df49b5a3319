/*
 * Turns happenings in the game into analytics events, each with a name and one or two parameters,
 * and hands them to platform::Analytics. Nearly all go through Report, which joins the value into
 * one text, and then through Send; the two level events that take a number call Send directly.
 * Send drops an event while UtilityData::firebaseInstantiated is not 1, and nothing is kept here
 * to be sent later. Events about one level carry category and level in the event name, which
 * InLevel builds, and some of them are logged as well.
 */
#include "state/UtilityClass.h"

#include <sstream>

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "platform/Analytics.h"
#include "state/UtilityData.h"

// Names and values are counted elsewhere over many releases: they stay as they are, misspelt ones too.
namespace UTF::UtilityClass {

namespace {

// Shared parameter name for events that need no name of their own; changing it renames the
// parameter in each event that passes type.
constexpr const char* type = UtilityData::analytics_type;

// Exactly 1 means ready; another value holds events back just as 0 does.
bool IsReady() { return UtilityData::firebaseInstantiated == 1; }

// The single gate before the platform. Callers get no sign that an event was dropped, so game
// logic must not depend on it.
void Send(std::string event, platform::Analytics::Parameters parameters) {
  if (IsReady()) platform::Analytics::Log(std::move(event), std::move(parameters));
}

// The usual event has one parameter, whose value is put together from texts and numbers.
template <class... Parts>
void Report(std::string event, std::string parameter, Parts... value) {
  // The parts are streamed from left to right with nothing between them, so separators must be
  // among the parts. Coins "50", "_in_L" and level "3" become "50_in_L3". Numbers end up as text
  // too. The text is built even when Send then drops the event.
  std::ostringstream text;
  (text << ... << value);
  Send(std::move(event), {{std::move(parameter), text.str()}});
}

// Each pair of category and level has an event name of its own: a category named X and level 4
// give "CATEGORY_X_LEVEL_4". The action itself therefore has to be told by the parameter.
std::string InLevel(int category, int level) {
  return "CATEGORY_" + GetLevelCategoryName(category) + "_LEVEL_" + engine::ToText(level);
}

// Puts the level into the parameter name as well as the event name. Level 4, left for home at
// "41_50%", gives the parameter "LEVEL_EXIT_TO_HOME_4" with the value "LEVEL_PROGRESS_41_50%".
void ReportExit(int category, int level, const std::string& way, const std::string& progress) {
  // Send checks this too, but the check here also keeps the log free of events that were not sent.
  if (!IsReady()) return;
  const std::string event = InLevel(category, level), parameter = way + engine::ToText(level),
                    value = "LEVEL_PROGRESS_" + progress;
  Report(event, parameter, value);
  engine::Log::Info("Events :" + event);
  engine::Log::Info("EventName :" + parameter);
  engine::Log::Info("EventValue :" + value);
}

// Unlike ReportExit, this leaves the parameter name without a number; the puzzle stands in the
// value, as in "PUZZLE_NUMBER_2". The log line is written before the event is sent, and only when
// analytics is ready.
void ReportPuzzle(int category, int level, const std::string& parameter, int puzzle) {
  if (!IsReady()) return;
  const std::string event = InLevel(category, level), value = "PUZZLE_NUMBER_" + engine::ToText(puzzle);
  engine::Log::Info("Analytics Event Logged: " + event + ", " + parameter + " = " + value);
  Report(event, parameter, value);
}

}  // namespace

std::string ReturnProgressToString(int progress) {
  // Values below 0 share the top band with those above 90, so the lines below see only 0 to 90.
  if (progress < 0 || progress > 90) return "91_100%";
  // Subtracting 1 first keeps a multiple of ten in the band it closes: 20 gives 19 / 10 * 10 + 1 =
  // 11, so "11_20%", while 45 gives 41, so "41_50%". The separate case puts 0 into "1_10%"
  // together with 1 to 10.
  const int from = progress <= 10 ? 1 : (progress - 1) / 10 * 10 + 1;
  // The band from 21 is written "21-30%" with a hyphen, the others with an underscore. Making them
  // alike would split the count of that band in two.
  return engine::ToText(from) + (from == 21 ? "-" : "_") + engine::ToText(from + 9) + "%";
}

// Goes past Report because it needs two parameters and LevelNumber must stay a number. "Level"
// carries the fixed text "number".
void AnalyticsLevelStart(int levelNumber) { Send("LEVEL_START", {{"Level", "number"}, {"LevelNumber", levelNumber}}); }
void AnalyticsLevelEnd(int levelNumber) { Send("LEVEL_END", {{"Level", "number"}, {"LevelNumber", levelNumber}}); }
// Shares the event name with the overload that takes a number, but sends the parameter
// LEVEL_STARTED instead of Level and LevelNumber. Whoever counts LEVEL_START gets both kinds.
void AnalyticsLevelStart() { Report("LEVEL_START", "LEVEL_STARTED", "LEVEL_START"); }
void AnalyticsLevelEnd() { Report("LEVEL_END", "LEVEL_ENDED", "LEVEL_END"); }
void AnalyticsNewRelease() { Report("NEW_RELEASE", type, "NEW_RELEASE"); }
void AnalyticsMoreGames() { Report("MOREGAMES", type, "MOREGAMES_CLICKED"); }
void AnalyticsLanguage(const std::string& language) { Report("LANGUAGE", "LANGUAGE_SELECTED", language); }
void AnalyticsRateUs() { Report("RATE", "RATING_EVENT", "RATE"); }
void AnalyticsRewardedAdOpen() { Report("REWARDED_AD_OPEN", type, "REWARDED_AD_OPEN"); }
void AnalyticsRewardedBtnClicked() { Report("REWARDED_AD_CLICKED", type, "REWARDED_AD_CLICKED"); }
void AnalyticsRewardedHuaweiAdsBtnClicked() {
  Report("REWARDED_AD_CLICKED_HUAWEI", type, "REWARDED_AD_CLICKED_HUAWEI");
}
// Uses the same event as AnalyticsRewardedBtnClicked; only the value tells the spin wheel from the
// usual button.
void AnalyticsRewardedBtnFreeSpinWheelClicked() {
  Report("REWARDED_AD_CLICKED", type, "REWARDED_AD_CLICKED_FREE_SPIN_WHEEL");
}
void AnalyticsRewardedAdKeyOpen() { Report("REWARDED_AD_OPEN_KEY", type, "REWARDED_AD_OPEN_KEY"); }
void AnalyticsRewardedKeyBtnClicked() { Report("REWARDED_AD_CLICKED_KEY", type, "REWARDED_AD_CLICKED_KEY"); }
void AnalyticsTitleShare() { Report("TITLE_SHARE", type, "TITLE_SHARE"); }
// Both arguments are texts and go in unchecked, just as the caller wrote them.
void AnalyticsCoinsSpent(const std::string& coinCount, const std::string& level) {
  Report("COINS_SPENT", type, coinCount, "_in_L", level);
}
void AnalyticsHintCash() { Report("HINT_CASH", type, "HINT_CASH"); }
void AnalyticsPlayerEntry() { Report("APP_OPEN", type, "PLAYER_ENTRY"); }
void AnalyticsFullPromotion(const std::string& value) { Report("FULL_PROMOTION", type, value); }
void AnalyticsInterstitialAdSuccess() {
  Report("INTERSTITIAL_AD_SUCCESS", "INTERSTITIAL_AD_SUCCESS", "INTERSTITIAL_AD");
}
void AnalyticsInterstitialAdRequest() {
  Report("INTERSTITIAL_AD_REQUEST", "INTERSTITIAL_AD_REQUEST", "INTERSTITIAL_AD");
}
void AnalyticsInterstitialFail() { Report("INTERSTITIAL_AD_FAIL", "INTERSTITIAL_AD_FAIL", "INTERSTITIAL_AD"); }
// The parameter says REWARD where the event says REWARDED; both spellings are part of what is
// counted.
void AnalyticsRewardedAdSuccess() { Report("REWARDED_AD_SUCCESS", "REWARD_AD_SUCCESS", "REWARDED_AD"); }
// The value is the same as for the usual rewarded advert, so the key reward is recognised by event
// and parameter name.
void AnalyticsRewardedAd_Key_Success() { Report("REWARDED_AD_SUCCESS_KEY", "REWARD_AD_SUCCESS_KEY", "REWARDED_AD"); }
void AnalyticsRewardedInterstitialAdSuccess() {
  Report("REWARDED_INTERSTITIAL_AD_SUCCESS", "REWARDED_INTERSTITIAL_AD_SUCCESS", "REWARDED_INTERSTITIAL_AD");
}
void AnalyticsRewardedInterstitialAdRequest() {
  Report("REWARDED_INTERSTITIAL_AD_REQUEST", "REWARDED_INTERSTITIAL_AD_REQUEST", "REWARDED_INTERSTITIAL_AD");
}
void AnalyticsRewardedInterstitialFail() {
  Report("REWARDED_INTERSTITIAL_AD_FAIL", "REWARDED_INTERSTITIAL_AD_FAIL", "REWARDED_INTERSTITIAL_AD");
}
// The network's name follows a fixed prefix, so a name N is sent as "ADNETWORK_N".
void AnalyticsAdNetwork(const std::string& adnetwork) { Report("ADNETWORK", "ADNETWORK", "ADNETWORK_", adnetwork); }
void AnalyticsAdsCount(int value) { Report("ADS_WATCHED_COUNT", "ADS_WATCHED_COUNT", "ADS_WATCHED_COUNT_", value); }
void AnalyticsCheatedPerson() { Report("CHEATEDPERSON", "CHEATEDPERSON", "CHEATEDPERSON"); }
void AnalyticsReferralReceive() { Report("REFFERAL_RECEIVED", type, "REFFERAL_RECEIVED"); }
// Shares its event with AnalyticsNewReleaseNEWS but has another parameter name, which keeps game
// names apart from the fixed value sent there.
void AnalyticsMoreGamesNews(const std::string& gameName) { Report("NEW_RELEASE_NEWS", "NEW_RELEASE_NEWS", gameName); }
void AnalyticsNewReleaseNEWS() { Report("NEW_RELEASE_NEWS", type, "NEW_RELEASE_NEWS"); }
void AnalyticsDailyPuzzle() { Report("DAILY_PUZZLE", type, "DAILY_PUZZLE"); }
void AnalyticsDailyPuzzleCompleted(int currentPuzzle) {
  Report("DAILY_PUZZLE_COMPLETED", "DAILY_PUZZLE_COMPLETED", "DailyPuzzle_", currentPuzzle);
}
void AnalyticsLoadCloudServer() { Report("LOAD_CLOUD_SERVER", "LOAD_CLOUD_SERVER", "LOAD_CLOUD_SERVER"); }
void AnalyticsLoadZARNServer() { Report("LOAD_ZARN_SERVER", "LOAD_ZARN_SERVER", "LOAD_ZARN_SERVER"); }
void AnalyticsWalkthrough(int currentLevel) { Report("WALKTHROUGH_CLICKED", type, "Level_", currentLevel); }
// Nothing separates the two numbers' texts: level 3 and puzzle 2 give "Level_3Puzzle_2".
void AnalyticsPuzzleSkip(int currentLevel, int puzzleNumber) {
  Report("PUZZLE_SKIPED", type, "Level_", currentLevel, "Puzzle_", puzzleNumber);
}
void AnalyticsPuzzleVideo(int currentLevel, int puzzleNumber) {
  Report("PUZZLE_VIDEO", type, "Level_", currentLevel, "Puzzle_", puzzleNumber);
}
// The level is a text here and gets no "Level_" prefix, unlike in AnalyticsPuzzleSkip. The text
// "L3" with puzzle 2 gives "L3Puzzle_2", so a prefix or separator has to come from the caller. The
// puzzle events below that take a text level work the same way.
void AnalyticsPuzzleOpened(const std::string& currentLevel, int puzzleNumber) {
  Report("PUZZLE_OPENED", "PUZZLE_OPENED", currentLevel, "Puzzle_", puzzleNumber);
}
void AnalyticsPuzzleClosed(const std::string& currentLevel, int puzzleNumber) {
  Report("PUZZLE_CLOSED", "PUZZLE_CLOSED", currentLevel, "Puzzle_", puzzleNumber);
}
void AnalyticsPuzzleCompleted(const std::string& currentLevel, int puzzleNumber) {
  Report("PUZZLE_COMPLETED", "PUZZLE_COMPLETED", currentLevel, "Puzzle_", puzzleNumber);
}
void AnalyticsPuzzleTimerChallengeAccepted(const std::string& currentLevel, int puzzleNumber) {
  Report("PUZZLE_TIMER_CHALLENGE_ACCEPT", "PUZZLE_TIMER_CHALLENGE_ACCEPT", currentLevel, "Puzzle_", puzzleNumber);
}
void AnalyticsPuzzleTimerChallengeDecline(const std::string& currentLevel, int puzzleNumber) {
  Report("PUZZLE_TIMER_CHALLENGE_DECLINE", "PUZZLE_TIMER_CHALLENGE_DECLINE", currentLevel, "Puzzle_", puzzleNumber);
}
// Three functions share the event PUZZLE_MOVES_BUY. The parameter name tells whether an advert,
// coins or a number of moves is being reported.
void AnalyticsPuzzleMovesBuyMovesWatchAD(const std::string& currentLevel, int puzzleNumber) {
  Report("PUZZLE_MOVES_BUY", "PUZZLE_MOVES_BUY_WATCH_AD", currentLevel, "Puzzle_", puzzleNumber);
}
void AnalyticsPuzzleMovesBuyMovesUseCoins(const std::string& currentLevel, int puzzleNumber) {
  Report("PUZZLE_MOVES_BUY", "PUZZLE_MOVES_BUY_USE_COINS", currentLevel, "Puzzle_", puzzleNumber);
}
// Puzzle 2 with 5 moves on the level text "L3" gives "L3Puzzle_2MOVES_5".
void AnalyticsPuzzleMovesBuyMoves(const std::string& currentLevel, int puzzleNumber, int movesCount) {
  Report("PUZZLE_MOVES_BUY", "PUZZLE_MOVES_BUY", currentLevel, "Puzzle_", puzzleNumber, "MOVES_", movesCount);
}
void AnalyticsChallengeFriends() { Report("CHALLENGE_FRIENDS", "CHALLENGE_FRIENDS", "CHALLENGE_FRIENDS"); }
void AnalyticsChallengeFriendsStarted() {
  Report("CHALLENGE_FRIENDS_STARTED", "CHALLENGE_FRIENDS_STARTED", "CHALLENGE_FRIENDS_STARTED");
}
void AnalyticsChallengeFriendsCompleted() {
  Report("CHALLENGE_FRIENDS_COMPLETED", "CHALLENGE_FRIENDS_COMPLETED", "CHALLENGE_FRIENDS_COMPLETED");
}
void AnalyticsChallengeFriendsRetry() {
  Report("CHALLENGE_FRIENDS_RETRY", "CHALLENGE_FRIENDS_RETRY", "CHALLENGE_FRIENDS_RETRY");
}
void AnalyticsDonate() { Report("DONATE", "DONATE", "DONATE"); }
void AnalyticsBorrow() { Report("BORROW", "BORROW", "BORROW"); }
void AnalyticsDifficultyBeginner() { Report("DIFFICULTY_BEGINNER", "DIFFICULTY_BEGINNER", "DIFFICULTY_BEGINNER"); }
void AnalyticsDifficultyExpert() { Report("DIFFICULTY_EXPERT", "DIFFICULTY_EXPERT", "DIFFICULTY_EXPERT"); }
void AnalyticsForInstagram() { Report("Instagram_Clicked", type, "Instagram_Clicked"); }
void AnalyticsForFaceBook() { Report("FaceBook_Clicked", type, "FaceBook_Clicked"); }
void AnalyticsForWhatsAppNumber() { Report("WhatsApp_Number_Clicked", type, "WhatsApp_Number_Clicked"); }
void AnalyticsForTwitter() { Report("Twitter_Clicked", type, "Twitter_Clicked"); }
void AnalyticsForWhatsAppChannel() { Report("WhatsApp_Channel_Clicked", type, "WhatsApp_Channel_Clicked"); }
void AnalyticsForMail() { Report("Mail_Clicked", type, "Mail_Clicked"); }
void AnalyticsPromoCoinGet() { Report("COINS_RECEIVED_PROMO_CODE", type, "COINS_RECEIVED_PROMO_CODE"); }
void AnalyticsForInstagramPromoCode() { Report("Instagram_PromoCode", type, "Instagram_PromoCode"); }
void AnalyticsForWhatsappPromoCode() { Report("WhatsApp_PromoCode", type, "WhatsApp_PromoCode"); }
void AnalyticsForTwitterPromoCode() { Report("Twitter_PromoCode", type, "Twitter_PromoCode"); }
void AnalyticsForFacebookPromoCode() { Report("FaceBook_Promocode", type, "FaceBook_Promocode"); }
void HintdeductionPopUpON() { Report("HINT_DEDUCTION_POPUP_ON", type, "HINT_DEDUCTION_POPUP_ON"); }
void HintdeductionPopUpOFF() { Report("HINT_DEDUCTION_POPUP_OFF", type, "HINT_DEDUCTION_POPUP_OFF"); }
void VoiceOverON() { Report("VOICE_OVER_ON", type, "VOICE_OVER_ON"); }
void VoiceOverOFF() { Report("VOICE_OVER_OFF", type, "VOICE_OVER_OFF"); }
// Event and value differ by an underscore: the value is EARNEDCOINGAME_BTN, the event has none.
void AnalyticsEarnedCoinPuzzleBtn() { Report("EARNEDCOINGAMEBTN", type, "EARNEDCOINGAME_BTN"); }
// Entry and exit use the same parameter with the puzzle's name, so the event name alone tells them
// apart.
void AnalyticsEarnedCoinPuzzleEntry(const std::string& puzzleName) {
  Report("EARNEDCOINGAMEENTRY", "EARNEDCOINGAME_SELECTED", puzzleName);
}
void AnalyticsEarnedCoinPuzzleExit(const std::string& puzzleName) {
  Report("EARNEDCOINGAMEEXIT", "EARNEDCOINGAME_SELECTED", puzzleName);
}
void FreeSpinWheelSlot(const std::string& rewardValue) { Report("SPIN_WHEEL", "SPIN_WHEEL_REWARD", rewardValue); }
// Packs eight numbers into one value, first the four free stages and then the four purchases, each
// in the order coin, key, timer, life. As all eight are int, the compiler does not notice swapped
// arguments. The value starts "DAILYREWARD_CoinsFreeStage_1_KeysFreeStage_2" when the first two
// are 1 and 2.
void AnalyticsDailyReward(int CoinStage, int Keystage, int Timerstage, int Lifestage, int Purchasecoin,
                          int Purchasekeys, int Purchasetimer, int Purchaselife) {
  Report("DAILYREWARD", "DAILYREWARD", "DAILYREWARD_CoinsFreeStage_", CoinStage, "_KeysFreeStage_", Keystage,
         "_TimerFreeStage_", Timerstage, "_LifeFreeStage_", Lifestage, "_PurcahseCoin_", Purchasecoin, "_PurcahseKeys_",
         Purchasekeys, "_PurcahseTimer_", Purchasetimer, "_PurcahseLife_", Purchaselife);
}
// The number stands directly before AD: 2 gives "DAILYREWARD_COIN_2AD". The key, timer and life
// versions follow the same pattern.
void AnalyticsDailyCoinAds(int ads) { Report("DAILYREWARD", "DAILYREWARD", "DAILYREWARD_COIN_", ads, "AD"); }
void AnalyticsDailyKeyAds(int ads) { Report("DAILYREWARD", "DAILYREWARD", "DAILYREWARD_KEY_", ads, "AD"); }
void AnalyticsDailyTimerAds(int ads) { Report("DAILYREWARD", "DAILYREWARD", "DAILYREWARD_TIMER_", ads, "AD"); }
void AnalyticsDailyLifeAds(int ads) { Report("DAILYREWARD", "DAILYREWARD", "DAILYREWARD_LIFE_", ads, "AD"); }
// The free rewards share event and parameter with the advert ones above, and end in FREE where
// those have a number and AD.
void AnalyticsDailyCoinFree() { Report("DAILYREWARD", "DAILYREWARD", "DAILYREWARD_COIN_FREE"); }
void AnalyticsDailyKeyFree() { Report("DAILYREWARD", "DAILYREWARD", "DAILYREWARD_KEY_FREE"); }
void AnalyticsDailyTimerFree() { Report("DAILYREWARD", "DAILYREWARD", "DAILYREWARD_TIMER_FREE"); }
void AnalyticsDailyLifeFree() { Report("DAILYREWARD", "DAILYREWARD", "DAILYREWARD_LIFE_FREE"); }
// An event of its own, DAILY_REWARD_COUNT with underscores, so it does not mix with the
// DAILYREWARD values.
void AnalyticsDailyRewardCount(int value) {
  Report("DAILY_REWARD_COUNT", "DAILY_REWARD_COUNT", "DAILY_REWARD_COUNT_", value);
}
void AnalyticsClaimReward() { Report("REFERRAL_REWARD", "REFERRAL_REWARD", "REFERRAL_REWARD_CLAIMED"); }
// This and the next four functions share one event and one parameter; the value alone tells
// sharing, first sharing and installing apart. Whether a click was the first is for the caller to
// know, as nothing is remembered here.
void AnalyticsReferralSharedBtn() { Report("REFERRAL", "REFERRAL", "REFERRAL_SHARED"); }
void AnalyticsReferralSharedBtnLevelComplete() { Report("REFERRAL", "REFERRAL", "REFERRAL_SHARED_LEVEL_COMPLETE"); }
void ReferralShareFirstClick() { Report("REFERRAL", "REFERRAL", "REFERRAL_FIRST_SHARED"); }
void ReferralShareFirstClickLevelComplete() { Report("REFERRAL", "REFERRAL", "REFERRAL_FIRST_SHARED_LEVEL_COMPLETE"); }
void InstallThroughReferral() { Report("REFERRAL", "REFERRAL", "INSTALL_THROUGH_REFERRAL"); }
void AnalyticsReferredCount(int value) { Report("REFERRED_COUNT", "REFERRED_COUNT", "REFERRED_COUNT_", value); }
void AddAchievementsAnalytics(int id) {
  const List<std::string>& names = UtilityData::AchievementsNames();
  // The id is a position in the list of names, counted from 0. An id outside the list sends
  // nothing.
  if (names.IsIndex(id)) Report("ACHIEVEMENTS", "ACHIEVEMENTS", names[id]);
}
// Chapters and levels have separate events for download and for deletion, so the number in the
// value can mean either without confusion.
void AnalyticsChapterBundleDownload(int chapter) {
  Report("CHAPTER_DOWNLOAD", "CHAPTER_DOWNLOAD", "CHAPTER_DOWNLOAD_", chapter);
}
void AnalyticsLevelBundleDownload(int level) { Report("LEVEL_DOWNLOAD", "LEVEL_DOWNLOAD", "LEVEL_DOWNLOAD_", level); }
void AnalyticsChapterBundleDelete(int chapter) {
  Report("CHAPTER_DELETE", "CHAPTER_DELETE", "CHAPTER_DELETE_", chapter);
}
void AnalyticsLevelBundleDelete(int level) { Report("LEVEL_DELETE", "LEVEL_DELETE", "LEVEL_DELETE_", level); }

// A link to another game was followed.
void FullPromotionName(const std::string& PromotionGameName) {
  // Checked before the log line, so that a link is logged only when its event is sent too.
  if (!IsReady()) return;
  // One text serves as event name and as value, so each game gets its own event: a game named X is
  // counted as "Promotion_X".
  const std::string event = "Promotion_" + PromotionGameName;
  engine::Log::Info(event);
  Report(event, "Promotion", event);
}
void FullPromotionDailyRewardGiftN() {
  Report("DailyRewardPromotionNew", "DailyRewardPromotionNew", "DailyRewardPromotionNew");
}
void FullPromotionDailyRewardGiftOthers() {
  Report("DailyRewardPromotionOthers", "DailyRewardPromotionOthers", "DailyRewardPromotionOthers");
}
void FullPromotionCongGiftN() {
  Report("CongratulationPromotion", "CongratulationPromotion", "CongratulationPromotion");
}
void FullPromotionCongGiftOthers() {
  Report("CongratulationPromotionOthers", "CongratulationPromotionOthers", "CongratulationPromotionOthers");
}

// About a level; LevelNumber is its number in its chapter, Progress goes to 100.
void AnalyticsLevelCategoryLevelStateEventStart(int LevelCategory, int LevelNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "LEVEL_START", "LEVEL_START");
}
void AnalyticsLevelCategoryLevelStateEventEnd(int LevelCategory, int LevelNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "LEVEL_END", "LEVEL_END");
}
void AnalyticsLevelCategoryLevelCompletedEvent(int LevelCategory, int LevelNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "LEVEL_COMPLETED", "LEVEL_COMPLETED");
}
// Does not check that this is the first time; the caller decides, and this does not send
// LEVEL_COMPLETED as well.
void AnalyticsLevelCategoryFirstTimeLevelCompletedEvent(int LevelCategory, int LevelNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "LEVEL_COMPLETED_FIRST_TIME", "LEVEL_COMPLETED_FIRST_TIME");
}
// The difficulty is fixed by the function called, not read from the player's record, so the caller
// must pick between this and the expert version.
void AnalyticsLevelCategoryFirstTimeLevelCompletedEventWithDifficultyBeginner(int LevelCategory, int LevelNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "LEVEL_COMPLETED_BEGINNER", "LEVEL_COMPLETED_BEGINNER");
}
void AnalyticsLevelCategoryFirstTimeLevelCompletedEventWithDifficultyExpert(int LevelCategory, int LevelNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "LEVEL_COMPLETED_EXPERT", "LEVEL_COMPLETED_EXPERT");
}
// Names no level: the stars go into the event name, so 4 stars in a category named X give
// "CATEGORY_X_RATING_4".
void AnalyticsRating(int LevelCategory, int star) {
  Report("CATEGORY_" + GetLevelCategoryName(LevelCategory) + "_RATING_" + engine::ToText(star), "RATING", "RATING");
}
void AnalyticsLevelCategoryLeaderboardShare(int LevelCategory, int LevelNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "LEADERBOARD_SHARE", "LEADERBOARD_SHARE");
}
void AnalyticsLevelGamePlayHintEvent(int LevelCategory, int LevelNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "GAMEPLAY_HINT", "GAMEPLAY_HINT");
}
// Progress is reported as a band of ten, not as the exact number, which keeps the number of
// different values small.
void AnalyticsLevelExitToLevelsEvent(int LevelCategory, int LevelNumber, int Progress) {
  ReportExit(LevelCategory, LevelNumber, "LEVEL_EXIT_TO_LEVELS_", ReturnProgressToString(Progress));
}
void AnalyticsLevelExitToHomeEvent(int LevelCategory, int LevelNumber, int Progress) {
  ReportExit(LevelCategory, LevelNumber, "LEVEL_EXIT_TO_HOME_", ReturnProgressToString(Progress));
}
void AnalyticsLevelExitToLevelQuitEvent(int LevelCategory, int LevelNumber, int Progress) {
  ReportExit(LevelCategory, LevelNumber, "LEVEL_EXIT_LEVEL_QUIT_", ReturnProgressToString(Progress));
}
// Calls Report directly, so unlike the exit without gold it writes no log lines. Progress 45 with
// 12 coins gives "LEVEL_PROGRESS_41_50%_GOLD_COIN_12".
void AnalyticsLevelExitToLevelsWithGoldEvent(int LevelCategory, int LevelNumber, int Progress, int goldCoin) {
  Report(InLevel(LevelCategory, LevelNumber), "LEVEL_EXIT_TO_LEVELS_" + engine::ToText(LevelNumber), "LEVEL_PROGRESS_",
         ReturnProgressToString(Progress), "_GOLD_COIN_", goldCoin);
}
void AnalyticsLevelExitToHomeWithGoldEvent(int LevelCategory, int LevelNumber, int Progress, int goldCoin) {
  Report(InLevel(LevelCategory, LevelNumber), "LEVEL_EXIT_TO_HOME_" + engine::ToText(LevelNumber), "LEVEL_PROGRESS_",
         ReturnProgressToString(Progress), "_GOLD_COIN_", goldCoin);
}
// Adds the coins to the progress text and lets ReportExit do the rest. The value has the same form
// as in the two functions above, but this exit is also logged.
void AnalyticsLevelExitToLevelQuitWithGoldEvent(int LevelCategory, int LevelNumber, int Progress, int goldCoin) {
  ReportExit(LevelCategory, LevelNumber, "LEVEL_EXIT_LEVEL_QUIT_",
             ReturnProgressToString(Progress) + "_GOLD_COIN_" + engine::ToText(goldCoin));
}
void AnalyticsLevelPuzzleSkipEvent(int LevelCategory, int LevelNumber, int puzzleNumber) {
  // Written even when analytics is not ready; the line with the details comes from ReportPuzzle
  // and depends on it.
  engine::Log::Info("Analytics Event Logged:");
  ReportPuzzle(LevelCategory, LevelNumber, "PUZZLE_SKIP", puzzleNumber);
}
// Sends the same form of value as ReportPuzzle, but without a log line.
void AnalyticsLevelPuzzleVideoEvent(int LevelCategory, int LevelNumber, int puzzleNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "PUZZLE_VIDEO", "PUZZLE_NUMBER_", puzzleNumber);
}
void AnalyticsLevelPuzzlePaidHintEvent(int LevelCategory, int LevelNumber, int puzzleNumber) {
  ReportPuzzle(LevelCategory, LevelNumber, "PUZZLE_PAID_HINT", puzzleNumber);
}
// Minigames, solvings and hidden games each have their own parameter names and number prefix, so
// equal numbers of different kinds stay apart within the level's event.
void AnalyticsLevelMiniGameSkipEvent(int LevelCategory, int LevelNumber, int minigameNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "MINIGAME_SKIP", "MINIGAME_NUMBER_", minigameNumber);
}
void AnalyticsLevelMiniGameVideoEvent(int LevelCategory, int LevelNumber, int minigameNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "MINIGAME_VIDEO", "MINIGAME_NUMBER_", minigameNumber);
}
void AnalyticsLevelMiniGamePaidHintEvent(int LevelCategory, int LevelNumber, int minigameNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "MINIGAME_PAID_HINT", "MINIGAME_NUMBER_", minigameNumber);
}
void AnalyticsLevelSolvingSkipEvent(int LevelCategory, int LevelNumber, int solvingNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "SOLVING_SKIP", "SOLVING_NUMBER_", solvingNumber);
}
void AnalyticsLevelSolvingVideoEvent(int LevelCategory, int LevelNumber, int solvingNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "SOLVING_VIDEO", "SOLVING_NUMBER_", solvingNumber);
}
void AnalyticsLevelSolvingPaidHintEvent(int LevelCategory, int LevelNumber, int solvingNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "SOLVING_PAID_HINT", "SOLVING_NUMBER_", solvingNumber);
}
void AnalyticsLevelHiddenGameSkipEvent(int LevelCategory, int LevelNumber, int hiddenGameNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "HIDDEN_GAME_SKIP", "HIDDEN_GAME_NUMBER_", hiddenGameNumber);
}
void AnalyticsLevelHiddenGameVideoEvent(int LevelCategory, int LevelNumber, int hiddenGameNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "HIDDEN_GAME_VIDEO", "HIDDEN_GAME_NUMBER_", hiddenGameNumber);
}
// Differs from the skip and video versions only in the parameter; the number is passed on without
// a range check.
void AnalyticsLevelHiddenGamePaidHintEvent(int LevelCategory, int LevelNumber, int hiddenGameNumber) {
  Report(InLevel(LevelCategory, LevelNumber), "HIDDEN_GAME_PAID_HINT", "HIDDEN_GAME_NUMBER_", hiddenGameNumber);
}

}  // namespace UTF::UtilityClass
