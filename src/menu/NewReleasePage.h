#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/PageEvents.h"

namespace ZARN_QOX {

// Shows the newest game of the same authors, and asks whether to install it.
class NewReleasePage : public engine::Component {
 public:
  Ref<engine::Button> InstallNowBtn, RemindMeLaterBtn;
  Ref<Object> NewRelasePanel;
  Ref<engine::Picture> image;
  Ref<engine::Text> newReleasetext, betaReleasetext;  // only one of the titles is seen
  Ref<engine::Text> closeText, remaindMeLaterText;

  void uiUpdate();
  void InstallNow();  // it is never offered again
  void RemindMeLater();

  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override;

  FIELDS(InstallNowBtn, RemindMeLaterBtn, NewRelasePanel, image, newReleasetext, betaReleasetext, closeText,
         remaindMeLaterText)
  OPTIONAL(image, closeText, remaindMeLaterText)

 private:
  PageEvents events;
};

}  // namespace ZARN_QOX
