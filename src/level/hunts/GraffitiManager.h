#pragma once
#include "engine/Component.h"
#include "engine/Tween.h"
#include "level/Names.h"

namespace QM_Common {

// Graffiti that are hidden in the rooms, and their counter.
class GraffitiManager : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  List<Ref<engine::Button>> Graffiti;
  Ref<Object> GraffitiCollectCanvas, GraffitiPanel;
  Ref<engine::Text> CollectText;

  void OnClickGraffiti(int index);

  void OnFirstFrame() override;

  FIELDS(BaseLevelManager, Graffiti, GraffitiCollectCanvas, GraffitiPanel, CollectText)
  OPTIONAL(BaseLevelManager)
  OPERATIONS(OnClickGraffiti)

 private:
  void SaveGraffitiData(int index);
  void OnGraffitiCollected();
  int collectCount = 0;
  engine::Tween counter;  // slides in and out
};

}  // namespace QM_Common
