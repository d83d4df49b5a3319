/*
 * Plays home as a new or returning player and checks what it asks, pays, shows and opens. A new
 * player gets the difficulty question, then the welcome with its coins; a daily gift waits until
 * nothing else is open. Tests that need another beginning write the encrypted records of the
 * player or the levels and let the game start with them. Where an account carries progress between
 * devices, several Player objects run side by side.
 */
#include "engine/Files.h"
#include "engine/Numbers.h"
#include "state/EncryptedFile.h"
#include "state/GameData.h"
#include "state/LevelData.h"
#include "tests/Player.h"
#include "tests/state/Saved.h"

namespace {

// Home as a new player finds it, and its questions answered.
class Home : public testing::Test {
 protected:
  // Leaves the welcome open, because collecting is what the tests vary: pressed three times, or
  // cut off by a kill.
  void AnswerQuestions() {
    game.WaitFor("difficulty/paper/relaxed");
    game.Picture("difficulty");
    game.Click("difficulty/paper/relaxed");
    game.WaitFor("welcome/paper/collect");
    game.Picture("welcome");
  }
  Player game{"NewMainMenu"};
};

}  // namespace

TEST_F(Home, AsksHowToPlayAndPaysTheWelcomeOnce) {
  game.WaitFor("Home/play");
  EXPECT_FALSE(game.IsActive("difficulty"));
  AnswerQuestions();
  // The place is looked up once, so the later presses land there even when the button is already
  // gone. Three presses must pay 30, not 90.
  const engine::Vector2 collect = game.Where("welcome/paper/collect");
  for (int i = 0; i < 3; ++i) game.Click(collect);
  game.WaitUntil([&] { return !game.IsActive("welcome"); });
  EXPECT_EQ(game.Read("Home/purse/gold/number: Text.text"), "30");
  game.Picture("home");
  game.Reopen();
  // Long enough for a question to turn up; checked at once, its absence would prove nothing.
  game.Wait(6);
  EXPECT_FALSE(game.IsActive("difficulty"));
  EXPECT_FALSE(game.IsActive("welcome"));
  EXPECT_EQ(game.Read("Home/purse/gold/number: Text.text"), "30");
}

TEST_F(Home, KeepsTheWelcomeOfWhoLeavesWhileTheCoinsFly) {
  AnswerQuestions();
  game.Click("welcome/paper/collect");
  // The kill comes straight after the press, so the 30 coins must be stored by then and not when
  // the flying coins land.
  game.Kill();
  game.Wait(6);
  EXPECT_FALSE(game.IsActive("welcome"));
  EXPECT_EQ(game.Read("Home/purse/gold/number: Text.text"), "30");
}

// A player who comes with progress from another device has all three waiting.
TEST_F(Home, AsksOneQuestionAfterTheOther) {
  ChangePlayer(game, [](ZARN_QOX::GameData& player) { player.ondayOfferPopUp = true; });
  game.WaitFor("difficulty/paper/relaxed");
  game.Wait(1);
  EXPECT_FALSE(game.IsActive("daily-gift")) << "it would drop in behind the question";
  game.Picture("first");
  game.Click("difficulty/paper/relaxed");
  game.WaitFor("welcome/paper/collect");
  game.Wait(1);
  game.Picture("second");
  game.Click("welcome/paper/collect");
  game.WaitFor("daily-gift/frame/toRight");
  game.Wait(1);
  game.Picture("third");
  game.Click("daily-gift/frame/toRight");
  game.Click("daily-gift/frame/gold/take");
  // 30 from the welcome and 5 from the gift make 35.
  game.WaitUntil([this] { return game.Read("Home/purse/gold/number: Text.text") == "35"; });
}

TEST_F(Home, AsksNothingOfWhoeverTypesTheirName) {
  // Without an account the game first asks for a name. Both questions must hold back for as long
  // as that takes and come once the name is confirmed.
  game.options["account"] = "none";
  game.WaitFor("create-user/question/yes");
  game.Wait(8);
  EXPECT_FALSE(game.IsActive("difficulty"));
  EXPECT_FALSE(game.IsActive("welcome"));
  game.Click("create-user/question/yes");
  AnswerQuestions();
}

