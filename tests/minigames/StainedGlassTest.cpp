/*
 * Plays the window puzzle, game 10, by dragging pieces to the cells that a file of solutions
 * names, and checks levels, stars, hints and clock by the texts on the screen. Several tests close
 * the game, write its preferences and open it again, to begin at a chosen window or with odd
 * values. Others kill or leave it around the last piece, to see that progress and stars are saved
 * together. Many lay that piece separately, because what matters happens right after it.
 */
#include <fstream>
#include <iterator>
#include <regex>
#include <set>
#include <sstream>

#include "engine/Numbers.h"
#include "level/SaveManager.h"
#include "tests/minigames/MiniGame.h"
#include "tests/state/Saved.h"

namespace {

// A line of the solutions: for each piece the place of its first tile.
MiniGame::Moves Pieces(const std::string& solution) {
  // The number of moves so far is also the number of the piece: with "7 12", piece[0] goes to
  // cell[7] and piece[1] to cell[12]. The order in a line therefore must not change.
  MiniGame::Moves moves;
  std::istringstream places(solution);
  for (std::string place; places >> place;)
    moves.push_back({"pieces/piece[" + engine::ToText(moves.size()) + "]/tile", "window/cell[" + place + "]"});
  return moves;
}
MiniGame::Moves SolutionOf(int world, int level) {
  std::ifstream file("tests/minigames/solutions/p10.txt");
  std::string line;
  for (int i = 0; i < (world - 1) * 59 + level; ++i) std::getline(file, line);
  return Pieces(line);
}

// Opened again, the game has these preferences: {"level":59,"world":2}
void Remember(MiniGame& game, const std::string& preferences) {
  // The game has to be closed first, or it could write its own preferences over these. The stream
  // is a temporary and closes at the end of its statement, so the file is complete before the game
  // opens again.
  game.Quit();
  std::ofstream(game.DataFolder() / "preferences.json") << preferences;
  game.WaitFor("frame/left/hint");
}

std::string Hints(MiniGame& game) { return game.Read("hint/count/number: Text.text"); }
std::string Clock(MiniGame& game) { return game.Read("clock/plate/number: Text.text"); }
std::string Won(MiniGame& game) { return game.Read("won/paper/old: Text.text"); }
std::string Moves(MiniGame& game) { return game.Read("clock/moves/number: Text.text"); }

}  // namespace

TEST(StainedGlass, CanBeFilledInEveryWindow) {
  MiniGame game(10);
  game.WinAll("board", Pieces);
  game.Wait(3);  // the last stars fly
  EXPECT_EQ(game.Level(), 1);
  // Four worlds of 59 windows are 236, each with three stars that count four times: 2832.
  EXPECT_EQ(game.Read("stars/number: Text.text"), engine::ToText(236 * 3 * 4));
}

TEST(StainedGlass, LeadsFromWorldToWorld) {
  MiniGame game(10);
  // Level() counts sixty numbers to a world, although a world has 59 windows. After window 59 of
  // world 2, which is 119, comes window 1 of world 3, which is 121. After the last world it begins
  // at 1 again.
  for (const auto& [world, next, state] : {std::tuple{2, 121, 119}, {4, 1, 0}}) {
    Remember(game, "{\"level\":59,\"world\":" + engine::ToText(world) + "}");
    game.Picture("world" + engine::ToText(world));
    game.Win("board", SolutionOf(world, 59));
    EXPECT_EQ(game.Level(), next);
    EXPECT_EQ(Moves(game), "0");
    game.Quit();
    EXPECT_EQ(
        Saved<QM_Common::EarnedCoinsPuzzleManagerData>(game, "Earned Coins/StainedGlass_Data.json").currentPuzzleState,
        state);
  }
}

