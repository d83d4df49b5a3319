#pragma once
#include "engine/Task.h"
#include "level/Names.h"
#include "pages/SettingsPage.h"

namespace ZARN_QOX {

class GameManager;

// The pause page inside a level: settings, and the ways out.
class LevelSettingsPage : public SettingsPage {
 public:
  Ref<ZARN_QOX::GameManager> GameManager;
  Ref<engine::Button> CloseButton, LevelsButton, StoreButton, HomeButton, RateUsButton, SupportButton, ResetButton;
  Ref<engine::Button> LevelSkipButton, ReloadAssetsButton;
  Ref<engine::Text> SkipCountText;
  List<Ref<Object>> SkipObjects;  // nobody beats a friend's time by skipping the level
  Ref<Object> ResetQuestion;      // starting again costs all that was done, and any way out a challenge: it asks first
  Ref<Object> OfflineNotice;      // what can't be fetched again is not thrown away
  Ref<QM_Common::TaskManager> taskManager;
  Ref<QM_Common::BaseLevelManager> baseLevelManager;

  void OpenSettingsPage();
  void CloseSettingsPage();
  void GoToLevelsPage();
  void GoHome();
  void OpenStorePage();
  void RateUs();
  void Support();
  void Leave();  // the way that was asked about
  void ResetLevel();
  void ReloadAssets();
  void LevelSkip();
  void CompleteTask();
  void Load();

  // The running level follows.
  void ChangeHintPopUp() override;
  void ChangeVoiceOver() override;
  void ChangeMusicVolume(float value) override;
  void ChangeSFXVolume(float value) override;

  void OnEnabled() override;
  void OnFirstFrame() override;

  FIELDS(GameManager, CloseButton, LevelsButton, StoreButton, HomeButton, RateUsButton, SupportButton, ResetButton,
         LevelSkipButton, ReloadAssetsButton, SkipCountText, SkipObjects, ResetQuestion, OfflineNotice)
  REQUIRED(GameManager)
  OPERATIONS(OpenSettingsPage, CloseSettingsPage, GoToLevelsPage, GoHome, OpenStorePage, RateUs, Support, Leave,
             ResetLevel, ReloadAssets, LevelSkip, CompleteTask, Load)

 private:
  using Way = void (LevelSettingsPage::*)();
  void Ask(Way out);
  static engine::Task<> LogTenthPlayer();
  Way way = &LevelSettingsPage::ResetLevel;
  bool isLeaving = false;  // the level starts again: nothing can be pressed any more
};

}  // namespace ZARN_QOX
