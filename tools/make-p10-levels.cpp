// make-p10-levels: the windows of "Stained glass", four worlds with 59 each, and the pieces into which they break.
#include <algorithm>
#include <array>
#include <cmath>
#include <set>

#include "MakeLevels.h"

namespace {

// From the window's middle. Rows run upwards, each half a tile further right.
struct Tile {
  int x = 0, y = 0;
  friend auto operator<=>(const Tile&, const Tile&) = default;
};
using Tiles = std::vector<Tile>;

constexpr std::array<Tile, 6> neighbours{{{1, 0}, {0, 1}, {-1, 1}, {-1, 0}, {0, -1}, {1, -1}}};
Tile Beside(Tile tile, Tile way) { return {tile.x + way.x, tile.y + way.y}; }
double Right(Tile tile) { return tile.x + tile.y / 2.0; }
double Way(Tile tile) { return std::hypot(Right(tile), tile.y * std::sqrt(0.75)); }
Tile Turned(Tile tile) { return {-tile.y, tile.x + tile.y}; }  // by a sixth
Tile Mirrored(Tile tile) { return {-tile.x - tile.y, tile.y}; }

// A window looks the same when it is turned by so many sixths, or in a mirror.
struct Symmetry {
  int turn;
  bool hasMirror;
};
constexpr Symmetry symmetries[] = {{1, false}, {2, false}, {2, true}, {3, false}, {3, true}, {6, true}};

std::set<Tile> Alike(Tile tile, const Symmetry& symmetry) {
  std::set<Tile> all;
  for (int turned = 0; turned < 6; ++turned, tile = Turned(tile)) {
    if (turned % symmetry.turn != 0) continue;
    all.insert(tile);
    if (symmetry.hasMirror) all.insert(Mirrored(tile));
  }
  return all;
}

// Grows from the middle. Empty when it doesn't come out even.
Tiles Window(size_t size, double radius, levels::Chance& chance) {
  const Symmetry& symmetry = symmetries[chance.Below(std::size(symmetries))];
  std::set<Tile> window{{0, 0}};
  while (window.size() < size) {
    std::set<Tile> edge;
    for (const Tile tile : window)
      for (const Tile way : neighbours)
        if (const Tile next = Beside(tile, way); !window.contains(next) && Way(next) <= radius) edge.insert(next);
    Tiles choice;
    for (const Tile tile : edge)
      if (window.size() + Alike(tile, symmetry).size() <= size) choice.push_back(tile);
    if (choice.empty()) return {};
    // The nearer of two makes windows round, and yet not all alike.
    window.merge(Alike(std::ranges::min(chance.OneOf(choice), chance.OneOf(choice), {}, Way), symmetry));
  }
  return {window.begin(), window.end()};
}

// No wider than the tray has room for.
bool IsHandy(const Tiles& piece) {
  const auto [left, right] = std::ranges::minmax(piece, {}, Right);
  const auto [low, high] = std::ranges::minmax(piece, {}, &Tile::y);
  return Right(right) - Right(left) <= 2.5 && high.y - low.y <= 2;
}

// The tile in its middle is a piece's first one: there it is held.
void HoldInTheMiddle(Tiles& piece) {
  const auto wayToAll = [&](Tile tile) {
    double way = 0;
    for (const Tile other : piece) way += Way({other.x - tile.x, other.y - tile.y});
    return way;
  };
  std::iter_swap(piece.begin(), std::ranges::min_element(piece, {}, wayToAll));
}

// Breaks the window. Empty when something too small is left.
std::vector<Tiles> Break(const Tiles& window, int smallest, int largest, levels::Chance& chance) {
  std::set<Tile> whole(window.begin(), window.end());
  const auto freeBeside = [&](Tile tile) {
    return std::ranges::count_if(neighbours, [&](Tile way) { return whole.contains(Beside(tile, way)); });
  };
  std::vector<Tiles> pieces;
  while (!whole.empty()) {
    Tiles piece{*std::ranges::min_element(whole, {}, freeBeside)};
    whole.erase(piece[0]);
    const auto size = static_cast<size_t>(chance.Between(smallest, largest));
    while (piece.size() < size) {
      Tiles choice;
      for (const Tile tile : piece)
        for (const Tile way : neighbours) {
          Tiles larger = piece;
          larger.push_back(Beside(tile, way));
          if (whole.contains(larger.back()) && IsHandy(larger)) choice.push_back(larger.back());
        }
      if (choice.empty()) break;
      // What would be left alone comes first.
      const Tile next = chance.Below(3) ? *std::ranges::min_element(choice, {}, freeBeside) : chance.OneOf(choice);
      piece.push_back(next);
      whole.erase(next);
    }
    if (piece.size() < 3) return {};
    HoldInTheMiddle(piece);
    pieces.push_back(piece);
  }
  chance.Shuffle(pieces);
  return pieces;
}

// Pieces of the same form make a window easier: at most two of them.
bool AreDifferent(const std::vector<Tiles>& pieces) {
  std::set<std::set<Tile>> forms;
  for (const Tiles& piece : pieces) {
    const Tile first = *std::ranges::min_element(piece);
    std::set<Tile> form;
    for (const Tile tile : piece) form.insert({tile.x - first.x, tile.y - first.y});
    forms.insert(form);
  }
  return forms.size() + 1 >= pieces.size();
}

// There are ten kinds of glass. A window of three pieces is soon full: only the first ones are like that.
bool IsEnough(size_t pieces, int tiles, size_t levelsBefore) {
  const size_t fewest = std::max<size_t>(levelsBefore < 12 ? 3 : 4, static_cast<size_t>(std::ceil(tiles / 4.5)));
  return pieces >= fewest && pieces <= 10;
}

// The same window in the same pieces, in whatever order they lie in the tray
std::set<std::set<Tile>> CutOf(const std::vector<Tiles>& pieces) {
  std::set<std::set<Tile>> cut;
  for (const Tiles& piece : pieces) cut.insert({piece.begin(), piece.end()});
  return cut;
}

std::string Write(const Tiles& tiles) {
  std::string text;
  for (const auto& [x, y] : tiles) text += (text.empty() ? "" : " ") + std::to_string(x) + "," + std::to_string(y);
  return text;
}

struct World {
  int fewest, most;       // tiles of a window, from its first level to its last
  double radius;          // in tiles
  int smallest, largest;  // tiles of a piece
};
constexpr World worlds[] = {{10, 19, 2.01, 3, 5}, {19, 24, 2.65, 3, 6}, {25, 31, 3.01, 3, 6}, {32, 40, 3.47, 3, 6}};

}  // namespace

