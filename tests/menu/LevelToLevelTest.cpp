/*
 * Finishes a level while the scene of level 902 is missing from the servers, and checks that play
 * goes on with 903.
 */
#include "tests/ContentServers.h"
#include "tests/OwnFolder.h"
#include "tests/Player.h"

TEST(LevelToLevel, LeadsToTheNextLevelThatThereIs) {
  Player game("finished");
  const ContentServers servers(game);
  // Has to go before Pack, so that the packed content lacks it.
  std::filesystem::remove(OwnFolder() / "sources/scenes/QM_902.json");
  ContentServers::Pack();
  game.Wait(0.2f);
  game.Click("end");
  game.WaitFor("Home/play");
  game.Wait(0.2f);
  game.Click("Home/play");
  game.WaitUntil([&] { return game.IsActive("page/number"); });
  EXPECT_EQ(game.Read("page/number: Text.text"), "Level 903");
}
