#pragma once
#include <functional>

#include "engine/Component.h"
#include "engine/Task.h"
#include "state/ChallengeFriends.h"

namespace ZARN_QOX {

// Challenges on their way: each lies with the friend who is dared until that friend is done with it.
class ChallengeFriendsManager {
 public:
  // Gives the challenge its id. Throws where it is awaited when the challenge could not be stored.
  engine::Task<> SaveChallenge(std::string playerID, Shared<ChallengeFriends> challenge);
  engine::Task<List<ChallengeFriends>> LoadChallenge(std::string playerID);
  engine::Task<> RemoveChallenge(std::string playerID, std::string challengeID);  // also ends the current one, at once
  void ClearCurrentActiveChallenge();
  // Tells the number of challenges, now and whenever it changes, as long as the owner lives.
  void ListenToChallengeRequest(Ref<engine::Component> owner, std::string receiverID,
                                std::function<void(int)> OnTotalCountChanged);
};

}  // namespace ZARN_QOX
