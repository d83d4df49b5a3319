#include "state/BaseDataManager.h"

#include "engine/Class.h"
#include "state/BaseQMCommonClass.h"

COMPONENT(ZARN_QOX::BaseDataManager)

namespace ZARN_QOX {

using Common = QM_Common::BaseQMCommonClass;

platform::Setting BaseDataManager::encryptionKey("saveKey", 16);
platform::Setting BaseDataManager::iv("saveStart", 16);

int PriceOf(DeductGoldCoinCountID action) {
  using enum DeductGoldCoinCountID;
  switch (action) {
    case LEVEL_HINT:
      return Common::LEVEL_HINT_GOLD_COIN_COUNT;
    case PUZZLE_HINT:
      return Common::LEVEL_PUZZLE_HINT_GOLD_COIN_COUNT;
    case HIDDEN_GAME_HINT:
      return Common::LEVEL_HIDDEN_GAME_HINT_GOLD_COIN_COUNT;
    case MINI_GAME_HINT:
      return Common::LEVEL_MINI_GAME_HINT_GOLD_COIN_COUNT;
    case PUZZLE_OUT_OF_MOVES_USE_COINS:
      return Common::LEVEL_PUZZLE_OUT_OF_MOVES_USE_GOLD_COIN_COUNT;
    case MINI_GAME_OUT_OF_MOVES_USE_COINS:
      return Common::LEVEL_MINI_GAME_OUT_OF_MOVES_USE_GOLD_COIN_COUNT;
    case LEVEL_VIDEO:
      return Common::LEVEL_VIDEO_GOLD_COIN_COUNT;
    case PUZZLE_VIDEO:
      return Common::LEVEL_PUZZLE_VIDEO_GOLD_COIN_COUNT;
    case PUZZLE_SKIP:
      return Common::LEVEL_PUZZLE_SKIP_GOLD_COIN_COUNT;
    case MINI_GAME_SKIP:
      return Common::LEVEL_MINI_GAME_SKIP_GOLD_COIN_COUNT;
    case SOLVING_SKIP:
      return Common::LEVEL_SOLVING_SKIP_GOLD_COIN_COUNT;
    case HIDDEN_GAME_SKIP:
      return Common::LEVEL_HIDDEN_GAME_SKIP_GOLD_COIN_COUNT;
    default:
      return 0;
  }
}
int PriceOf(DeductHintCountID action) {
  using enum DeductHintCountID;
  switch (action) {
    case SHOW_HINT:
      return Common::LEVEL_HINT_COUNT;
    case SHOW_PUZZLE_HINT:
      return Common::LEVEL_PUZZLE_HINT_COUNT;
    case SHOW_SOLVING_HINT:
      return Common::LEVEL_SOLVING_HINT_COUNT;
    case SHOW_HIDDEN_GAME_HINT:
      return Common::LEVEL_HIDDEN_GAME_HINT_COUNT;
    case SHOW_MINI_GAME_HINT:
      return Common::LEVEL_MINI_GAME_HINT_COUNT;
    case SHOW_PUZZLE_OUT_OF_MOVES_USE_HINT:
      return Common::LEVEL_PUZZLE_OUT_OF_MOVES_USE_HINT_COUNT;
    case SHOW_MINI_GAME_OUT_OF_MOVES_USE_HINT:
      return Common::LEVEL_MINI_GAME_OUT_OF_MOVES_USE_HINT_COUNT;
    default:
      return 0;
  }
}
int PriceOf(DeductSkipCountID action) {
  using enum DeductSkipCountID;
  switch (action) {
    case SHOW_SKIP:
      return Common::LEVEL_SKIP_COUNT;
    case SHOW_PUZZLE_SKIP:
      return Common::LEVEL_PUZZLE_SKIP_COUNT;
    case SHOW_MINI_GAME_SKIP:
      return Common::LEVEL_MINI_GAME_SKIP_COUNT;
    case SHOW_SOLVING_SKIP:
      return Common::LEVEL_SOLVING_SKIP_COUNT;
    case SHOW_HIDDEN_GAME_SKIP:
      return Common::LEVEL_HIDDEN_GAME_SKIP_COUNT;
    default:
      return 0;
  }
}
int PriceOf(DeductVideoCountID action) {
  using enum DeductVideoCountID;
  switch (action) {
    case SHOW_VIDEO:
      return Common::LEVEL_VIDEO_COUNT;
    case SHOW_PUZZLE_VIDEO:
      return Common::LEVEL_PUZZLE_VIDEO_COUNT;
    default:
      return 0;
  }
}

}  // namespace ZARN_QOX
