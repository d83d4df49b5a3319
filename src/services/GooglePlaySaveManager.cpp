#include "services/GooglePlaySaveManager.h"

#include "engine/Guard.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Preferences.h"
#include "engine/Record.h"
#include "platform/Device.h"
#include "platform/GameAccount.h"
#include "platform/SavedGames.h"
#include "platform/UniqueId.h"
#include "services/CloudMerge.h"
#include "state/DataManager.h"
#include "state/UtilityData.h"

namespace ZARN_QOX::GooglePlaySaveManager {

namespace {

namespace GameAccount = platform::GameAccount;
namespace SavedGames = platform::SavedGames;
namespace UtilityData = UTF::UtilityData;
using engine::Log::Info, engine::Log::Warning;

constexpr const char* description = "Game Save Description";

// Whoever signs in finds at once what they have reached elsewhere.
[[maybe_unused]] const bool isPusher = (DataManager::PushCloudSave = GameAccount::hasSignedIn = SaveGame, true);

// The two records: where the account keeps them, how the log calls them, the device's own one, the sign that it has met
// an account, and a preference: which account the player wants to have the device's progress.
template <class Record>
struct Saved;
template <>
struct Saved<GameData> {
  static constexpr const char *name = UtilityData::onlineSaveFileName, *label = "GameData", *lastLabel = "GameData",
                              *replaces = "cloud-save-game-replaces";
  static constexpr bool GameData::*hasMet = &GameData::firstTimeLogin;
  static GameData& Live() { return DataManager::PlayerRecord(); }
  static void Save() { DataManager::Instance->SaveGameData(); }
};
template <>
struct Saved<LevelData> {
  static constexpr const char *name = UtilityData::onlineLevelDataSaveFileName, *label = "LevelData",
                              *lastLabel = "levelData", *replaces = "cloud-save-levels-replaces";
  static constexpr bool LevelData::*hasMet = &LevelData::FirstTimeLogin;
  static LevelData& Live() { return DataManager::Instance->levelData; }
  static void Save() { DataManager::Instance->SaveLevelData(); }
};

// How far the way to a saved game has led, and what was found there.
enum class Reached { SignedOut, NotOpened, NotRead, NoBytes, Empty, Damaged, Whole };
template <class Record>
struct Found {
  Reached reached = Reached::SignedOut;
  std::string reason{};
  Shared<Record> record{};  // when it is whole
  // One that was never written stands for the device's own, as does a damaged one, which is kept beside.
  Record* OrLive() const {
    if (reached == Reached::Empty || reached == Reached::Damaged) return &Saved<Record>::Live();
    return record.Get();
  }
};

// The text of a record as texts of some of its members each, so that none of them takes long to read. They can all be
// read only if the whole can.
std::vector<std::string> Pieces(const std::string& text) {
  constexpr size_t enough = 30 << 10;
  std::vector<std::string> pieces;
  size_t begin = 0;
  int depth = 0;
  bool isQuoted = false;
  const auto cut = [&](size_t end) { return (begin > 0 ? "{" : "") + text.substr(begin, end - begin); };
  for (size_t i = 0; i < text.size(); ++i) {
    const char letter = text[i];
    if (letter == '"') isQuoted = !isQuoted;
    if (isQuoted) {
      i += letter == '\\';
    } else if (letter == '{' || letter == '[') {
      ++depth;
    } else if (letter == '}' || letter == ']') {
      --depth;
    } else if (letter == ',' && depth == 1 && i - begin > enough) {
      pieces.push_back(cut(i) + "}");
      begin = i + 1;
    }
  }
  pieces.push_back(cut(text.size()));
  return pieces;
}

template <class Record>
engine::Task<Found<Record>> Find() {
  using Kind = Saved<Record>;
  Found<Record> found;
  if (!GameAccount::IsSignedIn()) co_return found;
  try {
    found.reached = Reached::NotOpened;
    const SavedGames::SavedGame game = co_await SavedGames::Open(Kind::name);
    found.reached = Reached::NotRead;
    std::optional<std::string> bytes = co_await SavedGames::Read(game);
    if (!bytes) {
      found.reached = Reached::NoBytes;
      found.reason = "there are no bytes";
      co_return found;
    }
    Info("Json " + std::string(Kind::label) + ": " + engine::ToText(bytes->size()) + " bytes");
    if (bytes->empty()) {
      found.reached = Reached::Empty;
      found.reason = "it was never written";
      Info("Loaded Game " + std::string(Kind::lastLabel) + ": ");
      co_return found;
    }
    // No frame does more than one large step.
    co_await engine::NextFrame();
    const auto record = Shared<Record>::New();
    CloudMerge::Prepare(*record, Kind::Live());
    bool isWhole = true;
    for (const std::string& piece : Pieces(*bytes)) {
      co_await engine::NextFrame();
      isWhole = isWhole && engine::ReadRecord(piece, record.Get(), engine::TypeOf<Record>());
    }
    if (isWhole) {
      found.reached = Reached::Whole;
      found.record = record;
      co_return found;
    }
    // The next push writes over it.
    const SavedGames::SavedGame beside = co_await SavedGames::Open(std::string(Kind::name) + ".unreadable");
    co_await SavedGames::Commit(beside, std::move(*bytes), description);
    Warning("The saved game " + game.name + " is damaged; it is kept as " + beside.name);
    found.reached = Reached::Damaged;
    found.reason = "it is damaged";
  } catch (const std::exception& error) {
    found.reason = error.what();
  }
  co_return found;
}

// What the account shall get after both sides have been brought together.
struct Merged {
  std::string account, text, mark;
  bool isChosen;  // the player wants the device's progress there, and nothing else
};
template <class Record>
Merged Merge(Record& cloud) {
  using Kind = Saved<Record>;
  Record& device = Kind::Live();
  const std::string account = GameAccount::Id(), mark = platform::MakeUniqueId();
  const bool isChosen = engine::Preferences::Text(Kind::replaces) == account;
  // Each push leaves a new mark on both sides. They differ when another device has written there, when this one is new
  // to the account, and when somebody has put back an older copy of its files.
  if (!isChosen && (cloud.SavedBy.empty() || cloud.SavedBy != device.SavedBy)) {
    CloudMerge::Join(cloud, device);
    DataManager::Instance->CountStars();
    Kind::Save();
    DataManager::Instance->InvokeUIUpdate();
  }
  isChosen ? CloudMerge::Replace(device, cloud) : CloudMerge::Push(device, cloud);
  cloud.SavedBy = mark;
  return {account, engine::ToText(cloud), mark, isChosen};
}

template <class Record>
engine::Task<> Commit(Merged merged, bool isReported) {
  using Kind = Saved<Record>;
  std::string failure = "Failed to open saved game: ";
  try {
    const SavedGames::SavedGame game = co_await SavedGames::Open(Kind::name);
    if (game.account != merged.account) co_return;  // somebody else has signed in meanwhile
    failure = "Failed to save game: ";
    co_await SavedGames::Commit(game, std::move(merged.text), description);
    co_await engine::NextFrame();
    Kind::Live().*Kind::hasMet = true;
    Kind::Live().SavedBy = merged.mark;
    Kind::Save();
    if (merged.isChosen) engine::Preferences::Delete(Kind::replaces);
    if (isReported) Info("Game saved successfully.");
  } catch (const std::exception& error) {
    if (isReported) Warning(failure + error.what());
  }
}

// Whatever ends a push, the next one can begin.
struct Saving {
  Saving() { isSaving = true; }
  ~Saving() { isSaving = false; }
};

engine::Task<> PushGame() {
  const Saving saving;
  const Found<GameData> found = co_await Find<GameData>();
  if (GameData* const cloud = found.OrLive()) co_await Commit<GameData>(Merge(*cloud), true);
}
engine::Task<> EndPush(Merged merged) {
  const Saving saving;
  co_await Commit<GameData>(std::move(merged), true);
}

void MergeLevels(LevelData& cloud) {
  const bool isPushed = Saved<LevelData>::Live().FirstTimeLogin;
  try {
    Commit<LevelData>(Merge(cloud), false);
  } catch (const std::exception& error) {
    engine::Log::Error((isPushed ? "Save Level Data Error: " : "SAVE LEVEL DATA ERROR : ") + std::string(error.what()));
  }
}
// Some failures are reported to nobody.
bool IsTold(Reached reached) { return reached != Reached::SignedOut && reached != Reached::NotRead; }
engine::Task<> PushLevels() {
  co_await engine::NextFrame();  // its steps come beside the short ones of the other record
  const Found<LevelData> found = co_await Find<LevelData>();
  if (LevelData* const cloud = found.OrLive()) MergeLevels(*cloud);
}

// An answer that is dropped when its owner has gone, and comes in any case without one.
template <class Value>
std::function<void(Value)> For(engine::Entity* owner, std::function<void(Value)> callback) {
  return
      [owner = Ref<engine::Entity>(owner), hasOwner = owner != nullptr, callback = std::move(callback)](Value value) {
        if (hasOwner && !owner) return;
        engine::Guarded(owner.Get(), "answer of a saved game", [&] { callback(value); });
      };
}

engine::Task<> TellGame(GameDataLoadedCallback callback) {
  const Found<GameData> found = co_await Find<GameData>();
  callback(found.OrLive());
}
engine::Task<> TellLevels(LevelDataLoadedCallback callback) {
  const Found<LevelData> found = co_await Find<LevelData>();
  if (IsTold(found.reached)) callback(found.OrLive());
}

engine::Task<> RestoreLevels() {
  const Found<LevelData> found = co_await Find<LevelData>();
  if (!found.record) co_return;
  DataManager& manager = *DataManager::Instance;
  CloudMerge::Restore(*found.record, manager.levelData);
  manager.SetNewLevelData();  // saves it, too
  manager.CountStars();
  manager.SaveGameData();
  manager.InvokeUIUpdate();
}
engine::Task<> RestoreGame(std::function<void(bool)> done) {
  const Found<GameData> found = co_await Find<GameData>();
  if (found.reached == Reached::SignedOut) co_return;
  if (found.record) {
    DataManager& manager = *DataManager::Instance;
    for (const char* const replaces : {Saved<GameData>::replaces, Saved<LevelData>::replaces})
      engine::Preferences::Delete(replaces);
    CloudMerge::Restore(*found.record, manager.gameData);
    manager.SaveGameData();
    manager.InvokeUIUpdate();
    LoadLevelData();
    Info("GameData loaded successfully!");
  } else {
    const bool isOpen = found.reached != Reached::NotOpened;
    Warning((isOpen ? "Failed to load game: " : "Failed to open saved game: ") + found.reason);
  }
  done(found.record.Get() != nullptr);
}

}  // namespace

void SaveGame() {
  if (!GameAccount::IsSignedIn() || isSaving) return;
  PushGame();
  PushLevels();
}
// The wish is kept until the account has it, however often the game is closed or the network fails.
void ReplaceGame() {
  for (const char* const replaces : {Saved<GameData>::replaces, Saved<LevelData>::replaces})
    if (GameAccount::IsSignedIn()) engine::Preferences::Set(replaces, GameAccount::Id());
  SaveGame();
}
void LoadGameData(engine::Entity* owner, GameDataLoadedCallback callback) { TellGame(For(owner, std::move(callback))); }
void LoadLevelData(engine::Entity* owner, LevelDataLoadedCallback callback) {
  TellLevels(For(owner, std::move(callback)));
}
void OnGameDataLoaded(GameData* cloud) {
  isSaving = false;
  if (cloud) EndPush(Merge(*cloud));
}
void OnLevelDataLoaded(LevelData* cloud) {
  if (cloud) MergeLevels(*cloud);
}
void LoadGame() {
  RestoreGame([](bool) {});
}
void LoadGameCallBack(engine::Entity* owner, std::function<void(bool)> done) {
  RestoreGame(For(owner, std::move(done)));
}
void LoadLevelData() { RestoreLevels(); }

}  // namespace ZARN_QOX::GooglePlaySaveManager
