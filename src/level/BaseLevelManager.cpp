// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/BaseLevelManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::BaseLevelManager)

namespace QM_Common {

std::string BaseLevelManager::GetFolderName() const { return {}; }
void BaseLevelManager::AddCustomStringToSaveData(std::string /*customValue*/) {}
void BaseLevelManager::RemoveCustomStringFromSaveData(std::string /*customValue*/) {}
void BaseLevelManager::ChangeToBG(int /*index*/, bool /*useEffect*/) {}
void BaseLevelManager::DoNextOnComplete(QM_Common::DoNextOnComplete /*doNextOnComplete*/, int /*nextID*/,
                                        float /*delayTime*/) {}
void BaseLevelManager::ChangeBGAudioVolume(bool /*value*/) {}
void BaseLevelManager::RevertQMScrollRectScale() {}
void BaseLevelManager::SetIsInZoomShot(bool /*value*/) {}
void BaseLevelManager::SetIsInInnerPanel(bool /*value*/) {}
void BaseLevelManager::SetIsInSettingsPage(bool /*value*/) {}
void BaseLevelManager::SetIsInStorePage(bool /*value*/) {}
void BaseLevelManager::SetFullScreenCanvasState(bool /*value*/) {}
void BaseLevelManager::SetAnimationCanvasState(bool /*value*/) {}
void BaseLevelManager::SetInventoryCanvasState(bool /*value*/) {}
void BaseLevelManager::ShowAlphaText(std::string /*text*/) {}
void BaseLevelManager::ShowAlphaTextOnce(std::string /*text*/) {}
void BaseLevelManager::ShowAlphaTextHeld(std::string /*text*/) {}
void BaseLevelManager::HideAlphaText() {}
void BaseLevelManager::OnShowTaskAd() {}
engine::Routine BaseLevelManager::ShowInterstitialAdIfAllowed() { co_return; }
void BaseLevelManager::OnShowLeaderboard() {}
void BaseLevelManager::OnCreated() {}
void BaseLevelManager::OnEnabled() {}
void BaseLevelManager::OnFirstFrame() {}
void BaseLevelManager::OnDisabled() {}
void BaseLevelManager::LoadCurrentLevelSaveData() {}
void BaseLevelManager::SetClassReferences() {}
void BaseLevelManager::LoadSaveData() {}
void BaseLevelManager::SetUpQMScrollRect() {}
void BaseLevelManager::RemoveQMScrollRect() {}
engine::Routine BaseLevelManager::ShowChangeBGEffect(int /*index*/) { co_return; }
void BaseLevelManager::ActivateBG(int /*index*/) {}
void BaseLevelManager::OnZoomShotOpening() {}
void BaseLevelManager::OnZoomShotClosing() {}
void BaseLevelManager::OnZoomShotOpenNow() {}
void BaseLevelManager::OnZoomShotCloseNow() {}
void BaseLevelManager::HideHintGameObject() {}

}  // namespace QM_Common
