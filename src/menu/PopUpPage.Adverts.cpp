/*
 * Gives the advert and reward steps of the popup page empty bodies. They can be called at any time
 * and change nothing, so no reward, panel or update follows from them.
 */
#include "menu/PopUpPage.h"

namespace ZARN_QOX {

void PopUpPage::ShowAdsAfterPopUp() {}
void PopUpPage::SkipFuncRIAds() {}
void PopUpPage::Claim() {}
void PopUpPage::Continue() {}
void PopUpPage::RewardedIntertialAdsTaskClaim() {}
void PopUpPage::TaskAdsReward() {}
void PopUpPage::TaskRewardUI() {}
void PopUpPage::CollectOneUI() {}
void PopUpPage::CollectTwoUI() {}
void PopUpPage::InvokeUIUpdate() {}
void PopUpPage::CallAds() {}
void PopUpPage::ShowInLevelAdPopUp() {}
void PopUpPage::HideInLevelAdPopUp() {}
void PopUpPage::ShowLoadingThrobber() {}
void PopUpPage::ClosePanel() {}

}  // namespace ZARN_QOX
