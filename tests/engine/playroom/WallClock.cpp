/*
 * Asks a time server until one answer can be read, then lets the clock run on from it by the
 * engine's real time. Ask fills answer and answeredAt; OnFrame hides the hands until then and
 * turns them afterwards.
 */
#include "tests/engine/playroom/WallClock.h"

#include "engine/Class.h"
#include "engine/Object.h"
#include "engine/Time.h"
#include "engine/Web.h"
#include "platform/Settings.h"

COMPONENT(playroom::WallClock)

namespace playroom {

void WallClock::OnEnabled() { Start(Ask()); }

engine::Routine WallClock::Ask() {
  const std::string before = "server is ", pattern = "dd-MM-yyyy HH:mm:ss";
  // A clock that is enabled again after its answer sends no further request.
  while (answer.IsNone()) {
    const engine::WebRequest request = engine::Web::Get(platform::Settings::Text("TimerServerLink"));
    co_await request;
    const std::string& body = request.Answer().body;
    const size_t begin = body.find(before);
    // A missing text must be ruled out before substr: npos plus the 10 characters of before would
    // wrap round to 9.
    if (request.Answer().IsGood() && begin != body.npos &&
        engine::DateTime::Read(body.substr(begin + before.size(), pattern.size()), pattern, answer))
      answeredAt = engine::Time::Real();
    else
      co_await engine::RealSeconds(5);
  }
}

void WallClock::OnFrame() {
  hours->Activate(!answer.IsNone());
  minutes->Activate(!answer.IsNone());
  if (answer.IsNone()) return;
  const engine::DateTime now = answer.AddSeconds(engine::Time::Real() - answeredAt);
  shown = now.Write("HH:mm");
  // At 13:04 this is -390 - 2 = -392 degrees, a full turn and 32 more.
  hours->SetLocalAngles({0, 0, -30.0f * static_cast<float>(now.Hour()) - 0.5f * static_cast<float>(now.Minute())});
  minutes->SetLocalAngles({0, 0, -6.0f * static_cast<float>(now.Minute())});
}

}  // namespace playroom
