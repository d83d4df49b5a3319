/*
 * Writes recipes into a folder of its own, has the generator turn them into WAV files and measures
 * the samples. Make() also checks that the exit code fits the answer: 0 when nothing is said,
 * otherwise 1. Samples() then reads one sound by its name, so Make() has to come first.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <cstring>
#include <fstream>
#include <iterator>
#include <string>
#include <vector>

#include "tests/OwnFolder.h"
#include "tests/Tool.h"

// The sound generator, called as the build calls it.

namespace {

// Answers what the generator says; empty when it is content.
std::string Make(const std::string& recipes) {
  WriteFile("in/room.txt", recipes);
  const std::string folder = OwnFolder();
  const Told told = RunTool("make-sounds", folder + "/in " + folder + "/out 2>&1");
  EXPECT_EQ(told.exitCode, told.text.empty() ? 0 : 1) << told.text;
  return told.text;
}

// Skips the 44 bytes of the WAV header and takes the rest as samples of 16 bits. A missing or
// shorter file gives an empty list, which is why the tests look at the size before they use
// front() or an element.
std::vector<int16_t> Samples(const std::string& name) {
  std::ifstream file(OwnFolder() / "out" / (name + ".wav"), std::ios::binary);
  std::string bytes(std::istreambuf_iterator<char>(file), {});
  if (bytes.size() < 44) return {};
  std::vector<int16_t> samples((bytes.size() - 44) / 2);
  std::memcpy(samples.data(), bytes.data() + 44, samples.size() * 2);
  return samples;
}

}  // namespace

TEST(MakeSounds, LoopsCloseWithoutAClick) {
  // Note and echo ring on beyond the end.
  ASSERT_EQ(Make("hum loop 0.5 room 0.5\n  sine 150 at 0.3 hold 0.3 fade 0.4\n"), "");
  std::vector<int16_t> samples = Samples("hum");
  // Half a second at 44100 samples per second.
  ASSERT_EQ(samples.size(), 22050u);
  int most = 0;
  // The step from the last sample back to the first may be no larger than the largest step within
  // the sound.
  for (size_t i = 1; i < samples.size(); ++i) most = std::max(most, std::abs(samples[i] - samples[i - 1]));
  EXPECT_LE(std::abs(samples.front() - samples.back()), most);
  // The note starts at 0.3 s and lasts 0.3 + 0.4 s, so it ends at 1.0 s, twice the loop's length.
  // What rings on must be mixed into the beginning.
  EXPECT_GT(*std::max_element(samples.begin(), samples.begin() + 2000), 1000)
      << "the end is not heard in the beginning";
}

TEST(MakeSounds, StaysInTuneAndBelowTheLimit) {
  ASSERT_EQ(Make("string level 0\n  pluck A4 fade 2\nbar level 0\n  wood A4 fade 2\n"), "");
  for (const char* name : {"string", "bar"}) {
    std::vector<int16_t> samples = Samples(name);
    ASSERT_GT(samples.size(), 30000u) << name;
    EXPECT_LT(*std::max_element(samples.begin(), samples.end()), 29000) << name;
    // Counts the periods of half a second, once the overtones are gone.
    int periods = 0;
    // Counts each rise through zero. A4 has 440 periods a second, so 220 in 22050 samples. The
    // last index is 29049, within the 30000 samples asked for above.
    for (size_t i = 7000; i < 7000 + 22050; ++i) periods += samples[i - 1] < 0 && samples[i] >= 0;
    EXPECT_NEAR(periods, 220, 1) << name;
  }
}

// A phone hardly plays what lies below 250 Hz: what lies there must be louder to be heard as loud.
TEST(MakeSounds, LowSoundsAreMadeLouder) {
  ASSERT_EQ(Make("thump level -30\n  sine 100 hold 0.3\ntick level -30\n  sine 1000 hold 0.3\n"), "");
  const std::vector<int16_t> thump = Samples("thump"), tick = Samples("tick");
  ASSERT_FALSE(thump.empty() || tick.empty());
  // Both have the same level, so the factor of 4 comes from their pitch alone.
  EXPECT_GT(*std::ranges::max_element(thump), 4 * *std::ranges::max_element(tick));
}

TEST(MakeSounds, NamesTheLineOfAMistake) {
  struct {
    const char *recipes, *line, *about;
  } cases[] = {
      {"  wood 400\n", "1", "name of its sound"},
      {"tick\n  wod 400\n", "2", "wod"},
      {"tick\n  wood\n", "2", "pitch"},
      {"tick\n  wood H4\n", "2", "H4"},
      {"tick\n  wood C44\n", "2", "C44"},
      {"tick\n  wood 400 fade\n", "2", "fade"},
      {"tick\n  wood 400 fade 1x\n", "2", "1x"},
      {"tick\n  wood 400 fade -1\n", "2", "fade -1"},
      {"tick\n  wood 400 volume nan\n", "2", "nan"},
      {"tick\n  voice 200\n", "2", "words"},
      {"tick\n  voice 200 \"x\"\n", "2", "x"},
      {"tick lop 3\n  wood 400\n", "1", "lop"},
      {"../tick\n  wood 400\n", "1", "../tick"},
      {"# only a name\ntick\n", "2", "no layers"},
      {"tick\n  wood 400\n\ntick\n  wood 500\n", "4", "two sounds"},
      {"tick\n  wood 400 times 500 every 10\n", "1", "minute"},
      {"air loop 12\n  noise band 400 rise 3 hold 4 fade 5\n", "1", "falls silent after 0 s"},
      {"a-music loop 24\n  pluck A4 C5 beat 9 fade 9\n", "1", "38 s"},
      {"a loop 8\n  saw C4 F4 beat 4\n  triangle - - F#5 . beat 2\n", "1", "rub against each other after 4 s"},
      {"a loop 8\n  sine C4 F4 beat 4 wobble 0.2\n", "2", "out of tune"},
  };
  for (const auto& [recipes, line, about] : cases) {
    std::string said = Make(recipes);
    EXPECT_NE(said.find("room.txt:" + std::string(line) + ": "), std::string::npos) << recipes << said;
    EXPECT_NE(said.find(about), std::string::npos) << recipes << said;
  }
}
