/*
 * Follows an invitation link from the page that shares it to the coins, friendship or medal it
 * brings. Tests with a Copy or Player run whole games, hand a link over by setting it on a game,
 * and make services fail through the "outside" answers. The Invitations fixture instead runs the
 * manager inside the test, to try tokens, links and shared values directly. Where coins or links
 * must last, RecordOf ends the run and reads what was saved.
 */
#include "engine/Numbers.h"
#include "engine/Renderer.h"
#include "platform/Device.h"
#include "platform/SharedValues.h"
#include "social/referral/Invitation.h"
#include "social/referral/ReferralData.h"
#include "social/referral/ReferralManager.h"
#include "state/UtilityData.h"
#include "tests/PlayedGame.h"
#include "tests/social/Copy.h"
#include "tests/state/PlayerState.h"

// Links that bring new players, friends, and coins to who sent them.

using namespace ZARN_QOX;

namespace {

// A played game has a screen only while somebody looks at it.
const Surrounding screen("screen", [](const engine::Json& is) {
  is.Flag() ? engine::Renderer::OpenPicture() : engine::Renderer::Close();
});

struct Inviter : Copy {
  using Copy::Copy;
  void OpenInvitations() {
    WaitFor("Home/path");
    Click("Home/path");
    WaitFor("levels/invite");
    Click("levels/invite");
    WaitFor("referral/yes");
  }
};

// Quitting comes first so that the file holds what the run saved. Steps after this call play in a
// later start, which several tests rely on.
GameData RecordOf(Player& game) {
  game.Quit();
  return Saved<GameData>(game, "GameData.json");
}
std::string TakeLink(Player& game) {
  game.WaitFor("share/copy");
  game.Click("share/copy");
  const std::string text = game.Copied();
  // The copied text may have words before the address. Without an address find gives npos and
  // substr throws, so the test fails here.
  return text.substr(text.find("http"));
}
// Answers are set by the name of a call. This one keeps adding to shared values from succeeding,
// while allWell names no call at all.
const engine::Json noCredit = engine::Json::Parse(R"({"SharedValues.Add": "It rests"})");
const engine::Json allWell = engine::Json::MakeMembers();

class Invitations : public PlayerState {
 protected:
  // The base has set up the player by now. The destructor clears the pointer so that no later test
  // finds this manager.
  Invitations() { ReferralManager::Instance = &Object::Make("invitations").Add<ReferralManager>(); }
  ~Invitations() override { ReferralManager::Instance = nullptr; }
};

}  // namespace

TEST(Invited, BringCoinsOnceToWhoSentTheLink) {
  Inviter ada("Ada");
  const int before = RecordOf(ada).GoldCoinCount;
  ada.OpenInvitations();
  ada.Picture("page");
  ada.Click("referral/yes");
  ada.WaitFor("share/copy");
  ada.Picture("share");
  const std::string link = TakeLink(ada);
  ada.link = link;  // the own link brings nothing

  Player ben("QOXAnimation");
  ben.options["account"] = "Ben";
  ben.link = link;
  // Three starts with the same link: with adding at rest the record stays at 1, the next start
  // finishes and makes it 2, and the third leaves it at 2.
  for (const bool isWell : {false, true, true}) {
    ben.Set("outside", isWell ? allWell : noCredit);
    ben.Wait(0.5f);
    EXPECT_EQ(RecordOf(ben).InstallThroughLink, isWell ? 2 : 1);
  }

  ada.Reopen();
  ada.WaitFor("Home/path");
  ada.Wait(1);
  EXPECT_EQ(RecordOf(ada).GoldCoinCount, before) << "the page was not opened in that run";
  // Ada collects while adding is at rest, so showing and taking what came does not depend on that
  // call.
  ada.Set("outside", noCredit);
  ada.WaitFor("Home/path");
  ada.Click("Home/path");
  ada.WaitFor("levels/invite/badge");
  EXPECT_EQ(ada.Shown("levels/invite/badge/number"), "1");
  ada.Wait(1);
  ada.Picture("waiting");
  ada.Click("levels/invite");
  ada.WaitFor("received/yes");
  ada.WaitUntil([&] { return !ada.IsActive("levels/invite/badge"); });
  EXPECT_EQ(ada.Shown("received/came/number"), "1");
  ada.Picture("received");
  ada.Click("received/yes");
  ada.Wait(0.5f);
  ada.Picture("collected");
  ada.WaitUntil([&] { return !ada.IsActive("received"); });
  EXPECT_EQ(ada.Shown("referral/gold/number"), engine::ToText(before + 10));
  for (const auto& answers : {noCredit, allWell}) {
    ada.Quit();
    ada.Set("outside", answers);
    ada.OpenInvitations();
    ada.Wait(5);
    EXPECT_FALSE(ada.IsActive("received"));
    EXPECT_EQ(RecordOf(ada).GoldCoinCount, before + 10);
  }
}

