/*
 * Checks the social service through its scripts: players, friends, requests, challenges, rankings
 * and claims. The helper Others adds players and posts forms in the name of one of them, and the
 * replies are texts whose fields end with |--|--| and whose records end with |---|---|. The
 * service compares who is posting with the player named in the form. What it keeps lies partly in
 * tables and partly in documents, so the last test looks at both.
 */
#include "platform/SocialService.h"

#include <gtest/gtest.h>

#include "platform/Outside.h"
#include "platform/SharedFile.h"
#include "tests/social/Others.h"

using engine::Web::Form;

namespace {

class SocialService : public testing::Test {
 protected:
  // Posts as the player and names the same player in the form, so the service accepts it as their
  // own request.
  std::string Ask(const std::string& player, const std::string& script, Form fields = {}) {
    fields.insert(fields.begin(), {"PlayerID", player});
    return others.Post(player, script, fields).body;
  }
  // The first fields of a reply's records.
  std::string Names(const std::string& reply) {
    // Takes what stands between the first and second separator of each record:
    // "X|--|--|Ada|--|--|0|---|---|" gives "Ada ". A reply without records, such as "ERROR" or
    // "3", comes back unchanged.
    std::string names;
    // The separators are 9 and 7 characters long, which the two additions skip.
    for (size_t at = 0, end; (end = reply.find("|---|---|", at)) != reply.npos; at = end + 9) {
      const size_t name = reply.find("|--|--|", at) + 7;
      names += reply.substr(name, reply.find("|--|--|", name) - name) + " ";
    }
    return names.empty() ? reply : names;
  }
  // Must stand before the players, as members are made in this order and the ids come from it.
  Others others;
  // Ada and Chiara have equally many stars and levels, and each player differs from the others in
  // country or state, which the rankings use.
  const std::string ada = others.Add({.name = "Ada", .stars = 9, .levels = 3}),
                    bo = others.Add({.name = "Bo", .stars = 41, .levels = 12, .state = "Hesse"}),
                    chiara = others.Add({.name = "Chiara", .stars = 9, .levels = 3, .country = "Italy"});
};

}  // namespace

TEST_F(SocialService, GivesEachKeyOnePlayerWithAnIdThatCanBeReadOut) {
  const auto add = [](const char* key) {
    return platform::SocialService::Answer("local:social/new/addplayer.php",
                                           {{"PlayerUserName", "Dora"}, {"DeviceKey", key}})
        .body;
  };
  const std::string id = add("one");
  EXPECT_EQ(id.size(), 8u);
  EXPECT_EQ(id.find_first_not_of("ABCDEFGHJKLMNPQRSTUVWXYZ23456789"), id.npos);
  EXPECT_EQ(add("one"), id);  // its reply was lost
  EXPECT_NE(add("two"), id);
  // Without a key no player is made, and the reply is empty.
  EXPECT_EQ(add(""), "");
  EXPECT_EQ(Ask(ada, "getplayer"), ada + "|--|--|Ada|--|--|0|--|--||--|--|9|--|--|3|--|--|0|--|--|Germany|---|---|");
  EXPECT_EQ(Ask("nobody", "getplayer"), "Player does not exist");
}

