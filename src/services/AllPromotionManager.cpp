/*
 * Picks the next recommended game and puts its picture on a page. The requests for a picture
 * differ in the Slot that they hand to Show, which loads the lists, lets Choose settle the cursor
 * on a game, fetches the picture and then moves the cursor on. A cursor is a type and one index
 * for each type, kept in the player's saved record, so requests one after another go round the
 * lists. Soon after the first frame, a separate path compares promotion numbers and drops the
 * lists when there is a newer one.
 */
#include "services/AllPromotionManager.h"

#include <optional>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Picture.h"
#include "platform/Settings.h"
#include "services/PromotedGames.h"
#include "state/DataManager.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::AllPromotionManager)

namespace ZARN_QOX {

namespace UtilityData = UTF::UtilityData;
using engine::Log::Info;
using Type = FullPromotionType;

// What differs between the places where games are shown.
struct AllPromotionManager::Slot {
  // Null if the request only looks: then neither UtilityData nor the cursor's place changes after
  // the picture is shown.
  platform::Setting* link;
  Type* type;  // that was shown, for its caption
  bool hasNewReleases, hasOthers;
};

// Who asked. It may go while the answer is on its way.
struct AllPromotionManager::Page {
  Ref<engine::Picture> image;
  Ref<engine::Entity> owner;
  // Tells a request that never had an owner from one whose owner has gone, since the reference is
  // null in both cases.
  bool isOwned;
  Answer onComplete;

