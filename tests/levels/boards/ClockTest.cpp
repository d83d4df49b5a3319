/*
 * Plays three boards by themselves, the brass picture, the parcels and the clock, and tries one
 * collision check without a board. BoardPlayer opens a board and records in Story what it reports,
 * while BrassPicture and Station carry out the moves. The longer tests share a pattern: leave or
 * restart a half-done board and find it as it was at first, then solve it and compare the reports.
 * Skipping must end in the same reports as solving.
 */
#include "engine/Collider.h"
#include "levels/910/ColliderCheck.h"
#include "tests/levels/BoardPlayer.h"
#include "tests/levels/boards/BrassPicture.h"
#include "tests/levels/boards/Station.h"

// The boards that lie in close-ups of the night train and of the station.

TEST(PictureInTheWall, MovesWhatIsPulledInsteadOfClicked) {
  BoardPlayer game("sliders");
  BrassPicture picture(game);
  // Gives how far the carriage went, which is not how far it was pulled: the pull sets the
  // direction and the carriage runs on to a stop.
  const auto pull = [&](float along) {
    const engine::Vector2 before = game.Where("groove/carriage"), grip = picture.Handle(0);
    game.Drag(grip, grip + engine::Vector2{along, 0});
    game.Wait(0.6f);
    return game.Where("groove/carriage").x - before.x;
  };
  const float whole = pull(-300);
  EXPECT_LT(whole, -300) << "from the last stop to the first";
  // Three stops have two gaps between them, so one stop is half of the whole way. If the whole way
  // were -400, this short pull would have to bring 200; a release that also counted as a click
  // would bring 400.
  EXPECT_NEAR(pull(12), -whole / 2, 1) << "one stop, not two, when the pull ends on the carriage";
}

TEST(PictureInTheWall, ShowsWhatThePostcardShows) {
  BoardPlayer game("sliders");
  BrassPicture picture(game);
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  const engine::Vector2 waiting = game.Where("moon"), stop = game.Where("groove/carriage/place");
  picture.Move("moon");
  EXPECT_EQ(game.Where("moon"), waiting) << "no carriage stands beside it";
  picture.Drive(0);
  game.Click("moon");
  game.Player::Click(picture.Handle(0));  // while the piece moves over: it arrives all the same
  game.Wait(0.2f);
  game.Picture("half");
  game.Wait(0.4f);
  EXPECT_EQ(game.Where("moon"), game.Where("groove/carriage/place"));
  game.Player::Click(picture.Handle(0));
  game.Click("away");  // while it runs
  game.Wait(0.6f);
  game.Open();
  // Leaving the board gives up what was begun: the piece is back where it waited and the carriage
  // at its first stop, although it was still running.
  EXPECT_EQ(game.Where("moon"), waiting);
  EXPECT_EQ(game.Where("groove/carriage/place"), stop);
  const engine::Vector2 train = game.Where("train");
  picture.PutRight(3);
  game.Click("host/buttons/again");
  EXPECT_EQ(game.Where("train"), train);
  game.Wait(2);
  for (int groove = 0; groove < 4; ++groove) {
    // Asked before each groove, so three right pieces are shown not to be enough.
    EXPECT_EQ(game.Story(), "");
    picture.PutRight(groove);
  }
  game.Picture("solved");
  EXPECT_EQ(game.Story(), "BG1solving_cmpleted; ");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "BG1solving_cmpleted; solved; ");
  EXPECT_EQ(StoryOfSkipping("sliders", "host/buttons/skip"), "BG1solving_cmpleted; solved; ");
}

TEST(PictureInTheWall, KnowsWhatLiesInTheWay) {
  Object &piece = Object::Make("piece"), &way = Object::Make("way");
  piece.Add<engine::Collider>();
  auto& check = way.Add<QM_Common::QM_Level_910::SG1::ColliderCheck>();
  check.checkerPoint = way;
  // The point to be checked lies where the piece is, so the way is blocked. Moving the point 3
  // aside frees it, while the piece stays.
  EXPECT_FALSE(check.canmove());
  way.SetPosition({3, 0});
  EXPECT_TRUE(check.canmove());
  piece.Destroy();
  way.Destroy();
}

