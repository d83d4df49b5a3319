#pragma once
#include "engine/Sprite.h"

namespace QM_Common::Earn_Coins_P1 {

class Manager;

// A card: whoever touches it sees its other side.
class Point : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<engine::Sprite> spriteRendenrer;      // lies on the white front of the card
  std::string answerSprite, defaultSprite;  // the picture, and the back
  float rotationDuration = 0.15f;           // of half a turn, in seconds
  Ref<Manager> manager;
  int id = 0;  // two cards of a board have the same, from 1 on
  bool isOpened = false;

  engine::Routine RotateImageCoroutine();
  engine::Routine RotateImageCoroutineReset();
  void ResetFunc(std::string back);  // at once

  void OnPressed(const engine::PointerEvent& event) override;

  FIELDS(spriteRendenrer, answerSprite, defaultSprite, rotationDuration, manager, id, isOpened)
  OPTIONAL(answerSprite, defaultSprite)

 private:
  engine::Routine Turn(std::string side);
};

}  // namespace QM_Common::Earn_Coins_P1
