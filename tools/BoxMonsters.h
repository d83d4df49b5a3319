/*
 * Plays the game on a string with one letter for each cell, so that boards can be copied and
 * compared cheaply while a solution is searched. Level splits the drawn rows into a board and a
 * layer of flaps and hands Field::Next to levels::Solve. Next tries each push, and Settle lets
 * everything fall, burn, vanish and break until the board rests or the level is lost. A wall must
 * stand all around, since the rules look at neighbouring cells without asking whether they are
 * still on the board.
 */
#pragma once
#include <algorithm>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "MakeLevels.h"

// The rules of "Box monsters", from rest to rest: what the maker of its levels thinks with.
namespace boxes {

// A letter for each cell:
//   a b c d  monsters      k  a crate to push       s  a skull
//   #  wall       %  breaks under a weight    !  is breaking     ~  embers     g  glue      B  a bomb
//   h  a hungry chest      f  one that is full      i o  the ends of a pipe    m x  a magnet and its switch
//   > < ^ v  lamps that shoot    { }  flaps: through them leads only this way
struct Kinds {  // asked a billion times
  // The letter itself is the index, so only characters from 0 to 127 may be asked for.
  constexpr explicit Kinds(std::string_view letters) {
    for (const char c : letters) has[static_cast<size_t>(c)] = true;
  }
  constexpr bool operator()(char c) const { return has[static_cast<size_t>(c)]; }
  bool has[128] = {};
};
// A magnet pulls monsters and skulls but no crates, while all three can be pushed and fall.
inline constexpr Kinds IsMonster("abcd"), IsPulled("abcds"), IsPushed("abcdks"), IsFlap("{}");

// What a cell says in the game
inline int ValueOf(char c) {
  // The place in this string is the value: a is 1, s is 7, { is 22. The blanks only keep { at its
  // place, as a blank has been answered before. A cell that is breaking has no value and throws.
  constexpr std::string_view templates = "#abcdfks%~Bhg><^v}    {";
  if (c == ' ') return 0;
  if (c == '#') return -1;
  if (c == 'i') return 100;
  if (c == 'o') return -100;
  if (c == 'm') return 200;
  if (c == 'x') return -200;
  const size_t value = templates.find(c);
  if (value == templates.npos) throw std::runtime_error("nobody knows " + std::string(1, c));
  return static_cast<int>(value);
}

struct Move {
  int cell = 0;
  char way = 0;  // < > v
};

// Flaps don't change: they lie in a layer of their own.
struct Field {
  int width, height;
  std::string flaps;

  int At(int row, int column) const { return row * width + column; }
  int size() const { return width * height; }

  bool IsHeld(const std::string& board, int cell) const {
    // Only the cell right below the magnet is held, and only while something stands on the switch.
    return cell >= width && board[cell - width] == 'm' && IsPulled(board[cell]) && IsMagnetOn(board);
  }
  bool IsMagnetOn(const std::string& board) const {
    const size_t at = board.find('x');
    return at != board.npos && IsPushed(board[at - width]);
  }

  bool IsShot(const std::string& board) const {
    for (size_t lamp = board.find_first_of("><^v"); lamp != board.npos; lamp = board.find_first_of("><^v", lamp + 1)) {
      const int cell = static_cast<int>(lamp), step = board[lamp] == '>'   ? 1
                                                      : board[lamp] == '<' ? -1
                                                      : board[lamp] == '^' ? -width
                                                                           : width;
      // The ray passes blanks and ends at the first monster or skull, which is a hit, or at
      // anything else, which shields what lies behind it.
      for (int at = cell + step; board[at] == ' ' || IsPulled(board[at]); at += step)  // a wall stands all around
        if (board[at] != ' ') return true;
    }
    return false;
  }

