#include "state/DataManager.h"

#include "engine/Sound.h"
#include "engine/Time.h"
#include "engine/Widgets.h"
#include "platform/Device.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

// Two panels that recommend other games, one for the pause and one for the completed level. While one is shown, the
// game and its sounds stand still; closing goes on with both, panel or not.
namespace ZARN_QOX {

namespace {

void Close(Object* panel) {
  engine::Time::SetScale(1);
  if (panel) panel->Activate(false);
  engine::Sounds::SetPaused(false);
}

}  // namespace

void DataManager::CloseGamePause() { Close(canvasObj.Get()); }
void DataManager::CloseGamePauseCongratulations() { Close(canvasObjCongartulation.Get()); }

void DataManager::RedirectLink() {
  platform::Device::OpenAddress(UTF::UtilityData::currentFullPromotionLink);
  UTF::UtilityClass::FullPromotionName(UTF::UtilityData::currentGameName);
  CloseGamePause();
}
void DataManager::RedirectLinkCongratulations() {
  platform::Device::OpenAddress(UTF::UtilityData::currentFullPromotionLinkCongratualtionPage);
  CloseGamePauseCongratulations();
}

void DataManager::CallIfGamePaused() {}
void DataManager::MusicOn() {}
void DataManager::MusicOff() {}
void DataManager::OpenScene() {}
void DataManager::SetVolumeUsingAudioMixer(std::string /*audioMixer*/, float /*setValue*/, std::string /*group*/) {}

void DataManager::UpdateDownloadedFullPromotionImage(Ref<engine::Picture> /*image*/, engine::Entity* /*owner*/,
                                                     std::function<void(bool)> /*onComplete*/) {}
void DataManager::UpdateDownloadedFullPromotionImageWithoutNewRelease(Ref<engine::Picture> /*image*/,
                                                                      engine::Entity* /*owner*/,
                                                                      std::function<void(bool)> /*onComplete*/) {}
void DataManager::UpdateDownloadedFullPromotionImageOnlyNewRelease(Ref<engine::Picture> /*image*/,
                                                                   engine::Entity* /*owner*/,
                                                                   std::function<void(bool)> /*onComplete*/) {}
void DataManager::UpdatePromotionGeneral() {}
void DataManager::UpdateWithOutNewRelease(int /*currentType*/) {}
void DataManager::UpdateNewRelease(int /*currentType*/) {}

}  // namespace ZARN_QOX
