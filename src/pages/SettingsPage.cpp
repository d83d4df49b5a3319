/*
 * Connects the sliders and buttons of the settings to DataManager, which holds the values.
 * OnEnabled copies the stored values to the controls each time the page appears, and OnFirstFrame
 * connects the controls to the Change methods. A change goes to the manager first and then to the
 * picture or the on and off pair that shows it.
 */
#include "pages/SettingsPage.h"

#include "engine/Class.h"
#include "engine/Picture.h"
#include "engine/Slider.h"
#include "platform/Device.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::SettingsPage)

using QM_Common::Bind;
using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {

// Dereferences without a test, so Instance must exist by the time a control is used; OnEnabled
// tests it for itself.
DataManager& Manager() { return *DataManager::Instance; }

void Fill(const Ref<engine::Picture>& bar, float value) {
  if (bar) bar->SetFilled(value);
}
void FillBrightness(const Ref<engine::Picture>& bar, float value) {
  // Stretches the usable range over the whole bar: 0.3 gives 0, 0.65 gives 0.35 / 0.7 = 0.5, and 1
  // gives 1.
  constexpr float darkest = 0.3f;  // of what a screen can be set to
  Fill(bar, (value - darkest) / (1 - darkest));
}

}  // namespace

void SettingsPage::ShowPair(const Ref<Object>& on, const Ref<Object>& off, bool isOn) {
  SetShown(on, isOn);
  SetShown(off, !isOn);
}

void SettingsPage::OnEnabled() {
  if (!DataManager::Instance) return;
  ShowVoiceOver();
  ShowHintPopUp();
  ShowGlitter();
  if (MusicSlider) MusicSlider->Set(Manager().GetMusicVolume());
  if (SFXSlider) SFXSlider->Set(Manager().GetSFXVolume());
  Fill(MusicImage, Manager().GetMusicVolume());
  Fill(SFXImage, Manager().GetSFXVolume());
}
void SettingsPage::OnFirstFrame() {
  Bind(this, HintPopUpButton, &SettingsPage::ChangeHintPopUp);
  Bind(this, VoiceOverButton, &SettingsPage::ChangeVoiceOver);
  Bind(this, GlitterButton, &SettingsPage::ChangeGlitterPopUp);
  if (MusicSlider) MusicSlider->change.Add(this, &SettingsPage::ChangeMusicVolume);
  if (SFXSlider) SFXSlider->change.Add(this, &SettingsPage::ChangeSFXVolume);
  if (brightnessSlider) brightnessSlider->change.Add(this, &SettingsPage::OnBrightnessChanged);
}

void SettingsPage::ShowVoiceOver() {
  ShowPair(VoiceOverOn, VoiceOverOff, Manager().GetIsVoiceOverOn());
  // Leaves only the brightness undone, so this test has to stay below the voice-over pair.
  if (!brightnessSlider) return;
  FillBrightness(brightnessImage, platform::Device::Brightness());
  brightnessSlider->Set(platform::Device::Brightness());
}
void SettingsPage::ShowHintPopUp() { ShowPair(HintShowOn, HintShowOff, Manager().GetNeedHintConfirmation()); }
void SettingsPage::ShowGlitter() { ShowPair(GlitterShowOn, GlitterShowOff, Manager().gameData.glitterConfirmation); }

void SettingsPage::ChangeHintPopUp() {
  Manager().SetNeedHintConfirmation(!Manager().GetNeedHintConfirmation());
  ShowHintPopUp();
}
void SettingsPage::ChangeVoiceOver() {
  Manager().SetIsVoiceOverOn(!Manager().GetIsVoiceOverOn());
  ShowVoiceOver();
}
void SettingsPage::ChangeGlitterPopUp() {
  // A reference into the saved data, so the flip below changes the record itself before
  // SaveGameData writes it. Listeners are told after that and get the new value.
  bool& value = Manager().gameData.glitterConfirmation;
  value = !value;
  Manager().SaveGameData();
  ShowGlitter();
  Manager().OnSetGlitter.Raise(value);
  Manager().ChangeGlitter(value);
}
void SettingsPage::ChangeMusicVolume(float value) {
  Manager().SetMusicAudioVolume(value);
  Fill(MusicImage, value);
}
void SettingsPage::ChangeSFXVolume(float value) {
  Manager().SetSFXAudioVolume(value);
  Fill(SFXImage, value);
}
void SettingsPage::OnBrightnessChanged(float value) {
  Manager().SetBrightness(value);
  FillBrightness(brightnessImage, value);
}

}  // namespace ZARN_QOX
