/*
 * Checks which hint the manager picks, without showing any. Guide keeps the inherited choice and
 * replaces the methods that display a hint with ones that note its id. HintOrder builds the level
 * around it; the tests change hint records through At, Complete and OpenWith, and Press then
 * returns the ids noted for that one press. An empty string means that no hint was shown. The
 * saved level data is static, so the constructor clears it before each test.
 */
#include <functional>

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "level/BaseLevelManager.h"
#include "level/SaveManager.h"
#include "level/hints/NewBaseHintManager.h"
#include "level/hud/MainContainerLevelManager.h"
#include "level/hud/QMGameManager.h"
#include "level/views/InnerPanelManager.h"
#include "level/views/ZoomShotManager.h"
#include "tests/level/GameAround.h"
#include "tests/state/PlayerState.h"

// Which hint a press of the button leads to. Shown hints are only noted; where the pointer goes is played elsewhere.

using namespace QM_Common;

namespace {

class Guide : public NewBaseHintManager {
 public:
  std::string shown;
  // Stays -1 until a solving hint is shown.
  int solvingStage = -1;
  void OnShowHintTypeBG(Hint hint) override { Note(hint); }
  void OnShowHintTypeZoomShot(Hint hint) override { Note(hint); }
  void OnShowHintTypeDirectCollect(Hint hint) override { Note(hint); }
  void OnShowHintTypeCustom(Hint hint) override { Note(hint); }
  void OnShowHintTypeSolving(Hint hint) override {
    Note(hint);
    solvingStage = hint->CustomSolvingHintInterChnageId;
  }

 private:
  // Adds to the text instead of replacing it, so a press that showed two hints would be noticed as
  // "0 2 ".
  void Note(const Hint& hint) { shown += engine::ToText(hint->UniqueID) + " "; }
};

// Two rooms with four hints each: 0 to 3 and 10 to 13. Everything lies on inactive objects, so that nothing but the
// press happens.
class HintOrder : public PlayerState {
 protected:
  HintOrder() {
    SaveManager::LevelData = {};
    Object& inactive = Object::Make("level");
    inactive.Activate(false);
    for (int room = 0; room < 2; ++room) {
      level.BGs.Add(Ref<Object>(Object::Make("room", &inactive)));
      level.ZoomShots.Add(Ref<Object>(Object::Make("close-ups", &inactive)));
    }
    level.CurrentLevelName = "House";
    level.FolderName = ZARN_QOX::QM46;
    level.CanShowHint = true;
    // Both managers get the level as their way back, since the hint manager reaches them only
    // through it.
    level.ZoomShotManager = MakeInactive<ZoomShotManager>();
    level.InnerPanelManager = MakeInactive<InnerPanelManager>();
    level.ZoomShotManager->BaseLevelManager = level.InnerPanelManager->BaseLevelManager = &level;
    guide.BaseLevelManager = &level;
    guide.HintGameObject = Object::Make("pointer", &inactive);
    for (const int id : {0, 1, 2, 3, 10, 11, 12, 13}) {
      HintClueObjects& hint = guide.HintClueObjects.Add(HintClueObjects());
      hint.UniqueID = id;
      hint.HintType = HintType::BG;
      // Each hint is alone in its group and leads to no other one; the tests change this where
      // they need more.
      hint.OrderIDs = {id};
      hint.NextHintID = -1;
    }
    // Positions in the list, not ids: the first room has entries 0 to 3, the second 4 to 7, which
    // hold the ids 10 to 13. The last 8 marks the end.
    guide.HintBGStartIndex = {0, 4, 8};
    SaveManager::MakeFolder("QM46");
  }
  // The id must exist, because the result is used without a check. Ids that nothing has go
  // straight to the guide.
  HintClueObjects& At(int id) { return *guide.GetHintClueObject(id); }
  // Sets only the flag. Unlike CompleteGivenHints it puts nothing into the saved data.
  void Complete(std::initializer_list<int> ids) {
    for (const int id : ids) At(id).IsCompleted = true;
  }
  // The player has clicked this in the open view.
  void OpenWith(int id) {
    level.IsInZoomShot = true;
    guide.SelectedHint = guide.GetHintClueObject(id);
  }
  // Takes the notes and empties them, so that each press is judged alone.
  std::string Press() {
    guide.OnClickHintButton();
    return std::exchange(guide.shown, "");
  }

  template <class T>
  static T& MakeInactive() {
    Object& object = Object::Make("hints");
    // Comes before the component is added, so that the component is never on an active object.
    object.Activate(false);
    return object.Add<T>();
  }

