#include "social/chat/MessageContainer.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::MessageContainer)

namespace ZARN_QOX {

void MessageContainer::AddMessageUI(const Message&, const std::string&) {}
void MessageContainer::ClearMessages() {}
List<Message> MessageContainer::LoadMessages() { return {}; }
List<Message> MessageContainer::LoadMessages(int) { return {}; }
void MessageContainer::LoadMessagesIntoContainerBatch(int) {}

}  // namespace ZARN_QOX
