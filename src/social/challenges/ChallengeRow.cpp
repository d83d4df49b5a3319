#include "social/challenges/ChallengeRow.h"

#include "engine/Class.h"
#include "engine/Picture.h"
#include "level/SceneParts.h"
#include "social/ChallengeFriendsMainMenu.h"
#include "social/QMUserProfileManager.h"
#include "social/WhoIs.h"
#include "social/profiles/QMUserProfileData.h"
#include "social/profiles/QMUserProfileImages.h"
#include "social/profiles/QMWorldFlags.h"
#include "social/webservice/Rows.h"

COMPONENT(ZARN_QOX::ChallengeRow)

namespace ZARN_QOX {

void ChallengeRow::OnCreated() {
  QM_Common::Bind(this, FriendUserProfileButton, &ChallengeRow::OpenOtherUserProfilePage);
}

engine::Routine ChallengeRow::AskWhoItIs() {
  const Somebody other = co_await WhoIs(PlayerID);
  if (!other.isThere) co_return;
  if (QMUserProfileImages::Instance) SetUserImage(QMUserProfileImages::Instance->GetUserProfileImages(other.face));
  SetCharacterName(other.name);
  SetCountryImage(other.country);
}

void ChallengeRow::SetUserImage(std::string texture) {
  UserTexture = std::move(texture);
  if (UserImage) UserImage->Show(UserTexture);
}
void ChallengeRow::SetCountryImage(std::string PlayerCountry) { QMWorldFlags::Show(CountryImage, PlayerCountry); }

void ChallengeRow::OpenOtherUserProfilePage() {
  if (!ChallengeFriendsMainMenu || !ChallengeFriendsMainMenu->QMUserProfileManager) return;
  if (const std::string* known = QMUserProfileData::PlayerFriends.Find(PlayerID))
    if (const auto row = ReadRow<FriendRow>(*known))
      ChallengeFriendsMainMenu->QMUserProfileManager->ShowOtherUserProfilePage(*row);
}

}  // namespace ZARN_QOX
