#pragma once
#include "rewards/BaseSpinWheel.h"
#include "state/PageID.h"

namespace ZARN_QOX {

// The second prize wheel. It pays help for levels, each prize on a panel of its own, and may be turned at any time.
class SpinWheel : public BaseSpinWheel {
 public:
  List<float> _sectorsAngles{45, 90, 135, 180, 225, 270, 315, 360};

  // The prizes. They cover the page, so that nobody closes it before they are told.
  Ref<Object> SlotMachine, Skip5, Video2, Hint4, Hint7, GiftBox;
  Ref<Object> Nothing;  // told beside the wheel when its marker points at an empty place
  Ref<engine::Button> CollectSlotMachineButton;

  Ref<engine::Text> HintText, SkipText, VideoText, KeyText;
  Ref<CollectEffect> HintCollectEffect, SkipCollectEffect, VideoCollectEffect, KeyCollectEffect;
  Ref<StorePage> StorePageScript;

  void OpenSpinWheel();
  void OpenStorePage(StorePageID storePageID);
  void RotateWheel();
  void CollectSlotMachine();
  void UpdateUI();

  void Check(engine::Report& report) const;
  void OnEnabled() override;
  void OnFirstFrame() override;

  FIELDS(_sectorsAngles, SlotMachine, Skip5, Video2, Hint4, Hint7, GiftBox, Nothing, CollectSlotMachineButton, HintText,
         SkipText, VideoText, KeyText, HintCollectEffect, SkipCollectEffect, VideoCollectEffect, KeyCollectEffect,
         StorePageScript)
  REQUIRED()
  OPERATIONS(OpenSpinWheel, OpenStorePage)

 private:
  struct Reward;
  static const Reward rewards[];
  void GiveAwardByAngle() override;
  engine::Routine Give(int place);
  void Play(const Ref<CollectEffect>& effect);
};

}  // namespace ZARN_QOX
