/*
 * Opens and closes the store page and credits bought coins, reporting each closing to the game
 * manager.
 */
#include "level/hud/QMStorePage.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "level/hud/QMDataManager.h"
#include "level/hud/QMGameManager.h"
#include "state/BaseQMCommonClass.h"

COMPONENT(QM_Common::QMStorePage)

namespace QM_Common {

void QMStorePage::OnFirstFrame() { CloseButton->click.Add(this, &QMStorePage::CloseStorePage); }
void QMStorePage::OpenStorePage() { Owner().Activate(true); }
void QMStorePage::CloseStorePage() {
  Owner().Activate(false);
  GameManager->CloseStorePage();
}
void QMStorePage::OnBuyCoins(int coin) {
  BaseQMCommonClass::ShowDebugText("On Buy Coins " + engine::ToText(coin), "#00FF00", 0);
  // The lambda takes its purse as auto, so Give may hand it purses of different types that offer
  // AddGoldCoinCount.
  GameManager->QMDataManager->Give([coin](auto& purse) { purse.AddGoldCoinCount(coin, 1); });
}

}  // namespace QM_Common
