#pragma once
#include "engine/Object.h"
#include "engine/Sprite.h"

namespace QM_Common::QM_Level_908 {

class Manager1;

// An inlay of the writing desk. It goes with those whose objects bear the same name.
class SwapPos : public engine::Component {
 public:
  Ref<Manager1> swapManager;
  Ref<Object> glowEffect;
  Ref<engine::Sprite> spriteRenderer;
  List<Ref<Object>> winPos;  // it is right on any of them
  engine::Vector3 startPos;
  bool isWin = false;

  void WinPoint();
  void PickUp() { Look(true, true); }
  void Glide() { Look(true, false); }
  void LayDown() { Look(false, false); }
  void Restart();
  void Skip();

  void OnCreated() override;
  void OnPressed(const engine::PointerEvent& event) override;

  FIELDS(swapManager, glowEffect, spriteRenderer, winPos)

 private:
  void Look(bool isAbove, bool glows);
};

}  // namespace QM_Common::QM_Level_908
