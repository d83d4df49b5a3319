#pragma once
#include "menu/LevelButton.h"
#include "pages/PageEvents.h"

namespace ZARN_QOX {

class LevelSpriteSO;

// A level's button that stands alone: it brings its own pictures and reads itself what has happened in its level, in
// the chapters that it was made for.
class LevelSelect : public LevelButton {
 public:
  Ref<LevelSpriteSO> currentLevelSpriteSO;
  Ref<Object> Bars;

  void updateState() override;
  void SetLevelNumber();

  void OnEnabled() override;
  void OnDisabled() override { shown.Leave(); }

  FIELDS(currentLevelSpriteSO, Bars)
  OPTIONAL(Bars)

 private:
  LevelLaunch Launch() const override;
  bool ReadState();
  void Show();

  PageEvents shown;
};

}  // namespace ZARN_QOX
