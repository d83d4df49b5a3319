#pragma once
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/File.h"

// The files that the game writes. All paths are relative to the data folder; a name that leads out of it is refused and
// logged. Writing replaces the file in one step, so that a killed program leaves the old or the new one, never half.
namespace engine::Files {

// Whether a name stays inside the folder that it is put into: not empty, not absolute, no "..".
bool IsInside(std::string_view path);
// Whether a name out of a save, a reply or a link may name a file or folder: not empty, no separator, no dot at its
// beginning.
bool IsPlainName(std::string_view name);

// Made with its parents. Its files are for the player alone unless others get rights, too.
void SetFolder(const std::string& dataFolder, int rights = 0600);
const std::string& Folder();

// Keeps all other copies of the game out of the folder for as long as this one lives. False when another one is there.
bool Hold();
// What costs progress and what only the player can mend. In a folder that is held the first of each kind is told.
enum class Trouble { InUse, Unread, Unsaved };
using Teller = void (*)(Trouble trouble, const std::string& where);
void SetTeller(Teller teller);

// None when there is no such file, or when it can't be read now. The latter stays as it is: nothing replaces it until
// it could be read. Only ordinary files have bytes; whatever else has that name reads as an empty one.
std::optional<std::string> Read(std::string_view path);
File Open(std::string_view path);  // the same, for who reads it piece by piece
// Reads a file that `understand` makes sense of. False when there is none; throws std::runtime_error when it can't be
// read now, and when `understand` has thrown: such a file is damaged and kept beside.
bool Load(std::string_view path, const std::function<void(const std::string& bytes)>& understand);
bool Write(std::string_view path, std::string_view bytes);
bool Append(std::string_view path, std::string_view bytes);  // for logs: a killed program may leave half a line
bool Exists(std::string_view path);
bool MakeFolder(std::string_view path);
bool Delete(std::string_view path);  // a file, or a folder with all that is in it; also true when there is none
bool Move(std::string_view from, std::string_view to);
std::vector<std::string> List(std::string_view folder);       // names, sorted
std::vector<std::string> FoldersIn(std::string_view folder);  // their names, in the order in which they were made
// The way of every new file, which NewFile goes: made beside, never behind a link, then put in place of the old one.
std::string Unfinished(std::string_view path);   // where it lies until it is whole: nobody lists it
void DeleteUnfinished(std::string_view folder);  // of a run that was killed
File Begin(std::string_view path);
bool Finish(std::string_view path);
// Keeps a file that cannot be read beside, as NAME.unreadable, .unreadable2 …, and answers where it now lies.
std::string KeepUnreadable(std::string_view path);

}  // namespace engine::Files
