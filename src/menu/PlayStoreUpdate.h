#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Notes when a newer version of the game is out.
class PlayStoreUpdate : public engine::Component {
 public:
  bool isDebug = false;  // doesn't ask
  Ref<Object> popUpPage;

  bool CheckUpdate(std::string versionString);
  bool IsFirstTime();
  void showPopUp(int panelId);

  FIELDS(isDebug, popUpPage)
  OPTIONAL(popUpPage)
  OPERATIONS(CheckUpdate, showPopUp)
};

}  // namespace ZARN_QOX
