/*
 * Plays mini-game 12 with drags and clicks and compares what vanishes, what begins again and what
 * is paid. A test writes its pushes as text; Board turns them into screen points with the zoom of
 * the camera, and MiniGame carries them out. Two Surroundings replace the level data inside the
 * running Manager, so a test can draw a board of its own. Such data is shown once a level opens,
 * which is why the tests set it first and press skip afterwards.
 */
#include <sstream>

#include "engine/Json.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "minigames/box-eyes/Manager.h"
#include "tests/PlayedGame.h"
#include "tests/minigames/MiniGame.h"
#include "tests/state/Saved.h"
#include "tools/BoxMonsters.h"

using engine::Vector2;

namespace {

constexpr const char* ok = "news/paper/ok";

// "c5" is the third column, the fifth row. The camera shows small fields larger.
struct Board {
  // The zoom is read once, here, so a Board fits the level that is open when it is made. A half
  // height of 5.625 gives cells of 60 pixels, 4.5 gives 75.
  explicit Board(MiniGame& game) : cell(60 * 5.625f / std::stof(game.Read("camera: Camera.halfHeight"))) {}
  Vector2 At(const std::string& name) const {
    // Twelve columns and rows lie around the middle of the screen, and y grows upwards. With cells
    // of 60 pixels "c5" is (2 - 5.5, 6.5 - 5) cells away, at (430, 450). The number ends at the
    // first other character, so "c5>" gives the same place.
    return Vector2(640, 360) +
           Vector2(static_cast<float>(name[0] - 'a') - 5.5f, 6.5f - std::stof(name.substr(1))) * cell;
  }
  // "c5> d7v": what lies there is pushed by a cell
  MiniGame::Moves Read(const std::string& solution) const {
    MiniGame::Moves moves;
    std::istringstream pushes(solution);
    for (std::string push; pushes >> push;) {
      // Whatever doesn't end in < or > goes down; there is no push upwards.
      const Vector2 way = push.back() == '<' ? Vector2(-1, 0) : push.back() == '>' ? Vector2(1, 0) : Vector2(0, -1);
      moves.push_back({At(push), At(push) + way * (0.9f * cell)});
    }
    return moves;
  }
  float cell;
};

// What the next levels look like, drawn as in the maker: from the upper left corner of the board
const Surrounding boards("box monsters", [](const engine::Json& rows) {
  QM_Common::EyesBlade::BoxMatrixData board;
  // More than the small boards of these tests hold, so that no case ends as a won level.
  board.DestroyableObjects = 99;
  for (int row = 0; row < static_cast<int>(rows.items.size()); ++row) {
    const std::string& cells = rows.items[row].Text();
    // Twelve cells make a row: the fourth character of the third row goes to 3 + 2 * 12 = 27. A
    // longer row would run into the next one.
    for (int col = 0; col < static_cast<int>(cells.size()); ++col)
      board.integers[col + row * 12] = boxes::ValueOf(cells[col]);
  }
  for (auto& level : engine::Scenes::Find<QM_Common::EyesBlade::Manager>()->boxMatrixDatas) level = board;
});
// Has to be set after a board, which writes 99 into every level again.
const Surrounding monsters("monsters that must go", [](const engine::Json& count) {
  for (auto& level : engine::Scenes::Find<QM_Common::EyesBlade::Manager>()->boxMatrixDatas)
    level.DestroyableObjects = count.Whole();
});

}  // namespace

TEST(BoxMonsters, AreWonOnEveryLevel) {
  MiniGame game(12, ok);
  game.WinAll("board", [&](const std::string& solution) {
    game.WaitUntil([&] { return !game.IsActive("won"); });
    if (game.IsActive("news")) {
      game.Picture("news" + engine::ToText(game.Level()));
      game.Click(ok);
    }
    game.Picture("level" + engine::ToText(game.Level()));
    return Board(game).Read(solution);
  });
  EXPECT_EQ(game.Level(), 1);  // after the last one
}

