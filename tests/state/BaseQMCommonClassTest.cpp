/*
 * Checks two text helpers, one changing a character and one naming a chapter's game manager.
 */
#include "state/BaseQMCommonClass.h"

#include <gtest/gtest.h>

using Common = QM_Common::BaseQMCommonClass;

TEST(BaseQMCommonClass, ChangesOnlyCharactersThatExist) {
  // Places count from 0; 4 and -1 lie outside, so the text returns unchanged.
  EXPECT_EQ(Common::ChangeCharInString("0000", 2, '1'), "0010");
  EXPECT_EQ(Common::ChangeCharInString("0000", 4, '1'), "0000");
  EXPECT_EQ(Common::ChangeCharInString("0000", -1, '1'), "0000");
}

TEST(BaseQMCommonClass, NamesGameManagersByChapter) {
  EXPECT_EQ(Common::GetQMGameManagerPath(ZARN_QOX::QM46), "Game Manager/QM 46 Game Manager");
}
