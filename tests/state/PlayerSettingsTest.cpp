/*
 * Checks that volumes and switches reach the sound mixer and the saved record, and that a paused
 * game holds back its label updates. Reload stands for a restart: it empties the records in memory
 * and reads the files again.
 */
#include "engine/Sound.h"
#include "engine/Time.h"
#include "tests/state/PlayerState.h"

namespace {
class PlayerSettings : public PlayerState {
 protected:
  const engine::Mixer& mixer = *engine::Mixer::Named("Audio Mixer/Base Audio Mixer");
};
}  // namespace

TEST_F(PlayerSettings, VolumesReachTheMixerAndAreThereAtTheNextStart) {
  manager.SetMusicAudioVolume(0);
  manager.SetSFXAudioVolume(0.5f);
  EXPECT_EQ(mixer.Gain("Music"), 0);
  EXPECT_NEAR(mixer.Decibels("SFX"), -6.02, 0.01);

  // The mixer keeps its values over Reload, so both groups are set to full volume first. Otherwise
  // the old gains would pass for loaded ones.
  engine::Mixer::Named("Audio Mixer/Base Audio Mixer")->SetDecibels("Music", 0);
  engine::Mixer::Named("Audio Mixer/Base Audio Mixer")->SetDecibels("SFX", 0);
  Reload();
  manager.LoadMusicGroupVolume();
  EXPECT_EQ(mixer.Gain("Music"), 0);
  EXPECT_NEAR(mixer.Gain("SFX"), 0.5, 0.001);

  manager.EnableMusic();
  Reload();
  EXPECT_EQ(manager.GetMusicVolume(), 0.7f);
  EXPECT_EQ(manager.GetSFXVolume(), 0.7f);
  // A gain of 0.7 is 20 * log10(0.7), about -3.098 decibels.
  EXPECT_NEAR(mixer.Decibels("Music"), -3.098, 0.001);
}

TEST_F(PlayerSettings, SwitchesAreSaved) {
  manager.SetIsVoiceOverOn(false);
  manager.SetNeedHintConfirmation(false);
  manager.SetCurrentLevel(907);
  Reload();
  EXPECT_FALSE(manager.GetIsVoiceOverOn() || manager.GetNeedHintConfirmation());
  EXPECT_EQ(manager.GetCurrentLevel(), 907);
}

TEST_F(PlayerSettings, APausedGameShowsNothingNew) {
  manager.PassGame();
  manager.AddHintCount(1, 1);
  Wait(3);
  EXPECT_EQ(refreshes, 0);
  manager.ResumeGame();
  // The update asked for during the pause is not lost but comes once after it.
  Wait(1.25f);
  EXPECT_EQ(refreshes, 1);
}
