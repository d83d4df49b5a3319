/*
 * One player is led through the first start, the profile page and the loss of an account, and the
 * tests compare what the screen shows with what the service answers to others. Identity prepares a
 * game whose first questions are answered, and SignedOut does the same without an account, so that
 * the game asks for a name. Street stands in for a scene in which others are met and opens their
 * profiles from the shared file. Failures are set through "outside" or made by changing files
 * between Quit and the next wait, which starts the game again.
 */
#include <fstream>

#include "engine/Class.h"
#include "platform/SharedFile.h"
#include "social/QMUserProfileManager.h"
#include "social/webservice/Rows.h"
#include "social/webservice/WebExchange.h"
#include "state/UserData.h"
#include "tests/Errors.h"
#include "tests/social/Others.h"
#include "tests/state/Saved.h"

// Who the player is among others: a name, a face and a profile, on this device and with the service.

namespace {

class Identity : public testing::Test {
 protected:
  explicit Identity(const std::string& account = "") {
    if (!account.empty()) game.options["account"] = account;
    ChangePlayer(game, [](ZARN_QOX::GameData& player) {
      AnswerHome(player);
      player.PrivacyPolicyAccepted = true;
      player.startLanguage = player.currentLanguage = 1;
    });
  }

  void OpenProfile() {
    game.WaitFor("Home/player");
    game.Click("Home/player");
    game.WaitFor("profile/frame/close");
  }
  void WaitForId() {
    // The id on the page is readable even while the profile is closed. Two empty texts would be
    // equal as well, so the first half makes sure that there is an id at all.
    game.WaitUntil([this] { return !others.Of(game).empty() && Field("profile/frame/id") == others.Of(game); });
  }
  void WaitForRestart() {
    // The home page may still be there from before, so the restart is recognized by the profile
    // going away first.
    game.WaitUntil([this] { return !game.IsActive("profile"); });
    game.WaitFor("Home/player");
  }
  // Doesn't wait for the service: on return the name is accepted on the device, and a test that
  // needs it elsewhere waits for it in Seen.
  void CallThem(const std::string& name) {
    game.Click("profile/frame/name/edit");
    game.Type(name);
    game.Click("profile/frame/newName/accept");
  }
  std::string Field(const std::string& text) { return game.Read(text + ": Text.text"); }
  // As others see the player: id, name, face, …
  std::vector<std::string> Seen(const std::string& id) {
    // The tests count on this order: 1 is the name, 2 the face, 4 the stars, and 7 begins with the
    // country.
    return ZARN_QOX::WebExchange::Fields(others.Post("", "getplayer", {{"PlayerID", id}}).body);
  }

  // Declared before the others, who are made from it.
  Player game{"NewMainMenu"};
  Others others{game};
};

class SignedOut : public Identity {
 protected:
  SignedOut() : Identity("none") {}
};

// Where the player meets others and looks at their profiles.
class Street : public engine::Component {
 public:
  Ref<ZARN_QOX::QMUserProfileManager> people;
  // Finds the person by name, so somebody with this name must have been added before, or there is
  // no first row to read. Rank and number of friends are not handed over; the page has to get them
  // itself.
  void Meet(std::string name) {
    const auto row =
        platform::SharedFile::Do("SELECT id, avatar, stars, levels, country FROM players WHERE name = ?", {name})[0];
    people->ShowOtherUserProfilePage({.PlayerID = row[0].Text(),
                                      .PlayerUserName = name,
                                      .PlayerAvatar = row[1].Whole(),
                                      .PlayerStarCount = row[2].Whole(),
                                      .PlayerLevelCount = row[3].Whole(),
                                      .PlayerCountry = row[4].Text()});
  }
  FIELDS(people)
  OPERATIONS(Meet)
};

}  // namespace

COMPONENT(Street)

