#include "menu/UpdateGold.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::UpdateGold)

namespace ZARN_QOX {

void UpdateGold::OnEnabled() {
  if (!DataManager::Instance) return;
  DataManager::Instance->OnUIUpdate.Add(this, &UpdateGold::UpdateGoldValue);
  UpdateGoldValue();
}

void UpdateGold::OnDisabled() {
  if (DataManager::Instance) DataManager::Instance->OnUIUpdate.Remove(this, &UpdateGold::UpdateGoldValue);
}

void UpdateGold::UpdateGoldValue() { text->Write(engine::ToText(DataManager::Instance->gameData.GoldCoinCount)); }

}  // namespace ZARN_QOX
