#pragma once
#include "engine/Object.h"

namespace engine {

class Report;

ENUM(Animated, Position, Angle, Scale, Alpha, Color, Picture, Filled, Active)

// The values of one property of one object over time.
struct Track {
  std::string child;  // path below the animator's object; empty for itself
  Animated what = Animated::Position;
  List<List<float>> keys;      // [seconds, values…], blended in between; Active and Picture change at their keys
  List<std::string> pictures;  // of a Picture track: one path for each key
  bool smooth = true;          // each blend begins and ends slowly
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
  std::string trigger;  // starts the clip; when empty, the name does
  float length = 0;     // seconds
  float rate = 60;      // frames a second, for code that counts a clip in frames; with fewer than 60 it moves in steps
  bool loops = false;
  std::string next;  // the clip that starts at the end of this one
  List<Track> tracks;
  List<ClipEvent> events;
  FIELDS(name, trigger, length, rate, loops, next, tracks, events)
};

// Plays clips, one at a time, on its object and the objects below. A trigger starts its clip at once, whatever clip is
// playing; a trigger on an inactive animator is lost.
class Animator : public Component {
 public:
  void Trigger(std::string name);
  bool HasTrigger(std::string_view name) const;
  void Play(std::string clip);              // from the clip's beginning
  void Play(std::string clip, float from);  // from a place 0 to 1; 1 shows the end without any event
  float Speed() const { return speed; }
  void SetSpeed(float value);
  Shared<Clip> Find(std::string_view clip) const;
  float LengthOf(std::string_view clip) const;  // in seconds; 0 when there is no such clip
  bool IsPlaying() const;                       // false once the clip has come to its end
  std::string Playing() const;                  // the name of the clip, or empty
  const List<Clip>& Clips() const { return clips; }

  void Check(Report& report) const;  // every child and clip that is named must exist
  void OnEnabled() override;
  void OnDisabled() override;
  static void FrameAll();  // after tweens, before routines

  FIELDS(clips, first, speed, realTime)
  OPERATIONS(Switch, Trigger, Play, SetSpeed)

 private:
  void Advance(float seconds);
  void Pose(const Clip& clip, float at);
  List<Clip> clips;
  std::string first;  // the clip that starts whenever the object is activated; may be empty
  float speed = 1;
  bool realTime = false;
  Shared<Clip> playing;
  float at = 0;
  int nextEvent = 0;    // place in the clip's events; the earlier ones have been raised
  unsigned starts = 0;  // counts clips begun, so that an event can begin the same one anew
  static inline std::vector<Animator*> all;
};

}  // namespace engine
