#pragma once
#include <vector>

#include "engine/Object.h"

namespace QM_Common::QM_Level_918 {

// A place for a piece of track. Where a ball could roll on from it, the pieces on both places are open to each other.
class Point : public engine::Component {
 public:
  Ref<Point> left, right, up, down;
  bool isFull = false;

  void clearPoint() { left = right = up = down = nullptr; }

  FIELDS(isFull)
};

// From start to target, both included; empty when no way leads there. Of ways of one length it is the one that leaves
// upwards, then downwards, then to the right.
std::vector<Point*> ShortestPath(Point& start, Point& target);

}  // namespace QM_Common::QM_Level_918
