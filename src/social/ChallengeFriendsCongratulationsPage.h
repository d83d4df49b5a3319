#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// How a friend challenge ended, and whom to challenge next.
class ChallengeFriendsCongratulationsPage : public engine::Component {
 public:
  void OpenChallengeFriendsList();
};

}  // namespace ZARN_QOX
