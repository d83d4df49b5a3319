/*
 * Plays the prize wheels by pressing their buttons, and compares what stands at the marker, what
 * the labels say and what GameData.json holds. The fixture's tests mostly edit the saved record
 * with Become, open a wheel, turn it and read the record again, with both clocks set by hand so
 * that days can pass. Kills and restarts between the steps show what had been saved by then. The
 * last tests start from home and reach the wheels through the gift tray, some of them with the
 * network or the adverts off, late or slow.
 */
#include <cmath>
#include <map>
#include <set>

#include "engine/Numbers.h"
#include "engine/Web.h"
#include "state/GameData.h"
#include "state/Stamp.h"
#include "tests/Errors.h"
#include "tests/PlayedGame.h"
#include "tests/Player.h"
#include "tests/state/Saved.h"

namespace {

using ZARN_QOX::GameData;

// Lets a test slow down the answers of the network with game.Set, by a number of seconds.
const Surrounding delay("delay of the network", [](const engine::Json& seconds) {
  engine::Web::SetDelay(static_cast<float>(seconds.Number()));
});

// Holds one game in the scene of the wheels. The members are set up in the order they stand, so
// start is ready and the game exists when the constructor sets the clocks.
class PrizeWheels : public testing::Test {
 protected:
  static constexpr long day = 86400;
  const engine::DateTime start = engine::DateTime::FromUnix(1700000000);

  PrizeWheels() { SetClocks(start); }
  // The device and the server are kept at the same time, so a difference between them plays no
  // part in these tests.
  void SetClocks(engine::DateTime time) {
    game.SetClock(time);
    game.SetServerClock(time);
  }
  // Reads the file and not the running game, so it shows what a kill at this moment would leave.
  // The leading :: is needed because this method hides the function of the same name.
  GameData Saved() { return ::Saved<GameData>(game, "GameData.json"); }
  void WaitForTheFirstDay() {
    game.Wait(0.05f);  // makes the records of a new player
    // The flag has to be in the file before a test edits the record; otherwise the copy would
    // still be that of a player whose first day hasn't been noted.
    game.WaitUntil([this] { return Saved().FreeSpinWheelTimeSpan.initialCheck; });
  }
  // The next step starts the game again.
  void Become(const std::function<void(GameData&)>& change) {
    // The order matters: the file is read after the game has quit, so the copy has the game's last
    // changes and no running game can write over the edited one.
    WaitForTheFirstDay();
    game.Quit();
    GameData player = Saved();
    change(player);
    Save(game, "GameData.json", player);
  }
  void Open(const std::string& entrance, const std::string& page) {
    game.Click("page/" + entrance);
    game.WaitUntil([&] { return game.IsActive(page); });
  }
  void OpenFree() { Open("free", "free-wheel"); }
  void OpenPrizes() { Open("prizes", "prize-wheel"); }
  // The wheel is the part of the path before the first slash, and it decides which component tells
  // whether it turns. "prize-wheel/spin" is read from SpinWheel, "free-wheel/left/spin" from
  // FreeSpinWheel. A press that doesn't start the wheel fails at once; otherwise this returns when
  // the wheel has stopped, which may be before its effect is over.
  void Turn(const std::string& button) {
    game.Click(button);
    const std::string wheel = button.substr(0, button.find('/'));
    const std::string isTurning = wheel + (wheel == "prize-wheel" ? ": SpinWheel" : ": FreeSpinWheel") + "._isStarted";
    EXPECT_EQ(game.Read(isTurning), "true");
    game.WaitUntil([&] { return game.Read(isTurning) == "false"; });
  }
  void Spin(const std::string& wheel = "free-wheel") {
    Turn(wheel + "/left/spin");
    // The effect follows the stop. Waiting for its end leaves the page free for the next press.
    game.WaitUntil([&] { return !game.IsActive(wheel + "/effect"); });
  }
  // Which of the wheel's signs stands below its marker on the screen.
  std::string AtMarker(const std::string& wheel, const std::vector<std::string>& signs) {
    const engine::Vector2 marker = game.Where(wheel + "/marker");
    for (const std::string& sign : signs) {
      const engine::Vector2 at = game.Where(wheel + "/wheel/" + sign);
      // y grows upwards here, so below means smaller. With the marker at (400, 600), a sign at
      // (410, 480) counts, one at (425, 480) is too far aside and one at (400, 430) too far down.
      // The first match wins, and an empty text means that no sign is there.
      if (std::abs(at.x - marker.x) < 20 && at.y < marker.y && at.y > marker.y - 160) return sign;
    }
    return "";
  }
  // Looks through the eight labels number[0] to number[7] and returns the text of the one at the
  // marker.
  std::string ValueAtMarker(const std::string& wheel = "free-wheel") {
    std::vector<std::string> numbers;
    for (int i = 0; i < 8; ++i) numbers.push_back("number[" + engine::ToText(i) + "]");
    return game.Read(wheel + "/wheel/" + AtMarker(wheel, numbers) + ": Text.text");
  }
  // Spins until so many different amounts have come.
  std::set<std::string> Amounts(const std::string& wheel, size_t count) {
    std::set<std::string> seen;
    // The limit of 60 ends the loop if an amount never comes. The set is then too small and the
    // caller's comparison fails.
    for (int spins = 0; seen.size() < count && spins < 60; ++spins) {
      const int before = Saved().GoldCoinCount;
      Spin(wheel);
      const std::string won = ValueAtMarker(wheel);
      const int after = Saved().GoldCoinCount;
      // The number at the marker, the growth of the saved gold and the label of the balance must
      // agree after every spin, not just at the end.
      EXPECT_EQ(engine::ToText(after - before), won);
      EXPECT_EQ(game.Read(wheel + "/balance/number: Text.text"), engine::ToText(after));
      seen.insert(won);
    }
    return seen;
  }

