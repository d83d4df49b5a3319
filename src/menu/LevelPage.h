#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/Names.h"

namespace ZARN_QOX {

// What the path of levels and the frame around it have in common: pop-ups, and the way into a level that was paid for.
class LevelPage : public engine::Component {
 public:
  Ref<PopUpPage> popUpPage;
  Ref<LoadingPage> loadingPage;

  void showPopUp(int id);
  void OpenNextLevelOnUnlock();

  FIELDS(popUpPage, loadingPage)
  OPTIONAL(popUpPage)
  OPERATIONS(showPopUp, OpenNextLevelOnUnlock)
};

}  // namespace ZARN_QOX
