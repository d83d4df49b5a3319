#include "tests/levels/BoardPlayer.h"

// Boards on which a way is looked for.

namespace {

using engine::Vector2;

std::string Nth(const std::string& name, int index) { return index ? name + "[" + std::to_string(index) + "]" : name; }

// The blocks and where they lie: column, and row from below.
struct Track {
  BoardPlayer& game;
  Vector2 Place(int column, int row) const { return game.Where(Nth("point", (2 - row) * 4 + column)); }
  void Lay(int block, int column, int row) const { game.Drag(Nth("box", block), Place(column, row)); }
};

}  // namespace

TEST(Track, LeadsTheMarbleToTheEnd) {
  BoardPlayer game("track");
  const Track track{game};
  game.Picture("begin");
  game.LookAt("track/canvas/how", "hints/close");
  game.LookAt("track/canvas/help", "hints/close");
  const Vector2 tray = game.Where("box"), start = game.Where("start");
  track.Lay(0, 1, 1);
  EXPECT_EQ(game.Where("box"), track.Place(1, 1));
  track.Lay(1, 1, 1);
  EXPECT_NE(game.Where("box[1]"), track.Place(1, 1)) << "two blocks on one place";
  game.Drag("start", track.Place(0, 0));
  EXPECT_EQ(game.Where("start"), start) << "it is screwed down";
  game.Drag("box[1]", start);
  EXPECT_NE(game.Where("box[1]"), start);
  game.Click("box");
  EXPECT_EQ(game.Where("box"), tray) << "a press takes it back";

  const auto layAllButOne = [&] {
    track.Lay(1, 1, 2);
    track.Lay(4, 2, 2);
    track.Lay(5, 3, 2);
    track.Lay(2, 3, 1);
    track.Lay(3, 2, 1);
  };
  layAllButOne();
  game.Picture("half");
  game.Press("box[1]");
  game.Move(game.Where("box[1]") + Vector2{30, -90});
  game.Wait(0.1f);
  game.Press("track/canvas/close", 1);  // while a block is in the hand
  game.Release(1);
  game.Release();
  game.Open();
  EXPECT_EQ(game.Where("box"), tray);
  game.Picture("opened-again");
  layAllButOne();
  EXPECT_EQ(game.Story(), "");
  track.Lay(0, 2, 0);
  EXPECT_EQ(game.Story(), "puzzleCompleted; ");
  game.Wait(1.2f);
  game.Picture("rolling");
  game.Click("track/canvas/again");  // too late: the way is found
  game.Wait(1.4f);
  EXPECT_EQ(game.Where("ball"), game.Where("end"));
  game.Picture("solved");
  game.Wait(6);
  EXPECT_EQ(game.Story(), "puzzleCompleted; solved; ");
  EXPECT_EQ(StoryOfSkipping("track", "track/canvas/skip"), "puzzleCompleted; solved; ");
}

// Blocks side by side, but closed to each other.
TEST(Track, NeedsOpenSides) {
  BoardPlayer game("track");
  const Track track{game};
  for (const auto& [block, column, row] : {std::tuple(1, 1, 2), {4, 2, 2}, {5, 3, 2}, {3, 3, 1}, {2, 2, 1}, {0, 2, 0}})
    track.Lay(block, column, row);
  game.Wait(5);
  EXPECT_EQ(game.Story(), "");
  track.Lay(2, 0, 0);
  track.Lay(3, 2, 1);
  track.Lay(2, 3, 1);
  EXPECT_EQ(game.Story(), "puzzleCompleted; ");
}

TEST(Cables, JoinTheLampsAsOftenAsTheirNumbersSay) {
  BoardPlayer game("cables");
  std::map<char, Vector2> lamps;  // they leave when they are lit
  for (const char lamp : {'A', 'B', 'C', 'D', 'E', 'F'}) lamps[lamp] = game.Where(std::string(1, lamp) + "/lamp");
  const auto join = [&](const char* pair) { game.Drag(lamps.at(pair[0]), lamps.at(pair[1])); };
  const auto joinAll = [&](std::initializer_list<const char*> pairs) {
    for (const char* pair : pairs) join(pair);
  };
  const auto needs = [&](const char* lamp) { return game.Read(std::string(lamp) + "/lamp: BoxTile.LineCount"); };
  game.Picture("begin");
  game.LookAt("cables/canvas/how", "hints/close");
  game.LookAt("cables/canvas/help", "hints/close");
  joinAll({"AE", "AC", "AA"});
  game.Drag(lamps.at('A'), Vector2{640, 60});
  EXPECT_EQ(needs("A"), "3") << "no neighbour";
  joinAll({"EF", "FE", "EF"});
  EXPECT_EQ(needs("E") + needs("F"), "21");
  game.Press(lamps.at('A'));
  game.Move(lamps.at('B') + Vector2{-70, -40});
  game.Wait(0.1f);
  game.Picture("pulling");
  game.Press("cables/canvas/close", 1);  // with a cable in the hand
  game.Release(1);
  game.Release();
  game.Open();
  game.Picture("opened-again");
  joinAll({"AB", "BC", "CB", "AD", "DA", "BE", "CF", "DE", "EF", "EF"});
  game.Picture("half");
  EXPECT_FALSE(game.IsActive("D/lamp"));
  EXPECT_EQ(game.Story(), "");
  join("EF");
  EXPECT_EQ(game.Story(), "afterPuzzle; ");
  game.Picture("solved");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "afterPuzzle; solved; ");
}

