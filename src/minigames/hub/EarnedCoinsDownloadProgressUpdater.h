#pragma once
#include "engine/Names.h"
#include "pages/PageEvents.h"

namespace ZARN_QOX {

// The bar on a mini-game's card while the game is on its way.
class EarnedCoinsDownloadProgressUpdater : public engine::Component {
 public:
  int gameIndex = 0;
  Ref<engine::Picture> progressImg;
  Ref<Object> gameObj;  // all that is shown and hidden

  void UpdateProgress(int id, float progress);
  void DownloadCompleted(int gameId, bool status);

  void OnEnabled() override;
  void OnDisabled() override { events.Leave(); }

  FIELDS(gameIndex, progressImg, gameObj)

 private:
  PageEvents events;
};

}  // namespace ZARN_QOX
