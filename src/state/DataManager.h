#pragma once
#include <map>
#include <optional>
#include <set>

#include "engine/Names.h"
#include "engine/Task.h"
#include "state/BaseDataManager.h"
#include "state/ChatData.h"
#include "state/GameData.h"
#include "state/UserData.h"
#include "state/VersionData.h"

namespace platform {
class ContentDownload;
}

namespace ZARN_QOX {

namespace LocalizationManager {
struct LanguageData;
}
enum class NotificationRequestType : int;
struct AddFriendsShareData;
struct ChallengeFriends;
struct PlayerData;
struct ReferralData;
struct ScoresResponse;

// The player's state for the whole run: it owns the records, changes and saves them, and tells everybody. Pages read
// the records directly, levels through PlayerRecord().
//
// Its operations are grouped by area; each group's bodies lie in DataManager.<Group>.cpp in the folder of that area.
// An answer that comes later takes an owner before its code: it is dropped when the owner has gone, and comes in any
// case without one.
class DataManager : public BaseDataManager {
 public:
  static inline Ref<DataManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;
  static constexpr int Order = -900;  // before all other classes of the game

  GameData gameData;
  LevelData levelData;
  VersionData versionData;
  UserData userData;
  ChatData chatData;

  // The player's record, also in a level that runs alone.
  static GameData& PlayerRecord();

  Event<> OnDailyGiftAdWatched, OnLevelUnlocked, OnShowInLevelAd;
  // Flying goods, with their number
  Event<int> OnGoldCoinCollectEffect, OnSilverCoinCollectEffect, OnSilverKeyCollectEffect, OnKeyCollectEffect,
      OnTimerCollectEffect, OnLifeCollectEffect;
  Event<> OnHintCollectEffect, OnSkipCollectEffect, OnVideoCollectEffect;
  Event<> OnFreeSilverCoinWatchedAd, OnFreeGoldCoinWatchedAd, OnFreeKeyDoubleWatchedAd;
  Event<> OpenPromotionGames, OpenConvertPage, RewardedIntertitialAdsClosed;
  Event<bool> LeaderBoardDataFetched;
  Event<> WatchAdSpin, popUpAddtiveLevelQuit, popUpAddtiveGameQuit, popUpAdditiveRateUs;
  Event<> GiveEarnedCoinsRewardWatchAds, GiveRewardedIntertitialAds;
  Event<int> AdsBlockPanelInvoke;
  Event<> RewardedIntertitialAdsDoubleEvent, TaskAdsReward;
  Event<int> AchievementUnlocked;  // its number
  Event<> PlayerFound;             // the other players' service has told who plays here: userData has the id
  Event<> InternetSlowPopUp, NoInternetPopUp, SignInCompleted, NoAdsAvailable, ActivateCreditPage;
  Event<int, float> MiniGamesProgressUpdater;  // mini-game, 0 to 1
  Event<> MiniGamesDownloadStatusChecker;
  Event<int, bool> DownloadCompleted;  // mini-game, success
  Event<bool> OnSetGlitter;
  Event<std::string> UrlShow;  // the server that content now comes from
  // What the pop-up page tells itself
  Event<> popUpExit, showHint, showWalkthrough, showWalthroughPaid, showPuzzleVideoPaid, skipPuzzle, bgHint, promotion,
      miniGameSkip, showPuzzleEasy, showPuzzleMedium, showConfirmationLoadingCloud, showConfirmationLoadingDevice,
      showOnlinePuzzleHint, showPuzzleHint, puzzleStop, puzzleContinue, miniGameStop, miniGameContinue,
      showMiniGameSpecial, levelSkip, levelSkipPaid, solvingSkip, consentCheck, enableAdsBtn, enableAdsKeysBtn, openBtn;

  DataManager();

  // Life and start
  float startBrightness = 1;
  bool isStart = false;
  engine::DateTime appOpenDateTime;  // server time of the start
  bool GotServerTime = false;
  Ref<engine::Text> urlShowText;
  std::string testUrl;  // answers unless adverts are blocked
  void EscapeGame();
  void LoadSceneAsync(std::string sceneName,
                      int id);  // on top; 0 asks about quitting, 1 about the level, 2 for a rating
  void OnLoadComplete(int id);
  static bool IsSceneLoadedAdditively(std::string_view sceneName);
  void CheckMiniGameData() {}  // the record always has its list
  void UrlValue(std::string link);
  void SetBrightness(float /*brightness*/) {}
  void OnCreated() override;
  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnFrame() override;
  void OnDisabled() override;
  void OnFocus(bool won) override;
  void OnQuit() override;
  void OnDestroyed() override;

