#include "social/referral/ChallengeShare.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ChallengeShare)

namespace ZARN_QOX {

void ChallengeShare::AddScreenShot() {}
engine::Routine ChallengeShare::CaptureAndShareScreenshot() { co_return; }
void ChallengeShare::ShareScreenshot(std::string) {}
void ChallengeShare::HideObjects() {}
void ChallengeShare::ActivateObj() {}

}  // namespace ZARN_QOX
