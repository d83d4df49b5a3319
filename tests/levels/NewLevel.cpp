/*
 * Each operation plays a step or shows something and, for boards, completes the hint, so that the
 * hint button moves on. Replay() hands their names to Again() for a level that is opened once
 * more.
 */
#include "tests/levels/NewLevel.h"

#include "engine/Class.h"
#include "levels/990/Hints.h"

COMPONENT(LevelManager_990)
COMPONENT(HintManager_990)

using namespace QM_Common::Hints_990;

void LevelManager_990::RecipeSeen() {
  CluesSeen(cupboardLock);
  Hide(tilesText);
}
void LevelManager_990::CupboardOpened() {
  OpenZS(0);
  CanPlay(0, 1);
}
void LevelManager_990::TilesSolved() {
  Play(3, 0);
  CompleteHint(solveTiles);
}
void LevelManager_990::PipesSolved() {
  Play(4, 2);
  CompleteHint(puzzlePipes);
}
void LevelManager_990::JarsFound() {
  Play(5, 0);
  CompleteHint(huntJars);
}
void LevelManager_990::LetterRead() { Show(sill); }

void LevelManager_990::Replay() {
  Again({"RecipeSeen", "CupboardOpened", "TilesSolved", "PipesSolved", "JarsFound", "LetterRead"});
}

// Has to name the same steps and close-up as the calls above: a new Play(), CanPlay() or OpenZS()
// belongs here, too.
QM_Common::LevelScript::Needs LevelManager_990::WhatItNeeds() const {
  return {.steps = {{0, 1}, {3, 0}, {4, 2}, {5, 0}}, .closeUps = {0}};
}
