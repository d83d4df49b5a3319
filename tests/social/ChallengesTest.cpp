/*
 * Calls the code behind the challenges directly instead of pressing buttons, with Others as the
 * service and the friend. SetAnswers makes chosen calls fail; what could not be done then stays in
 * player.OpenSteps, and OpenSteps::DoAll tries it again when the calls work once more. Answers
 * come later than the calls, so a Wait stands between asking and looking. The tests mostly hold
 * the code to one promise: a step may be late or repeated, but a challenge is neither forgotten
 * nor paid twice.
 */
#include "engine/Loop.h"
#include "engine/Numbers.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "platform/Device.h"
#include "platform/Outside.h"
#include "platform/SocialService.h"
#include "social/OpenSteps.h"
#include "social/challenges/ChallengeFriendsMainMenu.h"
#include "social/challenges/ChallengeFriendsManager.h"
#include "social/challenges/ChallengeLevelItem.h"
#include "social/challenges/Challenges.h"
#include "tests/social/Others.h"
#include "tests/state/PlayerState.h"

// Challenges between friends: how they travel, how they end, and what they leave behind.

using namespace ZARN_QOX;
using engine::Json;

namespace {

// The members below are built before the constructor's body runs, so own is known when the manager
// gets it. Ben is added with the key of this device, by which the service can tell who plays when
// the game has no ID.
class FriendChallenges : public PlayerState {
 protected:
  FriendChallenges() {
    platform::SocialService::Serve();
    manager.userData.PlayerID = own;
  }
  // The current challenge is held in statics, which outlive a test; without this the next test
  // would begin inside a challenge.
  ~FriendChallenges() override { ChallengeFriendsManager::ClearCurrentActiveChallenge(); }

  // The load has its result only after some time has passed, so Wait must come before Get.
  List<ChallengeFriends> Received() const {
    const auto load = ChallengeFriendsManager::LoadChallenge(own);
    Wait(1);
    return load.Get();
  }
  // Sets what playing a challenge would set, without opening a level. The challenge is copied, so
  // the list it came from need not live on.
  void Accept(const ChallengeFriends& challenge) {
    CurrentActiveChallenge::IsInChallenge = true;
    CurrentActiveChallenge::CurrentChallenge = Shared<ChallengeFriends>::New(challenge);
  }
  std::string History() { return others.Post(ada, "getchallenges", {{"PlayerID", ada}}).body; }
  std::string Claims() { return others.Post(ada, "getplayerchallengeclaimcount", {{"PlayerID", ada}}).body; }

  Others others;
  const std::string
      ada = others.Add({.name = "Ada"}),
      own = others.Post("", "addplayer", {{"PlayerUserName", "Ben"}, {"DeviceKey", platform::Device::Key()}}).body;
};

}  // namespace

TEST_F(FriendChallenges, TravelAsTheyWereMade) {
  const auto sent = Shared<ChallengeFriends>::New(ChallengeFriends{"", 1260, "Level", "Canvora Vanished Level 1",
                                                                   "Level Challenge", ada, "Ada", 901, "Pending", ""});
  // Saving fills in the ID of the shared object, by which the next check finds the document.
  ChallengeFriendsManager::SaveChallenge(own, sent);
  Wait(1);
  EXPECT_EQ(others.Documents("QMPlayerChallenges/" + own + "/Challenges")[sent->ChallengeID].members.size(), 8u);
  const List<ChallengeFriends> received = Received();
  ASSERT_EQ(received.Count(), 1);
  // Of the ten values given above eight are members of the document, so this also shows that the
  // rest is restored on loading.
  EXPECT_TRUE(engine::Same(received[0], *sent));
}

