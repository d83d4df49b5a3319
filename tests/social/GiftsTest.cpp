/*
 * Two simulated players press their way through the gift pages, while the tests read their screens
 * and the documents they share. A request lies under "Requests" of the one who is asked, and a
 * gift under "Sharing" of the one who gets it, until it is answered or taken. The fixture settles
 * both players, makes them friends and starts them again, so that a test begins on the home page
 * with 100 coins each. Setting "outside" makes chosen calls fail or take longer, and several tests
 * then add up counters and documents to see that no coin was lost or made.
 */
#include "engine/Numbers.h"
#include "tests/social/Others.h"
#include "tests/state/Saved.h"

// What friends give each other, and ask each other for.

namespace {

struct Friend : Player {
  explicit Friend(const std::string& account, int language = 1) : Player("NewMainMenu") {
    options["account"] = account;
    ChangePlayer(*this, [&](ZARN_QOX::GameData& player) {
      AnswerHome(player);
      player.PrivacyPolicyAccepted = true;
      player.startLanguage = player.currentLanguage = language;
      player.GoldCoinCount = 100;
      player.KeyCount = 10;
    });
  }
  // Who starts for the first time gets an id, and is in the game with it from the second time on.
  std::string Settle(Others& others) {
    std::string id;
    WaitUntil([&] { return !(id = others.Of(*this)).empty(); });
    Wait(1);
    return id;
  }
  void Open(const char* entry) {
    WaitFor("Home/entrances/friends");
    Click("Home/entrances/friends");
    Click(std::string("friendTray/frame/entrances/") + entry);
  }
  // Steps are presses on "more": five of them make 50, which the tests then find in the documents
  // or on the other screen. With 0 steps the amount stays as the page proposes it.
  void Choose(const char* list, int steps) {
    WaitFor(std::string(list) + "/list/all/friend/choose");
    Click(std::string(list) + "/list/all/friend/choose");
    while (steps-- > 0) Click("amount/paper/more");
  }
  void Leave(const char* view) {
    // The amount page goes away once something is sent, but stays after a call that failed, so it
    // is closed only if it is still there.
    if (IsActive("amount/paper")) Click("amount/paper/close");
    Click(std::string("gifting/") + view + "/close");
    EXPECT_FALSE(IsActive("store")) << "nobody has opened it";
    PressBack();
  }
  void Begin() {
    Reopen();
    WaitFor("Home/entrances/friends");
    Wait(0.5f);
  }
  std::string Shown(const std::string& text) { return Read(text + ": Text.text"); }
  int Coins() { return std::stoi(Shown("Home/purse/gold/number")); }
};

// Two friends in the game, with 100 coins each.
class Gifts : public testing::Test {
 protected:
  Gifts() {
    others.Befriend(ada_, ben_);
    // Both games ran before the two were friends, so they start again with the friendship in
    // place.
    for (Friend* both : {&ada, &ben}) both->Begin();
  }
  // The sum over what still waits for this player, 0 if there is nothing. As a given coin leaves
  // one counter before it reaches the other, this is the part that the counters can't show.
  int Lying(const std::string& player, const char* what) {
    int sum = 0;
    for (const auto& [id, gift] : others.Documents("QMPlayers/" + player + "/" + what).members)
      sum += gift["value"].Whole();
    return sum;
  }
  // The order of these members matters, as C++ initializes them in the order of declaration: the
  // players first, then what they share, which is made from Ada, and last the ids, for which
  // Settle needs both.
  Friend ada{"Ada"}, ben{"Ben"};
  Others others{ada};
  const std::string ada_ = ada.Settle(others), ben_ = ben.Settle(others);
};

}  // namespace

