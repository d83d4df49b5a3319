#pragma once
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <optional>
#include <random>
#include <stdexcept>
#include <string>
#include <unordered_set>
#include <utility>
#include <vector>

// What the makers of mini-game levels share. A maker, tools/make-p2-levels.cpp, is called from the project's folder
// when the levels are to change: build/test/make-p2-levels. The same seed gives the same levels, so that a diff shows
// what has changed. It includes nothing of the game.
namespace levels {

class Chance {
 public:
  explicit Chance(unsigned seed) : source(seed) {}
  int Below(int end) { return static_cast<int>(source() % static_cast<unsigned>(end)); }
  int Between(int least, int most) { return least + Below(most - least + 1); }
  template <class T>
  const T& OneOf(const std::vector<T>& list) {
    return list.at(static_cast<size_t>(Below(static_cast<int>(list.size()))));
  }
  template <class List>
  void Shuffle(List& list) {
    for (size_t i = list.size(); i > 1; --i)
      std::swap(list[i - 1], list[static_cast<size_t>(Below(static_cast<int>(i)))]);
  }

 private:
  std::mt19937 source;
};

// The moves of a shortest way from a board to one that is won; none when there is none, or when so many boards weren't
// enough. A board is anything with a std::hash, best a text with one letter a cell: write pieces that may stand for
// each other alike, and thousands of boards become one. `next(board)` answers a list of {move, board after it}.
//
//   auto solution = levels::Solve(start, Swipes, [](const std::string& board) { return !board.contains('M'); });
template <class Board, class Next, class IsWon>
auto Solve(const Board& start, const Next& next, const IsWon& isWon, size_t most = 1'000'000) {
  using Move = typename std::invoke_result_t<Next, const Board&>::value_type::first_type;
  struct Place {
    const Board* board;
    size_t before;
    Move move;
  };
  std::unordered_set<Board> seen{start};
  std::vector<Place> places{{&*seen.begin(), 0, {}}};
  std::optional<std::vector<Move>> moves;
  for (size_t at = 0; at < places.size() && places.size() < most; ++at) {
    if (isWon(*places[at].board)) {
      moves.emplace();
      for (; at != 0; at = places[at].before) moves->insert(moves->begin(), places[at].move);
      break;
    }
    for (auto& [move, board] : next(*places[at].board))
      if (const auto [place, isNew] = seen.insert(std::move(board)); isNew) places.push_back({&*place, at, move});
  }
  return moves;
}

// Files that stay as they are aren't written, so that nothing is built anew.
inline void Write(const std::filesystem::path& path, const std::string& text) {
  if (std::ifstream old(path); old && std::string(std::istreambuf_iterator<char>(old), {}) == text) return;
  create_directories(path.parent_path());
  if (!(std::ofstream(path) << text).flush()) throw std::runtime_error("cannot write " + path.string());
  std::printf("%s\n", path.c_str());
}

// A scene part: {"part": "minigames/p2/NAME"}
inline void WritePart(int game, const std::string& name, const std::string& json) {
  Write("assets/parts/minigames/p" + std::to_string(game) + "/" + name + ".json", json);
}

// How each level is won, one a line: tests/minigames/MiniGame.h plays them all.
inline void WriteSolutions(int game, const std::vector<std::string>& solutions) {
  std::string text;
  for (const std::string& solution : solutions) {
    if (solution.empty()) throw std::runtime_error("a level has no solution");
    text += solution + "\n";
  }
  Write("tests/minigames/solutions/p" + std::to_string(game) + ".txt", text);
}

}  // namespace levels
