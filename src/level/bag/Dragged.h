#pragma once
#include <utility>
#include <vector>

#include "engine/Component.h"
#include "level/story/Animations.h"

namespace QM_Common {

// What the player drags: it hangs above the finger, so that it can be seen. Where it is let go, the thing under the
// finger is asked first, then the one under the picture. Only when both refuse it was dropped wrongly, and the player
// reads why.
class Dragged : public engine::Component {
 public:
  static void HangAbove(Object& picture, const engine::Camera& camera, engine::Vector2 finger);

  // By the thing. What it lacks now is known where it wants the item later.
  void Refuse(const Shared<Animations>& thing, std::string lack = "");
  static constexpr const char *fitsNot = "QM_Drop_Wrong", *needsLook = "QM_Drop_Closer";

 protected:
  virtual bool IsTaken() const = 0;
  // At the end of the drag, when the thing under the finger has been asked. The ground is where things lie beside it.
  void LetGo(const engine::PointerEvent& event, const Object& picture, const Object* ground = nullptr);
  static bool HasAnswer(engine::Vector2 place);                         // whether something there has words for items
  bool TakeRefusals() { return !std::exchange(refusals, {}).empty(); }  // whether there were any

 private:
  struct Refusal {
    Shared<Animations> thing;
    std::string lack;
  };
  std::vector<Refusal> refusals;
};

}  // namespace QM_Common
