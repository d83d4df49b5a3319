#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/Names.h"

namespace ZARN_QOX {

// The terms and what is stored, to read, and a way to ask about them.
class PrivacyPolicy : public engine::Component {
 public:
  List<std::string> mailTextLocalize{"QM_C_Mail_Body", "QM_C_Mail_Subject", "QM_C_Mail_Body"};
  Ref<LocalizeText> MailBodyText, MailSubjectText;
  Ref<engine::Button> contactUs, cloase;
  Ref<Object> PrivacyPanel;
  Ref<engine::ScrollView> privacyScrollView;

  void OnContactUsClick();
  void ShareMail();
  void Close();
  void MoveScrollViewHorizontally(float position);  // 1: to the top of the text

  void OnEnabled() override;
  void OnFirstFrame() override;

  FIELDS(mailTextLocalize, MailBodyText, MailSubjectText, contactUs, cloase, PrivacyPanel, privacyScrollView)
  OPTIONAL(MailBodyText, MailSubjectText, contactUs)
  OPERATIONS(OnContactUsClick, ShareMail, Close, MoveScrollViewHorizontally)

 private:
  std::string Say(const Ref<LocalizeText>& label, int key) const;
};

}  // namespace ZARN_QOX
