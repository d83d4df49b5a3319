#pragma once
#include "engine/Component.h"
#include "engine/Routine.h"

namespace ZARN_QOX {

// Notes when a newer version of the game is out.
class PlayStoreUpdate : public engine::Component {
 public:
  bool isDebug = false;  // doesn't ask
  Ref<Object> popUpPage;

  bool CheckUpdate(std::string versionString);
  bool IsFirstTime();
  void showPopUp(int panelId);

  void OnFirstFrame() override;

  FIELDS(isDebug, popUpPage)
  OPTIONAL(popUpPage)
  OPERATIONS(CheckUpdate, showPopUp)

 private:
  engine::Routine Ask();
};

}  // namespace ZARN_QOX
