/*
 * Starts the program at its main menu and plays level 901 as a player would, by clicks, drags and
 * waits. Some tests play it whole through PlayAll, with something done after each step; the others
 * write a record with GoOnIn and begin in the middle, to try one page or board. What they expect
 * is read from the objects on the screen, from component fields and from the saved player data.
 */
#include "engine/Numbers.h"
#include "state/GameData.h"
#include "tests/levels/House.h"
#include "tests/levels/LevelPlayer.h"
#include "tests/levels/Save901.h"
#include "tests/state/Saved.h"

// From the program's start through level 901 to its end.

namespace {

// parts is built from table, so table has to be declared first.
const std::string table = "drone/game/table/", parts = table + "stage1/parts/";

class Level901 : public testing::Test {
 protected:
  Player game{"NewMainMenu"};
  LevelPlayer player{game};
  House house{game};

  void Enter() {
    // Does nothing when the home page is not shown, so it can follow any reopening. Where home is
    // still on its way, wait for its button first, or this returns too early.
    if (!game.IsActive("Home")) return;
    game.WaitFor("Home/play");
    game.Click("Home/play");
    game.WaitUntil([this] { return !game.IsActive("Home"); });
    game.Wait(0.1f);
  }
  void PlayAll(const std::function<void()>& afterStep = {}) {
    game.Wait(0.1f);
    Enter();
    player.FollowHints(afterStep);
    // The level counts as finished when the button to the next one is there, not when the hints
    // end.
    game.WaitUntil([this] { return game.IsActive("page/next"); });
  }
  // Tests that leave after each step stop doing so once this is true.
  bool HasDroneLeft() { return game.Read("AnimationManager.Animations[9].AnimationTypes[0].IsDone") == "true"; }

  void ClickWhenThere(const std::string& object) {
    game.WaitFor(object);
    game.Click(object);
    // Leaves time for whatever the click opens or moves before the caller goes on.
    game.Wait(0.7f);
  }
  void OpenPuzzle() {
    game.WaitUntil([&] { return !player.SlotOf("kit").empty(); });
    // The kit's panel may still be open from an earlier visit; then its slot is not clicked again.
    if (!game.IsActive("panels/P0")) ClickWhenThere(player.SlotOf("kit"));
    ClickWhenThere("P0/open-drone");
  }

  // The intro and these steps are done.
  void GoOnIn(int room, std::initializer_list<QM_Common::JSONIntKeyListValue> steps, const std::string& markers = "") {
    game.Wait(0.1f);
    game.Quit();
    // Written after the game has quit and before it runs on, so that it starts from this record. A
    // step list such as {4, {0, 1}} names steps 0 and 1 under key 4.
    Save901(game.DataFolder(), room, steps, "FirstCutsceneplayed," + markers);
    game.Wait(0.1f);
    Enter();
    game.Wait(1);
  }
};

}  // namespace

TEST_F(Level901, CanBePlayedToItsEnd) {
  int step = 0;
  PlayAll([&] {
    game.Wait(1.5f);
    if (HasDroneLeft()) game.WaitUntil([this] { return game.IsActive("phone/case/task/tick"); });
    // Adding 100 and cutting the first digit pads the name to two places: step 7 gives 107 and so
    // "07". From step 100 on, names would repeat.
    game.Picture(engine::ToText(100 + step++).substr(1));
  });
}

// Whoever drags the key onto the kit in the bar reads that the kit can be opened.
TEST_F(Level901, TwoThingsAreNotPutTogetherInTheBar) {
  game.Wait(0.1f);
  Enter();
  while (player.SlotOf("key").empty()) player.FollowHint();
  game.Wait(1.5f);
  const std::string caption = "caption/strip/text: LocalizeText.localizationKey";
  // The order matters: the thing that is dragged comes first. The kit on the key gives the item's
  // own caption, the key on the kit the one about opening it.
  game.Drag(player.SlotOf("kit"), player.SlotOf("key"));
  EXPECT_EQ(game.Read(caption), "QM_L901_Item_5") << "a key has no panel";
  game.Wait(1);
  game.Drag(player.SlotOf("key"), player.SlotOf("kit"));
  EXPECT_EQ(game.Read(caption), "QM_Drop_Closer");
  game.Picture("caption");
}

