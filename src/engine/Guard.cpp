/*
 * Finds out where an exception came from and writes it to the log as one line. LogCaughtError
 * rethrows the current exception to tell its kinds apart, so it may run only inside a catch block,
 * as in Guarded.
 */
#include "engine/Guard.h"

#include <stdexcept>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Object.h"
#include "engine/Report.h"

namespace engine {

Entity* Caller::current = nullptr;

void LogCaughtError(Entity* at, std::string_view doing) {
  std::string where = std::string(doing);
  // For a null `at` both casts give null, and the line names just the operation.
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
    if (component && Class::Of(*component)) field = FieldAt(error.field, *component);
    Log::Error(where + ": " +
               (field.empty() ? std::string(error.what()) : "field " + field + " is empty (" + error.type + ")"));
  } catch (const std::exception& error) {
    Log::Error(where + ": " + error.what());
  } catch (...) {
    Log::Error(where + ": unknown error");
  }
}

}  // namespace engine
