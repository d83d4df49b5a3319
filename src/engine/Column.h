#pragma once
#include "engine/Series.h"

namespace engine {

// Lays its children out below each other, from the top.
class Column : public Series {
 public:
  FIELDS(lastOnTop)

 private:
  float Vector2::*Along() const override { return &Vector2::y; }
  bool BeginsWithLast() const override { return lastOnTop; }

  bool lastOnTop = false;  // for lists whose newest entry is added at the end and read first
};

}  // namespace engine
