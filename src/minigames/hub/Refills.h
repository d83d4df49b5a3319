#pragma once
#include <functional>

#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// How long the player waits for the daily refill of lives and of play time, on two labels that a page may have.
class Refills {
 public:
  void Restart(engine::Component& page, const Ref<engine::Text>& livesLabel, const Ref<engine::Text>& timeLabel,
               std::function<void()> ended = {});  // called for each of the two
  void Forget();                                   // the routines have ended with their page

 private:
  engine::RoutineHandle lives, playTime;
};

// Writes the time that is left, every frame until nothing is.
engine::Routine CountDown(engine::Component& page, Ref<engine::Text> label, float seconds, std::function<void()> ended,
                          std::function<void(int left)> ticked = {});

}  // namespace ZARN_QOX
