/*
 * Declines the question about removing a chapter, expects it to close and takes pictures before
 * and after.
 */
#include "tests/Player.h"

TEST(DownloadParts, AskBeforeTheyRemoveAChapter) {
  Player game("downloads");
  game.Wait(0.2f);
  game.Picture("question");
  game.Click("deleteChapter/question/dontAsk");
  game.Click("deleteChapter/question/no");
  EXPECT_FALSE(game.IsActive("deleteChapter"));
  game.Picture("entries");
}
