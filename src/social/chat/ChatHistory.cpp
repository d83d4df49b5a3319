#include "social/chat/ChatHistory.h"

namespace ZARN_QOX {

NewContainer::NewContainer(const std::string&) {}
List<Message> NewContainer::LoadMessages() { return {}; }
void NewContainer::AddMessage(Message) {}
void NewContainer::SaveMessages(const List<Message>&) {}

}  // namespace ZARN_QOX
