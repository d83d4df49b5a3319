/*
 * Drives the pop-up hub by its ids and its buttons, and checks which panels are left visible and
 * what the game state has become. The fixture builds a hub by reflection, filling its empty
 * object, button and text references with new objects, and keeps the panels by name so that
 * Shown() can list the active ones. Tests ask for a panel, or switch one on directly, press
 * buttons by name, and then read Shown(), the log in heard, or the player, map and manager that
 * come from PlayerState. Most of them end a step with Close(), because the hub and its state are
 * shared by all steps of a test.
 */
#include "pages/PopUpPage.h"

#include <map>
#include <set>

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Picture.h"
#include "engine/Text.h"
#include "engine/Time.h"
#include "engine/Toggle.h"
#include "pages/CollectEffect.h"
#include "pages/ShowAdsPopUpLogic.h"
#include "platform/Analytics.h"
#include "state/LocalizeText.h"
#include "state/UtilityData.h"
#include "tests/state/PlayerState.h"

namespace {

using ZARN_QOX::POPUPID;

// A hub of which every panel, button and text is there.
class PopUpHub : public PlayerState {
 protected:
  PopUpHub() {
    // Set before the loop, which skips references that already point somewhere. So the hub's own
    // object never gets into panels, and Shown() does not count it.
    hub.popUpPage = hub.BGPanel = hub.Owner();
    for (const engine::Member& field : engine::Class::Of<ZARN_QOX::PopUpPage>().Members()) {
      // Takes only fields that are references and still empty. References of types other than the
      // three below stay null, GoldCoinCollectEffect for one.
      if (field.type->kind != engine::Kind::Reference || field.type->target(field.In(&hub))) continue;
      // Panels, buttons and texts all become children of the hub itself. A button is therefore not
      // inside its panel here, and Press() finds it whichever panel is up.
      Object& made = Object::Make(field.name, &hub.Owner());
      if (field.type->name == "engine::Object") {
        // Panels begin hidden, so that Shown() is empty until the hub shows one.
        made.Activate(false);
        panels[field.name] = made;
        field.type->point(field.In(&hub), &made);
      } else if (field.type->name == "engine::Button") {
        field.type->point(field.In(&hub), &made.Add<engine::Button>());
      } else if (field.type->name == "engine::Text") {
        field.type->point(field.In(&hub), &made.Add<engine::Text>());
      }
    }
    // This entry shares the log with the events that tests add, so the log also tells whether the
    // closing came before or after them.
    manager.OnPopUpPageClosed.Add(&manager, [this] { heard += "closed "; });
  }
  ~PopUpHub() override { hub.Owner().Activate(false); }

  // Gives the names of the active panels in alphabetical order with spaces between. One panel
  // gives exactly its name, and two give "A B", which equals no single name, so a comparison also
  // finds a panel too many. androidLoginTextLeaderBoard is an object field like the panels and is
  // left out, so it makes no difference whether it is on.
  std::string Shown() const {
    std::string names;
    for (const auto& [name, panel] : panels)
      if (panel->IsSetActive() && name != "androidLoginTextLeaderBoard") names += (names.empty() ? "" : " ") + name;
    return names;
  }
  void Press(const std::string& button) {
    engine::Loop::Frame(0.02);  // the buttons are joined on the first frame
    hub.Owner().FindChild(button)->Get<engine::Button>()->Press();
  }

