#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Marks a page that covers home.
class CoversHome : public engine::Component {};

// What opens by itself waits for this, so that pages come one after the other.
engine::Wait UntilNoPageIsOpen();

}  // namespace ZARN_QOX
