#include "engine/Json.h"

#include <algorithm>
#include <climits>
#include <cmath>
#include <cstring>
#include <nlohmann/json.hpp>
#include <stdexcept>

#include "engine/Numbers.h"

namespace engine {

namespace {

// Walks the text and lets the reader know how far it has come.
struct Place {
  using iterator_category = std::input_iterator_tag;
  using value_type = char;
  using difference_type = ptrdiff_t;
  using pointer = const char*;
  using reference = const char&;
  const char* at;
  const char** reached;
  const char& operator*() const { return *at; }
  Place& operator++() {
    *reached = ++at;
    return *this;
  }
  friend bool operator==(const Place& a, const Place& b) { return a.at == b.at; }
};

}  // namespace

// Builds the tree while the library reads the text.
class JsonReader : public nlohmann::json_sax<nlohmann::json> {
 public:
  explicit JsonReader(std::string_view text) : text(text) {}

  Json Read() {
    nlohmann::json::sax_parse(Place{text.data(), &reached}, Place{text.data() + text.size(), &reached}, this,
                              nlohmann::json::input_format_t::json, true, true);
    return std::move(root);
  }

  bool null() override { return Put(Json()); }
  bool boolean(bool flag) override { return Put(Json(flag)); }
  bool number_integer(number_integer_t number) override { return Put(Json(number)); }
  bool number_unsigned(number_unsigned_t number) override {
    return Put(number <= LONG_MAX ? Json(static_cast<long>(number)) : Json(static_cast<double>(number)));
  }
  bool number_float(number_float_t number, const string_t&) override { return Put(Json(number)); }
  bool string(string_t& value) override { return Put(Json(std::move(value))); }
  bool binary(binary_t&) override { return false; }

  bool start_object(size_t) override { return Open(Json::MakeMembers()); }
  bool key(string_t& name) override {
    open.back()->members.emplace_back(std::move(name), Json());
    keys.push_back(reached);
    return true;
  }
  bool end_object() override {
    CheckKeys();
    keys.resize(keys.size() - open.back()->members.size());
    open.pop_back();
    return true;
  }
  bool start_array(size_t) override { return Open(Json::MakeList()); }
  bool end_array() override {
    open.pop_back();
    return true;
  }

  bool parse_error(size_t, const std::string&, const nlohmann::detail::exception& error) override {
    // "[…] parse error at line 3, column 5: syntax error while parsing value - …": the reason stands at the end
    std::string reason = error.what();
    for (const char* before : {"] ", " while parsing ", " - "})
      if (const size_t found = reason.find(before); found != reason.npos) reason.erase(0, found + strlen(before));
    // What was read last may be a part of a save, which no log shows.
    if (const size_t read = reason.find("; last read: '"); read != reason.npos)
      reason.erase(read, reason.rfind('\'') + 1 - read);
    Fail(reached, reason);
  }

 private:
  [[noreturn]] void Fail(const char* at, const std::string& reason) const {
    throw std::runtime_error("line " + std::to_string(1 + std::count(text.data(), at, '\n')) + ": " + reason);
  }

  Json& Add(Json value) {
    if (open.empty()) return root = std::move(value);
    Json& around = *open.back();
    if (around.IsMembers()) return around.members.back().second = std::move(value);
    return around.items.emplace_back(std::move(value));
  }
  bool Put(Json value) {
    Add(std::move(value));
    return true;
  }
  bool Open(Json value) {
    if (open.size() == 100) Fail(reached, "nested too deeply");
    open.push_back(&Add(std::move(value)));
    return true;
  }

  void CheckKeys() const {
    const auto& members = open.back()->members;
    std::vector<std::pair<std::string_view, const char*>> sorted;
    for (size_t i = 0; i < members.size(); ++i)
      sorted.emplace_back(members[i].first, keys[keys.size() - members.size() + i]);
    std::sort(sorted.begin(), sorted.end());
    for (size_t i = 1; i < sorted.size(); ++i)
      if (sorted[i].first == sorted[i - 1].first)
        Fail(sorted[i].second, "\"" + std::string(sorted[i].first) + "\" stands twice in one object");
  }

  std::string_view text;
  const char* reached = text.data();
  Json root;
  std::vector<Json*> open;        // the objects and lists around the current place
  std::vector<const char*> keys;  // where the members of all open objects are named
};

Json Json::Parse(std::string_view text) { return JsonReader(text).Read(); }

int Json::Whole(int otherwise) const {
  const long exact = Long(LONG_MAX);
  return exact >= INT_MIN && exact <= INT_MAX ? static_cast<int>(exact) : otherwise;
}

long Json::Long(long otherwise) const {
  if (whole) return exact;
  const bool fits = IsNumber() && number == std::floor(number) && std::abs(number) < 0x1p63;
  return fits ? static_cast<long>(number) : otherwise;
}

const Json& Json::operator[](std::string_view key) const {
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
      if (json.Long(0) == json.Long(1))
        out += std::to_string(json.Long());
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
  const auto byte = [&](size_t i) { return i < text.size() ? static_cast<unsigned char>(text[i]) : 0u; };
  const auto follows = [&](size_t i) { return (byte(i) & 0xC0) == 0x80; };
  const unsigned first = byte(0);
  if (first < 0x80) return 1;
  if (first >= 0xC2 && first < 0xE0) return follows(1) ? 2 : 0;
  if (first >= 0xE0 && first < 0xF0) {
    const bool tooLong = first == 0xE0 && byte(1) < 0xA0, surrogate = first == 0xED && byte(1) >= 0xA0;
    return follows(1) && follows(2) && !tooLong && !surrogate ? 3 : 0;
  }
  if (first >= 0xF0 && first < 0xF5) {
    const bool tooLong = first == 0xF0 && byte(1) < 0x90, tooLarge = first == 0xF4 && byte(1) >= 0x90;
    return follows(1) && follows(2) && follows(3) && !tooLong && !tooLarge ? 4 : 0;
  }
  return 0;
}

}  // namespace

std::string Json::Write() const {
  std::string out;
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
      length = 1;
    } else {
      out += text.substr(0, length);
    }
    text.remove_prefix(length);
  }
  out += '"';
}

}  // namespace engine
