#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// A button that invites somebody to the challenge of the day.
class DailyChallengeShare : public engine::Component {
 public:
  Ref<engine::Button> ShareBtn;

  void OnFirstFrame() override;
  void ShareLink();

  FIELDS(ShareBtn)
  REQUIRED()
};

}  // namespace ZARN_QOX
