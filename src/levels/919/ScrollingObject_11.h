#pragma once
#include "engine/ScrollView.h"
#include "level/Names.h"

namespace QM_Common::QM_Level_919 {

// A band of the model lighthouse: it rolls up and down and comes to rest on one colour. When all of them are right,
// the boat lift opens.
class ScrollingObject_11 : public engine::ScrollView {
 public:
  Ref<Object> SampleListItem;          // one colour; its height is a step
  bool IsSnapped = true;               // it rests
  float SnapSpeed = 0, SnapForce = 0;  // canvas units a frame, and what they gain in a second
  float SkipPosition = 0;              // the content's height when it is right
  int CorrectIndex = 0;                // counted downwards: 0, -1, -2 …
  bool IswinArea = false;              // it rests on the right one
  List<Ref<ScrollingObject_11>> ScrollingAllObjects;
  Ref<QM_Common::SolvingManager> SolvingManager;
  Ref<AudioManager> audioManager;  // 0 the next colour comes

  void Skip();
  void ResettleSolving();

  void OnClick(const engine::PointerEvent& event) override;
  void OnDragged(const engine::PointerEvent& event) override;
  void OnDragEnd(const engine::PointerEvent& event) override;
  void OnFrame() override;
  void OnEnabled() override { ResettleSolving(); }

  FIELDS(SampleListItem, SnapForce, SkipPosition, CorrectIndex, ScrollingAllObjects, SolvingManager, audioManager)
  OPTIONAL(audioManager)
  OPERATIONS(Skip, ResettleSolving)

 protected:
  bool TakesWheel() const override { return false; }  // it would stop between two colours

 private:
  void TellHow();
  void Rest();
  float Step() const;
  int Index() const;
  void PutAt(float height);
  bool IsRight() const { return IsSnapped && IswinArea && !IsDragged(); }
  void CheckThewinCondition();
};

}  // namespace QM_Common::QM_Level_919
