#include "social/chat/DeleteMessageMode.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::DeleteMessageMode)

namespace ZARN_QOX {

void DeleteMessageMode::SetActive(bool) {}

}  // namespace ZARN_QOX
