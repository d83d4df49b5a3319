/*
 * Describes a hunt as a list of things, optionally grouped into batches, and the manager that
 * counts the finds. HiddenGameObjects owns the entries, while a batch refers to them by index, so
 * changing the order of that list changes what the batches mean. Progress lives in CurrentCount,
 * CurrentSplit and the batches' collectCount, which are not among the FIELDS: they start at zero
 * and are rebuilt by the Load methods.
 */
#pragma once
#include <vector>

#include "engine/Component.h"
#include "level/Names.h"
#include "level/hud/ValueCountButton.h"

namespace QM_Common {

// One thing to find: in the picture, and its place in the strip below.
struct HiddenGameObjects {
  // The thing in the picture, what the strip shows once it is found, and what the strip may show
  // while it is still looked for.
  Ref<Object> HiddenGameObject, SlotGameObject, AlphaSlotObject;
  FIELDS(HiddenGameObject, SlotGameObject, AlphaSlotObject)
  OPTIONAL(AlphaSlotObject)
};

// Things that are looked for together.
struct HiddenGameSplits {
  // Positions in the manager's HiddenGameObjects. They are used there without a range check, so
  // each must exist.
  List<int> HiddenGameObjectIndex;
  // Finds so far; the batch is full when this equals the length of the list above.
  int collectCount = 0;
  FIELDS(HiddenGameObjectIndex)
};

// A hunt for hidden things in a crowded picture.
class HiddenGameManager : public engine::Component {
 public:
  int HiddenGameUniqueID = -1;
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  List<QM_Common::HiddenGameObjects> HiddenGameObjects;
  Ref<QM_Common::BaseHiddenGameHintManager> BaseHiddenGameHintManager;
  Ref<engine::Button> SkipButton, BackButton, HintButton;
  Ref<Object> HiddenObjectPanel, ClickCountPanel, HiddenGame, HiddenGameCamera, HiddenGameCanvas, HiddenGameClickBlock;
  // MaxCount must match the number of things, or with HasSplits the sum over the batches; Check
  // tests this.
  int CurrentCount = 0, MaxCount = 12;
  std::string HiddenGameCompletedSaveString;  // its story marker
  bool HasSplits = false;
  // The batch now open; equals the number of batches once the last one is full.
  int CurrentSplit = 0;
  List<QM_Common::HiddenGameSplits> HiddenGameSplits;
  Ref<Object> CollectObjectPanel;
  Ref<engine::Sparkle> CollectEffect;
  SceneEvent OnOpened, OnCompleted, OnClosed;
  Ref<QM_Common::AudioManager> AudioManager;  // 0 click, 1 found
  // Takes effect only together with HiddenGameScrollRect.
  bool HasBGPinchZoom = false;
  Ref<QMHGScrollRect> HiddenGameScrollRect;
  ValueCountButton HiddenGameHintText, HiddenGameSkipText;
  bool IsSkipped = false;

  void HiddenGameOpen();
  void HiddenGameClose();
  void OnClickBackButton();
  void OnClickSkipButton();
  // For hunts without batches; the index is the place in HiddenGameObjects.
  void OnHiddenObjectCollected(int index);
  void OnHiddenObjectSplitCollected(int index);  // its place in the open batch
  void HiddenGameSkip();
  void CheckAllHiddenGameObjectCollected();
  void ShowAllObjectMoveAnimation();
  void ShowDirectCollect();
  void OnHiddenGameCompleted();
  void HiddenGameReset();
  void LoadOnObjectCollected(int index);
  // The first number is the place within the batch, the second the batch itself.
  void LoadOnSplitObjectCollected(int index, int splitIndex);
  void RevertQMScrollRectScale();
  void HideHintGameObject();
  void Check(engine::Report& report) const;

  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override;

  FIELDS(HiddenGameUniqueID, BaseLevelManager, HiddenGameObjects, BaseHiddenGameHintManager, SkipButton, BackButton,
         HintButton, HiddenObjectPanel, ClickCountPanel, HiddenGame, HiddenGameCamera, HiddenGameCanvas,
         HiddenGameClickBlock, MaxCount, HiddenGameCompletedSaveString, HasSplits, HiddenGameSplits, CollectObjectPanel,
         CollectEffect, OnOpened, OnCompleted, OnClosed, AudioManager, HasBGPinchZoom, HiddenGameScrollRect,
         HiddenGameHintText, HiddenGameSkipText)
  OPTIONAL(BaseLevelManager, BaseHiddenGameHintManager, SkipButton, HintButton, ClickCountPanel, CollectEffect,
           AudioManager, HiddenGameScrollRect)
  OPERATIONS(HiddenGameOpen, HiddenGameClose, OnHiddenObjectCollected, OnHiddenObjectSplitCollected,
             ShowAllObjectMoveAnimation, ShowDirectCollect, HiddenGameReset)

 private:
  // Where a thing lay before it was found
  struct Home {
    Ref<Object> object;
    engine::Vector3 place, scale;
    // Its place among its siblings, before Fly moved it last.
    int index;
  };
  static void SetTouchable(Object& thing, bool is);
  // Takes a share, since the flights' callbacks use the entry after the call has returned.
  void Fly(const Shared<QM_Common::HiddenGameObjects>& found);
  static void ShowFound(const QM_Common::HiddenGameObjects& found);
  void Count();
  void CountLoaded();
  void OnCurrentSplitCompleted();
  void ShowBatch(int index, bool open);
  // Filled by Fly and emptied from the back by HiddenGameReset, which relies on this order.
  std::vector<Home> homes;  // in the order of finding
  bool isAllFound = false;  // until the next reset
};

}  // namespace QM_Common
