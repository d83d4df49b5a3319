#pragma once
#include "engine/Component.h"
#include "social/Names.h"

namespace ZARN_QOX {

// What became of giving or asking, over the panel.
class PopUpDisplay : public engine::Component {
 public:
  Ref<Object> Successfullysend, AmountHeigherErrorForGold, AmountHeigherErrorForKey, MaxShare, NumbersOnly;

  void openpopup(std::string name);
  void OnDisabled() override;

  FIELDS(Successfullysend, AmountHeigherErrorForGold, AmountHeigherErrorForKey, MaxShare, NumbersOnly)
  REQUIRED()
};

}  // namespace ZARN_QOX
