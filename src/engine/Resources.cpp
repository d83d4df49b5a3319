/*
 * Turns the names that the game uses into files and reads them. A lookup goes through the open
 * bundles from the newest to the oldest and then through the folders, and tries the possible
 * endings at each stop. Bundles are listed weakly, so a bundle leaves the search when its last
 * holder lets go. Both opening and closing one tell the registered functions which names may now
 * mean another file.
 */
#include "engine/Resources.h"

#include <algorithm>
#include <filesystem>
#include <fstream>

#include "engine/Files.h"
#include "engine/Zip.h"

namespace fs = std::filesystem;

namespace engine::Resources {

namespace {

// The built assets lie beside the program, their sources in the checkout around it.
std::vector<std::string> BuiltInFolders() {
  // Errors are taken as "not there" and not thrown.
  std::error_code none;
  const fs::path program = fs::read_symlink("/proc/self/exe", none).parent_path();
  std::vector<std::string> folders{program / "assets"};
  // Climbs until a folder is its own parent, which is the root, and takes the nearest assets
  // folder. For a program in /w/build with /w/assets this gives /w/build/assets, then /w/assets.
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

// When both exist in one place, the first ending wins.
constexpr std::initializer_list<std::string_view> sheetEndings = {".json", ".bytes"};

constexpr std::pair<std::string_view, std::string_view> packedEndings[] = {{".png", ".webp"}, {".wav", ".ogg"}};

std::vector<std::weak_ptr<const Zip>>& Bundles() {
  static auto& open = *new std::vector<std::weak_ptr<const Zip>>;  // outlives the last bundle
  return open;
}
std::vector<void (*)(const std::string&)>& Forgetful() {
  // Made at the first call, because other files register while the program starts up, in an order
  // that is not fixed.
  static auto& all = *new std::vector<void (*)(const std::string&)>;
  return all;
}

void ForgetFilesOf(const Zip& bundle) {
  // Who remembers a file knows it by the name that scenes use, so "a.webp" is reported as "a.png".
  for (std::string name : bundle.Names()) {
    for (const auto& [named, packed] : packedEndings)
      if (name.ends_with(packed)) name.replace(name.size() - packed.size(), packed.size(), named);
    for (const auto forget : Forgetful()) forget(name);
  }
}

Place FindWith(std::string_view path, std::initializer_list<std::string_view> endings) {
  if (!Files::IsInside(path)) return {};
  // The place comes before the ending: a bundle that has just the second ending still wins over a
  // folder that has the first. The returned Place shares the bundle and so keeps it open.
  for (size_t i = Bundles().size(); i-- > 0;)
    if (Bundle bundle = Bundles()[i].lock())
      for (std::string_view ending : endings)
        if (std::string name = std::string(path) + std::string(ending); bundle->Has(name)) return {bundle, name};
  for (const std::string& folder : Folders())
    for (std::string_view ending : endings) {
      std::string full = folder + "/" + std::string(path) + std::string(ending);
      std::error_code none;
      if (fs::is_regular_file(full, none)) return {nullptr, full};
    }
  return {};
}

std::optional<std::string> ReadAt(const Place& place, size_t most = std::string::npos) {
  if (place.path.empty()) return std::nullopt;
  if (place.bundle) return place.bundle->Read(place.path, most);
  std::ifstream file(place.path, std::ios::binary);
  // Takes the smaller of limit and size, and the read has to deliver exactly that much. An empty
  // file gives an empty text, not none.
  std::string bytes(std::min(most, static_cast<size_t>(fs::file_size(place.path))), '\0');
  if (!file.read(bytes.data(), static_cast<std::streamsize>(bytes.size()))) return std::nullopt;
  return bytes;
}

}  // namespace

// Made absolute, so that a later change of the working directory does not matter.
void AddFolder(const std::string& folder) { Folders().insert(Folders().begin(), fs::absolute(folder)); }

Place Find(std::string_view path) {
  // "a/b.png" is looked for as "a/b.webp" and then as "a/b.png"; a path with another ending is
  // taken as it stands.
  for (const auto& [named, packed] : packedEndings)
    if (path.ends_with(named)) return FindWith(path.substr(0, path.size() - named.size()), {packed, named});
  return FindWith(path, {""});
}
bool Exists(std::string_view path) { return !Find(path).path.empty(); }
std::optional<std::string> Read(std::string_view path, size_t most) { return ReadAt(Find(path), most); }
std::optional<std::string> Text(std::string_view path) { return ReadAt(FindWith(path, sheetEndings)); }

Bundle Open(const std::string& file) {
  std::optional<Zip> zip = Zip::Open(file);
  if (!zip) return nullptr;
  // Who decodes its pictures on another thread shares the content, which alone doesn't keep it open.
  const auto content = std::make_shared<const Zip>(std::move(*zip));
  // A second count with its own end: when the last Bundle goes, the function runs, though the
  // content may live on elsewhere. It holds the content itself, so closing is still valid inside.
  const Bundle bundle(content.get(), [content](const Zip* closing) {
    // The closing bundle has already expired here and goes with the others. Its entry would
    // otherwise keep this function in memory, and with it the content.
    std::erase_if(Bundles(), [](const auto& open) { return open.expired(); });
    ForgetFilesOf(*closing);
  });
  Bundles().push_back(bundle);
  // Comes after the entry in the list, so that who looks again at once finds the new file.
  ForgetFilesOf(*bundle);
  return bundle;
}
void WhenChanged(void (*forget)(const std::string& path)) { Forgetful().push_back(forget); }

std::vector<std::string> TextsIn(std::string_view folder) {
  std::vector<std::string> paths;
  if (!Files::IsInside(folder)) return paths;
  for (const std::string& root : Folders()) {
    std::error_code none;
    // Searches the folders, not the bundles. A folder that is missing under one root gives an
    // empty round.
    for (const fs::directory_entry& entry : fs::directory_iterator(root + "/" + std::string(folder), none))
      for (std::string_view ending : sheetEndings)
        if (entry.path().extension() == ending)
          paths.push_back(std::string(folder) + "/" + entry.path().stem().string());
  }
  // The same sheet can lie under several roots or with both endings. Sorting brings equal paths
  // together, which unique needs to drop them.
  std::sort(paths.begin(), paths.end());
  paths.erase(std::unique(paths.begin(), paths.end()), paths.end());
  return paths;
}

}  // namespace engine::Resources
