#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// A mail to the makers of the game, ready to be written on.
class MailLinkSO : public engine::Component {
 public:
  static constexpr const char *GameName = "Canvora Vanished", *subj = "Regarding Issue/Feedback";
  static std::string myMess();
  std::string mailTo;

  MailLinkSO();

  FIELDS(mailTo)
};

}  // namespace ZARN_QOX
