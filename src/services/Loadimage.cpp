/*
 * Ties the link buttons of two tabs to addresses from the settings, and shows the promoted
 * picture. The addresses are read once, on creation, and each goes to the button with the same
 * index. A click opens the address and reports the label at that index. The picture is set again
 * each time the page is enabled.
 */
#include "services/Loadimage.h"

#include "engine/Class.h"
#include "engine/Widgets.h"
#include "platform/Device.h"
#include "platform/Settings.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::Loadimage)

namespace ZARN_QOX {

namespace {

void Open(const std::string& url, const char* names, int index) {
  platform::Device::OpenAddress(url);
  const std::vector<std::string> labels = platform::Settings::Texts(names);
  // The address is already open, so a missing label costs only the report: with 3 labels, index 3
  // reports nothing.
  if (index >= 0 && index < static_cast<int>(labels.size()))
    UTF::UtilityClass::AnalyticsMoreGamesNews(labels[static_cast<size_t>(index)]);
}

}  // namespace

void Loadimage::OnCreated() {
  const auto lead = [this](const List<Ref<engine::Button>>& buttons, const char* addresses,
                           void (Loadimage::*open)(std::string, int)) {
    int index = 0;
    for (const std::string& url : platform::Settings::Texts(addresses)) {
      // Ends with the shorter list: of 5 addresses for 3 buttons, the last 2 are left out.
      if (!buttons.IsIndex(index)) break;
      // Copies url and index, which the loop changes before any click.
      buttons[index]->click.Add(this, [this, open, url, index] { (this->*open)(url, index); });
      ++index;
    }
  };
  lead(TAB1LINKS, "urlListForFirstTab", &Loadimage::LinkForUrlFirstTab);
  lead(TAB2LINKS, "urlListForSecondTab", &Loadimage::LinkForUrlSecondTab);
}
void Loadimage::OnFirstFrame() {
  closeBtn->click.Add(this, &Loadimage::CloseBtn);
  newReleaseImgBtn->click.Add(this, &Loadimage::OnClickNewReleaseGame);
}

void Loadimage::uiUpdate() {
  const std::string picture = DataManager::Instance ? DataManager::Instance->image1 : "";
  if (newReleaseImg && !picture.empty()) newReleaseImg->Show(UTF::UtilityClass::TextureToSprite(picture));
}

void Loadimage::LinkForUrlFirstTab(std::string url, int index) { Open(url, "urlLinkNameFirstTab", index); }
void Loadimage::LinkForUrlSecondTab(std::string url, int index) { Open(url, "urlLinkNameSecondTab", index); }
void Loadimage::OnClickNewReleaseGame() {
  platform::Device::OpenAddress(UTF::UtilityData::defaultPromotionImgUrl);
  UTF::UtilityClass::AnalyticsNewReleaseNEWS();
}
void Loadimage::CloseBtn() { newsPanel->Activate(false); }

}  // namespace ZARN_QOX
