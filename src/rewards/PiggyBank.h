#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/Names.h"
#include "pages/PageEvents.h"

namespace ZARN_QOX {

// Six gifts of help for all the stars that the player has earned, each once.
class PiggyBank : public engine::Component {
 public:
  struct StarFill {
    Ref<engine::Picture> StarFillImage;  // a bar that fills from the gift before
    Ref<engine::Text> StarText;          // "12 / 30"
    Ref<Object> Star;                    // there are enough
    int MaxCount = 0;
    FIELDS(StarFillImage, StarText, Star, MaxCount)
    REQUIRED()
  };
  struct RewardCollect {
    int id = 0;                    // 1 to 6
    Ref<engine::Group> FreePanel;  // pale until there are enough stars
    Ref<engine::Button> FreeCollectButton;
    FIELDS(id, FreePanel, FreeCollectButton)
    OPTIONAL(FreePanel)
  };
  List<StarFill> starFills;
  List<RewardCollect> rewardCollects;
  Ref<Object> PiggyBankPanel;
  Ref<engine::Button> CloseButton, HintCountButton, SkipCountButton, VideoCountButton, KeyCountButton;
  Ref<engine::Text> TotalStarText, HintCountText, SkipCountText, VideoCountText, KeyCountText;
  Ref<StorePage> StorePageScript;

  void OpenPiggyBank();
  void ClosePiggyBank();
  void CollectFreeReward(int id);
  void OpenStorePage(int storePageID);
  void UpdateUI();

  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override { shown.Leave(); }
  void Check(engine::Report& report) const;

  FIELDS(starFills, rewardCollects, PiggyBankPanel, CloseButton, HintCountButton, SkipCountButton, VideoCountButton,
         KeyCountButton, TotalStarText, HintCountText, SkipCountText, VideoCountText, KeyCountText, StorePageScript)
  REQUIRED(starFills, rewardCollects, PiggyBankPanel)
  OPERATIONS(OpenPiggyBank, ClosePiggyBank, CollectFreeReward, OpenStorePage)

 private:
  PageEvents shown;
};

}  // namespace ZARN_QOX
