#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/Json.h"

// What several players or devices share: accounts, saved games, boards. One file serves all copies of the game on this
// machine, also while they run at the same time.
namespace platform::SharedFile {

// A table that a service keeps there, made with the file:
//   const SharedFile::Table scores("scores", "board TEXT, player TEXT, score REAL, PRIMARY KEY (board, player)");
class Table {
 public:
  Table(const char* name, const char* columns);
};

using Row = std::vector<engine::Json>;  // texts, which may hold any bytes, and numbers

// Does one statement of SQL; the first ? in it stands for the first value. What it changes is there whole or not at
// all. Throws std::runtime_error.
std::vector<Row> Do(const std::string& statement, const std::vector<engine::Json>& values = {});

// Does all statements of the work, or none when something in it throws or the program ends meanwhile. No other copy
// writes in between.
void Together(const std::function<void()>& work);

// Another number whenever another copy has written, or put a new file in this one's place. Cheap enough for every
// frame.
long Version();

// Where "shared.sqlite" lies unless the program was started with --shared=FILE; without either, in the data folder.
void SetFolder(std::string folder);

}  // namespace platform::SharedFile
