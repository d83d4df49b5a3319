/*
 * Builds a large player's record for the benchmarks and saves it once, so that there is something
 * to load. The manager is made before the constructor's body, which chooses the data folder, fills
 * the records and saves them; the destructor removes the folder.
 */
#pragma once
#include <unistd.h>

#include <filesystem>

#include "engine/Files.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "platform/Settings.h"
#include "state/DataManager.h"

// The records of somebody who has played for long, in a data folder of their own.
struct LongPlayed {
  LongPlayed() {
    engine::Files::SetFolder(folder);
    ZARN_QOX::GameData& player = manager.gameData;
    for (int i = 0; i < 920; ++i) {
      // The times differ but stay between 200 and 3799: for i = 200 the first is 200 + 6200 % 3600
      // = 2800.
      player.bestTimeCompletions[i] = {true, 200 + i * 31 % 3600, 200 + i * 57 % 3600};
      player.AllCompletedLevels.Add({i + 1, 200 + i * 31 % 3600});
      player.FirstTimeTaskShown[i] = 1;
    }
    for (int i = 0; i < 5000; i += 9) player.achievementData.allAchievements[i] = true;
    for (int i = 0; i < 1000; ++i) player.miniLevelData.dotCount[i] = player.miniLevelData.tileMatchNewData[i] = 1;
    manager.SaveGameData();
  }
  ~LongPlayed() { std::filesystem::remove_all(folder); }

  const std::filesystem::path folder =
      std::filesystem::temp_directory_path() / ("game-bench-" + engine::ToText(getpid()));
  // As a reference it can be changed through a const LongPlayed, too.
  ZARN_QOX::DataManager& manager = Make();

 private:
  static ZARN_QOX::DataManager& Make() {
    platform::Settings::Load();
    Object& object = Object::Make("state");
    object.Activate(false);  // without the game's start
    return object.Add<ZARN_QOX::DataManager>();
  }
};
