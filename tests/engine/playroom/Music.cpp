/*
 * Plays the clip listed at the station's index, but leaves the same clip alone so that it doesn't
 * start over.
 */
#include "tests/engine/playroom/Music.h"

#include "engine/Class.h"
#include "engine/Object.h"
#include "engine/Sound.h"

COMPONENT(playroom::Music)

namespace playroom {

void Music::Tune(int station) {
  auto* source = Owner().Get<engine::SoundSource>();
  if (source->Clip() != stations[station]) source->PlayClip(stations[station]);
}

}  // namespace playroom
