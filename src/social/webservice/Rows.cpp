/*
 * Turns the text records of the players' service into row structs, matching fields to members by
 * position. Reading stops at the first bad number, and the row may then be half filled.
 */
#include "social/webservice/Rows.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "social/webservice/WebExchange.h"

namespace ZARN_QOX::detail {

namespace {

bool Take(const std::string& text, const engine::Member& member, void* row) {
  // Whatever isn't a whole number is written as a string, so a row may only have int and
  // std::string members.
  if (member.type->kind == engine::Kind::Whole) return engine::ReadWhole(text, *static_cast<int*>(member.In(row)));
  *static_cast<std::string*>(member.In(row)) = text;
  return true;
}

}  // namespace

bool ReadRow(std::string_view record, const std::vector<engine::Member>& members, size_t least, void* row) {
  const std::vector<std::string> fields = WebExchange::Fields(record);
  bool isGood = fields.size() >= least;
  // PlayerRow has 8 members and needs 7: a record of 7 leaves PlayerCountry empty, and a ninth
  // field is ignored.
  for (size_t i = 0; isGood && i < std::min(fields.size(), members.size()); ++i)
    isGood = Take(fields[i], members[i], row);
  // What players wrote doesn't enter the log.
  if (!isGood)
    engine::Log::Warning("a record of the players' service is skipped: it has " + engine::ToText(fields.size()) +
                         " fields, or a number that is none");
  return isGood;
}

}  // namespace ZARN_QOX::detail

namespace ZARN_QOX {

std::optional<PlayerRow> ReadPlayer(std::string_view answer) {
  const std::vector<std::string> records = WebExchange::Records(answer);
  if (records.empty() || answer == nobody) return {};
  return ReadRow<PlayerRow>(records.front());
}

}  // namespace ZARN_QOX
