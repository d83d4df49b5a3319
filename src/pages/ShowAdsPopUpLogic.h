/*
 * Declares the panel that offers an advert for coins, with its waiting signs and coin texts, any
 * of which a scene may lack.
 */
#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// The game stands still while an advert for coins is offered.
class ShowAdsPopUpLogic : public engine::Component {
 public:
  Ref<engine::Button> claimButton;
  // Two fields that differ only in case: OnEnabled writes the first, InvokeUIUpdate the second.
  Ref<engine::Text> goldCoinText, GoldCoinText;
  Ref<Object> LoadingPanel, LoadingThrobber;

  void CloseConnecting();
  void InvokeUIUpdate();
  void ShowLoadingThrobber();
  void HideLoadingThrobber();
  void ClosePanel();

  void OnEnabled() override;
  void OnDisabled() override;

  FIELDS(claimButton, goldCoinText, GoldCoinText, LoadingPanel, LoadingThrobber)
  REQUIRED()
  OPERATIONS(CloseConnecting, InvokeUIUpdate, ShowLoadingThrobber, HideLoadingThrobber, ClosePanel)

 private:
  engine::Routine HideLater();
};

}  // namespace ZARN_QOX
