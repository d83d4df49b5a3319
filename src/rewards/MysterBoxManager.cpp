/*
 * Pays out mystery boxes: a press either gives a fixed sum or draws one prize from the list of its
 * box. The prize is granted first, which also saves it, and shown afterwards. A prize of one kind
 * is announced through DataManager, while one of coins and keys plays both effects from here. The
 * effects end in a refresh of the labels.
 */
#include "rewards/MysterBoxManager.h"

#include "engine/Chance.h"
#include "engine/Class.h"
#include "pages/CollectEffect.h"
#include "rewards/Prize.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::MysterBoxManager)

namespace ZARN_QOX {

namespace {

void Refresh() { DataManager::Instance->InvokeUIUpdate(); }

}  // namespace

void MysterBoxManager::OnEnabled() {
  shown.Join(&DataManager::OnGoldCoinCollectEffect, this, &MysterBoxManager::OnGoldCoinCollectEffect);
  shown.Join(&DataManager::OnKeyCollectEffect, this, &MysterBoxManager::OnKeyCollectEffect);
}
void MysterBoxManager::OnFirstFrame() {
  using Box = MysterBoxManager;
  QM_Common::Bind(this, MysteryBoxCoin75Btn, &Box::Get75Coins);
  QM_Common::Bind(this, MysteryBoxCoin10Btn, &Box::Get10Coins);
  const std::pair<Ref<engine::Button>, Prizes> boxes[] = {
      {MysteryBoxRandomOne, {&Box::Get60Coins, &Box::Get75Coins, &Box::Get12Keys, &Box::Get50Coins5Keys}},
      {MysteryBoxRandomTwo, {&Box::Get125Coins, &Box::Get140Coins, &Box::Get25Keys, &Box::Get10Coins25Keys}},
      {MysteryBoxRandomThree, {&Box::Get175Coins, &Box::Get150Coins10Keys, &Box::Get40Keys, &Box::Get200Coins}}};
  for (const auto& [button, prizes] : boxes)
    QM_Common::Bind(this, button, [this, prizes = prizes] { GetRandomCoins(prizes); });
}

// The list must not be empty. Its length bounds the drawn index, so a box may hold more or fewer
// prizes without a change here.
void MysterBoxManager::GetRandomCoins(const Prizes& prizes) {
  (this->*prizes[engine::Chance::Below(0, prizes.Count())])();
}
void MysterBoxManager::GiveCoins(int coins) {
  Grant({.gold = coins});
  DataManager::Instance->InvokeOnGoldCoinCollect(coins);
}
void MysterBoxManager::GiveKeys(int keys) {
  Grant({.keys = keys});
  DataManager::Instance->InvokeOnKeyCollect(keys);
}
void MysterBoxManager::GiveBoth(int coins, int keys) {
  Grant({.gold = coins, .keys = keys});
  coinValue = coins;
  keyValue = keys;
  // The keys fly only when the effect of the coins is over, and only they refresh the labels. The
  // amount is captured by value, since this method has returned by then.
  CollectEffect::Play(GoldCoinCollectEffect, coins,
                      [this, keys] { CollectEffect::Play(KeyCollectEffect, keys, Refresh); });
}

void MysterBoxManager::OnGoldCoinCollectEffect(int amount) {
  CollectEffect::Play(GoldCoinCollectEffect, amount, Refresh);
}
void MysterBoxManager::OnKeyCollectEffect(int amount) { CollectEffect::Play(KeyCollectEffect, amount, Refresh); }

}  // namespace ZARN_QOX
