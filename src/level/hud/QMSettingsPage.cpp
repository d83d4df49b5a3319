/*
 * Connects the buttons and sliders of the settings page to the level's game manager and data
 * manager. Each time the page is enabled the sliders take over the stored volumes, and moving a
 * slider sends the new value back. Closing, going home, skipping and opening the store all pass
 * through the game manager, which is told about them by calls made here.
 */
#include "level/hud/QMSettingsPage.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Scenes.h"
#include "engine/Slider.h"
#include "level/hud/QMDataManager.h"
#include "level/hud/QMGameManager.h"
#include "state/BaseQMCommonClass.h"
#include "state/UtilityData.h"

COMPONENT(QM_Common::QMSettingsPage)

namespace QM_Common {

void QMSettingsPage::OnEnabled() { LoadSoundVolume(); }
void QMSettingsPage::OnFirstFrame() {
  CloseButton->click.Add(this, &QMSettingsPage::CloseSettingsPage);
  HomeButton->click.Add(this, &QMSettingsPage::OnHomeButtonClicked);
  ResetButton->click.Add(this, &QMSettingsPage::OnResetButtonClicked);
  StoreButton->click.Add(this, &QMSettingsPage::OnStoreButtonClicked);
  SkipLevelButton->click.Add(this, &QMSettingsPage::OnSkipLevelButtonClicked);
  MusicSlider->change.Add(this, &QMSettingsPage::OnMusicValueChanged);
  SFXSlider->change.Add(this, &QMSettingsPage::OnSFXValueChanged);
}

void QMSettingsPage::LoadSoundVolume() {
  MusicSlider->Set(GameManager->QMDataManager->GetMusicVolume());
  SFXSlider->Set(GameManager->QMDataManager->GetSFXVolume());
}
void QMSettingsPage::OpenSettingsPage() { Owner().Activate(true); }
// The page goes dark before the game manager hears of it, so during that call its object is
// already switched off.
void QMSettingsPage::CloseSettingsPage() {
  Owner().Activate(false);
  GameManager->CloseSettingsPage();
}
void QMSettingsPage::OnHomeButtonClicked() {
  // The game manager gets its turn while the level is still loaded, and the scene change is asked
  // for afterwards. Which menu follows depends on whether a BaseDataManager is there.
  GameManager->GoHome();
  engine::Scenes::Load(GameManager->QMDataManager->BaseDataManager ? UTF::UtilityData::newMainMenuSceneName
                                                                   : BaseQMCommonClass::QMMainMenuSceneName);
}
void QMSettingsPage::OnResetButtonClicked() {
  // Nothing else can be asked for until the level has begun again.
  for (const auto& button : {CloseButton, HomeButton, ResetButton, StoreButton, SkipLevelButton})
    if (button) button->SetClickable(false);
  GameManager->ResetCurrentLevel();
  // The reload waits half a second after the reset, and the buttons stay locked in the meantime.
  CallLater([] { engine::Scenes::Reload(); }, 0.5f);
}
void QMSettingsPage::OnStoreButtonClicked() {
  // Settings close first, so the game manager sees one page leave before the next one opens.
  CloseSettingsPage();
  GameManager->OpenStorePage();
}
void QMSettingsPage::OnSkipLevelButtonClicked() { GameManager->OnClickLevelSkip(); }
// What is set here holds for the whole game where the level knows the player's record.
void QMSettingsPage::OnMusicValueChanged(float value) {
  QMDataManager& data = *GameManager->QMDataManager;
  data.SetMusicAudioVolume(value);
  // Without a BaseDataManager the value reaches the level's own data only.
  if (data.BaseDataManager) data.BaseDataManager->SetMusicAudioVolume(value);
}
void QMSettingsPage::OnSFXValueChanged(float value) {
  QMDataManager& data = *GameManager->QMDataManager;
  data.SetSFXAudioVolume(value);
  if (data.BaseDataManager) data.BaseDataManager->SetSFXAudioVolume(value);
}

}  // namespace QM_Common
