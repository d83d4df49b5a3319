#pragma once
#include "engine/Component.h"

namespace QM_Common {

class EarnedCoinsPuzzleManager;

// Beside the host of a mini-game: writes down how fast each level was won.
class KeepsResults : public engine::Component {
 public:
  Ref<EarnedCoinsPuzzleManager> host;
  int firstState = 0;  // what the host has saved in the first level

  void Begin();  // the clock of a level

  void OnCreated() override;

  FIELDS(host, firstState)
  OPERATIONS(Begin)

 private:
  void Keep();

  double beganAt = 0;
};

}  // namespace QM_Common
