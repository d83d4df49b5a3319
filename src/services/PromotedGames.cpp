/*
 * Fetches game lists, announced numbers and pictures from a primary or a fallback address. The
 * lists and the picture bundle are stored in one folder, while the numbers are only returned.
 * LoadLists prefers the stored file and fills the lists that ListOf hands out, so it has to come
 * first. LoadPicture leaves fetching and opening to one shared bundle.
 */
#include "services/PromotedGames.h"

#include <array>
#include <optional>
#include <stdexcept>
#include <vector>

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Xml.h"
#include "platform/FetchFile.h"
#include "platform/PictureBundle.h"
#include "platform/Settings.h"

namespace ZARN_QOX::PromotedGames {

namespace Files = engine::Files;
using engine::Log::Error;
using engine::Log::Info;
using engine::Log::Warning;

namespace {

constexpr const char *folder = "AdvancedCustomSprites", *listFile = "AdvancedCustomSprites/game_lists.xml",
                     *pictureFile = "AdvancedCustomSprites/fullpromotionImages";

std::string WholePath(const char* path) { return Files::Folder() + "/" + path; }

// The order counts: FetchText reports index 0 as the primary address and any other as the
// fallback.
std::vector<std::string> AddressesOf(const std::string& file) {
  return {platform::Settings::Text("newPromotion") + file, platform::Settings::Text("newPromotion2") + file};
}

void MakeFolder() {
  if (Files::Exists(folder)) return;
  Files::MakeFolder(folder);
  Info("Created directory: " + WholePath(folder));
}

// The outermost element, which must have that name.
engine::Xml Root(const std::string& text, const char* name) {
  const std::vector<engine::Xml> roots = engine::Xml::Parse(text).Children(name);
  // Both callers catch this and log it, so a text with another root counts as unreadable.
  if (roots.empty()) throw std::runtime_error(std::string("there is no element ") + name);
  return roots[0];
}

// Fetches a text from one of two servers.
engine::Task<bool> FetchText(std::vector<std::string> addresses, std::string path,
                             std::function<bool(const std::string& text)> understand) {
  // Tells FetchFile whether the download is usable. A file that can't be read is passed on as an
  // empty text, and understand decides about that too.
  const auto isGood = [understand](const std::string& file, int address) {
    const std::string text = Files::Read(file).value_or("");
    Info(address == 0 ? "✅ Loaded from primary URL." : "✅ Loaded from fallback URL.");
    Info("📄 Downloaded XML:\n" + text.substr(0, 500));
    return understand(text);
  };
  const auto failed = [](int address, const std::string& why) {
    Warning((address == 0 ? "⚠️ Primary URL failed: " : "❌ Fallback URL also failed: ") + why);
  };
  co_return co_await platform::FetchFile({.addresses = addresses,
                                          .path = path,
                                          .isGood = isGood,
                                          .failed = failed,
                                          .progress = {},
                                          .most = platform::WantedFile::ofText});
}

// Lists

std::array<List<GameEntry>, 4> lists;  // by type

// Gathers all four lists aside and moves them over at the end, so a text that fails halfway leaves
// the earlier lists as they were.
bool ReadLists(const std::string& text) try {
  // The position is the index in lists, and ListOf looks up by the number of the type: games under
  // RecommendedGames land in list 2.
  constexpr const char* names[] = {"LatestGames", "NewReleaseGames", "RecommendedGames", "TrendingGames"};
  const engine::Xml root = Root(text, "GameLists");
  std::array<List<GameEntry>, 4> read;
  for (size_t type = 0; type < read.size(); ++type)
    for (const engine::Xml& category : root.Children(names[type]))
      for (const engine::Xml& game : category.Children("Game"))
        read[type].Add({game.First("Name").Text(), game.First("Link").Text()});
  lists = std::move(read);
  Info("✅ XML loaded successfully. Latest games: " + engine::ToText(lists[0].Count()));
  return true;
} catch (const std::exception& error) {
  Error(std::string("❌ Failed to parse XML: ") + error.what());
  return false;
}

}  // namespace

// A type beyond the four lists throws std::out_of_range. The reference stays valid, but its
// content changes when lists are read again.
const List<GameEntry>& ListOf(FullPromotionType type) { return lists.at(static_cast<size_t>(type)); }

engine::Task<bool> LoadLists() {
  co_await engine::NextFrame();
  MakeFolder();
  if (const std::optional<std::string> stored = Files::Read(listFile)) {
    Info("✅ Loaded from local file.");
    if (!lists[0].IsEmpty()) Info("✅ Already loaded. Skipping reload.");
    // The first list stands for all four: while it is empty, the stored file is parsed again, even
    // if the others have games.
    if (!lists[0].IsEmpty() || ReadLists(*stored)) co_return true;
    // An unreadable file would fail at each call. Deleting it lets the next call download; this
    // one answers false without asking the servers.
    Files::Delete(listFile);
    co_return false;
  }
  Info("🌐 Downloading from primary or fallback URL.");
  // ReadLists is both the test and the step that fills the lists, so nothing is left to parse
  // afterwards.
  const bool hasCome = co_await FetchText(AddressesOf("game_lists.xml"), listFile, ReadLists);
  if (hasCome) Info("💾 XML saved at: " + WholePath(listFile));
  co_return hasCome;
}

engine::Task<List<int>> LoadNumbers(std::string primaryUrl, std::string fallbackUrl) {
  // Shared, because the callback is copied on its way and must still fill the string that is read
  // below.
  const auto text = std::make_shared<std::string>();
  // Accepts whatever text arrives; whether it can be parsed shows only later.
  const auto keep = [text](const std::string& arrived) { return *text = arrived, true; };
  List<int> numbers;
  if (!co_await FetchText({primaryUrl, fallbackUrl}, "", keep)) co_return numbers;
  try {
    for (const engine::Xml& app : Root(*text, "apps").Children("app")) {
      const std::string id = app.First("promotiongameid").Text();
      int number = 0;
      // One bad id doesn't spoil the rest: from "12", "x" and an empty id comes the list 12, with
      // a warning for "x" only.
      if (engine::ReadWhole(id, number))
        numbers.Add(number);
      else if (!id.empty())
        Warning("❌ Failed to parse PromotionGameId: " + engine::Log::FirstLine(id));
    }
  } catch (const std::exception& error) {
    // What was gathered before the error is still returned, which is nothing when the root is
    // missing.
    Error(std::string("❌ XML deserialization failed: ") + error.what());
  }
  co_return numbers;
}

// Pictures, all in one bundle

namespace {
// One bundle serves all requests, so IsFetchingPictures speaks for all of them.
platform::PictureBundle pictures;
}

bool IsFetchingPictures() { return pictures.IsFetching(); }

engine::Task<std::string> LoadPicture(std::string name) {
  using Trouble = platform::PictureBundle::Trouble;
  const auto [picture, trouble] = co_await pictures.Load(name, pictureFile, AddressesOf("fullpromotionimages"));
  const std::string shown = engine::Log::FirstLine(name);
  if (trouble == Trouble::NoBundle) Warning("❌ AssetBundle not found!");
  if (trouble == Trouble::DamagedBundle)
    Error(std::string("❌ Failed to load AssetBundle! ") + pictureFile + " is damaged.");
  if (trouble == Trouble::NoPicture)  // what is open may be older than the lists, while newer pictures can't be fetched
    (Files::Exists(pictureFile) ? Error : Warning)("❌ Failed to load sprite '" + shown + "' from AssetBundle!");
  if (trouble == Trouble::None) Info("✅ Sprite '" + shown + "' loaded successfully!");
  co_return picture;
}

// Deletes the stored files only. The lists in memory stay until a later LoadLists reads new ones
// in, which it does because their file is gone.
void Forget() {
  if (Files::Exists(folder)) {
    if (!Files::Delete(folder)) return Error("Error resetting bundle: its files cannot be deleted");
    Info("Deleted directory: " + WholePath(folder));
  }
  // Made again at once, since LoadPicture, unlike LoadLists, doesn't make it before asking for the
  // bundle.
  MakeFolder();
}

}  // namespace ZARN_QOX::PromotedGames
