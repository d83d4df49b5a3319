/*
 * Once initialized, turns pausing and resuming into app states.
 */
#include "services/AppOpenAdController.h"

#include "engine/Class.h"
#include "engine/Log.h"

COMPONENT(ZARN_QOX::AppOpenAdController)

namespace ZARN_QOX {

void AppOpenAdController::Initialize() {
  // Further calls do nothing.
  if (std::exchange(isInit, true)) return;
  LoadAd();
}
void AppOpenAdController::OnPaused(bool paused) {
  // Until Initialize has run, pauses are neither logged nor passed on.
  if (isInit) OnAppStateChanged(!paused);
}
void AppOpenAdController::OnAppStateChanged(bool isInForeground) {
  engine::Log::Info(std::string("App State changed to : ") + (isInForeground ? "Foreground" : "Background"));
  if (isInForeground) ShowAd();
}

}  // namespace ZARN_QOX
