/*
 * Follows hints through the level and steps in where the player could act out of order. Locks are
 * tried before their years are known, and the key gets its other half first. Afterwards the hints
 * must still lead on, so both tests let them run on after stepping in.
 */
#include "engine/Numbers.h"
#include "tests/levels/LevelPlayer.h"

// What is special in the old abbey: EveryLevel plays it to its end.

namespace {

class Level909 : public testing::Test {
 protected:
  Player game{"QM_909"};
  LevelPlayer player{game};

  // Whoever tries a lock too early is told so.
  void TryLock(const std::string& outer, const std::string& inner, const std::string& lock) {
    while (game.IsActive("frame/border/close")) {
      game.WaitFor("frame/border/close");
      game.Click("frame/border/close");
      game.Wait(1);
    }
    // One click on the left wheel's upper button: if 0 is still active after it, the wheel has not
    // turned.
    for (const std::string& thing : {outer, inner, lock + "/left/up"}) {
      game.WaitFor(thing);
      game.Click(thing);
    }
    EXPECT_TRUE(game.IsActive(lock + "/left/0")) << lock << " turns before its year is known";
    EXPECT_TRUE(game.IsActive("caption/strip"));
  }
};

}  // namespace

TEST_F(Level909, LocksWaitForTheirYears) {
  player.skips = true;
  int tried = 0;
  player.FollowHints([&] {
    // tried is both the count of locks and the next room: at 1 it waits for room1, tries Base1 and
    // becomes 2. The test for 3 comes first and keeps the index inside the table.
    if (tried == 3 || !game.IsActive("rooms/room" + engine::ToText(tried))) return;
    constexpr const char* locks[][3] = {{"T2", "T3", "Base0"}, {"T8", "T9", "Base1"}, {"T15", "T16", "Base2"}};
    const auto& [outer, inner, lock] = locks[tried++];
    TryLock(outer, inner, lock);
  });
  EXPECT_EQ(tried, 3);
}

TEST_F(Level909, ItsKeyIsMadeWholeInAnyOrder) {
  player.skips = true;
  while (player.SlotOf("other half").empty() || player.SlotOf("half a key").empty()) player.FollowHint();
  game.WaitUntil([this] { return !game.IsActive("frame/border"); });  // nothing else lies under the mosaic
  game.WaitFor("T18");
  game.Click("T18");
  game.WaitFor("frame/border/close");
  game.Wait(0.5f);
  game.Drag(player.SlotOf("other half"), "aim49");
  game.WaitUntil([this] { return player.SlotOf("other half").empty(); });
  // The half already put in has left the bar, so the reopened game must remember it for the hints
  // to reach the end.
  game.Reopen();
  player.FollowHints();
}
