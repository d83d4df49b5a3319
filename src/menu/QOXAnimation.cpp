#include "menu/QOXAnimation.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::QOXAnimation)

namespace ZARN_QOX {

void QOXAnimation::StartSignIn() {}
void QOXAnimation::ProcessAuthentication(bool) {}
void QOXAnimation::UpdateUi() {}
void QOXAnimation::SetPromotion() {}
void QOXAnimation::BrightnessCheck() {}
void QOXAnimation::LoadMainScene() {}
void QOXAnimation::ChangeLang() {}

}  // namespace ZARN_QOX
