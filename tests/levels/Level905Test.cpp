#include "tests/levels/LevelPlayer.h"

// What is special in the old cinema: EveryLevel plays it to its end.

namespace {

class Level905 : public testing::Test {
 protected:
  Player game{"QM_905"};
  LevelPlayer player{game};
};

}  // namespace

// As its boards fall, one stands before the projector, and the hatch in the auditorium stays open.
TEST_F(Level905, ShowsTheProjectorBehindTheBoards) {
  player.skips = true;
  while (!game.IsActive("T16")) {
    EXPECT_FALSE(game.IsActive("boarded-window-done"));
    player.FollowHint();
    if (game.IsActive("Z12") || game.IsActive("Z14")) game.Wait(3);  // the last board falls
  }
  EXPECT_TRUE(game.IsActive("Z16") && !game.IsActive("Z14"));
  EXPECT_TRUE(game.IsActive("boarded-window-done") && !game.IsActive("T12"));
  game.Picture("projector");
}

// The last nail is out, and the game is closed before it has fallen.
TEST_F(Level905, DropsTheBoardsForWhoeverLeftWithTheLastNail) {
  player.skips = true;
  while (!game.IsActive("Z12")) player.FollowHint();
  for (const char* pin : {"pin1", "pin2", "pin3", "pin4"}) {
    game.WaitFor(pin);
    game.Click(pin);
  }
  game.Reopen();
  for (int step = 0; step < 5 && !game.IsActive("T16"); ++step) {
    player.FollowHint();
    game.Wait(3);
  }
  EXPECT_TRUE(game.IsActive("T16"));
}

// Who has looked through the gap needn't go back for the screws.
TEST_F(Level905, LetsOneUnscrewTheBoardsFromNear) {
  player.skips = true;
  while (!game.IsActive("Z12")) player.FollowHint();
  game.WaitFor("pin1");
  game.Click("pin1");
  game.WaitFor("T14");
  game.Click("T14");
  game.WaitFor("head2");
  EXPECT_FALSE(game.IsActive("head1"));
  for (const char* screw : {"head2", "head3", "head4"}) {
    game.WaitFor(screw);
    game.Click(screw);
  }
  game.WaitFor("Z16");  // the boards have fallen
  EXPECT_TRUE(game.IsActive("T16"));
}

// The knob starts it as soon as all the rest is there.
TEST_F(Level905, FillsTheProjectorInAnyOrder) {
  player.skips = true;
  while (player.SlotOf("film").empty() || !game.IsActive("Z16")) player.FollowHint();
  const auto drop = [this](const std::string& item) {
    game.WaitFor("Z16");
    game.Drag(player.SlotOf(item), "Z16");
    game.Wait(1);
    return player.SlotOf(item).empty();
  };
  EXPECT_TRUE(drop("lens"));
  EXPECT_FALSE(drop("knob"));
  EXPECT_TRUE(drop("empty spool"));
  game.Reopen();
  game.WaitFor("T16");
  game.Click("T16");
  EXPECT_FALSE(drop("knob"));
  EXPECT_TRUE(drop("film"));
  game.Click("Z16");
  EXPECT_EQ(game.Read("caption/strip/text: LocalizeText.localizationKey"), "QM_L905_Say_19_3") << "the knob is missing";
  EXPECT_TRUE(drop("knob"));
}

// Its curtain needs nothing but hands, so it may be open long before there is a film.
TEST_F(Level905, ShowsTheFilmWhereTheCurtainIsOpen) {
  player.skips = true;
  while (!game.IsActive("T18")) player.FollowHint();
  const auto click = [this](const char* thing) {
    game.WaitFor(thing);
    game.Click(thing);
  };
  while (game.IsActive("frame/border/close")) {
    click("frame/border/close");
    game.Wait(1);
  }
  for (const char* thing :
       {"T18", "Z18/left", "Z18/right", "Z18ScreenOpenBtn/after-17-0/after-17-1/open", "open-columns"})
    click(thing);
  while (player.SlotOf("film").empty() || !game.IsActive("Z16")) player.FollowHint();
  for (const char* item : {"film", "empty spool", "lens", "knob"}) {
    game.WaitFor("Z16");
    game.Drag(player.SlotOf(item), "Z16");
    game.Wait(1);
  }
  game.WaitUntil([this] { return game.IsActive("Z19"); });
  EXPECT_TRUE(game.IsActive("Z19/film") && game.IsActive("T19/far/film"));
  game.Picture("film");
}