  // Records: state/DataManager.Records.cpp
  void SaveGameData() override;
  void SaveSoon();  // with the next save, at the latest in a second: what nobody misses when the game is killed
  void LoadGameData() override;
  void SaveLevelData();
  void LoadLevelData();
  void SaveVersionData();
  void LoadVersionData();
  void SaveUserData();
  void LoadUserData();
  void SaveChatData();
  void LoadChatData();
  void InitializeGameData();
  void InitializeLevelData();
  void InitializeVersionData();
  void InitializeUserData();
  void InitializeChatData();
  void DeleteSaveData();
  void DeleteUserData();
  void SetNewLevelData();                                  // fits the chapter map to the sizes of the chapters
  void InitializeLevelData(const ChapterFields& chapter);  // the same for one of them
  void OtherLevelData();

  // Server time: state/DataManager.Time.cpp. No time when it can't be had.
  void GetServerDateTime(std::string uri, engine::Entity* owner, std::function<void(engine::DateTime)> onCompleted);
  void GetRequest(std::string uri, engine::Entity* owner, std::function<void(engine::DateTime)> onCompleted);
  static engine::DateTime ExtractDateTime(std::string_view responseText);
  void Testdate();
  engine::Routine DateCheck();

  // Money: state/DataManager.Currency.cpp
  static inline void (*PushCloudSave)() = nullptr;  // set by the cloud save
  bool DeductGoldCoinCount(DeductGoldCoinCountID goldCoinCountID) override;
  bool DeductHintCount(DeductHintCountID hintCountID) override;
  bool DeductVideoCount(DeductVideoCountID videoCountID) override;
  bool DeductSkipCount(DeductSkipCountID skipCountID) override;
  bool DeductKeys();  // for the level that shall be opened
  bool DeductCoin();
  int GetGoldCoinCount() override { return gameData.GoldCoinCount; }
  int GetSilverCoinCount() override { return gameData.SilverCoinCount; }
  int GetHintCount() override { return gameData.HintCount; }
  int GetVideoCount() override { return gameData.VideoCount; }
  int GetSkipCount() override { return gameData.SkipCount; }
  void AddGoldCoinCount(int addGoldCoin, int delayTime) override;
  void AddStarEarnedCoinCount(int AddStarCount, int delayTime);
  void AddSilverCoinCount(int addSilverCoin, int delayTime) override;
  void AddSilverKeyCount(int addSilverKey, int delayTime) override;
  void AddHintCount(int addHint, int delayTime) override;
  void AddSkipCount(int addSkip, int delayTime) override;
  void AddVideoCount(int addVideo, int delayTime) override;
  void AddKeyCount(int addKey, int delayTime);
  void AddTimerCount(int addTimer, int delayTime);
  void AddLifeCount(int addLife, int delayTime);
  void RemoveGoldCoinCount(int removeGoldCoin, int delayTime) override;
  void RemoveSilverCoinCount(int removeSilverCoin, int delayTime) override;
  void RemoveSilverKeyCount(int removeSilverKey, int delayTime) override;
  void RemoveHintCount(int removeHint, int delayTime) override;
  void RemoveSkipCount(int removeSkip, int delayTime) override;
  void RemoveVideoCount(int removeVideo, int delayTime) override;
  void InvokeUIUpdate() { OnUIUpdate.Raise(); }
  void InvokeOnGoldCoinCollect(int GoldCoinCount) { OnGoldCoinCollectEffect.Raise(GoldCoinCount); }
  void InvokeOnKeyCollect(int KeyCount) { OnKeyCollectEffect.Raise(KeyCount); }
  void InvokeOnSilverCoinCollect(int SilverCoinCount) { OnSilverCoinCollectEffect.Raise(SilverCoinCount); }
  void InvokeOnTimerCollect(int TimerCount) { OnTimerCollectEffect.Raise(TimerCount); }
  void InvokeOnLifeCollect(int LifeCount) { OnLifeCollectEffect.Raise(LifeCount); }
  void InvokeOnHintCollect() { OnHintCollectEffect.Raise(); }
  void InvokeOnSkipCollect() { OnSkipCollectEffect.Raise(); }
  void InvokeOnVideoCollect() { OnVideoCollectEffect.Raise(); }
  // An advert was watched to its end.
  void OnHintAdWatched();
  void OnSkipAdWatched();
  void OnVideoAdWatched();
  void OnKeyAdWatched();
  void OnGoldCoinAdWatched();
  void OnSilverCoinAdWatched();
  void OnKeyDoubleAdWatched();
  void OnWatchAdNeedSkipCount(int index);

