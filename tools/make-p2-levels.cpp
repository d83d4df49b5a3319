// make-p2-levels: the thirty boxes of "Turning box", from two colours in a small one to three in a large one.
#include <algorithm>
#include <array>
#include <unordered_map>

#include "MakeLevels.h"

namespace {

// Rows from the top. A digit is a stone of that colour, # a block, a point a free place.
struct Box {
  int side;
  std::string places;
  char& At(int row, int column) { return places[static_cast<size_t>(row * side + column)]; }
  char At(int row, int column) const {
    const bool isInside = row >= 0 && row < side && column >= 0 && column < side;
    return isInside ? places[static_cast<size_t>(row * side + column)] : '.';
  }
};

bool IsStone(char place) { return place >= '1' && place <= '9'; }
bool IsClear(const std::string& places) { return std::ranges::none_of(places, IsStone); }

// Columns sink.
void Sink(Box& box) {
  for (int column = 0; column < box.side; ++column) {
    int free = box.side - 1;
    for (int row = box.side - 1; row >= 0; --row)
      if (const char place = box.At(row, column); place != '.') {
        box.At(row, column) = '.';
        box.At(free--, column) = place;
      }
  }
}

// Three in a row or round a corner vanish, all at once.
bool Vanish(Box& box) {
  const Box before = box;
  constexpr std::array<std::array<int, 2>, 4> ways{{{0, 1}, {1, 0}, {0, -1}, {-1, 0}}};
  for (int row = 0; row < box.side; ++row)
    for (int column = 0; column < box.side; ++column) {
      const char color = before.At(row, column);
      if (!IsStone(color)) continue;
      std::vector<std::array<int, 2>> same;
      for (const auto& [down, right] : ways)
        if (before.At(row + down, column + right) == color) same.push_back({row + down, column + right});
      if (same.size() < 2) continue;
      box.At(row, column) = '.';
      for (const auto& [otherRow, otherColumn] : same) box.At(otherRow, otherColumn) = '.';
    }
  return box.places != before.places;
}

void Settle(Box& box) {
  do Sink(box);
  while (Vanish(box));
}

// L turns the box to the left, R to the right, O over: what was above is below then.
constexpr std::array ways{'L', 'R', 'O'};
std::string Turn(int side, const std::string& places, char turn) {
  const Box from{side, places};
  Box box = from;
  const int last = side - 1;
  for (int row = 0; row < side; ++row)
    for (int column = 0; column < side; ++column)
      box.At(row, column) = turn == 'L'   ? from.At(column, last - row)
                            : turn == 'R' ? from.At(last - column, row)
                                          : from.At(last - row, column);
  Settle(box);
  return box.places;
}

// The boards that one board can become.
class Future {
 public:
  explicit Future(int side) : side(side) {}
  const std::array<std::string, 3>& After(const std::string& places) {
    const auto [found, isNew] = known.try_emplace(places);
    if (isNew)
      for (size_t i = 0; i < ways.size(); ++i) found->second[i] = Turn(side, places, ways[i]);
    return found->second;
  }