TEST_F(Home, KeepsItsGiftUntilNothingLiesOverIt) {
  // Each press of a way opens one more page, so the length of a way is also the number of times
  // Back is needed to get home.
  const std::vector<std::vector<std::string>> ways = {{"Home/options"},
                                                      {"Home/path"},
                                                      {"Home/entrances/games", "mystery/cards/soon"},
                                                      {"Home/entrances/gifts"},
                                                      {"Home/entrances/best", "bestTray/frame/entrances/medals"}};
  for (const auto& way : ways) {
    game.Quit();
    // The gift appeared at the end of the round before, so it is made due again while the game is
    // closed.
    ChangePlayer(game, [](ZARN_QOX::GameData& player) {
      AnswerHome(player);
      player.DailyGiftOffer.completed = false;
    });
    for (const std::string& step : way) {
      game.WaitFor(step);
      game.Click(step);
    }
    game.Wait(8);
    // For the way over games to the soon card this runs twice: no gift over the card's page, Back,
    // no gift over the games, Back. Only then may it drop in.
    for (size_t page = 0; page < way.size(); ++page) {
      EXPECT_FALSE(game.IsActive("daily-gift")) << way.back();
      game.PressBack();
      game.Wait(1);
    }
    game.WaitFor("daily-gift/frame/close");
  }
}

TEST_F(Home, KeepsATrayOpenForWhoeverPressesBetweenItsSigns) {
  ChangePlayer(game, AnswerHome);
  game.WaitFor("Home/entrances/gifts");
  game.Click("Home/entrances/gifts");
  const engine::Vector2 wheel = game.Where("giftTray/frame/entrances/freeWheel"),
                        next = game.Where("giftTray/frame/entrances/prizeWheel");
  // Halfway between two signs: for signs at 400 and 600 the press lands at 500. It hits neither,
  // but it is still inside the tray and must not close it.
  game.Click(engine::Vector2{(wheel.x + next.x) / 2, wheel.y});
  EXPECT_TRUE(game.IsActive("giftTray"));
  game.Wait(1);  // a double press on the entrance only opens it
  game.Click(engine::Vector2{1000, 300});
  EXPECT_FALSE(game.IsActive("giftTray"));
}

// Nobody has to wait for the questions, and nobody misses them.
TEST_F(Home, AsksWhoPlaysAtOnceWhenTheyComeBack) {
  game.Wait(1.2f);  // the entrances are still to come
  game.Click("Home/play");
  // Home disappears before the level is ready, so the loading screen has to be gone as well.
  game.WaitUntil([this] { return !game.IsActive("Home") && !game.IsActive("loading"); });
  // The questions were due at home; this gives them time to show up wrongly inside the level.
  game.Wait(8);
  EXPECT_FALSE(game.IsActive("difficulty"));
  game.PressBack();
  game.WaitFor("quitLevel/yes");
  game.Click("quitLevel/yes");
  AnswerQuestions();
  game.Click("welcome/paper/collect");
  game.WaitUntil([this] { return !game.IsActive("welcome"); });
  game.WaitFor("Home/entrances/games");
}

TEST_F(Home, ItsLargeButtonLeadsIntoTheLevel) {
  // Only waits for the button to be active, so that its word is read at the earliest moment; the
  // later WaitFor is for pressing it.
  game.WaitUntil([this] { return game.IsActive("Home/play"); });
  EXPECT_EQ(game.Read("Home/play/label: Text.text"), "Play") << "it is never seen without its word";
  game.WaitFor("Home/play");
  game.Click("Home/play");
  game.WaitUntil([this] { return !game.IsActive("Home"); });
}

TEST_F(Home, LeadsToThePathAndBack) {
  game.WaitFor("Home/path");
  game.Click("Home/path");
  game.Wait(0.5f);
  EXPECT_TRUE(game.IsActive("levels/path"));
  game.Picture("path");
  game.Click("levels/purse/gold");
  game.WaitFor("store/close");  // in front of the path
  game.Picture("store on path");
  game.Click("store/close");
  game.Click("levels/home");
  game.WaitFor("Home/play");
  game.Picture("back");
}

