#include <gtest/gtest.h>

#include <fstream>

#include "tests/Errors.h"
#include "tests/Player.h"

// Whatever is wrong in a scene or on the disk, the log says it in one clear line, and the rest can be played.

TEST(Faults, OfASceneAreNamedAndTheRestPlays) {
  ExpectError(
      "scenes/faulty.json: room/door: engine::Button.click: 'lamp: Activat(true)': "
      "there is no operation Activat; did you mean Activate?");
  ExpectError("picture art/no-such-map.png is missing (engine::Picture.picture at room/map)");
  ExpectError("playroom::Caption, Caption.Say('Locked.') at room/caption: field text is empty (engine::Text)");
  Player game("faulty");
  game.Click("door");
  game.Picture("chequered");
  game.Click("box");
  game.Click("map");
  EXPECT_TRUE(game.IsActive("lamp"));
}

TEST(Faults, ADamagedSaveIsKeptAndTheRoomStartsFresh) {
  Player game("playroom");
  game.Click("chest");
  game.Quit();
  std::ofstream(game.DataFolder() / "playroom") << "not what was saved";
  ExpectError("playroom: damaged, or made with another key, kept as playroom.unreadable");
  game.WaitFor("chest");
  EXPECT_EQ(game.Read("Room.record.done"), "[]");
  EXPECT_TRUE(std::filesystem::exists(game.DataFolder() / "playroom.unreadable"));
  game.Click("chest");
  game.WaitFor("chest/key");
}