  Player game{"wheels"};
};

}  // namespace

TEST_F(PrizeWheels, FiveSpinsAreFreeEachDayAndAnAdvertGivesOneMore) {
  // The five free spins take this from 4 to 9, one short of the ten that bring the achievement, so
  // nothing may be unlocked after them.
  Become([](GameData& player) { player.achievementData.FreeSpinWheelCount = 4; });
  OpenFree();
  for (int left = 5; left > 0; --left) {
    EXPECT_EQ(game.Read("free-wheel/left/count: Text.text"), "Spins: " + engine::ToText(left));
    Spin();
    EXPECT_EQ(Saved().FreeSpinCount, left - 1);
  }
  EXPECT_FALSE(game.IsActive("achieved/unlocked"));
  // The caller gives only the beginning of the time, because the seconds run on while the test
  // waits.
  const auto waitForTime = [&](const char* begin) {
    game.WaitFor("free-wheel/out/more");
    game.WaitUntil([&] { return game.Read("free-wheel/out/clock/time: Text.text").starts_with(begin); });
  };
  waitForTime("23:59:");
  game.Picture("no spins");
  game.Click("free-wheel/out/more");
  game.WaitFor("advert/collect");
  game.Click("advert/collect");
  game.WaitFor("free-wheel/left/extra");
  EXPECT_EQ(game.Read("free-wheel/left/count: Text.text"), "Spins: 1");
  game.Kill();  // what the advert gave is still there
  OpenFree();
  Turn("free-wheel/left/extra");
  game.WaitFor("free-wheel/out/more");

  // Five again a day later, and only once on that day
  SetClocks(start.AddSeconds(day + 600));
  game.Reopen();
  OpenFree();
  for (int i = 0; i < 5; ++i) Spin();
  waitForTime("23:59:");
  // A second start on the same day must not bring five more. Starting again takes time, so
  // anything from 23:50 on is accepted.
  game.Reopen();
  OpenFree();
  waitForTime("23:5");

  // The same when the day ends while the page is open
  SetClocks(start.AddSeconds(2 * day + 1200));
  game.Click("free-wheel/close");
  OpenFree();
  game.WaitFor("free-wheel/left/spin");
  for (int i = 0; i < 5; ++i) Spin();
  game.Reopen();
  OpenFree();
  game.WaitFor("free-wheel/out/more");
}

