/*
 * Shows a level's window in one of three states, chosen by its result: locked without one, open
 * with 0 stars, won with more. offImage clears the star row and the lock first, so each state only
 * switches on what it needs.
 */
#include "minigames/hub/MiniGameLevel.h"

#include "engine/Class.h"
#include "engine/Picture.h"
#include "minigames/hub/MinigameLevelSelectionPage.h"

COMPONENT(ZARN_QOX::MiniGameLevel)

namespace ZARN_QOX {

void MiniGameLevel::updateMinigameLevelButton() {
  offImage();
  if (!miniGamesData)
    lockLevel();
  else if (miniGamesData->star != 0)
    completeLevel();
  else
    unlockLevel();
}

void MiniGameLevel::offImage() {
  StarParent->Activate(false);
  LockImage->Activate(false);
}
void MiniGameLevel::lockLevel() {
  // The picture's name comes from the page, so that reference must be set before any state is
  // shown; the page does so in its OnCreated.
  TvImage->Show(minigameLevelSelectionPage->RedTv);
  LockImage->Activate(true);
}
void MiniGameLevel::unlockLevel() {
  TvImage->Show(minigameLevelSelectionPage->RedTv);
  StarParent->Activate(true);
}
void MiniGameLevel::completeLevel() {
  TvImage->Show(minigameLevelSelectionPage->GreenTv);
  StarParent->Activate(true);
  onstarts();
}

void MiniGameLevel::onstarts() {
  // With 2 stars and three objects, 0 and 1 are lit and 2 is put out, so nothing stays from an
  // earlier result.
  for (int i = 0; i < stars.Count(); ++i) stars[i]->Activate(i < miniGamesData->star);
}
void MiniGameLevel::offStars() {
  for (const Ref<Object>& star : stars) star->Activate(false);
}

}  // namespace ZARN_QOX