  BaseLevelManager& level = MakeInactive<BaseLevelManager>();
  Guide& guide = MakeInactive<Guide>();
};

}  // namespace

COMPONENT(Guide)

TEST_F(HintOrder, InARoomComesTheFirstOpenOneAndNeverThatOfAnEarlierRoom) {
  EXPECT_EQ(Press(), "0 ");
  EXPECT_EQ(Press(), "0 ") << "a second press shows it again";
  Complete({0, 1});
  EXPECT_EQ(Press(), "2 ");
  // Hint 2 of the first room is still open, but the second room starts with its own first hint.
  level.CurrentBGIndex = 1;
  EXPECT_EQ(Press(), "10 ");
  // The first room has nothing left now, so the search goes on into the next one.
  level.CurrentBGIndex = 0;
  Complete({2, 3});
  EXPECT_EQ(Press(), "10 ");
  level.CanShowHint = false;
  EXPECT_EQ(Press(), "");
  level.CanShowHint = true;
  Complete({10, 11, 12, 13});
  EXPECT_EQ(Press(), "");
}

// Each case starts from the same untouched hints in the first room, changes a few records, presses
// once and compares both the hint shown and the room the player ends in.
TEST_F(HintOrder, LeadsWhereTheRecordsSendThePlayer) {
  struct Case {
    const char* what;
    std::function<void()> set;
    const char* shows;
    int room = 0;  // where the player is then
  };
  const Case cases[] = {
      {"the first open condition",
       [&] {
         At(0).UseRedirectHints = true;
         // Condition 10 is met, so the second one leads on. The flag after the id decides whether
         // the player is taken to that hint's room; the next case has it false and stays in room
         // 0.
         At(0).RedirectHints = {{10, true, ""}, {11, true, ""}};
         Complete({10});
       },
       "11 ", 1},
      {"without a change of room",
       [&] {
         At(0).UseRedirectHints = true;
         At(0).RedirectHints = {{11, false, ""}};
       },
       "11 "},
      {"all conditions are met",
       [&] {
         At(0).UseRedirectHints = true;
         At(0).RedirectHints = {{11, true, ""}};
         Complete({11});
       },
       "0 "},
      {"something else while a condition is open",
       [&] {
         At(0).UseCustomRedirectHints = true;
         // While 11 is open the player is sent to 12 instead of to 11 itself.
         At(0).CustomRedirectHints = {{11, 12, true, ""}};
       },
       "12 ", 1},
      {"what is behind the thing that opened the view",
       [&] {
         OpenWith(0);
         At(0).NextHintID = 2;
         At(2).HintType = HintType::DirectCollect;
       },
       "2 "},
      {"a thing that leads no further",
       [&] {
         OpenWith(0);
         At(0).NextHintID = 2;
         // Hint 2 would be next, but a hint that can't be clicked ends the way here.
         At(0).CanClick = false;
       },
       ""},
      {"nothing was clicked before the view opened", [&] { level.IsInZoomShot = true; }, ""},
      {"past what is done, along the chain",
       [&] {
         // The way runs from 0 over 1 and 2 to 3; the two in the middle are done and are passed
         // over.
         OpenWith(0);
         At(0).NextHintID = 1;
         At(1).NextHintID = 2;
         At(2).NextHintID = 3;
         At(3).HintType = HintType::Custom;
         Complete({1, 2});
       },
       "3 "},
      {"a chain that leads back to itself",
       [&] {
         OpenWith(0);
         At(0).NextHintID = 1;
         At(1).NextHintID = 2;
         // Hints 1 and 2 lead to each other and both are done, so the search has to notice the
         // circle and end with nothing.
         At(2).NextHintID = 1;
         Complete({1, 2});
       },
       ""},
      {"in a room, what leads to an item that is missing",
       [&] {
         At(0).HintType = HintType::Inventory;
         At(0).RedirectHintID = 11;
       },
       "11 ", 1},
      {"in a room, nothing without such a hint", [&] { At(0).HintType = HintType::InnerPanel; }, ""},
      {"in a view, what leads to an item that is missing",
       [&] {
         OpenWith(0);
         At(0).NextHintID = 2;
         // An item has no place of its own to point at, so the hint named by RedirectHintID is
         // shown, in the other room.
         At(2).HintType = HintType::Inventory;
         At(2).RedirectHintID = 11;
       },
       "11 ", 1},
      {"in a view, else the next one of the room",
       [&] {
         OpenWith(10);
         level.CurrentBGIndex = 1;
         At(10).NextHintID = 12;
         // Hint 12 names no redirect, so the choice falls back to the first open hint of the room:
         // 10 is done, 11 is next. The open view is an inner panel this time and not a close-up.
         At(12).HintType = HintType::Inventory;
         Complete({10});
         level.IsInZoomShot = false;
         level.IsInInnerPanel = true;
       },
       "11 ", 1},
      {"ids that nothing has",
       [&] {
         At(0).UseCustomRedirectHints = true;
         // Hint 1 is open and sends the player to 77, which doesn't exist; the press must end
         // quietly.
         At(0).CustomRedirectHints = {{1, 77, true, ""}};
       },
       ""},
  };
  const List<HintClueObjects> fresh = guide.HintClueObjects;
  for (const Case& one : cases) {
    guide.HintClueObjects = fresh;
    // The selection was made from the list that has just been replaced, so it goes too.
    guide.SelectedHint = nullptr;
    level.IsInZoomShot = level.IsInInnerPanel = false;
    level.CurrentBGIndex = 0;
    one.set();
    EXPECT_EQ(Press(), one.shows) << one.what;
    EXPECT_EQ(level.CurrentBGIndex, one.room) << one.what;
  }
}

