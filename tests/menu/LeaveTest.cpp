/*
 * Plays the game through Player and presses Escape in levels, at home and on pages lying over one
 * another, then follows what comes: a question in the hub-leave scene, or the page on top closing.
 * Each answer is followed by a wait until the hub or page has gone, because an Escape pressed too
 * early would meet what is still open. The rating is brought in from outside through a Surrounding
 * that a test triggers with Set. The last two tests turn to the hubs themselves: what an accepted
 * invitation leaves behind, and the cross of each question in four languages.
 */
#include "state/DataManager.h"
#include "state/UtilityData.h"
#include "tests/PlayedGame.h"
#include "tests/state/Saved.h"

// Escape never throws a player out: it asks.

static const Surrounding rating("wish for a rating", [](const engine::Json&) {
  // Runs whenever a test calls Set with the same name, "wish for a rating"; the value that comes
  // with it is not looked at.
  constexpr int rate = 2;
  ZARN_QOX::DataManager::Instance->LoadSceneAsync(UTF::UtilityData::popSceneName, rate);
});

TEST(Leave, ALevelGoesOnAfterNoAndEndsAtHomeAfterYes) {
  Player game("NewMainMenu");
  game.WaitFor("Home/play");
  game.Click("Home/play");
  // Both have to be gone before Escape is meant for the level; with one check alone the other page
  // could still be on the screen and take the press.
  game.WaitUntil([&] { return !game.IsActive("Home") && !game.IsActive("loading"); });
  for (int time = 0; time < 2; ++time) {  // it works again
    game.PressBack();
    game.WaitFor("quitLevel/no");
    game.Wait(1);
    game.Picture("level");
    game.Click("quitLevel/no");
    // An Escape that met the open question would close it instead of asking, as the end of
    // EscapeClosesThePageOnTopFirst shows, so the next round has to wait for this.
    game.WaitUntil([&] { return !game.IsActive("hub-leave"); });
  }
  // The cross has to do the same as no: the level goes on, and the next Escape asks again.
  game.PressBack();
  game.WaitFor("quitLevel/cross");
  game.Click("quitLevel/cross");
  game.WaitUntil([&] { return !game.IsActive("hub-leave"); });
  game.PressBack();
  game.WaitFor("quitLevel/yes");
  game.Click("quitLevel/yes");
  game.WaitFor("Home/play");
}

TEST(Leave, ALevelKeepsItsTime) {
  Player game("NewMainMenu");
  // Returns the time read before the 20 seconds pass, so each call shows what the calls before it
  // have left behind: about 0, then about 20, then about 40 seconds.
  const auto readTime = [&] {
    game.WaitFor("Home/play");
    game.Click("Home/play");
    game.WaitUntil([&] { return !game.IsActive("Home") && !game.IsActive("loading"); });
    // The inner Read gives the place of the text that TimerText refers to, the outer one the words
    // shown there.
    const std::string before = game.Read(game.Read("TimerManager.TimerText") + ": Text.text");
    game.Wait(20);
    return before;
  };
  // Times are compared as text, which puts them in the right order because hours, minutes and
  // seconds have two digits each.
  EXPECT_LT(readTime(), "00:00:02");
  game.PressBack();
  game.WaitFor("quitLevel/yes");
  game.Click("quitLevel/yes");
  EXPECT_GT(readTime(), "00:00:18");
  // Here the game ends without Escape and its question, so the time must have been kept on this
  // way, too.
  game.Quit();
  EXPECT_GT(readTime(), "00:00:38");
}

TEST(Leave, TheGameClosesOnlyAfterYes) {
  Player game("NewMainMenu");
  game.PressBack();
  game.PressBack();
  game.WaitFor("quitGame/no");
  game.Click("quitGame/no");
  game.WaitUntil([&] { return !game.IsActive("hub-leave"); });
  // That Escape asks once more proves that no has left the game running; HasEnded is looked at
  // after yes alone.
  game.PressBack();
  game.WaitFor("quitGame/yes");
  game.Click("quitGame/yes");
  EXPECT_TRUE(game.HasEnded());
}

