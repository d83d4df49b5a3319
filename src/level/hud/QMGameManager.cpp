/*
 * Turns the clicks of a level into payments, questions and grants. A click is first checked
 * against the purse in QMDataManager; what is paid, free or confirmed is then answered by raising
 * an event, mostly with the id of the host that asked. Where InitiateGameManager has found a
 * BaseGameManager, pages, adverts and rewards go through it, otherwise the level's own pages and
 * QMDataManager stand in. Answers from a pop-up or an advert come back without an id, so the click
 * stores it in one of the _playing fields first. InitiateGameManager has to run before the pay
 * flows, since until then the level counts as running alone.
 */
#include "level/hud/QMGameManager.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "level/hints/WalkthroughLink.h"
#include "level/hud/QMDataManager.h"
#include "level/hud/QMPopUpPage.h"
#include "level/hud/QMSettingsPage.h"
#include "level/hud/QMStorePage.h"
#include "level/puzzles/Hosts.h"
#include "platform/Device.h"
#include "state/AdvertReward.h"
#include "state/BaseGameManager.h"
#include "state/BaseQMCommonClass.h"
#include "state/DataManager.h"
#include "state/SaveLater.h"
#include "state/UtilityClass.h"

COMPONENT(QM_Common::QMGameManager)

namespace QM_Common {

using Common = BaseQMCommonClass;
using ZARN_QOX::PopPageID;
using ZARN_QOX::PopUpPageID;
using ZARN_QOX::StorePageID;
using enum ZARN_QOX::DeductGoldCoinCountID;
using enum ZARN_QOX::DeductHintCountID;
using enum ZARN_QOX::DeductSkipCountID;
namespace Utility = UTF::UtilityClass;

// The game around the level

void QMGameManager::InitiateGameManager() {
  // May find nothing. The reference is then empty, and that is what the methods below test to tell
  // a level that runs alone.
  BaseGameManager = engine::Scenes::Find<ZARN_QOX::BaseGameManager>();
  QMDataManager->OnUIUpdate.Add(this, &QMGameManager::UpdateUI);
  // The three counts are passed on unchanged, so listeners in the level need to know this class
  // and not QMDataManager.
  QMDataManager->OnHintCountUsed.Add(this, [this](int amount, int kind) { OnHintCountUsed.Raise(amount, kind); });
  QMDataManager->OnVideoCountUsed.Add(this, [this](int amount, int kind) { OnVideoCountUsed.Raise(amount, kind); });
  QMDataManager->OnSkipCountUsed.Add(this, [this](int amount, int kind) { OnSkipCountUsed.Raise(amount, kind); });
  // Comes after the listeners are added, so that an event raised during this call already reaches
  // them.
  QMDataManager->UpdateSaveData();
}
void QMGameManager::OnFirstFrame() {
  UpdateUI();
  Listen(true);
}
// The player's state lives on when the level has gone.
void QMGameManager::OnDestroyed() { Listen(false); }

// One list serves both for tying and for untying, so an answer added here is also taken off again
// in OnDestroyed. The events belong to the BaseDataManager, which outlives the level; an answer
// left behind would be called on a component that is gone.
void QMGameManager::Listen(bool on) {
  // Both links may be missing: the data manager itself, or the BaseDataManager behind it. In
  // either case there is nothing to tie.
  ZARN_QOX::BaseDataManager* meta = QMDataManager ? QMDataManager->BaseDataManager.Get() : nullptr;
  if (!meta) return;
  // Generic in both parameters because the events differ in their arguments: OnToggleNeedHint
  // hands over a bool, OnHint nothing.
  const auto tie = [this, on](auto& event, auto answer) { Hosts::Listen(this, event, answer, on); };
  tie(meta->OpenStorePage, &QMGameManager::OpenStorePage);
  tie(meta->OnSettingsPageClosed, &QMGameManager::CloseSettingsPage);
  tie(meta->OnStorePageClosed, &QMGameManager::CloseStorePage);
  tie(meta->OnPopUpPageClosed, &QMGameManager::ClosePopUpPage);
  tie(meta->OnHint, &QMGameManager::OnHint);
  tie(meta->ShowLevelWalkthrough, &QMGameManager::ShowLevelWalkthrough);
  tie(meta->ShowLevelSkip, &QMGameManager::ShowLevelSkip);
  tie(meta->ShowPuzzleVideo, &QMGameManager::ShowPuzzleVideo);
  tie(meta->OnToggleNeedHint, &QMGameManager::SetNeedHintConfirmation);
  tie(meta->OnPuzzleOutOfMovesWatchAds, &QMGameManager::ShowPuzzleOutOfMovesWatchAds);
  tie(meta->OnMiniGameOutOfMovesWatchAds, &QMGameManager::ShowMiniGameOutOfMovesWatchAds);
}

void QMGameManager::SetCurrentLevel(int levelID) { QMDataManager->SetCurrentLevel(levelID); }
void QMGameManager::LoadCongratulationsPage(int id, int time) {
  // The level number goes up before the page or scene is loaded, so whatever loads next finds the
  // new one: after level 4 it reads 5. This happens for completed and skipped levels alike.
  SetCurrentLevel(QMDataManager->GetCurrentLevel() + 1);
  if (BaseGameManager)
    BaseGameManager->LoadCongratulationsPage(id, static_cast<float>(time));
  else
    engine::Scenes::Load(Common::QMMainMenuSceneName);
}
void QMGameManager::SetNeedHintConfirmation(bool value) { QMDataManager->SetNeedHintConfirmation(value); }
// Without a data manager the voice counts as on.
bool QMGameManager::GetIsVoiceOverOn() const { return !QMDataManager || QMDataManager->GetIsVoiceOverOn(); }

// What the player used up in this level is only noted here; nothing is taken.
void QMGameManager::OnHintUsed() {
  // This test and the one in OnCoinUsed exclude each other. Callers can therefore call both in a
  // row, and only the one that fits the currency is noted.
  if (!Common::UseOnlyCoins && BaseGameManager) BaseGameManager->OnHintUsed();
}
void QMGameManager::OnCoinUsed(int addCoinUsed) {
  if (Common::UseOnlyCoins && BaseGameManager) BaseGameManager->OnCoinUsed(addCoinUsed);
}

// Pages: the hosts' games stand still under them.

void QMGameManager::StopHosts() {
  // All three kinds of host are told, whichever is playing. ContinueHosts has to mirror this list,
  // or a kind that was stopped would not be told to go on.
  OnPuzzleStop.Raise();
  OnSolvingStop.Raise();
  OnMiniGameStop.Raise();
}
void QMGameManager::ContinueHosts() {
  OnPuzzleContinue.Raise();
  OnSolvingContinue.Raise();
  OnMiniGameContinue.Raise();
}

void QMGameManager::OpenSettingsPage() {
  if (BaseGameManager)
    BaseGameManager->OpenSettingsPage();
  else
    QMSettingsPage->OpenSettingsPage();
  OnSettingsPageOpened.Raise();
  // Only the solving hosts are told here, unlike under the store and the pop-ups;
  // CloseSettingsPage raises the matching event and no other.
  OnSolvingStop.Raise();
}
void QMGameManager::CloseSettingsPage() {
  OnSettingsPageClosed.Raise();
  OnSolvingContinue.Raise();
}
void QMGameManager::OpenStorePage() {
  if (BaseGameManager)
    BaseGameManager->OpenStorePage();
  else
    QMStorePage->OpenStorePage();
  OnStorePageOpened.Raise();
  StopHosts();
}
void QMGameManager::CloseStorePage() {
  OnStorePageClosed.Raise();
  ContinueHosts();
}
void QMGameManager::ShowPopUp(PopUpPageID popUpPageID) {
  if (BaseGameManager)
    BaseGameManager->ShowPopUpPage(popUpPageID);
  else
    PopUpPage->ShowPopUpPage(popUpPageID);
  // Set before the hosts are told, so that a listener which looks at IsAsking during the stop
  // already sees the question.
  IsAsking = true;
  StopHosts();
}
void QMGameManager::ShowPopUp(PopPageID panelID) {
  if (BaseGameManager)
    BaseGameManager->ShowPopUpPage(panelID);
  else
    PopUpPage->ShowPopUpPage(panelID);
  IsAsking = true;
  StopHosts();
}
void QMGameManager::ClosePopUpPage() {
  // Cleared first for the same reason: hosts that go on must not find a question still open.
  IsAsking = false;
  ContinueHosts();
}
void QMGameManager::RedirectStore(StorePageID storePageID) {
  // A level that runs alone has no store page to choose, so the request is dropped; ShowNotEnough
  // names the missing thing on the pop-up instead.
  if (BaseGameManager) BaseGameManager->SetStorePageID(storePageID);
}

// Rewards

void QMGameManager::OnGoldCoinCollectEffectMove(int goldCoinAmount) {
  if (BaseGameManager)
    BaseGameManager->OnGoldCoinCollectEffectMove(goldCoinAmount);
  else
    QMDataManager->Give([=](auto& purse) { purse.AddGoldCoinCount(goldCoinAmount, 1); });
}
void QMGameManager::OnAddSilverCoinCount(int silverCoinAmount, bool showEffect) {
  if (BaseGameManager)
    BaseGameManager->OnSilverCoinCollectEffect(silverCoinAmount, showEffect);
  else
    QMDataManager->Give([=](auto& purse) { purse.AddSilverCoinCount(silverCoinAmount, 1); });
}
void QMGameManager::OnAddSilverKeyCount(int silverKeyAmount, bool showEffect) {
  if (BaseGameManager)
    BaseGameManager->OnSilverKeyCollectEffect(silverKeyAmount, showEffect);
  else
    QMDataManager->Give([=](auto& purse) { purse.AddSilverKeyCount(silverKeyAmount, 1); });
}
// False when the level runs alone, as there is nobody to ask.
bool QMGameManager::OnLevelRewarded() { return BaseGameManager && BaseGameManager->OnLevelRewarded(); }

// Paying

bool QMGameManager::CanPay() const {
  // Asks only for more than zero, not for the full price. With a single coin this is true even if
  // the hint costs more; the Deduct call that follows has the last word.
  return (Common::UseOnlyCoins ? QMDataManager->GetGoldCoinCount() : QMDataManager->GetHintCount()) > 0;
}
StorePageID QMGameManager::Currency() { return Common::UseOnlyCoins ? StorePageID::Coin : StorePageID::Hint; }
void QMGameManager::ShowNotEnough(StorePageID missing) {
  // The store page is chosen before the pop-up opens, because a yes on that pop-up leads straight
  // to the store.
  RedirectStore(missing);
  if (!BaseGameManager) PopUpPage->SayWhatIsMissing(missing);
  // Hints and skips share one pop-up id. Both ids lead to the same panel on QMPopUpPage, where the
  // text set above tells the cases apart.
  if (missing == StorePageID::Coin)
    ShowPopUp(PopUpPageID::NOT_ENOUGH_GOLD_COINS);
  else
    ShowPopUp(PopPageID::NOT_ENOUGH_COINS);
}

void QMGameManager::OnClickHintButton() {
  // The order of the tests matters. A free hint skips payment and question, an empty purse is
  // reported before anything is asked, and only then does the player's wish not to be asked count.
  if (QMDataManager->GetIsFreeForNow()) return ShowHint();
  if (!CanPay()) return ShowNotEnough(Currency());
  if (!QMDataManager->GetNeedHintConfirmation()) return OnHint();
  if (Common::UseOnlyCoins)
    ShowPopUp(PopUpPageID::LEVEL_HINT);
  else
    ShowPopUp(PopPageID::CONFIRMATION_PANEL_HINT);
}
// What is bought is saved before its price: a killed game has taken nothing for nothing.
void QMGameManager::OnHint() {
  // Has to be a named object: it lives until the end of the function and so spans both the
  // deduction and the handlers that ShowHint calls. A temporary would end at its own semicolon.
  const ZARN_QOX::SaveLater price;
  // Reached from the button, from the pop-up's yes and from the OnHint event of the
  // BaseDataManager, so the payment is tested here again, whatever OnClickHintButton found.
  const bool paid =
      Common::UseOnlyCoins ? QMDataManager->DeductGoldCoinCount(LEVEL_HINT) : QMDataManager->DeductHintCount(SHOW_HINT);
  if (paid)
    ShowHint();
  else
    ShowNotEnough(Currency());
}
void QMGameManager::ShowHint() {
  OnLevelHint.Raise();
  OnHintUsed();
  // Notes the use for a free hint too, since OnClickHintButton comes here without paying.
  OnCoinUsed(Common::LEVEL_HINT_GOLD_COIN_COUNT);
}

void QMGameManager::OnClickLevelWalkthroughButton() {
  const List<int>& bought = QMDataManager->QMGameData.LevelWalkthrough;
  // Levels count from 1 and the list from 0: level 3 is entry 2. A level beyond the end of the
  // list counts as not bought.
  const int level = QMDataManager->GetCurrentLevel() - 1;
  const bool isBought = bought.IsIndex(level) && bought[level] > 0;
  // Neither free nor bought goes straight to the link. The other cases ask first, and a yes there
  // ends in the same ShowLevelWalkthrough.
  if (!QMDataManager->GetIsFreeForNow() && !isBought) return ShowLevelWalkthrough();
  if (Common::UseOnlyCoins)
    ShowPopUp(PopUpPageID::LEVEL_VIDEO_PAID);
  else
    ShowPopUp(PopPageID::CONFIRMATION_PANEL_WALKTHROUGH);
}
void QMGameManager::ShowLevelWalkthrough() {
  const ZARN_QOX::GameData& player = ZARN_QOX::DataManager::PlayerRecord();
  const int level = Utility::GetCurrentLevelNumberForWalkThrough(player.CurrentLevelCategory, player.CurrentLevel);
  engine::Log::Info("Level" + engine::ToText(level));
  // With an empty address nothing opens; the level number in the log is then the only trace.
  if (const std::string address = ZARN_QOX::WalkthroughLink::GetLink(level, player.CurrentLevelCategory);
      !address.empty())
    platform::Device::OpenAddress(address);
}

void QMGameManager::OnClickLevelSkip() {
  // The number of skips is not looked at before the question. A lack of them shows only after the
  // yes, in ShowLevelSkip.
  if (QMDataManager->GetIsFreeForNow())
    OnLevelSkip.Raise();
  else
    ShowPopUp(PopPageID::CONFIRMATION_PANEL_LEVEL_SKIP);
}
void QMGameManager::ShowLevelSkip() {
  const ZARN_QOX::SaveLater price;
  // Raised only when the deduction succeeds; otherwise the player is told that skips are missing,
  // whichever currency pays for hints.
  if (QMDataManager->DeductSkipCount(SHOW_SKIP))
    OnLevelSkip.Raise();
  else
    ShowNotEnough(StorePageID::Skip);
}

// Help that hosts grant. It is free; the first use in a level is marked and reported.

struct QMGameManager::Help {
  // Pointers to members, so that one constant describes a kind of help for whichever manager Ask
  // and Grant run on. This one names the field that keeps the id between click and answer.
  int QMGameManager::*host;
  // One text per level, with one character per host; '1' means that this help was already used
  // there.
  List<std::string> QM_Common::QMGameData::*marks;
  Event<int> QMGameManager::*event;
  int coins;  // that are noted as used
  void (*report)(int category, int level, int host);
  // FirstHint is noted in Ask, after the mark is set, and EveryHint in Grant. A repeated puzzle
  // hint is therefore not noted again, while a repeated mini game hint is.
  enum { NoHint, FirstHint, EveryHint } notes = NoHint;  // when it counts as a hint
};

// Gives no value for notes, which stays NoHint: a skip is noted in coins at most, never as a hint.
const QMGameManager::Help QMGameManager::puzzleSkip{
    &QMGameManager::_playingPuzzleID, &QMGameData::PuzzleSkip, &QMGameManager::OnPuzzleSkip,
    Common::LEVEL_PUZZLE_SKIP_GOLD_COIN_COUNT, Utility::AnalyticsLevelPuzzleSkipEvent};
const QMGameManager::Help QMGameManager::puzzlePaidHint{
    &QMGameManager::_playingPuzzleID,           &QMGameData::PuzzlePaidHint,
    &QMGameManager::OnPuzzlePaidHint,           Common::LEVEL_PUZZLE_HINT_GOLD_COIN_COUNT,
    Utility::AnalyticsLevelPuzzlePaidHintEvent, Help::FirstHint};
// Ask recognises this constant by its address to give it a pop-up of its own, so it must be passed
// by reference and not as a copy.
const QMGameManager::Help QMGameManager::puzzleVideo{
    &QMGameManager::_playingPuzzleID, &QMGameData::PuzzleVideo, &QMGameManager::OnPuzzleVideo,
    Common::LEVEL_PUZZLE_VIDEO_GOLD_COIN_COUNT, Utility::AnalyticsLevelPuzzleVideoEvent};
const QMGameManager::Help QMGameManager::solvingSkip{
    &QMGameManager::_playingSolvingID, &QMGameData::SolvingSkip, &QMGameManager::OnSolvingSkip,
    Common::LEVEL_SOLVING_SKIP_GOLD_COIN_COUNT, Utility::AnalyticsLevelSolvingSkipEvent};
const QMGameManager::Help QMGameManager::miniGamePaidHint{
    &QMGameManager::_playingMiniGameID,           &QMGameData::MiniGamePaidHint,
    &QMGameManager::OnMiniGamePaidHint,           Common::LEVEL_MINI_GAME_HINT_GOLD_COIN_COUNT,
    Utility::AnalyticsLevelMiniGamePaidHintEvent, Help::EveryHint};
const QMGameManager::Help QMGameManager::miniGameSkip{
    &QMGameManager::_playingMiniGameID, &QMGameData::MiniGameSkip, &QMGameManager::OnMiniGameSkip,
    Common::LEVEL_MINI_GAME_SKIP_GOLD_COIN_COUNT, Utility::AnalyticsLevelMiniGameSkipEvent};
const QMGameManager::Help QMGameManager::hiddenGameSkip{
    &QMGameManager::_playingHiddenGameID, &QMGameData::HiddenGameSkip, &QMGameManager::OnHiddenGameSkip,
    Common::LEVEL_HIDDEN_GAME_SKIP_GOLD_COIN_COUNT, Utility::AnalyticsLevelHiddenGameSkipEvent};

void QMGameManager::Ask(const Help& help, int hostID) {
  // Stored before anything else, because the yes on the video pop-up calls ShowPuzzleVideo, which
  // has no id and reads this field.
  this->*help.host = hostID;
  List<std::string>& levels = QMDataManager->QMGameData.*help.marks;
  const int level = QMDataManager->GetCurrentLevel() - 1;
  // Hosts count from 1, characters from 0. In level 3 host 2 is levels[2][1]; with the text "000"
  // ids 1 to 3 have a mark, and 0 or 4 have none.
  const bool hasMark = levels.IsIndex(level) && hostID >= 1 && hostID <= static_cast<int>(levels[level].size());
  // Free play and a used mark take the short way: no mark is written, nothing is saved and nothing
  // is reported.
  if (QMDataManager->GetIsFreeForNow() || (hasMark && levels[level][hostID - 1] == '1')) {
    if (&help != &puzzleVideo) return Grant(help);
    if (Common::UseOnlyCoins)
      ShowPopUp(PopUpPageID::PUZZLE_VIDEO_PAID);
    else
      ShowPopUp(PopPageID::CONFIRMATION_PANEL_PUZZLE_VIDEO);
    return;
  }
  // A host without a mark still gets its help. As nothing can be remembered for it, each later
  // request counts as a first one and is reported again.
  if (hasMark) {
    // For host 2 the text "000" becomes "010", so the next request takes the short way above.
    levels[level] = Common::ChangeCharInString(levels[level], hostID - 1, '1');
    QMDataManager->SaveGameData();
  }
  Grant(help);
  if (help.notes == Help::FirstHint) OnHintUsed();
  const ZARN_QOX::GameData& player = ZARN_QOX::DataManager::PlayerRecord();
  help.report(player.CurrentLevelCategory, Utility::GetCurrentLevelNumberFromCategory(player), hostID);
}
void QMGameManager::Grant(const Help& help) {
  (this->*help.event).Raise(this->*help.host);
  // Sits here and not in Ask, so that repeated and free help is counted as well.
  if (help.notes == Help::EveryHint) OnHintUsed();
  OnCoinUsed(help.coins);
}

void QMGameManager::OnClickPuzzleSkip(int puzzleID) { Ask(puzzleSkip, puzzleID); }
void QMGameManager::OnClickPuzzlePaidHint(int puzzleID) { Ask(puzzlePaidHint, puzzleID); }
void QMGameManager::OnClickPuzzleVideo(int puzzleID) { Ask(puzzleVideo, puzzleID); }
void QMGameManager::OnClickSolvingSkip(int solvingID) { Ask(solvingSkip, solvingID); }
void QMGameManager::OnClickMiniGamePaidHint(int miniGameID) { Ask(miniGamePaidHint, miniGameID); }
void QMGameManager::OnClickMiniGameSkip(int miniGameID) { Ask(miniGameSkip, miniGameID); }
void QMGameManager::OnClickHiddenGameSkip(int hiddenGameID) { Ask(hiddenGameSkip, hiddenGameID); }
void QMGameManager::ShowPuzzleSkip() { Grant(puzzleSkip); }
void QMGameManager::ShowPuzzlePaidHint() { Grant(puzzlePaidHint); }
void QMGameManager::ShowPuzzleVideo() { Grant(puzzleVideo); }
void QMGameManager::ShowSolvingSkip() { Grant(solvingSkip); }
void QMGameManager::ShowMiniGamePaidHint() { Grant(miniGamePaidHint); }
void QMGameManager::ShowMiniGameSkip() { Grant(miniGameSkip); }
void QMGameManager::ShowHiddenGameSkip() { Grant(hiddenGameSkip); }

// Moves that are bought

struct QMGameManager::Moves {
  // Kept in the same fields as for Help, so a puzzle has one current id for skips, hints, videos
  // and moves; the latest click wins.
  int QMGameManager::*host;
  Event<int> QMGameManager::*event;
  int coins;
  ZARN_QOX::DeductGoldCoinCountID inCoins;
  ZARN_QOX::DeductHintCountID inHints;
};
const QMGameManager::Moves QMGameManager::puzzleMoves{&QMGameManager::_playingPuzzleID,
                                                      &QMGameManager::OnPuzzleOutOfMovesUseHint,
                                                      Common::LEVEL_PUZZLE_OUT_OF_MOVES_USE_GOLD_COIN_COUNT,
                                                      PUZZLE_OUT_OF_MOVES_USE_COINS, SHOW_PUZZLE_OUT_OF_MOVES_USE_HINT};
const QMGameManager::Moves QMGameManager::miniGameMoves{
    &QMGameManager::_playingMiniGameID, &QMGameManager::OnMiniGameOutOfMovesUseHint,
    Common::LEVEL_MINI_GAME_OUT_OF_MOVES_USE_GOLD_COIN_COUNT, MINI_GAME_OUT_OF_MOVES_USE_COINS,
    SHOW_MINI_GAME_OUT_OF_MOVES_USE_HINT};

void QMGameManager::Buy(const Moves& moves, int hostID) {
  this->*moves.host = hostID;
  // Evaluated from left to right, which keeps the purse untouched in free play and when it is
  // empty. Just one of the two Deduct calls runs, and its result decides.
  const bool paid = QMDataManager->GetIsFreeForNow() ||
                    (CanPay() && (Common::UseOnlyCoins ? QMDataManager->DeductGoldCoinCount(moves.inCoins)
                                                       : QMDataManager->DeductHintCount(moves.inHints)));
  if (paid)
    Grant(moves);
  else
    ShowNotEnough(Currency());
}
void QMGameManager::Grant(const Moves& moves) {
  (this->*moves.event).Raise(this->*moves.host);
  // Bought moves count as a hint every time, in free play too. The guards in OnHintUsed and
  // OnCoinUsed let one of the two through.
  OnHintUsed();
  OnCoinUsed(moves.coins);
}

void QMGameManager::OnClickPuzzleOutOfMovesUseHint(int puzzleID) { Buy(puzzleMoves, puzzleID); }
void QMGameManager::OnClickMiniGameOutOfMovesUseHint(int miniGameID) { Buy(miniGameMoves, miniGameID); }
void QMGameManager::ShowPuzzleOutOfMovesUseHint() { Grant(puzzleMoves); }
void QMGameManager::ShowMiniGameOutOfMovesUseHint() { Grant(miniGameMoves); }

// Moves for an advert: the reward comes back as an event.
void QMGameManager::OnClickPuzzleOutOfMovesWatchAds(int puzzleID) {
  // The advert's reward returns through an event that carries no id, so
  // ShowPuzzleOutOfMovesWatchAds depends on this field.
  _playingPuzzleID = puzzleID;
  // Alone there is no advert to show, and the moves are granted at once.
  if (BaseGameManager)
    BaseGameManager->ShowRewardedAds(ZARN_QOX::AdvertReward::PuzzleMoves);
  else
    ShowPuzzleOutOfMovesWatchAds();
}
void QMGameManager::OnClickMiniGameOutOfMovesWatchAds(int miniGameID) {
  _playingMiniGameID = miniGameID;
  if (BaseGameManager)
    BaseGameManager->ShowRewardedAds(ZARN_QOX::AdvertReward::MiniGameMoves);
  else
    ShowMiniGameOutOfMovesWatchAds();
}
void QMGameManager::ShowPuzzleOutOfMovesWatchAds() { OnPuzzleOutOfMovesWatchAds.Raise(_playingPuzzleID); }
void QMGameManager::ShowMiniGameOutOfMovesWatchAds() { OnMiniGameOutOfMovesWatchAds.Raise(_playingMiniGameID); }

// The race against the clock costs what moves cost, and pays as much.
void QMGameManager::OnClickPuzzleChallengeAccept(int puzzleID) {
  _playingPuzzleID = puzzleID;
  // Coins are tested directly and not through CanPay, which would look at the hints when
  // UseOnlyCoins is off. The race takes coins in both modes, so the store is also asked for coins.
  if (QMDataManager->GetIsFreeForNow() ||
      (QMDataManager->GetGoldCoinCount() > 0 && QMDataManager->DeductGoldCoinCount(PUZZLE_OUT_OF_MOVES_USE_COINS)))
    OnPuzzleChallengeAccept.Raise(puzzleID);
  else
    ShowNotEnough(StorePageID::Coin);
}
void QMGameManager::OnPuzzleChallengeCompleted() {
  constexpr int reward = 5;
  if (BaseGameManager)
    BaseGameManager->OnGoldCoinCollectEffect(reward, true);
  else
    QMDataManager->Give([](auto& purse) { purse.AddGoldCoinCount(reward, 1); });
}

// Only remembered: nothing asks for these.
void QMGameManager::OnClickMiniGameBuy(int miniGameID, std::string buySprite) {
  _playingMiniGameID = miniGameID;
  // QMPopUpPage reads this field when it shows the panel for buying in a mini game, so it has to
  // be set before that panel opens.
  _playingMiniGameBuyObjectSprite = std::move(buySprite);
}
void QMGameManager::OnClickPuzzleEasy(int puzzleID) { _playingPuzzleID = puzzleID; }
void QMGameManager::OnClickPuzzleMedium(int puzzleID) { _playingPuzzleID = puzzleID; }

}  // namespace QM_Common