// Whenever the game ends: who has gone on has the stars, and no world begins anew.
TEST(StainedGlass, KeepsWhatIsWonThroughEachKill) {
  MiniGame game(10);
  const MiniGame::Moves solution = SolutionOf(2, 59);
  std::set<std::string> seen;
  bool isKilled = true;
  // Each round kills the game at a later change, until the last piece and the panel pass without a
  // kill. That ends the loop, so the number of changes needn't be known here.
  for (int change = 1; isKilled; ++change) {
    SCOPED_TRACE(change);
    Remember(game, R"({"level":59,"world":2})");
    // Stars from earlier rounds remain, so only the difference tells what this round has paid.
    const int before = std::stoi(game.Read("stars/number: Text.text"));
    game.Play("board", {solution.begin(), solution.end() - 1});
    isKilled = game.KillDuring(change, [&] {
      game.Play("board", {solution.back()});
      game.WaitFor("won/paper/home");
    });
    // A round without a kill leaves the game running, so it is reopened to read what was saved, as
    // after a kill.
    if (!isKilled) game.Reopen();
    game.WaitFor("frame/left/hint");
    const int more = std::stoi(game.Read("stars/number: Text.text")) - before;
    seen.insert(engine::ToText(game.Level()) + ":" + engine::ToText(more));
  }
  seen.erase("119:12");  // it may be won once more
  // Both other outcomes must have occurred: not yet won and not paid, or gone on and paid 3 * 4
  // stars. "121:0" would be a win without its stars, and a level of 1 a fresh start; either would
  // make the sets differ.
  EXPECT_EQ(seen, (std::set<std::string>{"119:0", "121:12"}));
}

// Who goes home while the window still lights up has won it all the same.
TEST(StainedGlass, PaysWhoLeavesAtOnce) {
  MiniGame game(10);
  game.GoTo(5);  // late enough for an advert at its end
  MiniGame::Moves moves = SolutionOf(1, 1);
  // A copy, as the move is taken off the list in the next statement. Laying it with a plain Drag
  // lets the click on home follow at once.
  const std::vector<MiniGame::Spot> last = moves.back();
  moves.pop_back();
  game.WaitFor("frame/left/hint");
  game.Play("board", moves);
  game.Drag(last[0], last[1]);
  game.Click("frame/home");
  game.WaitFor("Home/entrances/shop");
  game.Reopen();
  game.WaitFor("frame/left/hint");
  EXPECT_EQ(game.Level(), 2);
  EXPECT_EQ(game.Read("stars/number: Text.text"), "12");
}

TEST(StainedGlass, TakesAPieceOnlyWhereItFits) {
  MiniGame game(10);
  const std::string piece = "pieces/piece/tile";
  const engine::Vector2 home = game.Where(piece);
  const MiniGame::Moves solution = SolutionOf(1, 1);
  // Two pixels of tolerance, as a piece needn't come to rest on exactly the same number.
  const auto lies = [&](const std::string& tile, engine::Vector2 at) { return (game.Where(tile) - at).Length() < 2; };
  game.Play("board", {{piece, engine::Vector2{640, 60}}});
  EXPECT_TRUE(lies(piece, home));
  EXPECT_EQ(Moves(game), "0");
  // About 30 pixels beside the right place. The piece is let go there and must still end up in the
  // cell itself.
  const engine::Vector2 place = game.Where(solution[0][1].object), nearby = place + engine::Vector2{20, 22};
  game.Press(piece);
  for (int i = 0; i < 12; ++i) game.Move(nearby);
  game.Picture("above");
  game.Release();
  game.Play("board", {});
  EXPECT_TRUE(lies(piece, place));
  // The second piece is dropped on the cell of the first. It is refused and not counted, so the
  // number of moves stays at 1 and the rest of the solution can go on from its second move.
  game.Play("board", {{"pieces/piece[1]/tile", place}});  // there lies one
  EXPECT_EQ(Moves(game), "1");
  game.Play("board", {solution.begin() + 1, solution.end()});
  game.WaitFor("won/paper/collect");
}

TEST(StainedGlass, LightsUpAndPaysByTime) {
  MiniGame game(10);
  // The seconds pass before the first piece is laid, so the time of playing comes on top. The last
  // try is quick again and must earn three stars, although 200 s have gone by on the panel before
  // it.
  const struct {
    float seconds;
    const char* stars;
  } tries[] = {{60, "3"}, {64, "2"}, {124, "1"}, {5, "3"}};  // of 240
  for (int level = 1; const auto& [seconds, stars] : tries) {
    game.Wait(seconds);
    // Each try wins its window, so the next one needs the solution of the next level. The number
    // is raised here already, so the first picture is called "full2".
    MiniGame::Moves moves = SolutionOf(1, level++);
    const std::vector<MiniGame::Spot> last = moves.back();
    moves.pop_back();
    game.Play("board", moves);
    game.Drag(last[0], last[1]);
    game.Wait(0.7f);
    game.Picture("full" + engine::ToText(level));
    game.WaitFor("won/paper/collect");
    EXPECT_EQ(Won(game), stars) << seconds;
    game.Wait(200);  // the next window's clock begins with the game
    game.Click("won/paper/collect");
    game.WaitFor("frame/left/hint");
  }
}

