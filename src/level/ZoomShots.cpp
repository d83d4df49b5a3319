// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/ZoomShots.h"

#include "engine/Class.h"

namespace QM_Common {

void ZoomShots::SetZoomShotState(bool /*value*/) const {}
void ZoomShots::SetTriggerButtonState(bool /*value*/) const {}
void ZoomShotFramePanel::SetFramePanelState(bool /*value*/) const {}
void InnerPanels::SetInnerPanelState(bool /*value*/) const {}
void InnerPanels::SetTriggerButtonState(bool /*value*/) const {}
void InnerPanels::CheckIfAllCollected() const {}
void InnerPanels::DecreaseNumberOfCollectables() {}
void InnerPanelFrame::SetFrameState(bool /*value*/) const {}

}  // namespace QM_Common
