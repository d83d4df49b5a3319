/*
 * Walks down the README's table of source folders and checks that the code of each includes only
 * from its own folder or from rows above it. Its paths are relative, so it must run in the
 * project's folder.
 */
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <regex>
#include <set>

// Whoever reads the code from the ground up meets nothing unknown.
TEST(Folders, IncludeOnlyThoseAboveThemInTheReadme) {
  std::ifstream readme("README.md");
  std::set<std::string> known;
  std::smatch found;
  for (std::string row; std::getline(readme, row);) {
    if (!std::regex_search(row, found, std::regex("^\\| `src/(\\w+)/`"))) continue;
    const std::string folder = found[1];
    // Entered before its files are read, so that a folder may include itself.
    known.insert(folder);
    for (const auto& file : std::filesystem::recursive_directory_iterator("src/" + folder)) {
      if (!file.is_regular_file()) continue;
      std::ifstream code(file.path());
      // Only lines before the first namespace are looked at. In #include "engine/Type.h" the name
      // begins at 10 and the slash is at 16, which leaves the 6 letters of "engine".
      for (std::string line; std::getline(code, line) && !line.starts_with("namespace");)
        if (line.starts_with("#include \""))
          EXPECT_TRUE(known.contains(line.substr(10, line.find('/') - 10))) << file.path() << ": " << line;
    }
  }
  for (const auto& folder : std::filesystem::directory_iterator("src"))
    EXPECT_TRUE(!folder.is_directory() || known.contains(folder.path().filename())) << folder.path();
}
