/*
 * Adds a second share button to ChallengeShare; it runs the same capture but is counted under the
 * level's category and number.
 */
#include "social/referral/LevelCompleteRewardShare.h"

#include "engine/Class.h"
#include "social/referral/Invitation.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"

COMPONENT(ZARN_QOX::LevelCompleteRewardShare)

namespace ZARN_QOX {

void LevelCompleteRewardShare::OnFirstFrame() {
  // Binds the inherited Share button, which would not respond without this call.
  ChallengeShare::OnFirstFrame();
  QM_Common::Bind(this, LeaderboardShareBtn, &LevelCompleteRewardShare::LeaderboardShare);
}

void LevelCompleteRewardShare::LeaderboardShare() {
  Invitation::NoteThatPlayerShares(nullptr, [] {
    const GameData& player = DataManager::Instance->gameData;
    UTF::UtilityClass::AnalyticsLevelCategoryLeaderboardShare(
        player.CurrentLevelCategory, UTF::UtilityClass::GetCurrentLevelNumberFromCategory(player));
  });
  Start(CaptureAndShareScreenshot());
}

}  // namespace ZARN_QOX
