#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Shows pictures with English words in them, or texts instead in any other language.
class TextImageChanger : public engine::Component {
 public:
  List<Ref<Object>> Images, Texts;

  void SetImageText();

  void OnEnabled() override;

  FIELDS(Images, Texts)
  OPERATIONS(SetImageText)
};

}  // namespace ZARN_QOX