int main() {
  constexpr int levelCount = 59;
  levels::Chance chance(10);
  std::vector<std::string> solutions;
  std::set<std::set<std::set<Tile>>> known;
  std::string lists;
  for (size_t number = 0; number < std::size(worlds); ++number) {
    const World& world = worlds[number];
    lists += ",\n    \"world" + std::to_string(number + 1) + "\": [ {}";
    for (int level = 0; level < levelCount; ++level) {
      const int size = world.fewest + level * (world.most - world.fewest + 1) / levelCount;
      Tiles window;
      std::vector<Tiles> pieces;
      do {
        window = Window(static_cast<size_t>(size), world.radius, chance);
        if (!window.empty()) pieces = Break(window, world.smallest, world.largest, chance);
      } while (window.empty() || !IsEnough(pieces.size(), size, solutions.size()) || !AreDifferent(pieces) ||
               !known.insert(CutOf(pieces)).second);
      std::string cut, solution;
      size_t covered = 0;
      for (const Tiles& piece : pieces) {
        cut += (cut.empty() ? "" : "|") + Write(piece);
        const auto place = std::ranges::find(window, piece[0]) - window.begin();
        solution += (solution.empty() ? "" : " ") + std::to_string(place);
        covered += piece.size();
      }
      if (covered != window.size()) throw std::runtime_error("the pieces don't fill the window");
      lists += ",\n      { \"positions\": \"" + Write(window) + "\", \"pieces\": \"" + cut + "\" }";
      solutions.push_back(solution);
    }
    lists += " ]";
  }
  levels::WritePart(
      10, "levels",
      "// Made by tools/make-p10-levels.cpp: windows, and the pieces that fill them. Levels count from 1.\n"
      "{ \"name\": \"game\", \"components\": { \"QM_Common::Earn_Coins_P10::MainController\": {\n"
      "    \"seconds\": [240, 360, 480, 600]" +
          lists + " } } }\n");
  levels::WriteSolutions(10, solutions);
}
