/*
 * Brings the shed back to its saved state without playing anything again. Replay reads one mark
 * after another with Has and sets the matching objects to their finished look; WasPut does that
 * for one step of an animated place, and the rack and the lamp share it.
 */
#include "levels/workshop/ShedStory.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "level/hunts/BaseHiddenObjectManager.h"
#include "level/hunts/HiddenGameManager.h"
#include "level/hunts/HiddenObjectItemDropArea.h"
#include "level/hunts/HiddenObjectItemPlayAnimation.h"
#include "level/story/Steps.h"

COMPONENT(QM_Common::QM_Level_Workshop::ShedStory)

namespace QM_Common::QM_Level_Workshop {

void ShedStory::Replay() {
  constexpr int firstBatch = 3, things = 5;
  // Things 0 to 2 go with batch 0, 3 and 4 with batch 1: thing 4 gives 4 % 3 = 1 and 4 / 3 = 1.
  for (int i = 0; i < things; ++i)
    if (Has("H" + engine::ToText(i))) Found(Crate, i % firstBatch, i / firstBatch, i);
  if (Has("HuntDone")) {
    CrateOpener->Switch(false);
    Hide(CrateHeap);
    // Once Rack1 is set the completion isn't raised again.
    if (!Has("Rack1")) Crate->OnCompleted.Raise();
  }
  for (int i = 0; i < 2; ++i)
    if (Has("Rack" + engine::ToText(i))) {
      Bag->RemoveHiddenObjectFromUI(i);
      WasPut(Rack->Animations, i);
    }
  if (Has("LampOn")) {
    Hide(Bulb);
    WasPut(Lamp->Animations, 0);
  }
}

void ShedStory::WasPut(const Shared<Animations>& place, int step) {
  AnimationType& done = place->AnimationTypes[step];
  done.IsDone = true;
  done.SetCompletedState();
  // CurrentIndex is the step that comes next, so it equals the count after the last one: step 1 of
  // 2 gives 2, and the place is done.
  place->CurrentIndex = step + 1;
  place->IsDone = place->CurrentIndex == place->AnimationTypes.Count();
  Steps::ArmNext(place, done);
  Steps::ShowEnd(*place, done);
}

}  // namespace QM_Common::QM_Level_Workshop
