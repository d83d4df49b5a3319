/*
 * Opens the credits page that belongs to the current chapter and closes it again. Of maps a
 * chapter to one of the credits members, and the table of all of them serves to bind the close
 * buttons and hide the pages. The first opening comes from OnFirstFrame, later ones from the
 * ActivateCreditPage event, joined while the object is enabled.
 */
#include "menu/CreditsManager.h"

#include "engine/Canvas.h"
#include "engine/Class.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::CreditsManager)

using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {

using Credits = MainMenuLevels::QMCredits CreditsManager::*;

// Must hold each member that Of can return: a page left out here would get no working close button
// and would stay open in HideCreditsPage.
constexpr Credits all[] = {&CreditsManager::CreditsQM123, &CreditsManager::CreditsQM45, &CreditsManager::CreditsQM6,
                           &CreditsManager::CreditsQM7,   &CreditsManager::CreditsQM8,  &CreditsManager::CreditsQM9,
                           &CreditsManager::CreditsQM10,  &CreditsManager::CreditsQM11, &CreditsManager::CreditsQM21};

// Chapters 4 and 5 share a page, and a chapter without a case of its own gets that of the first
// three.
Credits Of(int chapter) {
  switch (chapter) {
    case QM4:
    case QM5:
      return &CreditsManager::CreditsQM45;
    case QM6:
      return &CreditsManager::CreditsQM6;
    case QM7:
      return &CreditsManager::CreditsQM7;
    case QM8:
      return &CreditsManager::CreditsQM8;
    case QM9:
      return &CreditsManager::CreditsQM9;
    case QM10:
      return &CreditsManager::CreditsQM10;
    case QM11:
      return &CreditsManager::CreditsQM11;
    case QM21:
      return &CreditsManager::CreditsQM21;
    default:
      return &CreditsManager::CreditsQM123;
  }
}

}  // namespace

void CreditsManager::OnEnabled() {
  // The flag follows the enabled state of this object, not whether a page is open.
  if (DataManager::Instance) DataManager::Instance->IsCreditPageActivated = true;
  events.Join(&DataManager::ActivateCreditPage, this, &CreditsManager::OpenCreditPage);
}
void CreditsManager::OnDisabled() {
  if (DataManager::Instance) DataManager::Instance->IsCreditPageActivated = false;
  events.Leave();
}
void CreditsManager::OnFirstFrame() {
  for (const Credits credits : all)
    QM_Common::Bind(this, (this->*credits).CloseButton, &CreditsManager::HideCreditsPage);
  OpenCreditPage();
  if (canvas) canvas->SetCamera(engine::Camera::Main());
}

void CreditsManager::OpenCreditPage() {
  SetShown((this->*Of(DataManager::PlayerRecord().CurrentLevelCategory)).CreditsPage, true);
}
// Hides them all rather than the current one, because the chapter may have changed since the page
// was opened.
void CreditsManager::HideCreditsPage() {
  for (const Credits credits : all) SetShown((this->*credits).CreditsPage, false);
}

}  // namespace ZARN_QOX
