/*
 * Writes the star total into a label when enabled, then at each OnUIUpdate until the component is
 * disabled.
 */
#include "pages/UpdateStar.h"

#include "engine/Class.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::UpdateStar)

namespace ZARN_QOX {

void UpdateStar::OnEnabled() {
  if (!DataManager::Instance) return;
  events.Join(&DataManager::OnUIUpdate, this, &UpdateStar::UpdateStarValue);
  UpdateStarValue();
}
void UpdateStar::UpdateStarValue() { QM_Common::Write(text, DataManager::Instance->gameData.TotalStarCount); }

}  // namespace ZARN_QOX
