#pragma once
#include <string>

#include "engine/Type.h"

namespace engine {
class Component;
}
namespace QM_Common {

struct JSONIntKeyListValue {
  int key = 0;
  List<int> values;
  FIELDS(key, values)
};
struct JSONIntKeyIntValue {
  int key = 0, value = 0;
  FIELDS(key, value)
};
struct JSONIntKeyJSONListValue {
  int key = 0;
  List<JSONIntKeyIntValue> listValues;
  FIELDS(key, listValues)
};
// By level name
struct JSONLevelTimer {
  std::string key;
  float value = 0;
  FIELDS(key, value)
};
struct JSONHint {
  std::string key;
  List<int> values;
  FIELDS(key, values)
};
struct JSONHiddenGameHintData {
  std::string key;
  List<JSONIntKeyListValue> listValues;  // by hunt
  FIELDS(key, listValues)
};
struct JSONSilverManagerData {
  std::string key;
  List<int> values;
  FIELDS(key, values)
};

// Everything that a player has done in one level, as the file keeps it.
struct LevelData {
  std::string currentLevelName;
  int currentBGIndex = 0;
  int currentObjectCount = 0;  // progress steps
  int currentTaskIndex = 0;
  float currentLevelProgress = 0;  // percent
  bool isStartTextShown = false, isEndTextShown = false;
  List<int> completedAnimationsID;  // things whose last step has begun
  List<int> completedTaskIndex;
  List<int> addZoomShotClick, removeZoomShotClick;
  List<std::string> customSave;  // story markers, each once, in their order
  List<int> completedHints;
  List<int> graffitiCollected;
  List<JSONIntKeyJSONListValue> JSONIntHintInterChangeID;
  List<JSONIntKeyListValue> JSONIntKeyIntValuesSolvingHintInterChange, JSONIntKeyIntValueHintInterChange;
  List<JSONIntKeyListValue> JSONCompletedAnimationTypesID;              // by thing: its steps that have begun
  List<JSONIntKeyListValue> JSONZoomClickEnable, JSONInnerClickEnable;  // by clue: the close-ups it turned on
  List<int> JSONNewHintShown;
  List<JSONIntKeyListValue> JSONCollectedInventoryID;           // by kind: the pieces collected
  List<JSONIntKeyJSONListValue> JSONCollectableObjectLifeTime;  // by kind: uses left of each piece

  FIELDS(currentLevelName, currentBGIndex, currentObjectCount, currentTaskIndex, currentLevelProgress, isStartTextShown,
         isEndTextShown, completedAnimationsID, completedTaskIndex, addZoomShotClick, removeZoomShotClick, customSave,
         completedHints, graffitiCollected, JSONIntHintInterChangeID, JSONIntKeyIntValuesSolvingHintInterChange,
         JSONIntKeyIntValueHintInterChange, JSONCompletedAnimationTypesID, JSONZoomClickEnable, JSONInnerClickEnable,
         JSONNewHintShown, JSONCollectedInventoryID, JSONCollectableObjectLifeTime)
};

// The files that all levels of a chapter share
struct LevelTimerData {
  List<QM_Common::JSONLevelTimer> JSONLevelTimer;
  FIELDS(JSONLevelTimer)
};
struct LevelHintData {
  List<JSONHint> JSONShownHint;
  FIELDS(JSONShownHint)
};
struct LevelSpotDifference {
  List<std::string> JSONSpotDifference;  // levels whose game is done
  FIELDS(JSONSpotDifference)
};
struct LevelHiddenGameHintData {
  List<JSONHiddenGameHintData> JSONShownHint;
  FIELDS(JSONShownHint)
};
struct LevelSilverManagerData {
  List<JSONSilverManagerData> JSONCoins, JSONKeys;
  FIELDS(JSONCoins, JSONKeys)
};
struct EarnedCoinsPuzzleManagerData {
  std::string currentPuzzleName;
  int currentPuzzleState = 0;
  List<std::string> customSave;
  FIELDS(currentPuzzleName, currentPuzzleState, customSave)
};

// The entry with that key; a new one when there is none.
template <class Entry, class Key>
Entry& EntryOf(List<Entry>& entries, const Key& key) {
  const int index = entries.IndexWhere([&](const Entry& entry) { return entry.key == key; });
  return index < 0 ? entries.Add(Entry{key, {}}) : entries[index];
}

// Keeps the level's records: in memory while it is played, on disk after every change. The records are replaced by
// every load and reset, so nobody holds a reference into them. That of the level itself is written once for each frame
// in which it changed, so that no file holds half a step.
class SaveManager {
 public:
  static inline QM_Common::LevelData LevelData;
  static inline QM_Common::LevelTimerData LevelTimerData;
  static inline QM_Common::LevelHintData LevelHintData;
  static inline QM_Common::LevelSpotDifference LevelSpotDifference;
  static inline QM_Common::LevelHiddenGameHintData LevelHiddenGameHintData;
  static inline QM_Common::LevelSilverManagerData LevelSilverManagerData;
  static inline QM_Common::EarnedCoinsPuzzleManagerData EarnedCoinsPuzzleManagerData;

  // First of all, by the level's root. A level that is opened in a friend's challenge reads, saves and resets nothing
  // as long as it stands, and what it leaves in memory is forgotten.
  static void OpenLevel(engine::Component& root);
  static void MakeFolder(const std::string& folderName);  // the level's root does it once; a save of a level never

  static void SaveLevelData(const std::string& folderName, const std::string& levelName);
  static void WriteLevelData();  // at once, if it is due
  static void SaveTimerData(const std::string& folderName);
  static void SaveHintData(const std::string& folderName);
  static void SaveSpotDifferenceData(const std::string& folderName);
  static void SaveHiddenGameHintData(const std::string& folderName);
  static void SaveSilverManagerData(const std::string& folderName);
  static void SaveEarnedCoinsPuzzleData(const std::string& fileName);

  static void LoadLevelData(const std::string& folderName, const std::string& levelName);
  static void LoadTimerData(const std::string& folderName);
  static void LoadHintData(const std::string& folderName);
  static void LoadSpotDifferenceData(const std::string& folderName);
  static void LoadHiddenGameHintData(const std::string& folderName);
  static void LoadSilverManagerData(const std::string& folderName);
  static void LoadEarnedCoinsPuzzleState(const std::string& fileName);

  static void ResetLevelData(const std::string& folderName, const std::string& levelName);
  static void ResetLevelTimer(const std::string& folderName, const std::string& levelName);
  static void ResetLevelHintData(const std::string& folderName, const std::string& levelName);
  static void ResetHiddenGameHintData(const std::string& folderName, const std::string& levelName);
  static void ResetLevelSilverManagerData(const std::string& folderName, const std::string& levelName);
  static void ResetSpotDifference(const std::string& folderName, const std::string& levelName);
  static void ResetAllStaticData();
};

}  // namespace QM_Common
