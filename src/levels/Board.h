#pragma once
#include "level/Names.h"
#include "level/puzzles/KeepsPresses.h"

namespace QM_Common {

// A puzzle or riddle of a level. All of them end alike, only sooner or later.
class Board : public KeepsPresses {
 protected:
  struct Ending {
    std::string marker;     // for the story, at once; empty where the scene writes it
    float reportAfter = 0;  // seconds until the host hears of it
    bool celebrated = true;
  };

  // Happens once, however often the board is found solved or skipped, until it begins again.
  void End(const Ref<PuzzleManager>& host, const Ending& ending) { EndAt(host, ending); }
  void End(const Ref<SolvingManager>& host, const Ending& ending) { EndAt(host, ending); }
  void BeginAgain();
  bool IsOver() const override { return isOver; }

 private:
  template <class Host>
  void EndAt(const Ref<Host>& host, const Ending& ending);
  bool isOver = false;
};

}  // namespace QM_Common