  // Progress: state/DataManager.Progress.cpp. Levels are global numbers.
  void EnableLevel();
  bool CheckIsLevelAdded(int level);  // true: not yet released
  bool CheckIsLevelAddedChallenge(int level);
  void SetCurrentLevelOnOpen(int level);
  void UpdateLevelStateOnComplete();
  void OnHintUsed();
  void OnCoinUsed(int addCoinUsed);
  bool HandleLevelActions(int levelCount);
  void CountStars();                 // puts the player's total right; the next save writes it
  void KeepGoldOfLevel(int amount);  // for help used in the current level: it waits until it is collected
  void PayGoldOfLevel();
  void KeepStarsOfGame(int amount);  // of a mini-game that is won: they wait likewise
  void PayStarsOfGame();
  void CheckFirstTimeChapterEntry() {}  // the record always has its flags
  void SetFirstTaskShown(int currentLevel);
  bool GetIsFirstTaskAlreadyShownTask(int currentLevel);  // true: not yet shown
  void ResetFirstTaskShown(int currentLevel);
  void SetRatingString();
  void CategoryRateUsShown(int category);
  bool IsCategoryRateUsShown(int category);
  void SetChapterRatingData(int starCount);
  Shared<RatingData> GetRatingByChapter(int chapter);

  // Statistics: state/DataManager.Statistics.cpp
  int GetTotalLevelsCount();
  int GetTotalLevelsCompleted();
  int GetTotalLevelsCompleted(const LevelData& Ld);
  int GetTotalLevelsCompletedOnyEscapeGame();
  int GetLevelCompletedScrewGame();
  int GetLevelCompletedFruitsGame();
  int GetLevelCompletedEyesBlasterGame();
  int GetLevelCompletedHexaGame();
  int GetLevelCompletedCarGame();
  int GetLevelCompletedDotGame();
  int GetLevelCompletedBubbleShooterGame();
  int GetLevelCompletedTileMatchGame();
  int GetLevelCompletedTapToBlastGame();
  int GetLevelCompletedBusTrafficGame();
  int TotalLevelScrewGame() { return 150; }
  int TotalLevelFruitGame() { return 30; }
  int TotalHexaGame() { return 240; }
  int TotalCarGame() { return 200; }
  int TotalEyesGame() { return 50; }
  int TotalDotGame() { return 1550; }
  int TotalBubbleShooterGame() { return 99; }
  int TotalTileMatchrGame() { return 1000; }
  int TotalTapToBlastGame() { return 600; }
  int TotalBusTrafficGame() { return 100; }
  void SetLevelCompletedScrewMiniGame(int index);
  void SetLevelCompletedCarMiniGame(int index);
  void SetLevelCompletedHexaMiniGame(int index);
  void SetLevelCompletedEyesMiniGame(int index);
  void SetLevelCompletedFruitMiniGame(int index);
  void SetLevelCompletedDotGame(int index);
  void SetLevelCompletedBubbleShooterGame(int index);
  void SetLevelCompletedTileMatchMiniGame(int index);
  void SetLevelCompletedTapToBlastGame(int index);
  void SetLevelCompletedBusTrafficGame(int index);
  void CheckAchievementData() {}  // the record always has it

