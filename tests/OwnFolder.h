#pragma once
#include <filesystem>
#include <string>

// An empty folder for each test, which goes with it. What the game's code saves in the test's own process lies in its
// "data"; scenes and other assets in it are found before those of the game.
const std::filesystem::path& OwnFolder();
void WriteFile(const std::string& path, const std::string& text);  // into it: "scenes/attic.json"
