// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/ZoomShotManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::ZoomShotManager)
COMPONENT(QM_Common::NewZoomShotManager)

namespace QM_Common {

void ZoomShotManager::SetUpZoomShotManager() {}
void ZoomShotManager::LoadZoomShotSaveData() {}
Shared<QM_Common::ZoomShots> ZoomShotManager::FindZoomShot(int /*uniqueID*/) const { return {}; }
Shared<QM_Common::ZoomShots> ZoomShotManager::FindZoomShot(std::string_view /*zoomShotName*/) const { return {}; }
void ZoomShotManager::OnZoomShotButtonClicked(Shared<QM_Common::ZoomShots> /*zoomShot*/) {}
void ZoomShotManager::CloseOpenedZoomShot() {}
void ZoomShotManager::OpenNewZoomShot(int /*zoomShotUniqueID*/) {}
void ZoomShotManager::OpenNewZoomShot(int /*zoomShotUniqueID*/, float /*delayTime*/) {}
void ZoomShotManager::OpenNewZoomShot(int /*zoomShotUniqueID*/, bool /*CanPlayAnim*/) {}
void ZoomShotManager::OpenNewZoomShot(int /*zoomShotUniqueID*/, float /*delayTime*/, bool /*CanPlayAnim*/) {}
void ZoomShotManager::CloseAllZoomShots() {}
void ZoomShotManager::CloseAllZoomShots(float /*delayTime*/) {}
void ZoomShotManager::CloseAllZoomShots(bool /*CanPlayAnim*/) {}
void ZoomShotManager::CloseAllZoomShots(float /*delayTime*/, bool /*CanPlayAnim*/) {}
void ZoomShotManager::AddNewZoomShot(int /*zoomShotUniqueID*/) {}
void ZoomShotManager::AddNewZoomShot(int /*zoomShotUniqueID*/, float /*delayTime*/) {}
void ZoomShotManager::AddNewZoomShot(int /*zoomShotUniqueID*/, bool /*CanPlayAnim*/) {}
void ZoomShotManager::AddNewZoomShot(int /*zoomShotUniqueID*/, float /*delayTime*/, bool /*CanPlayAnim*/) {}
void ZoomShotManager::CloseCurrentZoomShot() {}
void ZoomShotManager::CloseCurrentZoomShot(float /*delayTime*/) {}
void ZoomShotManager::CloseCurrentZoomShot(bool /*CanPlayAnim*/) {}
void ZoomShotManager::CloseCurrentZoomShot(float /*delayTime*/, bool /*CanPlayAnim*/) {}
void ZoomShotManager::AddClickToZoomShot(int /*zoomShotUniqueID*/) {}
void ZoomShotManager::RemoveClickToZoomShot(int /*zoomShotUniqueID*/) {}
void ZoomShotManager::OnZoomShotProcessed(int /*zoomShotUniqueID*/, bool /*CallOnNext*/) {}
void ZoomShotManager::OnZoomShotCompleted(int /*zoomShotUniqueID*/) {}
void ZoomShotManager::FindZSandActive(int /*uniqueID*/) {}
void NewZoomShotManager::OnZoomShotButtonClicked(Shared<QM_Common::ZoomShots> /*zoomShot*/) {}
void NewZoomShotManager::CloseOpenedZoomShot() {}
void NewZoomShotManager::OpenNewZoomShot(int /*zoomShotUniqueID*/) {}
void NewZoomShotManager::OpenNewZoomShot(int /*zoomShotUniqueID*/, float /*delayTime*/) {}
void NewZoomShotManager::OpenNewZoomShot(int /*zoomShotUniqueID*/, bool /*CanPlayAnim*/) {}
void NewZoomShotManager::OpenNewZoomShot(int /*zoomShotUniqueID*/, float /*delayTime*/, bool /*CanPlayAnim*/) {}
void NewZoomShotManager::CloseAllZoomShots() {}
void NewZoomShotManager::CloseAllZoomShots(float /*delayTime*/) {}
void NewZoomShotManager::CloseAllZoomShots(bool /*CanPlayAnim*/) {}
void NewZoomShotManager::CloseAllZoomShots(float /*delayTime*/, bool /*CanPlayAnim*/) {}
void NewZoomShotManager::AddNewZoomShot(int /*zoomShotUniqueID*/) {}
void NewZoomShotManager::AddNewZoomShot(int /*zoomShotUniqueID*/, float /*delayTime*/) {}
void NewZoomShotManager::AddNewZoomShot(int /*zoomShotUniqueID*/, bool /*CanPlayAnim*/) {}
void NewZoomShotManager::AddNewZoomShot(int /*zoomShotUniqueID*/, float /*delayTime*/, bool /*CanPlayAnim*/) {}

}  // namespace QM_Common
