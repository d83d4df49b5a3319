/*
 * Plays puzzles, riddles and small games inside one scene and checks what the story hears of them.
 * Room.News returns what the diary has gained since the last call, so the tests call it once to
 * drop old entries and again to see new ones. Clumsy plays games that announce their success and
 * ask to be skipped in the same breath. Many waits are chosen just before or after a page leaves,
 * since clicks at that moment must not pay, solve or tell anything twice.
 */
#include "engine/Class.h"
#include "level/puzzles/MiniGameManager.h"
#include "level/puzzles/PuzzleManager.h"
#include "level/puzzles/SolvingManager.h"
#include "tests/Player.h"

// Games inside a level: whatever the player does with them, the story hears of each success once.

namespace {

// Games that tell the story themselves that they are solved, and are skipped then.
class Clumsy : public engine::Component {
 public:
  Ref<QM_Common::SolvingManager> riddle;
  Ref<QM_Common::PuzzleManager> puzzle;
  Ref<QM_Common::MiniGameManager> game;
  // The success is raised first and the skip follows within the same call, so the manager must
  // already count the riddle as solved when SolvingSkip runs. The other two do the same with their
  // managers.
  void SolveRiddle() {
    riddle->OnSolvingCompleted.Raise();
    riddle->SolvingSkip();
  }
  void SolvePuzzle() {
    puzzle->OnPuzzleCompleted.Raise();
    puzzle->PuzzleSkip();
  }
  void SolveGame() {
    game->OnMiniGameCompleted.Raise();
    game->MiniGameSkip();
  }
  void ShowSolution() { riddle->ShowSolvingPaidHint(); }
  FIELDS(riddle, puzzle, game)
  OPERATIONS(SolveRiddle, SolvePuzzle, SolveGame, ShowSolution)
};

// What has happened since the last look.
class Room : public Player {
 public:
  explicit Room(Here here = Here::current()) : Player("hosts", here) { Wait(1); }
  // Keeps the length read so far and returns the rest. With "stop; go; " seen and "reset; " added,
  // it returns "reset; ". This relies on the diary only growing: substr throws if the text has
  // become shorter than seen.
  std::string News() {
    const std::string all = Read("Diary.text"), news = all.substr(seen);
    seen = all.size();
    return news;
  }
  int Coins() { return std::stoi(Read("puzzle/canvas/coins: Text.text")); }
  void OpenPuzzle() {  // and decline the race
    Click("cupboard");
    Wait(0.6f);
    Click("challenge/offer/no");
    Wait(0.6f);
  }
  void LookIntoTheStore(const char* stage) {
    Click(std::string(stage) + "/canvas/store");
    Click("store/close");
  }

 private:
  size_t seen = 0;
};

}  // namespace

COMPONENT(Clumsy)

TEST(Hosts, APuzzleIsLeftAndOpenedAgainAndSkipped) {
  Room game;
  game.OpenPuzzle();
  EXPECT_EQ(game.News(), "stop; go; ");
  game.Click("puzzle/canvas/close");
  EXPECT_EQ(game.News(), "reset; ");
  // The race was declined at the first opening and isn't offered again, so the store can be
  // clicked without an answer.
  game.Click("cupboard");
  game.LookIntoTheStore("puzzle");
  EXPECT_EQ(game.News(), "stop; go; ") << "once, however often it was opened";
  game.Click("puzzle/canvas/how");
  game.Click("pages/hints/close");
  game.Click("puzzle/canvas/again");
  EXPECT_EQ(game.News(), "stop; go; reset; ");
  EXPECT_EQ(game.Read("puzzle/canvas/price: Text.text"), "-10");
  game.Wait(1.6f);
  game.Click("puzzle/canvas/skip");
  EXPECT_EQ(game.News(), "skipped; solved; reset; ");
  EXPECT_FALSE(game.IsActive("puzzle/canvas"));
  game.Wait(2);
  game.Click("cupboard");
  game.Click("puzzle/canvas/skip");
  game.Click("puzzle/canvas/close");
  EXPECT_EQ(game.News(), "") << "its buttons are dead";
}

