/*
 * Drives a whole copy of the game by the names of its buttons and compares what the challenge
 * pages show with what lies on the service. Ben's copy is the one being watched, while Others acts
 * for the friends and leaves challenges, gifts and claims where his game finds them. Many tests
 * prepare the service first and then call Begin, which edits the closed game's save and waits for
 * the received list. Some end the game at one change after another, to see that nothing is lost or
 * paid twice.
 */
#include <set>

#include "engine/Numbers.h"
#include "platform/SharedFile.h"
#include "tests/levels/LevelPlayer.h"
#include "tests/levels/Save901.h"
#include "tests/social/Copy.h"

// The hub of challenges, as two players see it.

namespace {

// The members are built in the order they are declared, and it matters: others needs ben, and the
// two IDs need both of them.
class ChallengePages : public testing::Test {
 protected:
  Copy ben{"Ben"};
  Others others{ben};
  const std::string own = ben.Settle(others), mira = others.Add({.name = "Mira the Baker", .stars = 41});

  // Whoever is dared finds the page open at the next start.
  void Begin(int language = 1) {
    // ChangePlayer edits the saved player, so the game is closed first and the wait below runs on
    // the next start.
    ben.Quit();
    ChangePlayer(ben, [language](ZARN_QOX::GameData& player) {
      player.currentLanguage = language;
      // Finished levels are filled in just for a player who has none, so a second Begin in the
      // same test adds no doubles. Level 901 gets 901 * 7 - 5000 = 1307 and 909, the last, gets
      // 1363, so no two share a value.
      if (player.AllCompletedLevels.IsEmpty())
        for (int level = 901; level < 910; ++level) player.AllCompletedLevels.Add({level, level * 7 - 5000});
    });
    // A challenge must have been sent to Ben before Begin is called, or there is nothing to wait
    // for.
    ben.WaitUntil([this] { return ben.Lists(received, "challenge"); });
    ben.Wait(1);
  }
  // Counts the documents that wait for a player on the service, not the rows on the screen, so it
  // tells whether an answer has really taken a challenge away.
  size_t CountFor(const std::string& player) {
    return others.Documents("QMPlayerChallenges/" + player + "/Challenges").members.size();
  }
  // Waits for the button before the click and a moment after it, so that the page it opens has
  // settled. Tests that need two quick clicks, or a look right after one, call Click themselves.
  void Press(const std::string& button) {
    ben.WaitFor(button);
    ben.Click(button);
    ben.Wait(0.7f);
  }
  // Gives the service's raw answer, in which the tests search for the word of an outcome. That
  // word is told from the side of whoever was dared.
  std::string HistoryOf(const std::string& player) {
    return others.Post(player, "getchallenges", {{"PlayerID", player}}).body;
  }

  static constexpr const char *received = "challenges-received", *history = "challenges-history";
};

}  // namespace

TEST_F(ChallengePages, LetPlayersAcceptAndDecline) {
  others.Challenge(mira, own, 901, 1260);
  others.Challenge(mira, own, 886, 60);  // this version doesn't have it
  Begin();
  ben.Picture("received");
  // Both are counted, also the one on a level that can't be played here.
  EXPECT_EQ(ben.Shown("tabs/received/badge/number"), "2");
  EXPECT_TRUE(ben.Lists(received, "challenge", "Mira the Baker"));
  // 1260 seconds are 21 minutes. The order used below follows from this too: 901 is the first row,
  // written without an index, and 886 is row [1].
  EXPECT_EQ(ben.Shown("challenges-received/list/all/challenge/time/number"), "00:21:00");
  Press("challenges-received/list/all/challenge[1]/yes");
  ben.Picture("update");
  // Refusing the update is no answer to the challenge, so the same row is still there to be
  // declined.
  Press("update-game/pop-up/no");
  Press("challenges-received/list/all/challenge[1]/no");
  ben.WaitUntil([this] { return !ben.Lists(received, "challenge[1]"); });
  EXPECT_NE(HistoryOf(mira).find("Declined"), std::string::npos);
  // Just the declined one has gone; the one on 901 still waits.
  EXPECT_EQ(CountFor(own), 1u);

  Press("challenges-received/list/all/challenge/yes");
  ben.Picture("versus");
  EXPECT_EQ(ben.Shown("versus/ours/sign/name"), "Ben");
  EXPECT_EQ(ben.Shown("versus/theirs/sign/name"), "Mira the Baker");
  EXPECT_EQ(ben.Shown("versus/level"), "Level 1");
  EXPECT_EQ(ben.Shown("versus/target/time"), "00:21:00");
  // Going back from here must not use up the challenge, which is declined next.
  ben.PressBack();
  EXPECT_FALSE(ben.IsActive("versus"));
  Press("challenges-received/list/all/challenge/no");
  ben.WaitUntil([this] { return ben.IsActive("challenges-received/empty"); });
  EXPECT_FALSE(ben.IsActive("tabs/received/badge"));
  ben.Picture("none");
}

