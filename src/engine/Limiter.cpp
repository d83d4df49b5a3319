/*
 * Amplifies stereo samples and sends them through a ring of 64 waiting pairs, so that the volume
 * can sink before a peak comes out. The ring and the gains last between calls, so a stream may
 * come in blocks.
 */
#include "engine/Limiter.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

namespace engine {

void Limiter::Apply(int16_t* samples, size_t count) {
  constexpr float most = 32000, recovery = 0.0005f;  // a twentieth of a second
  for (size_t i = 0; i + 1 < count; i += 2) {
    const float peak = gain * static_cast<float>(std::max(std::abs(int{samples[i]}), std::abs(int{samples[i + 1]})));
    // An amplified peak of 64000 allows 0.5.
    heard[at] = peak > most ? most / peak : 1;
    // Falls at once to the lowest value in the ring, but rises by only 0.0005 of what is missing
    // to 1.
    now = std::min(now + recovery * (1 - now), *std::ranges::min_element(heard));
    // Swaps the oldest gain for the new one, which saves adding up all 64.
    sum += now - gains[at];
    gains[at] = now;
    const float volume = gain * static_cast<float>(sum / delay);
    for (size_t side = 0; side < 2; ++side) {
      int16_t& sample = samples[i + side];
      const float out = volume * static_cast<float>(waiting[2 * at + side]);
      waiting[2 * at + side] = sample;
      sample = static_cast<int16_t>(std::lround(std::clamp(out, -32767.0f, 32767.0f)));
    }
    at = (at + 1) % delay;
  }
}

}  // namespace engine
