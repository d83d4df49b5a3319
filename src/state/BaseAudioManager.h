#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// Plays the sounds that every page shares, one at a time: a new one cuts off the last.
class BaseAudioManager : public engine::Component {
 public:
  static inline Ref<BaseAudioManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;
  static constexpr int Order = -800;

  std::string ButtonClick, CollectEffect, ShowCollectPanelEffect, Payment;
  Ref<engine::SoundSource> AudioSource;
  std::string MusicMixerGroup = "Music", SFXMixerGroup = "SFX";  // level sounds go through them as well

  void PlayButtonSound();
  void PlayCollectSound();
  void PlayShowCollectPanelSound();
  void PlayPaymentSound();
  engine::Routine LoadResourcesAudioMixer();

  FIELDS(ButtonClick, CollectEffect, ShowCollectPanelEffect, Payment, AudioSource, MusicMixerGroup, SFXMixerGroup)
  OPERATIONS(PlayButtonSound, PlayCollectSound, PlayShowCollectPanelSound, LoadResourcesAudioMixer)
};

}  // namespace ZARN_QOX
