#pragma once
#include <functional>
#include <memory>

#include "engine/Component.h"
#include "engine/Task.h"
#include "state/ChallengeFriends.h"
#include "state/OpenStep.h"

namespace platform::Documents {
struct Listening;
}
namespace ZARN_QOX {

// Challenges on their way: each lies with the friend who is dared until that friend is done with it.
class ChallengeFriendsManager {
 public:
  // Gives the challenge its id: who sends one to several friends hands over a copy for each. Throws where it is awaited
  // when the challenge could not be stored.
  static engine::Task<> SaveChallenge(std::string playerID, Shared<ChallengeFriends> challenge);
  // Without those that the player is done with, though nobody could be told yet.
  static engine::Task<List<ChallengeFriends>> LoadChallenge(std::string playerID);
  // Also ends the current one, at once. Until it has succeeded each start tries again.
  static engine::Task<> RemoveChallenge(std::string playerID, std::string challengeID);
  // What RemoveChallenge does, to be noted when the challenge is decided, or together with what is paid for it.
  static OpenStep Removal(const std::string& playerID, const std::string& challengeID);
  static void ClearCurrentActiveChallenge();

  // Tells the number of challenges, now and whenever it changes, as long as the owner and this live.
  void ListenToChallengeRequest(Ref<engine::Component> owner, std::string receiverID,
                                std::function<void(int)> OnTotalCountChanged);

 private:
  std::shared_ptr<platform::Documents::Listening> listener;
};

}  // namespace ZARN_QOX
