/*
 * Keeps a list of short-lived sparks. Play fills it at once, or with `loops` leaves it to OnFrame
 * to add sparks evenly over time. OnFrame then ages, moves and slows them and drops those whose
 * life is over.
 */
#include "engine/Sparkle.h"

#include <cmath>
#include <numbers>

#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/Time.h"

COMPONENT(engine::Sparkle)

namespace engine {

void Sparkle::OnEnabled() {
  if (playsWhenEnabled && !playing) Play();
}

// Whoever waits for its end must not wait for what nobody sees.
void Sparkle::OnDisabled() {
  playing = false;
  sparks.clear();
}

void Sparkle::Play() {
  if (!IsLive()) return;
  playing = true;
  pending = 0;
  for (int i = 0; i < count && !loops; ++i) Add();
}

void Sparkle::Stop() { playing = false; }

void Sparkle::Add() {
  const float angle = Chance::Between(0, 2 * std::numbers::pi_v<float>), fast = speed * Chance::Between(0.4f, 1);
  sparks.push_back({Owner().Position().Flat(),
                    {std::cos(angle) * fast, std::sin(angle) * fast},
                    0,
                    life * Chance::Between(0.6f, 1),
                    size * Chance::Between(0.5f, 1)});
}

void Sparkle::OnFrame() {
  const float seconds = Time::Delta();
  // 16 sparks over a life of 0.8 seconds make 20 a second; a frame of 0.125 seconds adds 2 and
  // leaves 0.5 in `pending` for the next.
  if (playing && loops && life > 0)
    for (pending += seconds * count / life; pending >= 1; --pending) Add();
  for (Spark& spark : sparks) {
    spark.age += seconds;
    spark.at = spark.at + spark.speed * seconds;
    // The cap keeps a long frame from reversing the speed.
    spark.speed = spark.speed * (1 - std::min(1.0f, 1.5f * seconds));
  }
  std::erase_if(sparks, [](const Spark& spark) { return spark.age >= spark.life; });
  if (sparks.empty() && !loops) playing = false;
}

}  // namespace engine
