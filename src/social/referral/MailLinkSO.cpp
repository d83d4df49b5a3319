/*
 * Prepares the support mail once, in the constructor, with blanks at the end for the player to
 * fill in.
 */
#include "social/referral/MailLinkSO.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "pages/SupportMail.h"
#include "platform/Device.h"

COMPONENT(ZARN_QOX::MailLinkSO)

namespace ZARN_QOX {

std::string MailLinkSO::myMess() {
  // A version code of 57 appears as "1.57".
  return std::string("Hello QOX,\n\nGame: ") + GameName + "\nFor Version: 1." +
         engine::ToText(platform::Device::VersionCode()) + "\n\nWrite Your Issue : \nFor Level: \nComment : ";
}

MailLinkSO::MailLinkSO() : mailTo(SupportMail::AddressOf(subj, myMess())) {}

}  // namespace ZARN_QOX
