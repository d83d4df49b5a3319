#pragma once
#include "levels/LevelScript.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_920 {

// The story of level 920: up a dark lighthouse to its lamp, and to the last door, behind which somebody knocks.
class LevelManager_920 : public LevelScript {
 public:
  Ref<BaseCutsceneManager> baseCutsceneManager;
  bool isDoorVisited = false, isGateVisited = false, isBG3DoorVisited = false;
  // What glints once the player knows why the way is barred
  List<Ref<Object>> objtoEnableAfterDoorVisited, objtoEnableAfterGateVisited, objtoEnableAfterBG3DoorVisited;
  Ref<Object> intro, mid, outro;  // being shown plays them
  Ref<Object> skip;               // ends whichever is shown
  int currentCutsceneCount = 1;   // that is 1 the intro, 2 the middle one, 3 the last
  Ref<engine::SoundSource> bg1Audio, bg3Audio, bg3KnockSound;

  void introEnd();
  void afterDoorZoomOpened();
  void afterGateZoomOpened();
  void afterBoxItemsCollected();
  void playMid();
  void midEnd();
  void afterBG3DoorZoomOpened();
  void afterPuzzle();
  void afterLeverUp();
  void ShowTaskOneCompleted();
  void ShowTaskTwoCompleted();
  void playOutro();
  void Skip();

  Needs WhatItNeeds() const override;

  FIELDS(baseCutsceneManager, objtoEnableAfterDoorVisited, objtoEnableAfterGateVisited, objtoEnableAfterBG3DoorVisited,
         intro, mid, outro, skip, bg1Audio, bg3Audio, bg3KnockSound)
  OPERATIONS(introEnd, afterDoorZoomOpened, afterGateZoomOpened, afterBoxItemsCollected, playMid, midEnd,
             afterBG3DoorZoomOpened, afterPuzzle, afterLeverUp, ShowTaskOneCompleted, ShowTaskTwoCompleted, playOutro,
             Skip)

 private:
  // Something that bars the way and is talked about when it is first looked at
  struct Obstacle {
    bool& isVisited;
    const List<Ref<Object>>& glints;
    int closeUp, hint, dialogue;
    const char *visited, *talked;  // markers
  };
  Obstacle Door();
  Obstacle Gate();
  Obstacle LastDoor();
  void Visit(const Obstacle& obstacle);
  void VisitAgain(const Obstacle& obstacle);

  void Replay() override;
  void HideIntro();
  void HideMid();
  void TaskOne() { NextTask(0); }
  void TaskTwo();
};

}  // namespace QM_Common::QM_Level_920
