#include "menu/RRMainMenu.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::RRMainMenu)

namespace ZARN_QOX {

void RRMainMenu::CheckWelcomeBonus() {}
void RRMainMenu::CollectCoin() {}
void RRMainMenu::HideWelcomeBonus() {}

}  // namespace ZARN_QOX