TEST_F(SocialService, LetsNobodySpeakInTheNameOfOthers) {
  struct Case {
    // speaker is the form's field that names who acts; rest holds the other fields the script
    // needs.
    const char *script, *speaker;
    Form rest{};
  };
  // The acting player is not always PlayerID: a friend request is answered by the friend who was
  // asked, and a challenge is added by its challenger. deleteplayer stays last, because Ada is
  // gone after it.
  const Case cases[] = {{"updateplayer", "PlayerID"},
                        {"addplayerdeviceid", "PlayerID"},
                        {"adduser", "PlayerID"},
                        {"addfriend", "PlayerID", {{"FriendPlayerID", bo}}},
                        {"removefriend", "PlayerID", {{"FriendPlayerID", bo}}},
                        {"addfriendrequest", "PlayerID", {{"FriendPlayerID", bo}}},
                        {"updatefriendrequest", "FriendPlayerID", {{"PlayerID", bo}}},
                        {"addchallenge", "ChallengerID", {{"PlayerID", bo}}},
                        {"updatechallenge", "PlayerID", {{"ChallengerID", bo}}},
                        {"updateplayerlocation", "PlayerID"},
                        {"updateplayergoldcoincount", "PlayerID"},
                        {"updateadblockuser", "PlayerID"},
                        {"updateplayerchallengeclaimcount", "PlayerID", {{"SetCount", "Reset"}}},
                        {"deleteplayer", "PlayerID"}};
  for (const Case& one : cases) {
    Form form = one.rest;
    form.emplace_back(one.speaker, ada);
    // Bo posts a form that names Ada and is refused; the same form from Ada herself goes through.
    EXPECT_EQ(others.Post(bo, one.script, form).status, 403) << one.script;
    EXPECT_EQ(others.Post(ada, one.script, form).status, 200) << one.script;
  }
  EXPECT_EQ(Ask(bo, "addplayerdeviceid", {{"DeviceID", "phone"}}), "Successful");
  EXPECT_EQ(others.Post(bo, "checkplayerdeviceid", {{"DeviceID", "phone"}}).body, bo);
  // The device's id leads to its player only for that player; Chiara learns nothing about Bo from
  // it.
  EXPECT_EQ(others.Post(chiara, "checkplayerdeviceid", {{"DeviceID", "phone"}}).body, "ID Does Not Exist");
}

TEST_F(SocialService, MakesFriendsBothWays) {
  const auto add = [&](const std::string& other) { return Ask(ada, "addfriend", {{"FriendPlayerID", other}}); };
  // Her own id, none, and a text that is no player's id.
  for (const std::string& bad : {ada, std::string(), std::string("'; --")})
    EXPECT_EQ(add(bad), "Enter valid Friend Player ID");
  EXPECT_EQ(Ask(ada, "getfriends"), "You Have No Friends");
  EXPECT_EQ(add(bo), "Added Friend");
  EXPECT_EQ(add(bo), "Already Friends");
  // One call makes the friendship, and it shows in the lists of both.
  EXPECT_EQ(Names(Ask(ada, "getfriends")) + Names(Ask(bo, "getfriends")), "Bo Ada ");
  EXPECT_EQ(Ask(bo, "removefriend", {{"FriendPlayerID", ada}}), "Successful");
  EXPECT_EQ(Ask(ada, "getfriends"), "You Have No Friends");
  const std::string request = others.AskForFriendship(ada, bo);
  EXPECT_EQ(Ask(ada, "getfriendrequest"), bo + "|--|--|Pending|---|---|");
  // Bo is the one who was asked, so he speaks as FriendPlayerID, and Ada, who asked, is PlayerID.
  others.Post(bo, "updatefriendrequest",
              {{"FriendRequestID", request}, {"PlayerID", ada}, {"FriendPlayerID", bo}, {"RequestStatus", "Rejected"}});
  EXPECT_EQ(Ask(ada, "getfriendrequest"), bo + "|--|--|Rejected|---|---|");
  // The script lists the requests a player has sent, and Bo has sent none.
  EXPECT_EQ(Ask(bo, "getfriendrequest"), "ERROR");
}

