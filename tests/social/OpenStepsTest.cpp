/*
 * Checks that a step outside the game, such as sending a gift, stays together with the coins it
 * costs or brings. The pattern is to change the coins and note the step in one save, do the step,
 * and drop the note once it is done; DoAll catches up on notes a former run left. GiftBox plays
 * this in a whole game that is killed at many points, while the fixture tries single rules on a
 * player record in the test itself.
 */
#include "social/OpenSteps.h"

#include "engine/Class.h"
#include "platform/Documents.h"
#include "platform/Outside.h"
#include "platform/SocialService.h"
#include "platform/UniqueId.h"
#include "state/SaveLater.h"
#include "tests/Player.h"
#include "tests/social/Others.h"
#include "tests/state/PlayerState.h"

using namespace ZARN_QOX;

namespace {

constexpr const char* gifts = "QMPlayers/BBBB/Sharing";
// The path fixes the document's id, g1, so doing this step twice still leaves one gift.
const OpenStep gift{
    OpenStepKind::AddDocument, std::string(gifts) + "/g1",
    R"({"value":50,"type":"Gold Coin","senderId":"AAAA","senderName":"Ada","SharingId":null,"timestamp":1})"};

class OpenStepsOfPlayer : public PlayerState {
 protected:
  OpenStepsOfPlayer() {
    player.GoldCoinCount = 100;
    manager.SaveGameData();
  }
  void Pay() {
    // Holds saving back until Now, so that no save contains the payment without its note.
    const SaveLater together;
    player.GoldCoinCount -= 50;
    OpenSteps::Note(gift);
    SaveLater::Now();
  }
  static int Gifts() {
    const auto read = platform::Documents::Read(gifts);
    Wait(1);
    return read.Get().Count();
  }
  static void Fail(const char* answers) { platform::SetAnswers(engine::Json::Parse(answers)); }
};

// Gives 50 coins away, and takes all that were given.
class GiftBox : public engine::Component {
 public:
  int coins = 0;
  void OnFrame() override { coins = DataManager::Instance->gameData.GoldCoinCount; }
  void Earn() { Pay(1000, {}); }
  void Give() {
    OpenStep step = gift;
    step.path = std::string(gifts) + "/" + platform::MakeUniqueId();
    Pay(-50, step);
    // The function runs if the step fails at once, and returns the 50 coins.
    OpenSteps::Do(step, [] { DataManager::Instance->gameData.GoldCoinCount += 50; });
  }
  void Take() { TakeAll(); }
  FIELDS(coins)
  OPERATIONS(Earn, Give, Take)

 private:
  static void Pay(int amount, const OpenStep& step) {
    const SaveLater together;
    DataManager::Instance->gameData.GoldCoinCount += amount;
    DataManager::Instance->SaveGameData();
    if (!step.path.empty()) OpenSteps::Note(step);
    SaveLater::Now();
  }
  static engine::Task<> TakeAll() {
    // Removals left by a killed run go first, or their gifts would be listed and paid again.
    co_await OpenSteps::DoAll();
    const List<platform::Documents::Document> listed = co_await platform::Documents::Read(gifts);
    co_await engine::Seconds(0.1f);  // the player looks at them
    for (const auto& document : listed) {
      const OpenStep removal{OpenStepKind::RemoveDocument, std::string(gifts) + "/" + document.id, ""};
      // Another Take may have read the same list while this one paused. A removal already noted
      // means that the coins were paid, so the gift is skipped.
      if (OpenSteps::IsSettled(removal.kind, removal.path)) continue;
      Pay(document.fields["value"].Whole(), removal);
      OpenSteps::Do(removal);
    }
  }
};
COMPONENT(GiftBox)

}  // namespace

