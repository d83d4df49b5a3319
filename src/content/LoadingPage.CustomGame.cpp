#include "content/LoadingPage.h"

#include "engine/Numbers.h"
#include "state/UtilityData.h"

namespace ZARN_QOX {

void LoadingPage::LoadCustomEarnedCoinsGame() {
  SayNotAvailable("mini-game " + engine::ToText(UTF::UtilityData::dailyPuzzleState));
}
engine::Routine LoadingPage::LoadCustomMiniGame(std::string /*LevelName*/) { co_return; }
engine::Routine LoadingPage::DownloadAndLoadAssetBundle(std::string /*sceneName*/) { co_return; }
engine::Routine LoadingPage::LoadAssetBundleAndScene(std::string /*sceneName*/) { co_return; }
void LoadingPage::SceneLoaded() {}

}  // namespace ZARN_QOX
