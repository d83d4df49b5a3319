/*
 * Carries values whose kind is known only at run time over into typed fields. Into compares the
 * value's kind with the Type of the field and answers false when they do not go together; Fits
 * runs the same code on scratch memory, so the two cannot disagree. References pass through
 * Fitting, which looks for the object or component that the field's class asks for.
 */
#include "engine/Value.h"

#include <cmath>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "engine/SceneFile.h"

namespace engine {

// The string constructor makes a Text, so the kind is corrected afterwards.
Value Value::Word(std::string word) {
  Value value(std::move(word));
  value.kind = Kind::Word;
  return value;
}

namespace {

// The object or component that a reference of this class can take from what was named.
Entity* Fitting(Entity* target, std::string_view wanted) {
  auto* object = dynamic_cast<Object*>(target);
  auto* component = dynamic_cast<Component*>(target);
  if (wanted == ClassName<Entity>()) return target;
  if (wanted == ClassName<Object>()) return object ? object : component ? &component->Owner() : nullptr;
  const Class* type = Class::Named(wanted);
  if (!type) return nullptr;
  if (component && component->GetClass().Is(*type)) return component;
  // A component of another class stands for its object: the first of the owner's components that
  // has the wanted class is taken.
  if (component) object = &component->Owner();
  if (object)
    for (const auto& found : object->Components())
      if (found->GetClass().Is(*type)) return found.get();
  return nullptr;
}

}  // namespace

bool Value::Into(void* field, const Type& type) const {
  const bool isNumber = kind == Kind::Number;
  // The end itself is excluded, so the casts below cannot overflow: for int, 2147483647 passes and
  // 2147483648 does not. 2.5 fails because of its fraction, and NaN because it equals nothing.
  const auto isWhole = [&](double end) { return isNumber && number == std::floor(number) && std::abs(number) < end; };
  switch (type.kind) {
    case engine::Kind::Flag:
      if (kind != Kind::Flag) return false;
      *static_cast<bool*>(field) = number != 0;
      return true;
    case engine::Kind::Whole:
      if (!isWhole(0x1p31)) return false;
      *static_cast<int*>(field) = static_cast<int>(number);
      return true;
    case engine::Kind::Long:
      if (!isWhole(0x1p63)) return false;
      *static_cast<long*>(field) = static_cast<long>(number);
      return true;
    case engine::Kind::Number:
      if (!isNumber) return false;
      *static_cast<float*>(field) = static_cast<float>(number);
      return true;
    case engine::Kind::Double:
      if (!isNumber) return false;
      *static_cast<double*>(field) = number;
      return true;
    case engine::Kind::Text:
      if (kind != Kind::Text && kind != Kind::Word) return false;
      *static_cast<std::string*>(field) = text;
      return true;
    case engine::Kind::Enumeration: {
      int value = isWhole(0x1p31) ? static_cast<int>(number) : 0;
      // A whole number is taken as it is, without a look at the listed values; words and texts
      // must be among the names.
      if (!isWhole(0x1p31) && !((kind == Kind::Word || kind == Kind::Text) && type.ValueOf(text, value))) return false;
      *static_cast<int*>(field) = value;
      return true;
    }
    case engine::Kind::Vector: {
      if (type.numbers == 4)
        return (kind == Kind::Word || kind == Kind::Text) && SceneFile::ReadColor(text, *static_cast<Color*>(field));
      if (kind != Kind::Vector) return false;
      const float parts[] = {vector.x, vector.y, vector.z};
      // A place carries three parts; a field of two numbers takes x and y and drops z.
      std::copy_n(parts, type.numbers, static_cast<float*>(field));
      return true;
    }
    case engine::Kind::Reference: {
      if (kind != Kind::Reference && kind != Kind::None) return false;
      Entity* fitting = target ? Fitting(target.Get(), type.name) : nullptr;
      // A value without a target empties the field, but a target with nothing of the wanted class
      // is refused and the field stays as it was.
      if (target && !fitting) return false;
      type.point(field, fitting);
      return true;
    }
    default:
      return false;
  }
}

bool Value::Fits(const Type& type) const {
  std::string text;
  Ref<Entity> reference;
  // Texts and references need a real object to be assigned to. For the other kinds four doubles
  // are room enough, as the largest is a Color of four floats.
  double room[4];
  void* field = type.kind == engine::Kind::Text        ? &text
                : type.kind == engine::Kind::Reference ? &reference
                                                       : static_cast<void*>(room);
  return Into(field, type);
}

std::string Value::Describe() const {
  switch (kind) {
    case Kind::None:
      return "nothing";
    case Kind::Flag:
      return number != 0 ? "true" : "false";
    case Kind::Number:
      return ToText(number);
    case Kind::Text:
      return "'" + text + "'";
    case Kind::Word:
      return text;
    case Kind::Vector:
      return "a place";
    case Kind::Reference:
      return target ? "an object" : "an empty reference";
  }
  return "";
}

}  // namespace engine