  bool HasGone() const { return isOwned && !owner; }
  void Tell(bool isGood) const {
    if (onComplete && !HasGone()) onComplete(isGood);
  }
};

namespace {

engine::Task<bool> BringLists() {
  const bool hasCome = co_await PromotedGames::LoadLists();
  if (hasCome)
    Info("🎉 Game list loaded and processed.");
  else
    engine::Log::Warning("💥 Failed to load game list.");
  co_return hasCome;
}

// A save may say anything.
Type Known(Type type) { return type >= Type::LatestGame && type <= Type::TrendingGame ? type : Type::TrendingGame; }
// Goes round the four types and needs a known one: a number past the last type would just be
// counted up further.
Type NextOf(Type type) { return type == Type::TrendingGame ? Type::LatestGame : Type(static_cast<int>(type) + 1); }

// The order of the array has to follow the numbers of the types, and the type must have gone
// through Known, or the access leaves the array.
int& IndexIn(GamePromotion& cursor, Type type) {
  int* const indexes[] = {&cursor.currentIndexLatestGame, &cursor.currentIndexNewReleaseGame,
                          &cursor.currentIndexRecommendedGame, &cursor.currentIndexTrendingGame};
  return *indexes[static_cast<int>(type)];
}

// The game that the cursor stands at from now on: never this one, unless its list has no other. An empty list gives way
// to the next one of the place.
std::optional<GameEntry> Choose(GamePromotion& cursor, bool hasNewReleases, bool hasOthers) {
  Type type = Known(cursor.currentType);
  // Four steps are enough to go round all types once. A place without other games doesn't move on,
  // so its empty list gives no game.
  for (int i = 0; i < 4 && hasOthers && PromotedGames::ListOf(type).IsEmpty(); ++i) {
    type = NextOf(type);
    if (type == Type::NewReleaseGame && !hasNewReleases) type = NextOf(type);
  }
  const List<GameEntry>& games = PromotedGames::ListOf(type);
  if (games.IsEmpty()) return std::nullopt;
  cursor.currentType = type;
  int& index = IndexIn(cursor, type);
  // Show counts the index up without looking at the length, so the wrap happens here: with 3
  // games, index 3 becomes 0. This also covers a list that has become shorter since the save.
  if (!games.IsIndex(index)) index = 0;
  if (const std::string name = games[index].Name + ".png"; name == UtilityData::newAdvancedPromotionGameName) {
    Info("same game : " + name);
    // With 3 games, a repeat at index 1 gives 2 and one at index 2 gives 0. With a single game it
    // stays at 0 and the same game comes again.
    index = games.IsIndex(index + 1) ? index + 1 : 0;
  }
  Info("Sprite : " + engine::Log::FirstLine(games[index].Name) + ".png");
  return games[index];
}

}  // namespace

engine::Routine AllPromotionManager::Begin() {
  co_await engine::Seconds(3);
  UpdateNewRelease();
  OpenNewPromotion();
}

void AllPromotionManager::OpenNewPromotion() {
  const std::string file = "promotion_data.xml";
  Start(DownloadPromoOnly(platform::Settings::Text("newPromotion") + file,
                          platform::Settings::Text("newPromotion2") + file, [this](bool isNew) {
                            // The old lists must go before the next line asks for them, so that
                            // the new promotion is read. Without news the lists are loaded all the
                            // same.
                            if (isNew) PromotedGames::Forget();
                            LoadGameLists(this, nullptr);
                            if (!isNew) Info("No new promotion available or failed to fetch XML.");
                          }));
}

// The addresses are taken by value because the routine goes on after its caller has returned.
engine::Routine AllPromotionManager::DownloadPromoOnly(std::string primaryUrl, std::string fallbackUrl,
                                                       Answer onComplete) {
  const List<int> numbers = co_await PromotedGames::LoadNumbers(primaryUrl, fallbackUrl);
  int& last = DataManager::Instance->gameData.newAdvancedGamePromotionID;
  // Takes the first number above the last one seen, not the highest: after 5, the list 4, 7, 9
  // gives 7, and 9 is found at the next look.
  const int newer = numbers.IndexWhere([last](int number) { return number > last; });
  const bool isNew = newer >= 0;
  if (isNew) last = numbers[newer];
  if (onComplete) onComplete(isNew);
  if (isNew) DataManager::Instance->SaveGameData();  // after what it stands for: a killed game looks again
}

void AllPromotionManager::LoadGameLists(engine::Entity* owner, Answer onComplete) {
  Start(LoadLists({nullptr, owner, owner != nullptr, std::move(onComplete)}));
}
// Tell checks the owner after the wait, so an owner that went meanwhile isn't called.
engine::Routine AllPromotionManager::LoadLists(Page page) { page.Tell(co_await BringLists()); }

int AllPromotionManager::FullPromotionData(Type type) { return PromotedGames::ListOf(Known(type)).Count(); }

void AllPromotionManager::LoadGame(Ref<engine::Picture> image, Cursor cursor, engine::Entity* owner,
                                   Answer onComplete) {
  Start(Show({&UtilityData::currentNewAdvancedFullPromotionLink, &UtilityData::defaultFullPromotionType, true, true},
             {std::move(image), owner, owner != nullptr, std::move(onComplete)}, cursor));
}
void AllPromotionManager::LoadGameWithoutNewRelease(Ref<engine::Picture> image, Cursor cursor, engine::Entity* owner,
                                                    Answer onComplete) {
  Start(Show({&UtilityData::CurrentNewAdvancedWithoutNewReleaseLinkGift,
              &UtilityData::CurrentNewAdvancedWithoutNewReleaseLinkGiftDefault, false, true},
             {std::move(image), owner, owner != nullptr, std::move(onComplete)}, cursor));
}
void AllPromotionManager::LoadGameNewRelease(Ref<engine::Picture> image, Cursor cursor, engine::Entity* owner,
                                             Answer onComplete) {
  Start(Show({&UtilityData::CurrentNewAdvancedNewReleaseLinkGift, nullptr, true, false},
             {std::move(image), owner, owner != nullptr, std::move(onComplete)}, cursor));
}
void AllPromotionManager::UpdateDownloadedFullPromotionImage(Ref<engine::Picture> image, Cursor cursor,
                                                             engine::Entity* owner, Answer onComplete) {
  Start(
      Show({nullptr, nullptr, true, true}, {std::move(image), owner, owner != nullptr, std::move(onComplete)}, cursor));
}

engine::Routine AllPromotionManager::Show(Slot slot, Page page, Cursor cursor) {
  const bool hasLists = co_await BringLists();
  std::optional<GameEntry> game;
  if (hasLists) game = Choose(DataManager::Instance->gameData.*cursor, slot.hasNewReleases, slot.hasOthers);
  if (!game) co_return page.Tell(false);
  // Read after Choose, which may have moved on from an empty list. The copy keeps the later count
  // on the list this game came from, even if another request moves the cursor during the wait.
  const Type type = (DataManager::Instance->gameData.*cursor).currentType;
  DataManager::Instance->SaveGameData();
  if (PromotedGames::IsFetchingPictures()) co_return;
  const std::string picture = co_await PromotedGames::LoadPicture(game->Name + ".png");
  if (page.HasGone()) co_return;  // the game is still the next one
  // The cursor hasn't moved on yet, so a picture that failed is tried again by the next request.
  if (picture.empty() || !page.image) co_return page.Tell(false);
  page.image->Show(picture);
  UpdateSprite.Raise(picture);
  if (slot.link) {
    *slot.link = game->Link;
    UtilityData::currentNewAdvancedGameName = game->Name;
    if (slot.type) *slot.type = type;
    GamePromotion& next = DataManager::Instance->gameData.*cursor;
    // Both parts move: after latest game 2, the latest list stands at 3 and the next request
    // starts with the new releases.
    ++IndexIn(next, type);
    next.currentType = NextOf(type);
  }
  page.Tell(true);
}

// The daily gifts have two places side by side, one for new releases and one for the other games.

void AllPromotionManager::UpdateNewRelease() {
  // Show leaves this cursor at the type after new releases, and its place can't move on from an
  // empty list by itself. So it is set back here.
  Type& type = DataManager::Instance->gameData.newAdvancedGamePromotionOnlyNewReleaseDailyGift.currentType;
  if (type == Type::NewReleaseGame) return;
  type = Type::NewReleaseGame;
  DataManager::Instance->SaveGameData();
}
void AllPromotionManager::UpdateWithoutNewRelease() {
  Type& type = DataManager::Instance->gameData.newAdvancedGamePromotionDailyGift.currentType;
  // Choose skips new releases only on its way from an empty list. A cursor that already stands
  // there has to be moved off here.
  if (type != Type::NewReleaseGame) return;
  type = Type::RecommendedGame;
  DataManager::Instance->SaveGameData();
}

}  // namespace ZARN_QOX
