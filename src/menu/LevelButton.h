#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/Names.h"

namespace ZARN_QOX {

struct LevelLaunch;

// A level as a button, with a picture for what has happened in it: a press starts it, or offers to open it.
class LevelButton : public engine::Component {
 public:
  int currentlevelState = 0;
  int level = 2;  // its global number, once it has one
  int star = 0;
  Ref<engine::Picture> slotImg, NumberImage;
  Ref<Object> LockImg, StarObject;
  List<Ref<Object>> Stars;
  Ref<Object> CurrentLevelAnim;
  Ref<engine::Text> LevelNumberText;
  Ref<ZARN_QOX::LevelSelectionManager> LevelSelectionManager;
  Ref<engine::Button> btn;

  void LevelSelection();
  void OpenSelectedLevel();
  virtual void updateState() = 0;
  void LockState(bool on);

  FIELDS(currentlevelState, level, star, slotImg, NumberImage, LockImg, StarObject, Stars, CurrentLevelAnim,
         LevelNumberText, LevelSelectionManager, btn)
  OPTIONAL(NumberImage, StarObject, CurrentLevelAnim, LevelNumberText)
  OPERATIONS(LevelSelection, OpenSelectedLevel, updateState)

 protected:
  struct Looks {
    const std::string &open, &completed, &entered, &next, &other;
  };
  void ShowLook(const Looks& looks);
  bool IsLocked() const;
  bool IsNext() const;  // the one with which the player goes on
  virtual LevelLaunch Launch() const = 0;
};

}  // namespace ZARN_QOX
