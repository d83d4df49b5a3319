/*
 * Opens the questions of the hubs one at a time, one for each call of Next. A table names the hub,
 * the method that opens the panel and the number to pass; place remembers the next row. Afterwards
 * shown holds the path of the panel that came up, or nothing once the table is used up.
 */
#include "tests/menu/HubTour.h"

#include "engine/Class.h"
#include "engine/Scenes.h"
#include "pages/PopUpPage.h"

COMPONENT(HubTour)

using ZARN_QOX::PopUpPage;

namespace {

struct Stop {
  const char* hub;
  void (PopUpPage::*show)(int);
  int id;
};
const Stop stops[] = {
    {"home", &PopUpPage::CustomShowPopup, 1}, {"home", &PopUpPage::ShowPopup, 31},
    {"home", &PopUpPage::ShowPopup, 46},      {"home", &PopUpPage::ShowPopup, 25},
    {"home", &PopUpPage::ShowPopup, 5},       {"home", &PopUpPage::ShowPopup, 26},
    {"home", &PopUpPage::ShowPopup, 32},      {"home", &PopUpPage::ShowPopup, 33},
    {"level", &PopUpPage::ShowPopup, 38},     {"coins", &PopUpPage::CustomShowGoldPopUp, 1},
    {"coins", &PopUpPage::ShowPopup, 19},     {"coins", &PopUpPage::ShowPopup, 20},
    {"coins", &PopUpPage::ShowPopup, 43},     {"end", &PopUpPage::ShowPopup, 2},
    {"end", &PopUpPage::ShowPopup, 9},        {"end", &PopUpPage::ShowPopup, 10},
    {"leave", &PopUpPage::ShowPopup, 0},      {"leave", &PopUpPage::ShowPopup, 6},
    {"leave", &PopUpPage::ShowPopup, 3},
};

}  // namespace

void HubTour::Next() {
  shown.clear();
  if (place == std::size(stops)) return;
  const Stop& stop = stops[place++];
  // Used without a check, so a hub named in the table has to exist in the scene.
  Object& hub = *engine::Scenes::FindPath(stop.hub);
  (hub.Get<PopUpPage>()->*stop.show)(stop.id);
  // The panel is recognised by being active; if several are, the last one gives its name.
  for (const Ref<Object>& panel : hub.Children())
    if (panel->IsActive()) shown = stop.hub + ("/" + panel->Name());
}
