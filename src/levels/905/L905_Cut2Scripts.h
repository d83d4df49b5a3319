#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common::QM_Level_905 {

class LevelManager_905;

// Stands beside the animator of the ending: Mara tells Tom on the phone where they have to go.
class L905_Cut2Scripts : public engine::Component {
 public:
  Ref<Object> cutscene2;
  Ref<QM_Level_905::LevelManager_905> LevelManager_905;
  Ref<BaseLevelManager> BaseLvlManager;
  Ref<engine::SoundSource> bgAudioManager;  // of the room, silent meanwhile
  Ref<AudioManager> bgAudioManager2;        // of the ending

  void cut2Start();
  void cut2Text1();
  void cut2Text2();
  void cut2Text3();
  void cut2end();
  void m_Skip();

  FIELDS(cutscene2, LevelManager_905, BaseLvlManager, bgAudioManager, bgAudioManager2)
  OPERATIONS(cut2Start, cut2Text1, cut2Text2, cut2Text3, cut2end, m_Skip)
};

}  // namespace QM_Common::QM_Level_905
