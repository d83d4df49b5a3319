/*
 * Plays the scene "pockets" as a player would: the tests click, drag and wait, then read the bar,
 * the diary or the status line. Take and Use do the common moves, and Slot finds where an item is
 * now, because items change places as others come and go. Steps and flights take game time, so the
 * lengths of the waits matter. A Reopen between two equal checks shows that the saved state
 * matches the one just played.
 */
#include "tests/Player.h"

// Things that are picked up, used, used up and taken away, and things in the room that move by themselves.

namespace {

class Pockets : public testing::Test {
 protected:
  Player game{"pockets"};

  // Clicks everything first and waits afterwards, 1.6 seconds for each thing: four things get 6.4
  // seconds together.
  void Take(std::initializer_list<const char*> things) {
    for (const char* thing : things) game.Click(std::string("room/") + thing);
    game.Wait(1.6f * static_cast<float>(things.size()));
  }
  void Use(const std::string& item) {
    game.Drag(Slot(item), "room/gate");
    game.Wait(1.2f);
  }
  // Gives the path of the first place in which the item is active, or an empty string when the bar
  // doesn't hold it.
  std::string Slot(const std::string& item) {
    for (const char* place : {"places/place/", "places/place[1]/", "places/place[8]/"})
      if (game.IsActive(place + item)) return place + item;
    return "";
  }
  // The outer loop walks the places, so the names come in the order of the bar and not of the item
  // list. Each name ends with a space, and an empty bar gives an empty string.
  std::string Bar() {  // from the top
    std::string bar;
    for (const char* place : {"places/place/", "places/place[1]/", "places/place[8]/"})
      for (const char* item : {"nails", "oil", "rope"})
        if (game.IsActive(place + std::string(item))) bar += item + std::string(" ");
    return bar;
  }
  // The diary starts empty after a Reopen, so later checks see only what happened since.
  std::string Story() { return game.Read("Diary.text"); }
};

}  // namespace

TEST_F(Pockets, AFullBarGrowsAndIsTheSameAfterwards) {
  // The opening step still blocks at 0.5 seconds and is over by 1.1; it writes "bird; " into the
  // diary.
  game.Wait(1.1f);
  // A new item goes on top. The second nail joins the first, so four things fill three places and
  // the nails count 2.
  Take({"nail", "oil", "rope", "nail2"});
  for (int start = 0; start < 2; ++start) {
    EXPECT_EQ(Bar(), "rope oil nails ");
    EXPECT_EQ(game.Read(Slot("nails") + "/count/number: Text.text"), "2");
    // The opening step and the four things make 5%, as the opening step alone makes 1% elsewhere.
    EXPECT_EQ(game.Read("status/progress/text: Text.text"), "5%");
    game.Reopen();
  }
}

TEST_F(Pockets, ABarThatIsSeenWholeDoesNotScroll) {
  game.Wait(1.1f);
  Take({"nail", "oil", "rope"});
  // Compares the item's place on the screen just before and just after one turn of the wheel.
  const auto scrolled = [this](const std::string& item) {
    const engine::Vector2 before = game.Where(Slot(item));
    game.TurnWheel(Slot(item), -1);
    return game.Where(Slot(item)) != before;
  };
  EXPECT_TRUE(scrolled("oil")) << "one of the three has no room";
  // The spill takes the oil away, and the two items left have room.
  game.Click("room/spill");
  game.Wait(1);
  EXPECT_EQ(Bar(), "rope nails ");
  EXPECT_FALSE(scrolled("nails"));
}

