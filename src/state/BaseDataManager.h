#pragma once
#include "engine/Component.h"
#include "platform/Settings.h"

namespace ZARN_QOX {

// What the player pays for in a level, by the count that pays.
ENUM(DeductGoldCoinCountID, LEVEL_HINT = 1, PUZZLE_HINT, SOLVING_HINT, HIDDEN_GAME_HINT, MINI_GAME_HINT,
     PUZZLE_OUT_OF_MOVES_USE_COINS, MINI_GAME_OUT_OF_MOVES_USE_COINS, LEVEL_VIDEO, PUZZLE_VIDEO, LEVEL_SKIP,
     PUZZLE_SKIP, MINI_GAME_SKIP, SOLVING_SKIP, HIDDEN_GAME_SKIP)
ENUM(DeductHintCountID, SHOW_HINT = 1, SHOW_PUZZLE_HINT, SHOW_SOLVING_HINT, SHOW_HIDDEN_GAME_HINT, SHOW_MINI_GAME_HINT,
     SHOW_PUZZLE_OUT_OF_MOVES_USE_HINT, SHOW_MINI_GAME_OUT_OF_MOVES_USE_HINT, SHOW_PUZZLE_EASY_MODE,
     SHOW_PUZZLE_MEDIUM_MODE)
ENUM(DeductVideoCountID, SHOW_VIDEO = 1, SHOW_PUZZLE_VIDEO)
ENUM(DeductSkipCountID, SHOW_SKIP = 1, SHOW_PUZZLE_SKIP, SHOW_MINI_GAME_SKIP, SHOW_SOLVING_SKIP, SHOW_HIDDEN_GAME_SKIP)

// How much of that count one use takes.
int PriceOf(DeductGoldCoinCountID action);
int PriceOf(DeductHintCountID action);
int PriceOf(DeductVideoCountID action);
int PriceOf(DeductSkipCountID action);

// What levels and mini-games know of the player: counts, settings, and the answers that pages outside the level give.
// A level that runs alone has none and keeps a record of its own.
class BaseDataManager : public engine::Component {
 public:
  // Key and start value of every save.
  static platform::Setting encryptionKey, iv;

  std::string AudioMixer = "Audio Mixer/Base Audio Mixer";

  Event<> OnUIUpdate;  // a count or a setting that is shown somewhere has changed
  Event<> OnLevelReset, OnHome;
  Event<> OpenStorePage, OnSettingsPageClosed, OnStorePageClosed, OnPopUpPageClosed;
  // The player has said yes.
  Event<> OnHint, ShowLevelWalkthrough, OnWalkthrough, ShowLevelSkip;
  Event<> OnPuzzleSkipYes, OnPuzzlePaidHintYes, ShowPuzzleVideo, OnPuzzleVideoPayYes, OnPuzzleEasyYes,
      OnPuzzleMediumYes;
  Event<> OnSolvingSkipYes, OnMiniGamePaidHintYes, OnMiniGameSkipYes, OnMiniGameBuyYes;
  Event<> OnHiddenGameSkipYes, OnHiddenGameHintYes;
  Event<bool> OnToggleNeedHint;  // whether hints ask before they are spent
  Event<> OnPuzzleOutOfMovesWatchAds, OnMiniGameOutOfMovesWatchAds;
  Event<int> OnNeedSkipAdWatched;  // for a puzzle 0, mini-puzzle 1, solving 2, hunt 3

  // Pays if the player can; otherwise nothing changes.
  virtual bool DeductGoldCoinCount(DeductGoldCoinCountID goldCoinCountID) = 0;
  virtual bool DeductHintCount(DeductHintCountID hintCountID) = 0;
  virtual bool DeductVideoCount(DeductVideoCountID videoCountID) = 0;
  virtual bool DeductSkipCount(DeductSkipCountID skipCountID) = 0;
  virtual void SaveGameData() = 0;
  virtual void LoadGameData() = 0;
  virtual bool GetIsFreeForNow() = 0;
  virtual void SetMusicAudioVolume(float newMusicVolume) = 0;  // 0 to 1
  virtual float GetMusicVolume() = 0;
  virtual void SetSFXAudioVolume(float newSFXVolume) = 0;
  virtual float GetSFXVolume() = 0;
  virtual void SetIsVoiceOverOn(bool Value) = 0;
  virtual bool GetIsVoiceOverOn() = 0;
  virtual int GetGoldCoinCount() = 0;
  virtual int GetSilverCoinCount() = 0;
  virtual int GetHintCount() = 0;
  virtual int GetVideoCount() = 0;
  virtual int GetSkipCount() = 0;
  // Adding is shown after delayTime seconds, with -1 not at all; removing is shown at once.
  virtual void AddGoldCoinCount(int addGoldCoin, int delayTime) = 0;
  virtual void RemoveGoldCoinCount(int removeGoldCoin, int delayTime) = 0;
  virtual void AddSilverCoinCount(int addSilverCoin, int delayTime) = 0;
  virtual void RemoveSilverCoinCount(int removeSilverCoin, int delayTime) = 0;
  virtual void AddSilverKeyCount(int addSilverKey, int delayTime) = 0;
  virtual void RemoveSilverKeyCount(int removeSilverKey, int delayTime) = 0;
  virtual void AddHintCount(int addHint, int delayTime) = 0;
  virtual void RemoveHintCount(int removeHint, int delayTime) = 0;
  virtual void AddVideoCount(int addVideo, int delayTime) = 0;
  virtual void RemoveVideoCount(int removeVideo, int delayTime) = 0;
  virtual void AddSkipCount(int addSkip, int delayTime) = 0;
  virtual void RemoveSkipCount(int removeSkip, int delayTime) = 0;
  virtual void SetNeedHintConfirmation(bool Value) = 0;
  virtual bool GetNeedHintConfirmation() = 0;
  virtual int GetCurrentLevel() = 0;  // a global level number
  virtual void SetCurrentLevel(int currentLevel) = 0;

  FIELDS(AudioMixer)
  OPERATIONS(DeductGoldCoinCount, DeductHintCount, DeductVideoCount, DeductSkipCount, SaveGameData, LoadGameData,
             SetMusicAudioVolume, SetSFXAudioVolume, SetIsVoiceOverOn, AddGoldCoinCount, RemoveGoldCoinCount,
             AddSilverCoinCount, RemoveSilverCoinCount, AddSilverKeyCount, RemoveSilverKeyCount, AddHintCount,
             RemoveHintCount, AddVideoCount, RemoveVideoCount, AddSkipCount, RemoveSkipCount, SetNeedHintConfirmation,
             SetCurrentLevel)
};

}  // namespace ZARN_QOX
