#include "social/challenges/ChallengeFriendsCongratulationsPage.h"

#include "completion/CongratulationPage.h"
#include "content/LoadingPage.h"
#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Picture.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "pages/CollectEffect.h"
#include "social/OpenSteps.h"
#include "social/challenges/ChallengeFriendsManager.h"
#include "social/challenges/Challenges.h"
#include "social/profiles/QMUserProfileImages.h"
#include "social/webservice/NotificationData.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/SaveLater.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::ChallengeFriendsCongratulationsPage)

using namespace UTF;
using QM_Common::Bind;
using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

namespace {

constexpr engine::Vector3 ours{-600, 200, 0}, theirs{600, 200, 0};

Shared<ChallengeFriends>& Current() { return CurrentActiveChallenge::CurrentChallenge; }
OpenStep Removal() {
  return ChallengeFriendsManager::Removal(DataManager::Instance->userData.PlayerID, Current()->ChallengeID);
}
void Tell(NotificationRequestType what) {
  DataManager::Instance->SendNotification(Current()->ChallengerID, what, " (" + Current()->TargetName + ")");
}
void WriteAll(const List<Ref<engine::Text>>& labels, int number) {
  for (const Ref<engine::Text>& label : labels) Write(label, number);
}
void Put(const Ref<Object>& sign, engine::Vector3 place) {
  if (sign) sign->SetLocalPosition(place);
}

}  // namespace

void ChallengeFriendsCongratulationsPage::OnCreated() {
  using Page = ChallengeFriendsCongratulationsPage;
  Bind(this, HomeButton, &Page::GoHome);
  Bind(this, MoreChallengesButton, &Page::GoToChallenges);
  Bind(this, RetryChallengeButton, &Page::Retry);
  Bind(this, RetryDefeatChallengeButton, &Page::Retry);
  Bind(this, ClaimVictoryRewardButton, &Page::ClaimReward);
  Bind(this, OpenFriendsWorldTabButton, [this] { OpenPlace(0); });
  Bind(this, OpenFriendsCountryTabButton, [this] { OpenPlace(1); });
  Bind(this, OpenFriendsStateTabButton, [this] { OpenPlace(2); });
  Bind(this, OpenFriendsCityTabButton, [this] { OpenPlace(3); });
}

void ChallengeFriendsCongratulationsPage::OnFirstFrame() {
  // Only whoever has played the level to its end has a time that others can beat.
  SetShown(OpenChallengeButton, DataManager::Instance->gameData.congratulationPageId == 0 &&
                                    !ZARN_QOX::CongratulationPage::ChallengeTimeOver);
  if (!CurrentActiveChallenge::IsInChallenge) return engine::Log::Info("TQ : There is no active challenge");
  ShowPlayers();
  Compare();
}

void ChallengeFriendsCongratulationsPage::OnDestroyed() { shown.Leave(); }

void ChallengeFriendsCongratulationsPage::ShowChallengeFriendsCongratsPage() {
  SetShown(ChallengeFriendsCongratsPanel, CurrentActiveChallenge::IsInChallenge);
}

// The result

void ChallengeFriendsCongratulationsPage::ShowPlayers() {
  const DataManager& data = *DataManager::Instance;
  ShowBalance();
  shown.Join(&DataManager::OnUIUpdate, this, &ChallengeFriendsCongratulationsPage::ShowBalance);  // the level pays, too
  Write(ChallengerNameText, Current()->ChallengerName);
  Write(OurNameText, data.userData.PlayerUserName);
  Write(LevelNumberText, Current()->TargetName);
  Write(ChallengeTargetText, UtilityClass::SecondsToHoursFormat(static_cast<int>(Current()->TargetTimer)));
  Write(OurTimerText, UtilityClass::SecondsToHoursFormat(data.gameData.lastLevelCompletedTime));
  if (OurImage) OurImage->Show(QMUserProfileImages::FaceOf(data.userData.PlayerUserImage));
  Start(ShowChallenger(Current()));
}
void ChallengeFriendsCongratulationsPage::ShowBalance() {
  WriteAll(GoldCoinText, DataManager::Instance->gameData.GoldCoinCount - coinsToFly);
  WriteAll(StarText, DataManager::Instance->gameData.TotalStarCount - starsToFly);
}
engine::Routine ChallengeFriendsCongratulationsPage::ShowChallenger(Shared<ChallengeFriends> challenge) {
  if (co_await Challenges::FindFace(challenge) && ChallengerImage) ChallengerImage->Show(challenge->ChallengerImage);
}

