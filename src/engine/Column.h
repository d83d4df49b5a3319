#pragma once
#include "engine/Series.h"

namespace engine {

// Lays its children out below each other, from the top.
class Column : public Series {
  float Vector2::*Along() const override { return &Vector2::y; }
};

}  // namespace engine
