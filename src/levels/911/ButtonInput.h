#pragma once
#include "engine/Component.h"

namespace QM_Common::QM_Level_911 {

// A key of the ticket machine.
class ButtonInput : public engine::Component {
 public:
  std::string btn_ID;  // its digit

  FIELDS(btn_ID)
};

}  // namespace QM_Common::QM_Level_911
