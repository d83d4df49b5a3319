#pragma once
#include "engine/Object.h"

namespace QM_Common::QM_Level_911 {

class Manager_MP_11;

// A field of the signal box's board. Its picture is that of a passed one.
class Tile_MP_11 : public engine::Component {
 public:
  Ref<Manager_MP_11> manager;
  Ref<Tile_MP_11> LeftNode, RightNode, UpNode, DownNode;  // none at the edge
  bool isFilled = false;
  bool stFilled = false;

  void Fill(bool state);
  void Restart() { Fill(stFilled); }

  void OnCreated() override;

  FIELDS(manager, isFilled)

 private:
  Ref<Tile_MP_11> Neighbour(engine::Vector2 direction, float length) const;
};

}  // namespace QM_Common::QM_Level_911
