/*
 * Connects the buttons of a level and of its puzzles, solvings, mini games and hunts with the game
 * manager. A press goes out as a request, for a host with its id; the game manager's events come
 * back with an id, by which the handlers here find the host and call it. OnCreated makes the game
 * manager, then Wire binds the buttons, ties the events and fills in the level's data. The same
 * object writes counts and prices beside the buttons, passes on the opening and closing of the
 * settings and store pages, and lets the level end only once.
 */
#include "level/hud/MainContainerLevelManager.h"

#include "level/hud/ValueCountButton.h"

#include <set>

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Report.h"
#include "engine/Scenes.h"
#include "engine/Text.h"
#include "engine/Tween.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/SaveManager.h"
#include "level/SceneFacts.h"
#include "level/hints/BaseHintManager.h"
#include "level/hud/EventOnSettingsPage.h"
#include "level/hud/EventOnStorePage.h"
#include "level/hud/ProgressManager.h"
#include "level/hud/QMDataManager.h"
#include "level/hud/QMGameManager.h"
#include "level/hud/SilverManager.h"
#include "level/hud/TimerManager.h"
#include "level/hunts/BaseHiddenGameHintManager.h"
#include "level/hunts/HiddenGameManager.h"
#include "level/puzzles/Hosts.h"
#include "level/puzzles/MiniGameManager.h"
#include "level/puzzles/PuzzleManager.h"
#include "level/puzzles/SolvingManager.h"
#include "platform/Device.h"
#include "state/BaseQMCommonClass.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"

COMPONENT(QM_Common::MainContainerLevelManager)