TEST(Invited, BringAllCoinsWhereverTheGameIsKilled) {
  Player game("guests");
  ChangePlayer(game, [](GameData& player) { player.IsUserShareThroughLink = true; });
  const int before = RecordOf(game).GoldCoinCount;
  Others others(game);
  const auto open = [&] {
    game.Wait(0.5f);  // looks whether somebody came
    game.Click("open");
    game.Wait(3.5f);
  };
  int guests = 0;
  // Each round brings a new guest and passes a higher number to KillDuring, until a round ends
  // without a kill. The second open() picks up what was interrupted: after three guests the record
  // must hold before + 30.
  for (bool isKilled = true; isKilled;) {
    others.ComeByLinkOf(game, "guest-" + engine::ToText(++guests));
    open();
    isKilled = game.KillDuring(guests, [&] { game.Wait(1); });
    open();
    game.Wait(1);
    EXPECT_EQ(RecordOf(game).GoldCoinCount, before + 10 * guests);
  }
  // With three rounds or more, at least the first two were really cut short.
  EXPECT_GT(guests, 2);
}

TEST(Invited, BecomeFriendsOfWhoSentTheLink) {
  Inviter ada("Ada");
  Others others(ada);
  const std::string own = ada.Settle(others);
  ada.OpenFriends();
  ada.WaitUntil([&] { return ada.IsActive("ownTab/empty"); });
  ada.Picture("nobody yet");
  ada.Click("ownTab/empty/invite");
  const std::string link = TakeLink(ada);
  ada.Click("friends/frame/byId");
  ada.Picture("by id");
  ada.Click("add-friend/question/invite");
  EXPECT_EQ(TakeLink(ada), link);

  Player ben("NewMainMenu");
  ben.options["account"] = "Ben";
  ben.link = link;
  ben.WaitUntil([&] { return !others.Of(ben).empty(); });
  ben.Wait(0.5f);
  EXPECT_TRUE(others.Post("", "getfriends", {{"PlayerID", own}}).body.starts_with(others.Of(ben) + "|"));
}

// Links of friends open the very first start, and a later one. Nobody answers in either.
TEST(Invited, BecomeFriendsAsSoonAsTheServiceAnswers) {
  Copy ben("Ben");
  Others others(ben);
  const std::string friends[] = {others.Add({.name = "Ada"}), others.Add({.name = "Cleo"})};
  ben.Set("outside", engine::Json::Parse(R"({"SocialService.addfriend": "It rests"})"));
  const auto listed = [&] { return others.Post("", "getfriends", {{"PlayerID", others.Of(ben)}}).body; };
  for (const std::string& sender : friends) {
    ben.Quit();
    // Built by hand in the form the game accepts: the sender's id as JSON, encrypted with the
    // game's own key.
    ben.link = "https://a.b?addfriends=" + DataManager::EncryptString(R"({"playerId":")" + sender + R"("})",
                                                                      UTF::UtilityData::key, UTF::UtilityData::iv);
    ben.WaitUntil([&] { return !others.Of(ben).empty(); });
    ben.Wait(0.5f);
    EXPECT_EQ(listed(), "You Have No Friends");
  }
  ben.Quit();
  // Without a link in this start, both friends can only come from what the two earlier starts
  // kept.
  ben.link.clear();
  ben.Set("outside", allWell);
  ben.Wait(1);
  for (const std::string& sender : friends) EXPECT_NE(listed().find(sender), std::string::npos);
}

