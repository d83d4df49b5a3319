/*
 * Opens the page at the end of a level straight from records that Finish has written, without
 * playing the level. Finish quits the game, changes its files and leaves it closed; the next call
 * that needs the game starts it again on this page. Since Finish loads the old records first,
 * coins, stars and payments carry over from one call to the next within a test. Tests that change
 * more of the files do so between Finish and that next call.
 */
#include <algorithm>
#include <tuple>

#include "engine/Files.h"
#include "engine/Numbers.h"
#include "state/EncryptedFile.h"
#include "state/GameData.h"
#include "state/LevelData.h"
#include "state/UtilityData.h"
#include "tests/Errors.h"
#include "tests/Player.h"
#include "tests/state/Saved.h"

// The page at the end of a level pays once, however the game ends, and leads on.

namespace {

using ZARN_QOX::GameData;

class LevelEndPage : public testing::Test {
 protected:
  Player game{"CongratulationPage"};
  // Finish writes this and the language into the records, so a test sets them before it calls
  // Finish.
  int solvedBefore = 0;
  std::pair<int, std::string> language{1, "ENGLISH"};

  // The record as the level's end leaves it.
  void Finish(int level, int seconds, int helpUsed, int pageId = 0) {
    game.Wait(0.05f);  // makes the records of a new player
    game.Quit();
    // EncryptedFile takes a bare file name, so it has to be pointed to the folder of this copy of
    // the game first.
    engine::Files::SetFolder(game.DataFolder());
    GameData player;
    ZARN_QOX::EncryptedFile::Load("GameData.json", player);
    player.CurrentLevel = level;
    player.CurrentLevelCategory = ZARN_QOX::EnumLevelCategory::QM46;
    player.lastLevelCompletedTime = seconds;
    player.congratulationPageId = pageId;
    std::tie(player.currentLanguage, player.currentLang) = language;
    ZARN_QOX::EncryptedFile::Save("GameData.json", player);
    ZARN_QOX::LevelData map;
    ZARN_QOX::EncryptedFile::Load("QMLevelData.json", map);
    // The chapter has the levels 901 to 920, which makes the indexes 0 to 19.
    const int index = level - 901;
    map.QM46HintSpent[index] = helpUsed;
    map.QM46LevelCompleted[index] = map.QM46LevelState[index] = UTF::UtilityData::COMPLETED_STATE;
    // Level 920 has no successor; without the check index 20 would be written.
    if (index + 1 < 20) map.QM46LevelState[index + 1] = UTF::UtilityData::UNLOCK_STATE;
    // These are levels of another chapter, so they raise the number of solved levels without
    // touching the path that is tested.
    for (int i = 0; i < solvedBefore; ++i) map.QM1LevelCompleted[i] = UTF::UtilityData::COMPLETED_STATE;
    ZARN_QOX::EncryptedFile::Save("QMLevelData.json", map);
  }
  // Reads the number on the screen, not the saved one, so the page has to be there. While coins
  // fly it may lag behind.
  int Coins() { return std::stoi(game.Read("page/purse/gold/number: Text.text")); }
};

}  // namespace

TEST_F(LevelEndPage, PaysForHelpOnceAndCountsStars) {
  Finish(901, 1200, 65);
  game.WaitFor("claim/panel/collect");
  const int before = Coins();
  // 65 spent on help give 6 back, and 100 give 10 in a later test: a tenth, without the fraction.
  EXPECT_EQ(game.Read("claim/panel/amount: Text.text"), "6");
  game.Picture("claim");
  game.Click("claim/panel/collect");
  game.WaitUntil([&] { return Coins() == before + 6; });  // with the last coin that flies
  game.Wait(4);
  EXPECT_EQ(game.Read("page/score: Text.text"), "20000");
  EXPECT_EQ(game.Read("page/time: Text.text"), "00:20:00");
  EXPECT_EQ(game.Read("page/stars/number: Text.text"), "3");
  game.Picture("stars");
  game.WaitFor("page/result/claim");
  game.Click("page/result/claim");
  EXPECT_EQ(game.Read("effects/keys/panel/amount: Text.text"), "+1");
  // The same level again, but slower. The stars of the better finish stay, and the help is not
  // paid for twice.
  Finish(901, 1300, 65);
  game.WaitFor("page/next");
  EXPECT_FALSE(game.IsActive("claim/panel"));
  EXPECT_EQ(game.Read("page/stars/number: Text.text"), "3");
  EXPECT_EQ(Coins(), before + 6);
}

