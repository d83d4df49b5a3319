#pragma once
#include "minigames/box-slide/GameManager.h"

namespace QM_Common::Earned_Coins::P11 {

// Starts the level that it lies on, and keeps it going.
class LevelLoader : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  void OnFirstFrame() override { GameManager::Instance->LoadLevel(); }
  void OnFrame() override { GameManager::Instance->UpdateLevel(); }
};

}  // namespace QM_Common::Earned_Coins::P11
