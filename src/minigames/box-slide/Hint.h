#pragma once
#include "engine/Sprite.h"

namespace QM_Common::Earned_Coins::P11 {

// The way home, a step on each of its tiles. One hint shows all of it, step by step.
class Hint : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  List<Ref<Object>> hints;  // itself, then the steps in their order
  int numHints = 0;
  int counter = 1;                   // the next step
  float timer = 0, timeStep = 0.1f;  // seconds
  bool show = false;
  bool isHintShowed = false;  // it is paid
  engine::Color hintColor;

  void ShowHint();

  void OnEnabled() override;
  void OnFrame() override;

  FIELDS(hints, numHints, counter, timer, timeStep, show, isHintShowed, hintColor)
  OPTIONAL(hints)
  OPERATIONS(ShowHint)
};

}  // namespace QM_Common::Earned_Coins::P11
