#pragma once
#include "engine/Text.h"

namespace QM_Common::Earned_Coins::P11 {

// Where the level's number stands.
class LevelText : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<engine::Text> text;

  void OnCreated() override { text->Write("1"); }

  FIELDS(text)
};

}  // namespace QM_Common::Earned_Coins::P11
