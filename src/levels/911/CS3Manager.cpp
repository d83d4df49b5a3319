#include "levels/911/CS3Manager.h"

#include "engine/Class.h"
#include "engine/Collider.h"
#include "level/BaseLevelManager.h"
#include "level/puzzles/SolvingManager.h"
#include "level/story/AnimationManager.h"
#include "level/views/ZoomShotManager.h"

COMPONENT(QM_Common::QM_Level_911::CS3Manager)

namespace QM_Common::QM_Level_911 {

namespace {

constexpr const char* marker = "AfterCS3";
constexpr int faceOutside = 11;    // the close-up in which the hands are seen to go …
constexpr int hands = 14, go = 2;  // … and the step that moves them
constexpr float look = 1;          // seconds, at the right time

}  // namespace

void CS3Manager::CheckWinCondition() {
  if (!smallhandWin->Meets(smallhand->WorldBox()) || !bighandWin->Meets(bighand->WorldBox())) return;
  Win();
}

void CS3Manager::Win() {
  canPlay = false;
  BaseLevelManager& level = *solvingManager->BaseLevelManager;
  level.AddCustomStringToSaveData(marker);
  level.AnimationManager->SetCanPlay(hands, go, true);
  level.ZoomShotManager->OpenNewZoomShot(faceOutside, look, false);
}

void CS3Manager::WinAnim() { End(solvingManager, {.marker = marker}); }

}  // namespace QM_Common::QM_Level_911
