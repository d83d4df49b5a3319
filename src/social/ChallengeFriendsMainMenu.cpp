/*
 * Registers the home screen's challenge menu as an engine component.
 */
#include "social/ChallengeFriendsMainMenu.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChallengeFriendsMainMenu)

namespace ZARN_QOX {

void ChallengeFriendsMainMenu::OnClickChallengeButton() {}

}  // namespace ZARN_QOX
