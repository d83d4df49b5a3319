#include "levels/920/HintManager_920.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_920::HintManager_920)

namespace QM_Common::QM_Level_920 {

// Whoever looks under the flap of the tower's door needs what lies in the hut, once its gate is open.
void HintManager_920::ShowZoomShotHint() {
  if (Selected() != 15 || !Done(11)) return LevelHints::ShowZoomShotHint();
  if (RedirectFirst({18, 20, 22, 25})) return;
  if (!Done(28)) return Show(28);
  LevelHints::ShowZoomShotHint();
}

void HintManager_920::ShowBGHint() {
  const Hint current = Current();
  if (!current) return;
  const bool leadsElsewhere =
      current->RedirectHints.IndexWhere([this](const auto& redirect) { return !Done(redirect.HintID); }) >= 0;
  if (leadsElsewhere) return LevelHints::ShowBGHint();
  const bool hasClosedBox = Room() == 0 && current->UniqueID == 14 && Done(25) && !Done(28);
  Show(hasClosedBox ? 28 : current->UniqueID);
}

void HintManager_920::OnObjectHintCompleted(Hint hint) {
  if (hint->UniqueID == 9 || hint->UniqueID == 10) Group(7, {9, 10}, true);
}

}  // namespace QM_Common::QM_Level_920
