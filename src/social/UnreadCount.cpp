#include "social/UnreadCount.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "engine/Text.h"
#include "social/chat/ChatManager.h"

COMPONENT(ZARN_QOX::UnreadCount)

namespace ZARN_QOX {

void UnreadCount::OnFirstFrame() {
  if (!ChatManager::Instance) return;
  ChatManager::Instance->UpdateUnseenMessages.Add(this, &UnreadCount::Show);
  Show();
}

void UnreadCount::Show() {
  const int friends = ChatManager::Instance->GetTotalUnseenMessages();
  badge->Activate(friends > 0);
  number->Write(engine::ToText(friends));
}

}  // namespace ZARN_QOX
