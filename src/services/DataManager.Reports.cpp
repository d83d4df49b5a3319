/*
 * Sends usage facts as form posts to the addresses in UtilityData, and counts watched adverts.
 * Each post carries the player's country from userData, and its answer comes later to a handler.
 * Two of these handlers set a flag in gameData and ask for a save, which ends the repeats of their
 * report. The advert count has no post of its own here: it hands each milestone to UtilityClass.
 */
#include "state/DataManager.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Web.h"
#include "platform/Device.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

// Plain facts about how the game is used: installations, logins, progress and completed levels. They are sent and
// forgotten; only the first installation is told again until it has been heard.
namespace ZARN_QOX {

using engine::Log::Error;
using engine::Log::FirstLine;
using engine::Log::Info;
using UTF::UtilityData::gameName;

// Reports level 0 and progress 0, with the device's id as the player's. Until a good answer has
// come, each further call sends the same report again.
void DataManager::CheckFirstTimeUniquePlayer() {
  if (gameData.FirstCallForAnalytics) return;
  UpdateProgress(platform::Device::Id(), 0, 0, gameName, this, [this](bool success, const std::string& answer) {
    if (!success) return Error("Failed to update progress: " + answer);
    Info("Progress updated successfully: " + FirstLine(answer));
    // Set here and not when sending, so that a failed report leaves the flag false and the next
    // call tries again.
    gameData.FirstCallForAnalytics = true;
    SaveSoon();
  });
}

void DataManager::UpdateProgress(std::string playerId, int level, int progress, std::string game, engine::Entity* owner,
                                 std::function<void(bool, std::string)> callback) {
  engine::WebRequest request =
      engine::Web::Post(UTF::UtilityData::ProgressUpdateURL, {{"player_id", playerId},
                                                              {"level", engine::ToText(level)},
                                                              {"progress", engine::ToText(progress)},
                                                              {"game_name", game},
                                                              {"country", userData.PlayerCountry}});
  // The request is made in either case; without a callback its answer goes unheard.
  if (callback)
    request.Then(owner, [callback](const engine::WebAnswer& answer) {
      // The flag decides what the text is: the body of a good answer, otherwise the error.
      callback(answer.IsGood(), answer.IsGood() ? answer.body : answer.error);
    });
}

void DataManager::DailtLoginAnalytics() {
  // Both requests below share this form, so a login and an installation carry the same three
  // fields.
  const engine::Web::Form form{
      {"username", platform::Device::Id()}, {"game", gameName}, {"country", userData.PlayerCountry}};
  engine::Web::Post(UTF::UtilityData::TrackDailyLoginURL, form).Then(this, [](const engine::WebAnswer& answer) {
    answer.IsGood() ? Info("✅ Login Response: " + FirstLine(answer.body))
                    : Error("❌ Login logging failed: " + answer.error);
  });
  // The login is reported at each call, the installation only while its flag is false. It does not
  // wait for the login's answer, so either can fail without the other.
  if (gameData.FirstInstallRecord) return;
  engine::Web::Post(UTF::UtilityData::TrackInstallURL, form).Then(this, [this](const engine::WebAnswer& answer) {
    if (!answer.IsGood()) return Error("Install Track Failed: " + answer.error);
    Info("Install Tracked: " + FirstLine(answer.body));
    gameData.FirstInstallRecord = true;
    SaveSoon();
  });
}

// Keeps no record of what was sent: a failed report is logged and not repeated.
void DataManager::LogLevelActivity(std::string username, std::string gameKey, int level, std::string action) {
  const std::string& country = userData.PlayerCountry;
  Info("User : " + username);
  Info("GameKey : " + gameKey);
  Info("level : " + engine::ToText(level));
  Info("action : " + action);
  Info("country : " + country);
  engine::Web::Post(UTF::UtilityData::TrackLevelURL, {{"username", username},
                                                      {"game", gameKey},
                                                      {"level", engine::ToText(level)},
                                                      {"action", action},
                                                      {"country", country}})
      .Then(this, [](const engine::WebAnswer& answer) {
        if (answer.IsGood()) return Info("✅ Response: " + FirstLine(answer.body));
        Error("❌ Level activity failed: " + answer.error);
        Error("Response Code: " + engine::ToText(answer.status));
        Error("Response Text: " + FirstLine(answer.body));
      });
}

void DataManager::AddWatchCount() {
  ++gameData.adsWatchedCount;
  SaveGameData();
  // adsWatchedState is the number of milestones already reported. At 0 the next one is 100: the
  // 99th advert returns below, the 100th reports 100 and raises the state to 1, which makes 200
  // the next. A call passes one milestone at most, so a count that is far ahead catches up one
  // step per advert.
  const int milestone = 100 * (gameData.adsWatchedState + 1);
  if (gameData.adsWatchedCount < milestone) return;
  ++gameData.adsWatchedState;
  Info("addanalytics " + engine::ToText(milestone));
  UTF::UtilityClass::AnalyticsAdsCount(milestone);
}

void DataManager::AddCompletedLevels(int level) { gameData.CompletedLevels.Add(level); }

}  // namespace ZARN_QOX
