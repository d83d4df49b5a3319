/*
 * Checks that a Hold stops game time and sounds for as long as at least one exists, while real
 * time runs on, and that settings made meanwhile take effect when it ends.
 */
#include "engine/Hold.h"

#include <gtest/gtest.h>

#include <optional>

#include "engine/Sound.h"
#include "engine/Time.h"
#include "tests/engine/Frames.h"

namespace Time = engine::Time;

TEST(Hold, StopsClockAndSoundsUntilTheLastIsGone) {
  engine::SoundSource& sound = Object::Make("sound").Add<engine::SoundSource>();
  sound.PlayClip("sounds/click.wav");
  // Optionals, so that each of the two can end at a moment of its own.
  std::optional<engine::Hold> advert(std::in_place), form(std::in_place);
  const double now = Time::Now(), real = Time::Real();
  Frames(20);
  advert.reset();
  Frames(20);
  EXPECT_EQ(Time::Scale(), 0);
  EXPECT_EQ(Time::Now(), now);
  // 40 frames of 0.1 seconds.
  EXPECT_NEAR(Time::Real(), real + 4, 0.001);
  EXPECT_TRUE(sound.IsPlaying()) << "it never came to its end";
  form.reset();
  Frames(10);
  EXPECT_NEAR(Time::Now(), now + 1, 0.001);
  EXPECT_FALSE(sound.IsPlaying());
}

TEST(Hold, WhatTheGameSetsMeanwhileCountsAfterwards) {
  engine::SoundSource& sound = Object::Make("sound").Add<engine::SoundSource>();
  for (const bool stops : {true, false}) {
    sound.PlayClip("sounds/click.wav");
    {
      const engine::Hold advert;
      Time::SetScale(stops ? 0 : 0.5f);
      engine::Sounds::SetPaused(stops);
      EXPECT_EQ(Time::Scale(), 0);
      Frames(20);
      EXPECT_TRUE(sound.IsPlaying());
    }
    Frames(20);
    EXPECT_EQ(Time::Scale(), stops ? 0 : 0.5f);
    // A paused sound hasn't come to its end and still counts as playing; the other one ran out
    // during the 20 frames.
    EXPECT_EQ(sound.IsPlaying(), stops);
  }
}
