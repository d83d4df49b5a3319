#pragma once
#include <deque>
#include <functional>

#include "engine/Component.h"

namespace QM_Common {

// A board that moves by itself after a move of the player. Nobody has to wait for it: presses that come too early are
// kept, and answered in their order.
class KeepsPresses : public engine::Component {
 public:
  // Begins whatever answers a press: if (MustWait(isMoving, [this, &piece] { Pick(piece); })) return;
  // It is called again when the board rests and all earlier presses are answered.
  bool MustWait(bool isMoving, std::function<void()> press);
  void ForgetPresses();

 protected:
  virtual bool IsOver() const { return false; }  // then nothing is answered any more
  // More don't wait: whoever presses on and on doesn't mean each of them.
  virtual int MostWaiting() const { return 4; }
  bool HasWaited() const { return isAsked; }  // the press that is being answered

 private:
  engine::Routine Answer();

  std::deque<std::function<void()>> waiting;
  engine::RoutineHandle answering;
  bool isAsked = false;  // the first one that waits, just now
};

}  // namespace QM_Common
