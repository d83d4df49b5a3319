/*
 * Plays numbered clips through one sound source and lowers music while something lies over the
 * room. The source is looked up on first need, so the playing and volume methods also work before
 * OnCreated. The volume found first is kept as the default, and later changes are worked out from
 * it.
 */
#include "level/AudioManager.h"

#include "engine/Class.h"
#include "engine/Object.h"
#include "engine/Sound.h"
#include "level/BaseLevelManager.h"
#include "state/BaseAudioManager.h"
#include "state/DataManager.h"

COMPONENT(QM_Common::AudioManager)

namespace QM_Common {

void AudioManager::OnCreated() { SetAudioSourceComponent(); }

// Also used before it was created, by views that are still closed.
void AudioManager::SetAudioSourceComponent() {
  if (!audioSource) audioSource = Owner().Get<engine::SoundSource>();
}

void AudioManager::OnEnabled() {
  if (IsVoiceOver && audioSource) audioSource->Switch(ZARN_QOX::DataManager::PlayerRecord().IsVoiceOverOn);
}

void AudioManager::OnFirstFrame() {
  FindLevel(BaseLevelManager);
  // Without a shared audio manager the source keeps its own mixer group.
  if (const auto& shared = ZARN_QOX::BaseAudioManager::Instance; shared && audioSource)
    audioSource->SetMixerGroup(IsMusic ? shared->MusicMixerGroup : shared->SFXMixerGroup);
  ReadDefaultVolume();
}

void AudioManager::ReadDefaultVolume() {
  SetAudioSourceComponent();
  // Only the first reading counts; a later one could take a lowered volume for the default.
  if (hasDefaultVolume || !audioSource) return;
  hasDefaultVolume = true;
  defaultVolume = audioSource->Volume();
}

void AudioManager::StartPlayingAudio(int index) {
  SetAudioSourceComponent();
  if (AudioClips.IsIndex(index) && audioSource) audioSource->PlayClip(AudioClips[index]);
}

void AudioManager::StopPlayingAudio() {
  SetAudioSourceComponent();
  if (!audioSource) return;
  audioSource->Stop();
  audioSource->Show("");
}

void AudioManager::ChangeBGMusicVolume(bool bDecreaseVolume) {
  if (!IsMusic) return;
  ReadDefaultVolume();
  // Halving starts from the default: 0.8 becomes 0.4, and a second request still gives 0.4.
  if (audioSource) audioSource->SetVolume(bDecreaseVolume ? defaultVolume / 2 : defaultVolume);
}

void PlaySound(const Ref<AudioManager>& sounds, int index) {
  if (sounds) sounds->StartPlayingAudio(index);
}

}  // namespace QM_Common
