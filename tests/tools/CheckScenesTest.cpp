/*
 * Runs the checker on small scenes with known mistakes and compares all that it prints, word for
 * word. Check() starts the tool, tests its exit code and hands back the text, which each test
 * holds against a list. A message too many, one too few or a changed order therefore fails as
 * well. Whoever changes a scene under tests/tools, a rule or the wording of a message has to
 * change the list here too.
 */
#include <gtest/gtest.h>

#include "tests/Tool.h"

// The scene checker, called as a level's author calls it.

namespace {

// Takes a scene's bare name: "stuck" is reported as scenes/stuck.json. The exit code is 0 for a
// scene without mistakes and 1 as soon as there is one, also when the scene doesn't exist.
std::string Check(const std::string& scenes, int exitCode) {
  // Error output is led into the same text, so the comparison doesn't depend on which of the two
  // streams a message takes. The path of the assets is relative to the folder in which the command
  // runs.
  const Told told = RunTool("check-scenes", "--assets=tests/tools " + scenes + " 2>&1");
  // ASSERT_EQ can't stand here, since it returns without a value. After a wrong exit code the text
  // still goes back, and the caller's comparison shows what differs.
  EXPECT_EQ(told.exitCode, exitCode) << told.text;
  return told.text;
}

}  // namespace

// Here are the misspelt, the ambiguous, the empty and the missing. A near name is offered where
// there is one: contents is one letter away from content. The name handle fits several objects, so
// the checker asks for more of the path instead of taking the first. Messages aren't gathered by
// object: room/list comes at the top for its unknown field and again further down for what is
// empty.
TEST(CheckScenes, NamesEveryMistakeWithItsPlace) {
  // The number of scenes belongs to the answer: without it, a checker that had read nothing would
  // look just as content.
  EXPECT_EQ(Check("flawless", 0), "no mistakes; scenes: 1\n");
  // The raw string begins with the line break after its bracket, so the answer gets one put before
  // it. That way every message can stand at the start of a line.
  EXPECT_EQ("\n" + Check("faulty", 1), R"(
scenes/faulty.json: room/list: engine::ScrollView.contents: there is no such field; did you mean content?
scenes/faulty.json: room/close: engine::Button.click: 'ZoomShotManager.CloseCurrentZoomShots()': there is no operation CloseCurrentZoomShots; did you mean CloseCurrentZoomShot?
scenes/faulty.json: room/close: engine::Button.click: 'handle: Activate(true)': there are several objects handle: write more of the path
scenes/faulty.json: managers: QM_Common::ZoomShotManager.ZoomShots[1].ZoomShotObject: is empty (engine::Object)
scenes/faulty.json: managers: ZARN_QOX::LevelSettingsPage.GameManager: is empty (ZARN_QOX::GameManager)
scenes/faulty.json: room/lost: engine::Picture.picture: there is no file art/no-such-picture.png
scenes/faulty.json: room/title: engine::Text.text: there is no text QM_No_Such_Text
scenes/faulty.json: room/close: engine::Button.click: known: Text.Write('sounds/no-such-sound.wav'): there is no file sounds/no-such-sound.wav
scenes/faulty.json: room/list: engine::ScrollView.content: is empty (engine::Object)
scenes/faulty.json: room/list: engine::Animator.clips: open: there is no child door
scenes/faulty.json: room/list: engine::Animator.clips: there is no clip close
)");
  // A scene that isn't there gives this one line and still exit code 1, so a mistyped name can't
  // pass for a scene without mistakes.
  EXPECT_EQ(Check("missing", 1), "scenes/missing.json is missing\n");
}

// These are mistakes that a player would run into: a page covers everything and has no button that
// leads out, or a button calls nothing and nothing names it. Texts are measured language by
// language, and just those that don't fit are listed: QM_Drop_Wrong is too long in three. Pictures
// are looked into as well: one that is marked opaque must be drawn up to its edges, which
// chest.png is not.
TEST(CheckScenes, NamesWhatStopsAPlayer) {
  EXPECT_EQ("\n" + Check("stuck", 1), R"(
scenes/stuck.json: room/open: engine::Button.click: isn't heard: other buttons have a ButtonSound
scenes/stuck.json: room/open/word: ZARN_QOX::LocalizeText.localizationKey: QM_Common_Language is too long in ENGLISH, GERMAN, VIETNAMESE
scenes/stuck.json: room/strip: engine::Picture: comes over open, for which somebody may be reaching
scenes/stuck.json: room/vase: engine::Button.click: QM_Drop_Wrong is too long in GREEK, RUSSIAN, VIETNAMESE
scenes/stuck.json: room/curtain: engine::Picture.opaque: art/props/chest.png has holes: it must be drawn up to its edges
scenes/stuck.json: room/chest-done: engine::Picture.picture: leaves a hole where chest was: it must be drawn whole
scenes/stuck.json: page: engine::Picture: covers everything, and no button leads out
scenes/stuck.json: page/close: engine::Button.click: calls nothing, and nothing names the button
)");
}

