/*
 * Asks AllPromotionManager for other games to show in the page's pictures and notes the outcome in
 * fields. ShowNext makes one request; ShowGifts makes two in a row, the second from the callback
 * of the first. Both end in Note, which counts one answer per click.
 */
#include "tests/services/RecommendingPage.h"

#include "engine/Class.h"
#include "engine/Picture.h"
#include "services/AllPromotionManager.h"
#include "state/UtilityData.h"

COMPONENT(RecommendingPage)

using ZARN_QOX::AllPromotionManager;
using ZARN_QOX::GameData;
namespace UtilityData = UTF::UtilityData;

// The links and the name are copied on failure too, so they may then still be those of an earlier
// game.
void RecommendingPage::Note(bool isGood) {
  ++(isGood ? shown : failed);
  link = UtilityData::currentNewAdvancedFullPromotionLink;
  otherLink = UtilityData::CurrentNewAdvancedWithoutNewReleaseLinkGift;
  newLink = UtilityData::CurrentNewAdvancedNewReleaseLinkGift;
  name = UtilityData::currentNewAdvancedGameName;
}

void RecommendingPage::ShowNext() {
  AllPromotionManager::Instance->LoadGame(main, &GameData::newAdvancedGamePromotion, this,
                                          [this](bool isGood) { Note(isGood); });
}
void RecommendingPage::ShowGifts() {
  AllPromotionManager& games = *AllPromotionManager::Instance;
  games.LoadGameWithoutNewRelease(others, &GameData::newAdvancedGamePromotionDailyGift, this, [this](bool isGood) {
    // A failure here ends the chain: failed goes up by 1 and the newest game isn't asked for.
    if (!isGood) return Note(false);
    AllPromotionManager& games = *AllPromotionManager::Instance;
    games.UpdateWithoutNewRelease();
    games.LoadGameNewRelease(newest, &GameData::newAdvancedGamePromotionOnlyNewReleaseDailyGift, this,
                             [this](bool isGood) {
                               if (isGood) AllPromotionManager::Instance->UpdateNewRelease();
                               Note(isGood);
                             });
  });
}
