// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/AudioManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::AudioManager)
COMPONENT(QM_Common::QMAudioManager)

namespace QM_Common {

void AudioManager::StartPlayingAudio(int /*index*/) {}
void AudioManager::StopPlayingAudio() {}
void AudioManager::ChangeBGMusicVolume(bool /*bDecreaseVolume*/) {}
void AudioManager::SetAudioSourceComponent() {}
void AudioManager::OnCreated() {}
void AudioManager::OnFirstFrame() {}
void QMAudioManager::PlayZoomShotOpenSound() {}
void QMAudioManager::PlayZoomShotCloseSound() {}
void QMAudioManager::PlayInventoryObjectClickSound() {}
void QMAudioManager::PlayInventoryObjectMoveSound() {}
void QMAudioManager::PlayInnerPanelOpenSound() {}
void QMAudioManager::PlayInnerPanelCloseSound() {}
void QMAudioManager::OnFirstFrame() {}

}  // namespace QM_Common
