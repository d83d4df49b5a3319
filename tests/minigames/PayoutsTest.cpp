/*
 * Calls the hub's payouts, the saved level, the paid walkthrough and the results directly, and
 * checks what they leave in the player's record. Play says which game the hub pays for,
 * AddCoinAndAnimate or its runtime sibling announces a win, and Collect closes the panel and tells
 * the gain. Where a value must outlast the game, a Reload stands before the check.
 */
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "level/SaveManager.h"
#include "minigames/hub/EarnCoinManager.h"
#include "minigames/hub/EarnedCoinsPuzzleManager.h"
#include "minigames/hub/PaidWalkthrough.h"
#include "minigames/hub/QMEarnCoinManager.h"
#include "pages/CollectEffect.h"
#include "platform/Device.h"
#include "state/BaseQMCommonClass.h"
#include "state/UtilityData.h"
#include "tests/Errors.h"
#include "tests/state/PlayerState.h"

// What mini-games do to the player's record.

namespace {

using ZARN_QOX::MiniGameType::MiniGameName;

QM_Common::EarnedCoinsPuzzleManager& Host() {
  Object& object = Object::Make("host");
  object.Activate(false);
  return object.Add<QM_Common::EarnedCoinsPuzzleManager>();
}

class Payouts : public PlayerState {
 protected:
  void Play(int game) { UTF::UtilityData::dailyPuzzleState = game; }
  // The stars that the player has more when the win panel has closed.
  int Collect() {
    // The difference makes the result independent of earlier wins in the same test; the wait
    // leaves the stars time to arrive.
    const int before = player.TotalStarCount;
    hub.CollectValue();
    Wait(5);
    return player.TotalStarCount - before;
  }

  ZARN_QOX::EarnCoinManager& hub =
      *Object::Copy(QM_Common::BaseQMCommonClass::EarnedCoinsPuzzleManagerPath).Get<ZARN_QOX::EarnCoinManager>();
};

using Results = PlayerState;

}  // namespace

TEST_F(Payouts, FollowTheTableOfEachGame) {
  // The order of the rows matters: game 2 pays 3 for level 0 at first, but 2 in the row behind its
  // level 29. The player gets four times the stars, so the rows' 193 make 772 in the end.
  const struct {
    int game, level, stars;
  } wins[] = {{1, 0, 5},   {1, 1, 5}, {1, 10, 20}, {1, 11, 5},  {5, 2, 10}, {5, 10, 25}, {4, 0, 5},  {4, 9, 25},
              {3, 19, 25}, {2, 0, 3}, {2, 23, 3},  {2, 29, 25}, {2, 0, 2},  {2, 6, 10},  {2, 99, 25}};
  for (const auto& [game, level, stars] : wins) {
    Play(game);
    hub.AddCoinAndAnimate(level, 0.f);
    EXPECT_EQ(hub.newCoinText->Shown(), engine::ToText(4 * stars)) << game << ", level " << level;
    EXPECT_EQ(Collect(), 4 * stars) << game << ", level " << level;
  }
  EXPECT_TRUE(player.EarnCoinsP2OnceCompleted && player.EarnCoinsP3OnceCompleted && player.EarnCoinsP4OnceCompleted);
  Reload();
  EXPECT_EQ(player.TotalStarCount, 4 * 193);
}

// Whoever leaves the panel has won them all the same.
TEST_F(Payouts, ComeLaterWhenNobodyCollectsThem) {
  // The first win, 3 * 4 = 12, stays unpaid when the panel just disappears, and the next win pays
  // it. Of the two wins at level 8 only the later counts, 2 * 4 = 8, and two calls of
  // PayStarsOfGame pay it once: 12 + 8 = 20.
  Play(12);
  hub.AddCoinAndAnimate(3, 7, 0.f);
  hub.winPanel->Activate(false);
  EXPECT_EQ(player.TotalStarCount, 0);
  hub.AddCoinAndAnimate(1, 8, 0.f);
  EXPECT_EQ(player.TotalStarCount, 12);
  hub.AddCoinAndAnimate(2, 8, 0.f);  // in place of the one that is shown
  Reload();
  manager.PayStarsOfGame();
  manager.PayStarsOfGame();
  Reload();
  EXPECT_EQ(player.TotalStarCount, 20);
}

TEST_F(Payouts, FollowTheFirstLevelWhenTheSavedOneIsMissing) {
  auto& host = Host();
  const struct {
    int saved, level;
  } levels[] = {{-1, 0}, {0, 0}, {9, 9}, {10, 0}};
  // The bound itself is no level: 9 stays, while 10 and -1 become 0. GetLevelBelow has to be
  // called first, because the second check reads the state that it has corrected.
  for (const auto& [saved, level] : levels) {
    host.SaveCurrentEarnedCoinsPuzzleState(saved);
    EXPECT_EQ(host.GetLevelBelow(10), level) << saved;
    EXPECT_EQ(host.GetCurrentEarnedCoinsPuzzleState(), level) << "that is what the payout asks";
  }
}

