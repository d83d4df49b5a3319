#include "pages/PopUpPage.h"
#include "engine/Object.h"
#include "rewards/StorePage.h"
#include "state/DataManager.h"
#include "state/UtilityData.h"

// The ways from a question to the store.
namespace ZARN_QOX {

namespace UtilityData = UTF::UtilityData;

namespace {
DataManager& Data() { return *DataManager::Instance; }
}  // namespace

// Something is missing: the store has it. Level and store page both hear of it; a scene has one of them.
void PopUpPage::GoToStore(const Ref<Object>& panel, std::optional<StorePageID> tab) {
  if (panel) panel->Activate(false);
  ClosePopUpPage();
  Close();
  if (tab) UtilityData::StorePageID = *tab;
  Data().OpenStorePage.Raise();
  if (storePage) storePage->OpenStorePage();
}

void PopUpPage::OpenStorePage() { GoToStore(NotEnoughRefillPanel); }
void PopUpPage::OpenSilverKeyConvertPage() { GoToStore(NotEnoughRefillPanel, StorePageID::SilverKey); }
void PopUpPage::OpenSilverCoinConvertPage() { GoToStore(NotEnoughRefillPanel, StorePageID::SilverCoin); }
void PopUpPage::OpenEarnedCoinsPage() { GoToStore(NotEnoughRefillPanel, StorePageID::EarnedCoins); }
void PopUpPage::OpenSkipStorePage() {
  HideNeedPanels();
  // A level has chosen the tab for its own store already.
  GoToStore(nullptr, storePage ? std::optional(StorePageID::Coin) : std::nullopt);
}
void PopUpPage::OpenFreeCoinStorePage() {
  HideNeedPanels();
  GoToStore(nullptr, StorePageID::EarnedCoins);
}
void PopUpPage::EarnCoinPuzzleConvertYes() {
  ClosePopUpPage();
  Answer(EarnCoinExitConvertPanel);
  UtilityData::StorePageID = StorePageID::SilverCoin;
  Data().OpenStorePage.Raise();
  if (storePage)
    storePage->OpenStorePage(static_cast<int>(StorePageID::SilverCoin));
  else
    Data().OpenConvertPage.Raise();
}

}  // namespace ZARN_QOX
