/*
 * Stops the game behind a recommendation panel and decides which game a panel or gift shows next.
 * A choice takes two calls: one shows the picture of the entry a cursor points to, the other
 * publishes that entry's link and name in UtilityData and moves the cursor's list on. They agree
 * only in that order, because the picture call brings the panels' index into range, and the gifts'
 * index is stored by the second call. The cursors live in gameData, which is saved with each
 * picture request. RedirectLink later opens whatever link was published last.
 */
#include "state/DataManager.h"

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "engine/Sound.h"
#include "engine/Time.h"
#include "engine/Widgets.h"
#include "platform/Device.h"
#include "platform/PictureBundle.h"
#include "state/LocalizeText.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

// Two panels that recommend other games, one for the pause and one for the completed level. While one is shown, the
// game and its sounds stand still; closing goes on with both, panel or not.
namespace ZARN_QOX {

namespace Files = engine::Files;
namespace UtilityData = UTF::UtilityData;
using engine::Log::Info;

namespace {

// Sets fixed values instead of restoring earlier ones, so closing twice in a row, as
// LoadingPage::SceneLoaded does with both panels, ends in the same state.
void Close(Object* panel) {
  engine::Time::SetScale(1);
  if (panel) panel->Activate(false);
  engine::Sounds::SetPaused(false);
}

}  // namespace

void DataManager::CloseGamePause() { Close(canvasObj.Get()); }
void DataManager::CloseGamePauseCongratulations() { Close(canvasObjCongartulation.Get()); }

// Link and name are the pair that UpdatePromotionGeneral stored last, so they fit the picture on
// the panel only until it runs again.
void DataManager::RedirectLink() {
  platform::Device::OpenAddress(UtilityData::currentFullPromotionLink);
  UTF::UtilityClass::FullPromotionName(UtilityData::currentGameName);
  CloseGamePause();
}
void DataManager::RedirectLinkCongratulations() {
  platform::Device::OpenAddress(UtilityData::currentFullPromotionLinkCongratualtionPage);
  CloseGamePauseCongratulations();
}

void DataManager::CallIfGamePaused() {
  if (IsSceneLoadedAdditively(UtilityData::popSceneName)) engine::Scenes::Unload(UtilityData::popSceneName);
  // One answer drives both panels, so showing one hides the other.
  const bool isLevelOver = IsSceneLoadedAdditively(UtilityData::congratulationPage);
  canvasObjCongartulation->Activate(isLevelOver);
  canvasObj->Activate(!isLevelOver);
  engine::Time::SetScale(0);
  engine::Sounds::SetPaused(true);
  if (isLevelOver) return;
  // Only the pause panel gets this far; in portrait its parent is scaled to twice the size of
  // landscape.
  const bool lies = platform::Device::IsLandscape();
  Info(lies ? "Landscape Mode" : "Portrait Mode");
  const float scale = lies ? 1 : 2;
  ParentCanvasObj->SetLocalScale({scale, scale, scale});
}

// The same switch that the panels use: the last call wins, so closing a panel also ends a
// MusicOff.
void DataManager::MusicOn() { engine::Sounds::SetPaused(false); }
void DataManager::MusicOff() { engine::Sounds::SetPaused(true); }
void DataManager::OpenScene() { EscapeGame(); }
void DataManager::SetVolumeUsingAudioMixer(std::string audioMixer, float setValue, std::string group) {
  UTF::UtilityClass::SetVolumeUsingAudioMixer(audioMixer, setValue, group);
}

// Pictures of the games, all in one bundle that is fetched once

namespace {

platform::PictureBundle pictures;  // whoever asks while it is being fetched gets no answer

// The texts are taken by value because the caller has gone on by the time the bundle arrives.
engine::Task<> ShowPicture(std::string path, std::string name, Ref<engine::Picture> image,
                           std::function<void(bool)> onComplete) {
  using Trouble = platform::PictureBundle::Trouble;
  const auto [picture, trouble] = co_await pictures.Load(name, path, {UtilityData::bundleURL, UtilityData::bundleURL1});
  if (trouble == Trouble::NoBundle) Info("AssetBundle not found! Something went wrong.");
  if (trouble == Trouble::DamagedBundle) Info("Failed to load AssetBundle!");
  if (trouble == Trouble::NoPicture) Info("Failed to load sprite from AssetBundle!");
  // The image may have vanished during the wait. A picture that was found still counts as success
  // then, and onComplete gets true.
  if (trouble == Trouble::None && image) image->Show(picture);
  onComplete(trouble == Trouble::None);
}

void Show(const std::string& name, Ref<engine::Picture> image, engine::Entity* owner,
          std::function<void(bool)> onComplete) {
  DataManager& manager = *DataManager::Instance;
  // Saved before the early return below, so a corrected index is kept even when no picture is
  // requested.
  manager.SaveGameData();
  if (pictures.IsFetching()) return;
  ShowPicture(manager.localSpriteBundlePath, name, std::move(image),
              [isOwned = owner != nullptr, page = Ref(owner), onComplete = std::move(onComplete)](bool isShown) {
                if (onComplete && (!isOwned || page)) onComplete(isShown);
              });
}

// Which game comes next: three cursors go through the same four lists, and none of them shows this game itself.

constexpr const char* listNames[] = {"LatestGame", "NewReleaseGame", "RecommendedGame", "TrendingGame"};

using Type = FullPromotionType;

// A save may say anything.
Type Known(int list) { return list >= 0 && list < 4 ? static_cast<Type>(list) : Type::LatestGame; }
// Writes the repaired value back: a saved 7 becomes LatestGame in the cursor itself. The reference
// lets a caller replace the list as well.
Type& ListOf(GamePromotion& cursor) { return cursor.currentType = Known(static_cast<int>(cursor.currentType)); }

int CountOf(Type list) { return UTF::UtilityClass::FullPromotionData(static_cast<int>(list)); }
// List 1 with index 3 gives "NewReleaseGame3.png", so the names in the bundle have to follow the
// order of listNames.
std::string PictureOf(Type list, int index) {
  return listNames[static_cast<int>(list)] + engine::ToText(index) + ".png";
}
// List and index must both match, so at most one place in all four lists is passed over.
bool IsThisGame(Type list, int index) {
  return list == UtilityData::currentFullPromotionType && index == UtilityData::GameIDPromotionGift;
}

const List<std::string>& Links(const DataManager& manager, Type list) {
  // The order must be that of FullPromotionType's values, as in listNames, Names and the two
  // tables of next lists; a list added in one place only would pair a picture with another game's
  // link.
  const List<std::string>* const all[] = {&manager.latestGame, &manager.newReleaseGame, &manager.recommendedGame,
                                          &manager.trendingGame};
  return *all[static_cast<int>(list)];
}
const List<std::string>& Names(const DataManager& manager, Type list) {
  const List<std::string>* const all[] = {&manager.latestGameName, &manager.newReleaseGameName,
                                          &manager.recommendedGameName, &manager.trendingGameName};
  return *all[static_cast<int>(list)];
}

// Each list has its own index within a cursor, so a list goes on where it was left when its turn
// comes round again.
int& IndexIn(GamePromotion& cursor, Type list) {
  switch (list) {
    case Type::NewReleaseGame:
      return cursor.currentIndexNewReleaseGame;
    case Type::RecommendedGame:
      return cursor.currentIndexRecommendedGame;
    case Type::TrendingGame:
      return cursor.currentIndexTrendingGame;
    default:
      return cursor.currentIndexLatestGame;
  }
}

// Keeps a usable index and moves only when it must. With five games and this one at 4, index 4
// becomes 5, which is past the end, and so 0. Asking again with the result gives the same result.
// The list must hold at least one other game.
int ThisOrNext(Type list, int index) {
  if (IsThisGame(list, index)) ++index;
  if (index >= 0 && index < CountOf(list)) return index;
  return IsThisGame(list, 0) ? 1 : 0;
}
// Goes back by at least one on each call. With five games, 0 becomes -1 and wraps to 4, or to 3 if
// this game is at 4; with this game at 2, index 3 becomes 1. An index beyond the end also lands on
// the last game. Here too the list needs another game.
int Before(Type list, int index) {
  if (IsThisGame(list, --index)) --index;
  if (index >= 0 && index < CountOf(list)) return index;
  const int last = CountOf(list) - 1;
  return IsThisGame(list, last) ? last - 1 : last;
}

}  // namespace

void DataManager::UpdateDownloadedFullPromotionImage(Ref<engine::Picture> image, engine::Entity* owner,
                                                     std::function<void(bool)> onComplete) {
  GamePromotion& cursor = gameData.gamePromotion;
  const Type list = ListOf(cursor);
  int& index = IndexIn(cursor, list);
  // Stored through the reference, so that UpdatePromotionGeneral finds the link of the very game
  // whose picture is requested here.
  index = ThisOrNext(list, index);
  Show(PictureOf(list, index), std::move(image), owner, std::move(onComplete));
}

void DataManager::UpdatePromotionGeneral() {
  const auto caption = [this](Type list) {
    Ref(gameTypeText->Owner().Get<LocalizeText>())->LocalizationKey(locaticationGameText[static_cast<int>(list)]);
  };
  // Without the bundle the cursor stays where it is, and the caption names the list that was
  // published last.
  if (!Files::Exists(localSpriteBundlePath)) return caption(UtilityData::defaultFullPromotionType);
  GamePromotion& cursor = gameData.gamePromotion;
  const Type list = ListOf(cursor);
  int& index = IndexIn(cursor, list);
  // Used without a range check: UpdateDownloadedFullPromotionImage must have run for this turn.
  UtilityData::currentFullPromotionLink = Links(*this, list)[index];
  UtilityData::currentGameName = Names(*this, list)[index];
  UtilityData::defaultFullPromotionType = list;
  caption(list);
  // May now be one past the end or point to this game; ThisOrNext puts that right at the next
  // picture.
  ++index;
  // The lists take turns, 0, 1, 2, 3 and 0 again, so each index moves on once a round.
  constexpr Type next[] = {Type::NewReleaseGame, Type::RecommendedGame, Type::TrendingGame, Type::LatestGame};
  cursor.currentType = next[static_cast<int>(list)];
}

// For the daily gifts, which go through the lists backwards

void DataManager::UpdateDownloadedFullPromotionImageWithoutNewRelease(Ref<engine::Picture> image, engine::Entity* owner,
                                                                      std::function<void(bool)> onComplete) {
  GamePromotion& cursor = gameData.gamePromotionWithOutNewReleaseGift;
  // A reference, so that the change of list in the next line is kept in the cursor.
  Type& list = ListOf(cursor);
  if (list == Type::NewReleaseGame) list = Type::RecommendedGame;
  // Not stored: UpdateWithOutNewRelease takes the same step and keeps it. From index 3 the picture
  // is that of 2, and the link is then that of 2 as well.
  const int index = Before(list, IndexIn(cursor, list));
  Show(PictureOf(list, index), std::move(image), owner, std::move(onComplete));
}

// The list comes from the argument, not from the cursor, so the caller has to pass the list whose
// picture was shown.
void DataManager::UpdateWithOutNewRelease(int currentType) {
  if (!Files::Exists(localSpriteBundlePath)) return;
  const Type list = Known(currentType);
  GamePromotion& cursor = gameData.gamePromotionWithOutNewReleaseGift;
  int& index = IndexIn(cursor, list);
  index = Before(list, index);
  UtilityData::CurrentWithoutNewReleaseLinkGift = Links(*this, list)[index];
  UtilityData::CurrentWithoutNewReleaseGameNameGift = Names(*this, list)[index];
  // Latest, recommended, trending and round again. No entry leads to the new releases, and a
  // cursor that stands there goes to the latest games.
  constexpr Type next[] = {Type::RecommendedGame, Type::LatestGame, Type::TrendingGame, Type::LatestGame};
  cursor.currentType = next[static_cast<int>(list)];
}

void DataManager::UpdateDownloadedFullPromotionImageOnlyNewRelease(Ref<engine::Picture> image, engine::Entity* owner,
                                                                   std::function<void(bool)> onComplete) {
  // This cursor is a bare index. As above, the step is only looked at here and stored by
  // UpdateNewRelease.
  const int index = Before(Type::NewReleaseGame, gameData.currentNewReleaseIndexGift);
  Show(PictureOf(Type::NewReleaseGame, index), std::move(image), owner, std::move(onComplete));
}

void DataManager::UpdateNewRelease(int currentType) {
  if (!Files::Exists(localSpriteBundlePath)) return;
  // The picture came from the NewReleaseGame list, so link and picture belong together only if
  // currentType is the value of that list.
  const Type list = Known(currentType);
  int& index = gameData.currentNewReleaseIndexGift;
  index = Before(list, index);
  UtilityData::CurrentNewReleaseLinkGift = Links(*this, list)[index];
  UtilityData::CurrentNewReleaseGameName = Names(*this, list)[index];
}

}  // namespace ZARN_QOX
