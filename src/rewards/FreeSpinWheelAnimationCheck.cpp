/*
 * Runs the animation at speed 1 while a free or bought spin is left and stops it at 0 otherwise,
 * once on enabling and again on each data update.
 */
#include "rewards/FreeSpinWheelAnimationCheck.h"

#include "engine/Animator.h"
#include "engine/Class.h"

COMPONENT(ZARN_QOX::FreeSpinWheelAnimationCheck)

namespace ZARN_QOX {

void FreeSpinWheelAnimationCheck::OnEnabled() {
  if (!DataManager::Instance) return;
  shown.Join(&DataManager::OnUIUpdate, this, &FreeSpinWheelAnimationCheck::UpdateUI);
  UpdateUI();
}
void FreeSpinWheelAnimationCheck::UpdateUI() {
  const GameData& player = DataManager::Instance->gameData;
  if (animator) animator->SetSpeed(player.FreeSpinCount > 0 || player.FreeSpinBought ? 1 : 0);
}

}  // namespace ZARN_QOX
