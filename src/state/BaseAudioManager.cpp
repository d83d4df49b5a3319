#include "state/BaseAudioManager.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Sound.h"
#include "state/BaseQMCommonClass.h"
#include "state/ButtonSound.h"

COMPONENT(ZARN_QOX::BaseAudioManager)
COMPONENT(ZARN_QOX::ButtonSound)

namespace ZARN_QOX {

void BaseAudioManager::PlayButtonSound() { AudioSource->PlayClip(ButtonClick); }
void BaseAudioManager::PlayCollectSound() { AudioSource->PlayClip(CollectEffect); }
void BaseAudioManager::PlayShowCollectPanelSound() { AudioSource->PlayClip(ShowCollectPanelEffect); }

engine::Routine BaseAudioManager::LoadResourcesAudioMixer() {
  using Common = QM_Common::BaseQMCommonClass;
  const engine::Mixer* mixer = engine::Mixer::Named(Common::AudioMixerPath);
  if (mixer && mixer->HasGroup(Common::AudioMixerSFXGroupName))
    AudioSource->SetMixerGroup(Common::AudioMixerSFXGroupName);
  co_return;
}

void ButtonSound::OnFirstFrame() { button->click.Add(this, &ButtonSound::PlayButtonSound); }
void ButtonSound::PlayButtonSound() {
  if (BaseAudioManager::Instance) BaseAudioManager::Instance->PlayButtonSound();
}

}  // namespace ZARN_QOX
