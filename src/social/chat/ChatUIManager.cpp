#include "social/chat/ChatUIManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChatUIManager)

namespace ZARN_QOX {

void ChatUIManager::SetUI() {}

}  // namespace ZARN_QOX
