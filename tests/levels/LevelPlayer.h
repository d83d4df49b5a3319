#pragma once
#include <functional>
#include <map>
#include <random>
#include <set>
#include <string>
#include <vector>

#include "tests/Player.h"

// Plays any level without knowing its story: it does what the hint button shows, or touches what lies about.
//
//   LevelPlayer player(game);
//   player.FollowHints([&] { game.Reopen(); });  // after each step
class LevelPlayer {
 public:
  explicit LevelPlayer(Player& game, unsigned seed = 1) : game(game), random(seed) {}

  bool skips = false;                                      // boards, in place of solving them by hand
  std::function<void()> leave;                             // each board, with its last move
  std::map<std::string, std::function<void()>> solutions;  // by their names, in place of those in Solutions.cpp

  void Settle();  // until the player has a say again
  void FollowHint();
  // To the level's end. Something may happen after each step that brought the level further.
  void FollowHints(const std::function<void()>& afterStep = {});
  // Opens a close-up as soon as it can be seen, whatever it still lacks, and does what the hint button shows there.
  void AskInNextCloseUp();
  void Wander(int touches);  // by chance
  // To the level's end, through a game that is killed again and again, wherever it is then.
  void FollowHintsThroughKills();
  bool HasEnded() { return !game.IsActive("level"); }
  std::string SlotOf(const std::string& item);  // its path in the bar, empty when it isn't there

 private:
  using Place = engine::Vector2;

  bool MustWait();
  bool Answer();           // whoever speaks or asks
  bool PlaysFullScreen();  // what is open
  void SolveRiddle();      // of the open view
  void Solve(const std::string& host, const std::string& board, const std::string& skip);
  void Dial(const std::string& lock);
  void Hunt(const std::string& hunt);
  void UseItem();
  void ClickWhenThere(const std::string& object);
  int Progress();
  std::vector<std::string> ActiveOf(const std::string& list);  // paths of the objects in a field
  std::vector<std::string> Hosts(const std::string& list);

  Player& game;
  std::mt19937 random;
  bool hasCutShort = false;          // a talk
  std::vector<std::string> openers;  // of close-ups; empty once it has asked there
  std::set<std::string> left;        // boards
};
