#include "social/chat/MessageVisibilityChecker.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::MessageVisibilityChecker)

namespace ZARN_QOX {

List<Message> MessageVisibilityChecker::GetVisibleMessages() { return {}; }
std::string MessageVisibilityChecker::GetLastVisibleMessageDate() { return {}; }

}  // namespace ZARN_QOX
