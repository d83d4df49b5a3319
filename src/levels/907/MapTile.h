#pragma once
#include "engine/Object.h"

namespace Canvora::Level7 {

class Mp7PuzzleManager;

// A piece of the chart: a tap turns it, a swipe sideways shows another picture on it.
class MapTile : public engine::Component {
 public:
  Ref<Mp7PuzzleManager> manager;
  int index = 0, ansIndex = 0;  // the picture that it shows, and its own
  int startIndex = 0;
  engine::Vector3 startRotation;

  bool IsPlaced() const;
  void Restart();
  void Skip();

  void OnCreated() override;
  void OnPressed(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(manager, index, ansIndex)

 private:
  void Show(int picture, engine::Vector3 angles);
};

}  // namespace Canvora::Level7
