#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "state/GameData.h"

namespace ZARN_QOX {

class MinigameLevelSelectionPage;

// A level of a mini-game on the page of its levels: a window, lit with up to three stars once the level is won.
class MiniGameLevel : public engine::Component {
 public:
  int level = 0;
  Ref<MinigameLevelSelectionPage> minigameLevelSelectionPage;
  Shared<MiniGamesData> miniGamesData;
  Ref<engine::Picture> TvImage;
  Ref<Object> StarParent, LockImage;
  List<Ref<Object>> stars;
  Ref<engine::Text> number;

  void setMiniGameData(Shared<MiniGamesData> result) { miniGamesData = std::move(result); }
  void updateMinigameLevelButton();
  void offImage();
  void lockLevel();
  void unlockLevel();
  void completeLevel();
  void onstarts();
  void offStars();

  FIELDS(level, minigameLevelSelectionPage, TvImage, StarParent, LockImage, stars, number)
  OPTIONAL(minigameLevelSelectionPage)
  OPERATIONS(offStars)
};

}  // namespace ZARN_QOX
