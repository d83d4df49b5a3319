#pragma once
#include "engine/Object.h"
#include "engine/Ref.h"
#include "social/Names.h"

namespace ZARN_QOX {

// What rows of any list show of a player.
struct PersonView {
  const Ref<engine::Picture>& face;
  const Ref<engine::Text>&name, &stars, &levels;
  const Ref<engine::Text>& place;
  const Ref<Object>& flagHolder;

  // A list of the world tells the country, that of a country the region, that of a region the city. True when there is
  // a flag to show.
  bool Show(const FriendRow& player, int listedPlace) const;
};

}  // namespace ZARN_QOX
