#pragma once
#include "engine/SceneEvent.h"
#include "level/Names.h"
#include "level/story/InteractionState.h"

namespace QM_Common {

// What close-ups and inner panels have in common.
struct View {
  std::string Name;
  int UniqueID = -1;
  Ref<engine::Button> TriggerButton;  // opens it from the room
  bool CanClick = false;
  bool IsHaveClue = false;  // the first opening turns on close-ups
  List<int> TurnOnNewZooms;
  InteractionState ClueViewedZS;                 // once the clue has been seen
  int NumberOfCollectableObjects = 0;            // pieces in it that are still to be collected
  QM_Common::InteractionState InteractionState;  // once every piece is collected
  QM_Common::DoNextOnComplete DoNextOnComplete = QM_Common::DoNextOnComplete::Nothing;
  int NextID = -1;
  float DelayTime = 0;
};

// A close-up of the room.
struct ZoomShots : View {
  Ref<Object> OriginTransform;  // where it shrinks to when it closes; the button unless named
  Ref<Object> ZoomShotObject;
  SceneEvent OnZoomShotOpened, OnZoomShotClosed;

  void SetZoomShotState(bool value) const;
  void SetTriggerButtonState(bool value) const;  // hides its indicator
  Object* Indicator() const;                     // the button's first child, or that one's

  FIELDS(Name, UniqueID, TriggerButton, OriginTransform, ZoomShotObject, CanClick, NumberOfCollectableObjects,
         IsHaveClue, TurnOnNewZooms, ClueViewedZS, InteractionState, DoNextOnComplete, NextID, DelayTime,
         OnZoomShotOpened, OnZoomShotClosed)
  OPTIONAL(OriginTransform)
};

// The border that all close-ups share, with its close button.
struct ZoomShotFramePanel {
  Ref<Object> framePanel;
  Ref<engine::Button> closeButton;
  bool canClick = false;
  Ref<Object> backgroundBlurPanel;
  void SetFramePanelState(bool value) const;
  FIELDS(framePanel, closeButton, backgroundBlurPanel)
  OPTIONAL(backgroundBlurPanel)
};

// A panel that opens out of a slot of the bar, a button or another view.
struct InnerPanels : View {
  Ref<Object> InnerPanel;
  int InnerPanelHintID = -1;         // the hint that points at it
  int InventoryObjectUniqueID = -1;  // the item whose slot it flies out of
  bool ShowAnimation = false;
  SceneEvent OnInnerPanelOpened, OnInnerPanelClosed;

  void SetInnerPanelState(bool value) const;
  void SetTriggerButtonState(bool value) const;
  void CheckIfAllCollected() const;
  void DecreaseNumberOfCollectables();

  FIELDS(Name, UniqueID, TriggerButton, InnerPanel, InnerPanelHintID, InventoryObjectUniqueID, CanClick, ShowAnimation,
         IsHaveClue, TurnOnNewZooms, ClueViewedZS, OnInnerPanelOpened, OnInnerPanelClosed, NumberOfCollectableObjects,
         InteractionState, DoNextOnComplete, NextID, DelayTime)
  OPTIONAL(TriggerButton)
};

struct InnerPanelFrame {
  Ref<Object> innerPanelFrame;  // flies with the panel
  Ref<Object> shade;            // stays, over all that lies below
  Ref<engine::Button> closeButton;
  bool canClick = false;
  void SetFrameState(bool value) const;
  FIELDS(innerPanelFrame, shade, closeButton)
  OPTIONAL(shade)
};

}  // namespace QM_Common