// Both messages are about one component, but about different fields: the texts are too few, and
// the badge lies in the wrong place. Its place among its siblings counts, first below a store's
// button or third at home, so a child put before it is enough to break the rule.
TEST(CheckScenes, KnowsWhereBadgesBelong) {
  EXPECT_EQ("\n" + Check("badges", 1), R"(
scenes/badges.json: give: ZARN_QOX::getShareAnRequestCount.RequestCountText: has too few numbers
scenes/badges.json: give: ZARN_QOX::getShareAnRequestCount.RequestCountObject: give/badge must be the first child of a store's button, or the third at home
)");
}

// Many of these rules tie one list to another by number or by length, so an entry that is added,
// moved or taken out can break something far away. ZoomShots has 3 entries where BGs has 2, and
// PlayAnimation(4, 5, true) asks for a step that doesn't exist. Others are about time: 'oiled' is
// saved in OnCompleted, so a player who quits while the step still plays would never get it, while
// OnStarted comes before that. Others again are sums: MaxCount is 6 where 5 is right.
TEST(CheckScenes, KnowsTheRulesOfLevels) {
  // The tool gets one scene, yet many messages begin with a file below parts: a level is put
  // together from several files. One object can even be reported from two of them, as
  // level/hintManager is from the scene and from parts/workshop/hints.json.
  EXPECT_EQ("\n" + Check("faulty-level", 1), R"lines(
scenes/faulty-level.json: level: QM_Common::BaseLevelManager.CurrentLevelName: names files: letters, digits, _ and - only
parts/workshop.json: level: QM_Common::BaseLevelManager.ZoomShots: has 3 entries, BGs has 2
parts/workshop/garden.json: rooms/garden/things/toShed: engine::Button.click: 'BaseLevelManager.ChangeToBG(2)': there is no such room
scenes/faulty-level.json: level/animationManager: QM_Common::AnimationManager.Animations[1].UniqueID: is missing or taken: 0
scenes/faulty-level.json: level/animationManager: QM_Common::AnimationManager.Animations[0].AnimationTypes[0].AnimationClip: its animator has no clip 'lock'
scenes/faulty-level.json: level/animationManager: QM_Common::AnimationManager.Animations[0].AnimationTypes[2].UniqueID: must be its place in the list
scenes/faulty-level.json: level/animationManager: QM_Common::AnimationManager.Animations[1].AnimationTypes[0].InventoryUniqueID: there is no item 9 to drop on it
scenes/faulty-level.json: level/animationManager: QM_Common::AnimationManager.Animations[3].AnimationTypes[0].OnCompleted: never comes again when the player quits before it: 'BaseLevelManager.AddCustomStringToSaveData('oiled')' belongs to OnStarted
scenes/faulty-level.json: level/animationManager: QM_Common::AnimationManager.Animations[3].AnimationTypes[1].NextID: close-up 6 never opens: CanClick is off
parts/workshop.json: level/animationManager: QM_Common::AnimationManager.Animations[5].AnimationTypes[0].TriggerButton: is empty, and the step waits for a click
scenes/faulty-level.json: rooms/garden/things/toWorkshop: engine::Button.click: 'AnimationManager.PlayAnimation(4, 5, true)': there is no such step
scenes/faulty-level.json: level/zoomShotManager: QM_Common::NewZoomShotManager.ZoomShots[4].NumberOfCollectableObjects: is 2 and must be 1
parts/workshop.json: level/zoomShotManager: QM_Common::NewZoomShotManager.ZoomShots[4]: rooms/inside/things/tin/label vanishes with the last piece: only an 'indicator' may lie there
scenes/faulty-level.json: level/innerPanelManager: QM_Common::NewInnerPanelManager.InnerPanels[0].TurnOnNewZooms: there is no close-up 17
scenes/faulty-level.json: level/innerPanelManager: QM_Common::NewInnerPanelManager.InnerPanels[0].InnerPanelHintID: there is no hint 70
parts/workshop.json: level/innerPanelManager: QM_Common::NewInnerPanelManager.InnerPanels[1]: flies out of rooms/inside/things/letterbox, where no close-up is opened
parts/workshop.json: level/inventoryObjectManager: QM_Common::NewInventoryObjectManager.InventoryObject[2].InnerPanelIDToOpen: panel 0 never opens: CanClick is off
scenes/faulty-level.json: level/inventoryObjectManager: QM_Common::NewInventoryObjectManager.InventoryObject[3].TotalCount: is 2 and must be 1
scenes/faulty-level.json: level/inventoryObjectManager: QM_Common::NewInventoryObjectManager.InventoryObject[3].Collectables[0].ObjectLifeTime: is the number of its uses, at least 1
scenes/faulty-level.json: rooms/garden/things/toWorkshop: engine::Button.click: 'InventoryObjectManager.RemoveInventoryObject(0)': item 0 is removed and must be the only piece of its kind
scenes/faulty-level.json: rooms/garden/things/toWorkshop: engine::Button.click: 'InventoryObjectManager.RemoveInventoryObject(4)': item 4 is removed after its last drop: its ObjectLifeTime must be 1
scenes/faulty-level.json: level/taskManager: QM_Common::TaskManager.TaskEndSprites: has 0 entries, TaskTexts has 2
parts/workshop.json: level/baseCutsceneManager: QM_Common::BaseCutsceneManager.OrderID[2]: there is no speaker 2
parts/workshop.json: level/baseCutsceneManager: QM_Common::BaseCutsceneManager.Texts: has 7 entries, the lines of all entries has 8
parts/workshop/hints.json: level/hintManager: QM_Common::QM_Level_Workshop::HintManager_Workshop.HintClueObjects[4].NextHintID: leads in a circle
scenes/faulty-level.json: level/hintManager: QM_Common::QM_Level_Workshop::HintManager_Workshop.HintClueObjects[5].OrderIDs: must name the hint itself
scenes/faulty-level.json: level/hintManager: QM_Common::QM_Level_Workshop::HintManager_Workshop.HintClueObjects[5].NextHintID: leads in a circle
parts/workshop/hints.json: level/hintManager: QM_Common::QM_Level_Workshop::HintManager_Workshop.HintClueObjects[5]: no OrderIDs name it: the hint button would stop at it for good
scenes/faulty-level.json: level/hintManager: QM_Common::QM_Level_Workshop::HintManager_Workshop.HintClueObjects[15].Button: takes touches: a mere click would complete the hint
scenes/faulty-level.json: level/hintManager: QM_Common::QM_Level_Workshop::HintManager_Workshop.HintClueObjects[39].NextHintID: there is no hint 50
scenes/faulty-level.json: level/shedStory: QM_Common::QM_Level_Workshop::ShedStory: totalObjectCount of the ProgressManager must be 23: steps, pieces to click and what scripts count themselves
scenes/faulty-level.json: level/story: QM_Common::QM_Level_Workshop::LevelManager_Workshop: it replays 'lockOpen', which neither the scene nor WhatItNeeds().writes knows
scenes/faulty-level.json: level/story: QM_Common::QM_Level_Workshop::LevelManager_Workshop: step (2, 0) never begins: rooms/shed lies in no close-up or panel and has no IsBG
scenes/faulty-level.json: level/baseDialogueManager: QM_Common::BaseDialogueManager.saveData: has 0 entries, dialogueList has 1
parts/number-lock.json: closeUps/inside/door/leaf/lock: QM_Common::BaseNumberSolving.ObjButtons[1]: no symbol opens it: 10
scenes/faulty-level.json: closeUps/shed/valve/host: QM_Common::SolvingManager.FullBlockCanvas: must lie below closeUps/shed/valve/host: it would block the level after a skip
scenes/faulty-level.json: closeUps/shed/valve/host: QM_Common::SolvingManager.FreeHintPanelIndex: there is no picture 2
scenes/faulty-level.json: hud: QM_Common::MainContainerLevelManager.LevelID: must be 1 to 20, the level's number in its chapter
parts/workshop.json: hud: QM_Common::MainContainerLevelManager.PuzzleManagers[0]: its id must be 1 to 10 and its own: 11
scenes/faulty-level.json: hud: QM_Common::MainContainerLevelManager.MiniGameManagers: cups is missing: its buttons would be dead
scenes/faulty-level.json: hunt: QM_Common::HiddenGameManager.MaxCount: is 6 and must be 5
scenes/faulty-level.json: bag: QM_Common::BaseHiddenObjectManager.HiddenObjects[4].LocalizationText: who touches it sees an empty caption
scenes/faulty-level.json: spot: QM_Common::SpotDifferenceManager.TotalCount: is 0 and must be 7
scenes/faulty-level.json: rooms/inside/things/tin/label: engine::Text.text: 'Tea' is the same in all languages: it needs a LocalizeText or, as the name of a box, a picture
)lines");
}

