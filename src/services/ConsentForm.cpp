/*
 * Finds out the consent state when created, loads the form if there is one and shows it at once if
 * an answer is required. Load and ShowAndLook call each other: each answer loads the form again
 * for the next time, until no answer is required or a step fails.
 */
#include "services/ConsentForm.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "platform/Consent.h"
#include "platform/Settings.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::ConsentForm)

namespace ZARN_QOX {

namespace Consent = platform::Consent;

void ConsentForm::OnCreated() { Start(Ask()); }

engine::Routine ConsentForm::Ask() {
  engine::Log::Info("update consent");
  bool isKnown = true;
  try {
    co_await Consent::Update(
        {.place = Consent::Place::Europe, .testDevices = platform::Settings::Texts("consentTestDevices")});
  } catch (const std::exception&) {
    isKnown = false;
  }
  engine::Log::Info("info update consent");
  if (!isKnown || !Consent::HasForm()) co_return;
  engine::Log::Info("Load consent");
  co_await Load();
}

engine::Routine ConsentForm::Load() {
  try {
    co_await Consent::LoadForm();
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("Error loading consent form: ") + error.what());
    co_return;
  }
  isLoaded = true;
  const Consent::State state = Consent::Current();
  if (state != Consent::State::Required && state != Consent::State::Obtained) {
    OnNotRequired();
    co_return;
  }
  // Also set if consent was given earlier; in that case the form is only kept ready for ShowForm.
  DataManager::Instance->gameData.isConsentFormShown = true;
  DataManager::Instance->SaveGameData();
  if (state == Consent::State::Required) co_await ShowAndLook();
}

engine::Routine ConsentForm::ShowAndLook() {
  bool isAnswered = true;
  try {
    co_await Consent::ShowForm();
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("The consent form was not shown: ") + error.what());
    isAnswered = false;
  }
  // Raised after a failure too, so whoever waits for the form goes on.
  FormClosed.Raise();
  if (isAnswered) co_await Load();
}

void ConsentForm::ShowForm() {
  if (isLoaded && Consent::HasForm())
    Start(ShowAndLook());
  else
    FormClosed.Raise();
}

}  // namespace ZARN_QOX
