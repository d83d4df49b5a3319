#pragma once
#include <deque>

#include "engine/Component.h"
#include "engine/Tween.h"
#include "level/SaveManager.h"
#include "level/views/ZoomShots.h"

namespace QM_Common {

// Opens and closes views of one kind, close-ups or inner panels, one at a time. Who opens or closes one first ends the
// movement that still runs, with its events, so that nothing stays half open or blocked.
class ViewManager : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  bool CanPlayOpenCloseAnimation = true;

  FIELDS(BaseLevelManager)
  OPTIONAL(BaseLevelManager)

 protected:
  using Saved = List<JSONIntKeyListValue> LevelData::*;

  // Busy: the pointer is stopped, hints are off and the frame's button does nothing.
  virtual void SetBusy(bool value) = 0;
  void Block(bool value);

  // Before any opening or closing. False inside InOneGo: then `again` is called right after it.
  bool MakeWay(std::function<void()> again);
  // What listeners ask for meanwhile waits for its end.
  void InOneGo(const std::function<void()>& steps);
  void WithAnimation(bool value, const std::function<void()>& call);  // for the length of the call
  // Always on a later frame. Until then the pointer is stopped.
  void OpenLater(float delay, bool animated, std::function<void()> open);

  static void Centre(Object& object);  // where it stays while it is open
  // Between the middle of the screen and a place in the world
  void FlyIn(Object& object, engine::Vector3 from, float seconds, engine::Ease ease);
  void FlyOut(Object& object, engine::Vector3 to, float seconds, engine::Ease ease);
  void WhenThere(std::function<void()> end);

  static void EndTalkIn(const Object& view);  // before the player leaves it

  void TakeClue(View& view, Saved saved);
  void RestoreClue(View& view, const List<int>& turnedOn);
  void Complete(const View& view, bool callOnNext);

 private:
  bool IsMoving() const;
  void Move(Object& object, float scale, engine::Vector3 to, float seconds, engine::Ease ease);

  std::vector<engine::Tween> moves;  // of the opening or closing on its way
  std::deque<std::function<void()>> waiting;
  bool inOneGo = false;
};

}  // namespace QM_Common
