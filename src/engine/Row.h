#pragma once
#include "engine/Series.h"

namespace engine {

// Its children lie side by side, from the left.
class Row : public Series {
  float Vector2::*Along() const override { return &Vector2::x; }
};

}  // namespace engine
