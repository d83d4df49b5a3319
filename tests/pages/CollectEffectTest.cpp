/*
 * Checks the effect that lets pictures fly to a counter and then calls back, and the labels that
 * show gold and keys. Callbacks made by Note add their words to the shared text heard, so this
 * text tells which of them ran, how often and in what order. Time moves only when a test calls
 * Pass, which lets it look just before and just after the expected end.
 */
#include "pages/CollectEffect.h"

#include "engine/Text.h"
#include "engine/Time.h"
#include "pages/UpdateGold.h"
#include "pages/UpdateKey.h"
#include "tests/state/PlayerState.h"

namespace {

// An effect with five pictures, hidden as in its scenes.
class CollectEffect : public PlayerState {
 protected:
  CollectEffect() {
    target.SetPosition({5, 3, 0});
    effect.targetPosition = target;
    for (int i = 0; i < 5; ++i) {
      Object& icon = Object::Make("icon", &effect.Owner());
      // Different places, so that a test can tell whether a picture has returned to its own after
      // the flight.
      icon.SetPosition({float(i), 0, 0});
      effect.Icons.Add(icon);
    }
  }
  std::function<void()> Note(std::string what) {
    return [this, what] { heard += what; };
  }
  static void Pass(double seconds) {
    // Steps of 0.05 s, so Pass(0.1) is two frames. The subtraction leaves tiny remainders, and a
    // comparison with 0 could add a frame for one of them.
    for (; seconds > 0.001; seconds -= 0.05) engine::Loop::Frame(0.05);
  }

  static Object& Hidden() {
    Object& object = Object::Make("effect");
    object.Activate(false);
    return object;
  }

  Object& target = Object::Make("counter");
  // The full name is needed, as the fixture has the same name as the effect.
  ZARN_QOX::CollectEffect& effect = Hidden().Add<ZARN_QOX::CollectEffect>();
  std::string heard;
};

TEST_F(CollectEffect, TellsWhenTheLastPictureHasArrived) {
  effect.ScaleAndMove(Note("done"), 250);
  Pass(3.3);
  EXPECT_EQ(heard, "");
  EXPECT_TRUE(effect.IsProcessing);
  Pass(0.4);  // 1 s for the panel, 2.5 s for five pictures
  EXPECT_EQ(heard, "done");
  EXPECT_FALSE(effect.IsProcessing);
  EXPECT_FALSE(effect.Owner().IsSetActive());
  EXPECT_EQ(effect.Icons[3]->Position().x, 3);
}

TEST_F(CollectEffect, EndsAtOnceWhenItIsHiddenAndTheNextRunIsWhole) {
  effect.ScaleAndMove(Note("first "));
  Pass(2);
  effect.Owner().Activate(false);
  EXPECT_EQ(heard, "");
  Pass(0.1);
  EXPECT_EQ(heard, "first ");
  effect.ScaleAndMove(Note("second"));
  // Without a number the run takes 2.5 s. It must not end sooner because of the two seconds that
  // the interrupted run had already flown.
  Pass(2.3);
  EXPECT_EQ(heard, "first ");
  Pass(0.4);
  EXPECT_EQ(heard, "first second");
}

TEST_F(CollectEffect, TwoRunsAtOnceEndTogether) {
  effect.ScaleAndMove(Note("one "));
  Pass(1);
  effect.ScaleAndMove(Note("two"));
  // The first run alone would be over by now, 3.3 s after its start. Its callback waits for the
  // second run, and then both come in the order of their starts.
  Pass(2.3);
  EXPECT_EQ(heard, "");
  Pass(0.4);
  EXPECT_EQ(heard, "one two");
}

TEST_F(CollectEffect, EndsWithoutPicturesAndOnAHiddenPage) {
  effect.Icons.Clear();
  effect.ScaleAndMove(Note("empty "));
  // No frame has passed: with nothing to fly, or under a hidden parent, the callback comes within
  // the call itself, so whoever waits for it isn't stuck.
  EXPECT_EQ(heard, "empty ");
  target.Activate(false);
  effect.Owner().SetParent(&target);
  effect.ScaleAndMove(Note("hidden"), 5);
  EXPECT_EQ(heard, "empty hidden");
}

TEST_F(CollectEffect, OnlyFliesInStoppedTimeWhenAskedForRealTime) {
  engine::Time::SetScale(0);
  effect.ScaleAndMove(Note("game "));
  Pass(4);
  EXPECT_EQ(heard, "");
  effect.ScaleAndMoveNew(Note("real"), 5);
  Pass(3.7);
  EXPECT_EQ(heard, "game real");
  // The scale is shared by the whole engine, so it is put back for the tests that follow.
  engine::Time::SetScale(1);
}

TEST_F(CollectEffect, LabelsFollowTheBalanceWhileTheyAreShown) {
  const auto label = [](auto& component) {
    // The component needs its text before it is shown, since being shown is what makes it write
    // the balance. That is why the labels are made hidden.
    component.text = component.Owner().template Add<engine::Text>();
    component.Owner().Activate(true);
    return component.text;
  };
  const auto make = [] {
    Object& object = Object::Make("label");
    object.Activate(false);
    return Ref<Object>(object);
  };
  player.GoldCoinCount = 30;
  player.KeyCount = 2;
  auto gold = label(make()->Add<ZARN_QOX::UpdateGold>());
  EXPECT_EQ(gold->Shown(), "30");
  player.GoldCoinCount = 40;
  auto keys = label(make()->Add<ZARN_QOX::UpdateKey>());  // refreshes all labels
  EXPECT_EQ(gold->Shown(), "40");
  EXPECT_EQ(keys->Shown(), "2");
  gold->Owner().Activate(false);
  // The update doesn't reach the hidden label, which keeps "40" and catches up when it is shown
  // again.
  player.GoldCoinCount = 50;
  manager.InvokeUIUpdate();
  EXPECT_EQ(gold->Shown(), "40");
  gold->Owner().Activate(true);
  EXPECT_EQ(gold->Shown(), "50");
}

}  // namespace