  // Days and rewards: state/DataManager.Rewards.cpp
  void CheckFreeSpinWheel(engine::DateTime ServerAppOpenDateTime);
  void FailedCheckFreeSpinWheel();
  void OnSpinCountOver();
  void OnFreeSpinTimerOver(engine::Entity* owner, std::function<void(bool)> action);
  void GiveSpinWheelReward();
  void CheckDailyGift(engine::DateTime serverAppOpenTime);
  void DailyGiftPurchaseCoin();
  void DailyGiftPurchaseKey();
  void DailyGiftPurchaseTimer1();
  void DailyGiftPurchaseLife();
  void DailyGiftPurchaseTimer2();
  void CheckOffer1(QMTimeSpanOneDayOffer& offer);
  void OnClaimDifficultPackBeginner();
  void OnClaimDifficultPanelExpert();
  void PurchaseOffer1Free();
  void PurchaseOffer5Free();
  void OnPackOfferOver();
  void PiggyBankFreeRewardCollect(int id);
  void CheckPurchaseTimerEasyP1(MemoryGameTimeData& memoryGameTimeData);
  void CheckMoveGameLifeLeft(LifeLeft& lifeLeft);
  void SetBehaviourPurchaseVariables() {}  // the record always has them
  void AddBehaviourOfferPurchaseCoin(int coin);
  void RemoveBehaviourOfferPurchaseCoin(int coin);
  void AddBehaviourOfferPurchaseKey(int key);
  static bool IsCheated(const QMCommonTimeSpan& saveTimeData, const QMCommonTimeSpan& currentTime);
  void CheckSpinWheelIsCheated();

  // Settings: state/DataManager.Settings.cpp
  bool GetIsFreeForNow() override { return gameData.IsFreeForNow; }
  float GetMusicVolume() override { return gameData.MusicVolume; }
  void SetMusicAudioVolume(float newMusicVolume) override;
  float GetSFXVolume() override { return gameData.SFXVolume; }
  void SetSFXAudioVolume(float newSFXVolume) override;
  void LoadMusicGroupVolume();
  void EnableMusic();
  void DisableMusic();
  bool GetIsVoiceOverOn() override { return gameData.IsVoiceOverOn; }
  void SetIsVoiceOverOn(bool Value) override;
  bool GetNeedHintConfirmation() override { return gameData.NeedHintConfirmation; }
  void SetNeedHintConfirmation(bool Value) override;
  int GetCurrentLevel() override { return gameData.CurrentLevel; }
  void SetCurrentLevel(int currentLevel) override;
  int GetCurrentLanguageIndex() { return gameData.currentLanguage; }
  void PassGame();
  void ResumeGame();
  void CheckIfAppIdForRateUs() {}

  // Glitter: level/views/DataManager.Glitter.cpp
  void ChangeGlitter(bool value);

  // Common texts: content/DataManager.Texts.cpp
  void LoadLocalizationFromResources(std::string languageCode);  // done on return
  engine::Routine LoadDictionaryContainerClearAndLoad(std::string bundleURL, std::string fileName, int currentLanguage);
  void localize();
  void ContainerLocalzie();
  void SaveToScriptableObject(const LocalizationManager::LanguageData& languageData, std::string fileName);

  // Downloaded content: content/DataManager.Cache.cpp
  static Shared<platform::ContentDownload> downloadDependenciesAddressables;  // the one that is running
  void SetUpRussian();
  void CheckVersionUpdate();
  void ClearAllOldBundle();
  void CheckNewVariable() {}  // the record always has it
  static void SetAddressableLoadMethod();
  static void ChangeAddressableLoadMethod(bool bUseAlternateServer);
  static void ChangeAddressableCommonLoadMethod(bool bUseAlternateServer);
  static void ChangeAddressableEarndedCoinsLoadMethod(bool bUseAlternateServer);
  // From where a file of the content catalogue is fetched
  static std::string UseZARNServerURL(const std::string& internalId, bool isBundle);
  static std::string UseAlternateServerURL(const std::string& internalId, bool isBundle);
  static std::string UseZARNServerCommonURL(const std::string& internalId, bool isBundle);
  static std::string UseAlternativeServerCommonURL(const std::string& internalId, bool isBundle);
  static std::string UseZARNServerEarnedCoinsURL(const std::string& internalId, bool isBundle);
  static std::string UseAlternativeServerEarnedCoinsURL(const std::string& internalId, bool isBundle);
  void AddLevelFolderName(int level, std::string folderName);
  void AddDeleteFolderData(int level, std::string folderName);
  std::string RetrieveDeleteFolderData(int level);
  void RemoveDeleteFolderData(int level);
  void DeleteFiles(int level);
  void DeleteCommonBundle();
  void AddTextFolderName(int /*level*/, std::string /*folderName*/) {}
  void RemoveTextFolderName(int /*level*/) {}
  std::string GetTextFolderName(int /*level*/) { return ""; }
  std::string RecentAddedFiles(std::string parentDirectory);

