/*
 * Plays the pages of friends and rankings through one or two running games, while Others adds
 * people to the service and acts in their names. A test usually settles Ada, changes something on
 * the service, clicks through a page and waits until the list shows it. Many tests make single
 * scripts of the service fail through the setting "outside"; setting it again replaces what was
 * set before, and an empty set of members lets everything work again. What they check is mostly
 * that a failure neither loses nor invents a friend, a request or a rank.
 */
#include "engine/Numbers.h"
#include "tests/social/Copy.h"

// How players find each other, and who of them is first.

namespace {

class Friends : public testing::Test {
 protected:
  Copy ada{"Ada"};
  Others others{ada};
};

// Given to Lists, which adds the path of a row to them. They are pages; own_ with the underscore
// is the id of the player in the tests below.
constexpr const char *own = "friends/frame/ownTab", *find = "friends/frame/findTab";

}  // namespace

// One friendship from beginning to end with a real game on both sides: found, asked, accepted,
// listed by both and ended.
TEST_F(Friends, AreFoundByNameAskedAndListedByBoth) {
  Copy ben("Ben");
  ada.Settle(others);
  const std::string ben_ = ben.Settle(others);
  others.Add({.name = "Benno", .stars = 3});
  others.Add({.name = "Olga"});

  ada.OpenFriends();
  ada.WaitUntil([&] { return ada.IsActive("ownTab/empty"); });
  ada.Picture("no friends");
  ada.Click("friends/frame/find");
  // Ben, Benno and Olga are the three strangers, so the third row shows that the list is complete.
  ada.WaitUntil([&] { return ada.Lists(find, "stranger[2]"); });
  ada.Picture("find");
  ada.Click("findTab/search");
  ada.Type("ben");
  // A second row and no third one means exactly two, Ben and Benno. Waiting for the second alone
  // would be satisfied by the list from before the search.
  ada.WaitUntil([&] { return ada.Lists(find, "stranger[1]") && !ada.Lists(find, "stranger[2]"); });
  ada.Click("findTab/list/all/stranger[1]/ask");
  EXPECT_TRUE(ada.IsActive("findTab/list/all/stranger[1]/sent"));
  ada.WaitUntil([&] { return ada.IsActive("friends/frame/sent"); });
  ada.Picture("asked");
  ada.Wait(0.5f);

  // Nothing is done in Ben's game before this, so the banner has to come from Ada's request.
  ben.WaitUntil([&] { return ben.IsActive("news-of-friends/banner"); }, 2);
  EXPECT_EQ(ben.Shown("Home/entrances/friends/badge/number"), "1");
  ben.Picture("news");
  ben.OpenFriends();
  ben.Click("friends/frame/requests");
  ben.WaitUntil([&] { return ben.Lists("requestsTab", "asker", "Ada"); });
  ben.Picture("request");
  ben.Click("requestsTab/list/all/asker/yes");
  ben.WaitUntil([&] { return ben.IsActive("requestsTab/empty"); });
  EXPECT_FALSE(ben.IsActive("friends/frame/requests/badge"));
  ben.Picture("no requests");
  ben.Wait(0.5f);
  ben.Click("friends/frame/own");
  ben.WaitUntil([&] { return ben.Lists(own, "friend", "Ada"); });

  ada.WaitUntil([&] { return ada.IsActive("news-of-friends/banner"); }, 2);
  ada.Click("friends/frame/own");
  ada.WaitUntil([&] { return ada.Lists(own, "friend"); });
  EXPECT_EQ(ada.Shown("friends/frame/own/count"), "(1)");
  ada.Picture("friends");
  ada.Click("ownTab/list/all/friend");
  EXPECT_EQ(ada.Shown("other-profile/frame/id"), ben_);
  ada.WaitFor("other-profile/frame/remove");
  // The service refuses the removal. The button goes away while the answer is awaited and must
  // come back afterwards.
  ada.Set("outside", engine::Json::Parse(R"({"SocialService.removefriend": "It rests"})"));
  ada.Click("other-profile/frame/remove");
  EXPECT_FALSE(ada.IsActive("other-profile/frame/remove"));
  ada.WaitFor("other-profile/frame/remove");  // nothing has changed, so it can be tried again
  // This takes the place of the setting above, so the removal now succeeds and only fetching the
  // list afterwards fails. The friend must disappear all the same.
  ada.Set("outside", engine::Json::Parse(R"({"SocialService.getfriends": "It rests"})"));
  ada.Click("other-profile/frame/remove");
  ada.WaitUntil([&] { return ada.IsActive("ownTab/empty"); });
}

