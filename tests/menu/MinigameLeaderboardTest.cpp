/*
 * Checks the leaderboard of the small games, first as a component alone and then in a scene. The
 * fixture drives the engine's loop by hand, because signing in, sending and loading take several
 * frames. Scores go in with a face and a country beside them and come back split into the best
 * three and the rest.
 */
#include "menu/MinigameLeaderboard.h"

#include "engine/Class.h"
#include "engine/Preferences.h"
#include "tests/Player.h"
#include "tests/state/PlayerState.h"

namespace {

using platform::ScoreService::SignInWithoutName;

class MinigameBoard : public PlayerState {
 protected:
  template <class Task>
  static void Finish(Task task) {
    // Runs at most 50 frames, one second of game time; Get then hands on a failure of the task.
    for (int i = 0; i < 50 && !task.IsDone(); ++i) engine::Loop::Frame(0.02);
    task.Get();
  }
  static void Pass() {
    for (int i = 0; i < 50; ++i) engine::Loop::Frame(0.02);
  }
  ZARN_QOX::MinigameLeaderboard& board = Object::Make("board").Add<ZARN_QOX::MinigameLeaderboard>();
};

TEST_F(MinigameBoard, SeparatesTheBestThreeAndKeepsThemWhenABoardIsEmpty) {
  Finish(platform::ScoreService::Start());
  for (int i = 0; i < 5; ++i) {
    // With the stored player gone, the next sign-in makes a new one. Otherwise the five scores
    // would belong to one player and the board could not hold 3 and 2.
    engine::Preferences::Delete("scorePlayer");  // another device
    Finish(SignInWithoutName());
    manager.userData.PlayerUserImage = i;
    manager.userData.PlayerCountry = "Japan";
    board.AddScoreWithMetadata("tiles", 100 + i);
    Pass();
  }
  board.LoadAndSeparateLeaderboard("tiles");
  Pass();
  ASSERT_EQ(board.top3Players.Count(), 3);
  EXPECT_EQ(board.remainingPlayers.Count(), 2);
  const auto best = board.GetScoreMetadata(board.top3Players[0].metadata);
  ASSERT_TRUE(best);
  // Player i has face i and score 100 + i, so the best one, with 104, must have face 4.
  EXPECT_EQ(best->playerAvatar, static_cast<int>(board.top3Players[0].score) - 100);
  EXPECT_EQ(best->country, "Japan");
  board.LoadAndSeparateLeaderboard("nobody");
  Pass();
  // An empty board leaves the three from before in place.
  EXPECT_EQ(board.top3Players.Count(), 3);
}

TEST_F(MinigameBoard, TakesWhateverOthersWroteBesideTheirScore) {
  EXPECT_FALSE(board.GetScoreMetadata(""));
  EXPECT_FALSE(board.GetScoreMetadata("{broken"));
  // Text that can't be read gives nothing at all, but readable JSON of another shape gives a
  // record with its default values.
  EXPECT_EQ(board.GetScoreMetadata("[1]")->playerAvatar, 0);
}

// Boards take scores of those who are signed in.
class Guest : public engine::Component {
 public:
  void SignIn() { Start(Enter()); }
  OPERATIONS(SignIn)

 private:
  engine::Routine Enter() {
    // The service has to be started before anyone can sign in, so the two are awaited in this
    // order.
    co_await platform::ScoreService::Start();
    co_await SignInWithoutName();
  }
};
COMPONENT(Guest)

TEST(MinigameBoards, ShowTheirPlayersWithFaceAndFlag) {
  Player game("mini-board");
  const std::string first = "board/rows/all/row[1]", second = "board/rows/all/row[2]";
  game.Click("sign in");
  game.Wait(1);
  game.Click("submit");
  game.Wait(1);
  game.Click("load");
  game.WaitUntil([&] { return game.IsActive(first); });
  EXPECT_EQ(game.Read(first + "/score: Text.text"), "500");
  game.Picture("board");
  EXPECT_EQ(game.Read(first + "/face: Picture.picture"), "art/social/face-baker.png");
  EXPECT_FALSE(game.IsActive(second));
}

}  // namespace
