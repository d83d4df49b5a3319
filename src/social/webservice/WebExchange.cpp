/*
 * Posts forms to the players' service and takes its plain-text answers apart. Post hands back a
 * Reply for good and bad results alike and writes the log lines, so callers look only at the
 * Reply. Records and Fields cut the text with the same Split but different marks, first into
 * records and then each record into fields; AsField prepares typed text so that neither mark can
 * appear in it.
 */
#include "social/webservice/WebExchange.h"

#include <algorithm>

#include "engine/Log.h"
#include "platform/Device.h"

namespace ZARN_QOX::WebExchange {

namespace {

std::vector<std::string> Split(std::string_view text, std::string_view mark) {
  std::vector<std::string> pieces;
  // The mark must have text: an empty one would be found at 0 forever. What follows the last mark
  // is a piece too, so an empty text gives one empty piece.
  for (size_t end; (end = text.find(mark)) != text.npos; text.remove_prefix(end + mark.size()))
    pieces.emplace_back(text.substr(0, end));
  pieces.emplace_back(text);
  return pieces;
}

}  // namespace

// Work holds views, not texts, so what they point to must last until the answer has come, even if
// the caller doesn't wait. Literals do.
engine::Task<Reply> Post(std::string script, engine::Web::Form fields, Work work) {
  fields.emplace_back("DeviceKey", platform::Device::Key());
  const engine::WebRequest request = engine::Web::Post(std::move(script), std::move(fields));
  co_await request;
  const engine::WebAnswer& answer = request.Answer();
  if (answer.IsGood()) {
    if (!work.answer.empty())
      engine::Log::Info("TQ : " + std::string(work.answer) + " RESPONSE TEXT " + engine::Log::FirstLine(answer.body));
    co_return Reply{answer.result, answer.body};
  }
  const bool isRefused = answer.result == engine::WebResult::HttpError;
  std::string line = "TQ : ";
  if (work.name.empty())
    line += engine::TypeOf<engine::WebResult>().NameOf(static_cast<int>(answer.result));
  else
    for (const std::string_view part :
         {work.before, isRefused ? work.refused : "ERROR", std::string_view(" "), work.name})
      line += part;
  engine::Log::Warning(line + " : " + answer.error);
  co_return Reply{answer.result, ""};
}

std::vector<std::string> Records(std::string_view text) {
  std::vector<std::string> records = Split(text, "|---|---|");
  std::erase(records, "");
  return records;
}
// Empty fields stay, unlike empty records, so that later ones keep their place:
// "7|--|--||--|--|Ann" gives "7", "" and "Ann".
std::vector<std::string> Fields(std::string_view record) { return Split(record, "|--|--|"); }
std::string AsField(std::string typed) {
  // Both marks need '|', so without it neither can arise: "a|--|--|b" becomes "a/--/--/b".
  std::ranges::replace(typed, '|', '/');
  return typed;
}

}  // namespace ZARN_QOX::WebExchange