TEST_F(Identity, GivesANameAndAFaceThatOthersSee) {
  WaitForId();
  game.WaitUntil([this] { return Field("Home/player/rank") == "1"; });
  const std::string id = others.Of(game), first = Field("Home/player/name");
  EXPECT_EQ(Seen(id).at(1), first);
  OpenProfile();
  game.Click("profile/frame/name/edit");
  game.Click("profile/frame/newName/accept");
  EXPECT_TRUE(game.IsActive("profile/frame/newName")) << "nobody has an empty name";
  game.Type("nobody");
  game.Click("profile/frame/newName/reject");
  EXPECT_EQ(Field("Home/player/name"), first);
  // A bar in a name comes back as a slash, both from the service and on the home page after a
  // restart.
  CallThem("Ada|--|--|1");
  game.Click("profile/frame/faces/face[7]");
  game.Click("profile/frame/copy");
  EXPECT_EQ(game.Copied(), id);
  // The face was chosen after the name, so the name is looked at once the face has arrived.
  game.WaitUntil([&] { return Seen(id).at(2) == "7"; });
  EXPECT_EQ(Seen(id).at(1), "Ada/--/--/1") << "what is typed adds no field to the row";
  game.Picture("profile");
  game.Reopen();
  game.WaitFor("Home/player");
  EXPECT_EQ(Field("Home/player/name"), "Ada/--/--/1");
  EXPECT_EQ(game.Read("Home/player/face/picture: Picture.picture"), "art/social/face-postwoman.png");
  // The new start finds the same player again and doesn't make another one.
  EXPECT_EQ(others.Of(game), id);
  game.Picture("home");
}

TEST_F(Identity, KeepsTheCountryHidden) {
  WaitForId();
  const std::string id = others.Of(game);
  // The country has to be known to others first, or the check that it has gone would pass without
  // anything being hidden.
  game.WaitUntil([&] { return Seen(id).at(7).starts_with("Germany"); });
  OpenProfile();
  EXPECT_EQ(Field("profile/frame/country"), "Germany");
  game.Click("profile/frame/seen");
  game.WaitUntil([&] { return !Seen(id).at(7).starts_with("Germany"); });
  // Choosing a face tells the service about the player again, which must not bring the country
  // back.
  game.Click("profile/frame/faces/face[2]");
  EXPECT_EQ(Field("profile/frame/country"), "-");
  game.Reopen();
  OpenProfile();
  // Leaves time for answers that come after the start and could fill the field again.
  game.Wait(0.5f);
  EXPECT_EQ(Field("profile/frame/country"), "-");
  EXPECT_FALSE(Seen(id).at(7).starts_with("Germany"));
}

TEST_F(Identity, IsToldAgainWhatTheServiceHasMissed) {
  WaitForId();
  const std::string id = others.Of(game);
  game.WaitUntil([&] { return Seen(id).at(7).starts_with("Germany"); });
  OpenProfile();
  // Without the name of a script this stops the whole service, so the new name and the hidden
  // country are kept on the device alone.
  game.Set("outside", engine::Json::Parse(R"({"SocialService": "It rests"})"));
  CallThem("Ada");
  game.Click("profile/frame/seen");
  game.Quit();
  // The stars change while the game is closed, so the next start has something new to tell, and
  // the service still doesn't answer.
  ChangePlayer(game, [](ZARN_QOX::GameData& player) { player.EarnedStarCount = 5; });
  game.WaitFor("Home/player");
  game.Wait(0.5f);
  game.Set("outside", engine::Json::MakeMembers());
  game.Reopen();
  // One start with a working service has to bring all that was missed: the name, the stars and the
  // hidden country.
  game.WaitUntil([&] { return Seen(id).at(1) == "Ada" && Seen(id).at(4) == "5"; });
  EXPECT_FALSE(Seen(id).at(7).starts_with("Germany")) << "the player has hidden it";
}

