// pack-content OUT ASSETS…: packs what the game downloads: levels, their texts, mini-games, and a catalogue of them.
// What belongs to a level is told by names and folders. The same assets give the same bytes, and only files that differ
// are written, so that players fetch nothing twice.
#include <zip.h>

#include <algorithm>
#include <cctype>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <map>
#include <set>
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/Cipher.h"
#include "engine/Json.h"
#include "platform/BundleFolder.h"

namespace fs = std::filesystem;
using engine::Json;

namespace {

// Sorted order matters here: Beginning searches this map by prefix, and the scenes are packed in
// the order of their names whatever order the disk lists them in.
std::map<std::string, fs::path> assets;  // by the name under which the game asks for them
fs::path out;
// Names relative to the output folder, filled by Write and read by RemoveOld, which spares the
// bundles named here.
std::set<std::string> written;

std::string Read(const fs::path& path) {
  std::ifstream file(path, std::ios::binary);
  return {std::istreambuf_iterator<char>(file), {}};
}

void Write(const std::string& name, const std::string& bytes) {
  // Recorded before the comparison, so that a bundle whose bytes have not changed also counts as
  // current and is kept by RemoveOld.
  written.insert(name);
  if (fs::exists(out / name) && Read(out / name) == bytes) return;
  // The new bytes go to a neighbouring file that is then renamed over the old one, so a run that
  // stops halfway leaves the old file whole. The flush in the condition makes a full disk show as
  // an error before the rename.
  const fs::path beside = out / (name + ".new");
  if (!std::ofstream(beside, std::ios::binary).write(bytes.data(), static_cast<std::streamsize>(bytes.size())).flush())
    throw std::runtime_error("cannot write " + beside.string());
  fs::rename(beside, out / name);
}

// Names are relative to the given folder, with forward slashes. As emplace keeps what is already
// there, the earlier folder wins when two hold the same name: with arguments OUT a b,
// a/settings.json hides b/settings.json.
void Collect(const fs::path& folder) {
  constexpr std::string_view packable[] = {".json", ".webp", ".ogg", ".png", ".wav", ".xml"};
  if (!fs::is_directory(folder)) throw std::runtime_error("there is no folder " + folder.string());
  for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder))
    if (std::count(std::begin(packable), std::end(packable), entry.path().extension()) && entry.is_regular_file())
      assets.emplace(fs::relative(entry.path(), folder).generic_string(), entry.path());
}

using Entries = std::map<std::string, fs::path>;

// All that begins with one of these.
Entries Beginning(const std::vector<std::string>& names) {
  // In a sorted map the names that share a prefix stand next to each other, so each search starts
  // at lower_bound and ends at the first name that differs. A full name works as its own prefix,
  // and an asset matched twice is entered once.
  Entries entries;
  for (const std::string& name : names)
    for (auto asset = assets.lower_bound(name); asset != assets.end() && asset->first.starts_with(name); ++asset)
      entries.insert(*asset);
  return entries;
}

