/*
 * Turns an object for each button press and ends the puzzle when all of them stand at their
 * solvedRotation. One tween runs at a time: Isrotating holds further presses back until its end,
 * where the check also clears the flag.
 */
#include "levels/907/Rotate.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Rotation.h"
#include "level/AudioManager.h"

COMPONENT(QM_Common::QM_Level_907::Rotate)

namespace QM_Common::QM_Level_907 {

void Rotate::OnFirstFrame() {
  for (int i = 0; i < buttonRotationPairs.Count(); ++i)
    buttonRotationPairs[i].button->click.Add(this, [this, i] { StartRotation(buttonRotationPairs[i]); });
}

void Rotate::StartRotation(const ButtonRotationPair& pair) {
  // The waiting call keeps a reference to the pair, so buttonRotationPairs must not be resized
  // meanwhile.
  if (MustWait(Isrotating, [this, &pair] { StartRotation(pair); })) return;
  PlaySound(audio, 0);
  Isrotating = true;
  const engine::Vector3 end = pair.targetObject->LocalAngles() + pair.rotationSpeed;
  turn = engine::Tweens::Turn(*pair.targetObject, end, pair.rotationDuration).Then(this, [this] {
    CheckIfAllObjectsZeroRotation();
  });
}

void Rotate::CheckIfAllObjectsZeroRotation() {
  Isrotating = false;
  if (buttonRotationPairs.IndexWhere([](const ButtonRotationPair& pair) {
        // Four presses of 90 degrees add up to 360, the same rotation as 0, so rotations are
        // compared and not plain numbers.
        return !engine::IsSameRotation(pair.targetObject->LocalAngles(), pair.solvedRotation);
      }) < 0)
    End(solv, {"roundsolving"});
}

void Rotate::ResetRotations() {
  turn.Kill();
  Isrotating = false;
  for (const ButtonRotationPair& pair : buttonRotationPairs) pair.targetObject->SetLocalAngles({0, 0, 90});
  BeginAgain();
}

void Rotate::Skip() { End(solv, {.marker = "roundsolving", .celebrated = false}); }

}  // namespace QM_Common::QM_Level_907
