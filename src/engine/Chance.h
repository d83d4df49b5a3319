#pragma once
#include "engine/List.h"

// The only source of random numbers in the game; tests set its seed.
namespace engine::Chance {

void Start(unsigned seed);
int Below(int low, int high);          // low ≤ result < high; low when high is not above it
float Between(float low, float high);  // both ends possible

template <class T>
T& OneOf(List<T>& list) {
  return list[Below(0, list.Count())];
}
template <class T>
void Shuffle(List<T>& list) {
  for (int i = list.Count() - 1; i > 0; --i) std::swap(list[i], list[Below(0, i + 1)]);
}

}  // namespace engine::Chance
