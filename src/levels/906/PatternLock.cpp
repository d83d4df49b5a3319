/*
 * Collects the dots that a drag passes and opens the lock when their order equals correctPattern.
 * A press clears the last try, holding adds dots to userPattern with their lights and line, and
 * the release compares the two lists. Until ClueViewed is set, the frame loop takes no input, and
 * win ends it for good.
 */
#include "levels/906/PatternLock.h"

#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Line.h"
#include "engine/Pointer.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::QM_Level_906::PatternLock)

namespace QM_Common::QM_Level_906 {

using engine::Pointer;
using engine::Vector2;

void PatternLock::OnEnabled() {
  ResetPattern();
  if (IsSideHintViewed) SetShown(sideHint, true);
}
void PatternLock::OnDisabled() { ResetPattern(); }

// The clue

void PatternLock::SetClueViewed(bool value) {
  // The exchange stores the new value and gives back the old one, so a call that changes nothing
  // raises no event.
  if (std::exchange(ClueViewed, value) == value) return;
  SetShown(ClueText, !value && !win);  // an open lock asks for nothing
  SetShown(solvingmanagerparent, value);
  OnValueChanged.Raise();
}
void PatternLock::ClueViewedMethod() {
  SetClueViewed(true);
  FindLevel(baseLevelManager);
  baseLevelManager->AddCustomStringToSaveData("Pattersolvingclueviewwd");
}
void PatternLock::ShowSideHintClue() {
  SetShown(sideHint, true);
  IsSideHintViewed = true;
  OnSideClueViewed.Raise();
}

// Drawing

void PatternLock::OnFrame() {
  if (!ClueViewed || Isplaying || win) return;
  if (Pointer::WasPressed()) {
    ResetPattern();
    isDrawing = true;
  }
  if (isDrawing && Pointer::IsHeld()) TouchDots();
  if (!Pointer::WasReleased()) return;
  isDrawing = false;
  ValidatePattern();
}

void PatternLock::TouchDots() {
  constexpr float reach = 0.5f;
  const Vector2 pointer = engine::Camera::Of(Owner())->ScreenToWorld(Pointer::At()).Flat();
  for (int i = 0; i < dots.Count(); ++i) {
    // AddOnce refuses a dot that is already in the pattern, so a finger resting on one sounds once
    // and the order holds no duplicates.
    if ((dots[i]->Position().Flat() - pointer).Length() >= reach || !userPattern.AddOnce(i)) continue;
    PlaySound(audioManager, 0);
    dots[i]->Child(0).Activate(true);
    UpdateLine();
  }
}

void PatternLock::UpdateLine() {
  std::vector<Vector2> points;
  for (const int dot : userPattern) points.push_back(dots[dot]->Position().Flat());
  lineRenderer->SetPoints(points);
}

void PatternLock::ValidatePattern() {
  if (userPattern == correctPattern)
    Open();
  else
    ResetPattern();
}

void PatternLock::ResetPattern() {
  // An open lock keeps its pattern, even when the board is disabled or enabled again.
  if (win) return;
  userPattern.Clear();
  HideLights();
  UpdateLine();
}

void PatternLock::HideLights() {
  for (const Ref<Object>& dot : dots) dot->Child(0).Activate(false);
}

// The end

void PatternLock::Open() {
  win = true;
  HideLights();
  line->Activate(false);
  SetShown(WinObj, true);
  End(solvingManager, {"PatternSolvingCompleted", 1});
}
void PatternLock::skip() {
  // Open comes first because it sets win, which SetClueViewed reads: ClueText then stays hidden
  // when the clue view closes.
  Open();
  SetClueViewed(false);
}

}  // namespace QM_Common::QM_Level_906