TEST_F(Home, OpensThePathAfterTheLastLevel) {
  game.WaitFor("Home/play");
  game.Quit();
  // Points the file functions of this process at the game's own folder, so that Load and Save
  // below reach its records.
  engine::Files::SetFolder(game.DataFolder());
  ZARN_QOX::LevelData map;
  // Loaded before it is changed, so that the rest of the level record stays as the game wrote it.
  ZARN_QOX::EncryptedFile::Load("QMLevelData.json", map);
  // The chapter has 20 levels from 901 to 920, so 921 is one past its end. With no level to lead
  // into, the play button opens the path.
  map.QM46CurrentLevel = 921;
  ZARN_QOX::EncryptedFile::Save("QMLevelData.json", map);
  game.WaitFor("Home/play");
  game.Click("Home/play");
  EXPECT_TRUE(game.IsActive("levels/path"));
}

TEST_F(Home, SellsHelpInItsStore) {
  AnswerQuestions();
  game.Click("welcome/paper/collect");
  game.WaitUntil([this] { return !game.IsActive("welcome"); });
  game.WaitFor("Home/entrances/shop");
  game.Click("Home/entrances/shop");
  game.WaitFor("store/tabs/help");
  game.Wait(1);
  game.Picture("store");
  game.Click("store/close");
  // The counter of hints in the purse is a second way into the store.
  game.Click("Home/purse/hints");
  game.WaitFor("store/close");
}

TEST_F(Home, ShowsMedalsAndPlayersOnTheirBoards) {
  game.Wait(6);
  AnswerQuestions();
  game.Click("welcome/paper/collect");
  game.WaitUntil([this] { return !game.IsActive("welcome"); });
  game.Click("Home/entrances/best");
  game.Picture("best");
  game.Click("bestTray/frame/entrances/players");
  game.Wait(1);
  game.Picture("players");
}

// What they wanted to see opens as soon as they are known.
TEST(HomeWithoutAnAccount, AsksToSignInBeforeItShowsABoard) {
  // The entrance and the screen it opens have different names: players leads to board, medals to
  // achievements.
  const std::pair<const char*, const char*> screens[] = {{"players", "board"}, {"medals", "achievements"}};
  for (const auto& [entrance, screen] : screens) {
    SCOPED_TRACE(screen);
    Player known("NewMainMenu"), game("NewMainMenu");
    known.WaitFor("Home/play");
    game.options["account"] = "none";
    ChangePlayer(game, AnswerHome);
    TellName(game);
    // The entrance is copied under its own name because C++17 does not let a lambda capture a
    // structured binding directly.
    const auto ask = [&, entrance = entrance] {
      game.WaitFor("Home/entrances/best");
      game.Click("Home/entrances/best");
      game.Click("bestTray/frame/entrances/" + std::string(entrance));
      game.WaitFor("pop-up-hub/leaderboard/yes");
    };
    ask();
    game.Wait(0.1f);
    game.Picture(screen);
    // A "no" must not settle the matter: the same entrance has to ask again. After the "yes" and
    // the sign-in the wanted screen opens without another press.
    game.Click("pop-up-hub/leaderboard/no");
    game.PressBack();
    ask();
    game.Click("pop-up-hub/leaderboard/yes");
    game.WaitFor("sign-in/cancel");
    game.Click("sign-in/window/list/account[1]");
    game.WaitFor(std::string(screen) + "/close");
    game.Click(std::string(screen) + "/close");
    game.PressBack();  // the tray
    game.WaitFor("Home/entrances/games");
    game.Click("Home/entrances/games");
    game.WaitFor("mystery/cards/soon");
    game.Wait(0.5f);
    game.Click("mystery/cards/soon");
    game.WaitFor("pop-up-hub/comingSoon/cross");
    // Both questions live in the same hub, so the one answered earlier could come up again
    // together with this one.
    EXPECT_FALSE(game.IsActive("pop-up-hub/leaderboard")) << "it stands alone";
  }
}

