/*
 * Turns a wheel for four seconds, slow at both ends, and then lets the derived class pay for the
 * angle reached. Turn sets the goal; OnFrame moves towards it and clears _isStarted at the end,
 * before the award.
 */
#include "rewards/BaseSpinWheel.h"

#include <cmath>

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Time.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::BaseSpinWheel)

namespace ZARN_QOX {

namespace {

constexpr float length = 4;  // seconds
constexpr int circle = 360, places = 8;

}  // namespace

void BaseSpinWheel::OnFirstFrame() { QM_Common::Bind(this, CloseButton, &BaseSpinWheel::CloseSpinWheel); }
void BaseSpinWheel::OnDisabled() { shown.Leave(); }
void BaseSpinWheel::CloseSpinWheel() {
  if (!_isStarted) Owner().Activate(false);
}

// For -1845 the remainder is -45, plus 360 is 315, and 315 / 45 gives place 7. A full circle would
// give 8, which the last remainder makes 0.
int BaseSpinWheel::PlaceAt(float angle) {
  const int degrees = static_cast<int>(angle) % circle + circle;
  return degrees % (circle / places) == 0 ? degrees / (circle / places) % places : -1;
}

void BaseSpinWheel::Turn(float angle) {
  constexpr float fullTurns = 5 * circle;
  _currentLerpRotationTime = 0;
  _isStarted = true;
  _finalAngle = -(angle + fullTurns);
}

void BaseSpinWheel::OnFrame() {
  if (!_isStarted) return;
  SpinWheelButton->SetClickable(false);
  _currentLerpRotationTime += engine::Time::Delta();
  const bool hasEnded = _currentLerpRotationTime > length;
  if (hasEnded) {
    _isStarted = false;
    _currentLerpRotationTime = length;
    // Drops the full turns, -1845 to -45: the next turn starts there.
    _startAngle = std::fmod(_finalAngle, static_cast<float>(circle));
  }
  const float t = _currentLerpRotationTime / length;
  const float part = engine::Clamp01(t * t * t * (t * (6 * t - 15) + 10));
  Wheel->SetLocalAngles({0, 0, _startAngle + (_finalAngle - _startAngle) * part});
  if (!hasEnded) return;
  GiveAwardByAngle();
  SpinWheelButton->SetClickable(CanTurn());
}

}  // namespace ZARN_QOX
