#pragma once
#include "engine/Object.h"

namespace QM_Common::QM_Level_920 {

class Mp20PuzzleManager;

// A dark lamp with a number: so many cables it still needs. They are pulled from lamp to lamp. Its children are the
// numbers from 1 on; when it needs none any more, it makes way for the lit one behind it.
class BoxTile : public engine::Component {
 public:
  Ref<Mp20PuzzleManager> manager;
  List<Ref<Object>> neighbours;  // the lamps that a cable reaches
  int LineCount = 0;
  int startLineCount = 0;

  void Restart() { Need(startLineCount); }

  void OnCreated() override;
  void OnHeld(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(manager, neighbours, LineCount)

 private:
  void Need(int lines);
  engine::Vector2 Finger(const engine::PointerEvent& event) const;
};

}  // namespace QM_Common::QM_Level_920
