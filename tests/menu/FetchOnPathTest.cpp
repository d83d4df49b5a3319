/*
 * Downloads and removes levels through the buttons of the path, one by one or as a chapter, and
 * disturbs this with cancelling, a lost connection and kills. SetUp stores a player whose
 * questions are answered, so that none of them lies over the way to the path. After that OpenPath,
 * Press and WaitUntilShown drive the game, and the state of a download is read from which button
 * or sign is active: fetch, progress, fetched or remove. Slowed servers keep a download under way
 * long enough to be looked at.
 */
#include "engine/Numbers.h"
#include "state/GameData.h"
#include "tests/ContentServers.h"
#include "tests/OwnFolder.h"
#include "tests/Player.h"
#include "tests/state/Saved.h"

// Levels are fetched ahead and removed again where the player finds them: on the path that home leads to.

namespace {

class FetchOnPath : public testing::Test {
 protected:
  Player game{"NewMainMenu"};
  ContentServers servers{game};
  const std::string chapter = "levels/download/all/";

  // A player who has answered the questions of home.
  void SetUp() override {
    // The record is written while the game is not running, and the next start reads it.
    game.Quit();
    ZARN_QOX::GameData player;
    AnswerHome(player);
    Save(game, "GameData.json", player);
  }
  // Entries count from 1 and the path from 0: Entry(2) leads to level[1], which is level 902.
  static std::string Entry(int number) {
    return "levels/path/way/level[" + engine::ToText(number - 1) + "]/download/all/";
  }
  void OpenPath() {
    game.WaitFor("Home/path");
    game.Click("Home/path");
    game.WaitFor("levels/home");
  }
  // The button is a full path, the question only the name of its panel: "downloadLevel" becomes
  // downloadQuestions/downloadLevel/question/yes.
  void Press(const std::string& button, const std::string& question) {
    game.Click(button);
    game.Click("downloadQuestions/" + question + "/question/yes");
  }
  void WaitUntilShown(const std::string& object) {
    game.WaitUntil([&] { return game.IsActive(object); }, 60);
  }
};

}  // namespace

TEST_F(FetchOnPath, ALevelComesAndGoes) {
  servers.Trouble("content2", "qm1level902", "slow");
  OpenPath();
  game.Click(Entry(2) + "fetch");
  game.Picture("question");
  game.Click("downloadLevel/question/no");
  // A "no" must leave the level as it was, still on offer.
  EXPECT_TRUE(game.IsActive(Entry(2) + "fetch"));
  Press(Entry(2) + "fetch", "downloadLevel");
  WaitUntilShown(Entry(2) + "progress");
  game.Wait(1);
  game.Picture("on its way");
  WaitUntilShown(Entry(2) + "fetched");
  game.Picture("here");
  Press(Entry(2) + "remove", "deleteLevel");
  EXPECT_TRUE(game.IsActive(Entry(2) + "fetch"));
}

TEST_F(FetchOnPath, TheChapterComesAndGoes) {
  servers.Trouble("content2", "qm1level903", "slow");
  OpenPath();
  Press(chapter + "fetch", "downloadChapter");
  WaitUntilShown(Entry(3) + "progress");
  game.Picture("on its way");
  // Cancelled while entry 3 is loading, the chapter must be on offer again, and the second attempt
  // must run to its end.
  game.Click(chapter + "cancel");
  EXPECT_TRUE(game.IsActive(chapter + "fetch"));
  Press(chapter + "fetch", "downloadChapter");
  WaitUntilShown(chapter + "fetched");
  EXPECT_TRUE(game.IsActive(Entry(20) + "fetched"));
  game.Picture("here");
  Press(chapter + "remove", "deleteChapter");
  for (const std::string& entry : {chapter, Entry(2), Entry(20)}) EXPECT_TRUE(game.IsActive(entry + "fetch")) << entry;
}

