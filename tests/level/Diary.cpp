/*
 * Appends the lines it is told to text, and rebuilds markers from the level's saved data in each
 * frame.
 */
#include "tests/level/Diary.h"

#include "engine/Class.h"
#include "level/SaveManager.h"

COMPONENT(Diary)

void Diary::Write(std::string line) { text += line + "; "; }

void Diary::OnFrame() {
  markers.clear();
  for (const std::string& marker : QM_Common::SaveManager::LevelData.customSave) markers += marker + "; ";
}