TEST_F(PrizeWheels, ShowTheSpinsOfANewDayThatBeginsBeforeTheirEyes) {
  Become([](GameData& player) { player.FreeSpinCount = 2; });
  SetClocks(start.AddSeconds(day + 600));
  // Set before the wait that starts the game again, so the question for the time goes out while
  // answers are slow. The page therefore opens with the old 2 spins and changes to 5 before the
  // player's eyes.
  game.Set("delay of the network", 3);
  game.Wait(0.1f);  // the game asks for the time
  game.Set("delay of the network", 0);
  OpenFree();
  EXPECT_EQ(game.Read("free-wheel/left/count: Text.text"), "Spins: 2");
  game.WaitUntil([this] { return game.Read("free-wheel/left/count: Text.text") == "Spins: 5"; });
}

TEST_F(PrizeWheels, TheTenthSpinIsAnAchievement) {
  // The first spin makes it 9 and must unlock nothing. The second makes it 10, and the medal is
  // read right after the press, so the spin is counted when it begins and not when the wheel
  // stops.
  Become([](GameData& player) { player.achievementData.FreeSpinWheelCount = 8; });
  OpenFree();
  Spin();
  EXPECT_FALSE(game.IsActive("achieved/unlocked"));
  game.Click("free-wheel/left/spin");
  EXPECT_EQ(game.Read("achieved/unlocked/medal: Text.text"), "Spin the daily wheel 10 times");
  game.Wait(1);
  game.Picture("achievement");
  game.WaitUntil([this] { return !game.IsActive("achieved/unlocked"); });
}

// What lies below the marker on the screen is what the record gets.
TEST_F(PrizeWheels, TheDailyOnePaysWhatItsMarkerPointsAt) {
  // More than the 60 spins that Amounts may make, so the daily wheel can't run out.
  Become([](GameData& player) { player.FreeSpinCount = 500; });
  game.SetChance(3);
  OpenFree();
  EXPECT_EQ(Amounts("free-wheel", 6), (std::set<std::string>{"16", "24", "32", "40", "48", "64"}));
  game.Click("free-wheel/close");
  Open("lucky", "lucky-wheel");
  EXPECT_EQ(Amounts("lucky-wheel", 2), (std::set<std::string>{"160", "240"}));
}

// A spin that was cut short is still to be had; a prize that was won is there, once.
TEST_F(PrizeWheels, WhoIsCutOffLosesNothing) {
  Become([](GameData& player) { player.FreeSpinCount = 1, player.GoldCoinCount = 100; });
  OpenFree();
  game.Click("free-wheel/left/spin");
  // This press comes while the wheel turns and must not close the page.
  game.Click("free-wheel/close");
  game.Wait(3);
  EXPECT_TRUE(game.IsActive("free-wheel")) << "it stays open while it turns";
  // Killed in the middle of the turn. The file must still have the one spin and the 100 coins, so
  // neither may be changed before the wheel stops.
  game.Kill();
  OpenFree();
  EXPECT_EQ(Saved().FreeSpinCount, 1);
  EXPECT_EQ(Saved().GoldCoinCount, 100);
  // Taken before the spin, because the ten presses below are meant for this spot even if the
  // button has gone from it.
  const engine::Vector2 button = game.Where("free-wheel/left/spin");
  Turn("free-wheel/left/spin");
  const int won = std::stoi(ValueAtMarker());
  for (int i = 0; i < 10; ++i) game.Click(button);  // none is left, whatever the label still says
  EXPECT_EQ(game.Read("free-wheel: FreeSpinWheel._isStarted"), "false");
  // Turn returns as soon as the wheel stops, so this kill doesn't wait for the effect to end. The
  // prize must be in the record already, and the ten presses must not have added another.
  game.Kill();
  OpenFree();
  EXPECT_EQ(game.Read("free-wheel/balance/number: Text.text"), engine::ToText(100 + won));
  game.WaitFor("free-wheel/out/more");
}