TEST_F(HintOrder, ProgressIsSavedByGroupAndByStage) {
  // Completing hint 1 finishes groups 1 and 2. Hint 3 belongs to no group, so completing it is
  // saved but doesn't even mark hint 3 itself.
  At(1).OrderIDs = {1, 2};
  At(3).OrderIDs = {};
  At(11).HasNewSolvingHint = true;
  At(11).HintType = HintType::Solving;
  guide.IsAlternateHint = true;
  // The repeated 1 is saved once, and the unknown 77 not at all.
  for (const int id : {1, 3, 1, 77}) guide.CompleteGivenHints(id);
  EXPECT_FALSE(At(3).IsCompleted);
  EXPECT_EQ(SaveManager::LevelData.completedHints, (List<int>{1, 3}));
  level.CurrentBGIndex = 1;
  // Makes 11 the first open hint of the second room. The flag alone isn't saved, so 10 is missing
  // from the list after loading.
  Complete({10});
  // The same hint comes back at each press while its stage moves on, to 2 at the third.
  for (int press = 0; press < 3; ++press) EXPECT_EQ(Press(), "11 ");
  EXPECT_EQ(guide.solvingStage, 2);

  SaveManager::WriteLevelData();
  // Everything held in memory is wiped here and below, so what the checks find can only come from
  // the file.
  SaveManager::LevelData = {};
  SaveManager::LoadLevelData("QM46", "House");
  for (HintClueObjects& hint : guide.HintClueObjects) hint.IsCompleted = false;
  At(11).CustomSolvingHintInterChnageId = -1;
  guide.LoadFromSaveData();
  std::string completed;
  for (const HintClueObjects& hint : guide.HintClueObjects)
    if (hint.IsCompleted) completed += engine::ToText(hint.UniqueID) + " ";
  EXPECT_EQ(completed, "1 2 ");
  EXPECT_EQ(At(11).CustomSolvingHintInterChnageId, 2);
}

// The game around the level counts each of them, although nothing is taken.
TEST_F(HintOrder, EveryPressIsNotedAsFiveCoins) {
  auto& witness = Object::Make("game").Add<GameAround>();
  auto& game = MakeInactive<QMGameManager>();
  // The coins travel from the level over its container and the game manager to the witness, so
  // each link has to be set. Two presses of 5 make 10.
  game.BaseGameManager = &witness;
  level.MainContainerLevelManager = MakeInactive<MainContainerLevelManager>();
  level.MainContainerLevelManager->GameManager = &game;
  for (int press = 0; press < 2; ++press) EXPECT_EQ(Press(), "0 ");
  EXPECT_EQ(witness.coins, 10);
}

TEST_F(HintOrder, LeavingAViewSelectsTheHintThatLedIntoIt) {
  // Closing the view goes back from 1 to 0. Hint 0 has nowhere to go back to, so a second closing
  // leaves nothing selected.
  At(1).BackHintID = 0;
  guide.OnHintObjectAnimation(1);
  guide.OnCloseButtonClicked();
  EXPECT_EQ(guide.SelectedHint, guide.GetHintClueObject(0));
  guide.OnCloseButtonClicked();
  EXPECT_FALSE(guide.SelectedHint);
  guide.OnHintObjectSolved(77);
  EXPECT_FALSE(guide.SelectedHint);
}
