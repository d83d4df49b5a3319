#pragma once
#include "level/Names.h"
#include "level/puzzles/KeepsPresses.h"

namespace QM_Common {

// A puzzle or riddle of a level. All of them end alike, only sooner or later.
class Board : public KeepsPresses {
 protected:
  struct Ending {
    std::string marker;     // for the story; empty where the scene writes it
    float markerAfter = 0;  // seconds from the end of the game until it is written …
    float reportAfter = 0;  // … and until the host hears of it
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
  void After(float seconds, std::function<void()> act);
  bool isOver = false;
};

}  // namespace QM_Common
