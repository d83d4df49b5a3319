#include "social/QMUserProfileManager.h"

#include "level/SceneParts.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/WebExchange.h"

using QM_Common::Write;

namespace ZARN_QOX {

void QMUserProfileManager::ShowUserRankPage() {}
void QMUserProfileManager::HideUserRankPage() {}
void QMUserProfileManager::OpenRankWorldTabPanel() {}
void QMUserProfileManager::OpenRankCountryTabPanel() {}
void QMUserProfileManager::OpenRankStateTabPanel() {}
void QMUserProfileManager::OpenRankCityTabPanel() {}
void QMUserProfileManager::OpenRankFriendsTabPanel() {}
void QMUserProfileManager::ClickRankPageRefresh() {}
void QMUserProfileManager::ClickMainMenuRefresh() {}
void QMUserProfileManager::GetPlayerRank() {
  if (PlayerID.empty()) return;
  if (PlayerWorldRank == -1)
    Start(GetPlayerRankFromDB());
  else
    UpdatePlayerRank();
}
engine::Routine QMUserProfileManager::GetPlayerRankFromDB() {
  const WebExchange::Reply reply = co_await WebExchange::Post(
      DatabaseLink::URLGetPlayerRankFromDBLink,
      {{"PlayerID", PlayerID}, {"SearchBy", "00"}, {"PlayerCountry", ""}, {"PlayerState", ""}, {"PlayerCity", ""}},
      {"GETTING PLAYERS RANK LIST FROM DB", "HTTP"});
  int rank = 0;
  if (!engine::ReadWhole(reply.text, rank)) co_return;
  PlayerRank = PlayerWorldRank = rank;
  UpdatePlayerRank();
}
void QMUserProfileManager::UpdatePlayerRank() {
  for (const Ref<engine::Text>& text : {MainMenuUserRankText, ProfileUserRankText}) Write(text, PlayerWorldRank);
}
void QMUserProfileManager::UpdatePlayerRankGlobalText() {}

}  // namespace ZARN_QOX
