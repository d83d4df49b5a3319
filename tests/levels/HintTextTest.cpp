/*
 * Checks how lines of text become hints, in the two ways they can be written. The fixture builds a
 * bare level with one step and one panel that a line can refer to. The text goes in through
 * HintBox and HintInitialized or through SetUpHints, and Describe turns each resulting hint into a
 * short string that the tables can compare.
 */
#include <gtest/gtest.h>
#include "engine/Numbers.h"
#include "level/BaseLevelManager.h"
#include "level/story/AnimationManager.h"
#include "level/views/InnerPanelManager.h"
#include "levels/901/HintManager_901.h"
#include "levels/HintText.h"

// Hints written as lines of text, for whoever makes a level.

namespace {

using QM_Common::HintClueObjects;

class HintText : public testing::Test {
 protected:
  Object& level = Object::Make("level");
  // Inactive() runs within this initializer, so the level is switched off before its first
  // component is added. The fields must keep this order.
  QM_Common::QM_Level_901::HintManager_901& hints = Inactive().Add<QM_Common::QM_Level_901::HintManager_901>();
  QM_Common::AnimationManager& steps = level.Add<QM_Common::AnimationManager>();
  QM_Common::InnerPanelManager& panels = level.Add<QM_Common::InnerPanelManager>();

  HintText() {
    auto& root = level.Add<QM_Common::BaseLevelManager>();
    root.AnimationManager = &steps;
    root.InnerPanelManager = &panels;
    hints.BaseLevelManager = &root;
    // Animation 2 with step 1 holds item 7, and panel 4 holds item 5. These are the @7 and @5 of
    // the tables; other numbers find nothing.
    steps.Animations.Add(QM_Common::Animations()).UniqueID = 2;
    auto& step = steps.Animations[0].AnimationTypes.Add(QM_Common::AnimationType());
    step.UniqueID = 1;
    step.InventoryUniqueID = 7;
    auto& panel = panels.InnerPanels.Add(QM_Common::InnerPanels());
    panel.UniqueID = 4;
    panel.InventoryObjectUniqueID = 5;
  }

  // "type name", then L, F, C for its flags, "@" an item, ">" hints that come first
  static std::string Describe(const HintClueObjects& hint) {
    // The hint's type is the index here, so the order must match the enum; "-" stands for a line
    // whose type was not recognized.
    const char* const types[] = {"-", "BG", "ZS", "IN", "IP", "DC", "SG"};
    std::string text = types[static_cast<int>(hint.HintType)];
    text += " " + hint.Name + " ";
    if (hint.IsLast) text += "L";
    if (hint.IsFreeHint) text += "F";
    if (hint.IsClose) text += "C";
    if (hint.InventoryObjectUniqueID != -1) text += "@" + engine::ToText(hint.InventoryObjectUniqueID);
    if (hint.UseRedirectHints) text += ">";
    for (const auto& first : hint.RedirectHints) text += (first.IsRedirect ? "" : "!") + engine::ToText(first.HintID);
    return text;
  }

 private:
  Object& Inactive() {  // nothing of the scene around it exists
    level.Activate(false);
    return level;
  }
};

}  // namespace

TEST_F(HintText, SaysWhatAHintPointsAt) {
  // The number after the dot picks an animation or a panel. "Box IN.2, 1" finds animation 2 and
  // its step 1, hence @7, and 1 is also the hint that comes first. Spaces, empty parts and words
  // among the numbers are passed over, and 2.9 counts as 2. An unknown animation or panel costs
  // the hint its item but not the hint itself.
  const std::pair<const char*, const char*> lines[] = {
      {"Hall BG", "BG Hall BG_0 "},
      {"Drawer zs, 3, x,5", "ZS Drawer zs_0 >35"},
      {"Key DC,", "DC Key DC_0 LFC"},
      {"Lock SG,2.9", "SG Lock SG_0 >2"},
      {"Box IN.2, 1", "IN Box IN_0 L@7>1"},
      {"Box IN,6.2,1", "IN Box IN_0 L@7>6"},
      {"Box IN.2,,1,", "IN Box IN_0 L@7>1"},
      {"Box IN.2", "IN Box IN_0 L"},
      {"Box IN.2,1,1", "IN Box IN_0 L>11"},
      {"Box IN.9,1", "IN Box IN_0 L>1"},
      {"Kit IP. 4", "IP Kit IP_0 @5"},
      {"Kit IP.8", "IP Kit IP_0 "},
      {"a,BG", "BG  >"},
      {"Hall BX", "-  "},
      {"G", "-  "},
  };
  for (const auto& [line, hint] : lines) {
    // Hints are appended and their number runs on, so both start afresh for each line; the table
    // expects one hint with names ending in _0.
    hints.HintClueObjects.Clear();
    hints.CurrentHintID = 0;
    hints.HintBox = line;
    hints.HintInitialized();
    ASSERT_EQ(hints.HintClueObjects.Count(), 1) << line;
    EXPECT_EQ(Describe(hints.HintClueObjects[0]), hint) << line;
  }
}

