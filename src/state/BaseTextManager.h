#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Holds the game's two fonts.
class BaseTextManager : public engine::Component {
 public:
  static inline Ref<BaseTextManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;
  static constexpr int Order = -700;

  std::string CommonFont, NewFont;  // for Thai, and for every other language

  FIELDS(CommonFont, NewFont)
};

}  // namespace ZARN_QOX
