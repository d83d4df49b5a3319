#pragma once
#include "engine/Object.h"

namespace QM_Common::QM_Level_913 {

class MPM_L13_P1_Manager;
class MPM_L13_P1_MonsterIndex;

ENUM(BType, Row, Column)
ENUM(MoveDirection, Forward, Backward)  // towards the next window of the line, or the one before

// An arrow beside a row or column of windows.
class MPM_L13_P1_Point_Move : public engine::Component {
 public:
  Ref<MPM_L13_P1_Manager> LP44;
  List<Ref<Object>> points;       // the windows of the line: from the left, or from above
  Ref<Object> LeftEnd, RightEnd;  // behind the wall, before the first window and after the last one
  BType ButtonType = BType::Row;
  QM_Level_913::MoveDirection MoveDirection = QM_Level_913::MoveDirection::Forward;

  void MoveTiles();

  void OnPressed(const engine::PointerEvent& event) override;

  FIELDS(LP44, points, LeftEnd, RightEnd, ButtonType, MoveDirection)

 private:
  void SetColumnIndex();
};

}  // namespace QM_Common::QM_Level_913
