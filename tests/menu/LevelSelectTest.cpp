/*
 * Builds a level button by hand, without a scene, and checks the look it takes from the records of
 * the level. Make joins the button with its parts and with sprites whose names stand for their
 * states, so a test can compare plain words. The first test calls updateState directly, the second
 * goes through OnEnabled and the manager's update of the whole interface.
 */
#include "menu/LevelSelect.h"

#include "engine/Picture.h"
#include "engine/Text.h"
#include "menu/LevelSpriteSO.h"
#include "tests/state/PlayerState.h"

namespace {

using namespace ZARN_QOX;

// A level's button that stands alone, for the third level of a chapter.
class LevelSelectTest : public PlayerState {
 protected:
  // Parts start inactive, so one that is active later was switched on by the button.
  static Object& Part(const char* name, Object* parent) {
    Object& part = Object::Make(name, parent);
    part.Activate(false);
    return part;
  }
  static LevelSelect& Make() {
    Object& object = Object::Make("level");
    object.Activate(false);
    auto& made = object.Add<LevelSelect>();
    made.slotImg = &Part("house", &object).Add<engine::Picture>();
    made.LockImg = &Part("lock", &object);
    made.StarObject = &Part("stars", &object);
    made.CurrentLevelAnim = &Part("ring", &object);
    for (int i = 0; i < 3; ++i) made.Stars.Add(&Part("star", &object));
    made.LevelNumberText = &Part("number", &object).Add<engine::Text>();
    auto& looks = object.Add<LevelSpriteSO>();
    looks.unlockStateSprite = "open", looks.completedLevelSprite = "completed",
    looks.currentlyPlayingSprite = "entered";
    looks.resumeStateSprite = "next", looks.defaultSprite = "other";
    made.currentLevelSpriteSO = &looks;
    return made;
  }
  int StarsShown() const {
    int shown = 0;
    for (const auto& star : button.Stars) shown += star->IsSetActive();
    return shown;
  }
  LevelSelect& button = Make();
};

}  // namespace

TEST_F(LevelSelectTest, ReadsWhatHasHappenedInItsLevel) {
  player.CurrentLevelCategory = QM1;
  button.level = 3;
  // State 2 is locked, even where the level is the current one. Otherwise being current wins over
  // being completed: with state 4 and completed 3 the look is "completed" while level 1 is
  // current, and "next" once level 3 is. State 5 gives "next" by itself.
  const struct {
    int state, completed, current;
    const char* look;
    bool isLocked, isNext;
  } cases[] = {{1, 0, 1, "open", false, false},    {2, 0, 3, "other", true, false},
               {4, 0, 1, "entered", false, false}, {4, 3, 1, "completed", false, false},
               {0, 0, 1, "other", false, false},   {4, 3, 3, "next", false, true},
               {5, 0, 1, "next", false, true}};
  for (const auto& [state, completed, current, look, isLocked, isNext] : cases) {
    SCOPED_TRACE(look);
    // Level 3 has index 2 in each list of the map.
    map.QM1LevelState[2] = state;
    map.QM1LevelCompleted[2] = completed;
    map.QM1LevelStars[2] = 2;
    map.QM1CurrentLevel = current;
    button.updateState();
    EXPECT_EQ(button.slotImg->Shown(), look);
    EXPECT_EQ(button.LockImg->IsSetActive(), isLocked);
    EXPECT_EQ(button.StarObject->IsSetActive(), !isLocked);
    EXPECT_EQ(button.CurrentLevelAnim->IsSetActive(), isNext);
    // Counts the stars' own switches, so two are found even in the locked case, where the object
    // around them is off.
    EXPECT_EQ(StarsShown(), 2);
  }
}

TEST_F(LevelSelectTest, ShowsInLaterChaptersWhatItWasGiven) {
  button.level = 903;
  button.currentlevelState = 2;
  // The map says 3 and the button was given 2. The lock that appears shows that the button's own
  // value decides here.
  map.QM46LevelState[2] = 3;
  button.OnEnabled();
  EXPECT_TRUE(button.LockImg->IsSetActive());
  EXPECT_TRUE(button.LevelNumberText->Shown().ends_with(" 903"));
  button.currentlevelState = 3;
  manager.InvokeUIUpdate();
  EXPECT_EQ(button.slotImg->Shown(), "completed");
}
