/*
 * Plays challenges to their end in a copy of the game and checks what both sides get from them.
 * Accept sends Ben a challenge with a time to beat and takes him into the level; then either
 * Finish plays it out or the test lets the time run down. After that the save shows what Ben was
 * paid, and the service shows what Mira is told, what she may claim and what still waits. The game
 * is also killed on the way, because an ending must count once, whether or not its pages were
 * seen.
 */
#include "engine/Numbers.h"
#include "tests/levels/LevelPlayer.h"
#include "tests/levels/Save901.h"
#include "tests/social/Copy.h"

// How a challenge ends for who was dared, and for who sent it.

namespace {

using engine::Json;

// Balance and Progress read the save, while Waiting, ClaimsOfMira and HistoryOfMira ask the
// service. A test can so tell apart what Ben's game has stored and what others know of it.
class ChallengeResult : public testing::Test {
 protected:
  Copy ben{"Ben"};
  Others others{ben};
  const std::string own = ben.Settle(others), mira = others.Add({.name = "Mira the Baker", .stars = 41});

  void Press(const std::string& button) {
    ben.WaitFor(button);
    ben.Click(button);
    ben.Wait(0.7f);
  }
  // The seconds are the time to beat: many leave room to win, and a few are lost by waiting. It
  // presses the first row, so an older challenge must be gone before it is called again; the tests
  // wait for Waiting() to be 0.
  void Accept(float seconds) {
    others.Challenge(mira, own, 901, seconds);
    ben.Reopen();
    Press("challenges-received/list/all/challenge/yes");
    Press("versus/play");
    ben.WaitUntil([this] { return ben.IsActive("rooms"); });
  }
  // Goes as far as the end of the level and leaves the pages that follow to the test.
  void Finish() {
    LevelPlayer player(ben);
    player.skips = true;
    player.FollowHints();
  }
  size_t Waiting() { return others.Documents("QMPlayerChallenges/" + own + "/Challenges").members.size(); }
  std::string ClaimsOfMira() { return others.Post(mira, "getplayerchallengeclaimcount", {{"PlayerID", mira}}).body; }
  std::string HistoryOfMira() { return others.Post(mira, "getchallenges", {{"PlayerID", mira}}).body; }
  std::pair<int, int> Balance() {
    const auto player = Saved<ZARN_QOX::GameData>(ben, "GameData.json");
    return {player.GoldCoinCount, player.EarnedStarCount};
  }
  std::string Progress() {
    const auto level = Saved<QM_Common::LevelData>(ben, "QM46/QM46_901_Data.json");
    return engine::ToText(level.currentBGIndex) + " " + engine::ToText(level.customSave.Count()) + " " +
           engine::ToText(level.JSONCompletedAnimationTypesID.Count());
  }
  // The save is changed while the game is closed, so the language counts from the next start,
  // which Accept brings.
  void Speak(int language) {
    ben.Quit();
    ChangePlayer(ben, [language](ZARN_QOX::GameData& player) { player.currentLanguage = language; });
  }

  static constexpr const char* claim = "victory/paper/yes";
};

}  // namespace

