#pragma once
#include <functional>

#include "engine/Component.h"
#include "engine/Names.h"
#include "state/GameData.h"

namespace ZARN_QOX {

// Recommends other games: puts the picture of the next one into a page's picture. Its link and name then stand in
// UtilityData.
//
// A request names its cursor in the player's record, which may be replaced while it waits. Its answer ends with the
// owner.
class AllPromotionManager : public engine::Component {
 public:
  static inline Ref<AllPromotionManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;
  using Cursor = GamePromotion GameData::*;
  using Answer = std::function<void(bool)>;

  Event<std::string> UpdateSprite;  // a picture was shown

  // While the pictures are being fetched for another request, a new one gets no answer.
  void LoadGame(Ref<engine::Picture> image, Cursor cursor, engine::Entity* owner, Answer onComplete);
  void LoadGameWithoutNewRelease(Ref<engine::Picture> image, Cursor cursor, engine::Entity* owner, Answer onComplete);
  void LoadGameNewRelease(Ref<engine::Picture> image, Cursor cursor, engine::Entity* owner, Answer onComplete);
  // Shows the next game, which stays the next one.
  void UpdateDownloadedFullPromotionImage(Ref<engine::Picture> image, Cursor cursor, engine::Entity* owner,
                                          Answer onComplete);
  void UpdateNewRelease();
  void UpdateWithoutNewRelease();
  void OpenNewPromotion();
  void LoadGameLists(engine::Entity* owner, Answer onComplete);
  engine::Routine DownloadPromoOnly(std::string primaryUrl, std::string fallbackUrl, Answer onComplete);
  int FullPromotionData(FullPromotionType type);  // how many games its list has

  void OnFirstFrame() override { Start(Begin()); }

  OPERATIONS(UpdateNewRelease, UpdateWithoutNewRelease, OpenNewPromotion)

 private:
  struct Page;
  struct Slot;
  engine::Routine Begin();
  engine::Routine LoadLists(Page page);
  engine::Routine Show(Slot slot, Page page, Cursor cursor);
};

}  // namespace ZARN_QOX
