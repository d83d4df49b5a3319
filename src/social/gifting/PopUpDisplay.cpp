/*
 * Shows the message that belongs to a name and opens the popup around it. Disabling hides all
 * messages again, so that the next opening starts with none of them.
 */
#include "social/gifting/PopUpDisplay.h"

#include "engine/Class.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::PopUpDisplay)

using QM_Common::SetShown;

namespace ZARN_QOX {

// Names are compared exactly. One that isn't in the table shows no message, but the popup is still
// activated.
void PopUpDisplay::openpopup(std::string name) {
  const std::pair<const char*, Ref<Object>> messages[] = {{"Success", Successfullysend},
                                                          {"AmountHeigherGold", AmountHeigherErrorForGold},
                                                          {"AmountHeigherKey", AmountHeigherErrorForKey},
                                                          {"MaxShare", MaxShare},
                                                          {"NumbersOnly", NumbersOnly}};
  // The message is set before the owner is activated, so the popup doesn't open without it.
  for (const auto& [key, message] : messages)
    if (name == key) SetShown(message, true);
  Owner().Activate(true);
}

void PopUpDisplay::OnDisabled() {
  SetShown({Successfullysend, AmountHeigherErrorForGold, AmountHeigherErrorForKey, MaxShare, NumbersOnly}, false);
  Owner().Activate(false);  // also when the store around it was closed
}

}  // namespace ZARN_QOX
