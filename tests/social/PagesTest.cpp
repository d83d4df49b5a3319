/*
 * Walks the pages among players in a running game and takes pictures of them, once per language,
 * for a newcomer and for somebody with long-named friends. Begin puts the language into the stored
 * player, Press and Look go from page to page, and LookAtAll and LookAtHub are the tours that both
 * tests share. What friends do beforehand goes through the Others object, which posts in their
 * name, so the game finds it when it opens. The tours follow the real layers: a page has to be
 * closed before the next button beneath it can be pressed.
 */
#include "tests/social/Copy.h"

// Every page among players as it looks in four languages: to somebody who knows nobody yet, and to somebody with
// friends whose names are as long as names can be.

namespace {

struct Language {
  int number;
  const char* name;
};

class SocialPages : public testing::TestWithParam<Language> {
 protected:
  // Sets the language as a number and as a name, for the start and for now. One test runs this
  // twice, directly and through LookAtAll; the completed level 901 is added just to an empty list,
  // so it doesn't pile up.
  void Begin() {
    game.Quit();
    ChangePlayer(game, [](ZARN_QOX::GameData& player) {
      player.startLanguage = player.currentLanguage = GetParam().number;
      player.currentLang = GetParam().name;
      if (player.AllCompletedLevels.IsEmpty()) player.AllCompletedLevels.Add({901, 1234});
    });
  }
  // Waits for the button first, as the page that holds it may still be opening, and gives what it
  // opens a second before the next step or picture.
  void Press(const std::string& button) {
    game.WaitFor(button);
    game.Click(button);
    game.Wait(1);
  }
  void Look(const std::string& button, const std::string& name) {
    Press(button);
    game.Picture(name);
  }

  // What both see, one page after the other
  void LookAtAll() {
    Begin();
    game.WaitUntil([this] { return game.IsActive("Home/player"); });
    game.Wait(2);
    // Which of these stands open depends on what others did before, so neither may be waited for;
    // left open, they would cover the buttons of home.
    for (const char* news : {"friends/frame/close", "challenge-hub/frame/close"})  // opened by themselves
      if (game.IsActive(news)) Press(news);
    game.Picture("home");
    Look("Home/player", "profile");
    Look("profile/frame/delete", "delete");
    Press("profile/question/delete/no");
    Press("profile/frame/close");
    Look("Home/entrances/best", "best tray");
    Look("bestTray/frame/entrances/rank", "ranks");
    // Whoever plays may have no such row, so the other profile is looked at just when there is
    // one.
    if (game.IsActive("ranks/frame/list/all/ranked[1]")) {
      Look("ranks/frame/list/all/ranked[1]", "other profile");
      Press("other-profile/frame/close");
    }
    Press("ranks/frame/close");
    game.PressBack();

    Look("Home/entrances/friends", "friends tray");
    Look("friendTray/frame/entrances/people", "friends");
    // This button belongs to the empty list of friends; with friends the step is skipped.
    if (game.IsActive("ownTab/empty/invite")) {
      Look("ownTab/empty/invite", "invite");
      game.PressBack();
    }
    Look("friends/frame/find", "find");
    Look("friends/frame/requests", "requests");
    Look("friends/frame/byId", "by id");
    game.PressBack();
    Press("friends/frame/close");
    Press("friendTray/frame/entrances/messages");
    game.Wait(1);
    game.Picture("messages");
    game.PressBack();
    game.Wait(1);
    // The view's name is part of the paths and of the picture: "give" opens gifting/give and,
    // where a friend is listed, adds the picture "give amount".
    for (const std::string view : {"give", "ask"}) {
      Look("friendTray/frame/entrances/" + view, view);
      if (game.IsActive("gifting/" + view + "/list/all/friend")) {
        Look("gifting/" + view + "/list/all/friend/choose", view + " amount");
        Press("amount/paper/close");
      }
      game.PressBack();
      if (game.IsActive("store/close")) Press("store/close");
    }
  }
  // Whoever was dared finds the hub open.
  void LookAtHub() {
    for (const std::string tab : {"received", "send", "invite", "history"}) Look("tabs/" + tab, "challenges " + tab);
  }