TEST_F(LevelEndPage, TakesPressesAsSoonAsItsButtonsAreSeen) {
  Finish(901, 700, 0);
  game.WaitFor("claim/panel/collect");
  game.Click("claim/panel/collect");
  // Clicks at the first moment the button is active, not after a WaitFor, to show that no press is
  // lost while the page is still moving.
  game.WaitUntil([&] { return game.IsActive("page/result/claim"); });
  game.Click("page/result/claim");
  EXPECT_FALSE(game.IsActive("page/result/claim"));
}

// The question comes by itself, while somebody may be reaching for anything else.
TEST_F(LevelEndPage, AsksForARatingBesideAllThatCanBePressed) {
  // The second round finishes 901 again, which has been paid by then, so its claim panel doesn't
  // come. That is why the wait below accepts either start of the page.
  for (const auto& [level, account] : {std::pair(901, "Ada"), {901, "none"}, {920, "Ada"}}) {
    game.options = {{"account", account}};
    Finish(level, 700, 0);
    game.WaitUntil([&] { return game.IsActive("claim/panel") || game.IsActive("page/result"); });
    if (game.IsActive("claim/panel")) game.Click("claim/panel/collect");
    game.WaitFor("page/result/claim");
    game.WaitFor("page/ways/challenge");
    std::vector<engine::Vector2> before;
    // Keeps the last set of touchable places from before the question appeared, at most about a
    // tenth of a second old.
    while (!game.IsActive("page/review")) {
      before = game.Touchable();
      game.Wait(0.1f);
    }
    const std::vector<engine::Vector2> after = game.Touchable();
    // Only places that are gone count as an error; the question may add its own.
    for (const engine::Vector2 place : before)
      EXPECT_TRUE(std::ranges::find(after, place) != after.end()) << "covered: " << place.x << ", " << place.y;
    game.Picture(std::string(account) + engine::ToText(level));
  }
}

TEST_F(LevelEndPage, PaysAtTheNextStartWhatWasNotCollected) {
  Finish(901, 1200, 65);
  game.WaitFor("claim/panel/collect");
  const int before = Coins();
  // Kill gives the game no chance to save on its way out, so the reward must be on disk already.
  game.Kill();
  // The first start pays the 6 coins. The second must show the same sum, not before + 12.
  for (int start = 0; start < 2; ++start) {
    game.WaitFor("page/next");
    EXPECT_EQ(Coins(), before + 6);
    EXPECT_FALSE(game.IsActive("claim/panel"));
    game.Reopen();
  }
}

// The button prepares what it shows, in Russia too, and waits for it a moment.
TEST_F(LevelEndPage, GivesTwoKeysForAnAdvertWithTheFirstPress) {
  for (const std::string zone : {"Europe/Berlin", "Europe/Moscow"})
    for (const int seconds : {0, 2}) {
      // Both zones are tried with an advert that is ready at once and with one that takes 2
      // seconds. In the slow case the single press has to last until the advert is there.
      game.Set("time zone", zone);
      game.Set("outside", engine::Json::Parse(R"({"Adverts.Load": )" + engine::ToText(seconds) + "}"));
      Finish(901, 700, 0, 1);
      game.WaitFor("page/result/double");
      const std::string keys = "page/purse/keys/number: Text.text";
      // The keys of earlier rounds stay in the records, so each round compares with its own start.
      const int before = std::stoi(game.Read(keys));
      game.Click("page/result/double");
      game.WaitFor("advert/collect");
      game.Click("advert/collect");
      game.WaitUntil([&] { return std::stoi(game.Read(keys)) == before + 2; });
    }
}

TEST_F(LevelEndPage, GivesNothingForASkippedLevel) {
  Finish(902, 700, 100, 1);
  game.WaitFor("page/next");
  EXPECT_EQ(game.Read("page/score: Text.text"), "0");
  EXPECT_EQ(game.Read("page/stars/number: Text.text"), "0");
  EXPECT_FALSE(game.IsActive("claim/panel"));
  // The skip has not used up the reward, so the first real finish still pays a tenth of 100.
  Finish(902, 1500, 100);  // what was used before the skip counts for who plays it after all
  game.WaitFor("claim/panel/collect");
  EXPECT_EQ(game.Read("claim/panel/amount: Text.text"), "10");
}

TEST_F(LevelEndPage, OpensTheStoreWhereItWasAskedFor) {
  Finish(901, 100, 0, 1);
  game.WaitFor("page/purse/gold");
  game.Click("page/purse/gold");
  game.WaitFor("pages/store/close");
  game.Picture("store coins");
  game.Click("pages/store/close");
  // The skips lead to the part of the store with the exchange, while the gold above leads to the
  // coins.
  game.Click("page/purse/skips");
  game.WaitFor("pages/store/tabs/exchange");
  game.Picture("store help");
  game.Click("pages/store/tabs/exchange");
  game.Wait(0.5f);
  game.Picture("exchange");
}

