/*
 * Fetches single levels and a whole chapter through the buttons of a page, while the servers are
 * made slow, broken or unreachable for chosen files. The tests follow a fetch by its marks and
 * progress on the page, by lines in the game's log and by the files on disk. A slow file keeps a
 * fetch open long enough to leave, kill, cancel or play in the middle of it. What the page offers
 * afterwards has to match what is really there.
 */
#include "content/AddressableDownloadManager.h"
#include "state/GameData.h"
#include "tests/ContentServers.h"
#include "tests/Errors.h"
#include "tests/Player.h"
#include "tests/state/Saved.h"

// Levels and whole chapters that the player fetches ahead of play and removes again, with the buttons that pages show.

namespace {

class FetchAhead : public testing::Test {
 protected:
  Player game{"downloads"};
  // Built from the game, so it has to be declared after it: members are set up in the order of
  // their declaration.
  ContentServers servers{game};

  void Press(const std::string& button, const std::string& question) {
    game.Click(button);
    game.Click(question + "/question/yes");
    EXPECT_FALSE(game.IsActive(question));
  }
  void FetchChapter() { Press("chapter/all/fetch", "downloadChapter"); }
  void WaitForMark(const std::string& entry) {
    game.WaitUntil([&] { return game.IsActive(entry + "/all/fetched"); }, 60);
  }
  // Adds what the log has given since to what was read before, then searches the whole. A line
  // therefore still counts when an earlier call has read it.
  bool WasSaid(const std::string& line) { return (log += game.Log()).find(line) != std::string::npos; }
  std::string log;
};

}  // namespace

TEST_F(FetchAhead, AChapterGoesOnAfterTheGameWasLeft) {
  // The slow level holds the chapter open, so the game can be left while it is still on its way.
  servers.Trouble("content2", "qm1level905", "slow");
  FetchChapter();
  WaitForMark("level902");
  game.WaitUntil([&] { return std::stof(game.Read("level905/all/progress/fill: Picture.filled")) > 0.3f; });
  game.Picture("on its way");
  game.Reopen();
  game.Wait(0.2f);
  EXPECT_TRUE(game.IsActive("chapter/all/cancel"));
  EXPECT_TRUE(game.IsActive("level902/all/remove"));
  // Nothing is pressed after the game was reopened: the chapter has to go on by itself.
  WaitForMark("chapter");
  for (const char* level : {"level902", "level905", "level920"})
    EXPECT_TRUE(game.IsActive(level + std::string("/all/remove")));
  EXPECT_FALSE(game.IsActive("builtIn/all"));
  game.Picture("here");

  game.Click("chapter/all/remove");
  EXPECT_EQ(game.Read("deleteChapter/question/room: Text.text"), "168 MB");
  game.Picture("question");
  game.Click("deleteChapter/question/yes");
  for (const char* entry : {"chapter", "level902", "level905", "level920"})
    EXPECT_TRUE(game.IsActive(entry + std::string("/all/fetch"))) << entry;
  const std::filesystem::directory_iterator left(game.DataFolder() / "Bundles");
  // A default iterator is the end, so this counts the entries left in the folder.
  EXPECT_EQ(std::distance(left, {}), 1) << "only what all levels share";
}

TEST_F(FetchAhead, AnInterruptedChapterWaitsForANetwork) {
  servers.Trouble("content2", "qm1level905", "slow");
  FetchChapter();
  game.WaitUntil([&] { return game.IsActive("level905/all/progress"); });
  game.Kill();
  game.SetOnline(false);
  // With no network the restarted game may complain but has to keep the order for the chapter,
  // which is carried out once the network is back.
  for (const char* error : {"Cannot connect", "Failed to get location", "Login logging failed"}) ExpectError(error);
  game.Wait(5);
  game.Quit();
  game.SetOnline(true);
  WaitForMark("chapter");
}
TEST_F(FetchAhead, ACancelledChapterStaysCancelled) {
  servers.Trouble("content2", "qm1level905", "slow");
  FetchChapter();
  game.WaitUntil([&] { return game.IsActive("level905/all/progress"); });
  game.Click("chapter/all/cancel");
  // The cancelling must already be stored when the game is killed, or the next start would take
  // the chapter up again.
  game.Kill();
  game.Wait(1);
  EXPECT_TRUE(game.IsActive("chapter/all/fetch"));
}
// The end of a level deletes its files first.
TEST_F(FetchAhead, ALevelWithoutFilesIsNotSaidToBeHere) {
  Press("level902/all/fetch", "downloadLevel");
  WaitForMark("level902");
  game.Kill();
  // Removed while the game is not running, so its record still names the level. The page has to go
  // by the disk.
  std::filesystem::remove_all(game.DataFolder() / "Bundles");
  game.Wait(0.2f);
  EXPECT_TRUE(game.IsActive("level902/all/fetch"));
}