// Each on a little board of its own: who is pushed, how many are gone then, and how often it has begun again.
TEST(BoxMonsters, MeetWhatLiesInTheAttic) {
  // In the first case "b1>" takes the a over the gap; it falls to c2, meets the a at d2, and both
  // vanish. The b from d1 drops to d2, where "b2>" brings the other one: four are gone.
  const struct {
    std::string what;
    std::vector<std::string> rows;
    std::string pushes;
    int gone, resets;
    // Extra time after the last push, for what takes longer: the ray needs 7.6 seconds to begin
    // the level again twice.
    float seconds = 0;
  } cases[] = {
      {"equal ones vanish", {"#a b#", "#b a#", "#####"}, "b1> b2>", 4, 0},
      {"others and crates stay", {"#a b#", "#k k#", "#####"}, "b1>", 0, 0},
      {"skulls lose", {"#s s#", "#####"}, "b1>", 0, 1, 2},
      {"embers burn a crate", {"#k  a#", "##~###", "#a####", "######"}, "b1> e1< d1<", 0, 1, 1},
      {"a flap lets through", {"#a } a#", "#######"}, "b1> c1> d1>", 2, 0},
      {"a flap stops", {"#a } a#", "#######"}, "f1< e1< d1<", 0, 0},
      {"a cracked block breaks", {"#a  #", "##%##", "## a#", "#####"}, "b1>", 2, 0, 1},
      {"glue holds", {"#a   a#", "##g####", "#######"}, "b1> c1> d1>", 0, 0},
      {"a pipe leads on", {"##o####", "#a ai #", "#######"}, "d2>", 2, 0},
      {"a pipe is taken from above", {"#o a #", "# ai #", "######"}, "d1v", 2, 0},
      {"nobody leaves a pipe that is blocked", {"##o####", "#akai #", "#######"}, "d2>", 0, 0},
      {"a bomb takes all", {"#k  #", "##B##", "#bcd#", "#####"}, "b1>", 3, 0},
      {"a bomb takes a skull", {"#k  #", "##B##", "##s##", "#####"}, "b1>", 0, 1, 2},
      {"a chest eats but one", {"#ab  #", "###h##", "######"}, "c1> b1> c1>", 1, 0},
      {"a magnet lifts", {"###m####", "#     a#", "#   ####", "#k a####", "##x#####"}, "b4> d2> e2>", 2, 0},
      {"a magnet lets go", {"###m###", "#     #", "#     #", "#k ab #", "##x####"}, "b4> c4< d4<", 0, 0},
      {"a ray shoots again and again", {"> a#", "####"}, "", 0, 2, 7.6f},
      {"a crate stops a ray", {">ka#", "####"}, "", 0, 0, 4},
  };
  MiniGame game(12, ok);
  const auto read = [&](const std::string& field) {
    return std::stoi(game.Read("QM_Common::EyesBlade::Manager." + field));
  };
  const auto open = [&](const std::vector<std::string>& rows) {
    engine::Json drawn = engine::Json::MakeList();
    for (const std::string& row : rows) drawn.items.push_back(row);
    game.Set("box monsters", drawn);
    game.Click("frame/right/skip");
    game.Wait(1.05f);
    if (game.IsActive("news")) game.Click(ok);
  };
  for (const auto& [what, rows, pushes, gone, resets, seconds] : cases) {
    SCOPED_TRACE(what);
    // This count goes on from case to case, so the difference matters; destroyedObjects is
    // compared as it stands.
    const int before = read("resetCount");
    open(rows);
    game.Play("board", Board(game).Read(pushes));
    game.Wait(seconds);
    game.Picture(what);
    EXPECT_EQ(read("destroyedObjects"), gone);
    EXPECT_EQ(read("resetCount") - before, resets);
  }
  const int before = read("resetCount");
  open({"#s s#", "#####"});
  game.Play("board", Board(game).Read("b1>"));
  // Two skulls lose, and the level would begin again within two seconds. Pressed in between, the
  // button must take the place of that, not add a second reset.
  game.Click("frame/right/again");  // before it begins again by itself
  game.Wait(2);
  EXPECT_EQ(read("resetCount") - before, 1);
}

// One skull lay on the last pair, and falls beside another: that loses no level that is won, and the next one begins.
TEST(BoxMonsters, AreWonWhateverFallsAfterTheLastPair) {
  MiniGame game(12, ok);
  engine::Json rows = engine::Json::MakeList();
  for (const char* const row : {"# s  #", "#sa a#", "######"}) rows.items.push_back(row);
  game.Set("box monsters", rows);
  game.Set("monsters that must go", 2);
  game.Click("frame/right/skip");
  game.Wait(1.05f);
  for (int level = 2; level < 4; ++level) {
    // The a from e2 comes to d2 beside the one at c2, and both go. The skull from c1 then falls
    // next to the one at b2. Two levels won this way pay 12 stars each.
    game.Win("board", Board(game).Read("e2<"));
    game.WaitUntil([&] { return !game.IsActive("won"); });
  }
  EXPECT_EQ(game.Read("stars/number: Text.text"), "24");
}

