/*
 * Starts a dialog as LastScene does and then shows the skip button; Script gives the base class
 * the level's manager, so levelManager must be set.
 */
#include "levels/912/Cutscene.h"

#include "engine/Class.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/912/LevelManager_912.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::QM_Level_912::Cutscene)

namespace QM_Common::QM_Level_912 {

void Cutscene::PlayDialog(int id) {
  LastScene::PlayDialog(id);
  SetShown(baseCutsceneManager->SkipButton, true);
}
LevelScript& Cutscene::Script() const { return *levelManager; }

}  // namespace QM_Common::QM_Level_912