TEST_F(FetchOnPath, WhatIsStillToComeIsNotOffered) {
  // Level 903 loses its scene before the content is packed, so the servers have nothing for
  // Entry(3). Its press brings the notice instead, and the chapter must still count as complete
  // without it.
  std::filesystem::remove(OwnFolder() / "sources/scenes/QM_903.json");
  ContentServers::Pack();
  OpenPath();
  EXPECT_TRUE(game.IsActive(Entry(2) + "fetch"));
  EXPECT_FALSE(game.IsActive(Entry(3) + "fetch"));
  game.Click("levels/path/way/level[2]");
  EXPECT_TRUE(game.IsActive("pop-up-hub/comingSoon"));
  game.Picture("still to come");
  game.Click("pop-up-hub/comingSoon/cross");
  Press(chapter + "fetch", "downloadChapter");
  WaitUntilShown(chapter + "fetched");
}

TEST_F(FetchOnPath, ALostConnectionCostsNothingThatIsHere) {
  // With both servers slow for 903, the connection is cut while that level is under way and 902 is
  // already here.
  for (const char* server : {"content", "content2"}) servers.Trouble(server, "qm1level903", "slow");
  OpenPath();
  Press(chapter + "fetch", "downloadChapter");
  WaitUntilShown(Entry(3) + "progress");
  game.Wait(1);
  game.SetOnline(false);
  WaitUntilShown(chapter + "fetch");
  // What was complete stays and can be removed; the interrupted level is simply on offer again.
  EXPECT_TRUE(game.IsActive(Entry(2) + "remove"));
  EXPECT_TRUE(game.IsActive(Entry(3) + "fetch"));
  game.Click(chapter + "fetch");
  game.WaitFor("noInternet/paper/ok");
  game.Picture("no connection");
  game.Click("noInternet/paper/ok");
  game.SetOnline(true);
  Press(chapter + "fetch", "downloadChapter");
  WaitUntilShown(chapter + "fetched");
  EXPECT_TRUE(game.IsActive(Entry(3) + "remove"));
}

TEST_F(FetchOnPath, AKilledGameGoesOnWithTheChapter) {
  servers.Trouble("content2", "qm1level90", "slow");
  OpenPath();
  Press(chapter + "fetch", "downloadChapter");
  // Three kills, each at a later change. After each, opening the path must be enough: if the
  // chapter offered fetch again, the download would have been forgotten.
  for (const int change : {1, 50, 150}) {
    EXPECT_TRUE(game.KillDuring(change, [&] { game.Wait(30); }));
    OpenPath();
    EXPECT_FALSE(game.IsActive(chapter + "fetch")) << "it goes on by itself";
  }
  WaitUntilShown(chapter + "fetched");
  game.SetOnline(false);  // all that is said to be here is here
  for (const auto& folder : std::filesystem::directory_iterator(game.DataFolder() / "Bundles")) {
    const std::filesystem::directory_iterator files(folder);
    // The empty iterator is the end, so this counts the folder's entries. Two would mean that
    // something was left over beside the bundle, none that the bundle is gone.
    EXPECT_EQ(std::distance(files, {}), 1) << folder;
  }
  game.Click("levels/path/way/level[1]");
  game.WaitUntil([&] { return game.IsActive("page/number"); });
  EXPECT_EQ(game.Read("page/number: Text.text"), "Level 902");
}

TEST_F(FetchOnPath, TheStoryOffersTheChapterToo) {
  game.WaitFor("Home/entrances/games");
  game.Click("Home/entrances/games");
  game.WaitFor("mystery/cards/canvora");
  game.Wait(0.5f);  // it has come down
  game.Click("mystery/cards/canvora");
  // The story has the same set of buttons under a path of its own.
  const std::string entry = "story/frame/download/all/";
  game.WaitFor(entry + "fetch");
  game.Wait(0.5f);
  Press(entry + "fetch", "downloadChapter");
  WaitUntilShown(entry + "fetched");
  game.Picture("here");
  Press(entry + "remove", "deleteChapter");
  EXPECT_TRUE(game.IsActive(entry + "fetch"));
}
