/*
 * Checks that clicks and effects share one sound source: a button's click runs through its
 * ButtonSound to the manager, and a new sound replaces the one before it.
 */
#include "state/BaseAudioManager.h"

#include <gtest/gtest.h>

#include "engine/Button.h"
#include "engine/Loop.h"
#include "engine/Sound.h"
#include "state/ButtonSound.h"

using namespace ZARN_QOX;

TEST(BaseAudioManager, PlaysOneSoundAtATimeForAllButtons) {
  auto& sounds = Object::Make("sounds").Add<BaseAudioManager>();
  auto& source = sounds.Owner().Add<engine::SoundSource>();
  sounds.AudioSource = &source;
  sounds.ButtonClick = "sounds/click.wav";
  sounds.CollectEffect = "sounds/collect.wav";
  auto& button = Object::Make("button").Add<engine::Button>();
  button.Owner().Add<ButtonSound>().button = &button;
  engine::Loop::Frame(0.01);

  // Four fifths of the sound's length. Two such frames outlast one click, so the source can still
  // play after the second just because that click began anew; one more frame ends it. A length of
  // 0 would prove nothing.
  const float most = 0.8f * engine::Sounds::LengthOf("sounds/click.wav");
  ASSERT_GT(most, 0);
  button.click.Raise();
  engine::Loop::Frame(most);
  EXPECT_TRUE(source.IsPlaying());
  button.click.Raise();
  engine::Loop::Frame(most);
  EXPECT_TRUE(source.IsPlaying()) << "the second click starts anew";
  engine::Loop::Frame(most);
  EXPECT_FALSE(source.IsPlaying());

  button.click.Raise();
  sounds.PlayCollectSound();
  EXPECT_EQ(source.Clip(), "sounds/collect.wav");

  // A later scene brings its own manager, but the first one stays the shared instance.
  Object& second = Object::Make("sounds of the next scene");
  second.Add<BaseAudioManager>();
  engine::Loop::Frame(0.01);
  EXPECT_EQ(BaseAudioManager::Instance.Get(), &sounds);
}
