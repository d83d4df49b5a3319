/*
 * Keeps the flags' order in view once shown: ShowSideHintClue sets a flag by which OnEnabled shows
 * it again after OnDisabled has hidden it.
 */
#include "levels/917/OrderSolvingManager.h"

#include "engine/Class.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::QM_Level_917::OrderSolvingManager)

namespace QM_Common::QM_Level_917 {

void OrderSolvingManager::OnEnabled() {
  if (IsSideHintViewed) SetShown(sideHint, true);
}
void OrderSolvingManager::OnDisabled() {
  SetShown(sideHint, false);
  OrderSolving::OnDisabled();
}

void OrderSolvingManager::ShowSideHintClue() {
  SetShown(sideHint, true);
  IsSideHintViewed = true;
  OnSideClueViewed.Raise();
}

}  // namespace QM_Common::QM_Level_917