TEST(HomeLanguages, AllOfHomeIsInThePlayersLanguage) {
  const struct {
    int number;
    // Without a word for play the label is not compared, and only the pictures are taken, as for
    // Arabic.
    const char *name, *play;
  } languages[] = {{1, "ENGLISH", "Play"}, {4, "GERMAN", "Spielen"}, {24, "THAI", "เล่น"}, {2, "ARABIC", nullptr}};
  for (const auto& [number, name, play] : languages) {
    SCOPED_TRACE(name);
    Player game;
    game.WaitFor("title/accept");
    game.Click("title/accept");
    const std::string slot = "pages/language/frame/slot[" + engine::ToText(number - 1) + "]";
    game.WaitFor(slot);
    game.Click(slot);
    game.Click("pages/language/frame/continue");
    game.WaitFor("Home/play");
    game.Wait(0.1f);
    if (play) EXPECT_EQ(game.Read("Home/play/label: Text.text"), play);
    game.Picture(std::string(name) + "-home");
    game.WaitFor("difficulty/paper/relaxed");
    game.Wait(0.1f);
    game.Picture(std::string(name) + "-difficulty");
    game.Click("difficulty/paper/relaxed");
    game.WaitFor("welcome/paper/collect");
    game.Picture(std::string(name) + "-welcome");
  }
}

// Counters of what the player lacks are hidden, and the rest moves together.
TEST(HomePurse, ShowsWhatThePlayerHas) {
  const struct {
    int keys, silverKeys;
  } cases[] = {{0, 9}, {2, 10}};
  for (const auto& [keys, silverKeys] : cases) {
    SCOPED_TRACE(keys);
    Player game("NewMainMenu");
    game.Quit();
    engine::Files::SetFolder(game.DataFolder());
    // Built from defaults and not loaded, so nothing from an earlier start can add a counter.
    ZARN_QOX::GameData record;
    record.IsOldUsers = true;
    record.currentLanguage = 1;
    record.KeyCount = keys;
    record.SilverKeyCount = silverKeys;
    ZARN_QOX::EncryptedFile::Save("GameData.json", record);
    game.WaitFor("Home/play");
    EXPECT_EQ(game.IsActive("Home/purse/keys"), keys > 0);
    EXPECT_EQ(game.IsActive("Home/purse/silverKeys"), silverKeys > 9);
    game.Picture("purse" + engine::ToText(keys));
  }
}

// The account brings it a moment after home has opened.
TEST(HomeOfASecondDevice, ShowsWhatWasReachedOnTheFirst) {
  Player first("NewMainMenu");
  first.WaitFor("Home/play");
  ChangePlayer(first, [](ZARN_QOX::GameData& player) { player.KeyCount = 2; });
  auto map = Saved<ZARN_QOX::LevelData>(first, "QMLevelData.json");
  map.QM46LevelCompleted[0] = 3;
  Save(first, "QMLevelData.json", map);
  first.WaitFor("Home/play");
  // Time at home with the account, so that the keys and the solved level reach it before the other
  // devices look.
  first.Wait(2);

  // The second device has its account from the start, while the third begins without one and signs
  // in through the settings.
  Player second("NewMainMenu"), third("NewMainMenu");
  third.options["account"] = "none";
  ChangePlayer(third, AnswerHome);
  TellName(third);
  third.WaitFor("Home/options");
  // Nothing is here before the sign-in, so keys seen later can only have come with the account.
  EXPECT_FALSE(third.IsActive("Home/purse/keys"));
  third.Click("Home/options");
  third.WaitFor("settings/frame/account");
  third.Click("settings/frame/account");
  third.WaitFor("sign-in/window/list/account[1]");
  third.Click("sign-in/window/list/account[1]");
  for (Player* device : {&second, &third}) {
    // One completed level out of 20 reads "1/20"; the keys must arrive too, as they come from a
    // different record.
    device->WaitUntil(
        [&] { return device->Read("Home/solved: Text.text") == "1/20" && device->IsActive("Home/purse/keys"); });
  }

  Player hasty("NewMainMenu");  // is on the path by then
  hasty.Click("Home/path");
  // The path is already open when the progress arrives, so its count has to change in place.
  hasty.WaitUntil([&] { return hasty.Read("levels/progress/count: Text.text") == "1"; });
}
