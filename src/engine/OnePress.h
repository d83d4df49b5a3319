#pragma once
#include "engine/Component.h"

namespace engine {

// Marks where a double click would do too much: there it is one press, for the object and for all that lies in it.
class OnePress : public Component {};

}  // namespace engine
