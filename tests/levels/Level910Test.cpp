/*
 * Checks what the level keeps when it is reopened or its riddles are solved early. The tests cover
 * the opening talk, the pictures in the item bar, the frame with one half in it, the locker and
 * the brass picture. Most go by hints to a certain point, act by hand from there, and some let the
 * hints finish the level to show that nothing is stuck.
 */
#include "tests/levels/LevelPlayer.h"
#include "tests/levels/Solutions.h"

// What is special in the night train: EveryLevel plays it to its end.

namespace {

class Level910 : public testing::Test {
 protected:
  // Must stay above player, which is built from it: members are initialised in the order of their
  // declaration.
  Player game{"QM_910"};
  LevelPlayer player{game};

  // Needs a game that has just begun, since it counts on the first hint to open the suitcase. It
  // leaves that view again, goes to T2 and applies the stored solution itself, without waiting for
  // hints to lead there.
  void SolveBrassPicture() {
    player.FollowHint();  // into the suitcase
    game.WaitFor("frame/border/close");
    game.Click("frame/border/close");
    game.WaitFor("rooms/room0/T2");
    game.Click("rooms/room0/T2");
    game.WaitFor("sliders");
    SolutionOf("910/sliders")(game);
  }
};

}  // namespace

TEST_F(Level910, SaysAgainWhatWasCutOff) {
  game.WaitFor("cutscenes/intro/skip");
  game.Click("cutscenes/intro/skip");
  game.Reopen();  // before Mara has said a word
  game.WaitUntil([this] { return game.IsActive("dialogue/strip"); });
  game.Reopen();  // while she speaks
  game.WaitUntil([this] { return game.IsActive("dialogue/strip"); });
  EXPECT_EQ(game.Read("BaseCutsceneManager.CurrentCount"), "8");
  game.Click("dialogue/strip/close");
  game.WaitUntil([this] { return game.IsActive("phone"); });
  game.Reopen();
  // Time enough for the talk to begin if it were going to; checking at once would prove little.
  game.Wait(3);
  EXPECT_FALSE(game.IsActive("dialogue/strip"));
}

TEST_F(Level910, ItsBarShowsWhatThePlayerHas) {
  player.skips = true;
  // Asks for the slot anew at each call and reads the picture drawn in it, so it still works if
  // the item has moved along the bar.
  const auto shown = [this](const char* item) { return game.Read(player.SlotOf(item) + "/item: Picture.picture"); };
  while (!game.IsActive("rooms/room1/T4")) player.FollowHint();
  game.Reopen();
  game.WaitFor("rooms/room1/T4");
  game.Click("rooms/room1/T4");
  game.WaitFor("Z4/i5.1");
  game.Click("Z4/i5.1");
  game.WaitUntil([this] { return !player.SlotOf("torn picture").empty(); });
  EXPECT_EQ(shown("torn picture"), "art/910/item-torn-right.png");
  game.Reopen();
  EXPECT_EQ(shown("torn picture"), "art/910/item-torn-right.png");
  while (game.Read("AnimationManager.Animations[5].AnimationTypes[1].IsDone") != "true") player.FollowHint();
  // The item still goes by the name of the empty frame, only its picture has changed.
  EXPECT_EQ(shown("empty frame"), "art/910/item-picture.png");
  game.Picture("bar");
  player.FollowHints();
}

TEST_F(Level910, ItsFrameShowsTheHalfThatWasPutIn) {
  player.skips = true;
  while (!game.IsActive("rooms/room1/T4")) player.FollowHint();
  game.Reopen();
  // Opens a view, clicks the things in the order given, as one may uncover the next, and closes
  // the view again.
  const auto take = [this](const std::string& opener, std::initializer_list<const char*> things) {
    game.WaitFor(opener);
    game.Click(opener);
    for (const char* const thing : things) {
      game.WaitFor(thing);
      game.Click(thing);
    }
    game.WaitFor("frame/border/close");
    game.Click("frame/border/close");
  };
  take("rooms/room1/T4", {"Z4/i5.1"});
  take("rooms/room1/T5", {"Z5/seat", "Z5/i6"});
  // The slot has no name until the frame has reached the bar, so this wait must come before the
  // slot is clicked.
  game.WaitUntil([this] { return !player.SlotOf("empty frame").empty(); });
  game.WaitFor(player.SlotOf("empty frame"));
  game.Click(player.SlotOf("empty frame"));
  game.WaitFor("panelFrame/border/close");
  game.Drag(player.SlotOf("torn picture"), "P2/framed/back");
  game.WaitUntil([this] { return game.IsActive("P2/framed/first"); });
  game.Picture("right");
  // The first round reads the half as it was put in, the second after a reopening. The last
  // reopening makes the hints below start from a loaded game too.
  for (int visit = 0; visit < 2; ++visit) {
    EXPECT_EQ(game.Read("P2/framed/first: Picture.picture"), "art/910/half-right.png");
    game.Reopen();
  }
  player.FollowHints();
}

// Its clue may be read while the locker is open: then it must be opened anew, with its buttons.
TEST_F(Level910, ItsLockerClosesForWhoeverHasNotReadItsNumber) {
  player.skips = true;
  while (player.SlotOf("empty frame").empty()) player.FollowHint();
  game.Reopen();
  for (const std::string& thing :
       {std::string("rooms/room1/T10"), player.SlotOf("empty frame"), std::string("panelFrame/border/close")}) {
    game.WaitFor(thing);
    game.Click(thing);
    game.Wait(1);
  }
  EXPECT_FALSE(game.IsActive("frame/border"));
}

TEST_F(Level910, ItsBrassPictureStaysSolvedUntilItSlidesAside) {
  SolveBrassPicture();
  const auto isCelebrated = [this] { return game.IsActive("sliders/host/solved"); };
  // The sign is also absent before it first appears, so without this wait the next one could end
  // at once.
  game.WaitUntil(isCelebrated);
  game.WaitUntil([&] { return !isCelebrated(); });
  EXPECT_TRUE(game.IsActive("sliders/groove/carriage/place/moon"));
}

// The brass picture can be solved by trying: then nobody needs the postcard any more that shows it.
TEST_F(Level910, SendsNobodyForTheCluesOfASolvedRiddle) {
  SolveBrassPicture();
  player.skips = true;
  // Checked at each step, as a diary that was picked up and used on the way would no longer show
  // at the end.
  player.FollowHints([this] { EXPECT_EQ(player.SlotOf("diary"), ""); });
}