TEST_F(Level901, LosesNothingToWhoeverSkipsEachBoard) {
  player.skips = true;
  PlayAll();
}

TEST_F(Level901, GoesOnWhereThePlayerLeft) {
  PlayAll([this] {
    if (HasDroneLeft()) return;
    // Long enough for a step's clip to end, unlike in the next test, which reopens at once.
    game.Wait(7);
    game.Reopen();
    Enter();
  });
}

TEST_F(Level901, LosesNothingWhenItIsLeftInTheMiddleOfAClip) {
  PlayAll([this] {
    game.Reopen();
    Enter();
  });
}

TEST_F(Level901, GoesOnAfterItsHomeButton) {
  PlayAll([this] {
    if (HasDroneLeft()) return;
    ClickWhenThere("hud/settings");
    game.Click("pause/frame/home");
    // Enter would return at once if home were not shown yet.
    game.WaitFor("Home/play");
    Enter();
  });
}

TEST_F(Level901, ItsFirstRoomAnswersWhateverIsPressed) {
  GoOnIn(0, {});
  for (const char* thing : {"curtain", "portrait", "framed", "lamp", "smallCamera", "plant", "tripod", "drying",
                            "mountains", "switch", "coats", "umbrellas", "rug", "doormat"}) {
    // The last caption must be gone first, or the wait after the click would be content with the
    // old one and prove nothing.
    game.WaitUntil([&] { return !game.IsActive("caption/strip"); });
    game.Click(std::string("room0/") + thing);
    game.WaitUntil([&] { return game.IsActive("caption/strip"); });
  }
}

TEST_F(Level901, ShowsTheKeyInTheRoomUntilItIsTaken) {
  GoOnIn(0, {{0, {0}}});
  EXPECT_TRUE(game.IsActive("sideboard-done/key"));
  ClickWhenThere("T0");
  ClickWhenThere("Z0/i0");
  EXPECT_FALSE(game.IsActive("sideboard-done/key"));
  // Once more from the record, since the key must stay away after a new start as well.
  game.Reopen();
  Enter();
  EXPECT_FALSE(game.IsActive("sideboard-done/key"));
}

// The pages of the level

TEST_F(Level901, BeginsAgainFromItsSettings) {
  GoOnIn(1, {});
  ClickWhenThere("hud/settings");
  game.Click("pause/frame/reset");
  game.Click("sure/question/yes");
  game.Click("pause/frame/skip");  // it would be paid for nothing
  EXPECT_FALSE(game.IsActive("hub-level/skip"));
  game.WaitUntil([this] { return game.IsActive("cutscenes/intro"); });
}

TEST_F(Level901, KeepsItsSettingsThroughANewBeginningAndANewStart) {
  GoOnIn(1, {});
  // Opens the settings and leaves them open, so the click on home after the first call needs no
  // opening of its own.
  const auto music = [this] {
    ClickWhenThere("hud/settings");
    return game.Read("pause/frame/music: Slider.value");
  };
  ClickWhenThere("hud/settings");
  // A click lands in the middle of the slider, which sets it to the 0.5 expected below, after the
  // new beginning and after the new start.
  game.Click("pause/frame/music");  // its middle
  game.Click("pause/frame/reset");
  game.Click("sure/question/yes");
  game.WaitUntil([this] { return game.IsActive("cutscenes/intro"); });
  player.FollowHint();
  EXPECT_EQ(music(), "0.5");
  game.Click("pause/frame/home");
  game.WaitFor("Home/play");
  game.Reopen();
  game.WaitFor("Home/play");
  Enter();
  game.WaitFor("hud/settings");
  EXPECT_FALSE(game.IsActive("cutscenes/intro")) << "it goes on where it was left";
  EXPECT_EQ(music(), "0.5");
}