// Whoever presses with several fingers gets one level further, not two.
TEST_F(LevelEndPage, LeadsOnOnce) {
  Finish(901, 700, 0, 1);
  game.WaitFor("page/next");
  // All three fingers are down before the first is lifted, and one of them is on another button.
  // Starting from 901 the result must be 902: neither 903 nor 901 again.
  game.Press("page/next", 0);
  game.Press("page/again", 1);
  game.Press("page/next", 2);
  for (const int finger : {0, 1, 2}) game.Release(finger);
  game.WaitUntil([&] { return !game.IsActive("page/next") && game.IsActive("level"); });
  game.Quit();
  EXPECT_EQ(Saved<GameData>(game, "GameData.json").CurrentLevel, 902);
}

// The end of the level had moved the path on: who plays it again goes on after it, and who goes home with the next one.
TEST_F(LevelEndPage, LeadsHomeOrIntoTheSameLevelAgain) {
  // Finish leaves QM46CurrentLevel as it was, so the step to 902 is made here, while the game is
  // still closed.
  const auto finish = [this] {
    Finish(901, 700, 0, 1);
    auto map = Saved<ZARN_QOX::LevelData>(game, "QMLevelData.json");
    map.QM46CurrentLevel = 902;
    Save(game, "QMLevelData.json", map);
  };
  finish();
  game.WaitFor("page/home");
  game.Click("page/home");
  game.WaitFor("Home/play");
  EXPECT_EQ(game.Read("Home/solved: Text.text"), "1/20");
  game.Quit();
  EXPECT_EQ(Saved<ZARN_QOX::LevelData>(game, "QMLevelData.json").QM46CurrentLevel, 902);
  finish();
  game.WaitFor("page/again");
  game.Click("page/again");
  game.WaitUntil([&] { return !game.IsActive("page/next") && game.IsActive("level"); });
  game.Quit();
  EXPECT_EQ(Saved<GameData>(game, "GameData.json").CurrentLevel, 901);
  // Going home kept 902 on the path; playing again has put it back to 901.
  EXPECT_EQ(Saved<ZARN_QOX::LevelData>(game, "QMLevelData.json").QM46CurrentLevel, 901);
}

TEST_F(LevelEndPage, LeadsFromTheLastLevelOfTheChapterToItsPath) {
  Finish(920, 700, 0, 1);
  game.WaitFor("page/final/levels");
  EXPECT_FALSE(game.IsActive("page/next"));
  game.Click("mystery-boxes/two");
  EXPECT_TRUE(game.IsActive("mystery-boxes/two/open"));
  EXPECT_FALSE(game.IsActive("final/label")) << "there is nothing left to choose";
  game.Picture("last");
  game.Click("page/final/levels");
  game.WaitFor("levels/home");
  // Only 920 has been solved, so being at the end of the path doesn't make the count 20.
  EXPECT_EQ(game.Read("levels/progress/count: Text.text"), "1");
  game.Click("levels/home");
  game.WaitFor("Home/play");
}

// Any level can be played first, also the last one.
TEST_F(LevelEndPage, CallsTheChapterCompleteOnceAllItsLevelsAreSolved) {
  for (const bool areAllSolved : {false, true}) {
    Finish(920, 700, 0, 1);
    auto map = Saved<ZARN_QOX::LevelData>(game, "QMLevelData.json");
    // Finish has marked 920 alone as solved, which is the first case; the second marks the whole
    // chapter.
    if (areAllSolved)
      for (int& state : map.QM46LevelCompleted) state = UTF::UtilityData::COMPLETED_STATE;
    Save(game, "QMLevelData.json", map);
    game.WaitFor("page/final/levels");
    EXPECT_EQ(game.IsActive("label/words/over"), areAllSolved);
    EXPECT_TRUE(game.IsActive("label/words/choose"));
    game.Picture(areAllSolved ? "complete" : "last level");
  }
}

