#include "menu/NewLevelSelectionManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::NewLevelSelectionManager)

namespace ZARN_QOX {

void NewLevelSelectionManager::AddState(EnumLevelCategory) {}
void NewLevelSelectionManager::AddStateUIChanges(EnumLevelCategory) {}
void NewLevelSelectionManager::UpdateUIChanges() {}
void NewLevelSelectionManager::RemoveListenter() {}
void NewLevelSelectionManager::GetTargetCurrentLevelPos(int) {}
void NewLevelSelectionManager::MoveScrollViewHorizontally(float) {}
float NewLevelSelectionManager::CalculateValue(int) { return {}; }
void NewLevelSelectionManager::ChangeRectWidth(Ref<Object>, float, int) {}
void NewLevelSelectionManager::OpenNextLevelOnUnlock() {}
void NewLevelSelectionManager::showPopUp(int) {}
void NewLevelSelectionManager::SetLevelNumberImg() {}
List<std::string> NewLevelSelectionManager::GetSprite(int, int) { return {}; }
int NewLevelSelectionManager::CheckLevelState(int) { return {}; }

}  // namespace ZARN_QOX
