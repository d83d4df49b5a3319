/*
 * Compares the pointer with the next pair of angles whenever it is let go, and ends the puzzle
 * after the last pair. currentTargetIndex holds the progress, and the lamps are drawn from it.
 */
#include "levels/907/RotateAndCheckManager.h"

#include "engine/Class.h"
#include "level/AudioManager.h"

COMPONENT(QM_Common::QM_Level_907::RotateAndCheckManager)

namespace QM_Common::QM_Level_907 {

void RotateAndCheckManager::OnCreated() { initialRotation = targetObject->LocalAngles(); }

float RotateAndCheckManager::NormalizeAngle(float angle) {
  const float turned = std::fmod(angle, 360.0f);
  // 270 becomes -90, -190 becomes 170, and -180 becomes 180, so a half turn has one value.
  return turned > 180 ? turned - 360 : turned <= -180 ? turned + 360 : turned;
}

void RotateAndCheckManager::CheckCurrentAngle() {
  // After the last pair the index equals the count, and further releases do nothing.
  if (!targetAnglePairs.IsIndex(currentTargetIndex)) return;
  const float shown = NormalizeAngle(targetObject->LocalAngles().z);
  const auto isMeant = [&](float angle) { return std::abs(shown - NormalizeAngle(angle)) <= rotationThreshold; };
  const AnglePair pair = targetAnglePairs[currentTargetIndex];
  // A wrong angle costs no progress: the index and its lamps stay.
  if (!isMeant(pair.angle1) && !isMeant(pair.angle2)) return;
  PlaySound(audio, 1);
  ++currentTargetIndex;
  ShowLamps();
  if (currentTargetIndex == targetAnglePairs.Count()) End(solv, {"box1stinner"});
}

void RotateAndCheckManager::ShowLamps() {
  for (int i = 0; i < lamps.Count(); ++i) lamps[i]->Activate(i < currentTargetIndex);
}

void RotateAndCheckManager::ResetSequence() {
  currentTargetIndex = 0;
  targetObject->SetLocalAngles(initialRotation);
  ShowLamps();
  BeginAgain();
}

void RotateAndCheckManager::Skip() { End(solv, {.marker = "box1stinner", .celebrated = false}); }

}  // namespace QM_Common::QM_Level_907
