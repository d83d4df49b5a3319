#pragma once
// The classes around friends by name, for headers that only refer to them.
#include "engine/Names.h"
#include "pages/Names.h"

namespace ZARN_QOX {

enum class NotificationRequestType : int;
struct FriendRow;
struct HistoryRow;
class CongratulationPage;

// profiles/ and friends/
class QMFindFriendProfile;
class QMFriendRequestProfile;
class QMFriendUserProfile;
class QMUserRankProfile;

// challenges/
struct ChallengeFriends;
class ChallengeFriendsCongratulationsPage;
class ChallengeFriendsItem;
class ChallengeFriendsManager;
class ChallengeHistoryListItem;
class ChallengeLevelFriendsItem;
class ChallengeLevelItem;
class ChallengeListItem;
class ChallengesAllFriendsItem;

// chat/
class ChatNotificationManager;
class ChatScreenManager;
class ChatSearchFriends;
class ChatUIManager;
class FriendsButtonCreator;
class MessageContainer;
class MessagePresenter;

// gifting/
class FriendItemForSharing;
class FriendsListForSharing;
class PopUpDisplay;
class RequestItem;
class RequestItemList;
class SharedItem;
class SharedItemList;
class ValuePanel;

}  // namespace ZARN_QOX