// The coins are paid by a call inside an animation clip, so the calls are counted: clip 2 has
// CollectGoldCoinReward() twice and clip 3 not at all, where exactly one is right. An empty
// ClickBlock is as bad, since a press could then leave the coins behind. The last two lines are
// about the icons, which are missing and have nowhere to fly.
TEST(CheckScenes, KnowsWhatWouldCostThePlayerCoins) {
  EXPECT_EQ("\n" + Check("faulty-end", 1), R"(
scenes/faulty-end.json: page: ZARN_QOX::CongratulationPage.ClickBlock: is empty: a press could leave the coins behind
scenes/faulty-end.json: page: ZARN_QOX::CongratulationPage.CommonClaimRewardAnimator: clip 2 must call CollectGoldCoinReward() once, not 2 times
scenes/faulty-end.json: page: ZARN_QOX::CongratulationPage.CommonClaimRewardAnimator: clip 3 must call CollectGoldCoinReward() once, not 0 times
scenes/faulty-end.json: page/coins: ZARN_QOX::CollectEffect.Icons: are none, so nothing flies
scenes/faulty-end.json: page/coins: ZARN_QOX::CollectEffect.targetPosition: is empty: the icons fly nowhere
)");
}

// Some arguments here are names where the operation takes a number, as ChangeToBG(2) and
// PlayAnimation(4, 5, true) show in the faulty level. Arguments are counted from 1, so in
// PlayAnimation(4, 'lid', true) it is number 2 that doesn't fit.
TEST(CheckScenes, NamesWhatAnAuthorMistypesAndForgets) {
  // A level may use its own files and shared ones: parts/992 and art/902 are refused in QM_991,
  // while parts/workshop.json is reported just for what it holds. Things also have to be within
  // reach of the hints: a piece to which no hint leads is a mistake, and so is a hint that nothing
  // completes.
  EXPECT_EQ("\n" + Check("QM_991", 1), R"lines(
parts/991/story.json: level/hintManager: QM_Common::QM_Level_Workshop::HintManager_Workshop.HintClueObjects[4].HintType: "Collect" does not fit: Nothing, BG, ZoomShot, Inventory, InnerPanel, DirectCollect, Solving, Custom
scenes/QM_991.json: lamp: parts/992/lamp.json belongs to another level
scenes/QM_991.json: rooms/garden/things/toWorkshop: engine::Button.click: 'BaseLevelManager.ChangeToBG('garden')': 'garden' does not fit as argument 1
scenes/QM_991.json: rooms/garden/things/toWorkshop: engine::Button.click: 'ZoomShotManager.OpenNewZoomShot('bench')': 'bench' does not fit as argument 1
scenes/QM_991.json: rooms/garden/things/toWorkshop: engine::Button.click: 'AnimationManager.PlayAnimation(4, 'lid', true)': 'lid' does not fit as argument 2
scenes/QM_991.json: rooms/garden/things/toWorkshop: engine::Button.click: 'InventoryObjectManager.RemoveInventoryObject('oil', true)': 'oil' does not fit as argument 1
parts/workshop.json: level/inventoryObjectManager: QM_Common::NewInventoryObjectManager.InventoryObject[0].Collectables[2]: no hint leads to rooms/inside/things/bolt
parts/991/story.json: level/inventoryObjectManager: QM_Common::NewInventoryObjectManager.InventoryObject[4].Collectables[0].OnCollected: never comes again when the player quits before it: 'BaseLevelManager.AddCustomStringToSaveData('bucket')' belongs to the click of its button
parts/991/story.json: level/hintManager: QM_Common::QM_Level_Workshop::HintManager_Workshop.HintClueObjects[15].InventoryObjectUniqueID: there is no item 12
parts/workshop/hints.json: level/hintManager: QM_Common::QM_Level_Workshop::HintManager_Workshop.HintClueObjects[14]: nothing completes it: neither the last thing behind it nor a call nor WhatItNeeds().completes
scenes/QM_991.json: rooms/inside/things/tin: engine::Picture.picture: art/902/catch.png belongs to another level
scenes/QM_991.json: rooms/garden/star: engine::Animator.clips: shine twinkles, and who wants no glitter can't turn it off: no Partical lists it
scenes/QM_991.json: the level runs alone: it lacks the part "completion/meta"
)lines");
  // The two literals are joined into one line. The empty field is the only mistake in this scene,
  // and the message says what a player would notice of it.
  EXPECT_EQ(
      Check("no-hints", 1),
      "scenes/no-hints.json: level/hintManager: QM_Common::QM_Level_Workshop::HintManager_Workshop.HintBGStartIndex: "
      "is empty: the hint button would do nothing\n");
  // No object is named, for what is missing belongs to the scene as a whole.
  EXPECT_EQ(Check("dark", 1), "scenes/dark.json: nothing is seen: it has no camera\n");
}
