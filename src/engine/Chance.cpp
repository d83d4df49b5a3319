/*
 * Draws its numbers from one shared generator, seeded by the system on first use; after Start,
 * equal seeds and equal calls give equal results.
 */
#include "engine/Chance.h"

#include <random>

namespace engine::Chance {

namespace {

std::mt19937& Source() {
  static std::mt19937 source{std::random_device()()};
  return source;
}

}  // namespace

void Start(unsigned seed) { Source().seed(seed); }

// The distribution includes both its ends, hence high - 1.
int Below(int low, int high) { return high <= low ? low : std::uniform_int_distribution<int>(low, high - 1)(Source()); }

float Between(float low, float high) {
  const double part = Source()() / static_cast<double>(std::mt19937::max());
  return static_cast<float>(low + (static_cast<double>(high) - low) * part);
}

}  // namespace engine::Chance