// The game may ask for a rating in the moment in which the player wants to leave: one question comes, and after either
// answer Escape asks again.
TEST(Leave, ARatingIsAskedForOnceAndEscapeWorksAgain) {
  Player game("NewMainMenu");
  ChangePlayer(game, AnswerHome);
  game.WaitFor("Home/play");
  for (const std::string answer : {"no", "yes", "cross"}) {
    // Set directly before Escape, so that both questions want to come in the same moment; the
    // rating has to win and quitGame must stay away.
    game.Set("wish for a rating", true);
    game.PressBack();
    game.WaitFor("rate/" + answer);
    EXPECT_FALSE(game.IsActive("quitGame"));
    game.Click("rate/" + answer);
    game.WaitUntil([&] { return !game.IsActive("hub-leave"); });
    game.PressBack();
    game.WaitFor("quitGame/no");
    game.Click("quitGame/no");
    game.WaitUntil([&] { return !game.IsActive("hub-leave"); });
  }
  // Read after the round of the cross, which comes last, so it also shows that the cross has
  // opened no other address.
  EXPECT_EQ(game.OpenedAddress(), "https://example.org/store/canvoravanished");
}

// Beside the question another game of ours, with its picture; after a level there are some already.
TEST(Leave, NoGameIsShownWithoutItsPicture) {
  // The part named in first tells that the scene has come. At home the promoted game is expected
  // with a connection and missing without one; on the page after a level it is missing even with
  // one.
  const struct {
    const char *scene, *first;
    bool isOnline, isShown;
  } places[] = {{"NewMainMenu", "Home/play", true, true},
                {"NewMainMenu", "Home/play", false, false},
                {"CongratulationPage", "page/next", true, false}};
  for (const auto& [scene, first, isOnline, isShown] : places) {
    Player game(scene);
    game.WaitFor(first);
    // The connection changes after the scene has come but before Escape, so the question itself
    // has to cope with being offline.
    game.SetOnline(isOnline);
    game.PressBack();
    game.WaitFor("quitGame/no");
    // Gives the picture time to arrive; checked at once, a missing game would prove nothing.
    game.Wait(1);
    EXPECT_EQ(game.IsActive("quitGame/promoted"), isShown) << scene << isOnline;
    // The scene is a plain character pointer, so the std::string is what makes this a joining of
    // texts: "NewMainMenu" online, "NewMainMenu offline" without a connection.
    game.Picture(scene + std::string(isOnline ? "" : " offline"));
    if (!isShown) continue;
    game.Click("quitGame/promoted");
    EXPECT_TRUE(game.OpenedAddress().starts_with("https://example.org/store/promoted/"));
  }
}