TEST_F(SocialService, FindsAndRanksWhoIsSeenWhere) {
  // Her name holds the separator of the replies. It comes back with slashes, or it would break her
  // records into wrong fields.
  const std::string dora = others.Add({.name = "Dora|--|--|1", .stars = 100, .showsCountry = false});
  const Form germany{{"PlayerCountry", "Germany"}}, nowhere{{"PlayerCountry", ""}};
  const auto ask = [&](const std::string& player, const char* script, const char* field, const char* scope,
                       Form place) {
    place.emplace_back(field, scope);
    return Names(Ask(player, script, place));
  };
  // Most stars first: 100, 41 and 9. The one who asks is left out.
  EXPECT_EQ(ask(ada, "findfriends", "SearchIndex", "0", nowhere), "Dora/--/--/1 Bo Chiara ");
  // Dora hides her country and Chiara is in Italy, so Bo remains.
  EXPECT_EQ(ask(ada, "findfriends", "SearchIndex", "1", germany), "Bo ");
  // A search within a country needs the country's name.
  EXPECT_EQ(ask(ada, "findfriends", "SearchIndex", "1", nowhere), "ERROR");
  EXPECT_EQ(ask(ada, "findfriends", "SearchIndex", "-1", germany), "ERROR");
  others.Befriend(ada, bo);
  // Bo is a friend now and no longer found among those who could become one.
  EXPECT_EQ(ask(ada, "findfriends", "SearchIndex", "0", nowhere), "Dora/--/--/1 Chiara ");
  const auto find = [&](const char* text) {
    return Names(others.Post(ada, "findplayer", {{"PlayerUserName", text}, {"SearchIndex", "0"}}).body);
  };
  // The text may stand anywhere in the name, in capitals or not. Bo has no a, and Ada finds
  // herself here, unlike with findfriends.
  EXPECT_EQ(find("A"), "Dora/--/--/1 Ada Chiara ");
  // % matches everything in an SQL LIKE, so it has to be taken as a plain character.
  EXPECT_EQ(find("%"), "Player does not exist");

  constexpr const char *list = "getallplayersfriendsrank", *own = "getplayerfriendrank", *by = "SearchBy";
  // The scopes as used here: 00 ranks everybody, 01 friends, 10 a country and 20 a state, and the
  // one who asks is in the list too.
  EXPECT_EQ(ask(ada, list, by, "00", nowhere), "Dora/--/--/1 Bo Ada Chiara ");
  EXPECT_EQ(ask(ada, own, by, "00", nowhere), "3");
  EXPECT_EQ(ask(ada, list, by, "01", nowhere), "Bo Ada ");
  // Among friends only Bo is ahead of Ada, so she is second, while Dora's 100 stars make her third
  // among all.
  EXPECT_EQ(ask(ada, own, by, "01", nowhere), "2");
  EXPECT_EQ(ask(ada, list, by, "10", germany), "Bo Ada ");
  EXPECT_EQ(ask(dora, list, by, "10", germany), "Dora/--/--/1 Bo Ada ");  // who hides it still sees themself there
  // Bo is in Hesse, so he drops out.
  EXPECT_EQ(ask(ada, list, by, "20", {{"PlayerCountry", "Germany"}, {"PlayerState", "Bavaria"}}), "Ada ");
  for (const char* bad : {"", "0", "40", "x0"}) EXPECT_EQ(ask(ada, list, by, bad, germany), "ERROR") << bad;
}

// Who gives up against somebody has lost; who declines has not played.
TEST_F(SocialService, ListsWhatWasPlayedAgainstOthers) {
  // Ada ends both of Bo's challenges, the first by giving up and the second by declining it.
  for (const auto& [level, status] : {std::pair(901, "Quit"), {902, "Declined"}})
    others.Post(ada, "updatechallenge",
                {{"ChallengeID", others.Challenge(bo, ada, level, 60)},
                 {"PlayerID", ada},
                 {"ChallengerID", bo},
                 {"ChallengeStatus", status}});
  // The status is the other player's: Ada gave up, so Bo's reads Victory. The declined challenge
  // is missing, and level 901 is shown as Level 1.
  EXPECT_EQ(Ask(ada, "getchallenges"), bo + "|--|--|Canvora Vanished Level 1|--|--|60|--|--|Victory|---|---|");
}