TEST(StainedGlass, GivesHintsAndSellsMoreForAnAdvert) {
  MiniGame game(10);
  EXPECT_EQ(Hints(game), "x2");
  const MiniGame::Moves solution = SolutionOf(1, 1);
  // The second piece is put where the first belongs. Whether it stays or returns, the first piece
  // is still in the tray and can be the one that is hinted at.
  game.Play("board", {{solution[1][0], solution[0][1]}});  // in the wrong place, or back in the tray
  const engine::Vector2 home = game.Where("pieces/piece/tile");
  game.Click("frame/left/hint");
  game.Click("frame/left/hint");  // it is still there
  game.Wait(0.5f);
  game.Picture("hint");
  EXPECT_EQ(Hints(game), "x1");
  // Showing a hint moves no piece, and the second click during the same hint costs nothing, hence
  // "x1" and not "x0".
  EXPECT_EQ(game.Where("pieces/piece/tile"), home);
  game.Wait(3);
  game.Play("board", {solution[0]});
  game.Click("frame/left/hint");
  EXPECT_EQ(Hints(game), "x0");
  game.Wait(4);
  game.Click("frame/left/hint");
  game.Picture("store");
  game.Click("store/hints/watch");
  game.WaitFor("advert/collect");
  game.Click("advert/collect");
  // The label shows the plain number after the advert and has its "x" again once the game is
  // reopened, which also proves that the bought hints are saved.
  game.WaitUntil([&] { return Hints(game) == "2"; });
  game.Reopen();
  game.WaitFor("frame/left/hint");
  EXPECT_EQ(Hints(game), "x2");
}

TEST(StainedGlass, StandsWhileItIsPausedAndBeginsAnew) {
  MiniGame game(10);
  game.Wait(30);
  const engine::Vector2 home = game.Where("pieces/piece/tile");
  game.Play("board", {SolutionOf(1, 1)[0]});
  const std::string clock = Clock(game);
  game.Click("frame/right/pause");
  game.Wait(20);
  game.Picture("pause");
  EXPECT_EQ(Clock(game), clock);
  game.PressBack();
  game.Click("frame/right/pause");
  game.Click("pause/paper/replay");
  game.Play("board", {});
  EXPECT_EQ(game.Where("pieces/piece/tile"), home);
  EXPECT_EQ(Moves(game), "0");
  // The clock runs down, so a new beginning shows at least as much as before. These are texts, so
  // the comparison relies on both having the same form.
  EXPECT_GE(Clock(game), clock);
}

// Neither a number that no window has nor the pieces of a full one leave the player without a game.
TEST(StainedGlass, OpensWhateverIsSaved) {
  MiniGame game(10);
  // Level 60 is one past the last window, -3 lies before the first and there is no world 9. Each
  // of them must lead to the first window.
  for (const char* saved :
       {R"({"level":60,"world":1,"hint_10":1})", R"({"level":-3,"world":2})", R"({"level":3,"world":9})"}) {
    Remember(game, saved);
    EXPECT_EQ(game.Level(), 1) << saved;
  }
  game.Play("board", SolutionOf(1, 1));
  game.WaitFor("won/paper/home");
  game.Kill();  // before the next window came, and its stars were collected
  game.WaitFor("frame/left/hint");
  EXPECT_EQ(game.Level(), 2);
  EXPECT_EQ(game.Read("stars/number: Text.text"), "12");
  game.Quit();
  std::ifstream file(game.DataFolder() / "preferences.json");
  const std::string saved(std::istreambuf_iterator<char>(file), {});
  // Only the level is set back, while everything else that the won game saved stays in the file.
  // The first window thus opens with the state of a finished one and must be playable to its end
  // again.
  Remember(game, std::regex_replace(saved, std::regex("\"level\": *2"), "\"level\":1"));
  game.Win("board", SolutionOf(1, 1));
}