TEST(BoxMonsters, FollowALongDrag) {
  MiniGame game(12, ok);
  const Board board(game);
  const Vector2 from = board.At("d6"), cell(board.cell, 0), up(0, board.cell);
  const auto isAt = [&](const char* name) { return (game.Where("board/monster1") - board.At(name)).Length() < 2; };
  game.Press(from);
  game.Move(from + cell * 0.65f);
  game.Wait(0.3f);
  EXPECT_TRUE(isAt("d6"));
  game.Move(from + up);
  game.Wait(0.3f);
  EXPECT_TRUE(isAt("d6"));
  // The column follows the finger, the height doesn't: the finger is a row higher, yet the monster
  // goes to e6, not e5.
  game.Move(from + up + cell);
  game.Wait(0.3f);
  EXPECT_TRUE(isAt("e6"));
  game.Move(from + up + cell * 2);
  game.Wait(1);
  EXPECT_TRUE(isAt("f8"));
  game.Release();
}

TEST(BoxMonsters, PayLessAfterAResetAndRememberTheirLevel) {
  MiniGame game(12, ok);
  game.Click("frame/right/skip");
  game.Click("frame/right/skip");  // one press too many
  game.Wait(3);
  EXPECT_EQ(game.Level(), 2);
  EXPECT_TRUE(game.IsActive("board/monster1[1]"));
  EXPECT_FALSE(game.IsActive("board/monster1[2]"));
  game.Reopen();  // what was skipped is still to be done
  game.Click(ok);
  EXPECT_EQ(game.Level(), 1);
  // One reset before the win lowers the pay from 12 to 8 stars.
  game.Click("frame/right/again");
  game.Play("board", Board(game).Read("d6> e6> f8>"));
  game.WaitFor("won/paper/collect");
  game.Kill();  // the stars were won, if not collected
  EXPECT_TRUE(Saved<ZARN_QOX::GameData>(game, "GameData.json").miniLevelData.eyesCount.Has(1));
  game.WaitFor("frame/right/again");
  EXPECT_EQ(game.Level(), 2);
  EXPECT_EQ(game.Read("stars/number: Text.text"), "8");
  // The wait belongs to level 2, so a time below 100 for level 3 shows that the clock began anew.
  game.Wait(100);
  game.Click("frame/right/skip");
  game.Wait(2);
  game.Play("board", Board(game).Read("i6< h6< g6< f7< d8>"));
  game.WaitFor("won/paper/collect");
  game.Quit();
  const auto result = Saved<ZARN_QOX::GameData>(game, "GameData.json").miniGames.Last();
  EXPECT_EQ(result.LevelNumber, 3);
  EXPECT_LT(result.Timing, 100) << "of the skipped level";
}

TEST(BoxMonsters, ComeFromHomeAndSellTheirWalkthroughs) {
  Player game("NewMainMenu");
  GiveFilms(game);
  ChangePlayer(game, [](auto& player) {
    AnswerHome(player);
    player.GoldCoinCount = 7;
  });
  for (const char* const step : {"Home/entrances/gifts", "giftTray/frame/entrances/earn", "picker/lower/game12", ok}) {
    game.WaitFor(step);
    game.Click(step);
  }
  // Two walkthroughs cost nothing and the third takes 5 of the 7 coins. With 2 left the fourth
  // press changes neither the address nor the gold.
  const struct {
    const char *link, *gold;
  } levels[] = {{"12/1", "7"}, {"12/2", "7"}, {"12/3", "2"}, {"12/3", "2"}};  // no more gold
  for (const auto& [link, gold] : levels) {
    game.Click("frame/left/walkthrough");
    EXPECT_EQ(game.OpenedAddress(), std::string("https://example.org/films/") + link);
    EXPECT_EQ(game.Read("frame/gold/number: Text.text"), gold);
    game.Click("frame/right/skip");
    game.Wait(1.1f);
  }
  game.Click(ok);
  game.Click("frame/home");
  game.WaitFor("Home/entrances/shop");
}
