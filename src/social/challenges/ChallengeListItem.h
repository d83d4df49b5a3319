/*
 * Declares the row of a received challenge, which adds the answers and the shared record to what
 * the common row does.
 */
#pragma once
#include "social/challenges/ChallengeRow.h"
#include "state/ChallengeFriends.h"

namespace ZARN_QOX {

// A challenge that a friend has sent.
class ChallengeListItem : public ChallengeRow {
 public:
  Shared<ZARN_QOX::ChallengeFriends> ChallengeFriends;  // becomes the current one when it is accepted

  Ref<engine::Text> ChallengerName, ChallengeTarget, LevelName;
  Ref<engine::Button> AcceptButton, DeclineButton;
  Ref<engine::Button> WinButton, LoseButton;  // for administrators

  void OnCreated() override;
  void Initialize(Shared<ZARN_QOX::ChallengeFriends> challengefriends,
                  Ref<ZARN_QOX::ChallengeFriendsMainMenu> challengefriendsmainmenu);
  // Both overrides also write to the record, so that face and name outlast the row wherever the
  // record is still held.
  void SetUserImage(std::string texture) override;
  void SetCharacterName(std::string name) override;
  // Shows both buttons; nothing in this class hides them again.
  void ShowCheat();
  void AcceptChallenge();
  void DeclineChallenge();
  void WinChallenge();
  void LoseChallenge();

  FIELDS(ChallengerName, ChallengeTarget, LevelName, AcceptButton, DeclineButton, WinButton, LoseButton)
  REQUIRED()

 private:
  // Sets the flag and the record together, before the page is asked to act on them.
  void MakeCurrent();
};

}  // namespace ZARN_QOX
