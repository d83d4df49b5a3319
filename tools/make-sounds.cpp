// Makes the game's sounds: "make-sounds IN OUT" reads the recipes IN/*.txt and writes each sound as OUT/<name>.wav.
// assets/sounds/README.md explains how a recipe is written.
#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>
#include <cstdint>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <map>
#include <numbers>
#include <set>
#include <sstream>
#include <stdexcept>
#include <string>
#include <vector>

namespace {

// Durations are turned into sample counts by multiplying by this, and frequencies into steps per
// sample by dividing by it. The lengths of the echoes in Room and the small factors of the
// one-line filters are tied to it too, so another rate would change how they sound.
constexpr float rate = 44100;  // that of the game's sound device: loops are played back without resampling
constexpr float pi = std::numbers::pi_v<float>;
constexpr float longest = 60;  // seconds
// At 44100 samples a second this is about 0.7 ms. Mumble moves its mouth by a fixed part per
// block, so a longer block would also make the speech more sluggish.
constexpr int block = 32;      // samples between two looks at values that glide

using Samples = std::vector<float>;

// What is wrong with a recipe. MakeAll catches just this type to put the file and line in front;
// other exceptions pass through to main as they are.
struct Mistake : std::runtime_error {
  using runtime_error::runtime_error;
};

// The same numbers on every machine, whatever else is made before: a recipe always gives the same file.
class Chance {
 public:
  // Hashes the seed's letters into the state (FNV-1a). Make seeds one per layer from the sound's
  // name and the layer's index, so renaming a sound or reordering its layers changes what chance
  // does, while a layer added at the end leaves the earlier ones alone.
  explicit Chance(std::string_view seed) {
    for (char letter : seed) state = (state ^ static_cast<uint8_t>(letter)) * 16777619u;
    // The shifts in Next turn 0 into 0 again, and every number would be -1 from then on.
    if (state == 0) state = 1;
  }
  float Next() {  // -1 to 1
    state ^= state << 13;
    state ^= state >> 17;
    state ^= state << 5;
    // The upper 24 bits fit into a float exactly: 0 to 16777215 becomes 0 to just below 2, so the
    // result can be -1 but never 1.
    return static_cast<float>(state >> 8) / 8388608.f - 1;
  }

