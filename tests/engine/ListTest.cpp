/*
 * Checks List and the Shared records taken from it: walking while adding, wrong places, and
 * records that live on.
 */
#include <gtest/gtest.h>

#include "engine/Type.h"

TEST(List, GrowsWhileItIsWalkedAndRefusesWrongPlaces) {
  List<int> list{1, 2, 3};
  int sum = 0;
  for (int item : list) {
    sum += item;
    if (list.Count() < 5) list.Add(10);
  }
  // 1 + 2 + 3 + 10 + 10: both items added on the way are visited.
  EXPECT_EQ(sum, 26);
  EXPECT_THROW(list[5], std::out_of_range);
  EXPECT_THROW(list.RemoveAt(-1), std::out_of_range);
}

namespace {
struct Clue {
  int id = 0;
  FIELDS(id)
};
}  // namespace

TEST(List, SharedRecordOutlivesItsListAndNeverMoves) {
  Shared<Clue> chosen;
  EXPECT_THROW(chosen->id = 1, engine::EmptyReference);
  {
    List<Clue> clues{{1}, {2}};
    chosen = clues.Find([](const Clue& clue) { return clue.id == 2; });
    // A hundred more items must not move the chosen one.
    for (int i = 0; i < 100; ++i) clues.Add({i});
    clues[1].id = 7;
    EXPECT_EQ(chosen, clues.Share(1));
    List<Clue> copy = clues;
    EXPECT_FALSE(chosen == copy.Share(1));
  }
  EXPECT_EQ(chosen->id, 7);
}
