/*
 * Counts the living holds, so that time and sounds are released only when the count is back at
 * zero.
 */
#include "engine/Hold.h"

#include "engine/Sound.h"
#include "engine/Time.h"

namespace engine {

namespace {

int holds = 0;

void Count(int more) {
  holds += more;
  Time::SetHeld(holds > 0);
  Sounds::SetHeld(holds > 0);
}

}  // namespace

Hold::Hold() { Count(1); }
Hold::~Hold() { Count(-1); }

}  // namespace engine
