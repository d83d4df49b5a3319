/*
 * Finds a shortest way between two points by a breadth-first search over their links.
 */
#include "levels/918/Point.h"

#include <algorithm>
#include <deque>
#include <map>

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_918::Point)

namespace QM_Common::QM_Level_918 {

std::vector<Point*> ShortestPath(Point& start, Point& target) {
  // Also marks what was reached. The start has no predecessor, which ends the walk back.
  std::map<Point*, Point*> cameFrom{{&start, nullptr}};
  for (std::deque<Point*> waiting{&start}; !waiting.empty(); waiting.pop_front()) {
    Point* point = waiting.front();
    if (point == &target) {
      std::vector<Point*> path;
      for (; point; point = cameFrom.at(point)) path.push_back(point);
      std::ranges::reverse(path);
      return path;
    }
    // emplace fails for a point already reached, so circles end and its first way stays.
    for (const Ref<Point>& next : {point->up, point->down, point->right, point->left})
      if (next && cameFrom.emplace(next.Get(), point).second) waiting.push_back(next.Get());
  }
  return {};
}

}  // namespace QM_Common::QM_Level_918
