#pragma once
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/Type.h"

namespace engine {

// A value whose kind is known only while running: an argument in a scene file, or what an event carries.
class Value {
 public:
  // A word stands without quotes in a scene file: the name of an enumeration value, or a path.
  enum class Kind { None, Flag, Number, Text, Word, Reference, Vector };

  Value() = default;
  Value(bool flag) : kind(Kind::Flag), number(flag) {}
  Value(int number) : kind(Kind::Number), number(number) {}
  Value(float number) : kind(Kind::Number), number(number) {}
  Value(double number) : kind(Kind::Number), number(number) {}
  Value(std::string text) : kind(Kind::Text), text(std::move(text)) {}
  Value(const char* text) : Value(std::string(text)) {}
  Value(Vector2 place) : kind(Kind::Vector), vector(place) {}
  Value(Vector3 place) : kind(Kind::Vector), vector(place) {}
  Value(Ref<Entity> target) : kind(Kind::Reference), target(std::move(target)) {}
  static Value Word(std::string word);

  bool IsNone() const { return kind == Kind::None; }

  // Writes the value into a field or argument of that type; false when the value does not fit the type.
  bool Into(void* field, const Type& type) const;
  bool Fits(const Type& type) const;
  template <class T>
  T As() const {
    T result{};
    if (!Into(&result, TypeOf<T>())) throw std::invalid_argument(Describe() + " is no " + std::string(ClassName<T>()));
    return result;
  }
  std::string Describe() const;  // for error texts

  Kind kind = Kind::None;
  double number = 0;
  std::string text;
  Vector3 vector;
  Ref<Entity> target;
};

using Arguments = std::vector<Value>;

}  // namespace engine
