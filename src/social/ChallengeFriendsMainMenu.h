#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Challenges between friends, seen from home.
class ChallengeFriendsMainMenu : public engine::Component {
 public:
  void OnClickChallengeButton();

  OPERATIONS(OnClickChallengeButton)
};

}  // namespace ZARN_QOX
