#include "social/referral/AddFriendsShare.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::AddFriendsShare)

namespace ZARN_QOX {

void AddFriendsShare::ShareText() {}
void AddFriendsShare::ShareLink() {}
std::string AddFriendsShare::OurLink() { return {}; }

}  // namespace ZARN_QOX