TEST_F(Pockets, TheBarShowsOnWhichSideThereIsMore) {
  game.Wait(1.1f);
  const auto arrows = [this] {
    // Lets the bar come to rest before the arrows are read.
    game.Wait(1);
    return std::string(game.IsActive("panel/up") ? "up " : "") + (game.IsActive("panel/down") ? "down " : "");
  };
  Take({"nail", "oil"});
  game.Drag(Slot("oil"), game.Where(Slot("oil")) + engine::Vector2(0, 60));
  EXPECT_EQ(arrows(), "") << "it gives way, but there is no more";
  Take({"rope"});
  EXPECT_EQ(arrows(), "down ");
  game.Reopen();
  EXPECT_EQ(arrows(), "down ");
  // Pulls the bar part of the way and holds it still before letting go, so that it stays between
  // its ends with more on both sides.
  const engine::Vector2 finger = game.Where(Slot("oil"));
  game.Press(finger);
  for (const float way : {20.0f, 60.0f}) game.Move(finger + engine::Vector2(0, way));
  game.Wait(0.5f);
  game.Release();
  EXPECT_EQ(arrows(), "up down ");
  game.Click("panel/down");
  EXPECT_EQ(arrows(), "up ");
  game.Click("panel/up");
  EXPECT_EQ(arrows(), "down ");
  // Without the oil two items are left, and both arrows go.
  game.Click("room/spill");
  EXPECT_EQ(arrows(), "");
}

TEST_F(Pockets, TheClockGoesOnFromItsLastSave) {
  // Saves fall at 1 second and at 61, so a game killed at 80 comes back with 00:01:01 and loses 19
  // seconds.
  game.Wait(80);
  const auto time = [this] { return game.Read("status/time/text: Text.text"); };
  EXPECT_EQ(time(), "00:01:20");
  game.Kill();
  for (int start = 0; start < 2; ++start) {
    game.Wait(0.1f);
    EXPECT_EQ(time(), "00:01:01") << "it is saved after a second, and then every minute";
    game.Reopen();
  }
  // Two starts of 0.1 seconds each are too short to show another second; with these 3 the clock
  // goes from 61 to 64.
  game.Wait(3);
  EXPECT_EQ(time(), "00:01:04");
  game.Reopen();
  game.Wait(0.1f);
  EXPECT_EQ(time(), "00:01:04") << "and whenever the game is closed";
}

TEST_F(Pockets, ItemsAreUsedAsOftenAsTheyLast) {
  game.Wait(1.1f);
  Take({"nail", "oil"});
  Use("nails");
  EXPECT_EQ(Story(), "bird; wrong; ");
  // The oil lasts for two uses. It stays in the bar after this one, and the one that is left must
  // outlive the Reopen.
  Use("oil");
  EXPECT_EQ(Bar(), "oil nails ");
  game.Reopen();
  Use("oil");
  EXPECT_EQ(Story(), "oil again; ");
  EXPECT_EQ(Bar(), "nails ");
  game.Reopen();
  EXPECT_EQ(Bar(), "nails ");
}

TEST_F(Pockets, AnItemIsTakenWhereTheFingerIsOrWhereItsPictureHangs) {
  game.Wait(1.1f);
  Take({"oil"});
  const engine::Vector2 gate = game.Where("room/gate");
  // The two drops end on opposite sides of the gate's own point, 130 and 80 away from it, and the
  // gate must accept both.
  game.Drag(Slot("oil"), gate - engine::Vector2(0, 130));
  game.Wait(1.2f);
  EXPECT_EQ(Story(), "bird; oil; ");
  game.Drag(Slot("oil"), gate + engine::Vector2(0, 80));
  game.Wait(1.2f);
  EXPECT_EQ(Story(), "bird; oil; oil again; ");
}

