#pragma once
#include "level/hints/BaseHintManager.h"

namespace QM_Common {

// The hint manager that all levels use: closing a view selects the hint that led into it again.
class NewBaseHintManager : public BaseHintManager {
 public:
  void OnCloseButtonClicked() override;
};

}  // namespace QM_Common
