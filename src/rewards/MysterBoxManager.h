/*
 * Declares the component behind the mystery boxes, with one method without arguments for each
 * prize. As these share a signature, a box is just a list of pointers to them, from which
 * GetRandomCoins calls one. They lead to GiveCoins, GiveKeys or GiveBoth, which do the paying.
 */
#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/Names.h"
#include "pages/PageEvents.h"

namespace ZARN_QOX {

// Three boxes at the end of a chapter, each with one of four prizes of its own.
class MysterBoxManager : public engine::Component {
 public:
  using Prizes = List<void (MysterBoxManager::*)()>;

  Ref<engine::Button> MysteryBoxRandomOne, MysteryBoxRandomTwo, MysteryBoxRandomThree;
  Ref<engine::Button> MysteryBoxCoin75Btn, MysteryBoxCoin10Btn;
  Ref<engine::Button> Coin20Btn, Coin5Key1Btn, Coin30Btn, Coin15Btn, Coin35Btn;  // a scene says what they do
  Ref<CollectEffect> GoldCoinCollectEffect, KeyCollectEffect;
  int coinValue = 0, keyValue = 0;  // of the last prize that held both

  void GetRandomCoins(const Prizes& prizes);
  void Get10Coins() { GiveCoins(10); }
  void Get15Coins() { GiveCoins(15); }
  void Get20Coins() { GiveCoins(20); }
  void Get30Coins() { GiveCoins(30); }
  void Get35Coins() { GiveCoins(35); }
  void Get60Coins() { GiveCoins(60); }
  void Get75Coins() { GiveCoins(75); }
  void Get125Coins() { GiveCoins(125); }
  void Get140Coins() { GiveCoins(140); }
  void Get175Coins() { GiveCoins(175); }
  void Get200Coins() { GiveCoins(200); }
  void Get12Keys() { GiveKeys(12); }
  void Get25Keys() { GiveKeys(25); }
  void Get40Keys() { GiveKeys(40); }
  void Get5Coins1Keys() { GiveBoth(5, 1); }
  void Get50Coins5Keys() { GiveBoth(50, 5); }
  void Get10Coins25Keys() { GiveBoth(10, 25); }
  void Get150Coins10Keys() { GiveBoth(150, 10); }
  void StateOne() {}
  void StateTwo() {}
  void StateThree() {}
  void StateFour() {}
  // These two only show an amount and grant nothing, so an event from elsewhere can't pay twice.
  void OnGoldCoinCollectEffect(int amount);
  void OnKeyCollectEffect(int amount);

  void OnEnabled() override;
  void OnFirstFrame() override;
  // Ends what OnEnabled joined, so a disabled page plays no effects and enabling it again doesn't
  // join a second time.
  void OnDisabled() override { shown.Leave(); }

  FIELDS(MysteryBoxRandomOne, MysteryBoxRandomTwo, MysteryBoxRandomThree, MysteryBoxCoin75Btn, MysteryBoxCoin10Btn,
         Coin20Btn, Coin5Key1Btn, Coin30Btn, Coin15Btn, Coin35Btn, GoldCoinCollectEffect, KeyCollectEffect, coinValue,
         keyValue)
  REQUIRED()
  OPERATIONS(Get10Coins, Get15Coins, Get20Coins, Get30Coins, Get35Coins, Get60Coins, Get75Coins, Get125Coins,
             Get140Coins, Get175Coins, Get200Coins, Get12Keys, Get25Keys, Get40Keys, Get5Coins1Keys, Get50Coins5Keys,
             Get10Coins25Keys, Get150Coins10Keys, StateOne, StateTwo, StateThree, StateFour)

 private:
  void GiveCoins(int coins);
  void GiveKeys(int keys);
  // Unlike the two above, it announces nothing to DataManager but plays both effects itself and
  // remembers the amounts.
  void GiveBoth(int coins, int keys);
  // Holds the subscriptions to DataManager between OnEnabled and OnDisabled.
  PageEvents shown;
};

}  // namespace ZARN_QOX
