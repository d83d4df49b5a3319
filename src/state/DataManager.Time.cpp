#include "state/DataManager.h"

#include "engine/Log.h"
#include "engine/Web.h"

namespace ZARN_QOX {

void DataManager::GetServerDateTime(std::string uri, engine::Entity* owner,
                                    std::function<void(engine::DateTime)> onCompleted) {
  GetRequest(std::move(uri), owner, std::move(onCompleted));
}

void DataManager::GetRequest(std::string uri, engine::Entity* owner,
                             std::function<void(engine::DateTime)> onCompleted) {
  const std::string page = uri.substr(uri.rfind('/') + 1);
  engine::Web::Get(std::move(uri))
      .Then(owner, [page, onCompleted = std::move(onCompleted)](const engine::WebAnswer& answer) {
        if (answer.IsGood()) return onCompleted(ExtractDateTime(answer.body));
        const bool isHttp = answer.result == engine::WebResult::HttpError;
        engine::Log::Error(page + (isHttp ? ": HTTP Error: " : ": Error: ") + answer.error);
        onCompleted({});
      });
}

engine::DateTime DataManager::ExtractDateTime(std::string_view responseText) {
  constexpr std::string_view beginning = "Current date and local time on this server is ";
  if (responseText.starts_with(beginning)) {
    std::string text(responseText.substr(beginning.size()));
    // The zone, " (UTC)"; one of another length leaves a text that is no date.
    const size_t bracket = text.find('(');
    if (bracket != text.npos && bracket > 0 && bracket + 5 <= text.size()) text.erase(bracket - 1, 6);
    engine::DateTime time;
    if (engine::DateTime::Read(text, "dd-MM-yyyy HH:mm:ss", time)) return time;
    engine::Log::Error("Failed to parse DateTime: " + text);
  }
  engine::Log::Error("Using default DateTime value due to parsing failure.");
  return {};
}

}  // namespace ZARN_QOX
