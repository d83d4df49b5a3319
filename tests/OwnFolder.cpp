/*
 * Gives a test process a temporary folder named by its process id and writes files into it, making
 * missing parent folders first.
 */
#include "tests/OwnFolder.h"
#include "engine/Numbers.h"

#include <unistd.h>

#include <fstream>

const std::filesystem::path& OwnFolder() {
  static const auto folder = std::filesystem::temp_directory_path() / ("game-test-" + engine::ToText(getpid()));
  return folder;
}

void WriteFile(const std::string& path, const std::string& text) {
  std::filesystem::create_directories((OwnFolder() / path).parent_path());
  std::ofstream(OwnFolder() / path) << text;
}
