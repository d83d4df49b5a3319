/*
 * Reads a level's table from a text file into rooms, rows and items. Table::Read goes line by
 * line: a line that begins with '|' passes through ReadRow to ReadFirstCell and ReadThing, while
 * the lines "Order:" and "Items:" are read on their own. What can't be read throws a Mistake,
 * which Read collects before it goes on with the next line. The order of the lines matters, since
 * a row belongs to the last room above it. The lookups return pointers into the table, null where
 * nothing fits.
 */
#include "Table.h"

#include <algorithm>
#include <fstream>
#include <map>
#include <nlohmann/json.hpp>

#include "Scanner.h"

namespace {

// KindName searches this map by value and uses what it finds unchecked, so each Kind needs an
// entry here.
const std::map<std::string_view, Thing::Kind> kinds = {
    {"click", Thing::Kind::Click},   {"drop", Thing::Kind::Drop}, {"auto", Thing::Kind::Auto},
    {"take", Thing::Kind::Take},     {"lock", Thing::Kind::Lock}, {"solve", Thing::Kind::Solve},
    {"puzzle", Thing::Kind::Puzzle}, {"hunt", Thing::Kind::Hunt}, {"go", Thing::Kind::Go},
    {"exit", Thing::Kind::Exit},     {"seen", Thing::Kind::Seen}, {"film", Thing::Kind::Film}};

// "doorOpen", DoorOpened', Photo(1), give(3), +toGarden −T1
Effect ReadEffect(Scanner& in) {
  if (in.Take("\"")) return {Effect::Kind::Marker, in.Until('"')};
  if (in.Take("+")) return {Effect::Kind::Show, in.Word()};
  // This is the minus sign, not the hyphen, which would go on to Call and fail there.
  if (in.Take("−")) return {Effect::Kind::Hide, in.Word()};
  Effect effect{Effect::Kind::Call, in.Call()};
  if (effect.text.starts_with("give(")) {
    effect.kind = Effect::Kind::Give;
    // "give(3)" has 7 letters, so 7 - 6 = 1 letter from position 5 leaves "3". Call has made sure
    // of the closing bracket.
    effect.text = effect.text.substr(5, effect.text.size() - 6);
  }
  effect.atEnd = in.Take("'");
  return effect;
}

// What stands in brackets behind a thing or a close-up's name.
template <class Place>
bool ReadPlace(Scanner& in, Place& place) {
  if (in.Take("(in ")) {
    place.in = in.Until(')');
  } else if (in.Take("(behind ")) {
    place.behind = in.Until(')');
  } else {
    return false;
  }
  return true;
}

void ReadBrackets(Scanner& in, Thing& thing) {
  // The brackets may come in any order, and a repeated one replaces the first. The plain "(" is
  // tried last, because it would match the worded ones too.
  for (;;) {
    if (in.Take("[")) {
      thing.help = in.Number();
      in.Expect("]");
    } else if (in.Take("(needs ")) {
      thing.needs = in.Numbers(')');
    } else if (in.Take("(ends ")) {
      thing.ends = in.Numbers(')');
    } else if (in.Take("(clue)")) {
      thing.needsClue = true;
    } else if (!ReadPlace(in, thing)) {
      if (!in.Take("(")) return;
      thing.group = in.Number();
      in.Expect(",");
      thing.step = in.Number();
      in.Expect(")");
    }
  }
}

Thing ReadThing(std::string_view text, int line) {
  using Kind = Thing::Kind;
  // '7 drop° 5 (3,1): "doorOpen"' gives hint 7, a drop by script, item 5, group 3, step 1 and one
  // marker.
  Scanner in(text, line);
  Thing thing;
  thing.line = line;
  if (in.IsAtNumber()) thing.hint = in.Number();
  const std::string kind = in.Letters();
  const auto found = kinds.find(kind);
  if (found == kinds.end()) throw Mistake{line, "'" + std::string(text) + "': there is no kind '" + kind + "'"};
  thing.kind = found->second;
  thing.byScript = in.Take("°");

  if (thing.kind == Kind::Drop || thing.kind == Kind::Take) {
    thing.item = in.Number();
    // "take 1.0" is item 1, piece 0; without the dot, piece stays -1.
    if (thing.kind == Kind::Take && in.Take(".")) thing.piece = in.Number();
  } else if (thing.kind == Kind::Go) {
    in.Expect("Z");
    thing.view = in.Number();
  } else if (thing.kind == Kind::Click || thing.kind == Kind::Exit || thing.IsBoard()) {
    thing.name = in.Word();
  }
  if (thing.kind == Kind::Lock) {
    // Stays text, so that a code such as 042 keeps its zero.
    thing.code = in.Word();
    if (thing.code.find_first_not_of("0123456789") != std::string::npos || thing.code.size() < 3 ||
        thing.code.size() > 4)
      in.Fail("a lock has three or four digits");
  }
  ReadBrackets(in, thing);
  // Click, drop and auto must have a step in brackets, and no other kind may have one.
  if (thing.IsStep() != (thing.step >= 0)) in.Fail(thing.IsStep() ? "it needs a step: (3,0)" : "it has no step");
  // ReadEffect takes at least one letter or throws, so the loop ends.
  if (in.Take(":"))
    while (!in.IsAtEnd()) thing.effects.push_back(ReadEffect(in));
  if (!in.IsAtEnd()) in.Fail("can't read '" + in.Rest() + "'");
  if (thing.IsOfBoard() && (thing.kind != Kind::Exit || !thing.effects.empty()))
    in.Fail("a button of a board is only pointed at: exit tiles/first");
  for (const Effect& effect : thing.effects)
    if (effect.kind == Effect::Kind::Hide && !thing.IsStep() && !thing.IsPiece())
      in.Fail("only a step or what is taken can hide " + effect.text);
  return thing;
}

// "Room 0, cellar" begins a room; the rows below belong to it.
void ReadFirstCell(std::string_view cell, Row& row, Table& table) {
  Scanner in(cell, row.line);
  if (in.Take("Room ")) {
    // The number must be the index that the room gets in table.rooms, as arrows name rooms by it.
    if (in.Number() != static_cast<int>(table.rooms.size())) in.Fail("rooms are counted from 0");
    in.Expect(",");
    table.rooms.push_back({row.line, in.Rest()});
    return;
  }
  if (in.Take("arrow ")) {
    row.kind = Row::Kind::Arrow;
    row.name = in.Word();
    in.Expect("→");
    row.id = in.Number();
  } else if (in.Take("panel ")) {
    row.kind = Row::Kind::Panel;
    row.id = in.Number();
  } else if (in.IsAtNumber()) {
    row.kind = Row::Kind::CloseUp;
    row.id = in.Number();
    // "4 in 3 chest" is close-up 4 within close-up 3. A name can therefore not begin with "in ".
    if (in.Take("in ")) row.outer = in.Number();
  } else if (cell == "spare") {
    row.kind = Row::Kind::Spare;
    return;
  } else if (cell == "room") {
    return;
  } else {
    in.Fail("can't read '" + in.Rest() + "'");
  }
  // Leaves the '(' for ReadPlace and does without it where no bracket follows. A panel may go
  // without a name, a close-up may not.
  if (row.IsView()) row.name = in.Until('(', true);
  while (ReadPlace(in, row)) continue;
  if (row.kind == Row::Kind::CloseUp && row.name.empty()) in.Fail("it has no name");
  if (!in.IsAtEnd()) in.Fail("can't read '" + in.Rest() + "'");
}

void ReadRow(const std::vector<std::string_view>& cells, int line, Table& table) {
  if (cells.size() != 3) throw Mistake{line, "a row has three cells: where, hint, what"};
  Row row;
  row.line = line;
  // ReadFirstCell adds a room only for a row that begins one, so a grown count tells such a row
  // from the others.
  const size_t rooms = table.rooms.size();
  ReadFirstCell(cells[0], row, table);
  const bool isRoom = table.rooms.size() > rooms;
  if (table.rooms.empty()) throw Mistake{line, "it lies in no room: the first row is 'Room 0, …'"};
  row.room = static_cast<int>(table.rooms.size()) - 1;
  if (!cells[1].empty()) row.hints = Scanner(cells[1], line).Numbers('\0');
  // " · " parts places that follow each other, " / " things side by side. The blanks around the
  // slash keep a name like tiles/first whole.
  if (!cells[2].empty())
    for (const std::string_view part : Split(cells[2], " · ")) {
      Beside& some = row.things.emplace_back();
      for (const std::string_view thing : Split(part, " / ")) some.push_back(ReadThing(thing, line));
    }
  const bool mayHaveThings = !isRoom && row.kind != Row::Kind::Arrow && row.kind != Row::Kind::Spare;
  if (!row.things.empty() && !mayHaveThings) throw Mistake{line, "here can lie nothing"};
  // Reached only when all of the row could be read: one bad thing keeps the whole row out of the
  // table.
  if (!isRoom) table.rows.push_back(row);
}

// "5 iron key, 6 diary (panel 0)."
void ReadItems(std::string_view text, int line, Table& table) {
  for (const std::string_view entry : Split(text.substr(0, text.find_last_not_of(". ") + 1), ",")) {
    Scanner in(entry, line);
    // Braces guarantee that the number is read before the name. "6 diary (panel 0)" leaves "(panel
    // 0)" for the next step.
    Item item{in.Number(), in.Until('(', true)};
    if (in.Take("(panel ")) {
      item.panel = in.Number();
      in.Expect(")");
    }
    if (item.name.empty() || !in.IsAtEnd()) in.Fail("an item is written '5 iron key' or '6 diary (panel 0)'");
    // Items before a mistake stay in the table; those behind it on the line are not read.
    if (table.FindItem(item.id)) in.Fail("item " + std::to_string(item.id) + " stands twice");
    table.items.push_back(item);
  }
}

bool IsHeading(const std::vector<std::string_view>& cells) {
  // Also true for the line of dashes under the heading and for a row whose first cell is empty;
  // both are skipped.
  return cells.front() == "close-up" || cells.front().find_first_not_of("-: ") == std::string_view::npos;
}

}  // namespace

