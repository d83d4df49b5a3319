/*
 * Finds the player's country by a web request or by the time zone, and tests whether adverts can
 * be reached and how fast the connection answers. The results go into UtilityData, the saved user
 * data or the caller's callback.
 */
#include "state/DataManager.h"

#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Time.h"
#include "engine/Web.h"
#include "platform/Device.h"
#include "platform/Settings.h"
#include "state/UtilityData.h"

// Where the player is, and what the network lets through.
namespace ZARN_QOX {

using engine::WebAnswer;

namespace {

// Whether an answer names a country, and all places as places can be named.
bool IsPlace(const engine::Json& answer) {
  // Keeps overlong texts out of the saved data.
  constexpr size_t longest = 200;
  for (const char* part : {"country", "regionName", "city"})
    if (answer[part].Text().size() > longest) return false;
  return !answer["country"].Text().empty();
}

}  // namespace

void DataManager::CheckIfPlayerIsInRussia(engine::Entity* owner, std::function<void(bool)> callback) {
  // Two listeners: an answer that can't be read must not cost the caller its call.
  engine::Web::Get(UTF::UtilityData::apiUrl)
      .Then(this,
            [this](const WebAnswer& answer) {
              if (!answer.IsGood()) return engine::Log::Error("Failed to get location: " + answer.error);
              if (!IsPlace(engine::Json::Parse(answer.body)))
                return engine::Log::Error("Failed to get location: " + engine::Log::FirstLine(answer.body));
              // Has to be stored first, as GetPlayerLocation reads the country from there.
              UTF::UtilityData::jsonResponseIpApi = answer.body;
              GetPlayerLocation();
            })
      .Then(owner, [callback = std::move(callback)](const WebAnswer& answer) {
        // Searches the raw text, so it doesn't depend on parsing. False means another country or a
        // failed request.
        callback(answer.IsGood() && answer.body.find(R"("country":"Russia")") != std::string::npos);
      });
}

void DataManager::GetPlayerLocation() {
  if (UTF::UtilityData::jsonResponseIpApi.empty()) return;
  userData.PlayerCountry = engine::Json::Parse(UTF::UtilityData::jsonResponseIpApi)["country"].Text();
  SaveUserData();
}

// Needs no network: it compares the device's zone with a fixed list, and a zone outside the list
// gives false.
bool DataManager::IsInRussia() {
  const std::string zone = platform::Device::TimeZone();
  engine::Log::Info("Time Zone : " + zone);
  for (const char* name : {"Europe/Moscow", "Europe/Kaliningrad", "Asia/Sakhalin", "Asia/Vladivostok", "Asia/Omsk",
                           "Europe/Samara", "Asia/Yekaterinburg", "Asia/Irkutsk"})
    if (zone.find(name) != zone.npos) return true;
  return false;
}

void DataManager::CheckAdBlocker() {
  engine::Web::Get(testUrl).Then(this, [](const WebAnswer& answer) {
    // Whatever makes the request fail sets 1; a good answer sets it back to 0.
    UTF::UtilityData::bADBlockDetected = answer.IsGood() ? 0 : 1;
    answer.IsGood() ? engine::Log::Info("No Ad Blocker Detected.")
                    : engine::Log::Warning("An ad blocker was detected; adverts may not work.");
  });
}

void DataManager::CheckInternetSpeedGood(engine::Entity* owner, std::function<void(bool)> callback) {
  constexpr double slow = 0.15;  // seconds; more is too slow for adverts
  constexpr float patience = 3;
  const double begin = engine::Time::Real();
  engine::Web::Get(platform::Settings::Text("connectionCheckUrl"), patience)
      .Then(owner, [begin, callback = std::move(callback)](const WebAnswer& answer) {
        // The time covers the whole request: 0.15 s still passes, 0.2 s doesn't, and a failed
        // request counts as slow.
        callback(answer.IsGood() && engine::Time::Real() - begin <= slow);
      });
}

}  // namespace ZARN_QOX
