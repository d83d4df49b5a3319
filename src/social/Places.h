#pragma once
#include <string>

#include "engine/List.h"
#include "engine/Names.h"
#include "engine/Ref.h"
#include "social/Names.h"

namespace ZARN_QOX {

// Lists of players are those of one place: 0 the world, 1 the player's country, 2 region, 3 city; -1 before one is
// chosen.
struct Places {
  std::string country, state, city;  // where the player is

  static Places OfPlayer();  // as the record knows them
  bool Has(const FriendRow& player, int place) const;
  std::string Within(int level, int place) const;  // the country is posted for the places 1 to 3, the city for 3 alone
};

// The tabs that choose the place.
struct PlaceTabs {
  const Ref<engine::Button>&world, &country, &state, &city;
  const Ref<engine::Text>&countryLabel, &stateLabel, &cityLabel;

  void Name(const Places& own) const;  // by the places themselves, as far as they are known
  void Mark(int chosen, const List<std::string>& look) const;
};

// Tabs look alike everywhere: the first picture for those that are not chosen.
void MarkTab(const Ref<engine::Button>& tab, const List<std::string>& look, bool isChosen);

}  // namespace ZARN_QOX
