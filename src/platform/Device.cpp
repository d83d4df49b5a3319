#include "platform/Device.h"

#include <spawn.h>
#include <sys/wait.h>

#include <cstdlib>
#include <filesystem>
#include <random>

#include "engine/Files.h"
#include "engine/Log.h"
#include "platform/Settings.h"

extern char** environ;

namespace platform {

namespace Device {

namespace {

std::string id, kind = "Android", zone, lastOpened;
bool opensNothing = false;

std::string ZoneOfThisMachine() {
  if (const char* set = std::getenv("TZ"); set && *set) return set[0] == ':' ? set + 1 : set;
  std::error_code error;
  const std::string file = std::filesystem::read_symlink("/etc/localtime", error).string();
  const size_t at = file.find("zoneinfo/");
  return at == std::string::npos ? "Etc/UTC" : file.substr(at + 9);
}

}  // namespace

std::string Id() {
  constexpr std::string_view file = "device-id";
  if (id.empty()) id = engine::Files::Read(file).value_or("");
  if (id.empty()) {
    std::random_device chance;
    for (int i = 0; i < 32; ++i) id += "0123456789abcdef"[chance() % 16];
    engine::Files::Write(file, id);
  }
  return id;
}
void SetId(std::string value) { id = std::move(value); }
int VersionCode() { return Settings::Whole("versionCode"); }
std::string Kind() { return kind; }
void SetKind(std::string value) { kind = std::move(value); }
float Brightness() { return 1; }
std::string TimeZone() { return zone.empty() ? ZoneOfThisMachine() : zone; }
void SetTimeZone(std::string value) { zone = std::move(value); }

bool OpenAddress(const std::string& address) {
  if (!address.starts_with("https://") && !address.starts_with("http://") && !address.starts_with("mailto:")) {
    engine::Log::Error("refused to open an address that is no page and no mail");
    return false;
  }
  lastOpened = address;
  if (opensNothing) return true;
  std::string program = "xdg-open", argument = address;
  char* arguments[] = {program.data(), argument.data(), nullptr};
  pid_t child;
  if (posix_spawnp(&child, program.c_str(), nullptr, nullptr, arguments, environ) != 0) return false;
  waitpid(child, nullptr, WNOHANG);
  return true;
}
const std::string& LastOpened() { return lastOpened; }
void SetOpensNothing(bool nothing) { opensNothing = nothing; }

}  // namespace Device

namespace Links {

Event<std::string> OnOpened;
static std::string latest;

void Open(const std::string& address) {
  latest = address;
  OnOpened.Raise(address);
}
std::string Latest() { return latest; }

}  // namespace Links

}  // namespace platform
