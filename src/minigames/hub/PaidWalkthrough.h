#pragma once
#include <string>

#include "engine/List.h"

namespace QM_Common {

class EarnedCoinsPuzzleManager;

// The video that plays a level of a mini-game through. It costs gold once, then the level's preference is above 0.
struct PaidWalkthrough {
  int game = 0;
  int price = 5;

  // Of the scene's own list, or else by the pattern of the settings. Without one the game hides its button.
  std::string Link(const List<std::string>& ownLinks, int levelIndex) const;
  // False without a link, with too little gold, or when the video was not opened: nothing has changed then.
  bool Open(EarnedCoinsPuzzleManager& host, const std::string& preference, const std::string& link) const;
};

}  // namespace QM_Common
