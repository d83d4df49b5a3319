/*
 * Checks what help costs by driving QMGameManager and QMDataManager through the same clicks and
 * answers that a player gives. Enter builds the two on top of the fixture's manager, SetCoins sets
 * a balance and tells the listeners, and handlers added to the game's events note what was
 * granted. Raising an event on manager stands for the yes to a question or for the reward of an
 * advert. Heard empties the witness's record, so a check sees what came after the previous one,
 * and the order of the checks matters.
 */
#include "engine/Numbers.h"
#include "engine/Sound.h"
#include "level/hints/WalkthroughLink.h"
#include "level/hud/QMDataManager.h"
#include "level/hud/QMGameManager.h"
#include "state/BaseQMCommonClass.h"
#include "state/EncryptedFile.h"
#include "tests/Arrivals.h"
#include "tests/Errors.h"
#include "tests/level/GameAround.h"
#include "tests/state/PlayerState.h"

// What help in a level costs, and what the game around the level hears of it.

using namespace ZARN_QOX;
using QM_Common::QMGameManager;
using enum DeductGoldCoinCountID;

namespace {

class Pay : public PlayerState {
 protected:
  // The player enters a level.
  QMGameManager& Enter(int levels = 20) {
    // The object is inactive while its components are added, so QMDataManager is already set when
    // the object is activated. The number of levels is set before SetCurrentLevel, and the test of
    // free help counts on the default of 20 when it goes to level 21 to be past the end.
    Object& object = Object::Make("game manager");
    object.Activate(false);
    auto& data = object.Add<QM_Common::QMDataManager>();
    auto& made = object.Add<QMGameManager>();
    made.QMDataManager = &data;
    object.Activate(true);
    data.BaseDataManager = &manager;
    made.InitiateGameManager();
    data.QMGameData.numTotalLevels = levels;
    data.SetQMGameData();
    made.SetCurrentLevel(1);
    engine::Loop::Frame(0.1);
    return made;
  }
  // Changing the player's record isn't enough: OnUIUpdate tells the listeners, and the level's
  // data manager reports a balance of its own, which the tests compare with the manager's.
  void SetCoins(int count) {
    player.GoldCoinCount = count;
    manager.OnUIUpdate.Raise();
  }
  // Returns the record and leaves it empty in one step, so a second call with nothing in between
  // gives "".
  std::string Heard() { return std::exchange(witness.heard, ""); }

  GameAround& witness = Object::Make("game").Add<GameAround>();
};

}  // namespace

TEST_F(Pay, PricesGrowWithTheLevelsThatThePlayerHasCompleted) {
  const QM_Common::QMDataManager& data = *Enter().QMDataManager;
  struct Row {
    DeductGoldCoinCountID id;
    int upTo4, upTo9, more;
  };
  // A price has three steps: 0 to 4 completed levels, 5 to 9, and 10 or more. PUZZLE_SKIP costs 10
  // after 4 levels, 20 after 5 and 40 after 10.
  const Row rows[] = {{LEVEL_HINT, 5, 5, 5},     {PUZZLE_HINT, 5, 5, 10},   {PUZZLE_SKIP, 10, 20, 40},
                      {SOLVING_SKIP, 5, 10, 20}, {LEVEL_VIDEO, 10, 20, 40}, {HIDDEN_GAME_SKIP, 10, 10, 10},
                      {LEVEL_SKIP, 0, 0, 0},     {SOLVING_HINT, 0, 0, 0}};
  for (int completed = 0; completed <= 10; ++completed) {
    // The first pass leaves the map as it is. Every later pass fills one more entry, so in pass n
    // the first n entries hold 3 and the others are untouched.
    if (completed) map.QM46LevelCompleted[completed - 1] = 3;
    for (const Row& row : rows)
      EXPECT_EQ(data.GoldCoinPrice(row.id), completed <= 4   ? row.upTo4
                                            : completed <= 9 ? row.upTo9
                                                             : row.more)
          << engine::TypeOf<DeductGoldCoinCountID>().NameOf(static_cast<int>(row.id)) << " after " << completed;
  }
}

