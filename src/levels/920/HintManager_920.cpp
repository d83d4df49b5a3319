#include "levels/920/HintManager_920.h"

#include "engine/Class.h"
#include "levels/920/Hints.h"

COMPONENT(QM_Common::QM_Level_920::HintManager_920)

namespace QM_Common::QM_Level_920 {

using namespace Hints_920;

// Whoever looks under the flap of the tower's door needs what lies in the hut, once its gate is open.
void HintManager_920::ShowZoomShotHint() {
  if (Selected() != clickFlap || !Done(toHut)) return LevelHints::ShowZoomShotHint();
  if (RedirectFirst({stove, clickCurtain, takeFuse, floorboards})) return;
  if (!Done(tinBox)) return Show(tinBox);
  LevelHints::ShowZoomShotHint();
}

void HintManager_920::ShowBGHint() {
  const Hint current = Current();
  if (!current) return;
  const bool leadsElsewhere =
      current->RedirectHints.IndexWhere([this](const auto& redirect) { return !Done(redirect.HintID); }) >= 0;
  if (leadsElsewhere) return LevelHints::ShowBGHint();
  const bool hasClosedBox = Room() == 0 && current->UniqueID == towerDoor && Done(floorboards) && !Done(tinBox);
  Show(hasClosedBox ? tinBox : current->UniqueID);
}

}  // namespace QM_Common::QM_Level_920
