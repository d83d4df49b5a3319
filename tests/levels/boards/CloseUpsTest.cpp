/*
 * Plays boards by clicks and drags and reads back what they show, together with the story, a
 * string that grows as a board is won. The longer tests disturb a board first, by needless moves,
 * by beginning again or by leaving half-way, and then solve it from its beginning, so that a
 * leftover of earlier rounds would come to light. The story has to stay empty until the last right
 * move and then end in "solved; ". Skipping must give the same story as solving.
 */
#include "engine/Numbers.h"
#include "tests/levels/BoardPlayer.h"

// Boards that lie in close-ups: solved, skipped, begun again, closed half-done, and solved while the close-up has only
// just opened.

namespace {

// Its keys, as they are written beside its sign.
void Type(BoardPlayer& game, const std::string& digits) {
  for (const char digit : digits) game.Click("keypad/" + std::string(1, digit));
}
std::string Shown(BoardPlayer& game) { return game.Read("keypad/digits: Text.text"); }

// Without a moment of waiting: as soon as a click reaches it.
void OpenAtOnce(BoardPlayer& game, const std::string& piece) {
  game.Player::Click("room/open");
  game.WaitFor(piece);
}

// Both machines share their objects' names and differ in scene, code and marker. The code must
// have four digits: a fifth empties the display, and parts of two and three digits are cut from
// it.
void TryKeypad(const std::string& scene, const std::string& code, const std::string& marker) {
  BoardPlayer game(scene);
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  Type(game, "12345");
  EXPECT_EQ(Shown(game), "") << "the fifth one empties it";
  game.Click("keypad/back");
  Type(game, "98");
  game.Click("keypad/back");
  EXPECT_EQ(Shown(game), "9");
  game.Click("keypad/enter");
  EXPECT_EQ(Shown(game), "") << "a wrong number";
  game.Picture("wrong");
  Type(game, code.substr(0, 2));
  game.Click("host/buttons/again");
  EXPECT_EQ(Shown(game), "");
  game.Wait(2);
  // Of 8276 these are 8, 2 and 7. Closing has to drop them: were they kept, the whole code typed
  // below would run past four digits and empty the display.
  Type(game, code.substr(0, 3));
  game.Picture("half");
  game.Click("frame/border/close");
  game.Wait(0.6f);
  OpenAtOnce(game, "keypad/enter");
  EXPECT_EQ(Shown(game), "");
  Type(game, code);
  EXPECT_EQ(game.Story(), "");
  game.Click("keypad/enter");
  // A key after the right number must do nothing, or this fifth digit would empty the display.
  game.Click("keypad/1");
  EXPECT_EQ(Shown(game), code);
  EXPECT_EQ(game.Story(), marker + "; ") << "whoever leaves now has won";
  game.Picture("solved");
  game.Wait(1);
  EXPECT_EQ(game.Story(), marker + "; solved; ");
  EXPECT_EQ(StoryOfSkipping(scene, "host/buttons/skip"), marker + "; solved; ");
}

// Presses each place until it shows the right picture.
void Turn(BoardPlayer& game, const std::string& place, std::initializer_list<int> presses) {
  // The first of several things with one name bears no index, so 0 gives "signs/window" and 2
  // gives "signs/window[2]". A 0 among the presses only holds the place of one that is right
  // already.
  int i = 0;
  for (const int times : presses) {
    game.Click(i ? place + "[" + engine::ToText(i) + "]" : place, times);
    ++i;
  }
}

}  // namespace

TEST(TicketMachine, SellsWhatHasANumber) { TryKeypad("keypad911", "8276", "AfterCS2"); }
TEST(CalculatingMachine, WantsTheNumberBesideThePostHorn) { TryKeypad("keypad914", "5675", "afterS4"); }

TEST(GateControl, OpensWhenItsWindowsShowTheFourSigns) {
  BoardPlayer game("signs");
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  game.Click("signs/window", 4);
  EXPECT_TRUE(game.IsActive("signs/window/hammer")) << "the first comes after the last";
  Turn(game, "signs/window", {2, 0, 3});
  game.Click("host/buttons/again");
  EXPECT_TRUE(game.IsActive("signs/window[2]/hammer"));
  game.Wait(2);
  Turn(game, "signs/window", {2, 0, 3});
  game.Picture("half");
  game.Click("frame/border/close");
  game.Wait(0.6f);
  OpenAtOnce(game, "signs/window[3]");
  EXPECT_TRUE(game.IsActive("signs/window[2]/hammer"));
  Turn(game, "signs/window", {2, 0, 3});
  EXPECT_EQ(game.Story(), "");
  Turn(game, "signs/window", {0, 0, 0, 2});
  EXPECT_TRUE(game.IsActive("signs/window[3]/ladder")) << "it has come to rest";
  game.Wait(1.2f);
  game.Picture("solved");
  game.Wait(4);
  EXPECT_EQ(game.Story(), "BG1_SolvingCompleted; solved; ");
  EXPECT_EQ(StoryOfSkipping("signs", "host/buttons/skip"), "BG1_SolvingCompleted; solved; ");
}

