#include "engine/Numbers.h"
#include "engine/Renderer.h"
#include "platform/Device.h"
#include "platform/SharedValues.h"
#include "social/referral/Invitation.h"
#include "social/referral/ReferralData.h"
#include "social/referral/ReferralManager.h"
#include "tests/PlayedGame.h"
#include "tests/social/Others.h"
#include "tests/state/PlayerState.h"
#include "tests/state/Saved.h"
#include "state/UtilityData.h"

// Links that bring new players, friends, and coins to who sent them.

using namespace ZARN_QOX;

namespace {

// A played game has a screen only while somebody looks at it.
const Surrounding screen("screen", [](const engine::Json& is) {
  is.Flag() ? engine::Renderer::OpenPicture() : engine::Renderer::Close();
});

struct Copy : Player {
  explicit Copy(const std::string& account, std::string scene = "NewMainMenu") : Player(std::move(scene)) {
    options["account"] = account;
  }
  void Settle() {
    ChangePlayer(*this, [](GameData& player) {
      AnswerHome(player);
      player.PrivacyPolicyAccepted = true;
      player.startLanguage = player.currentLanguage = 1;
      player.GoldCoinCount = 100;
    });
  }
  void OpenInvitations() {
    WaitFor("Home/path");
    Click("Home/path");
    WaitFor("levels/invite");
    Click("levels/invite");
    WaitFor("referral/yes");
  }
  std::string TakeLink() {
    WaitFor("share/copy");
    Click("share/copy");
    const std::string text = Copied();
    return text.substr(text.find("http"));
  }
  int Coins() {
    Quit();
    return Saved<GameData>(*this, "GameData.json").GoldCoinCount;
  }
  bool HasGiven() {
    Wait(0.5f);
    Quit();
    return Saved<GameData>(*this, "GameData.json").InstallThroughLink == 2;
  }
};

class Invitations : public PlayerState {
 protected:
  Invitations() { ReferralManager::Instance = &Object::Make("invitations").Add<ReferralManager>(); }
  ~Invitations() override { ReferralManager::Instance = nullptr; }
};

}  // namespace

TEST(Invited, BringCoinsOnceToWhoSentTheLink) {
  Copy ada("Ada");
  ada.Settle();
  ada.OpenInvitations();
  ada.Picture("page");
  ada.Click("referral/yes");
  ada.WaitFor("share/copy");
  ada.Picture("share");
  const std::string link = ada.TakeLink();
  ada.link = link;  // the own link brings nothing

  Copy ben("Ben", "QOXAnimation");
  ben.link = link;
  ben.Set("outside", engine::Json::Parse(R"({"SharedValues.Add": "It rests"})"));
  EXPECT_FALSE(ben.HasGiven());
  ben.Set("outside", engine::Json::MakeMembers());
  EXPECT_TRUE(ben.HasGiven());
  EXPECT_TRUE(ben.HasGiven());

  ada.Reopen();
  ada.WaitFor("Home/path");
  ada.Wait(1);
  EXPECT_EQ(ada.Coins(), 100) << "the page was not opened in that run";
  ada.Set("outside", engine::Json::Parse(R"({"SharedValues.Add": "It rests"})"));
  ada.OpenInvitations();
  ada.WaitFor("received/yes");
  EXPECT_EQ(ada.Read("received/came/number: Text.text"), "1");
  ada.Picture("received");
  ada.Click("received/yes");
  ada.Wait(0.5f);
  ada.Picture("collected");
  ada.Wait(1.2f);
  ada.Picture("flying");
  ada.WaitUntil([&] { return !ada.IsActive("received"); });
  EXPECT_EQ(ada.Read("referral/gold/number: Text.text"), "110");
  ada.Quit();
  for (const char* answers : {R"({"SharedValues.Add": "It rests"})", "{}", "{}"}) {
    ada.Set("outside", engine::Json::Parse(answers));
    ada.OpenInvitations();
    ada.Wait(5);
    EXPECT_FALSE(ada.IsActive("received"));
    EXPECT_EQ(ada.Coins(), 110);
  }
}

