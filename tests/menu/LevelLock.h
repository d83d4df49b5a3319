#pragma once
#include "engine/Component.h"

// Locks a level while the game runs: a start would open it again.
class LevelLock : public engine::Component {
 public:
  void Lock(int level);
  void GoTo(std::string scene);

  OPERATIONS(Lock, GoTo)
};
