/*
 * Declares the component that stands between a level's buttons, its puzzles and games, and the
 * game manager. A press enters through an OnClick method, mostly with the ID of one host, and what
 * is granted comes in through the On methods further down, again by ID where a single host is
 * concerned. The Find methods answer for such an ID with a manager of the matching kind. Setting
 * up and wiring are separate from this traffic and sit mostly in the private part.
 */
#pragma once
#include <vector>

#include "engine/Component.h"
#include "level/Names.h"
#include "level/hud/ValueCountButton.h"

namespace QM_Common {

// The level's controls: it makes the game manager, wires all hosts' buttons to it, routes what was paid for back to its
// host, and ends the level.
class MainContainerLevelManager : public engine::Component {
 public:
  // Not named in FIELDS, unlike the references that follow, because it is made by this class.
  Ref<QMGameManager> GameManager;
  // Inside the class this member hides the type of the same name, so the type has to be written
  // with its namespace here and wherever else the class needs it.
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  int LevelID = -1;  // the level's number in its chapter
  int NumBGs = -1;   // its rooms, for whoever reads the scene
  Ref<engine::Button> WalkthroughButton, SettingsButton;
  Ref<AudioManager> MainContainerAudioManager;
  std::string LevelWalkthroughLink;
  // An ID is a plain int that does not tell its kind, so it is the method called that says which
  // of these four lists is meant.
  List<Ref<PuzzleManager>> PuzzleManagers;
  List<Ref<SolvingManager>> SolvingManagers;
  List<Ref<MiniGameManager>> MiniGameManagers;
  List<Ref<HiddenGameManager>> HiddenGameManagers;
  // Held by value and not through a Ref, so the full type must be known here; the include of its
  // header cannot be replaced by a forward declaration.
  ValueCountButton HintCountButton, VideoCountButton;
  SceneEvent OpenedSettingsPage, ClosedSettingsPage, OpenedStorePage, ClosedStorePage;
  std::vector<Ref<EventOnSettingsPage>> EventOnSettingsPages;  // that listen at the moment, each once
  std::vector<Ref<EventOnStorePage>> EventOnStorePages;

  void SetUpMainContainerLevelManager();
  void InitializeLevelGameManagerData();
  bool GetIsVoiceOverOn() const;
  Ref<PuzzleManager> FindPuzzleManager(int puzzleID) const;
  Ref<SolvingManager> FindSolvingManager(int solvingID) const;
  Ref<MiniGameManager> FindMiniGameManager(int miniGameID) const;
  Ref<HiddenGameManager> FindHiddenGameManager(int hiddenGameID) const;

  void OnClickWalkthroughButton();
  void OnClickSettingsButton();
  void OnClickStoreButton();
  void OnClickHintButton();
  // The one click that brings the manager itself; its grant, OnMiniGameBuy, carries an ID like
  // those of the other hosts.
  void OnClickMiniGameBuy(Ref<MiniGameManager> miniGameManager);
  void OnClickPuzzleSkipButton(int puzzleID);
  void OnClickPuzzlePaidHint(int puzzleID);
  void OnClickPuzzleVideo(int puzzleID);
  void OnClickPuzzleOutOfMovesUseHint(int puzzleID);
  void OnClickPuzzleOutOfMovesWatchAds(int puzzleID);
  void OnClickPuzzleChallengeAccept(int puzzleID);
  void OnClickSolvingSkip(int solvingID);
  void OnClickMiniGamePaidHint(int miniGameID);
  void OnClickMiniGameSkip(int miniGameID);
  void OnClickMiniGameOutOfMovesUseHint(int miniGameID);
  void OnClickMiniGameOutOfMovesWatchAds(int miniGameID);
  void OnClickHiddenGameSkip(int hiddenGameID);
  void OnClickPuzzleEasy(int puzzleID);
  void OnClickPuzzleMedium(int puzzleID);

  // What the game manager grants
  void OnLevelHint();
  void OnLevelWalkthrough();
  void OnPuzzleSkip(int puzzleID);
  void OnPuzzlePaidHint(int puzzleID);
  void OnPuzzleVideo(int puzzleID);
  void OnPuzzleEasy(int puzzleID);
  void OnPuzzleMedium(int puzzleID);
  void OnPuzzleOutOfMovesUseHint(int puzzleID);
  void OnPuzzleOutOfMovesWatchAds(int puzzleID);
  void OnPuzzleChallengeAccepted(int puzzleID);
  void OnSolvingSkip(int solvingID);
  void OnMiniGamePaidHint(int miniGameID);
  void OnMiniGameSkip(int miniGameID);
  void OnMiniGameBuy(int miniGameID);
  void OnMiniGameOutOfMovesUseHint(int miniGameID);
  void OnMiniGameOutOfMovesWatchAds(int miniGameID);
  void OnHiddenGameHint(int hiddenGameID);
  void OnHiddenGameSkip(int hiddenGameID);
  void OnSettingsPageOpened();
  void OnSettingsPageClosed();
  void OnStorePageOpened();
  void OnStorePageClosed();
  void OnUIUpdate();
  // These four do nothing. Their parameter names are commented out so that a compiler has no
  // unused parameter to warn about.
  void HintCountValueDecreaseAnimation(int /*value*/, int /*id*/) {}
  void VideoCountValueDecreaseAnimation(int /*value*/, int /*id*/) {}
  void SkipCountValueDecreaseAnimation(int /*value*/, int /*id*/) {}
  void CoinValueDecreaseAnimation(int /*value*/) {}
  void OnLevelCompleted();
  void OnLevelSkip();
  void OnLevelReset();
  void OnHome();
  void Check(engine::Report& report) const;

  void OnCreated() override;
  void OnFirstFrame() override;
  void OnDestroyed() override;

  // OPERATIONS, further down, names all the OnClick methods but none of the grants.
  FIELDS(BaseLevelManager, LevelID, NumBGs, WalkthroughButton, SettingsButton, MainContainerAudioManager,
         LevelWalkthroughLink, PuzzleManagers, SolvingManagers, MiniGameManagers, HiddenGameManagers, HintCountButton,
         VideoCountButton, OpenedSettingsPage, ClosedSettingsPage, OpenedStorePage, ClosedStorePage)
  OPTIONAL(BaseLevelManager, WalkthroughButton, SettingsButton, MainContainerAudioManager)
  OPERATIONS(SetUpMainContainerLevelManager, OnClickWalkthroughButton, OnClickSettingsButton, OnClickStoreButton,
             OnClickHintButton, OnClickMiniGameBuy, OnClickPuzzleSkipButton, OnClickPuzzlePaidHint, OnClickPuzzleVideo,
             OnClickPuzzleOutOfMovesUseHint, OnClickPuzzleOutOfMovesWatchAds, OnClickPuzzleChallengeAccept,
             OnClickSolvingSkip, OnClickMiniGamePaidHint, OnClickMiniGameSkip, OnClickMiniGameOutOfMovesUseHint,
             OnClickMiniGameOutOfMovesWatchAds, OnClickHiddenGameSkip, OnClickPuzzleEasy, OnClickPuzzleMedium)

 private:
  // Declared only, which is enough for the return type of Labels; the full definition must come
  // before the code that defines or calls that method.
  struct Label;
  void Wire();
  engine::Routine WaitAndWire();
  void BindButtons();
  void Listen(bool on);
  std::vector<Label> Labels();
  void EndLevel(int how);
  bool hasEnded = false;  // the level ends once, however often it is told to
};

}  // namespace QM_Common
