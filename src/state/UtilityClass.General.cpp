/*
 * Gathers helpers for the rest of the game: writing times, measuring what is left of a day or an
 * offer, checking the connection, testing levels and states, and handling text, sound and files.
 * The countdowns meet in LeftOfDay, which takes the current time as an argument so that device
 * time and server time follow the same path. Offers are stored as text in the player's record, and
 * OfferCheck turns that text into UtilityData::offerstatus. Functions that change the record save
 * it before they announce or check the change.
 */
#include "state/UtilityClass.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <stdexcept>

#include "engine/Animator.h"
#include "engine/Files.h"
#include "engine/Group.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Sound.h"
#include "engine/Web.h"
#include "platform/Device.h"
#include "state/BaseQMCommonClass.h"
#include "state/DataManager.h"
#include "state/Stamp.h"
#include "state/UtilityData.h"

using namespace ZARN_QOX;

namespace UTF::UtilityClass {

namespace {

// Writing and reading share this pattern, so a stored time can be read back. It drops fractions of
// a second.
constexpr const char* offerPattern = "yyyy-MM-ddTHH:mm:ss";

std::string Clock(int hours, int minutes, int seconds) {
  return engine::Format("{0:00}:{1:00}:{2:00}",
                        {engine::ToText(hours), engine::ToText(minutes), engine::ToText(seconds)});
}

// For 3725.9 seconds this gives 1 hour, 125.9 / 60 = 2 minutes and 5 seconds, so "01:02:05". Hours
// are not cut at 24.
std::string ClockOf(float seconds) {
  return Clock(engine::FloorToInt(seconds / 3600), engine::FloorToInt(std::fmod(seconds, 3600.0f) / 60),
               engine::FloorToInt(std::fmod(seconds, 60.0f)));
}

// Until a day after the time that the record keeps; nothing when it keeps none.
template <class Record>
engine::TimeSpan LeftOfDay(Record record, engine::DateTime now) {
  // The larger of the rest and zero is taken, so a day that has run out never gives a negative
  // time.
  return std::max(Stamped(record, now).AddSeconds(UtilityData::TwentyFourHour) - now, engine::TimeSpan());
}
template <class Record>
int SecondsLeftOfDay(const Record& record) {
  // The cast drops the fraction: 59.9 seconds left are returned as 59.
  return static_cast<int>(LeftOfDay(record, engine::DateTime::Now()).seconds);
}

}  // namespace

std::string SecondsToHoursFormat(int seconds) { return ClockOf(static_cast<float>(seconds)); }
std::string MillisecondsToHoursFormat(float milliseconds) { return ClockOf(milliseconds / 1000); }
std::string FormatTimer(engine::TimeSpan timeLeft) {
  return Clock(timeLeft.Hours(), timeLeft.Minutes(), timeLeft.Seconds());
}
std::string FormatTimeLeft(engine::TimeSpan timeLeft) {
  const int days = timeLeft.Days(), hours = timeLeft.Hours(), minutes = timeLeft.Minutes();
  std::string text;
  if (days > 0) text += engine::ToText(days) + "d ";
  // Once a larger unit is shown, the smaller ones follow even when they are zero: a day and 5
  // seconds give "1d 0h 0m 5s", but 65 seconds give "1m 5s".
  if (hours > 0 || days > 0) text += engine::ToText(hours) + "h ";
  if (minutes > 0 || hours > 0 || days > 0) text += engine::ToText(minutes) + "m ";
  return text + engine::ToText(timeLeft.Seconds()) + "s";
}

std::string CalculateTimeLeft(const LifeLeft& lifeLeft) {
  const engine::TimeSpan left = LeftOfDay(lifeLeft, engine::DateTime::Now());
  if (left == engine::TimeSpan()) return "00:00:00";
  // No zeros are put in front here: 5 hours, 3 minutes and 9 seconds give "5:3:9".
  return engine::ToText(left.Hours()) + ":" + engine::ToText(left.Minutes()) + ":" + engine::ToText(left.Seconds());
}
int CalculateTimeLeftRetSeconds(const LifeLeft& lifeLeft) { return SecondsLeftOfDay(lifeLeft); }
int CalculateTimeLeftRetSeconds(const MemoryGameTimeData& lifeLeft) { return SecondsLeftOfDay(lifeLeft); }
int CalculateTimeLeftRetSeconds(const QMTimeSpan& lifeLeft) { return SecondsLeftOfDay(lifeLeft); }
void CalculateTimeLeftRetSecondsCallBack(const QMTimeSpan& lifeLeft, engine::Entity* owner,
                                         std::function<void(int)> onCompleted) {
  DataManager::Instance->GetServerDateTime(
      UtilityData::TimerServerLink + engine::DateTime::Now().Write(), owner,
      [lifeLeft, onCompleted = std::move(onCompleted)](engine::DateTime serverTime) {
        // Without a server time the caller gets 0, the same as for a day that is over.
        if (serverTime.IsNone()) return onCompleted(0);
        engine::Log::Info("Received DateTime: " + serverTime.Write("yyyy-MM-dd HH:mm:ss"));
        onCompleted(static_cast<int>(LeftOfDay(lifeLeft, serverTime).seconds));
      });
}

std::string datetimeToString(engine::DateTime dateTime) { return dateTime.Write(offerPattern); }
// Throws when the text does not fit the pattern, an empty one included.
engine::DateTime stringtoDateTime(const std::string& offertime) {
  engine::DateTime time;
  if (!engine::DateTime::Read(offertime, offerPattern, time))
    throw std::invalid_argument("\"" + offertime + "\" is no date");
  return time;
}
engine::TimeSpan CompareDateTime(int month, int day, int hours) {
  const engine::DateTime now = engine::DateTime::Now();
  // The year is the current one, so a moment already past this year gives a negative span.
  return engine::DateTime(now.Year(), month, day, hours) - now;
}
void StartOffer(int month, int day, int hours) {
  DataManager& manager = *DataManager::Instance;
  manager.gameData.offerTime =
      datetimeToString(engine::DateTime::Now().AddSeconds(CompareDateTime(month, day, hours).TotalSeconds()));
  // Saved before OfferCheck, which reads the end time back from the player's record.
  manager.SaveGameData();
  OfferCheck();
}
void OfferCheck() {
  const engine::TimeSpan left = stringtoDateTime(DataManager::PlayerRecord().offerTime) - engine::DateTime::Now();
  engine::Log::Info("timeleft offer :" + FormatTimeLeft(left));
  // An offer with exactly zero time left is over.
  UtilityData::offerstatus = left > engine::TimeSpan();
}
void SetTimerForDailyPuzzle() {
  DataManager& manager = *DataManager::Instance;
  GameData& record = manager.gameData;
  // One reading of the clock serves both ends, so they lie exactly 24 hours apart.
  const engine::DateTime now = engine::DateTime::Now();
  record.inprogress[record.DAILYPUZZLE] = true;
  record.TimerStart[record.DAILYPUZZLE] = now;
  record.TimerEnd[record.DAILYPUZZLE] = now.AddHours(24);
  manager.SaveGameData();
  manager.InvokeUIUpdate();
}
int GetBestTimeCompletion(int currentLevel) {
  const List<BestTimeCompletion>& times = DataManager::PlayerRecord().bestTimeCompletions;
  // Levels count from 1 and the list from 0, so level 1 reads entry 0; a level without an entry
  // gives 0.
  return times.IsIndex(currentLevel - 1) ? times[currentLevel - 1].bestTimeCompletion : 0;
}

bool IsConnectedToInternet() { return engine::Web::IsReachable(); }
bool IsInternetConnected() {
  const std::string address = platform::Settings::Text("connectionCheckUrl");
  // Without a configured address, the engine's own reachability test has to do.
  return address.empty() ? IsConnectedToInternet() : engine::Web::GetNow(address, 1).IsGood();
}
// Makes the same test as IsInternetConnected, but suspends the coroutine until the answer is
// there.
engine::Task<bool> AskInternetConnected() {
  const std::string address = platform::Settings::Text("connectionCheckUrl");
  if (address.empty()) co_return IsConnectedToInternet();
  const engine::WebRequest request = engine::Web::Get(address, 1);
  co_await request;
  co_return request.Answer().IsGood();
}

// The argument is ignored; the level comes from the player's record.
bool CheckIsCurrentIsOffline(int) {
  return CheckIsCurrentIsOfflineSendedData(DataManager::PlayerRecord().CurrentLevel);
}
bool CheckIsCurrentIsOfflineSendedData(int level) { return UtilityData::offlineLevels.Has(level); }
int GetBundleVersionCode() { return platform::Device::VersionCode(); }
bool CheckPuzzleUpdate(const std::string& Downloadedversion) {
  int version = 0;
  // Text that is not a whole number counts as no update, and so does a version equal to the
  // recorded one.
  return engine::ReadWhole(Downloadedversion, version) && DataManager::PlayerRecord().DailyPuzzleVersion < version;
}
bool IsInLifeLeft(int value) { return UtilityData::allLifeLeftSatte.Has(value); }
bool IsInTimerState(int value) { return UtilityData::allTimerState.Has(value); }
bool IsInGiveCoinsRuntime(int value) { return UtilityData::allGiveCoinsRuntime.Has(value); }

std::string ChangeCharacterOfString(std::string str, int index, char c) {
  return QM_Common::BaseQMCommonClass::ChangeCharInString(std::move(str), index, c);
}
bool CheckCharacters(const std::string& inputString, const std::string& character) {
  return inputString.find(character) != inputString.npos;
}
// Replaces the first '0', not the first character: "1050" with "x" becomes "1x50".
std::string ReplaceFirstCharacter(std::string inputString, const std::string& replacementChar) {
  const size_t zero = inputString.find('0');
  return zero == inputString.npos ? inputString : inputString.replace(zero, 1, replacementChar);
}
// The name at the end of a path, when it is an identifier: 32 letters and digits.
std::string ExtractIdentifier(const std::string& path) {
  const size_t slash = path.rfind('/');
  // The difference includes the slash itself, so 33 means 32 characters after it.
  if (slash == path.npos || path.size() - slash != 33) return "";
  // Takes unsigned char because std::isalnum must not be given a negative value.
  const auto isPart = [](unsigned char c) { return std::isalnum(c) || c == '_'; };
  return std::all_of(path.begin() + slash + 1, path.end(), isPart) ? path.substr(slash + 1) : "";
}

Shared<engine::Clip> FindAnimation(engine::Animator& animator, std::string_view name) { return animator.Find(name); }
void SetAlpha(Ref<engine::Group> canvasGroup, float alpha) {
  if (canvasGroup) canvasGroup->SetAlpha(alpha);
}
void SetVolume(const std::string& audioMixer, const std::string& group, float volume) {
  engine::Mixer* mixer = engine::Mixer::Named(audioMixer);
  // Turns a linear volume into decibels: 1 gives 0 and 0.1 gives -20. The logarithm needs a volume
  // above 0.
  if (!mixer || !mixer->SetDecibels(group, 20 * std::log10(volume)))
    engine::Log::Error("no volume could be set for " + group + " of " + audioMixer);
}
void SetVolumeUsingAudioMixer(const std::string& audioMixer, float setValue, const std::string& group) {
  // Zero has no finite logarithm, so silence is set as 0.001, which is -60 decibels.
  SetVolume(audioMixer, group, setValue <= 0 ? 0.001f : setValue);
}
std::string GetCurrentSceneName(int currentLevel) { return UtilityData::sceneName + engine::ToText(currentLevel); }
std::string LocalizationFile(int level) {
  return UtilityData::LOCALIZATION_FOLDER + ("/" + (UtilityData::LOCALIZATION_FILE_NAME + engine::ToText(level)));
}
void DeleteLocalizationFiles(int level) {
  const std::string file = LocalizationFile(level);
  // The full path is only for the log; the file calls take the name relative to the folder.
  const std::string path = engine::Files::Folder() + "/" + file;
  if (!engine::Files::Exists(file))
    engine::Log::Warning("File not found: " + path);
  else if (engine::Files::Delete(file))
    engine::Log::Info("File deleted successfully: " + path);
}

}  // namespace UTF::UtilityClass
