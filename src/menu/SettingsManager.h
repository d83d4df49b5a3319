/*
 * Declares the settings page: the controls that the scene fills in, the account as last seen, and
 * the operations that scenes may call by name. Settings themselves are not kept here but in
 * GameData, and the methods read them from there each time. The restore methods take records that
 * have been loaded from the cloud, where a null record stands for a failed read.
 */
#pragma once
#include "pages/Names.h"
#include "pages/SettingsPage.h"
#include "state/GameData.h"
#include "state/LevelData.h"

namespace ZARN_QOX {

// The settings of the whole game, with the player's account and what is stored of them.
class SettingsManager : public SettingsPage {
 public:
  Ref<engine::Button> soundBtn, musicBtn, isVoiceOver, isHintDontShow;
  // Two pairs, each shown one at a time. The voice pair follows isVoiceOver directly, the hint
  // pair shows its On picture when noNeedHintConfirmation is 0.
  Ref<Object> isVoiceOverImgOn, isVoiceOverImgOff, isHintShowImgOn, isHintShowImgOff;

  // UpdateSettings makes it unclickable while the player is signed in and fades its group to half.
  // Either may be unset.
  Ref<engine::Button> LoginButton;
  Ref<engine::Group> LoginButtonGroup;
  Ref<Object> loginText, loggedINText;
  Ref<engine::Button> LanguageButton;
  Ref<Object> languagePanel;
  Ref<engine::Button> rateUs, pribvacyPolicyBtn, closeBtn;
  Ref<Object> settingsPanel;
  Ref<engine::Button> leaderBoardBtn, gdprBtn, MailButton;
  Ref<Object> ConsentLoadingPanel, russianObj;
  // StartBadges calls notificationListener on each entry without a check, so the lists may be
  // empty but must hold no null entry.
  List<Ref<ShareAnRequestSum>> shareAnRequestSums;
  List<Ref<getShareAnRequestCount>> shareAnRequestCounts;

  // What is stored in the cloud
  Ref<engine::Button> restoreProcess;
  Ref<Object> restoreProgressLoadingBarPanel, restoreProgressPanel, retriveText, retriveFaiedText;
  Ref<engine::Text> totalCashOnline, totalKeysOnline, totalLevelCompletedOnline;

  // SetAuthenticationInformation writes this and the two strings together, so change them there.
  // Signed out means "Guest" and an empty AuthToken.
  bool IsAuthenticated = false;
  std::string UserName, AuthToken;

  void GdprFunc();
  void Sound(float value);
  void Music(float value);
  void UpdateSoundBtnUI();
  void UpdateMusicBtnUI();
  void VoiceOveruiUpdate();
  void DontShowHintuiUpdate();
  void CheckAuthenticated();
  void SetAuthenticationInformation(bool signedIn);
  void UpdateSettings();
  void StartBadges();  // what friends gave and ask for

  // The cloud's progress: menu/SettingsManager.Restore.cpp
  void RestoreProgress();
  void OnGameDataLoaded(const GameData* record);  // none when it couldn't be read
  void OnLevelDataLoaded(const LevelData* record);

  void OnEnabled() override;
  void OnFirstFrame() override;

  FIELDS(soundBtn, musicBtn, isVoiceOver, isHintDontShow, isVoiceOverImgOn, isVoiceOverImgOff, isHintShowImgOn,
         isHintShowImgOff, LoginButton, LoginButtonGroup, loginText, loggedINText, LanguageButton, languagePanel,
         rateUs, pribvacyPolicyBtn, closeBtn, settingsPanel, leaderBoardBtn, gdprBtn, MailButton, ConsentLoadingPanel,
         russianObj, shareAnRequestSums, shareAnRequestCounts, restoreProcess, restoreProgressLoadingBarPanel,
         restoreProgressPanel, retriveText, retriveFaiedText, totalCashOnline, totalKeysOnline,
         totalLevelCompletedOnline)
  REQUIRED(shareAnRequestSums, shareAnRequestCounts)
  OPERATIONS(GdprFunc, Sound, Music, UpdateSoundBtnUI, UpdateMusicBtnUI, VoiceOveruiUpdate, DontShowHintuiUpdate,
             CheckAuthenticated, UpdateSettings, RestoreProgress)

 private:
  void ShowFailure();
  void WireOtherPairs();
};

}  // namespace ZARN_QOX
