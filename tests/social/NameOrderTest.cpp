/*
 * Checks how the rows of a list are ordered by name: matches to the typed text come nearest the
 * top, then the alphabet decides, ignoring capitals, and Top says which end is the top.
 */
#include "social/NameOrder.h"

#include <gtest/gtest.h>

#include "engine/List.h"

using ZARN_QOX::OrderByName, ZARN_QOX::Top;

// The children from first to last.
static std::string Ordered(const char* typed, Top top) {
  Object& list = Object::Make("list");
  for (const char* name : {"Rook", "Arrow", "Bell", "rob"}) Object::Make(name, &list);
  OrderByName(
      list, typed, [](const Object& row) { return row.Name(); }, top);
  std::string names;
  for (const Ref<Object>& row : list.Children()) names += row->Name() + " ";
  return names;
}

TEST(NameOrder, PutsWhatIsTypedOnTopAndTheBestHighest) {
  EXPECT_EQ(Ordered("ro", Top::Last), "Bell Arrow Rook rob ");
  EXPECT_EQ(Ordered("ro", Top::First), "rob Rook Arrow Bell ");
  EXPECT_EQ(Ordered("", Top::Last), "Rook rob Bell Arrow ");
  // Nothing matches, so the rows keep the order they were made in.
  EXPECT_EQ(Ordered("x", Top::Last), "Rook Arrow Bell rob ");
}
