#include "social/challenges/ChallengeFriendsMainMenu.h"
#include "engine/Picture.h"
#include "pages/CollectEffect.h"
#include "rewards/OneByOne.h"
#include "social/ListPage.h"
#include "social/OpenSteps.h"
#include "social/challenges/ChallengeHistoryListItem.h"
#include "social/profiles/QMUserProfileData.h"
#include "social/profiles/QMUserProfileImages.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/Rows.h"
#include "social/webservice/WebExchange.h"
#include "state/DataManager.h"
#include "state/SaveLater.h"
#include "state/SceneParts.h"
#include "state/UtilityData.h"

using QM_Common::SetShown;
using QM_Common::Write;
using UTF::UtilityData::ChallengeDefeatReward;
using UTF::UtilityData::ChallengeDefeatStarReward;

namespace ZARN_QOX {

// Challenges that the player has sent, and how those of others have ended. They are fetched once in a run, when the
// player asks for it, and when one has changed.

void ChallengeFriendsMainMenu::SetChallengesHistoryList() {
  if (DataManager::Instance->userData.PlayerID.empty()) return SetShown(NoChallengeHistoryText, true);
  QMUserProfileData::PlayerChallengeHistory.IsEmpty() ? FetchChallengesHistoryList() : ListHistory();
}
void ChallengeFriendsMainMenu::FetchChallengesHistoryList() {
  if (!IsRefreshing) Start(GetChallengesHistoryFromDB());
}
engine::Routine ChallengeFriendsMainMenu::GetChallengesHistoryFromDB() {
  {
    const ListPage list({ChallengesHistoryListContent, {}, LoadingAnimation}, IsRefreshing);
    SetShown(NoChallengeHistoryText, false);
    co_await OpenSteps::DoAll();
    const WebExchange::Reply reply = co_await WebExchange::Post(
        DatabaseLink::URLGetChallengesFromDB, {{"PlayerID", DataManager::Instance->userData.PlayerID}},
        {"GETTING CHALLENGES HISTORY LIST FROM DB", "HTTP"});
    if (!reply.IsGood()) DataManager::Instance->NoInternetPopUp.Raise();
    QMUserProfileData::PlayerChallengeHistory.Clear();
    if (reply.text != "No Challenge Records")
      for (const std::string& record : WebExchange::Records(reply.text))
        QMUserProfileData::PlayerChallengeHistory.Add(record);
  }
  ListHistory();
  CatchUp();
}
void ChallengeFriendsMainMenu::ListHistory() {
  ListPage list({ChallengesHistoryListContent, &ChallengeHistoryListItemTemplate->Owner(), LoadingAnimation,
                 NoChallengeHistoryText},
                IsRefreshing);
  for (const std::string& record : QMUserProfileData::PlayerChallengeHistory)
    if (const auto row = ReadRow<HistoryRow>(record)) list.Add<ChallengeHistoryListItem>().Initialize(*row, this);
}

// What friends have lost pays the player: at the next visit of home, and there as soon as it is known.

void ChallengeFriendsMainMenu::CheckForChallengesVictoryClaimCount() {
  if (DataManager::Instance->userData.PlayerID.empty()) return;
  askingForClaims.Stop();
  askingForClaims = Start(GetPlayerChallengeClaimCountFromDB());
}
// What is asked for here is what "Reset" takes away: nobody asks again while one is still to be done.
engine::Routine ChallengeFriendsMainMenu::GetPlayerChallengeClaimCountFromDB() {
  const std::string player = DataManager::Instance->userData.PlayerID;
  // The button pays what its page shows, so the next ones wait until it is closed.
  co_await UntilNoPageIsOpen();
  co_await OpenSteps::DoAll();
  if (OpenSteps::IsSettled(OpenStepKind::ResetClaims, player)) co_return;
  const WebExchange::Reply reply = co_await WebExchange::Post(
      DatabaseLink::URLGetPlayerChallengeClaimCountFromDB, {{"PlayerID", player}},
      {"GETTING PLAYER CHALLENGE CLAIM COUNT FROM DB", "HTTP", "", "GET PLAYER CHALLENGE CLAIM COUNT FROM DB"});
  int count = 0;
  if (!engine::ReadWhole(reply.text, count) || count <= 0) co_return;
  co_await UntilNoPageIsOpen();
  ShowChallengeClaimPage(count);
}

void ChallengeFriendsMainMenu::ShowChallengeClaimPage(int count) {
  const DataManager& data = *DataManager::Instance;
  ChallengeRewardCount = count;
  SetShown(ChallengesVictoryClaimPage, true);
  Write({ChallengesVictoryCountText, ChallengesVictoryCountText2}, count);
  Write(ChallengeVictoryGoldCoinText, data.gameData.GoldCoinCount);
  Write(ChallengeVictoryStarText, data.gameData.TotalStarCount);
  Write(ChallengeVictoryPlayerNameText, data.userData.PlayerUserName);
  if (ChallengeVictoryPlayerImage && QMUserProfileImages::Instance)
    ChallengeVictoryPlayerImage->Show(
        QMUserProfileImages::Instance->GetUserProfileImages(data.userData.PlayerUserImage));
  SetShown(ChallengeVictoryClaimButton, true);
  QM_Common::Bind(this, ChallengeVictoryClaimButton, &ChallengeFriendsMainMenu::ClaimChallengeVictoryReward);
}
void ChallengeFriendsMainMenu::ClaimChallengeVictoryReward() {
  SetShown(ChallengeVictoryClaimButton, false);
  if (ChallengeVictoryClaimButton)
    ChallengeVictoryClaimButton->click.Remove(this, &ChallengeFriendsMainMenu::ClaimChallengeVictoryReward);
  DataManager& data = *DataManager::Instance;
  const OpenStep reset{OpenStepKind::ResetClaims, data.userData.PlayerID, ""};
  const int coins = ChallengeRewardCount * ChallengeDefeatReward;
  {
    const SaveLater together;
    data.AddStarEarnedCoinCount(ChallengeRewardCount * ChallengeDefeatStarReward, -1);
    data.AddGoldCoinCount(coins, -1);
    OpenSteps::Note(reset);
    SaveLater::Now();
  }
  OpenSteps::Do(reset);
  CollectEffect::Play(ChallengesVictoryClaimEffect, coins, [this] { ClaimChallengeVictoryStarReward(); });
}
void ChallengeFriendsMainMenu::ClaimChallengeVictoryStarReward() {
  Write(ChallengeVictoryGoldCoinText, DataManager::Instance->gameData.GoldCoinCount);
  CollectEffect::Play(ChallengesVictoryStarClaimEffect, ChallengeRewardCount * ChallengeDefeatStarReward,
                      [this] { DelayHideChallengeVictoryClaimPage(); });
}
void ChallengeFriendsMainMenu::DelayHideChallengeVictoryClaimPage() {
  Write(ChallengeVictoryStarText, DataManager::Instance->gameData.TotalStarCount);
  DataManager::Instance->InvokeUIUpdate();
  CallLater(&ChallengeFriendsMainMenu::HideChallengeVictoryClaimPage, 0.5f);
}
void ChallengeFriendsMainMenu::HideChallengeVictoryClaimPage() { SetShown(ChallengesVictoryClaimPage, false); }

void ChallengeFriendsMainMenu::UpdatePlayerChallengeClaimCount() {
  OpenSteps::Do({OpenStepKind::ResetClaims, DataManager::Instance->userData.PlayerID, ""});
}

}  // namespace ZARN_QOX