TEST(Hosts, APuzzleIsSolvedOnceHoweverOftenItSaysSo) {
  Room game;
  game.OpenPuzzle();
  game.News();
  game.Click("last");  // tells it twice, and is skipped as well
  EXPECT_TRUE(game.IsActive("pages/solved"));
  // The page with the celebration stays for about four seconds, then the canvas closes. Success
  // was told twice and a skip was asked for, but one "solved; " is all that may arrive.
  game.Wait(4.1f);
  EXPECT_FALSE(game.IsActive("puzzle/canvas"));
  EXPECT_EQ(game.News(), "solved; reset; ");
  game.Wait(5);
  EXPECT_EQ(game.News(), "");
}

TEST(Hosts, APuzzleWithoutACelebrationIsSolvedOnceToo) {
  Room game;
  game.OpenPuzzle();
  game.News();
  game.Click("uncelebrated");
  EXPECT_EQ(game.News(), "solved; reset; ");
  EXPECT_FALSE(game.IsActive("puzzle/canvas"));
}

TEST(Hosts, ARaceIsOfferedAlsoToWhoHasLeftAtOnce) {
  Room game;
  game.Click("cupboard");
  // The puzzle is closed before the offer has come up. That must not use the offer up, nor let it
  // appear over the table: it has to be there at the next opening.
  game.Click("puzzle/canvas/close");
  game.Wait(1);
  game.Click("table");
  game.Click("cups/canvas/close");
  game.Click("cupboard");
  game.Click("challenge/offer/no");
  game.Wait(0.6f);
  game.Click("blind");
}

// The offer leaves a little later than it is answered.
TEST(Hosts, ARaceIsAnsweredOnce) {
  for (const char* answer : {"no", "yes"}) {
    Room game;
    game.Click("cupboard");
    game.Wait(0.6f);
    // The place is taken while the button is there, so the second click can go to the same point
    // after the answer. Behind a no it must not accept the race, and behind a yes it must not
    // charge again: 50 - 5 = 45.
    const engine::Vector2 yes = game.Where("challenge/offer/yes");
    game.Click(std::string("challenge/offer/") + answer);
    game.Click(yes);
    game.Wait(1.1f);
    EXPECT_EQ(game.Coins(), answer == std::string("yes") ? 45 : 50);
    game.Click("blind");  // it can be played
    game.Quit();
  }
}

TEST(Hosts, MovesRunOutAndAreBought) {
  Room game;
  game.OpenPuzzle();
  game.Click("blind");
  EXPECT_FALSE(game.IsActive("puzzle/pages/noMoves"));
  game.Click("blind");
  EXPECT_EQ(game.Read("puzzle/canvas/moves: Text.text"), "0");
  // Here too the second click goes to a point, not to a button. Both clicks together may take 5
  // coins and give 5 moves, so 45 coins are left and not 40.
  const engine::Vector2 more = game.Where("puzzle/pages/noMoves/more");
  game.Click(more);
  game.Click(more);
  game.Wait(1.1f);
  EXPECT_EQ(game.Coins(), 45);
  EXPECT_EQ(game.Read("puzzle/canvas/moves: Text.text"), "5");
  for (int move = 0; move < 5; ++move) game.Click("blind");
  game.Click("puzzle/pages/noMoves/again");
  game.Wait(1.6f);
  // Beginning again gives the 2 moves that the puzzle started with, not the 5 that were bought.
  EXPECT_EQ(game.Read("puzzle/canvas/moves: Text.text"), "2");
  game.Click("blind");
  game.Click("blind");
  game.News();
  game.Click("puzzle/pages/noMoves/skip");
  EXPECT_EQ(game.News(), "skipped; solved; reset; ");
}

TEST(Hosts, AChallengeWonInItsLastSecondPays) {
  for (const bool inTime : {true, false}) {
    Room game;
    game.Click("cupboard");
    game.Wait(0.6f);
    game.Click("challenge/offer/yes");
    game.Wait(1.1f);
    EXPECT_EQ(game.Coins(), 45);
    // The clock reads zero in both passes, and half a second decides. Taking part costs 5, and a
    // win within the last second brings the 5 back, so 50 is left, otherwise 45.
    game.Wait(inTime ? 8.5f : 9);
    EXPECT_EQ(game.Read("puzzle/canvas/time: Text.text"), "00:00:00");
    game.Click("last");
    game.Wait(7);
    game.Click("cupboard");
    EXPECT_EQ(game.Coins(), inTime ? 50 : 45);
    game.Quit();
  }
}

