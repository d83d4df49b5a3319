#include "state/DataManager.h"

#include <stdexcept>

#include "engine/Files.h"
#include "engine/Log.h"

namespace ZARN_QOX {

void DataManager::DeleteCustomGamesFolder() {
  constexpr const char* name = "CustomGames";
  const std::string folder = engine::Files::Folder() + "/" + name;
  if (!engine::Files::Exists(name)) return engine::Log::Warning("Folder does not exist: " + folder);
  if (!engine::Files::Delete(name)) throw std::runtime_error("old mini-games stay until the next start");
  engine::Log::Info("Deleted folder: " + folder);
}

}  // namespace ZARN_QOX
