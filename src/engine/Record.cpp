#include "engine/Record.h"

#include <charconv>
#include <climits>
#include <cmath>
#include <cstring>

#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "engine/SceneEvent.h"

namespace engine {

namespace {

// What points into a scene means nothing in a file.
bool IsKept(const Type& type) {
  if (type.kind == Kind::List) return IsKept(type.element());
  return type.kind != Kind::Reference && type.kind != Kind::SceneEvent;
}

// Writes the text of one record. It keeps its room from save to save: fresh memory for 150 KB costs more than the text.
class Writer {
 public:
  std::string_view Text() const { return {room.data(), at}; }

  void Put(char letter) {
    Need(1);
    *at++ = letter;
  }
  void Put(std::string_view text) {
    Need(text.size());
    memcpy(at, text.data(), text.size());
    at += text.size();
  }
  template <class T>
  void Number(T number) {
    if constexpr (std::is_integral_v<T>) {
      Need(24);
      at = std::to_chars(at, end, number).ptr;
    } else {
      // JSON has no word for what is no number: the field keeps its default when it is read.
      Put(std::isfinite(number) ? ToText(number) : "null");
    }
  }
  void Quoted(std::string_view text) {
    std::string quoted;
    WriteQuoted(quoted, text);
    Put(quoted);
  }

  void Value(const void* value, const Type& type);
  void Record(const void* record, const Type& type);

 private:
  void Need(ptrdiff_t length) {
    if (end - at < length) Grow(length);
  }
  void Grow(size_t length) {
    const size_t used = at - room.data();
    room.resize(2 * (used + length));
    at = room.data() + used;
    end = room.data() + room.size();
  }
  void Reference(const Entity* target) {
    const auto* component = dynamic_cast<const Component*>(target);
    const auto* object = component ? &component->Owner() : dynamic_cast<const Object*>(target);
    if (object)
      Quoted(object->Path());
    else
      Put("null");
  }

