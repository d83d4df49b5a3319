/*
 * Plays the whole playroom through Player, which clicks, drags, waits and reads fields by a text
 * such as "volume: Slider.value". Reopen starts the game anew from what it has saved, so a check
 * after it shows what was recorded and not what was merely on the screen. The later tests cover
 * leaving, a lost connection, the map, and a kill in the middle of saving.
 */
#include "engine/Files.h"
#include "tests/Player.h"

// The playroom is played with the pointer alone, and everything in it is found as it was left. Pictures of the run lie
// in the build folder: a stranger must see in them what to touch.

namespace {

// On the wall nothing accepts a thing. The other two points differ only in x and set the volume
// slider low or high.
const engine::Vector2 wall{400, 680}, quiet{560, 270}, loud{700, 270};

std::string Done(Player& game) { return game.Read("Room.record.done"); }

}  // namespace

TEST(Playroom, IsFoundAsItWasLeftAfterEveryStep) {
  Player game("playroom");
  game.Wait(0.3f);
  game.Picture("1-first-visit");

  game.Click("chest");
  EXPECT_FALSE(game.IsActive("chest/key")) << "the drawer is still opening";
  game.WaitFor("chest/key");
  game.Picture("2-drawer");
  game.Reopen();
  game.Click("chest/key");
  game.Wait(0.2f);
  game.Picture("3-key-flies");
  // The key is still flying, but taking it must already be recorded.
  game.Reopen();
  EXPECT_FALSE(game.IsActive("chest/key"));

  game.Drag("guitar", "things");
  game.Drag("binoculars", "home");
  game.Wait(1);
  game.Drag("star", wall);  // was below the edge before the bar was scrolled
  game.Wait(0.1f);
  game.Picture("4-star-flies-back");
  game.Wait(1);
  // Dropped on the wall, the star has returned to its own place in the list.
  EXPECT_EQ(game.Read("star: BarItem.thing"), "bar/things/list/star/thing");
  game.Drag("star", "box");
  EXPECT_EQ(Done(game), R"(["drawer","key"])") << "only the key opens the box";
  game.Drag("bar-key", "box");
  game.Wait(0.3f);
  game.Picture("5-box-opens");
  // Reopened while the box is still opening: the key must count as used and not come back to the
  // bar.
  game.Reopen();
  EXPECT_FALSE(game.IsActive("bar-key"));
  game.Drag("guitar", "box-open");
  game.Reopen();
  EXPECT_FALSE(game.IsActive("guitar"));

  game.Click("fuse-box");
  // The panel isn't the place for the fuse, so the lamp stays dark until it is dropped on
  // "board/place".
  game.Drag("fuse", "board/panel");
  game.Wait(1);
  game.Picture("6-fuses");
  EXPECT_FALSE(game.IsActive("lamp-on"));
  game.Drag("fuse", "board/place");
  game.Reopen();
  game.Click("fuse-box");
  game.Picture("7-fuse-fits");
  EXPECT_TRUE(game.IsActive("lamp-on"));
  game.Click("above/close");

  game.Click("radio");
  game.Drag("volume", quiet);
  game.Click("switch");
  game.Click("station");
  game.Picture("8-stations");
  game.Click("open-list/list/row[1]");
  // Kept as text, so the saved value must come back digit for digit.
  const std::string volume = game.Read("volume: Slider.value");
  game.Reopen();
  game.Click("radio");
  game.Picture("8-music");
  EXPECT_EQ(game.Read("volume: Slider.value"), volume);
  EXPECT_LT(std::stof(volume), 0.3f);
  EXPECT_EQ(game.Read("switch: Toggle.turnedOn"), "false");
  EXPECT_EQ(game.Read("station/chosen: Text.text"), "Garden");
  EXPECT_EQ(game.Read("music: SoundSource.clip"), "sounds/garden.wav");
  game.Click("panel/close");

  // The guitar is already in the box; these five are the last, and only then does the caption
  // praise the player.
  for (const char* toy : {"toy-camera", "binoculars", "bird", "drone", "star"}) game.Drag(toy, "box-open");
  game.Wait(0.5f);
  game.Picture("9-tidy");
  EXPECT_EQ(game.Read("caption/text: Text.text"), "The room is tidy. Well done!");
}