TEST(OpenSteps, LoseAndMakeNoCoinWhereverTheGameIsKilled) {
  Player game("gift-box");
  Others others(game);
  game.Click("earn");
  const auto check = [&] {
    game.Wait(0.5f);  // the start does what was left
    const size_t given = others.Documents(gifts).members.size();
    // Coins in hand and gifts on the way add up to what was earned: after one gift that is 950 +
    // 50 * 1 = 1000.
    EXPECT_EQ(std::stoi(game.Read("GiftBox.coins")) + 50 * static_cast<int>(given), 1000);
  };
  bool isKilled = true;
  // Passes a higher number to KillDuring each round, until neither giving nor taking is cut short.
  for (int change = 1; isKilled; ++change) {
    SCOPED_TRACE(change);
    isKilled = game.KillDuring(change, [&] {
      game.Click("give");
      game.Wait(0.2f);
    });
    check();
    isKilled |= game.KillDuring(change, [&] {
      game.Click("take"), game.Click("take");  // pressed twice
      game.Wait(0.2f);
    });
    check();
  }
  EXPECT_EQ(game.Read("GiftBox.coins"), "1000");
}

TEST_F(OpenStepsOfPlayer, EndWithTheAccountWhoseTheyWere) {
  platform::SocialService::Serve();
  Others others;
  manager.userData.PlayerID = others.Add({.name = "Ada"});
  // The current player is Ada, while these notes carry the id ABCDEFGH in the path or the text.
  // DoAll must drop them rather than act for another account.
  player.OpenSteps.Add({OpenStepKind::ResetClaims, "ABCDEFGH", ""});
  player.OpenSteps.Add({OpenStepKind::AddFriend, others.Add({.name = "Ole"}) + "/REQUEST", "ABCDEFGH"});
  player.OpenSteps.Add({OpenStepKind::BeginChallenge, "C1", R"({"ChallengeID":"C1","ChallengerID":"ABCDEFGH"})"});
  player.OpenSteps.Add({OpenStepKind::EndChallenge, "C2/Quit", R"({"ChallengeID":"C2","PlayerID":"ABCDEFGH"})"});
  OpenSteps::DoAll();
  Wait(1);
  EXPECT_TRUE(player.OpenSteps.IsEmpty());
}

TEST_F(OpenStepsOfPlayer, AreDoneByWhoNotedThemAndByTheNextStart) {
  Pay();
  OpenSteps::DoAll();
  Wait(1);
  EXPECT_EQ(Gifts(), 0);  // that is left to who noted it
  Reload();
  EXPECT_EQ(player.GoldCoinCount, 50);
  EXPECT_TRUE(OpenSteps::IsSettled(gift.kind, gift.path));
  const auto done = OpenSteps::Do(gift);
  Wait(1);
  EXPECT_TRUE(done.Get());
  Reload();
  EXPECT_FALSE(OpenSteps::IsSettled(gift.kind, gift.path));
  EXPECT_EQ(Gifts(), 1);
  // The program ended before it could take the note away.
  player.OpenSteps.Add(gift);
  // Two runs at once over a step already done leave one gift and no note.
  OpenSteps::DoAll(), OpenSteps::DoAll();
  Wait(1);
  EXPECT_EQ(Gifts(), 1);
  EXPECT_TRUE(player.OpenSteps.IsEmpty());
}

TEST_F(OpenStepsOfPlayer, CostNothingWhenTheyFailAtOnceAndAreTriedAgainOtherwise) {
  Fail(R"({"Documents.Add": "Lost"})");
  Pay();
  auto done = OpenSteps::Do(gift, [this] { player.GoldCoinCount += 50; });
  Wait(1);
  EXPECT_FALSE(done.Get());
  Reload();
  EXPECT_EQ(player.GoldCoinCount, 100);
  EXPECT_TRUE(player.OpenSteps.IsEmpty());

  // This time no function to undo it is passed, so the payment stands and the note stays. As that
  // Do is over, DoAll may take the step up in the same run.
  Pay();
  done = OpenSteps::Do(gift);
  Wait(1);
  EXPECT_FALSE(done.Get());
  EXPECT_TRUE(OpenSteps::IsSettled(gift.kind, gift.path));
  Fail("{}");
  OpenSteps::DoAll();
  Wait(1);
  EXPECT_FALSE(OpenSteps::IsSettled(gift.kind, gift.path));
  EXPECT_EQ(Gifts(), 1);
}
