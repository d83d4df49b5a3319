/*
 * Hides graffiti once collected, saves their indices and slides in a panel with the running count.
 * At the start, the count is rebuilt from the saved indices, leaving out those the list doesn't
 * have.
 */
#include "level/hunts/GraffitiManager.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "level/BaseLevelManager.h"
#include "level/SaveManager.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::GraffitiManager)

namespace QM_Common {

void GraffitiManager::OnFirstFrame() {
  FindLevel(BaseLevelManager);
  for (const int index : SaveManager::LevelData.graffitiCollected)
    if (Graffiti.IsIndex(index)) {
      SetShown(Graffiti[index], false);
      ++collectCount;
    }
}

void GraffitiManager::OnClickGraffiti(int index) {
  if (!Graffiti.IsIndex(index)) return;
  SetShown(Graffiti[index], false);
  SaveGraffitiData(index);
  ++collectCount;
  OnGraffitiCollected();
}

void GraffitiManager::SaveGraffitiData(int index) {
  // Writes the save only if the index is new to the list.
  if (SaveManager::LevelData.graffitiCollected.AddOnce(index)) BaseLevelManager->Save();
}

void GraffitiManager::OnGraffitiCollected() {
  GraffitiCollectCanvas->Activate(true);
  CollectText->Write(engine::ToText(collectCount));
  // Another find restarts the slide; a full run takes 1 + 2.5 + 1 = 4.5 seconds.
  counter.Kill();
  counter = engine::Sequence(*this)
                .Append(engine::Tweens::MoveAnchoredX(*GraffitiPanel, 165, 1))
                .Pause(2.5f)
                .Append(engine::Tweens::MoveAnchoredX(*GraffitiPanel, -550, 1))
                .Handle();
  // The canvas is switched off only after the panel has slid out.
  counter.Then(this, [this] { GraffitiCollectCanvas->Activate(false); });
}

}  // namespace QM_Common
