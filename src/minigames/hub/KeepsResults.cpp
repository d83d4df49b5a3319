#include "minigames/hub/KeepsResults.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/Time.h"
#include "minigames/hub/EarnedCoinsPuzzleManager.h"

COMPONENT(QM_Common::KeepsResults)

namespace QM_Common {

void KeepsResults::OnCreated() {
  host->OnWin.Add(this, &KeepsResults::Keep);
  for (SceneEvent* event : {&host->OnPuzzleContinue, &host->OnPuzzleNext, &host->OnPuzzleReset})
    event->Add(this, &KeepsResults::Begin);
  Begin();
}

// A level that is won keeps its time until it is written down.
void KeepsResults::Begin() {
  if (!host->HasWin()) beganAt = engine::Time::Now();
}
void KeepsResults::Keep() {
  const int level = host->GetCurrentEarnedCoinsPuzzleState() - firstState + 1;
  host->KeepResult(std::max(1, level), static_cast<int>(engine::Time::Now() - beganAt));
}

}  // namespace QM_Common
