/*
 * Sets the alignment when the object is enabled; a language changed while it stays enabled shows
 * at the next enabling.
 */
#include "state/ReadingSide.h"

#include "engine/Class.h"
#include "engine/Text.h"
#include "state/LocalizationManager.h"

COMPONENT(ZARN_QOX::ReadingSide)

namespace ZARN_QOX {

void ReadingSide::OnEnabled() {
  Owner().Get<engine::Text>()->SetAlignment(LocalizationManager::IsReadFromRight() ? engine::Align::Right
                                                                                   : engine::Align::Left);
}

}  // namespace ZARN_QOX