TEST(Hosts, ASlateHasButtonsOfItsOwn) {
  Room game;
  game.Click("slate/again");
  game.Click("slate/skip");
  for (const char* help : {"how", "solution"}) {
    game.Click(std::string("slate/") + help);
    EXPECT_TRUE(game.IsActive(std::string("slate/hints/") + help));
    game.Click("slate/hints/close");
    EXPECT_FALSE(game.IsActive("slate/hints"));
  }
  EXPECT_EQ(game.News(), "reset; skipped; stop; go; stop; go; ");
  game.Click("slate/video");
  EXPECT_EQ(game.OpenedAddress(), "https://example.org/slate");
}

TEST(Hosts, ARiddleStandsStillUnderPagesAndIsSolvedOnce) {
  Room game;
  // The second opening shows that pages stop and resume the riddle again after it was left. It
  // stays open for the rest of the test.
  for (int opening = 0; opening < 2; ++opening) {
    game.Click("toValve");
    game.Click("settings");
    game.Click("pages/settings/close");
    EXPECT_EQ(game.News(), "stop; go; ");
    if (opening == 0) game.Click("leave");
  }
  game.Click("valve/buttons/how");
  EXPECT_TRUE(game.IsActive("howTheValveTurns"));
  game.Click("solvingHints/close");
  EXPECT_EQ(game.News(), "stop; go; ");
  game.Click("wheel");
  EXPECT_TRUE(game.IsActive("valve/solved"));
  EXPECT_TRUE(game.IsActive("stepBlocker"));
  // The story hears of the solved riddle between 3.9 and 4.1 seconds after the wheel, and the
  // blocker holds the player until then.
  game.Wait(3.9f);
  EXPECT_EQ(game.News(), "");
  game.Wait(0.2f);
  EXPECT_EQ(game.News(), "solved; ");
  EXPECT_FALSE(game.IsActive("stepBlocker"));
}

TEST(Hosts, ASkippedRiddleIsSolvedAtOnceAndLeavesTheRoomFree) {
  Room game;
  game.Click("toValve");
  game.Click("valve/buttons/skip");
  EXPECT_EQ(game.News(), "skipped; solved; ");
  // Five seconds are longer than the celebration of a riddle that was solved by hand, so a late
  // second "solved; " would show up in the next news.
  game.Wait(5);
  game.Click("besideTheValve");
  EXPECT_EQ(game.News(), "beside; ");
  game.Click("leave");
  game.Click("cupboard");
}

TEST(Hosts, WhatHasToldThatItIsSolvedIsNotSkipped) {
  Room game;
  game.Click("toValve");
  for (const char* odd : {"oddRiddle", "oddPuzzle", "oddGame"}) {
    game.Click(odd);
    const std::string news = game.News();
    // The diary may say that the game was solved, but never that it was skipped. The whole news is
    // printed with a failure, because the search alone wouldn't show what was told.
    EXPECT_EQ(news.find("skipped"), news.npos) << odd << ": " << news;
    EXPECT_FALSE(game.IsActive("valve/buttons"));
  }
  game.Click("table");  // nothing lies over the room
}

TEST(Hosts, ARiddleThatWasNeverSeenHasItsSolution) {
  Room game;
  // The riddle hasn't been opened in this scene, so its solution has to appear without anything
  // that an opening would have prepared.
  game.Click("peek");
  EXPECT_TRUE(game.IsActive("howTheValveTurns"));
}

TEST(Hosts, ASmallGameIsLostAndBegunAgainAndWon) {
  Room game;
  game.Click("table");
  game.LookIntoTheStore("cups");
  EXPECT_EQ(game.News(), "stop; go; ");
  // Losing leads to two ways out, and both are tried: more moves are told to the story as "more;
  // ", and beginning again leaves a game that can still be stopped, resumed and won.
  game.Click("empty");
  game.Click("cups/pages/noMoves/more");
  EXPECT_EQ(game.News(), "more; ");
  game.Click("empty");
  game.Click("cups/pages/noMoves/again");
  game.Wait(1.6f);
  game.LookIntoTheStore("cups");
  EXPECT_EQ(game.News(), "stop; go; ");
  game.Click("full");
  EXPECT_EQ(game.News(), "won; ");
  EXPECT_FALSE(game.IsActive("cups/canvas"));
}
