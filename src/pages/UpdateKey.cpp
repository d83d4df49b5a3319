/*
 * Writes the key count into a label whenever OnUIUpdate is raised, from enabling until disabling.
 */
#include "pages/UpdateKey.h"

#include "engine/Class.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::UpdateKey)

namespace ZARN_QOX {

void UpdateKey::OnEnabled() {
  if (!DataManager::Instance) return;
  events.Join(&DataManager::OnUIUpdate, this, &UpdateKey::UpdateKeyValue);
  // Must come after Join: this label gets its first value through the event itself.
  DataManager::Instance->InvokeUIUpdate();  // all labels, this one too
}

void UpdateKey::OnDisabled() { events.Leave(); }

void UpdateKey::UpdateKeyValue() { QM_Common::Write(text, DataManager::Instance->gameData.KeyCount); }

}  // namespace ZARN_QOX
