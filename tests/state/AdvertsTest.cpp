/*
 * Checks the keys under which content is looked up, and the counting of level entries that decides
 * about promotions. The promotion tests set fields of the player, call the function and read the
 * fields back, after a reload where the stored state matters.
 */
#include "state/UtilityClass.h"
#include "state/UtilityData.h"
#include "tests/state/PlayerState.h"

using namespace UTF;
using namespace UTF::UtilityClass;

TEST(ContentKeys, NameWhatTheCatalogueHas) {
  EXPECT_EQ(GetQMAddressableKeyForLevel(905), "Assets/QM/Level 905/Scenes/QM_905.json");
  EXPECT_EQ(GetQMLevelTextKey(905), "Assets/QM/Level 905/Localization/QM 1 Level 905.csv");
  EXPECT_EQ(GetQMAddressableBundleName(905), "qm1level905_scenes_all.bundle");
  EXPECT_EQ(GetTheAddressableKeyForMiniGame(13),
            "Assets/QM/Earned Coins/Earned Coins P13/Scenes/QM_EarnedCoins_P13.json");
  EXPECT_NE(GetTheAddressableKeyForLevel(905), GetQMAddressableKeyForLevel(905));
}

namespace {
class Promotion : public PlayerState {};
}  // namespace

TEST_F(Promotion, CountsTheLevelsThatThePlayerEnters) {
  // The step picks the rule within the condition, and entries become after. Under "110" at step 0,
  // 3 becomes 4, but 6 stays; under "111" 6 still becomes 7, and 7 stays. At step 1 of "110" one
  // entry counts twice, so 3 becomes 5.
  const struct {
    const char* condition;
    int step, entries, after;
  } cases[] = {
      {"110", 0, 3, 4},                    // of at most 5
      {"110", 0, 6, 6}, {"110", 1, 3, 5},  // counts twice
      {"110", 1, 6, 6}, {"111", 0, 6, 7}, {"111", 0, 7, 7}, {"111", 1, 10, 11}, {"000", 1, 11, 11}, {"000", 0, 0, 0},
  };
  for (const bool hasPicture : {false, true}) {
    // Without a picture there is nothing to promote, and no count may move.
    manager.promoImg = hasPicture ? "promotion" : "";
    for (const auto& some : cases) {
      player.promotionCondition = some.condition;
      player.newPromotionIndex = some.step;
      player.promotionNormallyGoToLevel = some.entries;
      player.numOfTimeAppClose = 5;
      CheckPromotionForEnterLevels();
      EXPECT_EQ(player.promotionNormallyGoToLevel, hasPicture ? some.after : some.entries)
          << some.condition << ", step " << some.step << ", entries " << some.entries;
    }
  }
  player.newPromotionIndex = player.newPromotionScenarioCompleted = 3;
  FullPromotionReset();
  // Reading the record again shows that the reset was stored and not just made in memory.
  Reload();
  EXPECT_EQ(player.newPromotionIndex + player.newPromotionScenarioCompleted, 0);
}

TEST_F(Promotion, KnowsAllGamesOfItsLists) {
  const List<std::string>* lists[] = {&manager.latestGame, &manager.newReleaseGame, &manager.recommendedGame,
                                      &manager.trendingGame};
  // The type is the place in this order, and the answer is the length of that list; types outside
  // 0 to 3 answer 0.
  for (int type = 0; type < 4; ++type) EXPECT_EQ(FullPromotionData(type), lists[type]->Count());
  EXPECT_EQ(FullPromotionData(3), 28);
  EXPECT_EQ(FullPromotionData(-1) + FullPromotionData(4), 0);
}
