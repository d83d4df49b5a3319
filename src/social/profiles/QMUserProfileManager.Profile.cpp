/*
 * Fills two profile pages: the player's own, with its name editor, avatar and challenge results,
 * and somebody else's, with a friend button. A new name or avatar goes into DataManager's
 * userData, is saved, then UpdateUI and UpdatePlayerInDB follow. The other page opens from a
 * FriendRow, whose values are written at once while three routines fetch the rest. Their handles
 * and OtherUserProfilePlayerID belong to the player now shown, so ClearOtherUserProfile has to run
 * before another player's values go in.
 */
#include "social/QMUserProfileManager.h"

#include "engine/Clipboard.h"
#include "engine/Log.h"
#include "engine/Picture.h"
#include "engine/TextField.h"
#include "social/profiles/QMUserProfileData.h"
#include "social/profiles/QMUserProfileImages.h"
#include "social/profiles/QMWorldFlags.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/Rows.h"
#include "social/webservice/WebExchange.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"

using engine::ToText;
using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

namespace {

// How somebody's challenges ended.
struct Results {
  Ref<engine::Text> won, lost, rate;

  // The rate is a whole percentage with the fraction cut off: 2 wins and 1 loss give 200 / 3, so
  // 66%. Without a challenge it is 0%, which also avoids dividing by zero.
  void Show(int wins, int losses) const {
    const int all = wins + losses;
    Write(won, wins);
    Write(lost, losses);
    Write(rate, ToText(all == 0 ? 0 : wins * 100 / all) + "%");
  }
};

// Text that isn't a number as a whole counts as 0, so a part left empty needs no case of its own.
int CountIn(std::string_view text) {
  int count = 0;
  return engine::ReadWhole(text, count) ? count : 0;
}

// The answer is two numbers, either of which may be left out.
void ShowResults(const Results& results, std::string_view answer) {
  // With 7|---|---|3 the part before the mark gives 7 wins and the part after it 3 losses, hence
  // 70%. Without a mark the whole answer is read as wins. Whatever follows a second mark is
  // ignored.
  constexpr std::string_view mark = "|---|---|";
  const size_t middle = answer.find(mark);
  if (answer == "No Data" || middle == answer.npos) return results.Show(CountIn(answer), 0);
  const std::string_view rest = answer.substr(middle + mark.size());
  results.Show(CountIn(answer.substr(0, middle)), CountIn(rest.substr(0, rest.find(mark))));
}

// The player is taken by value because the routine outlives the call: after the wait, a reference
// into the manager could already name another player.
engine::Routine FetchResults(engine::Component&, std::string player, Results results, WebExchange::Work work) {
  const WebExchange::Reply reply =
      co_await WebExchange::Post(DatabaseLink::URLGetPlayerChallengeInfoFromDB, {{"PlayerID", player}}, work);
  ShowResults(results, reply.text);
}

engine::Routine FetchFriendsCount(engine::Component&, std::string player, Ref<engine::Text> text) {
  const WebExchange::Reply reply =
      co_await WebExchange::Post(DatabaseLink::URLGetFriendsListFromDBLink, {{"PlayerID", player}},
                                 {"FETCHING OTHER PLAYER FRIENDS LIST FROM DB", "HTTP"});
  // Compared as a whole, since this sentence is no list and mustn't be counted as one.
  const bool hasNone = reply.text == "You Have No Friends";
  Write(text, hasNone ? 0 : static_cast<int>(WebExchange::Records(reply.text).size()));
}

engine::Routine FetchWorldRank(engine::Component&, std::string player, Ref<engine::Text> text) {
  const WebExchange::Reply reply = co_await WebExchange::Post(
      DatabaseLink::URLGetPlayerRankFromDBLink,
      {{"PlayerID", player}, {"SearchBy", "00"}, {"PlayerCountry", ""}, {"PlayerState", ""}, {"PlayerCity", ""}},
      {"GETTING OTHER PLAYERS RANK LIST FROM DB", "HTTP"});
  // Otherwise the text keeps the dash that ClearOtherUserProfile put there before the fetch began.
  if (reply.IsGood() && reply.text != "ERROR") Write(text, reply.text);
}

}  // namespace