TEST_F(Gifts, AreAskedForGivenAndTakenOnce) {
  ben.Open("ask");
  ben.Choose("ask", 5);
  ben.Click("amount/paper/ask");
  ben.WaitFor("gift-notice/paper/ok");
  ben.Picture("asked");
  ben.Click("gift-notice/paper/ok");
  ben.Leave("ask");

  ada.WaitUntil([&] { return ada.IsActive("Home/entrances/shop/badge"); }, 1);
  EXPECT_EQ(ada.Shown("Home/entrances/friends/badge/number"), "1");
  // As long as a request waits, the entrance for giving opens the requests instead of the list of
  // friends.
  ada.Open("give");  // leads to who asks
  ada.WaitFor("requests/list/all/request/give");
  ada.Picture("request");
  ada.Click("requests/list/all/request/give");
  EXPECT_EQ(ada.Shown("amount/paper/name"), ben.Shown("Home/player/name"));
  EXPECT_EQ(ada.Shown("amount/paper/field/line/typed"), "50");
  ada.Picture("answer");
  ada.Click("amount/paper/give");
  ada.WaitFor("gift-notice/paper/ok");
  ada.Click("gift-notice/paper/ok");
  EXPECT_FALSE(ada.IsActive("amount/paper")) << "a second press would give more";
  ada.WaitUntil([&] { return ada.IsActive("requests/empty"); });
  ada.Leave("requests");
  EXPECT_EQ(ada.Coins(), 50);
  EXPECT_FALSE(ada.IsActive("Home/entrances/shop/badge"));

  ben.WaitUntil([&] { return ben.IsActive("Home/entrances/shop/badge"); }, 1);
  ben.Picture("gift waits");
  ben.Click("Home/entrances/shop");
  ben.WaitFor("earned/ask");
  ben.Picture("store");
  ben.Click("earned/ask");
  ben.WaitFor("gifts/list/all/gift/take");
  ben.Picture("gift");
  // The place is looked up once, so that the second press lands on the same spot even if the row
  // is gone by then. A gift paid twice would bring Ben to 200 instead of 150.
  const engine::Vector2 take = ben.Where("gifts/list/all/gift/take");
  ben.Click(take);
  ben.Click(take);
  ben.WaitUntil([&] { return ben.Shown("sheet/coins/number") == "150"; });
  ben.WaitUntil([&] { return ben.IsActive("gifts/empty"); });
  ben.Picture("all taken");
  ben.Click("gifts/close");
  ben.Click("store/close");
  EXPECT_EQ(ben.Coins(), 150);
  // A new start shows that the 150 were saved and that the gift isn't paid again.
  ben.Reopen();
  ben.WaitFor("Home/entrances/shop");
  EXPECT_EQ(ben.Coins(), 150);
  EXPECT_FALSE(ben.IsActive("Home/entrances/shop/badge"));
  EXPECT_EQ(Lying(ben_, "Sharing") + Lying(ada_, "Requests"), 0);
}

TEST_F(Gifts, CostNothingWhenTheyDoNotArrive) {
  ada.Open("give");
  ada.Choose("give", 5);
  // A text in place of an answer makes the call fail, while a number, as further down, delays it
  // by so many seconds.
  ada.Set("outside", engine::Json::Parse(R"({"Documents.Add": "It rests"})"));
  ada.Click("amount/paper/give");
  ada.WaitFor("noInternet/paper/ok");
  ada.Click("noInternet/paper/ok");
  EXPECT_EQ(ada.Shown("sheet/coins/number"), "100");
  EXPECT_FALSE(ada.IsActive("gift-notice"));

  ada.Set("outside", engine::Json::Parse(R"({"Documents.Add": 1.5})"));
  // The amount page is still open with its 50, so the same gift can be sent again without choosing
  // anew.
  ada.Click("amount/paper/give");
  ada.Click("amount/paper/close");  // the gift is still on its way
  ada.Click("gifting/give/close");
  ada.WaitUntil([&] { return Lying(ben_, "Sharing") == 50; });
  EXPECT_EQ(ada.Coins(), 50);

  // Who takes a gift has it, even if nobody can be told.
  ben.Set("outside", engine::Json::Parse(R"({"Documents.Remove": "It rests"})"));
  ben.Open("ask");
  ben.WaitFor("gifts/list/all/gift/take");
  ben.Click("gifts/list/all/gift/take");
  ben.WaitUntil([&] { return ben.Coins() == 150; });
  // The document of the gift couldn't be removed and still lies there. The game has to remember by
  // itself that it was taken, or this start would offer it a second time.
  ben.Begin();  // nothing opens by itself
  EXPECT_FALSE(ben.IsActive("Home/entrances/shop/badge"));
  ben.Set("outside", engine::Json::MakeMembers());
  // Now that removing works again, the start clears away the document that was left, without
  // paying for it.
  ben.Begin();
  EXPECT_EQ(Lying(ben_, "Sharing"), 0);
  EXPECT_EQ(ben.Coins(), 150);
}

