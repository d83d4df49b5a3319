#include "menu/ButtonSlideEffect.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ButtonSlideEffect)

namespace ZARN_QOX {

void ButtonSlideEffect::EffectStart() {}

}  // namespace ZARN_QOX
