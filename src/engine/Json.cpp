/*
 * Parses JSON text into a tree of Json values, looks values up, converts them and writes them as
 * compact text. For Parse, the base class reads the text and calls Open, Key, Put and Close in its
 * order, and Add puts each value into the innermost open list or object. Writing walks the tree
 * recursively and sends names and texts through WriteQuoted.
 */
#include "engine/Json.h"

#include <unicode/utf8.h>

#include <algorithm>
#include <climits>
#include <cmath>

#include "engine/JsonText.h"
#include "engine/Numbers.h"

namespace engine {

namespace {

// Builds the tree while the text is read.
class Tree : public JsonText {
 public:
  Json root;

 private:
  // The pointer holds while the container is open: the parent gets its next item or member only
  // after Close, so its vector can't grow and move this one.
  void Open(bool isList) override { open.push_back(&Add(isList ? Json::MakeList() : Json::MakeMembers())); }
  void Key(std::string_view name) override {
    // The null value is a placeholder that Add overwrites when the member's value arrives.
    open.back()->members.emplace_back(name, Json());
    keys.push_back(Place());
  }
  void Put(const Plain& value) override {
    std::visit(
        [&](const auto& plain) {
          if constexpr (std::is_same_v<decltype(plain), const std::nullptr_t&>)
            Add(Json());
          else if constexpr (std::is_same_v<decltype(plain), const std::string_view&>)
            Add(Json(std::string(plain)));
          else
            Add(Json(plain));
        },
        value);
  }
  void Close() override {
    CheckKeys();
    // The names of the innermost object lie at the end of `keys`, behind those of the objects
    // around it. A list has no members, so nothing is cut off.
    keys.resize(keys.size() - open.back()->members.size());
    open.pop_back();
  }

  Json& Add(Json value) {
    if (open.empty()) return root = std::move(value);
    Json& around = *open.back();
    if (around.IsMembers()) return around.members.back().second = std::move(value);
    return around.items.emplace_back(std::move(value));
  }

  void CheckKeys() const {
    const auto& members = open.back()->members;
    std::vector<std::pair<std::string_view, const char*>> sorted;
    for (size_t i = 0; i < members.size(); ++i)
      sorted.emplace_back(members[i].first, keys[keys.size() - members.size() + i]);
    // Equal names become neighbours, ordered by their place in the text, so the error names the
    // line of the later one.
    std::sort(sorted.begin(), sorted.end());
    for (size_t i = 1; i < sorted.size(); ++i)
      if (sorted[i].first == sorted[i - 1].first)
        Fail(sorted[i].second, "\"" + std::string(sorted[i].first) + "\" stands twice in one object");
  }

  std::vector<Json*> open;        // the objects and lists around the current place
  std::vector<const char*> keys;  // where the members of all open objects are named
};

}  // namespace

Json Json::Parse(std::string_view text) {
  Tree tree;
  tree.Read(text);
  return std::move(tree.root);
}

int Json::Whole(int otherwise) const {
  const long exact = Long(LONG_MAX);
  return exact >= INT_MIN && exact <= INT_MAX ? static_cast<int>(exact) : otherwise;
}

long Json::Long(long otherwise) const {
  if (whole) return exact;
  // NaN fails the comparison with its floor, and infinity fails the bound. The bound comes before
  // the cast because casting a double that is out of range is undefined.
  const bool fits = IsNumber() && number == std::floor(number) && std::abs(number) < 0x1p63;
  return fits ? static_cast<long>(number) : otherwise;
}

const Json& Json::operator[](std::string_view key) const {
  // Static, so that the reference outlives the call. Lookups can be chained: when "a" is missing,
  // json["a"]["b"] searches this empty value and returns it again.
  static const Json none;
  for (const auto& [name, value] : members)
    if (name == key) return value;
  return none;
}

Json* Json::Find(std::string_view key) {
  for (auto& [name, value] : members)
    if (name == key) return &value;
  return nullptr;
}

void Json::Set(std::string_view key, Json value) {
  // A null value becomes an object, so a default Json can be filled right away.
  if (kind == Kind::None) kind = Kind::Members;
  if (Json* found = Find(key))
    *found = std::move(value);
  else
    members.emplace_back(key, std::move(value));
}

namespace {

void Write(std::string& out, const Json& json) {
  switch (json.GetKind()) {
    case Json::Kind::None:
      out += "null";
      break;
    case Json::Kind::Flag:
      out += json.Flag() ? "true" : "false";
      break;
    case Json::Kind::Number:
      // The two defaults differ, so equal answers prove that the number fits a long: 3.0 answers 3
      // twice and is written as a whole number, 1.5 answers 0 and 1. Infinity and NaN have no form
      // in JSON and become null.
      if (json.Long(0) == json.Long(1))
        out += ToText(json.Long());
      else
        out += std::isfinite(json.Number()) ? ToText(json.Number()) : "null";
      break;
    case Json::Kind::Text:
      WriteQuoted(out, json.Text());
      break;
    case Json::Kind::List: {
      out += '[';
      for (const Json& item : json.items) {
        if (&item != json.items.data()) out += ',';
        Write(out, item);
      }
      out += ']';
      break;
    }
    case Json::Kind::Members: {
      out += '{';
      for (const auto& member : json.members) {
        if (&member != json.members.data()) out += ',';
        WriteQuoted(out, member.first);
        out += ':';
        Write(out, member.second);
      }
      out += '}';
      break;
    }
  }
}

// How many bytes the UTF-8 letter at the start takes, or 0 when there is none.
size_t LetterLength(std::string_view text) {
  // The limit also keeps the size of a long text within int32_t.
  const int32_t most = static_cast<int32_t>(std::min<size_t>(text.size(), U8_MAX_LENGTH));
  int32_t length = 0;
  UChar32 letter;
  U8_NEXT(text.data(), length, most, letter);
  return letter < 0 ? 0 : static_cast<size_t>(length);
}

}  // namespace

std::string Json::Write() const {
  std::string out;
  // Qualified, because inside the class the member Write hides the free function.
  engine::Write(out, *this);
  return out;
}

void WriteQuoted(std::string& out, std::string_view text) {
  out += '"';
  while (!text.empty()) {
    // Nearly all of a save is plain letters: they are taken in one go.
    const auto isPlain = [](unsigned char c) { return c >= 0x20 && c < 0x80 && c != '"' && c != '\\'; };
    size_t plain = 0;
    while (plain < text.size() && isPlain(text[plain])) ++plain;
    out += text.substr(0, plain);
    text.remove_prefix(plain);
    if (text.empty()) break;

    const unsigned char letter = text[0];
    size_t length = LetterLength(text);
    if (letter == '"' || letter == '\\') {
      (out += '\\') += text[0];
    } else if (letter == '\n') {
      out += "\\n";
    } else if (letter < 0x20) {
      constexpr const char* digits = "0123456789abcdef";
      ((out += "\\u00") += digits[letter >> 4]) += digits[letter & 15];
    } else if (length == 0) {
      out += "\xEF\xBF\xBD";
      // Just one byte is skipped, so that a valid letter right behind a broken one is still found.
      length = 1;
    } else {
      out += text.substr(0, length);
    }
    text.remove_prefix(length);
  }
  out += '"';
}

}  // namespace engine