TEST_F(Identity, EndsWithTheAccountAndBeginsAnew) {
  WaitForId();
  const std::string old = others.Of(game), ole = others.Add({.name = "Ole"});
  // The friendship makes the end of the account visible from outside: Ole has one friend, and none
  // when it is deleted.
  others.Befriend(old, ole);
  OpenProfile();
  CallThem("Ada");
  game.Click("profile/frame/delete");
  game.Click("profile/question/delete/no");
  EXPECT_FALSE(game.IsActive("profile/question"));
  game.Click("profile/frame/delete");
  game.Click("profile/question/delete/yes");
  game.WaitUntil([&] { return others.Post("", "getfriends", {{"PlayerID", ole}}).body == "You Have No Friends"; });
  game.Picture("deleting");
  WaitForRestart();
  WaitForId();
  EXPECT_NE(others.Of(game), old);
  EXPECT_NE(Field("Home/player/name"), "Ada");
  // The new player needs a token with the service too, not just an id, and it may come later.
  game.WaitUntil([&] { return !others.Post("", "getplayertokenid", {{"PlayerID", others.Of(game)}}).body.empty(); });
  game.Reopen();
  game.WaitFor("Home/player");
  WaitForId();
}

TEST_F(Identity, RestartsAlsoWhenTheAccountCouldNotBeDeleted) {
  WaitForId();
  const std::string id = others.Of(game);
  OpenProfile();
  // Only the deletion fails here, and the other scripts still answer, so the player can be found
  // again after the restart.
  game.Set("outside", engine::Json::Parse(R"({"SocialService.deleteplayer": "out of order"})"));
  game.Click("profile/frame/delete");
  game.Click("profile/question/delete/yes");
  game.WaitUntil([this] { return game.IsActive("noInternet"); });
  WaitForRestart();
  WaitForId();
  // As nothing was deleted, the restart leads back to the same id.
  EXPECT_EQ(others.Of(game), id);
}

TEST_F(Identity, OutlivesAServiceThatHasLostItsPlayers) {
  WaitForId();
  const std::string old = others.Of(game);
  OpenProfile();
  CallThem("Ada");
  game.Click("profile/frame/faces/face[3]");
  game.Quit();
  // SQLite keeps recent changes in the file ending in -wal and an index to them in the one ending
  // in -shm, so all three go and no player is left. A file that isn't there is no error for
  // remove.
  for (const char* part : {"", "-wal", "-shm"})
    std::filesystem::remove(game.DataFolder().parent_path() / (std::string("shared.sqlite") + part));
  game.WaitFor("Home/player");
  game.WaitUntil([this] { return !others.Of(game).empty(); });
  WaitForId();
  const std::string id = others.Of(game);
  EXPECT_NE(id, old);
  // The service gives a new id, but name and face come from the device, which tells them again.
  game.WaitUntil([&] { return Seen(id).at(2) == "3"; });
  EXPECT_EQ(Seen(id).at(1), "Ada");
}

// After a power cut a file may be full of zeros.
TEST_F(Identity, OutlivesADeviceThatHasLostItsKey) {
  WaitForId();
  const std::string old = others.Of(game);
  OpenProfile();
  CallThem("Ada");
  game.Quit();
  // A std::string writes its zeros like other characters, and the temporary stream closes at the
  // end of this statement, so all 32 bytes are in the file before the game starts.
  std::ofstream(game.DataFolder() / "device-key") << std::string(32, '\0');
  game.WaitFor("Home/player");
  game.WaitUntil([this] { return !others.Of(game).empty(); });
  WaitForId();
  const std::string id = others.Of(game);
  EXPECT_NE(id, old);
  OpenProfile();
  // A change made under the new id shows that the service accepts it from this player, and not
  // merely that there is an id.
  game.Click("profile/frame/faces/face[3]");
  game.WaitUntil([&] { return Seen(id).at(2) == "3"; });
  EXPECT_EQ(Seen(id).at(1), "Ada");
}

TEST_F(Identity, NeedsNoNetworkForAName) {
  ExpectError("Cannot connect");
  game.SetOnline(false);
  // Fresh user data without a network: the name has to be made on the device.
  Save(game, "UserData.json", ZARN_QOX::UserData());
  game.WaitFor("Home/player");
  const std::string name = Field("Home/player/name");
  EXPECT_TRUE(name.starts_with("Player ")) << name;
  EXPECT_EQ(Field("Home/player/stars"), "0");
  game.Click("Home/player");
  EXPECT_FALSE(game.IsActive("profile"));
  EXPECT_TRUE(game.IsActive("noInternet"));
  game.PressBack();
  game.SetOnline(true);
  OpenProfile();  // makes the player known first
  WaitForId();
  EXPECT_EQ(Seen(others.Of(game)).at(1), Field("profile/frame/name/text"));
}

