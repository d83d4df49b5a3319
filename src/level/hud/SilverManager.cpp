/*
 * Hides silver coins and keys and handles their collection. A pickup is looked up by its ID,
 * recorded under the current level's name, saved, hidden and then counted by the game manager.
 * Coins and keys follow the same path but have separate lists in the shared save data.
 */
#include "level/hud/SilverManager.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/SaveManager.h"
#include "level/hud/MainContainerLevelManager.h"
#include "level/hud/QMGameManager.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::SilverManager)

namespace QM_Common {

// Hides the buttons already at creation, before the level has been looked up; this works because
// hiding needs the two lists alone.
void SilverManager::OnCreated() { OnLevelRewarded(); }

void SilverManager::OnFirstFrame() {
  // The level reference may be left empty in the scene, so it is looked up before its folder name
  // is needed.
  FindLevel(BaseLevelManager);
  SaveManager::LoadSilverManagerData(BaseLevelManager->GetFolderName());
  OnLevelRewarded();
}

void SilverManager::OnLevelRewarded() {
  for (const SilverCoin& coin : SilverCoins) SetShown(coin.SilverCoinButton, false);
  for (const SilverKey& key : SilverKeys) SetShown(key.SilverKeyButton, false);
}

void SilverManager::OnCollectSilverCoin(int coinID) {
  const Shared<SilverCoin> coin = SilverCoins.Find([coinID](const SilverCoin& c) { return c.ID == coinID; });
  // An unknown ID ends here, before anything is saved or counted.
  if (!coin) return;
  // The ID is recorded, not the amount: a coin with ID 3 worth 5 adds 3 to this list, while the
  // game manager is given 5.
  EntryOf(SaveManager::LevelSilverManagerData.JSONCoins, BaseLevelManager->CurrentLevelName).values.Add(coinID);
  SaveManager::SaveSilverManagerData(BaseLevelManager->GetFolderName());
  SetShown(coin->SilverCoinButton, false);
  BaseLevelManager->MainContainerLevelManager->GameManager->OnAddSilverCoinCount(coin->SilverCoinAmount,
                                                                                 coin->ShowEffect);
}

void SilverManager::OnCollectSilverKey(int keyID) {
  const Shared<SilverKey> key = SilverKeys.Find([keyID](const SilverKey& k) { return k.ID == keyID; });
  if (!key) return;
  EntryOf(SaveManager::LevelSilverManagerData.JSONKeys, BaseLevelManager->CurrentLevelName).values.Add(keyID);
  SaveManager::SaveSilverManagerData(BaseLevelManager->GetFolderName());
  SetShown(key->SilverKeyButton, false);
  BaseLevelManager->MainContainerLevelManager->GameManager->OnAddSilverKeyCount(key->SilverKeyAmount, key->ShowEffect);
}

}  // namespace QM_Common
