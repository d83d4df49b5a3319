/*
 * Shows progress in the mini-games and lets the player store them on the device or remove them.
 * Whether a game is stored is read from the files each time, not remembered, and that answer
 * decides which buttons show and what a press does. A press on a card goes to
 * SetOfflineCurrentGame, which sets currentGame and either asks in a panel or goes straight to
 * DownloadOrDeleteBtn.
 */
#include "menu/MainMenuUpdated.h"

#include <cmath>

#include "engine/Button.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Toggle.h"
#include "engine/Web.h"
#include "minigames/hub/EarnedCoinsDownloadProgressUpdater.h"
#include "platform/ContentCatalogue.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"

using QM_Common::Bind;
using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

namespace {

namespace Files = engine::Files;
using Game = MainMenuUpdated::OfflineGameStatus;

// Where a mini-game lies when it is stored: a file of its own, or a folder of the content cache.
std::string PlaceOf(const Game& game) {
  return (game.isCustomGames ? std::string("CustomGames/")
                             : platform::ContentCatalogue::cacheFolder + std::string("/")) +
         game.bundleName;
}
// What is still on its way lies in the same folder, unfinished.
bool IsStored(const Game& game) {
  // The name becomes part of a path, so one that isn't a plain file name counts as not stored
  // before any path is built. A custom game is one file that must exist, while another game is a
  // folder that must hold something; an empty folder is not enough.
  if (!Files::IsPlainName(game.bundleName)) return false;
  return game.isCustomGames ? Files::Exists(PlaceOf(game)) : !Files::List(PlaceOf(game)).empty();
}

// In MB; the catalogue knows that of a bundle.
float SizeOf(const Game& game) {
  // A size given with the entry takes precedence over the catalogue.
  if (game.Size > 0) return game.Size;
  const long bytes =
      platform::ContentCatalogue::BytesOf(UTF::UtilityClass::GetTheAddressableKeyForMiniGame(game.gameIndex));
  // Rounded up to one decimal: 2,500,000 bytes are about 2.384 MB, which becomes 23.84, then 24,
  // then 2.4.
  return std::ceil(static_cast<float>(bytes) / (1 << 20) * 10) / 10;
}

void Delete(const Game& game) {
  const bool isGone =
      game.isCustomGames ? Files::Delete(PlaceOf(game)) : platform::ContentCatalogue::DeleteFolder(game.bundleName);
  // Listeners hear of it just when something was really removed, since otherwise the state of the
  // cards hasn't changed.
  if (isGone) DataManager::Instance->MiniGamesDownloadStatusChecker.Raise();
}

// A card offers what can be done: to store its game, or to remove it.
void ShowButtons(const Game& game) {
  SetShown(game.DeleteBtn, IsStored(game));
  SetShown(game.DownloadBtn, !IsStored(game));
}

}  // namespace

void MainMenuUpdated::SetLevelCompleted() {
  DataManager& data = *DataManager::Instance;
  Write(EyesBlastertext, data.GetLevelCompletedEyesBlasterGame());
  Write(Hexagontext, data.GetLevelCompletedHexaGame());
  Write(CarText, data.GetLevelCompletedCarGame());
  Write(ScrewText, data.GetLevelCompletedScrewGame());
  Write(FruitText, data.GetLevelCompletedFruitsGame());
  Write(DotText, data.GetLevelCompletedDotGame());
  Write(TileMatchText, data.GetLevelCompletedTileMatchGame());
  Write(BubbleShooterText, data.GetLevelCompletedBubbleShooterGame());
  Write(TapToBlastText, data.GetLevelCompletedTapToBlastGame());
  Write(BusTrafficText, data.GetLevelCompletedBusTrafficGame());
}

void MainMenuUpdated::StartOfflineMiniGamewStatus() {
  for (const OfflineGameStatus& game : offlineGameStatuses) {
    // Without a cache folder no bundle can be stored, so the mark of such a game is left alone.
    // Custom games lie elsewhere and are still looked at.
    if (!game.isCustomGames && !Files::Exists(platform::ContentCatalogue::cacheFolder)) continue;
    // Entries can share a gameIndex, and the mark belongs to the first of them. The search can't
    // come back empty, because the entry itself is in the list.
    const auto first = offlineGameStatuses.Find([&](const auto& other) { return other.gameIndex == game.gameIndex; });
    SetShown(first->offlineObj, IsStored(game));
    if (game.isCustomGames && IsStored(game)) engine::Log::Info("file found");
  }
  for (const OfflineGameStatus& game : offlineGameStatuses) ShowButtons(game);
}

void MainMenuUpdated::AddListerMiniGmaeStatus() {
  SetShown(offlinePanel, false);
  for (int i = 0; i < offlineGameStatuses.Count(); ++i) {
    // The handlers hold a share of the entry, so it stays alive for as long as they may be called.
    const Shared<OfflineGameStatus> game = offlineGameStatuses.Share(i);
    Bind(this, game->DownloadBtn, [this, game] { SetOfflineCurrentGame(game, false); });
    Bind(this, game->DeleteBtn, [this, game] { SetOfflineCurrentGame(game, true); });
    ShowButtons(*game);
    if (game->downloadUpdater) game->downloadUpdater->gameIndex = game->gameIndex;
  }
  Bind(this, CommonDownloadBtn, &MainMenuUpdated::DownloadOrDeleteBtn);
  Bind(this, CommonDeleteBtn, &MainMenuUpdated::DownloadOrDeleteBtn);
  if (miniGameToggle) miniGameToggle->change.Add(this, &MainMenuUpdated::MiniGameToggle);
}

void MainMenuUpdated::SetOfflineCurrentGame(Shared<OfflineGameStatus> offlineGame, bool isDeleteBtn) {
  // Removing a game works offline; just a download needs the network.
  if (!isDeleteBtn && !engine::Web::IsReachable()) return DataManager::Instance->NoInternetPopUp.Raise();
  // Set before anything else, because DownloadOrDeleteBtn reads currentGame and may be called on
  // the next line, when the player has turned the panel off.
  currentGame = offlineGame;
  if (DataManager::Instance->gameData.DontShowMiniGame) return DownloadOrDeleteBtn();
  const bool isStored = IsStored(*currentGame);
  SetShown(offlinePanel, true);
  Write(SizeText, engine::ToText(SizeOf(*currentGame)));
  SetShown(CommonDownloadBtn, !isStored);
  SetShown(CommonDeleteBtn, isStored);
  Write(DownloadText, LocalizationManager::Localize(isStored ? "QM_C_B429" : "QM_C_B428"));
}

// What is stored is removed, and the other way round, whichever button was pressed.
void MainMenuUpdated::DownloadOrDeleteBtn() {
  SetShown(offlinePanel, false);
  if (IsStored(*currentGame)) return Delete(*currentGame);
  // A custom game is fetched by its file name and index, while the others are found by index
  // alone.
  if (currentGame->isCustomGames)
    DataManager::Instance->DownloadCustomGamesAssetBundle(currentGame->bundleName, currentGame->gameIndex);
  else
    DataManager::Instance->DownloadSpecificLevel(currentGame->gameIndex);
}

void MainMenuUpdated::MiniGameToggle(bool isOn) {
  DataManager::Instance->gameData.DontShowMiniGame = isOn;
  DataManager::Instance->SaveGameData();
}

}  // namespace ZARN_QOX
