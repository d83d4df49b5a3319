/*
 * Keeps the purse, settings and help marks of one chapter in a record, writes it to an encrypted
 * file, and charges coins, hints, videos and skips. With a BaseDataManager in the scene the
 * record's counts are a copy: removals go to that manager, and its OnUIUpdate event brings the new
 * values in through UpdateSaveData. Without one the record itself is the purse. A Deduct method
 * tests the price against the record first, so false means that nothing was taken and no use was
 * announced.
 */
#include "level/hud/QMDataManager.h"

#include "engine/Class.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Scenes.h"
#include "state/AddTo.h"
#include "state/BaseQMCommonClass.h"
#include "state/DataManager.h"
#include "state/EncryptedFile.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(QM_Common::QMDataManager)

namespace QM_Common {

using Common = BaseQMCommonClass;
using ZARN_QOX::DataManager;
using enum ZARN_QOX::DeductGoldCoinCountID;
using enum ZARN_QOX::DeductHintCountID;
using enum ZARN_QOX::DeductVideoCountID;
using enum ZARN_QOX::DeductSkipCountID;

namespace {

// The enumerator's name becomes both folder and file name, as in QM1/QM1_GameData.json, so
// renaming an enumerator would cut a chapter off from what it has saved.
std::string FolderOf(ZARN_QOX::EnumLevelCategory chapter) {
  return std::string(engine::TypeOf<ZARN_QOX::EnumLevelCategory>().NameOf(chapter));
}
std::string FileOf(const std::string& folder) { return folder + "/" + folder + "_GameData.json"; }

constexpr int levelAction = 0, puzzleAction = 1, otherAction = -1;

}  // namespace

void QMDataManager::OnCreated() {
  // Must come before LoadGameData, which derives the folder from it.
  SaveFolderName = static_cast<ZARN_QOX::EnumLevelCategory>(DataManager::PlayerRecord().CurrentLevelCategory);
  LoadGameData();
  BaseDataManager = engine::Scenes::Find<ZARN_QOX::BaseDataManager>();
  if (BaseDataManager) return;  // which has set the volumes already
  UTF::UtilityClass::SetVolume(AudioMixer, Common::AudioMixerMusicGroupName, QMGameData.MusicVolume);
  UTF::UtilityClass::SetVolume(AudioMixer, Common::AudioMixerSFXGroupName, QMGameData.SFXVolume);
}
void QMDataManager::OnFirstFrame() {
  if (!BaseDataManager) return;
  BaseDataManager->OnUIUpdate.Add(this, &QMDataManager::UpdateSaveData);
  BaseDataManager->OnUIUpdate.Add(this, &QMDataManager::UpdateUI);
}
void QMDataManager::OnDestroyed() {
  // Leaves the event by owner; a base manager that outlives this component would otherwise call
  // into a destroyed object.
  if (BaseDataManager) BaseDataManager->OnUIUpdate.Remove(this);
}

// The file

void QMDataManager::LoadGameData() {
  const std::string folder = FolderOf(SaveFolderName);
  // No folder means that this chapter was never saved. InitializeGameData then starts from the
  // defaults and saves at once, which creates the folder for the next start. It is virtual, so a
  // subclass can begin with other values.
  if (!engine::Files::Exists(folder)) return InitializeGameData();
  // A failed load is logged and goes no further; play continues with whatever the record holds at
  // that point.
  try {
    ZARN_QOX::EncryptedFile::Load(FileOf(folder), QMGameData);
  } catch (const std::exception& error) {
    engine::Log::Error(std::string("Failed To Load Level Data ERROR : ") + error.what());
  }
}
void QMDataManager::SaveGameData() {
  const std::string folder = FolderOf(SaveFolderName);
  // Callers are not told of a failure: the change stays in memory and only the log shows that it
  // did not reach the file.
  try {
    engine::Files::MakeFolder(folder);
    ZARN_QOX::EncryptedFile::Save(FileOf(folder), QMGameData);
  } catch (const std::exception& error) {
    engine::Log::Error(std::string("Failed To Save QM Game Data ERROR : ") + error.what());
  }
}
void QMDataManager::InitializeGameData() {
  QMGameData = {};
  SaveGameData();
}

// Lists of the wrong length are begun anew: their entries would belong to other levels.
void QMDataManager::SetQMGameData() {
  // The number of levels has to be set before this runs, as all lists are measured against it.
  // With 20 levels, a list of 15 is replaced by 20 entries of ten zeros. Nothing is saved here.
  const int levels = QMGameData.numTotalLevels;
  if (QMGameData.LevelWalkthrough.Count() != levels) QMGameData.LevelWalkthrough = List<int>::Sized(levels);
  const std::string none(10, '0');
  for (auto* marks : {&QMGameData.BGHint, &QMGameData.PuzzlePaidHint, &QMGameData.PuzzleVideo, &QMGameData.PuzzleSkip,
                      &QMGameData.PuzzleEasy, &QMGameData.PuzzleMedium, &QMGameData.MiniGamePaidHint,
                      &QMGameData.MiniGameSkip, &QMGameData.SolvingSkip, &QMGameData.HiddenGameSkip}) {
    if (marks->Count() != levels) *marks = List<std::string>::Sized(levels, none);
    // In a list of the right length, only an entry that does not have exactly ten marks is reset;
    // the other levels keep theirs.
    for (std::string& level : *marks)
      if (level.size() != none.size()) level = none;
  }
}

void QMDataManager::UpdateSaveData() {
  if (!BaseDataManager) return;
  QMGameData.IsFreeForNow = BaseDataManager->GetIsFreeForNow();
  QMGameData.GoldCoinCount = BaseDataManager->GetGoldCoinCount();
  QMGameData.SilverCoinCount = BaseDataManager->GetSilverCoinCount();
  QMGameData.HintCount = BaseDataManager->GetHintCount();
  QMGameData.VideoCount = BaseDataManager->GetVideoCount();
  QMGameData.SkipCount = BaseDataManager->GetSkipCount();
  QMGameData.MusicVolume = BaseDataManager->GetMusicVolume();
  QMGameData.SFXVolume = BaseDataManager->GetSFXVolume();
  QMGameData.IsVoiceOverOn = BaseDataManager->GetIsVoiceOverOn();
  QMGameData.NeedHintConfirmation = BaseDataManager->GetNeedHintConfirmation();
  // The copy is complete and saved before the UI hears of it, so listeners read the new values.
  SaveGameData();
  UpdateUI();
}

// Settings

void QMDataManager::SetMusicAudioVolume(float newMusicVolume) {
  // Where there is a BaseDataManager, its volume replaces this one at the next UpdateSaveData.
  QMGameData.MusicVolume = newMusicVolume;
  UTF::UtilityClass::SetVolume(AudioMixer, Common::AudioMixerMusicGroupName, newMusicVolume);
  SaveGameData();
}
void QMDataManager::SetSFXAudioVolume(float newSFXVolume) {
  QMGameData.SFXVolume = newSFXVolume;
  UTF::UtilityClass::SetVolume(AudioMixer, Common::AudioMixerSFXGroupName, newSFXVolume);
  SaveGameData();
}
void QMDataManager::SetIsVoiceOverOn(bool value) {
  QMGameData.IsVoiceOverOn = value;
  SaveGameData();
}
void QMDataManager::SetNeedHintConfirmation(bool value) {
  QMGameData.NeedHintConfirmation = value;
  SaveGameData();
}
void QMDataManager::SetCurrentLevel(int currentLevel) {
  // UpdateSaveData does not touch this field, so it stays the chapter's own even beside a player's
  // record.
  QMGameData.CurrentLevel = currentLevel;
  SaveGameData();
}

// Counts. What is added lasts here until the player's record is copied the next time; what is taken is taken there.

void QMDataManager::Add(int Record::*count, int amount, float delayTime) {
  ZARN_QOX::AddTo(QMGameData.*count, amount);
  SaveGameData();
  CallLater(&QMDataManager::UpdateUI, delayTime);
}
void QMDataManager::AddGoldCoinCount(int amount, float delayTime) { Add(&Record::GoldCoinCount, amount, delayTime); }
void QMDataManager::AddSilverCoinCount(int amount, float delayTime) {
  Add(&Record::SilverCoinCount, amount, delayTime);
}
void QMDataManager::AddSilverKeyCount(int amount, float delayTime) { Add(&Record::SilverKeyCount, amount, delayTime); }
void QMDataManager::AddHintCount(int amount, float delayTime) { Add(&Record::HintCount, amount, delayTime); }
void QMDataManager::AddVideoCount(int amount, float delayTime) { Add(&Record::VideoCount, amount, delayTime); }
void QMDataManager::AddSkipCount(int amount, float delayTime) { Add(&Record::SkipCount, amount, delayTime); }

// With a base manager the local count is left alone until UpdateSaveData copies the result, and
// the delay passed on is 0, not delayTime. Alone, taking 2 hints becomes Add with -2. The extra
// parentheses are needed because a call binds tighter than the member pointer operator.
void QMDataManager::Remove(int Record::*count, Removal remove, int amount, float delayTime) {
  if (BaseDataManager)
    ((*BaseDataManager).*remove)(amount, 0);
  else
    Add(count, -amount, delayTime);
}
// Here and in the five that follow, the field and the base manager's method must name the same
// currency, or a level running alone would take from a different count.
void QMDataManager::RemoveGoldCoinCount(int amount, float delayTime) {
  Remove(&Record::GoldCoinCount, &ZARN_QOX::BaseDataManager::RemoveGoldCoinCount, amount, delayTime);
}
void QMDataManager::RemoveSilverCoinCount(int amount, float delayTime) {
  Remove(&Record::SilverCoinCount, &ZARN_QOX::BaseDataManager::RemoveSilverCoinCount, amount, delayTime);
}
void QMDataManager::RemoveSilverKeyCount(int amount, float delayTime) {
  Remove(&Record::SilverKeyCount, &ZARN_QOX::BaseDataManager::RemoveSilverKeyCount, amount, delayTime);
}
void QMDataManager::RemoveHintCount(int amount, float delayTime) {
  Remove(&Record::HintCount, &ZARN_QOX::BaseDataManager::RemoveHintCount, amount, delayTime);
}
void QMDataManager::RemoveVideoCount(int amount, float delayTime) {
  Remove(&Record::VideoCount, &ZARN_QOX::BaseDataManager::RemoveVideoCount, amount, delayTime);
}
void QMDataManager::RemoveSkipCount(int amount, float delayTime) {
  Remove(&Record::SkipCount, &ZARN_QOX::BaseDataManager::RemoveSkipCount, amount, delayTime);
}

// Payments

// Some prices grow with the number of levels that the player has finished.
int QMDataManager::GoldCoinPrice(ZARN_QOX::DeductGoldCoinCountID id) const {
  using namespace UTF::UtilityData;
  const int price = PriceOf(id);
  // Without a DataManager the player counts as having finished no levels.
  const int completed = DataManager::Instance ? DataManager::Instance->GetTotalLevelsCompletedOnyEscapeGame() : 0;
  const bool isLate = completed > QuadrupleTheCoinDeductAfterLevels;
  // Both limits are exclusive: a player who has finished exactly that many levels still pays the
  // lower price. PUZZLE_HINT has a single step, at the later limit, while the video and skip cases
  // below have two. A skip priced at 10 goes from 10 to 10 * TWO and then 10 * FOUR.
  switch (id) {
    case PUZZLE_HINT:
      return isLate ? price * TWO : price;
    case LEVEL_VIDEO:
    case PUZZLE_VIDEO:
    case PUZZLE_SKIP:
    case SOLVING_SKIP:
      if (isLate) return price * FOUR;
      return completed > DoubleTheCoinDeductAfterLevels ? price * TWO : price;
    default:
      return price;
  }
}

bool QMDataManager::DeductGoldCoinCount(ZARN_QOX::DeductGoldCoinCountID id) {
  if (id == LEVEL_HINT) UTF::UtilityClass::AnalyticsHintCash();
  const int price = GoldCoinPrice(id);
  // Having exactly the price is enough: 50 coins pay for 50 and leave 0.
  if (QMGameData.GoldCoinCount < price) return false;
  // The 1 is the delay of the UI update and has an effect only when the level runs alone.
  RemoveGoldCoinCount(price, 1);
  return true;
}

// The count and the remover have to belong together, since one is tested and the other charged.
bool QMDataManager::Deduct(int Record::*count, int amount, void (QMDataManager::*remove)(int, float)) {
  if (QMGameData.*count < amount) return false;
  (this->*remove)(amount, 1);
  return true;
}

bool QMDataManager::DeductHintCount(ZARN_QOX::DeductHintCountID id) {
  const int amount = PriceOf(id);
  if (!Deduct(&Record::HintCount, amount, &QMDataManager::RemoveHintCount)) return false;
  // Raised after the payment, so listeners never hear of a refused one. Other hint IDs are charged
  // without an event, whereas DeductVideoCount reports the rest as otherAction.
  if (id == SHOW_HINT) OnHintCountUsed.Raise(amount, levelAction);
  if (id == SHOW_PUZZLE_HINT) OnHintCountUsed.Raise(amount, puzzleAction);
  return true;
}
bool QMDataManager::DeductVideoCount(ZARN_QOX::DeductVideoCountID id) {
  const int amount = PriceOf(id);
  if (!Deduct(&Record::VideoCount, amount, &QMDataManager::RemoveVideoCount)) return false;
  OnVideoCountUsed.Raise(amount, id == SHOW_VIDEO ? levelAction : id == SHOW_PUZZLE_VIDEO ? puzzleAction : otherAction);
  return true;
}
bool QMDataManager::DeductSkipCount(ZARN_QOX::DeductSkipCountID id) {
  const int amount = PriceOf(id);
  if (!Deduct(&Record::SkipCount, amount, &QMDataManager::RemoveSkipCount)) return false;
  if (id == SHOW_PUZZLE_SKIP) OnSkipCountUsed.Raise(amount, puzzleAction);
  return true;
}

int QMDataManager::GetNeededGoldCoinSkipCount(ZARN_QOX::DeductGoldCoinCountID id) const {
  const bool isSkip = id == PUZZLE_SKIP || id == MINI_GAME_SKIP || id == SOLVING_SKIP || id == HIDDEN_GAME_SKIP;
  return (isSkip ? PriceOf(id) : 0) - QMGameData.GoldCoinCount;
}
// Zero or less means that there are enough: a price of 1 gives 1 with no skips and -2 with three.
int QMDataManager::GetNeededSkipCount(ZARN_QOX::DeductSkipCountID id) const {
  return PriceOf(id) - QMGameData.SkipCount;
}

}  // namespace QM_Common
