/*
 * Answers what the game asks about its device, and hands pages and message boxes to SDL. The
 * answers live in variables of this unit: a setter overrides one, and an empty id, key or zone is
 * looked up when it is asked for. OpenAddress checks an address, swallows an impatient second
 * click and then lets SDL open it.
 */
#include "platform/Device.h"

#include <SDL_error.h>
#include <SDL_messagebox.h>
#include <SDL_misc.h>

#include <cstdlib>
#include <filesystem>
#include <sstream>
#include <utility>

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Renderer.h"
#include "engine/Time.h"
#include "platform/Settings.h"
#include "platform/UniqueId.h"

namespace platform::Device {

namespace {

std::string id, key, kind = "Android", zone, lastOpened;
double openedAt = -1;  // by another program
bool opensNothing = false, landscape = true;

// What a file of the data folder holds, made by chance at the first time.
std::string Kept(std::string_view file) {
  // A file that could not be read becomes an empty text and goes through the same test as a
  // damaged one.
  std::string kept = engine::Files::Read(file).value_or("");
  // After a power cut the file may be full of zeros, on many devices alike.
  if (IsUniqueId(kept)) return kept;
  kept = MakeUniqueId();
  engine::Files::Delete(file);
  engine::Files::Write(file, kept);
  return kept;
}

// TZ goes first, without the colon that it may begin with. Otherwise the target of the link tells:
// "/usr/share/zoneinfo/Europe/Berlin" gives "Europe/Berlin", as "zoneinfo/" has 9 characters.
// Where there is no such link, it is UTC.
std::string ZoneOfThisMachine() {
  if (const char* set = std::getenv("TZ"); set && *set) return set[0] == ':' ? set + 1 : set;
  std::error_code error;
  const std::string file = std::filesystem::read_symlink("/etc/localtime", error).string();
  const size_t at = file.find("zoneinfo/");
  return at == std::string::npos ? "Etc/UTC" : file.substr(at + 9);
}

// SDL leaves pages to this program, and reports success even where it is missing.
bool HasPageOpener() {
#ifdef __linux__
  const char* const path = std::getenv("PATH");
  std::istringstream folders(path ? path : "");
  for (std::string folder; std::getline(folders, folder, ':');)
    if (std::error_code error; std::filesystem::exists(folder + "/xdg-open", error)) return true;
  return false;
#else
  return true;
#endif
}

}  // namespace

std::string Id() { return id.empty() ? id = Kept("device-id") : id; }
void SetId(std::string value) { id = std::move(value); }
std::string Key() { return key.empty() ? key = Kept("device-key") : key; }
int VersionCode() { return Settings::Whole("versionCode"); }
std::string Kind() { return kind; }
void SetKind(std::string value) { kind = std::move(value); }
float Brightness() { return 1; }
std::string TimeZone() { return zone.empty() ? ZoneOfThisMachine() : zone; }
void SetTimeZone(std::string value) { zone = std::move(value); }
bool IsLandscape() { return landscape; }
void SetLandscape(bool value) {
  landscape = value;
  // Turn takes the opposite: true stands for portrait.
  engine::Renderer::Turn(!landscape);
}

bool OpenAddress(const std::string& address) {
  if (address.empty()) return false;  // a deployment may have none
  if (!address.starts_with("https://") && !address.starts_with("http://") && !address.starts_with("mailto:")) {
    engine::Log::Error("refused to open an address that is no page and no mail");
    return false;
  }
  constexpr double doubleClick = 0.5;  // seconds
  const double now = engine::Time::Real();
  // The exchange stands on the left of && so that the address is remembered in each case, also for
  // LastOpened. Opened at 10.0 and clicked again at 10.3 it counts as a repeat; openedAt moves to
  // 10.3, so that a click at 10.7 is swallowed as well.
  const bool isOpenedTwice = std::exchange(lastOpened, address) == address && now - openedAt < doubleClick;
  if (isOpenedTwice) openedAt = now;  // whoever clicks on is only impatient
  if (isOpenedTwice || opensNothing) return true;
  const bool hasOpener = HasPageOpener();
  if (hasOpener && SDL_OpenURL(address.c_str()) == 0) {
    // Set on success only, so a failed try does not start the time in which clicks are swallowed.
    openedAt = now;
    return true;
  }
  engine::Log::Error(std::string("the address was not opened: ") +
                     (hasOpener ? SDL_GetError() : "there is no xdg-open"));
  return false;
}
void Tell(const std::string& text) {
  engine::Log::Warning("the player is told: " + text);
  if (!opensNothing && SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_WARNING, "Canvora Vanished", text.c_str(), nullptr) != 0)
    engine::Log::Warning(std::string("there was no box for it: ") + SDL_GetError());
}
const std::string& LastOpened() { return lastOpened; }
void SetOpensNothing(bool nothing) { opensNothing = nothing; }

}  // namespace platform::Device