// What the friend has already must not be sent again: it would pay twice.
TEST_F(FriendChallenges, AreSentOnceTheyLieWithTheFriend) {
  // Each of the two calls fails in its own round. Without Add nothing has reached the friend, and
  // it may be sent again. Without Set the document is already there, so the answer must be true.
  for (const auto& [failing, isSent] : {std::pair("Documents.Add", false), {"Documents.Set", true}}) {
    platform::SetAnswers(Json::Parse(std::string(R"({")") + failing + R"(": "It rests"})"));
    const auto sent = Challenges::Send(Challenges::On(901, 60), ada);
    Wait(1);
    EXPECT_EQ(sent.Get(), isSent) << failing;
    EXPECT_EQ(others.Documents("QMPlayerChallenges/" + ada + "/Challenges").members.size(), isSent ? 1u : 0u);
  }
}

TEST_F(FriendChallenges, ThatAreLeftAreOverAtOnceAndPayTheirSenderOnce) {
  // Both rounds leave the challenge in the same way, the first during the first try and the second
  // during a retry.
  for (const bool isRetry : {false, true}) {
    others.Challenge(ada, own, 901, 60.5f);
    Accept(Received()[0]);
    CurrentActiveChallenge::IsRetry = isRetry;
    // The removal fails, so the document is still there for the checks below, which must find the
    // challenge over all the same.
    platform::SetAnswers(Json::Parse(R"({"Documents.Remove": "It rests"})"));
    manager.OnChallengeLeftAsync();
    EXPECT_FALSE(CurrentActiveChallenge::IsInChallenge || CurrentActiveChallenge::IsRetry);
    // The second call finds no challenge being played and must not tell or pay anything more.
    manager.OnChallengeLeftAsync();
    Wait(1);
    // The time of 60.5 seconds stands in the history as 60.
    EXPECT_TRUE(History().starts_with(own + "|--|--|Canvora Vanished Level 1|--|--|60|--|--|Quit|")) << History();
    EXPECT_EQ(Claims(), "1") << "only the first try pays";
    EXPECT_EQ(others.Documents("QMPlayerChallenges/" + own + "/Challenges").members.size(), 1u);
    // The document still exists, but a challenge whose removal is open must not be listed.
    EXPECT_EQ(Received().Count(), 0) << "it can't be played again";
    platform::SetAnswers(Json::MakeMembers());
    OpenSteps::DoAll();
    Wait(1);
    EXPECT_EQ(others.Documents("QMPlayerChallenges/" + own + "/Challenges").members.size(), 0u);
  }
}

TEST_F(FriendChallenges, StandInTheHistoryAsSoonAsTheServiceHears) {
  // Only the entry for the history fails. The document reaches the friend, so the sending has
  // succeeded and the entry is made up for later.
  platform::SetAnswers(Json::Parse(R"({"SocialService.addchallenge": "It rests"})"));
  const auto sent = Challenges::Send(Challenges::On(901, 60), ada);
  Wait(1);
  EXPECT_TRUE(sent.Get());
  platform::SetAnswers(Json::MakeMembers());
  OpenSteps::DoAll();
  Wait(1);
  EXPECT_NE(others.Post("", "getchallenges", {{"PlayerID", own}}).body.find("Pending"), std::string::npos);
}

// Whoever loses in a tunnel still pays the one who dared them, as soon as there is a network again.
TEST_F(FriendChallenges, TellHowTheyEndedUntilItIsHeard) {
  others.Challenge(ada, own, 901, 60);
  Accept(Received()[0]);
  // Names the service as a whole, not one of its scripts, so neither the outcome nor the claim
  // gets through.
  platform::SetAnswers(Json::Parse(R"({"SocialService": "It rests"})"));
  manager.OnChallengeLeftAsync();
  Wait(1);
  // A copy, because DoAll empties the player's list and the same steps are needed again.
  const List<OpenStep> untold = player.OpenSteps;
  platform::SetAnswers(Json::MakeMembers());
  EXPECT_EQ(Claims(), "0");
  for (const char* time : {"first", "once more, since the answer was lost"}) {
    SCOPED_TRACE(time);
    // In the first round the steps are still in the list and now stand there twice; in the second
    // they return after the service has heard them. The claim must be counted once either way.
    for (const OpenStep& step : untold) player.OpenSteps.Add(step);
    OpenSteps::DoAll();
    Wait(1);
    EXPECT_EQ(Claims(), "1");
    EXPECT_NE(History().find("Quit"), std::string::npos);
    EXPECT_TRUE(player.OpenSteps.IsEmpty());
  }
}

// The file that says who plays can be lost while the service doesn't know yet that the coins are in the purse.
TEST_F(FriendChallenges, ThatFriendsLostPayOnceWhenTheServiceMustSayWhoPlays) {
  const auto ask = [this](const char* script, const char* what) {
    return others.Post(own, script, {{"PlayerID", own}, {"SetCount", what}}).body;
  };
  ask("updateplayerchallengeclaimcount", "Add");
  EXPECT_EQ(ask("getplayerchallengeclaimcount", ""), "1");
  // Here the coins have been paid, but the service still counts the claim: the step left over has
  // to reset it.
  player.OpenSteps.Add({OpenStepKind::ResetClaims, own, ""});
  // First the game doesn't know its player, then it does. The checks come after both rounds, so
  // either of them may do the step, but by then the count must be 0 and no step left.
  for (const std::string& known : {std::string(), own}) {
    manager.userData.PlayerID = known;
    OpenSteps::DoAll();
    Wait(1);
  }
  EXPECT_EQ(ask("getplayerchallengeclaimcount", ""), "0");
  EXPECT_TRUE(player.OpenSteps.IsEmpty());
}

// A time that no clock shows, or less than none, is no challenge.
TEST_F(FriendChallenges, WithoutSenseAreNeitherListedNorCounted) {
  others.Challenge(ada, own, 901, 1e30f);
  others.Challenge(ada, own, 901, -5);
  others.Challenge(ada, own, 901, 60);
  ChallengeFriendsManager storage;
  int told = 0;
  storage.ListenToChallengeRequest(&manager, own, [&told](int count) { told = count; });
  // The Wait inside Received also gives the listener time to be told, so its count can be checked
  // right after.
  EXPECT_EQ(Received().Count(), 1);
  EXPECT_EQ(told, 1);
}

TEST_F(FriendChallenges, AreCountedWhileTheyWait) {
  ChallengeFriendsManager storage;
  std::string told;
  // Strings all counts together, so that their order can be checked.
  storage.ListenToChallengeRequest(&manager, own, [&told](int count) { told += engine::ToText(count) + " "; });
  Wait(1);
  const std::string first = others.Challenge(ada, own, 901, 60);
  others.Challenge(ada, own, 902, 60);
  Wait(1);
  ChallengeFriendsManager::RemoveChallenge(own, first);
  Wait(1);
  // Two challenges may be told one after the other or at once, as "0 1 2 1 " or "0 2 1 ", so only
  // the beginning and the end are compared.
  EXPECT_EQ(told.substr(0, 2), "0 ");
  EXPECT_EQ(told.substr(told.size() - 4), "2 1 ");
}

TEST_F(FriendChallenges, LevelsAreFoundByTheirChapter) {
  ChallengeFriendsMainMenu& hub = Object::Make("hub").Add<ChallengeFriendsMainMenu>();
  hub.ChallengeLevelListContent = Object::Make("levels");
  const std::pair<int, const char*> levels[] = {
      {903, "Canvora Vanished"}, {12, "Old Harbour"}, {450, "The Canvora Files"}, {901, "Canvora Vanished"}};
  for (const auto& [number, chapter] : levels) {
    auto& row = Object::Make("level", hub.ChallengeLevelListContent.Get()).Add<ChallengeLevelItem>();
    row.LevelNo = number;
    row.ChapterName = chapter;
  }
  // Reads the order of the children themselves, since that is what the search changes.
  const auto order = [&hub] {
    std::string all;
    for (int i = 0; i < hub.ChallengeLevelListContent->ChildCount(); ++i)
      all += engine::ToText(hub.ChallengeLevelListContent->Child(i).Get<ChallengeLevelItem>()->LevelNo) + " ";
    return all;
  };
  hub.SearchLevelCompletedList("canvora");
  Wait(0.5f);
  // Capitals don't matter, and levels that don't match go to the end instead of vanishing. A
  // chapter that begins with the text comes before one that has it further on, so 901 passes 450
  // although it was added later.
  EXPECT_EQ(order(), "903 901 450 12 ");
  hub.SearchLevelCompletedList("");
  Wait(0.5f);
  // Without a text the levels go by their number.
  EXPECT_EQ(order(), "12 450 901 903 ");
}