TEST_F(Gifts, LoseAndMakeNoCoinWhereverTheGameIsKilled) {
  int asked = 0;
  // Two sums hold wherever the game was stopped. A coin is with Ada, with Ben or on its way, which
  // makes 200. What Ada has paid plus what she is still asked for is all that was ever asked:
  // after one round of 5 that is 5 + 0 if she has given, or 0 + 5 if she has not.
  const auto check = [&] {
    ada.Wait(1);  // the start does what was left
    ben.Wait(5);  // until what was taken has flown to its counter
    EXPECT_EQ(ada.Coins() + ben.Coins() + Lying(ben_, "Sharing"), 200);
    EXPECT_EQ(100 - ada.Coins() + Lying(ada_, "Requests"), asked) << "answered twice, or without a gift";
  };
  bool isKilled = true;
  // Most changes, above all the late ones, are pages of the shared file.
  for (int change = 1; isKilled; change += 1 + change / 4) {
    SCOPED_TRACE(change);
    others.AskFor(ben_, ada_, 5);
    asked += 5;
    ada.Reopen();
    ada.WaitFor("requests/list/all/request/give");  // the start shows what has come
    ada.Click("requests/list/all/request/give");
    isKilled = ada.KillDuring(change, [&] {
      ada.Click("amount/paper/give");
      ada.Wait(0.2f);
    });
    check();
    // Ada was stopped before her gift got out, so there is nothing for Ben to take in this round.
    if (Lying(ben_, "Sharing") == 0) continue;
    ben.Reopen();
    ben.WaitFor("gifts/list/all/gift/take");
    // Ben's result is added to Ada's and doesn't replace it, as one of them may need more changes
    // than the other.
    isKilled |= ben.KillDuring(change, [&] {
      ben.Click("gifts/list/all/gift/take");
      ben.Wait(0.2f);
    });
    check();
  }
  // Without this the test would also pass if no gift had ever arrived, since both sums hold then
  // too.
  EXPECT_GT(ben.Coins(), 100);
}