TEST_F(ChallengePages, DareFriendsOnFinishedLevels) {
  const std::string ole = others.Add({.name = "Ole", .levels = 12, .face = 4, .country = "Denmark"});
  for (const std::string& id : {mira, ole}) others.Befriend(own, id);
  others.Challenge(mira, own, 901, 1260);
  Begin();
  // Row [2] is Level 7 because the highest level is on top: 909, 908, 907.
  const std::string dare = "challenges-send/friends/all/friend/dare", level7 = "challenges-send/levels/all/level[2]";
  Press("tabs/send");
  ben.WaitUntil([this] { return ben.IsActive("challenges-send/friends/all/friend[1]"); });
  ben.Picture("send");
  EXPECT_EQ(ben.Shown("challenges-send/friends/all/friend[1]/levels/number"), "12");
  ben.Click(dare);  // there is no level yet
  EXPECT_EQ(ben.Shown(dare + "/label"), "Challenge");
  Press(level7);
  // A text as the answer makes that call fail, here the one that adds the document for the friend.
  // The empty members set further down let it through again.
  ben.Set("outside", engine::Json::Parse(R"({"Documents.Add": "It rests"})"));
  Press(dare);
  Press("noInternet/paper/ok");
  EXPECT_EQ(ben.Shown(dare + "/label"), "Challenge") << "it may be tried again";
  ben.Set("outside", engine::Json::MakeMembers());
  // Two clicks in a row must send a single challenge.
  ben.Click(dare), ben.Click(dare);
  Press("challenges-send/levels/all/level");
  EXPECT_EQ(ben.Shown(dare + "/label"), "Challenge") << "another level is another challenge";
  Press(dare);
  ben.Picture("sent");
  // One for each of the two levels: neither the failed try nor the second click may leave a
  // document. Adding up both friends makes this hold whoever stands in the first row.
  EXPECT_EQ(CountFor(mira) + CountFor(ole), 2u);
  Press("tabs/history");
  ben.WaitUntil([this] { return ben.Lists(history, "sent[1]"); });
  ben.Picture("history");
  // The newest is on top, so the first one sent, on Level 7, has moved to row [1].
  EXPECT_EQ(ben.Shown("challenges-history/list/all/sent[1]/where/place"), "Canvora Vanished Level 7");
  EXPECT_EQ(ben.Shown("challenges-history/list/all/sent[1]/outcome/word"), "Pending");

  ben.Reopen();
  Press("tabs/send");
  Press(level7);
  const auto state = [&](int row) {
    return ben.Shown("challenges-send/friends/all/friend[" + engine::ToText(row) + "]/dare/label");
  };
  // The rows may come in either order, so their labels are compared as a set: one friend has been
  // dared on this level and the other still can be.
  EXPECT_EQ(std::set({state(0), state(1)}), (std::set<std::string>{"Challenge", "Sent"})) << "it still waits there";
}

TEST_F(ChallengePages, ObeyWhoeverMakesTheGame) {
  const std::string ole = others.Add({.name = "Ole"});
  for (const std::string& id : {mira, ole}) others.Befriend(own, id);
  others.Challenge(mira, own, 901, 1260);
  others.Challenge(ole, own, 902, 1260);
  // Marks Ben's row in the table of players before the restart; the win, lose and send-to-all
  // buttons pressed below belong to this role.
  platform::SharedFile::Do("UPDATE players SET admin = 1 WHERE id = ?", {own});
  Begin();
  Press("challenge-hub/frame/refresh");
  ben.Picture("received");
  Press("challenges-received/list/all/challenge/win");  // against Ben
  // Mira's row must have gone before the next press, which is meant for Ole's and uses the same
  // name.
  ben.WaitUntil([this] { return !ben.Lists(received, "challenge[1]"); });
  Press("challenges-received/list/all/challenge/lose");
  ben.WaitUntil([this] { return !ben.Lists(received, "challenge"); });
  EXPECT_NE(HistoryOf(mira).find("Defeat"), std::string::npos);
  EXPECT_NE(HistoryOf(ole).find("Victory"), std::string::npos);
  // Ben lost to Mira, so her history says Defeat and she has one claim. He won against Ole, whose
  // history says Victory and who has none.
  for (const std::string& id : {mira, ole})
    EXPECT_EQ(others.Post(id, "getplayerchallengeclaimcount", {{"PlayerID", id}}).body, id == mira ? "1" : "0");
  Press("tabs/send");
  Press("challenges-send/levels/all/level");
  Press("challenges-send/all");
  ben.Picture("sent to all");
  // The challenges before were sent to Ben and don't count here, so both of these come from the
  // one press.
  EXPECT_EQ(CountFor(mira) + CountFor(ole), 2u);
}

