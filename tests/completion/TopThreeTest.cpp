/*
 * Lets several accounts finish a level and then enters it with another to see the panel of the
 * fastest three. Times reported by one game are found by the next, so the order in which the games
 * run decides what each panel can show. The tests follow the panel from its first appearance to
 * the press that closes it. The last one builds the component by hand and drives it from the
 * account's board, including the stop and restart of time.
 */
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "engine/Text.h"
#include "engine/Time.h"
#include "level/hud/GetTopInLeaderBoard.h"
#include "platform/GameAccount.h"
#include "state/UtilityData.h"
#include "tests/PlayedGame.h"
#include "tests/Player.h"
#include "tests/levels/LevelPlayer.h"
#include "tests/state/PlayerState.h"

// Who comes into a level sees who was fastest there.

namespace {

using engine::Json;
using ZARN_QOX::GetTopInLeaderBoard;

void Play(Player& game, const std::string& account, const std::string& how) {
  // The account is chosen before the level starts, since the time is reported under it.
  game.options["account"] = account;
  game.Set("level", Json::Parse(how));
  game.Wait(0.2f);  // signed in by then
  game.Click("page/end");
}
std::string Row(Player& game, const std::string& row) {
  if (!game.IsActive(row + "/name")) return "";
  return game.Read(row + "/name: Text.text") + " " + game.Read(row + "/time: Text.text");
}

// Whoever taps on a pad may press and release within one frame.
const Surrounding tap("tap", [](const Json& at) {
  const engine::Vector2 place{static_cast<float>(at["x"].Whole()), static_cast<float>(at["y"].Whole())};
  engine::Pointer::Press(0, place);
  engine::Pointer::Release(0, place);
});

// GoogleTest allows one fixture class per suite, so the test with this fixture cannot share the
// name of the plain ones.
class TopThreeOfOlderChapters : public PlayerState {};

}  // namespace

TEST(TopThree, AreShownOnceWhenALevelBegins) {
  const struct {
    const char* name;
    int seconds;
  } others[] = {{"Maximiliane Oberwasserstein", 610}, {"สมชาย ทองดี", 3723}, {"Ada", 845}, {"Ole", 4000}};
  for (const auto& [name, seconds] : others) {
    Player other("played");
    Play(other, name, R"({"seconds": )" + engine::ToText(seconds) + "}");
    other.WaitUntil([&] { return other.IsActive("board/all/row"); });
    // The name is turned into a string first, as comparing two char pointers would compare
    // addresses. Past this line there are exactly two times on the board, so the early visitor
    // finds the third row empty.
    if (std::string(name) != "สมชาย ทองดี") continue;
    Player early("played");
    Play(early, "Ben", R"({"scene": "QM_901", "language": 4})");
    early.WaitUntil([&] { return early.IsActive("top-three/three"); });
    // 3723 seconds are 3600 + 120 + 3.
    EXPECT_EQ(Row(early, "three/row[1]"), "สมชาย ทองดี 01:02:03");
    EXPECT_EQ(Row(early, "three/row[2]"), "");
    LevelPlayer(early).Settle();
    early.Picture("two");
  }
  Player game("played");
  Play(game, "Ben", R"({"scene": "QM_901"})");
  game.WaitUntil([&] { return game.IsActive("top-three/three"); });
  // 845 seconds have come in between 610 and 3723 and push the latter to third place; the 4000
  // seconds are fourth and left out.
  EXPECT_EQ(Row(game, "three/row[1]"), "Ada 00:14:05");
  EXPECT_EQ(Row(game, "three/row[2]"), "สมชาย ทองดี 01:02:03");
  LevelPlayer(game).Settle();
  game.Picture("three");
  game.Click("top-three/three/close");
  EXPECT_FALSE(game.IsActive("top-three/three"));
  // The same account comes back after a restart, and the panel that it has seen must stay away.
  game.Reopen();
  Play(game, "Ben", R"({"scene": "QM_901"})");
  game.WaitUntil([&] { return game.IsActive("rooms"); });
  // The rooms are there already; two more seconds give a late panel the chance to show up and fail
  // the test.
  game.Wait(2);
  EXPECT_FALSE(game.IsActive("top-three/three"));
}

