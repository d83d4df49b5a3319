#pragma once
#include <vector>

namespace QM_Common {

// Which of so many things can be reached from the first ones, from neighbour to neighbour. `joins(from, to)` says
// whether two are neighbours and the way leads on.
template <class Joins>
std::vector<bool> Reached(int count, std::vector<int> first, Joins joins) {
  std::vector<bool> isFound(count);
  for (const int one : first) isFound[one] = true;
  for (size_t next = 0; next < first.size(); ++next)
    for (int to = 0; to < count; ++to)
      if (!isFound[to] && joins(first[next], to)) {
        isFound[to] = true;
        first.push_back(to);
      }
  return isFound;
}

}  // namespace QM_Common
