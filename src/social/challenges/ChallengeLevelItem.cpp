#include "social/challenges/ChallengeLevelItem.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChallengeLevelItem)

namespace ZARN_QOX {

void ChallengeLevelItem::Initialize(int, int, Ref<ChallengeFriendsMainMenu>) {}
void ChallengeLevelItem::SelectLevel() {}
void ChallengeLevelItem::ChangeState(bool) {}

}  // namespace ZARN_QOX
