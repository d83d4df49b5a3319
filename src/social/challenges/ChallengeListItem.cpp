/*
 * Shows a challenge received from a friend and carries out the player's answer. The row shares its
 * record with whatever becomes the current challenge, so a name or face that arrives late reaches
 * both. Accepting, winning and losing make the challenge current before the page goes on, while
 * declining settles it without ever making it current.
 */
#include "social/challenges/ChallengeListItem.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "social/challenges/ChallengeFriendsMainMenu.h"
#include "social/webservice/NotificationData.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"

COMPONENT(ZARN_QOX::ChallengeListItem)

using QM_Common::Write;
using UTF::UtilityClass::IsLevelStillToCome;

namespace ZARN_QOX {

void ChallengeListItem::OnCreated() {
  // This override replaces the base version, which binds the profile button; without the call that
  // button would do nothing.
  ChallengeRow::OnCreated();
  QM_Common::Bind(this, AcceptButton, &ChallengeListItem::AcceptChallenge);
  QM_Common::Bind(this, DeclineButton, &ChallengeListItem::DeclineChallenge);
  QM_Common::Bind(this, WinButton, &ChallengeListItem::WinChallenge);
  QM_Common::Bind(this, LoseButton, &ChallengeListItem::LoseChallenge);
}

void ChallengeListItem::Initialize(Shared<ZARN_QOX::ChallengeFriends> challengefriends,
                                   Ref<ZARN_QOX::ChallengeFriendsMainMenu> challengefriendsmainmenu) {
  ChallengeFriends = std::move(challengefriends);
  ChallengeFriendsMainMenu = std::move(challengefriendsmainmenu);
  // Has to be set before AskWhoItIs, which looks the other player up by this id.
  PlayerID = ChallengeFriends->ChallengerID;
  Write(ChallengerName, ChallengeFriends->ChallengerName);
  Write(LevelName, ChallengeFriends->TargetName);
  // The cast drops the fraction: 75.9 seconds are shown as 75.
  Write(ChallengeTarget, UTF::UtilityClass::SecondsToHoursFormat(static_cast<int>(ChallengeFriends->TargetTimer)));
  AskWhoItIs();
}

// Page and level show the same face and name.
void ChallengeListItem::SetUserImage(std::string texture) {
  // Copied here first, since the next line moves the texture away.
  ChallengeFriends->ChallengerImage = texture;
  ChallengeRow::SetUserImage(std::move(texture));
}
void ChallengeListItem::SetCharacterName(std::string name) {
  Write(ChallengerName, name);
  ChallengeFriends->ChallengerName = std::move(name);
}
void ChallengeListItem::ShowCheat() {
  QM_Common::SetShown(WinButton, true);
  QM_Common::SetShown(LoseButton, true);
}

void ChallengeListItem::MakeCurrent() {
  CurrentActiveChallenge::IsInChallenge = true;
  // Shares the record instead of copying it, which lets later changes by this row show in the
  // level.
  CurrentActiveChallenge::CurrentChallenge = ChallengeFriends;
}
void ChallengeListItem::AcceptChallenge() {
  const bool isThere = !IsLevelStillToCome(ChallengeFriends->LevelNo);
  engine::Log::Info(std::string("TQ : CHALLENGE LEVEL ") + (isThere ? "" : "NOT ") +
                    "AVAILABLE FOR USER : " + engine::Log::FirstLine(ChallengeFriends->TargetName) + " : " +
                    engine::ToText(ChallengeFriends->LevelNo));
  // Leaves before anything is made current, so a level that this game does not have yet leaves the
  // running state untouched.
  if (!isThere) return ChallengeFriendsMainMenu->ShowUpdateGamePopUp();
  MakeCurrent();
  ChallengeFriendsMainMenu->ShowVersusPage();
}
void ChallengeListItem::DeclineChallenge() {
  // Both buttons are locked before the challenge is settled, so a second press cannot answer it
  // again.
  QM_Common::SetClickable(AcceptButton, false);
  QM_Common::SetClickable(DeclineButton, false);
  ChallengeFriendsMainMenu->Settle(ChallengeFriends, "Declined");
}

void ChallengeListItem::WinChallenge() {
  // The page's call gets no challenge as argument, so the current one has to be set beforehand;
  // the same holds for losing.
  MakeCurrent();
  ChallengeFriendsMainMenu->SkipWinChallenge();
}
void ChallengeListItem::LoseChallenge() {
  MakeCurrent();
  ChallengeFriendsMainMenu->SkipLoseChallenge();
}

}  // namespace ZARN_QOX
