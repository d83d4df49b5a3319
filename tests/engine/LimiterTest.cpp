#include "engine/Limiter.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <vector>

// What comes out for a tone on the left and half of it on the right.
static std::vector<int16_t> Play(const std::vector<float>& loudness) {
  engine::Limiter limiter(2);
  std::vector<int16_t> all;
  for (float part : loudness) {
    std::vector<int16_t> samples(8820);
    for (size_t i = 0; i < samples.size(); ++i)
      samples[i] = static_cast<int16_t>(32767 * part * std::sin(0.05 * static_cast<double>(i / 2)) / (i % 2 ? 2 : 1));
    limiter.Apply(samples.data(), samples.size());
    all.insert(all.end(), samples.begin(), samples.end());
  }
  return all;
}

TEST(Limiter, MakesSoftSoundsLouderAndCutsNothingOffLoudOnes) {
  const std::vector<int16_t> out = Play({0.2f, 0.95f, 0.2f, 0.2f, 0.2f});
  const auto peak = [&out](size_t part) {
    return *std::max_element(out.begin() + 8820 * part + 4410, out.begin() + 8820 * (part + 1));
  };
  EXPECT_NEAR(peak(0), 0.4 * 32767, 100);
  EXPECT_NEAR(peak(4), 0.4 * 32767, 200) << "it doesn't come back";
  EXPECT_NEAR(peak(1), 32000, 400);
  // The tops stay round: where a tone is cut off, samples in a row are the same.
  int flat = 0;
  for (size_t i = 2; i < out.size(); i += 2) flat += std::abs(out[i]) > 31000 && out[i] == out[i - 2];
  EXPECT_LT(flat, 20);
  for (size_t i = 0; i < out.size(); i += 2) ASSERT_NEAR(out[i], 2 * out[i + 1], 4) << "the sides are mixed up";
}
