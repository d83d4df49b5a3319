/*
 * Lets an action run at once when a connection is enough, or after a speed check that reports
 * through a callback, and otherwise runs the caller's fallback or raises a shared notice.
 */
#include "pages/OnlineGate.h"

#include <utility>

#include "engine/Task.h"
#include "platform/OutsideScreen.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"

namespace ZARN_QOX {

namespace {

engine::Task<> WaitForAdvert() {
  co_await engine::RealSeconds(0.5f);
  // Nothing is raised while an outside screen is up, even without a network.
  if (!UTF::UtilityClass::IsConnectedToInternet() && !platform::OutsideScreen::IsUp())
    DataManager::Instance->NoInternetPopUp.Raise();
}

}  // namespace

void WhenOnline(engine::Component* page, std::function<void()> go, OnlineGate gate) {
  if (!gate.offline) gate.offline = [] { DataManager::Instance->NoInternetPopUp.Raise(); };
  if (!gate.slow) gate.slow = [] { DataManager::Instance->InternetSlowPopUp.Raise(); };
  if (!UTF::UtilityClass::IsConnectedToInternet()) return gate.offline();
  // Speed::Any skips the measuring.
  if (gate.speed == Speed::Any) return go();
  DataManager::Instance->CheckInternetSpeedGood(
      page, [go = std::move(go), slow = std::move(gate.slow)](bool isGood) { isGood ? go() : slow(); });
}

void SayWhenNoAdvertComes() { WaitForAdvert(); }

}  // namespace ZARN_QOX