TEST_F(FetchAhead, AKilledGameLeavesNoHalfOfALevel) {
  servers.Trouble("content2", "qm1level905", "slow");
  Press("level905/all/fetch", "downloadLevel");
  game.WaitUntil([&] { return std::stof(game.Read("level905/all/progress/fill: Picture.filled")) > 0.3f; });
  const auto half = [&] {
    int files = 0;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(game.DataFolder() / "Bundles"))
      files += entry.path().string().find(".new") != std::string::npos;
    return files;
  };
  EXPECT_EQ(half(), 1);
  game.Kill();
  game.Wait(0.2f);
  EXPECT_TRUE(game.IsActive("level905/all/fetch"));
  Press("level902/all/fetch", "downloadLevel");
  WaitForMark("level902");
  // The remains of the killed fetch are gone at the latest when another level has been fetched.
  EXPECT_EQ(half(), 0);
}

TEST_F(FetchAhead, ALevelThatIsAlreadyOnItsWayCountsForItsChapter) {
  servers.Trouble("content2", "qm1level905", "slow");
  Press("level905/all/fetch", "downloadLevel");
  // Gives the single level time to start before the chapter asks for it as well.
  game.Wait(0.5f);
  FetchChapter();
  WaitForMark("chapter");
  EXPECT_TRUE(WasSaid("TQ : Successfully Downloaded QM Level 905 LevelOnly"));
  // The level is finished under the order that began it; a line under the chapter's name would
  // mean a second fetch.
  EXPECT_FALSE(WasSaid("QM Level 905 FullChapter"));
  EXPECT_TRUE(WasSaid("TQ : Successfully Downloaded All QM Levels in 46 FullChapter"));
}

TEST_F(FetchAhead, GoesOnWhileALevelIsPlayed) {
  servers.Trouble("content2", "qm1level905", "slow");
  FetchChapter();
  game.WaitUntil([&] { return game.IsActive("level905/all/progress"); });
  game.Click("page/play");  // the same one: it comes once, for both
  game.WaitUntil([&] { return game.IsActive("page/number"); });
  // This call also fills the log that the search below relies on.
  game.WaitUntil([&] { return WasSaid("TQ : Successfully Downloaded All QM Levels in 46 FullChapter"); });
  EXPECT_EQ(game.Read("page/number: Text.text"), "Level 905");
  const std::string sent = "qm1level905_scenes_all.bundle: sent";
  // Searching from both ends gives the same place when the line does not occur twice.
  EXPECT_EQ(log.find(sent), log.rfind(sent));
}

TEST_F(FetchAhead, ALevelThatWasFinishedMeanwhileIsNotSaidToBeHere) {
  // The last level is slow, so the chapter is still being fetched when 905 is played to its end.
  servers.Trouble("content2", "qm1level920", "slow");
  FetchChapter();
  WaitForMark("level905");
  game.Click("page/play");
  game.WaitFor("end");
  game.Click("end");
  game.WaitFor("page/level902");
  const auto player = Saved<ZARN_QOX::GameData>(game, "GameData.json");
  // Finishing a level deletes its files, so it must leave the list even while its chapter is under
  // way. 904 was not played and stays.
  EXPECT_FALSE(player.DownloadedQMLevels.Has(905));
  EXPECT_TRUE(player.DownloadedQMLevels.Has(904));
  game.WaitUntil([&] { return WasSaid("TQ : Successfully Downloaded All QM Levels in 46 FullChapter"); });
}

