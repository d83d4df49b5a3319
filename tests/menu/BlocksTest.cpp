/*
 * Opens blocks of the scene by their buttons and leaves them by their way out, then presses the
 * tray's entrance twice to see that a hasty second press doesn't close it.
 */
#include "tests/Player.h"

// What all pages of the menu are made of: whatever opens has a way out.
TEST(MenuBlocks, OpenAndCloseAgain) {
  Player game("blocks");
  const struct {
    const char *opener, *opened;
    Player::Spot out;
  } cases[] = {
      {"entrance", "tray", engine::Vector2{1000, 600}},  // beside it
      {"openPage", "page", "page/frame/close"},         {"openNotice", "notice", "notice/paper/ok"},
      {"openPopUp", "pop-up", "pop-up/cross"},          {"openPopUp", "pop-up", "pop-up/no"},
  };
  for (const auto& [opener, opened, out] : cases) {
    SCOPED_TRACE(opened);
    game.Click(opener);
    game.Wait(1);
    EXPECT_TRUE(game.IsActive(opened));
    game.Picture(opened);
    game.Click(out);
    EXPECT_FALSE(game.IsActive(opened));
  }
}

TEST(MenuBlocks, StayOpenForWhoPressesTwice) {
  Player game("blocks");
  // Kept as a point, so the later presses land on the same spot even with the tray open.
  const engine::Vector2 entrance = game.Where("entrance");
  game.Click(entrance);
  game.Click(entrance);
  EXPECT_TRUE(game.IsActive("tray"));
  game.Wait(1);
  game.Click(entrance);
  EXPECT_FALSE(game.IsActive("tray"));
}