TEST_F(ChallengeResult, PaysTheWinnerOnceAndLeavesTheOwnLevelAlone) {
  ben.Quit();
  Save901(ben.DataFolder(), 1, {}, "FirstCutsceneplayed,");
  const std::string mine = Progress();
  Accept(3000);
  Finish();
  ben.WaitFor("claim/panel/collect");  // what the level itself pays comes first
  // Without this pause the check below could pass just because the victory page is late.
  ben.Wait(2);
  EXPECT_FALSE(ben.IsActive("challenge-result/victory"));
  ben.Click("claim/panel/collect");
  ben.WaitFor(claim);
  ben.Picture("victory");
  EXPECT_EQ(ben.Shown("outcome/word"), "Victory");
  EXPECT_EQ(ben.Shown("challenge-result/theirs/clock/time"), "00:50:00");
  const auto [coins, stars] = Balance();  // with the reward: it is not lost when the game ends now
  EXPECT_EQ(ben.Shown("victory/paper/coins/has/number"), engine::ToText(coins - 10)) << "they have yet to fly there";
  // Two fingers hold the button at once. The reward must still come once, so the number shown
  // afterwards is exactly the balance read above.
  ben.Press(claim, 0);
  ben.Press(claim, 1);
  ben.Release(0), ben.Release(1);
  ben.WaitUntil([&] { return !ben.IsActive("challenge-result/victory"); });
  ben.Picture("won");
  EXPECT_EQ(ben.Shown("victory/paper/coins/has/number"), engine::ToText(coins));
  const int keys = Saved<ZARN_QOX::GameData>(ben, "GameData.json").KeyCount;
  Press("ways/pay/claim");
  // Claiming brings 1 key and doubling 2 more: whoever had 4 sees 5 here and 7 after the advert.
  ben.WaitUntil([&] { return ben.Shown("ways/pay/keys/number") == engine::ToText(keys + 1); });
  EXPECT_FALSE(ben.IsActive("ways/pay/claim"));
  Press("ways/pay/double");
  Press("advert/collect");
  ben.WaitUntil([&] { return ben.Shown("ways/pay/keys/number") == engine::ToText(keys + 3); });
  ben.Picture("paid");
  ben.Set("screen", true);
  Press("challenge-result/ways/share");
  ben.WaitFor("share/close");
  ben.Picture("shared");
  ben.Click("share/close");
  EXPECT_TRUE(ben.IsActive("challenge-result/ways/home"));
  EXPECT_FALSE(ben.IsActive("challenge-result/ways/retry"));
  // The challenge still waits on the service while its result is on the screen, so the kill comes
  // before it is cleared away.
  EXPECT_EQ(Waiting(), 1u);
  ben.Kill();  // the next start knows that it is over
  ben.WaitFor("Home/player");
  ben.WaitUntil([this] { return Waiting() == 0; });
  // Clearing it away at the next start must not pay the reward a second time.
  EXPECT_EQ(Balance(), std::pair(coins, stars));
  EXPECT_EQ(Progress(), mine);
  EXPECT_NE(HistoryOfMira().find("Victory"), std::string::npos);
  EXPECT_EQ(ClaimsOfMira(), "0");
  ben.Open("friends", "friendTray", "challenges");
  Press("tabs/history");
  ben.WaitUntil([this] { return ben.Lists("challenges-history", "sent", "Mira the Baker"); });
  EXPECT_EQ(ben.Shown("challenges-history/list/all/sent/outcome/word"), "Victory");
  ben.Picture("history");

  Accept(3000);
  Finish();
  ben.WaitFor("challenge-result/ways/home");
  ben.Click("challenge-result/ways/home");  // before the reward is shown
  ben.WaitFor("Home/player");
  // The balance was read after the first victory had been paid, so 10 coins and 3 stars are what
  // the second one adds.
  EXPECT_EQ(Balance(), std::pair(coins + 10, stars + 3));
  EXPECT_EQ(Progress(), mine);
}

TEST_F(ChallengeResult, PaysTheSenderOnceHoweverOftenItIsLost) {
  // Nobody plays here: the 5 seconds run out and the defeat opens by itself.
  Accept(5);
  ben.WaitFor("challenge-result/ways/defeat/yes");
  ben.Picture("defeat");
  EXPECT_EQ(ben.Shown("outcome/word"), "Defeat");
  // Mira can claim from the first defeat on, while Ben is still offered another try.
  EXPECT_EQ(ClaimsOfMira(), "1");
  EXPECT_NE(HistoryOfMira().find("Defeat"), std::string::npos);
  Press("challenge-result/ways/defeat/yes");
  ben.WaitUntil([this] { return ben.IsActive("rooms"); });
  ben.WaitFor("challenge-result/ways/defeat/yes");
  // Losing the same challenge again adds nothing to her claims.
  EXPECT_EQ(ClaimsOfMira(), "1");
  Press("challenge-result/ways/more");
  ben.WaitUntil([this] { return ben.IsActive("challenge-hub/frame"); });
  ben.WaitUntil([this] { return Waiting() == 0; });

  Accept(5);
  ben.WaitFor("challenge-result/ways/defeat/yes");
  ben.Kill();  // on the page that shows it
  ben.WaitFor("Home/player");
  ben.WaitUntil([this] { return Waiting() == 0; });
  // One claim for each of the two challenges: the start after the kill clears the second one away
  // without counting it again.
  EXPECT_EQ(ClaimsOfMira(), "2");

  // The time must be short enough to wait for and long enough for Finish to beat it in the second
  // try.
  Accept(150);  // lost at first, then won
  ben.Wait(150);
  Press("challenge-result/ways/defeat/yes");
  ben.WaitUntil([this] { return ben.IsActive("rooms"); });
  const int stars = Balance().second;
  Finish();
  ben.WaitFor("claim/panel/collect");
  // Killed before the victory page is opened, and still the 3 stars must be in the save.
  ben.Kill();
  ben.WaitFor("Home/player");
  ben.WaitUntil([this] { return Waiting() == 0; });
  EXPECT_EQ(Balance().second, stars + 3);
  // The defeat in the first try stays paid although Ben won in the end, which makes the third
  // claim.
  EXPECT_EQ(ClaimsOfMira(), "3");
}

