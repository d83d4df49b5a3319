#include "level/SaveManager.h"

#include <optional>
#include <stdexcept>

#include "engine/Component.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Loop.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "state/EncryptedFile.h"
#include "state/SaveLater.h"

namespace QM_Common {

using ZARN_QOX::CurrentActiveChallenge;
namespace EncryptedFile = ZARN_QOX::EncryptedFile;

namespace {

// From the end of a level until a record is loaded again nothing is written: late steps of the story would land in the
// emptied record, and the next play would begin with them.
bool levelHasEnded = false;

// A challenge may be over while its level still stands: what happens there until the scene has gone belongs to nobody.
Ref<engine::Component> levelOfChallenge;
bool IsChallenge() { return CurrentActiveChallenge::IsInChallenge || levelOfChallenge; }

// Which level's record has to be written when this frame is over. First the mark, then the gift: the player's record
// waits for it with what a deed has earned.
struct Due {
  std::string folder, level;
  std::optional<ZARN_QOX::SaveLater> gifts{};
  Due(std::string folder, std::string level) : folder(std::move(folder)), level(std::move(level)) {}
};
std::optional<Due> due;

std::string LevelFile(const std::string& folder, const std::string& level) {
  return folder + "/" + folder + "_" + level + "_Data.json";
}

template <class Record>
void Write(const Record& record, const std::string& folder, const std::string& file, const char* what) {
  if (!engine::Files::Exists(folder)) return;
  try {
    EncryptedFile::Save(file, record);
  } catch (const std::exception& error) {
    engine::Log::Error(std::string("Failed To Save ") + what + " ERROR : " + error.what());
  }
}

template <class Record>
void Save(const Record& record, const std::string& folder, const std::string& file, const char* what) {
  if (!IsChallenge()) Write(record, folder, file, what);
}

// A missing file and one that can't be read both leave a new record; the latter is kept beside.
template <class Record>
void Load(Record& record, const std::string& folder, const std::string& file, const char* what) {
  if (IsChallenge()) return;
  Record loaded;
  bool exists = false;
  try {
    exists = EncryptedFile::Load(file, loaded);
  } catch (const std::exception& error) {
    engine::Log::Error(std::string("Failed To Load ") + what + " ERROR : " + error.what());
  }
  record = std::move(loaded);
  if (!exists) Save(record, folder, file, what);
}

// The entry of a level, in lists that keep one for each.
template <class Entry>
void RemoveEntry(List<Entry>& entries, const std::string& level) {
  const int index = entries.IndexWhere([&](const Entry& entry) { return entry.key == level; });
  if (index >= 0) entries.RemoveAt(index);
}

}  // namespace

void SaveManager::OpenLevel(engine::Component& root) {
  static bool wasChallenge = false;
  const bool isChallenge = CurrentActiveChallenge::IsInChallenge;
  levelOfChallenge = isChallenge ? &root : nullptr;
  if (std::exchange(wasChallenge, isChallenge) && !isChallenge) ResetAllStaticData();
}

void SaveManager::MakeFolder(const std::string& folder) {
  if (!IsChallenge()) engine::Files::MakeFolder(folder);
}

// One row for each record that all levels of a folder share.
#define FOLDER_FILE(Record, SaveName, LoadName, ending, what)   \
  void SaveManager::SaveName(const std::string& folder) {       \
    Save(Record, folder, folder + "/" + folder + ending, what); \
  }                                                             \
  void SaveManager::LoadName(const std::string& folder) { Load(Record, folder, folder + "/" + folder + ending, what); }

FOLDER_FILE(LevelHintData, SaveHintData, LoadHintData, "_LevelHintData.json", "Level Hint Data")
FOLDER_FILE(LevelSpotDifference, SaveSpotDifferenceData, LoadSpotDifferenceData, "_LevelSpotDiffData.json",
            "Level Spot Difference Data")
FOLDER_FILE(LevelHiddenGameHintData, SaveHiddenGameHintData, LoadHiddenGameHintData, "_LevelHiddenGameData.json",
            "Hidden Game Hint Data")
FOLDER_FILE(LevelSilverManagerData, SaveSilverManagerData, LoadSilverManagerData, "_LevelSilverManagerData.json",
            "Silver Manager Data")
#undef FOLDER_FILE

static std::string TimerFile(const std::string& folder) { return folder + "/" + folder + "_LevelTimerData.json"; }
void SaveManager::SaveTimerData(const std::string& folder) {
  if (!levelHasEnded) Save(LevelTimerData, folder, TimerFile(folder), "Level Timer Data");
}
void SaveManager::LoadTimerData(const std::string& folder) {
  Load(LevelTimerData, folder, TimerFile(folder), "Level Timer Data");
}

void SaveManager::SaveLevelData(const std::string& folder, const std::string& level) {
  if (levelHasEnded || IsChallenge()) return;
  if (due && (due->folder != folder || due->level != level)) WriteLevelData();
  if (!due) due.emplace(folder, level);
  if (!due->gifts) due->gifts.emplace();
  engine::Loop::AtEndOfFrame(WriteLevelData);
}
void SaveManager::WriteLevelData() {
  if (!due) return;
  const QM_Common::LevelData empty;
  Write(levelHasEnded ? empty : LevelData, due->folder, LevelFile(due->folder, due->level), "Level Data");
  due.reset();
}
void SaveManager::LoadLevelData(const std::string& folder, const std::string& level) {
  WriteLevelData();
  levelHasEnded = false;
  Load(LevelData, folder, LevelFile(folder, level), "Level Data");
}

void SaveManager::SaveEarnedCoinsPuzzleData(const std::string& name) {
  MakeFolder("Earned Coins");
  Save(EarnedCoinsPuzzleManagerData, "Earned Coins", "Earned Coins/" + name + "_Data.json", "Earned Coins Puzzle Data");
}
void SaveManager::LoadEarnedCoinsPuzzleState(const std::string& name) {
  MakeFolder("Earned Coins");
  Load(EarnedCoinsPuzzleManagerData, "Earned Coins", "Earned Coins/" + name + "_Data.json", "Earned Coins Puzzle Data");
}

void SaveManager::ResetLevelData(const std::string& folder, const std::string& level) {
  if (IsChallenge()) return;
  WriteLevelData();
  levelHasEnded = false;
  LevelData = {};
  ResetLevelTimer(folder, level);
  ResetLevelHintData(folder, level);
  ResetHiddenGameHintData(folder, level);
  levelHasEnded = true;
  // The player's record comes first here: a killed game may end a level twice, but it loses no level that was finished.
  due.emplace(folder, level);
  engine::Loop::AtEndOfFrame(WriteLevelData);
}
void SaveManager::ResetLevelTimer(const std::string& folder, const std::string& level) {
  LoadTimerData(folder);
  RemoveEntry(LevelTimerData.JSONLevelTimer, level);
  SaveTimerData(folder);
}
void SaveManager::ResetLevelHintData(const std::string& folder, const std::string& level) {
  LoadHintData(folder);
  RemoveEntry(LevelHintData.JSONShownHint, level);
  SaveHintData(folder);
}
void SaveManager::ResetHiddenGameHintData(const std::string& folder, const std::string& level) {
  LoadHiddenGameHintData(folder);
  RemoveEntry(LevelHiddenGameHintData.JSONShownHint, level);
  SaveHiddenGameHintData(folder);
}
void SaveManager::ResetLevelSilverManagerData(const std::string& folder, const std::string& level) {
  LoadSilverManagerData(folder);
  RemoveEntry(LevelSilverManagerData.JSONCoins, level);
  RemoveEntry(LevelSilverManagerData.JSONKeys, level);
  SaveSilverManagerData(folder);
}
void SaveManager::ResetSpotDifference(const std::string&, const std::string& level) {
  LevelSpotDifference.JSONSpotDifference.Remove(level);
}
void SaveManager::ResetAllStaticData() {
  WriteLevelData();
  LevelData = {};
  LevelTimerData = {};
  LevelHintData = {};
  LevelSpotDifference = {};
  LevelHiddenGameHintData = {};
  LevelSilverManagerData = {};
  EarnedCoinsPuzzleManagerData = {};
}

}  // namespace QM_Common
