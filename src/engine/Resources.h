#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// The files that come with the program, read only: scenes, parts, pictures, sounds, texts. They lie in the built assets
// and in assets/; a test adds its own folder, which is searched first.
namespace engine::Resources {

void AddFolder(const std::string& folder);  // is searched before all folders that were added earlier
// Where "art/hall.png" or "scenes/QM_901.json" lies, or nothing. A path that leads out of the folders has no file.
// Built pictures and sounds are found by these names too, though they are WebP and Ogg files.
std::string Find(std::string_view path);
std::optional<std::string> Read(std::string_view path);
// Text sheets by resource path, without ending: "Localization/QM_Common". None when there is no such sheet.
std::optional<std::string> Text(std::string_view path);
std::vector<std::string> TextsIn(std::string_view folder);  // paths for Text, in the order of their names

}  // namespace engine::Resources
