#include "menu/LevelSelect.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::LevelSelect)

namespace ZARN_QOX {

void LevelSelect::LevelSelection() {}

}  // namespace ZARN_QOX