TEST_F(Pay, MovesAreBoughtWithFiveCoinsAndNotWithFour) {
  QMGameManager& game = Enter();
  std::string granted;
  game.OnPuzzleOutOfMovesUseHint.Add(&game, [&](int id) { granted += engine::ToText(id); });
  // Both balances are below the price of 5. A refusal must open the coin tab with its message,
  // leave the balance as it was and grant nothing.
  for (const int coins : {0, 4}) {
    SetCoins(coins);
    game.OnClickPuzzleOutOfMovesUseHint(2);
    EXPECT_EQ(Heard(), "tab:Coin NOT_ENOUGH_GOLD_COINS ");
    EXPECT_EQ(manager.GetGoldCoinCount(), coins);
  }
  EXPECT_EQ(granted, "");
  SetCoins(5);
  game.OnClickPuzzleOutOfMovesUseHint(2);
  EXPECT_EQ(granted, "2");
  EXPECT_EQ(Heard(), "");
  EXPECT_EQ(manager.GetGoldCoinCount(), 0);
  EXPECT_EQ(game.QMDataManager->GetGoldCoinCount(), 0);
}

TEST_F(Pay, AFullPurseStaysFull) {
  QM_Common::QMDataManager& data = *Enter().QMDataManager;
  // This is 7 below the largest 32-bit int, 2'147'483'647, so 50 more would overflow. The count is
  // expected to stay exactly as it is, not to be raised to the limit.
  data.QMGameData.GoldCoinCount = 2'147'483'640;
  data.AddGoldCoinCount(50, 0);
  EXPECT_EQ(data.GetGoldCoinCount(), 2'147'483'640);
}

TEST_F(Pay, HintsAskOnceForAllAndAreRefusedWithoutMoney) {
  QMGameManager& game = Enter();
  int shown = 0;
  game.OnLevelHint.Add(&game, [&] { ++shown; });
  SetCoins(3);
  game.OnClickHintButton();
  EXPECT_EQ(Heard(), "LEVEL_HINT ");
  // The question comes before the balance is looked at: 3 coins are enough to be asked, and the
  // refusal follows the yes.
  manager.OnHint.Raise();  // yes
  EXPECT_EQ(Heard(), "tab:Coin NOT_ENOUGH_GOLD_COINS ");
  SetCoins(12);
  // From here on the click itself pays, without a question: 12 - 5 leaves 7. The witness counts 5
  // coins because the refused hint added nothing.
  manager.OnToggleNeedHint.Raise(false);
  game.OnClickHintButton();
  EXPECT_EQ(Heard(), "");
  EXPECT_EQ(shown, 1);
  EXPECT_EQ(manager.GetGoldCoinCount(), 7);
  EXPECT_EQ(witness.coins, 5);
}

TEST_F(Pay, HelpOfAHostIsFreeAndMarkedAtItsFirstUse) {
  QMGameManager& game = Enter();
  SetCoins(0);
  game.SetCurrentLevel(2);
  std::string granted;
  game.OnPuzzleSkip.Add(&game, [&](int id) {
    // Reading the file inside the handler shows what is on disk at the moment of the grant. Level
    // 2 has its marks at index 1, and host 3 is the third of the ten digits.
    QM_Common::QMGameData saved;
    EncryptedFile::Load("QM46/QM46_GameData.json", saved);
    granted += engine::ToText(id) + ":" + saved.PuzzleSkip[1] + " ";
  });
  game.OnPuzzleVideo.Add(&game, [&](int id) { granted += "video" + engine::ToText(id) + " "; });
  game.OnClickPuzzleSkip(3);
  game.OnClickPuzzleSkip(3);
  EXPECT_EQ(granted, "3:0010000000 3:0010000000 ") << "the mark is on disk before the skip";
  granted = "";
  // A video differs from a skip at its second use: the first click marks host 1 and is granted at
  // once, the next one finds the mark and has to ask.
  game.OnClickPuzzleVideo(1);
  EXPECT_EQ(granted, "video1 ");
  game.OnClickPuzzleVideo(1);
  EXPECT_EQ(granted, "video1 ") << "asks first";
  EXPECT_EQ(Heard(), "PUZZLE_VIDEO_PAID ");
  manager.ShowPuzzleVideo.Raise();  // yes
  EXPECT_EQ(granted, "video1 video1 ");

  // Hosts and levels that have no mark are granted all the same.
  granted = "";
  // The marks have ten digits, for hosts 1 to 10, so 0, 11 and -1 have none, nor has level 21 of
  // 20. These clicks must neither ask nor index past the marks.
  for (const int id : {0, 11, -1}) game.OnClickPuzzleVideo(id);
  game.SetCurrentLevel(21);
  game.OnClickPuzzleVideo(1);
  EXPECT_EQ(granted, "video0 video11 video-1 video1 ");
}

TEST_F(Pay, ALevelIsSkippedForFiveSkips) {
  QMGameManager& game = Enter();
  int skipped = 0;
  Arrivals files{""};
  game.OnLevelSkip.Add(&game, [&] {
    ++skipped;
    EXPECT_EQ(files.Take(), "") << "a killed game has taken nothing for nothing";
  });
  // The record covers both rounds. With 4 skips the yes ends in the refusal, with 5 it ends in the
  // grant and leaves 0. The file is written in the frame after the grant, not before it.
  for (const int skips : {4, 5}) {
    player.SkipCount = skips;
    manager.OnUIUpdate.Raise();
    game.OnClickLevelSkip();
    manager.ShowLevelSkip.Raise();  // yes
  }
  EXPECT_EQ(Heard(), "CONFIRMATION_PANEL_LEVEL_SKIP tab:Skip NOT_ENOUGH_COINS CONFIRMATION_PANEL_LEVEL_SKIP ");
  EXPECT_EQ(skipped, 1);
  EXPECT_EQ(manager.GetSkipCount(), 0);
  engine::Loop::Frame(0.1);
  EXPECT_EQ(files.Take(), "GameData.json ");
}

TEST_F(Pay, AFreePackGrantsEverythingWithoutQuestionPriceOrMark) {
  QMGameManager& game = Enter();
  player.IsFreeForNow = true;
  SetCoins(0);
  std::string granted;
  // The handler takes any arguments, so it fits events with and without an id. It keeps its word
  // by value and the shared text by reference, which puts the grants in their order.
  const auto note = [&](const char* what) { return [&granted, what](auto...) { granted += what; }; };
  game.OnLevelHint.Add(&game, note("hint "));
  game.OnPuzzleSkip.Add(&game, note("skip "));
  game.OnMiniGameOutOfMovesUseHint.Add(&game, note("moves "));
  game.OnPuzzleChallengeAccept.Add(&game, note("race "));
  game.OnLevelSkip.Add(&game, note("end "));
  game.OnClickHintButton();
  game.OnClickPuzzleSkip(1);
  game.OnClickMiniGameOutOfMovesUseHint(1);
  game.OnClickPuzzleChallengeAccept(1);
  game.OnClickLevelSkip();
  EXPECT_EQ(granted, "hint skip moves race end ");
  EXPECT_EQ(Heard(), "");
  // The hint is noted with 5, the puzzle skip with 10 and the moves with 5. The race and the level
  // skip add nothing to this sum.
  EXPECT_EQ(witness.coins, 5 + 10 + 5) << "they are noted all the same";
  EXPECT_EQ(game.QMDataManager->QMGameData.PuzzleSkip[0], "0000000000");
}

TEST_F(Pay, HintsPayForHintsAndMovesWhereCoinsDoNot) {
  // The switch is static and outlives the test, so the last line sets it back for the tests that
  // follow. EXPECT, unlike ASSERT, lets a failed test run on to that line.
  QM_Common::BaseQMCommonClass::UseOnlyCoins = false;
  QMGameManager& game = Enter();
  int shown = 0, moves = 0;
  game.OnLevelHint.Add(&game, [&] { ++shown; });
  game.OnPuzzleOutOfMovesUseHint.Add(&game, [&](int) { ++moves; });
  const auto setHints = [&](int count) {
    player.HintCount = count;
    manager.OnUIUpdate.Raise();
  };
  setHints(0);
  game.OnClickHintButton();
  EXPECT_EQ(Heard(), "tab:Hint NOT_ENOUGH_COINS ");
  // Six hints are just enough for one level hint at 1 and one lot of moves at 5. The second click
  // on the moves then finds 0 and is refused, so moves stays at 1.
  setHints(6);
  game.OnClickHintButton();
  EXPECT_EQ(Heard(), "CONFIRMATION_PANEL_HINT ");
  manager.OnHint.Raise();  // yes
  EXPECT_EQ(Heard(), "hint ");
  EXPECT_EQ(manager.GetHintCount(), 5);
  for (int i = 0; i < 2; ++i) game.OnClickPuzzleOutOfMovesUseHint(1);
  EXPECT_EQ(Heard(), "hint tab:Hint NOT_ENOUGH_COINS ");
  EXPECT_EQ(manager.GetHintCount(), 0);
  EXPECT_EQ(shown, 1);
  EXPECT_EQ(moves, 1);
  QM_Common::BaseQMCommonClass::UseOnlyCoins = true;
}

TEST_F(Pay, MovesForAnAdvertComeWithItsReward) {
  QMGameManager& game = Enter();
  std::string granted;
  game.OnPuzzleOutOfMovesWatchAds.Add(&game, [&](int id) { granted += "puzzle" + engine::ToText(id) + " "; });
  game.OnMiniGameOutOfMovesWatchAds.Add(&game, [&](int id) { granted += "game" + engine::ToText(id) + " "; });
  game.OnClickPuzzleOutOfMovesWatchAds(2);
  game.OnClickMiniGameOutOfMovesWatchAds(3);
  EXPECT_EQ(Heard(), "advert 10 advert 11 ");
  EXPECT_EQ(granted, "");
  // The rewards arrive in the opposite order to the clicks, which shows that the puzzle's id and
  // the small game's id are remembered apart.
  manager.OnMiniGameOutOfMovesWatchAds.Raise();
  manager.OnPuzzleOutOfMovesWatchAds.Raise();
  EXPECT_EQ(granted, "game3 puzzle2 ");
}

TEST_F(Pay, ALevelThatWasLeftHearsNothingMore) {
  // The second visit would hear "store " twice if the first game were still subscribed. The
  // handler also refers to this pass's stops, so the game has to be gone before the pass ends.
  for (int visit = 0; visit < 2; ++visit) {
    QMGameManager& game = Enter();
    int stops = 0;
    game.OnPuzzleStop.Add(&game, [&] { ++stops; });
    manager.OpenStorePage.Raise();
    EXPECT_EQ(Heard(), "store ") << "visit " << visit;
    EXPECT_EQ(stops, 1);
    game.Owner().Destroy();
    engine::Loop::Frame(0.1);
  }
  manager.OpenStorePage.Raise();
  EXPECT_EQ(Heard(), "");
  manager.OnUIUpdate.Raise();
}

TEST_F(Pay, ADamagedRecordOfTheChapterIsKeptBesideAndCostsNoCoins) {
  // The coins are set before Enter, and the error is announced before the record is read. The
  // unreadable text must survive under the new name while the balance comes from the player's own
  // record.
  SetCoins(77);
  engine::Files::MakeFolder("QM46");
  engine::Files::Write("QM46/QM46_GameData.json", "no record");
  ExpectError("Failed To Load Level Data ERROR");
  QMGameManager& game = Enter();
  EXPECT_EQ(engine::Files::Read("QM46/QM46_GameData.json.unreadable"), "no record");
  EXPECT_EQ(game.QMDataManager->GetGoldCoinCount(), 77);
  EXPECT_EQ(game.QMDataManager->GetCurrentLevel(), 1);
}

TEST_F(Pay, ALevelThatRunsAloneSoundsAsItDidBefore) {
  engine::Mixer& mixer = *engine::Mixer::Named("Audio Mixer/Base Audio Mixer");
  Object& first = Object::Make("first");
  first.Add<QM_Common::QMDataManager>().SetMusicAudioVolume(0.5f);
  first.Destroy();
  // Back to 0 decibels, so that the level can come only from the second data manager. Half the
  // volume is 20 * log10(0.5), about -6.02 decibels.
  mixer.SetDecibels("Music", 0);
  Object::Make("second").Add<QM_Common::QMDataManager>();
  EXPECT_NEAR(mixer.Decibels("Music"), -6.02, 0.01);
}

TEST_F(Pay, WalkthroughsAreThoseOfTheChapterAndRegion) {
  using ZARN_QOX::WalkthroughLink;
  const std::string last = WalkthroughLink::GetLink(50, QM2);
  EXPECT_TRUE(last.ends_with("QM2/50")) << last;
  EXPECT_EQ(WalkthroughLink::GetLink(50, QM3), last);
  EXPECT_EQ(WalkthroughLink::GetLink(51, QM3), "");
  EXPECT_EQ(WalkthroughLink::GetLink(1, QM34), "");
  // Level 0 and the category QM46 are reported as errors, while a level or chapter without a
  // walkthrough, such as 51 of QM3, quietly gives an empty link.
  ExpectError("Level must be greater than 0.");
  EXPECT_EQ(WalkthroughLink::GetLink(0, QM1), "");
  ExpectError("Invalid category: QM46");
  EXPECT_EQ(WalkthroughLink::GetLink(1, QM46), "");
  EXPECT_NE(WalkthroughLink::GetLink(1, QM15), "");
  player.isInRussia = true;
  EXPECT_EQ(WalkthroughLink::GetLink(1, QM15), "");
}
