#pragma once
#include "level/Names.h"
#include "level/bag/Dragged.h"

namespace QM_Common {

// A loose thing that can be dragged, and flies home unless its area takes it.
class HiddenObjectItemDrag : public Dragged {
 public:
  Ref<engine::Camera> HiddenGameCamera;
  Ref<engine::Picture> HiddenObjectItemImage;
  Ref<Object> HiddenObjectItemInitialPosition;
  bool CanDrag = true;
  bool IsDropped = false;

  void OnDropped();  // where it belongs

  void OnDragged(const engine::PointerEvent& event) override;
  void OnDragEnd(const engine::PointerEvent& event) override;

  FIELDS(HiddenGameCamera, HiddenObjectItemImage, HiddenObjectItemInitialPosition, CanDrag)
  OPTIONAL(HiddenGameCamera)

 protected:
  bool IsTaken() const override { return IsDropped; }
};

}  // namespace QM_Common
