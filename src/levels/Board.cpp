#include "levels/Board.h"

#include "level/BaseLevelManager.h"
#include "level/puzzles/PuzzleManager.h"
#include "level/puzzles/SolvingManager.h"

namespace QM_Common {

template <class Host>
void Board::EndAt(const Ref<Host>& host, const Ending& ending) {
  ForgetPresses();
  if (std::exchange(isOver, true)) return;
  if (!ending.marker.empty())
    After(ending.markerAfter,
          [host, marker = ending.marker] { host->BaseLevelManager->AddCustomStringToSaveData(marker); });
  After(ending.reportAfter, [host, celebrated = ending.celebrated] {
    if (celebrated)
      host->ReportCompletionAnimation();
    else
      host->ReportCompleted();
  });
}
template void Board::EndAt(const Ref<PuzzleManager>&, const Ending&);
template void Board::EndAt(const Ref<SolvingManager>&, const Ending&);

void Board::BeginAgain() {
  ForgetPresses();
  isOver = false;
}

void Board::After(float seconds, std::function<void()> act) {
  if (seconds > 0)
    CallLater(std::move(act), seconds);
  else
    act();
}

}  // namespace QM_Common
