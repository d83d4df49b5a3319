/*
 * Plays the sliding puzzle by clicks and drags on its cells, and checks its hints, payment, saved
 * state and the sale of walkthroughs. Cell turns a place on the board into a point on the screen,
 * and Read turns a line of solution into moves made of such points. WinAll uses Read for every
 * board, while other tests take the moves apart to cut in at a chosen moment, as while the ball
 * rolls.
 */
#include <sstream>

#include "engine/Numbers.h"
#include "tests/minigames/MiniGame.h"
#include "tests/state/Saved.h"

namespace {

// The middle of a cell on the screen, counted from the upper left one. The camera looks beside the board.
MiniGame::Spot Cell(int columns, int column, int row) {
  // The board is centred at 0, whatever its width. Cell(4, 0, 0) lies at x = 1.3 * (0.5 - 2) =
  // -1.95 and y = 1.3 * 2 = 2.6; less the camera and times 74.93 that is about 283 left of and 143
  // above the middle of the screen: (357, 503). The y axis points up, so a lower row has a smaller
  // y.
  constexpr engine::Vector2 camera{1.8286f, 0.69f};
  constexpr float tile = 1.3f, rows = 5, pixels = 74.93f;
  const engine::Vector2 place{tile * (static_cast<float>(column) + 0.5f - static_cast<float>(columns) / 2),
                              tile * (rows / 2 - static_cast<float>(row) - 0.5f)};
  return engine::Vector2{640, 360} + (place - camera) * pixels;
}

// "5 32D 12T": on a board of five columns the tile in column 3, row 2 slides down, then that in column 1 turns.
MiniGame::Moves Read(const std::string& solution) {
  std::istringstream words(solution);
  int columns = 0;
  words >> columns;
  MiniGame::Moves moves{{engine::Vector2{900, 60}}};  // the table: meanwhile all tiles have grown
  for (std::string word; words >> word;) {
    const int column = word[0] - '0', row = word[1] - '0';
    const char way = word[2];
    moves.push_back({Cell(columns, column, row)});
    // Each comparison counts as 1 or 0: R adds a column, L takes one, D adds a row, U takes one. A
    // T keeps its single spot and so is a click, not a drag. "4 01R" thus gives the click on the
    // table and a drag from column 0 to column 1 in row 1.
    if (way != 'T')
      moves.back().push_back(Cell(columns, column + (way == 'R') - (way == 'L'), row + (way == 'D') - (way == 'U')));
  }
  return moves;
}

}  // namespace

TEST(RollingHome, CanBeWonOnEveryLevel) {
  MiniGame game(11);
  game.Picture("start");
  game.WinAll("boards", Read);
  EXPECT_EQ(game.Level(), 1);
  EXPECT_EQ(game.Read("stars/number: Text.text"), "2400");  // two hundred times three, each four times
}

TEST(RollingHome, ShowsTheWayForAHint) {
  MiniGame game(11);
  const auto colored = [&] {  // a 1 for each step that is seen, in their order
    std::string steps;
    // A color whose last part, the opacity, is 0 belongs to a step that can't be seen.
    for (int i = 0; i < 7; ++i)
      steps += game.Read("hint/step[" + engine::ToText(i) + "]: Sprite.color").ends_with(",0]") ? '0' : '1';
    return steps;
  };
  game.Wait(1);
  EXPECT_EQ(colored(), "0000000");
  game.Click("frame/left/Hint-Button");
  // Begins with what is seen right after the click; each change is added once, so the list proves
  // that the steps come one by one.
  std::vector<std::string> seen{colored()};
  game.WaitUntil([&] {
    if (colored() != seen.back()) seen.push_back(colored());
    return seen.back() == "1111111";
  });
  EXPECT_EQ(seen, (std::vector<std::string>{"0000000", "1000000", "1100000", "1110000", "1111000", "1111100", "1111110",
                                            "1111111"}));
  game.Picture("hint");
  game.Click("frame/left/Hint-Button");  // it is paid
  EXPECT_EQ(game.Read("Hint-Button/Text: Text.text"), "(1)");
  // Begun again, the board has forgotten its hint, so the next one is paid anew and leaves 0. From
  // then on the button leads to the store, where an advert brings 2.
  for (int i = 0; i < 2; ++i) game.Click("frame/right/again");
  game.WaitUntil([&] { return game.IsActive("hint/step"); });
  EXPECT_EQ(colored(), "0000000");
  game.Click("frame/left/Hint-Button");
  EXPECT_EQ(game.Read("Hint-Button/Text: Text.text"), "(0)");
  game.Reopen();
  game.WaitFor("frame/right/again");
  game.Wait(1);
  game.Click("frame/left/Hint-Button");
  game.WaitFor("store/hints/watch");
  game.Click("store/hints/watch");
  game.WaitFor("advert/collect");
  game.Click("advert/collect");
  game.WaitUntil([&] { return game.Read("Hint-Button/Text: Text.text") == "(2)"; });
}

