#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Shows the text of a key on its own object, from the first frame on and in every language. A key that code sets is
// shown the next time.
class LocalizedText : public engine::Component {
 public:
  std::string LocalizationKey;

  void OnFirstFrame() override;
  void OnDestroyed() override;

  FIELDS(LocalizationKey)

 private:
  void Localize();
};

}  // namespace ZARN_QOX