TEST_F(FetchAhead, TheOtherServerIsAskedOnce) {
  // A missing file, a shortened one, a changed one and a page in its place all have to lead to a
  // second attempt.
  for (const char* what : {"404", "cut", "altered", "page"}) {
    SCOPED_TRACE(what);
    servers.Trouble("content2", "qm1level905", what);
    Press("level905/all/fetch", "downloadLevel");
    WaitForMark("level905");
    EXPECT_TRUE(WasSaid("TQ : Successfully Downloaded QM Level 905 Again LevelOnly"));
    Press("level905/all/remove", "deleteLevel");
    // Otherwise the line of this round would satisfy the next.
    log.clear();
  }
  // Now the other server fails too, and the chapter stops at 905. What came before it stays, and
  // 920 after it is not fetched.
  servers.Trouble("content", "qm1level905", "404");
  FetchChapter();
  game.WaitUntil([&] { return game.IsActive("chapter/all/fetch"); });
  EXPECT_TRUE(game.IsActive("level902/all/remove"));
  EXPECT_TRUE(game.IsActive("level905/all/fetch"));
  EXPECT_TRUE(game.IsActive("level920/all/fetch"));

  servers.Trouble("content", "qm1level905", "");  // and it goes on where it was
  FetchChapter();
  WaitForMark("chapter");
}

TEST_F(FetchAhead, WhatAllLevelsShareIsAskedForTwice) {
  servers.Trouble("content2", "common", "404");
  FetchChapter();
  WaitForMark("level902");
  EXPECT_TRUE(WasSaid("TQ : Successfully Downloaded QM Common File Again FullChapter"));
  // Once cancelled, the chapter must not start again by itself, hence the second look after five
  // seconds.
  game.Click("chapter/all/cancel");
  EXPECT_TRUE(game.IsActive("chapter/all/fetch"));
  game.Wait(5);
  EXPECT_TRUE(game.IsActive("chapter/all/fetch")) << "what was cancelled stays so";
}

TEST_F(FetchAhead, AsksNoMoreWhenToldSoAndNotWithoutANetwork) {
  game.Click("level905/all/fetch");
  game.Click("downloadLevel/question/dontAsk");
  // The wish not to be asked is kept even though the answer is no: after the restart below, one
  // click fetches without a question.
  game.Click("downloadLevel/question/no");
  EXPECT_FALSE(game.IsActive("downloadLevel"));
  game.SetOnline(false);
  // Without a network the click changes nothing, and the button stays as it was.
  game.Click("level905/all/fetch");
  EXPECT_TRUE(game.IsActive("level905/all/fetch"));
  game.SetOnline(true);
  game.Reopen();
  game.Wait(0.2f);
  game.Click("level905/all/fetch");
  WaitForMark("level905");
}

TEST(DownloadProgress, IsAWholeNumberBetweenTwoOthers) {
  // 0.945 lies halfway from 0.9 to 0.99 and gives 50 of 100. Values outside the range stop at its
  // ends. Halves go to the even number: 7.5 becomes 8 and 2.5 becomes 2. A range of no width, 7 to
  // 7, gives the lower bound 30 where a plain division would be by zero.
  const struct {
    float value, from, to;
    int low, high, expected;
  } cases[] = {
      {0.945f, 0.9f, 0.99f, 0, 100, 50}, {0.5f, 0.9f, 0.99f, 0, 100, 0}, {50, 0, 100, 0, 15, 8}, {50, 0, 100, 0, 5, 2},
      {1, 0.9f, 0.99f, 0, 80, 80},       {7, 7, 7, 30, 80, 30}};
  for (const auto& c : cases)
    EXPECT_EQ(ZARN_QOX::AddressableDownloadManager::RemapToInteger(c.value, c.from, c.to, c.low, c.high), c.expected);
}
