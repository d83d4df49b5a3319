#include "engine/Sound.h"

#include <SDL2/SDL.h>
#include <SDL2/SDL_mixer.h>

#define OV_EXCLUDE_STATIC_CALLBACKS
#include <vorbis/vorbisfile.h>

#include <algorithm>
#include <array>
#include <chrono>
#include <cmath>
#include <future>
#include <limits>
#include <map>
#include <memory>
#include <optional>
#include <utility>

#include "engine/Class.h"
#include "engine/DrawOrder.h"
#include "engine/Limiter.h"
#include "engine/Log.h"
#include "engine/Resources.h"
#include "engine/Time.h"

COMPONENT(engine::SoundSource)

namespace engine {

namespace {

bool hasDevice = false;
bool pausedByGame = false, held = false;
bool allPaused = false;  // for one of these reasons
double pausedAt = 0, pausedFor = 0;
std::vector<SoundSource*> sources;
// Who plays on each channel of the device, which hands a channel on as soon as its sound has ended.
std::array<const SoundSource*, 32> players{};

// The clock of all sounds stands still while they are paused.
double Now() { return (allPaused ? pausedAt : Time::Real()) - pausedFor; }

struct Loaded {
  float length = 0;
  std::shared_future<std::shared_ptr<Mix_Chunk>> samples;  // only with a device
  double beganAt = -1;
  bool isJoined = false;
};
std::map<std::string, Loaded> known;

// A file in memory, for those who read it piece by piece.
struct Reader {
  std::string_view file;
  size_t at = 0;
  static size_t Read(void* to, size_t size, size_t count, void* from) {
    Reader& reader = *static_cast<Reader*>(from);
    const size_t got = reader.file.copy(static_cast<char*>(to), size * count, reader.at);
    reader.at += got;
    return got / size;
  }
  static int Seek(void* of, ogg_int64_t offset, int whence) {
    Reader& reader = *static_cast<Reader*>(of);
    const size_t from = whence == SEEK_SET ? 0 : whence == SEEK_CUR ? reader.at : reader.file.size();
    const size_t to = from + static_cast<size_t>(offset);
    if (to > reader.file.size()) return -1;
    reader.at = to;
    return 0;
  }
  static long Tell(void* of) { return static_cast<long>(static_cast<Reader*>(of)->at); }
};

// Seconds of an Ogg file; 0 when it is none.
float ReadLength(std::string_view file) {
  Reader reader{file};
  OggVorbis_File sound;
  if (ov_open_callbacks(&reader, &sound, nullptr, 0, {Reader::Read, Reader::Seek, nullptr, Reader::Tell}) != 0)
    return 0;
  const double seconds = ov_time_total(&sound, -1);
  ov_clear(&sound);
  return static_cast<float>(seconds);
}

// A tune takes several frames to unpack, so another thread does it.
std::launch WayToUnpack(float length) { return length > 3 ? std::launch::async : std::launch::deferred; }

std::shared_ptr<Mix_Chunk> Unpack(const std::string& file) {
  SDL_RWops* const bytes = SDL_RWFromConstMem(file.data(), static_cast<int>(file.size()));
  return {Mix_LoadWAV_RW(bytes, 1), Mix_FreeChunk};
}

Loaded& Load(const std::string& path) {
  const auto [place, isNew] = known.try_emplace(path);
  Loaded& sound = place->second;
  const bool isPacked = hasDevice && !sound.samples.valid() && (isNew || sound.length > 0);
  if (path.empty() || (!isNew && !isPacked)) return sound;
  std::optional<std::string> file = Resources::Read(path);
  if (isNew) {
    if (file) sound.length = ReadLength(*file);
    if (sound.length <= 0) Log::Error(file ? path + " is no sound" : "there is no sound " + path);
  }
  if (isPacked && file && sound.length > 0)
    sound.samples = std::async(WayToUnpack(sound.length), [file = *std::move(file)] { return Unpack(file); });
  return sound;
}
[[maybe_unused]] const bool forgets =
    (Resources::WhenChanged([](const std::string& path) { known.erase(path); }), true);

void SetLoudness(int channel, float volume) {
  Mix_Volume(channel, static_cast<int>(std::lround(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME)));
}

bool IsHeard(const Mix_Chunk* chunk) {
  for (int channel = 0; channel < static_cast<int>(players.size()); ++channel)
    if (Mix_Playing(channel) && Mix_GetChunk(channel) == chunk) return true;
  return false;
}

// A packed loop is a little different from the one that was written: where its end no longer leads to its beginning,
// there would be a click each time. So its last hundredth of a second is bent there.
void Join(const Mix_Chunk& loop) {
  constexpr int sides = 2, bend = 441;
  auto* const samples = reinterpret_cast<int16_t*>(loop.abuf);
  const int count = static_cast<int>(loop.alen / sizeof(int16_t));
  if (count < sides * bend) return;
  for (int side = 0; side < sides; ++side) {
    const auto fromEnd = [&](int back) -> int16_t& { return samples[count - sides * (back + 1) + side]; };
    const int step = samples[side] - (2 * fromEnd(0) - fromEnd(1));
    for (int back = 0; back < bend; ++back) {
      const float part = 1 - static_cast<float>(back) / bend;
      const long bent = fromEnd(back) + std::lround(static_cast<float>(step) * part * part);
      fromEnd(back) = static_cast<int16_t>(std::clamp(bent, -32768L, 32767L));
    }
  }
}

struct Cue {
  const SoundSource* player;
  std::string path;
  bool loops;
  float volume;
};
std::vector<Cue> waiting;  // until their samples are unpacked

void StartChannel(Cue cue) {
  Loaded& sound = Load(cue.path);
  if (!sound.samples.valid()) return;
  if (sound.samples.wait_for(std::chrono::seconds(0)) == std::future_status::timeout) {
    waiting.push_back(std::move(cue));
    return;
  }
  Mix_Chunk* const chunk = sound.samples.get().get();
  // A button that two pages let click is not twice as loud.
  constexpr double atOnce = 0.03;
  if (!cue.player && std::abs(Time::Real() - sound.beganAt) < atOnce && IsHeard(chunk)) return;
  if (chunk && cue.loops && !std::exchange(sound.isJoined, true)) Join(*chunk);
  const int channel = chunk ? Mix_PlayChannel(-1, chunk, cue.loops ? -1 : 0) : -1;
  if (channel < 0) return;
  sound.beganAt = Time::Real();
  players[channel] = cue.player;
  SetLoudness(channel, cue.volume);
  if (allPaused || (cue.player && cue.player->IsPaused())) Mix_Pause(channel);
}

bool IsCovered(const Object& object, const std::vector<Scene*>& inReach) {
  return std::ranges::find(inReach, &object.GetScene()) == inReach.end();
}

float GainOf(const std::string& group) { return Mixer::Named("Audio Mixer/Base Audio Mixer")->Gain(group); }

void PauseOrResume() {
  const bool pause = pausedByGame || held;
  if (pause == allPaused) return;
  if (pause)
    pausedAt = Time::Real();
  else
    pausedFor += Time::Real() - pausedAt;
  allPaused = pause;
  if (!hasDevice) return;
  pause ? Mix_Pause(-1) : Mix_Resume(-1);
  for (size_t channel = 0; !pause && channel < players.size(); ++channel)
    if (players[channel] && players[channel]->IsPaused()) Mix_Pause(static_cast<int>(channel));
}

}  // namespace

namespace Sounds {

float LengthOf(const std::string& path) { return Load(path).length; }
bool Exists(const std::string& path) { return Resources::Exists(path); }

void Open() {
  // Sounds are made so soft that several fit into the device together.
  constexpr float loudness = 2;
  static Limiter limiter(loudness);
  if (hasDevice) return;
  Mix_Init(MIX_INIT_OGG);  // before any thread needs it
  // The loops are written at this rate: resampled one by one, they would click at their seam.
  if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 && Mix_OpenAudioDevice(44100, AUDIO_S16SYS, 2, 1024, nullptr, 0) == 0) {
    hasDevice = true;
    Mix_SetPostMix(
        [](void*, Uint8* samples, int bytes) {
          limiter.Apply(reinterpret_cast<int16_t*>(samples), static_cast<size_t>(bytes) / sizeof(int16_t));
        },
        nullptr);
    Mix_AllocateChannels(players.size());
  } else {
    Log::Info(std::string("no sound device: ") + SDL_GetError());
  }
}

void Close() {
  waiting.clear();
  known.clear();  // waits for what is being unpacked
  if (hasDevice) Mix_CloseAudio();
  hasDevice = false;
  players.fill(nullptr);
}

void SetPaused(bool paused) {
  pausedByGame = paused;
  PauseOrResume();
}
void SetHeld(bool value) {
  held = value;
  PauseOrResume();
}

}  // namespace Sounds

