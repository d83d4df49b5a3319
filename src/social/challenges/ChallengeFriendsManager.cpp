#include "social/challenges/ChallengeFriendsManager.h"

namespace ZARN_QOX {

engine::Task<> ChallengeFriendsManager::SaveChallenge(std::string, Shared<ChallengeFriends>) { co_return; }
engine::Task<List<ChallengeFriends>> ChallengeFriendsManager::LoadChallenge(std::string) { co_return {}; }
engine::Task<> ChallengeFriendsManager::RemoveChallenge(std::string, std::string) { co_return; }
void ChallengeFriendsManager::ClearCurrentActiveChallenge() {}
void ChallengeFriendsManager::ListenToChallengeRequest(Ref<engine::Component>, std::string, std::function<void(int)>) {}

}  // namespace ZARN_QOX
