/*
 * Keeps the sound sources as fields of one shared instance, and offers a free function for playing
 * them.
 */
#pragma once
#include "engine/Sound.h"

namespace QM_Common::Earned_Coins::P11 {

// The game's sounds. They are silent while the player wants none.
class SoundManager : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;
  static constexpr engine::Keep kept = engine::Keep::Scene;
  static inline Ref<SoundManager> Instance;

  Ref<engine::SoundSource> moveTileSound, star1Sound, star2Sound, star3Sound, pathCompletedSound, hintSound, scoreSound,
      goalSound, music;

  void PlaySound(const Ref<engine::SoundSource>& source) const;

  FIELDS(moveTileSound, star1Sound, star2Sound, star3Sound, pathCompletedSound, hintSound, scoreSound, goalSound, music)
};

// Takes a pointer to a member, such as &SoundManager::music, so the caller names a sound without
// holding or checking the instance.
void PlaySound(Ref<engine::SoundSource> SoundManager::*sound);

}  // namespace QM_Common::Earned_Coins::P11
