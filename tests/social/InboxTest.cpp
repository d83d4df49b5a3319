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
    std::string all;
    for (const auto& [page, cross] : pages)
      if (ada.IsActive(page + cross)) all += page;
    return all;
  };
  for (const bool hasKeyboard : {true, false}) {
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
