#pragma once
#include <string>

// The level that is measured: 901 unless the command line names another one.
namespace Level {

inline std::string scene = "QM_901";
inline constexpr const char* playOption = "--play-level";
inline constexpr const char* memoryFile = "memory";  // where the played game writes what it used, in KB
inline constexpr const char *seeAll = "all", *playOn = "on";

// The game itself, opened with a level: "--play-level SCENE FOLDER" ends after the first picture, with "all" behind it
// after one of each room, close-up, panel, cutscene and full-screen game, with "on" after those of all levels that
// follow, at home. Saves go to the folder. Answers of the peak, or with "on" of what is left, lie there, too.
int Play(int argc, char** argv);

}  // namespace Level
