/*
 * Shows two promoted games and opens their links. On enabling, both labels get a name at once,
 * then the pictures are fetched in a chain: the answer for the other game starts the request for
 * the newest. Which page it stands on changes only what is reported, not the link that opens.
 */
#include "rewards/GiftPromotion.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "platform/Device.h"
#include "services/AllPromotionManager.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::GiftPromotion)

using namespace UTF;

namespace ZARN_QOX {

namespace {

// The type's number is the index into the list of text keys, so the order of the enum and of that
// list must agree.
void Name(const Ref<engine::Text>& label, FullPromotionType type) {
  const std::string& key = DataManager::Instance->locaticationGameText[static_cast<int>(type)];
  QM_Common::Write(label, LocalizationManager::Localize(key));
}

}  // namespace

void GiftPromotion::OnFirstFrame() {
  QM_Common::Bind(this, OtherGameLink, &GiftPromotion::OpenLinkWithoutNewRelease);
  QM_Common::Bind(this, NewReleaseGameLink, &GiftPromotion::OpenLinkNewRelease);
}

// One after the other, since a second request gets no answer while pictures are fetched for the first.
void GiftPromotion::OnEnabled() {
  Name(NewGameOnly, FullPromotionType::NewReleaseGame);
  Name(OtherGamesText, UtilityData::CurrentNewAdvancedWithoutNewReleaseLinkGiftDefault);  // until another has come
  if (const Ref<AllPromotionManager> games = AllPromotionManager::Instance)
    games->LoadGameWithoutNewRelease(OtherGamesOnly, &GameData::newAdvancedGamePromotionDailyGift, this,
                                     [this](bool hasCome) { ShowOther(hasCome); });
}
void GiftPromotion::ShowOther(bool hasCome) {
  // The chain ends here: the label falls back to the newest game's name, and no second request is
  // made.
  if (!hasCome) return Name(OtherGamesText, FullPromotionType::NewReleaseGame);
  AllPromotionManager& games = *AllPromotionManager::Instance;
  games.UpdateWithoutNewRelease();
  // Named again after the update, since the current game may now be another than the one named in
  // OnEnabled.
  Name(OtherGamesText, UtilityData::CurrentNewAdvancedWithoutNewReleaseLinkGiftDefault);
  games.LoadGameNewRelease(NewReleaseOnly, &GameData::newAdvancedGamePromotionOnlyNewReleaseDailyGift, this,
                           [this](bool hasCome) { ShowNewest(hasCome); });
}
void GiftPromotion::ShowNewest(bool hasCome) {
  // Only a picture that has come moves on to the next game; the label is written either way.
  if (hasCome) AllPromotionManager::Instance->UpdateNewRelease();
  Name(NewGameOnly, FullPromotionType::NewReleaseGame);
}

void GiftPromotion::OpenLinkWithoutNewRelease() {
  platform::Device::OpenAddress(UtilityData::CurrentNewAdvancedWithoutNewReleaseLinkGift);
  if (!isCongratualtionPage) return UtilityClass::FullPromotionDailyRewardGiftOthers();
  UtilityClass::FullPromotionCongGiftOthers();
  engine::Log::Info("other cong");
}
void GiftPromotion::OpenLinkNewRelease() {
  platform::Device::OpenAddress(UtilityData::CurrentNewAdvancedNewReleaseLinkGift);
  isCongratualtionPage ? UtilityClass::FullPromotionCongGiftN() : UtilityClass::FullPromotionDailyRewardGiftN();
}

}  // namespace ZARN_QOX
