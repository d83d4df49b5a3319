#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// The files that the game writes. All paths are relative to the data folder; a name that leads out of it is refused and
// logged. Writing replaces the file in one step, so that a killed program leaves the old or the new one, never half.
namespace engine::Files {

// Whether a name stays inside the folder that it is put into: not empty, not absolute, no "..".
bool IsInside(std::string_view path);
// Whether a name out of a save, a reply or a link may name a file or folder: not empty, no separator, no dot at its
// beginning.
bool IsPlainName(std::string_view name);

void SetFolder(const std::string& dataFolder);  // made with its parents
const std::string& Folder();

std::optional<std::string> Read(std::string_view path);  // none when it is missing or cannot be read
bool Write(std::string_view path, std::string_view bytes);
bool Exists(std::string_view path);
bool MakeFolder(std::string_view path);
bool Delete(std::string_view path);  // a file, or a folder with all that is in it; also true when there is none
bool Move(std::string_view from, std::string_view to);
std::vector<std::string> List(std::string_view folder);  // names, sorted
std::string Unfinished(std::string_view path);           // where a file lies until it is whole: nobody lists it
// Keeps a file that cannot be read beside, as NAME.unreadable, .unreadable2 …, and answers where it now lies.
std::string KeepUnreadable(std::string_view path);

}  // namespace engine::Files
