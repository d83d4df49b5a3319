#pragma once
#include <array>
#include <cstddef>
#include <cstdint>

namespace engine {

// Makes all that plays together louder, and takes back what would then be cut off: it hears each peak some moments
// before the loudspeaker does, and goes down gently until it has passed.
class Limiter {
 public:
  explicit Limiter(float gain) : gain(gain) { heard.fill(1), gains.fill(1); }
  void Apply(int16_t* samples, size_t count);  // left and right in turn; they come back `delay` pairs later

 private:
  static constexpr size_t delay = 64;
  float gain;
  std::array<int16_t, 2 * delay> waiting{};
  std::array<float, delay> heard;  // what each waiting pair allows
  std::array<float, delay> gains;  // the last ones; their mean is heard
  double sum = delay;              // of these
  float now = 1;
  size_t at = 0;
};

}  // namespace engine