TEST_F(Friends, AreRankedInFourPlacesAloneAndAmongThemselves) {
  const std::string own_ = ada.Settle(others);
  const struct {
    const char *name, *country, *state, *city;
    int stars;
    bool isFriend;
  } people[] = {{"Hana the Clockmaker", "Japan", "Kyoto", "Kyoto", 230, true},
                {"Chiara", "Italy", "Tuscany", "Lucca", 118, false},
                {"Mira the Baker", "Germany", "Bavaria", "Munich", 41, true},
                {"Ole", "Germany", "Bavaria", "Augsburg", 17, false},
                {"Joris", "Germany", "Hesse", "Kassel", 5, false}};
  for (const auto& person : people) {
    const std::string id = others.Add({.name = person.name,
                                       .stars = person.stars,
                                       .country = person.country,
                                       .state = person.state,
                                       .city = person.city});
    if (person.isFriend) others.Befriend(own_, id);
  }
  // Puts the first three letters of each row before the player's own rank, so "Mir Ole Ada 3"
  // checks order, completeness and rank in one comparison. It stops at the first missing row.
  const auto names = [&] {
    std::string all;
    for (int i = 0; ada.IsActive("ranks/frame/list/all/ranked[" + engine::ToText(i) + "]"); ++i)
      all += ada.Shown("ranks/frame/list/all/ranked[" + engine::ToText(i) + "]/name").substr(0, 3) + " ";
    return all + ada.Shown("ranks/frame/me/rank");
  };
  ada.OpenRanks();
  const struct {
    const char *place, *all, *friends;
  } rankings[] = {{"world", "Han Chi Mir Ole Jor Ada 6", "Han Mir Ada 3"},
                  {"country", "Mir Ole Jor Ada 4", "Mir Ada 2"},
                  {"state", "Mir Ole Ada 3", "Mir Ada 2"},
                  {"city", "Mir Ada 2", "Mir Ada 2"}};
  // After the first round the script for the rankings fails, so the second round can pass only
  // with the lists that were kept. An attempt to fetch one would leave an error in the log.
  for (const char* visit : {"first", "again"}) {
    for (const auto& [place, all, friends] : rankings) {
      ada.Click(std::string("ranks/frame/places/") + place);
      ada.WaitUntil([&] { return names() == all; });
      ada.Picture(place);
      ada.Click("ranks/frame/who");
      ada.WaitUntil([&] { return names() == friends; });
      ada.Picture(std::string(place) + " friends");
      // Switches back to all players, because the next place is expected to begin with them.
      ada.Click("ranks/frame/who");
    }
    // The second time all comes from what is known.
    EXPECT_EQ(ada.Log().find("ERROR"), std::string::npos) << visit;
    ada.Set("outside", engine::Json::Parse(R"({"SocialService.getallplayersfriendsrank": "It rests"})"));
  }
  ada.Click("ranks/frame/list/all/ranked");
  ada.WaitFor("other-profile/frame/close");
  EXPECT_EQ(ada.Shown("other-profile/frame/name"), "Mira the Baker");
  ada.Click("other-profile/frame/close");
  // Now the list can be fetched again and only the player's own rank fails. The page must keep
  // showing the 2 that it knew for the city.
  ada.Set("outside", engine::Json::Parse(R"({"SocialService.getplayerfriendrank": "It rests"})"));
  ada.Click("ranks/frame/refresh");
  ada.WaitUntil([&] { return names() == rankings[3].all; });  // the own place is still known
}