TEST_F(SocialService, CountsChallengesFromBothSidesAndPaysWhatWasToldOnce) {
  // The player who was challenged reports the end, with the status from their own side.
  const auto end = [&](const std::string& id, const std::string& from, const std::string& to, const char* status) {
    others.Post(to, "updatechallenge",
                {{"ChallengeID", id}, {"PlayerID", to}, {"ChallengerID", from}, {"ChallengeStatus", status}});
  };
  EXPECT_EQ(Ask(ada, "getchallenges") + Ask(ada, "getchallengestatus"), "No Challenge RecordsNo Data");
  // The 60.9 is cut to 60 in the list, not rounded to 61.
  end(others.Challenge(ada, bo, 901, 60.9f), ada, bo, "Victory");
  end(others.Challenge(ada, bo, 902, 70), ada, bo, "Quit");
  end(others.Challenge(bo, ada, 903, 80), bo, ada, "Victory");
  others.Challenge(ada, chiara, 904, 90);
  // This one is not in Ada's list below, while the one she sent to Chiara is there as Pending. The
  // newest comes first.
  others.Challenge(bo, ada, 905, 95);  // lies with her still
  EXPECT_EQ(Ask(ada, "getchallenges"), chiara + "|--|--|Canvora Vanished Level 4|--|--|90|--|--|Pending|---|---|" + bo +
                                           "|--|--|Canvora Vanished Level 3|--|--|80|--|--|Defeat|---|---|" + bo +
                                           "|--|--|Canvora Vanished Level 2|--|--|70|--|--|Quit|---|---|" + bo +
                                           "|--|--|Canvora Vanished Level 1|--|--|60|--|--|Victory|---|---|");
  // Victories, then defeats. Ada won when Bo quit 902 and when she reported 903, and lost 901. Bo
  // has the same numbers the other way round, and open challenges count for neither.
  EXPECT_EQ(Ask(ada, "getchallengestatus"), "2|---|---|1|---|---|");
  EXPECT_EQ(Ask(bo, "getchallengestatus"), "1|---|---|2|---|---|");

  const auto claims = [&] { return Ask(ada, "getplayerchallengeclaimcount"); };
  const auto lose = [&] {
    // Adding to somebody else's count is allowed, unlike resetting it.
    others.Post(bo, "updateplayerchallengeclaimcount", {{"PlayerID", ada}, {"SetCount", "Add"}});
  };
  const auto reset = [&] { Ask(ada, "updateplayerchallengeclaimcount", {{"SetCount", "Reset"}}); };
  lose(), lose();
  EXPECT_EQ(claims(), "2");
  lose();  // while the reward is being claimed
  // Bo's look at the count must not pass for Ada having been told of the third.
  others.Post(bo, "getplayerchallengeclaimcount", {{"PlayerID", ada}});
  // Ada was told 2 of now 3, so the first reset takes off 2 and the repeated one nothing, which
  // leaves 1.
  reset(), reset();
  EXPECT_EQ(claims(), "1");
}

TEST_F(SocialService, ForgetsADeletedPlayerWholly) {
  // Gives Ada a friendship, a request and a challenge, so that there is something to delete with
  // other players too.
  others.Befriend(ada, bo);
  others.AskForFriendship(ada, chiara);
  others.Challenge(ada, bo, 901, 60);
  EXPECT_EQ(Ask(ada, "deleteplayer"), "Successful");
  EXPECT_EQ(Ask(bo, "getfriends"), "You Have No Friends");
  // What she had sent must also go from the documents that lie with Bo and Chiara.
  EXPECT_EQ(others.Documents("QMPlayerChallenges/" + bo + "/Challenges").members.size(), 0u);
  EXPECT_EQ(others.Documents("QMFriendRequest/" + chiara + "/Requests").members.size(), 0u);
  EXPECT_EQ(Ask(ada, "updateplayer"), "Player does not exist");
  // The rows here all involved Ada, so the tables must be empty.
  for (const char* table : {"friends", "friend_requests", "challenges"})
    EXPECT_EQ(platform::SharedFile::Do(std::string("SELECT * FROM ") + table).size(), 0u) << table;
  // A script can be made to fail by its name, and the text arrives as the reason of a 503.
  platform::SetAnswers(engine::Json::Parse(R"({"SocialService.getfriends": "It rests"})"));
  EXPECT_EQ(others.Post(bo, "getfriends", {{"PlayerID", bo}}).error, "HTTP/1.1 503 It rests");
}
