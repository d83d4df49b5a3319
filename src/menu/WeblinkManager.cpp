/*
 * Opens the game's pages and mails in other programs and reports the use to analytics. Mail texts
 * are made by handing a key to one of two text components through SupportMail::Say, so those
 * components are shared between the calls.
 */
#include "menu/WeblinkManager.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "menu/WeblinkSO.h"
#include "pages/SupportMail.h"
#include "platform/Device.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::WeblinkManager)

namespace ZARN_QOX {

namespace UtilityClass = UTF::UtilityClass;

void WeblinkManager::OnFirstFrame() { GetMailBodyText(); }

void WeblinkManager::OnLinkClick(Ref<WeblinkSO> link) {
  platform::Device::OpenAddress(link->url);
  // An id outside the five kinds still opens its address but reports nothing.
  switch (link->id) {
    case WeblinkSO::WhatsAppNumber:
      return UtilityClass::AnalyticsForWhatsAppNumber();
    case WeblinkSO::Instagram:
      return UtilityClass::AnalyticsForInstagram();
    case WeblinkSO::FaceBook:
      return UtilityClass::AnalyticsForFaceBook();
    case WeblinkSO::Twitter:
      return UtilityClass::AnalyticsForTwitter();
    case WeblinkSO::WhatsAppChannel:
      return UtilityClass::AnalyticsForWhatsAppChannel();
  }
}

// The body is asked for anew: the language may have changed since it was written.
void WeblinkManager::OnMailLinkClick() {
  const std::string body = GetMailBodyText();
  platform::Device::OpenAddress(SupportMail::Address(GetMailSubject(), body));
  UtilityClass::AnalyticsForMail();
}
void WeblinkManager::ShareMail() {
  // Taken into a string of its own first, because subject and body both go through MailBodyText
  // here.
  const std::string subject = GetMailString(1);
  platform::Device::OpenAddress(SupportMail::ShortAddress(subject, GetMailBodyText()));
}

std::string WeblinkManager::GetMailBodyText() {
  // The key counts categories from 1: CurrentCategory 0 gives "QM_C_Mail_Body_QM1".
  return SupportMail::Say(MailBodyText, "QM_C_Mail_Body_QM" + engine::ToText(UTF::UtilityData::CurrentCategory + 1));
}
std::string WeblinkManager::GetMailSubject() { return SupportMail::Say(MailSubjectText, mailTextLocalize[1]); }
// The index isn't checked; with the default list it must be 0 to 2.
std::string WeblinkManager::GetMailString(int index) { return SupportMail::Say(MailBodyText, mailTextLocalize[index]); }

}  // namespace ZARN_QOX