TEST(Playroom, HasADoorAndAWayOut) {
  Player game("playroom");
  game.Click("room/door");
  game.Wait(0.1f);
  game.Picture("attic");
  game.Click("room/door");
  game.Wait(0.1f);
  EXPECT_EQ(game.Read("Room.visits"), "2");
  EXPECT_TRUE(game.IsActive("music")) << "the first one, which has played on";

  game.PressBack();
  // Far longer than the caption lasts, yet it must still be there after the answer, as the
  // question stops the time.
  game.Wait(10);
  game.Picture("leave");
  game.Press(engine::Vector2{200, 270});  // on the chest, which lies below the question
  game.Release();
  game.Click("no");
  game.Wait(0.1f);
  // The press on the chest didn't reach it through the question, or the drawer would be in the
  // record.
  EXPECT_EQ(Done(game), "[]");
  EXPECT_TRUE(game.IsActive("caption")) << "time stood still";
  game.Wait(4);
  EXPECT_FALSE(game.IsActive("caption"));
  game.PressBack();
  game.Wait(0.1f);
  game.PressBack();
  game.Wait(0.1f);
  game.Click("home");
  game.Wait(0.1f);
  game.Click("yes");
  EXPECT_TRUE(game.HasEnded());
}

TEST(Playroom, StaysPlayableWithoutAConnection) {
  Player game("playroom");
  game.SetOnline(false);
  game.SetServerClock({2026, 12, 24, 16, 40, 0});
  game.Wait(2);
  EXPECT_EQ(game.Read("WallClock.shown"), "");
  game.Click("chest");
  game.WaitFor("chest/key");
  game.SetOnline(true);
  // Nobody asks again: the clock has to try by itself and show the server's time within 6 s.
  game.WaitUntil([&] { return game.Read("WallClock.shown") == "16:40"; }, 6);
}

TEST(Playroom, MapIsEnlargedByTwoFingersOrTheWheel) {
  Player game("playroom");
  game.Click("wall-map");
  game.Wait(0.1f);
  game.Picture("map");
  game.Pinch("sheet", 100, 200);
  // The fingers move from 100 to 200 apart, which doubles the size.
  EXPECT_NEAR(std::stof(game.Read("Sheet.size")), 2, 0.01f);
  game.Picture("map-enlarged");
  game.TurnWheel("sheet", -10);
  // Ten steps back would go below the original size, so exactly 1 shows the lower limit.
  EXPECT_EQ(game.Read("Sheet.size"), "1");
}

// Every movement of the slider saves the record.
TEST(Playroom, RecordIsWholeWheneverTheGameIsKilled) {
  Player game("playroom");
  game.Click("chest");
  int changed = 0;
  std::string before;
  for (int i = 1; i <= 20; ++i) {
    game.Click("radio");
    // Round i ends the game at the i-th change to its files, so the rounds cut the saving at ever
    // later points. The two drags must cause at least 20 changes, or the last rounds would not be
    // killed at all.
    EXPECT_TRUE(game.KillDuring(i, [&] {
      game.Drag("volume", quiet);
      game.Drag("volume", loud);
    }));
    // Whatever moment was hit, the drawer opened before the loop is still in the record, so a
    // half-written save never took the place of a whole one.
    EXPECT_EQ(Done(game), R"(["drawer"])");
    const std::string volume = game.Read("Room.record.volume");
    changed += volume != before;
    before = volume;
  }
  // before is empty at first, so round 1 counts. Of the other 19, nine must bring a new volume,
  // since one more save gets through only with every second change.
  EXPECT_EQ(changed, 10) << "a save is two changes: its bytes and its name";
}