  bool Fall(std::string& board) const {
    bool falls = false;
    // Goes from the bottom up, so a lower piece makes room before the one above it is looked at: a
    // stack sinks together, one cell for each call. The lowest row has nothing below it and is
    // left out.
    for (int cell = size() - width - 1; cell >= 0; --cell)
      if (IsPushed(board[cell]) && board[cell + width] == ' ' && !IsHeld(board, cell)) {
        std::swap(board[cell], board[cell + width]);
        falls = true;
      }
    return falls;
  }

  enum class Landing { Nothing, Change, Loss };
  Landing Land(std::string& board) const {
    bool changes = false;
    for (int cell = size() - width - 1; cell >= 0; --cell) {
      if (!IsPushed(board[cell]) || IsHeld(board, cell)) continue;
      char& below = board[cell + width];
      // Isn't counted as a change: the cell bears its load until Settle finds nothing else to do.
      if (below == '%') below = '!';
      // Embers cost the level if a monster or skull lands on them; a crate just burns, and the
      // embers stay.
      if (below == '~' && IsPulled(board[cell])) return Landing::Loss;
      if (below == 'h' && board[cell] == 's') return Landing::Loss;  // it would count as a monster
      if (below == '~' || below == 'h') {
        if (below == 'h') below = 'f';
        board[cell] = ' ';
        changes = true;
      } else if (below == 'B') {
        // The piece lies above the bomb, so rows 0 to 2 are the 3 × 3 cells around the bomb. All
        // become blank, walls too, but a skull among them loses the level.
        for (int beside = -1; beside <= 1; ++beside)
          for (int row = 0; row <= 2; ++row) {
            char& hit = board[cell + row * width + beside];
            if (hit == 's') return Landing::Loss;
            hit = ' ';
          }
        changes = true;
      }
    }
    return changes ? Landing::Change : Landing::Nothing;
  }

  Landing Match(std::string& board) const {
    // Collects first and clears afterwards. In a row of three equal monsters, clearing the first
    // two at once would leave the third without a partner. A cell may be listed twice; the second
    // time it is blank already.
    std::vector<int> matched;
    for (int cell = 0; cell < size(); ++cell)
      if (IsPulled(board[cell]))
        for (const int beside : {-1, 1, -width, width})
          if (board[cell + beside] == board[cell]) matched.push_back(cell);
    for (const int cell : matched) {
      if (board[cell] == 's') return Landing::Loss;
      board[cell] = ' ';
    }
    return matched.empty() ? Landing::Nothing : Landing::Change;
  }

  bool Pull(std::string& board) const {
    const size_t magnet = board.find('m');
    if (magnet == board.npos || !IsMagnetOn(board)) return false;
    size_t first = magnet + width;
    while (board[first] == ' ') first += width;
    // What comes first below the magnet must be something it pulls: a crate or wall in between
    // shields the rest. If it hangs there already, nothing changes, or Settle would never end.
    if (!IsPulled(board[first]) || first == magnet + width) return false;
    std::swap(board[first], board[magnet + width]);
    return true;
  }

  // False when the level is lost on the way.
  bool Settle(std::string& board) const {
    // The order is the rule of the game: things fall until they lie, then act on what is below
    // them, then vanish in pairs, and then the magnet pulls. Each change starts over, so the lamps
    // are asked after every single cell of a fall. Breaking cells give way last, once all else
    // rests.
    for (;;) {
      if (IsShot(board)) return false;
      if (Fall(board)) continue;
      const Landing landing = Land(board);
      if (landing == Landing::Loss) return false;
      if (landing == Landing::Change) continue;
      const Landing match = Match(board);
      if (match == Landing::Loss) return false;
      if (match == Landing::Change || Pull(board)) continue;
      if (std::ranges::count(board, '!') == 0) return true;
      std::ranges::replace(board, '!', ' ');
    }
  }

