/*
 * Reads HintBox through ImportHints and keeps the ID it returns.
 */
#include "levels/BoxedHints.h"

#include "engine/Class.h"
#include "levels/HintText.h"

COMPONENT(QM_Common::BoxedHints)

namespace QM_Common {

void BoxedHints::HintInitialized() { CurrentHintID = ImportHints(*this, HintBox, CurrentHintID); }

}  // namespace QM_Common
