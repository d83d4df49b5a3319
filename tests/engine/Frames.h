/*
 * Runs the loop for count frames, a tenth of a second each by default.
 */
#pragma once
#include "engine/Loop.h"

inline void Frames(int count, double seconds = 0.1) {
  for (int i = 0; i < count; ++i) engine::Loop::Frame(seconds);
}
