#pragma once
#include "levels/919/Manager_S3.h"

namespace QM_Common::QM_Level_919 {

class BoxDeduct_S3;

// A star of the table. It is dragged to a free place; an obstacle throws it back.
class PC_S3 : public engine::Component {
 public:
  Ref<Manager_S3> manager;
  Ref<BoxDeduct_S3> lineRenderer;  // the line that begins here
  Ref<PC_S3> anotherPoint;         // the star at its end
  Ref<Object> winPos;
  engine::Vector3 startPos, startPosition;  // in the beginning, and when it was picked up

  void Restarting();
  void Skipping();

  void OnCreated() override;
  void OnClick(const engine::PointerEvent& event) override;
  void OnDragBegin(const engine::PointerEvent& event) override;
  void OnDragged(const engine::PointerEvent& event) override;
  void OnDragEnd(const engine::PointerEvent& event) override;

  FIELDS(manager, lineRenderer, anotherPoint, winPos)

 private:
  Object* FreePlace() const;
  bool HitsObstacle() const;
};

}  // namespace QM_Common::QM_Level_919
