#pragma once
#include "engine/Object.h"

namespace engine {

// Of what lies below its widget only the part within the widget's rectangle is seen and touched.
class Clipping : public Component {};

}  // namespace engine
