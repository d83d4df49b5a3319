#pragma once
#include "engine/Series.h"

namespace engine {

// Lays its children out side by side, from the left.
class Row : public Series {
  float Vector2::*Along() const override { return &Vector2::x; }
};

}  // namespace engine
