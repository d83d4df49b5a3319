/*
 * Does the work of starting up in the first frame: begins the sign-in, writes the version, loads
 * the texts of the saved language, checks the brightness and advances two counters. The sign-in is
 * a task of its own, so the other steps don't wait for its result. The counters live in the data
 * of DataManager, which must exist by then. Going on to the main scene is a separate operation
 * that doesn't ask whether the sign-in has ended.
 */
#include "menu/QOXAnimation.h"

#include <exception>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "engine/Task.h"
#include "engine/Text.h"
#include "platform/Device.h"
#include "platform/GameAccount.h"
#include "platform/ScoreService.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/SaveLater.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::QOXAnimation)

using namespace UTF;

namespace ZARN_QOX {

namespace {

GameData& Player() { return DataManager::Instance->gameData; }

// A task: home may stand before the services have answered.
engine::Task<> SignInSilently() {
  // StartSignIn doesn't keep the task, so nobody there could catch an error; it ends here as a
  // warning.
  try {
    co_await platform::ScoreService::Start();
    // The access code is tried only after a successful sign-in.
    if (co_await platform::GameAccount::SignIn(false) != platform::GameAccount::SignInStatus::Success) co_return;
    co_await DataManager::SignInWithAccessCode();
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("Sign-in failed: ") + error.what());
  }
}

}  // namespace

void QOXAnimation::OnFirstFrame() {
  // Lives to the end of the method, so the save in SetPromotion and the one on the last line both
  // fall within it.
  const SaveLater together;  // with what all kept objects begin in this frame
  engine::Log::Info("Running on Android!");
  StartSignIn();
  UpdateUi();
  SetPromotion();
  DataManager::Instance->LoadLocalizationFromResources(engine::ToText(Player().currentLanguage));
  BrightnessCheck();
  ++Player().PlayerSessionCount;
  DataManager::Instance->SaveGameData();
}

void QOXAnimation::StartSignIn() {
  engine::Log::Info("Signing in to the game services.");
  SignInSilently();
}
void QOXAnimation::UpdateUi() {
  if (versionText) versionText->Write(engine::ToText(UtilityClass::GetBundleVersionCode()));
}
// Other games are shown more the more often this one was started.
void QOXAnimation::SetPromotion() {
  // Once the two are equal the counter stands still and this save is left out.
  if (Player().newPromotionScenarioCompleted == UtilityData::NewlastPromotionIndex) return;
  ++Player().afterfirstdayScenarioAppOpenClose;
  DataManager::Instance->SaveGameData();
}
void QOXAnimation::BrightnessCheck() {
  const float brightness = platform::Device::Brightness();
  engine::Log::Info("Brightness : " + engine::ToText(brightness));
  // Exactly 0.5 is still bright enough; 0.4 sets the flag.
  if (brightness > 0.5f) return;
  UtilityData::brightnessCheck = true;
  engine::Log::Info("Brightness PopUp");
}

void QOXAnimation::LoadMainScene() { engine::Scenes::Load(UtilityData::newMainMenuSceneName); }
void QOXAnimation::ChangeLang() { LocalizationManager::Language("ENGLISH"); }

}  // namespace ZARN_QOX
