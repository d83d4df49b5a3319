/*
 * Names the web scripts of the players' service as constants that turn into full addresses when
 * they are used. Each constant holds just a path; the service's own address is read from the
 * settings during the conversion.
 */
#pragma once
#include <string>

#include "platform/Settings.h"

namespace ZARN_QOX {

// The scripts of the players' service, by their addresses. All are empty while the settings name no service.
namespace DatabaseLink {

// A constant of this type needs no settings when it is built, so it can be constexpr and stand in
// a header.
class Script {
 public:
  constexpr explicit Script(const char* path) : path(path) {}
  // The conversion is implicit, so a Script can be passed where a string is expected. The two
  // parts are joined as they are: a service "S/" and "fcmnot.php" give "S/fcmnot.php". No slash is
  // put between them, so the setting has to end with one.
  operator std::string() const {
    const std::string service = platform::Settings::Text("socialService");
    return service.empty() ? "" : service + path;
  }

 private:
  // Not owned: it has to point to text that outlives the Script, as the literals below do.
  const char* path;
};

inline constexpr Script URLAddNewPlayerToDBLink("new/addplayer.php"), URLUpdatePlayerInDBLink("new/updateplayer.php"),
    URLGetPlayerFromDBLink("new/getplayer.php"), URLSearchPlayerInDBLink("new/findplayer.php"),
    URLCheckPlayerDeviceIDIsInDBLink("new/checkplayerdeviceid.php"),
    URLAddPlayerDeviceIDInDBLink("new/addplayerdeviceid.php"), URLAddFriendsInDBLink("new/addfriend.php"),
    URLGetFriendsListFromDBLink("new/getfriends.php"), URLGetAllPlayersListFromDBLink("new/findfriends.php"),
    URLGetFCMManagerLink("fcmnot.php"), URLGetPlayerTokenIDLink("new/getplayertokenid.php"),
    URLAddPlayerTokenIDLink("new/adduser.php"), URLAddChallengeLink("new/addchallenge.php"),
    URLUpdateChallengeLink("new/updatechallenge.php"), URLAddFriendRequestInDBLink("new/addfriendrequest.php"),
    URLGetFriendRequestFromDBLink("new/getfriendrequest.php"),
    URLUpdateFriendRequestInDBLink("new/updatefriendrequest.php"), URLRemoveFriendsInDBLink("new/removefriend.php"),
    URLDeletePlayerInDBLink("new/deleteplayer.php"), URLGetPlayerRankFromDBLink("new/getplayerfriendrank.php"),
    URLGetFriendsRankFromDBLink("new/getfriendsrank.php"),
    URLGetAllPlayersRankFromDBLink("new/getallplayersfriendsrank.php"),
    URLUpdatePlayerGoldCoinCountInDBLink("new/updateplayergoldcoincount.php"),
    URLUpdatePlayerLocationInDBLink("new/updateplayerlocation.php"),
    URLGetPlayerChallengeClaimCountFromDB("new/getplayerchallengeclaimcount.php"),
    URLUpdatePlayerChallengeClaimCountInDB("new/updateplayerchallengeclaimcount.php"),
    URLGetChallengesFromDB("new/getchallenges.php"), URLUpdateADBlockUserInDB("new/updateadblockuser.php"),
    URLGetPlayerChallengeInfoFromDB("new/getchallengestatus.php");

}  // namespace DatabaseLink

}  // namespace ZARN_QOX
