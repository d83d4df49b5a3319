/*
 * Carries requests from a mini-game's side to the coin manager, and the coin manager's events
 * back. Most requests go through AskIfThere, which answers false or 0 when there is no coin
 * manager. The win without a stated amount and the three questions fall back on ShowInstead, which
 * shows a panel and then raises the event the game waits for. InitializeEarnCoinManager has to run
 * before any event of the coin manager can arrive.
 */
#include "minigames/hub/QMEarnCoinManager.h"

#include "engine/Class.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::QMEarnCoinManager)

namespace QM_Common {

using Hub = ZARN_QOX::BaseEarnCoinManager;
using Relay = QMEarnCoinManager;

namespace {

// Each row pairs an event of the coin manager with the method that raises its counterpart here.
// Adding and removing listeners both walk this table, so a new row is enough to keep the two in
// step.
constexpr struct {
  Event<> Hub::*said;
  void (Relay::*passOn)();
} news[] = {{&Hub::OnPuzzleReset, &Relay::OnPuzzleReset},
            {&Hub::OnPuzzleContinue, &Relay::OnPuzzleContinue},
            {&Hub::OnPuzzlePlay, &Relay::OnPuzzlePlay},
            {&Hub::OnPuzzlePause, &Relay::OnPuzzlePause},
            {&Hub::GiveHintsWatchAds, &Relay::OnGiveHintWatchAds},
            {&Hub::OnPuzzleNext, &Relay::onPuzzleNext}};

}  // namespace

void Relay::InitializeEarnCoinManager() {
  if (!BaseEarnCoinManager) return;
  // It is set up before the listeners are added, so they are not yet there for anything it raises
  // meanwhile.
  BaseEarnCoinManager->InitialzeManager();
  for (const auto& [said, passOn] : news) ((*BaseEarnCoinManager).*said).Add(this, passOn);
}
void Relay::OnDestroyed() {
  // If the coin manager outlives this object, its events must not go on naming it as a listener.
  // If it is gone already, there is nothing to take back.
  if (!BaseEarnCoinManager) return;
  for (const auto& [said, passOn] : news) ((*BaseEarnCoinManager).*said).Remove(this, passOn);
}

void Relay::AddCoinAndAnimate(int PuzzleID, float delayTime) {
  // The game still has to go on after a win: the panel stands in for the payment, and the continue
  // event follows 2 seconds later.
  if (!BaseEarnCoinManager) return ShowInstead(&Relay::OnPuzzleContinue);
  BaseEarnCoinManager->AddCoinAndAnimate(PuzzleID, delayTime);
}
void Relay::AddCoinAndAnimate(int coinValue, int PuzzleID, float delayTime) {
  AskIfThere(BaseEarnCoinManager, [&](Hub& hub) { hub.AddCoinAndAnimate(coinValue, PuzzleID, delayTime); });
}
void Relay::AddCoinAtRuntime(int coinValue) {
  AskIfThere(BaseEarnCoinManager, [&](Hub& hub) { hub.AddCoinAndAnimateRuntime(coinValue); });
}
void Relay::AddCoinAtRuntime(int coinValue, Ref<Object> transform) {
  AskIfThere(BaseEarnCoinManager, [&](Hub& hub) { hub.AddCoinAndAnimateRuntime(coinValue, transform); });
}
void Relay::MiniGameLevelCompleted(int level, int puzzleID) {
  AskIfThere(BaseEarnCoinManager, [&](Hub& hub) { hub.MiniGameLevelCompleted(level, puzzleID); });
}
void Relay::SaveMiniGameCompletedNew(int levelIndex) {
  AskIfThere(BaseEarnCoinManager, [&](Hub& hub) { hub.SaveMiniGameCompletedNew(levelIndex); });
}
bool Relay::ReduceCoun(int coinValue, int puzlID) {
  // Without a coin manager this is false, so a caller that hands something out only on true gives
  // nothing away. The amount is passed on as it is, also a negative one that brings gold back.
  return AskIfThere(BaseEarnCoinManager, [&](Hub& hub) { return hub.CoinReduce(coinValue, puzlID); });
}
bool Relay::reduceCoinCount(int coinValue, int puzlID) {
  return AskIfThere(BaseEarnCoinManager, [&](Hub& hub) { return hub.reduceCoinCount(coinValue, puzlID); });
}
int Relay::GetStarCount() {
  return AskIfThere(BaseEarnCoinManager, [](Hub& hub) { return hub.GetStarCount(); });
}
void Relay::AddStar(int star) {
  AskIfThere(BaseEarnCoinManager, [&](Hub& hub) { hub.AddStar(star); });
}
void Relay::OpenStorePanel(int id) {
  AskIfThere(BaseEarnCoinManager, [&](Hub& hub) { hub.OpenStorePanel(id); });
}
void Relay::LoadIntertitialAds(int levelIndex) {
  AskIfThere(BaseEarnCoinManager, [&](Hub& hub) { hub.LoadIntertitialAds(levelIndex); });
}
void Relay::ShowBannerAds(ZARN_QOX::MiniGameBannerPos pos) {
  AskIfThere(BaseEarnCoinManager, [&](Hub& hub) { hub.ShowBannerAd(pos); });
}
void Relay::HideBannerAds() {
  AskIfThere(BaseEarnCoinManager, [](Hub& hub) { hub.HideBannerAd(); });
}
void Relay::LoadCommonRewardedAd() {
  AskIfThere(BaseEarnCoinManager, [](Hub& hub) { hub.LoadCommonRewardedAd(); });
}
bool Relay::LoadLink(std::string link) {
  // No coin manager gives the same false as a link that was not opened.
  return AskIfThere(BaseEarnCoinManager, [&](Hub& hub) { return hub.LoadLink(link); });
}
void Relay::GoHome() {
  AskIfThere(BaseEarnCoinManager, [](Hub& hub) { hub.GoHome(); });
}

void Relay::ShowPuzzleResetPanel() {
  // Without a coin manager there is nobody to ask the player, so the reset comes after the panel
  // as if the answer had been yes. The next two questions do the same.
  BaseEarnCoinManager ? BaseEarnCoinManager->ShowPuzzleResetPanel() : ShowInstead(&Relay::OnPuzzleReset);
}
void Relay::ShowPuzzleOutOfMovesPanel() {
  BaseEarnCoinManager ? BaseEarnCoinManager->ShowPuzzleOutOfMovesPanel() : ShowInstead(&Relay::OnPuzzleReset);
}
void Relay::ShowPuzzleRestartPanel() {
  BaseEarnCoinManager ? BaseEarnCoinManager->ShowPuzzleRestartPanel() : ShowInstead(&Relay::OnPuzzleReset);
}

void Relay::ShowInstead(void (Relay::*afterwards)()) {
  SetShown(CoinCollectPanel, true);
  // Hiding the panel and telling the game are separate calls with the same delay, so
  // HideCoinCollectPanel raises nothing when it is used by itself.
  CallLater(&Relay::HideCoinCollectPanel, 2);
  CallLater(afterwards, 2);
}
void Relay::HideCoinCollectPanel() { SetShown(CoinCollectPanel, false); }

}  // namespace QM_Common
