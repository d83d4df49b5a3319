#pragma once
#include <filesystem>
#include <set>
#include <string>
#include <string_view>
#include <vector>

// The story of a level as its author writes it: what lies where, what it needs, what follows.
// src/levels/README.md tells what every word means.

// What is wrong, and in which line of the table.
struct Mistake {
  int line;
  std::string text;
};

// What a thing, once it is used or done, sets off.
struct Effect {
  enum class Kind { Marker, Call, Give, Show, Hide };
  Kind kind;
  std::string text;    // the marker, the call, the item or the object
  bool atEnd = false;  // of the step's clip, or when the piece has been collected
};

struct Thing {
  enum class Kind { Click, Drop, Auto, Take, Lock, Solve, Puzzle, Hunt, Go, Exit, Seen, Film };

  int line = 0;
  int hint = -1;
  Thing::Kind kind = Kind::Seen;
  bool byScript = false;      // only the level's script arms or plays its step
  std::string name;           // of a button or board
  std::string code;           // of a lock
  int item = -1, piece = -1;  // piece -1: the only one that the table names
  int view = -1;              // to which it leads on
  int group = -1, step = -1;
  int help = -1;  // its SolvingHintID
  std::vector<int> needs, ends;
  bool needsClue = false;
  std::string in, behind;  // objects of the script's
  std::vector<Effect> effects;

  bool IsStep() const { return kind == Kind::Click || kind == Kind::Drop || kind == Kind::Auto; }
  bool IsPiece() const { return kind == Kind::Take; }
  bool IsFullScreen() const { return kind == Kind::Puzzle || kind == Kind::Hunt; }
  bool IsRiddle() const { return kind == Kind::Lock || kind == Kind::Solve; }  // lies in its view
  bool IsBoard() const { return IsFullScreen() || IsRiddle(); }
  std::string KindName() const;   // "take"
  std::string PieceName() const;  // "i5", "i1.0"
  // Whether its hint is done with it: a way on is no deed, unless the table says that the click is all.
  bool IsDeed() const;
  bool IsOfBoard() const { return name.find('/') != name.npos; }  // "tiles/first": a button that a board brings along
};

// Things that lie side by side; what stands behind them in the row comes after them.
using Beside = std::vector<Thing>;

// A row says where its things lie.
struct Row {
  enum class Kind { CloseUp, Panel, Room, Arrow, Spare };

  int line = 0;
  Row::Kind kind = Kind::Room;
  int room = 0;      // in which it lies
  int id = -1;       // of the close-up or panel; the room to which an arrow leads
  int outer = -1;    // the close-up in which it lies
  std::string name;  // of what is seen, or of the arrow's button
  std::string in, behind;
  std::vector<int> hints;  // that point at it
  std::vector<Beside> things;

  bool IsView() const { return kind == Kind::CloseUp || kind == Kind::Panel; }
};

struct Room {
  int line;
  std::string name;
};

struct Item {
  int id = -1;
  std::string name;
  int panel = -1;  // that its slot opens
};

struct Table {
  std::string level;  // "902"
  std::vector<Room> rooms;
  std::vector<Row> rows;
  std::vector<int> order;  // openers, as they can be finished
  int orderLine = 0;
  std::vector<Item> items;

  // Collects what it can't read; the table then lacks it.
  static Table Read(const std::filesystem::path& file, std::vector<Mistake>& mistakes);

  const Row* CloseUp(int id) const;
  const Item* FindItem(int id) const;
  const Item* ItemOfPanel(int panel) const;
  // Every thing with its row, from the first to the last.
  template <class Use>
  void Each(Use use) const {
    for (const Row& row : rows)
      for (const Beside& some : row.things)
        for (const Thing& thing : some) use(row, thing);
  }
};
