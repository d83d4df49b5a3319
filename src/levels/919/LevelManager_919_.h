#pragma once
#include "levels/LevelScript.h"

namespace QM_Common::QM_Level_919 {

class MapFix;

// The story of level 919: the map-maker has hidden the way to his roof in stove, map, book and globe.
class LevelManager_919_ : public LevelScript {
 public:
  Ref<QM_Common::BaseCutsceneManager> baseCutsceneManager;
  Ref<SolvingManager> BG1_SolvingManager, BG2_SolvingManager, BG3_SolvingManager, BG4_SolvingMnager;  // one a room
  Ref<BaseNumberSolving> baseNumberSolving;                                                           // the casket
  Ref<Object> BG1SolvingBlock;  // lies over the star table until the book was read
  Ref<Object> BG1SolvingPanel, BG2SolvingPanel, BG3SolvingPanel, BG4SolvingPanel;
  Ref<Object> PuzzleButton;  // the stove's picture, once it has all its tiles
  Ref<MapFix> MapMove;
  bool BG1ClueViwed = false, BG2Pannel = false, BG3ClueViwed = false, BG4Pannel = false;
  bool CurrectMap = false;  // the wall shows the sheet that matters
  bool isPlay = false;      // the first task was shown

  void ShowFirstTask();
  void ADDscrewdriver() { Fly(1); }
  void BG1SolvingClue();
  void SolvingPanel();
  void BG1SolvingComplete();
  void FlapOpened();   // before it, no tile reaches its gap
  void AnswerAtGap();  // to what can't be put there now
  void PuzzlePieceDrag();
  void PuzzleComplete();
  void Task1Completed();
  void KeyHeadRemove() { CallLater(&LevelManager_919_::KeyInvenprob1, 0.4f); }
  void KeyInvenprob1() { UseUp(4, 0); }
  void KeyHintProb();
  void BG2BookRemove();
  void BG2SolvingPannel();
  void BG2PannelActive();
  void BG2SolvingComplete();
  void BG3Solvingclue();
  void BG3Cluebool();
  void BG3SolvingComplete();
  void BG3DoorLockPick();
  void BG4SolvingPannel();
  void BG4SolvingPannelProb();
  void BG4SolvingComplete();
  void Task2Completed();

  Needs WhatItNeeds() const override;

  FIELDS(baseCutsceneManager, BG1_SolvingManager, BG2_SolvingManager, BG3_SolvingManager, BG4_SolvingMnager,
         baseNumberSolving, BG1SolvingBlock, BG1SolvingPanel, BG2SolvingPanel, BG3SolvingPanel, BG4SolvingPanel,
         PuzzleButton, MapMove)
  OPERATIONS(ShowFirstTask, ADDscrewdriver, BG1SolvingClue, SolvingPanel, BG1SolvingComplete, FlapOpened, AnswerAtGap,
             PuzzlePieceDrag, PuzzleComplete, Task1Completed, KeyHeadRemove, KeyInvenprob1, KeyHintProb, BG2BookRemove,
             BG2SolvingPannel, BG2PannelActive, BG2SolvingComplete, BG3Solvingclue, BG3Cluebool, BG3SolvingComplete,
             BG3DoorLockPick, BG4SolvingPannel, BG4SolvingPannelProb, BG4SolvingComplete, Task2Completed)

 private:
  void Replay() override;
  void FirstVisit() override { ShowFirstTask(); }
  void ReadStars();
  void ReadChart();
  void ReadBands();
};

}  // namespace QM_Common::QM_Level_919
