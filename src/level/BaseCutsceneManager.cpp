// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/BaseCutsceneManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::BaseCutsceneManager)

namespace QM_Common {

void BaseCutsceneManager::SkipDialogIntheConversation() {}
void BaseCutsceneManager::PlayDialog(int /*ID*/) {}
void BaseCutsceneManager::PlayDialogInTheCutscene(int /*ID*/) {}
void BaseCutsceneManager::PlayDialogueNew(int /*ID*/) {}
void BaseCutsceneManager::PlayDialogInTheCutsceneNew(int /*ID*/) {}
void BaseCutsceneManager::PlayDialog(int /*ID*/, int /*Changingcurrentcount*/) {}
void BaseCutsceneManager::PlayDialogInTheCutscene(int /*ID*/, int /*ChangeCurrentCount*/) {}
void BaseCutsceneManager::GameEndFunc() {}
void BaseCutsceneManager::TurnonCutsceneBlockCanvas(int /*ID*/) {}
void BaseCutsceneManager::OnFirstFrame() {}

}  // namespace QM_Common
