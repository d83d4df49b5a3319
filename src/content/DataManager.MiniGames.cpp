#include "state/DataManager.h"

#include "engine/Files.h"
#include "engine/Log.h"

namespace ZARN_QOX {

void DataManager::DeleteCustomGamesFolder() {
  constexpr const char* name = "CustomGames";
  const std::string folder = engine::Files::Folder() + "/" + name;
  if (!engine::Files::Exists(name)) return engine::Log::Warning("Folder does not exist: " + folder);
  if (engine::Files::Delete(name)) engine::Log::Info("Deleted folder: " + folder);
}

}  // namespace ZARN_QOX
