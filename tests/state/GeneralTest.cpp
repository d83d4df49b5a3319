/*
 * Checks the general helpers of the game: times as text, the rest of a day, offers, the network,
 * built-in levels, best times and small changes to texts and files. The fixture sets the device's
 * clock and the service's clock to the same moment, so a test can move one of them and see which
 * counts. Answers from the network come later, so those tests let frames pass before they look.
 */
#include "engine/Log.h"
#include "engine/Web.h"
#include "platform/Services.h"
#include "state/Stamp.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"
#include "tests/Errors.h"
#include "tests/state/PlayerState.h"

using namespace ZARN_QOX;
using namespace UTF;
using engine::DateTime;

namespace {

class General : public PlayerState {
 protected:
  const DateTime now{2026, 12, 22, 10, 0, 0};
  General() {
    platform::Services::Serve();
    // The device and the service have separate clocks; both start at the same time.
    DateTime::SetNow(now);
    platform::Services::SetNow(now);
  }
};

}  // namespace

TEST_F(General, TimesAreWrittenAsPlayersReadThem) {
  EXPECT_EQ(UtilityClass::SecondsToHoursFormat(0), "00:00:00");
  EXPECT_EQ(UtilityClass::SecondsToHoursFormat(3661), "01:01:01");
  // Hours run on past a day here, while FormatTimer drops whole days: 25 hours and 5 seconds
  // become "01:00:05". FormatTimeLeft starts at its largest unit that isn't 0 but keeps the zeros
  // after it.
  EXPECT_EQ(UtilityClass::SecondsToHoursFormat(90000), "25:00:00");
  EXPECT_EQ(UtilityClass::MillisecondsToHoursFormat(65999), "00:01:05");
  EXPECT_EQ(UtilityClass::FormatTimer({25 * 3600 + 5}), "01:00:05");
  EXPECT_EQ(UtilityClass::FormatTimeLeft({2 * 86400 + 3 * 3600 + 5}), "2d 3h 0m 5s");
  EXPECT_EQ(UtilityClass::FormatTimeLeft({86400 + 60}), "1d 0h 1m 0s");
  EXPECT_EQ(UtilityClass::FormatTimeLeft({45}), "45s");
}

TEST_F(General, TheRestOfADayIsCountedFromTheStoredTime) {
  LifeLeft record;
  EXPECT_EQ(UtilityClass::CalculateTimeLeftRetSeconds(record), 0) << "no time was stored";
  // A day has 24 hours, so 19 hours after the stamp 5 are left. The text isn't padded: "5:0:0",
  // but a day that is over reads "00:00:00".
  Stamp(record, now.AddHours(-19));
  EXPECT_EQ(UtilityClass::CalculateTimeLeftRetSeconds(record), 5 * 3600);
  EXPECT_EQ(UtilityClass::CalculateTimeLeft(record), "5:0:0");
  Stamp(record, now.AddHours(-25));
  EXPECT_EQ(UtilityClass::CalculateTimeLeftRetSeconds(record), 0);
  EXPECT_EQ(UtilityClass::CalculateTimeLeft(record), "00:00:00");
}

TEST_F(General, TheServersClockCountsForTheWheel) {
  const auto ask = [&](const QMTimeSpan& record) {
    int seconds = -1;
    UtilityClass::CalculateTimeLeftRetSecondsCallBack(record, &manager, [&](int left) { seconds = left; });
    // Still -1 right after the call: the answer comes through the callback once the service has
    // replied.
    EXPECT_EQ(seconds, -1);
    Wait(0.5f);
    return seconds;
  };
  QMTimeSpan record;
  EXPECT_EQ(ask(record), 0);
  Stamp(record, now.AddHours(-23));
  // The device is 300 days ahead, yet one hour of the day is left, because the service's clock is
  // asked. The two seconds of tolerance cover the time that passes while waiting.
  DateTime::SetNow(now.AddDays(300));
  EXPECT_NEAR(ask(record), 3600, 2);
  engine::Web::SetReachable(false);
  // Announced before the call, since the lost connection logs an error; the answer is then 0.
  ExpectError("Error: ");
  EXPECT_EQ(ask(record), 0);
}

