#pragma once
#include "levels/LevelHints.h"
#include "levels/LevelScript.h"

// The code of a level that is only a table yet: so little is enough to play it to its end.

class LevelManager_990 : public QM_Common::LevelScript {
 public:
  Ref<QM_Common::BaseNumberSolving> cupboardLock;
  Ref<Object> tilesText, sill;

  void RecipeSeen();
  void CupboardOpened();
  void TilesSolved();
  void DoorOpened() {}
  void PipesSolved();
  void JarsFound();
  void LetterRead();
  void LevelEnd() { LevelCompleted(); }

  Needs WhatItNeeds() const override;

  FIELDS(cupboardLock, tilesText, sill)
  OPERATIONS(RecipeSeen, CupboardOpened, TilesSolved, DoorOpened, PipesSolved, JarsFound, LetterRead, LevelEnd)

 private:
  void Replay() override;
};

class HintManager_990 : public QM_Common::LevelHints {};
