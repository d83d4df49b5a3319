#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/Numbers.h"
#include "tests/Player.h"

// How the boards with ways are moved by hand, here and in their levels.
namespace Ways {

using engine::Vector2;

inline std::string Nth(const std::string& name, int index) {
  return index ? name + "[" + engine::ToText(index) + "]" : name;
}

// The toymaker's blocks of track. Places are a column, and a row from below.
struct Track {
  Player& game;
  const std::string run = "track/game/run/";

  std::string Block(int block) const { return run + "blocks/" + Nth("box", block); }
  Vector2 Place(int column, int row) const { return game.Where(run + Nth("point", (2 - row) * 4 + column)); }
  void Lay(int block, int column, int row) const { game.Drag(Block(block), Place(column, row)); }
  void LayAllButOne() const {
    Lay(1, 1, 2);
    Lay(4, 2, 2);
    Lay(5, 3, 2);
    Lay(2, 3, 1);
    Lay(3, 2, 1);
  }
  void Solve() const {
    LayAllButOne();
    Lay(0, 2, 0);
  }
};

// The lamp board of the lighthouse
struct Cables {
  explicit Cables(Player& game) : game(game) {
    for (const char lamp : {'A', 'B', 'C', 'D', 'E', 'F'}) lamps[lamp] = game.Where(Lamp(lamp));
  }
  static std::string Lamp(char name) { return std::string("cables/game/lamps/") + name + "/lamp"; }
  void Join(std::initializer_list<const char*> pairs) const {
    for (const char* pair : pairs) game.Drag(lamps.at(pair[0]), lamps.at(pair[1]));
  }
  void JoinAllButOne() const { Join({"AB", "BC", "CB", "AD", "DA", "BE", "CF", "DE", "EF", "EF"}); }
  void Solve() const {
    JoinAllButOne();
    Join({"EF"});
  }

  Player& game;
  std::map<char, Vector2> lamps;  // they leave when they are lit
};

// The signal box's track plan: right, left, up, down
struct Rails {
  Player& game;
  const std::string engine = "rails/game/plan/engine";

  void Send(const std::string& way) const {
    const std::map<char, Vector2> steps{{'R', {115, 0}}, {'L', {-115, 0}}, {'U', {0, 115}}, {'D', {0, -115}}};
    for (const char step : way) {
      const Vector2 from = game.Where(engine);
      game.Drag(from, from + steps.at(step));
      game.Wait(0.4f);
    }
  }
  void SendToLastButOne() const { Send("RDLDRDRRULUR"); }
  void Solve() const {
    SendToLastButOne();
    Send("U");
  }
};

// The gems of the star gate, and its nodes from the upper left on
struct StarGate {
  Player& game;
  const std::string gate = "gems/game/gate/";

  static Vector2 Node(int node) {
    return {640 + 153.6f * static_cast<float>(node % 3 - 1), 334.4f + 153.6f * static_cast<float>(1 - node / 3)};
  }
  void Move(const std::string& gem, int node) const {
    game.Drag(gate + gem, Node(node));
    game.Wait(1.2f);
  }
  void MoveAllButOne() const {
    for (const auto& [gem, node] : {std::pair("star", 5),
                                    {"moon", 3},
                                    {"moon", 0},
                                    {"sun", 7},
                                    {"star", 8},
                                    {"sun", 4},
                                    {"star", 7},
                                    {"star", 6},
                                    {"sun", 1}})
      Move(gem, node);
  }
  void Solve() const {
    MoveAllButOne();
    Move("sun", 2);
  }
};

}  // namespace Ways
