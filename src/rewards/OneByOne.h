#pragma once
#include "engine/Routine.h"

namespace ZARN_QOX {

// What opens by itself waits for this, so that pages come one after the other.
engine::Wait UntilNoPageIsOpen();

}  // namespace ZARN_QOX