// The first board: the left one of two corners must slide to the right. Nails hold the corner at the right edge.
TEST(RollingHome, SlidesOnlyWhatIsLooseToTheNextFreePlace) {
  MiniGame game(11);
  const auto places = [&] {  // of the loose corner, the nailed one and a block
    return std::vector{game.Where("Tiles/tile[2]"), game.Where("Tiles/tile[4]"), game.Where("Tiles/tile")};
  };
  game.Play("boards", {{engine::Vector2{900, 60}}, {engine::Vector2{900, 60}}});
  const auto before = places();
  game.Play("boards", {{Cell(4, 3, 1), Cell(4, 3, 0)},  // it is nailed
                       {Cell(4, 0, 0), Cell(4, 0, 1)},  // something lies there
                       {Cell(4, 0, 1)}});               // it doesn't turn
  // Press, Move and Release let go of the tile two columns to the right and a row higher, not at
  // its free neighbour, so it has to lie where it was.
  game.Press(Cell(4, 0, 1));
  game.Move(Cell(4, 2, 0).at);  // too far away
  game.Release();
  game.Wait(0.5f);
  EXPECT_EQ(places(), before);
  game.Win("boards", Read("4 01R"));
}

TEST(RollingHome, RemembersLevelAndSound) {
  MiniGame game(11);
  game.Click("frame/right/sound");
  game.Win("boards", Read("4 01R"));
  game.Click("frame/right/again");  // while the next board is still on its way
  game.Click("frame/right/again");
  game.Wait(2);
  game.Picture("second");
  game.Reopen();
  game.WaitFor("frame/right/sound");
  game.Wait(1);
  EXPECT_EQ(game.Level(), 2);
  EXPECT_EQ(game.Read("frame/right/sound: Picture.picture"), "art/minigames/p11/sound-off.png");
  game.Play("boards", Read("4 23D"));
  game.WaitFor("won/paper/collect");
  // The stars aren't collected, yet the killed game comes back with level 3 and 24 stars: a win is
  // saved before its panel closes.
  game.Kill();
  game.WaitFor("frame/right/sound");
  game.Wait(1);
  EXPECT_EQ(game.Level(), 3);
  EXPECT_EQ(game.Read("stars/number: Text.text"), "24");
}

TEST(RollingHome, PaysWhoLeavesWhileTheBallRollsOrBeginsAnewAtTheGoal) {
  MiniGame game(11);
  // Makes the deciding move but doesn't wait for the win panel, as Win would, so that the test can
  // cut in.
  const auto finishWay = [&](const std::string& solution) {
    const MiniGame::Moves moves = Read(solution);
    game.Play("boards", {moves[0]});
    game.Drag(moves[1][0], moves[1][1]);
  };
  finishWay("4 01R");
  game.Wait(0.5f);  // the ball rolls
  game.Click("frame/left/Hint-Button");
  EXPECT_EQ(game.Read("Hint-Button/Text: Text.text"), "(2)") << "there is nothing to find";
  game.Click("frame/home");
  game.WaitFor("page/home");
  game.Reopen();
  game.WaitFor("frame/right/sound");
  game.Wait(1);
  EXPECT_EQ(game.Level(), 2);
  EXPECT_EQ(game.Read("stars/number: Text.text"), "12");
  finishWay("4 23D");
  // From here on the way is done, so beginning anew must still bring the win panel.
  game.WaitUntil([&] { return game.Read("QM_Common::Earned_Coins::P11::GameManager.goalAchieved") == "true"; });
  game.Click("frame/right/again");
  game.WaitFor("won/paper/collect");
  game.Click("won/paper/collect");
  game.WaitUntil([&] { return game.Level() == 3; });
  EXPECT_EQ(game.Read("stars/number: Text.text"), "24");
}

