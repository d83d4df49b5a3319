#pragma once
#include <string>

#include "tests/Player.h"

// What a row of the board shows: "1. Ada 00:01:30 ". Nothing as long as the row is hidden.
inline std::string BoardEntry(Player& game, const std::string& row) {
  if (!game.IsActive("board/" + row)) return "";
  std::string entry;
  for (const char* part : {"rank", "name", "time"})
    entry += game.Read("board/" + row + "/" + part + ": Text.text") + " ";
  return entry;
}
