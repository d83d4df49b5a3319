#pragma once
#include "engine/Component.h"

// Earns and spends, completes levels, and sends the progress to the player's account as the game's pages do.
class ProgressPage : public engine::Component {
 public:
  int coins = 0, levels = 0, stars = 0;   // what the device has
  int next = 0;                           // the level that "Play" opens
  int coinsShown = 0;                     // since the last refresh
  int bestTime = 0;                       // of the first level
  int cloudCoins = -1, cloudLevels = -1;  // what the account has; -2 when it has nothing to show
  bool isSaving = false;
  std::string player, restored;  // who is signed in; how the last restore ended

  void Earn(int amount);
  void Complete(int level);  // of the chapter, from 1
  void Advance();            // completes the next one, and earns ten coins
  void Push();
  void Choose();  // the device's progress for the account
  void Restore();
  void Look();  // at what the account has
  void SignIn();
  void Speak(int language);

  void OnEnabled() override;
  void OnFrame() override;

  FIELDS(coins, levels, stars, next, coinsShown, bestTime, cloudCoins, cloudLevels, isSaving, player, restored)
  OPERATIONS(Earn, Complete, Advance, Push, Choose, Restore, Look, SignIn, Speak)
};