TEST(RollingHome, PaysABoardOnceHoweverOftenItsWayIsFound) {
  MiniGame game(11);
  const MiniGame::Moves moves = Read("4 01R");
  game.Play("boards", {moves[0]});
  game.Drag(moves[1][0], moves[1][1]);
  game.Wait(0.2f);
  game.Click("frame/right/again");
  game.WaitFor("won/paper/collect");
  game.Click("won/paper/collect");
  game.WaitUntil([&] { return !game.IsActive("Hub Canvas/won"); });
  // The same drag once more must not count as a second win: it stays at level 2 and 12 stars.
  game.Drag(moves[1][0], moves[1][1]);  // the next board isn't there yet
  game.Wait(0.25f);
  game.Click("frame/home");
  game.Reopen();
  game.WaitFor("frame/right/sound");
  game.Wait(1);
  EXPECT_EQ(game.Level(), 2);
  EXPECT_EQ(game.Read("stars/number: Text.text"), "12");
}

TEST(RollingHome, SellsAWalkthroughOnce) {
  MiniGame game(11);
  EXPECT_FALSE(game.IsActive("frame/left/Walk-Button")) << "there is no film";
  GiveFilms(game);
  game.WaitFor("frame/left/Walk-Button");
  const engine::Vector2 counter = game.Where("frame/gold/icon");
  game.Click("frame/left/Walk-Button");
  game.Wait(0.1f);
  game.Picture("too little gold");
  EXPECT_NE(game.Where("frame/gold/icon"), counter) << "it shakes";
  EXPECT_EQ(game.OpenedAddress(), "");
  ChangePlayer(game, [](ZARN_QOX::GameData& player) { player.GoldCoinCount = 7; });
  game.WaitFor("frame/left/Walk-Button");
  // The second click opens the film again but costs nothing: 7 - 5 = 2.
  for (int i = 0; i < 2; ++i) game.Click("frame/left/Walk-Button");
  EXPECT_EQ(game.OpenedAddress(), "https://example.org/films/11/1");
  EXPECT_EQ(game.Read("frame/gold/number: Text.text"), "2");
}

// Whenever the game ends, no gold is gone without a video.
TEST(RollingHome, TakesNoGoldForNothing) {
  const char* const button = "frame/left/Walk-Button";
  MiniGame game(11);
  GiveFilms(game);
  ChangePlayer(game, [](ZARN_QOX::GameData& player) { player.GoldCoinCount = 5; });
  game.WaitFor(button);
  // Kills the game at a later and later point of the purchase, until KillDuring returns false. Two
  // ends are allowed: the gold is still 5, or some is gone and another click opens the film.
  for (int change = 1; game.KillDuring(change, [&] { game.Click(button); }); ++change) {
    game.WaitFor(button);
    if (game.Read("frame/gold/number: Text.text") == "5") continue;
    game.Click(button);
    EXPECT_EQ(game.OpenedAddress(), "https://example.org/films/11/1") << change;
  }
}

// The game as it is packed for players: boards and tiles come out of its bundle.
TEST(RollingHome, IsFetchedFromHome) {
  // A plain Player from the main menu, not a MiniGame, which would open the game alone; so the
  // test closes the rules itself.
  Player game("NewMainMenu");
  ChangePlayer(game, AnswerHome);
  game.WaitFor("Home/entrances/gifts");
  game.Click("Home/entrances/gifts");
  game.WaitFor("giftTray/frame/entrances/earn");
  game.Click("giftTray/frame/entrances/earn");
  game.WaitFor("earned/picker/lower/game11");
  game.Picture("picker");
  game.Click("earned/picker/lower/game11");
  game.WaitFor("rules/paper/ok");
  game.Click("rules/paper/ok");
  game.Play("boards", Read("4 01R"));
  game.WaitFor("won/paper/collect");
}

TEST(RollingHome, HasDialogsForItsScenes) {
  Player game("rolling-home-dialogs");
  game.WaitFor("Canvas/show");
  game.Wait(1);
  game.Click("Canvas/show");
  const auto star = [&](int number) {
    return game.Read("levelCompleted/star[" + engine::ToText(number) + "]: Picture.picture");
  };
  game.WaitUntil([&] { return star(1) == "art/ui/star.png"; });
  // A second more, so that star 2 is hollow for good and not just late.
  game.Wait(1);
  EXPECT_EQ(star(2), "art/minigames/p11/star-hollow.png");
  game.Picture("stars");
  game.Click("Canvas/say");
  EXPECT_EQ(game.Read("dialogs/message/Text: Text.text"), "Well rolled");
  game.Picture("message");
}
