/*
 * Plays the way from home through the games and a chapter's story to its levels, and what can be
 * done along it: sorting, rating, finding other games, reading in another language and
 * downloading. Begin saves a player for the game to start from; OpenStory goes through OpenGames,
 * which expects to be at home, while GoToTheGate expects the path of levels. The waits of half a
 * second after WaitFor let a page that is already there come to rest.
 */
#include "state/GameData.h"
#include "tests/ContentServers.h"
#include "tests/Player.h"
#include "tests/state/Saved.h"

// The pages behind "Games": all chapters, the story of one, and the way to its levels.

namespace {

class ChapterPages : public testing::Test {
 protected:
  // A player who has answered the questions of home, and taken today's gift.
  void SetUp() override { Begin(1, "ENGLISH"); }
  // Quits first, so that the file is written while no game runs. The number and the name of the
  // language are saved side by side and must fit: 1 with ENGLISH, 4 with GERMAN.
  void Begin(int language, const char* name) {
    game.Quit();
    ZARN_QOX::GameData player;
    AnswerHome(player);
    player.currentLanguage = language;
    player.currentLang = name;
    Save(game, "GameData.json", player);
  }
  void OpenGames() {
    game.WaitFor("Home/entrances/games");
    game.Click("Home/entrances/games");
    game.WaitFor("mystery/cards/canvora");
    game.Wait(0.5f);  // it has come down
  }
  void OpenStory() {
    OpenGames();
    game.Click("mystery/cards/canvora");
    game.WaitFor("story/frame/toLevels");
    game.Wait(0.5f);
  }
  void GoToTheGate() {
    // Five drags of 1100 to the left, 5500 together, bring the path to its end, where the rating
    // is.
    for (int i = 0; i < 5; ++i) game.Drag(engine::Vector2{1200, 150}, engine::Vector2{100, 150}, 0.2f);
    game.Wait(1);
  }
  std::string Figure(const std::string& fact) { return game.Read("story/frame/facts/" + fact + "/figure: Text.text"); }

  Player game{"NewMainMenu"};
};

}  // namespace

TEST_F(ChapterPages, LeadToTheirStoryAndIntoTheFirstLevel) {
  OpenGames();
  game.Picture("games");
  game.Click("mystery/cards/soon");
  game.WaitFor("pop-up-hub/comingSoon/cross");
  game.Picture("soon");
  game.Click("pop-up-hub/comingSoon/cross");
  game.Click("mystery/cards/canvora");
  game.WaitFor("story/frame/toLevels");
  game.Wait(0.5f);
  game.Picture("story");
  EXPECT_EQ(Figure("levels"), "20");
  EXPECT_EQ(Figure("difficulty"), "Intermediate");
  EXPECT_EQ(Figure("rating"), "4.6");
  EXPECT_FALSE(game.IsActive("facts/players")) << "nobody has counted them";
  game.Click("story/frame/toLevels");
  EXPECT_FALSE(game.IsActive("games"));
  EXPECT_FALSE(game.IsActive("story"));
  game.Click("levels/path/way/level");
  game.WaitUntil([this] { return !game.IsActive("levels"); });
  game.Picture("level");
}

TEST_F(ChapterPages, StayInTheOrderThatThePlayerChose) {
  OpenGames();
  EXPECT_EQ(game.Read("games/frame/order/chosen: Text.text"), "Newest first");
  game.Click("games/frame/order");
  game.Wait(0.1f);
  game.Picture("orders");
  // The first row has no number in its name, so row[3] is the fourth.
  game.Click("open-list/list/row[3]");
  game.Reopen();
  OpenGames();
  EXPECT_EQ(game.Read("games/frame/order/chosen: Text.text"), "Oldest first");
  game.Click("games/frame/order");
  game.Click("open-list/list/row");
  game.Reopen();
  OpenGames();
  EXPECT_EQ(game.Read("games/frame/order/chosen: Text.text"), "Newest first");
}

// What players give to a chapter at the end of its path changes the figure in its story.
TEST_F(ChapterPages, AreJudgedByTheirPlayers) {
  // The first round rates a chapter that has no stars from this player yet; the second finds it
  // rated and must press again before it can choose.
  for (const bool isFirst : {true, false}) {
    SCOPED_TRACE(isFirst ? "first" : "again");
    game.Reopen();
    game.WaitFor("Home/path");
    game.Click("Home/path");
    GoToTheGate();
    if (!isFirst) game.Click("rating/again");
    game.Picture("choose");
    // Counted from 0, so this gives four stars: the figure, 4.6 for a new player, has to become 4.
    game.Click("rating/stars/star[3]");
    EXPECT_TRUE(game.IsActive("rating/stars/star[3]/given"));
    EXPECT_FALSE(game.IsActive("rating/stars/star[4]/given"));
    game.Picture("chosen");
    game.Click("levels/home");
    OpenStory();
    game.WaitUntil([&] { return Figure("rating") == "4"; });
    game.Click("story/frame/close");
    game.Click("games/frame/close");
  }
}

TEST_F(ChapterPages, LeadToOtherGames) {
  OpenGames();
  // Scrolls down the list, as the entrance to more games stands further below.
  game.TurnWheel("mystery/cards/canvora", -10);
  game.WaitFor("games/frame/list/all/more");
  game.Click("games/frame/list/all/more");
  game.WaitFor("more-games/frame/close");  // it drops in from above
  game.Wait(0.5f);
  game.Picture("more");
  game.Click("more-games/frame/close");
  EXPECT_FALSE(game.IsActive("more-games"));
  game.Click("games/frame/close");
  game.WaitFor("Home/entrances/games");
}

TEST_F(ChapterPages, AreReadInThePlayersLanguage) {
  const struct {
    int number;
    const char *name, *difficulty;
  } languages[] = {{4, "GERMAN", "Mittel"}, {24, "THAI", "ปานกลาง"}, {2, "ARABIC", nullptr}};
  for (const auto& [number, name, difficulty] : languages) {
    SCOPED_TRACE(name);
    Begin(number, name);
    OpenGames();
    game.Picture(std::string(name) + "-games");
    game.Click("mystery/cards/canvora");
    game.WaitFor("story/frame/toLevels");
    game.Wait(0.5f);
    game.Picture(std::string(name) + "-story");
    // Arabic has no word to compare here; its pictures alone show the page.
    if (difficulty) EXPECT_EQ(Figure("difficulty"), difficulty);
    game.Click("story/frame/toLevels");
    GoToTheGate();
    game.Picture(std::string(name) + "-gate");
  }
}

TEST_F(ChapterPages, FetchAllLevelsAheadOfPlay) {
  ContentServers servers(game);
  // One slow level keeps the download going long enough to find the cancel button and take its
  // picture.
  servers.Trouble("content2", "qm1level905", "slow");
  OpenStory();
  game.Click("story/frame/download/all/fetch");
  game.Wait(0.1f);
  game.Picture("question");
  game.Click("downloadChapter/question/yes");
  game.WaitFor("story/frame/download/all/cancel");
  game.Wait(0.5f);
  game.Picture("on its way");
  // The remove button appears when the levels have arrived; with the slow one among them, this
  // wait gets a limit of 60.
  game.WaitFor("story/frame/download/all/remove", 60);
  game.Picture("here");
}
