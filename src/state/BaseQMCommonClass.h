/*
 * Gathers the prices, rewards, resource names and helpers that levels use, all static, so no
 * object is needed. Each help can have two prices, one in its own count and one in gold coins;
 * PriceOf puts them into tables, and DataManager charges by those. Prices and names are fixed when
 * the program is built, while UseOnlyCoins and GiveRewardOnComplete are variables that the whole
 * program shares and can change as it runs.
 */
#pragma once
#include <string>

#include "engine/Vector.h"
#include "state/LevelData.h"

namespace QM_Common {

// Prices, names and small helpers that all levels share.
struct BaseQMCommonClass {
  static inline bool UseOnlyCoins = true;  // every help costs gold coins, instead of its own count

  static constexpr const char* MainContainerCSV = "";
  static constexpr const char* TextFontPath = "Fonts/NotoSans-Regular";
  static constexpr const char* NewTextFontPath = "Fonts/Merienda-New";
  // BaseAudioManager looks up the mixer by this path. BaseDataManager::AudioMixer starts with the
  // same text, so a moved mixer means changing both.
  static constexpr const char* AudioMixerPath = "Audio Mixer/Base Audio Mixer";
  static constexpr const char* EarnedCoinsPuzzleManagerPath = "Earned Coins/QM Earn Coin Manager";
  static constexpr const char* AudioMixerMusicGroupName = "Music";
  // LoadResourcesAudioMixer uses this name and not BaseAudioManager::SFXMixerGroup, which starts
  // with the same text.
  static constexpr const char* AudioMixerSFXGroupName = "SFX";
  static constexpr const char* QMMainMenuSceneName = "QM Main Menu";

  // How many hints, skips or videos one use takes.
  static constexpr int LEVEL_HINT_COUNT = 1;
  // With one hint left, a puzzle hint is refused: 1 < 2, so DeductHintCount returns false and
  // takes nothing.
  static constexpr int LEVEL_PUZZLE_HINT_COUNT = 2;
  static constexpr int LEVEL_SOLVING_HINT_COUNT = 1;
  static constexpr int LEVEL_HIDDEN_GAME_HINT_COUNT = 1;
  static constexpr int LEVEL_MINI_GAME_HINT_COUNT = 2;
  // DataManager takes 0 for this, for the mini-game's counterpart below and for the mini-game hint
  // above; the numbers hold for those who use PriceOf directly.
  static constexpr int LEVEL_PUZZLE_OUT_OF_MOVES_USE_HINT_COUNT = 5;
  static constexpr int LEVEL_MINI_GAME_OUT_OF_MOVES_USE_HINT_COUNT = 5;
  // An advert for skips gives 2, so a player with none needs three of them: 2, 4, 6.
  static constexpr int LEVEL_SKIP_COUNT = 5;
  static constexpr int LEVEL_PUZZLE_SKIP_COUNT = 5;
  static constexpr int LEVEL_MINI_GAME_SKIP_COUNT = 2;
  static constexpr int LEVEL_SOLVING_SKIP_COUNT = 2;
  static constexpr int LEVEL_HIDDEN_GAME_SKIP_COUNT = 2;
  // Rewarded adverts give videos in twos, so a player with none needs eight such gifts: seven make
  // only 14.
  static constexpr int LEVEL_VIDEO_COUNT = 15;
  static constexpr int LEVEL_PUZZLE_VIDEO_COUNT = 1;

  // What one use costs in gold coins.
  static constexpr int LEVEL_HINT_GOLD_COIN_COUNT = 5;
  static constexpr int LEVEL_PUZZLE_HINT_GOLD_COIN_COUNT = 5;
  static constexpr int LEVEL_SOLVING_HINT_GOLD_COIN_COUNT = 5;
  static constexpr int LEVEL_HIDDEN_GAME_HINT_GOLD_COIN_COUNT = 5;
  static constexpr int LEVEL_MINI_GAME_HINT_GOLD_COIN_COUNT = 5;
  static constexpr int LEVEL_PUZZLE_OUT_OF_MOVES_USE_GOLD_COIN_COUNT = 5;
  static constexpr int LEVEL_MINI_GAME_OUT_OF_MOVES_USE_GOLD_COIN_COUNT = 5;
  static constexpr int LEVEL_SKIP_GOLD_COIN_COUNT = 25;
  static constexpr int LEVEL_PUZZLE_SKIP_GOLD_COIN_COUNT = 10;
  static constexpr int LEVEL_MINI_GAME_SKIP_GOLD_COIN_COUNT = 10;
  // Half the coins of a hidden-game skip, although both take 2 when paid in skips.
  static constexpr int LEVEL_SOLVING_SKIP_GOLD_COIN_COUNT = 5;
  static constexpr int LEVEL_HIDDEN_GAME_SKIP_GOLD_COIN_COUNT = 10;
  static constexpr int LEVEL_VIDEO_GOLD_COIN_COUNT = 10;
  static constexpr int LEVEL_PUZZLE_VIDEO_GOLD_COIN_COUNT = 5;

  // Off at the start, so the rewards below count only once something has turned it on.
  static inline bool GiveRewardOnComplete = false;  // a completed riddle pays these gold coins
  static constexpr int SOLVING_COMPLETE_REWARD_VALUE = 1;
  // Less than a puzzle hint costs: 2 coins earned against 5 spent.
  static constexpr int PUZZLE_COMPLETE_REWARD_VALUE = 2;
  static constexpr int MINI_GAME_COMPLETE_REWARD_VALUE = 2;
  static constexpr int HIDDEN_GAME_COMPLETE_REWARD_VALUE = 2;

  // Where the level framework says what it does. Nobody listens; logType: 0 notice, 1 missing set-up, 2 failure.
  static void ShowDebugText(std::string_view /*debugText*/, std::string_view /*textColor*/, int /*logType*/) {}
  static Object* FindInactiveGameObject(std::string_view name);
  static std::string MakeBackgroundTexture(int width, int height, engine::Color color);
  // Takes its text by value and returns the changed copy; the result must be used, or the change
  // is lost.
  static std::string ChangeCharInString(std::string str, int index, char c);
  static engine::Vector2 GetInventoryCollectImageSize(ZARN_QOX::EnumLevelCategory levelCategory);
  static std::string GetQMGameManagerPath(ZARN_QOX::EnumLevelCategory levelCategory);
  static std::string GetQMGameManagerName(ZARN_QOX::EnumLevelCategory levelCategory);
};

}  // namespace QM_Common