  std::vector<std::pair<Move, std::string>> Next(const std::string& board) const {
    std::vector<std::pair<Move, std::string>> next;
    for (int cell = 0; cell < size(); ++cell) {
      if (!IsPushed(board[cell]) || board[cell + width] == 'g') continue;
      // On a board at rest, down matters only for what the magnet holds or what stands on the
      // entry of a pipe: all else with room below has fallen already.
      for (const char way : {'<', '>', 'v'}) {
        int to = cell + (way == '<' ? -1 : way == '>' ? 1 : width);
        // Left can't enter }, right can't enter {, and down enters no flap at all.
        if (flaps[to] == (way == '<' ? '}' : '{') || (way == 'v' && flaps[to] != ' ')) continue;
        // Whoever enters the pipe comes out in the cell below its other end, which must be blank
        // like any other target.
        if (const size_t exit = board.find('o'); board[to] == 'i' && exit != board.npos)
          to = static_cast<int>(exit) + width;
        if (board[to] != ' ') continue;
        std::string after = board;
        std::swap(after[cell], after[to]);
        // Moves that lose the level are left out, so the search never goes on from them.
        if (Settle(after)) next.emplace_back(Move{cell, way}, std::move(after));
      }
    }
    return next;
  }
};

struct Level {
  Field field;
  std::string board;

  // All rows must be as long as the first. Flaps become blanks in the board, so pieces can lie in
  // them and fall through.
  explicit Level(const std::vector<std::string>& rows)
      : field{static_cast<int>(rows[0].size()), static_cast<int>(rows.size()), ""} {
    for (const std::string& row : rows) board += row;
    field.flaps = board;
    for (char& c : field.flaps)
      if (!IsFlap(c)) c = ' ';
    for (char& c : board)
      if (IsFlap(c)) c = ' ';
  }
  // The search takes the board as it is drawn, so a level should rest before its first move.
  bool IsAtRest() const {
    std::string after = board;
    return field.Settle(after) && after == board;
  }
  std::optional<std::vector<Move>> Solve(size_t most) const {
    return levels::Solve(
        board, [this](const std::string& at) { return field.Next(at); },
        [](const std::string& at) { return std::ranges::none_of(at, IsMonster); }, most);
  }

  // In the middle of the board of 12 × 12
  int Top() const { return (13 - field.height) / 2; }
  // Where the rest is odd, Top rounds up and Left down: a field of 7 × 7 starts in row 3 and
  // column 2, counted from 0.
  int Left() const { return (12 - field.width) / 2; }

  // "c5>": what lies in the third column and the fifth row goes to the right
  std::string Text(const std::vector<Move>& moves) const {
    // In a field of 7 × 7, cell 16 lies in row 2 and column 2. With Top 3 and Left 2 a push to the
    // right reads "e6>".
    std::string text;
    for (const Move& move : moves)
      text += (text.empty() ? "" : " ") + std::string(1, static_cast<char>('a' + Left() + move.cell % field.width)) +
              std::to_string(Top() + move.cell / field.width + 1) + move.way;
    return text;
  }
  std::string Json() const {
    std::string json =
        "  { \"DestroyableObjects\": " + std::to_string(std::ranges::count_if(board, IsMonster)) + ", \"integers\": [";
    for (int row = 0; row < 12; ++row) {
      json += row ? ",\n    " : "\n    ";
      for (int column = 0; column < 12; ++column) {
        const int inner = row - Top(), across = column - Left();
        const bool isInside = inner >= 0 && inner < field.height && across >= 0 && across < field.width;
        const int cell = field.At(inner, across);
        // Outside the field the cell's number means nothing and isn't used. A flap goes before the
        // board, which has just a blank in its place.
        const int value = !isInside ? 0 : ValueOf(field.flaps[cell] != ' ' ? field.flaps[cell] : board[cell]);
        char text[16];
        std::snprintf(text, sizeof text, "%s%4d", column ? "," : "", value);
        json += text;
      }
    }
    return json + "] }";
  }
};

}  // namespace boxes