  static thread_local std::string kept;
  std::string& room = kept;
  char* at = room.data();
  char* end = at + room.size();
};
thread_local std::string Writer::kept;

void Writer::Value(const void* value, const Type& type) {
  switch (type.kind) {
    case Kind::Flag:
      if (*static_cast<const bool*>(value))
        Put("true");
      else
        Put("false");
      break;
    case Kind::Whole:
    case Kind::Enumeration:
      Number(*static_cast<const int*>(value));
      break;
    case Kind::Long:
      Number(*static_cast<const long*>(value));
      break;
    case Kind::Number:
      Number(*static_cast<const float*>(value));
      break;
    case Kind::Double:
      Number(*static_cast<const double*>(value));
      break;
    case Kind::Text:
      Quoted(*static_cast<const std::string*>(value));
      break;
    case Kind::Vector:
      for (int i = 0; i < type.numbers; ++i) {
        Put(i == 0 ? '[' : ',');
        Number(static_cast<const float*>(value)[i]);
      }
      Put(']');
      break;
    case Kind::Record:
      Record(value, type);
      break;
    case Kind::List: {
      const Type& element = type.element();
      const int count = type.count(value);
      void* list = const_cast<void*>(value);
      Put('[');
      if (element.kind == Kind::Whole && count > 0) {
        // Most of a save are lists of some ten thousand numbers, which lie side by side.
        const int* numbers = static_cast<const int*>(type.at(list, 0));
        Need(12l * count);
        for (int i = 0; i < count; ++i) {
          if (i > 0) *at++ = ',';
          at = std::to_chars(at, end, numbers[i]).ptr;
        }
      } else {
        for (int i = 0; i < count; ++i) {
          if (i > 0) Put(',');
          Value(type.at(list, i), element);
        }
      }
      Put(']');
      break;
    }
    case Kind::Shared:
      if (const void* record = type.get(value))
        Record(record, type.element());
      else
        Put("null");
      break;
    case Kind::Reference:
      Reference(type.target(value));
      break;
    case Kind::SceneEvent: {
      const char* before = "";
      Put('[');
      for (const SceneCall& call : static_cast<const SceneEvent*>(value)->calls) {
        Put(std::exchange(before, ","));
        Quoted(call.text);
      }
      Put(']');
      break;
    }
  }
}

void Writer::Record(const void* record, const Type& type) {
  const char* before = "\"";
  Put('{');
  for (const Member& member : type.members()) {
    const void* field = member.In(record);
    if (!IsKept(*member.type) || (member.type->kind == Kind::Shared && !member.type->get(field))) continue;
    Put(std::exchange(before, ",\""));
    Put(member.name);
    Put("\":");
    Value(field, *member.type);
  }
  Put('}');
}

}  // namespace

void WriteValue(std::string& out, const void* value, const Type& type) {
  Writer writer;
  writer.Value(value, type);
  out += writer.Text();
}
void WriteRecord(std::string& out, const void* record, const Type& type) {
  Writer writer;
  writer.Record(record, type);
  out += writer.Text();
}

namespace {

void ReadMembers(const Json& json, void* record, const Type& type);

// False when the value is of another kind; the field then keeps what it has.
bool ReadValue(const Json& json, void* field, const Type& type) {
  if (json.IsNone()) return true;  // as if it were missing
  switch (type.kind) {
    case Kind::Flag:
      *static_cast<bool*>(field) = json.Flag(*static_cast<bool*>(field));
      return json.IsFlag();
    case Kind::Whole:
    case Kind::Enumeration: {
      const long number = json.Long(LONG_MAX);
      if (number < INT_MIN || number > INT_MAX) return false;
      *static_cast<int*>(field) = static_cast<int>(number);
      return true;
    }
    case Kind::Long:
      if (json.Long(0) != json.Long(1)) return false;
      *static_cast<long*>(field) = json.Long();
      return true;
    case Kind::Number: {
      const auto number = static_cast<float>(json.Number(NAN));
      if (!std::isfinite(number)) return false;
      *static_cast<float*>(field) = number;
      return true;
    }
    case Kind::Double:
      *static_cast<double*>(field) = json.Number(*static_cast<double*>(field));
      return json.IsNumber();
    case Kind::Text:
      if (!json.IsText()) return false;
      *static_cast<std::string*>(field) = json.Text();
      return true;
    case Kind::Vector: {
      if (!json.IsList() || static_cast<int>(json.items.size()) != type.numbers) return false;
      for (const Json& item : json.items)
        if (!item.IsNumber()) return false;
      for (int i = 0; i < type.numbers; ++i) static_cast<float*>(field)[i] = static_cast<float>(json.items[i].Number());
      return true;
    }
    case Kind::Record:
      if (!json.IsMembers()) return false;
      ReadMembers(json, field, type);
      return true;
    case Kind::List: {
      if (!json.IsList()) return false;
      // A list with a declared length is read over its declared values, so that a shorter one in the file is filled up.
      if (!type.sized(field)) type.clear(field);
      const Type& element = type.element();
      bool fits = true;
      for (int i = 0; i < static_cast<int>(json.items.size()); ++i) {
        void* item = i < type.count(field) ? type.at(field, i) : type.add(field);
        fits &= ReadValue(json.items[i], item, element);
      }
      return fits;
    }
    case Kind::Shared:
      if (!json.IsMembers()) return false;
      ReadMembers(json, type.renew(field), type.element());
      return true;
    case Kind::Reference:
    case Kind::SceneEvent:
      return true;
  }
  return false;
}

void ReadMembers(const Json& json, void* record, const Type& type) {
  // Files keep the order of the fields, so the next one is nearly always the one that is looked for.
  size_t next = 0;
  const size_t count = json.members.size();
  for (const Member& member : type.members()) {
    size_t looked = 0;
    while (looked < count && json.members[next % count].first != member.name) ++looked, ++next;
    if (looked == count) continue;
    const Json& value = json.members[next++ % count].second;
    if (IsKept(*member.type) && !ReadValue(value, member.In(record), *member.type))
      Log::Warning(std::string(type.name) + "." + member.name + " holds a value of the wrong kind");
  }
}

}  // namespace

bool ReadRecord(std::string_view text, void* record, const Type& type) {
  try {
    const Json json = Json::Parse(text);
    if (!json.IsMembers()) throw std::runtime_error("no JSON object");
    ReadMembers(json, record, type);
    return true;
  } catch (const std::bad_alloc&) {
    throw;  // says nothing about the text
  } catch (const std::exception& error) {
    Log::Error(std::string(type.name) + " cannot be read: " + error.what());
    return false;
  }
}

bool SameRecord(const void* a, const void* b, const Type& type) {
  std::string first, second;
  WriteRecord(first, a, type);
  WriteRecord(second, b, type);
  return first == second;
}

}  // namespace engine
