/*
 * Takes the player from the title page to the main menu. The accepted terms and the start language
 * are read from the shared game data, and LeadHome, SplashEnded and AcceptFunc all go on through
 * CheckForLanguageOrMain. That loads the menu when a start language is set, and otherwise opens
 * the language panel.
 */
#include "menu/AnimationManager.h"

#include "engine/Class.h"
#include "engine/Scenes.h"
#include "platform/Device.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::AnimationManager)

using namespace UTF;

namespace ZARN_QOX {

void AnimationManager::OnFirstFrame() {
  QM_Common::Bind(this, AcceptBtn, &AnimationManager::AcceptFunc);
  QM_Common::Bind(this, PolicyBtn, &AnimationManager::OpenUrl);
  QM_Common::Bind(this, TermsAndConditionBtn, &AnimationManager::TermsAndConditions);
}

void AnimationManager::LeadHome() {
  const GameData& player = DataManager::Instance->gameData;
  if (player.PrivacyPolicyAccepted && player.startLanguage != 0) CheckForLanguageOrMain();
}

void AnimationManager::SplashEnded() {
  if (DataManager::Instance->gameData.PrivacyPolicyAccepted)
    CheckForLanguageOrMain();
  else
    Owner().Activate(true);
}
void AnimationManager::AcceptFunc() {
  DataManager::Instance->gameData.PrivacyPolicyAccepted = true;
  CheckForLanguageOrMain();
  // CheckForLanguageOrMain saves only when no start language was set; this save keeps the
  // acceptance on the other path too.
  DataManager::Instance->SaveGameData();
}

void AnimationManager::CheckForLanguageOrMain() {
  GameData& player = DataManager::Instance->gameData;
  if (player.startLanguage != 0) {
    engine::Scenes::Load(UtilityData::newMainMenuSceneName);
    QM_Common::SetShown(titlePageAnimation, true);
    return;
  }
  // A start language of 0 means none yet. English, id 1, is stored before the panel opens, so the
  // next start goes to the menu even if nothing is chosen there.
  player.currentLanguage = player.startLanguage = 1;
  DataManager::Instance->SaveGameData();
  ChangeLang();
  QM_Common::SetShown(languagePanel, true);
}
void AnimationManager::ChangeLang() { LocalizationManager::Language("ENGLISH"); }

void AnimationManager::OpenUrl() { platform::Device::OpenAddress(UtilityData::privacyPolicy); }
void AnimationManager::TermsAndConditions() { platform::Device::OpenAddress(UtilityData::termsAndConditions); }

}  // namespace ZARN_QOX
