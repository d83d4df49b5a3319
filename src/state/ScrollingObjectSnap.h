#pragma once
#include "engine/Names.h"
#include "engine/ScrollView.h"

namespace ZARN_QOX {

// A list that comes to rest on one of its items when the player lets go.
class ScrollingObjectSnap : public engine::ScrollView {
 public:
  Ref<engine::ScrollView> scrollRect;  // whose speed counts
  Ref<Object> contentRect;
  Ref<Object> SampleListItem;  // as high as every item
  Ref<engine::Column> verticalLayoutGroup;
  bool IsSnapped = false;
  float SnapSpeed = 0;
  float SnapForce = 0;  // what the glide gains in a second

  void MoveToIndex(int recurrentIndex);

  void OnFirstFrame() override;
  void OnDragEnd(const engine::PointerEvent& event) override;
  void OnFrame() override;

  FIELDS(scrollRect, contentRect, SampleListItem, verticalLayoutGroup, SnapForce)
  OPERATIONS(MoveToIndex)

 protected:
  bool TakesWheel() const override { return false; }  // it rests on its items only

 private:
  float Pitch() const;  // from item to item
  void Place(float y);
};

}  // namespace ZARN_QOX
