/*
 * Builds a level's record in the static SaveManager::LevelData and writes it out, so that a test
 * can open the level in a chosen state. The data folder is switched to the given one and stays so
 * afterwards, and LevelData keeps the record, which a test may change and save again.
 */
#pragma once
#include <filesystem>
#include <sstream>

#include "engine/Files.h"
#include "level/SaveManager.h"

// Writes a record of a level into a data folder: the room, steps that are done, story markers with commas between.
inline void SaveLevel(const std::string& level, const std::filesystem::path& folder, int room,
                      std::initializer_list<QM_Common::JSONIntKeyListValue> steps, const std::string& markers) {
  using QM_Common::SaveManager;
  engine::Files::SetFolder(folder);
  SaveManager::MakeFolder("QM46");
  // Clears what an earlier record left, or its steps and markers would be saved along.
  SaveManager::LevelData = {};
  SaveManager::LevelData.currentLevelName = level;
  SaveManager::LevelData.currentBGIndex = room;
  for (const auto& thing : steps) SaveManager::LevelData.JSONCompletedAnimationTypesID.Add(thing);
  std::istringstream words(markers);
  // Only commas divide, so "1 Bag process" stays one marker, "A,B" gives two, and an empty text
  // none.
  for (std::string marker; std::getline(words, marker, ',');) SaveManager::LevelData.customSave.Add(marker);
  SaveManager::SaveLevelData("QM46", level);
  SaveManager::WriteLevelData();
}
inline void Save901(const std::filesystem::path& folder, int room,
                    std::initializer_list<QM_Common::JSONIntKeyListValue> steps, const std::string& markers) {
  SaveLevel("901", folder, room, steps, markers);
}
