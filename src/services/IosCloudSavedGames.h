#pragma once

namespace ZARN_QOX {

struct LevelData;

// The cloud save of iPhones: the same two records in their key-value store. This build neither loads nor saves there,
// it only has the rules by which chapter maps are merged.
namespace IosCloudSavedGames {

inline constexpr const char *ICLOUD_KEY = "saveIosCloudGames", *ICLOUD_KEY_LevelData = "saveIosCloudGamesLevelData";

inline void iCloudLoadAndSaveGames() {}
inline void iCloudLoadAndSaveGamesLevelData() {}
inline void iCloudLoadAndSaveGamesCallBack() {}
inline void iCloudLoadAndSaveGamesLevelDataCallBack() {}
inline void iCloudSaveValue() {}
inline void iCloudSaveValueLevelData() {}
inline void iCloudLoadData() {}
inline void iCloudLoadLevelData() {}

// One of the chapters 1 to 12: the destination gets the source's states and stars, and what either side has completed.
void MergeLevelData(LevelData& source, LevelData& destination, int chapter);
void MergeLoadedDataIntoLocal(LevelData& loaded, LevelData& local);  // all of them
void MergeLocalDataIntoLoaded(LevelData& local, LevelData& loaded);
void MergeLevelData(LevelData& loaded);  // the device's own map into it
void MergeIndividualLevelData(LevelData& loaded, int chapter);

// The device's map has met the account.
void HandleFirstTimeLoginForLevelData();
LevelData& InitializeNewLevelData();
void UpdateLocalLevelData(LevelData& loaded);

}  // namespace IosCloudSavedGames

}  // namespace ZARN_QOX
