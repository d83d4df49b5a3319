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

// A sound that all levels share; the scene's own while there is no QMAudioManager.
void PlaySound(void (QMAudioManager::*shared)(), const Ref<AudioManager>& own, int index);

}  // namespace QM_Common
