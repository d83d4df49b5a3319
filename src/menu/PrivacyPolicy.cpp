/*
 * Shows the policy from its top and opens mail addresses made of localized texts. Say picks a key
 * by its index and lets SupportMail turn it into text with the label's help.
 */
#include "menu/PrivacyPolicy.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/ScrollView.h"
#include "pages/SupportMail.h"
#include "platform/Device.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"

COMPONENT(ZARN_QOX::PrivacyPolicy)

namespace ZARN_QOX {

// Someone who scrolled down and closed the page begins at the top again.
void PrivacyPolicy::OnEnabled() { MoveScrollViewHorizontally(1); }
void PrivacyPolicy::OnFirstFrame() {
  QM_Common::Bind(this, contactUs, &PrivacyPolicy::OnContactUsClick);
  QM_Common::Bind(this, cloase, &PrivacyPolicy::Close);
}

std::string PrivacyPolicy::Say(const Ref<LocalizeText>& label, int key) const {
  // The list must hold three entries: OnContactUsClick uses 0 and 1, ShareMail 1 and 2.
  return SupportMail::Say(label, mailTextLocalize[key]);
}
void PrivacyPolicy::OnContactUsClick() {
  platform::Device::OpenAddress(SupportMail::Address(Say(MailSubjectText, 1), Say(MailBodyText, 0)));
  UTF::UtilityClass::AnalyticsForMail();
}
void PrivacyPolicy::ShareMail() {
  platform::Device::OpenAddress(SupportMail::ShortAddress(Say(MailBodyText, 1), Say(MailBodyText, 2)));
}
void PrivacyPolicy::Close() { QM_Common::SetShown(PrivacyPanel, false); }
void PrivacyPolicy::MoveScrollViewHorizontally(float position) {
  // It is the vertical position that moves, whatever the name says: 1.4 becomes 1, and -0.2
  // becomes 0.
  if (privacyScrollView) privacyScrollView->SetVerticalPosition(std::clamp(position, 0.0f, 1.0f));
}

}  // namespace ZARN_QOX
