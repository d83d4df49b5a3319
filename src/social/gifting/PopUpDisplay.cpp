#include "social/gifting/PopUpDisplay.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::PopUpDisplay)

namespace ZARN_QOX {

void PopUpDisplay::openpopup(std::string) {}

}  // namespace ZARN_QOX
