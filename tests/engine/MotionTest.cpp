/*
 * These tests drive animators, sound sources, the mixer's gain and sparkles through Frames, which
 * moves the program's clock without waiting. Animator tests share Stage, whose clips call back
 * into a Story, so the order of the told words shows which events fired. Sound tests either run
 * without a device, or choose SDL's dummy driver, call Sounds::Open, and end with Sounds::Close.
 * With a device there are two clocks: SDL_mixer plays in real time, while the program's clock
 * moves only with Frames. Several tests let the two drift apart on purpose.
 */
#include <SDL2/SDL.h>
#include <SDL2/SDL_mixer.h>
#include <gtest/gtest.h>

#include <limits>

#include "engine/Animator.h"
#include "engine/CallReader.h"
#include "engine/Class.h"
#include "engine/Json.h"
#include "engine/ScenePaths.h"
#include "engine/Scenes.h"
#include "engine/Sound.h"
#include "engine/Sparkle.h"
#include "engine/Time.h"
#include "tests/OwnFolder.h"
#include "tests/engine/Frames.h"

using engine::Animator;

namespace {

// Collects what the clips' events call. Each word is followed by a space, so one comparison checks
// which events fired, how often and in which order.
class Story : public engine::Component {
 public:
  std::string told;
  void Tell(std::string what) { told += what + " "; }
  // Stops the animator from inside one of its own events, so whatever the clip holds for the same
  // moment after this event has to wait.
  void StopAndTell(std::string what) {
    Tell(what);
    Owner().Get<Animator>()->SetSpeed(0);
  }
  // The flag is cleared before Play is called, so when the clip comes past the same event again it
  // runs on instead of starting over for ever.
  void Repeat(std::string clip) {  // once
    if (std::exchange(repeats, false)) Owner().Get<Animator>()->Play(clip);
  }
  bool repeats = true;
  OPERATIONS(Tell, StopAndTell, Repeat)
};

// Opens what lies below it as soon as it is there.
class DoorOpener : public engine::Component {
 public:
  // Chooses the moment of opening: true for OnCreated, false for OnEnabled.
  bool early = false;
  void OnCreated() override {
    if (early) Open();
  }
  void OnEnabled() override {
    if (!early) Open();
  }
  void Open() { Owner().GetInChildren<Animator>(true)->Trigger("open"); }
};

// Reaches a field by its name through the class description. The name must be one the class
// declares, and T must be exactly the field's type, as the static_cast checks nothing.
template <class T>
T& FieldOf(engine::Component& component, std::string_view name) {
  return *static_cast<T*>(component.GetClass().FindMember(name)->In(&component));
}

// The members are built in the order they are declared: story needs object, and the constructor
// then fills in animator.
struct Stage {
  Object& object = Object::Make("stage");
  Story& story = object.Add<Story>();
  Animator* animator = nullptr;
  Stage() {
    Object::Make("door", &object);
    // The object stays inactive while the animator and its clips are put together, so the
    // activation at the end finds them complete.
    object.Activate(false);
    animator = &object.Add<Animator>();
    engine::Clip& open = AddClip("open", 1);
    engine::Track& track = open.tracks.Add(engine::Track());
    track.child = "door";
    // Each key is a time and a value: 0 degrees at 0 s, 90 at 1 s, and so 45 at 0.5 s.
    track.keys = {List<float>{0, 0}, List<float>{1, 90}};
    track.what = engine::Animated::Angle;
    AddEvent(open, 0, "Story.Tell('begin')");
    // This event and the next share the time 0.5, so the order of adding decides: the stop comes
    // first, and 'on' is told only once the animator goes on.
    AddEvent(open, 0.5f, "Story.StopAndTell('pause')");
    AddEvent(open, 0.5f, "Story.Tell('on')");
    AddEvent(open, 1, "Story.Tell('end')");
    AddClip("rest", 0);
    object.Activate(true);
  }
  // Returns the clip inside the animator's own list, so what a test sets on it afterwards, such as
  // loops or next, counts when the clip is played.
  engine::Clip& AddClip(const char* name, float length) {
    engine::Clip& clip = FieldOf<List<engine::Clip>>(*animator, "clips").Add(engine::Clip());
    clip.name = name;
    clip.length = length;
    return clip;
  }
  void AddEvent(engine::Clip& clip, float at, const char* call) {
    engine::ClipEvent& event = clip.events.Add(engine::ClipEvent());
    event.at = at;
    engine::ScenePaths paths;
    // The reader gets a text such as ".: Story.Tell('begin')". The part before the colon is the
    // path of the object, here the stage itself.
    event.call.calls.push_back(engine::CallReader(paths).Read(object, std::string(".: ") + call));
  }
};

}  // namespace