 private:
  uint32_t state = 2166136261u;
};

// A value that may glide into another one: "400>900". 0 means that it was not given.
struct Glide {
  float from = 0, to = 0;
  // Glides by equal ratios, as the ear hears pitch: "400>900" is at 600 halfway, not at 650. Both
  // ends must be above 0, which ReadGlide checks. The shortcut for equal ends also keeps a glide
  // that was not given from dividing 0 by 0.
  float At(float part) const { return from == to ? from : from * std::pow(to / from, part); }
  explicit operator bool() const { return from > 0; }
};

// One layer of a sound. Its tune holds the notes of each beat: none is a rest.
struct Layer {
  // Several notes sound together as a chord. The length counts in units of the layer's `beat`, and
  // a "." in the recipe adds one to it.
  struct Beat {
    std::vector<Glide> notes;
    float beats = 1;
  };
  std::string kind, words;
  std::vector<Beat> tune;
  // Volume glides over all beats of all repetitions, `every` is the time from the start of one
  // repetition to the next. The three filters stay off while they are 0.
  Glide volume{1, 1}, every{0.1f, 0.1f}, low, high, band;
  // All in seconds but the last two: `sharp` is the resonance of the filters, `spread` how far the
  // two outer voices of a tone are detuned, as a part of the pitch.
  float at = 0, beat = 0.25f, rise = 0.002f, hold = 0, fade = 0.2f, sharp = 0.7f, spread = 0;
  // One speed in hertz drives all three movements: wobble of the pitch, wobble of the filters'
  // frequency, and tremolo.
  float wobble = 0, tremolo = 0, speed = 5;
  // `step` multiplies the pitch from one repetition to the next: 200 Hz with times 3 and step 1.5
  // gives 200, 300 and 450 Hz. `loose` scales what chance does to time, volume and pitch.
  float times = 1, step = 1, loose = 0;
};

// A loop of 0 means a sound that plays once and is as long as its layers need. `tail` is how many
// seconds the echo takes to fall by 60 dB, `level` the loudness in dB below full scale that Make
// aims at.
struct Sound {
  std::string name;
  std::vector<Layer> layers;
  float loop = 0, room = 0, tail = 0.8f, level = -20;
};

// ---- Sources of sound ----

// What rings when it is struck: each mode has its pitch (as a multiple of the lowest one), its loudness and how long it
// rings compared with the lowest one.
struct Mode {
  float pitch, volume, ring;
};
// A new body needs only an entry here, since ReadLayer and MakeNote look its kind up in this
// table. No `ring` may be above 1: Strike takes it as the part of the buffer that a mode fills.
const std::map<std::string_view, std::vector<Mode>> bodies{
    {"wood", {{1, 1, 1}, {3.93f, 0.25f, 0.3f}, {9.2f, 0.08f, 0.12f}}},
    {"box", {{1, 1, 1}, {1.47f, 0.7f, 0.8f}, {2.09f, 0.6f, 0.6f}, {2.91f, 0.35f, 0.45f}, {4.3f, 0.25f, 0.25f}}},
    {"metal", {{1, 0.8f, 1}, {2.76f, 0.6f, 0.7f}, {5.4f, 0.4f, 0.4f}, {8.93f, 0.2f, 0.2f}}},
    {"glass", {{1, 1, 1}, {2.32f, 0.3f, 0.6f}, {4.25f, 0.15f, 0.35f}, {6.63f, 0.06f, 0.2f}}},
    {"bell",
     {{0.5f, 0.4f, 1},
      {1, 1, 0.8f},
      {1.19f, 0.5f, 0.7f},
      {1.5f, 0.25f, 0.5f},
      {2, 0.5f, 0.5f},
      {2.67f, 0.2f, 0.3f},
      {4.1f, 0.12f, 0.2f}}}};

// Adds up one fading sine for each mode. Each sample follows from the two before it by two
// multiplications, without a call of sin. The mode's volume falls to a thousandth after seconds *
// ring.
Samples Strike(const std::vector<Mode>& modes, float pitch, float seconds) {
  Samples out(static_cast<size_t>(seconds * rate));
  for (const Mode& mode : modes) {
    // Modes near or above half the sample rate would fold back as false, lower tones. At 3000 Hz,
    // glass loses its highest mode (19890 Hz) and keeps the one at 12750 Hz.
    if (pitch * mode.pitch > rate * 0.4f) continue;
    double turn = 2 * pi * pitch * mode.pitch / rate, shrink = std::pow(0.001, 1 / (seconds * mode.ring * rate));
    double a = 2 * shrink * std::cos(turn), b = shrink * shrink;
    // Starting from 0 and sin(turn) makes the recursion run through a sine of exactly the mode's
    // volume, beginning without a jump. Doubles keep the rounding errors, which feed back
    // thousands of times, from adding up.
    double before = 0, now = std::sin(turn) * mode.volume;
    size_t end = static_cast<size_t>(static_cast<float>(out.size()) * mode.ring);
    for (size_t i = 0; i < end; ++i) {
      out[i] += static_cast<float>(now);
      double next = a * now - b * before;
      before = now;
      now = next;
    }
  }
  return out;
}

// A string, pulled aside near its end and let go: what runs around it loses its highs first.
Samples Pluck(float pitch, float seconds, Chance& chance) {
  constexpr float softness = 0.4f, place = 0.22f;
  // Averaging neighbouring samples below delays the wave by about `softness` samples, so the line
  // has to be that much shorter for the pitch to be right.
  float period = rate / pitch - softness;
  // The line holds whole samples only; an all-pass filter delays by the rest. Taking off 0.1 first
  // keeps that rest between 0.1 and 1.1, where the filter behaves well. For 440 Hz: a period of
  // 99.83, a line of 99, a rest of 0.83 and a tuning of about 0.09.
  size_t length = static_cast<size_t>(period - 0.1f);
  float rest = period - static_cast<float>(length), tuning = (1 - rest) / (1 + rest);
  // The wave runs round pitch * seconds times, and after that a thousandth of it is to be left.
  float keep = std::pow(0.001f, 1 / (pitch * seconds));
  Samples line(length), out(static_cast<size_t>(seconds * rate));
  for (size_t i = 0; i < length; ++i) {
    float part = static_cast<float>(i) / static_cast<float>(length);
    // The shape of a string held at `place`: up to the peak there, then down to the other end,
    // centred around 0. The little noise makes no two plucks quite alike.
    line[i] = (part < place ? part / place : (1 - part) / (1 - place)) - 0.5f + 0.03f * chance.Next();
  }
  float before = line.back(), tunedIn = before, tunedOut = before;
  // The line is a ring: a sample is read, softened, tuned and written back to the same place, to
  // be heard again one round later.
  for (size_t i = 0, at = 0; i < out.size(); ++i, at = at + 1 == length ? 0 : at + 1) {
    float now = line[at];
    out[i] = now;
    float soft = keep * ((1 - softness) * now + softness * before);
    before = now;
    tunedOut = tuning * (soft - tunedOut) + tunedIn;
    tunedIn = soft;
    line[at] = tunedOut;
  }
  return out;
}

// Rounds the saw's jump off, so that high notes don't whistle.
float Rounded(float phase, float step) {
  // `step` is how far the phase moves per sample, so only the sample right after the jump and the
  // one right before it are changed. At the jump itself the correction is -1 or 1, which brings
  // the saw to 0, the middle of the jump.
  if (phase < step) {
    phase /= step;
    return phase + phase - phase * phase - 1;
  }
  if (phase > 1 - step) {
    phase = (phase - 1) / step;
    return phase * phase + phase + phase + 1;
  }
  return 0;
}

Samples Tone(const Layer& layer, Glide pitch, float seconds, Chance& chance) {
  Samples out(static_cast<size_t>(seconds * rate));
  bool sine = layer.kind == "sine", triangle = layer.kind == "triangle";
  std::vector<float> tunings{1};
  // Three voices slightly apart make the tone wider. The upper one is a little nearer than the
  // lower, so that they don't beat against the middle one in step: 0.01 gives 0.99, 1 and 1.009.
  if (layer.spread > 0) tunings = {1 - layer.spread, 1, 1 + layer.spread * 0.9f};
  for (float tuning : tunings) {
    // Detuned voices start anywhere in their period, or they would all begin with one common peak.
    // A single voice starts at 0.
    float phase = layer.spread > 0 ? 0.5f + 0.5f * chance.Next() : 0, step = 0;
    if (phase >= 1) phase = 0;
    for (size_t i = 0; i < out.size(); ++i) {
      // The first round sets `step` before anything uses it. Looking at the glide once per block
      // saves a power and a sine per sample, and the phase runs on, so a new step makes no click.
      if (i % block == 0) {
        float time = static_cast<float>(i) / rate;
        step = tuning * pitch.At(time / seconds) / rate;
        step *= 1 + layer.wobble * std::sin(2 * pi * layer.speed * time);
      }
      // Whatever is neither sine nor triangle is a saw. Only the saw jumps, so only it needs
      // rounding.
      out[i] += sine       ? std::sin(2 * pi * phase)
                : triangle ? 4 * std::abs(phase - 0.5f) - 1
                           : 2 * phase - 1 - Rounded(phase, step);
      phase += step;
      if (phase >= 1) phase -= 1;
    }
  }
  return out;
}

// How a mouth forms a letter: three resonances, then how much voice, breath and hiss there is, and for how long.
struct Letter {
  float first, second, third, voice, breath, hiss, seconds;
};
// ReadLayer takes the letters it accepts from here, so a missing one, such as "c" or "z", is
// refused when the recipe is read. Adding a letter needs no other change.
const std::map<char, Letter> letters{
    {'a', {730, 1200, 2500, 0.8f, 0, 0, 0.12f}},   {'e', {500, 1750, 2450, 1.4f, 0, 0, 0.1f}},
    {'i', {310, 2100, 2900, 2, 0, 0, 0.09f}},      {'o', {480, 900, 2400, 1.1f, 0, 0, 0.12f}},
    {'u', {340, 850, 2250, 1.7f, 0, 0, 0.1f}},     {'m', {260, 1000, 2200, 0.3f, 0, 0, 0.06f}},
    {'n', {270, 1500, 2500, 0.3f, 0, 0, 0.05f}},   {'l', {360, 1150, 2600, 0.6f, 0, 0, 0.05f}},
    {'r', {400, 1250, 1700, 0.6f, 0, 0, 0.05f}},   {'w', {310, 680, 2200, 0.5f, 0, 0, 0.05f}},
    {'y', {290, 2100, 2900, 0.6f, 0, 0, 0.04f}},   {'b', {250, 850, 2200, 0.08f, 0, 0, 0.05f}},
    {'d', {260, 1650, 2600, 0.08f, 0, 0, 0.045f}}, {'g', {260, 1900, 2300, 0.08f, 0, 0, 0.05f}},
    {'k', {400, 1800, 2300, 0, 0.1f, 0, 0.05f}},   {'t', {400, 1700, 2600, 0, 0, 0.15f, 0.045f}},
    {'p', {300, 900, 2200, 0, 0.1f, 0, 0.05f}},    {'v', {300, 1100, 2300, 0.3f, 0, 0.04f, 0.05f}},
    {'h', {550, 1400, 2500, 0, 0.25f, 0, 0.05f}},  {'f', {350, 1100, 2300, 0, 0.1f, 0.08f, 0.06f}},
    {'s', {350, 1600, 2600, 0, 0, 0.25f, 0.07f}}};

// Mumbles `words`. "." and "!" let the voice fall, "?" lets it rise; "," and blanks are pauses.
Samples Mumble(const std::string& words, float pitch, Chance& chance) {
  // A filter that rings at one frequency; a greater width makes it ring more briefly. Set changes
  // the factors but leaves the last two outputs alone, so the mouth can move while the voice
  // sounds.
  struct Resonance {
    float a = 0, b = 0, c = 0, before = 0, last = 0;
    void Set(float frequency, float width) {
      c = -std::exp(-2 * pi * width / rate);
      b = 2 * std::exp(-pi * width / rate) * std::cos(2 * pi * frequency / rate);
      // Makes the filter leave the lowest frequencies at their strength, so that four of them in a
      // row don't change the overall level wildly.
      a = 1 - b - c;
    }
    float Next(float in) {
      float out = a * in + b * last + c * before;
      before = last;
      return last = out;
    }
  };
  std::array<Resonance, 4> resonances;
  resonances[3].Set(3500, 250);
  Samples out;
  // The mouth starts closed and silent, and glides from there into the first letter.
  Letter now = letters.at('m');
  now.voice = 0;
  float tune = pitch, phase = 0, hissed = 0, low = 0;
  for (size_t start = 0; start < words.size();) {
    // One phrase at a time, its mark included: in "hello you, bye" the first goes from 0 to 9.
    // Without a mark, the phrase ends with the last letter, and then none of the special endings
    // applies.
    size_t end = std::min(words.find_first_of(".,!?", start), words.size() - 1);
    char ending = words[end];
    float top = ending == '!' ? 1.35f : 1.2f, bottom = ending == '?' ? 1.0f : 0.85f;
    for (size_t i = start; i <= end; ++i) {
      float part = static_cast<float>(i - start) / static_cast<float>(std::max<size_t>(end - start, 1));
      auto known = letters.find(words[i]);
      // In a pause the mouth keeps its shape and only voice, breath and hiss fade away. The mark
      // at the end of a phrase lasts 0.16 s, a blank just 0.015 s.
      Letter next = now;
      if (known != letters.end()) {
        next = known->second;
      } else {
        next.voice = next.breath = next.hiss = 0;
        next.seconds = i == end ? 0.16f : 0.015f;
      }
      // The first letter of a phrase and the first two after a blank are spoken higher. The test
      // for `start` comes first because there may be no letter before it.
      bool stressed = i == start || words[i - 1] == ' ' || (i > start + 1 && words[i - 2] == ' ');
      // The melody falls in a straight line from `top` to `bottom` over the phrase. In its last
      // fifth, a question or a full stop replaces this with a fixed pitch, without stress or
      // chance.
      float aim = pitch * (top + (bottom - top) * part) * (stressed ? 1.1f : 1) * (1 + 0.03f * chance.Next());
      if (part > 0.8f && ending == '?') aim = pitch * 1.45f;
      if (part > 0.8f && ending == '.') aim = pitch * 0.8f;
      size_t count = static_cast<size_t>(next.seconds * rate * (1 + 0.12f * chance.Next()));
      for (size_t sample = 0; sample < count; ++sample) {
        if (sample % block == 0) {
          constexpr float glide = 0.06f;  // a tongue needs some ten milliseconds
          // Six hundredths of the way per block come to a time constant of about 12 ms. Voice,
          // breath and hiss move faster, so that consonants stay crisp, and the pitch three times
          // more slowly.
          now.first += glide * (next.first - now.first);
          now.second += glide * (next.second - now.second);
          now.third += glide * (next.third - now.third);
          now.voice += 1.5f * glide * (next.voice - now.voice);
          now.breath += 2 * glide * (next.breath - now.breath);
          now.hiss += 2 * glide * (next.hiss - now.hiss);
          tune += 0.02f * (aim - tune);
          resonances[0].Set(now.first, 90);
          resonances[1].Set(now.second, 120);
          resonances[2].Set(now.third, 180);
        }
        float step = tune / rate, noise = chance.Next();
        // Voice and breath go through the four resonances one after the other, as through a
        // throat. The hiss is made at the teeth: it is added behind them, as noise without its
        // lower part.
        float value = now.voice * (2 * phase - 1 - Rounded(phase, step)) + (now.breath + 0.02f * now.voice) * noise;
        phase += step;
        if (phase >= 1) phase -= 1;
        for (Resonance& resonance : resonances) value = resonance.Next(value);
        hissed += 0.5f * (noise - hissed);
        low += 0.07f * (value - low);  // too much of it, and the speaker stands behind a wall
        out.push_back(value - 0.65f * low + 0.25f * now.hiss * (noise - hissed));
      }
    }
    start = end + 1;
  }
  return out;
}

// ---- Filters, room and loudness ----

enum class Pass { Low, High, Band };

// A state variable filter: one pass gives the low, high and band parts together, and `first` and
// `second` carry its state on. It stays stable while its frequency glides and wobbles. The glide
// spans the whole of `samples`, fade included.
void Filter(Samples& samples, Pass pass, Glide frequency, const Layer& layer) {
  float damping = 1 / layer.sharp, g = 0, scale = 0, first = 0, second = 0;
  for (size_t i = 0; i < samples.size(); ++i) {
    if (i % block == 0) {
      float time = static_cast<float>(i) / rate;
      float now = frequency.At(static_cast<float>(i) / static_cast<float>(samples.size()));
      now *= 1 + layer.wobble * std::sin(2 * pi * layer.speed * time);
      // The tangent grows without limit towards half the sample rate, so the frequency is held at
      // 0.45 of the rate, or 19845 Hz.
      g = std::tan(pi * std::min(now / rate, 0.45f));
      scale = 1 / (1 + g * (g + damping));
    }
    float high = (samples[i] - (damping + g) * first - second) * scale, band = g * high + first;
    float low = g * band + second;
    first = g * high + band;
    second = g * band + low;
    // At its centre the band comes out `sharp` times as loud; the damping takes that back, so
    // sharpness doesn't change the volume.
    samples[i] = pass == Pass::Low ? low : pass == Pass::High ? high : band * damping;
  }
}

// The echo of a room, without the sound itself.
class Room {
 public:
  explicit Room(float tail) {
    for (int length : {1116, 1188, 1277, 1356, 1422, 1491, 1557, 1617}) {
      // Longer walls lose more per round, so that all of them fade by 60 dB in the same `tail`
      // seconds. With 0.8 s, the wall of 1116 samples keeps 0.80 per round. The volume in turn
      // evens out the energy, so a longer tail isn't a louder one.
      float keep = std::pow(0.001f, static_cast<float>(length) / (rate * tail));
      walls.push_back({Samples(static_cast<size_t>(length)), 0, keep, 0, std::sqrt((1 - keep * keep) / 8)});
    }
    for (int length : {556, 441, 341, 225}) corners.push_back({Samples(static_cast<size_t>(length)), 0, 0.5f, 0, 1});
  }
  float Next(float in) {
    float sum = 0;
    for (Line& wall : walls) {
      float out = wall.samples[wall.at];
      // The echo is dulled on its way round, so its highs die away before its lows, as in a real
      // room.
      wall.soft += 0.65f * (out - wall.soft);
      wall.Push(in + wall.soft * wall.keep);
      sum += out * wall.volume;
    }
    // The corners follow each other and smear the single echoes of the walls into a dense tail.
    // Push needs the old `sum`, so it comes before the new one.
    for (Line& corner : corners) {
      float out = corner.samples[corner.at];
      corner.Push(sum + out * corner.keep);
      sum = out - sum;
    }
    return sum;
  }

