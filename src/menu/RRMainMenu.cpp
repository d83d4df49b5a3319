/*
 * Offers the welcome coins once home is free, and pays them once. The routine waits for the entry
 * and for open pages before CheckWelcomeBonus decides on the panel. CollectCoin pays and plays the
 * effect, whose callback saves and closes through HideWelcomeBonus.
 */
#include "menu/RRMainMenu.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "pages/CollectEffect.h"
#include "rewards/OneByOne.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::RRMainMenu)

namespace ZARN_QOX {

void RRMainMenu::OnFirstFrame() { Start(WelcomeAfterEntry()); }

engine::Routine RRMainMenu::WelcomeAfterEntry() {
  // The flag lies outside this component, so a home that is loaded again skips the five seconds.
  if (!UTF::UtilityData::MainMenuAnimShown) co_await engine::Seconds(5);
  UTF::UtilityData::MainMenuAnimShown = true;
  interactionState.SetInteractionState();
  co_await UntilNoPageIsOpen();
  CheckWelcomeBonus();
}

void RRMainMenu::CheckWelcomeBonus() {
  ShowCoins();
  QM_Common::SetShown(WelcomeBonus, !DataManager::Instance->gameData.StartingWelcomeBonusClaimed);
}

// The mark comes first: neither a second press nor a restart pays again.
void RRMainMenu::CollectCoin() {
  constexpr int bonus = 30;
  DataManager& data = *DataManager::Instance;
  // The exchange gives back the old value: false on the first press, which pays 30, true on the
  // second, which leaves.
  if (std::exchange(data.gameData.StartingWelcomeBonusClaimed, true)) return;
  data.AddGoldCoinCount(bonus, -1);
  CollectEffect::Play(CoinCollectEffect, bonus, [this] { HideWelcomeBonus(); });
}

void RRMainMenu::HideWelcomeBonus() {
  ShowCoins();
  DataManager& data = *DataManager::Instance;
  // Set here too, because this method can also be called without CollectCoin.
  data.gameData.StartingWelcomeBonusClaimed = true;
  data.SaveGameData();
  data.InvokeUIUpdate();
  QM_Common::SetShown(WelcomeBonus, false);
}

void RRMainMenu::ShowCoins() {
  if (GoldCoinCountText) GoldCoinCountText->Write(engine::ToText(DataManager::Instance->gameData.GoldCoinCount));
}

}  // namespace ZARN_QOX
