#pragma once
#include <initializer_list>
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/List.h"
#include "engine/Vector.h"

// An enumeration whose names are listed once, here: ENUM(Season, Spring, Summer = 5, Autumn). PLAIN_ENUM makes one
// whose values are used as numbers.
#define ENUM(Name, ...)                  \
  enum class Name : int { __VA_ARGS__ }; \
  [[maybe_unused]] inline std::string_view NamesOf(Name) { return #__VA_ARGS__; }
#define PLAIN_ENUM(Name, ...)      \
  enum Name : int { __VA_ARGS__ }; \
  [[maybe_unused]] inline std::string_view NamesOf(Name) { return #__VA_ARGS__; }

// Lists the fields that scene files fill and saves keep, in their order. A field that only matters while the game runs
// is left out.
#define FIELDS(...)                         \
  template <class V>                        \
  void EachField(V& visit) {                \
    visit.All(#__VA_ARGS__, {__VA_ARGS__}); \
  }

// Which references of FIELDS, of this class alone, a scene may leave empty: those that OPTIONAL names, or all but those
// that REQUIRED names.
#define OPTIONAL(...) \
  static constexpr engine::EmptyFields MayBeEmpty() { return {#__VA_ARGS__}; }
#define REQUIRED(...) \
  static constexpr engine::EmptyFields MayBeEmpty() { return {#__VA_ARGS__, true}; }

namespace engine {

class Object;
class SceneEvent;
struct Type;

bool IsListed(std::string_view names, std::string_view name);  // in "a, b, c"

// Answers whether a reference may stay empty.
struct EmptyFields {
  std::string_view names = {};
  bool others = false;  // not these, but all others
  bool operator()(std::string_view field) const { return IsListed(names, field) != others; }
};

// One field of a record or component: its name, its place in memory and its type.
struct Member {
  std::string name;
  ptrdiff_t offset;
  const Type* type;
  bool mayBeEmpty = false;  // a reference that a scene may leave out
  void* In(void* record) const { return static_cast<char*>(record) + offset; }
  const void* In(const void* record) const { return static_cast<const char*>(record) + offset; }
};

enum class Kind {
  Flag,
  Whole,
  Long,
  Number,
  Double,
  Text,
  Enumeration,
  Vector,
  Record,
  List,
  Shared,
  Reference,
  SceneEvent
};

// The type of a field, known at run time, so that scenes, saves, copies and tests can read and write any field. Each
// kind uses only the functions that belong to it.
struct Type {
  Kind kind;
  std::string_view name;                              // class of a record or reference, name of an enumeration
  std::string_view names = {};                        // enumeration: "Spring, Summer = 5, Autumn"
  int numbers = 0;                                    // vector: how many
  const Type& (*element)() = nullptr;                 // list, shared
  const std::vector<Member>& (*members)() = nullptr;  // record

  int (*count)(const void* list) = nullptr;
  void* (*at)(void* list, int index) = nullptr;
  void* (*add)(void* list) = nullptr;
  void (*clear)(void* list) = nullptr;
  bool (*sized)(const void* list) = nullptr;

  void* (*get)(const void* shared) = nullptr;                    // the record or null
  void* (*renew)(void* shared) = nullptr;                        // a new record
  void (*share)(void* shared, void* list, int index) = nullptr;  // the record of a list of the same element
  void (*same)(void* shared, const void* other) = nullptr;
  bool (*isOnlyHere)(const void* shared) = nullptr;

  Entity* (*target)(const void* reference) = nullptr;
  void (*point)(void* reference, Entity* target) = nullptr;

  // Compares and names enumeration values.
  std::string_view NameOf(int value) const;
  bool ValueOf(std::string_view name, int& value) const;
};

template <class T>
const Type& TypeOf();

// What FIELDS gives its visitor for each field.
struct FieldAddress {
  const void* address;
  const Type& (*type)();
  template <class T>
  FieldAddress(const T& field) : address(&field), type(&TypeOf<T>) {}
};

// The visitor that makes a Member of each field.
class MemberList {
 public:
  explicit MemberList(const void* record) : record(static_cast<const char*>(record)) {}
  void All(std::string_view names, std::initializer_list<FieldAddress> fields);
  std::vector<Member> members;

 private:
  const char* record;
};

template <class T>
const std::vector<Member>& MembersOf() {
  static const std::vector<Member> members = [] {
    auto sample = std::make_unique<T>();
    MemberList list(sample.get());
    sample->EachField(list);
    if constexpr (requires { T::MayBeEmpty(); })
      for (Member& member : list.members) member.mayBeEmpty = T::MayBeEmpty()(member.name);
    return std::move(list.members);
  }();
  return members;
}

namespace detail {

template <class T>
struct Describe {
  static Type Make() {
    if constexpr (std::is_enum_v<T>) {
      return {.kind = Kind::Enumeration, .name = ClassName<T>(), .names = NamesOf(T())};
    } else {
      static_assert(
          requires(T record, MemberList& list) { record.EachField(list); }, "a record needs FIELDS");
      return {.kind = Kind::Record, .name = ClassName<T>(), .members = &MembersOf<T>};
    }
  }
};
template <Kind kind, int numbers = 0>
struct Plain {
  static Type Make() { return {.kind = kind, .name = {}, .numbers = numbers}; }
};
template <>
struct Describe<bool> : Plain<Kind::Flag> {};
template <>
struct Describe<int> : Plain<Kind::Whole> {};
template <>
struct Describe<long> : Plain<Kind::Long> {};
template <>
struct Describe<float> : Plain<Kind::Number> {};
template <>
struct Describe<double> : Plain<Kind::Double> {};
template <>
struct Describe<std::string> : Plain<Kind::Text> {};
template <>
struct Describe<Vector2> : Plain<Kind::Vector, 2> {};
template <>
struct Describe<Vector3> : Plain<Kind::Vector, 3> {};
template <>
struct Describe<Color> : Plain<Kind::Vector, 4> {};
template <>
struct Describe<SceneEvent> : Plain<Kind::SceneEvent> {};

template <class T>
struct Describe<List<T>> {
  using L = List<T>;
  static Type Make() {
    return {.kind = Kind::List,
            .name = {},
            .element = &TypeOf<T>,
            .count = [](const void* list) { return static_cast<const L*>(list)->Count(); },
            .at = [](void* list, int index) -> void* { return &(*static_cast<L*>(list))[index]; },
            .add = [](void* list) -> void* { return &static_cast<L*>(list)->Add(T()); },
            .clear = [](void* list) { static_cast<L*>(list)->Clear(); },
            .sized = [](const void* list) { return static_cast<const L*>(list)->IsSized(); }};
  }
};

template <class T>
struct Describe<Shared<T>> {
  static Type Make() {
    return {.kind = Kind::Shared,
            .name = ClassName<T>(),
            .element = &TypeOf<T>,
            .get = [](const void* shared) -> void* { return static_cast<const Shared<T>*>(shared)->Get(); },
            .renew = [](void* shared) -> void* { return (*static_cast<Shared<T>*>(shared) = Shared<T>::New()).Get(); },
            .share = [](void* shared, void* list,
                        int index) { *static_cast<Shared<T>*>(shared) = static_cast<List<T>*>(list)->Share(index); },
            .same = [](void* shared,
                       const void* other) { *static_cast<Shared<T>*>(shared) = *static_cast<const Shared<T>*>(other); },
            .isOnlyHere = [](const void* shared) { return static_cast<const Shared<T>*>(shared)->IsOnlyHere(); }};
  }
};

template <class T>
struct Describe<Ref<T>> {
  static Type Make() {
    return {.kind = Kind::Reference,
            .name = ClassName<T>(),
            .target = [](const void* reference) { return static_cast<const Ref<T>*>(reference)->Target(); },
            .point = [](void* reference, Entity* target) { static_cast<Ref<T>*>(reference)->Point(target); }};
  }
};

}  // namespace detail

template <class T>
const Type& TypeOf() {
  static const Type type = detail::Describe<T>::Make();
  return type;
}

}  // namespace engine

using engine::Object;
using engine::SceneEvent;
