#pragma once
#include "engine/Object.h"

namespace engine {

class Report;

ENUM(Animated, Position, Angle, Scale, Alpha, Color, Picture, Filled, Active)

// The values of one property of one child over time.
struct Track {
  std::string child;  // path below the animator's object; empty for itself
  Animated what = Animated::Position;
  List<List<float>> keys;      // [seconds, values…]; blended, but for Active
  List<std::string> pictures;  // one for each key of a Picture track
  bool smooth = true;          // slow at both ends of each stretch
  FIELDS(child, what, keys, pictures, smooth)
};

// A call at a moment of a clip: "path: Class.Operation(constants)", seen from the animator's object. A clip lists them
// in the order of their moments.
struct ClipEvent {
  float at = 0;
  SceneEvent call;
  FIELDS(at, call)
};

// A piece of animation. It may be nothing but a length.
struct Clip {
  std::string name;
  std::string trigger;  // that starts it; its name unless said otherwise
  float length = 0;     // seconds
  float rate = 60;      // frames a second, for code that counts in them
  bool loops = false;
  std::string next;  // the clip that follows by itself
  List<Track> tracks;
  List<ClipEvent> events;
  FIELDS(name, trigger, length, rate, loops, next, tracks, events)
};

// Plays clips on its object and what lies below. A trigger starts its clip at once, from any other; on an inactive
// animator it is lost.
class Animator : public Component {
 public:
  void Trigger(std::string name);
  bool HasTrigger(std::string_view name) const;
  void Play(std::string clip);              // from its beginning
  void Play(std::string clip, float from);  // from a place 0 to 1; 1 shows the end without any event
  float Speed() const { return speed; }
  void SetSpeed(float value);
  Shared<Clip> Find(std::string_view clip) const;
  float LengthOf(std::string_view clip) const;  // 0 when there is none
  bool IsPlaying() const;                       // a clip that has not come to its end
  std::string Playing() const;                  // its name, or empty
  const List<Clip>& Clips() const { return clips; }

  void Check(Report& report) const;  // that children and clips exist
  void OnEnabled() override;
  void OnDisabled() override;
  static void FrameAll();  // after tweens, before routines

  FIELDS(clips, first, speed, realTime)
  OPERATIONS(Switch, Trigger, Play, SetSpeed)

 private:
  void Advance(float seconds);
  void Pose(const Clip& clip, float at);
  List<Clip> clips;
  std::string first;  // starts whenever the object is activated; none: the animator rests
  float speed = 1;
  bool realTime = false;
  Shared<Clip> playing;
  float at = 0;
  int nextEvent = 0;    // of the clip; those before it have been raised
  unsigned starts = 0;  // counts clips begun, so that an event can begin the same one anew
  static inline std::vector<Animator*> all;
};

}  // namespace engine
