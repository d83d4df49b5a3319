/*
 * Holds the shared values that the rest of the state code reads: level and chapter lists, display
 * texts, settings and the current promotion. Fixed lists are built once, either at program start
 * or on the first call of their function. Settings are declared through macros that tie each
 * variable to a key. The plain lists and strings are not const, so they only give starting values
 * that running code can replace.
 */
#include "state/UtilityData.h"

#include "engine/Numbers.h"

namespace UTF::UtilityData {

// IsLevelStillToCome does not look in the content catalogue for a level listed here.
List<int> offlineLevels{901};
// GetChapterData returns the first entry with a matching category. An entry here does not change
// how levels are numbered, as GetCurrentLevelNumber names its chapters itself.
List<ChapterDataPart> partTwoChapters{
    {ZARN_QOX::QM3, 27, 50}, {ZARN_QOX::QM5, 20, 35}, {ZARN_QOX::QM18, 16, 35}, {ZARN_QOX::QM30, 11, 20}};
// All three start empty.
List<ZARN_QOX::EnumLevelCategory> earlyAccessCategory, newCategory, offWalkthroughCategory;

// The braces belong to the first list alone; the other two start empty.
List<int> allGiveCoinsRuntime{11, 6, 8, 9}, allLifeLeftSatte, allTimerState;

// A level sits at its number minus 1, so level 205 is at index 204. Levels 181 to 200 hold an
// empty text, which keeps the later ones in place.
const List<std::string>& allLeaderBoard() {
  static const List<std::string> ids = [] {
    // Read on the first call and then kept, so the settings must be ready by that time.
    const std::string prefix = platform::Settings::Text("leaderboardPrefix");
    List<std::string> made;
    for (int level = 1; level <= 219; ++level)
      made.Add(level > 180 && level <= 200 ? "" : prefix + engine::ToText(level));
    return made;
  }();
  return ids;
}

// The order of the groups fixes the index of each name. The first four take 7 + 6 + 5 + 5 = 23
// places, so "Chapter 1 1" is at 23, where CompletedAchievement starts counting for category 0.
// Moving a group would break that match.
const List<std::string>& AchievementsNames() {
  static const List<std::string> names = [] {
    constexpr struct {
      const char* title;
      int count;
    } groups[] = {{"Chapter 6 ", 7}, {"Chapter 7 ", 6}, {"Chapter 4 ", 5}, {"Chapter 5 ", 5},
                  {"Chapter 1 ", 8}, {"Chapter 2 ", 7}, {"Chapter 3 ", 5}, {"Common_Achievement_", 10}};
    List<std::string> made;
    for (const auto& group : groups)
      for (int number = 1; number <= group.count; ++number) made.Add(group.title + engine::ToText(number));
    return made;
  }();
  return names;
}

// The first 17 counts are given and zeros fill the list up to 57. The first, 8, is the size of the
// range 23 to 30.
const List<int> totalAchievementsText = [] {
  List<int> counts{8, 7, 5, 5, 5, 7, 6, 11, 12, 11, 5, 4, 5, 0, 0, 0, 4};
  while (counts.Count() < 57) counts.Add(0);
  return counts;
}();
// Kept as text to be shown as it stands. It is not filled up like its neighbours, so only indexes
// 0 to 11 exist.
const List<std::string> viewersText{"234,972", "133,633", "130,268", "121902", "79566", "362,013",
                                    "80,804",  "6,424",   "3361",    "5060",   "5295",  "2002"};
// Eleven ratings are given and "4.6" fills the rest up to 56.
const List<std::string> ratingText = [] {
  List<std::string> ratings{"4.6", "4.7", "4.7", "4.1", "4.1", "4.5", "4.3", "4.5", "4.6", "4.2", "4.5"};
  while (ratings.Count() < 56) ratings.Add("4.6");
  return ratings;
}();

// The variable's name is also its key: SETTING(apiUrl) becomes platform::Setting apiUrl("apiUrl").
// Renaming a variable therefore means renaming the key too.
#define SETTING(name) platform::Setting name(#name);
SETTING(intertitialAdIdAndroid)
SETTING(rewardedAdIdAndroid)
SETTING(rewardedAdIdKeysAndroid)
SETTING(rewardedInterstitialAdIdKeysAndroid)
SETTING(BannerAdsId)
SETTING(RewardedAdIdYandex)
SETTING(IntertitialAdIdYandex)
SETTING(IronSourceAppKey)
SETTING(TimerServerLink)
SETTING(apiUrl)
SETTING(LocalizationLevelFilePathPrimary)
SETTING(LocalizationLevelFilePathAlternative)
SETTING(RULocalizationLevelFilePathPrimary)
SETTING(RULocalizationLevelFilePathAlternative)
SETTING(CommonShaderAlternativePath)
SETTING(CommonShaderZARNPath)
SETTING(EaredCoinsPuzzleAlternativePath)
SETTING(EaredCoinsPuzzleShaderZARNPath)
SETTING(RUCommonShaderAlternativePath)
SETTING(RUCommonShaderZARNPath)
SETTING(RUEaredCoinsPuzzleAlternativePath)
SETTING(RUEaredCoinsPuzzleShaderZARNPath)
SETTING(customLoadMiniGameAlternative)
SETTING(customLoadMiniGameZARN)
SETTING(bundleURL)
SETTING(bundleURL1)
SETTING(FullPromotionBundleUrl)
SETTING(newsNewReleasePromotionNewsPageXmlAndLevelsComingSoon)
SETTING(linkForUpdatePopUp)
SETTING(ReferralLink)
SETTING(AddFriendsLink)
SETTING(ProgressUpdateURL)
SETTING(TrackLevelURL)
SETTING(TrackDailyLoginURL)
SETTING(TrackInstallURL)
SETTING(privacyPolicy)
SETTING(termsAndConditions)
SETTING(rateUsUrl)
SETTING(moreGamesUrl)
SETTING(FaceBookLinkText)
SETTING(InstagramLinkText)
SETTING(TwitterLinkText)
SETTING(WhatsAppLinkText)
SETTING(WhatsAppChannelLinkText)
SETTING(gameUrl)
SETTING(defaultPromotionImgUrl)
SETTING(newAdvancedPromotionGameName)
#undef SETTING

std::string checkNewReleaseOrBetaRelease = "2";
// Starting values, used until other code sets new names.
std::string currentGameName = "LatestGame0", CurrentNewReleaseGameName = "NewReleaseGame0",
            CurrentWithoutNewReleaseGameNameGift = "LatestGame0", currentNewAdvancedGameName = "LatestGame0";
// Until a promotion list has been read, all of them lead to the same game.
#define PROMOTED(name) platform::Setting name("gameUrl");
// The variable's name is not the key here, unlike with SETTING, so these can be renamed freely as
// far as the lookup goes.
PROMOTED(currentFullPromotionLink)
PROMOTED(currentFullPromotionLinkCongratualtionPage)
PROMOTED(CurrentNewReleaseLinkGift)
PROMOTED(CurrentWithoutNewReleaseLinkGift)
PROMOTED(currentNewAdvancedFullPromotionLink)
PROMOTED(currentNewAdvancedFullPromotionLinkCongratualtionPage)
PROMOTED(CurrentNewAdvancedNewReleaseLinkGift)
PROMOTED(CurrentNewAdvancedWithoutNewReleaseLinkGift)
#undef PROMOTED

platform::Setting key("shareKey", 16), iv("shareKey", 16);

std::string Token, jsonResponseIpApi, NotificationType;
// Only the scene name has a starting value; the puzzle name is empty at first.
std::string currentPuzzleName, miniGameSceneName = "EarnedCoins_P13_Init";

}  // namespace UTF::UtilityData
