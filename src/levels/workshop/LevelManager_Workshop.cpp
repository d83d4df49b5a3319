#include "levels/workshop/LevelManager_Workshop.h"

#include "engine/Class.h"
#include "level/AnimationManager.h"
#include "level/BaseCutsceneManager.h"
#include "level/BaseLevelManager.h"
#include "level/BaseNumberSolving.h"
#include "level/SaveManager.h"
#include "level/TaskManager.h"

COMPONENT(QM_Common::QM_Level_Workshop::LevelManager_Workshop)

namespace QM_Common::QM_Level_Workshop {

void LevelManager_Workshop::OnEnabled() {
  SaveManager::LoadLevelData(BaseLevelManager->GetFolderName(), BaseLevelManager->CurrentLevelName);
}

void LevelManager_Workshop::OnFirstFrame() {
  const List<std::string> markers = SaveManager::LevelData.customSave;  // what follows may add some
  if (markers.Has("clueSeen")) ClueSeen();
  if (markers.Has("lockOpen")) BaseLevelManager->AnimationManager->SetCanPlay(2, 0, true);
  if (markers.Has("doorOpen")) BaseLevelManager->TaskManager->ShowTaskCompleted(0, 1);
  if (markers.Has("wellPart")) WellPart();
  if (!markers.Has("water")) return;
  const List<bool>& ticked = BaseLevelManager->TaskManager->IsTaskShown;
  if (ticked.Has(false))
    WaterDrawn();
  else
    Ending();
}

void LevelManager_Workshop::ClueSeen() {
  Lock->ClueViewed(0);
  BaseLevelManager->AddCustomStringToSaveData("clueSeen");
}

void LevelManager_Workshop::WellPart() {
  const auto& steps = BaseLevelManager->AnimationManager;
  if (steps->FindAnimationTypes(4, 0)->IsDone && steps->FindAnimationTypes(4, 1)->IsDone)
    steps->SetCanClick(4, 2, true);
  BaseLevelManager->AddCustomStringToSaveData("wellPart");
}

void LevelManager_Workshop::WaterDrawn() {
  BaseLevelManager->TaskManager->ShowTaskCompleted(1, -1);
  BaseLevelManager->AddCustomStringToSaveData("water");
}

void LevelManager_Workshop::Ending() { BaseCutsceneManager->TurnonCutsceneBlockCanvas(1); }

}  // namespace QM_Common::QM_Level_Workshop