void ChallengeFriendsCongratulationsPage::Compare() {
  DataManager& data = *DataManager::Instance;
  const bool isWon = Current()->TargetTimer > static_cast<float>(data.gameData.lastLevelCompletedTime);
  engine::Log::Info(isWon ? "TQ : Challenge Completed : YOU WIN" : "TQ : Challenge Completed : YOU LOST");
  if (ChallengeResultImage) ChallengeResultImage->Show(isWon ? VictorySprite : DefeatSprite);
  if (ChallengeResultText) {
    ChallengeResultText->Write(LocalizationManager::Localize(isWon ? "QM_C_B10" : "QM_C_B50"));
    ChallengeResultText->SetColor(isWon ? engine::Color{0, 1, 0, 1} : engine::Color{1, 0, 0, 1});
  }
  Put(VictoryEffect, isWon ? ours : theirs);
  Put(DefeatEffect, isWon ? theirs : ours);
  Tell(isWon ? NotificationRequestType::ChallengeFriendsVictory : NotificationRequestType::ChallengeFriendsDefeat);
  Current()->ChallengeStatus = isWon ? "Victory" : "Defeat";
  const SaveLater together;
  OpenSteps::Note(Removal());  // whoever ends the game now can neither win nor lose it again
  if (isWon) {
    data.AddStarEarnedCoinCount(starsToFly = UtilityData::ChallengeVictoryStarReward, -1);
    data.AddGoldCoinCount(coinsToFly = UtilityData::ChallengeVictoryReward, -1);
    SetShown(RetryChallengeButton, false);
    CallLater(&ChallengeFriendsCongratulationsPage::ShowVictoryPopUp, 1.5f);
  } else {
    CallLater(&ChallengeFriendsCongratulationsPage::ShowDefeatPopUp, 1.5f);
    data.UpdatePlayerChallengeClaimCount(Current()->ChallengerID);
  }
  data.UpdateChallengeStatus(data.userData.PlayerID, Current());
  UtilityClass::AnalyticsChallengeFriendsCompleted();
}
void ChallengeFriendsCongratulationsPage::ShowDefeatPopUp() { SetShown(DefeatPopUp, true); }

// The reward

void ChallengeFriendsCongratulationsPage::ShowVictoryPopUp() {
  // The level's own chest comes first.
  if (const auto& chest = CongratulationPage->CommonClaimRewardObject; chest && chest->IsSetActive())
    return CallLater(&ChallengeFriendsCongratulationsPage::ShowVictoryPopUp, 0.5f);
  SetShown(VictoryPopUp, true);
  if (!VictoryTexts.IsEmpty()) SetShown(engine::Chance::OneOf(VictoryTexts), true);
}
// The player has it already: this shows it.
void ChallengeFriendsCongratulationsPage::ClaimReward() {
  SetShown(ClaimVictoryRewardButton, false);
  CollectEffect::Play(VictoryRewardEffect, coinsToFly, [this] {
    coinsToFly = 0;
    ShowBalance();
    CollectEffect::Play(VictoryStarRewardEffect, starsToFly, [this] {
      starsToFly = 0;
      ShowBalance();
      CallLater(&ChallengeFriendsCongratulationsPage::HideVictoryPopUp, 0.5f);
    });
  });
}
void ChallengeFriendsCongratulationsPage::HideVictoryPopUp() { SetShown(VictoryPopUp, false); }

// Ways on. Several fingers may choose several at once.

void ChallengeFriendsCongratulationsPage::Retry() {
  if (std::exchange(isLeaving, true)) return;
  CurrentActiveChallenge::IsRetry = true;
  Challenges::Play(*Current(), *CongratulationPage->loadingPage);
  Tell(NotificationRequestType::RetryChallengeFriends);
  UtilityClass::AnalyticsChallengeFriendsRetry();
}
void ChallengeFriendsCongratulationsPage::GoHome() {
  if (std::exchange(isLeaving, true)) return;
  CongratulationPage->LoadHomePage();
  if (Current())
    ChallengeFriendsManager::RemoveChallenge(DataManager::Instance->userData.PlayerID, Current()->ChallengeID);
}
void ChallengeFriendsCongratulationsPage::GoToChallenges() {
  if (isLeaving) return;
  UtilityData::NotificationType = "ChallengeFriends";
  GoHome();
}

}  // namespace ZARN_QOX
