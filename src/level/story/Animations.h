#pragma once
#include "engine/SceneEvent.h"
#include "level/Names.h"
#include "level/story/InteractionState.h"

namespace QM_Common {

// What sets a step off: code (or the step before), a click, a dropped item.
ENUM(AnimationTriggerType, Automatic, Clicking, DragDrop)

struct Animations;

// One step of a thing in the scene: what sets it off, what moves, and what follows.
struct AnimationType {
  std::string Name;
  int UniqueID = -1;  // within its thing; its position in the list
  QM_Common::AnimationTriggerType AnimationTriggerType = QM_Common::AnimationTriggerType::Automatic;
  std::string TriggerName;    // of the thing's animator
  std::string AnimationClip;  // its length is the step's duration; it shows the end look
  Ref<engine::Button> TriggerButton;
  int InventoryUniqueID = -1;  // the kind of item to drop
  std::string LocalizationText;
  // The step is armed when the flag of its kind is set.
  bool CanPlay = false, CanShowText = false, CanClick = false, CanDragDrop = false;
  bool IsDone = false;  // has been started
  bool ShowMultipleText = false;
  List<std::string> MultipleLocalizationText;
  QM_Common::InteractionState InteractionState;
  SceneEvent OnStarted, OnCompleted, OnDroppedWrong;
  int HintUniqueID = -1;
  QM_Common::DoNextOnComplete DoNextOnComplete = QM_Common::DoNextOnComplete::Nothing;
  int NextID = -1;
  float DelayTime = 0;
  // Filled by whoever runs the step
  Event<Shared<Animations>, Shared<AnimationType>, Ref<InventorySlot>> OnAnimationPlayed;
  Event<std::string> OnShowText, OnShowTexts, OnShowTextHeld;
  Event<> OnShowTextRelased;

  void SetCompletedState();  // the looks afterwards, and no longer armed
  void Arm();                // sets the flag of its kind

  FIELDS(Name, UniqueID, AnimationTriggerType, TriggerName, AnimationClip, TriggerButton, InventoryUniqueID,
         LocalizationText, CanPlay, CanShowText, CanClick, CanDragDrop, IsDone, ShowMultipleText,
         MultipleLocalizationText, InteractionState, OnStarted, OnCompleted, OnDroppedWrong, HintUniqueID,
         DoNextOnComplete, NextID, DelayTime)
  OPTIONAL(TriggerButton)
};

// A thing in the scene that does something, step by step.
struct Animations {
  std::string Name;
  int UniqueID = -1;
  int CurrentIndex = 0;  // steps started so far
  Ref<engine::Animator> Animator;
  bool FollowOrder = false;  // only the step at CurrentIndex can be set off by touch or drop
  bool IsDone = false;
  List<AnimationType> AnimationTypes;
  Ref<AnimationController> AnimationsControllerScript;

  FIELDS(Name, UniqueID, CurrentIndex, Animator, FollowOrder, IsDone, AnimationTypes, AnimationsControllerScript)
  OPTIONAL(AnimationsControllerScript)
};

}  // namespace QM_Common