COMPONENT(Story)
COMPONENT(DoorOpener)

TEST(Animator, StopsInTheMiddleForATextAndGoesOnWithoutRepeatingIt) {
  Stage stage;
  stage.animator->Trigger("open");
  Frames(8);
  // 'on' is missing although its time has come, because the event before it set the speed to 0.
  EXPECT_EQ(stage.story.told, "begin pause ");
  const float angle = stage.object.FirstChild()->LocalAngles().z;
  EXPECT_NEAR(angle, 45, 0.1);
  stage.animator->SetSpeed(1);
  Frames(8);
  // Going on from 0.5 s tells 'on' first and doesn't tell 'pause' again, although both belong to
  // that moment.
  EXPECT_EQ(stage.story.told, "begin pause on end ");
  EXPECT_EQ(stage.object.FirstChild()->LocalAngles().z, 90);
  EXPECT_FALSE(stage.animator->IsPlaying());
}

TEST(Animator, LosesTriggersWhileHiddenAndShowsEndsWithoutEvents) {
  Stage stage;
  stage.object.Activate(false);
  stage.animator->Trigger("open");
  stage.object.Activate(true);
  Frames(3);
  // The trigger set while the object was hidden isn't kept for later: nothing plays after it is
  // shown.
  EXPECT_EQ(stage.animator->Playing(), "");
  // Starting at the end shows the last pose at once, before any frame has passed, and the events
  // on the way there stay untold.
  stage.animator->Play("open", 1);
  EXPECT_EQ(stage.object.FirstChild()->LocalAngles().z, 90);
  Frames(3);
  EXPECT_EQ(stage.story.told, "");
}

TEST(Animator, PlaysWhatOthersStartWhileItBegins) {
  for (const bool early : {true, false}) {
    Stage stage;
    // The clip that the animator starts by itself, which competes here with the one the opener
    // triggers.
    FieldOf<std::string>(*stage.animator, "first") = "rest";
    Object& room = Object::Make("room");
    // While the room is inactive OnCreated is held back, so early can still be set after Add.
    room.Activate(false);
    room.Add<DoorOpener>().early = early;
    stage.object.SetParent(&room);
    room.Activate(true);
    EXPECT_EQ(stage.animator->Playing(), "open") << early;
    room.Activate(false);
    room.Activate(true);
    // OnCreated runs only at the first activation, OnEnabled at both. The second time the early
    // opener is therefore silent and the animator begins with "rest", while the other one opens
    // again.
    EXPECT_EQ(stage.animator->Playing(), early ? "rest" : "open") << early;
  }
}

TEST(Animator, KeepsItsPoseWhileSwitchedOffAndStandsStillWithTime) {
  Stage stage;
  stage.animator->Trigger("open");
  engine::Time::SetScale(0);
  Frames(3);
  // With time standing still not even the event at 0 s is told.
  EXPECT_EQ(stage.story.told, "");
  engine::Time::SetScale(1);
  Frames(3);
  const float angle = stage.object.FirstChild()->LocalAngles().z;
  EXPECT_GT(angle, 0);
  stage.animator->Switch(false);
  Frames(3);
  stage.animator->Switch(true);
  // Compared exactly and before the next frame: switching off and on must neither reset the pose
  // nor move it.
  EXPECT_EQ(stage.object.FirstChild()->LocalAngles().z, angle);
  Frames(3);
  EXPECT_EQ(stage.story.told, "begin pause ");
  stage.animator->Switch(false);
  // Play is called while the animator is off, and must still count once it is on. The speed has
  // been 0 since StopAndTell, hence SetSpeed(1).
  stage.animator->Play("open", 1);
  stage.animator->Switch(true);
  stage.animator->SetSpeed(1);
  Frames(3);
  EXPECT_EQ(stage.object.FirstChild()->LocalAngles().z, 90);
}

