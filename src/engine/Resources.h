#pragma once
#include <compare>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {
class Zip;
}

// The files that the game reads and never writes: scenes, parts, pictures, sounds, texts. They lie in open bundles, in
// the built assets and in assets/; a test adds its own folder, which comes before the last two. A path that leads out
// of them has no file. Scenes name pictures ".png" and sounds ".wav"; by these names they are found, though the build
// packs them as WebP and Ogg.
namespace engine::Resources {

void AddFolder(const std::string& folder);  // is searched before all folders that were added earlier
bool Exists(std::string_view path);
std::optional<std::string> Read(std::string_view path, size_t most = std::string::npos);  // or only its beginning
// Text sheets by resource path, without ending: "Localization/QM_Common". None when there is no such sheet.
std::optional<std::string> Text(std::string_view path);
std::vector<std::string> TextsIn(std::string_view folder);  // paths for Text, in the order of their names

// A downloaded bundle. Its files come before all others as long as somebody holds it, the newest bundle first. A scene
// holds the one that it came out of.
using Bundle = std::shared_ptr<const Zip>;
Bundle Open(const std::string& file);  // of the data folder; none when it is no good, and the log says why
// Where a file lies; it holds the bundle open.
struct Place {
  Bundle bundle;     // none: it is a file of its own
  std::string path;  // empty: it is nowhere
  auto operator<=>(const Place&) const = default;
};
Place Find(std::string_view path);
void WhenChanged(void (*forget)(const std::string& path));  // for who remembers files: another one has this name now

}  // namespace engine::Resources