// Each ranking is fetched once, and again when it can't be right any more.
TEST_F(Friends, AreRankedAnewWhenSomethingHasChanged) {
  const std::string own_ = ada.Settle(others), ole = others.Add({.name = "Ole", .stars = 7});
  // Each look goes in from the home page again, so leave must have closed both the ranking and the
  // tray before.
  const auto lookAtFriends = [&] {
    ada.OpenRanks();
    ada.Click("ranks/frame/who");
    ada.WaitUntil([&] { return ada.Lists("ranks/frame", "ranked"); });
  };
  const auto leave = [&] {
    ada.Click("ranks/frame/close");
    ada.PressBack();
  };
  lookAtFriends();
  // Alone in the ranking of friends, Ada sees her own row and the note that nobody else is there.
  EXPECT_FALSE(ada.Lists("ranks/frame", "ranked[1]"));
  EXPECT_TRUE(ada.IsActive("ranks/frame/empty"));
  // No single script is named here, so the whole service rests.
  ada.Set("outside", engine::Json::Parse(R"({"SocialService": "It rests"})"));
  ada.Click("ranks/frame/refresh");
  // The list is gone and the waiting is over, so the failed answer has been dealt with before the
  // note is checked.
  ada.WaitUntil([&] { return !ada.Lists("ranks/frame", "ranked") && !ada.IsActive("ranks/frame/waiting"); });
  EXPECT_FALSE(ada.IsActive("ranks/frame/empty")) << "nobody knows whether there is somebody";
  ada.Set("outside", engine::Json::MakeMembers());
  leave();
  others.AskForFriendship(ole, own_);
  ada.OpenFriends();
  ada.Click("friends/frame/requests");
  ada.WaitFor("requestsTab/list/all/asker/yes");
  // Accepting Ole changes who belongs to the ranking, so the list kept from the first look must
  // not be used again.
  ada.Click("requestsTab/list/all/asker/yes");
  ada.WaitUntil([&] { return ada.IsActive("requestsTab/empty"); });
  ada.Click("friends/frame/close");
  ada.PressBack();
  lookAtFriends();
  ada.WaitUntil([&] { return ada.Lists("ranks/frame", "ranked", "Ole"); });
  leave();
  ada.Click("Home/player");
  ada.WaitFor("profile/frame/name/edit");
  ada.Click("profile/frame/name/edit");
  // Ada renames herself, which changes the ranking without changing its members. She stands
  // second, behind Ole with his 7 stars.
  ada.Type("Mira");
  ada.Click("profile/frame/newName/accept");
  ada.Click("profile/frame/close");
  lookAtFriends();
  ada.WaitUntil([&] { return ada.Lists("ranks/frame", "ranked[1]", "Mira"); });
}

TEST_F(Friends, AreAskedInTheirProfileAndTheListKnows) {
  ada.Settle(others);
  others.Add({.name = "Olga"});
  ada.OpenFriends();
  ada.Click("friends/frame/find");
  ada.WaitUntil([&] { return ada.Lists(find, "stranger"); });
  // Clicking the name opens the profile, where the request is sent this time. The row behind it
  // has to change as well.
  ada.Click("findTab/list/all/stranger/name");
  ada.WaitFor("other-profile/frame/add");
  ada.Click("other-profile/frame/add");
  ada.WaitUntil([&] { return ada.IsActive("findTab/list/all/stranger/sent"); });
}

// What the banner tells must not be denied by the page below it.
TEST_F(Friends, AppearWhenTheyAskWhileThePageSaysThatNobodyDoes) {
  const std::string own_ = ada.Settle(others), mira = others.Add({.name = "Mira"});
  ada.OpenFriends();
  ada.Click("friends/frame/requests");
  // The page must have settled on its note before the request comes; otherwise the ordinary first
  // fetch could bring Mira.
  ada.WaitUntil([&] { return ada.IsActive("requestsTab/empty"); });
  others.AskForFriendship(mira, own_);
  ada.WaitUntil([&] { return ada.Lists("requestsTab", "asker", "Mira"); }, 2);
  EXPECT_FALSE(ada.IsActive("requestsTab/empty"));
}

// As long as the service takes a request for open, its sender can't ask again.
TEST_F(Friends, AreAnsweredOnlyWhenTheServiceHears) {
  const std::string own_ = ada.Settle(others), olga = others.Add({.name = "Olga"});
  others.AskForFriendship(olga, own_);
  // Asks in Olga's name, so it shows what she would be told and not what Ada's page believes.
  const auto requests = [&] { return others.Post(olga, "getfriendrequest", {{"PlayerID", olga}}).body; };
  ada.OpenFriends();
  ada.Click("friends/frame/requests");
  ada.WaitUntil([&] { return ada.Lists("requestsTab", "asker", "Olga"); });
  ada.Set("outside", engine::Json::Parse(R"({"SocialService.updatefriendrequest": "It rests"})"));
  ada.Click("requestsTab/list/all/asker/no");
  ada.WaitFor("noInternet/paper/ok");
  ada.Click("noInternet/paper/ok");
  ada.Set("outside", engine::Json::MakeMembers());
  // The failed refusal has left the row in place, so the same button works a second time and now
  // reaches the service.
  ada.Click("requestsTab/list/all/asker/no");
  ada.WaitUntil([&] { return ada.IsActive("requestsTab/empty"); });
  EXPECT_NE(requests().find("Rejected"), std::string::npos) << requests();
}

