/*
 * Writes a C++ header with a constant for each hint, named after what the hint is about. NamesOf
 * collects the names from rows and things, TellApart lengthens those that several share, and
 * WriteNames prints them. A name that is still shared afterwards becomes a constant that can't be
 * used.
 */
#include "Names.h"

#include <algorithm>
#include <map>
#include <sstream>

namespace {

struct Name {
  std::string text, place;
  int number;  // of the step or piece; or -1
  int hint, line;
};

// "queen's box" becomes "QueensBox".
std::string Joined(std::string_view words) {
  std::string joined;
  bool begins = true;
  for (const char c : words) {
    // Skipped without starting a new word, or "queen's" would become "QueenS".
    if (c == '\'') continue;
    const bool isPart = std::isalnum(static_cast<unsigned char>(c));
    if (isPart) joined += begins ? static_cast<char>(std::toupper(c)) : c;
    begins = !isPart;
  }
  return joined;
}

std::string PlaceOf(const Table& table, const Row& row) {
  if (!row.name.empty()) return row.name;
  if (row.kind != Row::Kind::Panel) return table.rooms[static_cast<size_t>(row.room)].name;
  const Item* item = table.ItemOfPanel(row.id);
  return item ? item->name : "panel " + std::to_string(row.id);
}

std::string WhatOf(const Table& table, const Row& row, const Thing& thing) {
  if (thing.item >= 0) return table.FindItem(thing.item)->name;
  if (thing.view >= 0) return table.CloseUp(thing.view)->name;
  return thing.name.empty() ? PlaceOf(table, row) : thing.name;
}

std::vector<Name> NamesOf(const Table& table) {
  std::vector<Name> names;
  for (const Row& row : table.rows) {
    const std::string place = Joined(PlaceOf(table, row));
    // The last hint of a row has the plain name of the place, such as queensBox, and an earlier
    // one has "click" before it. Spare hints carry their own number, by which TellApart can
    // separate them.
    for (const int hint : row.hints)
      if (row.kind == Row::Kind::Spare)
        names.push_back({"spare", place, hint, hint, row.line});
      else if (hint != row.hints.back())  // done with the click
        names.push_back({"click" + place, place, -1, hint, row.line});
      else
        names.push_back({static_cast<char>(std::tolower(place[0])) + place.substr(1), place, -1, hint, row.line});
    for (const Beside& some : row.things)
      for (const Thing& thing : some)
        if (thing.hint >= 0)
          names.push_back({thing.KindName() + Joined(WhatOf(table, row, thing)), place,
                           std::max(thing.step, thing.piece), thing.hint, thing.line});
  }
  return names;
}

// Of several with the same name, each has its place behind it, or its number when they share that too.
void TellApart(std::vector<Name>& names) {
  // Counted in full before any name changes. Two alike in Hall and Cellar become "...AtHall" and
  // "...AtCellar"; if a third lies in Hall too, all three get their numbers instead.
  std::map<std::string, std::multiset<std::string>> places;
  for (const Name& name : names) places[name.text].insert(name.place);
  for (Name& name : names) {
    const auto& all = places[name.text];
    if (all.size() > 1)
      name.text +=
          std::set(all.begin(), all.end()).size() == all.size() ? "At" + name.place : std::to_string(name.number);
  }
}

}  // namespace

std::string WriteNames(const Table& table) {
  std::vector<Name> names = NamesOf(table);
  TellApart(names);
  std::ostringstream out;
  out << "#pragma once\n\nnamespace QM_Common::Hints_" << table.level << " {\n\n";
  for (const Name& name : names) {
    // Finds the first other entry with the same name. Of three alike only the first has it further
    // on, so the name is declared just once, with the lines of the first two in its message.
    const auto other =
        std::ranges::find_if(names, [&](const Name& other) { return &other != &name && other.text == name.text; });
    if (other == names.end())
      out << "constexpr int " << name.text << " = " << name.hint << ";\n";
    else if (&*other > &name)  // a mistake only where the code needs it
      out << "[[clang::unavailable(\"lines " << name.line << " and " << other->line << " of " << table.level
          << "/table.txt have it\")]] constexpr int " << name.text << " = -1;\n";
  }
  out << "\n}  // namespace QM_Common::Hints_" << table.level << "\n";
  return out.str();
}
