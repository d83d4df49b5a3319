#pragma once
#include "level/hints/BaseHintManager.h"

namespace QM_Common {

// What the hints of levels and those of hunts share.
namespace Hints {

using Record = Shared<HintClueObjects>;

Record Find(const List<HintClueObjects>& hints, int id);
// All that the hint names; itself only when it is among them.
void CompleteGroup(const List<HintClueObjects>& hints, const HintClueObjects& hint);
// Where a player sees it: a thing that is folded away or slides may hang at its edge.
engine::Vector3 MiddleOf(const Ref<engine::Button>& button);
// The hand shows the way twice.
engine::Routine Glide(const engine::Component& on, Ref<Object> hand, engine::Vector3 from, engine::Vector3 to,
                      float seconds);

}  // namespace Hints

}  // namespace QM_Common
