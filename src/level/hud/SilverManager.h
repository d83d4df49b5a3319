/*
 * Declares the silver coins and keys of a level along with the component that collects them. The
 * two structures are alike but separate, so a coin and a key may share an ID.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

struct SilverCoin {
  // Lookup goes by this number and not by list position, so it should be unique within its list.
  int ID = 0;
  Ref<engine::Button> SilverCoinButton;
  int SilverCoinAmount = 0;
  // Handed on to the game manager together with the amount.
  bool ShowEffect = false;
  FIELDS(ID, SilverCoinButton, SilverCoinAmount, ShowEffect)
};
struct SilverKey {
  int ID = 0;
  Ref<engine::Button> SilverKeyButton;
  int SilverKeyAmount = 0;
  bool ShowEffect = false;
  FIELDS(ID, SilverKeyButton, SilverKeyAmount, ShowEffect)
};

// Silver coins and keys that lie about in the rooms.
class SilverManager : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  List<SilverCoin> SilverCoins;
  List<SilverKey> SilverKeys;

  void OnLevelRewarded();
  void OnCollectSilverCoin(int coinID);
  void OnCollectSilverKey(int keyID);

  void OnCreated() override;
  void OnFirstFrame() override;

  FIELDS(BaseLevelManager, SilverCoins, SilverKeys)
  OPTIONAL(BaseLevelManager)
  OPERATIONS(OnCollectSilverCoin, OnCollectSilverKey)
};

}  // namespace QM_Common