 private:
  // A ring of past samples. `at` is the oldest one, which must be read before Push writes over it.
  // The order of the fields is that of the lists in the constructor; corners use only `keep`.
  struct Line {
    Samples samples;
    size_t at;
    float keep, soft, volume;
    void Push(float value) {
      samples[at] = value;
      if (++at == samples.size()) at = 0;
    }
  };
  std::vector<Line> walls, corners;
};

// Adds the room and takes away what would push a speaker aside for good. In the beginning of a loop, its end is still
// heard.
void AddRoom(Samples& samples, const Sound& sound) {
  Room room(sound.tail);
  size_t tail = static_cast<size_t>(sound.tail * rate);
  float offset = 0;
  // Carries the state of the echo and of the offset from call to call, so samples must go through
  // it in order and once each. The offset follows slowly and takes away what lies below about 20
  // Hz.
  auto next = [&](float sample) {
    if (sound.room > 0) sample += sound.room * room.Next(sample);
    offset += 0.003f * (sample - offset);
    return sample - offset;
  };
  // Before a loop is changed, its last `tail` samples run through and the results are dropped,
  // ending right before sample 0. The remainder lets a tail be longer than the loop: with 1 s and
  // 2 s it runs through twice. A sound that plays once gets silence added instead, for the echo to
  // ring out in.
  if (sound.loop > 0)
    for (size_t i = tail; i > 0; --i) next(samples[samples.size() - 1 - (i - 1) % samples.size()]);
  else if (sound.room > 0)
    samples.resize(samples.size() + tail);
  for (float& sample : samples) sample = next(sample);
}

float Peak(const Samples& samples) {
  float peak = 0;
  for (float sample : samples) peak = std::max(peak, std::abs(sample));
  return peak;
}

// About what the ear takes for the loudness, also out of a phone, which hardly plays what lies below 250 Hz: the mean
// of the loudest tenth of a second. A loop counts as a whole, unless a moment of it stands out by more than 10 dB.
float Loudness(Samples samples, bool loops) {
  // Takes away what lies below about 250 Hz, twice for a steeper slope. `samples` is a copy, so
  // the sound itself keeps its bass.
  for (int pass = 0; pass < 2; ++pass) {
    float low = 0;
    for (float& sample : samples) {
      low += 0.035f * (sample - low);
      sample -= low;
    }
  }
  const size_t width = static_cast<size_t>(rate / 10);
  double sum = 0, most = 0, all = 0;
  // `sum` holds the power of the last tenth of a second: each sample comes in and the one that is
  // a tenth older goes out.
  for (size_t i = 0; i < samples.size(); ++i) {
    const double now = samples[i] * samples[i];
    all += now;
    sum += now;
    if (i >= width) sum -= samples[i - width] * samples[i - width];
    most = std::max(most, sum);
  }
  // Divides by a whole tenth even when the sound is shorter, so a steady 50 ms count as 3 dB
  // quieter than the same tone held longer.
  most /= static_cast<double>(width);
  if (loops) most = std::max(most / 10, all / static_cast<double>(samples.size()));
  return static_cast<float>(std::sqrt(most));
}

// The first moment of a blow is far louder than what the ear hears of it: rounded off, it leaves room for other sounds.
float Softened(float sample) {
  // Up to 0.4 nothing changes; beyond it the curve bends smoothly and never passes 0.65, so Write
  // can't overflow its 16 bits. An input of 0.65 comes out as about 0.59.
  constexpr float start = 0.4f, room = 0.25f;
  const float over = std::abs(sample) - start;
  return over <= 0 ? sample : std::copysign(start + room * std::tanh(over / room), sample);
}

// ---- From recipe to samples ----

Samples MakeNote(const Layer& layer, Glide pitch, float hold, Chance& chance) {
  // Struck and plucked things and the voice set their own course: the first two last `fade`
  // seconds, the voice as long as its words, and `hold` doesn't count. Only tones and noise are
  // given shape by rise, hold and fade, and only tones glide in pitch.
  auto body = bodies.find(layer.kind);
  bool shaped = false;
  Samples out;
  if (body != bodies.end()) {
    out = Strike(body->second, pitch.from, layer.fade);
  } else if (layer.kind == "pluck") {
    out = Pluck(pitch.from, layer.fade, chance);
  } else if (layer.kind == "voice") {
    out = Mumble(layer.words, pitch.from, chance);
  } else {
    shaped = true;
    float seconds = layer.rise + hold + layer.fade;
    if (layer.kind == "noise") {
      out.resize(static_cast<size_t>(seconds * rate));
      for (float& sample : out) sample = chance.Next();
    } else {
      out = Tone(layer, pitch, seconds, chance);
    }
  }
  // Filters come before the fade, so that what rings on in them fades as well. With several given,
  // each works on the result of the one before.
  if (layer.low) Filter(out, Pass::Low, layer.low, layer);
  if (layer.high) Filter(out, Pass::High, layer.high, layer);
  if (layer.band) Filter(out, Pass::Band, layer.band, layer);
  // What rings by itself is only cut off at its end; a fade of 20 ms there avoids a click.
  float fadesAt = shaped ? layer.rise + hold : static_cast<float>(out.size()) / rate - 0.02f;
  float fade = shaped ? layer.fade : 0.02f;
  for (size_t i = 0; i < out.size(); ++i) {
    float time = static_cast<float>(i) / rate;
    // A rise of 0 never gets here, so nothing is divided by 0.
    if (time < layer.rise) out[i] *= 0.5f - 0.5f * std::cos(pi * time / layer.rise);
    if (time > fadesAt) {
      float left = std::max(0.f, 1 - (time - fadesAt) / fade);
      out[i] *= left * left * left;
    }
    if (layer.tremolo > 0) out[i] *= 1 - layer.tremolo * (0.5f + 0.5f * std::sin(2 * pi * layer.speed * time));
  }
  // Brings the note to a peak of 1 whatever its kind and filters did, so that `volume` alone
  // balances the layers. A silent note stays as it is.
  float peak = Peak(out);
  if (peak > 0)
    for (float& sample : out) sample /= peak;
  return out;
}

void AddLayer(Samples& sum, const Layer& layer, const Sound& sound, Chance& chance) {
  auto mix = [&](const Samples& note, float time, float volume) {
    // Chance may move a note to before the beginning; it then starts at 0. In a loop, what goes
    // past the end is added at the beginning, so the seam isn't heard. Otherwise `sum` grows. It
    // must never be empty here, because of the remainder.
    size_t start = static_cast<size_t>(std::max(time, 0.f) * rate);
    if (sound.loop <= 0 && sum.size() < start + note.size()) sum.resize(start + note.size());
    for (size_t i = 0, at = start % sum.size(); i < note.size(); ++i, at = at + 1 == sum.size() ? 0 : at + 1)
      sum[at] += volume * note[i];
  };
  int times = static_cast<int>(layer.times);
  size_t count = static_cast<size_t>(times) * layer.tune.size(), played = 0;
  float start = layer.at, step = 1;
  for (int time = 0; time < times; ++time, step *= layer.step) {
    float beats = 0;
    for (const Layer::Beat& beat : layer.tune) {
      // Runs from 0 to 1 over all beats of all repetitions, rests included, though a rest has no
      // note: three single beats get 0, 0.5 and 1.
      float part = count > 1 ? static_cast<float>(played++) / static_cast<float>(count - 1) : 0;
      for (Glide note : beat.notes) {
        // Chance may detune single notes, by up to 3 % with loose 0.1, but not those of a tune,
        // which would sound wrong.
        float tuning = step * (layer.tune.size() > 1 ? 1 : 1 + 0.3f * layer.loose * chance.Next());
        note = {note.from * tuning, note.to * tuning};
        float when = start + layer.beat * (beats + 0.1f * layer.loose * chance.Next());
        float volume = layer.volume.At(part) * (1 + layer.loose * chance.Next());
        // In a tune a note is held for its beats and fades only then, into the next one.
        float hold = layer.tune.size() > 1 ? layer.beat * beat.beats : layer.hold;
        mix(MakeNote(layer, note, hold, chance), when, volume);
      }
      beats += beat.beats;
    }
    float part = times > 1 ? static_cast<float>(time) / static_cast<float>(times - 1) : 0;
    // Counts from the start of a repetition, not from its end: for a tune to follow itself without
    // overlap, `every` must be as long as the tune.
    start += layer.every.At(part) * (1 + layer.loose * chance.Next());
    if (start > longest) throw Mistake("longer than a minute");
  }
}

// Whoever stays in a room hears its air and its tune end and begin again when a loop is silent somewhere.
void CheckThatItGoesOn(const Samples& loop) {
  constexpr auto width = static_cast<size_t>(rate / 2);
  constexpr float quietest = 0.18f;  // of the mean: 15 dB below it
  const auto mean = [&](size_t from, size_t to) {
    double sum = 0;
    for (size_t i = from; i < to; ++i) sum += loop[i] * loop[i];
    return std::sqrt(sum / static_cast<double>(to - from));
  };
  const double all = mean(0, loop.size());
  // Looks at half a second at a time; a shorter piece left at the end isn't looked at.
  for (size_t from = 0; from + width <= loop.size(); from += width)
    if (mean(from, from + width) < quietest * all)
      throw Mistake("the loop falls silent after " + std::to_string(from / static_cast<size_t>(rate)) + " s");
}

// A tune that is heard for many minutes needs some length, and notes that go together.
void CheckTune(const Sound& sound) {
  constexpr float shortest = 38, longestRub = 1.25f;  // seconds
  if (sound.loop > 0 && sound.loop < shortest && sound.name.ends_with("-music"))
    throw Mistake("a tune lasts 38 s and longer, or it soon repeats itself");
  struct Note {
    float from, to, pitch;
  };
  std::vector<Note> notes;
  for (const Layer& layer : sound.layers) {
    // Only loops with more than one beat count as tunes here.
    if (sound.loop <= 0 || layer.tune.size() < 2) continue;
    // A struck or plucked note may be gone before its beat is over; other kinds sound on for the
    // whole beat.
    const bool ringsOut = bodies.contains(layer.kind) || layer.kind == "pluck";
    float from = layer.at;
    for (const Layer::Beat& beat : layer.tune) {
      const float length = layer.beat * beat.beats;
      for (Glide note : beat.notes)
        notes.push_back({from, from + (ringsOut ? std::min(length, layer.fade) : length), note.from});
      from += length;
    }
  }
  for (const Note& low : notes) {
    for (const Note& high : notes) {
      // The distance in semitones. A remainder of 1 is a semitone, also with octaves between: A4
      // with A#4 or with A#5. Each pair comes up both ways round, and `steps > 0` picks the one
      // with the higher note second. Notes that don't overlap have a negative time together.
      const long steps = std::lround(12 * std::log2(high.pitch / low.pitch));
      const float from = std::max(low.from, high.from), to = std::min(low.to, high.to);
      if (steps > 0 && steps % 12 == 1 && to - from > longestRub)
        throw Mistake("two notes rub against each other after " + std::to_string(std::lround(from)) + " s");
    }
  }
}

Samples Make(const Sound& sound) {
  CheckTune(sound);
  // A loop has its final length from the start. Any other sound begins with one sample, since
  // AddLayer takes a remainder by the length, and grows from there.
  Samples out(sound.loop > 0 ? static_cast<size_t>(sound.loop * rate) : 1);
  for (size_t i = 0; i < sound.layers.size(); ++i) {
    Chance chance(sound.name + std::to_string(i));
    AddLayer(out, sound.layers[i], sound, chance);
  }
  AddRoom(out, sound);
  float peak = Peak(out);
  // Must come before the volume is worked out, which divides by the loudness.
  if (!(peak > 0)) throw Mistake("nothing can be heard");
  if (sound.loop > 8) CheckThatItGoesOn(out);
  // Only a sound that ends is trimmed, down to 0.2 % of its peak, and then faded over at most 400
  // samples (9 ms) to an exact 0. A loop must keep its length and its end, which leads into its
  // beginning.
  if (sound.loop <= 0) {
    while (std::abs(out.back()) < 0.002f * peak) out.pop_back();
    size_t fade = std::min<size_t>(out.size(), 400);
    for (size_t i = 0; i < fade; ++i) out[out.size() - 1 - i] *= static_cast<float>(i) / static_cast<float>(fade);
  }
  // A level of -20 asks for a loudness of 0.1. The peaks are softened only afterwards, so a sound
  // with hard blows ends up slightly below it.
  const float volume = std::pow(10.f, sound.level / 20) / Loudness(out, sound.loop > 0);
  for (float& sample : out) sample = Softened(volume * sample);
  return out;
}

void Write(const Samples& samples, const std::filesystem::path& path) {
  std::string bytes;
  // Adds the lowest byte first, as WAV files want it, whatever the machine's own order is.
  auto add = [&](uint32_t value, int count) {
    for (int i = 0; i < count; ++i) bytes += static_cast<char>(value >> 8 * i & 255);
  };
  uint32_t size = static_cast<uint32_t>(samples.size() * 2), perSecond = static_cast<uint32_t>(rate);
  bytes += "RIFF";
  // Counts what follows this field: 36 more bytes of header, then the samples at two bytes each.
  add(36 + size, 4);
  bytes += "WAVEfmt ";
  add(16, 4);
  add(1, 2);  // plain samples
  add(1, 2);  // one channel
  add(perSecond, 4);
  add(perSecond * 2, 4);
  add(2, 2);
  add(16, 2);
  bytes += "data";
  add(size, 4);
  // Going through a signed number first keeps negative samples right: the two lowest bytes of -1
  // are 255 and 255.
  for (float sample : samples) add(static_cast<uint32_t>(static_cast<int32_t>(std::lround(sample * 32767))), 2);
  std::ofstream file(path, std::ios::binary);
  // Flushing here lets a full disk show as a mistake, where the destructor would keep silent.
  if (!file.write(bytes.data(), static_cast<std::streamsize>(bytes.size())).flush())
    throw Mistake("cannot write " + path.string());
}

// ---- Reading recipes ----

float ReadNumber(std::string_view word) {
  float value = 0;
  auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), value);
  // The whole word must be a number, so "1.5x" fails. The reader also accepts "inf" and "nan",
  // which are refused here.
  if (error != std::errc() || end != word.data() + word.size() || !std::isfinite(value))
    throw Mistake("\"" + std::string(word) + "\" is not a number");
  return value;
}

