/*
 * Checks a level's board from two sides. Whole games finish a level under several accounts and
 * read the rows on the page, while the fixture builds the panel and its bridge by hand and feeds
 * them lists or answers directly. Panel and bridge refer to each other: the panel asks, the bridge
 * passes answers back, and the rows are filled from there. Since requests take time, a report must
 * have arrived before a rank or a list is asked for, hence the waits between the calls.
 */
#include "completion/CongratulationPage.h"
#include "completion/LeaderBoardEffect.h"
#include "completion/LeaderboardManager.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "level/hud/GetTopInLeaderBoard.h"
#include "platform/GameAccount.h"
#include "state/UtilityData.h"
#include "tests/Errors.h"
#include "tests/Player.h"
#include "tests/completion/BoardEntry.h"
#include "tests/state/PlayerState.h"

// The boards that older chapters keep with the player's account.

namespace {

using engine::Json;
using ZARN_QOX::LeaderBoardEffect;
using ZARN_QOX::LeaderboardManager;

// The time is spliced in without quotes, so 80 arrives as the number in "seconds": 80 and not as
// text.
void Finish(Player& game, const std::string& account, int seconds) {
  game.options["account"] = account;
  game.Set("level",
           Json::Parse(R"({"scene": "platform-board", "number": 52, "seconds": )" + engine::ToText(seconds) + "}"));
  game.Click("page/end");
  game.Wait(0.5f);
}

// Rows as the scene has them: background, name, time, rank.
class PlatformBoard : public PlayerState {
 protected:
  // Level 52 has index 51, so the list of best times is filled up to 52 entries before that one is
  // written. Its 95 seconds come back in the tests as 95000 or 00:01:35.
  PlatformBoard() {
    player.CurrentLevel = 52;
    player.CurrentLevelCategory = ZARN_QOX::QM3;
    while (player.bestTimeCompletions.Count() < 52) player.bestTimeCompletions.Add(ZARN_QOX::BestTimeCompletion());
    player.bestTimeCompletions[51].bestTimeCompletion = 95;
    // Twelve rows are more than the board fills, so a test can also see which row stays hidden.
    for (auto* rows : {&board.scoreBoardObjects, &board.scoreBoardObjectsFriends})
      for (int i = 0; i < 12; ++i) rows->Add(MakeRow());
    bridge.leaderboardEffect = &board;
    board.leaderboardManager = &bridge;
    ZARN_QOX::CongratulationPage::isInCongratulationPage = true;
  }
  // The flag is static and outlives the fixture; left set, it would send later tests down the path
  // of the congratulation page.
  ~PlatformBoard() override { ZARN_QOX::CongratulationPage::isInCongratulationPage = false; }

  static Ref<Object> MakeRow() {
    Object& row = Object::Make("row");
    for (int i = 0; i < 4; ++i) {
      Object& part = Object::Make("part", &row);
      part.SetSize({200, 30});
      part.Add<engine::Text>();
    }
    // Rows start hidden, so one that is seen later was switched on by the board.
    row.Activate(false);
    return row;
  }
  // Puts the rank first although it is the last part of the row. A row without a rank therefore
  // starts with a space, as in " P1 00:01:02", and a hidden row gives an empty text.
  static std::string Shown(const List<Ref<Object>>& rows, int row) {
    if (!rows[row]->IsSetActive()) return "";
    const auto text = [&](int part) { return rows[row]->Child(part).Get<engine::Text>()->Shown(); };
    return text(3) + " " + text(1) + " " + text(2);
  }
  std::string Top(int row) { return Shown(board.scoreBoardObjects, row); }
  std::string Friend(int row) { return Shown(board.scoreBoardObjectsFriends, row); }

  LeaderBoardEffect& board = Object::Make("panel").Add<LeaderBoardEffect>();
  LeaderboardManager& bridge = Object::Make("bridge").Add<LeaderboardManager>();
};

// Records what the bridge hands over. Loading does nothing here, so the text holds no entries from
// elsewhere.
class TopThree : public ZARN_QOX::GetTopInLeaderBoard {
 public:
  std::string shown;
  void Loadtop3Player() override {}
  void UpdateLeaderBoardIOS(int index, const std::string& name, int seconds) override {
    shown += engine::ToText(index) + " " + name + " " + engine::ToText(seconds) + ", ";
  }
};

COMPONENT(TopThree)

}  // namespace

