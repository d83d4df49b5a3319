/*
 * Writes the player's five records to files, reads them back and repairs what they hold. Failures
 * are logged here and not passed on; when a file is missing, the Initialize method of that record
 * starts a fresh one. Game data can take a slower path: while SaveLater is on, SaveGameData sets
 * isDue and leaves the write to the end of the frame, and SaveLater::Now writes it at once. Level
 * data gets its lists fitted to the chapters by SetNewLevelData. Trouble reported by engine::Files
 * reaches the player through Tell.
 */
#include "state/DataManager.h"

#include <stdexcept>

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Loop.h"
#include "engine/Numbers.h"
#include "engine/Record.h"
#include "engine/Resources.h"
#include "platform/Device.h"
#include "state/EncryptedFile.h"
#include "state/LocalizationManager.h"
#include "state/SaveLater.h"
#include "state/Stamp.h"
#include "state/UtilityData.h"

namespace ZARN_QOX {

namespace {

constexpr const char *gameFile = "GameData.json", *levelFile = "QMLevelData.json", *versionFile = "VersionData.json",
                     *userFile = "UserData.json", *chatFile = "ChatData.json";

void LogFailure(const std::string& what, const std::exception& error) {
  engine::Log::Error("<color=#FF0000> Failed To " + what + " : " + error.what() + " </color>");
}

template <class Record>
void Save(const char* file, const Record& record, const std::string& name) {
  // A failed write ends here: the caller goes on with the record in memory and gets no result.
  try {
    EncryptedFile::Save(file, record);
  } catch (const std::exception& error) {
    LogFailure("Save " + name + " ERROR", error);
  }
}

// False only when there is no file. One that can't be read leaves the record as it is: it makes no new player.
template <class Record>
bool Load(const char* file, Record& record, const std::string& name) {
  try {
    return EncryptedFile::Load(file, record);
  } catch (const std::exception& error) {
    LogFailure("Load " + name, error);
    // True although nothing was read, because the callers answer false with an Initialize method,
    // which saves at once and would write over the unreadable file.
    return true;
  }
}

// A time that cannot be would keep what returns every day from ever coming back.
template <class... Records>
void RenewWithoutDate(Records&... records) {
  const auto renew = []<class Record>(Record& record) {
    try {
      // Called for its exception alone; the time it returns isn't used.
      Stamped(record);
    } catch (const std::out_of_range&) {
      // The whole record goes back to its defaults, not just the date.
      record = Record();
    }
  };
  (renew(records), ...);
}

// What the game never saves, and what would trouble the player at every start.
void PutRight(GameData& record) {
  RenewWithoutDate(record.offer1TimeSpan, record.DailyGiftOffer, record.FreeSpinTimeSpan, record.FreeSpinWheelTimeSpan,
                   record.easyMemoryGameTimeData, record.lifeLeftBallShooterGame);
  // A volume out of range becomes full, not the nearest limit: -0.2 gives 1, not 0.
  for (float* volume : {&record.MusicVolume, &record.SFXVolume})
    if (*volume < 0 || *volume > 1) *volume = 1;
  record.CurrentLevel = engine::Clamp(record.CurrentLevel, 0, UTF::UtilityData::totalLevels);
  // A short text is filled up with '0' and a long one cut, so there is one character for each
  // reward, as PiggyBankFreeRewardCollect expects.
  record.PiggyBankFreeReward1.resize(GameData().PiggyBankFreeReward1.size(),
                                     '0');  // or a gift would come again and again
}

// Tells what costs the player progress. No page of the game may be there for it, nor any of its texts.
void Tell(engine::Files::Trouble trouble, const std::string& where) {
  using enum engine::Files::Trouble;
  const std::string key = trouble == InUse    ? "QM_Notice_InUse"
                          : trouble == Unread ? "QM_Notice_Unread"
                                              : "QM_Notice_Unsaved";
  // Trouble may come before the manager exists; then the language is read from the file.
  GameData record;
  if (const DataManager* manager = DataManager::Instance.Get())
    record.currentLanguage = manager->gameData.currentLanguage;
  else
    Load(gameFile, record, "Level Data");
  LocalizationScriptableObject texts;
  engine::FromText(engine::Resources::Text("Localization/QM_Common").value_or("{}"), texts);
  const auto in = [&](int language) {
    const auto entries = texts.GetLanguageData(engine::ToText(language));
    const std::string* text = entries ? entries->Find(key) : nullptr;
    return text ? engine::Format(*text, {where}) : "";
  };
  // The system's box may not know the player's letters, so English stands below them.
  constexpr int english = 1;
  // Left empty for English, or the same text would stand in the box twice.
  const std::string own = record.currentLanguage == english ? "" : in(record.currentLanguage);
  platform::Device::Tell(own + (own.empty() ? "" : "\n\n") + in(english));
}
// The comma expression registers Tell while the statics are set up, so no method has to do it.
[[maybe_unused]] const bool isTeller = (engine::Files::SetTeller(Tell), true);

bool isDue = false;  // the player's record
void SaveAtEndOfFrame() {
  // Finds nothing to do when SaveLater::Now has already written the record or the manager has
  // gone.
  if (DataManager* manager = DataManager::Instance.Get(); manager && isDue) manager->SaveGameData();
}

// True when there was a file and it was deleted; DeleteSaveData resets a record on no other
// answer.
bool Delete(const char* file) { return engine::Files::Exists(file) && engine::Files::Delete(file); }

}  // namespace

void DataManager::SaveGameData() {
  isDue = SaveLater::IsOn();
  // Several requests in one frame end in one write: the first callback clears isDue through this
  // method, and the others then find nothing due.
  if (isDue) return engine::Loop::AtEndOfFrame(SaveAtEndOfFrame);
  // A call left by SaveSoon would write the same record again.
  CancelCalls(&DataManager::SaveGameData);
  Save(gameFile, gameData, "QM Game Data");
}
void DataManager::SaveSoon() { CallLater(&DataManager::SaveGameData, 1); }
void SaveLater::Now() {
  // Without a manager the mark stays set, since the exchange isn't reached. This writes directly,
  // even while SaveLater is on.
  if (const DataManager* manager = DataManager::Instance.Get(); manager && std::exchange(isDue, false))
    Save(gameFile, manager->gameData, "QM Game Data");
}
void DataManager::SaveLevelData() { Save(levelFile, levelData, "Level Data"); }
void DataManager::SaveVersionData() { Save(versionFile, versionData, "Level Data"); }
void DataManager::SaveUserData() { Save(userFile, userData, "User Data"); }
void DataManager::SaveChatData() { Save(chatFile, chatData, "User Data"); }

void DataManager::LoadGameData() {
  // A save still put off exists in memory alone; loading before it is written would bring back the
  // older file.
  SaveLater::Now();
  if (!Load(gameFile, gameData, "Level Data AT MAIN MENU ERROR")) return InitializeGameData();
  PutRight(gameData);
}
void DataManager::LoadLevelData() {
  if (!Load(levelFile, levelData, "Level Data")) InitializeLevelData();
}
void DataManager::LoadVersionData() {
  if (!Load(versionFile, versionData, "Level Data")) InitializeVersionData();
}
void DataManager::LoadUserData() {
  if (!Load(userFile, userData, "User Data")) InitializeUserData();
}
void DataManager::LoadChatData() {
  if (!Load(chatFile, chatData, "User Data")) InitializeChatData();
}

void DataManager::InitializeGameData() {
  gameData = GameData();
  gameData.AlreadyPlayed = gameData.chapterNewPlayer = true;
  gameData.FirstTimeInstallRefferal = gameData.OneTimeRecommendedPopUp = true;
  SaveGameData();
}
void DataManager::InitializeLevelData() {
  levelData = LevelData();
  // Fills the lists of the fresh record and saves it.
  SetNewLevelData();
}
void DataManager::InitializeVersionData() {
  versionData = VersionData();
  SaveVersionData();
}
void DataManager::InitializeUserData() {
  userData = UserData();
  SaveUserData();
}
void DataManager::InitializeChatData() {
  chatData = ChatData();
  SaveChatData();
}

// Each record is handled by itself, and one whose file is missing or can't be deleted stays as it
// is. The chat file isn't touched.
void DataManager::DeleteSaveData() {
  if (Delete(gameFile)) {
    InitializeGameData();
    InvokeUIUpdate();
    engine::Log::Info("Save data deleted.");
  }
  if (Delete(levelFile)) InitializeLevelData();
  if (Delete(versionFile)) InitializeVersionData();
  if (Delete(userFile)) InitializeUserData();
}
void DataManager::DeleteUserData() {
  // Writes no new file, unlike DeleteSaveData; the next LoadUserData finds none and starts afresh.
  if (Delete(userFile)) userData = UserData();
}

// Runs at every start and not just for new players: lists that already have the right length keep
// their values.
void DataManager::SetNewLevelData() {
  for (int category = 0; category < ChapterFields::Count; ++category) InitializeLevelData(*ChapterFields::Of(category));
  OtherLevelData();
  SaveLevelData();
}

void DataManager::InitializeLevelData(const ChapterFields& chapter) {
  // A list of another length is of no use: nobody knows which levels its values belong to.
  const auto fit = [&]<class T>(List<T>& list, T value) {
    // With 50 levels in the chapter, a list of 40 is replaced by 50 fresh entries; its 40 values
    // are not carried over.
    if (list.Count() != chapter.levels) list = List<T>::Sized(chapter.levels, value);
  };
  List<int>& states = levelData.*chapter.LevelState;
  fit(states, 1);
  for (int& state : states)
    if (state == 2) state = 1;  // no level is locked any more
  // Opens the first level so that the chapter can be begun. The chapter must have at least one
  // level, as the entry is read without a check.
  if (states[0] == 0) states[0] = 1;
  fit(levelData.*chapter.LevelCompleted, 0);
  fit(levelData.*chapter.LevelStars, 0);
  fit(levelData.*chapter.HintSpent, 0);
  fit(levelData.*chapter.HintRewardGiven, false);
  fit(levelData.*chapter.LevelSilverCoin, 0);
  fit(levelData.*chapter.LevelSilverKey, 0);
}

void DataManager::OtherLevelData() {
  // Brings the list to 1000 entries whatever its length: of 300 old entries all are copied and the
  // rest keep the default, of 1200 the first 1000 stay.
  List<int> spent = List<int>::Sized(1000);
  for (int i = 0; i < std::min(spent.Count(), levelData.GoldCoinsSpent.Count()); ++i)
    spent[i] = levelData.GoldCoinsSpent[i];
  levelData.GoldCoinsSpent = std::move(spent);
  for (int category = QM2; category <= QM14; ++category) {
    const ChapterFields& chapter = *ChapterFields::Of(category);
    // In a chapter that begins at 101, a current level of 1 becomes 101. Other values stay, so
    // running this at each start loses no progress.
    if (levelData.*chapter.CurrentLevel == 1) levelData.*chapter.CurrentLevel = chapter.first;
  }
}

}  // namespace ZARN_QOX