// They hang over a door. Talk and phone come first, and whoever closes these has seen nothing of them.
TEST(TopThree, GoWithTheNextPress) {
  Player other("played");
  // Without a time for this level there would be no panel to press on.
  Play(other, "Ada", R"({"number": 906, "seconds": 610})");
  other.WaitUntil([&] { return other.IsActive("board/all/row"); });
  // The first spot is a part of the door that the panel leaves free, the second lies under the
  // panel.
  const engine::Vector2 seenOfDoor{1090, 320}, coveredByPanel{1060, 470};
  const struct {
    const char* account;
    Player::Spot pressed;
    const char* opened;
  } presses[] = {{"Ben", seenOfDoor, "frame/border"}, {"Cleo", coveredByPanel, ""}, {"Dora", "hud/settings", "pause"}};
  // An account sees the panel once, so each round needs its own. A press beside the panel closes
  // it and still does its work, opening the door's frame or the pause page; a press on the panel
  // just closes it.
  for (const auto& [account, pressed, opened] : presses) {
    Player game("played");
    Play(game, account, R"({"scene": "QM_906", "number": 906})");
    game.WaitUntil([&] { return game.IsActive("top-three/three"); });
    LevelPlayer(game).Settle();
    EXPECT_TRUE(game.IsActive("top-three/three"));
    game.Click(pressed);
    game.Wait(0.5f);
    EXPECT_FALSE(game.IsActive("top-three/three"));
    // Both pages are looked at each time, so the empty name means that neither may have opened.
    for (const std::string page : {"frame/border", "pause"}) EXPECT_EQ(game.IsActive(page), page == opened) << account;
  }
  Player hasty("played");
  Play(hasty, "Emil", R"({"scene": "QM_906", "number": 906})");
  hasty.WaitUntil([&] { return hasty.IsActive("top-three/three"); });
  LevelPlayer(hasty).Settle();
  // The same spot of the door as above, but pressed and released with no frame in between: the
  // door has to open and the panel to go all the same.
  hasty.Set("tap", Json::Parse(R"({"x": 1090, "y": 320})"));
  hasty.Wait(0.5f);
  EXPECT_TRUE(hasty.IsActive("frame/border"));
  EXPECT_FALSE(hasty.IsActive("top-three/three"));
}

TEST(TopThree, StayAwayWhereNobodyWasYet) {
  Player game("played");
  Play(game, "Ben", R"({"scene": "QM_901"})");
  game.WaitUntil([&] { return game.IsActive("rooms"); });
  // Waits beyond the start of the level, as an absent panel proves nothing before it could have
  // come.
  game.Wait(2);
  EXPECT_FALSE(game.IsActive("top-three/three"));
}

// Older chapters ask the board of the player's account. What no scene of ours calls must work in theirs.
TEST_F(TopThreeOfOlderChapters, ComeFromTheBoardOfTheAccount) {
  player.CurrentLevel = 52;
  player.CurrentLevelCategory = ZARN_QOX::QM3;
  const std::string board = UTF::UtilityData::allLeaderBoard()[51];
  // 70000 milliseconds are what the label later shows as 00:01:10.
  platform::GameAccount::ReportScore(board, 70000);
  Wait(1);
  auto& three = Object::Make("three").Add<GetTopInLeaderBoard>();
  Object& panel = Object::Make("panel");
  // The panel starts hidden, so seeing it later means that the component opened it.
  panel.Activate(false);
  three.LeaderboardObjs = &panel;
  const auto label = [&panel] {
    Object& text = Object::Make("text", &panel);
    text.SetSize({300, 30});
    return Ref<engine::Text>(&text.Add<engine::Text>());
  };
  // One label of each kind is enough, because the board holds a single time.
  three.userNamesTexts.Add(label());
  three.scoreNamesTexts.Add(label());
  three.PlayerNameText = label();
  three.ScoreNameText = label();
  three.Loadtop3Player();
  Wait(1);
  EXPECT_TRUE(panel.IsSetActive());
  EXPECT_EQ(three.scoreNamesTexts[0]->Shown(), "00:01:10");
  // This way in takes seconds, so 75 gives 00:01:15, written over the entry at index 0.
  three.UpdateLeaderBoardIOS(0, "Cleo", 75);
  EXPECT_EQ(three.userNamesTexts[0]->Shown() + three.scoreNamesTexts[0]->Shown(), "Cleo00:01:15");

  // Hidden once more, to see that the slower way through the coroutine opens it as well.
  panel.Activate(false);
  three.Start(three.LoadTopLeaderboardScoreCor(board, 3));
  Wait(8);
  EXPECT_TRUE(panel.IsSetActive());
  EXPECT_EQ(three.ScoreNameText->Shown(), "00:01:10");
  Wait(2);
  // By now the panel has stopped the game's time.
  EXPECT_EQ(engine::Time::Scale(), 0);
  // The scale counts for the whole game. If the component vanished without setting it back to 1,
  // everything would stand still.
  three.Owner().Activate(false);
  EXPECT_EQ(engine::Time::Scale(), 1);
}
