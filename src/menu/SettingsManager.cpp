/*
 * Runs the settings page: it binds the buttons on the first frame, writes switches and volumes
 * into the shared GameData, and shows whether the player is signed in. A press changes the stored
 * value, saves it, and refreshes the picture or the mixer from what is now stored, so GameData is
 * the one source for both. Sign-in is a task that may outlive the page; it ends in
 * SetAuthenticationInformation and, after success, in StartBadges. The consent form reports back
 * through an event that hides the loading panel.
 */
#include "menu/SettingsManager.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Group.h"
#include "engine/Log.h"
#include "engine/Object.h"
#include "engine/Task.h"
#include "platform/Consent.h"
#include "platform/Device.h"
#include "platform/GameAccount.h"
#include "services/GDPRScript.h"
#include "social/gifting/ShareAnRequestSum.h"
#include "social/gifting/getShareAnRequestCount.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::SettingsManager)

using namespace UTF;
using QM_Common::Bind;
using QM_Common::SetShown;

namespace ZARN_QOX {

namespace GameAccount = platform::GameAccount;

namespace {

DataManager& Manager() { return *DataManager::Instance; }
GameData& Player() { return Manager().gameData; }
void SaveAndTell() {
  Manager().SaveGameData();
  Manager().InvokeUIUpdate();
}
// Only exactly 1 counts as on: 1 gives 0, while 0 and a volume between, such as 0.4, both give 1.
float Toggled(float value) { return value == 1 ? 0.0f : 1.0f; }

// The page may have gone when the player has signed in.
engine::Task<> SignIn(Ref<SettingsManager> page) {
  if (co_await GameAccount::SignIn(true) != GameAccount::SignInStatus::Success) {
    engine::Log::Info("Sign-in failed.");
    if (page) page->SetAuthenticationInformation(false);
    co_return;
  }
  engine::Log::Info("Sign-in successful!");
  if (page) page->SetAuthenticationInformation(true);
  // The badges wait until this second sign-in has finished. The page is looked at again
  // afterwards, as it can go during either wait.
  co_await DataManager::SignInWithAccessCode();
  if (page) page->StartBadges();
}

}  // namespace

void SettingsManager::OnEnabled() {
  // The account is read anew at each enabling, before the base page does its own work, so a
  // sign-in made elsewhere shows here too.
  SetAuthenticationInformation(GameAccount::IsSignedIn());
  SettingsPage::OnEnabled();
}
void SettingsManager::OnFirstFrame() {
  SettingsPage::OnFirstFrame();
  Bind(this, LoginButton, [this] { SignIn(this); });
  Bind(this, LanguageButton, [this] {
    SetShown(languagePanel, true);
    Manager().InvokeUIUpdate();
  });
  Bind(this, rateUs, [] {
    platform::Device::OpenAddress(UtilityData::rateUsUrl);
    UtilityClass::AnalyticsRateUs();
  });
  Bind(this, closeBtn, [this] { SetShown(settingsPanel, false); });
  Bind(this, pribvacyPolicyBtn, [] { platform::Device::OpenAddress(UtilityData::privacyPolicy); });
  Bind(this, restoreProcess, &SettingsManager::RestoreProgress);
  WireOtherPairs();
  SetShown(leaderBoardBtn, false);
  SetShown(russianObj, UtilityData::RussianApk);
  SetShown(gdprBtn, platform::Consent::HasForm());
}

// Controls of other layouts

void SettingsManager::WireOtherPairs() {
  Bind(this, isVoiceOver, [this] {
    // Chosen by the value before the flip: with the voice on, VoiceOverOFF is called and the flag
    // then becomes false.
    Player().isVoiceOver ? UtilityClass::VoiceOverOFF() : UtilityClass::VoiceOverON();
    Player().isVoiceOver = !Player().isVoiceOver;
    VoiceOveruiUpdate();
    SaveAndTell();
  });
  Bind(this, isHintDontShow, [this] {
    int& isOff = Player().noNeedHintConfirmation;
    // Whatever is not 0 becomes 0, so after a press the value is 0 or 1, the two that
    // DontShowHintuiUpdate can draw.
    isOff = isOff == 0 ? 1 : 0;
    isOff == 0 ? UtilityClass::HintdeductionPopUpON() : UtilityClass::HintdeductionPopUpOFF();
    DontShowHintuiUpdate();
    SaveAndTell();
  });
  Bind(this, soundBtn, [this] {
    Player().soundMover = Toggled(Player().soundMover);
    SaveAndTell();
    UpdateSoundBtnUI();
  });
  Bind(this, musicBtn, [this] {
    Player().musicMover = Toggled(Player().musicMover);
    SaveAndTell();
    UpdateMusicBtnUI();
  });
}
// Takes the value as it comes, without limiting it. Unlike a press of soundBtn, it sends no UI
// update.
void SettingsManager::Sound(float value) {
  Player().soundMover = value;
  UpdateSoundBtnUI();
  Manager().SaveGameData();
}
void SettingsManager::Music(float value) {
  Player().musicMover = value;
  UpdateMusicBtnUI();
  Manager().SaveGameData();
}
void SettingsManager::UpdateSoundBtnUI() {
  UtilityClass::SetVolumeUsingAudioMixer(Manager().AudioMixer, Player().soundMover, UtilityData::sfxMixer);
}
void SettingsManager::UpdateMusicBtnUI() {
  UtilityClass::SetVolumeUsingAudioMixer(Manager().AudioMixer, Player().musicMover, UtilityData::musicMixer);
}
void SettingsManager::VoiceOveruiUpdate() { ShowPair(isVoiceOverImgOn, isVoiceOverImgOff, Player().isVoiceOver); }
void SettingsManager::DontShowHintuiUpdate() {
  const int isOff = Player().noNeedHintConfirmation;
  // The field has a reversed sense: 0 shows the On picture, 1 the Off picture. Another value
  // leaves both pictures as they were.
  if (isOff == 0 || isOff == 1) ShowPair(isHintShowImgOn, isHintShowImgOff, isOff == 0);
}

// The account

void SettingsManager::CheckAuthenticated() { SetAuthenticationInformation(GameAccount::IsSignedIn()); }
void SettingsManager::UpdateSettings() {
  const bool isIn = GameAccount::IsSignedIn();
  SetShown(loginText, !isIn);
  SetShown(loggedINText, isIn);
  if (LoginButton) LoginButton->SetClickable(!isIn);
  if (LoginButtonGroup) LoginButtonGroup->SetAlpha(isIn ? 0.5f : 1);
}
void SettingsManager::SetAuthenticationInformation(bool signedIn) {
  // UpdateSettings asks GameAccount itself, so the button follows the platform's answer, while the
  // three fields below follow signedIn.
  UpdateSettings();
  IsAuthenticated = signedIn;
  UserName = signedIn ? GameAccount::Name() : "Guest";
  AuthToken = signedIn ? GameAccount::Id() : "";
}
void SettingsManager::StartBadges() {
  for (const auto& badge : shareAnRequestSums) badge->notificationListener();
  for (const auto& badge : shareAnRequestCounts) badge->notificationListener();
}

void SettingsManager::GdprFunc() {
  SetShown(ConsentLoadingPanel, true);
  if (!GDPRScript::Instance) return SetShown(ConsentLoadingPanel, false);
  // Removing first keeps one handler for this page however often the form is opened. It stays
  // joined after the form has closed, until the next call replaces it.
  GDPRScript::Instance->FormClosed.Remove(this);
  GDPRScript::Instance->FormClosed.Add(this, [this] { SetShown(ConsentLoadingPanel, false); });
  GDPRScript::Instance->ShowForm();
}

}  // namespace ZARN_QOX
