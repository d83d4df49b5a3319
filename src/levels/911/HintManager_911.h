/*
 * Declares the hints of level 911, which override the base class where a step needs things from
 * other rooms.
 */
#pragma once
#include "levels/CodedHints.h"

namespace QM_Common::QM_Level_911 {

class HintManager_911 : public CodedHints {
 public:
  // OnShowHintTypeSolving picks among them by SolvingHintID, 0 to 2 in this order.
  Ref<SolvingManager> CS1, CS2, CS3;  // the hosts of parcels, keypad and clock

  void ShowZoomShotHint() override;
  void ZoomShotHintTypeSolving(Hint next) override;
  void ShowInnerPanelHint() override;
  void ShowBGHint() override;
  void OnShowHintTypeSolving(Hint current) override;

  FIELDS(CS1, CS2, CS3)

 private:
  void Solving2(Hint next);
  void Solving3(Hint next);
  // True means that a hint was given, and the caller then skips the base class.
  bool LeadOnWithWatch();
  bool LeadOnWithLantern();
  bool LeadOnInRoom(int current);
};

}  // namespace QM_Common::QM_Level_911