TEST_F(Pockets, WhoeverUsesAnItemWronglyReadsWhy) {
  game.Wait(1.1f);
  Take({"nail"});
  // Drops the nails on the spot and gives the key of the caption, or an empty string when none
  // appears. It waits until the caption is gone, since the next call would otherwise read the old
  // one.
  const auto answer = [this](const Player::Spot& spot) {
    game.Drag(Slot("nails"), spot);
    const bool isShown = game.IsActive("caption/strip");
    const std::string key = isShown ? game.Read("caption/strip/text: LocalizeText.localizationKey") : "";
    game.WaitUntil([this] { return !game.IsActive("caption/strip"); });
    return key;
  };
  EXPECT_EQ(answer("room/oil"), "QM_Drop_Hands") << "it can be taken";
  Take({"oil"});
  EXPECT_EQ(answer(engine::Vector2(900, 650)), "") << "the wall";
  EXPECT_EQ(answer("room/chest"), "QM_Drop_Wrong");
  EXPECT_EQ(answer("chest/lid"), "QM_Drop_Hands") << "a click opens it";
  EXPECT_EQ(answer("room/box"), "QM_Drop_Closer");
  // The gate's own answer goes into the diary as "wrong; ", so no caption may come on top of it.
  EXPECT_EQ(answer("room/gate"), "") << "it has an answer of its own";
  EXPECT_EQ(Story(), "bird; wrong; ");
  Use("oil");
  EXPECT_EQ(answer("room/gate"), "more oil") << "the nail comes after it";
  EXPECT_EQ(answer("room/lamp"), "no oil") << "it wants another item";
  EXPECT_EQ(answer("room/shelf"), "only dust");
  EXPECT_EQ(answer("room/hatch"), "") << "it says itself what comes first";
  EXPECT_EQ(Story(), "bird; wrong; oil; open it first; ");
  // From the room the box asks the player to come closer; in its close-up the same nails are
  // simply wrong.
  game.Click("room/box");
  game.Wait(0.6f);
  EXPECT_EQ(answer("closeUps/room/box"), "QM_Drop_Wrong");
}

TEST_F(Pockets, TheNextThingCanBeTakenWhileAnItemFliesBack) {
  game.Wait(1.1f);
  Take({"oil"});
  game.Drag(Slot("oil"), engine::Vector2{900, 650});
  // No wait comes before this, so the nail is clicked while the oil is still on its way back.
  Take({"nail"});
  EXPECT_EQ(Bar(), "nails oil ");
}

TEST_F(Pockets, TheOtherHandTakesAThingWhileAnItemIsDragged) {
  game.Wait(1.1f);
  Take({"oil"});
  game.Press(Slot("oil"));
  game.Move({640, 300});
  game.Move({700, 650});
  // The second finger takes the nail while the first still holds the oil away from the bar.
  game.Press("room/nail", 1);
  game.Release(1);
  game.Wait(0.5f);
  game.Release();
  game.Wait(2.5f);
  EXPECT_EQ(Bar(), "nails oil ");
  game.Reopen();
  EXPECT_EQ(Bar(), "nails oil ");
}

TEST_F(Pockets, WhatTheStoryTakesAwayIsGone) {
  game.Wait(1.1f);
  Take({"oil", "nail", "nail2"});
  game.Click("bend");
  Use("oil");
  Use("oil");
  // Two nails were picked up and one drag uses them here, yet none may be left, now or after the
  // Reopen.
  Use("nails");
  EXPECT_EQ(Story(), "bird; oil; oil again; nail; ");
  EXPECT_EQ(Bar(), "");
  game.Reopen();
  EXPECT_EQ(Bar(), "");
}

TEST_F(Pockets, NothingIsStuckWhenAnItemGoesWhileItIsDragged) {
  game.Wait(1.1f);
  Take({"oil"});
  game.Press(Slot("oil"));
  game.Move({640, 300});
  game.Wait(0.1f);
  // The second finger spills the oil that the first is dragging. The release that follows has no
  // item left to bring back, and the next pick-up must still work.
  game.Press("spill", 1);
  game.Release(1);
  game.Release();
  game.Wait(0.5f);
  Take({"nail"});
  EXPECT_EQ(Bar(), "nails ");
  game.Reopen();
  EXPECT_EQ(Bar(), "nails ") << "with a use left, it would be back";
}

TEST_F(Pockets, ItemsFindBackWhenTheNextDragBeginsTooEarly) {
  game.Wait(1.1f);
  Take({"nail", "rope"});
  const engine::Vector2 nowhere{700, 650};
  // The rope was taken last, so it is in the first place and the nails are in the second. Drags of
  // 0.1 seconds with no wait between them catch it in flight.
  for (int time = 0; time < 2; ++time) game.Drag("places/place/rope", nowhere, 0.1f);
  game.Wait(0.12f);
  game.Drag("places/place[1]/nails", nowhere);
  game.Drag("places/place/rope", nowhere, 0.1f);
  game.Wait(0.5f);
  // Both items must be found under their own places again, and no piece may stay behind in the
  // parking place.
  for (const char* item : {"places/place/rope", "places/place[1]/nails"}) game.Where(item + std::string("/item"));
  for (const char* piece : {"rope", "nail"}) EXPECT_FALSE(game.IsActive("parking/place/" + std::string(piece)));
}