// Whoever comes back later finds the page open.
TEST_F(Friends, WaitForAnAnswerUntilTheNextStart) {
  const std::string own_ = ada.Settle(others);
  const std::string ole = others.Add({.name = "Ole"}), mira = others.Add({.name = "Mira", .showsCountry = false});
  others.AskForFriendship(ole, own_);
  others.AskForFriendship(mira, own_);
  // The requests came after Ada was settled. At the next start the page opens by itself with both
  // of them.
  ada.Reopen();
  ada.WaitUntil([&] { return ada.Lists("requestsTab", "asker[1]", "Mira"); });
  ada.Wait(1);
  ada.Picture("at the start");

  // Each answer is made to fail in its own way: the yes because the script refuses, the no because
  // there is no network. Both requests must remain on the service.
  ada.Set("outside", engine::Json::Parse(R"({"SocialService.addfriend": "It rests"})"));
  const auto closeNotice = [&] {
    ada.WaitFor("noInternet/paper/ok");
    ada.Click("noInternet/paper/ok");
  };
  ada.Click("requestsTab/list/all/asker/yes");
  closeNotice();
  ada.SetOnline(false);
  ada.Click("requestsTab/list/all/asker/no");
  closeNotice();
  ada.SetOnline(true);
  EXPECT_EQ(others.Documents("QMFriendRequest/" + own_ + "/Requests").members.size(), 2u) << "nothing is lost";
  ada.Set("outside", engine::Json::MakeMembers());
  ada.Click("requestsTab/list/all/asker/yes");
  // Ole, who stood first, is gone and Mira has moved up, so the next click on the first row
  // answers her.
  ada.WaitUntil([&] { return ada.Lists("requestsTab", "asker", "Mira") && !ada.Lists("requestsTab", "asker[1]"); });
  ada.Click("requestsTab/list/all/asker/no");
  ada.WaitUntil([&] { return ada.IsActive("requestsTab/empty"); });
  ada.Click("friends/frame/own");
  ada.WaitUntil([&] { return ada.Lists(own, "friend", "Ole") && !ada.Lists(own, "friend[1]"); });
  // Mira's record holds the id of the one whom she asked and the answer, which is what her game
  // would read.
  EXPECT_EQ(others.Post(mira, "getfriendrequest", {{"PlayerID", mira}}).body, own_ + "|--|--|Rejected|---|---|");
}

