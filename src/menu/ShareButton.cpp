/*
 * Sends ShareLink as an invitation when its button is clicked. The constructor fills the link from
 * rateUsUrl, and the first frame joins the click before it hides the object.
 */
#include "menu/ShareButton.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "social/referral/Invitation.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::ShareButton)

namespace ZARN_QOX {

ShareButton::ShareButton() : ShareLink(UTF::UtilityData::rateUsUrl) {}

// Seen only where the scene shows it again.
void ShareButton::OnFirstFrame() {
  shareButton = Owner().Get<engine::Button>();
  if (shareButton) shareButton->click.Add(this, &ShareButton::ShareText);
  Owner().Activate(false);
}

void ShareButton::ShareText() { Invitation::Send("QM_Share_Link", "", ShareLink); }

}  // namespace ZARN_QOX
