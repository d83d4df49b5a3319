/*
 * Shows a friend's name and picture in a plain list row.
 */
#include "social/challenges/ChallengesAllFriendsItem.h"

#include "engine/Class.h"
#include "engine/Picture.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::ChallengesAllFriendsItem)

namespace ZARN_QOX {

void ChallengesAllFriendsItem::Initialize(std::string name) { QM_Common::Write(UserNameText, std::move(name)); }
void ChallengesAllFriendsItem::SetUserImage(std::string texture) {
  // Kept even when the row has no picture to show it in.
  UserTexture = std::move(texture);
  if (UserImage) UserImage->Show(UserTexture);
}

}  // namespace ZARN_QOX
