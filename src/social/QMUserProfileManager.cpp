/*
 * Registers the manager as a component of the engine and defines six of its operations with empty
 * bodies, so calling them changes nothing.
 */
#include "social/QMUserProfileManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::QMUserProfileManager)

namespace ZARN_QOX {

void QMUserProfileManager::CheckOnPlayerNotCreated(std::function<void()>) {}
void QMUserProfileManager::LoadQOXAnimation() {}
void QMUserProfileManager::ShowUserFriendsPage() {}
void QMUserProfileManager::ShowUserFriendsRequestPage() {}
void QMUserProfileManager::ShowUserProfilePage() {}
void QMUserProfileManager::ShowUserRankPage() {}

}  // namespace ZARN_QOX
