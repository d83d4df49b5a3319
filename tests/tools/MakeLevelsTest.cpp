#include "tools/MakeLevels.h"

#include <gtest/gtest.h>

// The search behind all levels that are made: here for the way of a frog, which jumps 1 or 3 stones and mustn't
// touch 4.

namespace {

auto WayTo(int stone) {
  const auto jumps = [](int at) {
    std::vector<std::pair<char, int>> next;
    for (const auto& [name, length] : {std::pair{'a', 1}, {'c', 3}, {'z', -1}})
      if (const int to = at + length; to >= 0 && to < 10 && to != 4) next.emplace_back(name, to);
    return next;
  };
  return levels::Solve(0, jumps, [stone](int at) { return at == stone; });
}

}  // namespace

TEST(MakeLevels, FindsAShortestSolutionOrNone) {
  EXPECT_EQ(WayTo(0), std::vector<char>{});
  EXPECT_EQ(WayTo(8), (std::vector<char>{'a', 'a', 'c', 'c'}));
  EXPECT_EQ(WayTo(4), std::nullopt);
}
