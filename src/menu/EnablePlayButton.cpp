#include "menu/EnablePlayButton.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::EnablePlayButton)

namespace ZARN_QOX {

void EnablePlayButton::ShowPlayButton() {}

}  // namespace ZARN_QOX
