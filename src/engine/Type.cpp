/*
 * Turns the name lists that macros write as text into enumeration values and record members.
 * NextName eats such a list from the front, so each lookup walks it anew and stops at the first
 * match.
 */
#include "engine/Type.h"

#include <charconv>

#include "engine/Numbers.h"

namespace engine {

namespace {

// Cuts the next name off a list as the preprocessor writes it: "a, b = 5, c".
std::string_view NextName(std::string_view& names) {
  const size_t comma = names.find(',');
  const std::string_view name = Trimmed(names.substr(0, comma));
  names = comma == names.npos ? std::string_view() : names.substr(comma + 1);
  return name;
}

// Calls use(name, value) until it answers true.
template <class Use>
bool EachEnumerator(std::string_view names, Use use) {
  for (int value = 0; !names.empty(); ++value) {
    std::string_view name = NextName(names);
    if (name.empty()) continue;
    if (const size_t equals = name.find('='); equals != name.npos) {
      const std::string_view number = Trimmed(name.substr(equals + 1));
      // The written number replaces the counter, which goes on from there: "Spring, Summer = 5,
      // Autumn" gives 0, 5 and 6.
      std::from_chars(number.data(), number.data() + number.size(), value);
      name = Trimmed(name.substr(0, equals));
    }
    if (use(name, value)) return true;
  }
  return false;
}

}  // namespace

std::string_view Type::NameOf(int value) const {
  std::string_view found;
  EachEnumerator(names, [&](std::string_view name, int v) { return v == value && (found = name, true); });
  return found;
}

bool Type::ValueOf(std::string_view name, int& value) const {
  return EachEnumerator(names, [&](std::string_view n, int v) { return n == name && (value = v, true); });
}

bool IsListed(std::string_view names, std::string_view name) {
  while (!names.empty())
    if (NextName(names) == name) return true;
  return false;
}

// Names and fields are paired by position, so both must come in the same order. Offsets are
// measured from the sample record and therefore hold for other objects of its class.
void MemberList::All(std::string_view names, std::initializer_list<FieldAddress> fields) {
  for (const FieldAddress& field : fields)
    members.push_back({std::string(NextName(names)), static_cast<const char*>(field.address) - record, &field.type()});
}

}  // namespace engine