  // Mini-games: content/DataManager.MiniGames.cpp
  Ref<Object> MiniGameLoading;
  std::set<std::string> downloadingBundles;
  std::map<int, Shared<platform::ContentDownload>> activeDownloads;  // by mini-game
  void DeleteCustomGamesFolder();
  void OnSceneLoaded(std::string /*name*/) {}
  void DownloadCustomGamesAssetBundle(std::string bundleName, int gameIndex);
  engine::Routine DownloadAssetBundle(std::string primaryUrl, std::string backupUrl, int gameIndex,
                                      std::string savePath, std::function<void(bool)> callback);
  engine::Routine TryDownloadAssetBundle(std::string url, std::string tempPath, int gameIndex,
                                         std::function<void(bool)> callback);
  void DownloadSpecificLevel(int level);
  bool IsDownloading(int level) { return activeDownloads.contains(level); }
  engine::Routine DownloadSingleMiniGameWithRetry(int level);
  void SetPortrait();
  void SetLandscape();
  void EnableMiniGameLoading();
  void DisbleMiniGameLoading();
  void OffScrewGameListener() {}

  // Promotion of other games: content/DataManager.Promotion.cpp
  std::string promoImg, promoImgPoster, image1, appStore;
  List<Ref<engine::Picture>> appStoreImgChanger;
  Ref<Object> canvasObj, canvasObjCongartulation, ParentCanvasObj;
  Ref<engine::Button> redirectLink, redirectLinkCongratulations, CloseBtn, CloseBtnCongratulations;
  Ref<engine::Picture> GamePauseFullPromotionImg;
  Ref<engine::Text> gameTypeText;
  List<std::string> latestGame, newReleaseGame, recommendedGame, trendingGame;                  // links
  List<std::string> latestGameName, newReleaseGameName, recommendedGameName, trendingGameName;  // in the same order
  List<std::string> locaticationGameText;  // text keys of the four lists
  std::string bundleDirectory, localSpriteBundlePath;
  void RedirectLink();
  void RedirectLinkCongratulations();
  void CloseGamePause();
  void CloseGamePauseCongratulations();
  void CallIfGamePaused();
  void CheckPromotion();
  engine::Routine DownloadXML();
  void ParseXML(const std::string& xmlText);
  void LoadSavedImage(std::string fileName, std::string link, engine::Entity* owner,
                      std::function<void(std::string picture)> onTextureLoaded);
  engine::Routine LoadImage(std::string link, std::function<void(bool, std::string picture)> callback);
  engine::Routine LoadImageFromFile(std::string filePath, std::function<void(std::string picture)> onTextureLoaded);
  void SaveImage(std::string picture, std::string fileName);
  void StartAppStoreChanges();
  void MusicOn();
  void MusicOff();
  void OpenScene();
  void SetVolumeUsingAudioMixer(std::string audioMixer, float setValue, std::string group);
  void UpdateDownloadedFullPromotionImage(Ref<engine::Picture> image, engine::Entity* owner,
                                          std::function<void(bool)> onComplete);
  void UpdateDownloadedFullPromotionImageWithoutNewRelease(Ref<engine::Picture> image, engine::Entity* owner,
                                                           std::function<void(bool)> onComplete);
  void UpdateDownloadedFullPromotionImageOnlyNewRelease(Ref<engine::Picture> image, engine::Entity* owner,
                                                        std::function<void(bool)> onComplete);
  void UpdatePromotionGeneral();
  void UpdateWithOutNewRelease(int currentType);
  void UpdateNewRelease(int currentType);

  // Scores: completion/DataManager.Scores.cpp
  void AddScore(int score, std::string leaderboardId, engine::Entity* owner, std::function<void()> callback);
  engine::Task<Shared<ScoresResponse>> GetScoresPlayers(std::string leaderboardId);  // none when it failed
  engine::Task<Shared<PlayerData>> GetPlayerScore(std::string leaderboardId);
  engine::Task<Shared<ScoresResponse>> AnonymousSignInGetScore(std::string leaderboardId);
  std::string GetLeaderboardID();  // of the current chapter; the level's number follows
  void StartSignIn();
  void ProcessAuthentication(bool success);
  void ServerCodeCallBack(engine::Entity* owner, std::function<void(bool)> complete);
  engine::Task<void> SignInWithPlatformGamesAsync(std::string authCode);
  // A new code of the player's account, by which other services know the player; false when it gives none.
  static engine::Task<bool> FetchAccessCode();
  static engine::Task<bool> SignInWithAccessCode();  // with a new one
  engine::Task<void> LinkWithPlatformGamesAsync(std::string authCode);
  // On other devices the boards know players without a name.
  engine::Task<void> AuthenticateWithIosSocialAsync(Ref<engine::Entity> owner, std::function<void(bool)> callback);
  engine::Task<void> SignInToCoreWithIosSocialAnonymous(Ref<engine::Entity> owner, std::function<void(bool)> callback);

