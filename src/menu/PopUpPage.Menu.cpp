#include "menu/PopUpPage.h"

namespace ZARN_QOX {

void PopUpPage::QuitButtonYes() {}
void PopUpPage::QuitButtonNo() {}
void PopUpPage::LevelQuitYes() {}
void PopUpPage::LevelQuitNo() {}
void PopUpPage::ProgressYes() {}
void PopUpPage::ProgressNo() {}
void PopUpPage::RateUs() {}
void PopUpPage::MayBeLater() {}
void PopUpPage::Upgrade() {}
void PopUpPage::UpdatePopUpExit() {}
void PopUpPage::CommunityPanelExit() {}
void PopUpPage::FaceBookLink() {}
void PopUpPage::WhatsAppLink() {}
void PopUpPage::TwitterLink() {}
void PopUpPage::InstaGramLink() {}
void PopUpPage::MoreGamesYes() {}
void PopUpPage::MoreGamesConfirmationExit() {}
void PopUpPage::PromotionGameYes() {}
void PopUpPage::PromotionGamesConfirmationExit() {}
void PopUpPage::purchaseLevelUsingKey() {}
void PopUpPage::RandomPurchasesPanelExit() {}
void PopUpPage::RandomPurchase() {}
void PopUpPage::PurchaseNextLevelUsingKey() {}
void PopUpPage::PurchaseNextLevelExit() {}
void PopUpPage::NextLevelUnlockPurchase() {}
void PopUpPage::NextLevelUnlockPurchaseExit() {}
void PopUpPage::OnClickClaimFreeOfferPackBeginner() {}
void PopUpPage::OnClickClaimFreeOfferPackExpert() {}
void PopUpPage::CloseDifficultPanel() {}
void PopUpPage::ConfirmationLoadingCloudYes() {}
void PopUpPage::ConfirmationLoadingCloudNo() {}
void PopUpPage::ConfirmationLoadingDeviceYes() {}
void PopUpPage::ConfirmationLoadingDeviceNo() {}
void PopUpPage::InAppReviewConfirmYes() {}
void PopUpPage::InAppReviewConfirmNo() {}
void PopUpPage::EarnCoinPuzzleConvertYes() {}
void PopUpPage::EarnCoinPuzzleConvertNo() {}
void PopUpPage::CloseComingSoon() {}
void PopUpPage::RefferalExit() {}
void PopUpPage::GetCoinsExit() {}
void PopUpPage::LeaderBoardExit() {}
void PopUpPage::OpenExitPopUpForPromotion() {}
void PopUpPage::OpenExitPopUpForPromotionLevel() {}
void PopUpPage::UpdateFullPromotionUI() {}
void PopUpPage::StartFullPromotionDynamic() {}
void PopUpPage::OpenFullPromotionDynamicUrl() {}
void PopUpPage::OpenFullPromotionCongratulationsPageUrl() {}

}  // namespace ZARN_QOX
