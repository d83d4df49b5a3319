// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/SaveManager.h"

#include "engine/Class.h"

namespace QM_Common {

bool AddOnce(List<JSONIntKeyListValue>&, int, int) { return {}; }
void SaveManager::MakeFolder(const std::string& /*folderName*/) {}
void SaveManager::SaveLevelData(const std::string& /*folderName*/, const std::string& /*levelName*/) {}
void SaveManager::SaveTimerData(const std::string& /*folderName*/) {}
void SaveManager::SaveHintData(const std::string& /*folderName*/) {}
void SaveManager::SaveSpotDifferenceData(const std::string& /*folderName*/) {}
void SaveManager::SaveHiddenGameHintData(const std::string& /*folderName*/) {}
void SaveManager::SaveSilverManagerData(const std::string& /*folderName*/) {}
void SaveManager::SaveEarnedCoinsPuzzleData(const std::string& /*fileName*/) {}
void SaveManager::LoadLevelData(const std::string& /*folderName*/, const std::string& /*levelName*/) {}
void SaveManager::LoadTimerData(const std::string& /*folderName*/) {}
void SaveManager::LoadHintData(const std::string& /*folderName*/) {}
void SaveManager::LoadSpotDifferenceData(const std::string& /*folderName*/) {}
void SaveManager::LoadHiddenGameHintData(const std::string& /*folderName*/) {}
void SaveManager::LoadSilverManagerData(const std::string& /*folderName*/) {}
void SaveManager::LoadEarnedCoinsPuzzleState(const std::string& /*fileName*/) {}
void SaveManager::ResetLevelData(const std::string& /*folderName*/, const std::string& /*levelName*/) {}
void SaveManager::ResetLevelTimer(const std::string& /*folderName*/, const std::string& /*levelName*/) {}
void SaveManager::ResetLevelHintData(const std::string& /*folderName*/, const std::string& /*levelName*/) {}
void SaveManager::ResetHiddenGameHintData(const std::string& /*folderName*/, const std::string& /*levelName*/) {}
void SaveManager::ResetLevelSilverManagerData(const std::string& /*folderName*/, const std::string& /*levelName*/) {}
void SaveManager::ResetSpotDifference(const std::string& /*folderName*/, const std::string& /*levelName*/) {}
void SaveManager::ResetAllStaticData() {}

}  // namespace QM_Common