TEST_F(Level901, OpensAgainWhenItIsRepaired) {
  GoOnIn(1, {});
  game.Wait(30);
  ClickWhenThere("hud/settings");
  game.Click("pause/frame/reload");
  game.WaitUntil([this] { return !game.IsActive("pause"); });
  game.WaitFor("hud/settings");
  // The times are compared as text, which works because each part has two digits: "00:00:31" comes
  // after "00:00:30".
  EXPECT_GE(game.Read("status/time/text: Text.text"), "00:00:30") << "as long as was played";
  ClickWhenThere("hud/settings");
  EXPECT_TRUE(game.IsActive("pause"));
}

// They want to close what they see, not the game.
TEST_F(Level901, EscapeDoesNothingWhileSomethingMoves) {
  GoOnIn(0, {{0, {0}}});
  game.WaitFor("T0");
  game.Click("T0");
  // The first press of back has to fall into the movement, so it waits for the blocker. The second
  // comes when all is still and closes the close-up.
  game.WaitUntil([this] { return game.IsActive("screenBlocker"); });
  game.PressBack();
  game.Wait(1);
  EXPECT_FALSE(game.IsActive("hub-leave"));
  game.PressBack();
  game.WaitUntil([this] { return !game.IsActive("frame/border"); });
}

TEST_F(Level901, ItsClockRestsWhileThePlayerIsAskedWhetherToLeave) {
  // Just enough for one skip, which costs 5.
  ChangePlayer(game, [](ZARN_QOX::GameData& player) { player.SkipCount = 5; });
  GoOnIn(1, {});
  game.PressBack();
  game.WaitFor("quitLevel/no");
  // If the clock ran on behind the question, these 100 seconds would push the time past the minute
  // allowed below; the 10 seconds after it must count.
  game.Wait(100);
  game.Click("quitLevel/no");
  game.Wait(10);
  ClickWhenThere("hud/settings");
  ClickWhenThere("pause/frame/skip");
  game.Click("hub-level/skip/yes");
  game.WaitUntil([this] { return game.IsActive("page/next") && game.Read("page/time: Text.text") != ""; });
  EXPECT_GE(game.Read("page/time: Text.text"), "00:00:10");
  EXPECT_LT(game.Read("page/time: Text.text"), "00:01:00");
}

TEST_F(Level901, ItsLevelsButtonLeadsToThePath) {
  GoOnIn(1, {});
  ClickWhenThere("hud/settings");
  game.Click("pause/frame/levels");
  game.WaitFor("levels/path/way/level");
  EXPECT_TRUE(game.IsActive("levels/path/way/level/ring"));
  game.Click("levels/home");
  game.WaitFor("Home/play");
  // The path of levels was opened from home, but a new start shows home itself.
  game.Reopen();
  game.WaitFor("Home/play");
  EXPECT_FALSE(game.IsActive("levels"));
}

TEST_F(Level901, ItsStoreAndItsSkipUseThePlayersOwnPurse) {
  game.Wait(0.1f);
  game.Quit();
  // Hides the fixture's player: this is the saved record, read and written while the game is quit.
  auto player = Saved<ZARN_QOX::GameData>(game, "GameData.json");
  const int coins = player.GoldCoinCount;
  player.SkipCount = 7;
  Save(game, "GameData.json", player);
  GoOnIn(1, {});
  ClickWhenThere("hud/settings");
  game.Picture("pause");
  ClickWhenThere("pause/frame/store");
  game.Picture("store");
  game.Click("shop/tabs/earn");
  game.Click("shop/earned/ask");
  game.Wait(0.5f);
  game.Picture("friends to ask");
  game.Click("gifting/ask/close");
  game.Picture("ways to friends");
  ClickWhenThere("shop/close");
  ClickWhenThere("hud/settings");
  game.Click("pause/frame/skip");
  game.Wait(0.3f);
  game.Picture("question");
  game.Click("hub-level/skip/yes");
  game.WaitFor("page/next");
  // Score and stars are joined, so "00" means a 0 in both: a skipped level earns nothing.
  EXPECT_EQ(game.Read("page/score: Text.text") + game.Read("page/stars/number: Text.text"), "00");
  EXPECT_FALSE(game.IsActive("claim/panel"));
  game.Quit();
  player = Saved<ZARN_QOX::GameData>(game, "GameData.json");
  // The skip is paid from the player's own record, and the coins stay as they were.
  EXPECT_EQ(player.SkipCount, 7 - 5);
  EXPECT_EQ(player.GoldCoinCount, coins);
}

