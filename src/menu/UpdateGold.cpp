/*
 * Writes the gold count into a label when enabled and again at each OnUIUpdate, until disabling
 * leaves the event. Without a DataManager it neither joins nor writes.
 */
#include "menu/UpdateGold.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::UpdateGold)

namespace ZARN_QOX {

void UpdateGold::OnEnabled() {
  if (!DataManager::Instance) return;
  events.Join(&DataManager::OnUIUpdate, this, &UpdateGold::UpdateGoldValue);
  UpdateGoldValue();
}

void UpdateGold::OnDisabled() { events.Leave(); }

void UpdateGold::UpdateGoldValue() { text->Write(engine::ToText(DataManager::Instance->gameData.GoldCoinCount)); }

}  // namespace ZARN_QOX
