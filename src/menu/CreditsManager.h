#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "menu/MainMenuLevels.h"
#include "pages/PageEvents.h"

namespace ZARN_QOX {

// Shows the credits of the chapter that is being played; their scene stays loaded.
class CreditsManager : public engine::Component {
 public:
  MainMenuLevels::QMCredits CreditsQM123, CreditsQM45, CreditsQM6, CreditsQM7, CreditsQM8, CreditsQM9, CreditsQM10,
      CreditsQM11, CreditsQM21;
  Ref<engine::Canvas> canvas;

  void OpenCreditPage();
  void HideCreditsPage();

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFirstFrame() override;

  FIELDS(CreditsQM123, CreditsQM45, CreditsQM6, CreditsQM7, CreditsQM8, CreditsQM9, CreditsQM10, CreditsQM11,
         CreditsQM21, canvas)
  OPTIONAL(canvas)
  OPERATIONS(OpenCreditPage, HideCreditsPage)

 private:
  PageEvents events;
};

}  // namespace ZARN_QOX