std::string Thing::KindName() const {
  return std::string(std::ranges::find(kinds, kind, [](const auto& known) { return known.second; })->first);
}
std::string Thing::PieceName() const {
  return "i" + std::to_string(item) + (piece < 0 ? "" : "." + std::to_string(piece));
}

// An exit counts only if its own hint is among those it ends. Without a hint it has -1, which
// Numbers can't yield, so it is no deed.
bool Thing::IsDeed() const {
  return kind != Kind::Go && (kind != Kind::Exit || std::ranges::find(ends, hint) != ends.end());
}

// Whether a scene can hold it: a table may be stored in the letters of another time.
static bool IsUtf8(const std::string& text) {
  using Json = nlohmann::json;
  // Writing drops the bytes that are not UTF-8, so the text comes back equal only if there were
  // none.
  return Json::parse(Json(text).dump(-1, ' ', false, Json::error_handler_t::ignore)) == text;
}

Table Table::Read(const std::filesystem::path& file, std::vector<Mistake>& mistakes) {
  Table table;
  // The level is named after the folder that holds the file; absolute gives a bare file name its
  // folder too.
  table.level = std::filesystem::absolute(file).parent_path().filename();
  std::ifstream lines(file);
  int line = 0;
  for (std::string text; std::getline(lines, text);) {
    ++line;
    const std::string_view whole = Trimmed(text);
    try {
      if (!IsUtf8(text)) throw Mistake{line, "it holds letters that are not in UTF-8"};
      if (whole.starts_with('|')) {
        // "|a|b|c|" becomes "a|b|c". The closing bar is needed: "|a|b|c" would leave two cells,
        // which ReadRow refuses.
        const auto cells = Split(whole.substr(1, whole.find_last_of('|') - 1), "|");
        if (!IsHeading(cells)) ReadRow(cells, line, table);
      } else if (whole.starts_with("Order:")) {
        table.order = Scanner(whole.substr(6), line).Numbers('\0');
        table.orderLine = line;
      } else if (whole.starts_with("Items:")) {
        ReadItems(whole.substr(6), line, table);
      }
    } catch (const Mistake& mistake) {
      mistakes.push_back(mistake);
    }
  }
  // A file that can't be opened yields no lines and is reported here as well.
  if (table.rows.empty() && mistakes.empty()) mistakes.push_back({1, "there is no table in it"});
  return table;
}

const Row* Table::CloseUp(int id) const {
  const auto found =
      std::ranges::find_if(rows, [id](const Row& row) { return row.kind == Row::Kind::CloseUp && row.id == id; });
  return found == rows.end() ? nullptr : &*found;
}
const Item* Table::FindItem(int id) const {
  const auto found = std::ranges::find(items, id, &Item::id);
  return found == items.end() ? nullptr : &*found;
}
const Item* Table::ItemOfPanel(int panel) const {
  // Items that open no panel hold -1, so panel must be a real number, or the first of those would
  // be found.
  const auto found = std::ranges::find(items, panel, &Item::panel);
  return found == items.end() ? nullptr : &*found;
}