TEST(Invitation, CanBringAPictureOfThePageWithoutItsButtons) {
  Player game("invitations");
  game.WaitFor("picture");
  game.Wait(1);
  game.Picture("ways in");
  game.Set("screen", true);
  game.Click("picture");
  game.Wait(0.5f);
  // The word is gone half a second after the click and back once the share page is up, so it is
  // hidden just for the picture.
  EXPECT_FALSE(game.IsActive("hidden/word"));
  game.WaitFor("share/copy");
  EXPECT_TRUE(game.IsActive("hidden/word"));
  game.Picture("shared");
  game.Click("share/close");
  for (const char* button : {"invite/share", "store"}) {
    game.Click(button);
    EXPECT_TRUE(TakeLink(game).starts_with("https://example.org/"));
  }
}

// The device's own service tells it where no store does.
TEST(Invitation, IsFoundByTheAddressOnce) {
  Player game("invitations");
  game.link = "https://example.org/?referrer=0123456789abcdef";
  // With no store and the service at rest nothing can be found, so the check stays open. In the
  // second round only the store is missing, and the address leads to the sender.
  game.Set("outside", engine::Json::Parse(R"({"SocialService.get_referral": "It rests", "InstallReferrer": "None"})"));
  const auto ask = [&] {
    game.WaitFor("ask");
    game.Click("ask");
    game.Wait(0.5f);
    return RecordOf(game);
  };
  EXPECT_FALSE(ask().OneTimeReferralCheck) << "what failed is tried again";
  game.Set("outside", engine::Json::Parse(R"({"InstallReferrer": "None"})"));
  const GameData player = ask();
  EXPECT_TRUE(player.OneTimeReferralCheck);
  EXPECT_EQ(player.referredPerson, "0123456789abcdef");
  EXPECT_EQ(player.InstallThroughLink, 2);
}

TEST_F(Invitations, CarryWhoSentThem) {
  const std::string token = Invitation::DeviceToken();
  EXPECT_EQ(token.find_first_not_of("ABCDEFGHIJKLMNOPQRSTUVWXYZ234567"), token.npos);
  const Shared<ReferralData> sender = DataManager::DecryptToken(token);
  ASSERT_TRUE(sender);
  EXPECT_EQ(sender->name, platform::Device::Id());
  EXPECT_EQ(sender->playerId, "");
  // Each is refused as a whole: nothing, a foreign text, an added sign, small letters, a lost
  // beginning, signs outside the alphabet, and sheer length. The message is cut to 40 signs to
  // keep the long one readable.
  for (const std::string& wrong : {std::string(), std::string("GE3T"), token + "=", engine::Lower(token),
                                   token.substr(3), std::string("%00/../x"), std::string(5000, 'A')})
    EXPECT_FALSE(DataManager::DecryptToken(wrong)) << wrong.substr(0, 40);

  // The code ends at the next &, its place among the parameters does not matter, the first of two
  // wins, and another parameter is not mistaken for it.
  const struct {
    const char *link, *code;
  } links[] = {{"https://a.b?addfriends=AB&c=d", "AB"},
               {"https://a.b?c=d&addfriends=AB", "AB"},
               {"https://a.b?addfriends=AB&addfriends=CD", "AB"},
               {"https://a.b?addfriends=", ""},
               {"https://a.b?referrer=AB", ""}};
  for (const auto& [link, code] : links) EXPECT_EQ(DataManager::ExtractReferralCodeAddFriends(link), code) << link;
}

