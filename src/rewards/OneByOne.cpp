#include "rewards/OneByOne.h"

#include <algorithm>

#include "engine/Pointer.h"
#include "engine/Scenes.h"

namespace ZARN_QOX {

// Whatever lies over home keeps touches from all of it, also from its corner, where home has nothing to press. A
// mini-game hides home, whatever lies in its own corner.
engine::Wait UntilNoPageIsOpen() {
  return engine::Until([] {
    const bool isHidden =
        std::ranges::any_of(engine::Scenes::Loaded(), [](const auto& scene) { return scene->covering; });
    return !isHidden && !engine::Pointer::TopmostAt({1, 1});
  });
}

}  // namespace ZARN_QOX
