#include "platform/Services.h"

#include <ctime>

#include "engine/Json.h"
#include "engine/Time.h"
#include "engine/Web.h"
#include "platform/Settings.h"

namespace platform::Services {

namespace {

bool isSet = false;
engine::DateTime setTo;
double setAt = 0;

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

}  // namespace

engine::DateTime Now() {
  if (!isSet) return engine::DateTime::FromUnix(std::time(nullptr));
  return setTo.AddSeconds(engine::Time::Real() - setAt);
}

void SetNow(engine::DateTime now) {
  isSet = true;
  setTo = now;
  setAt = engine::Time::Real();
}

void Serve() {
  using engine::Web::Form;
  engine::Web::Serve("local:", [](const std::string&, const Form&) { return Success(); });  // reports and probes
  engine::Web::Serve("local:time", [](const std::string&, const Form&) {
    return Success("Current date and local time on this server is " + Now().Write("dd-MM-yyyy HH:mm:ss") + " (UTC)");
  });
  engine::Web::Serve("local:region", [](const std::string&, const Form&) { return Success(Region()); });
  const auto missing = [](const std::string&, const Form&) {
    return engine::WebAnswer{
        .result = engine::WebResult::HttpError, .status = 404, .body = {}, .error = "HTTP/1.1 404 Not Found"};
  };
  for (const char* prefix : {"local:content", "local:content2", "local:promotion", "local:promotion2"})
    engine::Web::Serve(prefix, missing);  // nothing is there yet
}

}  // namespace platform::Services