// A service that rests has ended no friendship, and a friend is no stranger.
TEST_F(Friends, StayWhileTheServiceRests) {
  const std::string own_ = ada.Settle(others);
  others.Befriend(own_, others.Add({.name = "Olga"}));
  others.Add({.name = "Ole"});
  ada.OpenFriends();
  ada.Click("friends/frame/refresh");
  ada.WaitUntil([&] { return ada.Lists(own, "friend", "Olga"); });
  // Lets one script fail, and lets the one named before work again, because the setting is
  // replaced as a whole.
  const auto rest = [&](const char* script) {
    ada.Set("outside", engine::Json::Parse(std::string(R"({"SocialService.)") + script + R"(": "It rests"})"));
  };
  rest("getfriends");
  ada.Click("friends/frame/refresh");
  // There is no change on the page to wait for, so the test gives the failed answer time to do
  // harm before it looks.
  ada.Wait(0.5f);
  EXPECT_TRUE(ada.Lists(own, "friend", "Olga"));

  rest("findfriends");
  ada.Click("friends/frame/find");
  ada.Wait(0.5f);
  EXPECT_FALSE(ada.IsActive("findTab/empty")) << "nobody knows";
  ada.Set("outside", engine::Json::MakeMembers());
  ada.Click("friends/frame/refresh");
  ada.WaitUntil([&] { return ada.Lists(find, "stranger", "Ole"); });
  ada.Click("findTab/search");
  // Olga is a friend and so not among the strangers, even when her name is typed. Ole is still
  // there, so the page must not claim that nobody is.
  ada.Type("olga");
  ada.Wait(0.5f);
  EXPECT_FALSE(ada.Lists(find, "stranger"));
  EXPECT_FALSE(ada.IsActive("findTab/empty")) << "there are others";
}

TEST_F(Friends, CountFromTheFirstVisitOn) {
  std::string own_;
  // Ada isn't settled here, so this is her very first start, and her id has to be awaited by hand.
  ada.WaitUntil([&] { return !(own_ = others.Of(ada)).empty(); });
  ada.WaitFor("Home/entrances/friends");
  EXPECT_FALSE(ada.IsActive("Home/entrances/friends/badge"));
  const std::string ole = others.Add({.name = "Ole"});
  // A request, a gift and a challenge are three different things, so the entries of the tray show
  // 1 each instead of one of them showing 3.
  others.AskForFriendship(ole, own_);
  others.Give(ole, own_, 10);
  others.Challenge(ole, own_, 901, 1260);
  ada.WaitUntil([&] { return ada.IsActive("Home/entrances/friends/badge"); });
  ada.Wait(0.1f);
  ada.Picture("home");
  EXPECT_EQ(ada.Shown("friendTray/frame/entrances/people/badge/number"), "1");
  EXPECT_EQ(ada.Shown("friendTray/frame/entrances/ask/badge/number"), "1");
  EXPECT_EQ(ada.Shown("friendTray/frame/entrances/challenges/badge/number"), "1");
  EXPECT_EQ(ada.Shown("Home/entrances/shop/badge/number"), "1");
}

TEST_F(Friends, AreListedFromTheTopInEachPlace) {
  const std::string own_ = ada.Settle(others);
  for (int i = 0; i < 12; ++i) others.Befriend(own_, others.Add({.name = "Friend " + engine::ToText(i)}));
  ada.OpenFriends();
  ada.Click("friends/frame/refresh");
  ada.WaitUntil([&] { return ada.Lists(own, "friend[11]"); });
  // Remembered while the list is still at its top. After scrolling and choosing another place the
  // same row must stand at the same height, give or take 1.
  const float top = ada.Where("ownTab/list/all/friend[11]").y;
  ada.TurnWheel("ownTab/list/all/friend[9]", -9);
  ada.Wait(0.5f);
  ada.Click("ownTab/places/country");
  ada.Wait(0.5f);
  EXPECT_NEAR(ada.Where("ownTab/list/all/friend[11]").y, top, 1);
}

TEST_F(Friends, AreAskedById) {
  const std::string own_ = ada.Settle(others), ole = others.Add({.name = "Ole"});
  ada.OpenFriends();
  ada.Click("friends/frame/byId");
  const auto press = [&](std::string id) {
    ada.Click("add-friend/question/field");
    // Eight presses are enough to clear the field, as the longest id tried here has eight
    // characters. The id is then typed in small letters, and the field has to turn them into
    // capitals.
    for (int i = 0; i < 8; ++i) ada.PressKey(engine::Key::Backspace);
    ada.Type(engine::Lower(id));
    ada.Click("add-friend/question/yes");
  };
  // Waits for any result at all, which suits answers that are given at once or that follow when no
  // older result is showing.
  const auto send = [&](const std::string& id) {
    press(id);
    ada.WaitUntil([&] { return ada.IsActive("add-friend/question/result"); });
    return ada.Shown("add-friend/question/result");
  };
  EXPECT_EQ(send(""), "Enter a player ID.");
  // The id becomes part of the path of a document, as the last line of this test shows, so one
  // with slashes must be turned away before it is used.
  EXPECT_EQ(send("a/../b"), "Enter a player ID.");
  EXPECT_EQ(send(own_), "You can't add yourself.");
  ada.Picture("by id");
  // The result for Ada's own id is still showing, so this waits for the new text itself and not
  // merely for a result.
  press("NQBQDY22");
  ada.WaitUntil([&] { return ada.Shown("add-friend/question/result") == "Nobody has this ID."; });
  EXPECT_EQ(ada.Read("add-friend/question/field: TextField.typed"), "NQBQDY22") << "to be mended";
  ada.Click("add-friend/question/copy");
  EXPECT_EQ(ada.Copied(), own_);
  ada.Picture("copied");
  // Results vanish by themselves after a while. With none left, send can be used again further
  // below.
  ada.Wait(6);
  EXPECT_FALSE(ada.IsActive("add-friend/question/result"));
  ada.Set("outside", engine::Json::Parse(R"({"Documents.Add": "It rests"})"));
  press(ole);
  ada.WaitFor("noInternet/paper/ok");
  ada.Click("noInternet/paper/ok");
  ada.Set("outside", engine::Json::MakeMembers());
  EXPECT_EQ(send(ole), "Request sent, or you are friends already.");
  // One attempt failed and one succeeded, and together they must leave a single request.
  EXPECT_EQ(others.Documents("QMFriendRequest/" + ole + "/Requests").members.size(), 1u);
}

// Nobody is asked twice, and no answer is waited for that can't come.
TEST_F(Friends, AreAskedOnceWheneverTheGameIsKilled) {
  const std::string own_ = ada.Settle(others);
  bool isKilled = true;
  // The steps grow with the count: 1, 2, 3, 4, 6, 8, 11 and so on. The first changes are tried one
  // by one and later ones more sparsely, until a round ends without a kill.
  for (int change = 1; isKilled; change += 1 + change / 4) {
    SCOPED_TRACE(change);
    // Somebody new is asked in each round, so a request left by an earlier round can't be counted
    // here.
    const std::string ole = others.Add({.name = "Ole " + engine::ToText(change)});
    ada.OpenFriends();
    ada.Click("friends/frame/byId");
    ada.Click("add-friend/question/field");
    ada.Type(engine::Lower(ole));
    isKilled = ada.KillDuring(change, [this] {
      ada.Click("add-friend/question/yes");
      ada.Wait(0.5f);
    });
    ada.Wait(2);  // a killed game starts again, and does what was left
    const size_t lying = others.Documents("QMFriendRequest/" + ole + "/Requests").members.size();
    const std::string told = others.Post(own_, "getfriendrequest", {{"PlayerID", own_}}).body;
    // The request that lies with Ole and the one that Ada is told of must exist together or not at
    // all, wherever the game was stopped.
    EXPECT_EQ(lying, told.find(ole) == std::string::npos ? 0u : 1u);
    if (!isKilled) EXPECT_EQ(lying, 1u);
  }
}

// Who is quicker than the network gets what was pressed last.
TEST_F(Friends, AreListedAsWasChosenLast) {
  ada.Settle(others);
  for (const char* name : {"Mira", "Mia", "Ole"}) others.Add({.name = name, .stars = 5});
  others.Add({.name = "Hana", .stars = 9, .country = "Japan"});
  ada.OpenRanks();
  ada.Click("ranks/frame/close");
  ada.Set("delay of the network", 0.5);
  ada.Click("bestTray/frame/entrances/rank");
  ada.WaitFor("ranks/frame/refresh");
  // Two fetches are under way at once, and the late answer to the refresh must not take the place
  // of the city that was chosen after it.
  ada.Click("ranks/frame/refresh");
  ada.Click("ranks/frame/places/city");
  // Mira, Mia and Ole are ahead of Ada, which makes her fourth. In the world Hana would be ahead
  // as well, and the rank would be 5.
  ada.WaitUntil([&] { return ada.Lists("ranks/frame", "ranked", "Mira") && ada.Shown("ranks/frame/me/rank") == "4"; });
  ada.Click("ranks/frame/close");
  ada.PressBack();

  ada.Click("Home/entrances/friends");
  ada.Click("friendTray/frame/entrances/people");
  ada.WaitFor("friends/frame/find");
  ada.Click("friends/frame/find");
  ada.Click("friends/frame/close");  // the list is still on its way
  ada.Click("friendTray/frame/entrances/people");
  ada.WaitFor("friends/frame/find");
  ada.Click("friends/frame/find");
  // Four strangers fill the rows 0 to 3. The answer to the page that was closed must not add them
  // a second time.
  ada.WaitUntil([&] { return ada.Lists(find, "stranger", "Hana") && ada.Lists(find, "stranger[3]"); });
  EXPECT_FALSE(ada.Lists(find, "stranger[4]")) << "somebody is listed twice";
  ada.Click("findTab/search");
  // Each letter changes the search while earlier answers may still be coming. "mi" finds Mira and
  // Mia, "mir" only Mira, so a second row would show that an older answer had won.
  for (const char* letter : {"m", "i", "r"}) ada.Type(letter);
  ada.WaitUntil([&] { return ada.Lists(find, "stranger", "Mira") && !ada.Lists(find, "stranger[1]"); });
}

// The rank is 1 while the player is alone. Ada, with 41 stars, is added behind the game's back,
// and the click on the cup must be enough to fetch the rank again and show 2.
TEST(OwnRank, IsAskedForAgain) {
  Player game("street");
  ChangePlayer(game, AnswerHome);
  Others others(game);
  const auto rank = [&] { return game.Read("profile/frame/rank/number: Text.text"); };
  game.WaitUntil([&] { return rank() == "1"; });
  others.Add({.name = "Ada", .stars = 41});
  game.Click("cup");
  game.WaitUntil([&] { return rank() == "2"; });
}
