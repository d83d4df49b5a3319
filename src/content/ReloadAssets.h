#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

class LoadingPage;

// Throws away what was downloaded of the current level, and opens it anew: for a level that came damaged.
class ReloadAssets : public engine::Component {
 public:
  Ref<LoadingPage> loadingPage;

  void LoadAgain();

  void OnFirstFrame() override;

  FIELDS(loadingPage)
};

}  // namespace ZARN_QOX