  // The order matters, as members are made in the order of their declaration: the others need the
  // game, and the id needs both.
  Copy game{"Ada"};
  Others others{game};
  const std::string own = game.Settle(others);
};
INSTANTIATE_TEST_SUITE_P(Social, SocialPages,
                         testing::Values(Language{1, "ENGLISH"}, Language{4, "GERMAN"}, Language{24, "THAI"},
                                         Language{2, "ARABIC"}),
                         [](const auto& info) { return std::string(info.param.name); });

}  // namespace

TEST_P(SocialPages, CanBeUsedAlone) {
  LookAtAll();
  // A dare from a stranger gives the hub something to show even without friends; it is sent before
  // the game opens again and is then declined.
  others.Challenge(others.Add({.name = "Mira"}), own, 901, 1260);
  game.Reopen();
  Press("challenges-received/list/all/challenge/no");
  LookAtHub();
  Press("challenge-hub/frame/close");
  Press("Home/path");
  Look("levels/invite", "referral");
}

TEST_P(SocialPages, HoldLongNames) {
  // Long names, wide letters, Thai, Arabic and a name of two letters, each with places of
  // different length, so that rows are tried at both extremes.
  const Others::Person people[] = {
      {"Wilhelmine Großmann-", 1234, 20, 3, "United Arab Emirates", "Mecklenburg-Vorpommern", "Garmisch-Partenkirchen"},
      {"WWWWWWWWWWWWWWWWWWWW", 118, 12, 4, "Democratic Republic of the Congo", "Haut-Katanga", "Lubumbashi"},
      {"ศิริวรรณ พ่อครัวใหญ่", 41, 7, 9, "Thailand", "Chiang Mai", "Chiang Mai"},
      {"عبد الرحمن المصري", 17, 6, 7, "Egypt", "Cairo", "Cairo"},
      {"Jo", 0, 0, 11, "Bosnia and Herzegovina", "Bavaria", "Munich"}};
  // Dares go both ways, so received and sent ones both have rows, and each friend leaves a message
  // as well.
  for (const Others::Person& person : people) {
    const std::string id = others.Add(person);
    others.Befriend(own, id);
    others.Challenge(own, id, 901, 754);
    others.Write(id, own, "The bread is still warm. " + person.name);
    others.Challenge(id, own, 901, 1260);
  }
  Begin();
  game.WaitFor("challenge-hub/frame/close");
  LookAtHub();
  Press("tabs/received");
  Look("challenges-received/list/all/challenge/yes", "versus");
  Press("versus/close");
  Press("challenge-hub/frame/close");
  Press("Home/player");
  Press("profile/frame/name/edit");
  game.Type(people[0].name);
  Press("profile/frame/newName/accept");
  // A copy, since the same people come again as strangers under other names: a name can be added
  // once. "Wilhelmine Großmann-" asks as "Wilhel2", and those with fewer than 100 stars ask under
  // their country, such as "Thailand".
  for (Others::Person stranger : people) {
    stranger.name = stranger.name.substr(0, 6) + "2";
    if (stranger.stars < 100) stranger.name = stranger.country;
    others.AskForFriendship(others.Add(stranger), own);
  }
  LookAtAll();
  const std::string friendly = others.Add({.name = "Mira"});
  // A friend raises the count of rewards that the player may claim. The game opens again to learn
  // of it, and the friends page that comes up has to go before the rewards.
  others.Post(friendly, "updateplayerchallengeclaimcount", {{"PlayerID", own}, {"SetCount", "Add"}});
  game.Reopen();
  Press("friends/frame/close");
  game.WaitFor("challenge-rewards/frame/claim");
  game.Wait(1);
  game.Picture("rewards");
}
