/*
 * Plays sounds shared by a level's parts through one AudioSource, each method passing its own clip
 * name to PlayOnTop. Code without a reference goes through Instance, by Play or PlaySound.
 */
#include "level/QMAudioManager.h"

#include "engine/Class.h"
#include "engine/Sound.h"
#include "level/AudioManager.h"

COMPONENT(QM_Common::QMAudioManager)

namespace QM_Common {

void QMAudioManager::PlayZoomShotOpenSound() { AudioSource->PlayOnTop(ZoomShotOpenSound); }
void QMAudioManager::PlayZoomShotCloseSound() { AudioSource->PlayOnTop(ZoomShotCloseSound); }
void QMAudioManager::PlayInventoryObjectClickSound() { AudioSource->PlayOnTop(InventoryObjectClickSound); }
void QMAudioManager::PlayInventoryObjectMoveSound() { AudioSource->PlayOnTop(InventoryObjectMoveSound); }
void QMAudioManager::PlayInnerPanelOpenSound() { AudioSource->PlayOnTop(InnerPanelOpenSound); }
void QMAudioManager::PlayInnerPanelCloseSound() { AudioSource->PlayOnTop(InnerPanelCloseSound); }

// The pointer to member picks the clip, as in Play(&QMAudioManager::LockedSound).
void QMAudioManager::Play(std::string QMAudioManager::*sound) {
  if (Instance) Instance->AudioSource->PlayOnTop((*Instance).*sound);
}

// The two-argument call reaches another overload, so this doesn't recurse.
void PlaySound(void (QMAudioManager::*shared)(), const Ref<AudioManager>& own, int index) {
  if (QMAudioManager* all = QMAudioManager::Instance.Get())
    (all->*shared)();
  else
    PlaySound(own, index);
}

}  // namespace QM_Common
