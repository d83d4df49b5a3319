/*
 * Registers a component whose methods have empty bodies, so calling them in whatever order changes
 * nothing here.
 */
#include "menu/ShowAdsPopUpLogic.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ShowAdsPopUpLogic)

namespace ZARN_QOX {

void ShowAdsPopUpLogic::CloseConnecting() {}
void ShowAdsPopUpLogic::InvokeUIUpdate() {}
void ShowAdsPopUpLogic::ShowLoadingThrobber() {}
void ShowAdsPopUpLogic::HideLoadingThrobber() {}
void ShowAdsPopUpLogic::ClosePanel() {}

}  // namespace ZARN_QOX
