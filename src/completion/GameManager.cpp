#include "completion/GameManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::GameManager)

namespace ZARN_QOX {

void GameManager::CheckIsRateUsPop(const List<int>&) {}
void GameManager::ShowInLevelAdPopUp() {}
void GameManager::ShowNeededGoldCoinCount(int) {}
void GameManager::ShowNeededSkipCount(int) {}

}  // namespace ZARN_QOX