  // Static, because it runs as the initializer of hub, before the constructor's body. The object
  // is switched off before the component is added, and stays off while the constructor fills in
  // the references.
  static ZARN_QOX::PopUpPage& Make() {
    Object& object = Object::Make("hub");
    object.Activate(false);
    return object.Add<ZARN_QOX::PopUpPage>();
  }
  ZARN_QOX::PopUpPage& hub = Make();
  std::map<std::string, Ref<Object>> panels;
  std::string heard;
};

// The three functions number their panels differently: NotEnoughRefillPanel is 14 for ShowPopup, 1
// for CustomShowPopup and 0 for CustomShowGoldPopUp. An id is therefore tied to the function it is
// passed to.
TEST_F(PopUpHub, ShowsThePanelOfEachId) {
  const struct {
    void (ZARN_QOX::PopUpPage::*show)(int);
    int id;
    const char* panel;
  } cases[] = {
      {&ZARN_QOX::PopUpPage::ShowPopup, 0, "QuitGamePanel"},
      {&ZARN_QOX::PopUpPage::ShowPopup, 4, "RateUsPanel"},
      {&ZARN_QOX::PopUpPage::ShowPopup, 14, "NotEnoughRefillPanel"},
      {&ZARN_QOX::PopUpPage::ShowPopup, 15, "NotEnoughCoin1Panel"},
      {&ZARN_QOX::PopUpPage::ShowPopup, 25, "LeaderboardPanel"},
      {&ZARN_QOX::PopUpPage::ShowPopup, 31, "ComingSoonPanel"},
      {&ZARN_QOX::PopUpPage::ShowPopup, 46, "NextLevelUnlockPopUp"},
      {&ZARN_QOX::PopUpPage::CustomShowPopup, 1, "NotEnoughRefillPanel"},
      {&ZARN_QOX::PopUpPage::CustomShowPopup, 4, "ConfirmationHintPanel"},
      {&ZARN_QOX::PopUpPage::CustomShowPopup, 23, "HiddenGameNeedSkipCount"},
      {&ZARN_QOX::PopUpPage::CustomShowGoldPopUp, 0, "NotEnoughRefillPanel"},
      {&ZARN_QOX::PopUpPage::CustomShowGoldPopUp, 12, "HiddenGameSkipPanel"},
      {&ZARN_QOX::PopUpPage::CustomShowGoldPopUp, 21, "DifficultPanelExpertPanel"},
  };
  for (const auto& [show, id, panel] : cases) {
    hub.OpenPopUpPage();
    (hub.*show)(id);
    EXPECT_EQ(Shown(), panel) << id;
    EXPECT_TRUE(UTF::UtilityData::popUp);
    hub.Close();
    EXPECT_EQ(Shown(), "") << id;
    EXPECT_FALSE(UTF::UtilityData::popUp);
  }
}

// Whatever a page or a level may ask for: one panel comes, and closing it leaves nothing behind.
TEST_F(PopUpHub, HasOnePanelForEachRequest) {
  const struct {
    void (ZARN_QOX::PopUpPage::*show)(int);
    const engine::Type& ids;
  } requests[] = {{&ZARN_QOX::PopUpPage::ShowPopup, engine::TypeOf<POPUPID>()},
                  {&ZARN_QOX::PopUpPage::CustomShowPopup, engine::TypeOf<ZARN_QOX::PopPageID>()},
                  {&ZARN_QOX::PopUpPage::CustomShowGoldPopUp, engine::TypeOf<ZARN_QOX::PopUpPageID>()}};
  int asked = 0;
  for (const auto& [show, ids] : requests)
    for (int id = 0; id < 60; ++id) {
      // Ids from 0 to 59 are tried, and those without a name in the enum are passed over, so gaps
      // in the numbering do no harm. An enum value of 60 or more would not be reached.
      if (ids.NameOf(id).empty()) continue;
      ++asked;
      hub.OpenPopUpPage();
      (hub.*show)(id);
      // Holds for exactly one visible panel: neither an empty text nor several joined names is a
      // key of the map.
      EXPECT_TRUE(panels.contains(Shown())) << ids.NameOf(id) << ": " << Shown();
      hub.Close();
      EXPECT_EQ(Shown(), "") << ids.NameOf(id);
    }
  // The named ids of the three enums, in the order of the table. A new id changes its number here,
  // and the sum makes sure that the loop has not skipped the ids unnoticed.
  EXPECT_EQ(asked, 47 + 21 + 22);
}

// Each button of each panel closes the hub, or shows another panel that it has a reason for.
TEST_F(PopUpHub, GoesOnAfterEachOfItsButtons) {
  // Buttons in the first set are not pressed at all. Those in the second are pressed and must
  // leave the hub open, while the remaining ones must close it.
  const std::set<std::string> leaving = {"QuitYesBtn", "LevelQuitYesBtn", "ProgressYesBtn"},  // with the whole scene
      staying = {"Link", "LinkLevel", "LinkCongratulationsPage", "UpdgradeBtn", "ClaimBtn", "ContinueBtn"};
  // Enough of each currency that no purchase is refused. A refusal would show another panel and
  // keep the hub open.
  player.GoldCoinCount = player.KeyCount = player.SilverCoinCount = player.SilverKeyCount = 1000;
  std::set<std::string> all, pressed;
  // Silver is offered for what is missing only.
  for (const auto missing : {ZARN_QOX::StorePageID::Coin, ZARN_QOX::StorePageID::Key})
    for (const engine::Member& field : engine::Class::Of<ZARN_QOX::PopUpPage>().Members()) {
      if (field.type->name != "engine::Button" || leaving.contains(field.name)) continue;
      all.insert(field.name);
      UTF::UtilityData::StorePageID = missing;
      hub.OpenPopUpPage();
      for (const auto& [name, panel] : panels) panel->Activate(true);
      // With all panels on, a button that is still off was hidden by the hub itself for this kind
      // of shortage.
      if (!hub.Owner().FindChild(field.name)->IsSetActive()) continue;
      Press(field.name);
      EXPECT_EQ(hub.Owner().IsSetActive(), staying.contains(field.name)) << field.name;
      pressed.insert(field.name);
      hub.Close();
    }
  EXPECT_EQ(pressed, all);
}

TEST_F(PopUpHub, NeverStaysOpenWithoutAWayOut) {
  // One below the first id and one above 46, which is NextLevelUnlockPopUp. The hub closes itself,
  // as it would otherwise stand open with no panel and no button to leave it.
  for (const int id : {-1, 47}) {
    hub.OpenPopUpPage();
    hub.ShowPopup(id);
    EXPECT_FALSE(hub.Owner().IsSetActive()) << id;
  }
  hub.CommunityPanel = nullptr;  // a scene that lacks it
  hub.OpenPopUpPage();
  hub.ShowPopup(static_cast<int>(POPUPID::COMMUNITYPAGE));
  EXPECT_FALSE(hub.Owner().IsSetActive());
  hub.OpenPopUpPage();
  hub.CustomShowGoldPopUp(22);
  EXPECT_FALSE(hub.Owner().IsSetActive());
  // But another panel's hub stays.
  hub.ShowPopup(static_cast<int>(POPUPID::COMING_SOON_PANEL));
  hub.ShowPopup(99);
  EXPECT_EQ(Shown(), "ComingSoonPanel");
}

// Each answer hides its panel, lets the level's puzzles go on, and only then says what was decided.
TEST_F(PopUpHub, TellsTheLevelWhatWasAnswered) {
  // Makes the event write its name into the log. Since all of them share one text, it shows their
  // order as well as their number.
  const auto note = [this](Event<>& event, const char* name) { event.Add(&manager, [this, name] { heard += name; }); };
  note(manager.skipPuzzle, "skipPuzzle ");
  note(manager.OnPuzzleSkipYes, "OnPuzzleSkipYes ");
  note(manager.OnHint, "OnHint ");
  note(manager.ShowLevelWalkthrough, "ShowLevelWalkthrough ");
  note(manager.OnWalkthrough, "OnWalkthrough ");
  note(manager.ShowPuzzleVideo, "ShowPuzzleVideo ");
  note(manager.OnPuzzleVideoPayYes, "OnPuzzleVideoPayYes ");
  note(manager.OnPuzzlePaidHintYes, "OnPuzzlePaidHintYes ");
  note(manager.OnMiniGamePaidHintYes, "OnMiniGamePaidHintYes ");
  note(manager.OnMiniGameSkipYes, "OnMiniGameSkipYes ");
  note(manager.ShowLevelSkip, "ShowLevelSkip ");
  note(manager.OnSolvingSkipYes, "OnSolvingSkipYes ");
  note(manager.OnHiddenGameSkipYes, "OnHiddenGameSkipYes ");
  note(manager.OnHiddenGameHintYes, "OnHiddenGameHintYes ");
  // An empty last column means that a yes raises none of the events noted above. PuzzleSkipPanel
  // raises two, and their order counts.
  const struct {
    const char *panel, *yes, *no, *told;
  } cases[] = {
      {"ConfirmationHintPanel", "ConfirmationPanelHintYesBtn", "ConfirmationPanelHintNoBtn", "OnHint "},
      {"WalkThroughVideo", "WalkthroughPanelYesBtn", "WalkThroughPanelNoBtn", "ShowLevelWalkthrough "},
      {"WalkThroughPaid", "WalkthroughPaidYesBtn", "WalkThroughPaidPanelNoBtn", "OnWalkthrough "},
      {"PuzzleSkipPanel", "PuzzleSkipYesBtn", "PuzzleSkipNoBtn", "skipPuzzle OnPuzzleSkipYes "},
      {"PuzzleVideoPanel", "PuzzleVideoYesBtn", "PuzzleVideoNoBtn", "ShowPuzzleVideo "},
      {"PuzzleVideoPaid", "PuzzleVideoPaidYesBtn", "PuzzleVideoPaidNoBtn", "OnPuzzleVideoPayYes "},
      {"ConfirmationPuzzleHintPanel", "ConfirmationPanelPuzzlePaidHintYesBtn", "ConfirmationPanelPuzzlePaidHintNoBtn",
       "OnPuzzlePaidHintYes "},
      {"MiniGamePaidHintPanel", "MiniGamePaidHintYesBtn", "MiniGamePaidHintNoBtn", "OnMiniGamePaidHintYes "},
      {"MiniGameSkipPanel", "MiniGameSkipYesBtn", "MiniGameSkipNoBtn", "OnMiniGameSkipYes "},
      {"LevelSkipPanel", "LevelSkipYesBtn", "LevelSkipNoBtn", "ShowLevelSkip "},
      {"LevelSkipPanel_Paid", "LevelSkipPaidYesBtn", "LevelSkipPaidNoBtn", ""},
      {"SolvingSkipPanel", "LevelSolvingYesBtn", "LevelSolvingNoBtn", "OnSolvingSkipYes "},
      {"HiddenGameSkipPanel", "HiddenGameSkipYesBtn", "HiddenGameSkipNoBtn", "OnHiddenGameSkipYes "},
      {"HiddenGameHintPanel", "HiddenGameHintYesBtn", "HiddenGameHintNoBtn", "OnHiddenGameHintYes "},
  };
  for (const auto& [panel, yes, no, told] : cases)
    for (const bool agrees : {false, true}) {
      hub.OpenPopUpPage();
      // Switched on directly instead of by its id, so that this test depends on the buttons alone.
      panels[panel]->Activate(true);
      heard.clear();
      Press(agrees ? yes : no);
      EXPECT_EQ(Shown(), "") << panel;
      EXPECT_FALSE(hub.Owner().IsSetActive()) << panel;
      // "closed " has to come first. A no on PuzzleSkipPanel leaves "closed ", a yes "closed
      // skipPuzzle OnPuzzleSkipYes ".
      EXPECT_EQ(heard, "closed " + std::string(agrees ? told : "")) << panel;
    }
}

// The level charges when it hears the answer: the report comes after that.
TEST_F(PopUpHub, ReportsWhatALevelHasCostWithThisAnswer) {
  UTF::UtilityData::firebaseInstantiated = 1;
  map.GoldCoinsSpent[900] = 5;
  // Plays the level's part: 5 coins were spent before and this answer adds 10. A report made
  // before the event would say 5 instead of 15. Index 900 appears in it as L901, one higher.
  manager.OnPuzzleSkipYes.Add(&manager, [this] { map.GoldCoinsSpent[900] += 10; });
  hub.ShowPopup(static_cast<int>(POPUPID::CONFIRMATION_PANEL_PUZZLE_SKIP));
  Press("PuzzleSkipYesBtn");
  const platform::Analytics::Event& last = platform::Analytics::Events().back();
  EXPECT_EQ(last.name, "COINS_SPENT");
  EXPECT_EQ(std::get<std::string>(last.parameters[0].second), "15_in_L901");
}

// Scenes may bind them to buttons that the hub has no field for.
TEST_F(PopUpHub, HasAnswersThatOnlyScenesCall) {
  // Hides the fixture's text of the same name and counts how often bgHint is raised. One of the
  // operations in the list does so, hence the 1 at the end.
  int heard = 0;
  manager.bgHint.Add(&manager, [&] { ++heard; });
  const struct {
    const char *operation, *panel;
    int advert;
  } answers[] = {{"BothNormalAndBgHintYes", "BothNormalAndBgHintPanel", 0},
                 {"BothNormalAndBgHintPnlExit", "BothNormalAndBgHintPanel", 0},
                 {"NotEnoughRefillExit", "NotEnoughRefillPanel", 0},
                 {"NotEnoughCoin1Exit", "NotEnoughCoin1Panel", 0},
                 {"NotEnoughCoin2Exit", "NotEnoughCoin2Panel", 0},
                 {"NotEnoughCoin3Exit", "NotEnoughCoin3Panel", 0},
                 {"RandomPurchase", "RandomPurchasePanel", 0},
                 {"WatchAdPuzzleNeedSkip", "PuzzleNeedSkipCount", 12},
                 {"WatchAdMiniGameNeedSkip", "MiniGameNeedSkipCount", 13},
                 {"WatchAdSolvingNeedSkip", "SolvingNeedSkipCount", 14},
                 {"WatchAdHiddenGameNeedSkip", "HiddenGameNeedSkipCount", 15}};
  for (const auto& [operation, panel, advert] : answers) {
    hub.OpenPopUpPage();
    panels[panel]->Activate(true);
    // Set back each time, so that a 0 in the table means that the operation has chosen no advert,
    // and a number cannot be left over from the entry before.
    player.RewardedAdID = 0;
    // Looked up by its name and called without arguments, so renaming one of these operations
    // breaks this even though the compiler finds nothing wrong.
    engine::FindOperation(hub, operation)->call(hub, {});
    EXPECT_EQ(Shown(), "") << operation;
    EXPECT_FALSE(hub.Owner().IsSetActive()) << operation;
    EXPECT_EQ(player.RewardedAdID, advert) << operation;
  }
  EXPECT_EQ(heard, 1);
}

TEST_F(PopUpHub, OpensALevelOnlyForItsPrice) {
  player.currentLevelForPurchase = 907;
  // Locks the level again before the try, or an earlier success would count as a new one. Level
  // 907 is found at index 6, which is 907 - 901.
  const auto attempt = [&](POPUPID id, const char* button) {
    map.QM46LevelState[6] = UTF::UtilityData::LOCK_STATE;
    hub.ShowPopup(static_cast<int>(id));
    Press(button);
    return map.QM46LevelState[6] == UTF::UtilityData::UNLOCK_STATE;
  };
  // The price is 10 coins. With 9 nothing is taken, the level stays locked, and StorePageID
  // records which currency was short; with 10 the count goes to 0.
  player.GoldCoinCount = 9;
  EXPECT_FALSE(attempt(POPUPID::NEXTLEVELUNLOCKPURCHASEPOPUP, "NextLevelUnlockPurchaseButton"));
  EXPECT_EQ(player.GoldCoinCount, 9);
  EXPECT_EQ(Shown(), "NotEnoughRefillPanel");
  EXPECT_EQ(UTF::UtilityData::StorePageID, ZARN_QOX::StorePageID::Coin);
  // A refusal leaves NotEnoughRefillPanel open, so it is closed before the next try. After a
  // purchase nothing is left to close.
  hub.Close();
  player.GoldCoinCount = 10;
  EXPECT_TRUE(attempt(POPUPID::NEXTLEVELUNLOCKPURCHASEPOPUP, "NextLevelUnlockPurchaseButton"));
  EXPECT_EQ(player.GoldCoinCount, 0);
  EXPECT_EQ(Shown(), "");
  player.KeyCount = 1;  // it costs two
  EXPECT_FALSE(attempt(POPUPID::RANDOMPURCHASEPOPUP, "LevelUnlockBtn"));
  EXPECT_EQ(player.KeyCount, 1);
  EXPECT_EQ(UTF::UtilityData::StorePageID, ZARN_QOX::StorePageID::Key);
  hub.Close();
  player.KeyCount = 2;
  EXPECT_TRUE(attempt(POPUPID::PURCHASENEXTLEVEL, "NextLevelUnlockBtn"));
  EXPECT_EQ(player.KeyCount, 0);
}

TEST_F(PopUpHub, SaysHowMuchIsLeftOfALevelThatIsHalfDone) {
  // From 50 on the exit shows what is left, 100 - 50 = 50%. At 49 it shows the plain quit panel
  // and the text is empty, which is also how the check below tells the two apart.
  const std::pair<int, const char*> cases[] = {{49, ""}, {50, "50%"}, {100, "0%"}};
  for (const auto& [done, left] : cases) {
    player.percentageOfPlayingLevel = done;
    hub.LoadLevelExit();
    EXPECT_EQ(Shown(), *left ? "ProgressLevelPanel" : "LevelQuitPanel") << done;
    EXPECT_EQ(hub.progressText->Shown(), left);
    hub.Close();
  }
}

TEST_F(PopUpHub, HelpGetsDearerWithTheLevelsThatAreSolved) {
  // The number of solved levels, then the two prices as shown. The second price is still 5 at nine
  // levels and doubles at ten. Solved levels are not taken back between the cases, so the numbers
  // have to rise.
  const std::tuple<int, const char*, const char*> cases[] = {{4, "10", "5"}, {9, "20", "5"}, {10, "40", "10"}};
  for (const auto& [solved, video, hint] : cases) {
    for (int i = 0; i < solved; ++i) map.QM46LevelCompleted[i] = map.QM46LevelState[i] = 3;
    hub.UiUpdate();
    EXPECT_EQ(hub.walkThroughText->Shown(), video) << solved;
    EXPECT_EQ(hub.puzzlehintText->Shown(), hint) << solved;
  }
}

TEST_F(PopUpHub, CountsDownToAnAdvertOnceAndASkipEndsIt) {
  // Runs frames of a tenth of a second. Comparing with 0.01 instead of 0 absorbs the rounding of
  // floats, so that 2.5 seconds are 25 frames and not 26.
  const auto pass = [](float seconds) {
    for (; seconds > 0.01f; seconds -= 0.1f) engine::Loop::Frame(0.1);
  };
  const auto left = [this] { return hub.RewardedIntertitialAdsTimerText->Shown(); };
  hub.ShowPopup(static_cast<int>(POPUPID::REWARDEDINTERITIALADSPOPUP));
  EXPECT_EQ(left(), "5");
  pass(2.5f);
  // Two whole seconds have gone: 5 - 2 = 3.
  EXPECT_EQ(left(), "3");
  Press("SkipRewardedAdsIntertitialBtn");
  EXPECT_EQ(Shown(), "");
  heard.clear();
  // Longer than a whole countdown. One that was still running after the skip would close the hub
  // again and write "closed " into the log.
  pass(6);
  EXPECT_EQ(heard, "");  // nothing closes a second time
  hub.ShowPopup(static_cast<int>(POPUPID::REWARDEDINTERITIALADSPOPUP));
  // The new countdown starts from the top, not from the 3 at which the skipped one stopped. Its
  // text ends at 1, because the panel closes instead of showing 0.
  EXPECT_EQ(left(), "5");
  pass(5.5f);
  EXPECT_EQ(left(), "1");
  EXPECT_EQ(Shown(), "");
}

TEST_F(PopUpHub, ATaskPaysTwentyCoinsWhereTheyCanFly) {
  hub.ShowPopup(static_cast<int>(POPUPID::COMING_SOON_PANEL));
  manager.TaskAdsReward.Raise();
  // Without an effect to show the coins, the reward is 5. The second one adds 20, which makes 25.
  EXPECT_EQ(player.GoldCoinCount, 5);
  Object& effect = Object::Make("effect");  // without pictures it is over at once
  effect.Activate(false);
  hub.GoldCoinCollectEffect = effect.Add<ZARN_QOX::CollectEffect>();
  manager.TaskAdsReward.Raise();
  // Five seconds for the effect to end, after which the count, its text and the closed hub are
  // checked together.
  for (int i = 0; i < 50; ++i) engine::Loop::Frame(0.1);
  EXPECT_EQ(player.GoldCoinCount, 25);
  EXPECT_EQ(hub.GoldCoinText->Shown(), "25");
  EXPECT_FALSE(hub.Owner().IsSetActive());
}

TEST_F(PopUpHub, AnOfferedAdvertStopsTheGameAndLeavesTheVolumesAlone) {
  player.MusicVolume = 0.2f;
  Object& panel = Object::Make("offer");
  panel.Activate(false);
  auto& offer = panel.Add<ZARN_QOX::ShowAdsPopUpLogic>();
  // Assigned while the panel is off, so that the reference is there when activation starts the
  // component.
  offer.LoadingThrobber = Object::Make("waiting", &panel);
  panel.Activate(true);
  EXPECT_EQ(engine::Time::Scale(), 0);
  offer.ShowLoadingThrobber();
  // 3.1 seconds pass while the time scale is 0, and the throbber still goes away. Its delay must
  // therefore not be measured in scaled time.
  for (int i = 0; i < 31; ++i) engine::Loop::Frame(0.1);
  EXPECT_FALSE(offer.LoadingThrobber->IsSetActive());
  panel.Activate(false);
  EXPECT_EQ(engine::Time::Scale(), 1);
  EXPECT_EQ(player.MusicVolume, 0.2f);
}

}  // namespace
