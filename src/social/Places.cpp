/*
 * Compares players with the player's own country, region and city, chooses which of these a
 * request carries, and names and marks the tabs by the same numbers.
 */
#include "social/Places.h"

#include "engine/Picture.h"
#include "social/QMUserProfileManager.h"
#include "social/webservice/Rows.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"

namespace ZARN_QOX {

Places Places::OfPlayer() {
  const UserData& own = DataManager::Instance->userData;
  return {own.PlayerCountry, own.PlayerState, own.PlayerCity};
}

bool Places::Has(const FriendRow& player, int place) const {
  switch (place) {
    case 1:
      return player.PlayerCountry == country;
    case 2:
      return player.PlayerState == state;
    case 3:
      return player.PlayerCity == city;
    // The world takes everybody, and so does -1.
    default:
      return true;
  }
}

std::string Places::Within(int level, int place) const {
  // A list is narrowed by its own level and those above it: Within(2, 3) is the region, Within(2,
  // 1) is empty.
  if (place < level) return "";
  return level == 1 ? country : level == 2 ? state : city;
}

void PlaceTabs::Name(const Places& own) const {
  const auto name = [](const Ref<engine::Text>& label, const std::string& place, const char* kind) {
    QM_Common::Write(label,
                     QMUserProfileManager::CheckPlayerLocation(place) ? place : LocalizationManager::Localize(kind));
  };
  name(countryLabel, own.country, "QM_C_B335");
  name(stateLabel, own.state, "QM_C_B364");
  name(cityLabel, own.city, "QM_C_B365");
}

void PlaceTabs::Mark(int chosen, const List<std::string>& look) const {
  int place = 0;
  // The tabs stand in the order of the place numbers, as the counter alone ties them together; -1
  // marks none.
  for (const Ref<engine::Button>* tab : {&world, &country, &state, &city}) MarkTab(*tab, look, place++ == chosen);
}

void MarkTab(const Ref<engine::Button>& tab, const List<std::string>& look, bool isChosen) {
  // Both entries must be there before one is chosen by index.
  if (!tab || look.Count() < 2) return;
  if (auto* picture = tab->Owner().Get<engine::Picture>()) picture->Show(look[isChosen ? 1 : 0]);
}

}  // namespace ZARN_QOX
