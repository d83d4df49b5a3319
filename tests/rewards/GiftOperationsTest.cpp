/*
 * Calls gift operations by name, the way a button in a scene would, and checks what they add to
 * the record. The fixture inherits the player, the count of refreshes and Reload from PlayerState.
 * No page has to be opened: the components are added to bare objects and called directly.
 */
#include "engine/Class.h"
#include "rewards/DailyGiftPage.h"
#include "rewards/FreeSpinWheel.h"
#include "rewards/MysterBoxManager.h"
#include "tests/state/PlayerState.h"

namespace {

class GiftOperations : public PlayerState {
 protected:
  // Looks the name up at run time, so a renamed operation shows up here as a failure and not when
  // compiling. The function returns void because ASSERT_TRUE needs that, and a failed lookup
  // leaves only this function while the caller goes on.
  static void Call(engine::Component& component, const char* name) {
    const engine::Operation* operation = engine::FindOperation(component, name);
    ASSERT_TRUE(operation) << name;
    operation->call(component, {});
  }
};

}  // namespace

// Scenes may bind any of them to a button of their own.
TEST_F(GiftOperations, GiveWhatTheirNamesSay) {
  auto& boxes = Object::Make("boxes").Add<ZARN_QOX::MysterBoxManager>();
  auto& page = Object::Make("page").Add<ZARN_QOX::DailyGiftPage>();
  const struct {
    engine::Component& component;
    const char* name;
    int coins, keys;
  } operations[] = {
      {boxes, "Get10Coins", 10, 0},      {boxes, "Get15Coins", 15, 0},        {boxes, "Get20Coins", 20, 0},
      {boxes, "Get30Coins", 30, 0},      {boxes, "Get35Coins", 35, 0},        {boxes, "Get60Coins", 60, 0},
      {boxes, "Get75Coins", 75, 0},      {boxes, "Get125Coins", 125, 0},      {boxes, "Get140Coins", 140, 0},
      {boxes, "Get175Coins", 175, 0},    {boxes, "Get200Coins", 200, 0},      {boxes, "Get12Keys", 0, 12},
      {boxes, "Get25Keys", 0, 25},       {boxes, "Get40Keys", 0, 40},         {boxes, "Get5Coins1Keys", 5, 1},
      {boxes, "Get50Coins5Keys", 50, 5}, {boxes, "Get10Coins25Keys", 10, 25}, {boxes, "Get150Coins10Keys", 150, 10},
      {page, "Key5Claim", 0, 5},         {page, "Key10Claim", 0, 10}};
  for (const auto& [component, name, coins, keys] : operations) {
    // Each row starts from an empty purse and no refreshes, so it has to earn both by itself.
    // Comparing coins and keys in every row also catches a gift of the wrong kind.
    player.GoldCoinCount = player.KeyCount = 0;
    refreshes = 0;
    Call(component, name);
    Reload();
    EXPECT_EQ(player.GoldCoinCount, coins) << name;
    EXPECT_EQ(player.KeyCount, keys) << name;
    EXPECT_GT(refreshes, 0) << name;
  }
}

TEST_F(GiftOperations, PaySilverKeysForAFreeSpin) {
  Object& page = Object::Make("page");
  // The page is switched off before the wheel is added, so the operations have to work on an
  // inactive object.
  page.Activate(false);
  auto& wheel = page.Add<ZARN_QOX::FreeSpinWheel>();
  // The number in the name is not the amount: OnSlot3Keys takes the silver keys from 1 to 17. Each
  // call also uses up one spin, from 3 to 2. The lookup needs the exact spelling, including the
  // small o of onSlot5Keys.
  for (const auto& [name, keys] : {std::pair{"OnSlot3Keys", 16}, {"onSlot5Keys", 40}, {"OnSlot7Keys", 8}}) {
    player.SilverKeyCount = 1;
    player.FreeSpinCount = 3;
    Call(wheel, name);
    Reload();
    EXPECT_EQ(player.SilverKeyCount, 1 + keys) << name;
    EXPECT_EQ(player.FreeSpinCount, 2) << name;
  }
}
