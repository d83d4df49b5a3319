/*
 * Shows somebody who has asked for a friendship and passes on the player's answer.
 * InitFriendRequestProfile gets only the sender's id, so it writes that at once and leaves name,
 * portrait and country to GetPlayerInfo, which asks WhoIs and hands the result to ShowSender.
 * Accepting and declining share Answer and differ only in the manager's method they give it.
 */
#include "social/friends/QMFriendRequestProfile.h"

#include "engine/Class.h"
#include "engine/Picture.h"
#include "social/QMUserProfileManager.h"
#include "social/WhoIs.h"
#include "social/profiles/QMUserProfileImages.h"
#include "social/profiles/QMWorldFlags.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::QMFriendRequestProfile)

using QM_Common::Write;

namespace ZARN_QOX {

void QMFriendRequestProfile::InitFriendRequestProfile(Ref<ZARN_QOX::QMUserProfileManager> manager,
                                                      std::string requestID, std::string senderPlayerID) {
  QMUserProfileManager = std::move(manager);
  RequestID = std::move(requestID);
  PlayerID = std::move(senderPlayerID);
  Write(PlayerProfilePlayerIDText, PlayerID);
  GetPlayerInfo();
}

// Also when the page was closed before its rows came.
engine::Task<> QMFriendRequestProfile::GetPlayerInfo() {
  // The row is a parameter and not a capture, because a coroutine keeps its parameters across a
  // wait, while the captures would vanish with the lambda.
  return [](Ref<QMFriendRequestProfile> row) -> engine::Task<> {
    const Somebody sender = co_await WhoIs(row->PlayerID);
    // The row may be gone by the time the answer comes.
    if (row) row->ShowSender(sender);
  }(this);
}
void QMFriendRequestProfile::ShowSender(const Somebody& sender) {
  // Without an answer the whole row is hidden. If the answer is that nobody has this id, the row
  // stays, with the id alone.
  if (!sender.isAnswered) Owner().Activate(false);
  if (!sender.isThere) return;
  PlayerUserName = sender.name;
  PlayerProfileImageIndex = sender.face;
  PlayerCountry = sender.country;
  if (PlayerProfileImage && QMUserProfileImages::Instance)
    PlayerProfileImage->Show(QMUserProfileImages::Instance->GetUserProfileImages(PlayerProfileImageIndex));
  Write(PlayerProfileNameText, PlayerUserName);
  Write(PlayerProfileCountryText, PlayerCountry);
  SetCountryImage();
}
void QMFriendRequestProfile::SetCountryImage() { QMWorldFlags::Show(CountryImage, PlayerCountry); }

void QMFriendRequestProfile::AcceptFriendRequest() {
  Start(Answer(&ZARN_QOX::QMUserProfileManager::AcceptFriendRequest));
}
void QMFriendRequestProfile::DeclineFriendRequest() {
  Start(Answer(&ZARN_QOX::QMUserProfileManager::DeclineFriendRequest));
}
engine::Routine QMFriendRequestProfile::Answer(GivenAnswer answer) {
  const auto setClickable = [this](bool is) {
    QM_Common::SetClickable(AcceptFriendRequestButton, is);
    QM_Common::SetClickable(DeclineFriendRequestButton, is);
  };
  // Both buttons rest during the wait, so that a request is not accepted and declined at once.
  setClickable(false);
  co_await ((*QMUserProfileManager).*answer)(PlayerID, RequestID);
  setClickable(true);  // whoever is still listed can be answered again
}

}  // namespace ZARN_QOX
