#include "rewards/OneByOne.h"

#include "engine/Class.h"
#include "engine/Scenes.h"

COMPONENT(ZARN_QOX::CoversHome)

namespace ZARN_QOX {

engine::Wait UntilNoPageIsOpen() {
  return engine::Until([] { return !engine::Scenes::Find<CoversHome>(); });
}

}  // namespace ZARN_QOX