// The clock that the player sees rests meanwhile.
TEST_F(ChallengeResult, IsNotReachedInAPause) {
  Accept(60);
  LevelPlayer(ben).FollowHint();
  Press("hud/settings");
  // Longer than the 60 seconds to beat, so a clock that ran on would end the challenge behind the
  // pause page.
  ben.Wait(100);
  EXPECT_TRUE(ben.IsActive("pause/frame"));
  Press("pause/frame/close");
  ben.Wait(60);
  ben.WaitFor("challenge-result/ways/defeat/yes");
  // Exactly the time to beat. With the pause counted it would be 00:01:40 at least.
  EXPECT_EQ(ben.Shown("challenge-result/ours/clock/time"), "00:01:00");
}

// What the player has seen at home doesn't open once more.
TEST_F(ChallengeResult, IsFollowedByHomeAlsoWhenTheChallengeCameThere) {
  others.Challenge(mira, own, 901, 5);
  const std::string token = others.Post("", "getplayertokenid", {{"PlayerID", own}}).body;
  // The challenge is already on the service when the message announces it, so the hub has it to
  // show once it is opened.
  others.Post("", "fcmnot", {{"TokenID", token}, {"Body", "Mira dares you."}, {"Type", "ChallengeFriends"}});
  ben.WaitUntil([this] { return ben.IsActive("news-of-friends/banner"); });
  ben.Open("friends", "friendTray", "challenges");
  Press("challenges-received/list/all/challenge/yes");
  Press("versus/play");
  // The press waits for its button, which comes when the 5 seconds are lost.
  Press("challenge-result/ways/home");
  ben.WaitFor("Home/player");
  ben.Wait(1);
  EXPECT_FALSE(ben.IsActive("challenge-hub/frame"));
}

TEST_F(ChallengeResult, IsNotAllThatFollows) {
  const std::string ole = others.Add({.name = "Ole the Lamplighter", .stars = 17, .face = 4, .country = "Denmark"});
  for (const std::string& id : {mira, ole}) others.Befriend(own, id);
  const auto count = [&](const std::string& id) {
    return others.Documents("QMPlayerChallenges/" + id + "/Challenges").members.size();
  };
  ben.Reopen();
  // An ordinary game of the level, with no challenge accepted: its end must lead to the level's
  // own result page.
  Press("Home/play");
  ben.WaitUntil([this] { return ben.IsActive("rooms"); });
  Finish();
  Press("claim/panel/collect");
  EXPECT_FALSE(ben.IsActive("challenge-result"));
  ben.WaitUntil([this] { return ben.IsActive("page/result"); });
  EXPECT_EQ(ben.Shown("page/stars/number"), "0") << "they have yet to come";
  ben.WaitFor("page/review/no");
  EXPECT_EQ(ben.Shown("page/stars/number"), "3");
  ben.Click("page/review/no");
  ben.Picture("level end");
  Press("ways/challenge");
  ben.WaitUntil([this] { return ben.IsActive("challenge-friends/frame/list/all/friend[1]"); });
  ben.Wait(0.5f);  // the page drops in from above
  const std::string dare = "challenge-friends/frame/list/all/friend/dare";
  ben.Set("outside", Json::Parse(R"({"Documents.Add": "It rests"})"));
  Press(dare);
  Press("notices/none/paper/ok");
  EXPECT_EQ(ben.Shown(dare + "/label"), "Challenge") << "it may be tried again";
  ben.Set("outside", Json::MakeMembers());
  ben.Click(dare), ben.Click(dare);
  ben.Wait(0.5f);
  ben.Picture("dared");
  EXPECT_EQ(ben.Shown(dare + "/label"), "Sent");
  // One in all: the failed try left no document, and the second of the two quick clicks sent
  // nothing.
  EXPECT_EQ(count(mira) + count(ole), 1u);
  Press("challenge-friends/frame/places/country");
  ben.WaitUntil([this] { return !ben.IsActive("challenge-friends/frame/list/all/friend[1]"); });
  // Ole is from Denmark and drops out of the list, while Mira, who was added without naming a
  // country, stays.
  EXPECT_EQ(ben.Shown("challenge-friends/frame/list/all/friend/name"), "Mira the Baker");
  ben.PressBack();
  EXPECT_FALSE(ben.IsActive("challenge-friends"));
}

TEST_F(ChallengeResult, CanBeReadInAllLanguages) {
  // The first entry spells out the pair, which gives the list its type, so the others can do with
  // braces.
  for (const auto& [name, language] : {std::pair("arabic", 2), {"german", 4}, {"thai", 24}}) {
    Speak(language);
    Accept(3);
    ben.WaitFor("challenge-result/ways/defeat/yes");
    ben.Picture(name);
    Press("challenge-result/ways/home");
    // An old challenge left in the list could take the first row, which the next Accept presses.
    ben.WaitUntil([this] { return Waiting() == 0; });
  }
}
