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

// The sounds that all close-ups, panels and items of a level share. Quick repeats overlap.
class QMAudioManager : public engine::Component {
 public:
  static inline Ref<QMAudioManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Scene;

  Ref<engine::SoundSource> AudioSource;
  std::string ZoomShotOpenSound, ZoomShotCloseSound, InventoryObjectClickSound, InventoryObjectMoveSound,
      InnerPanelOpenSound, InnerPanelCloseSound;

  void PlayZoomShotOpenSound();
  void PlayZoomShotCloseSound();
  void PlayInventoryObjectClickSound();
  void PlayInventoryObjectMoveSound();
  void PlayInnerPanelOpenSound();
  void PlayInnerPanelCloseSound();

  FIELDS(AudioSource, ZoomShotOpenSound, ZoomShotCloseSound, InventoryObjectClickSound, InventoryObjectMoveSound,
         InnerPanelOpenSound, InnerPanelCloseSound)
  OPERATIONS(PlayZoomShotOpenSound, PlayZoomShotCloseSound, PlayInventoryObjectClickSound, PlayInventoryObjectMoveSound,
             PlayInnerPanelOpenSound, PlayInnerPanelCloseSound)
};

// Scenes may leave out any sound.
void PlaySound(const Ref<AudioManager>& sounds, int index);
// A sound that all levels share; the scene's own while there is no QMAudioManager.
void PlaySound(void (QMAudioManager::*shared)(), const Ref<AudioManager>& own, int index);

}  // namespace QM_Common
