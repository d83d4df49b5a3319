/*
 * Slides the messages 100 units aside when deleting begins and back to 0 when it ends, over
 * TransitionTime, and shows the delete area in place of the send area, or the reverse.
 */
#include "social/chat/DeleteMessageMode.h"

#include "engine/Class.h"
#include "engine/Tween.h"
#include "social/chat/MessageContainer.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::DeleteMessageMode)

namespace ZARN_QOX {

void DeleteMessageMode::SetActive(bool on) {
  constexpr float aside = -100;  // uncovers what hides a message
  engine::Tweens::MoveAnchoredX(*Container->ContainerObject, on ? aside : 0, TransitionTime);
  QM_Common::SetShown(DeleteMessageArea, on);
  QM_Common::SetShown(SendMessageArea, !on);
}

}  // namespace ZARN_QOX