std::string QMUserProfileManager::LevelsOfAll(int completed) {
  return ToText(completed) + " / " + ToText(DataManager::Instance->GetTotalLevelsCount());
}

// The player's own

void QMUserProfileManager::ShowUserProfilePage() {
  SetShown(UserProfilePage, true);
  SetNameEditing(false);
}
void QMUserProfileManager::HideUserProfilePage() { SetShown(UserProfilePage, false); }

// Object 1 is the editing state, object 0 the plain one. The field is emptied both ways, so a
// rejected name doesn't come back the next time, and a typed name has to be read before this is
// called.
void QMUserProfileManager::SetNameEditing(bool isOn) {
  QM_Common::ShowOnly(ProfileUserNameEditObjects, isOn ? 1 : 0);
  if (ProfileUserNameUpdateInputField) ProfileUserNameUpdateInputField->Write("");
}
void QMUserProfileManager::EditProfileUserName() {
  SetNameEditing(true);
  if (ProfileUserNameUpdateInputField) ProfileUserNameUpdateInputField->Focus();
}
void QMUserProfileManager::RejectEditProfileUserName() { SetNameEditing(false); }
void QMUserProfileManager::AcceptEditProfileName() {
  // An empty name is ignored and the editor stays open.
  if (!ProfileUserNameUpdateInputField || ProfileUserNameUpdateInputField->Typed().empty()) return;
  DataManager::Instance->userData.PlayerUserName = WebExchange::AsField(ProfileUserNameUpdateInputField->Typed());
  DataManager::Instance->SaveUserData();
  SetNameEditing(false);
  UpdateUI();
  UpdatePlayerInDB();
}

// Picking the avatar already in use neither saves nor posts.
void QMUserProfileManager::ChangePlayerUserImage(int Index) {
  if (Index == PlayerUserImageIndex) return;
  DataManager::Instance->userData.PlayerUserImage = Index;
  DataManager::Instance->SaveUserData();
  UpdateUI();
  UpdatePlayerInDB();
}

void QMUserProfileManager::CopyUserIDToClipboard() { engine::Clipboard::Write(PlayerID); }

void QMUserProfileManager::GetPlayerChallengeInfo() {
  if (PlayerID.empty()) return;
  // No handle is kept: these texts belong to the player's own page, so closing somebody else's
  // doesn't stop this fetch.
  Start(FetchResults(*this, PlayerID,
                     {ProfileUserChallengeWinText, ProfileUserChallengeLostText, ProfileUserChallengeWinRateText},
                     {"FETCHING PLAYER CHALLENGE INFO FROM DB", "HTTP", "", "GET PLAYER CHALLENGE INFO FROM DB"}));
}

// Somebody else's

void QMUserProfileManager::ShowOtherUserProfilePage(const FriendRow& player) {
  if (player.PlayerID == PlayerID) return;
  ClearOtherUserProfile();
  SetShown(OtherUserProfilePage, true);
  IsInOtherUserProfilePage = true;
  OtherUserProfilePlayerID = player.PlayerID;
  Write(OtherUserProfileUserNameText, player.PlayerUserName);
  Write(OtherUserProfileUserIDText, player.PlayerID);
  Write(OtherUserProfileUserStarCountText, player.PlayerStarCount);
  Write(OtherUserProfileUserLevelCompletedText, LevelsOfAll(player.PlayerLevelCount));
  if (OtherUserProfileUserImage && QMUserProfileImages::Instance)
    OtherUserProfileUserImage->Show(QMUserProfileImages::Instance->GetUserProfileImages(player.PlayerAvatar));
  Write(OtherUserProfileUserCountryText, player.PlayerCountry.empty() ? "-" : player.PlayerCountry);
  QMWorldFlags::Show(OtherUserCountryImage, player.PlayerCountry);
  // Needs OtherUserProfilePlayerID, set above, to look up the friendship.
  ShowFriendButton(false);

  const std::string& id = OtherUserProfilePlayerID;
  // The handles are kept so that ClearOtherUserProfile can stop these fetches. The id refers to a
  // member that is cleared later, but the routines take their player by value.
  OtherUserProfileChallengeInfo = Start(FetchResults(
      *this, id,
      {OtherUserProfileChallengeWinText, OtherUserProfileChallengeLostText, OtherUserProfileChallengeWinRateText},
      {"FETCHING OTHER PLAYER CHALLENGE INFO FROM DB", "HTTP"}));
  OtherUserProfileFriendsCount = Start(FetchFriendsCount(*this, id, OtherUserProfileFriendsCountText));
  OtherUserProfileGlobalRank = Start(FetchWorldRank(*this, id, OtherUserProfileUserRankText));
}

