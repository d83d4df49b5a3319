/*
 * Asks a server for its time and reads the date out of the sentence it answers with. GetRequest
 * sends the request and gives the body to ExtractDateTime; a date for which IsNone is true stands
 * for every failure, so callers have one test to make. DateCheck runs the whole path ten times for
 * the log.
 */
#include "state/DataManager.h"

#include "engine/Log.h"
#include "engine/Time.h"
#include "engine/Web.h"
#include "state/UtilityData.h"

namespace ZARN_QOX {

void DataManager::GetServerDateTime(std::string uri, engine::Entity* owner,
                                    std::function<void(engine::DateTime)> onCompleted) {
  GetRequest(std::move(uri), owner, std::move(onCompleted));
}

void DataManager::GetRequest(std::string uri, engine::Entity* owner,
                             std::function<void(engine::DateTime)> onCompleted) {
  // Taken before the address is moved away, and used in log lines. Without a slash, rfind gives
  // npos, adding 1 wraps to 0, and the whole address is kept.
  const std::string page = uri.substr(uri.rfind('/') + 1);
  engine::Web::Get(std::move(uri))
      .Then(owner, [page, onCompleted = std::move(onCompleted)](const engine::WebAnswer& answer) {
        if (answer.IsGood()) return onCompleted(ExtractDateTime(answer.body));
        const bool isHttp = answer.result == engine::WebResult::HttpError;
        engine::Log::Error(page + (isHttp ? ": HTTP Error: " : ": Error: ") + answer.error);
        // The caller hears of a failure too, so it can fall back instead of waiting.
        onCompleted({});
      });
}

engine::DateTime DataManager::ExtractDateTime(std::string_view responseText) {
  constexpr std::string_view beginning = "Current date and local time on this server is ";
  if (responseText.starts_with(beginning)) {
    std::string text(responseText.substr(beginning.size()));
    // The zone, " (UTC)"; one of another length leaves a text that is no date.
    const size_t bracket = text.find('(');
    // After a date and time of 19 characters the bracket is at 20 and the text is 25 long, so six
    // characters go from 19 on, the space included. The size test skips a text that ends too
    // early.
    if (bracket != text.npos && bracket > 0 && bracket + 5 <= text.size()) text.erase(bracket - 1, 6);
    engine::DateTime time;
    if (engine::DateTime::Read(text, "dd-MM-yyyy HH:mm:ss", time)) return time;
    engine::Log::Error("Failed to parse DateTime: " + engine::Log::FirstLine(text));
  }
  engine::Log::Error("Using default DateTime value due to parsing failure.");
  return {};
}

void DataManager::Testdate() { Start(DateCheck()); }

engine::Routine DataManager::DateCheck() {
  for (int i = 0; i < 10; ++i) {
    const std::string address = UTF::UtilityData::TimerServerLink + engine::DateTime::Now().Write();
    engine::Log::Info(address);
    const auto isValid = std::make_shared<bool>(false);  // an answer may come after its time
    // A failed answer leaves isValid false, so the routine still waits out its time before the
    // next round.
    GetServerDateTime(address, this, [this, isValid](engine::DateTime time) {
      *isValid = !time.IsNone();
      if (*isValid) return;
      FailedCheckFreeSpinWheel();
      engine::Log::Info("Failed to get valid DateTime.");
    });
    const double end = engine::Time::Now() + 5;
    co_await engine::Until([isValid, end] { return *isValid || engine::Time::Now() >= end; });
    if (!*isValid) engine::Log::Info("Timed out waiting for server date time.");
    co_await engine::Seconds(1);
  }
}

}  // namespace ZARN_QOX
