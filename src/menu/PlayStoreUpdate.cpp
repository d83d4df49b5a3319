/*
 * Fetches an XML notice on the first frame, reads a version number from it and compares that with
 * the code of the running build. The steps run in one routine, which ends early at a failed
 * download, a missing connection, an unusable number or a flag that is already set. A newer
 * version leaves only the saved flag behind; showing the popup is a separate operation.
 */
#include "menu/PlayStoreUpdate.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Task.h"
#include "engine/Web.h"
#include "engine/Xml.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::PlayStoreUpdate)

namespace ZARN_QOX {

using engine::Log::Warning;

namespace {

// The number in the notice; empty when it has none.
std::string NewestVersion(const std::string& notice) {
  // A notice that can't be parsed ends the same way as one without the element, so Ask needs no
  // handling of its own.
  try {
    const engine::Xml version = engine::Xml::Parse(notice).First("version");
    if (version.IsNone()) Warning("NewsLisk1 not found in XML");
    return version.IsNone() ? "" : version.Text();
  } catch (const std::exception& error) {
    Warning(std::string("The update notice is damaged: ") + error.what());
    return "";
  }
}

}  // namespace

void PlayStoreUpdate::OnFirstFrame() {
  if (!isDebug) Start(Ask());
}

engine::Routine PlayStoreUpdate::Ask() {
  const engine::WebRequest request = engine::Web::Get(UTF::UtilityData::linkForUpdatePopUp);
  co_await request;
  if (!request.Answer().IsGood()) {
    Warning("Failed to download XML file: " + request.Answer().error);
    co_return;
  }
  if (!co_await UTF::UtilityClass::AskInternetConnected()) {
    Warning("No Internet Connection");
    co_return;
  }
  if (!CheckUpdate(NewestVersion(request.Answer().body)) || !IsFirstTime()) co_return;
  DataManager::Instance->gameData.ischeckUpdate = true;
  DataManager::Instance->SaveGameData();
}

bool PlayStoreUpdate::CheckUpdate(std::string versionString) {
  int version = 0;
  // Both parts must hold: with build 40, "41" passes, while "40" and "new" don't.
  return engine::ReadWhole(versionString, version) && version > UTF::UtilityClass::GetBundleVersionCode();
}
bool PlayStoreUpdate::IsFirstTime() { return !DataManager::Instance->gameData.ischeckUpdate; }
void PlayStoreUpdate::showPopUp(int panelId) {
  DataManager::Instance->gameData.popUpId = panelId;
  DataManager::Instance->SaveGameData();
  QM_Common::SetShown(popUpPage, true);
}

}  // namespace ZARN_QOX
