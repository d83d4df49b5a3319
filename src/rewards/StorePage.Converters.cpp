/*
 * Pairs each exchange button of the store with one row of a fixed rate table and lets the player
 * trade silver coins, gold coins, silver keys and keys. WireConverters binds the buttons; a press
 * then runs Convert, which moves the amounts inside the shared GameData, saves them and plays the
 * arrival effect. A separate stepper trades silver keys in multiples of ten, with
 * SilverKeyChangeValue holding the amount picked so far. CheckInteractable and ShowSteps bring the
 * buttons back in line with the balances.
 */
#include "rewards/StorePage.h"
#include "engine/Button.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "pages/AchievementManager.h"
#include "pages/CollectEffect.h"
#include "state/AddTo.h"
#include "state/SceneParts.h"

// One currency for another. Rates are fixed; the balance is checked at the press, since a button may look clickable for
// a moment after its coins have gone.

using QM_Common::Bind;
using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {
GameData& Player() { return DataManager::Instance->gameData; }
constexpr int step = 10;  // silver keys for a key
}  // namespace

// Pointers to members let a row name its button and two balances without a page or a player at
// hand; they are applied to this page and the current GameData when the row is used.
struct StorePage::Conversion {
  Ref<engine::Button> StorePage::*button;
  int GameData::*spends;
  int cost;
  int GameData::*gains;
  int gain;
};
// The spends column decides what is paid, not the button's name: SilverKeyConverter3Button takes
// 50 silver coins for one key. Larger silver coin rows pay above the base rate of ten to one, so
// 200 coins bring 23 gold and not 20.
const StorePage::Conversion StorePage::conversions[] = {
    {&StorePage::SilverCoinConverter6Button, &GameData::SilverCoinCount, 10, &GameData::GoldCoinCount, 1},
    {&StorePage::SilverCoinConverter1Button, &GameData::SilverCoinCount, 100, &GameData::GoldCoinCount, 10},
    {&StorePage::SilverCoinConverter2Button, &GameData::SilverCoinCount, 200, &GameData::GoldCoinCount, 23},
    {&StorePage::SilverCoinConverter3Button, &GameData::SilverCoinCount, 500, &GameData::GoldCoinCount, 54},
    {&StorePage::SilverCoinConverter4Button, &GameData::SilverCoinCount, 1000, &GameData::GoldCoinCount, 107},
    {&StorePage::SilverCoinConverter5Button, &GameData::SilverCoinCount, 2000, &GameData::GoldCoinCount, 215},
    {&StorePage::SilverKeyConverter1Button, &GameData::SilverKeyCount, 10, &GameData::KeyCount, 1},
    {&StorePage::SilverKeyConverter2Button, &GameData::SilverKeyCount, 20, &GameData::KeyCount, 2},
    {&StorePage::SilverKeyConverter3Button, &GameData::SilverCoinCount, 50, &GameData::KeyCount, 1},
    {&StorePage::SilverKeyConverter4Button, &GameData::SilverCoinCount, 100, &GameData::KeyCount, 2},
    {&StorePage::SilverKeyConverter5Button, &GameData::GoldCoinCount, 10, &GameData::KeyCount, 1},
    {&StorePage::SilverKeyConverter6Button, &GameData::GoldCoinCount, 20, &GameData::KeyCount, 2},
    {&StorePage::keyConvertOne, &GameData::KeyCount, 1, &GameData::GoldCoinCount, 5},
    {&StorePage::keyConvertTwo, &GameData::KeyCount, 5, &GameData::GoldCoinCount, 25},
    {&StorePage::keyConvertThree, &GameData::KeyCount, 10, &GameData::GoldCoinCount, 50}};

