/*
 * Plays a source only while soundEnabled is set and the source is there. The free PlaySound does
 * nothing as long as no SoundManager exists.
 */
#include "minigames/box-slide/SoundManager.h"

#include "engine/Class.h"
#include "minigames/box-slide/GameManager.h"

COMPONENT(QM_Common::Earned_Coins::P11::SoundManager)

namespace QM_Common::Earned_Coins::P11 {

void SoundManager::PlaySound(const Ref<engine::SoundSource>& source) const {
  if (GameManager::soundEnabled && source) source->Play();
}

void PlaySound(Ref<engine::SoundSource> SoundManager::*sound) {
  if (const auto& sounds = SoundManager::Instance) sounds->PlaySound((*sounds).*sound);
}

}  // namespace QM_Common::Earned_Coins::P11