void QMUserProfileManager::HideOtherUserProfilePage() {
  SetShown(OtherUserProfilePage, false);
  ClearOtherUserProfile();
}

// Late answers would be written into the next player's page.
void QMUserProfileManager::ClearOtherUserProfile() {
  for (engine::RoutineHandle* fetch :
       {&OtherUserProfileChallengeInfo, &OtherUserProfileFriendsCount, &OtherUserProfileGlobalRank})
    fetch->Stop();
  IsInOtherUserProfilePage = false;
  OtherUserProfilePlayerID.clear();
  for (const Ref<engine::Text>& text :
       {OtherUserProfileUserNameText, OtherUserProfileUserIDText, OtherUserProfileUserStarCountText,
        OtherUserProfileUserLevelCompletedText, OtherUserProfileUserCountryText})
    Write(text, "");
  // These two are fetched, so a dash stands until their answers arrive. The texts above are filled
  // by ShowOtherUserProfilePage itself.
  for (const Ref<engine::Text>& text : {OtherUserProfileFriendsCountText, OtherUserProfileUserRankText})
    Write(text, "-");
  Results{OtherUserProfileChallengeWinText, OtherUserProfileChallengeLostText, OtherUserProfileChallengeWinRateText}
      .Show(0, 0);
}

// What can be done next: unfriend, wait for an answer, or ask.
void QMUserProfileManager::ShowFriendButton(bool isAsked) {
  const std::string& player = OtherUserProfilePlayerID;
  const bool isFriend = UserFriendIDs.Has(player) || QMUserProfileData::PlayerFriends.Find(player);
  // Exactly one of the three buttons is shown. Friendship outweighs a request: a friend who is
  // still in OurRequestIDs gets the remove button. The argument lets a caller show a request that
  // isn't in OurRequestIDs yet.
  isAsked = !isFriend && (isAsked || OurRequestIDs.Has(player));
  SetShown(OtherUserRemoveFriendButton, isFriend);
  SetShown(OtherUserRequestedButton, isAsked);
  SetShown(OtherUserAddFriendButton, !isFriend && !isAsked);
}

engine::Routine QMUserProfileManager::OtherUserProfilePageAddFriend() {
  // Copied, since the page may show another player, or be closed, by the time the request is
  // answered.
  const std::string asked = OtherUserProfilePlayerID;
  if (asked.empty() || PlayerID.empty()) co_return;
  // Shown as asked at once, which also takes the add button away during the wait.
  ShowFriendButton(true);
  co_await SendFriendRequest(asked);
  // Now OurRequestIDs decides, so the add button returns if the request isn't in it. Another
  // player's page is left alone.
  if (OtherUserProfilePlayerID == asked) ShowFriendButton(false);  // it may have failed
}
void QMUserProfileManager::OtherUserProfilePageRemoveFriend() {
  if (OtherUserProfilePlayerID.empty() || PlayerID.empty()) return;
  // Hidden before the routine starts, so that a second press can't start another.
  SetShown(OtherUserRemoveFriendButton, false);
  Start(RemoveFriendFromUserProfilePageInDB());
}

}  // namespace ZARN_QOX
