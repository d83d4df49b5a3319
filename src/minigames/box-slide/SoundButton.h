#pragma once
#include "engine/Picture.h"

namespace QM_Common::Earned_Coins::P11 {

// Turns music and sounds of the game on and off. The next visit remembers it.
class SoundButton : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  std::string soundButtonEnabled, soundButtonDisabled;  // pictures
  std::string soundSetting = "SoundSettings";           // of the device

  void Toggle();

  void OnFirstFrame() override;

  FIELDS(soundButtonEnabled, soundButtonDisabled, soundSetting)
  OPERATIONS(Toggle)

 private:
  void Show();
};

}  // namespace QM_Common::Earned_Coins::P11
