/*
 * Checks the ending, the analyser and the first words of the level. Hints bring the game to a
 * certain state, which is read from the animations' IsDone flags or from active objects. Then
 * small lambdas open views or drop items by hand and return what the game says to it.
 */
#include "engine/Numbers.h"
#include "tests/levels/LevelPlayer.h"

// What is special in the clinic: EveryLevel plays it to its end.

namespace {

class Level908 : public testing::Test {
 protected:
  Player game{"QM_908"};
  LevelPlayer player{game};
};

}  // namespace

TEST_F(Level908, EndsWhenItsEndingIsSkipped) {
  player.skips = true;
  player.FollowHints([this] {
    // This runs again and again as the hints are followed, and does nothing until that animation
    // is done.
    if (game.Read("AnimationManager.Animations[2].AnimationTypes[3].IsDone") != "true") return;
    game.WaitFor("ending/skip", 30);
    game.Click("ending/skip");
    game.Wait(0.5f);
    EXPECT_TRUE(player.HasEnded());
  });
}

TEST_F(Level908, ItsAnalyserMissesThePowerUntilBothFusesAreIn) {
  player.skips = true;
  // Closes whatever close-up is open, opens the analyser afresh and returns whether something is
  // said there. The strip must be gone before the click on T11, or words left from earlier would
  // count as an answer.
  const auto look = [this] {
    while (game.IsActive("frame/border/close")) {
      game.WaitFor("frame/border/close");
      game.Click("frame/border/close");
      game.Wait(1);
    }
    EXPECT_FALSE(game.IsActive("dialogue/strip"));
    game.WaitFor("T11");
    game.Click("T11");
    game.WaitFor("frame/border/close");
    game.Wait(0.5f);
    return game.IsActive("dialogue/strip");
  };
  const auto isDone = [this](int fuse) {
    return game.Read("AnimationManager.Animations[5].AnimationTypes[" + engine::ToText(fuse) + "].IsDone") == "true";
  };
  while (!isDone(0)) player.FollowHint();
  game.Wait(1.5f);
  EXPECT_TRUE(look());
  game.Click("frame/border/close");  // and with the close-up goes what was said about it
  game.Wait(1);
  EXPECT_FALSE(game.IsActive("dialogue/strip"));
  while (!isDone(1)) player.FollowHint();
  // The same look as after the first fuse, but now the analyser must be silent.
  game.Wait(1.5f);
  EXPECT_FALSE(look());
}

// The two slides are found before the fuses by whoever looks into the microscope first.
TEST_F(Level908, TheAnalyserSaysWhatItLacks) {
  const auto open = [this](const std::string& opener) {
    game.Wait(1);
    if (game.IsActive("frame/border/close")) game.Click("frame/border/close");
    game.Wait(1);
    game.WaitFor(opener);
    game.Click(opener);
    game.Wait(1);
  };
  // Drops the item and returns the key of the caption that comes up, or an empty text if there is
  // none.
  const auto answer = [this](const std::string& item, const engine::Vector2& place) {
    game.Drag(player.SlotOf(item), place);
    return game.IsActive("caption/strip") ? game.Read("caption/strip/text: LocalizeText.localizationKey") : "";
  };
  player.skips = true;
  while (!game.IsActive("rooms/room1")) player.FollowHint();
  open("T10");
  game.Click("envelope");
  game.Wait(1.5f);
  game.Click("i2.0");
  open("T11");
  game.Click("Z11/lid");
  game.Wait(1.5f);
  const engine::Vector2 well = game.Where("Z11/noPower/unfed");
  EXPECT_EQ(answer("hair under glass", well), "QM_L908_Dia_1");
  // The first caption must be gone, or it would be read again as the answer to the second drop.
  game.WaitUntil([this] { return !game.IsActive("caption/strip"); });
  // This drop is 100 off the well in y and must still get the same answer.
  EXPECT_EQ(answer("hair under glass", well - engine::Vector2(0, 100)), "QM_L908_Dia_1")
      << "its picture is on the well";
}

TEST_F(Level908, ItsFirstWordsComeAgainToWhoeverLeftDuringThem) {
  game.WaitFor("dialogue/strip/close");
  game.Reopen();
  game.WaitFor("dialogue/strip/close");
  game.Click("dialogue/strip/close");
  game.WaitUntil([this] { return game.IsActive("phone"); });
  game.Reopen();
  game.Wait(1);
  EXPECT_FALSE(game.IsActive("dialogue/strip"));
}
