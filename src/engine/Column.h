#pragma once
#include "engine/Series.h"

namespace engine {

// Its children lie below each other, from the top.
class Column : public Series {
  float Vector2::*Along() const override { return &Vector2::y; }
};

}  // namespace engine
