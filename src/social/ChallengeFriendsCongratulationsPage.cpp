/*
 * Registers the page that ends a friend challenge as an engine component.
 */
#include "social/ChallengeFriendsCongratulationsPage.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChallengeFriendsCongratulationsPage)

namespace ZARN_QOX {

void ChallengeFriendsCongratulationsPage::OpenChallengeFriendsList() {}

}  // namespace ZARN_QOX