TEST(Animator, GoesOnToTheNextClipAndRoundWithoutLosingTime) {
  Stage stage;
  engine::Clip& swing = stage.AddClip("swing", 0.25f);
  swing.loops = true;
  stage.AddEvent(swing, 0.125f, "Story.Tell('-')");
  engine::Clip& knock = stage.AddClip("knock", 0.2f);
  knock.next = "swing";
  stage.AddEvent(knock, 0.1f, "Story.Repeat('knock')");
  stage.AddEvent(knock, 0.2f, "Story.Tell('knocked')");
  stage.animator->Play("knock");
  Frames(4);
  // Repeat starts the clip over at 0.1 s, and the second run takes 0.2 s, so "swing" begins after
  // 0.3 s. Its first '-' would come at 0.425 s, which these frames don't reach.
  EXPECT_EQ(stage.story.told, "knocked ") << "after it began again once";
  EXPECT_EQ(stage.animator->Playing(), "swing");
  stage.story.told.clear();
  Frames(25);
  // Each '-' is two characters with its space, so this means ten rounds of 0.25 s. Time dropped at
  // the end of a round would make them fewer.
  EXPECT_EQ(stage.story.told.size(), 2 * 10);

  stage.animator->Play("knock", 1);
  stage.story.told.clear();
  Frames(2);
  EXPECT_EQ(stage.animator->Playing(), "swing");
  // The event at 0.2 s lies at the very end, where the clip was started, so it is skipped while
  // the change to the next clip still happens. "swing" may have told something by now, so only the
  // word is searched for.
  EXPECT_EQ(stage.story.told.find("knocked"), std::string::npos);
}

// What a source says about itself while it plays, pauses, goes on and ends.
std::string Heard() {
  // One sign for each frame, '#' while the source says it plays and '.' while it doesn't, with a
  // space after each phase. Two runs can then be compared as plain strings.
  std::string heard;
  engine::SoundSource& source = Object::Make("s").Add<engine::SoundSource>();
  const auto look = [&](int frames) {
    for (int i = 0; i < frames; ++i) {
      Frames(1, 0.01);
      heard += source.IsPlaying() ? '#' : '.';
    }
    heard += ' ';
  };
  source.PlayClip("sounds/click.wav");
  look(2);
  source.Pause();
  look(3);
  source.Resume();
  look(40);
  source.SetLoops(true);
  source.Play();
  look(60);
  source.Show("");  // silences it
  look(2);
  // Play doesn't bring back what Show has silenced, so the last phase is ".." as well.
  source.Play();
  look(2);
  return heard;
}

// The device plays in real time, whatever the program's clock says. How many sounds are left when others have ended.
bool FallsTo(int sounds) {
  // Waits at most 3000 times 10 ms, about 30 s. Falling below the wanted number is a failure too,
  // since the result asks for equality.
  for (int i = 0; i < 3000 && Mix_Playing(-1) > sounds; ++i) SDL_Delay(10);
  return Mix_Playing(-1) == sounds;
}

TEST(Sound, IsTheSameWithAndWithoutADevice) {
  // This run has to come before Open, as it is the one without a device that the second run is
  // measured against.
  const std::string silent = Heard();
  EXPECT_EQ(silent.substr(0, 7), "## ... ");
  // The signs between the two checks depend on the length of the click. What is certain is that it
  // has ended within 40 frames, that the loop fills all 60, and that silence follows.
  EXPECT_TRUE(silent.ends_with(". " + std::string(60, '#') + " .. .. ")) << silent;
  SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
  engine::Sounds::Open();
  // Mix_QuerySpec returns how often the device was opened. Without this check two silent runs
  // would agree and prove nothing.
  ASSERT_EQ(Mix_QuerySpec(nullptr, nullptr, nullptr), 1) << "no device was opened";
  EXPECT_EQ(Heard(), silent);
  EXPECT_TRUE(FallsTo(0)) << "a loop was left behind";
  engine::Sounds::Close();
}

TEST(Sound, ASourceThatHasEndedLeavesTheOthersAlone) {
  SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
  engine::Sounds::Open();
  engine::SoundSource& click = Object::Make("click").Add<engine::SoundSource>();
  engine::SoundSource& music = Object::Make("music").Add<engine::SoundSource>();
  click.PlayClip("sounds/click.wav");
  // No frame passes here, so for the program the click still plays although its channel is free
  // again. The music may then get that channel, and the late click.Stop() must not silence it.
  ASSERT_TRUE(FallsTo(0)) << "the device comes to the end before the program's clock does";
  music.SetLoops(true);
  music.PlayClip("sounds/click.wav");
  click.Stop();
  EXPECT_EQ(Mix_Playing(-1), 1);
  music.Owner().Activate(false);
  EXPECT_EQ(Mix_Playing(-1), 0);
  engine::Sounds::Close();
}

