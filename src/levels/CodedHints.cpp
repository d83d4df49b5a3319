/*
 * Each call reads the whole text again and numbers its hints onward.
 */
#include "levels/CodedHints.h"

#include "engine/Class.h"
#include "levels/HintText.h"

COMPONENT(QM_Common::CodedHints)

namespace QM_Common {

void CodedHints::SetupAuto() { CurrentHintID = SetUpHints(*this, AllCodes, CurrentHintID); }

}  // namespace QM_Common
