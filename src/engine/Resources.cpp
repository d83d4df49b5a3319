#include "engine/Resources.h"

#include <algorithm>
#include <filesystem>
#include <fstream>

#include "engine/Files.h"

namespace fs = std::filesystem;

namespace engine::Resources {

namespace {

// The built assets lie beside the program, their sources in the checkout around it.
std::vector<std::string> BuiltInFolders() {
  std::error_code none;
  const fs::path program = fs::read_symlink("/proc/self/exe", none).parent_path();
  std::vector<std::string> folders{program / "assets"};
  for (fs::path above = program; above != above.parent_path();) {
    above = above.parent_path();
    if (!fs::is_directory(above / "assets", none)) continue;
    folders.push_back(above / "assets");
    break;
  }
  return folders;
}

std::vector<std::string>& Folders() {
  static std::vector<std::string> folders = BuiltInFolders();
  return folders;
}

constexpr std::initializer_list<std::string_view> sheetEndings = {".json", ".bytes"};

// Scenes name pictures ".png" and sounds ".wav"; the build packs them smaller.
constexpr std::pair<std::string_view, std::string_view> packedEndings[] = {{".png", ".webp"}, {".wav", ".ogg"}};

std::string FindWith(std::string_view path, std::initializer_list<std::string_view> endings) {
  if (!Files::IsInside(path)) return "";
  for (const std::string& folder : Folders())
    for (std::string_view ending : endings) {
      std::string full = folder + "/" + std::string(path) + std::string(ending);
      std::error_code none;
      if (fs::is_regular_file(full, none)) return full;
    }
  return "";
}

std::optional<std::string> ReadAll(const std::string& full) {
  if (full.empty()) return std::nullopt;
  std::ifstream file(full, std::ios::binary);
  std::string bytes(fs::file_size(full), '\0');
  if (!file.read(bytes.data(), static_cast<std::streamsize>(bytes.size()))) return std::nullopt;
  return bytes;
}

}  // namespace

void AddFolder(const std::string& folder) { Folders().insert(Folders().begin(), fs::absolute(folder)); }

std::string Find(std::string_view path) {
  for (const auto& [named, packed] : packedEndings)
    if (path.ends_with(named)) return FindWith(path.substr(0, path.size() - named.size()), {packed, named});
  return FindWith(path, {""});
}
std::optional<std::string> Read(std::string_view path) { return ReadAll(Find(path)); }
std::optional<std::string> Text(std::string_view path) { return ReadAll(FindWith(path, sheetEndings)); }

std::vector<std::string> TextsIn(std::string_view folder) {
  std::vector<std::string> paths;
  if (!Files::IsInside(folder)) return paths;
  for (const std::string& root : Folders()) {
    std::error_code none;
    for (const fs::directory_entry& entry : fs::directory_iterator(root + "/" + std::string(folder), none))
      for (std::string_view ending : sheetEndings)
        if (entry.path().extension() == ending)
          paths.push_back(std::string(folder) + "/" + entry.path().stem().string());
  }
  std::sort(paths.begin(), paths.end());
  paths.erase(std::unique(paths.begin(), paths.end()), paths.end());
  return paths;
}

}  // namespace engine::Resources
