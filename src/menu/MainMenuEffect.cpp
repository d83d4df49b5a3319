#include "menu/MainMenuEffect.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::MainMenuEffect)

namespace ZARN_QOX {

void MainMenuEffect::PetalPaticle() {}

}  // namespace ZARN_QOX
