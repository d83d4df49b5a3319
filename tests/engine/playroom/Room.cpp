/*
 * Loads the room's record, brings the scene into the state it describes, and saves it again after
 * each change. Saved steps raise again when the room is created, while a step done for the first
 * time raises now. The volume and the music switch share one mixer level, which Sound works out
 * from both.
 */
#include "tests/engine/playroom/Room.h"

#include <cmath>

#include "engine/Class.h"
#include "engine/DropDown.h"
#include "engine/Log.h"
#include "engine/Preferences.h"
#include "engine/Slider.h"
#include "engine/Sound.h"
#include "engine/Toggle.h"
#include "state/EncryptedFile.h"
#include "tests/engine/playroom/Music.h"

COMPONENT(playroom::Room)

namespace playroom {

namespace EncryptedFile = ZARN_QOX::EncryptedFile;

void Room::OnCreated() {
  // Counts this visit too, so the first one is 1, which OnFirstFrame relies on.
  visits = engine::Preferences::Whole("playroom visits") + 1;
  engine::Preferences::Set("playroom visits", visits);
  try {
    EncryptedFile::Load("playroom", record);
  } catch (const std::exception& error) {
    engine::Log::Error(error.what());  // the room starts fresh
  }
  for (const Step& step : steps)
    if (record.done.Has(step.name)) step.again.Raise();
  volume->Set(record.volume);
  music->Turn(record.music);
  station->Choose(record.station);
  Sound();
}

void Room::OnFirstFrame() { (visits == 1 ? firstVisit : laterVisit).Raise(); }

void Room::Do(std::string name) {
  const Shared<Step> step = steps.Find([&](const Step& some) { return some.name == name; });
  // AddOnce tells whether the name was new; a repeated step ends here, before anything is saved or
  // raised.
  if (!record.done.AddOnce(step->name)) return;
  // Saved before the events, so whatever they set off finds the step already recorded.
  Save();
  step->now.Raise();
  // Comparing counts is enough while the steps have different names and the record holds no
  // others.
  if (record.done.Count() == steps.Count()) finished.Raise();
}

void Room::SetVolume(float value) {
  record.volume = value;
  Save();
  Sound();
}
void Room::TurnMusic(bool on) {
  record.music = on;
  Save();
  Sound();
}
void Room::Tune(int place) {
  record.station = place;
  Save();
  Music::Instance->Tune(place);
}

void Room::Save() { EncryptedFile::Save("playroom", record); }

void Room::Sound() {
  const float loudness = record.music ? record.volume : 0;
  // Turns a factor into decibels: 1 gives 0, 0.1 gives -20, and 0 gives minus infinity.
  engine::Mixer::Named("Audio Mixer/Base Audio Mixer")->SetDecibels("Music", 20 * std::log10(loudness));
}

}  // namespace playroom
