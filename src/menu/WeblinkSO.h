#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// A page of the game elsewhere; its address stands in the settings.
class WeblinkSO : public engine::Component {
 public:
  int id = 0;  // 1 WhatsApp number, 2 Instagram, 3 Facebook, 4 Twitter, 5 WhatsApp channel
  std::string url;

  FIELDS(id)
};

}  // namespace ZARN_QOX
