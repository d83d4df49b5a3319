/*
 * Answers the events of the ending: its own sound replaces that of the room, three dialogues start
 * one by one, and the level is then ended.
 */
#include "levels/905/L905_Cut2Scripts.h"

#include "engine/Class.h"
#include "engine/Sound.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "levels/905/LevelManager_905.h"

COMPONENT(QM_Common::QM_Level_905::L905_Cut2Scripts)

namespace QM_Common::QM_Level_905 {

void L905_Cut2Scripts::cut2Start() {
  bgAudioManager->Switch(false);
  bgAudioManager2->audioSource->Switch(true);
}
void L905_Cut2Scripts::cut2Text1() { LevelManager_905->SwitchDia2(0); }
void L905_Cut2Scripts::cut2Text2() { LevelManager_905->SwitchDia3(0); }
void L905_Cut2Scripts::cut2Text3() { LevelManager_905->SwitchDia4(0); }
void L905_Cut2Scripts::cut2end() {
  bgAudioManager2->audioSource->Switch(false);
  // The watched end goes through the skip as well, so that marker and level end are handled in one
  // place.
  m_Skip();
}
void L905_Cut2Scripts::m_Skip() {
  cutscene2->Activate(false);
  BaseLvlManager->AddCustomStringToSaveData("905_Cutscene2");
  LevelManager_905->levelend();
}

}  // namespace QM_Common::QM_Level_905
