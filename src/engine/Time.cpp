/*
 * Keeps game time and real time, which Advance moves on once per frame; holding the game makes its
 * scale 0 but leaves the set scale untouched.
 */
#include "engine/Time.h"

#include <algorithm>

namespace engine::Time {

namespace {
double now = 0, real = 0;
float delta = 0, realDelta = 0, scale = 1;
bool held = false;
int frames = 0, frameRate = usualFrameRate;
}  // namespace

double Now() { return now; }
double Real() { return real; }
float Delta() { return delta; }
float RealDelta() { return realDelta; }
int FrameCount() { return frames; }
float Scale() { return held ? 0 : scale; }
void SetScale(float value) { scale = std::max(0.0f, value); }
void SetHeld(bool value) { held = value; }
int FrameRate() { return frameRate; }
void SetFrameRate(int framesPerSecond) { frameRate = std::max(1, framesPerSecond); }

void Advance(double seconds) {
  // A long stall counts as a third of a second, so nothing leaps ahead after it.
  seconds = std::clamp(seconds, 0.0, 1.0 / 3);
  ++frames;
  real += seconds;
  realDelta = static_cast<float>(seconds);
  now += seconds * Scale();
  delta = realDelta * Scale();
}

}  // namespace engine::Time
