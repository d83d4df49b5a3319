#include <gtest/gtest.h>

#include <limits>

#include "engine/Animator.h"
#include "engine/Class.h"
#include "engine/Json.h"
#include "engine/Loop.h"
#include "engine/SceneBuilder.h"
#include "engine/Sound.h"
#include "engine/Sparkle.h"

using engine::Animator;

namespace {

class Story : public engine::Component {
 public:
  std::string told;
  void Tell(std::string what) { told += what + " "; }
  void StopAndTell(std::string what) {
    Tell(what);
    Owner().Get<Animator>()->SetSpeed(0);
  }
  OPERATIONS(Tell, StopAndTell)
};

void Frames(int count, double seconds = 0.1) {
  for (int i = 0; i < count; ++i) engine::Loop::Frame(seconds);
}

struct Stage {
  Object& object = Object::Make("stage");
  Story& story = object.Add<Story>();
  Animator* animator = nullptr;
  Stage() {
    Object::Make("door", &object);
    object.Activate(false);
    animator = &object.Add<Animator>();
    auto& clips = *static_cast<List<engine::Clip>*>(animator->GetClass().FindMember("clips")->In(animator));
    engine::Clip& open = clips.Add(engine::Clip());
    open.name = "open";
    open.length = 1;
    engine::Track& track = open.tracks.Add(engine::Track());
    track.child = "door";
    track.keys = {List<float>{0, 0}, List<float>{1, 90}};
    track.what = engine::Animated::Angle;
    AddEvent(open, 0, "Story.Tell('begin')");
    AddEvent(open, 0.5f, "Story.StopAndTell('pause')");
    AddEvent(open, 1, "Story.Tell('end')");
    clips.Add(engine::Clip()).name = "rest";
    object.Activate(true);
  }
  void AddEvent(engine::Clip& clip, float at, const char* call) {
    engine::ClipEvent& event = clip.events.Add(engine::ClipEvent());
    event.at = at;
    event.call.calls.push_back(engine::SceneBuilder::ReadCall(object, std::string(".: ") + call));
  }
};

}  // namespace

COMPONENT(Story)

TEST(Animator, StopsInTheMiddleForATextAndGoesOnWithoutRepeatingIt) {
  Stage stage;
  stage.animator->Trigger("open");
  Frames(8);
  EXPECT_EQ(stage.story.told, "begin pause ");
  const float angle = stage.object.FirstChild()->LocalAngles().z;
  EXPECT_NEAR(angle, 45, 0.1);
  stage.animator->SetSpeed(1);
  Frames(8);
  EXPECT_EQ(stage.story.told, "begin pause end ");
  EXPECT_EQ(stage.object.FirstChild()->LocalAngles().z, 90);
  EXPECT_FALSE(stage.animator->IsPlaying());
}

TEST(Animator, LosesTriggersWhileHiddenAndShowsEndsWithoutEvents) {
  Stage stage;
  stage.object.Activate(false);
  stage.animator->Trigger("open");
  stage.object.Activate(true);
  Frames(3);
  EXPECT_EQ(stage.animator->Playing(), "");
  stage.animator->Play("open", 1);
  EXPECT_EQ(stage.object.FirstChild()->LocalAngles().z, 90);
  Frames(3);
  EXPECT_EQ(stage.story.told, "");
}

TEST(Sound, PlaysByTheProgramsClockWithoutADevice) {
  engine::SoundSource& source = Object::Make("s").Add<engine::SoundSource>();
  source.PlayClip("sounds/click.wav");
  const float length = engine::Sounds::LengthOf("sounds/click.wav");
  EXPECT_GT(length, 0.02f);
  EXPECT_TRUE(source.IsPlaying());
  source.Pause();
  Frames(20);
  source.Resume();
  EXPECT_TRUE(source.IsPlaying());
  Frames(20);
  EXPECT_FALSE(source.IsPlaying());
}

TEST(Mixer, TurnsDecibelsIntoGain) {
  engine::Mixer* mixer = engine::Mixer::Named("Audio Mixer/Base Audio Mixer");
  ASSERT_TRUE(mixer);
  EXPECT_FALSE(engine::Mixer::Named("other"));
  mixer->SetDecibels("Music", -std::numeric_limits<float>::infinity());
  EXPECT_EQ(mixer->Gain("Music"), 0);
  mixer->SetDecibels("Music", -20);
  EXPECT_NEAR(mixer->Gain("Music"), 0.1, 1e-5);
  EXPECT_EQ(mixer->Gain("SFX"), 1);
}

TEST(Sparkle, EndsByItself) {
  engine::Sparkle& sparkle = Object::Make("s").Add<engine::Sparkle>();
  Frames(1);
  EXPECT_TRUE(sparkle.IsAlive());
  Frames(10);
  EXPECT_FALSE(sparkle.IsAlive());
}