// "A4", "F#3", "Bb2" or a number of hertz.
float ReadPitch(std::string_view word) {
  // Octaves begin at C, so A and B stand near the top of theirs.
  constexpr std::array<int, 7> steps{9, 11, 0, 2, 4, 5, 7};  // of A to G above C
  float pitch = 0;
  if (!word.empty() && word[0] >= 'A' && word[0] <= 'G') {
    int half = steps[static_cast<size_t>(word[0] - 'A')];
    size_t at = 1;
    if (at < word.size() && (word[at] == '#' || word[at] == 'b')) half += word[at++] == '#' ? 1 : -1;
    // After the letter and its sign, exactly one digit from 0 to 8 must be left.
    if (at + 1 != word.size() || word[at] < '0' || word[at] > '8')
      throw Mistake("\"" + std::string(word) + "\" is not a note");
    // 57 is A4 counted in semitones from C0. "A4" gives 9 + 48 - 57 = 0, so 440 Hz; "Bb2" gives 10
    // + 24 - 57 = -23, about 116.5 Hz.
    pitch = 440 * std::pow(2.f, static_cast<float>(half + 12 * (word[at] - '0') - 57) / 12);
  } else {
    pitch = ReadNumber(word);
  }
  if (pitch < 20 || pitch > 16000) throw Mistake("\"" + std::string(word) + "\" cannot be heard");
  return pitch;
}

