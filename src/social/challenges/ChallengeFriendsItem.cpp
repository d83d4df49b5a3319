#include "social/challenges/ChallengeFriendsItem.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChallengeFriendsItem)

namespace ZARN_QOX {

void ChallengeFriendsItem::Initialize(std::string, std::string, bool,
                                      Ref<ZARN_QOX::ChallengeFriendsCongratulationsPage>, int, int, int, std::string,
                                      std::string, std::string, int) {}
void ChallengeFriendsItem::SetButtonState() {}

}  // namespace ZARN_QOX
