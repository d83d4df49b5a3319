#pragma once
#include <functional>

#include "engine/Component.h"

namespace ZARN_QOX {

// The player among others: profile, rank, friends.
class QMUserProfileManager : public engine::Component {
 public:
  void CheckOnPlayerNotCreated(std::function<void()> callback);  // once the player is known to the others
  void LoadQOXAnimation();
  void ShowUserFriendsPage();
  void ShowUserFriendsRequestPage();
  void ShowUserProfilePage();
  void ShowUserRankPage();

  OPERATIONS(LoadQOXAnimation, ShowUserFriendsPage, ShowUserFriendsRequestPage, ShowUserProfilePage, ShowUserRankPage)
};

}  // namespace ZARN_QOX
