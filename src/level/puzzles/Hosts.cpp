/*
 * Finds the game manager through the level and its hud, and passes a solved hint and the coins of
 * a win on to the level, doing nothing where a link of that chain is not set.
 */
#include "level/puzzles/Hosts.h"

#include "level/BaseLevelManager.h"
#include "level/hints/BaseHintManager.h"
#include "level/hud/MainContainerLevelManager.h"
#include "level/hud/QMGameManager.h"
#include "state/BaseQMCommonClass.h"

namespace QM_Common::Hosts {

QMGameManager* GameManagerOf(const Ref<BaseLevelManager>& level) {
  const MainContainerLevelManager* hud = level ? level->MainContainerLevelManager.Get() : nullptr;
  return hud ? hud->GameManager.Get() : nullptr;
}

void SolveHint(const Ref<BaseLevelManager>& level, int hintID) {
  if (hintID != -1 && level->BaseHintManager) level->BaseHintManager->OnHintObjectSolved(hintID);
}

void Reward(const Ref<BaseLevelManager>& level, bool isSkipped, int coins) {
  // A skip pays nothing even where the game gives rewards.
  if (!BaseQMCommonClass::GiveRewardOnComplete || isSkipped) return;
  if (QMGameManager* game = GameManagerOf(level)) game->OnGoldCoinCollectEffectMove(coins);
}

}  // namespace QM_Common::Hosts
