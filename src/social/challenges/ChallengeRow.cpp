/*
 * Holds what rows about another player have in common: looking that player up, showing face and
 * flag, and opening the profile. A derived row sets PlayerID and then calls AskWhoItIs, whose
 * answer arrives through the setters, two of them virtual.
 */
#include "social/challenges/ChallengeRow.h"

#include "engine/Class.h"
#include "engine/Picture.h"
#include "social/QMUserProfileManager.h"
#include "social/WhoIs.h"
#include "social/challenges/ChallengeFriendsMainMenu.h"
#include "social/profiles/QMUserProfileData.h"
#include "social/profiles/QMUserProfileImages.h"
#include "social/profiles/QMWorldFlags.h"
#include "social/webservice/Rows.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::ChallengeRow)

namespace ZARN_QOX {

void ChallengeRow::OnCreated() {
  QM_Common::Bind(this, FriendUserProfileButton, &ChallengeRow::OpenOtherUserProfilePage);
}

// Also when the page was closed before its rows came.
engine::Task<> ChallengeRow::AskWhoItIs() {
  // The row is a parameter and not a capture: a coroutine keeps its parameters across the wait,
  // while captures would vanish with the temporary lambda.
  return [](Ref<ChallengeRow> row) -> engine::Task<> {
    const Somebody other = co_await WhoIs(row->PlayerID);
    // The row may have gone during the wait, so it is tested again before use.
    if (!row || !other.isThere) co_return;
    // Without the image store the name and flag are still filled in.
    if (QMUserProfileImages::Instance)
      row->SetUserImage(QMUserProfileImages::Instance->GetUserProfileImages(other.face));
    row->SetCharacterName(other.name);
    row->SetCountryImage(other.country);
  }(this);
}

void ChallengeRow::SetUserImage(std::string texture) {
  UserTexture = std::move(texture);
  if (UserImage) UserImage->Show(UserTexture);
}
void ChallengeRow::SetCountryImage(std::string PlayerCountry) { QMWorldFlags::Show(CountryImage, PlayerCountry); }

void ChallengeRow::OpenOtherUserProfilePage() {
  if (!ChallengeFriendsMainMenu || !ChallengeFriendsMainMenu->QMUserProfileManager) return;
  // Somebody who is not among the stored friends, or whose stored text cannot be read, opens no
  // page.
  if (const std::string* known = QMUserProfileData::PlayerFriends.Find(PlayerID))
    if (const auto row = ReadRow<FriendRow>(*known))
      ChallengeFriendsMainMenu->QMUserProfileManager->ShowOtherUserProfilePage(*row);
}

}  // namespace ZARN_QOX
