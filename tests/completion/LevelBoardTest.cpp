/*
 * Runs several copies of the game against a shared score board and reads the rows that each of
 * them shows. Finish brings a copy to the end of a level with a given time; WaitForOwn and
 * TakeCoins then wait until the board, or the page around it, is ready to be read. Signed-in
 * players get the board "all", the others get "others". An account is set before the Finish that
 * is to use it.
 */
#include "engine/Numbers.h"
#include "tests/Player.h"
#include "tests/completion/BoardEntry.h"
#include "tests/levels/LevelPlayer.h"
#include "tests/state/Saved.h"

// The notice board at the end of a level, as players of several copies of the game see it.

namespace {

using engine::Json;

// Each makes one call of the score service fail: the first the sign-in, the second the fetching of
// a page of scores.
constexpr const char *silent = R"({"ScoreService.SignIn": "The network is not reachable."})",
                     *forgetful = R"({"ScoreService.Page": "The network is not reachable."})";

// Reopens the game, so one Player can finish several times in a test. It returns after page/end
// has gone, but the board may still be loading by then.
void Finish(Player& game, const std::string& how) {
  game.Set("level", Json::Parse(how));
  game.Reopen();
  game.Wait(0.2f);  // signed in by then
  game.Click("page/end");
  game.WaitUntil([&] { return !game.IsActive("page/end"); });
  game.Wait(0.1f);
}
// A hidden row reads as "", so this waits for the row to appear as well as for its text.
void WaitForOwn(Player& game, const std::string& entry) {
  game.WaitUntil([&] { return BoardEntry(game, "all/own") == entry; });
}

// The first finish of a level pays, and nothing else can be touched before.
void TakeCoins(Player& game) {
  // The order matters: the buttons of the page can be used only after the coins are taken, and the
  // question for a rating comes later still. Waiting for it keeps the pictures alike.
  game.WaitFor("claim/panel/collect");
  game.Click("claim/panel/collect");
  game.WaitFor("page/next");
  game.WaitFor("page/review/no");
  game.Wait(0.1f);
}

}  // namespace

TEST(LevelBoard, ShowsWhoWasFastestAndThePlayersOwnPlace) {
  Player ada("played"), ben("played");
  ada.options["account"] = "Ada";
  ben.options["account"] = "Ben";
  Finish(ada, R"({"seconds": 90})");
  WaitForOwn(ada, "1 Ada 00:01:30 ");
  EXPECT_TRUE(ada.IsActive("board/all/alone"));
  Finish(ben, R"({"seconds": 80})");
  WaitForOwn(ben, "1 Ben 00:01:20 ");
  EXPECT_FALSE(ben.IsActive("board/all/alone"));
  EXPECT_EQ(BoardEntry(ben, "all/row"), "1 Ben 00:01:20 ");
  EXPECT_EQ(BoardEntry(ben, "all/row[1]"), "2 Ada 00:01:30 ");
  EXPECT_EQ(BoardEntry(ben, "all/row[2]"), "");
  // The same 90 seconds as before, but Ben's 80 are on the board now, so Ada drops from rank 1 to
  // rank 2.
  Finish(ada, R"({"seconds": 90})");
  WaitForOwn(ada, "2 Ada 00:01:30 ");
  Finish(ada, R"({"number": 902, "seconds": 61})");  // each level has a board of its own
  WaitForOwn(ada, "1 Ada 00:01:01 ");

  Player nobody("played");
  nobody.options["account"] = "none";
  Finish(nobody, R"({"seconds": 70})");
  TakeCoins(nobody);
  EXPECT_EQ(BoardEntry(nobody, "others/row"), "1 Ben 00:01:20 ");
  EXPECT_FALSE(nobody.IsActive("board/others/alone"));
  nobody.Picture("signed out");
  nobody.Click("board/others/signIn");
  nobody.WaitFor("sign-in/cancel");
  nobody.Click("sign-in/window/list/account[1]");
  nobody.WaitUntil([&] { return !nobody.IsActive("board/others/signIn"); });
  // Signing in takes the button away but leaves the list that was already there.
  EXPECT_EQ(BoardEntry(nobody, "others/row"), "1 Ben 00:01:20 ");
}

TEST(LevelBoard, StaysBlankWhenThereIsNothingToTell) {
  // The pair 60 and 61 marks the limit for a believable time. The remaining cases use 200 seconds,
  // well above it, so that something else must be what keeps the board away.
  const struct {
    const char *how, *service;
    bool hasList;
  } cases[] = {{R"({"seconds": 60})", "{}", false},  // nobody is that fast
               {R"({"seconds": 61})", "{}", true},
               {R"({"seconds": 200})", silent, false},
               {R"({"seconds": 200})", forgetful, false},
               {R"({"seconds": 200, "challenge": true})", "{}", false},
               {R"({"seconds": 200, "number": 52})", "{}", false}};  // its board is another one
  for (const auto& one : cases) {
    Player game("played");
    game.Set("outside", Json::Parse(one.service));
    Finish(game, one.how);
    // Nothing appears in most cases, so there is nothing to wait for but time.
    game.Wait(1);
    EXPECT_EQ(game.IsActive("board/all"), one.hasList) << one.how;
    EXPECT_FALSE(game.IsActive("board/others")) << one.how;
  }
}

