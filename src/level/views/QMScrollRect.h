/*
 * Ties the zoomable view to a camera and to the hint manager; fields left empty are filled when
 * SetUpQMScrollRect runs.
 */
#pragma once
#include "level/Names.h"
#include "level/views/PinchView.h"

namespace QM_Common {

// The view of a room.
class QMScrollRect : public PinchView {
 public:
  Ref<engine::Camera> MainCamera;
  Ref<QM_Common::BaseHintManager> BaseHintManager;

  void SetUpQMScrollRect();
  void HideHintGameObject();

  void OnFirstFrame() override;

  FIELDS(MainCamera, BaseHintManager)
  REQUIRED()

 protected:
  engine::Camera* GetCamera() const override;
};

}  // namespace QM_Common
