#include "social/EmptyNote.h"

#include "engine/Class.h"
#include "engine/Object.h"

COMPONENT(ZARN_QOX::EmptyNote)

namespace ZARN_QOX {

// What the badge still counts then was not found when the list was filled.
void EmptyNote::OnEnabled() { hasCome = badge->IsSetActive(); }
void EmptyNote::OnLateFrame() {
  if (!std::exchange(hasCome, badge->IsSetActive()) && hasCome) wrong.Raise();
}

}  // namespace ZARN_QOX
