#pragma once
#include "engine/Component.h"
#include "pages/Names.h"

namespace ZARN_QOX {

// Ways out of the game: a mail to those who made it, and its pages elsewhere.
class WeblinkManager : public engine::Component {
 public:
  Ref<LocalizeText> MailBodyText, MailSubjectText;  // hidden: they turn keys into the player's language
  List<std::string> mailTextLocalize{"QM_C_Mail_Body", "QM_C_Mail_Subject", "QM_C_Mail_Body"};

  void OnLinkClick(Ref<WeblinkSO> link);
  void OnMailLinkClick();
  void ShareMail();
  std::string GetMailBodyText();
  std::string GetMailSubject();
  std::string GetMailString(int index);

  void OnFirstFrame() override;

  FIELDS(MailBodyText, MailSubjectText, mailTextLocalize)
  OPERATIONS(OnLinkClick, OnMailLinkClick, ShareMail)
};

}  // namespace ZARN_QOX
