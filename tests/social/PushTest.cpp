/*
 * Follows a notice from one player to another, between two running copies of the game and inside
 * QMPushManager alone. In the running copies Letterbox stands in for home: joining stores the
 * player's id, and telling looks up the first friend and sends them a notification. The receiver
 * shows a banner and leaves notices in a file, which the tests read back. Joining has to come
 * first, then the friendship, and then the news, as each needs what the one before it stored.
 */
#include <gtest/gtest.h>

#include <fstream>

#include "engine/Class.h"
#include "engine/Component.h"
#include "engine/Text.h"
#include "platform/Option.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/QMPushManager.h"
#include "social/webservice/Rows.h"
#include "social/webservice/WebExchange.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/UtilityData.h"
#include "tests/Player.h"
#include "tests/social/Others.h"
#include "tests/state/PlayerState.h"

using namespace ZARN_QOX;

namespace {

// What the pages of home do for a player, in its shortest form.
class Letterbox : public engine::Component {
 public:
  void Join() { Start(AddPlayer()); }
  void Tell(std::string kind) { Start(TellFriend(std::move(kind))); }
  OPERATIONS(Join, Tell)

 private:
  engine::Routine AddPlayer() {
    DataManager& manager = *DataManager::Instance;
    const auto reply = co_await WebExchange::Post(DatabaseLink::URLAddNewPlayerToDBLink, {{"PlayerUserName", "Ada"}},
                                                  {"ADDING USER TO DB"});
    // The whole reply is the new id. It is saved before the update is raised, so whoever listens
    // finds it in place.
    manager.userData.PlayerID = reply.text;
    manager.SaveUserData();
    manager.InvokeUIUpdate();
  }
  engine::Routine TellFriend(std::string kind) {
    const auto reply = co_await WebExchange::Post(DatabaseLink::URLGetFriendsListFromDBLink,
                                                  {{"PlayerID", DataManager::Instance->userData.PlayerID}}, {});
    // Takes the first friend in the list, so a friendship must exist before this runs. In the test
    // with two copies that is the other copy.
    NotificationData data{.ReceiverPlayerID = ReadRow<FriendRow>(WebExchange::Records(reply.text).at(0))->PlayerID,
                          .SenderPlayerName = "Ada {1}",
                          .RequestCoinKey = "Key",
                          .Amount = 3};
    int number = 0;
    // The kind arrives as the name of an enum value and is looked up by that name.
    engine::TypeOf<NotificationRequestType>().ValueOf(kind, number);
    data.RequestType = static_cast<NotificationRequestType>(number);
    QMPushManager::Instance->SendNotification(data);
  }
};
COMPONENT(Letterbox)

constexpr const char* banner = "news-of-friends/banner";
constexpr const char* text = "news-of-friends/banner/text: Text.text";

// A file that can't be opened gives an empty text, so a check that a word is missing also holds
// when there is no file.
std::string NoticesOf(const Player& game) {
  std::ifstream file(game.DataFolder() / "notices.json");
  return {std::istreambuf_iterator<char>(file), {}};
}

}  // namespace

TEST(Push, TellsAnotherCopyAtOnceAndWhoIsAwayNothing) {
  Player ada("letterbox"), bo("letterbox");
  Others others(ada);
  // Both ask for their ids before anything else, as Of answers with an empty text until then.
  for (Player* game : {&ada, &bo}) {
    game->Click("join");
    game->Wait(0.5f);
  }
  const std::string adasId = others.Of(ada), bosId = others.Of(bo);
  others.Befriend(adasId, bosId);
  // The point is taken now, while no banner lies over the button; later clicks go to this place on
  // the screen, whatever covers it.
  const engine::Vector2 below = bo.Where("below");
  // What is told already isn't told again.
  for (const auto& [news, sound] :
       {std::pair{"dare", "banner"}, {"give", "banner"}, {"write", "message"}, {"write", "message"}}) {
    // The sender gets half a second to post, the receiver just a tenth to hear of it.
    ada.Click(news);
    ada.Wait(0.5f);
    bo.Wait(0.1f);
    EXPECT_EQ(bo.Read("news-of-friends: SoundSource.clip"), std::string("sounds/") + sound + ".wav");
  }
  // Four clicks give three texts, since the second message adds none. They come one after another
  // in the order sent, and six seconds are enough for one to make way for the next.
  for (const char* told :
       {"A friend has challenged you.", "A friend has sent you a gift.", "You have a new message."}) {
    EXPECT_EQ(bo.Read(text), told);
    bo.Picture(told);
    EXPECT_TRUE(bo.IsActive(banner));
    bo.Click(below);
    EXPECT_FALSE(bo.IsActive("pressed")) << "whoever presses the banner doesn't mean what it covers";
    bo.Wait(6);
  }
  EXPECT_FALSE(bo.IsActive(banner));
  const std::string notices = NoticesOf(bo);
  EXPECT_NE(notices.find("Your friend Ada {1} sent a challenge. Lets beat them!."), notices.npos);
  EXPECT_NE(notices.find("Your friend Ada {1} sent 3 Key. Please claim it now!."), notices.npos);

  // This dare is sent while the other copy is closed: it must bring no banner later. Both ids,
  // joined to one text, must be the same after the restart.
  bo.Quit();
  ada.Click("dare");
  ada.Reopen();
  bo.Wait(1);
  EXPECT_FALSE(bo.IsActive(banner));
  EXPECT_EQ(others.Of(ada) + others.Of(bo), adasId + bosId);
  EXPECT_EQ(NoticesOf(bo).find("challenge"), std::string::npos);  // they were seen
  ada.Click("dare"), ada.Wait(0.5f);
  bo.Wait(0.5f);
  EXPECT_TRUE(bo.IsActive(banner));

  // Starts the game as if a notice of a message had opened it: the banner tells of the message,
  // but no notice of it stays in the file.
  bo.options["push"] = "Chat";
  bo.Reopen();
  bo.Wait(0.5f);
  EXPECT_EQ(bo.Read(text), "You have a new message.");
  EXPECT_EQ(NoticesOf(bo).find("message"), std::string::npos);
}