Glide ReadGlide(std::string_view word, float (*read)(std::string_view)) {
  size_t cut = word.find('>');
  Glide glide{read(word.substr(0, cut)), 0};
  glide.to = cut == std::string_view::npos ? glide.from : read(word.substr(cut + 1));
  // Glide::At divides by `from`, and 0 would mean that the value was not given.
  if (glide.from <= 0 || glide.to <= 0) throw Mistake("\"" + std::string(word) + "\" must be above 0");
  return glide;
}

std::vector<std::string> Split(const std::string& text, char separator) {
  std::vector<std::string> parts;
  std::istringstream in(text);
  for (std::string part; std::getline(in, part, separator);)
    if (!part.empty()) parts.push_back(part);
  return parts;
}

// Moves `at` from the name to its number, so that the caller's loop goes on with the next name.
float ReadValue(const std::vector<std::string>& words, size_t& at, float least, float most) {
  if (at + 1 >= words.size()) throw Mistake("\"" + words[at] + "\" lacks its number");
  const std::string& name = words[at++];
  float value = ReadNumber(words[at]);
  if (value < least || value > most) throw Mistake("\"" + name + " " + words[at] + "\" is out of bounds");
  return value;
}

Sound ReadHead(const std::vector<std::string>& words) {
  Sound sound;
  sound.name = words[0];
  // The name becomes that of the file, so blanks, dots and slashes are kept out.
  if (sound.name.find_first_not_of("abcdefghijklmnopqrstuvwxyz0123456789-") != std::string::npos)
    throw Mistake("\"" + sound.name + "\": a name is made of small letters, digits and \"-\"");
  for (size_t i = 1; i < words.size(); ++i) {
    if (words[i] == "loop")
      sound.loop = ReadValue(words, i, 0.1f, longest);
    else if (words[i] == "room")
      sound.room = ReadValue(words, i, 0, 2);
    else if (words[i] == "tail")
      sound.tail = ReadValue(words, i, 0.1f, 5);
    else if (words[i] == "level")
      sound.level = ReadValue(words, i, -60, 0);
    else
      throw Mistake("unknown word \"" + words[i] + "\"");
  }
  return sound;
}