// What comes from others is no reason to pay.
TEST_F(Gifts, PayWhatIsAGiftAndFits) {
  ChangePlayer(ben, [](ZARN_QOX::GameData& player) { player.KeyCount = 100; });
  others.Give(ada_, ben_, -50);
  others.Give(ada_, ben_, 5, "Diamond");
  others.Give(ada_, ben_, 7, "Silver Coin");
  // Added to the 100 keys, this is more than a 32-bit number can hold, so the count has to stop at
  // its limit before it overflows.
  others.Give(ada_, ben_, 2147483647, "Key");
  const int silver = Saved<ZARN_QOX::GameData>(ben, "GameData.json").SilverCoinCount;
  ben.WaitFor("gifts/list/all/gift[3]/take");  // at the start the game shows what has come
  ben.Picture("odd gifts");
  for (int i = 0; i < 4; ++i) ben.Click("gifts/list/all/gift[" + engine::ToText(i) + "]/take");
  ben.WaitUntil([&] { return others.Documents("QMPlayers/" + ben_ + "/Sharing").members.empty(); });
  // This gift is only seen and not taken, which is why the gold is still 100 below.
  others.Give(ada_, ben_, 5);
  ben.WaitFor("gifts/list/all/gift/take");  // what comes meanwhile follows when all others are taken
  ben.Quit();
  const auto player = Saved<ZARN_QOX::GameData>(ben, "GameData.json");
  EXPECT_EQ(player.GoldCoinCount, 100);
  EXPECT_EQ(player.SilverCoinCount, silver + 7);
  EXPECT_EQ(player.KeyCount, 1'000'000'000) << "and there is room for the next one";
}

// What the banner tells must not be denied by the page below it.
TEST_F(Gifts, AppearWhereThePageSaidThatThereAreNone) {
  // Sends once before a start and empties the list with one press, then sends again while the page
  // says that it is empty. The second row has to appear on that open page, without another start.
  const auto check = [](Friend& player, const std::string& page, const char* row, const auto& send) {
    send();
    player.Reopen();
    player.WaitFor(page + row);
    player.Click(page + row);
    player.WaitUntil([&] { return player.IsActive(page + "/empty"); });
    send();
    player.WaitFor(page + row, 2);
  };
  check(ben, "gifts", "/list/all/gift/take", [&] { others.Give(ada_, ben_, 5); });
  // Declining is used here because it takes a single press, while giving would lead to the amount
  // page first.
  check(ada, "requests", "/list/all/request/no", [&] { others.AskFor(ben_, ada_, 5); });
}

// To build thousands of rows would stop the game. The next ones come when these are taken.
TEST_F(Gifts, AreListedByTheHundred) {
  ben.Quit();
  for (int i = 0; i < 102; ++i) others.Give(ada_, ben_, 1);
  ben.WaitFor("gifts/list/all/gift/take");
  // Rows count from 0, so this is the hundredth, and two of the 102 gifts have to wait.
  EXPECT_TRUE(ben.IsActive("gifts/list/all/gift[99]"));
  EXPECT_FALSE(ben.IsActive("gifts/list/all/gift[100]"));
}

TEST_F(Gifts, SayWhatCannotBeGivenOrAskedFor) {
  const struct {
    const char *view, *amount, *message;
  } cases[] = {{"give", "", "numbers"},     {"give", "5x", "numbers"}, {"give", "2147483648", "numbers"},
               {"give", "101", "fewCoins"}, {"give", "-5", ""},        {"give", "0", ""},
               {"ask", "20001", "tooMuch"}, {"ask", "20000", "sent"},  {"give", "100", "sent"}};
  std::string open;
  for (const auto& [view, amount, message] : cases) {
    SCOPED_TRACE(std::string(view) + " " + amount);
    ada.Open(view);
    ada.Choose(view, 0);
    ada.Click("amount/paper/field");
    // Typing adds to what is in the field, so it is emptied on both sides of the cursor first.
    for (int i = 0; i < 2; ++i) ada.PressKey(engine::Key::Backspace);
    ada.PressKey(engine::Key::Delete);
    ada.Type(amount);
    const std::string button = std::string("amount/paper/") + view;
    EXPECT_EQ(ada.Read(button + ": Button.clickable"), *message ? "true" : "false");
    if (*message) {
      ada.Click(button);
      ada.Wait(0.3f);
      EXPECT_TRUE(ada.IsActive(std::string("gift-notice/paper/") + message));
      ada.Click("gift-notice/paper/ok");
    }
    ada.Leave(view);
  }
  EXPECT_EQ(ada.Coins(), 0);
  // Only the two amounts that were sent have left a document, and the refused ones nothing.
  EXPECT_EQ(Lying(ben_, "Sharing"), 100);
  EXPECT_EQ(Lying(ben_, "Requests"), 20000);
}

// The list is filled anew while the player looks at the next one.
TEST_F(Gifts, AnswerEachRequestOnce) {
  others.AskFor(ben_, ada_, 5);
  others.AskFor(ben_, ada_, 7);
  others.AskFor(ben_, ada_, 9);
  // Documents stay for a second after their answer, so a list that is filled meanwhile still finds
  // requests that are already answered.
  ada.Set("outside", engine::Json::Parse(R"({"Documents.Remove": 1})"));
  const auto answer = [&](const char* row, const char* with) {
    const std::string button = std::string("requests/list/all/request") + row + "/" + with;
    ada.WaitFor(button);
    ada.Click(button);
  };
  const auto give = [&] {
    ada.Click("amount/paper/give");
    ada.WaitFor("gift-notice/paper/ok");
    ada.Click("gift-notice/paper/ok");
  };
  ada.Reopen();
  answer("", "no");
  answer("[1]", "give");
  // Longer than the delay, so the list changes under the open amount page. The gift must still go
  // to the request that was pressed, not to whichever has moved into its row.
  ada.Wait(1.5f);
  give();
  answer("", "give");
  ada.Wait(1.5f);
  give();
  EXPECT_FALSE(ada.IsActive("amount/paper"));
  ada.WaitUntil([&] { return ada.IsActive("requests/empty") && Lying(ada_, "Requests") == 0; });
  // If the 5 is declined, 7 + 9 = 16 lie with Ben and 84 are left on the counter.
  EXPECT_EQ(Lying(ben_, "Sharing") + ada.Coins(), 100);
}

// Who has become a friend since the list was looked at, and nobody who is none any more.
TEST_F(Gifts, AreForWhoIsAFriendNow) {
  const std::string mira = others.Add({.name = "Mira"});
  ada.Open("give");
  ada.WaitFor("give/list/all/friend/choose");
  ada.Leave("give");
  // Both changes are made after the game has shown its list with Ben, so it can't know of them
  // until the page of friends is refreshed.
  others.Befriend(ada_, mira);
  others.Post(ben_, "removefriend", {{"PlayerID", ben_}, {"FriendPlayerID", ada_}});
  ada.Open("people");
  ada.WaitFor("friends/frame/refresh");
  ada.Click("friends/frame/refresh");
  const std::string friends = "ownTab/list/all/friend";
  // The name is read only once there is a row, and Ben's may still be the first until the answer
  // comes.
  ada.WaitUntil([&] { return ada.IsActive(friends) && ada.Shown(friends + "/name") == "Mira"; });
  ada.Click("friends/frame/close");
  ada.PressBack();
  ada.Open("give");
  ada.WaitFor("give/list/all/friend/choose");
  EXPECT_EQ(ada.Shown("give/list/all/friend/name"), "Mira");
}
