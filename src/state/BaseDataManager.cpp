#include "state/BaseDataManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::BaseDataManager)

namespace ZARN_QOX {

platform::Setting BaseDataManager::encryptionKey("saveKey", 16);
platform::Setting BaseDataManager::iv("saveStart", 16);

}  // namespace ZARN_QOX
