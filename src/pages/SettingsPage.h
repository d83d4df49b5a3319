#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// The settings that the player finds at home and on the pause page of a level. A scene may leave out any control.
class SettingsPage : public engine::Component {
 public:
  Ref<engine::Slider> MusicSlider, SFXSlider, brightnessSlider;
  Ref<engine::Picture> MusicImage, SFXImage, brightnessImage;
  Ref<engine::Button> VoiceOverButton, HintPopUpButton, GlitterButton;
  Ref<Object> VoiceOverOn, VoiceOverOff, HintShowOn, HintShowOff, GlitterShowOn, GlitterShowOff;

  virtual void ChangeHintPopUp();
  virtual void ChangeVoiceOver();
  void ChangeGlitterPopUp();
  virtual void ChangeMusicVolume(float value);
  virtual void ChangeSFXVolume(float value);
  void OnBrightnessChanged(float value);

  void OnEnabled() override;
  void OnFirstFrame() override;

  FIELDS(MusicSlider, SFXSlider, brightnessSlider, MusicImage, SFXImage, brightnessImage, VoiceOverButton,
         HintPopUpButton, GlitterButton, VoiceOverOn, VoiceOverOff, HintShowOn, HintShowOff, GlitterShowOn,
         GlitterShowOff)
  REQUIRED()

 protected:
  static void ShowPair(const Ref<Object>& on, const Ref<Object>& off, bool isOn);

 private:
  void ShowVoiceOver();  // and the brightness, which other programs may have changed
  void ShowHintPopUp();
  void ShowGlitter();
};

}  // namespace ZARN_QOX
