/*
 * Finds the picture of a country's flag and puts it on a page. Show is the static way in and works
 * through Instance; GetWorldFlag turns the country's name into the one the list uses, searches the
 * list and falls back on NoFlagSprite. Check uses the same lookup to report countries that have no
 * flag.
 */
#include "social/profiles/QMWorldFlags.h"

#include <string_view>

#include "engine/Class.h"
#include "engine/Object.h"
#include "engine/Picture.h"
#include "engine/Report.h"
#include "platform/Settings.h"

COMPONENT(ZARN_QOX::QMWorldFlags)

namespace ZARN_QOX {

// As the service that tells where players are writes a country, and as the list does.
static constexpr std::pair<std::string_view, std::string_view> names[] = {
    {"The Netherlands", "Netherlands"},
    {"Czechia", "Czech Republic"},
    {"Türkiye", "Turkey"},
    {"Capo Verde", "Cabo Verde"},
    {"Congo Republic", "Congo"},
    {"Republic of the Congo", "Congo"},
    {"Palestinian Territory", "Palestine"},
    {"DR Congo", "Democratic Republic of the Congo"},
    {"Curaçao", "Curacao"},
    {"Timor-Leste", "Timor Leste"},
    {"Federated States of Micronesia", "Micronesia"},
};

// A name that isn't in the table comes back as a view of the caller's own string, which must
// outlive the result.
static std::string_view NameInList(std::string_view country) {
  for (const auto& [received, listed] : names)
    if (received == country) return listed;
  return country;
}

const std::string& QMWorldFlags::GetWorldFlag(const std::string& CountryName) const {
  const std::string_view name = NameInList(CountryName);
  // An empty name would otherwise match a list entry whose Name was left empty.
  if (!name.empty())
    for (const WorldFlag& flag : WorldFlags)
      if (flag.Name == name) return flag.Flag;
  return NoFlagSprite;
}

void QMWorldFlags::Show(const Ref<engine::Picture>& picture, const std::string& country) {
  if (!picture || !Instance) return;
  // A player without a country gets no picture, while an unknown country gets NoFlagSprite.
  const std::string flag = country.empty() ? "" : Instance->GetWorldFlag(country);
  picture->Owner().Activate(!flag.empty());
  if (flag.empty()) return;
  picture->Show(flag);
  picture->TakeOwnSize();
}

void QMWorldFlags::Check(engine::Report& report) const {
  const std::string own = platform::Settings::Text("country");
  if (NoFlagSprite.empty()) report.Problem("NoFlagSprite", "is empty");
  if (GetWorldFlag(own) == NoFlagSprite) report.Problem("WorldFlags", "lacks " + own + ", the country of the settings");
  // If a listed name were missing, "Czechia" would become "Czech Republic" and still end at
  // NoFlagSprite.
  for (const auto& [received, listed] : names)
    if (GetWorldFlag(std::string(listed)) == NoFlagSprite) report.Problem("WorldFlags", "lacks " + std::string(listed));
}

}  // namespace ZARN_QOX