TEST_F(ChallengePages, SayWhenThereIsNoNetwork) {
  others.Challenge(mira, own, 901, 1260);
  Begin();
  ben.SetOnline(false);
  for (const char* button :
       {"challenge-hub/frame/refresh", "challenges-received/list/all/challenge/no", "tabs/history", "tabs/received"}) {
    SCOPED_TRACE(button);
    Press(button);
    Press("noInternet/paper/ok");
    // The sign for waiting has to go when the call fails, not just when an answer comes.
    EXPECT_FALSE(ben.IsActive("challenge-hub/frame/waiting"));
  }
  ben.SetOnline(true);
  Press("challenge-hub/frame/refresh");
  // The decline pressed without a network was kept. Nobody presses it again, yet it now empties
  // both the page and the documents.
  ben.WaitUntil([this] { return ben.IsActive("challenges-received/empty") && CountFor(own) == 0; });
}

// Nobody waits for the end of a challenge that is listed nowhere any more.
TEST_F(ChallengePages, TellWhoSentADeclinedOneWheneverTheGameIsKilled) {
  bool isKilled = true;
  // The number says at which change the game is to be killed, and the loop ends with the first one
  // that the decline gets through alive. That gives a round to each point where it can be cut off.
  for (int change = 1; isKilled; ++change) {
    SCOPED_TRACE(change);
    others.Challenge(mira, own, 901, 1260);
    Begin();
    isKilled = ben.KillDuring(change, [this] {
      ben.Click("challenges-received/list/all/challenge/no");
      ben.Wait(0.2f);
    });
    ben.Wait(4);
    // If the kill came before the decline was kept, the row is still there and can be pressed
    // again. Otherwise the game has to finish the decline by itself.
    if (ben.Lists(received, "challenge")) Press("challenges-received/list/all/challenge/no");
    // Pending is searched for in the whole history, so one left open by an earlier round would be
    // noticed here as well.
    ben.WaitUntil([this] { return CountFor(own) == 0 && HistoryOf(mira).find("Pending") == std::string::npos; });
  }
}

TEST_F(ChallengePages, PayWhatAFriendLosesWhileThePlayerIsAtHome) {
  ben.WaitFor("Home/player");
  ben.Wait(2);
  // The claim is added when home is already open, so a look at the service during the start can't
  // have found it. The message to Ben's token has to bring the page.
  others.Post(mira, "updateplayerchallengeclaimcount", {{"PlayerID", own}, {"SetCount", "Add"}});
  const std::string token = others.Post("", "getplayertokenid", {{"PlayerID", own}}).body;
  others.Post(mira, "fcmnot", {{"TokenID", token}, {"Body", "Lost"}, {"Type", "ChallengeFriendsDefeat"}});
  ben.WaitFor("challenge-rewards/frame/claim");
}

// What the banner tells must not be denied by the page below it.
TEST_F(ChallengePages, ListWhoDaresWhileTheySayThatNobodyDoes) {
  others.Challenge(mira, own, 901, 60);
  Begin();
  Press("challenges-received/list/all/challenge/no");
  ben.WaitUntil([this] { return ben.IsActive("challenges-received/empty"); });
  others.Challenge(mira, own, 902, 60);
  // Ben is on the empty page and presses nothing, so the list must fill by itself, and within the
  // limit given to this wait.
  ben.WaitUntil([this] { return ben.Lists(received, "challenge", "Mira the Baker"); }, 2);
}