// Each opens from home or from the one before.
TEST(Leave, EscapeClosesThePageOnTopFirst) {
  Player game("NewMainMenu");
  game.WaitFor("difficulty/paper/relaxed");
  game.Click("difficulty/paper/relaxed");
  game.WaitFor("welcome/paper/collect");
  game.PressBack();  // a gift has no other way out than to take it
  game.WaitUntil([&] { return !game.IsActive("welcome"); });
  EXPECT_FALSE(game.IsActive("hub-leave"));
  // Each way is a chain of a button and the page it opens. Where there is a second button it lies
  // on the first page, so the order within a way matters, while each way begins at home again.
  const std::vector<std::vector<std::pair<std::string, std::string>>> ways = {
      {{"Home/entrances/games", "games"}, {"games/frame/list/all/more", "more-games"}},
      {{"Home/entrances/gifts", "giftTray"}},
      {{"Home/options", "settings"}, {"settings/frame/terms", "settings/privacy"}},
      {{"Home/options", "settings"}, {"settings/frame/language", "settings/language"}},
      {{"Home/path", "levels"}, {"levels/purse/gold", "store"}},
      {{"Home/path", "levels"}, {"levels/download/all/fetch", "downloadQuestions/downloadChapter"}}};
  for (const auto& way : ways) {
    for (const auto& [button, page] : way) {
      if (page == "more-games") {  // below all the games
        game.Wait(1);
        // Dragging upward, from height 150 to 600, moves the list up and brings its lower end into
        // the picture.
        game.Drag(engine::Vector2{1000, 150}, engine::Vector2{1000, 600}, 0.2f);
        game.Wait(1);
      }
      game.WaitFor(button);
      game.Click(button);
      game.WaitUntil([&] { return game.IsActive(page); });
    }
    // Closes the pages in the reverse order of opening. The index is lowered within the condition,
    // so for two pages the body sees 1 and then 0, and the unsigned number is not used after it
    // has passed zero.
    for (size_t open = way.size(); open-- > 0;) {
      game.PressBack();
      game.WaitUntil([&] { return !game.IsActive(way[open].second); });
      // One Escape may close one page: the page below has to be there still.
      if (open > 0) EXPECT_TRUE(game.IsActive(way[open - 1].second));
    }
  }
  EXPECT_FALSE(game.IsActive("hub-leave"));
  game.PressBack();
  game.WaitFor("quitGame/no");
  // Escape on the question itself counts as a no: the hub goes and home is still there.
  game.PressBack();
  game.WaitUntil([&] { return !game.IsActive("hub-leave"); });
  game.WaitFor("Home/play");
}

TEST(Hubs, TheInvitationToSignInIsOverOnceItWasAccepted) {
  Player game("NewMainMenu");
  game.options["account"] = "none";
  ChangePlayer(game, AnswerHome);
  TellName(game);
  // Accepts the invitation on the way to the leaderboard and signs in; closing the board leads
  // back to the tray, which the Escape below puts away.
  for (const char* step : {"Home/entrances/best", "bestTray/frame/entrances/players", "pop-up-hub/leaderboard/yes",
                           "sign-in/new", "board/close"}) {
    game.WaitFor(step);
    game.Click(step);
  }
  game.PressBack();  // the tray
  for (const char* step : {"Home/entrances/games", "mystery/cards/soon"}) {
    game.WaitFor(step);
    game.Click(step);
  }
  // Both questions live in pop-up-hub, so an invitation left active would show again as soon as
  // the hub comes back for another question.
  game.WaitFor("pop-up-hub/comingSoon/yes");
  EXPECT_FALSE(game.IsActive("pop-up-hub/leaderboard"));
}

TEST(Hubs, EveryQuestionCanBeClosedWithItsCross) {
  // The name and the number describe the same language and have to fit together, as the player's
  // record gets both.
  for (const auto& [name, number] : {std::pair("ENGLISH", 1), {"GERMAN", 4}, {"THAI", 24}, {"ARABIC", 2}}) {
    Player game("hubs");
    ChangePlayer(game, [name = name, number = number](ZARN_QOX::GameData& player) {
      player.currentLanguage = number;
      player.currentLang = name;
    });
    int questions = 0;
    // Each click on next shows another question until the name is empty. The count rises after a
    // complete round, so the empty one at the end is not counted.
    for (;; ++questions) {
      game.Click("next");
      const std::string question = game.Read("HubTour.shown");
      if (question.empty()) break;
      // Splits the hub from its question: "pop-up-hub/unlock" in Thai gives the picture
      // "pop-up-hub-unlock-THAI".
      const size_t hub = question.find('/');
      game.Wait(0.1f);
      game.Picture(question.substr(0, hub) + "-" + question.substr(hub + 1) + "-" + name);
      game.Click(question + "/cross");
      EXPECT_FALSE(game.IsActive(question)) << question;
      EXPECT_FALSE(game.IsActive(question.substr(0, hub))) << question;
    }
    // Without this count a tour that ended early, or showed nothing at all, would pass. A question
    // added to the tour has to be added here.
    EXPECT_EQ(questions, 19);
  }
}
