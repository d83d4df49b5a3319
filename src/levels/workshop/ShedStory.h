#pragma once
#include "levels/LevelScript.h"

namespace QM_Common {
struct Animations;
class HiddenObjectItemDropArea;
class HiddenObjectItemPlayAnimation;
}  // namespace QM_Common

namespace QM_Common::QM_Level_Workshop {

// What was found in the crate of the shed, and where it has been put since.
class ShedStory : public LevelScript {
 public:
  Ref<HiddenGameManager> Crate;
  Ref<engine::Button> CrateOpener;
  Ref<BaseHiddenObjectManager> Bag;
  Ref<HiddenObjectItemPlayAnimation> Rack;
  Ref<HiddenObjectItemDropArea> Lamp;
  Ref<Object> CrateHeap, Bulb;

  FIELDS(Crate, CrateOpener, CrateHeap, Bag, Rack, Lamp, Bulb)

 protected:
  void Replay() override;

 private:
  static void WasPut(const Shared<Animations>& place, int step);
};

}  // namespace QM_Common::QM_Level_Workshop
