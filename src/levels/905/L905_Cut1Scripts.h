#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common::QM_Level_905 {

class LevelManager_905;

// Stands beside the animator of the first cutscene: the photograph is whole, and Mara knows the hill on it.
class L905_Cut1Scripts : public engine::Component {
 public:
  Ref<Object> cutscene1;
  Ref<QM_Level_905::LevelManager_905> LevelManager_905;
  Ref<BaseLevelManager> BaseLvlManager;
  Ref<AudioManager> bgAudioManager;  // of the room, silent meanwhile

  void cut1Start();
  void cut1Text();
  void cut1end();
  void m_Skip();  // the scene calls CutSceneSkipFun before it, which ends the dialogue and with it the task

  FIELDS(cutscene1, LevelManager_905, BaseLvlManager, bgAudioManager)
  OPERATIONS(cut1Start, cut1Text, cut1end, m_Skip)
};

}  // namespace QM_Common::QM_Level_905