// Two pages on top of each other hide what the lower one says.
TEST_F(ChallengePages, PayBesideNoOtherPage) {
  // A gift and a claim both wait for the next start, so two pages want to open.
  others.Give(mira, own, 10);
  others.Post(mira, "updateplayerchallengeclaimcount", {{"PlayerID", own}, {"SetCount", "Add"}});
  ben.Reopen();
  const auto isPaying = [this] { return ben.IsActive("challenge-rewards"); };
  const auto areGiftsShown = [this] { return ben.IsActive("gifting/gifts"); };
  for (int page = 0; page < 2; ++page) {
    // Either page may come first. The pause after it gives the other one time to turn up too
    // early, and then exactly one of them may be active.
    ben.WaitUntil([&] { return isPaying() || areGiftsShown(); });
    ben.Wait(3);
    ben.Picture(isPaying() ? "rewards" : "gifts");
    EXPECT_NE(isPaying(), areGiftsShown());
    ben.Click(isPaying() ? "challenge-rewards/frame/claim" : "gifting/gifts/close");
    ben.Wait(0.1f);
  }
}

TEST_F(ChallengePages, PayOnceWhatFriendsHaveLostWheneverTheGameIsKilled) {
  // Reads the save and not the screen, so it is called after Quit.
  const auto balance = [this] {
    const auto player = Saved<ZARN_QOX::GameData>(ben, "GameData.json");
    return std::pair(player.GoldCoinCount, player.EarnedStarCount);
  };
  ben.Quit();
  const auto [coins, stars] = balance();
  int lost = 0;
  bool isKilled = true;
  for (int change = 1; isKilled; ++change) {
    SCOPED_TRACE(change);
    // Two more losses are added even if those of the round before are still unpaid, so one claim
    // may have to cover more than two.
    for (int i = 0; i < 2; ++i, ++lost)
      others.Post(mira, "updateplayerchallengeclaimcount", {{"PlayerID", own}, {"SetCount", "Add"}});
    ben.WaitFor("challenge-rewards/frame/claim");
    if (change == 1) ben.Picture("rewards");
    isKilled = ben.KillDuring(change, [this] {
      ben.Click("challenge-rewards/frame/claim");
      ben.Wait(0.2f);
    });
    if (!isKilled) ben.WaitUntil([this] { return !ben.IsActive("challenge-rewards"); });
    ben.Quit();
  }
  // What a killed game had not paid is offered again.
  ben.Wait(3);
  if (ben.IsActive("challenge-rewards")) ben.Click("challenge-rewards/frame/claim");
  ben.Wait(1);
  ben.Quit();
  // Each loss brings 5 coins and 1 star. After three rounds lost is 6, and the balance must have
  // grown by 30 coins and 6 stars, wherever the game was killed.
  EXPECT_EQ(balance(), std::pair(coins + 5 * lost, stars + lost));
}

