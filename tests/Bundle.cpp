/*
 * Builds a zip archive in a temporary file of the test's own folder, reads its bytes back and
 * deletes it.
 */
#include "tests/Bundle.h"

#include <zip.h>

#include <filesystem>
#include <fstream>
#include <iterator>

#include "tests/OwnFolder.h"

std::string Packed(const std::vector<std::pair<std::string, std::string>>& entries) {
  WriteFile("packed", "");
  const std::string path = OwnFolder() / "packed";
  zip_t* const archive = zip_open(path.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
  for (const auto& [name, content] : entries)
    zip_file_add(archive, name.c_str(), zip_source_buffer(archive, content.data(), content.size(), 0), 0);
  // libzip reads the contents only now, straight from the caller's strings, so the entries must
  // live until here.
  zip_close(archive);
  std::ifstream file(path, std::ios::binary);
  std::string bytes{std::istreambuf_iterator<char>(file), {}};
  file.close();
  std::filesystem::remove(path);
  return bytes;
}
