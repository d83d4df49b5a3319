/*
 * Decides from which server bundles come, clears old content once after an update, and records in
 * which cache folder each level lies. The methods that change the load method install a function
 * in the catalogue that rewrites the addresses of bundles and leaves others as they are. The
 * folder records in gameData link AddLevelFolderName with DeleteFiles, which needs them to find
 * what it has to delete.
 */
#include "state/DataManager.h"

#include <stdexcept>

#include "content/AddressableBundleName.h"
#include "content/AddressableLink.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "platform/ContentCatalogue.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

namespace ZARN_QOX {

Shared<platform::ContentDownload> DataManager::downloadDependenciesAddressables;

using engine::ToText;
using engine::Log::FirstLine;
using engine::Log::Info;
using engine::Log::Warning;
using platform::ContentCatalogue::cacheFolder;
using platform::ContentCatalogue::SetTransform;
namespace UtilityData = UTF::UtilityData;

namespace {

// Without a slash rfind gives npos, and adding 1 wraps it to 0, so the whole text is the name.
std::string NameIn(const std::string& address) { return address.substr(address.rfind('/') + 1); }

// The bundle of a level lies with those of its chapter: "qm1level905_scenes_all.bundle".
std::string OfLevel(const std::string& address, bool isBundle, std::string (*server)(int chapter)) {
  constexpr std::string_view beginning = "qm1level";
  const size_t found = address.find(beginning);
  // Anything that is not a level's bundle keeps its address.
  if (!isBundle || found == address.npos) return address;
  const size_t number = found + beginning.size();
  int level = 0;
  // Reads the digits between the mark and the next underscore, 905 in the example above. Without
  // an underscore the piece runs to the end of the address.
  engine::ReadWhole(std::string_view(address).substr(number, address.find('_', number) - number), level);
  // The server's address ends in a slash, so the name can follow at once.
  return server(UTF::UtilityClass::GetCategoryFromLevelNumber(level)) + NameIn(address);
}

std::string InFolder(const std::string& address, bool isBundle, const std::string& folder) {
  // Only bundles with a remote address are moved; one with any other beginning stays where it is.
  // The folder must end in a slash, as the name is appended directly.
  const bool isRemote = address.starts_with("http") || address.starts_with("local:");
  return isBundle && isRemote ? folder + NameIn(address) : address;
}

Shared<LevelFolder> FolderOf(const GameData& player, int level) {
  return player.levelAndFolders.Find([level](const LevelFolder& known) { return known.Level == level; });
}

}  // namespace

void DataManager::SetUpRussian() {
  using namespace UtilityData;
  // The transforms read these paths at each call, so the change also holds for one that is already
  // installed. Chapter bundles are not affected, since AddressableLink makes its own choice for
  // them.
  CommonShaderZARNPath = RUCommonShaderZARNPath;
  CommonShaderAlternativePath = RUCommonShaderAlternativePath;
  EaredCoinsPuzzleShaderZARNPath = RUEaredCoinsPuzzleShaderZARNPath;
  EaredCoinsPuzzleAlternativePath = RUEaredCoinsPuzzleAlternativePath;
  LocalizationLevelFilePathPrimary = RULocalizationLevelFilePathPrimary;
  LocalizationLevelFilePathAlternative = RULocalizationLevelFilePathAlternative;
}

void DataManager::CheckVersionUpdate() {
  // The flag is set and saved only after the clean-up has ended. If that throws, the flag stays
  // false and the next check tries again; the step below is then not reached either.
  if (!versionData.IsCurrentVersion236) {
    ClearAllOldBundle();
    versionData.IsCurrentVersion236 = true;
    SaveVersionData();
  }
  if (!versionData.IsCurrentVersionEarnedCoins6) {
    DeleteCustomGamesFolder();
    versionData.IsCurrentVersionEarnedCoins6 = true;
    SaveVersionData();
  }
}

void DataManager::ClearAllOldBundle() {
  // The first name that cannot be deleted ends the loop with an exception. Those already deleted
  // stay deleted, so a later run has only the rest to do.
  for (const std::string& name : engine::Files::List(cacheFolder))
    if (!engine::Files::Delete(cacheFolder + ("/" + name)))
      throw std::runtime_error("old bundles stay until the next start");
}

// From where bundles come. The rule holds for every download that begins until the next one is chosen. All first tries
// go to the alternate server, whatever the names say.

void DataManager::SetAddressableLoadMethod() { ChangeAddressableLoadMethod(false); }
// The names are crossed here: false installs UseZARNServerURL, which asks GetQMAlternateServer,
// and true installs the one that asks GetQMZARNServer.
void DataManager::ChangeAddressableLoadMethod(bool bUseAlternateServer) {
  SetTransform(bUseAlternateServer ? UseAlternateServerURL : UseZARNServerURL);
}
void DataManager::ChangeAddressableCommonLoadMethod(bool bUseAlternateServer) {
  // Here the functions do what their names say, so the choice is turned round to give the same
  // order: false is the alternate path, true the ZARN path. Changing only one of these methods
  // would break the common order.
  SetTransform(bUseAlternateServer ? UseZARNServerCommonURL : UseAlternativeServerCommonURL);
}
void DataManager::ChangeAddressableEarndedCoinsLoadMethod(bool bUseAlternateServer) {
  SetTransform(bUseAlternateServer ? UseZARNServerEarnedCoinsURL : UseAlternativeServerEarnedCoinsURL);
}

std::string DataManager::UseZARNServerURL(const std::string& internalId, bool isBundle) {
  // The server is passed as a function because the chapter is known only once OfLevel has read the
  // level number.
  return OfLevel(internalId, isBundle, AddressableLink::GetQMAlternateServer);
}
std::string DataManager::UseAlternateServerURL(const std::string& internalId, bool isBundle) {
  return OfLevel(internalId, isBundle, AddressableLink::GetQMZARNServer);
}
std::string DataManager::UseZARNServerCommonURL(const std::string& internalId, bool isBundle) {
  return InFolder(internalId, isBundle, UtilityData::CommonShaderZARNPath);
}
std::string DataManager::UseAlternativeServerCommonURL(const std::string& internalId, bool isBundle) {
  return InFolder(internalId, isBundle, UtilityData::CommonShaderAlternativePath);
}
std::string DataManager::UseZARNServerEarnedCoinsURL(const std::string& internalId, bool isBundle) {
  return InFolder(internalId, isBundle, UtilityData::EaredCoinsPuzzleShaderZARNPath);
}
std::string DataManager::UseAlternativeServerEarnedCoinsURL(const std::string& internalId, bool isBundle) {
  return InFolder(internalId, isBundle, UtilityData::EaredCoinsPuzzleAlternativePath);
}

// Where downloaded levels lie in the cache. The first record of a level stays until its folder is deleted.

void DataManager::AddLevelFolderName(int level, std::string folderName) {
  Info("Level " + std::string(engine::TypeOf<EnumLevelCategory>().NameOf(gameData.CurrentLevelCategory)));
  AddDeleteFolderData(level, folderName);
  SaveGameData();
}
void DataManager::AddDeleteFolderData(int level, std::string folderName) {
  // A second folder for the same level is refused with a warning. Were the record replaced,
  // DeleteFiles could no longer find the earlier folder.
  if (const Shared<LevelFolder> known = FolderOf(gameData, level))
    return Warning("Level " + ToText(level) + " already exists with Folder: " + known->Folder);
  gameData.levelAndFolders.Add({level, folderName});
  Info("Added: Level " + ToText(level) + ", Folder " + folderName);
  SaveGameData();
}
std::string DataManager::RetrieveDeleteFolderData(int level) {
  const Shared<LevelFolder> known = FolderOf(gameData, level);
  // An unknown level gives an empty text and a warning, not an exception.
  if (!known) {
    Warning("Key not found: " + ToText(level));
    return "";
  }
  Info("Key found: " + ToText(level) + ", Value: " + FirstLine(known->Folder));
  return known->Folder;
}
void DataManager::RemoveDeleteFolderData(int level) {
  List<LevelFolder>& folders = gameData.levelAndFolders;
  if (folders.IsEmpty()) return Warning("The levelAndFolders list is empty or not initialized.");
  const int place = folders.IndexOf(FolderOf(gameData, level));
  // A level without a record changes nothing and is not saved.
  if (place < 0) return Warning("Level " + ToText(level) + " not found in the list.");
  folders.RemoveAt(place);
  Info("Level folder removed: " + ToText(level));
  SaveGameData();
}

void DataManager::DeleteFiles(int level) {
  const std::string folder = RetrieveDeleteFolderData(level);
  Info(engine::Files::Folder() + "/" + cacheFolder + " " + FirstLine(folder) + " " + ToText(level));
  // The record goes only after the folder has been deleted. If that fails, it stays, and a later
  // call can still find the folder.
  if (platform::ContentCatalogue::DeleteFolder(folder)) RemoveDeleteFolderData(level);
}
void DataManager::DeleteCommonBundle() {
  // The common bundle has no record in levelAndFolders, so the catalogue is asked for its folder
  // by key.
  platform::ContentCatalogue::DeleteFolder(platform::ContentCatalogue::FolderOf(AddressableBundleName::commonKey));
}

std::string DataManager::RecentAddedFiles(std::string parentDirectory) {
  const std::vector<std::string> folders = engine::Files::FoldersIn(parentDirectory);
  // Takes the last folder but one in the order that FoldersIn gives: of a, b and c it returns b.
  // With fewer than two folders the result is empty.
  return folders.size() < 2 ? "" : folders[folders.size() - 2];
}

}  // namespace ZARN_QOX