TEST_F(Pockets, ASecondPieceIsUsedWhileTheFirstStillIs) {
  game.Wait(1.1f);
  Take({"nail", "nail2"});
  game.Drag(Slot("nails"), "room/board");
  // Short enough that the first nail is still in use when the second is picked up.
  game.Wait(0.3f);
  game.Drag(Slot("nails"), engine::Vector2{700, 650});  // thinks better of it
  game.Wait(0.4f);
  game.Drag(Slot("nails"), "room/board");
  game.Wait(3);
  Take({"rope"});
  EXPECT_EQ(Story(), "bird; first nail; second nail; ");
  for (int start = 0; start < 2; ++start) {
    EXPECT_EQ(Bar(), "rope ");
    game.Reopen();
  }
}

TEST_F(Pockets, WhatIsCollectedIsShownForAWholeSecond) {
  game.Wait(1.1f);
  Take({"oil"});
  game.Drag(Slot("oil"), "room/lamp");  // the rope falls out of it, and the oil comes back meanwhile
  // Of the rope's second about 0.3 are left here. With the nail's whole second that makes 1.3, or
  // 13 of the 40 samples.
  game.Wait(0.7f);
  game.Click("room/nail");
  int tenths = 0;  // what is left of the rope's second, then the nail's
  for (int i = 0; i < 40; ++i) {
    tenths += game.IsActive("itemFrame/frame");
    game.Wait(0.1f);
  }
  EXPECT_NEAR(tenths, 13, 2);
  EXPECT_EQ(Bar(), "nails oil rope ");
}

TEST_F(Pockets, AStepNeverStartsTwice) {
  game.Wait(0.5f);
  EXPECT_TRUE(game.IsActive("stepBlocker"));
  EXPECT_FALSE(game.IsActive("room/bird")) << "hidden by its own step";
  game.Wait(0.6f);
  EXPECT_FALSE(game.IsActive("stepBlocker"));
  // The second click on the lock and the one on "again" must add nothing: the diary and the 3%
  // count the bird, the lock and the lid once each.
  for (const char* part : {"chest/lock", "chest/lid", "chest/lock", "again"}) {
    game.Click(part);
    game.Wait(0.6f);
  }
  EXPECT_EQ(Story(), "bird; lock; lid; ");
  EXPECT_EQ(game.Read("status/progress/text: Text.text"), "3%");
}

TEST_F(Pockets, AThingWithStepsOfItsOwnPlaysThemAgainWithWhatFollows) {
  game.Wait(1.1f);
  for (int time = 0; time < 2; ++time) {
    game.Click("cuckoo");
    game.Wait(0.5f);
  }
  EXPECT_EQ(Story(), "bird; cuck; oo; cuck; oo; ");
}

TEST_F(Pockets, AStepThatWasLeftInItsMiddleIsNotPlayedAgain) {
  game.Wait(0.5f);
  // Closes the game in the middle of the opening step. The step already counts as begun, hence 1%
  // and index 1, but its diary entry never comes.
  game.Reopen();
  game.Wait(0.5f);
  EXPECT_EQ(Story(), "");
  EXPECT_EQ(game.Read("status/progress/text: Text.text"), "1%");
  EXPECT_EQ(game.Read("AnimationManager.Animations[2].CurrentIndex"), "1");
}

TEST_F(Pockets, WaitingStepsPlayWhenTheirViewOpens) {
  game.Wait(1.1f);
  game.Click("room/box");
  game.Wait(1);
  EXPECT_EQ(Story(), "bird; ");
  game.Click("frame/border/close");
  game.Wait(0.5f);
  game.Click("room/hole");
  // At 0.3 seconds the view is still opening and its step has to wait; at 0.6 it has played.
  game.Wait(0.3f);
  EXPECT_EQ(Story(), "bird; ") << "not on its way";
  game.Wait(0.3f);
  EXPECT_EQ(Story(), "bird; mouse; ");
}