TEST_F(Invitations, OfNobodyElseAreIgnored) {
  ReferralManager& invitations = *ReferralManager::Instance;
  invitations.GenerateTokenForUser();
  const auto encode = [](const char* json) {
    return DataManager::EncryptString(json, UTF::UtilityData::key, UTF::UtilityData::iv);
  };
  // The record is not reset between tokens, so each must leave the count at 0: the player's own
  // two tokens, campaign texts of a store, and contents with a path as name, an empty name or no
  // record at all.
  for (const std::string& token :
       {Invitation::DeviceToken(), invitations.myToken, std::string("utm_source=google-play&utm_medium=organic"),
        std::string("gclid=ABC"), encode(R"({"name":"../Coins","playerId":""})"), encode(R"({"name":""})"),
        encode("[1]"), encode("no record")}) {
    invitations.ProcessReferredToken(token);
    EXPECT_EQ(player.InstallThroughLink, 0) << token;
  }
  for (const char* json : {R"({"playerId":""})", R"({"playerId":"../A"})", "{}"}) {
    manager.Instance_LinkActivated("https://a.b?addfriends=" + encode(json));
    EXPECT_EQ(player.referredPlayerId, "") << json;
  }
  // A proper id takes the same way and is kept, which shows that the ones before were refused for
  // their content.
  manager.Instance_LinkActivated("https://a.b?addfriends=" + encode(R"({"playerId":"AB23CD45"})"));
  EXPECT_EQ(player.referredPlayerId, "AB23CD45") << "it waits for the player's own id";
}

TEST_F(Invitations, AreCountedInOneStep) {
  namespace Values = platform::SharedValues;
  const auto read = [](const char* path) {
    const auto value = Values::Read(path);
    Wait(1);
    return value.Get().Write();
  };
  // The last argument marks who gave. Ben's second 10 is dropped, so 10 + 10 = 20 remain.
  for (const char* giver : {"ben", "mira", "ben"}) Values::Add("referrals/ada/Coins", 10, giver);
  // The name adam begins like ada, yet removing referrals/ada must not touch it.
  Values::Set({{"referrals/ada/Referred", "1"}, {"referrals/adam/Coins", 5}});
  Wait(1);
  EXPECT_EQ(read("referrals/ada"), R"({"Coins":20,"Referred":"1"})");
  Values::Remove("referrals/ada");
  Wait(1);
  EXPECT_EQ(read("referrals/ada"), engine::Json().Write());
  EXPECT_EQ(read("referrals/adam/Coins"), "5");
  // The mark outlives the removed value, so ben's 10 still adds nothing.
  const auto again = Values::Add("referrals/ada/Coins", 10, "ben");
  Wait(1);
  EXPECT_EQ(again.Get(), 0) << "a mark counts once for good";
  Values::Set({{"referrals/ada/Coins", "many"}});
  Wait(1);
  const auto refused = Values::Add("referrals/ada/Coins", 10, "olga");
  Wait(1);
  EXPECT_THROW(refused.Get(), std::runtime_error);
  // No Wait is needed here: a path with .. is refused at once.
  const auto outside = Values::Read("referrals/../ada");
  EXPECT_THROW(outside.Get(), std::invalid_argument);
}

TEST(Invited, AreAMedalTheTenthTime) {
  Inviter ada("Ada");
  ChangePlayer(ada, [](GameData& player) {
    player.IsUserShareThroughLink = true;
    // One short of the tenth, so a single guest reaches 10.
    player.achievementData.InviteFriendsCount = 9;
  });
  Others others(ada);
  others.ComeByLinkOf(ada, "guest");
  ada.OpenInvitations();
  ada.WaitFor("received/yes");
  EXPECT_EQ(ada.Read("achieved/unlocked/medal: Text.text"), "Bring friends in by link 10 times");
}