void SoundSource::Play() {
  Stop();
  if (clip.empty() || !IsLive()) return;
  const float length = Sounds::LengthOf(clip);
  if (length <= 0) return;
  playing = true;
  endsAt = loops ? std::numeric_limits<double>::infinity() : Now() + length;
  Halt(rests, group == "Music" && IsCovered(Owner(), ScenesInReach()));
  StartChannel({this, clip, loops, volume * GainOf(group)});
}

void SoundSource::PlayOnTop(std::string path) {
  if (!path.empty() && IsLive()) StartChannel({nullptr, std::move(path), false, volume * GainOf(group)});
}

void SoundSource::Pause() { Halt(paused, true); }
void SoundSource::Resume() { Halt(paused, false); }

// It stands still as long as there is any reason.
void SoundSource::Halt(bool& reason, bool value) {
  if (!playing) return;
  const bool stood = IsPaused();
  reason = value;
  if (stood == IsPaused()) return;
  const int channel = Channel();
  if (stood) {
    endsAt = Now() + pausedWith;
    if (!allPaused && channel >= 0) Mix_Resume(channel);
  } else {
    pausedWith = endsAt - Now();
    if (channel >= 0) Mix_Pause(channel);
  }
}

void SoundSource::Stop() {
  playing = paused = rests = false;
  std::erase_if(waiting, [this](const Cue& cue) { return cue.player == this; });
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

bool SoundSource::IsPlaying() const { return playing && !IsPaused() && Now() < endsAt; }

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
  for (Cue& cue : std::exchange(waiting, {})) StartChannel(std::move(cue));
  const std::vector<Scene*> inReach = ScenesInReach();
  for (SoundSource* source : sources) {
    source->Halt(source->rests, source->group == "Music" && IsCovered(source->Owner(), inReach));
    if (!source->playing || source->IsPaused()) continue;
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
