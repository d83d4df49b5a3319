// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "hints/WalkthroughLink.h"

#include "engine/Class.h"

namespace QM_Common {

std::string WalkthroughLink::GetLink(int /*level*/, ZARN_QOX::EnumLevelCategory /*category*/) { return {}; }

}  // namespace QM_Common
