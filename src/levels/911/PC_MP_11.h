#pragma once
#include "engine/Tween.h"

namespace QM_Common::QM_Level_911 {

class Manager_MP_11;
class Tile_MP_11;

// The engine. A swipe sends it one field on, if it hasn't been there.
class PC_MP_11 : public engine::Component {
 public:
  Ref<Manager_MP_11> manager;
  Ref<Tile_MP_11> currentTile;  // it starts there
  Ref<Tile_MP_11> stTile;

  void Put(const Object& place);
  void Restart();

  void OnFirstFrame() override;
  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(manager, currentTile)

 private:
  void MoveToTarget(int x, int y);
  void Arrive(Tile_MP_11& tile);
  engine::Tween moving;
};

}  // namespace QM_Common::QM_Level_911
