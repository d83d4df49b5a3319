/*
 * Switches close-ups, inner panels and their frames on and off, together with the buttons that
 * open them. Both kinds of view go through one helper, so the riddles inside are settled before
 * the view disappears. Inner panels also count down their remaining pieces and turn their button
 * off at the last one.
 */
#include "level/views/ZoomShots.h"

#include "engine/Button.h"
#include "level/puzzles/SolvingManager.h"
#include "state/SceneParts.h"

namespace QM_Common {

namespace {

void Show(Object& view, bool value) {
  // Riddles settle before the deactivation, while an open view is still active.
  if (!value)
    for (const Ref<SolvingManager>& host : view.GetAllInChildren<SolvingManager>()) host->Settle();
  view.Activate(value);
}

}  // namespace

void ZoomShots::SetZoomShotState(bool value) const { Show(*ZoomShotObject, value); }

void ZoomShots::SetTriggerButtonState(bool value) const {
  if (!TriggerButton) return;
  TriggerButton->Switch(value);
  // The indicator goes off even when the button is switched on.
  if (Object* indicator = Indicator()) indicator->Activate(false);
}
Object* ZoomShots::Indicator() const {
  Object* first = TriggerButton ? TriggerButton->Owner().FirstChild() : nullptr;
  return first && first->FirstChild() ? first->FirstChild() : first;
}

void ZoomShotFramePanel::SetFramePanelState(bool value) const {
  framePanel->Activate(value);
  SetShown(backgroundBlurPanel, value);
}

void InnerPanels::SetInnerPanelState(bool value) const { Show(*InnerPanel, value); }
void InnerPanels::SetTriggerButtonState(bool value) const {
  if (TriggerButton) TriggerButton->Switch(value);
}
void InnerPanels::CheckIfAllCollected() const {
  if (NumberOfCollectableObjects == 0) SetTriggerButtonState(false);
}
void InnerPanels::DecreaseNumberOfCollectables() {
  // The test sees the count before the decrement: 1 becomes 0 and turns the button off, 2 becomes
  // 1 and leaves it.
  if (NumberOfCollectableObjects-- == 1) SetTriggerButtonState(false);
}

void InnerPanelFrame::SetFrameState(bool value) const {
  if (shade) shade->Activate(value);
  innerPanelFrame->Activate(value);
}

}  // namespace QM_Common