TEST_F(HintText, AddsOneForEachLineAndTellsStepsAndPanels) {
  hints.CurrentHintID = 10;
  // Blank lines and the last line break make no hint, so three remain, with the numbers 10, 11 and
  // 12, and the next free one is 13.
  hints.HintBox = "Hall BG\r\n\r\nBox IN.2,1\nKit IP.4\n";
  hints.HintInitialized();
  ASSERT_EQ(hints.HintClueObjects.Count(), 3);
  for (int i = 0; i < 3; ++i) {
    const HintClueObjects& hint = hints.HintClueObjects[i];
    EXPECT_EQ(hint.UniqueID, 10 + i);
    EXPECT_EQ(hint.NextHintID, 11 + i);
    ASSERT_EQ(hint.OrderIDs.Count(), 1);
    EXPECT_EQ(hint.OrderIDs[0], 10 + i);
  }
  EXPECT_EQ(hints.CurrentHintID, 13);
  // The link goes both ways: the step and the panel learn the number of the hint that named them.
  EXPECT_EQ(steps.Animations[0].AnimationTypes[0].HintUniqueID, 11);
  EXPECT_EQ(panels.InnerPanels[0].InnerPanelHintID, 12);
}

TEST_F(HintText, IsWrittenAnotherWayInSomeLevels) {
  // Here a comma must follow the type at once, so "Key IN,.2,1" finds item 7 while "Key IN.2,1"
  // has no known type. What comes before the dot is the earlier hint: "5.2, 1,9" gives 5, and the
  // 9 is ignored.
  const std::pair<const char*, const char*> lines[] = {
      {"Hall BG", "BG Hall BG_0 "},
      {"Drawer zs, 3, x,5", "ZS Drawer zs_0 >35"},
      {"Lock SG,2", "-  >2"},
      {"Key IN,.2,1", "IN Key IN_0 L@7>"},
      {"Key IN,5.2, 1,9", "IN Key IN_0 L@7>5"},
      {"Key IN.2,1", "-  >1"},
      {"Key IN,.9,1", "IN Key IN_0 L>"},
      {"Kit IP,.4,x", "IP Kit IP_0 @5>"},
      {"Kit IP,.4", "IP Kit IP_0 @5>"},
      {"a,BG", "BG  >"},
  };
  for (const auto& [line, hint] : lines) {
    hints.HintClueObjects.Clear();
    // The result is the next free number: one hint from 0 on gives 1.
    EXPECT_EQ(QM_Common::SetUpHints(hints, line, 0), 1) << line;
    EXPECT_EQ(Describe(hints.HintClueObjects[0]), hint) << line;
  }
}

TEST_F(HintText, BindsWhatIsTakenToItsRoom) {
  EXPECT_EQ(QM_Common::SetUpHints(hints, "Hall BG\r\n\r\nCellar BG, 0\nKey DC\nBox IN,.2,1", 10), 14);
  // Four hints from 10 on end at 14. The first three are ordered by their place in the list, 0 to
  // 2, whatever the starting number, and the key carries a 0 besides; the last has its own number,
  // 13.
  const std::pair<int, std::vector<int>> orders[] = {{0, {0}}, {1, {1}}, {2, {2, 0}}, {3, {13}}};
  for (const auto& [hint, ids] : orders) {
    ASSERT_EQ(hints.HintClueObjects[hint].OrderIDs.Count(), static_cast<int>(ids.size())) << hint;
    for (int i = 0; i < static_cast<int>(ids.size()); ++i)
      EXPECT_EQ(hints.HintClueObjects[hint].OrderIDs[i], ids[static_cast<size_t>(i)]) << hint;
  }
}
