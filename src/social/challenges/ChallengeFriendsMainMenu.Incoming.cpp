/*
 * Handles the challenges that the player has received: it lists them, settles one without its
 * level being played, and shows both players before the level starts. FetchChallengesList fills
 * the list under the shared IsRefreshing flag, and Settle waits for that flag before it asks for
 * the list again. The versus page, the skip operations and PlayLevel work on
 * CurrentActiveChallenge::CurrentChallenge, which has to be set before they are called. The tasks
 * hold the page through a Ref and check it after a wait, as it may be gone by then.
 */
#include "social/challenges/ChallengeFriendsMainMenu.h"
#include "content/LoadingPage.h"
#include "engine/Log.h"
#include "engine/Picture.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "platform/Device.h"
#include "social/ListPage.h"
#include "social/OpenSteps.h"
#include "social/challenges/ChallengeListItem.h"
#include "social/challenges/Challenges.h"
#include "social/profiles/QMUserProfileImages.h"
#include "social/webservice/NotificationData.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/SaveLater.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

using engine::ToText;
using QM_Common::SetShown;
using QM_Common::Write;
using namespace UTF;

namespace ZARN_QOX {

// Challenges that came. When they can't be fetched, those that are listed stay.

engine::Task<> ChallengeFriendsMainMenu::FetchChallengesList() {
  // The page goes in as a parameter because a coroutine keeps its parameters in its own frame,
  // while captures would die with this temporary lambda.
  return [](Ref<ChallengeFriendsMainMenu> page) -> engine::Task<> {
    if (page->IsRefreshing) co_return;
    page->IsRefreshing = true;
    page->ShowLoadingAnimation();
    SetShown(page->NoChallengesText, false);
    List<ChallengeFriends> challenges;
    // Tells an empty answer from a failed request: the former is still listed, the latter leaves
    // the old rows alone.
    bool isAnswered = false;
    try {
      challenges = co_await ChallengeFriendsManager::LoadChallenge(DataManager::Instance->userData.PlayerID);
      isAnswered = true;
    } catch (const std::exception& error) {
      engine::Log::Warning(std::string("TQ : Error while refreshing list : ") + error.what());
      DataManager::Instance->NoInternetPopUp.Raise();
    }
    if (!page) co_return;
    if (isAnswered) page->ListChallenges(challenges);
    // Has to be cleared before CatchUp, since the fetches that FillPage starts give up while it is
    // set.
    page->IsRefreshing = false;
    page->HideLoadingAnimation();
    // Counts rows, not answers: after a failure with three old rows the text stays hidden, with
    // none it appears.
    SetShown(page->NoChallengesText, page->ChallengesListContent->ChildCount() == 0);
    page->CatchUp();
  }(this);
}
void ChallengeFriendsMainMenu::ListChallenges(const List<ChallengeFriends>& challenges) {
  ListPage list({ChallengesListContent, &ChallengeListItemTemplate->Owner()}, IsRefreshing);
  for (int i = 0; i < challenges.Count() && !list.IsFull(); ++i) {
    auto& row = list.Add<ChallengeListItem>();
    row.Initialize(challenges.Share(i), this);
    if (UtilityData::bIsAdmin == 1) row.ShowCheat();
  }
}

// The status is the result of the player who was dared. Saved data changes first, then the
// challenge is removed, then the challenger is told, and last the list is fetched again.
engine::Task<> ChallengeFriendsMainMenu::Settle(Shared<ChallengeFriends> settled, std::string status) {
  return
      [](Ref<ChallengeFriendsMainMenu> page, Shared<ChallengeFriends> challenge, std::string result) -> engine::Task<> {
        DataManager& data = *DataManager::Instance;
        const std::string own = data.userData.PlayerID;
        // Any status but these two exact words is sent to the challenger as a decline.
        const bool isLost = result == "Defeat", isWon = result == "Victory";
        challenge->ChallengeStatus = result;
        {
          // The block ends before the first co_await, so this object does not live on through the
          // requests below.
          const SaveLater together;  // or whoever sent it would wait for ever when the game ends in between
          OpenSteps::Note(ChallengeFriendsManager::Removal(own, challenge->ChallengeID));
          data.UpdateChallengeStatus(own, challenge);
          // A defeat here is a win for the challenger, so the count is updated under the
          // challenger's ID.
          if (isLost) data.UpdatePlayerChallengeClaimCount(challenge->ChallengerID);
          SaveLater::Now();
        }
        co_await ChallengeFriendsManager::RemoveChallenge(own, challenge->ChallengeID);
        data.SendNotification(challenge->ChallengerID,
                              isLost  ? NotificationRequestType::ChallengeFriendsDefeat
                              : isWon ? NotificationRequestType::ChallengeFriendsVictory
                                      : NotificationRequestType::DeclineChallengeFriends,
                              " (" + challenge->TargetName + ")");
        // FetchChallengesList returns at once while another list is loading, and the settled
        // challenge would stay on show. A page that is gone ends the wait too.
        co_await engine::Until([page] { return !page || !page->IsRefreshing; });
        if (page) page->FetchChallengesList();
      }(this, std::move(settled), std::move(status));
}
// For administrators. They win against the player who is dared, and lose for the challenger.
engine::Task<> ChallengeFriendsMainMenu::SkipWinChallenge() {
  return Settle(CurrentActiveChallenge::CurrentChallenge, "Defeat");
}
engine::Task<> ChallengeFriendsMainMenu::SkipLoseChallenge() {
  return Settle(CurrentActiveChallenge::CurrentChallenge, "Victory");
}

void ChallengeFriendsMainMenu::ShowUpdateGamePopUp() { SetShown(UpdateGamePopUp, true); }
void ChallengeFriendsMainMenu::UpdateGame() { platform::Device::OpenAddress(UtilityData::rateUsUrl); }

// Both players before the level

void ChallengeFriendsMainMenu::ShowVersusPage() {
  const ChallengeFriends& challenge = *CurrentActiveChallenge::CurrentChallenge;
  const UserData& own = DataManager::Instance->userData;
  // LevelNo counts across chapters, so the number shown is worked out from the chapter and LevelNo
  // together.
  const int chapter = UtilityClass::GetCategoryFromLevelNumber(challenge.LevelNo);
  Write(OurName, own.PlayerUserName);
  Write(ChallengerName, challenge.ChallengerName);
  Write(TargetName,
        LocalizationManager::Joined(LocalizationManager::Localize("QM_C_B6"),
                                    ToText(UtilityClass::GetCurrentLevelNumber(chapter, challenge.LevelNo))));
  Write(TargetTimer, UtilityClass::SecondsToHoursFormat(static_cast<int>(challenge.TargetTimer)));
  SetShown(VersusPage, true);
  if (OurImage) OurImage->Show(QMUserProfileImages::FaceOf(own.PlayerUserImage));
  Start(SetChallengerImageLoad());
}
void ChallengeFriendsMainMenu::SetChallengerImage() {
  if (ChallengerImage) ChallengerImage->Show(CurrentActiveChallenge::CurrentChallenge->ChallengerImage);
}
engine::Routine ChallengeFriendsMainMenu::SetChallengerImageLoad() {
  // Kept to compare after the wait: if another challenge has become the current one, the late
  // picture is dropped instead of being shown beside the wrong name.
  const Shared<ChallengeFriends> challenge = CurrentActiveChallenge::CurrentChallenge;
  if (co_await Challenges::FindFace(challenge) && challenge == CurrentActiveChallenge::CurrentChallenge)
    SetChallengerImage();
}
void ChallengeFriendsMainMenu::CloseVersusPage() {
  SetShown(VersusPage, false);
  ChallengeFriendsManager::ClearCurrentActiveChallenge();
}

void ChallengeFriendsMainMenu::PlayLevel() {
  // A copy, so that the log and the notification below still describe this challenge whatever Play
  // does to the current one.
  const ChallengeFriends challenge = *CurrentActiveChallenge::CurrentChallenge;
  Challenges::Play(challenge, *LoadingPage);
  const GameData& player = DataManager::Instance->gameData;
  engine::Log::Info("TQ : OPEN LEVEL C : " + ToText(challenge.LevelNo) + " + " +
                    std::string(engine::TypeOf<EnumLevelCategory>().NameOf(player.CurrentLevelCategory)) + " + " +
                    ToText(player.CurrentLevel));
  SendNotification(challenge.ChallengerID, NotificationRequestType::AcceptChallengeFriends,
                   " (" + challenge.TargetName + ")");
  UtilityClass::AnalyticsChallengeFriendsStarted();
}

}  // namespace ZARN_QOX
