#pragma once
#include "level/Names.h"
#include "level/views/PinchView.h"

namespace QM_Common {

// The view of a hunt's picture.
class QMHGScrollRect : public PinchView {
 public:
  Ref<engine::Camera> HGCamera;
  FIELDS(HGCamera)

 protected:
  engine::Camera* GetCamera() const override;
};

}  // namespace QM_Common
