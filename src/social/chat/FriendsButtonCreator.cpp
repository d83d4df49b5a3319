#include "social/chat/FriendsButtonCreator.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::FriendsButtonCreator)

namespace ZARN_QOX {

void FriendsButtonCreator::EnableMessageCount(int) {}
void FriendsButtonCreator::DisableMessageCount() {}
void FriendsButtonCreator::SetSelected() {}
void FriendsButtonCreator::SetDefault() {}
void FriendsButtonCreator::SetProfileImg() {}
void FriendsButtonCreator::UpdateLastMessageTime(std::string) {}

}  // namespace ZARN_QOX
