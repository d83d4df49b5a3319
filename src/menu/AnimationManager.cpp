#include "menu/AnimationManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::AnimationManager)

namespace ZARN_QOX {

void AnimationManager::SplashEnded() {}
void AnimationManager::AcceptFunc() {}
void AnimationManager::CheckForLanguageOrMain() {}
void AnimationManager::OpenUrl() {}
void AnimationManager::TermsAndConditions() {}
void AnimationManager::ChangeLang() {}

}  // namespace ZARN_QOX
