#pragma once
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <optional>

#include "engine/Routine.h"

namespace engine {

// A routine without an object, for chains of service calls that must reach their end. It starts at once, goes on in
// later frames of the main thread, may give a result, and hands an error to whoever awaits it, otherwise to the log.
// Its code holds Refs, never `this`. Routines and other tasks await it; it awaits waits, tasks and whatever has
// IsDone().
template <class Result = void>
class Task;

}  // namespace engine
