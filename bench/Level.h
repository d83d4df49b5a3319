#pragma once
#include <string>

// A generated scene as large as a level: 1,000 objects, 400 components, 100 pictures in 10 rooms, 40 animators, and 90
// records with 30 fields.
namespace Level {

inline constexpr const char* playOption = "--play-level";

// Writes the scene "bench" into a new folder of assets, which it answers.
std::string Write();

// The game itself with that scene: "--play-level FOLDER ROOMS" ends after as many pictures, each of another room.
int Play(int argc, char** argv);

}  // namespace Level
