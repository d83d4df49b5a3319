#pragma once
#include "engine/Component.h"
#include "level/Names.h"
#include "state/BaseDataManager.h"
#include "state/LevelData.h"

namespace QM_Common {

// What a chapter keeps for itself: a mirror of the player's money and settings, and which help was granted in which
// level.
struct QMGameData {
  int GoldCoinCount = 50, SilverCoinCount = 0, SilverKeyCount = 0, HintCount = 10, VideoCount = 1, SkipCount = 1;
  float MusicVolume = 1, SFXVolume = 1;
  bool IsVoiceOverOn = true, NeedHintConfirmation = true, IsFreeForNow = false;
  List<int> LevelWalkthrough;  // by level: 1 once it was bought
  // By level: ten marks "0" or "1", one for each host
  List<std::string> BGHint, PuzzlePaidHint, PuzzleVideo, PuzzleSkip, PuzzleEasy, PuzzleMedium, MiniGamePaidHint,
      MiniGameSkip, SolvingSkip, HiddenGameSkip;
  int numTotalLevels = 0;
  int CurrentLevel = 1;

  FIELDS(GoldCoinCount, SilverCoinCount, SilverKeyCount, HintCount, VideoCount, SkipCount, MusicVolume, SFXVolume,
         IsVoiceOverOn, NeedHintConfirmation, IsFreeForNow, LevelWalkthrough, BGHint, PuzzlePaidHint, PuzzleVideo,
         PuzzleSkip, PuzzleEasy, PuzzleMedium, MiniGamePaidHint, MiniGameSkip, SolvingSkip, HiddenGameSkip,
         numTotalLevels, CurrentLevel)
};

// Keeps the chapter's record and its file, knows all prices, and pays through the player's record where there is one.
class QMDataManager : public engine::Component {
 public:
  QM_Common::QMGameData QMGameData;
  Ref<ZARN_QOX::BaseDataManager> BaseDataManager;  // none in a level that runs alone
  std::string AudioMixer = "Audio Mixer/Base Audio Mixer";
  ZARN_QOX::EnumLevelCategory SaveFolderName = ZARN_QOX::QM1;
  Event<> OnUIUpdate;
  Event<int, int> OnHintCountUsed, OnVideoCountUsed, OnSkipCountUsed;  // amount, 0 level 1 puzzle -1 other

  void LoadGameData();
  void SaveGameData();
  virtual void InitializeGameData();
  void SetQMGameData();
  void UpdateSaveData();
  void UpdateUI() { OnUIUpdate.Raise(); }

  int GetGoldCoinCount() const { return QMGameData.GoldCoinCount; }
  int GetSilverCoinCount() const { return QMGameData.SilverCoinCount; }
  int GetHintCount() const { return QMGameData.HintCount; }
  int GetVideoCount() const { return QMGameData.VideoCount; }
  int GetSkipCount() const { return QMGameData.SkipCount; }
  float GetMusicVolume() const { return QMGameData.MusicVolume; }
  float GetSFXVolume() const { return QMGameData.SFXVolume; }
  bool GetIsVoiceOverOn() const { return QMGameData.IsVoiceOverOn; }
  bool GetIsFreeForNow() const { return QMGameData.IsFreeForNow; }
  bool GetNeedHintConfirmation() const { return QMGameData.NeedHintConfirmation; }
  int GetTotalLevels() const { return QMGameData.numTotalLevels; }
  int GetCurrentLevel() const { return QMGameData.CurrentLevel; }

  void SetMusicAudioVolume(float newMusicVolume);
  void SetSFXAudioVolume(float newSFXVolume);
  void SetIsVoiceOverOn(bool value);
  void SetNeedHintConfirmation(bool value);
  void SetCurrentLevel(int currentLevel);

  // Puts a gift into the purse that pays: the player's own where the level knows it.
  void Give(const auto& gift) {
    if (BaseDataManager)
      gift(*BaseDataManager);
    else
      gift(*this);
  }
  void AddCoins(int addCoin, float delayTime) { AddGoldCoinCount(addCoin, delayTime); }
  void RemoveCoins(int removeCoin, float delayTime) { RemoveGoldCoinCount(removeCoin, delayTime); }
  void AddGoldCoinCount(int addGoldCoin, float delayTime);
  void AddSilverCoinCount(int addSilverCoin, float delayTime);
  void AddSilverKeyCount(int addSilverKey, float delayTime);
  void AddHintCount(int addHint, float delayTime);
  void AddVideoCount(int addVideo, float delayTime);
  void AddSkipCount(int addSkip, float delayTime);
  void RemoveGoldCoinCount(int removeGoldCoin, float delayTime);
  void RemoveSilverCoinCount(int removeSilverCoin, float delayTime);
  void RemoveSilverKeyCount(int removeSilverKey, float delayTime);
  void RemoveHintCount(int removeHint, float delayTime);
  void RemoveVideoCount(int removeVideo, float delayTime);
  void RemoveSkipCount(int removeSkip, float delayTime);

  bool DeductGoldCoinCount(ZARN_QOX::DeductGoldCoinCountID goldCoinCountID);
  bool DeductHintCount(ZARN_QOX::DeductHintCountID hintCountID);
  bool DeductVideoCount(ZARN_QOX::DeductVideoCountID videoCountID);
  bool DeductSkipCount(ZARN_QOX::DeductSkipCountID skipCountID);
  // The price with the tiers of players who have finished many levels; also for labels.
  int GoldCoinPrice(ZARN_QOX::DeductGoldCoinCountID goldCoinCountID) const;
  int GetNeededGoldCoinSkipCount(ZARN_QOX::DeductGoldCoinCountID goldCoinCountID) const;
  int GetNeededSkipCount(ZARN_QOX::DeductSkipCountID skipCountID) const;

  void OnCreated() override;
  void OnFirstFrame() override;
  void OnDestroyed() override;

  FIELDS(AudioMixer)

 private:
  using Record = QM_Common::QMGameData;
  using Removal = void (ZARN_QOX::BaseDataManager::*)(int amount, int delayTime);
  void Add(int Record::*count, int amount, float delayTime);
  void Remove(int Record::*count, Removal remove, int amount, float delayTime);
  bool Deduct(int Record::*count, int amount, void (QMDataManager::*remove)(int, float));
};

}  // namespace QM_Common