// The last free spin needs the time service, and so does the page. While the service is silent nothing comes back.
TEST_F(PrizeWheels, WithoutNetworkTheDayWaits) {
  ExpectError("Cannot connect to destination host");
  // Two, so that the first can be spun without a network and the second is the last one, which
  // needs it.
  Become([](GameData& player) { player.FreeSpinCount = 2; });
  OpenFree();
  game.SetOnline(false);
  Spin();
  // Now only one spin is left: the press brings the notice and the wheel stands still.
  game.Click("free-wheel/left/spin");
  game.WaitFor("none/paper/ok");
  game.Click("none/paper/ok");
  EXPECT_EQ(game.Read("free-wheel: FreeSpinWheel._isStarted"), "false");
  game.SetOnline(true);
  game.Click("free-wheel/left/spin");
  // The network is there for the press, so the last spin may start, and goes away while the wheel
  // turns. The notice about it has to wait until the prize has been shown.
  game.SetOnline(false);
  game.Wait(4.5f);  // it turns, and the coins fly
  EXPECT_FALSE(game.IsActive("none/paper"));
  game.Picture("prize");
  game.WaitFor("none/paper/ok");
  game.Click("none/paper/ok");
  game.WaitFor("free-wheel/out/more");
  game.Log();
  game.Wait(20);
  const std::string log = game.Log();
  int questions = 0;
  for (size_t at = log.find("free spin request"); at != log.npos; at = log.find("free spin request", at + 1))
    ++questions;
  // In these 20 seconds the game must ask at least twice, so it goes on trying, and at most five
  // times, so it pauses between questions.
  EXPECT_GT(questions, 1);
  EXPECT_LT(questions, 6) << "it is not asked in every frame";
  game.SetOnline(true);
  game.WaitUntil([&] { return game.Read("free-wheel/out/clock/time: Text.text").starts_with("23:59:"); });
  game.SetOnline(false);
  game.Click("free-wheel/close");
  // Clicked directly and not through Open, which would wait for a page that must not appear.
  game.Click("page/free");
  game.WaitFor("none/paper/ok");
  EXPECT_FALSE(game.IsActive("free-wheel"));
}

TEST_F(PrizeWheels, ThePrizesAreWhatTheMarkerPointsAt) {
  struct Prize {
    int hints, skips, videos;
  };
  // What each sign at the marker pays. The empty name is the place without a sign, where the wheel
  // pays nothing and says so.
  const std::map<std::string, Prize> prizes = {
      {"slotMachine", {0, 2, 1}}, {"skips5", {0, 5, 0}}, {"videos2", {0, 0, 2}}, {"", {0, 0, 0}},
      {"hints4", {4, 0, 0}},      {"hints7", {7, 0, 0}}, {"box", {5, 0, 0}}};
  std::vector<std::string> signs;
  // The empty name isn't looked for on the screen; AtMarker returns it by itself when none of the
  // others fits.
  for (const auto& [sign, prize] : prizes)
    if (!sign.empty()) signs.push_back(sign);
  // The loop reads the saved record before its first spin, so the record has to exist by then.
  WaitForTheFirstDay();
  game.SetChance(1);
  OpenPrizes();
  std::set<std::string> seen;
  for (int spins = 0; seen.size() < prizes.size() && spins < 80; ++spins) {
    const GameData before = Saved();
    Turn("prize-wheel/spin");
    const std::string sign = AtMarker("prize-wheel", signs);
    // Only the first time a sign comes does the test take its picture, press back and kill the
    // game. Later ones are just checked for what they pay.
    const bool isNew = seen.insert(sign).second;
    EXPECT_EQ(game.IsActive("prize-wheel/nothing"), sign.empty()) << sign;
    if (isNew && !sign.empty()) {
      game.Wait(1.2f);
      game.Picture(sign);
      if (sign != "slotMachine") {
        game.PressBack();
        game.Wait(0.5f);
        EXPECT_FALSE(game.IsActive("hub-leave")) << "it leaves by itself";
      }
      game.Kill();  // what was won is there, or still waits to be collected
      OpenPrizes();
    }
    if (sign == "slotMachine") {
      EXPECT_EQ(Saved().SkipCount, before.SkipCount) << "it pays when its button is pressed";
      game.WaitFor("prize-wheel/slotMachine/collect");
      const engine::Vector2 collect = game.Where("prize-wheel/slotMachine/collect");
      // Back and two clicks make three attempts to collect one prize. The differences below allow
      // 2 skips and 1 video, so only one of them may pay.
      game.PressBack();  // collects too
      for (int i = 0; i < 2; ++i) game.Click(collect);
    }
    // The button comes back when the prize has been dealt with. Only then is the record compared.
    game.WaitFor("prize-wheel/spin");
    const GameData after = Saved();
    EXPECT_EQ(after.HintCount - before.HintCount, prizes.at(sign).hints) << sign;
    EXPECT_EQ(after.SkipCount - before.SkipCount, prizes.at(sign).skips) << sign;
    EXPECT_EQ(after.VideoCount - before.VideoCount, prizes.at(sign).videos) << sign;
  }
  EXPECT_EQ(seen.size(), prizes.size());
}

