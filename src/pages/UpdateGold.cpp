/*
 * Writes the gold count into a label when enabled, then at each OnUIUpdate until disabled.
 */
#include "pages/UpdateGold.h"

#include "engine/Class.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::UpdateGold)

namespace ZARN_QOX {

void UpdateGold::OnEnabled() {
  // Without a DataManager nothing is joined and the label keeps its text.
  if (!DataManager::Instance) return;
  events.Join(&DataManager::OnUIUpdate, this, &UpdateGold::UpdateGoldValue);
  UpdateGoldValue();
}

void UpdateGold::OnDisabled() { events.Leave(); }

void UpdateGold::UpdateGoldValue() { QM_Common::Write(text, DataManager::Instance->gameData.GoldCoinCount); }

}  // namespace ZARN_QOX
