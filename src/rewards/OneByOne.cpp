#include "rewards/OneByOne.h"

#include "engine/Pointer.h"

namespace ZARN_QOX {

// Whatever lies over home keeps touches from all of it, also from its corner, where home has nothing to press.
engine::Wait UntilNoPageIsOpen() {
  return engine::Until([] { return !engine::Pointer::TopmostAt({1, 1}); });
}

}  // namespace ZARN_QOX
