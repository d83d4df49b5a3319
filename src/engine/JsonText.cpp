/*
 * Runs the SAX parser of nlohmann::json over a text and hands each piece to a JsonText. Read sets
 * the text and the place, then JsonPieces turns the library's callbacks into calls of Open, Key,
 * Put and Close. Errors in the text leave through Fail as exceptions, with the line of the place
 * that Letters last reached.
 */
#include "engine/JsonText.h"

#include <algorithm>
#include <climits>
#include <cstring>
#include <nlohmann/json.hpp>
#include <stdexcept>

#include "engine/Numbers.h"

namespace engine {

namespace {

// Walks the text and lets the reader know how far it has come.
struct Letters {
  using iterator_category = std::input_iterator_tag;
  using value_type = char;
  using difference_type = ptrdiff_t;
  using pointer = const char*;
  using reference = const char&;
  const char* at;
  // Points at the reader's own place, so that all copies of the iterator made by the library
  // report to the same spot.
  const char** reached;
  const char& operator*() const { return *at; }
  Letters& operator++() {
    *reached = ++at;
    return *this;
  }
  friend bool operator==(const Letters& a, const Letters& b) { return a.at == b.at; }
};

}  // namespace

// Hands on what the library finds.
class JsonPieces : public nlohmann::json_sax<nlohmann::json> {
 public:
  explicit JsonPieces(JsonText& reader) : reader(reader) {}

  void Read(std::string_view text) {
    const char*& place = reader.place;
    // The last two arguments demand that the text ends after the value and allow comments.
    nlohmann::json::sax_parse(Letters{text.data(), &place}, Letters{text.data() + text.size(), &place}, this,
                              nlohmann::json::input_format_t::json, true, true);
  }

  bool null() override { return Put(nullptr); }
  bool boolean(bool flag) override { return Put(flag); }
  bool number_integer(number_integer_t number) override { return Put(static_cast<long>(number)); }
  bool number_unsigned(number_unsigned_t number) override {
    // Above LONG_MAX a double keeps the size but perhaps not the last digits: 18446744073709551615
    // becomes 18446744073709551616.
    return number <= LONG_MAX ? Put(static_cast<long>(number)) : Put(static_cast<double>(number));
  }
  bool number_float(number_float_t number, const string_t&) override { return Put(number); }
  // The view is of the library's string, so a reader must copy what it wants to keep after Put.
  bool string(string_t& value) override { return Put(std::string_view(value)); }
  bool binary(binary_t&) override { return false; }

  bool start_object(size_t) override { return Open(false); }
  bool start_array(size_t) override { return Open(true); }
  bool end_object() override { return Close(); }
  bool end_array() override { return Close(); }
  bool key(string_t& name) override {
    reader.Key(name);
    return true;
  }

  bool parse_error(size_t, const std::string&, const nlohmann::detail::exception& error) override {
    // "[…] parse error at line 3, column 5: syntax error while parsing value - …": the reason stands at the end
    std::string reason = error.what();
    // Each step cuts through the first match: "syntax error while parsing value - invalid literal"
    // becomes "value - invalid literal", then "invalid literal".
    for (const char* before : {"] ", " while parsing ", " - "})
      if (const size_t found = reason.find(before); found != reason.npos) reason.erase(0, found + strlen(before));
    // What was read last may be a part of a save, which no log shows.
    if (const size_t read = reason.find("; last read: '"); read != reason.npos)
      reason.erase(read, reason.rfind('\'') + 1 - read);
    // Fail always throws, so no result is returned to the library.
    reader.Fail(reader.place, reason);
  }

 private:
  bool Put(const JsonText::Plain& value) {
    reader.Put(value);
    return true;
  }
  bool Open(bool isList) {
    // Checked before the reader hears of it, so level 101 never reaches Open.
    if (++levels > 100) reader.Fail(reader.place, "nested too deeply");
    reader.Open(isList);
    return true;
  }
  bool Close() {
    --levels;
    reader.Close();
    return true;
  }

  JsonText& reader;
  int levels = 0;
};

void JsonText::Read(std::string_view text) {
  this->text = text;
  // Set before parsing, so that Fail has a valid range to count in even when no letter has been
  // passed.
  place = text.data();
  JsonPieces(*this).Read(text);
}

void JsonText::Fail(const char* place, const std::string& reason) const {
  throw std::runtime_error("line " + ToText(1 + std::count(text.data(), place, '\n')) + ": " + reason);
}

}  // namespace engine