TEST_F(ChallengePages, AreLeftInEveryWayAndThePlayersOwnLevelStays) {
  ben.Quit();
  // Gives the player progress of their own in level 901, the level that the challenges below are
  // played on.
  Save901(ben.DataFolder(), 1, {}, "FirstCutsceneplayed,");
  // The room, and what was done there
  const auto progress = [this] {
    const auto level = Saved<QM_Common::LevelData>(ben, "QM46/QM46_901_Data.json");
    return engine::ToText(level.currentBGIndex) + " " + engine::ToText(level.customSave.Count()) + " " +
           engine::ToText(level.JSONCompletedAnimationTypesID.Count());
  };
  const std::string mine = progress();
  const struct {
    const char* name;
    std::vector<const char*> presses;  // "": the back key
    bool isHomeAfter;
  } ways[] = {{"home", {"hud/settings", "pause/frame/home", "sure/question/yes"}, true},
              {"levels", {"hud/settings", "pause/frame/levels", "sure/question/yes"}, false},
              {"restart", {"hud/settings", "pause/frame/reset", "sure/question/yes"}, false},
              {"repair", {"hud/settings", "pause/frame/reload", "sure/question/yes"}, false},
              {"back key", {"", "", "quitLevel/yes"}, true}};  // out of the close-up, then out of the level
  int paid = 0;
  // Makes the removal slow, so the game moves on while it is still under way.
  ben.Set("outside", engine::Json::Parse(R"({"Documents.Remove": 1})"));  // seconds
  for (const auto& [name, presses, isHomeAfter] : ways) {
    SCOPED_TRACE(name);
    others.Challenge(mira, own, 901, 3000);
    ben.Reopen();
    Press("challenges-received/list/all/challenge/yes");
    Press("versus/close");
    // Closing the page before playing is not leaving, so the challenge stays and can be accepted
    // again.
    EXPECT_EQ(CountFor(own), 1u);
    Press("challenges-received/list/all/challenge/yes");
    Press("versus/play");
    ben.WaitUntil([this] { return ben.IsActive("cutscenes/intro"); });
    // One step is played, so that there is something which could have slipped into the player's
    // own level.
    LevelPlayer(ben).FollowHint();
    EXPECT_EQ(progress(), mine);
    for (const std::string button : presses) {
      if (button.empty()) ben.Wait(1);
      if (button.ends_with("yes")) {
        ben.WaitFor(button);
        // Cuts off the three letters of "yes" to reach the text beside the button:
        // sure/question/yes becomes sure/question/text.
        EXPECT_EQ(ben.Shown(button.substr(0, button.size() - 3) + "text"), "Leave the challenge? Then you've lost it.");
      }
      if (button == "quitLevel/yes")
        ben.WaitUntil([this] { return ben.Read("quitLevel/promoted: Picture.picture").starts_with("received/"); });
      button.empty() ? ben.PressBack() : Press(button);
      EXPECT_FALSE(ben.IsActive("pause/frame/skip")) << "nobody wins by skipping the level";
    }
    ben.WaitUntil([&] { return CountFor(own) == 0; });
    // Nothing resets Mira's claims between the rounds, so the number expected goes from 1 to 5,
    // one more for each way out.
    EXPECT_EQ(others.Post(mira, "getplayerchallengeclaimcount", {{"PlayerID", mira}}).body, engine::ToText(++paid));
    ben.Wait(2);
    ben.Picture(name);
    EXPECT_EQ(progress(), mine);
  }

  others.Challenge(mira, own, 901, 3000);
  ben.Reopen();
  Press("challenges-received/list/all/challenge/yes");
  Press("versus/play");
  ben.WaitUntil([this] { return ben.IsActive("cutscenes/intro"); });
  // A killed game is not a challenge given up: it is offered again at the next start, and the
  // player's own level is as it was.
  ben.Kill();
  ben.WaitUntil([this] { return ben.Lists(received, "challenge"); });
  EXPECT_EQ(progress(), mine);
}

// Both are at home all the time.
TEST(ChallengeNews, GoFromHomeToHomeAndBack) {
  // Two copies of the game run side by side on one service, so the news has to travel between real
  // games.
  Copy ada{"Ada"}, ben{"Ben"};
  Others others{ada};
  others.Befriend(ada.Settle(others), ben.Settle(others));
  ada.Quit();
  // Ada needs a finished level, since the test dares Ben on one from her list.
  ChangePlayer(ada, [](ZARN_QOX::GameData& player) { player.AllCompletedLevels.Add({901, 240}); });
  ben.Reopen();
  ben.WaitFor("Home/player");

  ada.Open("friends", "friendTray", "challenges");
  ada.WaitFor("challenges-send/levels/all/level");
  ada.Click("challenges-send/levels/all/level");
  ada.WaitFor("challenges-send/friends/all/friend/dare");
  ada.Click("challenges-send/friends/all/friend/dare");
  ada.Wait(0.5f);
  // Opens the history anew at each call, so that the word is the current one. The test goes back
  // to the send tab in between for that.
  const auto outcome = [&] {
    ada.Click("tabs/history");
    ada.WaitUntil([&] { return ada.Lists("challenges-history", "sent"); });
    return ada.Shown("challenges-history/list/all/sent/outcome/word");
  };
  EXPECT_EQ(outcome(), "Pending");
  ada.Click("tabs/send");

  // Ben is neither restarted nor does he press anything, so the badge has to appear by itself.
  ben.WaitUntil([&] { return ben.IsActive("Home/entrances/friends/badge"); });
  ben.Open("friends", "friendTray", "challenges");
  ben.WaitFor("challenges-received/list/all/challenge/no");
  ben.Click("challenges-received/list/all/challenge/no");
  ben.WaitUntil([&] { return ben.IsActive("challenges-received/empty"); });
  ben.Wait(0.5f);  // his game tells hers
  ada.WaitUntil([&] { return ada.IsActive("news-of-friends/banner"); });
  EXPECT_EQ(outcome(), "Declined");
}
