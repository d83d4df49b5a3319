#pragma once
#include "engine/Object.h"
#include "level/Names.h"

namespace VANTORI::LEVEL6::Puzzle1 {

class PointScript;
class PuzManagerScripts;

// One of the two rings.
class DragCircle : public engine::Component {
 public:
  List<Ref<PointScript>> thisCirclePoints;  // against the clock, at equal distances
  Ref<PuzManagerScripts> puzManager;
  Ref<QM_Common::AudioManager> audio;  // 0 it turns

  void Down();

  FIELDS(thisCirclePoints, puzManager, audio)
  OPTIONAL(audio)
  OPERATIONS(Down)
};

}  // namespace VANTORI::LEVEL6::Puzzle1
