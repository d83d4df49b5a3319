#include "state/DataManager.h"
#include "engine/Widgets.h"

namespace ZARN_QOX {

engine::Routine DataManager::DownloadXML() { co_return; }
void DataManager::ParseXML(const std::string& /*xmlText*/) {}
void DataManager::CheckPromotion() {}

void DataManager::LoadSavedImage(std::string /*fileName*/, std::string /*link*/, engine::Entity* /*owner*/,
                                 std::function<void(std::string picture)> /*onTextureLoaded*/) {}
engine::Routine DataManager::LoadImage(std::string /*link*/,
                                       std::function<void(bool, std::string picture)> /*callback*/) {
  co_return;
}
engine::Routine DataManager::LoadImageFromFile(std::string /*filePath*/,
                                               std::function<void(std::string picture)> /*onTextureLoaded*/) {
  co_return;
}
void DataManager::SaveImage(std::string /*picture*/, std::string /*fileName*/) {}
void DataManager::StartAppStoreChanges() {}

}  // namespace ZARN_QOX
