#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// The badge of the way to the invitations: how many players have come whose coins wait there.
class InvitedCount : public engine::Component {
 public:
  Ref<Object> badge;
  Ref<engine::Text> number;

  void OnFirstFrame() override;

  FIELDS(badge, number)

 private:
  void Show();
};

}  // namespace ZARN_QOX