TEST(Hoist, WantsItsFlagsInOrder) {
  BoardPlayer game("flags");
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  // The places need 1, 3, 0 and 2 presses: the third is right from the beginning, the fourth is
  // left for later.
  Turn(game, "flags/place", {1, 3});
  game.Picture("half");
  game.Click("frame/border/close");
  game.Wait(0.6f);
  OpenAtOnce(game, "flags/place[3]");
  // Closing must have undone the first round, since these presses count from the beginning: on top
  // of the earlier ones they would make two and six.
  Turn(game, "flags/place", {1, 3});
  EXPECT_EQ(game.Story(), "");
  Turn(game, "flags/place", {0, 0, 0, 2});
  EXPECT_EQ(game.Story(), "Solving_1Completed; ");
  game.Wait(1.2f);
  game.Picture("solved");
  game.Wait(4);
  EXPECT_EQ(game.Story(), "Solving_1Completed; solved; ");
  EXPECT_EQ(StoryOfSkipping("flags", "host/buttons/skip"), "Solving_1Completed; solved; ");
}

TEST(ColourWheel, IsBlueWhereItsPhotographIsDark) {
  BoardPlayer game("colours");
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  const auto pane = [&](int i) { return game.Read("panes/" + engine::ToText(i) + ": Picture.picture"); };
  const std::string bare = pane(1);
  game.Click("blue-123");
  game.Click("yellow-24");
  game.Picture("half");
  game.Click("host/buttons/again");
  EXPECT_EQ(pane(1), bare);
  game.Wait(2);
  // What was blue before it was laid bare isn't blue any more.
  for (const char* knob : {"yellow-24", "blue-45", "yellow-56"}) game.Click(knob);
  // blue-123 is the one knob of the solution left out here, and without it pane 3 mustn't show its
  // blue picture.
  EXPECT_EQ(game.Read("panes/3: ColorPiece.Blue") == pane(3), false);
  game.Wait(1.2f);
  EXPECT_EQ(game.Story(), "");
  game.Click("frame/border/close");
  game.Wait(0.6f);
  OpenAtOnce(game, "blue-123");
  EXPECT_EQ(pane(4), bare);
  for (const char* knob : {"blue-123", "yellow-24", "blue-45", "yellow-56"}) {
    EXPECT_EQ(game.Story(), "");
    game.Click(knob);
  }
  game.Click("yellow-13");  // it has come to rest
  game.Wait(1.2f);
  game.Picture("solved");
  game.Wait(4);
  EXPECT_EQ(game.Story(), "BG3_SolvingCompleted; solved; ");
  EXPECT_EQ(StoryOfSkipping("colours", "host/buttons/skip"), "BG3_SolvingCompleted; solved; ");
}

TEST(BoatLift, OpensForTheLighthouseInTheTelescope) {
  BoardPlayer game("bands");
  // Rolls a band upwards by so many colours.
  const auto roll = [&](int band, float colours, float seconds = 0.5f) {
    // The bands lie 92 apart, each below the one before: band 3 is gripped at 480 - 276 = 204, and
    // rolling it by one colour drags it up to 296.
    const engine::Vector2 at{640, 480 - 92 * static_cast<float>(band)};
    game.Drag(at, at + engine::Vector2{0, 92 * colours}, seconds);
    game.Wait(1);
  };
  const auto isSeen = [&](int band, const std::string& colour) {
    const std::string name = "bands/band" + (band ? "[" + engine::ToText(band) + "]" : "");
    const engine::Vector2 middle{game.Where(name)};
    return (game.Where(name + "/colours/" + colour) - middle).Length() < 1;
  };
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  game.Drag(engine::Vector2{640, 480}, engine::Vector2{760, 484});
  EXPECT_EQ(game.Read("caption/strip/text: LocalizeText.localizationKey"), "QM_L919_Look_Band");
  game.WaitUntil([&] { return !game.IsActive("caption/strip"); });
  // 1.2 colours are a drag of 110.4, and the band settles back on the next colour, one away from
  // white.
  roll(0, 1.2f);
  EXPECT_FALSE(game.IsActive("caption/strip")) << "whoever rolls it knows how";
  EXPECT_TRUE(isSeen(0, "red")) << "it comes to rest on a colour";
  roll(0, -3);
  EXPECT_TRUE(isSeen(0, "white")) << "nothing comes before the first";
  roll(0, 2);
  roll(1, 4);
  game.Picture("half");
  game.Click("host/buttons/again");
  EXPECT_TRUE(isSeen(1, "white"));
  game.Wait(2);
  roll(0, 2);
  game.Click("frame/border/close");
  game.Wait(0.6f);
  OpenAtOnce(game, "bands/band");
  EXPECT_TRUE(isSeen(0, "white"));
  roll(0, 2);
  roll(1, 4);
  EXPECT_EQ(game.Story(), "") << "the third is right from the beginning";
  // The solution is 2, 4, 0 and 1 colours for bands 0 to 3, so this roll is the last.
  roll(3, 1);
  game.Picture("solved");
  game.Wait(0.5f);
  EXPECT_EQ(game.Story(), "solved; ");
  EXPECT_EQ(StoryOfSkipping("bands", "host/buttons/skip"), "solved; ");
}

