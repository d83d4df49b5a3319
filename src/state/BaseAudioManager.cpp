/*
 * Plays four shared clips through one AudioSource, and can send that source through the mixer's
 * group for sound effects.
 */
#include "state/BaseAudioManager.h"

#include "engine/Class.h"
#include "engine/Sound.h"
#include "state/BaseQMCommonClass.h"

COMPONENT(ZARN_QOX::BaseAudioManager)

namespace ZARN_QOX {

void BaseAudioManager::PlayButtonSound() { AudioSource->PlayClip(ButtonClick); }
void BaseAudioManager::PlayCollectSound() { AudioSource->PlayClip(CollectEffect); }
void BaseAudioManager::PlayShowCollectPanelSound() { AudioSource->PlayClip(ShowCollectPanelEffect); }
void BaseAudioManager::PlayPaymentSound() { AudioSource->PlayClip(Payment); }

engine::Routine BaseAudioManager::LoadResourcesAudioMixer() {
  using Common = QM_Common::BaseQMCommonClass;
  const engine::Mixer* mixer = engine::Mixer::Named(Common::AudioMixerPath);
  // Without the mixer or its group, the source keeps the output it has.
  if (mixer && mixer->HasGroup(Common::AudioMixerSFXGroupName))
    AudioSource->SetMixerGroup(Common::AudioMixerSFXGroupName);
  // Nothing here waits; this statement is what makes the function a coroutine, as its Routine
  // result needs.
  co_return;
}

}  // namespace ZARN_QOX
