// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/BaseDialogueManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::BaseDialogueManager)

namespace QM_Common {

void BaseDialogueManager::PlayDialogue(int /*index*/) {}
void BaseDialogueManager::EnableDialogue() {}
void BaseDialogueManager::PlayDialogueWithAutoAudio() {}
void BaseDialogueManager::PlayDialogueWithNextButton() {}
void BaseDialogueManager::Skip() {}
void BaseDialogueManager::SkipToEnd() {}
void BaseDialogueManager::DisableDialogue() {}
void BaseDialogueManager::DisableAllCharacterImages() {}
void BaseDialogueManager::OnFirstFrame() {}

}  // namespace QM_Common
