#include "engine/Guard.h"

#include <stdexcept>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Object.h"

namespace engine {

Entity* Caller::current = nullptr;

namespace {

// The listed field of the component, or of a record in it, that holds this address.
std::string FieldAt(const void* address, void* record, const std::vector<Member>& members) {
  const auto within = [&](const void* from, size_t size) {
    return address >= from && address < static_cast<const char*>(from) + size;
  };
  for (const Member& member : members) {
    void* field = member.In(record);
    const Type& type = *member.type;
    if (within(field, sizeof(void*)) && type.kind != Kind::Record) return member.name;
    if (type.kind == Kind::Record) {
      if (std::string inner = FieldAt(address, field, type.members()); !inner.empty()) return member.name + "." + inner;
    } else if (type.kind == Kind::List) {
      for (int i = 0; i < type.count(field); ++i) {
        void* item = type.at(field, i);
        const std::string place = member.name + "[" + std::to_string(i) + "]";
        if (within(item, sizeof(void*)) && type.element().kind != Kind::Record) return place;
        if (type.element().kind == Kind::Record)
          if (std::string inner = FieldAt(address, item, type.element().members()); !inner.empty())
            return place + "." + inner;
      }
    }
  }
  return "";
}

}  // namespace

void LogCaughtError(Entity* at, std::string_view doing) {
  std::string where = std::string(doing);
  auto* component = dynamic_cast<Component*>(at);
  if (component) {
    const Class* type = Class::Of(*component);
    where = std::string(type ? type->name : "a component") + ", " + where + " at " + component->Owner().Path();
  } else if (auto* object = dynamic_cast<Object*>(at)) {
    where += " at " + object->Path();
  }
  try {
    throw;
  } catch (const EmptyReference& error) {
    std::string field;
    if (component && Class::Of(*component)) field = FieldAt(error.field, component, component->GetClass().Members());
    Log::Error(where + ": " +
               (field.empty() ? std::string(error.what()) : "field " + field + " is empty (" + error.type + ")"));
  } catch (const std::exception& error) {
    Log::Error(where + ": " + error.what());
  } catch (...) {
    Log::Error(where + ": unknown error");
  }
}

}  // namespace engine