TEST_F(General, AnOfferEndsAtItsHour) {
  // Month, day and hour: the offer ends at noon, two hours from now. At noon exactly it is already
  // over.
  UtilityClass::StartOffer(12, 22, 12);
  EXPECT_EQ(player.offerTime, "2026-12-22T12:00:00");
  EXPECT_EQ(engine::Log::Lines().back().text, "timeleft offer :2h 0m 0s");
  EXPECT_EQ(UtilityData::offerstatus, 1);
  DateTime::SetNow(now.AddHours(2));
  UtilityClass::OfferCheck();
  EXPECT_EQ(UtilityData::offerstatus, 0);
  EXPECT_THROW(UtilityClass::stringtoDateTime("22.12.2026"), std::invalid_argument);
}

TEST_F(General, ALostNetworkIsNoticedAtTheNextQuestion) {
  EXPECT_TRUE(UtilityClass::IsConnectedToInternet() && UtilityClass::IsInternetConnected());
  engine::Web::SetReachable(false);
  EXPECT_FALSE(UtilityClass::IsConnectedToInternet() || UtilityClass::IsInternetConnected());
  // Asked once with and once without a network, as the answer has to follow the change. It never
  // comes at once, so up to ten frames are given to it.
  for (const bool reachable : {true, false}) {
    engine::Web::SetReachable(reachable);
    const engine::Task<bool> answer = UtilityClass::AskInternetConnected();
    EXPECT_FALSE(answer.IsDone());
    for (int i = 0; i < 10 && !answer.IsDone(); ++i) engine::Loop::Frame(0.1);
    EXPECT_EQ(answer.Get(), reachable);
  }
}

TEST_F(General, BuiltInLevelsAreKnown) {
  EXPECT_TRUE(UtilityClass::CheckIsCurrentIsOfflineSendedData(901));
  EXPECT_FALSE(UtilityClass::CheckIsCurrentIsOfflineSendedData(902));
  // The argument is 901, which is built in, but the player is in 902, and that decides.
  player.CurrentLevel = 902;
  EXPECT_FALSE(UtilityClass::CheckIsCurrentIsOffline(901)) << "the level being played counts";
}

TEST_F(General, BestTimesEndWithTheirList) {
  // Place 904 belongs to level 905. Level 0 and levels past the end of the list answer 0.
  player.bestTimeCompletions[904].bestTimeCompletion = 77;
  EXPECT_EQ(UtilityClass::GetBestTimeCompletion(905), 77);
  EXPECT_EQ(UtilityClass::GetBestTimeCompletion(1001), 0);
  EXPECT_EQ(UtilityClass::GetBestTimeCompletion(0), 0);
}

TEST_F(General, TextsAreChangedInPlace) {
  EXPECT_EQ(UtilityClass::ChangeCharacterOfString("0000", 1, '1'), "0100");
  EXPECT_EQ(UtilityClass::ChangeCharacterOfString("0000", 9, '1'), "0000");
  // Despite its name this replaces the first 0 of the text, not its first character.
  EXPECT_EQ(UtilityClass::ReplaceFirstCharacter("1001", "x"), "1x01");
  // An identifier has exactly 32 characters and follows a slash; one character more, or no slash
  // before it, gives an empty text.
  const std::string id = "0123456789abcdef0123456789ABCDE_";
  EXPECT_EQ(UtilityClass::ExtractIdentifier("a/b/" + id), id);
  EXPECT_EQ(UtilityClass::ExtractIdentifier("a/b/" + id + "0"), "");
  EXPECT_EQ(UtilityClass::ExtractIdentifier(id), "");
}

TEST_F(General, TheTextsOfALevelCanBeThrownAway) {
  const std::string file = "Localization/localization_assetbundle_level_902";
  // Without the file really being there, its absence below would prove nothing.
  ASSERT_TRUE(engine::Files::MakeFolder("Localization") && engine::Files::Write(file, "texts"));
  UtilityClass::DeleteLocalizationFiles(902);
  EXPECT_FALSE(engine::Files::Exists(file));
  EXPECT_EQ(engine::Log::Lines().back().text, "File deleted successfully: " + engine::Files::Folder() + "/" + file);
  // A second call finds no file, and just says so in the log.
  UtilityClass::DeleteLocalizationFiles(902);
  EXPECT_EQ(engine::Log::Lines().back().text, "File not found: " + engine::Files::Folder() + "/" + file);
}
