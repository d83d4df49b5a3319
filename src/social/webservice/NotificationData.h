#pragma once
#include <string>

#include "engine/Type.h"

namespace ZARN_QOX {

// What players are told of one another. Notices travel with the name, pages hand on the number.
ENUM(NotificationRequestType, Borrow, Donate, Claim, ChallengeFriends, AcceptChallengeFriends, DeclineChallengeFriends,
     RetryChallengeFriends, ChallengeFriendsVictory, ChallengeFriendsDefeat, ChallengeFriendsQuit, FriendAdded,
     FriendRequest, Chat, FriendRemoved)

struct NotificationData {
  std::string ReceiverPlayerID, SenderPlayerName;
  NotificationRequestType RequestType = NotificationRequestType::Borrow;
  std::string RequestCoinKey;  // what is given or asked for, and how much
  int Amount = 0;
};

}  // namespace ZARN_QOX
