#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Coins that friends lend and give each other: a panel of the store.
class SecondaryStorePage : public engine::Component {
 public:
  void Borrow(bool status);  // the list of what has come, or the form
  void Donate(bool status);
  void OpenClaimPage();
  void OpenRequestPage();

  OPERATIONS(Borrow, Donate, OpenClaimPage, OpenRequestPage)
};

}  // namespace ZARN_QOX
