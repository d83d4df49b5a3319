#pragma once
#include "engine/Tween.h"

namespace QM_Common {

// A piece of a board that is pressed like a button: it dips, and then something happens.
class SpriteButton : public engine::Component {
 public:
  SceneEvent pressEvent;
  engine::Vector3 scaleDown{0.7f, 0.7f, 0};
  bool canAnimate = true;
  engine::Vector3 scaleUp{1, 1, 1};
  bool isAnimateing = false;

  void Release();                         // at once, and nothing happens
  static void ReleaseAll(Object& board);  // for boards that begin again

  void OnCreated() override { scaleUp = Owner().LocalScale(); }
  void OnPressed(const engine::PointerEvent& event) override;
  void OnDisabled() override { Release(); }

  FIELDS(pressEvent, scaleDown, canAnimate, isAnimateing)
  OPTIONAL(pressEvent)

 private:
  engine::Tween dip;
};

}  // namespace QM_Common
