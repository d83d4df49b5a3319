#pragma once
#include "engine/Object.h"
#include "level/Names.h"

namespace VANTORI::LEVEL6::Puzzle1 {

class PointScript;
class PuzManagerScripts;

// A sign on the rings.
class SymbolMovement : public engine::Component {
 public:
  Ref<PuzManagerScripts> puzManager;
  Ref<PointScript> currentNodePos, stNode;  // where it lies, and lay at first
  Ref<QM_Common::AudioManager> audio;       // 1 it is tapped

  void GoToPoint();

  void OnCreated() override { stNode = currentNodePos; }
  void OnPressed(const engine::PointerEvent& event) override;

  FIELDS(puzManager, currentNodePos, audio)
  OPTIONAL(audio)
};

}  // namespace VANTORI::LEVEL6::Puzzle1