// Home may stand before there is any text.
TEST_F(PlayerState, KnowsAtOnceWhichMessageOpenedTheGame) {
  platform::Option::Take({{"push", "Chat"}});
  Object::Make("news").Add<QMPushManager>();
  Wait(0.1f);
  // The option is shared by the whole process, so it is emptied again; the exchange below likewise
  // reads the stored kind and clears it for the tests that follow.
  platform::Option::Take({{"push", ""}});
  EXPECT_EQ(std::exchange(UTF::UtilityData::NotificationType, {}), "Chat");
}

// Whoever opens the chat sees the messages there, and still hears of all the rest.
TEST_F(PlayerState, ReadsNoNoticeOfMessagesInTheChat) {
  auto& news = Object::Make("news").Add<QMPushManager>();
  news.InGameNotificationText = &Object::Make("text").Add<engine::Text>();
  auto& texts = LocalizationManager::DictionaryList;
  texts = {{"QM_C_B352", "A gift"}, {"QM_C_B354", "A challenge"}, {"QM_C_B398", "A message"}};
  // The language changes between sending and showing, so the expected French texts prove that a
  // text is looked up when its turn comes. Of the four notices the two about the chat are dropped,
  // and the gift and the dare remain in their order.
  for (const char* kind : {"Chat", "Donate", "Chat", "ChallengeFriends"}) news.SendInGameNotification(kind);
  texts = {{"QM_C_B352", "Un cadeau"}, {"QM_C_B354", "Un défi"}, {"QM_C_B398", "Un message"}};
  for (const char* told : {"Un cadeau", "Un défi"}) {
    news.HideNoticeOfMessages();
    EXPECT_EQ(news.InGameNotificationText->Shown(), told);
    Wait(6);
  }
  EXPECT_FALSE(news.IsShowingInGameNotifications);
}

TEST(Push, IsStoredAgainUntilTheServiceKnowsTheToken) {
  Player ada("letterbox");
  Others others(ada);
  // Asks the service anew on each call, also for the id, which doesn't exist before the player has
  // joined.
  const auto token = [&] { return others.Post("", "getplayertokenid", {{"PlayerID", others.Of(ada)}}).body; };
  // Makes the storing of the token fail while the player still joins. After the failure is lifted,
  // opening the game again has to be enough to store it.
  ada.Set("outside", engine::Json::Parse(R"({"SocialService.adduser": "It rests"})"));
  ada.Click("join");
  ada.Wait(0.5f);
  EXPECT_EQ(token(), "");
  ada.Set("outside", {});
  ada.Reopen();
  ada.Wait(0.5f);
  const std::string first = token();
  EXPECT_EQ(first.size(), 32u);
  EXPECT_EQ(ada.Log().find(first), std::string::npos);
  // A restored device has another token.
  ada.Quit();
  // The token goes with this file, so the next start has to make and store a new one of the same
  // length.
  std::filesystem::remove(ada.DataFolder() / "preferences.json");
  ada.Wait(0.5f);
  EXPECT_NE(token(), first);
  EXPECT_EQ(token().size(), 32u);
}