namespace QM_Common {

using Common = BaseQMCommonClass;

void MainContainerLevelManager::OnCreated() { SetUpMainContainerLevelManager(); }

void MainContainerLevelManager::SetUpMainContainerLevelManager() {
  // The level has to be found first, since its FolderName decides the name given below.
  FindLevel(BaseLevelManager);
  // One game manager serves all chapters; only its name differs.
  Object& made = Object::Copy(Common::GetQMGameManagerPath(ZARN_QOX::QM1));
  made.SetName(Common::GetQMGameManagerName(BaseLevelManager->FolderName));
  GameManager = made.Get<QMGameManager>();
  GameManager->InitiateGameManager();
}

// Wires at once when OnCreated has set the game manager. Otherwise WaitAndWire looks again every
// 0.1 seconds, and until it succeeds no button is bound and no event is tied.
void MainContainerLevelManager::OnFirstFrame() {
  if (GameManager)
    Wire();
  else
    Start(WaitAndWire());
}
engine::Routine MainContainerLevelManager::WaitAndWire() {
  while (!GameManager) co_await engine::Seconds(0.1f);
  Wire();
}

// The order counts. Events are tied before UpdateUI is called, so that an update raised by it is
// heard here, and the level number and the chapter's data are set before the labels are written
// from them.
void MainContainerLevelManager::Wire() {
  BindButtons();
  Listen(true);
  GameManager->SetCurrentLevel(LevelID);
  InitializeLevelGameManagerData();
  GameManager->UpdateUI();
  // The silver manager hears of a reward only when the game manager reports one; a scene without a
  // silver manager skips this.
  if (!GameManager->OnLevelRewarded()) return;
  if (SilverManager* silver = engine::Scenes::Find<SilverManager>()) silver->OnLevelRewarded();
}

// The chapter goes in first because the number of levels is looked up by it. Saving comes last,
// after both have been set.
void MainContainerLevelManager::InitializeLevelGameManagerData() {
  QMDataManager& data = *GameManager->QMDataManager;
  data.SaveFolderName = ZARN_QOX::DataManager::PlayerRecord().CurrentLevelCategory;
  data.QMGameData.numTotalLevels = UTF::UtilityClass::GetTotalNoOfLevels(data.SaveFolderName, {});
  data.SetQMGameData();
  data.SaveGameData();
}

// Runs once, from Wire. Empty entries in the lists of hosts are passed over, so one hole does not
// keep the other hosts from being bound.
void MainContainerLevelManager::BindButtons() {
  // What a host's button asks the game manager for
  const auto ask = [&](const Ref<engine::Button>& button, void (QMGameManager::*request)(int), int host) {
    // The id is copied now, while the game manager is read at the press. A host whose id changed
    // after this would still send the old one.
    Bind(this, button, [this, request, host] { ((*GameManager).*request)(host); });
  };

  Bind(this, WalkthroughButton, &MainContainerLevelManager::OnClickWalkthroughButton);
  Bind(this, SettingsButton, &MainContainerLevelManager::OnClickSettingsButton);
  // The level's walkthrough button is bound but ends up hidden in every chapter. For QM7 it is
  // also moved to x = -371 and keeps its y.
  if (WalkthroughButton) {
    Object& button = WalkthroughButton->Owner();
    if (ZARN_QOX::DataManager::PlayerRecord().CurrentLevelCategory == ZARN_QOX::QM7)
      button.SetAnchoredPosition({-371, button.AnchoredPosition().y});
    button.Activate(false);
  }

  for (const Ref<PuzzleManager>& puzzle : PuzzleManagers) {
    if (!puzzle) continue;
    const int id = puzzle->PuzzleUniqueID;
    // Opening the store concerns no particular host, so this button sends no id.
    Bind(this, puzzle->CoinButton, &MainContainerLevelManager::OnClickStoreButton);
    ask(puzzle->SkipButton, &QMGameManager::OnClickPuzzleSkip, id);
    ask(puzzle->PaidHintButton, &QMGameManager::OnClickPuzzlePaidHint, id);
    ask(puzzle->WalkthroughButton, &QMGameManager::OnClickPuzzleVideo, id);
    ask(puzzle->EasyModeButton, &QMGameManager::OnClickPuzzleEasy, id);
    ask(puzzle->MediumModeButton, &QMGameManager::OnClickPuzzleMedium, id);
    // Makes the same request as SkipButton, so the game manager cannot tell which of the two was
    // pressed.
    ask(puzzle->OutOfMovesSkipButton, &QMGameManager::OnClickPuzzleSkip, id);
    ask(puzzle->OutOfMovesBuyWithHintButton, &QMGameManager::OnClickPuzzleOutOfMovesUseHint, id);
    ask(puzzle->OutOfMovesBuyWithAdsButton, &QMGameManager::OnClickPuzzleOutOfMovesWatchAds, id);
    ask(puzzle->ChallengeAcceptButton, &QMGameManager::OnClickPuzzleChallengeAccept, id);
    SetShown(puzzle->WalkthroughButton, false);
  }
  for (const Ref<MiniGameManager>& game : MiniGameManagers) {
    if (!game) continue;
    const int id = game->MiniGameUniqueID;
    Bind(this, game->CoinButton, &MainContainerLevelManager::OnClickStoreButton);
    ask(game->PaidHintButton, &QMGameManager::OnClickMiniGamePaidHint, id);
    // A mini game can have several skip buttons; all of them send the same id.
    for (const Ref<engine::Button>& button : game->SkipButtons) ask(button, &QMGameManager::OnClickMiniGameSkip, id);
    // A purchase sends the picture of the object along with the id, so the lambda keeps the whole
    // host and reads both at the press.
    Bind(this, game->BuyObjectButton, [this, game] { OnClickMiniGameBuy(game); });
    ask(game->OutOfMovesBuyWithHintButton, &QMGameManager::OnClickMiniGameOutOfMovesUseHint, id);
    ask(game->OutOfMovesBuyWithAdsButton, &QMGameManager::OnClickMiniGameOutOfMovesWatchAds, id);
  }
  // Of solvings and hunts, only the skip button is bound here.
  for (const Ref<SolvingManager>& solving : SolvingManagers)
    if (solving) ask(solving->SkipButton, &QMGameManager::OnClickSolvingSkip, solving->SolvingUniqueID);
  for (const Ref<HiddenGameManager>& hunt : HiddenGameManagers)
    if (hunt) ask(hunt->SkipButton, &QMGameManager::OnClickHiddenGameSkip, hunt->HiddenGameUniqueID);
}

// One list serves both for tying and for untying, so whatever Wire ties is untied by OnDestroyed.
// An event added here is covered in both directions.
void MainContainerLevelManager::Listen(bool on) {
  const auto tie = [this, on](auto& event, auto answer) { Hosts::Listen(this, event, answer, on); };
  using HUD = MainContainerLevelManager;
  // There may be no game manager, for example when the scene ends while WaitAndWire is still
  // waiting. Then there is nothing of it to untie.
  if (QMGameManager* game = GameManager.Get()) {
    tie(game->OnSettingsPageOpened, &HUD::OnSettingsPageOpened);
    tie(game->OnSettingsPageClosed, &HUD::OnSettingsPageClosed);
    tie(game->OnStorePageOpened, &HUD::OnStorePageOpened);
    tie(game->OnStorePageClosed, &HUD::OnStorePageClosed);
    tie(game->OnUIUpdate, &HUD::OnUIUpdate);
    tie(game->OnHintCountUsed, &HUD::HintCountValueDecreaseAnimation);
    tie(game->OnVideoCountUsed, &HUD::VideoCountValueDecreaseAnimation);
    tie(game->OnSkipCountUsed, &HUD::SkipCountValueDecreaseAnimation);
    tie(game->OnLevelReset, &HUD::OnLevelReset);
    tie(game->OnHome, &HUD::OnHome);
    tie(game->OnLevelHint, &HUD::OnLevelHint);
    tie(game->OnLevelWalkthrough, &HUD::OnLevelWalkthrough);
    tie(game->OnPuzzleSkip, &HUD::OnPuzzleSkip);
    tie(game->OnPuzzlePaidHint, &HUD::OnPuzzlePaidHint);
    tie(game->OnPuzzleVideo, &HUD::OnPuzzleVideo);
    tie(game->OnPuzzleEasy, &HUD::OnPuzzleEasy);
    tie(game->OnPuzzleMedium, &HUD::OnPuzzleMedium);
    tie(game->OnPuzzleOutOfMovesUseHint, &HUD::OnPuzzleOutOfMovesUseHint);
    tie(game->OnPuzzleOutOfMovesWatchAds, &HUD::OnPuzzleOutOfMovesWatchAds);
    tie(game->OnPuzzleChallengeAccept, &HUD::OnPuzzleChallengeAccepted);
    tie(game->OnSolvingSkip, &HUD::OnSolvingSkip);
    tie(game->OnMiniGamePaidHint, &HUD::OnMiniGamePaidHint);
    tie(game->OnMiniGameSkip, &HUD::OnMiniGameSkip);
    tie(game->OnMiniGameBuy, &HUD::OnMiniGameBuy);
    tie(game->OnMiniGameOutOfMovesUseHint, &HUD::OnMiniGameOutOfMovesUseHint);
    tie(game->OnMiniGameOutOfMovesWatchAds, &HUD::OnMiniGameOutOfMovesWatchAds);
    tie(game->OnLevelSkip, &HUD::OnLevelSkip);
    tie(game->OnHiddenGameHint, &HUD::OnHiddenGameHint);
    tie(game->OnHiddenGameSkip, &HUD::OnHiddenGameSkip);
  }
  // Completion is raised by the level itself and not by the game manager, so it is tied apart from
  // the block above.
  if (BaseLevelManager) tie(BaseLevelManager->OnLevelCompleted, &HUD::OnLevelCompleted);
}

// Unties the events so that none of them calls into this object after it is gone, and stops the
// scene's tweens.
void MainContainerLevelManager::OnDestroyed() {
  Listen(false);
  engine::Tweens::KillAllOfScene(Owner());
}

// The pointer to member lets one search serve four kinds of host, whose id fields have different
// names. Empty entries never match. With the ids 4 and 7 in the list, a search for 7 finds index 1
// and returns the second host, while a search for 5 gives a negative index and so an empty Ref,
// which callers must test for.
template <class Host>
static Ref<Host> Find(const List<Ref<Host>>& hosts, int Host::*id, int wanted) {
  const int index = hosts.IndexWhere([&](const Ref<Host>& host) { return host && (*host).*id == wanted; });
  return index < 0 ? Ref<Host>() : hosts[index];
}
Ref<PuzzleManager> MainContainerLevelManager::FindPuzzleManager(int puzzleID) const {
  return Find(PuzzleManagers, &PuzzleManager::PuzzleUniqueID, puzzleID);
}
Ref<SolvingManager> MainContainerLevelManager::FindSolvingManager(int solvingID) const {
  return Find(SolvingManagers, &SolvingManager::SolvingUniqueID, solvingID);
}
Ref<MiniGameManager> MainContainerLevelManager::FindMiniGameManager(int miniGameID) const {
  return Find(MiniGameManagers, &MiniGameManager::MiniGameUniqueID, miniGameID);
}
Ref<HiddenGameManager> MainContainerLevelManager::FindHiddenGameManager(int hiddenGameID) const {
  return Find(HiddenGameManagers, &HiddenGameManager::HiddenGameUniqueID, hiddenGameID);
}

void MainContainerLevelManager::OnClickWalkthroughButton() {
  PlaySound(MainContainerAudioManager, 0);
  GameManager->OnClickLevelWalkthroughButton();
}
void MainContainerLevelManager::OnClickSettingsButton() {
  PlaySound(MainContainerAudioManager, 0);
  GameManager->OpenSettingsPage();
}
void MainContainerLevelManager::OnClickStoreButton() { GameManager->OpenStorePage(); }
void MainContainerLevelManager::OnClickHintButton() { GameManager->OnClickHintButton(); }
void MainContainerLevelManager::OnClickMiniGameBuy(Ref<MiniGameManager> miniGameManager) {
  GameManager->OnClickMiniGameBuy(miniGameManager->MiniGameUniqueID, miniGameManager->BuyObjectSprite);
}
// The methods from here to OnClickPuzzleMedium make the same requests as the buttons bound in
// BindButtons, for callers that have only an id. They do not look up the host, so an id that
// belongs to none is noticed only when the answer comes back.
void MainContainerLevelManager::OnClickPuzzleSkipButton(int puzzleID) { GameManager->OnClickPuzzleSkip(puzzleID); }
void MainContainerLevelManager::OnClickPuzzlePaidHint(int puzzleID) { GameManager->OnClickPuzzlePaidHint(puzzleID); }
void MainContainerLevelManager::OnClickPuzzleVideo(int puzzleID) { GameManager->OnClickPuzzleVideo(puzzleID); }
void MainContainerLevelManager::OnClickPuzzleOutOfMovesUseHint(int puzzleID) {
  GameManager->OnClickPuzzleOutOfMovesUseHint(puzzleID);
}
void MainContainerLevelManager::OnClickPuzzleOutOfMovesWatchAds(int puzzleID) {
  GameManager->OnClickPuzzleOutOfMovesWatchAds(puzzleID);
}
void MainContainerLevelManager::OnClickPuzzleChallengeAccept(int puzzleID) {
  GameManager->OnClickPuzzleChallengeAccept(puzzleID);
}
void MainContainerLevelManager::OnClickSolvingSkip(int solvingID) { GameManager->OnClickSolvingSkip(solvingID); }
void MainContainerLevelManager::OnClickMiniGamePaidHint(int miniGameID) {
  GameManager->OnClickMiniGamePaidHint(miniGameID);
}
void MainContainerLevelManager::OnClickMiniGameSkip(int miniGameID) { GameManager->OnClickMiniGameSkip(miniGameID); }
void MainContainerLevelManager::OnClickMiniGameOutOfMovesUseHint(int miniGameID) {
  GameManager->OnClickMiniGameOutOfMovesUseHint(miniGameID);
}
void MainContainerLevelManager::OnClickMiniGameOutOfMovesWatchAds(int miniGameID) {
  GameManager->OnClickMiniGameOutOfMovesWatchAds(miniGameID);
}
void MainContainerLevelManager::OnClickHiddenGameSkip(int hiddenGameID) {
  GameManager->OnClickHiddenGameSkip(hiddenGameID);
}
void MainContainerLevelManager::OnClickPuzzleEasy(int puzzleID) { GameManager->OnClickPuzzleEasy(puzzleID); }
void MainContainerLevelManager::OnClickPuzzleMedium(int puzzleID) { GameManager->OnClickPuzzleMedium(puzzleID); }

// A level without a hint manager ignores the request.
void MainContainerLevelManager::OnLevelHint() {
  if (BaseLevelManager->BaseHintManager) BaseLevelManager->BaseHintManager->OnHint();
}
void MainContainerLevelManager::OnLevelWalkthrough() { platform::Device::OpenAddress(LevelWalkthroughLink); }

// This handler and those that follow for hosts take the id from the event and look it up in the
// list of their kind. An id that no host has is ignored, so an event meant for something else does
// no harm here.
void MainContainerLevelManager::OnPuzzleSkip(int puzzleID) {
  if (const auto host = FindPuzzleManager(puzzleID)) host->PuzzleSkip();
}
void MainContainerLevelManager::OnPuzzlePaidHint(int puzzleID) {
  if (const auto host = FindPuzzleManager(puzzleID)) host->PuzzlePaidHint();
}
void MainContainerLevelManager::OnPuzzleVideo(int puzzleID) {
  if (const auto host = FindPuzzleManager(puzzleID)) host->PuzzleWalkthrough();
}
void MainContainerLevelManager::OnPuzzleEasy(int puzzleID) {
  if (const auto host = FindPuzzleManager(puzzleID)) host->PuzzleEasyMode();
}
void MainContainerLevelManager::OnPuzzleMedium(int puzzleID) {
  if (const auto host = FindPuzzleManager(puzzleID)) host->PuzzleMediumMode();
}
void MainContainerLevelManager::OnPuzzleOutOfMovesUseHint(int puzzleID) {
  if (const auto host = FindPuzzleManager(puzzleID)) host->PuzzleOutOfMovesUseHint();
}
void MainContainerLevelManager::OnPuzzleOutOfMovesWatchAds(int puzzleID) {
  if (const auto host = FindPuzzleManager(puzzleID)) host->PuzzleOutOfMovesWatchAd();
}
void MainContainerLevelManager::OnPuzzleChallengeAccepted(int puzzleID) {
  if (const auto host = FindPuzzleManager(puzzleID)) host->OnPuzzleChallengeAccept();
}
void MainContainerLevelManager::OnSolvingSkip(int solvingID) {
  if (const auto host = FindSolvingManager(solvingID)) host->SolvingSkip();
}
void MainContainerLevelManager::OnMiniGamePaidHint(int miniGameID) {
  if (const auto host = FindMiniGameManager(miniGameID)) host->MiniGamePaidHint();
}
void MainContainerLevelManager::OnMiniGameSkip(int miniGameID) {
  if (const auto host = FindMiniGameManager(miniGameID)) host->MiniGameSkip();
}
void MainContainerLevelManager::OnMiniGameBuy(int miniGameID) {
  if (const auto host = FindMiniGameManager(miniGameID)) host->MiniGameBuyObject();
}
void MainContainerLevelManager::OnMiniGameOutOfMovesUseHint(int miniGameID) {
  if (const auto host = FindMiniGameManager(miniGameID)) host->MiniGameOutOfMovesUseHint();
}
void MainContainerLevelManager::OnMiniGameOutOfMovesWatchAds(int miniGameID) {
  if (const auto host = FindMiniGameManager(miniGameID)) host->MiniGameOutOfMovesWatchAd();
}
// A hunt has a hint manager of its own, apart from the level's. Either the hunt or its hint
// manager may be absent, and then nothing happens.
void MainContainerLevelManager::OnHiddenGameHint(int hiddenGameID) {
  const auto host = FindHiddenGameManager(hiddenGameID);
  if (host && host->BaseHiddenGameHintManager) host->BaseHiddenGameHintManager->OnHint();
}
void MainContainerLevelManager::OnHiddenGameSkip(int hiddenGameID) {
  if (const auto host = FindHiddenGameManager(hiddenGameID)) host->HiddenGameSkip();
}

// The level's flag is set first, so that the scene event and the listeners already find the page
// marked as open.
void MainContainerLevelManager::OnSettingsPageOpened() {
  BaseLevelManager->SetIsInSettingsPage(true);
  OpenedSettingsPage.Raise();
  // Goes through a copy, because a listener may enable or disable an EventOnSettingsPage, whose
  // OnEnabled and OnDisabled change the list itself. Changing it during the loop would break the
  // iteration.
  for (const auto& listener : std::vector(EventOnSettingsPages))
    if (listener) listener->SettingsPageOpened();
}
// The flag is cleared before anyone is told, so that listeners already find the level out of the
// settings page.
void MainContainerLevelManager::OnSettingsPageClosed() {
  BaseLevelManager->SetIsInSettingsPage(false);
  ClosedSettingsPage.Raise();
  for (const auto& listener : std::vector(EventOnSettingsPages))
    if (listener) listener->SettingsPageClosed();
}
// Keeps the order used for the settings page: first the flag, then the scene event, then a copy of
// the listeners.
void MainContainerLevelManager::OnStorePageOpened() {
  BaseLevelManager->SetIsInStorePage(true);
  OpenedStorePage.Raise();
  for (const auto& listener : std::vector(EventOnStorePages))
    if (listener) listener->StorePageOpened();
}
void MainContainerLevelManager::OnStorePageClosed() {
  BaseLevelManager->SetIsInStorePage(false);
  ClosedStorePage.Raise();
  for (const auto& listener : std::vector(EventOnStorePages))
    if (listener) listener->StorePageClosed();
}
// While there is no game manager, voice-over counts as on.
bool MainContainerLevelManager::GetIsVoiceOverOn() const { return !GameManager || GameManager->GetIsVoiceOverOn(); }

// What one pair of texts beside a button has to show. The first member points into this object or
// into a host, so the labels are built anew for each update and not kept.
struct MainContainerLevelManager::Label {
  const ValueCountButton* of;
  int (QMDataManager::*count)() const;  // what pays while every kind of help has a count of its own
  // The price in coins applies while UseOnlyCoins holds; otherwise uses is the number taken from
  // the label's own count.
  int coins, uses;
};

// Collects the labels of the level and of its hosts, so that OnUIUpdate can treat them alike. The
// level gives two, a puzzle or mini game three, a solving or hunt two: a level with one puzzle and
// one hunt has 2 + 3 + 2 = 7.
std::vector<MainContainerLevelManager::Label> MainContainerLevelManager::Labels() {
  const QMDataManager& data = *GameManager->QMDataManager;
  using enum ZARN_QOX::DeductGoldCoinCountID;
  constexpr auto hints = &QMDataManager::GetHintCount, videos = &QMDataManager::GetVideoCount,
                 skips = &QMDataManager::GetSkipCount;
  // Serves both as the puzzle's price and as the measure for solvingHint. That product is formed
  // before the division so that whole numbers lose less: a count of 2, a price of 150 and a base
  // of 100 would give 3, while dividing first would give 2.
  const int puzzleHint = data.GoldCoinPrice(PUZZLE_HINT);
  // Where each kind of help has a count, that of riddles grows as the price of a puzzle's hint does.
  const int solvingHint = Common::LEVEL_SOLVING_HINT_COUNT * puzzleHint / Common::LEVEL_PUZZLE_HINT_GOLD_COIN_COUNT;

  std::vector<Label> labels = {{&HintCountButton, hints, data.GoldCoinPrice(LEVEL_HINT), Common::LEVEL_HINT_COUNT},
                               {&VideoCountButton, videos, data.GoldCoinPrice(LEVEL_VIDEO), Common::LEVEL_VIDEO_COUNT}};
  for (const Ref<PuzzleManager>& puzzle : PuzzleManagers)
    if (puzzle)
      labels.insert(
          labels.end(),
          {{&puzzle->PuzzleHintText, hints, puzzleHint, Common::LEVEL_PUZZLE_HINT_COUNT},
           {&puzzle->PuzzleSkipText, skips, data.GoldCoinPrice(PUZZLE_SKIP), Common::LEVEL_PUZZLE_SKIP_COUNT},
           {&puzzle->PuzzleVideoText, videos, data.GoldCoinPrice(PUZZLE_VIDEO), Common::LEVEL_PUZZLE_VIDEO_COUNT}});
  // The skip text for a lost game shows the same count and price as the ordinary one, so both have
  // to be listed to stay equal.
  for (const Ref<MiniGameManager>& game : MiniGameManagers)
    if (game)
      labels.insert(
          labels.end(),
          {{&game->MiniGamePaidHintText, hints, data.GoldCoinPrice(MINI_GAME_HINT), Common::LEVEL_MINI_GAME_HINT_COUNT},
           {&game->MiniGameSkipText, skips, data.GoldCoinPrice(MINI_GAME_SKIP), Common::LEVEL_MINI_GAME_SKIP_COUNT},
           {&game->MiniGameLoseSkipText, skips, data.GoldCoinPrice(MINI_GAME_SKIP),
            Common::LEVEL_MINI_GAME_SKIP_COUNT}});
  // A solving's hint has a fixed price in coins and a count that grows, while a puzzle's hint has
  // a price that varies and a fixed count.
  for (const Ref<SolvingManager>& solving : SolvingManagers)
    if (solving)
      labels.insert(
          labels.end(),
          {{&solving->SolvingHintText, hints, Common::LEVEL_SOLVING_HINT_GOLD_COIN_COUNT, solvingHint},
           {&solving->SolvingSkipText, skips, data.GoldCoinPrice(SOLVING_SKIP), Common::LEVEL_SOLVING_SKIP_COUNT}});
  for (const Ref<HiddenGameManager>& hunt : HiddenGameManagers)
    if (hunt)
      labels.insert(labels.end(), {{&hunt->HiddenGameHintText, hints, data.GoldCoinPrice(HIDDEN_GAME_HINT),
                                    Common::LEVEL_HIDDEN_GAME_HINT_COUNT},
                                   {&hunt->HiddenGameSkipText, skips, data.GoldCoinPrice(HIDDEN_GAME_SKIP),
                                    Common::LEVEL_HIDDEN_GAME_SKIP_COUNT}});
  return labels;
}

// Rewrites all labels from the current data whenever the game manager reports a change. Texts that
// a host leaves out are skipped one by one, so a button may show a count without a price.
void MainContainerLevelManager::OnUIUpdate() {
  const QMDataManager& data = *GameManager->QMDataManager;
  for (const Label& label : Labels()) {
    const ValueCountButton& texts = *label.of;
    // With UseOnlyCoins every label shows the same balance of coins; otherwise each shows the
    // count that its member pointer selects.
    if (texts.CountText)
      texts.CountText->Write(engine::ToText(Common::UseOnlyCoins ? data.GetGoldCoinCount() : (data.*label.count)()));
    // Compares addresses, not contents: only the level's own two labels are meant. They show a
    // price without having a ReduceCountText, whereas a host's label needs one.
    const bool isOwn = label.of == &HintCountButton || label.of == &VideoCountButton;
    // A price of 50 is written as -50, and as 0 without a sign while help is free.
    if (texts.ReduceValueText && (isOwn || texts.ReduceCountText))
      texts.ReduceValueText->Write(
          data.GetIsFreeForNow() ? "0" : "-" + engine::ToText(Common::UseOnlyCoins ? label.coins : label.uses));
  }
}

// The level is saved before what it pays, and forgets its time only when the player has it: a killed game may come to
// this end again.
void MainContainerLevelManager::EndLevel(int how) {
  // Both names are copied before the congratulations page is loaded, so the resets below still
  // concern this level whatever that call changes.
  const std::string folder = BaseLevelManager->GetFolderName(), level = BaseLevelManager->CurrentLevelName;
  const TimerManager* timer = BaseLevelManager->TimerManager.Get();
  SaveManager::WriteLevelData();
  // The time is passed in whole units with the fraction cut off, so 83.7 becomes 83. A level
  // without a timer passes 0.
  GameManager->LoadCongratulationsPage(how, timer ? static_cast<int>(timer->Timer) : 0);
  SaveManager::ResetLevelData(folder, level);
  // Only a completed level, with how at 0, clears its silver record as well; a skipped one, with
  // 1, keeps it.
  if (how == 0) SaveManager::ResetLevelSilverManagerData(folder, level);
}
void MainContainerLevelManager::OnLevelCompleted() {
  // Completion, skip and reset share hasEnded, so the first of them wins and the others return at
  // once. The exchange sets the flag before any work is done, which also stops a second event
  // raised while the level is ending.
  if (std::exchange(hasEnded, true)) return;
  // Progress is completed before EndLevel writes the level's data.
  if (BaseLevelManager->ProgressManager) BaseLevelManager->ProgressManager->Complete();
  EndLevel(0);
}
// A skip ends the level in the same way but leaves the progress as it stands.
void MainContainerLevelManager::OnLevelSkip() {
  if (!std::exchange(hasEnded, true)) EndLevel(1);
}
// Unlike EndLevel, a reset neither writes the level's data nor loads the congratulations page. The
// timer is stopped before the data is cleared.
void MainContainerLevelManager::OnLevelReset() {
  if (std::exchange(hasEnded, true)) return;
  if (BaseLevelManager->TimerManager) BaseLevelManager->TimerManager->StopTimer(true);
  SaveManager::ResetLevelData(BaseLevelManager->GetFolderName(), BaseLevelManager->CurrentLevelName);
}
// Going home does not count as an end: hasEnded stays as it is and the level's data is saved, not
// reset.
void MainContainerLevelManager::OnHome() {
  BaseLevelManager->Save();
  if (BaseLevelManager->TimerManager) BaseLevelManager->TimerManager->UpdateTimerData();
}

// Only reports what is wrong with the scene and changes nothing.
void MainContainerLevelManager::Check(engine::Report& report) const {
  const SceneFacts facts(*this, report);
  if (LevelID < 1 || LevelID > 20) report.Problem("LevelID", "must be 1 to 20, the level's number in its chapter");
  // Each use of a host's help is a mark at its number.
  const auto check = [&]<class Host>(std::string_view list, const List<Ref<Host>>& hosts, int Host::*id) {
    // An empty entry counts as id 0 and is reported like any id out of range. A repeated id fails
    // at the insert: with 1, 2, 2 the entry at index 2 is reported. Ids out of range never enter
    // the set, because the tests before the insert stop them.
    std::set<int> ids;
    for (int i = 0; i < hosts.Count(); ++i)
      if (const int own = hosts[i] ? (*hosts[i]).*id : 0; own < 1 || own > 10 || !ids.insert(own).second)
        report.Problem(SceneFacts::Item(list, i), "its id must be 1 to 10 and its own: " + engine::ToText(own));
    // The opposite direction: hosts found in the scene must also be in the list, because
    // BindButtons and the lookups by id go through the lists only.
    for (Host* host : facts.FindAll<Host>())
      if (!hosts.Has(host)) report.Problem(list, host->Owner().Path() + " is missing: its buttons would be dead");
  };
  // Each call has a set of its own, so a puzzle and a mini game may both have the id 1.
  check("PuzzleManagers", PuzzleManagers, &PuzzleManager::PuzzleUniqueID);
  check("SolvingManagers", SolvingManagers, &SolvingManager::SolvingUniqueID);
  check("MiniGameManagers", MiniGameManagers, &MiniGameManager::MiniGameUniqueID);
  check("HiddenGameManagers", HiddenGameManagers, &HiddenGameManager::HiddenGameUniqueID);
}

}  // namespace QM_Common
