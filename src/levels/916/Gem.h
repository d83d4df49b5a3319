#pragma once
#include "engine/Tween.h"

namespace QM_Common::QM_Level_916 {

class MP16PuzzleManager;
class NodePoint;

// A gem on a node of the star gate. Pressed and let go over a free neighbouring node, it moves there, and each gem of
// its train takes the place of the one before it.
class Gem : public engine::Component {
 public:
  Ref<MP16PuzzleManager> manager;
  List<Ref<Gem>> body;          // its train, the nearest first
  List<Ref<Object>> winPoints;  // where it may end
  Ref<NodePoint> holdingNode;   // the gem lies there from the start
  bool CanClick = true;         // those of a train can't
  Ref<NodePoint> startNode;

  bool IsPlaced() const;
  void Restart();
  void Skip();

  void OnCreated() override;
  void OnPressed(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(manager, body, winPoints, holdingNode, CanClick)

 private:
  void MoveStart(NodePoint& target);
  void Glide(Ref<NodePoint> node, float seconds, float after);
  void Put(const Object& place);
  engine::Tween moving;
};

}  // namespace QM_Common::QM_Level_916