// 90 seconds come third after 80 and 85, yet the player's own row stands on top and the others
// follow by time. Among friends the ranks are counted anew: Dora's 400 seconds are second there,
// though fourth of all four.
TEST(LevelBoardOfOlderChapters, ShowsThePlayerTheFastestAndFriends) {
  for (const auto& [account, seconds] : {std::pair("Ben", 80), {"Cleo", 85}, {"Dora", 400}}) {
    Player other("played");
    Finish(other, account, seconds);
  }
  Player ada("played");
  ada.Set("friends", Json::Parse(R"(["Dora"])"));
  Finish(ada, "Ada", 90);
  ada.WaitFor("board/close");
  ada.Wait(5);
  EXPECT_EQ(ada.Read("board/level: Text.text"), "1");
  EXPECT_EQ(BoardEntry(ada, "players/rows/row"), "3. Ada 00:01:30 ");
  EXPECT_EQ(BoardEntry(ada, "players/rows/row[1]"), " Ben 00:01:20 ");
  EXPECT_EQ(BoardEntry(ada, "players/rows/row[2]"), " Cleo 00:01:25 ");
  ada.Picture("players");
  ada.Click("board/down");
  ada.Wait(1.1f);
  ada.Click("board/toFriends");
  ada.WaitUntil([&] { return !BoardEntry(ada, "friends/row[1]").empty(); });
  EXPECT_EQ(BoardEntry(ada, "friends/row"), "1. Ada 00:01:30 ");
  EXPECT_EQ(BoardEntry(ada, "friends/row[1]"), "2. Dora 00:06:40 ");
  ada.Picture("friends");
  ada.Click("board/close");
  ada.WaitUntil([&] { return !ada.IsActive("page/board"); });
  ada.Click("page/open");
  ada.WaitFor("board/show");
  ada.Click("board/show");
  ada.WaitFor("board/close");
}

// 60 seconds are exactly the border: neither the board nor the button that opens it may appear.
TEST(LevelBoardOfOlderChapters, StaysClosedForATimeThatNobodyReaches) {
  Player game("played");
  Finish(game, "Ada", 60);
  game.Wait(1);
  EXPECT_FALSE(game.IsActive("page/board"));
  EXPECT_FALSE(game.IsActive("page/open"));
}

TEST_F(PlatformBoard, HasRowsForPossibleTimesOnly) {
  // Entry i took 61 + i seconds, so P3 has 64000 milliseconds or 00:01:04. Entry 2 sits on the
  // border of 60000 and must get no row in either list.
  for (int i = 0; i < 12; ++i) {
    board.userNames.Add("P" + engine::ToText(i));
    board.scores.Add(i == 2 ? 60000 : 61000 + i * 1000);
    board.userNamesFriends.Add("F" + engine::ToText(i));
    board.scoresFriends.Add(i == 2 ? 60000 : 61000 + i * 1000);
    board.ranksFriends.Add(i + 1);
  }
  // Row 0 is kept for the player, so P1 is in row 2. With P2 left out, P3 takes row 3 instead of
  // 4, and P11 no longer gets a row.
  board.AllDataLoadedCallback();
  EXPECT_EQ(Top(0), "");  // the player's own
  EXPECT_EQ(Top(2), " P1 00:01:02");
  EXPECT_EQ(Top(3), " P3 00:01:04");  // moves up
  EXPECT_EQ(Top(10), " P10 00:01:11");
  EXPECT_EQ(Top(11), "");
  // Friends keep the place that matches their rank: F3 has rank 4 and stays in row 3, below the
  // empty one.
  board.AllDataLoadedCallbackFriends();
  EXPECT_EQ(Friend(2), "");  // a gap
  EXPECT_EQ(Friend(3), "4. F3 00:01:04");
}

TEST_F(PlatformBoard, ShowsWhatWasAskedForLast) {
  const std::string id = UTF::UtilityData::allLeaderBoard()[51];
  // One reported time makes one entry, so answers that pile up would show as a count above 1.
  platform::GameAccount::ReportScore(id, 70000);
  Wait(1);
  // The three requests overlap, as do the two refreshes below; the list must end up as if there
  // had been one.
  for (int i = 0; i < 3; ++i) board.LoadTopInLeaderboardScores(id, 12);
  Wait(2);
  EXPECT_EQ(board.userNames.Count(), 1);
  EXPECT_TRUE(board.CanShowLeaderBoard());
  board.Refresh();
  board.Refresh();
  EXPECT_TRUE(board.isRefreshing);
  Wait(2);
  EXPECT_FALSE(board.isRefreshing);
  EXPECT_EQ(board.userNames.Count(), 1);
}

