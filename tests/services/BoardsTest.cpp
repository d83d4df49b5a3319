/*
 * Lets several copies of the game report times and compares the boards that each of them then
 * shows. ReportFrom clicks a button of BoardPage and waits for its answer, after which the texts
 * of the page or the service's own screens are read. The copies see each other's results, so the
 * order of the reports decides what stands on a board.
 */
#include "platform/GameAccount.h"
#include "tests/PlayedGame.h"
#include "tests/Player.h"

// Boards and medals, as players of several copies of the game see them.

namespace {

const Surrounding friends("friends", [](const engine::Json& names) {
  std::vector<std::string> all;
  for (const engine::Json& name : names.items) all.push_back(name.Text());
  platform::GameAccount::SetFriends(all);
});

// BoardPage empties core at the start and writes "own" at the end of a report, so finding that
// word means that this report is complete.
void ReportFrom(Player& game, const std::string& button) {
  game.Click(button);
  game.WaitUntil([&] { return game.Read("BoardPage.core").find("own") != std::string::npos; });
}

// English comes last, so whatever is opened after the loop is in English again.
const std::string languages[] = {"german", "thai", "arabic", "english"};

void LookInAllLanguages(Player& game, const std::string& button, const std::string& screen) {
  for (const std::string& language : languages) {
    game.Click(language);
    game.Click(button);
    game.WaitFor(screen + "/close");
    game.Wait(0.1f);
    game.Picture(screen + "-" + language);
    // The screens are closed by the back button here, which must work as well as their close
    // button.
    game.PressBack();
    game.Wait(0.1f);
    EXPECT_FALSE(game.IsActive(screen));
  }
}

}  // namespace

TEST(Boards, ShowEachPlayerAllOthersTheFastestFirst) {
  Player ada("boards"), ben("boards");
  ada.options["account"] = "Ada";
  ben.options["account"] = "Ben";
  ReportFrom(ada, "fast");
  ReportFrom(ada, "slow");  // the best time counts
  ReportFrom(ben, "slow");
  // The account counts ranks from 1 and the score service from 0, so Ben is 2 in one text and 1 in
  // the other. Ada's slower second report has left her 61000 in place.
  EXPECT_EQ(ben.Read("BoardPage.account"), "1 Ada 61000, 2 Ben 3725000, own 2");
  EXPECT_EQ(ben.Read("BoardPage.core"), R"(0 Ada 61000, 1 Ben 3725000, own 1 {"country":"Malta"})");
  EXPECT_EQ(ben.Read("BoardPage.friends"), "1 of the friends");  // Ada is none
  ben.Set("friends", engine::Json::Parse(R"(["Ada"])"));
  ReportFrom(ben, "slow");
  // With Ada as a friend Ben falls from first to second, since her time is shorter.
  EXPECT_EQ(ben.Read("BoardPage.friends"), "2 of the friends");
  ReportFrom(ada, "slow");
  EXPECT_EQ(ada.Read("BoardPage.account"), "1 Ada 61000, 2 Ben 3725000, own 1");
  EXPECT_EQ(ada.Read("BoardPage.core"), R"(0 Ada 61000, 1 Ben 3725000, own 0 {"country":"Malta"})");
}

TEST(Boards, NeedTheNetworkAndAPlayer) {
  Player game("boards"), nobody("boards");
  game.Wait(1);
  game.SetOnline(false);
  game.Click("fast");
  game.Wait(0.2f);
  EXPECT_EQ(game.Read("BoardPage.account"), "NetworkError");
  // Without an account the first service refuses, but the nameless way to the other one stays
  // open. After Reopen it must find the same player, or the board would hold two rows named
  // Nobody.
  nobody.options["account"] = "none";
  nobody.Click("fast");
  nobody.Wait(0.2f);
  EXPECT_EQ(nobody.Read("BoardPage.account"), "NotAuthenticated");
  ReportFrom(nobody, "nameless");  // the other service takes anybody
  EXPECT_EQ(nobody.Read("BoardPage.core"), R"(0 Nobody 70000, own 0 {"country":"Malta"})");
  nobody.Reopen();
  ReportFrom(nobody, "nameless");  // and knows them again
  EXPECT_EQ(nobody.Read("BoardPage.core"), R"(0 Nobody 70000, own 0 {"country":"Malta"})");
}

TEST(Boards, HaveAScreenThatInvitesOthersWhileOneIsAlone) {
  Player game("boards");
  game.options["account"] = "Ada";
  ReportFrom(game, "slow");
  game.Click("showBoard");
  game.WaitFor("board/close");
  EXPECT_TRUE(game.IsActive("board/alone"));
  game.Wait(0.1f);
  game.Picture("alone");
  game.Click("board/close");
  // The names try right-to-left writing, Thai signs and a length that hardly fits a row. All four
  // players are faster than Ada.
  for (const std::string name : {"Ben", "عمر", "สมชาย", "Bartholomew Featherstonehaugh-Cholmondeley the Third"}) {
    Player other("boards");
    other.options["account"] = name;
    ReportFrom(other, "fast");
  }
  const engine::Vector2 place = game.Where("showBoard");
  for (int press = 0; press < 2; ++press) game.Click(place);  // one screen for both
  game.WaitFor("board/close");
  game.Wait(0.2f);
  EXPECT_FALSE(game.IsActive("board/alone"));
  EXPECT_EQ(game.Read("board/rows/row[0]/name: Text.text"), "Ben");  // of equal ones the first
  // This is rank "5" followed by the score "1:02:05". Ada stands behind four others, and 3725000
  // milliseconds are 1 hour, 2 minutes and 5 seconds.
  EXPECT_EQ(game.Read("board/own/rank: Text.text") + game.Read("board/own/score: Text.text"), "51:02:05");
  game.Click("board/close");
  LookInAllLanguages(game, "showAll", "board");
}

TEST(Achievements, HaveAScreenOfMedals) {
  Player game("boards");
  game.Click("showMedals");
  game.WaitFor("achievements/close");
  EXPECT_TRUE(game.IsActive("achievements/none"));
  EXPECT_EQ(game.Read("achievements/known/45/medal: Picture.picture"), "art/outside/medal-grey.png");
  EXPECT_EQ(game.Read("achievements/known/45/goal: Text.text"), "Exchange 1000 silver coins");
  game.Wait(0.1f);
  game.Picture("none");
  game.Click("achievements/close");
  // Seventeen medals are reported, and the one at 40 per cent must be sorted behind the sixteen
  // complete ones.
  game.Click("achieve");
  game.Wait(0.2f);
  LookInAllLanguages(game, "showMedals", "achievements");
  game.Click("showMedals");
  game.WaitFor("achievements/on");
  game.Click("achievements/on");
  EXPECT_TRUE(game.IsActive("achievements/places/place[1]"));
  EXPECT_EQ(game.Read("achievements/places/place[1]/goal: Text.text"), "40 %");  // the last of seventeen
  EXPECT_FALSE(game.IsActive("achievements/places/place[2]"));
  EXPECT_TRUE(game.IsActive("achievements/known/46"));
  game.Picture("last");
}