// Whoever gets the picture sees what was reached, and no ways on. All of them are there again afterwards, and no
// others.
TEST_F(LevelEndPage, IsSharedWithoutItsButtons) {
  for (const int level : {901, 920}) {
    game.Set("screen", false);
    // Stays set afterwards, which does no harm because 920 is the last round.
    if (level == 920) language = {4, "GERMAN"};
    Finish(level, 700, 0, 1);
    game.WaitFor("page/result/double");
    const bool isLast = level == 920;
    const std::string way = isLast ? "page/final/levels" : "page/next";
    game.Set("screen", true);
    game.Click("page/ways/share");
    // Must be gone right after the click, before the picture is taken; the checks after the copy
    // see that it is back.
    EXPECT_FALSE(game.IsActive(way + "/label"));
    game.WaitFor("share/copy");
    EXPECT_EQ(game.Read("share/title: Text.text"), isLast ? "Meilenstein erreicht!" : "Milestone alert!");
    game.Picture(isLast ? "last level" : "level");
    game.Click("share/copy");
    EXPECT_TRUE(game.Copied().starts_with(isLast ? "Spiel mit uns: http" : "Lets Join with us: http")) << game.Copied();
    // Exactly one of the two ways on belongs to each level, so bringing back everything that was
    // hidden or could be hidden would fail here.
    EXPECT_EQ(game.IsActive("page/next/label"), !isLast);
    EXPECT_EQ(game.IsActive("page/final/levels/label"), isLast);
    EXPECT_FALSE(game.IsActive("page/review"));
  }
}

TEST_F(LevelEndPage, PaysAndLeadsOnWithoutANetwork) {
  // Parts of the messages that the missing network causes. They are announced before the game goes
  // offline, since they are no failure of this test.
  for (const char* error : {": Error: ", "Failed to get location", "Login logging failed", "Level activity failed",
                            "Response Code: 0", "Response Text: "})
    ExpectError(error);
  Finish(901, 1200, 65);
  // Finish has closed the game, so the page starts without a network instead of losing it halfway.
  game.SetOnline(false);
  game.WaitFor("claim/panel/collect");
  const int before = Coins();
  game.Click("claim/panel/collect");
  game.WaitUntil([&] { return Coins() == before + 6; });
  for (const std::string page : {"pages/store", "pages/piggy-bank/frame"}) {
    const std::string way = page == "pages/store" ? "page/purse/gold" : "page/ways/pig";
    game.WaitFor(way);
    game.Click(way);
    game.WaitFor(page + "/close");
    game.Click(page + "/close");
  }
  game.WaitFor("page/next");
  EXPECT_FALSE(game.IsActive("board/all"));
  game.Picture("offline");
  game.Click("page/next");  // which has to be fetched
  game.WaitFor("loading/home");
  game.Click("loading/home");
  game.WaitFor("Home/play");
}

TEST_F(LevelEndPage, IsProudOfEveryFiftiethLevelAndAsksForStars) {
  // Together with 901 this makes the 25 that the page of praise shows.
  solvedBefore = 24;
  for (const auto& [number, name] : {std::pair(1, "ENGLISH"), {2, "ARABIC"}, {4, "GERMAN"}, {24, "THAI"}}) {
    language = {number, name};
    game.options = {{"account", name}};
    Finish(901, 700, 0);
    // All rounds use the same records, and 901 is paid in the first one; later there is nothing to
    // collect.
    if (number == 1) {
      game.WaitFor("claim/panel/collect");
      game.Click("claim/panel/collect");
    }
    game.WaitFor("pages/milestone/paper/ok");
    game.Wait(0.1f);
    EXPECT_EQ(game.Read("pages/milestone/paper/levels/number: Text.text"), "25");
    EXPECT_EQ(game.Read("pages/milestone/paper/player: Text.text"), name);
    game.Picture(std::string("milestone-") + name);
    // Presses the spot rather than the button, because the praise lies over it. The press must not
    // start the level again, or the ok below would be gone.
    game.Click(game.Where("page/again"));  // whoever reached for it sees the praise, too
    game.Click("pages/milestone/paper/ok");
    game.WaitFor("page/review/yes");
    game.Wait(2);
    game.Picture(std::string("end-") + name);
    const float word = game.Where("page/which/word").x, level = game.Where("page/which/number").x;
    // Number 2 is Arabic, where the word stands to the right of the number.
    EXPECT_EQ(word < level, number != 2) << "who reads from the right finds the word there";
    // The rating is given only in the last round, because the question doesn't return after it and
    // each round waits for it above.
    if (number != 24) continue;
    game.Click("page/review/yes");
    // Counting starts at 0, so this is the fourth star; the fifth must stay empty.
    game.Click("rate-us/paper/stars/star[3]");
    EXPECT_TRUE(game.IsActive("rate-us/paper/stars/star[3]/given"));
    EXPECT_FALSE(game.IsActive("rate-us/paper/stars/star[4]/given"));
    game.Wait(0.1f);
    game.Picture("stars for the game");
    game.Click("rate-us/paper/send");
    game.Picture("thanks");
    game.WaitUntil([&] { return !game.IsActive("rate-us"); });
    Finish(901, 700, 0);
    game.WaitFor("pages/milestone/paper/ok");
    game.Click("pages/milestone/paper/ok");
    game.Wait(2);
    EXPECT_FALSE(game.IsActive("page/review"));  // once is enough
  }
}