TEST_F(PlatformBoard, CountsInSecondsWhereTheDeviceDoes) {
  board.LoadOurScoreIOS(52);
  Wait(1);
  // The report goes out from the best time of 95 seconds, and the rank comes back with 95000, so
  // the score is held in milliseconds on this path too.
  board.GetUserRankIOS(UTF::UtilityData::allLeaderBoard()[51]);
  Wait(1);
  EXPECT_EQ(board.myScore, 95000);
  EXPECT_EQ(Top(0), "1. " + platform::GameAccount::Name() + " 00:01:35");
  board.LoadTopInLeaderboardScoresIOS(UTF::UtilityData::allLeaderBoard()[51], 10);
  board.LoadTop10FriendsLeaderboardScoresIOS();
  Wait(3);
  EXPECT_EQ(board.scores, List<int>({95000}));
  EXPECT_EQ(Friend(0), "1. " + platform::GameAccount::Name() + " 00:01:35");
}

TEST_F(PlatformBoard, HasAnOrdinaryTimeForALevelThatItsMakersSkip) {
  for (const auto& [report, unit] :
       {std::pair{&LeaderBoardEffect::LoadOurScoreSkiped, 1}, {&LeaderBoardEffect::LoadOurScoreSkippedIOS, 1000}}) {
    // The two rounds use different levels and so different boards; the second cannot find the time
    // that the first reported.
    player.CurrentLevel = unit == 1 ? 52 : 53;
    const std::string id = UTF::UtilityData::allLeaderBoard()[player.CurrentLevel - 1];
    (board.*report)(player.CurrentLevel);
    Wait(1);
    unit == 1 ? board.GetUserRank(id) : board.GetUserRankIOS(id);
    Wait(1);
    // The range is 15 to 20 minutes in milliseconds, whichever of the two ways reported it.
    EXPECT_TRUE(board.myScore >= 900000 && board.myScore <= 1200000) << board.myScore;
    // Cleared so that the second round cannot pass with the score of the first.
    board.myScore = 0;
  }
}

TEST_F(PlatformBoard, TakesAnswersOfTheDevicesOwnService) {
  // Two of the four elements are unusable, one with a text as its value and one that is no record
  // at all. They are left out one by one, without giving up the rest.
  const char* const list = R"([{"rank":1,"value":70,"userName":"Ben"},{"rank":2,"value":"x"},7,
      {"rank":3,"value":80,"userName":"Cleo"}])";
  bridge.OnTopLeaderboardScoresLoaded(list);
  EXPECT_EQ(bridge.topcount, 2);
  EXPECT_EQ(Top(1), " Ben 00:01:10");
  EXPECT_EQ(Top(2), " Cleo 00:01:20");
  bridge.OnFriendsLeaderboardScoresLoaded(list);
  // Cleo is the second usable entry but has rank 3, so she stands in row 2 of the friends.
  EXPECT_EQ(Friend(2), "3. Cleo 00:01:20");
  bridge.OnCurrentUserScoreLoaded(R"({"rank":4,"value":1,"userName":"Ada"})");
  EXPECT_EQ(Top(0), " Ada 00:01:35");  // the best time that this device knows

  board.LeaderBoardFetchRefresh();
  EXPECT_TRUE(board.isRefreshing);
  // An answer that cannot be read must still end the refresh, or the board would wait for good.
  bridge.OnTopLeaderboardScoresLoaded("<html>");
  EXPECT_FALSE(board.isRefreshing);
  bridge.OnTopLeaderboardScoresLoaded("[]");
  EXPECT_FALSE(bridge.CanShowLeaderBoard());

  // Away from the congratulation page the same answer goes to the panel of the fastest three,
  // counted from 0 and in plain seconds.
  ZARN_QOX::CongratulationPage::isInCongratulationPage = false;
  auto& three = Object::Make("three").Add<TopThree>();
  bridge.getTopInLeaderBoard = &three;
  bridge.OnTopLeaderboardScoresLoaded(list);
  EXPECT_EQ(three.shown, "0 Ben 70, 1 Cleo 80, ");
}