TEST_F(PrizeWheels, SpeakThePlayersLanguage) {
  // A null text means that the label isn't compared in that language; its pictures are still
  // taken.
  const struct {
    int number;
    const char *name, *spin;
  } languages[] = {{1, "ENGLISH", "Spin"}, {4, "GERMAN", "Drehen"}, {24, "THAI", "หมุน"}, {2, "ARABIC", nullptr}};
  for (const auto& [number, name, spin] : languages) {
    // The parts of a structured binding are copied into names of their own, because C++ before
    // C++20 doesn't let a lambda capture them directly.
    Become([number = number, name = name](GameData& player) {
      player.currentLanguage = number;
      player.currentLang = name;
      // Reset for each language, since the spin of the one before has already earned the
      // achievement. From 9, the next spin earns it again, and as the only spin left it also leads
      // to the page without spins.
      player.achievementData = {};
      player.achievementData.FreeSpinWheelCount = 9;
      player.FreeSpinCount = 1;
    });
    OpenFree();
    if (spin) EXPECT_EQ(game.Read("free-wheel/left/spin/label: Text.text"), spin);
    game.Picture(std::string(name) + " free");
    game.Click("free-wheel/left/spin");
    game.Wait(1);
    game.Picture(std::string(name) + " achievement");
    game.WaitUntil([&] { return game.IsActive("free-wheel/effect/panel"); });
    game.Picture(std::string(name) + " won");
    game.WaitFor("free-wheel/out/more");
    game.Wait(0.1f);
    game.Picture(std::string(name) + " out of spins");
    game.Click("free-wheel/close");
    OpenPrizes();
    game.Picture(std::string(name) + " prizes");
  }
}

TEST(PrizeWheelsAtHome, AreAmongTheGifts) {
  Player game("NewMainMenu");
  ChangePlayer(game, AnswerHome);
  game.WaitFor("Home/entrances/gifts");
  game.Click("Home/entrances/gifts");
  game.Wait(0.5f);
  game.Picture("gifts");
  // The second wheel is opened without going back to the gifts, so the tray must still be there
  // after the first is closed.
  for (const auto& [entrance, page] : {std::pair{"freeWheel", "free-wheel"}, {"prizeWheel", "prize-wheel"}}) {
    game.Click("giftTray/frame/entrances/" + std::string(entrance));
    game.WaitFor(std::string(page) + "/close");
    game.Click(std::string(page) + "/close");
    EXPECT_FALSE(game.IsActive(page));
  }
}

