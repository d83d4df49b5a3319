#include "menu/NewLevelSelect.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::NewLevelSelect)

namespace ZARN_QOX {

void NewLevelSelect::LevelSelection() {}
void NewLevelSelect::OpenSelectedLevel() {}
void NewLevelSelect::NewUpdateLevels() {}
void NewLevelSelect::updateState() {}
void NewLevelSelect::LockState(bool) {}
void NewLevelSelect::PortalState(bool) {}
void NewLevelSelect::StarState(int) {}
void NewLevelSelect::SetDownloader() {}

}  // namespace ZARN_QOX
