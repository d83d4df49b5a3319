/*
 * Builds single components on objects made by hand and checks them against simulated time: Wait
 * runs the engine's loop in frames of 0.02 s, so results depend on frame counts and not on the
 * clock. Fields are set before the first frame, or while the object is still inactive, so that a
 * component starts with its wiring in place. The Dial fixture gives its tests four slots that
 * pieces and balls compete for. The glitter and graffiti tests write to static state of
 * DataManager and SaveManager and don't put it back.
 */
#include <gtest/gtest.h>

#include "engine/Chance.h"
#include "engine/Files.h"
#include "engine/Loop.h"
#include "engine/Pointer.h"
#include "engine/Sparkle.h"
#include "engine/Widgets.h"
#include "level/BaseLevelManager.h"
#include "level/SaveManager.h"
#include "level/hud/DisplayFPS.h"
#include "level/hud/EventOnSettingsPage.h"
#include "level/hud/EventOnStorePage.h"
#include "level/hud/MainContainerLevelManager.h"
#include "level/hunts/GraffitiManager.h"
#include "level/puzzles/MovablePiece.h"
#include "level/puzzles/MoveToFreePoint.h"
#include "level/puzzles/PointSlot.h"
#include "level/story/TypeWriterTextManager.h"
#include "level/views/ObjectClickEffects.h"
#include "level/views/Partical.h"
#include "state/DataManager.h"
#include "tests/Errors.h"

// The small things that move, twinkle and count in a room.

namespace {

using namespace QM_Common;

// A part of a frame counts as a whole one: 0.45 s is 22.5 frames and runs 23, which is 0.46 s.
void Wait(float seconds) {
  for (int i = 0; i < seconds * 50; ++i) engine::Loop::Frame(0.02);
}

}  // namespace

TEST(ObjectClickEffects, AnswerOneClickAtATimeAndLeaveNoTrace) {
  using enum InteractionType;
  // Looks are compared exactly, without tolerance, so an effect has to put back the very values it
  // began with.
  struct Look {
    engine::Vector3 place, angles, scale;
    float alpha;
    bool operator==(const Look&) const = default;
  };
  for (const InteractionType kind :
       {Nothing, DoShakeRotation, DoShakeScale, DoShakePosition, DoFadeInFadeOut, DoScale, DoPunchScale}) {
    SCOPED_TRACE(static_cast<int>(kind));
    Object& bell = Object::Make("bell");
    auto& button = bell.Add<engine::Button>();
    auto& picture = bell.Add<engine::Picture>();
    auto& effects = bell.Add<ObjectClickEffects>();
    effects.objectTriggerButton = button;
    effects.objectInteractionType = kind;
    // Half a second against waits of 0.3 s: the first look falls into the effect, the second comes
    // after its end. An effect started anew by the press in between would still be running then.
    effects.animationDuration = 0.5f;
    effects.endVectorValue = {0.5f, 0.5f, 0.5f};
    const auto look = [&] {
      return Look{bell.LocalPosition(), bell.LocalAngles(), bell.LocalScale(), picture.Alpha()};
    };
    const Look before = look();
    const auto moves = [&](float after) {
      Wait(after);
      return look() != before;
    };
    engine::Loop::Frame(0.02);
    button.Press();
    EXPECT_FALSE(moves(0.1f)) << "not allowed";
    effects.canAnimate = true;
    button.Press();
    // DoScale is expected to leave the look alone here, as Nothing does, although an end value is
    // set.
    EXPECT_EQ(moves(0.3f), kind != Nothing && kind != DoScale);
    button.Press();  // ignored: it would start from a changed look
    EXPECT_FALSE(moves(0.3f));
    button.Press();
    EXPECT_EQ(moves(0.3f), kind != Nothing && kind != DoScale);
  }
}

