#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "menu/Names.h"

namespace ZARN_QOX {

// One level on the path: a press starts it, or offers to open it.
class NewLevelSelect : public engine::Component {
 public:
  int currentlevelState = 0;
  int level = 2;  // its global number, once the path has given it one
  int star = 0;
  Ref<engine::Picture> slotImg, NumberImage;
  Ref<Object> LockImg, StarObject;
  List<Ref<Object>> Stars;
  Ref<Object> CurrentLevelAnim;
  Ref<engine::Picture> line, line1;  // to the next level
  Ref<engine::Text> LevelNumberText;
  Ref<ZARN_QOX::LevelSelectionManager> LevelSelectionManager;
  Ref<ZARN_QOX::NewLevelSelectionManager> NewLevelSelectionManager;
  Ref<engine::Button> btn;
  Ref<AddressableDownloadProgress> downloadProgress;

  void LevelSelection();
  void OpenSelectedLevel();
  void NewUpdateLevels();
  void updateState();
  void LockState(bool on);
  void PortalState(bool on);
  void StarState(int stars);
  void SetDownloader();

  FIELDS(currentlevelState, level, star, slotImg, NumberImage, LockImg, StarObject, Stars, CurrentLevelAnim, line,
         line1, LevelNumberText, LevelSelectionManager, NewLevelSelectionManager, btn, downloadProgress)
  OPTIONAL(NumberImage, StarObject, CurrentLevelAnim, line, line1, LevelNumberText, downloadProgress)
  OPERATIONS(LevelSelection, OpenSelectedLevel, updateState)
};

}  // namespace ZARN_QOX
