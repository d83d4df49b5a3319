#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/Names.h"
#include "pages/PageEvents.h"

namespace ZARN_QOX {

// Progress in the cloud and on this device side by side: the player says which one counts, and is asked once more.
class RestoreProgressPage : public engine::Component {
 public:
  Ref<engine::Button> CloseButton, LoadFromOnlineButton, LoadFromDeviceButton;
  Ref<engine::Text> CoinsOffline, KeysOffline, LevelsCompletedOffline;
  Ref<PopUpPage> popUpPage;
  Ref<Object> RestoreProgressPanel;

  void Close();
  void UIUpdate();
  void LoadFromCloud();
  void LoadFromDevice();
  void LoadingCloud();
  void LoadingDevice();

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFirstFrame() override;

  FIELDS(CloseButton, LoadFromOnlineButton, LoadFromDeviceButton, CoinsOffline, KeysOffline, LevelsCompletedOffline,
         popUpPage, RestoreProgressPanel)
  OPERATIONS(Close, UIUpdate, LoadFromCloud, LoadFromDevice)

 private:
  PageEvents events;
};

}  // namespace ZARN_QOX