TEST_F(Level901, ThrowsNothingAwayWithoutANetworkAndSellsWhatIsMissing) {
  // One less than a skip costs, so that saying yes leads to the offer of the store.
  ChangePlayer(game, [](ZARN_QOX::GameData& player) { player.SkipCount = 4; });
  GoOnIn(1, {});
  game.SetOnline(false);
  ClickWhenThere("hud/settings");
  ClickWhenThere("pause/frame/reload");
  game.Picture("offline");
  game.Click("pause/offline/paper/ok");
  game.Click("pause/frame/support");
  game.Wait(0.5f);
  game.Picture("players");
  game.Click("hub-level/community/cross");
  game.Click("pause/frame/skip");
  game.Click("hub-level/skip/yes");
  game.Click("hub-level/refill/store");
  game.WaitFor("shop/close");
  game.Picture("skips are missing");
  // The field holds the name of an object, and that object is then asked whether it is shown.
  EXPECT_TRUE(game.IsActive(game.Read("metaPages/shop: StorePage.StateObjects[3]")));
  ClickWhenThere("shop/close");
  EXPECT_TRUE(game.IsActive("level"));
}

// The arrows of the lift

TEST_F(Level901, AWrongArrowPutsOutAllLights) {
  GoOnIn(1, {{4, {0, 1}}}, "LiftClueViewed");
  ClickWhenThere("rooms/room1/T10");
  const std::string arrows = "arrowPanel/arrows/";
  // The right row is down, up, down, down, up. Two right arrows light two lamps; the third here is
  // wrong and puts them all out.
  house.PressArrows({"down", "up"});
  EXPECT_TRUE(game.IsActive(arrows + "glow[1]"));
  house.PressArrows({"up"});
  EXPECT_FALSE(game.IsActive(arrows + "glow"));
  house.PressArrows({"down"});
  // The button for beginning again clears a right arrow just like a wrong one would.
  game.Click(arrows + "host/buttons/again");
  EXPECT_FALSE(game.IsActive(arrows + "glow"));
  // Four right arrows are not enough; the panel opens with the fifth.
  house.PressArrows({"down", "up", "down", "down"});
  EXPECT_FALSE(game.IsActive("Z10/liftPanel"));
  house.PressArrows({"up"});
  EXPECT_TRUE(game.IsActive("Z10/liftPanel"));
  EXPECT_EQ(game.Read("level/music: SoundSource.volume"), "0.5") << "the close-up is still open";
}

TEST_F(Level901, NothingPointsAtTheHeapWhenItIsGone) {
  GoOnIn(1, {{4, {0, 1}}, {7, {0}}}, "LiftClueViewed,BG2baseNumberSolvingClueViewed,Bg2basenumbersolvingCompleted");
  ClickWhenThere("rooms/room1/T11");
  // The hint is asked for before the search, so that a ring is there which has to vanish with the
  // heap.
  ClickWhenThere("hintButton/press");
  EXPECT_TRUE(game.IsActive("pointers/ring"));
  ClickWhenThere("Z11/open-heap");
  ClickWhenThere("heap/canvas/skip");
  ClickWhenThere("heap/canvas/complete/collect");
  EXPECT_FALSE(game.IsActive("pointers/ring"));
  EXPECT_EQ(game.Read("status/progress/text: Text.text"), "25%") << "as for whoever finds everything";
}