TEST(Sound, TheSameSoundAtTheSameMomentIsPlayedOnce) {
  SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
  engine::Sounds::Open();
  auto& first = Object::Make("first").Add<engine::SoundSource>();
  auto& second = Object::Make("second").Add<engine::SoundSource>();
  const auto playBoth = [&] {
    for (engine::SoundSource* source : {&first, &second}) source->PlayOnTop("sounds/medal.wav");
  };
  playBoth();
  EXPECT_EQ(Mix_Playing(-1), 1);
  // The program's clock moves by 0.06 s while hardly any real time passes, so the first sound is
  // still on the device when the second joins it.
  Frames(6, 0.01);
  playBoth();
  EXPECT_EQ(Mix_Playing(-1), 2) << "a moment later it is a sound of its own";
  // Halts the channels behind the engine's back and without a frame in between. If the sound just
  // cut off still counted as the same moment's, the next call would start nothing and 0 would
  // play.
  Mix_HaltChannel(-1);
  playBoth();
  EXPECT_EQ(Mix_Playing(-1), 1) << "nothing that was cut off counts";
  engine::Sounds::Close();
}

TEST(Sound, LoopsCloseWithoutAClickAlsoWhenTheyWerePacked) {
  SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
  engine::Sounds::Open();
  auto& clock = Object::Make("clock").Add<engine::SoundSource>();
  clock.SetLoops(true);
  clock.PlayClip("sounds/ticking.wav");
  // The clock is the first sound since Open and therefore on channel 0.
  const Mix_Chunk* chunk = Mix_GetChunk(0);
  ASSERT_TRUE(chunk);
  const auto* samples = reinterpret_cast<const int16_t*>(chunk->abuf);
  const size_t count = chunk->alen / sizeof(int16_t);
  // The samples of the two sides alternate, so the last pair begins at count - 2: of 1000 samples,
  // 998 is compared with 0 and 999 with 1. A jump between end and start would be heard as a click
  // in each round.
  for (size_t side : {0, 1}) EXPECT_NEAR(samples[side], samples[count - 2 + side], 20);
  engine::Sounds::Close();
}

TEST(Sound, MusicRestsWhileAnotherSceneCoversItsOwn) {
  SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
  engine::Sounds::Open();
  // The marks are put in front of "objects" inside the same braces, so they must bring their own
  // comma.
  const auto write = [](const std::string& scene, const std::string& marks) {
    WriteFile("scenes/" + scene + ".json", "{" + marks + R"("objects": [
      { "name": "music", "components": { "SoundSource":
        { "clip": "sounds/click.wav", "group": "Music", "loops": true, "playsWhenEnabled": true } } },
      { "name": "rain", "components": { "SoundSource":
        { "clip": "sounds/click.wav", "loops": true, "playsWhenEnabled": true } } } ] })");
  };
  write("home", "");
  write("question", "");
  write("game", "\"covers\": true,");
  const auto add = [](const std::string& scene) {
    engine::Scenes::Add(scene);
    Frames(2);
  };
  // Of each scene, the oldest first: M for its music, r for the rain. The device must agree.
  const auto heard = [] {
    std::string all;
    int playing = 0;
    for (const auto& scene : engine::Scenes::Loaded()) {
      for (const char* name : {"music", "rain"})
        if (scene->Find(name)->Get<engine::SoundSource>()->IsPlaying()) all += *name == 'm' ? 'M' : 'r', ++playing;
      all += ' ';
    }
    // Subtracts the channels that really sound from the sources that say they do, which leaves 0
    // if both agree. Mix_Playing counts paused channels too, hence the second condition.
    for (int channel = 0; channel < 32; ++channel) playing -= Mix_Playing(channel) && !Mix_Paused(channel);
    return all + (playing == 0 ? "" : "but not on the device");
  };
  add("home");
  add("question");
  EXPECT_EQ(heard(), "Mr Mr ");
  add("game");
  // Only the group "Music" rests below a scene that covers; the rain has no group and goes on.
  // "question" doesn't cover, so before this both scenes had their music.
  EXPECT_EQ(heard(), "r r Mr ");
  auto& music = *engine::Scenes::Loaded()[0]->Find("music")->Get<engine::SoundSource>();
  music.Play();
  EXPECT_EQ(heard(), "r r Mr ") << "what begins below rests, too";
  // Paused while it rests anyway. The two reasons must be kept apart, or the end of "game" would
  // start this music again along with that of "question".
  music.Pause();
  engine::Scenes::Unload("game");
  Frames(2);
  EXPECT_EQ(heard(), "r Mr ") << "the player had paused it";
  music.Resume();
  EXPECT_EQ(heard(), "Mr Mr ");
  engine::Scenes::Close();
  engine::Sounds::Close();
}

