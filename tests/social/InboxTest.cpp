/*
 * Plays Ada's game while others send her gifts, requests and challenges through the shared
 * services, and checks which page opens by itself and when. The first test walks through the pages
 * at two starts. The fixture stops where a page is due but the newest game covers home, and its
 * tests then change what is waiting or cut the network before that cover is closed.
 */
#include "tests/social/Copy.h"

// What friends have sent opens by itself at a start, each page when the one before is closed.
TEST(Inbox, OpensPageAfterPage) {
  Copy ada{"Ada"};
  Others others{ada};
  const std::string own = ada.Settle(others), mira = others.Add({.name = "Mira"});
  others.Challenge(mira, own, 901, 60);
  others.AskFor(mira, own, 20);
  others.AskForFriendship(mira, own);
  others.Give(mira, own, 50);

  const std::pair<std::string, const char*> pages[] = {{"gifting/gifts", "/close"},
                                                       {"people/friends", "/frame/close"},
                                                       {"gifting/requests", "/close"},
                                                       {"challenge-hub", "/frame/close"}};
  const auto open = [&] {
    // Strings together the names of the listed pages that are open, so equality with one name also
    // proves that no other of them is open.
    std::string all;
    for (const auto& [page, cross] : pages)
      if (ada.IsActive(page + cross)) all += page;
    return all;
  };
  for (const bool hasKeyboard : {true, false}) {
    // Pages are closed and nothing is answered, so the second start has the same four to show.
    ada.Reopen();
    for (const auto& [page, cross] : pages) {
      ada.WaitUntil([&] { return open() == page; });
      ada.Wait(1);
      hasKeyboard ? ada.PressBack() : ada.Click(page + cross);
    }
    ada.Wait(1);
    EXPECT_EQ(open(), "");
  }
}

namespace {

// The newest game lies over home when it is the turn of who asks for friendship.
class CoveredInbox : public testing::Test {
 protected:
  // Members are built in this order: others needs ada, and Settle needs others.
  Copy ada{"Ada"};
  Others others{ada};
  const std::string own = ada.Settle(others), mira = others.Add({.name = "Mira"}), ole = others.Add({.name = "Ole"});

  CoveredInbox() {
    ChangePlayer(ada, [](ZARN_QOX::GameData& player) {
      player.newPromotionScenarioCompleted = 1;
      player.afterfirstdayScenarioAppOpenClose = 3;
    });
    others.Give(ole, own, 50);
    others.AskForFriendship(mira, own);
    ada.WaitFor("gifting/gifts/close");
    ada.Wait(4);
    EXPECT_FALSE(ada.IsActive("new-release"));
    // Offline, closing the gifts brings up the newest game instead of Mira's request, which is
    // still waiting.
    ada.SetOnline(false);
    ada.Click("gifting/gifts/close");
    ada.WaitFor("new-release/paper/later");
    ada.Wait(1);
    ada.Picture("newest game");
    ada.SetOnline(true);
    ada.Wait(1);
    EXPECT_FALSE(ada.IsActive("people/friends")) << "it would drop in behind the other page";
  }
};

}  // namespace

// What was answered meanwhile needs no page any more.
TEST_F(CoveredInbox, OpensNothingEmpty) {
  others.Post(mira, "deleteplayer", {{"PlayerID", mira}});
  ada.Wait(0.5f);
  ada.Click("new-release/paper/later");
  ada.Wait(1);
  EXPECT_FALSE(ada.IsActive("people/friends")) << "nobody is left there";
}

TEST_F(CoveredInbox, WaitsForANetworkThatWasLostMeanwhile) {
  ada.SetOnline(false);
  ada.Click("new-release/paper/later");
  ada.Wait(1);
  EXPECT_FALSE(ada.IsActive("noInternet")) << "the player has asked for nothing";
  ada.SetOnline(true);
  ada.WaitUntil([this] { return ada.IsActive("people/friends"); });
}
