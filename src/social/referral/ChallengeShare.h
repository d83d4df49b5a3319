#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// A button that shows others a picture of the screen, without what the page has hidden for it.
class ChallengeShare : public engine::Component {
 public:
  Ref<engine::Button> Share;
  List<Ref<Object>> hideObjects;

  void OnFirstFrame() override;
  void OnDisabled() override;
  void AddScreenShot();
  engine::Routine CaptureAndShareScreenshot();
  void ShareScreenshot(std::string path);
  void ShareAndroid(std::string path);  // the picture alone
  void HideObjects();
  void ActivateObj();

  FIELDS(Share, hideObjects)
  REQUIRED()

 protected:
  bool isCapturing = false;

 private:
  void Hide(const Ref<Object>& object);
  List<Ref<Object>> hidden;
};

}  // namespace ZARN_QOX