// Nobody needs the film to mend the photograph, but the phone asks for the film first.
TEST_F(Level905, AsksForNoPhotographThatIsWhole) {
  player.skips = true;
  while (player.SlotOf("film").empty() || !game.IsActive("Z16")) player.FollowHint();
  const auto click = [this](std::initializer_list<const char*> things) {
    for (const char* thing : things) {
      player.Settle();
      game.WaitFor(thing);
      game.Click(thing);
    }
  };
  const auto drop = [this](const char* view, std::initializer_list<const char*> items) {
    for (const char* item : items) {
      game.WaitFor(view);
      game.Drag(player.SlotOf(item), view);
      game.WaitUntil([&] { return player.SlotOf(item).empty(); });
    }
  };
  const char* close = "frame/border/close";
  click({close, "T18", "Z18/left", "Z18/right", "Z18ScreenOpenBtn/after-17-0/after-17-1/open", "open-columns"});
  while (!game.IsActive("Z19")) player.FollowHint();
  click({"i21", "i23", "i24", close, "back2", "toAttic", "T11", "Z11/trunk", "i25", "i26", "i27", close, "T25"});
  drop("Z25", {"board", "glass"});
  click({"Z25/press"});
  player.Settle();
  drop("Z25", {"glue", "ribbon", "frame"});
  const auto seeEmptyPress = [&] {
    click({"T25"});
    game.WaitFor(close);
    for (const char* left : {"frame", "half", "i22"}) EXPECT_FALSE(game.IsActive(std::string("Z25/") + left)) << left;
    game.Picture("empty press");
    click({close});
  };
  click({"i22", close});
  seeEmptyPress();
  click({"T23"});
  drop("Z23", {"left half", "right half"});
  game.WaitFor("closeUps/room3/Z24/photo/host/buttons/skip");
  game.Click("closeUps/room3/Z24/photo/host/buttons/skip");
  game.WaitUntil([this] { return game.IsActive("cutscenes/photo"); });
  game.WaitUntil([this] { return !game.IsActive("cutscenes/photo"); });
  game.Wait(2);
  EXPECT_FALSE(game.IsActive("phone"));
  const auto progress = [this] { return game.Read("status/progress/text: Text.text"); };
  const std::string before = progress();
  game.Reopen();
  game.Wait(1);
  EXPECT_EQ(progress(), before);  // not the end's 100%
  seeEmptyPress();
  click({"back3", "toHall", "T16"});
  drop("Z16", {"film", "empty spool", "lens", "knob"});
  while (!game.IsActive("cutscenes/ending")) {
    if (game.IsActive("phone")) {
      EXPECT_EQ(game.Read("phone/case/task/text: LocalizeText.localizationKey"), "Task_Completed");
    }
    game.Wait(0.3f);
  }
}

// Whoever has solved the columns has found the way into the auditorium, which no hint points at any more.
TEST_F(Level905, HintsLeadBackToTheJewelCaseFromTheCorridor) {
  const auto click = [this](const char* thing) {
    player.Settle();
    game.WaitFor(thing);
    game.Click(thing);
    game.Wait(1);
  };
  player.skips = true;
  while (!game.IsActive("Z3")) player.FollowHint();
  for (const char* thing : {"frame/border/close", "T18", "Z18/left", "Z18/right", "after-17-1/open", "open-columns"})
    click(thing);
  player.FollowHint();
  for (const char* thing : {"frame/border/close", "back2", "hintButton/press"}) click(thing);
  EXPECT_TRUE(game.IsActive("pointers/ring"));
}
