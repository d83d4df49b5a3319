// make-p12-levels: the fifty boards of "Box monsters". Where something new appears, the board is drawn by hand; the
// others are found by chance. Each has its shortest solution.
#include <algorithm>
#include <future>

#include "BoxMonsters.h"

using namespace boxes;

namespace {

// What chance puts together
struct Plan {
  int width, height;   // inside the walls
  std::string pairs;   // of monsters
  std::string others;  // what else must matter: without it, the way would be another one
  int least, most;     // swipes
};

// Each row is drawn upwards from the floor, so that there is a landscape to walk in, with some ledges above it.
std::optional<Level> Draw(const Plan& plan, levels::Chance& chance) {
  const int width = plan.width + 2, height = plan.height + 2;
  std::vector<std::string> rows(height, std::string(width, ' '));
  rows.front() = rows.back() = std::string(width, '#');
  int ground = chance.Between(0, plan.height / 2);
  for (int column = 0; column < width; ++column) {
    const bool isSide = column == 0 || column == width - 1;
    if (chance.Below(2)) ground = std::clamp(ground + chance.Between(-2, 2), 0, plan.height / 2);
    for (int row = 1; row <= plan.height; ++row)
      if (isSide || row > plan.height - ground) rows[row][column] = '#';
  }
  for (int ledge = chance.Between(1, plan.width / 2); ledge > 0; --ledge) {
    const int row = chance.Between(3, plan.height - 1), length = chance.Between(1, 3);
    for (int column = chance.Between(1, plan.width), end = std::min(column + length, width - 1); column < end; ++column)
      rows[row][column] = '#';
  }
  // Everything stands on something and has air around it.
  const auto findPlace = [&](char what) -> char* {
    const bool isPushed = IsPushed(what) || IsFlap(what);
    const int fromWall = what == 'B' ? 2 : what == '%' ? 1 : 0;  // the outer walls stay whole
    for (int tries = 0; tries < 40; ++tries) {
      const int column = what == 'B' ? chance.Between(2, plan.width - 1) : chance.Between(1, plan.width);
      int row = chance.Between(1, plan.height);
      while (rows[row][column] == ' ' && rows[row + 1][column] == ' ') ++row;
      if (rows[row][column] != ' ') continue;
      if (isPushed) return &rows[row][column];
      if (rows[row + 1][column] == '#' && row + fromWall <= plan.height) return &rows[row + 1][column];
    }
    return nullptr;
  };
  for (const char c : plan.others) {
    char* place = nullptr;
    if (c == 'i' || c == '>' || c == '<' || c == 'o' || c == 'm') {  // in a wall, or below the ceiling
      const int column = c == '>' ? 0 : c == '<' ? width - 1 : chance.Between(1, plan.width);
      const int row = c == 'o' || c == 'm' ? 0 : chance.Between(1, plan.height);
      if (rows[row][column] == '#') place = &rows[row][column];
    } else {
      place = findPlace(c);
    }
    if (!place) return {};
    *place = c;
  }
  for (const char c : plan.pairs)
    for (int i = 0; i < 2; ++i) {
      char* const place = findPlace(c);
      if (!place) return {};
      *place = c;
    }
  // No more air and no thicker a floor than needed
  const std::string air = "#" + std::string(static_cast<size_t>(plan.width), ' ') + "#";
  while (rows[1] == air && rows[2] == air) rows.erase(rows.begin() + 1);
  while (rows[rows.size() - 2] == rows.back() && rows[rows.size() - 3].find('B') == std::string::npos) rows.pop_back();
  return Level(rows);
}

constexpr size_t most = 12'000;  // boards that a search looks at

// Is it there for a purpose? Nobody learns a thing that one need not look at.
bool Matters(char c, const Level& level, size_t length) {
  Level without = level;
  std::ranges::replace(without.board, c, IsPushed(c) ? ' ' : '#');
  std::ranges::replace(without.field.flaps, c, ' ');
  if (!without.IsAtRest()) return true;
  const auto solution = without.Solve(most);
  return !solution || solution->size() != length;
}

// A level is drawn by hand, or chance finds one by its plan.
struct Step {
  std::vector<std::string> drawn;
  Plan plan;
};
const Step steps[] = {
    {{"########",  // 1: push them together
      "#a     #",  //
      "###    #",  //
      "###  a #",  //
      "########"},
     {}},
    {{"########",  //
      "#a    b#",  //
      "##    ##",  //
      "##    ##",  //
      "##b  a##",  //
      "########"},
     {}},
    {{}, {6, 6, "ab", "", 4, 6}},
    {{}, {6, 6, "abc", "", 5, 7}},
    {{}, {6, 5, "ab", "}", 4, 6}},  // 5: flaps
    {{}, {6, 6, "ab", "{}", 5, 8}},
    {{}, {7, 6, "abc", "k", 6, 8}},
    {{}, {7, 6, "abc", "{k", 6, 9}},
    {{}, {6, 5, "ab", "ss", 4, 7}},  // 9: skulls
    {{}, {6, 5, "ab", "%", 4, 7}},   // 10: what breaks
    {{}, {7, 6, "abc", "ss", 6, 9}},
    {{}, {7, 6, "ab", "g~", 3, 8}},  // 12: embers and glue
    {{}, {7, 6, "abc", "~~", 7, 10}},
    {{}, {7, 6, "ab", "io", 4, 8}},  // 14: a pipe
    {{}, {7, 7, "abc", "io", 7, 10}},
    {{}, {7, 7, "abc", "%~k", 7, 10}},
    {{}, {7, 6, "ab", "Bh", 4, 8}},  // 17: bomb and chest
    {{}, {7, 7, "abc", "B", 7, 10}},
    {{}, {7, 7, "abc", "ss}", 7, 11}},
    {{}, {7, 7, "abc", "h", 7, 11}},
    {{"###m######",  // 21: a magnet
      "#    }  a#",  //
      "#   ######",  //
      "#   ######",  //
      "#k a######",  //
      "##x#######"},
     {}},
    {{"#####m####",  //
      "#a {  } b#",  //
      "##### ####",  //
      "#k       #",  //
      "##   a b##",  //
      "##x#######"},
     {}},
    {{}, {8, 7, "abcd", "", 8, 12}},
    {{}, {8, 7, "abcd", "~~k", 8, 12}},
    {{}, {8, 7, "abc", "io%", 8, 12}},
    {{}, {8, 7, "abcd", "ss", 8, 12}},
    {{}, {8, 7, "abc", "k{}", 9, 12}},
    {{}, {8, 7, "abcd", "g", 9, 13}},
    {{}, {8, 7, "abc", "Bk", 9, 13}},
    {{}, {8, 8, "abcd", "%%", 9, 13}},
    {{}, {8, 8, "abcd", "io", 9, 13}},
    {{}, {8, 8, "abcd", "~ss", 9, 13}},
    {{}, {7, 6, "ab", ">k", 4, 9}},  // 33: lamps
    {{}, {8, 7, "abc", "<", 8, 12}},
    {{}, {8, 8, "abcd", "kk", 10, 14}},
    {{}, {8, 8, "abcd", "k>", 10, 14}},
    {{"#####m####",  //
      "#a {  } b#",  //
      "##### ####",  //
      "#k   b   #",  //
      "##  da d##",  //
      "##x#######"},
     {}},
    {{}, {8, 8, "abcd", "{%", 9, 14}},
    {{}, {9, 8, "abcd", "hk", 10, 15}},
    {{}, {9, 8, "abcd", "io~", 11, 15}},
    {{}, {9, 8, "abcd", "k<", 11, 15}},
    {{}, {9, 8, "abcd", "ss%", 11, 15}},
    {{}, {9, 8, "abcd", "Bg", 11, 15}},
    {{}, {9, 8, "abcd", "}~k", 12, 16}},
    {{}, {9, 8, "abcd", "~~g", 12, 16}},
    {{}, {9, 8, "abcd", "%io", 12, 16}},
    {{}, {9, 8, "abcd", "~ss", 13, 17}},
    {{}, {9, 8, "abcd", "k~%", 12, 17}},
    {{}, {9, 8, "abcd", "{}~", 13, 18}},
    {{}, {9, 8, "abcd", "ssk", 14, 18}},
};

struct Found {
  std::string json, solution;
};

Found Make(const Step& step, unsigned seed) {
  if (!step.drawn.empty()) {
    const Level level(step.drawn);
    return {level.Json(), level.Text(level.Solve(most).value())};
  }
  for (levels::Chance chance(seed);;) {
    const auto level = Draw(step.plan, chance);
    if (!level || !level->IsAtRest()) continue;
    const auto moves = level->Solve(most);
    const int length = moves ? static_cast<int>(moves->size()) : 0;
    if (length < step.plan.least || length > step.plan.most) continue;
    if (std::ranges::all_of(step.plan.others, [&](char c) { return Matters(c, *level, moves->size()); }))
      return {level->Json(), level->Text(*moves)};
  }
}

}  // namespace

int main() {
  std::vector<std::future<Found>> making;  // side by side, each with a chance of its own
  for (const Step& step : steps)
    making.push_back(std::async(std::launch::async, Make, step, static_cast<unsigned>(making.size()) + 12));
  std::string json;
  std::vector<std::string> solutions;
  for (auto& level : making) {
    const Found found = level.get();
    json += (json.empty() ? "" : ",\n") + found.json;
    solutions.push_back(found.solution);
  }
  levels::WritePart(12, "levels",
                    "// Made by tools/make-p12-levels.cpp\n{ \"name\": \"game\", \"components\": { "
                    "\"QM_Common::EyesBlade::Manager\": { \"boxMatrixDatas\": [\n" +
                        json + " ] } } }\n");
  levels::WriteSolutions(12, solutions);
}