// Whoever the service doesn't know yet needs no second press, and learns why nothing opens.
TEST_F(Identity, OpensThePagesOfFriendsAsSoonAsItIsKnown) {
  // The two rounds stop the way to an id at different scripts: the first for a player who isn't
  // created yet, the second for one who is marked as created. Each starts from fresh user data, so
  // what one round reached doesn't help the next.
  for (const auto& [script, isNamed] : {std::pair("checkplayerdeviceid", false), {"addplayer", true}}) {
    game.Set("outside", engine::Json::Parse(std::string(R"({"SocialService.)") + script + R"(": "out of order"})"));
    game.Quit();
    ZARN_QOX::UserData unknown;
    unknown.IsPlayerUserCreated = isNamed;
    Save(game, "UserData.json", unknown);
    game.WaitFor("Home/entrances/friends");
    game.Wait(0.5f);
    game.Click("Home/entrances/friends");
    game.Click("friendTray/frame/entrances/people");
    game.WaitFor("noInternet/paper/ok");
    game.Click("noInternet/paper/ok");
  }
  game.Set("outside", engine::Json::MakeMembers());
  game.Set("delay of the network", 0.3);
  game.Click("friendTray/frame/entrances/people");
  // With the delay the page can't be there at once. It has to open later from the one press above,
  // without another.
  EXPECT_FALSE(game.IsActive("friends/frame/close"));
  game.WaitFor("friends/frame/close");
}

TEST_F(SignedOut, TellsTheirName) {
  game.WaitFor("create-user/question/yes");
  game.Picture("asked");
  EXPECT_TRUE(game.Read("create-user/question/field: TextField.typed").starts_with("Player "));
  game.Click("create-user/question/field");
  // The field already holds a proposed name, and what is left of it would stand before "Mira".
  for (int i = 0; i < 20; ++i) game.PressKey(engine::Key::Backspace);
  game.Type("Mira");
  game.Click("create-user/question/yes");
  EXPECT_FALSE(game.IsActive("create-user"));
  WaitForId();
  EXPECT_EQ(Seen(others.Of(game)).at(1), "Mira");
}

TEST_F(SignedOut, SignsInInstead) {
  game.WaitFor("create-user/question/no");
  game.Click("create-user/question/no");
  // Refusing to choose a name leads to the form for signing in, and from there a player gets an id
  // as well.
  game.WaitFor("new");
  game.Picture("form");
  game.Click("new");
  game.WaitUntil([this] { return !game.IsActive("create-user"); });
  WaitForId();
}

TEST(OtherProfile, ShowsTheOneWhoWasMetLast) {
  Player game("street");
  ChangePlayer(game, AnswerHome);
  game.WaitFor("ada");
  Others others(game);
  // The stars decide the rank: 41 put Ada first and 17 put Ole second.
  const std::string ada = others.Add({.name = "Ada", .stars = 41, .levels = 12, .face = 3, .country = "Italy"}),
                    ole = others.Add({.name = "Ole the Lamplighter", .stars = 17, .face = 4, .showsCountry = false});
  others.Befriend(ada, ole);
  game.Click("ada");
  game.WaitUntil([&] { return game.Read("other-profile/frame/friends/number: Text.text") == "1"; });
  EXPECT_EQ(game.Read("other-profile/frame/rank/number: Text.text"), "1");
  game.Wait(1);
  game.Picture("ada");
  game.Click("other-profile/frame/close");
  game.Click("ole");
  // Read right after the press, before the service has answered: Ada's 1 must be gone already, and
  // Ole's 2 follows.
  EXPECT_EQ(game.Read("other-profile/frame/rank/number: Text.text"), "-") << "not that of the last one";
  game.WaitUntil([&] { return game.Read("other-profile/frame/rank/number: Text.text") == "2"; });
  game.Wait(1);
  game.Picture("ole");
}
