#include "completion/LevelSettingsPage.h"

#include <algorithm>

#include "completion/GameManager.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Picture.h"
#include "engine/Scenes.h"
#include "engine/Slider.h"
#include "engine/Task.h"
#include "level/BaseLevelManager.h"
#include "level/SceneParts.h"
#include "level/story/TaskManager.h"
#include "menu/PopUpPage.h"
#include "platform/Device.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::LevelSettingsPage)

using namespace UTF;
using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {

constexpr float darkest = 0.3f;  // of what a screen can be set to

DataManager& Manager() { return *DataManager::Instance; }
void ShowPair(const Ref<Object>& on, const Ref<Object>& off, bool isOn) {
  SetShown(on, isOn);
  SetShown(off, !isOn);
}
void Fill(const Ref<engine::Picture>& bar, float value) {
  if (bar) bar->SetFilled(value);
}

}  // namespace

void LevelSettingsPage::OnEnabled() {
  ShowVoiceOver();
  ShowHintPopUp();
  ShowGlitter();
  if (MusicSlider) MusicSlider->Set(Manager().GetMusicVolume());
  if (SFXSlider) SFXSlider->Set(Manager().GetSFXVolume());
  Fill(MusicImage, Manager().GetMusicVolume());
  Fill(SFXImage, Manager().GetSFXVolume());
}

void LevelSettingsPage::OnFirstFrame() {
  using Page = LevelSettingsPage;
  for (const auto& [button, act] :
       {std::pair(CloseButton, &Page::CloseSettingsPage), {LevelsButton, &Page::GoToLevelsPage},
        {StoreButton, &Page::OpenStorePage}, {HomeButton, &Page::GoHome}, {RateUsButton, &Page::RateUs},
        {SupportButton, &Page::Support}, {ResetButton, &Page::AskToReset}, {HintPopUpButton, &Page::ChangeHintPopUp},
        {VoiceOverButton, &Page::ChangeVoiceOver}, {GlitterButton, &Page::ChangeGlitterPopUp},
        {ReloadAssetsButton, &Page::ReloadAssets}, {LevelSkipButton, &Page::LevelSkip}})
    if (button) button->click.Add(this, act);
  SetShown(LevelSkipButton, false);  // for whoever makes the game
  SetShown(ReloadAssetsButton, true);
  if (MusicSlider) MusicSlider->change.Add(this, &Page::ChangeMusicVolume);
  if (SFXSlider) SFXSlider->change.Add(this, &Page::ChangeSFXVolume);
  if (brightnessSlider) brightnessSlider->change.Add(this, &Page::OnBrightnessChanged);
  taskManager = engine::Scenes::Find<QM_Common::TaskManager>();
  baseLevelManager = engine::Scenes::Find<QM_Common::BaseLevelManager>();
}

void LevelSettingsPage::OpenSettingsPage() { Owner().Activate(true); }
void LevelSettingsPage::CloseSettingsPage() {
  if (isLeaving) return;
  Owner().Activate(false);
  GameManager->CloseSettingsPage();
}

// Settings

void LevelSettingsPage::ShowVoiceOver() {
  ShowPair(VoiceOverOn, VoiceOverOff, Manager().GetIsVoiceOverOn());
  if (!brightnessSlider) return;
  const float brightness = platform::Device::Brightness();
  Fill(brightnessImage, (brightness - darkest) / (1 - darkest));
  brightnessSlider->Set(brightness);
}
void LevelSettingsPage::ShowHintPopUp() { ShowPair(HintShowOn, HintShowOff, Manager().GetNeedHintConfirmation()); }
void LevelSettingsPage::ShowGlitter() {
  ShowPair(GlitterShowOn, GlitterShowOff, Manager().gameData.glitterConfirmation);
}

void LevelSettingsPage::ChangeHintPopUp() {
  const bool value = !Manager().GetNeedHintConfirmation();
  GameManager->ChangeNeedHintConfirmation(value);
  Manager().SetNeedHintConfirmation(value);
  ShowHintPopUp();
}
void LevelSettingsPage::ChangeVoiceOver() {
  const bool value = !Manager().GetIsVoiceOverOn();
  GameManager->ChangeIsVoiceOverOn(value);
  Manager().SetIsVoiceOverOn(value);
  ShowVoiceOver();
}
void LevelSettingsPage::ChangeGlitterPopUp() {
  bool& value = Manager().gameData.glitterConfirmation;
  value = !value;
  Manager().SaveGameData();
  ShowGlitter();
  Manager().OnSetGlitter.Raise(value);
  Manager().ChangeGlitter(value);
}
void LevelSettingsPage::ChangeMusicVolume(float value) {
  GameManager->ChangeMusicVolume(value);
  Manager().SetMusicAudioVolume(value);
  Fill(MusicImage, value);
}
void LevelSettingsPage::ChangeSFXVolume(float value) {
  GameManager->ChangeSFXVolume(value);
  Manager().SetSFXAudioVolume(value);
  Fill(SFXImage, value);
}
void LevelSettingsPage::OnBrightnessChanged(float value) {
  Manager().SetBrightness(value);
  Fill(brightnessImage, (value - darkest) / (1 - darkest));
}

}  // namespace ZARN_QOX
