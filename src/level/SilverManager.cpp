/*
 * Keeps the book on collected silver coins and keys, and hides their buttons. When the scene
 * starts, both lists of buttons are hidden and the saved record for the level's folder is loaded.
 * Collecting goes one way for coins and keys: find the thing by its ID, note the ID under the
 * current level's name, save, hide the button, then pass the amount on to the game manager. The
 * record lives in SaveManager and is shared, so it has to be loaded before anything is collected.
 */
#include "level/SilverManager.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Scenes.h"
#include "level/BaseLevelManager.h"
#include "level/MainContainerLevelManager.h"
#include "level/QMGameManager.h"
#include "level/SaveManager.h"

COMPONENT(QM_Common::SilverManager)

namespace QM_Common {

namespace {

void Hide(const Ref<engine::Button>& button) {
  if (button) button->Owner().Activate(false);
}

// Both arms of the choice give a reference into the list, so the id lands in the stored entry and
// not in a copy. The first id 3 of a level makes an entry with {3}; a later 5 finds that entry and
// makes it {3, 5}.
void Record(List<JSONSilverManagerData>& entries, const std::string& level, int id) {
  const int index = entries.IndexWhere([&](const JSONSilverManagerData& entry) { return entry.key == level; });
  (index < 0 ? entries.Add(JSONSilverManagerData{level, {}}) : entries[index]).values.Add(id);
}

}  // namespace

void SilverManager::OnCreated() { OnLevelRewarded(); }

void SilverManager::OnFirstFrame() {
  // A manager that is already set is kept. The type is qualified because the member of the same
  // name hides it here.
  if (!BaseLevelManager) BaseLevelManager = engine::Scenes::Find<QM_Common::BaseLevelManager>();
  SaveManager::LoadSilverManagerData(BaseLevelManager->GetFolderName());
  OnLevelRewarded();
}

void SilverManager::OnLevelRewarded() {
  for (const SilverCoin& coin : SilverCoins) Hide(coin.SilverCoinButton);
  for (const SilverKey& key : SilverKeys) Hide(key.SilverKeyButton);
}

void SilverManager::OnCollectSilverCoin(int coinID) {
  const Shared<SilverCoin> coin = SilverCoins.Find([coinID](const SilverCoin& c) { return c.ID == coinID; });
  // An unknown ID ends here, before anything is recorded, saved or counted.
  if (!coin) return;
  Record(SaveManager::LevelSilverManagerData.JSONCoins, BaseLevelManager->CurrentLevelName, coinID);
  SaveManager::SaveSilverManagerData(BaseLevelManager->GetFolderName());
  Hide(coin->SilverCoinButton);
  BaseLevelManager->MainContainerLevelManager->GameManager->OnAddSilverCoinCount(coin->SilverCoinAmount,
                                                                                 coin->ShowEffect);
}

void SilverManager::OnCollectSilverKey(int keyID) {
  const Shared<SilverKey> key = SilverKeys.Find([keyID](const SilverKey& k) { return k.ID == keyID; });
  if (!key) return;
  // Keys go to their own list, so a key and a coin may share an ID. Saving follows at once, before
  // the count is raised.
  Record(SaveManager::LevelSilverManagerData.JSONKeys, BaseLevelManager->CurrentLevelName, keyID);
  SaveManager::SaveSilverManagerData(BaseLevelManager->GetFolderName());
  Hide(key->SilverKeyButton);
  BaseLevelManager->MainContainerLevelManager->GameManager->OnAddSilverKeyCount(key->SilverKeyAmount, key->ShowEffect);
}

}  // namespace QM_Common
