/*
 * Declares the settings page, which reaches volumes and other pages through its GameManager
 * reference and can be opened and closed from a scene as well as from code.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// The settings page of a level that runs alone.
class QMSettingsPage : public engine::Component {
 public:
  Ref<QMGameManager> GameManager;
  Ref<engine::Button> CloseButton, HomeButton, ResetButton, StoreButton, SkipLevelButton;
  Ref<engine::Slider> MusicSlider, SFXSlider;

  void OpenSettingsPage();
  void CloseSettingsPage();
  void OnHomeButtonClicked();
  void OnResetButtonClicked();
  void OnStoreButtonClicked();
  void OnSkipLevelButtonClicked();
  void OnMusicValueChanged(float value);
  void OnSFXValueChanged(float value);
  // Runs whenever the page is enabled, so a volume changed elsewhere shows up at the next opening.
  void LoadSoundVolume();

  void OnEnabled() override;
  void OnFirstFrame() override;

  FIELDS(GameManager, CloseButton, HomeButton, ResetButton, StoreButton, SkipLevelButton, MusicSlider, SFXSlider)
  OPERATIONS(OpenSettingsPage, CloseSettingsPage)
};

}  // namespace QM_Common
