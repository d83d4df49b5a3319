#pragma once

// Level 901, as players have it.
namespace Level {

inline constexpr const char* scene = "QM_901";
inline constexpr const char* playOption = "--play-level";

// The game itself, opened with that level: "--play-level FOLDER" ends after the first picture, with "all" behind it
// after one of each room, close-up, panel and cutscene, the hunt and the puzzle. Saves go to the folder.
int Play(int argc, char** argv);

}  // namespace Level
