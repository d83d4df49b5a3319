#pragma once
#include <functional>

namespace engine {
class Entity;
}

namespace ZARN_QOX {

struct GameData;
struct LevelData;

// Keeps the player's progress with their account, so that another device has it too: one saved game for the player's
// record, one for the chapter map. Records that callbacks get are none when there is nothing, and valid during the
// call.
namespace GooglePlaySaveManager {

using GameDataLoadedCallback = std::function<void(GameData*)>;
using LevelDataLoadedCallback = std::function<void(LevelData*)>;

inline bool isSaving = false;  // a push of the player's record is under way; another one is dropped

// Sends the device's progress. Where another device has written last, or this one has never met the account, it gets
// the best of both first.
void SaveGame();
void ReplaceGame();  // the account takes over what the device has
void LoadGameData(engine::Entity* owner, GameDataLoadedCallback callback);
void LoadLevelData(engine::Entity* owner, LevelDataLoadedCallback callback);
void OnGameDataLoaded(GameData* cloud);
void OnLevelDataLoaded(LevelData* cloud);
// The device takes over what the account has.
void LoadGame();
void LoadGameCallBack(engine::Entity* owner, std::function<void(bool)> done);
void LoadLevelData();

}  // namespace GooglePlaySaveManager

}  // namespace ZARN_QOX
