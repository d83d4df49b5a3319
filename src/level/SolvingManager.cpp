// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/SolvingManager.h"

#include "engine/Class.h"

// The macro stands outside the namespace, so the class names are written in full.
COMPONENT(QM_Common::SolvingManager)
COMPONENT(QM_Common::SolvingHintPanelManager)

namespace QM_Common {

// The bodies down to OnDestroyed are empty: a call returns at once, raises none of the scene
// events and leaves IsSkipped and CanShowSolvingCanvas as they were.
void SolvingManager::SolvingSkip() {}
void SolvingManager::SolvingContinue() {}
void SolvingManager::SolvingStop() {}
void SolvingManager::SolvingFreeHint() {}
void SolvingManager::SolvingPaidHint() {}
void SolvingManager::ShowSolvingPaidHint() {}
void SolvingManager::ShowSolvingSideHint() {}
void SolvingManager::SolvingCloseHintPanel() {}
void SolvingManager::SolvingReset() {}
void SolvingManager::HideSolvingBlockCanvas() {}
void SolvingManager::ShowSolvingCanvas() {}
void SolvingManager::HideSolvingCanvas() {}
void SolvingManager::SolvingCompletionAnimationOn() {}
void SolvingManager::SolvingAfterAnimationCompletion() {}
void SolvingManager::SolvingCompleted() {}
void SolvingManager::PlayAudio() {}
void SolvingManager::OnCreated() {}
void SolvingManager::OnEnabled() {}
void SolvingManager::OnFirstFrame() {}
void SolvingManager::OnDisabled() {}
void SolvingManager::OnDestroyed() {}
// An index of any value is accepted, as nothing is looked up with it.
void SolvingHintPanelManager::ShowSolvingHints(int /*index*/) {}
void SolvingHintPanelManager::HideAllSolvingHints() {}
void SolvingHintPanelManager::OnClickCloseSolvingButton() {}
// Parameter names stand in comments because the body uses neither; the types alone have to match
// the declaration.
void SolvingHintPanelManager::ShowSolvingClueScanning(int /*SpriteIndex*/, bool /*canShow*/) {}
void SolvingHintPanelManager::OnFirstFrame() {}

}  // namespace QM_Common
