// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "hints/QMDataManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QMDataManager)

namespace QM_Common {

void QMDataManager::LoadGameData() {}
void QMDataManager::SaveGameData() {}
void QMDataManager::InitializeGameData() {}
void QMDataManager::SetQMGameData() {}
void QMDataManager::UpdateSaveData() {}
void QMDataManager::SetMusicAudioVolume(float /*newMusicVolume*/) {}
void QMDataManager::SetSFXAudioVolume(float /*newSFXVolume*/) {}
void QMDataManager::SetIsVoiceOverOn(bool /*value*/) {}
void QMDataManager::SetNeedHintConfirmation(bool /*value*/) {}
void QMDataManager::SetCurrentLevel(int /*currentLevel*/) {}
void QMDataManager::AddGoldCoinCount(int /*addGoldCoin*/, float /*delayTime*/) {}
void QMDataManager::AddSilverCoinCount(int /*addSilverCoin*/, float /*delayTime*/) {}
void QMDataManager::AddSilverKeyCount(int /*addSilverKey*/, float /*delayTime*/) {}
void QMDataManager::AddHintCount(int /*addHint*/, float /*delayTime*/) {}
void QMDataManager::AddVideoCount(int /*addVideo*/, float /*delayTime*/) {}
void QMDataManager::AddSkipCount(int /*addSkip*/, float /*delayTime*/) {}
void QMDataManager::RemoveGoldCoinCount(int /*removeGoldCoin*/, float /*delayTime*/) {}
void QMDataManager::RemoveSilverCoinCount(int /*removeSilverCoin*/, float /*delayTime*/) {}
void QMDataManager::RemoveSilverKeyCount(int /*removeSilverKey*/, float /*delayTime*/) {}
void QMDataManager::RemoveHintCount(int /*removeHint*/, float /*delayTime*/) {}
void QMDataManager::RemoveVideoCount(int /*removeVideo*/, float /*delayTime*/) {}
void QMDataManager::RemoveSkipCount(int /*removeSkip*/, float /*delayTime*/) {}
bool QMDataManager::DeductGoldCoinCount(ZARN_QOX::DeductGoldCoinCountID /*goldCoinCountID*/) { return {}; }
bool QMDataManager::DeductHintCount(ZARN_QOX::DeductHintCountID /*hintCountID*/) { return {}; }
bool QMDataManager::DeductVideoCount(ZARN_QOX::DeductVideoCountID /*videoCountID*/) { return {}; }
bool QMDataManager::DeductSkipCount(ZARN_QOX::DeductSkipCountID /*skipCountID*/) { return {}; }
int QMDataManager::GoldCoinPrice(ZARN_QOX::DeductGoldCoinCountID /*goldCoinCountID*/) const { return {}; }
int QMDataManager::GetNeededGoldCoinSkipCount(ZARN_QOX::DeductGoldCoinCountID /*goldCoinCountID*/) const { return {}; }
int QMDataManager::GetNeededSkipCount(ZARN_QOX::DeductSkipCountID /*skipCountID*/) const { return {}; }
void QMDataManager::OnCreated() {}
void QMDataManager::OnFirstFrame() {}
void QMDataManager::OnDestroyed() {}

}  // namespace QM_Common
