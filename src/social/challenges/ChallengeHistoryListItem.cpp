/*
 * Fills one row of the challenge history with the other player, the level, the time to beat and
 * the result. Plain values are written first, a known status is then replaced by a localized and
 * coloured text, and the question who the other player is comes last, when the id it needs is set.
 */
#include "social/challenges/ChallengeHistoryListItem.h"

#include "engine/Class.h"
#include "social/webservice/Rows.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"

COMPONENT(ZARN_QOX::ChallengeHistoryListItem)

using QM_Common::Write;

namespace ZARN_QOX {

namespace {

// What the other player has lost is won here.
struct Outcome {
  const char *status, *text;
  engine::Color color;
};
constexpr engine::Color red{1, 0, 0, 1}, green{0, 1, 0, 1}, white{1, 1, 1, 1};
// The first string is compared exactly with the stored status. "Defeat", for example, shows the
// text of QM_C_B10 in green.
constexpr Outcome outcomes[] = {{"Victory", "QM_C_B50", red},
                                {"Defeat", "QM_C_B10", green},
                                {"Pending", "QM_C_B339", white},
                                {"Quit", "QM_C_B340", red},
                                {"Declined", "QM_C_B341", red}};

}  // namespace

void ChallengeHistoryListItem::Initialize(HistoryRow challenge,
                                          Ref<ZARN_QOX::ChallengeFriendsMainMenu> challengefriendsmainmenu) {
  ChallengeFriendsMainMenu = std::move(challengefriendsmainmenu);
  PlayerID = challenge.PlayerID;
  // The id stands in for the name until SetCharacterName brings the real one.
  Write(ChallengerNameText, PlayerID);
  Write(LevelNameText, challenge.TargetName);
  Write(ChallengeTargetText, UTF::UtilityClass::SecondsToHoursFormat(challenge.TargetTimer));
  // A status that is not in the table stays visible as it was stored.
  Write(ResultTextText, challenge.ChallengeStatus);
  for (const Outcome& outcome : outcomes)
    if (ResultTextText && challenge.ChallengeStatus == outcome.status) {
      ResultTextText->Write(LocalizationManager::Localize(outcome.text));
      ResultTextText->SetColor(outcome.color);
    }
  AskWhoItIs();
}
void ChallengeHistoryListItem::SetCharacterName(std::string name) { Write(ChallengerNameText, std::move(name)); }

}  // namespace ZARN_QOX
