/*
 * Holds the register of component classes and answers questions about them by type or by name.
 * Registration objects fill it through AddClass while the program's static objects are being
 * constructed. Base classes, samples, members and operations are worked out when first asked for
 * and then kept, so such questions should wait until all classes are registered: an answer found
 * too early would stay. Members come from running a class's field list on a sample instance,
 * operations from the lists stored at registration.
 */
#include "engine/Class.h"

#include <cxxabi.h>

#include <algorithm>
#include <typeindex>
#include <unordered_map>

#include "engine/Object.h"

namespace engine {

namespace {

// The program holds each type's name once. To read it for each question would cost more than all the rest.
struct ByAddress {
  size_t operator()(std::type_index type) const { return std::hash<const void*>()(type.name()); }
};

// Only byType owns the classes; the other containers point to them. The name maps are keyed by
// views, so the names' text must outlast the register.
struct Known {
  std::vector<Class*> all;
  std::unordered_map<std::type_index, std::unique_ptr<Class>, ByAddress> byType;
  std::unordered_map<const Class*, const Class*> bases;  // of those that were asked for
  std::unordered_map<std::string_view, Class*> byName;
  std::unordered_map<std::string_view, Class*> byShortName;  // none where several classes share it
};
Known& Register() {
  // Made on first use, because registrations in other source files may run before this file's own
  // static objects exist.
  static Known known;
  return known;
}

// The class that a class derives from (the first one), as the compiler's own type information tells.
const std::type_info* BaseType(const std::type_info& type) {
  // The first kind describes a single plain base, the second several or virtual ones. A type
  // without bases is neither, so null ends the walk upwards.
  if (const auto* single = dynamic_cast<const abi::__si_class_type_info*>(&type)) return single->__base_type;
  if (const auto* several = dynamic_cast<const abi::__vmi_class_type_info*>(&type))
    return several->__base_info[0].__base_type;
  return nullptr;
}

}  // namespace

void detail::AddClass(std::unique_ptr<Class> added) {
  Known& known = Register();
  Class* type = added.get();
  known.all.push_back(type);
  known.byName[type->name] = type;
  if (!type->onlyFullName) {
    const auto [place, isNew] = known.byShortName.try_emplace(Class::ShortName(type->name), type);
    // The null stays as a mark: after a::Door and b::Door, a third Door finds the entry taken too,
    // and the short name keeps leading to no class.
    if (!isNew) place->second = nullptr;
  }
  // Each type may be added only once: another entry would destroy the first, to which the other
  // containers still point.
  known.byType[*type->type] = std::move(added);
}

const Class* Class::Of(const std::type_info& type) {
  const auto found = Register().byType.find(type);
  return found == Register().byType.end() ? nullptr : found->second.get();
}
const Class* Class::Named(std::string_view name) {
  const Known& known = Register();
  if (const auto found = known.byName.find(name); found != known.byName.end()) return found->second;
  const auto found = known.byShortName.find(name);
  return found == known.byShortName.end() ? nullptr : found->second;
}
std::string_view Class::ShortName(std::string_view name) {
  const size_t colons = name.rfind("::");
  return colons == name.npos ? name : name.substr(colons + 2);
}
const std::vector<Class*>& Class::All() { return Register().all; }

const Class* Class::Base() const {
  // Null is stored first and kept if nothing is found, so a class without a registered base is
  // searched only once. Unregistered classes in between are skipped.
  const auto [place, isNew] = Register().bases.try_emplace(this);
  if (isNew)
    for (const std::type_info* above = BaseType(*type); above && !place->second; above = BaseType(*above))
      place->second = Of(*above);
  return place->second;
}

bool Class::Is(const Class& base) const {
  for (const Class* type = this; type; type = type->Base())
    if (type == &base) return true;
  return false;
}

Component* Class::Lasting() const {
  Component* first = kept && kept->how != Keep::Scene ? kept->instance() : nullptr;
  return first && !first->dying ? first : nullptr;
}

const Component& Class::Sample() const {
  if (!sample && make) sample = make();
  if (!sample) throw std::logic_error(std::string(name) + " is abstract");
  return *sample;
}

const std::vector<Member>& Class::Members() const {
  // An abstract class has no sample to read fields from, so its list stays empty; its fields
  // appear in the classes derived from it.
  if (!members.empty() || !make) return members;
  auto& component = const_cast<Component&>(Sample());
  std::vector<const Class*> line;
  for (const Class* type = this; type; type = type->Base()) line.insert(line.begin(), type);
  EmptyFields (*ofBase)() = nullptr;
  for (const Class* type : line) {
    // Each class speaks of its own fields alone.
    const EmptyFields mayBeEmpty = type->mayBeEmpty == ofBase ? EmptyFields() : type->mayBeEmpty();
    // A class without its own MayBeEmpty registers the inherited one, so an address equal to that
    // of the class above means it has nothing to add.
    ofBase = type->mayBeEmpty;
    if (!type->ownFields) continue;
    MemberList list(&component);
    type->ownFields(list, component);
    for (Member& member : list.members) {
      // A class that declares no fields inherits its base's list and would report them again.
      // Equal offsets reveal these repeats, and the entry from the base stays.
      if (std::any_of(members.begin(), members.end(), [&](const Member& m) { return m.offset == member.offset; }))
        continue;
      member.mayBeEmpty = mayBeEmpty(member.name);
      members.push_back(std::move(member));
    }
  }
  return members;
}

const Member* Class::FindMember(std::string_view field) const {
  for (const Member& member : Members())
    if (member.name == field) return &member;
  return nullptr;
}

const std::vector<const Operation*>& Class::Operations() const {
  // Starts at the class itself, so its operation wins over one of the same name in a base. The
  // pointers lead into ownOperations, which must not change after registration.
  if (operations.empty())
    for (const Class* type = this; type; type = type->Base())
      for (const Operation& operation : type->ownOperations)
        if (std::none_of(operations.begin(), operations.end(),
                         [&](const auto* o) { return o->name == operation.name; }))
          operations.push_back(&operation);
  return operations;
}

const Operation* Class::FindOperation(std::string_view wanted) const {
  for (const Operation* operation : Operations())
    if (operation->name == wanted) return operation;
  return nullptr;
}

const std::vector<Operation>& ObjectOperations() {
  // Object is no component and has no entry in the register, so its list is built here, once.
  static const std::vector<Operation> operations = [] {
    detail::OperationList<Object> list;
    Object::EachOperation(list);
    return std::move(list.operations);
  }();
  return operations;
}

const Operation* FindOperation(const Entity& target, std::string_view name) {
  // A component is asked only for its class's operations, without falling back on those of its
  // object.
  if (const auto* component = dynamic_cast<const Component*>(&target)) return component->GetClass().FindOperation(name);
  for (const Operation& operation : ObjectOperations())
    if (operation.name == name) return &operation;
  return nullptr;
}

}  // namespace engine
