/*
 * Draws one row of the chat list: its badge with the message count, its highlight, portrait and
 * last time. Each method changes one of these on request and leaves the others alone.
 */
#include "social/chat/FriendsButtonCreator.h"

#include "engine/Class.h"
#include "engine/Picture.h"
#include "social/profiles/QMUserProfileImages.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::FriendsButtonCreator)

using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

// Green marks waiting messages, and the row moves ahead of its siblings. DisableMessageCount turns
// the picture white again but leaves the row where it is.
void FriendsButtonCreator::EnableMessageCount(int count) {
  SetShown(messageObj, true);
  Write(messgaeCount, count);
  if (messageImg) messageImg->SetColor({0, 1, 0, 1});
  if (Owner().Parent()) Owner().MoveFirst();
}
void FriendsButtonCreator::DisableMessageCount() {
  SetShown(messageObj, false);
  if (messageImg) messageImg->SetColor({1, 1, 1, 1});
}

void FriendsButtonCreator::SetSelected() {
  if (SelectedImg) SelectedImg->Show(selectedSprite);
}
void FriendsButtonCreator::SetDefault() {
  if (SelectedImg) SelectedImg->Show(defaultSprite);
}
void FriendsButtonCreator::SetProfileImg() {
  if (ProfileImg) ProfileImg->Show(QMUserProfileImages::Instance->GetUserProfileImages(playerAvatarId));
}
void FriendsButtonCreator::UpdateLastMessageTime(std::string time) { Write(lastMessageTimeText, std::move(time)); }

}  // namespace ZARN_QOX
