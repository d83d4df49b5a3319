/*
 * Runs the manager's life from loading to the last save, and opens its pop-up scenes. OnCreated
 * loads the records and pays what the last run left open; OnFirstFrame then starts StartUp, whose
 * steps rely on those records. The server's time and the region arrive later, through
 * UseServerTime and UseRegion. Pop-ups go from EscapeGame through LoadSceneAsync to
 * OnLoadComplete, which tells the listeners which one to show.
 */
#include "state/DataManager.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "engine/Scenes.h"
#include "engine/Text.h"
#include "platform/Device.h"
#include "platform/Links.h"
#include "state/LocalizationManager.h"
#include "state/SaveLater.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::DataManager)

namespace ZARN_QOX {

using engine::Log::Info;
using platform::Device::Brightness;
namespace UtilityData = UTF::UtilityData;

DataManager::DataManager() {
  const struct {
    const char* name;
    int count;
    List<std::string>&names, &links;
  } lists[] = {{"LatestGame", 16, latestGameName, latestGame},
               {"NewReleaseGame", 5, newReleaseGameName, newReleaseGame},
               {"RecommendedGame", 23, recommendedGameName, recommendedGame},
               {"TrendingGame", 28, trendingGameName, trendingGame}};
  for (const auto& list : lists)
    for (int i = 0; i < list.count; ++i) {
      // Names run from LatestGame0 to LatestGame15, and a link is the game address, a slash and
      // the name, so both lists share their indexes.
      const std::string& name = list.names.Add(list.name + engine::ToText(i));
      list.links.Add(UTF::UtilityData::gameUrl + "/" + name);
    }
  locaticationGameText = {"QM_C_B400", "QM_C_B401", "QM_C_B402", "QM_C_B403"};
}

// Without a manager all callers share one record, made on the first call, and changes to it aren't
// saved here. Ask again instead of keeping the reference, as a manager created later brings its
// own record.
GameData& DataManager::PlayerRecord() {
  if (DataManager* manager = Instance.Get()) return manager->gameData;
  // A level that runs alone
  static GameData own = [] {
    GameData record;
    record.CurrentLevelCategory = QM46;
    record.CurrentLevel = 901;
    return record;
  }();
  return own;
}

void DataManager::OnCreated() {
  testUrl = platform::Settings::Text("testUrl");
  LoadGameData();
  LoadLevelData();
  // Needs both records above: the stars of the map are added to the earned ones in gameData. The
  // payments below need both as well, since paying coins also marks the level on the map.
  CountStars();
  PayGoldOfLevel();
  PayStarsOfGame();
  LoadVersionData();
  LoadUserData();
  LoadChatData();
  PreparePromotionImages();
}

void DataManager::PreparePromotionImages() {
  bundleDirectory = "CustomSprites";
  localSpriteBundlePath = bundleDirectory + "/fullpromotionImages";
  if (!engine::Files::Exists(bundleDirectory) && engine::Files::MakeFolder(bundleDirectory))
    Info("Created directory: " + engine::Files::Folder() + "/" + bundleDirectory);
  // Pictures that an older version has left are thrown away once.
  if (!versionData.IsCurrentFullpromotion && engine::Files::Exists(localSpriteBundlePath)) {
    versionData.IsCurrentFullpromotion = true;
    // The flag is saved before the file is deleted, so a deletion that fails isn't tried again.
    SaveVersionData();
    engine::Files::Delete(localSpriteBundlePath);
  }
  if (redirectLink) redirectLink->click.Add(this, &DataManager::RedirectLink);
  if (redirectLinkCongratulations)
    redirectLinkCongratulations->click.Add(this, &DataManager::RedirectLinkCongratulations);
  if (CloseBtn) CloseBtn->click.Add(this, &DataManager::CloseGamePause);
  if (CloseBtnCongratulations) CloseBtnCongratulations->click.Add(this, &DataManager::CloseGamePauseCongratulations);
}

void DataManager::OnEnabled() {
  engine::Scenes::OnLoaded.Add(this, &DataManager::OnSceneLoaded);
  UrlShow.Add(this, &DataManager::UrlValue);
  platform::Links::OnOpened.Add(this, &DataManager::Instance_LinkActivated);
}
// Must mirror OnEnabled, or a disabled manager would still be called, and enabling it again could
// add a listener twice.
void DataManager::OnDisabled() {
  engine::Scenes::OnLoaded.Remove(this, &DataManager::OnSceneLoaded);
  UrlShow.Remove(this, &DataManager::UrlValue);
  platform::Links::OnOpened.Remove(this, &DataManager::Instance_LinkActivated);
}

void DataManager::OnFirstFrame() { Start(StartUp()); }

engine::Routine DataManager::StartUp() {
  co_await engine::EndOfFrame();
  // Each step stands alone: one that fails must not cost the player the chapter or the texts.
  const auto step = [this](const char* name, auto&& code) {
    // While this lives, saves of the game data are put off to the end of the frame, so a step that
    // saves several times costs one write.
    const SaveLater together;
    engine::Guarded(this, name, code);
  };
  step("SetNewLevelData", [this] { SetNewLevelData(); });
  step("CheckVersionUpdate", [this] { CheckVersionUpdate(); });
  step("CheckPurchaseTimerEasyP1", [this] { CheckPurchaseTimerEasyP1(gameData.easyMemoryGameTimeData); });
  step("CheckMoveGameLifeLeft", [this] { CheckMoveGameLifeLeft(gameData.lifeLeftBallShooterGame); });
  step("LoadMusicGroupVolume", [this] { LoadMusicGroupVolume(); });
  CheckAchievementData();
  step("BeginFirstStart", [this] { BeginFirstStart(); });
  step("CurrentLevelCategory", [this] {
    // The category comes from the shared state, not from the saved record, and replaces what was
    // loaded.
    gameData.CurrentLevelCategory = static_cast<EnumLevelCategory>(UtilityData::CurrentCategory);
    SaveGameData();
  });
  step("CheckOffer1", [this] { CheckOffer1(gameData.offer1TimeSpan); });
  CheckNewVariable();
  SetBehaviourPurchaseVariables();
  CheckIfAppIdForRateUs();
  CheckFirstTimeChapterEntry();
  CheckMiniGameData();
  step("ReferralIOSCheck", [this] { ReferralIOSCheck(); });
  step("AskForServerTime", [this] { AskForServerTime(); });
  step("CheckIfPlayerIsInRussia", [this] { CheckIfPlayerIsInRussia(this, [this](bool is) { UseRegion(is); }); });
  step("DoOpenSteps", [this] { DoOpenSteps(); });
  step("CheckAdBlocker", [this] { CheckAdBlocker(); });
  step("SetRatingString", [this] { SetRatingString(); });
  // Covers a region already known by now; UseRegion does the same when the answer comes later.
  if (UtilityData::isInRussia) SetUpRussian();
  co_await engine::NextFrame();
  // The first labels have looked for their texts before these were there.
  LocalizationManager::Language(gameData.currentLang);
}

void DataManager::BeginFirstStart() {
  const int languages = LocalizationManager::GetLanguageList().Count();
  // A saved language outside the list is treated like a first start: with 10 languages, 11 becomes
  // 1, English.
  if (gameData.IsOldUsers && gameData.currentLanguage >= 1 && gameData.currentLanguage <= languages) return;
  gameData.currentLanguage = 1;
  gameData.currentLang = "ENGLISH";
  gameData.IsOldUsers = true;
  LoadLocalizationFromResources("1");
}

void DataManager::AskForServerTime() {
  const std::string address = UtilityData::TimerServerLink + engine::DateTime::Now().Write();
  Info(address);
  GetServerDateTime(address, this, [this](engine::DateTime time) { UseServerTime(time); });
}

void DataManager::UseServerTime(engine::DateTime time) {
  const SaveLater together;
  if (time.IsNone()) {
    FailedCheckFreeSpinWheel();
    return Info("Failed to get valid DateTime.");
  }
  appOpenDateTime = time;
  // Must be set before CheckFreeSpinWheel, which returns early without it.
  GotServerTime = true;
  CheckFreeSpinWheel(time);
  CheckDailyGift(time);
  Info("Received DateTime: " + time.Write("yyyy-MM-dd HH:mm:ss"));
}

void DataManager::UseRegion(bool isThere) {
  const SaveLater together;
  DailtLoginAnalytics();
  CheckFirstTimeUniquePlayer();
  Info(isThere ? "Player is in Russia." : "Player is NOT in Russia.");
  // Either test is enough: the answer that came in or the manager's own check.
  gameData.isInRussia = isThere || IsInRussia();
  if (gameData.isInRussia) {
    UtilityData::isInRussia = true;
    SetUpRussian();
  }
  SaveGameData();
}

void DataManager::OnFrame() {
  if (platform::Device::IsLandscape() && engine::Pointer::WasBackPressed()) EscapeGame();
}

void DataManager::EscapeGame() {
  // The pop-up isn't opened over the animation page or a second time over itself.
  if (engine::Scenes::Active().name == UtilityData::QoxAnimationPage ||
      IsSceneLoadedAdditively(UtilityData::popSceneName))
    return;
  // Inside a level that has finished loading, 1 asks to leave the level; otherwise 0 asks to leave
  // the game.
  LoadSceneAsync(UtilityData::popSceneName, !UtilityData::isLoading && gameData.isPlayerInLevel == 1 ? 1 : 0);
}

void DataManager::LoadSceneAsync(std::string sceneName, int id) {
  // Two may ask in one frame: the player who wants to leave, and a level that wants a rating.
  static std::string loading;
  if (loading == sceneName) return;
  loading = sceneName;
  engine::Scenes::Add(sceneName).OnDone().Add(this, [this, id](bool isThere) {
    // Cleared after a failed load too, or the same scene could not be asked for again.
    loading.clear();
    if (isThere) OnLoadComplete(id);
  });
}

void DataManager::OnLoadComplete(int id) {
  if (id == 0) popUpAddtiveGameQuit.Raise();
  if (id == 1) popUpAddtiveLevelQuit.Raise();
  if (id == 2) popUpAdditiveRateUs.Raise();
}

bool DataManager::IsSceneLoadedAdditively(std::string_view sceneName) { return engine::Scenes::IsLoaded(sceneName); }

void DataManager::UrlValue(std::string link) {
  if (urlShowText) urlShowText->Write(link);
}

void DataManager::OnFocus(bool won) {
  if (!won) return;
  Info("focus :" + engine::ToText(Brightness()));
  // Stays true once the brightness has differed, even if it later returns to the starting value.
  if (startBrightness != Brightness()) isStart = true;
  if (isStart) Info("SCREEN BRIGHTNESS : " + engine::ToText(Brightness()));
}

void DataManager::OnQuit() {
  const SaveLater together;
  // EscapeGame reads this, so a value left at 1 would offer to leave a level at the next start.
  gameData.isPlayerInLevel = 0;
  gameData.ischeckUpdate = false;
  gameData.linkText = UtilityData::defaultPromotionImgUrl;
  gameData.RewardedAdID = 0;
  gameData.lastLevelCompletedTime = 0;
  UtilityData::newDownload = 0;
  UtilityData::isStart = false;
  UtilityData::IsAdShown = false;
  UtilityData::ONE_TIME_BEHAVIOUR_SHOW = 0;
  UtilityData::ONE_TIME_SHOW_DAILY_OFFER_CHECK = false;
  UtilityData::LoginShowPopUp = false;
  UtilityData::LeaderboardTesting = false;
  UtilityData::onTimeShowInviteFriends = false;
  UtilityData::SetPortrait = false;
  UtilityData::jsonResponseIpApi.clear();
  // Put off to the end of the frame by the SaveLater above; OnDestroyed writes it if that frame
  // doesn't end.
  SaveGameData();
}

void DataManager::OnDestroyed() {
  UtilityData::isStart = false;
  SaveGameData();
  // Writes a save that is still waiting, since the callback at the end of the frame needs a
  // manager. If the line above has already written, nothing is due.
  SaveLater::Now();
}

}  // namespace ZARN_QOX
