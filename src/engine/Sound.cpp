#include "engine/Sound.h"

#include <SDL2/SDL.h>
#include <SDL2/SDL_mixer.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <cstring>
#include <fstream>
#include <limits>
#include <map>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Resources.h"
#include "engine/Time.h"

COMPONENT(engine::SoundSource)

namespace engine {

namespace {

bool hasDevice = false;
bool allPaused = false;
double pausedAt = 0, pausedFor = 0;
std::vector<SoundSource*> sources;
// Who plays on each channel of the device, which hands a channel on as soon as its sound has ended.
std::array<const SoundSource*, 32> players{};

// The clock of all sounds stands still while they are paused.
double Now() { return (allPaused ? pausedAt : Time::Real()) - pausedFor; }

struct Loaded {
  float length = 0;
  Mix_Chunk* chunk = nullptr;  // only with a device
};

// Seconds of a WAV file, from its head.
float ReadLength(const std::string& file) {
  std::ifstream in(file, std::ios::binary);
  char id[4];
  uint32_t size = 0, bytesPerSecond = 0;
  in.seekg(12);
  while (in.read(id, 4) && in.read(reinterpret_cast<char*>(&size), 4)) {
    if (!std::memcmp(id, "fmt ", 4)) {
      in.seekg(8, std::ios::cur);
      in.read(reinterpret_cast<char*>(&bytesPerSecond), 4);
      in.seekg(static_cast<std::streamoff>(size) - 12, std::ios::cur);
    } else if (!std::memcmp(id, "data", 4)) {
      return bytesPerSecond ? static_cast<float>(size) / static_cast<float>(bytesPerSecond) : 0;
    } else {
      in.seekg(size, std::ios::cur);
    }
  }
  return 0;
}

Loaded& Load(const std::string& path) {
  static std::map<std::string, Loaded> known;
  const auto [place, isNew] = known.try_emplace(path);
  if (isNew && !path.empty()) {
    const std::string file = Resources::Find(path);
    if (file.empty())
      Log::Error("there is no sound " + path);
    else
      place->second.length = ReadLength(file);
  }
  Loaded& sound = place->second;
  if (hasDevice && !sound.chunk && sound.length > 0) sound.chunk = Mix_LoadWAV(Resources::Find(path).c_str());
  return sound;
}

void SetLoudness(int channel, float volume) {
  Mix_Volume(channel, static_cast<int>(std::lround(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME)));
}

void StartChannel(const SoundSource* player, const std::string& path, bool loops, float volume) {
  Loaded& sound = Load(path);
  if (!hasDevice || !sound.chunk) return;
  const int channel = Mix_PlayChannel(-1, sound.chunk, loops ? -1 : 0);
  if (channel < 0) return;
  players[channel] = player;
  SetLoudness(channel, volume);
  if (allPaused) Mix_Pause(channel);
}

float GainOf(const std::string& group) { return Mixer::Named("Audio Mixer/Base Audio Mixer")->Gain(group); }

}  // namespace

namespace Sounds {

float LengthOf(const std::string& path) { return Load(path).length; }
bool Exists(const std::string& path) { return !Resources::Find(path).empty(); }

void Open() {
  if (hasDevice) return;
  // The loops are written at this rate: resampled, they would click at their seam.
  if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 && Mix_OpenAudio(44100, AUDIO_S16SYS, 2, 1024) == 0) {
    hasDevice = true;
    Mix_AllocateChannels(players.size());
  } else {
    Log::Info(std::string("no sound device: ") + SDL_GetError());
  }
}

void Close() {
  if (hasDevice) Mix_CloseAudio();
  hasDevice = false;
  players.fill(nullptr);
}

void SetPaused(bool paused) {
  if (paused == allPaused) return;
  if (paused)
    pausedAt = Time::Real();
  else
    pausedFor += Time::Real() - pausedAt;
  allPaused = paused;
  if (!hasDevice) return;
  paused ? Mix_Pause(-1) : Mix_Resume(-1);
  for (size_t channel = 0; !paused && channel < players.size(); ++channel)
    if (players[channel] && players[channel]->IsPaused()) Mix_Pause(static_cast<int>(channel));
}

}  // namespace Sounds

void SoundSource::Play() {
  Stop();
  if (clip.empty() || !IsLive()) return;
  const float length = Sounds::LengthOf(clip);
  if (length <= 0) return;
  playing = true;
  endsAt = loops ? std::numeric_limits<double>::infinity() : Now() + length;
  StartChannel(this, clip, loops, volume * GainOf(group));
}

void SoundSource::PlayOnTop(std::string path) {
  if (!path.empty() && IsLive()) StartChannel(nullptr, path, false, volume * GainOf(group));
}

void SoundSource::Pause() {
  if (!playing || paused) return;
  paused = true;
  pausedWith = endsAt - Now();
  if (const int channel = Channel(); channel >= 0) Mix_Pause(channel);
}

void SoundSource::Resume() {
  if (!playing || !paused) return;
  paused = false;
  endsAt = Now() + pausedWith;
  if (const int channel = Channel(); !allPaused && channel >= 0) Mix_Resume(channel);
}

void SoundSource::Stop() {
  playing = paused = false;
  const int channel = Channel();
  if (channel < 0) return;
  Mix_HaltChannel(channel);
  players[channel] = nullptr;
}

int SoundSource::Channel() const {
  const auto place = std::find(players.begin(), players.end(), this);
  return place == players.end() ? -1 : static_cast<int>(place - players.begin());
}

void SoundSource::Show(std::string path) {
  if (path == clip) return;
  Stop();
  clip = std::move(path);
}

bool SoundSource::IsPlaying() const { return playing && !paused && Now() < endsAt; }

void SoundSource::SetVolume(float value) { volume = value; }

void SoundSource::OnEnabled() {
  sources.push_back(this);
  if (playsWhenEnabled) Play();
}
void SoundSource::OnDisabled() {
  Stop();
  std::erase(sources, this);
}

// Volumes follow their source and the mixer; what has come to its end gives its channel back, where the device may
// still play its last moment.
void SoundSource::FrameAll() {
  for (SoundSource* source : sources) {
    if (!source->playing || source->paused) continue;
    const int channel = source->Channel();
    if (Now() >= source->endsAt) {
      source->playing = false;
      if (channel >= 0) players[channel] = nullptr;
    } else if (channel >= 0) {
      SetLoudness(channel, source->volume * GainOf(source->group));
    }
  }
}

Mixer* Mixer::Named(std::string_view path) {
  static Mixer mixer;
  return path == "Audio Mixer/Base Audio Mixer" ? &mixer : nullptr;
}
bool Mixer::HasGroup(std::string_view name) const { return name == "Music" || name == "SFX"; }
bool Mixer::SetDecibels(std::string_view group, float decibels) {
  if (!HasGroup(group) || std::isnan(decibels)) return false;
  (group == "Music" ? music : effects) = decibels;
  return true;
}
float Mixer::Decibels(std::string_view group) const { return group == "Music" ? music : effects; }
float Mixer::Gain(std::string_view group) const {
  const float decibels = Decibels(group);
  return decibels == -std::numeric_limits<float>::infinity() ? 0 : std::pow(10.0f, decibels / 20);
}

}  // namespace engine
