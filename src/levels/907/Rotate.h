#pragma once
#include "engine/Tween.h"
#include "levels/Board.h"

namespace QM_Common::QM_Level_907 {

// A button and what it turns.
struct ButtonRotationPair {
  Ref<engine::Button> button;
  Ref<Object> targetObject;
  engine::Vector3 rotationSpeed{0, 90, 0};  // degrees a press
  float rotationDuration = 1;               // seconds
  engine::Vector3 solvedRotation;
  FIELDS(button, targetObject, rotationSpeed, rotationDuration, solvedRotation)
};

// Ship's lamps round a portrait: each press turns one of them, until all shine on the captain.
class Rotate : public Board {
 public:
  List<ButtonRotationPair> buttonRotationPairs;
  Ref<SolvingManager> solv;
  Ref<AudioManager> audio;  // 0 a lamp turns
  bool Isrotating = false;  // presses wait

  void StartRotation(const ButtonRotationPair& pair);
  void Skip();
  void ResetRotations();
  void Stop() { Isrotating = true; }
  void Continue() { Isrotating = turn.IsRunning(); }

  void OnFirstFrame() override;

  FIELDS(buttonRotationPairs, solv, audio)
  OPTIONAL(audio)
  OPERATIONS(Skip, ResetRotations, Stop, Continue)

 private:
  void CheckIfAllObjectsZeroRotation();
  engine::Tween turn;
};

}  // namespace QM_Common::QM_Level_907
