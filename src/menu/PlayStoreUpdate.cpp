#include "menu/PlayStoreUpdate.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::PlayStoreUpdate)

namespace ZARN_QOX {

bool PlayStoreUpdate::CheckUpdate(std::string) { return {}; }
bool PlayStoreUpdate::IsFirstTime() { return {}; }
void PlayStoreUpdate::showPopUp(int) {}

}  // namespace ZARN_QOX
