#pragma once
#include "level/AudioManager.h"

namespace QM_Common::Shooters {

class BallHolder;

// The place for a second ball. A press there exchanges it for the loaded one.
class ExchangeBall : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<BallHolder> ballHolder;
  Ref<QM_Common::AudioManager> audioManager;

  void OnPressed(const engine::PointerEvent&) override;

  FIELDS(ballHolder, audioManager)
};

}  // namespace QM_Common::Shooters