TEST(Partical, TwinklesWithAFewVisibleStarsAtATime) {
  // The random numbers start from a fixed value, so the counts below don't change from run to run.
  engine::Chance::Start(3);
  ZARN_QOX::DataManager::PlayerRecord().glitterConfirmation = true;
  Object& sky = Object::Make("sky");
  auto& stars = sky.Add<Partical>();
  stars.hasRandromParticle = true;
  for (int i = 0; i < 5; ++i) {
    Object& star = Object::Make("star", &sky);
    // Star 2 alone gets a light that is switched off, and it must not sparkle in the 40 s below.
    Object::Make("light", &star).Activate(i != 2);
    star.Activate(false);
    star.Add<engine::Sparkle>();
    stars.starEffects.Add(star);
  }
  const auto alive = [&] {
    int count = 0;
    for (const auto& star : stars.starEffects) count += star->Get<engine::Sparkle>()->IsAlive();
    return count;
  };
  Wait(1);  // they also sparkle when they are switched on
  std::vector<int> seen;
  bool both = false;
  for (int i = 0; i < 2000; ++i) {
    engine::Loop::Frame(0.02);
    EXPECT_LE(alive(), 2);
    EXPECT_FALSE(stars.starEffects[2]->Get<engine::Sparkle>()->IsAlive());
    both |= alive() == 2;
    // Notes a count when the sky turns from dark to lit or back: 0, 0, 1, 2, 0 leaves 0, 1, 0. The
    // length of the list thus tells how often that happened, and steps between one star and two
    // don't swell it.
    if (seen.empty() || (seen.back() == 0) != (alive() == 0)) seen.push_back(alive());
  }
  EXPECT_TRUE(both);
  EXPECT_GT(seen.size(), 20u) << "with pauses";
  Object& state = Object::Make("state");
  state.Activate(false);
  ZARN_QOX::DataManager::Instance = state.Add<ZARN_QOX::DataManager>();
  // No frame runs after this call, so the stars have to be switched off within it.
  ZARN_QOX::DataManager::Instance->ChangeGlitter(false);
  EXPECT_FALSE(stars.starEffects[0]->IsActive());
}

TEST(GraffitiManager, CountsWhatWasFoundBefore) {
  // 0 and 3 are places in the list of four, 99 and -1 are not. The counter has to leave those two
  // out, so the next find makes 3 and not 5, yet they stay in the saved list.
  SaveManager::LevelData.graffitiCollected = {0, 3, 99, -1};
  Object& wall = Object::Make("wall");
  auto& graffiti = wall.Add<GraffitiManager>();
  graffiti.BaseLevelManager = Object::Make("level").Add<BaseLevelManager>();
  graffiti.GraffitiCollectCanvas = Object::Make("counter");
  Object& canvas = Object::Make("canvas", graffiti.GraffitiCollectCanvas.Get());
  canvas.Add<engine::Canvas>();
  graffiti.GraffitiPanel = Object::Make("panel", &canvas);
  graffiti.CollectText = graffiti.GraffitiPanel->Add<engine::Text>();
  for (int i = 0; i < 4; ++i) graffiti.Graffiti.Add(Object::Make("graffito").Add<engine::Button>());
  engine::Loop::Frame(0.02);
  const auto isShown = [&](int i) { return graffiti.Graffiti[i]->Owner().IsActive(); };
  EXPECT_FALSE(isShown(0) || isShown(3));
  graffiti.OnClickGraffiti(1);
  EXPECT_FALSE(isShown(1));
  EXPECT_EQ(graffiti.CollectText->Shown(), "3");
  Wait(2);
  graffiti.OnClickGraffiti(2);  // while the counter is out: it stays for the whole time again
  // There is no graffito 7: neither the counter nor the saved list may change.
  graffiti.OnClickGraffiti(7);
  EXPECT_EQ(graffiti.CollectText->Shown(), "4");
  // Now the first find is 6 s old and the second 4 s. The counter is still out and goes within the
  // next second, so its time runs from the latest find.
  Wait(4);
  EXPECT_TRUE(graffiti.GraffitiCollectCanvas->IsActive());
  Wait(1);
  EXPECT_FALSE(graffiti.GraffitiCollectCanvas->IsActive());
  EXPECT_EQ(SaveManager::LevelData.graffitiCollected, (List<int>{0, 3, 99, -1, 1, 2}));
}

TEST(TypeWriterTextManager, TypesWholeLetters) {
  Object& note = Object::Make("note");
  // Switched off while it is put together, so that typing begins with Activate below, when text
  // and listener are in place.
  note.Activate(false);
  auto& typing = note.Add<TypeWriterTextManager>();
  typing.Text = note.Add<engine::Text>();
  // The ë takes two bytes in UTF-8; typing byte by byte would show half a letter between "Zo" and
  // "Zoë".
  typing.TextValue = "Zoë!";
  bool completed = false;
  typing.OnCompleted.Add(&typing, [&completed] { completed = true; });
  for (int opening = 0; opening < 2; ++opening) {
    completed = false;
    note.Activate(true);
    for (const char* typed : {"", "Z", "Zo", "Zoë", "Zoë!"}) {
      EXPECT_EQ(typing.Text->Shown(), typed);
      EXPECT_FALSE(completed);
      Wait(0.1f);
    }
    // The end isn't told together with the last letter but up to 0.2 s after it.
    Wait(0.1f);
    EXPECT_TRUE(completed);
    note.Activate(false);
  }
}

