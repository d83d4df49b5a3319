/*
 * Answers the events of the first cutscene: the room's sound goes off, the first dialogue starts,
 * and the end stores its marker and turns the sound on again.
 */
#include "levels/905/L905_Cut1Scripts.h"

#include "engine/Class.h"
#include "engine/Sound.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "levels/905/LevelManager_905.h"

COMPONENT(QM_Common::QM_Level_905::L905_Cut1Scripts)

namespace QM_Common::QM_Level_905 {

void L905_Cut1Scripts::cut1Start() { bgAudioManager->audioSource->Switch(false); }
void L905_Cut1Scripts::cut1Text() { LevelManager_905->SwitchDia1(0); }
void L905_Cut1Scripts::cut1end() {
  BaseLvlManager->AddCustomStringToSaveData("905_Cutscene1");
  cutscene1->Activate(false);
  bgAudioManager->audioSource->Switch(true);
}
void L905_Cut1Scripts::m_Skip() {
  cut1end();
  // Say writes this marker too, but a skip may come before it.
  BaseLvlManager->AddCustomStringToSaveData("Text1Played");
  LevelManager_905->HideDialogue();
}

}  // namespace QM_Common::QM_Level_905