void StorePage::WireConverters() {
  // Each lambda keeps a reference to its row, which stays valid because the table is static.
  for (const Conversion& conversion : conversions)
    Bind(this, this->*conversion.button, [this, &conversion] { Convert(conversion); });
  Bind(this, SilverKeyConvertButton, &StorePage::ConvertSilverKey);
  Bind(this, SilverKeyConvertMinusButton, &StorePage::ConvertSilverKeyMinus);
  Bind(this, SilverKeyConvertPlusButton, &StorePage::ConvertSilverKeyPlus);
}

void StorePage::Convert(const Conversion& conversion) {
  int& balance = Player().*conversion.spends;
  if (balance < conversion.cost) return;
  balance -= conversion.cost;
  AddTo(Player().*conversion.gains, conversion.gain);
  // Rows paid in keys give gold too, but only those paid in silver coins count for the
  // achievement. It receives the coins spent: the 500 row reports 500, not 54.
  const bool givesGold = conversion.gains == &GameData::GoldCoinCount;
  if (givesGold && conversion.spends == &GameData::SilverCoinCount && AchievementManager::Instance)
    AchievementManager::Instance->CommonAchievements_46(conversion.cost);
  // Both balances have changed by now, so the save holds the payment together with the gain.
  DataManager::Instance->SaveGameData();
  Play(givesGold ? ConverterPageGoldCoinCollectEffect : ConverterPageKeyCollectEffect, conversion.gain);
}

void StorePage::OpenConverterPage() {
  SetShown(ConverterPage, true);
  ResetConverterPage();
}
void StorePage::ResetConverterPage() {
  // Set before ShowSteps reads it, since the balance may have dropped below the amount picked
  // earlier.
  SilverKeyChangeValue = step;
  CheckInteractable();
  ShowSteps();
}
void StorePage::CheckInteractable() {
  for (const Conversion& conversion : conversions)
    if (const auto& button = this->*conversion.button)
      button->SetClickable(Player().*conversion.spends >= conversion.cost);
  SetShown(convertKeyObj, Player().KeyCount > 0);
  SetShown(convertSilverObj, Player().SilverCoinCount > 0);
}
void StorePage::StartFuncConvertKey() { SetShown(ConverterButton, Player().KeyCount > 0); }

// Silver keys in steps of ten

void StorePage::ShowSteps() {
  if (SilverKeyConvertMinusButton) SilverKeyConvertMinusButton->SetClickable(SilverKeyChangeValue > step);
  // Plus needs a balance that covers the next amount: with 34 silver keys and 30 picked, 34 is
  // less than 40, so plus is off while minus stays on.
  if (SilverKeyConvertPlusButton)
    SilverKeyConvertPlusButton->SetClickable(Player().SilverKeyCount >= SilverKeyChangeValue + step);
  if (SilverKeyConvertButton) SilverKeyConvertButton->SetClickable(Player().SilverKeyCount >= step);
  if (SilverKeyChangeText) SilverKeyChangeText->Write(engine::ToText(SilverKeyChangeValue));
  if (KeyChangeKeyText) KeyChangeKeyText->Write(engine::ToText(SilverKeyChangeValue / step));
}
void StorePage::ConvertSilverKeyPlus() {
  // No bound is tested here; the limits rest on the clickable state that ShowSteps set after the
  // last change.
  SilverKeyChangeValue += step;
  ShowSteps();
}
void StorePage::ConvertSilverKeyMinus() {
  SilverKeyChangeValue -= step;
  ShowSteps();
}
void StorePage::ConvertSilverKey() {
  const int keys = SilverKeyChangeValue / step;
  // The whole picked amount must be there, otherwise nothing is taken. With 30 picked, 30 silver
  // keys go and 3 keys come.
  if (Player().SilverKeyCount < SilverKeyChangeValue) return engine::Log::Info("LESS SILVER KEY");
  Player().SilverKeyCount -= SilverKeyChangeValue;
  AddTo(Player().KeyCount, keys);
  DataManager::Instance->SaveGameData();
  Play(ConverterPageKeyCollectEffect, keys);
}

}  // namespace ZARN_QOX
