#include "menu/MainMenuUpdated.h"

namespace ZARN_QOX {

void MainMenuUpdated::SetLevelCompleted() {}
void MainMenuUpdated::StartOfflineMiniGamewStatus() {}
void MainMenuUpdated::AddListerMiniGmaeStatus() {}
void MainMenuUpdated::SetOfflineCurrentGame(Shared<OfflineGameStatus>, bool) {}
void MainMenuUpdated::DownloadOrDeleteBtn() {}
void MainMenuUpdated::MiniGameToggle(bool) {}

}  // namespace ZARN_QOX
