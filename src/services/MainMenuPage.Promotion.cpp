/*
 * Gives the promotion steps of the menu page empty bodies, so calling them changes nothing.
 */
#include "menu/MainMenuPage.h"

namespace ZARN_QOX {

void MainMenuPage::LoadPopScene(bool) {}
void MainMenuPage::DelayLoadPopUp() {}
void MainMenuPage::PromotionCheck() {}
void MainMenuPage::NewPromotionAddon() {}
void MainMenuPage::NewPromotionAddonIOS() {}
void MainMenuPage::NewPromotionAddonPart2() {}

}  // namespace ZARN_QOX
