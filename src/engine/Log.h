#pragma once
#include <string>
#include <string_view>
#include <vector>

// What happened, for developers and tests: to the console and into log.txt in the data folder. Texts of the game are
// written letter by letter; keys, codes and tokens never enter it.
namespace engine::Log {

enum class Level { Info, Warning, Error };
struct Line {
  Level level;
  std::string text;
};

void Info(std::string_view text);
void Warning(std::string_view text);
// The same error at the same place is written once per second at most, so that a fault in a frame call does not fill
// the disk.
void Error(std::string_view text);
// Of what came from outside: all that a line of the log shows of it, at most 200 bytes.
std::string FirstLine(std::string_view text);

const std::vector<Line>& Lines();    // all of this run
void Clear();                        // as if nothing had been written yet: the next test in the same process
void Open(const std::string& file);  // where lines also go, from now on; that of the last run is kept beside
void Quiet();                        // the console shows errors only

}  // namespace engine::Log