TEST(EventOnSettingsPage, ListensWhileItIsEnabled) {
  Object& sleeping = Object::Make("level");
  sleeping.Activate(false);
  auto& level = sleeping.Add<BaseLevelManager>();
  auto& controls = sleeping.Add<MainContainerLevelManager>();
  level.MainContainerLevelManager = controls;
  Object& radio = Object::Make("radio");
  radio.Activate(false);
  radio.Add<EventOnSettingsPage>().BaseLevelManager = level;
  radio.Add<EventOnStorePage>().BaseLevelManager = level;
  for (const bool on : {true, false, true}) {
    radio.Activate(on);
    EXPECT_EQ(controls.EventOnSettingsPages.size(), on ? 1u : 0u);
    EXPECT_EQ(controls.EventOnStorePages.size(), on ? 1u : 0u);
  }
}

// The first wait runs 23 frames, 0.46 s, just short of the first count, so the text is still
// empty. 75 more lead to 1.96 s, and frames of 0.02 s make 50 in a second.
TEST(DisplayFPS, CountsOverHalfASecond) {
  auto& counter = Object::Make("counter").Add<DisplayFPS>();
  counter.FPSText = counter.Owner().Add<engine::Text>();
  Wait(0.45f);
  EXPECT_EQ(counter.FPSText->Shown(), "");
  Wait(1.5f);
  EXPECT_EQ(counter.FPSText->Shown(), "50 FPS");
}

// Four places around the middle, as on a dial.
class Dial : public testing::Test {
 protected:
  // Places 0 and 2 face each other across the middle, and so do 1 and 3; the crossings below rest
  // on this order.
  static constexpr engine::Vector3 places[] = {{1, 0}, {0, 1}, {-1, 0}, {0, -1}};
  List<Ref<PointSlot>> slots;
  Dial() {
    for (const engine::Vector3 place : places) {
      auto& slot = Object::Make("slot").Add<PointSlot>();
      slot.Owner().SetPosition(place);
      slots.Add(slot);
    }
  }
  // The piece is not in a slot yet when it is returned; a frame has to run first. From (0.9, 0.2)
  // place 0 is about 0.22 away and place 1 about 1.2, so it goes to place 0.
  MovablePiece& Piece(engine::Vector3 at) {
    auto& piece = Object::Make("piece").Add<MovablePiece>();
    piece.Owner().SetPosition(at);
    piece.availablePoints = slots;
    return piece;
  }
};

TEST_F(Dial, PiecesCrossTheMiddleToTheFreePlace) {
  MovablePiece& piece = Piece({0.9f, 0.2f});
  engine::Loop::Frame(0.02);
  EXPECT_EQ(piece.Owner().Position(), places[0]);
  // The old place is free as soon as the piece leaves, the new one is taken on arrival; in between
  // neither is occupied.
  piece.OnPressed({});
  EXPECT_FALSE(slots[0]->isOccupied);
  Wait(0.3f);
  piece.OnPressed({});  // on its way it hears nothing
  EXPECT_FALSE(slots[2]->isOccupied);
  Wait(0.3f);
  EXPECT_EQ(piece.Owner().Position(), places[2]);
  EXPECT_TRUE(slots[2]->isOccupied);
  slots[0]->MarkOccupied(true);
  piece.OnPressed({});
  Wait(0.5f);
  EXPECT_EQ(piece.Owner().Position(), places[2]) << "the other places lie off its line";
  slots[0]->MarkOccupied(false);
  piece.OnPressed({});
  Wait(0.1f);
  // Switched off in flight, the piece has to finish at once, without another frame: it stands at
  // its goal and holds the slot.
  piece.Owner().Activate(false);
  EXPECT_EQ(piece.Owner().Position(), places[0]) << "hidden on its way";
  EXPECT_TRUE(slots[0]->isOccupied);
}

TEST_F(Dial, ABallTakesTheFirstFreePlace) {
  Piece(places[0]);
  Piece(places[1]);
  // The pieces take slots 0 and 1, which leaves 2 as the first free one in the order of the list.
  // Having arrived, the ball's component is off.
  auto& ball = Object::Make("ball").Add<MoveToFreePoint>();
  Wait(1);
  EXPECT_TRUE(slots[2]->isOccupied);
  EXPECT_FALSE(slots[3]->isOccupied);
  EXPECT_FALSE(ball.IsOn());
  // With slot 3 taken as well nothing is free: a late ball stays where it was made and is switched
  // off all the same.
  slots[3]->MarkOccupied(true);
  auto& late = Object::Make("late").Add<MoveToFreePoint>();
  Wait(0.1f);
  EXPECT_FALSE(late.IsOn());
  EXPECT_EQ(late.Owner().Position(), engine::Vector3());
}
