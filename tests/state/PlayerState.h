#pragma once
#include <gtest/gtest.h>

#include "engine/Files.h"
#include "engine/Loop.h"
#include "engine/Object.h"
#include "platform/Device.h"
#include "state/DataManager.h"

// For tests of what the player owns and has reached: the state on its own, without the game's start.
class PlayerState : public testing::Test {
 protected:
  PlayerState() {
    platform::Device::SetOpensNothing(true);  // no page opens where tests run
    manager.SetNewLevelData();
    player.CurrentLevelCategory = ZARN_QOX::QM46;
    player.CurrentLevel = 901;
    pushes = 0;
    ZARN_QOX::DataManager::PushCloudSave = [] { ++pushes; };
    manager.OnUIUpdate.Add(&manager, [this] { ++refreshes; });
  }

  // As after the end of the game: what the files have.
  void Reload() {
    player = {};
    map = {};
    manager.LoadGameData();
    manager.LoadLevelData();
  }
  static void Wait(float seconds) {
    for (; seconds > 0; seconds -= 0.25f) engine::Loop::Frame(0.25);
  }

  ZARN_QOX::DataManager& manager = Make();
  ZARN_QOX::GameData& player = manager.gameData;
  ZARN_QOX::LevelData& map = manager.levelData;
  int refreshes = 0;             // of all labels
  static inline int pushes = 0;  // to the cloud

 private:
  // Its object stays inactive, so that no life-cycle call comes.
  static ZARN_QOX::DataManager& Make() {
    Object& object = Object::Make("state");
    object.Activate(false);
    auto& made = object.Add<ZARN_QOX::DataManager>();
    ZARN_QOX::DataManager::Instance = &made;
    return made;
  }
};
