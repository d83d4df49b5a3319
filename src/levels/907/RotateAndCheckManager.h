#pragma once
#include "engine/Object.h"
#include "levels/Board.h"

namespace QM_Common::QM_Level_907 {

// The two ends of a pointer: either may be the one that is meant.
struct AnglePair {
  float angle1 = 0, angle2 = 0;  // degrees
  FIELDS(angle1, angle2)
};

// The engine telegraph: its pointer must be let go at one angle after the other.
class RotateAndCheckManager : public Board {
 public:
  Ref<Object> targetObject;  // the pointer
  engine::Vector3 initialRotation;
  Ref<AudioManager> audio;  // 0 the pointer is taken hold of, 1 an angle was right
  List<AnglePair> targetAnglePairs;
  float rotationThreshold = 5;
  Ref<SolvingManager> solv;
  int currentTargetIndex = 0;
  List<Ref<Object>> lamps;  // one for each angle that was right

  void CheckCurrentAngle();
  void ResetSequence();
  void Skip();
  static float NormalizeAngle(float angle);  // above -180, up to 180

  void OnCreated() override;

  FIELDS(targetObject, audio, targetAnglePairs, rotationThreshold, solv, lamps)
  OPTIONAL(audio)
  OPERATIONS(ResetSequence, Skip)

 private:
  void ShowLamps();
};

}  // namespace QM_Common::QM_Level_907
