/*
 * Plays clips of keyed tracks on an object and its children. Enabled animators stand in one shared
 * list, and FrameAll advances them by scaled or real time. Advance poses the tracks, raises the
 * events that are due, and at the end stops, loops or goes on to the following clip. Play sets the
 * clip, the time, the next event and a start counter together; Advance compares that counter to
 * learn whether an event has started something else.
 */
#include "engine/Animator.h"

#include <algorithm>
#include <cmath>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Report.h"
#include "engine/Sprite.h"
#include "engine/Time.h"
#include "engine/Widgets.h"

COMPONENT(engine::Animator)

namespace engine {

Shared<Clip> Animator::Find(std::string_view clip) const {
  return clips.Find([clip](const Clip& c) { return c.name == clip; });
}
float Animator::LengthOf(std::string_view clip) const {
  const Shared<Clip> found = Find(clip);
  return found ? found->length : 0;
}

static bool StartsBy(const Clip& clip, std::string_view trigger) {
  // A clip without a trigger of its own answers to its name.
  return (clip.trigger.empty() ? clip.name : clip.trigger) == trigger;
}

bool Animator::HasTrigger(std::string_view name) const {
  return clips.IndexWhere([name](const Clip& clip) { return StartsBy(clip, name); }) >= 0;
}

void Animator::Trigger(std::string name) {
  if (!IsLive()) return;  // lost
  if (const Shared<Clip> clip = clips.Find([&](const Clip& c) { return StartsBy(c, name); })) Play(clip->name);
}

void Animator::Play(std::string clip) { Play(std::move(clip), 0); }
void Animator::Play(std::string clip, float from) {
  const Shared<Clip> found = Find(clip);
  if (!found) return;
  const float start = found->length * Clamp01(from);
  // The pose is set before the activity test, so a hidden object takes it too, although nothing
  // then plays.
  Pose(*found, start);
  if (!Owner().IsActive()) return;
  playing = found;
  at = start;
  // Counts restarts of the same clip as well, which comparing the clip alone would miss.
  ++starts;
  // An event exactly at the start is still raised: from 1.5 seconds, one at 1.0 is skipped and one
  // at 1.5 is kept. Starting at the very end skips them all.
  const int left = found->events.IndexWhere([start](const ClipEvent& event) { return event.at >= start; });
  nextEvent = from < 1 && left >= 0 ? left : found->events.Count();
}

void Animator::SetSpeed(float value) { speed = value; }
// A clip that doesn't loop stays set after its end, so Playing still names it when this is false.
bool Animator::IsPlaying() const { return playing && (playing->loops || at < playing->length); }
std::string Animator::Playing() const { return playing ? playing->name : ""; }

void Animator::OnEnabled() {
  all.push_back(this);
  // Something that began before it may have started a clip already.
  if (!playing && !first.empty()) Play(first);
}
void Animator::OnDisabled() {
  std::erase(all, this);
  if (!Owner().IsActive()) playing = nullptr;  // only switched off, it goes on where it stopped
}

void Animator::FrameAll() {
  // Events may enable or disable animators and so change the list. The copy keeps the loop valid,
  // the search skips those that have left, and newcomers wait for the next frame.
  const std::vector<Animator*> snapshot = all;
  for (Animator* animator : snapshot)
    if (std::find(all.begin(), all.end(), animator) != all.end())
      Guarded(animator, "animation",
              [&] { animator->Advance((animator->realTime ? Time::RealDelta() : Time::Delta()) * animator->speed); });
}

void Animator::Advance(float seconds) {
  if (!playing || seconds <= 0) return;
  // This share keeps the clip and its events alive even if an event replaces the playing one.
  const Shared<Clip> clip = playing;
  // A clip at its end with events still to raise is not over, as when an event there set the speed
  // to 0 and others follow it.
  const bool isOver = !IsPlaying() && nextEvent == clip->events.Count();
  if (isOver && clip->next.empty()) return;
  const float reached = at + seconds;
  // Rates between 0 and 60 are shown in steps: at 10 a second, 0.37 is posed as 0.3. The time
  // itself stays unrounded, so no time is lost.
  const float step = clip->rate > 0 && clip->rate < 60 ? 1 / clip->rate : 0;
  if (!isOver)
    Pose(*clip, reached >= clip->length ? clip->length : step > 0 ? reached - std::fmod(reached, step) : reached);
  // An event may stop the animator, start a clip or hide the object: what has been raised is behind it for good.
  const unsigned start = starts;
  while (nextEvent < clip->events.Count() && clip->events[nextEvent].at <= reached) {
    const ClipEvent& event = clip->events[nextEvent++];
    at = event.at;
    event.call.Raise();
    // The state now belongs to another clip or to none, and going on would overwrite it.
    if (starts != start || playing != clip || !IsLive()) return;
    // The pose was already set for the whole frame, so it is taken back to the event's time, where
    // the clip rests.
    if (speed == 0) return Pose(*clip, at);
  }
  at = std::min(reached, clip->length);
  if (reached < clip->length) return;
  if (clip->loops) {
    // The overshoot is carried over: a clip of 2 seconds that reached 2.1 goes on at 0.1. A length
    // of zero must not reach the division.
    at = clip->length > 0 ? std::fmod(reached, clip->length) : 0;
    nextEvent = 0;
  } else if (!clip->next.empty()) {
    Play(clip->next);
  }
}

void Animator::Check(Report& report) const {
  const auto mustBeClip = [&](const std::string& name) {
    if (!name.empty() && !Find(name)) report.Problem("clips", "there is no clip " + name);
  };
  mustBeClip(first);
  for (const Clip& clip : clips) {
    for (const Track& track : clip.tracks)
      if (!track.child.empty() && !Owner().FindChild(track.child))
        report.Problem("clips", clip.name + ": there is no child " + track.child);
    float last = 0;
    for (const ClipEvent& event : clip.events) {
      // Advance walks the events with one index, so they must be in order of time and within the
      // clip.
      if (event.at < last || event.at > clip.length)
        report.Problem("clips", clip.name + ": an event comes after the end or a later one");
      last = event.at;
    }
    mustBeClip(clip.next);
  }
}

// A key is a list with its time first and the values after it; keys must be in order of time.
void Animator::Pose(const Clip& clip, float time) {
  for (const Track& track : clip.tracks) {
    Object* target = track.child.empty() ? &Owner() : Owner().FindChild(track.child);
    if (!target || track.keys.IsEmpty()) continue;
    int next = 0;
    while (next < track.keys.Count() && track.keys[next][0] <= time) ++next;
    // With keys at 0, 1 and 2, time 1.5 gives last 1 and part 0.5. Before the first key or after
    // the last, both ends are the same key and its values hold.
    const int last = std::max(0, next - 1);
    const List<float>& from = track.keys[last];
    const List<float>& to = track.keys[std::min(next, track.keys.Count() - 1)];
    float part = to[0] > from[0] ? Clamp01((time - from[0]) / (to[0] - from[0])) : 0;
    // Eases both ends: 0.25 becomes about 0.156, while 0, 0.5 and 1 stay as they are.
    if (track.smooth) part = part * part * (3 - 2 * part);
    const auto value = [&](int i, float otherwise) {
      // The index skips the time, and a value the key lacks falls back to the given default.
      const float a = i + 1 < from.Count() ? from[i + 1] : otherwise, b = i + 1 < to.Count() ? to[i + 1] : otherwise;
      return part == 0 ? a : part == 1 ? b : a + (b - a) * part;
    };
    auto* picture = target->Get<Picture>();
    auto* sprite = target->Get<Sprite>();
    switch (track.what) {
      case Animated::Position:
        if (target->IsWidget())
          target->SetAnchoredPosition({value(0, 0), value(1, 0)});
        else
          target->SetLocalPosition({value(0, 0), value(1, 0), value(2, target->LocalPosition().z)});
        break;
      case Animated::Angle:
        // A key with a single value turns about z alone; otherwise the values are x, y and z.
        target->SetLocalAngles(from.Count() == 2 ? Vector3(0, 0, value(0, 0))
                                                 : Vector3(value(0, 0), value(1, 0), value(2, 0)));
        break;
      case Animated::Scale:
        // With one value, y takes that of x and the scaling is even.
        target->SetLocalScale({value(0, 1), value(1, value(0, 1)), 1});
        break;
      case Animated::Alpha:
        // The first kind found gets the alpha, a group before the object's own picture, sprite or
        // text.
        if (auto* group = target->Get<Group>())
          group->SetAlpha(value(0, 1));
        else if (picture)
          picture->SetAlpha(value(0, 1));
        else if (sprite)
          sprite->SetAlpha(value(0, 1));
        else if (auto* text = target->Get<Text>())
          text->SetAlpha(value(0, 1));
        break;
      case Animated::Color: {
        const Color color{value(0, 1), value(1, 1), value(2, 1), value(3, 1)};
        if (picture) picture->SetColor(color);
        if (sprite) sprite->SetColor(color);
        break;
      }
      case Animated::Picture:
        // Pictures don't blend: the one of the last key passed is shown, so each key needs its own
        // entry.
        if (picture) picture->Show(track.pictures[last]);
        if (sprite) sprite->Show(track.pictures[last]);
        break;
      case Animated::Filled:
        if (picture) picture->SetFilled(value(0, 1));
        break;
      case Animated::Active:
        target->Activate(from[1] != 0);
        break;
    }
  }
}

}  // namespace engine
