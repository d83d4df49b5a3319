#pragma once
#include "engine/Component.h"
#include "menu/Names.h"

namespace ZARN_QOX {

// The store. It opens on the tab in UtilityData::StorePageID.
class StorePage : public engine::Component {
 public:
  Ref<FreeSpinWheel> FreeSpinWheelPage;
  Ref<SecondaryStorePage> secondaryStorePage;

  Event<> OnStoreClosed;  // by its own button

  void OpenStorePage();
  void OpenStorePage(int id);
  void OpenConvertPage();

  FIELDS(FreeSpinWheelPage, secondaryStorePage)
  OPTIONAL(FreeSpinWheelPage, secondaryStorePage)
  OPERATIONS(OpenStorePage, OpenConvertPage)
};

}  // namespace ZARN_QOX
