#include "menu/MainMenuPage.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::MainMenuPage)

namespace ZARN_QOX {

void MainMenuPage::OpenStorePage(ZARN_QOX::StorePageID) {}
void MainMenuPage::StorePage() {}
void MainMenuPage::KeysStore() {}
void MainMenuPage::PlayButton() {}
void MainMenuPage::LoadNewsPage() {}
void MainMenuPage::ShowLeaderBoardUI() {}
void MainMenuPage::LoadLevelPanel() {}
void MainMenuPage::LoadSettingsPage() {}
void MainMenuPage::LoadPiggyBank() {}
void MainMenuPage::LoadSpinWheel() {}
void MainMenuPage::LoadFreeSpinWheel() {}
void MainMenuPage::MoreGames() {}
void MainMenuPage::LoginLeaderboard() {}
void MainMenuPage::loginBtn() {}
void MainMenuPage::OpenRefferral() {}
void MainMenuPage::OnBrightnessChanged(float) {}
void MainMenuPage::OnDifficultyBeginner() {}
void MainMenuPage::OnDifficultyExpert() {}
void MainMenuPage::CheckBrightnessPopUp() {}
void MainMenuPage::PlayBallGlow() {}
void MainMenuPage::ShowCurrentStateOfMainMenu(int) {}
void MainMenuPage::showPopUp(int) {}
void MainMenuPage::ShowAchievementsUI() {}
void MainMenuPage::ShowLeaderBoard() {}
void MainMenuPage::OpenCreditsPage() {}
void MainMenuPage::CloseCreditsPage() {}
void MainMenuPage::LoadHomePage() {}
void MainMenuPage::LoadPromo() {}
void MainMenuPage::LoadLeaderBoard() {}
void MainMenuPage::LoadPuzzle() {}
void MainMenuPage::LoadReferralCodePage() {}
void MainMenuPage::Delete(int) {}
void MainMenuPage::IOSLogin() {}
void MainMenuPage::InvokeUIUpdate() {}
void MainMenuPage::UpdateUi() {}
void MainMenuPage::OnGoldCoinCollectEffect(int) {}
void MainMenuPage::OnClickNotification() {}
void MainMenuPage::SetAuthenticationInformation() {}
void MainMenuPage::notificationCount() {}
void MainMenuPage::OnInternetSpeedChecked(bool) {}

}  // namespace ZARN_QOX
