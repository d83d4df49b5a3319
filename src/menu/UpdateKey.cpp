/*
 * Keeps a label at the current key count by listening to OnUIUpdate while enabled. It joins the
 * event before raising it, so its own first text comes by the same path as later ones.
 */
#include "menu/UpdateKey.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::UpdateKey)

namespace ZARN_QOX {

void UpdateKey::OnEnabled() {
  if (!DataManager::Instance) return;
  DataManager::Instance->OnUIUpdate.Add(this, &UpdateKey::UpdateKeyValue);
  DataManager::Instance->InvokeUIUpdate();  // all labels, this one too
}

void UpdateKey::OnDisabled() {
  if (DataManager::Instance) DataManager::Instance->OnUIUpdate.Remove(this, &UpdateKey::UpdateKeyValue);
}

void UpdateKey::UpdateKeyValue() { text->Write(engine::ToText(DataManager::Instance->gameData.KeyCount)); }

}  // namespace ZARN_QOX