TEST_F(Payouts, TellTheGameToGoOnOrToBeginAgain) {
  std::string heard;
  const auto note = [&](Event<>& event, char letter) { event.Add(&hub, [&heard, letter] { heard += letter; }); };
  note(hub.OnPuzzleReset, 'r');
  note(hub.OnPuzzleContinue, 'c');
  note(hub.OnPuzzleNext, 'n');
  // The letters stand in the order of the events: game 8 is reset before it continues, game 12
  // continues before it goes to the next.
  for (const auto& [game, answers] : {std::pair{3, "c"}, {8, "rc"}, {12, "cn"}}) {
    Play(game);
    heard.clear();
    hub.AddCoinAndAnimate(3, 7, 0.f);
    EXPECT_EQ(Collect(), 12);
    EXPECT_EQ(heard, answers) << game;
    EXPECT_FALSE(hub.winPanel->IsSetActive());
  }
  EXPECT_EQ(manager.GetLevelCompletedEyesBlasterGame(), 1);
}

TEST_F(Payouts, ComeDuringPlayOnlyInSomeGames) {
  Object& place = Object::Make("place");
  Play(3);
  hub.AddCoinAndAnimateRuntime(2);
  EXPECT_EQ(player.TotalStarCount, 0);
  Play(8);
  // Each flight begins where its star was won.
  for (const float x : {3.f, -4.f}) {
    // Each round pays 2, one star per call without the win panel's factor of four, so two rounds
    // make 4. The wait lets the first flight end, so that the next can start from the new place.
    place.SetPosition({x, 1, 0});
    hub.AddCoinAndAnimateRuntime(1, place);
    hub.AddCoinAndAnimateRuntime(1, place);  // paid, not shown
    EXPECT_NEAR(hub.giveCostsEffectRuntimePosition->startPosition[0].x, x, 0.01f);
    Wait(5);
    EXPECT_FALSE(hub.isInCoinEffect);
  }
  EXPECT_EQ(player.TotalStarCount, 4);
}

TEST_F(Payouts, SpendNoMoreGoldThanThereIs) {
  player.GoldCoinCount = 9;
  EXPECT_TRUE(hub.reduceCoinCount(5, 0));
  EXPECT_FALSE(hub.reduceCoinCount(5, 0));
  EXPECT_EQ(player.GoldCoinCount, 4);
  EXPECT_THROW(hub.CoinReduce(1, 0), std::logic_error);
}

TEST_F(Payouts, TakeGoldForAWalkthroughOnce) {
  QM_Common::EarnedCoinsPuzzleManager& host = Host();
  host.EarnCoinManager = hub.Owner().Get<QM_Common::QMEarnCoinManager>();
  const QM_Common::PaidWalkthrough walkthrough{.game = 2};
  const std::string link = "https://example.org/films/7";
  player.GoldCoinCount = 4;
  EXPECT_FALSE(walkthrough.Open(host, "P2_Walk6", link));
  player.GoldCoinCount = 9;
  EXPECT_FALSE(walkthrough.Open(host, "P2_Walk6", ""));
  platform::Device::SetOpensNothing(false);
  // A copy, since setenv may change what getenv points to.
  const std::string path = std::getenv("PATH");
  setenv("PATH", "", true);  // no program shows pages
  ExpectError("the address was not opened");
  EXPECT_FALSE(walkthrough.Open(host, "P2_Walk6", link));
  setenv("PATH", path.c_str(), true);
  EXPECT_EQ(player.GoldCoinCount, 9);
  platform::Device::SetOpensNothing(true);
  // The price is 5: the first opening turns 9 into 4, and the second, under the same key, costs
  // nothing.
  for (int i = 0; i < 2; ++i) {
    EXPECT_TRUE(walkthrough.Open(host, "P2_Walk6", link));
    EXPECT_EQ(player.GoldCoinCount, 4);
    EXPECT_EQ(platform::Device::LastOpened(), link);
  }
}

TEST_F(Results, CountTimeAndKeepTheFastestAndTheNewest) {
  auto& host = Host();
  host.minigameName = MiniGameName::BallGear;
  const struct {
    // The limits belong to the better side for stars: 300 seconds still earn three and 600 two.
    // For 10000 points 300 is already too slow.
    int seconds, score, stars;
  } times[] = {{601, 4000, 1}, {600, 4000, 2}, {300, 5000, 3}, {299, 10000, 3}, {300, 5000, 3}, {900, 4000, 1}};
  for (const auto& [seconds, score, stars] : times) {
    host.KeepResult(3, seconds);
    const auto& last = *player.LastCompletedMinigame;
    EXPECT_EQ(last.score, score) << seconds;
    EXPECT_EQ(last.star, stars) << seconds;
    EXPECT_EQ(last.Timing, seconds);
  }
  host.KeepResult(4, 10);  // another level replaces nothing
  Reload();
  std::string kept;
  for (const auto& result : player.miniGames) kept += engine::ToText(result.Timing) + " ";
  // Level 3 keeps its fastest, 299, and its newest, 900; level 4 adds 10.
  EXPECT_EQ(kept, "299 900 10 ");
}