TEST(Sound, ATuneIsHeardOnceItIsUnpackedUnlessItWasStopped) {
  SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
  engine::Sounds::Open();
  auto& stopped = Object::Make("stopped").Add<engine::SoundSource>();
  auto& music = Object::Make("music").Add<engine::SoundSource>();
  for (engine::SoundSource* source : {&stopped, &music}) source->PlayClip("sounds/playroom.wav");
  stopped.Stop();
  // Both are needed in each turn: real time for the unpacking, and a frame for the program to
  // start what is ready. The tiny step hardly moves the program's clock.
  for (int i = 0; i < 3000 && Mix_Playing(-1) == 0; ++i) {
    Frames(1, 0.001);
    SDL_Delay(10);
  }
  // Exactly one: the source stopped before its tune was ready must not start late.
  EXPECT_EQ(Mix_Playing(-1), 1);
  music.Stop();
  EXPECT_EQ(Mix_Playing(-1), 0);
  music.Play();
  EXPECT_EQ(Mix_Playing(-1), 1) << "it is unpacked once";
  engine::Sounds::Close();
}

TEST(Sound, PlaysByTheProgramsClockWithoutADevice) {
  engine::SoundSource& source = Object::Make("s").Add<engine::SoundSource>();
  source.PlayClip("sounds/click.wav");
  const float length = engine::Sounds::LengthOf("sounds/click.wav");
  EXPECT_GT(length, 0.02f);
  EXPECT_TRUE(source.IsPlaying());
  source.Pause();
  // These frames would be enough to end the click, as the same number does below, but a paused
  // source doesn't use them up.
  Frames(20);
  source.Resume();
  EXPECT_TRUE(source.IsPlaying());
  Frames(20);
  EXPECT_FALSE(source.IsPlaying());
}

TEST(Sound, AllGoOnWhereTheyWerePausedTogether) {
  SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
  engine::Sounds::Open();
  SDL_Delay(5);  // in its first millisecond the device can't pause
  auto& playing = Object::Make("playing").Add<engine::SoundSource>();
  auto& resting = Object::Make("resting").Add<engine::SoundSource>();
  for (engine::SoundSource* source : {&playing, &resting}) source->PlayClip("sounds/drawer.wav");
  // Paused by itself before everything is paused, so that lifting the common pause must leave it
  // as it is.
  resting.Pause();
  engine::Sounds::SetPaused(true);
  Frames(20);
  EXPECT_TRUE(playing.IsPlaying());
  SDL_Delay(1500);  // longer than the sound
  // A paused channel still counts as playing for Mix_Playing, so 2 means that neither has come to
  // its end.
  EXPECT_EQ(Mix_Playing(-1), 2) << "the device went on";
  engine::Sounds::SetPaused(false);
  EXPECT_TRUE(playing.IsPlaying());
  Frames(20);
  EXPECT_FALSE(playing.IsPlaying());
  // The program's clock is already past the end, but the device needs real time for the rest of
  // the sound.
  EXPECT_TRUE(FallsTo(1)) << "only the one that is paused by itself waits";
  engine::Sounds::Close();
}

TEST(Mixer, TurnsDecibelsIntoGain) {
  engine::Mixer* mixer = engine::Mixer::Named("Audio Mixer/Base Audio Mixer");
  ASSERT_TRUE(mixer);
  EXPECT_FALSE(engine::Mixer::Named("other"));
  // The gain is 10 to the power of decibels / 20: minus infinity gives 0, -20 gives 0.1, and the
  // untouched "SFX" at 0 dB gives 1.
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

TEST(Sparkle, IsOverWhenItsObjectIsHidden) {
  engine::Sparkle& sparkle = Object::Make("s").Add<engine::Sparkle>();
  Frames(1);
  sparkle.Owner().Activate(false);
  EXPECT_FALSE(sparkle.IsAlive());
  // Play on a hidden object must not bring the sparkle to life, or it would never be seen to end.
  sparkle.Play();
  EXPECT_FALSE(sparkle.IsAlive());
}
