/*
 * Gives the pinch view the camera set in HGCamera to work with.
 */
#include "level/hunts/QMHGScrollRect.h"

#include "engine/Camera.h"
#include "engine/Class.h"

COMPONENT(QM_Common::QMHGScrollRect)

namespace QM_Common {

engine::Camera* QMHGScrollRect::GetCamera() const { return HGCamera.Get(); }

}  // namespace QM_Common
