#pragma once
#include <cstddef>
#include <string>
#include <string_view>
#include <variant>

namespace engine {

// A JSON text that is read piece by piece. A derived class makes of the pieces what it needs (a tree, a record), so
// that no copy of the whole text is built on the way.
class JsonText {
 public:
  virtual ~JsonText() = default;
  // Comments are allowed; more than a hundred levels are an error. Throws std::runtime_error with line and reason.
  void Read(std::string_view text);

  using Plain = std::variant<std::nullptr_t, bool, long, double, std::string_view>;  // null, true, 7, 1.5, "text"

 protected:
  virtual void Open(bool isList) = 0;           // a list or an object begins
  virtual void Key(std::string_view name) = 0;  // of the object's next value
  virtual void Put(const Plain& value) = 0;     // a whole number too large for long comes as double
  virtual void Close() = 0;                     // the innermost list or object ends

  const char* Place() const { return place; }  // in the text, just behind the piece that was read last
  [[noreturn]] void Fail(const char* place, const std::string& reason) const;

 private:
  friend class JsonPieces;
  std::string_view text;
  const char* place = nullptr;
};

}  // namespace engine
