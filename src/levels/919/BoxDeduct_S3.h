#pragma once
#include "levels/919/Manager_S3.h"

namespace QM_Common::QM_Level_919 {

// A line from a star to the next one, and what it touches on its way.
class BoxDeduct_S3 : public engine::Component {
 public:
  Ref<Manager_S3> manager;
  Ref<PC_S3> startPoint;
  bool isCrossed = false;

  void LineDeductor();  // joins its stars, where they are now
  void Look();

  FIELDS(manager, startPoint, isCrossed)
};

}  // namespace QM_Common::QM_Level_919
