/*
 * Looks up the main camera and the scene's hint manager in the first frame if the scene file set
 * none, and lends that camera to the pinch code of the base class for its screen points.
 */
#include "level/views/QMScrollRect.h"

#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Scenes.h"
#include "level/hints/BaseHintManager.h"

COMPONENT(QM_Common::QMScrollRect)

namespace QM_Common {

void QMScrollRect::OnFirstFrame() { SetUpQMScrollRect(); }
void QMScrollRect::SetUpQMScrollRect() {
  if (!MainCamera) MainCamera = engine::Camera::Main();
  if (!BaseHintManager) BaseHintManager = engine::Scenes::Find<QM_Common::BaseHintManager>();
}
void QMScrollRect::HideHintGameObject() {
  if (BaseHintManager) BaseHintManager->HideHintGameObject();
}
engine::Camera* QMScrollRect::GetCamera() const { return MainCamera.Get(); }

}  // namespace QM_Common