TEST(ParcelLocker, HasEachParcelInItsCompartment) {
  BoardPlayer game("parcels");
  Station station(game);
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  const engine::Vector2 a = game.Where("lying/A"), d = game.Where("lying/D"), arm = game.Where("leftArm");
  for (int click = 0; click < 2; ++click) game.Player::Click(a);  // a double click is one
  game.Wait(0.6f);
  game.Picture("held");
  game.Click("leftArm/A");  // put down again
  game.Wait(0.8f);
  EXPECT_EQ(game.Where("leftArm"), arm);
  EXPECT_EQ(game.Where("lying/A"), a);
  game.Click("lying/B");
  game.Wait(0.6f);
  game.Click("lying/A");  // of the same side: the arm fetches that one instead
  game.Wait(0.6f);
  // The arm is now level with A and no longer with B: two parcels of one side are not exchanged.
  EXPECT_EQ(game.Where("leftArm").y, a.y);
  game.Click("lying/D");
  game.Wait(0.8f);
  game.Picture("crossing");
  game.Wait(3);
  EXPECT_EQ(game.Where("lying/A"), d) << "not its own compartment";
  EXPECT_EQ(game.Where("lying/D"), a);
  station.Exchange("A", "D");  // each by the arm of its new side
  EXPECT_EQ(game.Where("lying/A"), a);
  game.Click("lying/A");
  game.Wait(0.6f);
  game.Click("lying/E");
  game.Wait(0.7f);
  game.Click("away");  // while they cross
  game.Wait(0.6f);
  game.Open();
  game.Wait(2);
  // Leaving in the middle of an exchange takes it back, and the arm returns to its first place as
  // well.
  EXPECT_EQ(game.Where("lying/A"), a);
  EXPECT_EQ(game.Where("leftArm"), arm);
  station.Exchange("A", "E");
  game.Click("host/buttons/again");
  EXPECT_EQ(game.Where("lying/A"), a);
  game.Wait(2);
  // A now lies in its own compartment. The solution is made of three exchanges, A with E, B with F
  // and C with D, and nothing is reported before the third.
  station.Exchange("A", "E");
  game.Click("lying/A");  // lies for good
  game.Wait(0.6f);
  EXPECT_EQ(game.Where("leftArm"), arm);
  station.Exchange("B", "F");
  EXPECT_EQ(game.Story(), "");
  station.Exchange("C", "D");
  game.Picture("solved");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "AfterCS1; solved; ");
  EXPECT_EQ(StoryOfSkipping("parcels", "host/buttons/skip"), "AfterCS1; solved; ");
}

TEST(StationClock, GoesAgainFromWhereItStopped) {
  BoardPlayer game("clock");
  Station station(game);
  const auto small = [&] { return game.Where("small/tip"); };
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  const engine::Vector2 twelve = small();
  // Two full turns of the big hand are two hours, so the small one goes from twelve to two.
  station.TurnHand(720);
  const engine::Vector2 two = small();
  station.TurnHand(-720);
  EXPECT_EQ(small(), twelve);
  station.TurnHand(720, 6);  // so fast that the hand jumps over the twelve
  EXPECT_EQ(small(), two);
  // One and a half turns back from two o'clock.
  station.TurnHand(-540);
  game.Picture("half");
  EXPECT_EQ(game.Story(), "") << "half past twelve: only the big hand is right";
  game.Click("away");
  game.Wait(0.6f);
  game.Open();
  EXPECT_EQ(small(), twelve);
  station.TurnHand(300);
  game.Click("host/buttons/again");
  EXPECT_EQ(small(), twelve);
  game.Wait(2);
  // 900 degrees are two and a half turns, from twelve to half past two. Now both hands are right,
  // unlike at half past twelve, where the big hand stood the same.
  station.TurnHand(900, 60);
  game.Picture("solved");
  EXPECT_EQ(game.Story(), "AfterCS3; ");
  // The view outside does not open at once but about a second after the clock is right.
  EXPECT_FALSE(game.IsActive("closeUps/room/outside"));
  game.Wait(1.2f);
  EXPECT_TRUE(game.IsActive("closeUps/room/outside"));
  game.Wait(5);
  EXPECT_EQ(game.Story(), "AfterCS3; solved; ");
  EXPECT_EQ(StoryOfSkipping("clock", "host/buttons/skip"), "AfterCS3; solved; ");
}