// The page may be opened without network, too. It knows the time again as soon as the time service does.
TEST(PrizeWheelsAtHome, SayHowLongItTakesOnceTheNetworkIsBack) {
  ExpectError("Cannot connect to destination host");
  const engine::DateTime start = engine::DateTime::FromUnix(1700000000);
  Player game("NewMainMenu");
  game.SetServerClock(start);
  ChangePlayer(game, [&](GameData& player) {
    AnswerHome(player);
    player.FreeSpinCount = 0;
    player.FreeSpinWheelTimeSpan.initialCheck = player.FreeSpinWheelTimeSpan.serverTimeChange = true;
    ZARN_QOX::Stamp(player.FreeSpinWheelTimeSpan, start);
    // An hour of the wait has passed already: 24 - 1 = 23 hours are left, and a few seconds later
    // the clock begins with 22:59.
    ZARN_QOX::Stamp(player.FreeSpinTimeSpan, start.AddSeconds(-3600));
  });
  game.WaitFor("Home/entrances/gifts");
  game.SetOnline(false);
  game.Click("Home/entrances/gifts");
  game.Click("giftTray/frame/entrances/freeWheel");
  const std::string time = "free-wheel/out/clock/time: Text.text";
  // Stands in place of the time as long as the time service hasn't answered. It must stay for the
  // whole wait below and not turn into a guess.
  game.WaitUntil([&] { return game.Read(time) == "…"; });
  game.Wait(7);
  EXPECT_EQ(game.Read(time), "…");
  game.SetOnline(true);
  game.WaitUntil([&] { return game.Read(time).starts_with("22:59:"); });
}

// The gift of the day waits until nothing lies over home any more.
TEST(PrizeWheelsAtHome, WaitForAnAdvertThatComesLate) {
  const engine::DateTime start = engine::DateTime::FromUnix(1700000000);
  Player game("NewMainMenu");
  game.SetServerClock(start);
  game.Set("outside", engine::Json::Parse(R"({"Adverts.Load": 15})"));
  ChangePlayer(game, [&](GameData& player) {
    AnswerHome(player);
    // Makes the gift of the day due, and the test then puts the wheel, a slow advert and the tray
    // in its way.
    player.DailyGiftOffer.completed = false;
    player.FreeSpinCount = 0;
    player.FreeSpinWheelTimeSpan.initialCheck = player.FreeSpinWheelTimeSpan.serverTimeChange = true;
    ZARN_QOX::Stamp(player.FreeSpinWheelTimeSpan, start);
  });
  game.WaitFor("Home/entrances/gifts");
  game.Click("Home/entrances/gifts");
  game.Click("giftTray/frame/entrances/freeWheel");
  game.WaitFor("free-wheel/out/more");
  // However often it is pressed while the advert loads, the spin is offered once the advert has
  // been collected.
  for (int press = 0; press < 3; ++press) game.Click("free-wheel/out/more");
  game.WaitFor("advert/collect");
  game.Click("advert/collect");
  game.WaitFor("free-wheel/left/extra");
  // The wheel lies over the tray and the tray over home, so they are closed in this order. The
  // gift may appear only after both.
  game.Click("free-wheel/close");
  game.PressBack();  // the tray
  game.WaitFor("daily-gift/frame/close");
}

// An advert would take too long then, and so would the time service.
TEST(PrizeWheelsAtHome, SayWhenTheNetworkIsSlow) {
  Player game("NewMainMenu");
  game.Set("outside", engine::Json::Parse(R"({"Adverts.Load": "No fill"})"));
  ChangePlayer(game, [](GameData& player) {
    AnswerHome(player);
    // The last free spin is the one that asks the time service, so a slow network has to stop it.
    player.FreeSpinCount = 1;
  });
  game.WaitFor("Home/entrances/gifts");
  // Only after home is ready, so the start itself isn't slowed down.
  game.Set("delay of the network", 0.4);
  // Each way is a row of buttons with the notice its last one must bring. The second begins by
  // closing the store that the first has opened, so their order can't be changed.
  const std::pair<std::vector<std::string>, const char*> ways[] = {
      {{"Home/purse/gold", "store/coins/silver/get"}, "slowInternet"},
      {{"store/close", "Home/entrances/gifts", "giftTray/frame/entrances/freeWheel", "free-wheel/left/spin"},
       "noInternet"}};
  for (const auto& [way, notice] : ways) {
    for (const std::string& button : way) {
      game.WaitFor(button);
      game.Click(button);
    }
    game.WaitFor(std::string(notice) + "/paper/ok");
    game.Picture(notice);
    game.Click(std::string(notice) + "/paper/ok");
  }
}