TEST_F(Level901, CountsASkippedSearchOnceForWhoeverLeavesBeforeCollecting) {
  GoOnIn(1, {{4, {0, 1}}, {7, {0}}}, "LiftClueViewed,BG2baseNumberSolvingClueViewed,Bg2basenumbersolvingCompleted");
  ClickWhenThere("rooms/room1/T11");
  ClickWhenThere("Z11/open-heap");
  ClickWhenThere("heap/canvas/skip");
  // The battery was not collected before leaving, yet it must be in the bar on both visits. The
  // progress stays at 25%, so the second start adds nothing.
  for (int visit = 0; visit < 2; ++visit) {
    game.Reopen();
    Enter();
    game.WaitUntil([&] { return !player.SlotOf("battery").empty(); });
    EXPECT_EQ(game.Read("status/progress/text: Text.text"), "25%");
  }
}

// The drone kit

TEST_F(Level901, APieceGlidesBackFromAWrongPlace) {
  GoOnIn(1, {{8, {0}}});
  OpenPuzzle();
  const engine::Vector2 home = game.Where(parts + "wing1"), other = game.Where(parts + "wing2");
  game.Drag(parts + "wing1", parts + "place2");
  // Half a second is less than the glide takes, so the second piece is dropped while the first is
  // still on its way.
  game.Wait(0.5f);
  game.Drag(parts + "wing2", parts + "place1");  // meanwhile
  // Still away from its place, which shows that the glide takes time and the check after the wait
  // means something.
  EXPECT_NE(game.Where(parts + "wing2"), other);
  game.Wait(1.2f);
  EXPECT_EQ(game.Where(parts + "wing1"), home);
  EXPECT_EQ(game.Where(parts + "wing2"), other);
  // Both pieces can still be used after gliding back.
  house.BuildDrone();
}

TEST_F(Level901, TheDroneBeginsAnewWhenItIsLeftOrReset) {
  GoOnIn(1, {{8, {0}}});
  OpenPuzzle();
  // Beginning again keeps the board open, while closing it leaves the puzzle, which is then opened
  // anew below.
  for (const char* leave : {"drone/canvas/again", "drone/canvas/close"}) {
    const engine::Vector2 home = game.Where(parts + "wing1");
    for (const char* number : {"1", "2", "3", "4"}) house.Put("stage1/parts/wing", "stage1/parts/place", number);
    house.Put("stage2/parts/plug", "stage2/parts/place", "");
    game.Wait(0.5f);
    game.Click(leave);  // while it folds
    game.Wait(2);
    if (!game.IsActive("drone/canvas")) OpenPuzzle();
    EXPECT_EQ(game.Where(parts + "wing1"), home);
    // Stage 3 must be hidden again, though stages 1 and 2 were complete when the board was left.
    EXPECT_FALSE(game.IsActive(table + "stage3"));
  }
  house.PlacePieces();
  game.Wait(0.5f);
  // With the last piece in place, closing no longer throws the work away: the drone comes and the
  // kit goes.
  game.Click("drone/canvas/close");  // it is won already
  game.WaitUntil([this] { return !player.SlotOf("drone").empty(); });
  EXPECT_TRUE(player.SlotOf("kit").empty());
}

TEST_F(Level901, ASkipOfTheWonDroneGivesNoSecond) {
  GoOnIn(1, {{8, {0}}});
  OpenPuzzle();
  // BuildDrone would wait until the canvas is gone, and the skip has to be pressed while it is
  // still there.
  house.PlacePieces();
  game.Click("drone/canvas/skip");
  // Time for both the win and the skip to run out, before looking at what the bar holds.
  game.Wait(8);
  EXPECT_FALSE(player.SlotOf("drone").empty());
  EXPECT_TRUE(player.SlotOf("kit").empty());
  EXPECT_FALSE(game.IsActive("drone/canvas"));
}
