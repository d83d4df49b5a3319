/*
 * Answers the game's web requests from inside the program. Serve registers a handler for each
 * "local:" address: some build a short text on the spot, others send a file from the content
 * folder. Clock, content folder and mishap are shared state that the handlers look up when a
 * request comes, so changing them after Serve still takes effect.
 */
#include "platform/Services.h"

#include <ctime>
#include <filesystem>
#include <utility>

#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Time.h"
#include "engine/Web.h"
#include "platform/ChapterRatings.h"
#include "platform/Settings.h"
#include "platform/SocialService.h"

namespace platform::Services {

namespace {

bool isSet = false;
engine::DateTime setTo;
// The reading of the program's own clock at the moment of SetNow; Now adds what has passed since
// then.
double setAt = 0;
void (*happen)(const std::string& address, engine::WebAnswer& answer) = nullptr;

engine::WebAnswer Success(std::string body = "") {
  return {.result = engine::WebResult::Success, .status = 200, .body = std::move(body), .error = {}};
}

// Where the player is, in the form of the address service.
std::string Region() {
  engine::Json place = engine::Json::MakeMembers();
  place.Set("status", engine::Json(std::string("success")));
  for (const char* entry : {"country", "countryCode", "regionName", "city"})
    place.Set(entry, engine::Json(Settings::Text(entry)));
  return place.Write();
}

// Worked out at the first call and then kept. If the link can't be read, the path is empty and the
// folder becomes "content" in the working directory.
std::string& Folder() {
  std::error_code none;
  static std::string folder = std::filesystem::read_symlink("/proc/self/exe", none).parent_path() / "content";
  return folder;
}

// What the last piece of the address names, out of a folder of the content. It comes slowly enough to be seen.
engine::WebAnswer SendFile(const std::string& address, const std::string& folder) {
  // Only the part after the last slash counts: "local:content/a/b.bin" names "b.bin". Without a
  // slash rfind gives npos, and adding 1 makes that 0, so the whole address is the name.
  const std::string name = address.substr(address.rfind('/') + 1);
  std::error_code none;
  engine::WebAnswer answer = Success();
  // A name that isn't plain is left out. What remains is the folder itself, which is no regular
  // file and so ends in the 404 below.
  answer.file = Folder() + "/" + folder + (engine::Files::IsPlainName(name) ? name : "");
  // 524288 bytes in each frame.
  answer.bytesAFrame = 512 << 10;
  if (!std::filesystem::is_regular_file(answer.file, none))
    answer = {.result = engine::WebResult::HttpError, .status = 404, .body = {}, .error = "HTTP/1.1 404 Not Found"};
  // Comes after the answer is complete and before the log, so a mishap can change a 404 as well
  // and the log tells the outcome.
  if (happen) happen(address, answer);
  engine::Log::Info(engine::Log::FirstLine(address) + ": " + (answer.IsGood() ? "sent" : answer.error));
  return answer;
}

}  // namespace

const std::string& ContentFolder() { return Folder(); }
void SetContentFolder(std::string folder) { Folder() = std::move(folder); }
void SetMishap(void (*mishap)(const std::string& address, engine::WebAnswer& answer)) { happen = mishap; }

engine::DateTime Now() {
  if (!isSet) return engine::DateTime::FromUnix(std::time(nullptr));
  // Set to 12:00:00 when the real clock stood at 100, it gives 12:00:05 at 105.
  return setTo.AddSeconds(engine::Time::Real() - setAt);
}

void SetNow(engine::DateTime now) {
  isSet = true;
  setTo = now;
  setAt = engine::Time::Real();
}

void Serve() {
  using engine::Web::Form;
  engine::Web::NeedNetwork(Settings::Text("contentServer").starts_with("http"));
  engine::Web::Serve("local:", [](const std::string&, const Form&) { return Success(); });  // reports and probes
  engine::Web::Serve("local:time", [](const std::string&, const Form&) {
    return Success("Current date and local time on this server is " + Now().Write("dd-MM-yyyy HH:mm:ss") + " (UTC)");
  });
  engine::Web::Serve("local:region", [](const std::string&, const Form&) { return Success(Region()); });
  engine::Web::Serve("local:address", [](const std::string&, const Form&) { return Success(R"({"ip":"127.0.0.1"})"); });
  ChapterRatings::Serve();
  SocialService::Serve();
  engine::Web::Serve("local:promotion/UpdatePopUp.xml", [](const std::string&, const Form&) {
    // The version offered is the one that is running, so this answer never announces a newer one.
    const std::string own = engine::ToText(Settings::Whole("versionCode"));
    return Success("<update><version>" + own + "</version></update>");
  });
  // Four of the addresses share the root of the content folder, the other two its "newpromo"
  // folder. The handlers keep only the pointer to the folder's name, which is fine for literals,
  // as they last as long as the program.
  constexpr std::pair<const char*, const char*> servers[] = {
      {"local:content/", ""},    {"local:content2/", ""},          {"local:promotion/", ""},
      {"local:promotion2/", ""}, {"local:newpromo/", "newpromo/"}, {"local:newpromo2/", "newpromo/"}};
  for (const auto& [server, folder] : servers)
    engine::Web::Serve(server, [folder](const std::string& address, const Form&) { return SendFile(address, folder); });
}

}  // namespace platform::Services
