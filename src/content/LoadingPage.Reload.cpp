/*
 * Reopens a level after comparing the version number stored for it with the one in a downloaded
 * XML list. The list is fetched, compared and acted on in a single callback; where the numbers
 * differ, the new one is saved and the cached folder deleted before the level load starts. A
 * second way in skips the comparison and loads the level's scene by its key, with a frame loop
 * feeding the bar until the load is done.
 */
#include "content/LoadingPage.h"
#include "engine/Animator.h"
#include "engine/Button.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "engine/Web.h"
#include "engine/Xml.h"
#include "platform/ContentCatalogue.h"
#include "platform/Settings.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

namespace ZARN_QOX {

using engine::Log::FirstLine;
using engine::Log::Info;
namespace Catalogue = platform::ContentCatalogue;
namespace UtilityClass = UTF::UtilityClass;

void LoadingPage::MainLoadScene() {
  LoadingPageGameObject->Activate(true);
  engine::Web::Get(platform::Settings::Text("levelVersions")).Then(this, [this](const engine::WebAnswer& list) {
    if (!list.IsGood()) return Info("Failed to download XML file: " + list.error);
    Info("xml123" + FirstLine(list.body));
    isDeleted(list.body);
    LoadAddressableScene();
  });
}

// True means that a new number was stored and a deletion tried, not that a folder was found.
bool LoadingPage::isDeleted(const std::string& xmlText) {
  GameData& player = DataManager::Instance->gameData;
  const int level = player.CurrentLevel;
  std::vector<engine::Xml> versions;
  try {
    versions = engine::Xml::Parse(xmlText).All("Level");
  } catch (const std::exception& error) {
    // The list stays empty after a parse error, so the size test below returns false and nothing
    // is deleted.
    engine::Log::Warning(std::string("the list of levels is not used: ") + error.what());
  }
  int version = 0;
  // The order matters: both bounds are tested before the entry is read, and version is filled
  // before it is compared. Level 3 uses index 2 and needs at least three entries.
  if (!player.currentint.IsIndex(level - 1) || static_cast<int>(versions.size()) < level ||
      !engine::ReadWhole(versions[level - 1].Text(), version) || player.currentint[level - 1] == version)
    return false;
  player.currentint[level - 1] = version;
  DataManager::Instance->SaveGameData();
  Info("removefile");
  DeleteFiles(level);
  return true;
}

void LoadingPage::DeleteFiles(int level) {
  const std::string name = DataManager::Instance->RetrieveDeleteFolderData(level);
  const std::string folder = engine::Files::Folder() + "/" + Catalogue::cacheFolder;
  const std::string path = folder + "/" + FirstLine(name);
  Info("Path Delete Files: " + folder);
  Info("Path Delete Files Name: " + FirstLine(name));
  // The stored folder name is dropped only after a successful deletion; otherwise it stays on
  // record.
  if (!Catalogue::DeleteFolder(name)) return Info("Folder not found: " + path);
  DataManager::Instance->RemoveDeleteFolderData(level);
  Info("Folder deleted Test: " + path);
}

void LoadingPage::RemoveOldCacheFile() {
  LoadingPageGameObject->Activate(true);
  Start(LoadScene(UtilityClass::GetTheAddressableKeyForLevel(DataManager::Instance->gameData.CurrentLevel)));
}

engine::Routine LoadingPage::LoadScene(std::string assetReference) {
  DataManager::ChangeAddressableLoadMethod(false);
  loadSceneHandle = Catalogue::LoadScene(assetReference, false);
  Info("loadscene");
  co_await ShowLoad(loadSceneHandle, 0);
}

// The way back is closed while there is something to fetch. A scene that has come takes this page with it.
engine::Routine LoadingPage::ShowLoad(Shared<platform::ContentDownload> scene, int megabytes) {
  homeBtn->Owner().Activate(false);
  while (!scene->IsDone()) {
    const float fraction = scene->Fraction();
    const int percent = engine::FloorToInt(fraction * 100);
    ShowProgress(percent, fraction);
    if (DownloadMbSizeMover && megabytes > 0) DownloadMbSizeMover->Write(engine::ToText(Remap(fraction, 0, megabytes)));
    // Only the scene held in loadSceneHandle moves the animated bar; another download shown here
    // leaves it alone.
    if (loadingBarAnimator && scene == loadSceneHandle)
      if (const auto clip = loadingBarAnimator->Find(UTF::UtilityData::LOADINGBARANIMATIONCLIPNAME))
        MoveProgressBar(percent, loadingBarAnimator, clip->name, clip->rate, clip->length);
    // The way back opens once the download part is over, even while the loop still waits for the
    // scene.
    if (scene->HasDownloaded()) homeBtn->Owner().Activate(true);
    co_await engine::NextFrame();
  }
  homeBtn->Owner().Activate(true);
  if (!scene->HasSucceeded()) engine::Log::Error("Failed to load scene: " + scene->error);
}

}  // namespace ZARN_QOX
