#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// The numbered sounds of one part of a level: room music, a lock, a voice.
class AudioManager : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  List<std::string> AudioClips;
  Ref<engine::SoundSource> audioSource;  // on the same object when the scene names none
  bool IsMusic = false;                  // lowered while something lies over the room
  bool IsVoiceOver = false;              // silent when the player wants no voices
  float defaultVolume = 1;

  void StartPlayingAudio(int index);
  void StopPlayingAudio();
  void ChangeBGMusicVolume(bool bDecreaseVolume);
  void SetAudioSourceComponent();

  void OnCreated() override;
  void OnEnabled() override;
  void OnFirstFrame() override;

  FIELDS(BaseLevelManager, AudioClips, audioSource, IsMusic, IsVoiceOver)
  OPTIONAL(BaseLevelManager, audioSource)
  OPERATIONS(StartPlayingAudio, StopPlayingAudio, ChangeBGMusicVolume)

 private:
  void ReadDefaultVolume();
  bool hasDefaultVolume = false;
};

// Scenes may leave out any sound.
void PlaySound(const Ref<AudioManager>& sounds, int index);

}  // namespace QM_Common