TEST(Invited, BecomeFriendsOfWhoSentTheLink) {
  Copy ada("Ada");
  ada.Settle();
  Others others(ada);
  ada.WaitUntil([&] { return !others.Of(ada).empty(); });
  ada.WaitFor("Home/entrances/friends");
  ada.Click("Home/entrances/friends");
  ada.Click("friendTray/frame/entrances/people");
  ada.WaitUntil([&] { return ada.IsActive("ownTab/empty"); });
  ada.Wait(1);
  ada.Picture("nobody yet");
  ada.Click("ownTab/empty/invite");
  const std::string link = ada.TakeLink();
  ada.Click("friends/frame/byId");
  ada.Picture("by id");
  ada.Click("add-friend/question/invite");
  EXPECT_EQ(ada.TakeLink(), link);

  Copy ben("Ben");
  ben.link = link;
  const std::string own = others.Of(ada);
  ben.WaitFor("Home/player", 60);
  ben.WaitUntil([&] { return others.Post("", "getfriends", {{"PlayerID", own}}).body != "You Have No Friends"; });
  EXPECT_TRUE(others.Post("", "getfriends", {{"PlayerID", own}}).body.starts_with(others.Of(ben)));
}

TEST(Invitation, CanBringAPictureOfThePageWithoutItsButtons) {
  Copy game("Ada", "invitations");
  game.WaitFor("picture");
  game.Wait(1);
  game.Picture("ways in");
  game.Set("screen", true);
  game.Click("picture");
  game.Wait(0.5f);
  EXPECT_FALSE(game.IsActive("hidden/word"));
  game.WaitFor("share/copy");
  EXPECT_TRUE(game.IsActive("hidden/word"));
  game.Picture("shared");
  game.Click("share/close");
  for (const char* button : {"invite/share", "store"}) {
    game.Click(button);
    EXPECT_TRUE(game.TakeLink().starts_with("https://example.org/"));
  }
}

// The device's own service tells it where no store does.
TEST(Invitation, IsFoundByTheAddressOnce) {
  Copy game("Ben", "invitations");
  game.link = "https://example.org/?referrer=0123456789abcdef";
  game.Set("outside", engine::Json::Parse(R"({"SocialService.get_referral": "It rests", "InstallReferrer": "None"})"));
  const auto ask = [&] {
    game.WaitFor("ask");
    game.Click("ask");
    game.Wait(0.5f);
    game.Quit();
    return Saved<GameData>(game, "GameData.json");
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
  for (const std::string& wrong : {std::string(), std::string("GE3T"), token + "=", engine::Lower(token),
                                   token.substr(3), std::string("%00/../x"), std::string(5000, 'A')})
    EXPECT_FALSE(DataManager::DecryptToken(wrong)) << wrong.substr(0, 40);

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
  for (const char* giver : {"ben", "mira", "ben"}) Values::Add("referrals/ada/Coins", 10, giver);
  Values::Set({{"referrals/ada/Referred", "1"}, {"referrals/adam/Coins", 5}});
  Wait(1);
  EXPECT_EQ(read("referrals/ada"), R"({"Coins":20,"Referred":"1"})");
  Values::Remove("referrals/ada");
  Wait(1);
  EXPECT_EQ(read("referrals/ada"), engine::Json().Write());
  EXPECT_EQ(read("referrals/adam/Coins"), "5");
  const auto again = Values::Add("referrals/ada/Coins", 10, "ben");
  Wait(1);
  EXPECT_EQ(again.Get(), 0) << "a mark counts once for good";
  Values::Set({{"referrals/ada/Coins", "many"}});
  Wait(1);
  const auto refused = Values::Add("referrals/ada/Coins", 10, "olga");
  Wait(1);
  EXPECT_THROW(refused.Get(), std::runtime_error);
  const auto outside = Values::Read("referrals/../ada");
  EXPECT_THROW(outside.Get(), std::invalid_argument);
}
