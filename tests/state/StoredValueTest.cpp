/*
 * Checks that a second StoredValue of the same name reads what the first one has stored, 5 + 2 =
 * 7, and not its own default 0.
 */
#include "state/StoredValue.h"

#include <gtest/gtest.h>

#include "engine/Files.h"

TEST(StoredValue, KeepsOneNumberAndTellsOfChanges) {
  int told = 0;
  StoredValue<int> hints("hints", 5);
  hints.onValueChanged = [&] { ++told; };
  EXPECT_EQ(hints.GetValue(), 5);
  hints.ChangeValue(2);
  EXPECT_EQ(StoredValue<int>("hints", 0).GetValue(), 7);
  hints.SetValue(9);
  EXPECT_EQ(hints.GetValue(), 9);
  EXPECT_EQ(told, 1);

  StoredValue<float> speed("speed", 0.5f);
  speed.ChangeValue(0.25f);
  EXPECT_EQ(speed.GetValue(), 0.75f);
}
