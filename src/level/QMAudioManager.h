#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// The sounds that all close-ups, panels and items of a level share. Quick repeats overlap.
class QMAudioManager : public engine::Component {
 public:
  static inline Ref<QMAudioManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Scene;

  Ref<engine::SoundSource> AudioSource;
  std::string ZoomShotOpenSound, ZoomShotCloseSound, InventoryObjectClickSound, InventoryObjectMoveSound,
      InnerPanelOpenSound, InnerPanelCloseSound;
  // What any thing says that has no sound of its own
  std::string OpenSound, UnlockSound, UncoverSound, LockedSound, WrongItemSound, WalkSound;

  static void Play(std::string QMAudioManager::*sound);  // nothing in a scene without it
  void PlayZoomShotOpenSound();
  void PlayZoomShotCloseSound();
  void PlayInventoryObjectClickSound();
  void PlayInventoryObjectMoveSound();
  void PlayInnerPanelOpenSound();
  void PlayInnerPanelCloseSound();

  FIELDS(AudioSource, ZoomShotOpenSound, ZoomShotCloseSound, InventoryObjectClickSound, InventoryObjectMoveSound,
         InnerPanelOpenSound, InnerPanelCloseSound, OpenSound, UnlockSound, UncoverSound, LockedSound, WrongItemSound,
         WalkSound)
  OPERATIONS(PlayZoomShotOpenSound, PlayZoomShotCloseSound, PlayInventoryObjectClickSound, PlayInventoryObjectMoveSound,
             PlayInnerPanelOpenSound, PlayInnerPanelCloseSound)
};

// A sound that all levels share; the scene's own while there is no QMAudioManager.
void PlaySound(void (QMAudioManager::*shared)(), const Ref<AudioManager>& own, int index);

}  // namespace QM_Common
