#pragma once
#include "social/challenges/ChallengeRow.h"

namespace ZARN_QOX {

// A challenge that the player has sent or played, and how it ended.
class ChallengeHistoryListItem : public ChallengeRow {
 public:
  Ref<engine::Text> ChallengerNameText, LevelNameText, ChallengeTargetText, ResultTextText;

  void Initialize(HistoryRow challenge, Ref<ZARN_QOX::ChallengeFriendsMainMenu> challengefriendsmainmenu);
  void SetCharacterName(std::string name) override;

  FIELDS(ChallengerNameText, LevelNameText, ChallengeTargetText, ResultTextText)
  REQUIRED()
};

}  // namespace ZARN_QOX
