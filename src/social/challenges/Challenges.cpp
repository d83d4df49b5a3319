/*
 * Builds challenges, sends them, starts their levels and finds the challenger's face. Sending
 * stores the challenge first and notifies the friend only once it has an id; the history is then
 * emptied because it is out of date.
 */
#include "social/challenges/Challenges.h"

#include "content/LoadingPage.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "level/SaveManager.h"
#include "social/WhoIs.h"
#include "social/challenges/ChallengeFriendsManager.h"
#include "social/profiles/QMUserProfileData.h"
#include "social/profiles/QMUserProfileImages.h"
#include "social/webservice/NotificationData.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

using namespace UTF;

namespace ZARN_QOX::Challenges {

// The number counts within the chapter: the third level of a chapter called "X" becomes "X Level
// 3", whatever its overall number is.
std::string NameOf(int level) {
  const int chapter = UtilityClass::GetCategoryFromLevelNumber(level);
  return UtilityClass::GetLevelCategoryProperName(chapter) + " Level " +
         engine::ToText(UtilityClass::GetCurrentLevelNumber(chapter, level));
}

ChallengeFriends On(int level, int seconds) {
  const UserData& own = DataManager::Instance->userData;
  // The values go by position, so their order must follow the record's members.
  return {"",           static_cast<float>(seconds), "Level", NameOf(level), "Level Challenge",
          own.PlayerID, own.PlayerUserName,          level,   "Pending",     ""};
}

engine::Task<bool> Send(ChallengeFriends challenge, std::string playerID) {
  // Shared because SaveChallenge writes the id into it, and that id can be read here even after an
  // exception.
  const auto sent = Shared<ChallengeFriends>::New(std::move(challenge));
  std::string failure;
  try {
    co_await ChallengeFriendsManager::SaveChallenge(playerID, sent);
  } catch (const std::exception& error) {
    failure = error.what();
  }
  DataManager& data = *DataManager::Instance;
  // With an id it lies with the friend already, whatever failed after that: a second one would count twice.
  if (sent->ChallengeID.empty()) {
    engine::Log::Warning("a challenge was not sent: " + failure);
    data.NoInternetPopUp.Raise();
    co_return false;
  }
  data.SendNotification(playerID, NotificationRequestType::ChallengeFriends, " (" + sent->TargetName + ")");
  data.AddChallengeToDB(playerID, sent);
  QMUserProfileData::PlayerChallengeHistory.Clear();  // it has a new entry
  co_return true;
}

void Play(const ChallengeFriends& challenge, LoadingPage& loadingPage) {
  GameData& player = DataManager::Instance->gameData;
  player.CurrentLevelCategory =
      static_cast<EnumLevelCategory>(UtilityClass::GetCategoryFromLevelNumber(challenge.LevelNo));
  // The player's data and the loading page must name the same level, so one assignment sets all
  // three.
  player.CurrentLevel = player.currentlyPlayingLevel = loadingPage.LevelNumber = challenge.LevelNo;
  player.isPlayerInLevel = 1;
  QM_Common::SaveManager::ResetAllStaticData();
  loadingPage.showLoadingPage(UtilityData::LOADLEVELONLINEID);
}

// A known face answers at once with true, without a question. When nobody is found the face stays
// empty, so a later call asks again.
engine::Task<bool> FindFace(Shared<ChallengeFriends> challenge) {
  if (!challenge->ChallengerImage.empty()) co_return true;
  const Somebody challenger = co_await WhoIs(challenge->ChallengerID);
  if (challenger.isThere) challenge->ChallengerImage = QMUserProfileImages::FaceOf(challenger.face);
  co_return challenger.isThere;
}

}  // namespace ZARN_QOX::Challenges
