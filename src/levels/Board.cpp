/*
 * Ends a board once and reports it to its host, at once or after a delay. isOver holds back
 * further endings until BeginAgain clears it.
 */
#include "levels/Board.h"

#include "level/BaseLevelManager.h"
#include "level/puzzles/PuzzleManager.h"
#include "level/puzzles/SolvingManager.h"

namespace QM_Common {

template <class Host>
void Board::EndAt(const Ref<Host>& host, const Ending& ending) {
  ForgetPresses();
  if (std::exchange(isOver, true)) return;
  if (!ending.marker.empty()) host->BaseLevelManager->AddCustomStringToSaveData(ending.marker);
  const auto report = [host, celebrated = ending.celebrated] {
    if (celebrated)
      host->ReportCompletionAnimation();
    else
      host->ReportCompleted();
  };
  if (ending.reportAfter > 0)
    CallLater(report, ending.reportAfter);
  else
    report();
}
// The template's body stands only in this source file, so each host type that End takes must be
// instantiated here.
template void Board::EndAt(const Ref<PuzzleManager>&, const Ending&);
template void Board::EndAt(const Ref<SolvingManager>&, const Ending&);

void Board::BeginAgain() {
  ForgetPresses();
  isOver = false;
}

}  // namespace QM_Common