Layer ReadLayer(std::string line) {
  struct Number {
    float Layer::*field;
    float least, most;
  };
  // The bounds also protect the mathematics: a wobble of at most 0.9 keeps frequencies above 0,
  // and `sharp` and `fade`, which are divided by, can't be 0.
  static const std::map<std::string_view, Number> numbers{
      {"at", {&Layer::at, 0, longest}},      {"beat", {&Layer::beat, 0.01f, 10}},
      {"rise", {&Layer::rise, 0, 20}},       {"hold", {&Layer::hold, 0, 20}},
      {"fade", {&Layer::fade, 0.01f, 20}},   {"sharp", {&Layer::sharp, 0.3f, 100}},
      {"spread", {&Layer::spread, 0, 0.1f}}, {"wobble", {&Layer::wobble, 0, 0.9f}},
      {"tremolo", {&Layer::tremolo, 0, 1}},  {"speed", {&Layer::speed, 0.01f, 50}},
      {"times", {&Layer::times, 1, 500}},    {"step", {&Layer::step, 0.5f, 2}},
      {"loose", {&Layer::loose, 0, 0.9f}}};
  static const std::map<std::string_view, Glide Layer::*> glides{{"volume", &Layer::volume},
                                                                 {"every", &Layer::every},
                                                                 {"low", &Layer::low},
                                                                 {"high", &Layer::high},
                                                                 {"band", &Layer::band}};
  Layer layer;
  // The spoken words contain blanks, so they are cut out before the line is split. Without quotes
  // both searches find nothing and are equal.
  if (size_t open = line.find('"'), close = line.rfind('"'); open != close) {
    layer.words = line.substr(open + 1, close - open - 1);
    line.erase(open, close - open + 1);
  }
  for (char letter : layer.words)
    if (!letters.contains(letter) && std::string_view(" .,!?").find(letter) == std::string_view::npos)
      throw Mistake(std::string("nobody can say \"") + letter + "\"");
  std::vector<std::string> words = Split(line, ' ');
  layer.kind = words[0];
  static const std::set<std::string_view> others{"sine", "triangle", "saw", "pluck", "voice", "noise"};
  if (!others.contains(layer.kind) && !bodies.contains(layer.kind))
    throw Mistake("unknown kind of sound \"" + layer.kind + "\"");
  size_t at = 1;
  // The tune comes first and ends at the first word that begins with a small letter. "A4 . C5+E5
  // -" is a note of two beats, a chord and a rest.
  for (; at < words.size() && (words[at][0] < 'a' || words[at][0] > 'z'); ++at) {
    if (words[at] == "." && !layer.tune.empty()) {
      layer.tune.back().beats += 1;
      continue;
    }
    layer.tune.emplace_back();
    if (words[at] == "-") continue;
    for (const std::string& note : Split(words[at], '+')) layer.tune.back().notes.push_back(ReadGlide(note, ReadPitch));
  }
  // A noise needs no pitch but does need one beat, or AddLayer would play nothing. MakeNote
  // doesn't look at the pitch of a noise.
  if (layer.kind == "noise" && layer.tune.empty()) layer.tune.push_back({{Glide{1, 1}}, 1});
  if (layer.tune.empty()) throw Mistake("\"" + layer.kind + "\" lacks its pitch");
  // True in both wrong cases: a voice without words, and words with another kind.
  if (layer.words.empty() == (layer.kind == "voice")) throw Mistake("words belong to a voice, and a voice needs them");
  for (; at < words.size(); ++at) {
    if (auto number = numbers.find(words[at]); number != numbers.end()) {
      layer.*number->second.field = ReadValue(words, at, number->second.least, number->second.most);
    } else if (auto glide = glides.find(words[at]); glide != glides.end()) {
      if (++at == words.size()) throw Mistake("\"" + words[at - 1] + "\" lacks its number");
      layer.*glide->second = ReadGlide(words[at], ReadNumber);
    } else {
      throw Mistake("unknown word \"" + words[at] + "\"");
    }
  }
  if (layer.tune.size() > 1 && layer.wobble > 0.02f)
    throw Mistake("a tune that wobbles by more than 0.02 is out of tune");
  return layer;
}

