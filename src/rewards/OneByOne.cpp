#include "rewards/OneByOne.h"

#include "engine/Scenes.h"
#include "pages/TopDownEffectAnchorPos.h"
#include "rewards/StorePage.h"

namespace ZARN_QOX {

// All of them drop in from above, but for those in the store.
engine::Wait UntilNoPageIsOpen() {
  return engine::Until(
      [] { return !engine::Scenes::Find<TopDownEffectAnchorPos>() && !engine::Scenes::Find<StorePage>(); });
}

}  // namespace ZARN_QOX