TEST(LevelBoard, HasAnOrdinaryTimeForALevelThatItsMakersSkip) {
  Player game("played");
  Finish(game, R"({"seconds": 5, "skipped": true})");
  game.WaitUntil([&] { return game.IsActive("board/all/row"); });
  const std::string time = game.Read("board/all/row/time: Text.text");
  // Times have a fixed width with leading zeros, so comparing the texts compares the times. The 5
  // seconds really taken must not show.
  EXPECT_GE(time, "00:15:00");
  EXPECT_LT(time, "00:20:00");
}

TEST(LevelBoard, KnowsWhoHadNoNetworkAtTheStart) {
  Player game("played");
  game.options["account"] = "Ada";
  game.Set("level", Json::Parse(R"({"seconds": 300})"));
  game.Set("outside", Json::Parse(silent));
  game.Wait(0.3f);
  // The network is back before the level ends, so the sign-in that failed at the start has to be
  // made up for by then.
  game.Set("outside", {});
  game.Click("page/end");
  WaitForOwn(game, "1 Ada 00:05:00 ");
}

TEST(LevelBoard, HasRoomForWhateverNamesPlayersChoose) {
  const char* const names[] = {"Bartholomew Featherstonehaugh-Cholmondeley the Third", "สมชาย ทองดีเจริญสุขสวัสดิ์พัฒนา",
                               "عمر بن عبد العزيز الأندلسي الطويل جدا", "<b>Tom</b>\n\n\n", "WWWWWWWWWWWWWWWWWWWWWWWW"};
  // One second more for each name gives them different times, from 61 to 65 seconds.
  int seconds = 61;
  for (const char* name : names) {
    Player other("played");
    other.options["account"] = name;
    Finish(other, R"({"seconds": )" + engine::ToText(seconds++) + "}");
    other.WaitUntil([&] { return other.IsActive("board/all/row"); });
  }
  // 36061 seconds are 10:01:01, slower than all five names, with two digits for the hours. Each
  // language is pictured signed in and, with "-out" in the name, signed out.
  for (const auto& [language, number] : {std::pair("english", 1), {"arabic", 2}, {"german", 4}, {"thai", 24}}) {
    for (const std::string account : {"Maximiliane Oberwasserstein", "none"}) {
      Player game("played");
      game.options["account"] = account;
      Finish(game, R"({"seconds": 36061, "language": )" + engine::ToText(number) + "}");
      TakeCoins(game);
      game.Picture(std::string(language) + (account == "none" ? "-out" : ""));
    }
  }
  Player alone("played");
  alone.options["account"] = "Ada";
  // No other player here finishes 905, so this board has a single entry.
  Finish(alone, R"({"seconds": 400, "number": 905, "language": 4})");
  TakeCoins(alone);
  alone.Picture("alone");
}

TEST(LevelBoard, MayHaveAButtonAndAnotherWayToSignIn) {
  Player ada("played"), game("played");
  ada.options["account"] = "Ada";
  Finish(ada, R"({"seconds": 90})");
  WaitForOwn(ada, "1 Ada 00:01:30 ");
  game.options["account"] = "none";
  Finish(game, R"({"seconds": 90, "scene": "own-buttons"})");
  game.WaitFor("page/open");
  game.Click("page/hide");
  game.Click("page/open");
  EXPECT_TRUE(game.IsActive("board/others"));
  game.Click("page/signIn");
  game.WaitFor("sign-in/cancel");
  game.Click("sign-in/window/list/account[1]");
  // The saved flag tells that the sign-in is complete; opening the board before that could still
  // show the one for strangers.
  game.WaitUntil([&] { return Saved<ZARN_QOX::GameData>(game, "GameData.json").LoginDontShowAgainValue; });
  // The board picks between "all" and "others" when it is opened, so it is closed and opened again
  // after the sign-in.
  game.Click("page/hide");
  game.Click("page/open");
  EXPECT_TRUE(game.IsActive("board/all"));
  EXPECT_FALSE(game.IsActive("board/others"));
}

TEST(LevelBoard, TellsTheTimeThatTheLevelTook) {
  std::string times[2];
  Player ada("played"), ben("played");
  Player* const games[] = {&ada, &ben};
  for (int i = 0; i < 2; ++i) {
    Player& game = *games[i];
    game.options["account"] = i == 0 ? "Ada" : "Ben";
    // Here a real level is played and its own clock gives the time, so the test can't know it
    // beforehand. It reads the time from the page and expects the same on the board.
    Finish(game, R"({"scene": "QM_901"})");
    LevelPlayer player(game);
    player.skips = true;
    player.FollowHint();
    // Waits 0 seconds for Ada and 100 for Ben, which settles who is first.
    game.Wait(100.0f * static_cast<float>(i));  // Ben has a look round
    player.FollowHints();
    game.WaitUntil([&] { return game.IsActive("board/all/own"); });
    times[i] = game.Read("page/time: Text.text");
    WaitForOwn(game, engine::ToText(i + 1) + (i == 0 ? " Ada " : " Ben ") + times[i] + " ");
  }
  EXPECT_EQ(BoardEntry(ben, "all/row"), "1 Ada " + times[0] + " ");
  EXPECT_LT(times[0], times[1]);
}
