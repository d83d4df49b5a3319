/*
 * Fills the offer of a newer game from shared state and answers its two buttons. Enabling joins
 * the UI update event and redraws at once, so changes made while the page was off are caught up;
 * disabling leaves the event again. Both answers switch the panel off, but only accepting writes
 * to the saved data.
 */
#include "menu/NewReleasePage.h"

#include "engine/Class.h"
#include "engine/Widgets.h"
#include "platform/Device.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::NewReleasePage)

namespace ZARN_QOX {

namespace UtilityData = UTF::UtilityData;

void NewReleasePage::OnEnabled() {
  events.Join(&DataManager::OnUIUpdate, this, &NewReleasePage::uiUpdate);
  uiUpdate();
}
void NewReleasePage::OnDisabled() { events.Leave(); }
void NewReleasePage::OnFirstFrame() {
  InstallNowBtn->click.Add(this, &NewReleasePage::InstallNow);
  RemindMeLaterBtn->click.Add(this, &NewReleasePage::RemindMeLater);
}

void NewReleasePage::uiUpdate() {
  const std::string poster = DataManager::Instance ? DataManager::Instance->promoImgPoster : "";
  if (image && !poster.empty()) image->Show(UTF::UtilityClass::TextureToSprite(poster));
  // Another value than these two leaves both titles as they were.
  const std::string& kind = UtilityData::checkNewReleaseOrBetaRelease;
  if (kind != "1" && kind != "2") return;
  newReleasetext->Owner().Activate(kind == "1");
  betaReleasetext->Owner().Activate(kind == "2");
}

void NewReleasePage::InstallNow() {
  // Saved before the address opens, so the answer is kept even if the player doesn't come back
  // from there.
  DataManager::Instance->gameData.newPromotionIndex = UtilityData::lastPromotionIndex;
  DataManager::Instance->SaveGameData();
  platform::Device::OpenAddress(UtilityData::defaultPromotionImgUrl);
  NewRelasePanel->Activate(false);
}
void NewReleasePage::RemindMeLater() { NewRelasePanel->Activate(false); }

}  // namespace ZARN_QOX
