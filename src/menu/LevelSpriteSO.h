#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// The pictures of one level's button, for each state of the level.
class LevelSpriteSO : public engine::Component {
 public:
  int intLevel = 0;
  std::string number, completedLevelSprite, resumeStateSprite, currentlyPlayingSprite, unlockStateSprite, defaultSprite,
      star;

  FIELDS(intLevel, number, completedLevelSprite, resumeStateSprite, currentlyPlayingSprite, unlockStateSprite,
         defaultSprite, star)
};

}  // namespace ZARN_QOX
