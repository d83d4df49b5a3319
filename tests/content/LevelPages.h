#pragma once
#include "engine/Component.h"

// Does with buttons what the game's pages do with levels and mini-games, and what no page does yet.
class LevelPages : public engine::Component {
 public:
  void Open(int level);
  void OpenAfterLookingForChanges(int level);
  void OpenByItsOldKey(int level);
  void OpenAfterWhatAllLevelsShare(int level);
  void Finish();        // and back to the page with the buttons
  void End(int level);  // as levels do it themselves
  void OpenMiniGame(int number);
  void LeaveMiniGame();
  void Repair();  // what a level's settings offer

  OPERATIONS(Open, OpenAfterLookingForChanges, OpenByItsOldKey, OpenAfterWhatAllLevelsShare, Finish, End, OpenMiniGame,
             LeaveMiniGame, Repair)
};
