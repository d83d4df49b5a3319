#include "engine/Record.h"

#include <algorithm>
#include <charconv>
#include <climits>
#include <cmath>
#include <cstring>

#include "engine/Json.h"
#include "engine/JsonText.h"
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

bool ReadDouble(const JsonText::Plain& value, double& number) {
  if (const auto* whole = std::get_if<long>(&value)) return number = static_cast<double>(*whole), true;
  const auto* read = std::get_if<double>(&value);
  return read && (number = *read, true);
}
// 3.0 is whole as well.
bool ReadLong(const JsonText::Plain& value, long& number) {
  if (const auto* whole = std::get_if<long>(&value)) return number = *whole, true;
  const auto* read = std::get_if<double>(&value);
  return read && *read == std::floor(*read) && std::abs(*read) < 0x1p63 && (number = static_cast<long>(*read), true);
}

// False when the value is of another kind; the field then keeps what it has.
bool SetValue(void* field, const Type& type, const JsonText::Plain& value) {
  if (std::holds_alternative<std::nullptr_t>(value)) return true;  // as if it were missing
  long whole;
  double number;
  switch (type.kind) {
    case Kind::Flag: {
      const auto* flag = std::get_if<bool>(&value);
      return flag && (*static_cast<bool*>(field) = *flag, true);
    }
    case Kind::Whole:
    case Kind::Enumeration:
      if (!ReadLong(value, whole) || whole < INT_MIN || whole > INT_MAX) return false;
      *static_cast<int*>(field) = static_cast<int>(whole);
      return true;
    case Kind::Long:
      return ReadLong(value, *static_cast<long*>(field));
    case Kind::Number:
      if (!ReadDouble(value, number) || !std::isfinite(static_cast<float>(number))) return false;
      *static_cast<float*>(field) = static_cast<float>(number);
      return true;
    case Kind::Double:
      return ReadDouble(value, *static_cast<double*>(field));
    case Kind::Text: {
      const auto* text = std::get_if<std::string_view>(&value);
      return text && (*static_cast<std::string*>(field) = *text, true);
    }
    default:
      return false;
  }
}

// Fills a record while its text is read.
class Filler : public JsonText {
 public:
  Filler(void* record, const Type& type) : root{record, &type} {}

 private:
  struct Field {
    void* value = nullptr;
    const Type* type = nullptr;  // none: nothing in the record keeps this value
  };
  // A record, list or vector that is being read.
  struct Level : Field {
    int next = 0;                             // the item, or the place of the member that the file names next
    int declared = 0;                         // a list: how many items it had before
    const Type* element = nullptr;            // a list: what its items are
    const Member* member = nullptr;           // a record: the one that is read
    bool fits = true;                         // a record: whether all of that member did
    float numbers[4] = {NAN, NAN, NAN, NAN};  // a vector: what has come of it
  };

  void Open(bool isList) override {
    if (levels.empty()) {
      if (isList) Fail(Place(), "no JSON object");
      levels.push_back({root});
      return;
    }
    Field field = Next();
    if (field.type) field = Enter(field, isList);
    Level level{field};
    if (field.type && field.type->kind == Kind::List) {
      level.element = &field.type->element();
      level.declared = field.type->count(field.value);
    }
    levels.push_back(level);
  }

  // What lies in the field, or nothing when it takes no list or no object.
  Field Enter(const Field& field, bool isList) {
    switch (field.type->kind) {
      case Kind::List:
        // One with a declared length is read over its declared values, so that a shorter one in the file is filled up.
        if (isList && !field.type->sized(field.value)) field.type->clear(field.value);
        [[fallthrough]];
      case Kind::Vector:
        if (isList) return field;
        break;
      case Kind::Record:
        if (!isList) return field;
        break;
      case Kind::Shared:
        if (!isList) return {field.type->renew(field.value), &field.type->element()};
        break;
      default:
        break;
    }
    Refuse();
    return {};
  }

  void Key(std::string_view name) override {
    Level& record = levels.back();
    if (!record.type) return;
    Tell(record);
    // Files keep the order of the fields, so the next one is nearly always the one that is named.
    const std::vector<Member>& members = record.type->members();
    const int count = static_cast<int>(members.size());
    record.member = nullptr;
    for (int looked = 0; looked < count && !record.member; ++looked) {
      const Member& member = members[record.next++ % count];
      if (member.name == name) record.member = &member;
    }
    record.next %= std::max(count, 1);
    if (record.member && !IsKept(*record.member->type)) record.member = nullptr;
  }

  void Put(const Plain& value) override {
    if (levels.empty()) Fail(Place(), "no JSON object");
    const Field field = Next();
    if (field.type && !SetValue(field.value, *field.type, value)) Refuse();
  }

  void Close() override {
    Level& level = levels.back();
    if (level.type && level.type->kind == Kind::Record) Tell(level);
    const Level closed = level;
    levels.pop_back();
    if (!closed.type || closed.type->kind != Kind::Vector) return;
    const auto isNumber = [](float number) { return std::isfinite(number); };
    if (closed.next == closed.type->numbers && std::all_of(closed.numbers, closed.numbers + closed.next, isNumber))
      std::copy_n(closed.numbers, closed.next, static_cast<float*>(closed.value));
    else
      Refuse();
  }

  // Where the next value belongs.
  Field Next() {
    Level& around = levels.back();
    if (!around.type) return {};
    const int index = around.next;
    switch (around.type->kind) {
      case Kind::List:
        ++around.next;
        return {index < around.declared ? around.type->at(around.value, index) : around.type->add(around.value),
                around.element};
      case Kind::Vector:
        ++around.next;
        return {&around.numbers[std::min(index, 3)], &TypeOf<float>()};
      default:
        if (!around.member) return {};
        return {around.member->In(around.value), around.member->type};
    }
  }

  // A value of the wrong kind counts as missing; the log names the member in which it lies.
  void Refuse() {
    for (auto level = levels.rbegin(); level != levels.rend(); ++level) {
      level->fits = false;
      if (level->type->kind != Kind::List) return;
    }
  }
  void Tell(Level& record) {
    if (!record.fits)
      Log::Warning(std::string(record.type->name) + "." + record.member->name + " holds a value of the wrong kind");
    record.fits = true;
  }

  const Field root;
  std::vector<Level> levels;
};

}  // namespace

bool ReadRecord(std::string_view text, void* record, const Type& type) {
  try {
    Filler(record, type).Read(text);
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
