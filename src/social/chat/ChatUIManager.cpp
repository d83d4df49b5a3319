/*
 * Shows the name and the profile picture of the friend at ChatManager's selectedId.
 */
#include "social/chat/ChatUIManager.h"

#include "engine/Class.h"
#include "engine/Picture.h"
#include "social/chat/ChatManager.h"
#include "social/chat/ChatScreenManager.h"
#include "social/profiles/QMUserProfileImages.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::ChatUIManager)

namespace ZARN_QOX {

// To be called after selectedId is set, as Select does. A place without a friend gives an empty
// name and the picture for avatar 0.
void ChatUIManager::SetUI() {
  const int chosen = ChatManager::Instance->selectedId;
  QM_Common::Write(SelectedPlayerText, chatScreenManager->GetPlayerName(chosen));
  if (SelectedPlayerImg)
    SelectedPlayerImg->Show(
        QMUserProfileImages::Instance->GetUserProfileImages(chatScreenManager->GetPlayerAvator(chosen)));
}

}  // namespace ZARN_QOX
