#pragma once
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

// Free JSON, read whole: scene files, settings and answers whose shape is not a record's. Members keep their order;
// asking for something that is missing or of another kind answers the given default.
class Json {
 public:
  enum class Kind { None, Flag, Number, Text, List, Members };

  // Comments are allowed; equal keys in one object and more than a hundred levels are errors. Throws std::runtime_error
  // with line and reason.
  static Json Parse(std::string_view text);

  Json() = default;
  Json(bool flag) : kind(Kind::Flag), number(flag) {}
  Json(int number) : Json(static_cast<long>(number)) {}
  Json(long number) : kind(Kind::Number), whole(true), number(static_cast<double>(number)), exact(number) {}
  Json(double number) : kind(Kind::Number), number(number) {}
  Json(std::string text) : kind(Kind::Text), text(std::move(text)) {}
  Json(const char* text) : Json(std::string(text)) {}

  Kind GetKind() const { return kind; }
  bool IsNone() const { return kind == Kind::None; }
  bool IsText() const { return kind == Kind::Text; }
  bool IsNumber() const { return kind == Kind::Number; }
  bool IsWhole() const { return kind == Kind::Number && whole; }  // the text has neither fraction nor exponent
  bool IsFlag() const { return kind == Kind::Flag; }
  bool IsList() const { return kind == Kind::List; }
  bool IsMembers() const { return kind == Kind::Members; }

  bool Flag(bool otherwise = false) const { return IsFlag() ? number != 0 : otherwise; }
  double Number(double otherwise = 0) const { return IsNumber() ? number : otherwise; }
  // 3.0 is whole as well; 3.5 and what the type cannot hold are not.
  int Whole(int otherwise = 0) const;
  long Long(long otherwise = 0) const;
  const std::string& Text() const { return text; }
  std::string Text(std::string_view otherwise) const { return IsText() ? text : std::string(otherwise); }

  // Of a list: its items. Of an object: its members in order.
  std::vector<Json> items;
  std::vector<std::pair<std::string, Json>> members;
  const Json& operator[](std::string_view key) const;  // a value of kind None when the key is missing
  Json* Find(std::string_view key);
  void Set(std::string_view key, Json value);

  // The file that it was read from, for messages about it; null when nobody has said so.
  const std::string* file = nullptr;

  static Json MakeList() { return Json(Kind::List); }
  static Json MakeMembers() { return Json(Kind::Members); }
  std::string Write() const;  // compact

 private:
  explicit Json(Kind kind) : kind(kind) {}
  Kind kind = Kind::None;
  bool whole = false;
  double number = 0;
  long exact = 0;  // the value of a whole number: a double can't hold all of them
  std::string text;
};

// Appends a text in quotes. Bytes that are no UTF-8 become a question mark in a diamond, so that a text cut inside a
// letter never makes a file unreadable.
void WriteQuoted(std::string& out, std::string_view text);

}  // namespace engine
