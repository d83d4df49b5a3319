#pragma once
#include <algorithm>
#include <initializer_list>
#include <memory>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <vector>

#include "engine/Numbers.h"
#include "engine/Ref.h"

// A reference to a record that several places share: the open close-up, the chosen hint. It refers to none at first,
// and throws when it is used then. Two are equal when they refer to the same record. The record lives as long as any
// list or Shared holds it.
template <class T>
class Shared {
 public:
  Shared() = default;
  Shared(std::nullptr_t) {}
  explicit Shared(std::shared_ptr<T> record) : record(std::move(record)) {}
  template <class... Args>
  static Shared New(Args&&... args) {
    return Shared(std::make_shared<T>(std::forward<Args>(args)...));
  }

  T* Get() const { return record.get(); }
  T* operator->() const { return &**this; }
  T& operator*() const {
    if (!record) throw engine::EmptyReference(this, engine::ClassName<T>());
    return *record;
  }
  explicit operator bool() const { return record != nullptr; }
  bool IsOnlyHere() const { return record.use_count() == 1; }  // no list has it, and nobody else refers to it
  friend bool operator==(const Shared& a, const Shared& b) { return a.record == b.record; }
  friend bool operator==(const Shared& a, std::nullptr_t) { return !a.record; }
  friend bool operator==(const Shared& a, const T* b) { return a.record.get() == b; }

 private:
  template <class U>
  friend class List;
  std::shared_ptr<T> record;
};

namespace engine {
template <class T>
struct Cell {  // keeps a list of flags from becoming a list of bits
  T value{};
};
// Values lie in the list itself and may move when it grows; records never move, so that a Shared can point at them.
template <class T>
inline constexpr bool isValue = !std::is_class_v<T> || std::is_same_v<T, std::string>;
template <class T>
inline constexpr bool isValue<Ref<T>> = true;
template <class T>
inline constexpr bool isValue<Shared<T>> = true;
}  // namespace engine

// The only list in fields: [] throws outside its range, and a loop may append to the list that it walks.
template <class T>
class List {
  static constexpr bool values = engine::isValue<T>;
  using Slot = std::conditional_t<values, engine::Cell<T>, std::shared_ptr<T>>;

 public:
  List() = default;
  List(std::initializer_list<T> items) {
    for (const T& item : items) Add(item);
  }
  // A list with a declared length: a shorter one in a file is filled up to it with these values.
  static List Sized(int length, const T& fill = T()) {
    List list;
    for (int i = 0; i < length; ++i) list.Add(fill);
    list.sized = true;
    return list;
  }
  List(const List& other) : sized(other.sized) {
    slots.reserve(other.slots.size());
    for (const T& item : other) Add(item);
  }
  List(List&&) noexcept = default;
  List& operator=(const List& other) {
    List copy(other);
    return *this = std::move(copy);
  }
  List& operator=(List&&) noexcept = default;

  int Count() const { return static_cast<int>(slots.size()); }
  bool IsEmpty() const { return slots.empty(); }
  bool IsSized() const { return sized; }
  bool IsIndex(int index) const { return index >= 0 && index < Count(); }

  T& operator[](int index) { return Value(At(index)); }
  const T& operator[](int index) const { return Value(const_cast<List*>(this)->At(index)); }
  T& First() { return (*this)[0]; }
  T& Last() { return (*this)[Count() - 1]; }

  T& Add(T item) {
    if constexpr (values)
      return slots.emplace_back(Slot{std::move(item)}).value;
    else
      return *slots.emplace_back(std::make_shared<T>(std::move(item)));
  }
  void AddAll(const List& other) {
    for (int i = 0, count = other.Count(); i < count; ++i) Add(other[i]);
  }
  T& Insert(int index, T item) {
    if (index < 0 || index > Count()) throw OutOfRange(index);
    Add(std::move(item));
    std::rotate(slots.begin() + index, slots.end() - 1, slots.end());
    return (*this)[index];
  }
  void RemoveAt(int index) {
    At(index);
    slots.erase(slots.begin() + index);
  }
  void Clear() { slots.clear(); }

  // The first equal value.
  int IndexOf(const T& item) const {
    for (int i = 0; i < Count(); ++i)
      if ((*this)[i] == item) return i;
    return -1;
  }
  bool Has(const T& item) const { return IndexOf(item) >= 0; }
  bool AddOnce(const T& item) {
    if (Has(item)) return false;
    Add(item);
    return true;
  }
  bool Remove(const T& item) {
    const int index = IndexOf(item);
    if (index >= 0) RemoveAt(index);
    return index >= 0;
  }

  // The place of the first item for which the rule holds, or -1.
  template <class Rule>
  int IndexWhere(Rule rule) const {
    for (int i = 0; i < Count(); ++i)
      if (rule((*this)[i])) return i;
    return -1;
  }

  // Records only: the record itself, not a copy.
  Shared<T> Share(int index) const
    requires(!values)
  {
    return Shared<T>(const_cast<List*>(this)->At(index));
  }
  template <class Rule>
  Shared<T> Find(Rule rule) const
    requires(!values)
  {
    const int index = IndexWhere(rule);
    return index < 0 ? Shared<T>() : Share(index);
  }
  Shared<T> Add(const Shared<T>& record)
    requires(!values)
  {
    *record;  // throws when it is none
    slots.push_back(record.record);
    return record;
  }
  int IndexOf(const Shared<T>& record) const
    requires(!values)
  {
    for (int i = 0; i < Count(); ++i)
      if (slots[i].get() == record.Get()) return i;
    return -1;
  }

  struct End {};
  template <class L, class Item>
  struct Iterator {
    L* list;
    int index;
    Item& operator*() const { return (*list)[index]; }
    void operator++() { ++index; }
    bool operator!=(End) const { return index < list->Count(); }
  };
  Iterator<List, T> begin() { return {this, 0}; }
  Iterator<const List, const T> begin() const { return {this, 0}; }
  End end() const { return {}; }

  friend bool operator==(const List& a, const List& b)
    requires std::equality_comparable<T>
  {
    if (a.Count() != b.Count()) return false;
    for (int i = 0; i < a.Count(); ++i)
      if (!(a[i] == b[i])) return false;
    return true;
  }

 private:
  static std::out_of_range OutOfRange(int index) {
    return std::out_of_range("no item " + engine::ToText(index) + " in the list");
  }
  Slot& At(int index) {
    if (!IsIndex(index)) throw OutOfRange(index);
    return slots[index];
  }
  static T& Value(Slot& slot) {
    if constexpr (values)
      return slot.value;
    else
      return *slot;
  }

  std::vector<Slot> slots;
  bool sized = false;
};
