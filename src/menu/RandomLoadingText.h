#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/Names.h"

namespace ZARN_QOX {

// Another tip each time it is shown.
class RandomLoadingText : public engine::Component {
 public:
  Ref<engine::Text> text;
  Ref<LocalizedText> loadingLocalizedText;

  void OnEnabled() override;

  FIELDS(text, loadingLocalizedText)
};

}  // namespace ZARN_QOX