// Makes all sounds of a file. A mistake names its line.
void MakeAll(const std::filesystem::path& recipes, const std::filesystem::path& folder, std::set<std::string>& names) {
  std::ifstream file(recipes);
  if (!file) throw Mistake("cannot read " + recipes.string());
  int number = 0, head = 0;
  // Runs one piece of work and puts the file and the given line in front of its mistake.
  auto checked = [&](int& line, auto&& work) {
    try {
      work();
    } catch (const Mistake& mistake) {
      throw Mistake(recipes.string() + ":" + std::to_string(line) + ": " + mistake.what());
    }
  };
  Sound sound;
  // A sound is complete only when the next name or the end of the file comes, so it is made then,
  // and its mistakes are reported at the line of its name. With `head` still 0 there is nothing to
  // make yet.
  auto finish = [&] {
    if (head == 0) return;
    checked(head, [&] {
      if (sound.layers.empty()) throw Mistake("\"" + sound.name + "\" has no layers");
      Write(Make(sound), folder / (sound.name + ".wav"));
    });
  };
  for (std::string line; std::getline(file, line);) {
    ++number;
    if (line.find_first_not_of(" \t\r") == std::string::npos || line[0] == '#') continue;
    // A blank at the start of a line marks a layer; any other line names a new sound.
    if (line[0] == ' ') {
      checked(number, [&] {
        if (head == 0) throw Mistake("a layer stands below the name of its sound");
        sound.layers.push_back(ReadLayer(line));
      });
      continue;
    }
    // Must come before `head` and `sound` are replaced, as it still needs the old ones.
    finish();
    head = number;
    checked(number, [&] {
      sound = ReadHead(Split(line, ' '));
      // `names` is shared by all files, because their sounds go into one folder and would
      // overwrite each other.
      if (!names.insert(sound.name).second) throw Mistake("there are two sounds \"" + sound.name + "\"");
    });
  }
  finish();
}

}  // namespace

int main(int count, char** arguments) {
  if (count != 3) {
    std::cerr << "make-sounds IN OUT: makes OUT/*.wav from the recipes IN/*.txt\n";
    return 1;
  }
  try {
    // A directory is listed in no certain order; the set sorts it, so the same mistake is reported
    // first everywhere.
    std::set<std::filesystem::path> files;
    for (const auto& entry : std::filesystem::directory_iterator(arguments[1]))
      if (entry.path().extension() == ".txt") files.insert(entry.path());
    std::filesystem::create_directories(arguments[2]);
    std::set<std::string> names;
    for (const auto& file : files) MakeAll(file, arguments[2], names);
  } catch (const std::exception& mistake) {
    // The first mistake ends the run; the sounds written before it stay in the folder.
    std::cerr << mistake.what() << "\n";
    return 1;
  }
}