 private:
  int side;
  std::unordered_map<std::string, std::array<std::string, 3>> known;
};

// What somebody does who thinks so many turns ahead: it leaves the fewest stones, and the sooner the better.
struct Choice {
  long worth;
  std::string places;
};
Choice Choose(Future& future, const std::string& places, int turns, levels::Chance& chance) {
  const long stones = std::ranges::count_if(places, IsStone);
  if (turns == 0 || stones == 0) return {stones * 100 - turns, places};
  std::array order{0u, 1u, 2u};
  chance.Shuffle(order);
  Choice best{1'000'000, {}};
  for (const unsigned way : order) {
    const std::string& next = future.After(places)[way];
    if (const long worth = Choose(future, next, turns - 1, chance).worth; worth < best.worth) best = {worth, next};
  }
  return best;
}

// How many of a hundred people who think two turns ahead clear it.
int CountWinners(Future& future, const std::string& start, int moves, levels::Chance& chance) {
  int winners = 0;
  for (int player = 0; player < 100; ++player) {
    std::string places = start;
    for (int move = 0; move < moves && !IsClear(places); ++move) places = Choose(future, places, 2, chance).places;
    winners += IsClear(places);
  }
  return winners;
}

// Another board of the same stones and blocks, at rest.
std::string Throw(int side, std::string pieces, levels::Chance& chance) {
  pieces.resize(static_cast<size_t>(side * side), '.');
  chance.Shuffle(pieces);
  Box box{side, std::move(pieces)};
  Sink(box);
  return box.places;
}

struct Plan {
  int side;
  std::string pieces;
  size_t turns;  // of the shortest way
  int spare;     // more turns than that
  int winners;   // so many of a hundred, five more or less
};

// Empty when the board isn't what the plan asks for.
std::string Solve(const Plan& plan, const std::string& start, levels::Chance& chance) {
  if (Box box{plan.side, start}; Vanish(box)) return {};
  Future future(plan.side);
  const auto next = [&](const std::string& places) {
    std::vector<std::pair<char, std::string>> boards;
    for (size_t i = 0; i < ways.size(); ++i) boards.emplace_back(ways[i], future.After(places)[i]);
    return boards;
  };
  const auto turns = levels::Solve(start, next, IsClear, 2000);
  if (!turns || turns->size() != plan.turns) return {};
  const std::string solution(turns->begin(), turns->end());
  for (const char way : ways)  // to turn and turn would be no riddle
    if (solution.find(std::string(std::min<size_t>(4, plan.turns), way)) != std::string::npos) return {};
  const int winners = CountWinners(future, start, static_cast<int>(plan.turns) + plan.spare, chance);
  return std::abs(winners - plan.winners) <= 5 ? solution : "";
}

const Plan plans[] = {{4, "111222#", 2, 4, 100},           {4, "111222#", 2, 4, 100},
                      {4, "111222#", 3, 4, 100},           {4, "111222333", 3, 4, 100},
                      {4, "111222333#", 3, 4, 95},         {4, "111222333#", 3, 2, 95},
                      {4, "111222333#", 4, 2, 90},         {4, "111222333##", 4, 2, 85},
                      {4, "111222333#", 4, 2, 80},         {4, "111222333#", 5, 2, 80},
                      {4, "111222333##", 5, 2, 75},        {4, "111222333#", 5, 2, 70},
                      {6, "111222333#", 4, 2, 90},         {6, "111111222222#", 4, 2, 85},
                      {6, "111222333##", 4, 1, 80},        {6, "111222333##", 5, 1, 75},
                      {6, "111111222222##", 5, 1, 70},     {6, "111111222333##", 5, 1, 70},
                      {6, "111222333###", 5, 1, 65},       {6, "111111222222333##", 6, 1, 65},
                      {6, "111111222333##", 6, 1, 60},     {6, "111222333###", 6, 1, 60},
                      {6, "111111222222333##", 6, 1, 60},  {6, "111111222222333333##", 7, 1, 55},
                      {6, "111111222222333###", 7, 1, 55}, {6, "111111222222333333##", 7, 1, 50},
                      {6, "111111222222333##", 8, 2, 50},  {6, "111111222222333333##", 8, 2, 45},
                      {6, "111111222222333###", 8, 2, 45}, {6, "111111222222333333###", 9, 2, 40}};

}  // namespace

int main() {
  levels::Chance chance(2);
  std::string moves, names, boxes;
  std::vector<std::string> solutions;
  for (const Plan& plan : plans) {
    std::string start, solution;
    while (solution.empty()) {
      start = Throw(plan.side, plan.pieces, chance);
      solution = Solve(plan, start, chance);
    }
    solutions.push_back(solution);
    const std::string name = "level" + std::to_string(solutions.size()), comma = solutions.size() > 1 ? ", " : "";
    // In the first boxes newcomers find out what each button does.
    const size_t tries = solutions.size() <= 4 ? 4 : 0;
    moves += comma + std::to_string(plan.turns + static_cast<size_t>(plan.spare) + tries);
    names += comma + '"' + name + '"';
    boxes += (solutions.size() > 1 ? ",\n" : "\n") + std::string("    { \"part\": \"minigames/p2/box") +
             std::to_string(plan.side) + "\", \"name\": \"" + name +
             "\", \"with\": { \"QM::ExtraPuzzle_2::LevelParent\": { \"rows\": [";
    for (int row = 0; row < plan.side; ++row)
      boxes += (row ? ", \"" : "\"") +
               start.substr(static_cast<size_t>(row * plan.side), static_cast<size_t>(plan.side)) + '"';
    boxes += "] } } }";
  }
  levels::WritePart(2, "levels",
                    "// Made by tools/make-p2-levels.cpp. A digit is a stone of that colour, # a block.\n"
                    "{ \"name\": \"board\", \"components\": { \"QM::ExtraPuzzle_2::Board\": { \"manager\": \".\" }, "
                    "\"QM::ExtraPuzzle_2::Manager\": {\n"
                    "    \"moveCounts\": [" +
                        moves + "],\n    \"Levels\": [" + names + "] } }, \"children\": [" + boxes + " ] }\n");
  levels::WriteSolutions(2, solutions);
}
