#pragma once
#include <string>

// The level that is measured: 901 unless the command line names another one.
namespace Level {

inline std::string scene = "QM_901";
inline constexpr const char* playOption = "--play-level";
inline constexpr const char* memoryFile = "memory";  // where the played game writes its peak, in KB

// The game itself, opened with a level: "--play-level SCENE FOLDER" ends after the first picture, with "all" behind it
// after one of each room, close-up, panel, cutscene and full-screen game. Saves go to the folder.
int Play(int argc, char** argv);

}  // namespace Level