TEST(Cables, CanBeSkippedOrBegunAgain) {
  BoardPlayer game("cables");
  game.Drag("A/lamp", "B/lamp");
  game.Click("cables/canvas/again");
  game.Wait(2);
  EXPECT_EQ(game.Read("A/lamp: BoxTile.LineCount"), "3");
  game.Click("cables/canvas/skip");
  game.Picture("skipped");
  game.Wait(2);
  EXPECT_EQ(game.Story(), "afterPuzzle; solved; ");
}

TEST(Rails, LeadTheEngineOverEachFieldOnce) {
  BoardPlayer game("rails");
  const std::map<char, Vector2> ways{{'R', {115, 0}}, {'L', {-115, 0}}, {'U', {0, 115}}, {'D', {0, -115}}};
  const auto send = [&](const std::string& way) {
    for (const char step : way) {
      const Vector2 from = game.Where("engine");
      game.Drag(from, from + ways.at(step));
      game.Wait(0.4f);
    }
  };
  const auto isPassed = [&](int field) { return game.Read(Nth("field", field) + ": Tile_MP_11.isFilled") == "true"; };
  game.Picture("begin");
  game.LookAt("rails/canvas/how", "hints/close");
  game.LookAt("rails/canvas/help", "hints/close");
  const Vector2 start = game.Where("engine");
  game.Drag(start, start + Vector2{90, 0});
  game.Wait(0.4f);
  send("UL");
  EXPECT_EQ(game.Where("engine"), start) << "too short a way, and twice over the edge";
  game.Drag(start, start + Vector2{90, -90});  // oblique: down
  game.Wait(0.4f);
  EXPECT_TRUE(isPassed(4) && !isPassed(5));
  send("U");
  EXPECT_EQ(game.Where("engine"), start + Vector2(0, -115.2f)) << "it has been there";
  game.Drag("engine", game.Where("engine") + ways.at('R'), 0.05f);
  game.Click("rails/canvas/close");  // while it moves
  game.Wait(1);
  game.Open();
  EXPECT_EQ(game.Where("engine"), start);
  EXPECT_FALSE(isPassed(4) || isPassed(5));
  send("RDLDRDRRULUR");
  game.Picture("half");
  EXPECT_EQ(game.Story(), "");
  send("U");
  EXPECT_EQ(game.Story(), "AfterPuzzle; ");
  game.Picture("solved");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "AfterPuzzle; solved; ");
  EXPECT_EQ(StoryOfSkipping("rails", "rails/canvas/skip"), "AfterPuzzle; solved; ");
}

TEST(StarGate, OpensWhenEachGemLiesInItsSetting) {
  BoardPlayer game("star-gate");
  std::vector<Vector2> nodes;
  for (const float y : {2.0f, -0.4f, -2.8f})
    for (const float x : {-2.4f, 0.0f, 2.4f}) nodes.push_back({640 + 64 * x, 360 + 64 * y});
  const auto move = [&](const std::string& gem, int node) {
    game.Drag(gem, nodes[static_cast<size_t>(node)]);
    game.Wait(1.2f);
  };
  const auto isOn = [&](const std::string& gem, int node) {
    return (game.Where(gem) - nodes[static_cast<size_t>(node)]).Length() < 1;
  };
  game.Picture("begin");
  game.LookAt("gems/canvas/how", "hints/close");
  game.LookAt("gems/canvas/help", "hints/close");
  move("star", 4);
  move("star", 1);
  move("tail", 4);
  EXPECT_TRUE(isOn("star", 2) && isOn("tail", 1)) << "too far, taken, drawn only";
  game.Drag("star", nodes[5]);
  game.Wait(0.3f);
  game.Picture("moving");
  game.Drag("moon", nodes[3]);  // has to wait
  game.Click("gems/canvas/close");
  game.Wait(1.5f);
  game.Open();
  EXPECT_TRUE(isOn("star", 2) && isOn("tail", 1) && isOn("tail[1]", 0) && isOn("moon", 6));
  for (const auto& [gem, node] : {std::pair("star", 5),
                                  {"moon", 3},
                                  {"moon", 0},
                                  {"sun", 7},
                                  {"star", 8},
                                  {"sun", 4},
                                  {"star", 7},
                                  {"star", 6},
                                  {"sun", 1}})
    move(gem, node);
  game.Picture("half");
  EXPECT_EQ(game.Story(), "");
  game.Drag("sun", nodes[2]);
  game.Wait(0.8f);
  EXPECT_EQ(game.Story(), "Puzzz; ");
  game.Picture("solved");
  game.Wait(6);
  EXPECT_EQ(game.Story(), "Puzzz; solved; ");
  EXPECT_EQ(StoryOfSkipping("star-gate", "gems/canvas/skip"), "Puzzz; solved; ");
}
