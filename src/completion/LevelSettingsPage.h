#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "engine/Task.h"
#include "level/Names.h"

namespace ZARN_QOX {

class GameManager;

// The pause page inside a level: settings, and the ways out.
class LevelSettingsPage : public engine::Component {
 public:
  Ref<ZARN_QOX::GameManager> GameManager;
  Ref<engine::Button> CloseButton, LevelsButton, StoreButton, HomeButton, RateUsButton, SupportButton, ResetButton;
  Ref<engine::Button> HintPopUpButton, VoiceOverButton, GlitterButton;
  Ref<Object> HintShowOn, HintShowOff, VoiceOverOn, VoiceOverOff, GlitterShowOn, GlitterShowOff;
  Ref<engine::Slider> MusicSlider, SFXSlider, brightnessSlider;
  Ref<engine::Picture> MusicImage, SFXImage, brightnessImage;
  Ref<engine::Button> LevelSkipButton, ReloadAssetsButton;
  Ref<Object> ResetQuestion;  // starting again costs all that was done: it asks first
  Ref<QM_Common::TaskManager> taskManager;
  Ref<QM_Common::BaseLevelManager> baseLevelManager;

  void OpenSettingsPage();
  void CloseSettingsPage();
  void GoToLevelsPage();
  void GoHome();
  void OpenStorePage();
  void RateUs();
  void Support();
  void AskToReset();
  void ResetLevel();
  void ChangeHintPopUp();
  void ChangeVoiceOver();
  void ChangeGlitterPopUp();
  void ChangeMusicVolume(float value);
  void ChangeSFXVolume(float value);
  void OnBrightnessChanged(float value);
  void ReloadAssets();
  void LevelSkip();
  void CompleteTask();
  void Load();

  void OnEnabled() override;
  void OnFirstFrame() override;

  FIELDS(GameManager, CloseButton, LevelsButton, StoreButton, HomeButton, RateUsButton, SupportButton, ResetButton,
         HintPopUpButton, VoiceOverButton, GlitterButton, HintShowOn, HintShowOff, VoiceOverOn, VoiceOverOff,
         GlitterShowOn, GlitterShowOff, MusicSlider, SFXSlider, brightnessSlider, MusicImage, SFXImage, brightnessImage,
         LevelSkipButton, ReloadAssetsButton, ResetQuestion)
  OPTIONAL(CloseButton, LevelsButton, StoreButton, HomeButton, RateUsButton, SupportButton, ResetButton,
           HintPopUpButton, VoiceOverButton, GlitterButton, HintShowOn, HintShowOff, VoiceOverOn, VoiceOverOff,
           GlitterShowOn, GlitterShowOff, MusicSlider, SFXSlider, brightnessSlider, MusicImage, SFXImage,
           brightnessImage, LevelSkipButton, ReloadAssetsButton, ResetQuestion)
  OPERATIONS(OpenSettingsPage, CloseSettingsPage, GoToLevelsPage, GoHome, OpenStorePage, RateUs, Support, AskToReset,
             ResetLevel, ReloadAssets, LevelSkip, CompleteTask, Load)

 private:
  void ShowVoiceOver();
  void ShowHintPopUp();
  void ShowGlitter();
  static engine::Task<> LogTenthPlayer();
  bool isLeaving = false;  // the level starts again: nothing can be pressed any more
};

}  // namespace ZARN_QOX
