/*
 * Starts a level from the main menu, either directly by scene number or out of the content
 * catalogue. The second way is a chain in which each step begins when the one before has ended:
 * initialise, check for updates, update if needed, fetch what is missing, load the scene.
 */
#include "level/hud/QMMainMenu.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Scenes.h"
#include "platform/ContentCatalogue.h"
#include "state/BaseQMCommonClass.h"

COMPONENT(QM_Common::QMMainMenu)

namespace QM_Common {

using platform::ContentDownload;
namespace Catalogue = platform::ContentCatalogue;

void QMMainMenu::OnFirstFrame() { LoadButton->click.Add(this, &QMMainMenu::LoadCustomLevel); }

void QMMainMenu::LoadCustomLevel() {
  if (!bLoadCustomScene) {
    engine::Scenes::Load(1);
    return;
  }
  // The callback may come after this page is gone; the reference is tested for that before use.
  Catalogue::Initialise()->Then([self = Ref(this)](const ContentDownload&) {
    if (self) self->CheckForUpdates();
  });
}

void QMMainMenu::CheckForUpdates() {
  checkHandle = Catalogue::CheckForUpdates();
  checkHandle->Then([self = Ref(this)](const ContentDownload& end) {
    if (self) self->OnCheckCompleted(end);
  });
}
void QMMainMenu::OnCheckCompleted(const ContentDownload& handle) {
  // A failed check is treated like one that found nothing: the level is loaded with the catalogue
  // at hand.
  const bool isOld = handle.HasSucceeded() && !handle.catalogues.IsEmpty();
  Start(isOld ? DownloadUpdateDependencies(levelName) : DownloadDependencies(levelName));
}

// The key is taken by value because the routine goes on after its caller has returned; a reference
// could dangle after the first co_await.
engine::Routine QMMainMenu::DownloadUpdateDependencies(std::string key) {
  updateHandle = Catalogue::Update();
  co_await platform::EndOf(updateHandle);
  if (updateHandle->HasSucceeded())
    Start(DownloadDependencies(key));
  else
    BaseQMCommonClass::ShowDebugText("Failed to update assets: " + updateHandle->error, "#FF0000", 2);
}

engine::Routine QMMainMenu::DownloadDependencies(std::string key) {
  const auto size = Catalogue::Size({key});
  co_await platform::EndOf(size);
  // Zero bytes means nothing is left to download, so the fetch is skipped.
  if (size->bytes > 0) co_await platform::EndOf(Catalogue::Fetch(key));
  const auto scene = Catalogue::LoadScene(key, false);
  scene->Then([](const ContentDownload& end) {
    if (end.HasSucceeded())
      BaseQMCommonClass::ShowDebugText("Scene loaded successfully!", "#00FF00", 0);
    else
      BaseQMCommonClass::ShowDebugText("Failed to load the scene: " + end.error, "#FF0000", 2);
  });
  co_await platform::EndOf(scene);
}

}  // namespace QM_Common
