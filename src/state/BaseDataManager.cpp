/*
 * Tells what one use of a help takes from the count that pays for it. The type of the action picks
 * the PriceOf overload, and with it a table whose numbers come from BaseQMCommonClass; all four
 * tables are searched by the same Find. Nothing is paid here: DataManager compares the price with
 * the balance and takes it.
 */
#include "state/BaseDataManager.h"

#include <algorithm>

#include "engine/Class.h"
#include "state/BaseQMCommonClass.h"

COMPONENT(ZARN_QOX::BaseDataManager)

namespace ZARN_QOX {

using Common = QM_Common::BaseQMCommonClass;

platform::Setting BaseDataManager::encryptionKey("saveKey", 16);
platform::Setting BaseDataManager::iv("saveStart", 16);

namespace {

// One row of a price table. The action's type is a parameter, so a table can't mix actions that
// are paid from different counts.
template <class Action>
struct Price {
  Action action;
  int count;
};
// Compares the rows' actions one after the other, so the order of rows is free and the first match
// counts. An action without a row costs 0, which a payer can't tell from a price of 0.
template <class Action, size_t N>
int Find(const Price<Action> (&prices)[N], Action action) {
  const auto* price = std::ranges::find(prices, action, &Price<Action>::action);
  return price == std::end(prices) ? 0 : price->count;
}

}  // namespace

int PriceOf(DeductGoldCoinCountID action) {
  using enum DeductGoldCoinCountID;
  // Prices in gold coins: LEVEL_HINT finds 5, PUZZLE_SKIP finds 10.
  constexpr Price<DeductGoldCoinCountID> prices[] = {
      {LEVEL_HINT, Common::LEVEL_HINT_GOLD_COIN_COUNT},
      {PUZZLE_HINT, Common::LEVEL_PUZZLE_HINT_GOLD_COIN_COUNT},
      {HIDDEN_GAME_HINT, Common::LEVEL_HIDDEN_GAME_HINT_GOLD_COIN_COUNT},
      {MINI_GAME_HINT, Common::LEVEL_MINI_GAME_HINT_GOLD_COIN_COUNT},
      {PUZZLE_OUT_OF_MOVES_USE_COINS, Common::LEVEL_PUZZLE_OUT_OF_MOVES_USE_GOLD_COIN_COUNT},
      {MINI_GAME_OUT_OF_MOVES_USE_COINS, Common::LEVEL_MINI_GAME_OUT_OF_MOVES_USE_GOLD_COIN_COUNT},
      {LEVEL_VIDEO, Common::LEVEL_VIDEO_GOLD_COIN_COUNT},
      {PUZZLE_VIDEO, Common::LEVEL_PUZZLE_VIDEO_GOLD_COIN_COUNT},
      {PUZZLE_SKIP, Common::LEVEL_PUZZLE_SKIP_GOLD_COIN_COUNT},
      {MINI_GAME_SKIP, Common::LEVEL_MINI_GAME_SKIP_GOLD_COIN_COUNT},
      {SOLVING_SKIP, Common::LEVEL_SOLVING_SKIP_GOLD_COIN_COUNT},
      {HIDDEN_GAME_SKIP, Common::LEVEL_HIDDEN_GAME_SKIP_GOLD_COIN_COUNT},
  };
  return Find(prices, action);
}
int PriceOf(DeductHintCountID action) {
  using enum DeductHintCountID;
  // Prices in hints: SHOW_HINT takes 1, SHOW_PUZZLE_HINT 2, and each of the two out-of-moves
  // actions 5. The easy and medium modes have no row and so cost 0.
  constexpr Price<DeductHintCountID> prices[] = {
      {SHOW_HINT, Common::LEVEL_HINT_COUNT},
      {SHOW_PUZZLE_HINT, Common::LEVEL_PUZZLE_HINT_COUNT},
      {SHOW_SOLVING_HINT, Common::LEVEL_SOLVING_HINT_COUNT},
      {SHOW_HIDDEN_GAME_HINT, Common::LEVEL_HIDDEN_GAME_HINT_COUNT},
      {SHOW_MINI_GAME_HINT, Common::LEVEL_MINI_GAME_HINT_COUNT},
      {SHOW_PUZZLE_OUT_OF_MOVES_USE_HINT, Common::LEVEL_PUZZLE_OUT_OF_MOVES_USE_HINT_COUNT},
      {SHOW_MINI_GAME_OUT_OF_MOVES_USE_HINT, Common::LEVEL_MINI_GAME_OUT_OF_MOVES_USE_HINT_COUNT},
  };
  return Find(prices, action);
}
int PriceOf(DeductSkipCountID action) {
  using enum DeductSkipCountID;
  // Prices in skips: 5 for a level or a puzzle, 2 for each of the others.
  constexpr Price<DeductSkipCountID> prices[] = {
      {SHOW_SKIP, Common::LEVEL_SKIP_COUNT},
      {SHOW_PUZZLE_SKIP, Common::LEVEL_PUZZLE_SKIP_COUNT},
      {SHOW_MINI_GAME_SKIP, Common::LEVEL_MINI_GAME_SKIP_COUNT},
      {SHOW_SOLVING_SKIP, Common::LEVEL_SOLVING_SKIP_COUNT},
      {SHOW_HIDDEN_GAME_SKIP, Common::LEVEL_HIDDEN_GAME_SKIP_COUNT},
  };
  return Find(prices, action);
}
int PriceOf(DeductVideoCountID action) {
  using enum DeductVideoCountID;
  // Prices in videos: the level's takes 15, a puzzle's only 1.
  constexpr Price<DeductVideoCountID> prices[] = {
      {SHOW_VIDEO, Common::LEVEL_VIDEO_COUNT},
      {SHOW_PUZZLE_VIDEO, Common::LEVEL_PUZZLE_VIDEO_COUNT},
  };
  return Find(prices, action);
}

}  // namespace ZARN_QOX
