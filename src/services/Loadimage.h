#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// The page with other games of the same authors: each button opens the store page of one.
class Loadimage : public engine::Component {
 public:
  Ref<engine::Picture> newReleaseImg;
  Ref<engine::Button> newReleaseImgBtn, closeBtn;
  List<Ref<engine::Button>> TAB1LINKS, TAB2LINKS;  // in the order of their addresses in the settings
  Ref<Object> newsPanel;

  void LinkForUrlFirstTab(std::string url, int index);
  void LinkForUrlSecondTab(std::string url, int index);
  void CloseBtn();
  void OnClickNewReleaseGame();
  void uiUpdate();

  void OnCreated() override;
  void OnEnabled() override { uiUpdate(); }
  void OnFirstFrame() override;

  FIELDS(newReleaseImg, newReleaseImgBtn, closeBtn, TAB1LINKS, TAB2LINKS, newsPanel)
  OPTIONAL(newReleaseImg)
};

}  // namespace ZARN_QOX