TEST(StarTable, IsSolvedWhenNoLineCrossesAnother) {
  BoardPlayer game("stars");
  const auto star = [](int i) { return "ring/" + engine::ToText(i); };
  const auto place = [](int i) { return "places/Point" + (i ? "[" + engine::ToText(i) + "]" : ""); };
  const auto put = [&](int which, int where) { game.Drag(game.Where(star(which)), game.Where(place(where))); };
  game.Picture("begin");
  game.LookAt("host/buttons/how", "solvingHints/close");
  game.Click(star(1));
  EXPECT_EQ(game.Read("caption/strip/text: LocalizeText.localizationKey"), "QM_L919_Look_Star");
  put(1, 4);
  EXPECT_EQ(game.Where(star(1)), game.Where(place(2))) << "another star lies there";
  game.Drag(game.Where(star(1)), game.Where("stars/table"));
  EXPECT_EQ(game.Where(star(1)), game.Where(place(2))) << "no place lies there";
  put(1, 5);
  EXPECT_EQ(game.Where(star(1)), game.Where(place(5)));
  game.Picture("half");
  game.Click("host/buttons/again");
  EXPECT_EQ(game.Where(star(1)), game.Where(place(2)));
  game.Wait(2);
  put(1, 5);
  // Number 1 leaves the close-up while the star still hangs on the first pointer, which lets go
  // only afterwards. The star must be back at its place when the board opens again.
  game.Press(star(3));
  game.Move(game.Where("stars/table"));
  game.Press("away", 1);  // while a star is held
  game.Release(1);
  game.Release();
  game.Wait(0.6f);
  OpenAtOnce(game, star(1));
  game.Wait(0.3f);
  EXPECT_EQ(game.Where(star(1)), game.Where(place(2)));
  EXPECT_EQ(game.Where(star(3)), game.Where(place(1)));
  // The order counts, because a star can't be laid on another. Star 1 goes from place 2 to 5, star
  // 3 from place 1 to the freed 2, and star 4 to the freed 1, which solves the board.
  put(1, 5);
  put(3, 2);
  EXPECT_EQ(game.Story(), "");
  put(4, 1);
  EXPECT_EQ(game.Story(), "BG1SolvingComplete; ") << "whoever leaves now has won";
  game.Picture("solved");
  game.Wait(1.2f);
  EXPECT_EQ(game.Story(), "BG1SolvingComplete; solved; ");
  EXPECT_EQ(StoryOfSkipping("stars", "host/buttons/skip"), "BG1SolvingComplete; solved; ");
}

TEST(StarTable, CanHoldWallsForStarsAndCloudsForLines) {
  BoardPlayer game("cloudyStars");
  const engine::Vector2 home = game.Where("ring/1");
  game.Press("ring/1");
  // Moved in stretches, so that the star passes over the wall on its way to a free place; a
  // straight drag below reaches the same place.
  game.Move(home + engine::Vector2{0, 40});
  game.Move(game.Where("wall"));
  game.Move(game.Where("places/Point[5]"));
  game.Release();
  EXPECT_EQ(game.Where("ring/1"), home) << "it was thrown back on its way";
  game.Drag(home, game.Where("places/Point[5]"));
  EXPECT_EQ(game.Where("ring/1"), game.Where("places/Point[5]"));
  EXPECT_EQ(game.Read("lines/0: BoxDeduct_S3.isCrossed"), "true") << "it runs through the cloud";
  EXPECT_EQ(game.Read("lines/1: BoxDeduct_S3.isCrossed"), "false");
}
