#include "menu/LevelSelectionManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::LevelSelectionManager)

namespace ZARN_QOX {

void LevelSelectionManager::OpenStorePage(StorePageID) {}
void LevelSelectionManager::showPopUp(int) {}
void LevelSelectionManager::UpdateState() {}
void LevelSelectionManager::UpdateUIGoldText() {}
void LevelSelectionManager::GetPackedTimer() {}
void LevelSelectionManager::UpdateRatingData() {}
void LevelSelectionManager::SetChapterImg() {}
void LevelSelectionManager::EnableObj(int) {}
void LevelSelectionManager::ResetStar() {}
void LevelSelectionManager::LoadHomePage() {}
void LevelSelectionManager::LoadSupportScene() {}
void LevelSelectionManager::LoadNewsPage() {}
void LevelSelectionManager::LoadReferralPage() {}
void LevelSelectionManager::LoadDailyPuzzle() {}
void LevelSelectionManager::CloseSupportPage() {}
void LevelSelectionManager::CloseStorePage() {}
void LevelSelectionManager::CloseNewsPage() {}
void LevelSelectionManager::CloseReferralPage() {}
void LevelSelectionManager::OpenFreeSpinWheel() {}
void LevelSelectionManager::StartTimer() {}
void LevelSelectionManager::SaveState() {}
engine::Routine LevelSelectionManager::DisplayTime() { co_return; }
void LevelSelectionManager::InitializeWindow() {}
void LevelSelectionManager::OpenNextLevelOnUnlock() {}

}  // namespace ZARN_QOX
