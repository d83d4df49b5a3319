#pragma once
#include "engine/Object.h"

namespace engine {

// Plays sound files, named by their asset path. When a sound ends is counted by the program's clock, so that the game
// runs the same without a sound device.
class SoundSource : public Component {
 public:
  void Play();  // its clip from the start; the sound that it was playing ends
  void PlayClip(std::string path) {
    Show(std::move(path));
    Play();
  }
  void PlayOnTop(std::string path);  // once; its own clip goes on
  void Pause();
  void Resume();
  void Stop();
  bool IsPlaying() const;
  bool IsPaused() const { return paused || rests; }
  const std::string& Clip() const { return clip; }
  void Show(std::string path);             // changes the clip; this stops a different one that is playing
  float Volume() const { return volume; }  // 0 to 1
  void SetVolume(float value);
  void SetLoops(bool value) { loops = value; }  // counts from the next Play()
  void SetMixerGroup(std::string name) { group = std::move(name); }

  void OnEnabled() override;
  void OnDisabled() override;
  static void FrameAll();

  FIELDS(clip, volume, loops, group, playsWhenEnabled)
  OPERATIONS(Switch, Play, PlayClip, PlayOnTop, Pause, Resume, Stop, SetVolume)

 private:
  std::string clip;
  float volume = 1;
  bool loops = false;
  std::string group = "SFX";
  bool playsWhenEnabled = false;
  bool playing = false, paused = false;
  bool rests = false;                 // music of a scene that another one covers
  double endsAt = 0, pausedWith = 0;  // in seconds of the program's clock; endsAt is infinite for a loop
  void Halt(bool& reason, bool value);
  int Channel() const;  // the device's channel that plays it, or -1
};

namespace Sounds {
float LengthOf(const std::string& path);  // in seconds; 0 when the file is missing
bool Exists(const std::string& path);
void Open();  // the device; a machine without one plays silently and logs it once
void Close();
void SetPaused(bool paused);  // pauses all sounds; afterwards each goes on from where it was
void SetHeld(bool held);      // by engine::Hold only
}  // namespace Sounds

// The mixer that the game names "Audio Mixer/Base Audio Mixer": groups "Music" and "SFX", each with a volume in
// decibels.
class Mixer {
 public:
  static Mixer* Named(std::string_view path);  // null when there is none of that path
  bool HasGroup(std::string_view name) const;
  bool SetDecibels(std::string_view group, float decibels);  // minus infinity is silence
  float Decibels(std::string_view group) const;
  float Gain(std::string_view group) const;  // 0 to 1 and above

 private:
  float music = 0, effects = 0;
};

}  // namespace engine