// A zip file in the order of its names and without times.
std::string Pack(const std::string& bundle, const Entries& entries) {
  constexpr size_t largest = 16 << 20, largestInAll = 64 << 20;  // that the game opens
  // In a zip date the low five bits are the day and the next four the month, so 0x21 is 1 January
  // of the first year, 1980.
  constexpr zip_uint16_t firstDay = 0x21;
  size_t all = 0;
  std::vector<std::string> contents;
  // zip_source_buffer does not copy, and the archive reads the bytes only in zip_close. Without
  // the reserve a growing vector would move its strings, and short ones, which hold their bytes
  // within themselves, would leave the archive with dangling pointers.
  contents.reserve(entries.size());
  const fs::path file = out / (bundle + ".zip");
  fs::remove(file);
  zip_t* const archive = zip_open(file.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
  if (!archive) throw std::runtime_error("cannot write " + file.string());
  for (const auto& [name, path] : entries) {
    const std::string& content = contents.emplace_back(Read(path));
    if (content.size() > largest) throw std::runtime_error(path.string() + " is larger than 16 MB");
    if ((all += content.size()) > largestInAll) throw std::runtime_error(bundle + " is larger than 64 MB");
    const zip_int64_t place =
        zip_file_add(archive, name.c_str(), zip_source_buffer(archive, content.data(), content.size(), 0), 0);
    if (place < 0) throw std::runtime_error(bundle + ": " + zip_strerror(archive));
    // Only JSON is deflated. Formats such as WebP, PNG and Ogg are compressed already and would
    // gain next to nothing.
    const bool isPacked = !name.ends_with(".json");
    zip_set_file_compression(archive, place, isPacked ? ZIP_CM_STORE : ZIP_CM_DEFLATE, 1);
    // Otherwise libzip would stamp the entry with the current time, and each run would give other
    // bytes for the same assets.
    zip_file_set_dostime(archive, place, 0, firstDay, 0);
  }
  if (zip_close(archive) != 0) throw std::runtime_error(bundle + ": " + zip_strerror(archive));
  const std::string bytes = Read(file);
  fs::remove(file);
  return bytes;
}

// Add packs and writes one bundle and notes it at once, so Text must be called after the last Add.
// Bundles written without Add, such as the texts and promotion pictures, do not appear in it.
class Catalogue {
 public:
  void Add(const std::string& bundle, const Entries& entries, const std::vector<std::string>& itsKeys,
           const std::string& scene) {
    const std::string bytes = Pack(bundle, entries);
    Write(bundle, bytes);
    Json about = Json::MakeMembers();
    about.Set("folder", platform::BundleFolder(bundle));
    about.Set("bytes", static_cast<long>(bytes.size()));
    about.Set("sha256", engine::Sha256().Add(bytes).Digits());
    bundles.Set(bundle, about);
    for (const std::string& key : itsKeys) {
      Json place = Json::MakeMembers();
      place.Set("bundle", bundle);
      if (!scene.empty()) place.Set("scene", scene);
      keys.Set(key, place);
    }
  }

  std::string Text() const {
    const auto settings = assets.find("settings.json");
    Json all = Json::MakeMembers();
    all.Set("publication", settings == assets.end() ? 1 : Json::Parse(Read(settings->second))["publication"].Whole());
    all.Set("bundles", bundles);
    all.Set("keys", keys);
    return all.Write();
  }

 private:
  Json bundles = Json::MakeMembers(), keys = Json::MakeMembers();
};

// The digits between two texts, or nothing.
std::string NumberIn(const std::string& name, std::string_view before, std::string_view behind) {
  // The size check demands at least one character between the two texts and keeps them from
  // overlapping. "scenes/QM_12.json" between "scenes/QM_" and ".json" gives "12".
  if (!name.starts_with(before) || !name.ends_with(behind) || name.size() <= before.size() + behind.size()) return "";
  const std::string digits = name.substr(before.size(), name.size() - before.size() - behind.size());
  return digits.find_first_not_of("0123456789") == digits.npos ? digits : "";
}

void PackScenes(Catalogue& catalogue) {
  for (const auto& [name, path] : assets) {
    const std::string scene = fs::path(name).stem();
    // "scenes/QM_EarnedCoins_P3.json" also fits this beginning and end, but the letters between
    // make NumberIn return nothing, so it is left to the second case. The slash or dash after the
    // number keeps level 1 from taking the assets of level 12.
    if (const std::string n = NumberIn(name, "scenes/QM_", ".json"); !n.empty())
      catalogue.Add("qm1level" + n + "_scenes_all.bundle",
                    Beginning({name, "parts/" + n + "/", "art/" + n + "/", "sounds/" + n + "-"}),
                    {"Assets/QM/Level " + n + "/Scenes/" + scene + ".json",
                     "Assets/Escape/Level " + n + "/Scenes/Escape_" + n + ".json"},  // as in the first releases
                    scene);
    if (const std::string n = NumberIn(name, "scenes/QM_EarnedCoins_P", ".json"); !n.empty())
      catalogue.Add("qmearnedcoinsp" + n + "_scenes_all.bundle",
                    Beginning({name, "parts/minigames/p" + n + "/", "art/minigames/p" + n + "/", "sounds/p" + n + "-"}),
                    {"Assets/QM/Earned Coins/Earned Coins P" + n + "/Scenes/" + scene + ".json"}, scene);
  }
}

void PackTexts() {
  for (const auto& [name, path] : assets)
    if (const std::string n = NumberIn(name, "Localization_Level_", ".json"); !n.empty()) {
      const std::string bundle = "localization_assetbundle_level_" + n;
      Write(bundle, Pack(bundle, {{name, path}}));
    }
}

// The covers of the games that are recommended, under the names of their lists.
void PackPromotion() {
  const Entries covers = Beginning({"art/promotion/cover-"});
  if (covers.empty()) return;
  // The lists need 72 pictures, and the covers are dealt round across all of them without starting
  // afresh. With ten covers, LatestGame10 gets the first again and NewReleaseGame0 the seventh. A
  // repeated cover is stored each time and counts each time towards the limit in Pack.
  constexpr std::pair<const char*, int> lists[] = {
      {"LatestGame", 16}, {"NewReleaseGame", 5}, {"RecommendedGame", 23}, {"TrendingGame", 28}};
  Entries entries;
  auto cover = covers.begin();
  for (const auto& [list, count] : lists)
    for (int i = 0; i < count; ++i) {
      entries[list + std::to_string(i) + ".png"] = cover->second;
      if (++cover == covers.end()) cover = covers.begin();
    }
  Write("fullpromotionimages", Pack("fullpromotionimages", entries));
}

// Lists of games that change from time to time, and the pictures that they name.
void PackPromotedGames() {
  const Entries lists = Beginning({"promotion/"});
  if (lists.empty()) return;
  // Must come first, as both Write and the temporary zip of Pack put files into this folder.
  fs::create_directories(out / "newpromo");
  for (const auto& [name, path] : lists) Write("newpromo/" + path.filename().string(), Read(path));
  // Only names with a capital first letter are taken, which leaves out the "cover-" files that
  // PackPromotion uses.
  Entries pictures;
  for (const auto& [name, path] : Beginning({"art/promotion/"}))
    if (std::isupper(path.filename().string()[0]) && path.extension() == ".png") pictures[path.filename()] = path;
  Write("newpromo/fullpromotionimages", Pack("newpromo/fullpromotionimages", pictures));
}

// Bundles of levels that have gone.
void RemoveOld() {
  // Gathered first and removed afterwards, because it is unspecified whether a directory iterator
  // notices files deleted during the walk.
  std::vector<fs::path> old;
  for (const fs::directory_entry& entry : fs::directory_iterator(out)) {
    const std::string name = entry.path().filename();
    const bool isBundle = name.ends_with("_all.bundle") || name.starts_with("localization_assetbundle_level_");
    if (isBundle && !written.contains(name)) old.push_back(entry.path());
  }
  for (const fs::path& file : old) fs::remove(file);
}

}  // namespace

// The order counts: assets are collected before anything is packed, the catalogue is written after
// the bundles it names, and old bundles go last. An exception in any step ends the run with 1
// before RemoveOld has begun, or while it is at work.
int main(int argc, char** argv) try {
  if (argc < 3) throw std::runtime_error("usage: pack-content OUT ASSETS...");
  out = argv[1];
  fs::create_directories(out);
  for (int i = 2; i < argc; ++i) Collect(argv[i]);
  Catalogue catalogue;
  PackScenes(catalogue);
  if (const Entries bag = Beginning({"art/ui/bag.webp"}); !bag.empty())
    catalogue.Add("common_assets_all.bundle", bag, {"Assets/QM/All Common/Sprites/Inventory UI/Inventory UI.png"}, "");
  PackTexts();
  PackPromotion();
  PackPromotedGames();
  if (const auto news = assets.find("texts/NewsPageNewRelease.xml"); news != assets.end())
    Write("NewsPageNewRelease.xml", Read(news->second));
  Write("catalogue.json", catalogue.Text());
  RemoveOld();
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
