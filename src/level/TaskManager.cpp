// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/TaskManager.h"

#include "engine/Class.h"

// Both classes are named in full, as the macro stands before the namespace opens.
COMPONENT(QM_Common::TaskManager)
COMPONENT(QM_Common::TypeWriterTextManager)

namespace QM_Common {

// The methods of LevelPhone and StartEndTextPanel are const and can be called on a const object;
// the word must stay here to match the declarations.
void LevelPhone::SetSpriteScale() const {}
void LevelPhone::SetLevelPhoneCanvasState(bool /*value*/) const {}
void LevelPhone::ShowSpotDifferencePage() const {}
void LevelPhone::ShowTaskPage() const {}
void StartEndTextPanel::ShowStartText() const {}
void StartEndTextPanel::ShowEndText() const {}
void StartEndTextPanel::HideStartEndText() const {}
void TaskManager::ShowTaskCompleted(int /*currentTask*/, int /*nextTask*/) {}
void TaskManager::JustShowTask() {}
void TaskManager::ShowCurrentTask() {}
void TaskManager::ShowTaskIsCompleted(int /*lastTaskIndex*/) {}
void TaskManager::SetCurrentTaskIndex(int /*currentTask*/) {}
void TaskManager::LoadTaskSaveData() {}
void TaskManager::ShowStartingText() {}
void TaskManager::ShowEndingText() {}
void TaskManager::HideStartEndText() {}
void TaskManager::SetIsStartTextShown(bool /*value*/) {}
void TaskManager::SetIsEndTextShown(bool /*value*/) {}
void TaskManager::ShowPhoneUp() {}
void TaskManager::ShowPhoneDown() {}
void TaskManager::OnEnabled() {}
void TaskManager::OnFirstFrame() {}
// The co_return makes this a coroutine. Without it the function would be an ordinary one that has
// to return an engine::Routine itself. Here the body ends at once and shows no text.
engine::Routine TypeWriterTextManager::StartShowingText() { co_return; }
void TypeWriterTextManager::OnEnabled() {}

}  // namespace QM_Common
