#include "tests/levels/NewLevel.h"

#include "engine/Class.h"

COMPONENT(LevelManager_990)
COMPONENT(HintManager_990)

void LevelManager_990::RecipeSeen() {
  CluesSeen(cupboardLock);
  Hide(tilesText);
  Mark("recipe");
}
void LevelManager_990::CupboardOpened() {
  OpenZS(0);
  CanPlay(0, 1);
}
void LevelManager_990::TilesSolved() {
  Play(3, 0);
  CompleteHint(11);
}
void LevelManager_990::PipesSolved() {
  Play(4, 2);
  CompleteHint(17);
}
void LevelManager_990::JarsFound() {
  Play(5, 0);
  CompleteHint(20);
}
void LevelManager_990::LetterRead() {
  Show(sill);
  Mark("letter");
}

void LevelManager_990::Replay() {
  if (Has("recipe")) RecipeSeen();
  if (Has("cupboardOpen")) CanPlay(0, 1);
  if (Has("tiles")) TilesSolved();
  if (Has("pipes")) PipesSolved();
  if (Has("jars")) JarsFound();
  if (Has("letter")) LetterRead();
}

QM_Common::LevelScript::Needs LevelManager_990::WhatItNeeds() const {
  return {.writes = {"recipe", "letter"}, .steps = {{0, 1}, {3, 0}, {4, 2}, {5, 0}}, .closeUps = {0}};
}

void HintManager_990::OnObjectHintCompleted(Hint hint) {
  if (hint->UniqueID == 12 || hint->UniqueID == 13) Group(10, {12, 13}, true);
}
