/*
 * Declares the store page, whose opening, closing and coin purchase are also offered as
 * operations, the purchase with its amount as argument.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// Its store.
class QMStorePage : public engine::Component {
 public:
  Ref<QMGameManager> GameManager;
  Ref<engine::Button> CloseButton;

  void OpenStorePage();
  void CloseStorePage();
  void OnBuyCoins(int coin);

  void OnFirstFrame() override;

  FIELDS(GameManager, CloseButton)
  OPERATIONS(OpenStorePage, CloseStorePage, OnBuyCoins)
};

}  // namespace QM_Common
