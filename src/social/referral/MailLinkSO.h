#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// A mail to the makers of the game, ready to be written on.
class MailLinkSO : public engine::Component {
 public:
  std::string mailTo;

  FIELDS(mailTo)
};

}  // namespace ZARN_QOX