  // Friends and challenges: social/DataManager.Friends.cpp
  Ref<Object> notifyObj;
  void AddChallengeToDB(std::string playerID, Shared<ChallengeFriends> challenge);
  void UpdateChallengeStatus(std::string playerID, Shared<ChallengeFriends> challenge);
  void UpdatePlayerChallengeClaimCount(std::string OtherPlayerID);
  void OnChallengeLeftAsync();
  void DoOpenSteps();  // what the last run has left to be done outside
  void SendNotification(std::string ReceiverPlayerID, NotificationRequestType requestType);
  void SendNotification(std::string ReceiverPlayerID, NotificationRequestType requestType, std::string TargetName);
  // False when the service hasn't answered.
  engine::Task<bool> AcceptFriendRequestToDB(std::string OtherPlayerID, std::string myPlayerId);
  void CheckQMUserProfile();
  void GetFriendsListFromDB();
  void GetFriendsData(List<std::string>& friendIDs, List<std::string>& friendNames, List<int>& friendAvatars);
  void TurnOffNotify();

  // Region and connection: services/DataManager.Region.cpp
  void CheckIfPlayerIsInRussia(engine::Entity* owner, std::function<void(bool)> callback);
  void GetPlayerLocation();
  bool IsInRussia();  // by the device's time zone
  void CheckAdBlocker();
  void CheckInternetSpeedGood(engine::Entity* owner, std::function<void(bool)> callback);

  // Reports: services/DataManager.Reports.cpp
  void CheckFirstTimeUniquePlayer();
  void DailtLoginAnalytics();
  void UpdateProgress(std::string playerId, int level, int progress, std::string gameName,
                      engine::Entity* owner = nullptr, std::function<void(bool, std::string)> callback = nullptr);
  void LogLevelActivity(std::string username, std::string gameKey, int level, std::string action);
  void AddWatchCount();
  void AddCompletedLevels(int level);

  // Links and invitations: social/DataManager.Links.cpp
  void Instance_LinkActivated(std::string link);
  void ReferralIOSCheck();
  void AddFriendInDB(std::string otherPlayerId);
  static std::string ExtractReferralCode(const std::string& url);
  static std::string ExtractReferralCodeAddFriends(const std::string& url);
  static std::string EncryptString(const std::string& text, const std::string& key, const std::string& iv);
  static std::optional<std::string> DecryptString(const std::string& token, const std::string& key,
                                                  const std::string& iv);
  static Shared<ReferralData> DecryptToken(const std::string& token);  // none when it is not one
  static Shared<AddFriendsShareData> DecryptTokenAddFriends(const std::string& token);

  // Credits page
  bool IsCreditPageActivated = false;  // its scene is loaded

  FIELDS(startBrightness, urlShowText, MiniGameLoading, promoImg, promoImgPoster, image1, appStore, appStoreImgChanger,
         canvasObj, canvasObjCongartulation, ParentCanvasObj, redirectLink, redirectLinkCongratulations, CloseBtn,
         CloseBtnCongratulations, GamePauseFullPromotionImg, gameTypeText, notifyObj)
  OPTIONAL(urlShowText, MiniGameLoading, canvasObj, canvasObjCongartulation, ParentCanvasObj, redirectLink,
           redirectLinkCongratulations, CloseBtn, CloseBtnCongratulations, GamePauseFullPromotionImg, gameTypeText,
           notifyObj)
  OPERATIONS(RedirectLink, RedirectLinkCongratulations, CloseGamePause, CloseGamePauseCongratulations,
             CheckQMUserProfile, TurnOffNotify)

 private:
  void PreparePromotionImages();
  engine::Routine StartUp();
  void BeginFirstStart();
  void AskForServerTime();
  void UseServerTime(engine::DateTime time);
  void UseRegion(bool isInRussia);
  void MarkHelpAsPaid(int level);
  void SaveAndShow(int delayTime);
  void Remove(int& count, int amount);
  bool EndFreeSpinCountdown(engine::DateTime serverTime);  // true: the spins were refilled
  void BeginFreePack(bool& packType, float seconds);
};

}  // namespace ZARN_QOX
