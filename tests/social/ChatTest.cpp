/*
 * Plays the chat from the outside: one or two games run with accounts of their own, their pages
 * are clicked and read by path, and what lies on the device and on the service is compared with
 * the screen. Talker adds the moves of a conversation to Copy, Others acts for the service and for
 * people without a running game, and the fixture Chat settles Ada before a test begins.
 * Friendships are mostly made on the service first and the game is then reopened, so that it meets
 * them at its start. Messages are compared as one string with a bar after each, which checks
 * order, loss and doubling at once.
 */
#include "engine/Numbers.h"
#include "platform/Documents.h"
#include "social/chat/ChatHistory.h"
#include "social/chat/ChatManager.h"
#include "state/UtilityData.h"
#include "tests/Errors.h"
#include "tests/social/Copy.h"

// What friends write to each other.

namespace {

struct Talker : Copy {
  explicit Talker(const std::string& account, std::string scene = "NewMainMenu") : Copy(account, std::move(scene)) {}

  // Ends by waiting for the chat's close button, so it suits only a player who has somebody to
  // talk to. EndsWithTheAccount expects no chat and therefore calls Open itself.
  void OpenChat() {
    Open("friends", "friendTray", "messages");
    WaitFor("head/close");
  }
  // The row of a friend in the list beside the chat.
  std::string Row(const std::string& name) {
    // Looks through nine rows at most and takes the first with this name, so a test needs
    // different names and few friends. The path is looked up anew for each use, because rows may
    // move when somebody writes.
    for (int i = 0; i < 9; ++i) {
      const std::string row = "friends/all/friend[" + engine::ToText(i) + "]";
      if (Shown(row + "/name") == name) return row;
    }
    return "";
  }
  // Sends with the Return key and doesn't check that anything was sent. Tests that need the
  // message to have arrived wait for its bubble afterwards.
  void Say(const std::string& text) {
    Click("foot/write/field");
    Type(text);
    PressKey(engine::Key::Return);
    Wait(0.1f);
  }
  // The friend's messages and the player's own, as they stand on the screen.
  std::string Bubbles(const std::string& whose) {
    std::string all;
    // Goes through all forty places instead of stopping at the first inactive one, since there may
    // be gaps. Two visible messages give "One|Two|", with a bar after the last as well.
    for (int i = 0; i < 40; ++i) {  // between them wait those of chats that were longer
      const std::string bubble = "middle/messages/" + whose + "[" + engine::ToText(i) + "]";
      if (IsActive(bubble)) all += Shown(bubble + "/seen/bubble/line/text") + "|";
    }
    return all;
  }
};

class Chat : public testing::Test {
 protected:
  // What the device keeps of the talk.
  static std::string History(const Player& game, const std::string& chat) {
    // The folder is set for engine::Files as a whole, not for this call alone, so file access that
    // follows goes to this game's folder until somebody sets another.
    engine::Files::SetFolder(game.DataFolder());
    std::string all;
    for (const ZARN_QOX::Message& message : ZARN_QOX::ReadHistory(ZARN_QOX::NewContainer::PathOf(chat)))
      all += message.Content + "|";
    return all;
  }
  // Gives the documents still lying on the service for this chat as text; "{}" means that none is
  // left.
  std::string InTheCloud(const std::string& chat) {
    return others.Documents(ZARN_QOX::ChatManager::MessagesOf(chat)).Write();
  }

  // The order of these three matters, since members are initialised as they are declared: others
  // is built from ada, and settling needs both of them.
  Talker ada{"Ada"};
  Others others{ada};
  const std::string ada_ = ada.Settle(others);
};

}  // namespace

// Follows messages from one game through the service into the other, and checks at the end that
// both devices keep the same talk while the service keeps nothing.
TEST_F(Chat, ReachesBothOnceAndLeavesTheCloud) {
  Talker ben("Ben");
  const std::string ben_ = ben.Settle(others), olga = others.Add({.name = "Olga", .face = 5});
  const std::string chat = ZARN_QOX::ChatManager::ChatOf(ada_, ben_);
  others.Befriend(ben_, olga);
  others.Befriend(ben_, ada_);
  // Both games have been running since before the friendships were made, so both start again to
  // meet them.
  ada.Reopen();
  ben.Reopen();
  ben.WaitFor("Home/entrances/friends");
  ben.Click("Home/entrances/friends");
  ben.Picture("tray");
  ben.PressBack();
  ben.OpenChat();
  ben.Click(ben.Row("Olga"));
  EXPECT_EQ(ben.Shown("head/name"), "Olga");
  EXPECT_TRUE(ben.IsActive("middle/hello"));
  // Without a message there is no time to show beside the name.
  EXPECT_EQ(ben.Shown(ben.Row("Olga") + "/time"), "");
  ben.Picture("nothing said");

  ada.OpenChat();
  // The middle text runs from right to left and has letters of more than one byte, so it must
  // survive the way through the service and the files too.
  for (const char* text : {"Good evening!", "أين المفتاح؟", "Where is the key?"}) ada.Say(text);
  EXPECT_EQ(ada.Bubbles("own"), "Good evening!|أين المفتاح؟|Where is the key?|");
  ben.WaitUntil([&] { return ben.Shown(ben.Row("Ada") + "/waiting/count") == "3"; }, 2);
  // Matches AM as well as PM, so the hour at which the test runs doesn't matter.
  EXPECT_TRUE(ben.Shown(ben.Row("Ada") + "/time").ends_with("M"));
  ben.Picture("three wait");
  EXPECT_FALSE(ben.IsActive("news-of-friends/banner")) << "it would lie over the chat that shows them";

  // Ben looks here and there while Ada goes on.
  std::string said = "Good evening!|أين المفتاح؟|Where is the key?|";
  // Even rounds end with Ada chosen, odd ones with Olga. "And 5" is written in the last round just
  // before Ben turns to Olga, while what came earlier is read when he visits Ada in round 4. So
  // exactly one message waits afterwards.
  for (int i = 0; i < 6; ++i) {
    const std::string text = "And " + engine::ToText(i);
    // Written to the service under Ada's id and not typed in her game, which must nevertheless
    // show it among her own messages later.
    others.Write(ada_, ben_, text);
    said += text + "|";
    ben.Click(ben.Row(i % 2 ? "Olga" : "Ada"));
  }
  ben.Wait(0.2f);
  EXPECT_EQ(ben.Shown(ben.Row("Ada") + "/waiting/count"), "1") << "what came while Olga was chosen";
  ben.Click(ben.Row("Ada"));
  EXPECT_FALSE(ben.IsActive(ben.Row("Ada") + "/waiting"));
  // Nine messages, once each and in order, although they came partly into the open chat and partly
  // while Ben looked elsewhere.
  EXPECT_EQ(ben.Bubbles("theirs"), said);
  for (const char* text : {"Under the cat.", "Where else?", "Good night!"}) ben.Say(text);
  ada.WaitUntil([&] { return ada.Bubbles("theirs") == "Under the cat.|Where else?|Good night!|"; }, 2);
  ada.Picture("talk");
  ada.Wait(0.2f);
  // By now both games have fetched everything, and the short wait before this gives them time to
  // clear it away.
  EXPECT_EQ(InTheCloud(chat), "{}");

  // With nothing left on the service, what is read after the new start can come from nowhere but
  // the device.
  for (Talker* game : {&ada, &ben}) {
    game->Reopen();
    game->OpenChat();
    EXPECT_EQ(History(*game, chat), said + "Under the cat.|Where else?|Good night!|");
  }
  EXPECT_EQ(ada.Bubbles("own"), said);
}

TEST_F(Chat, LosesNothingWhenTheGameEndsInTheMiddle) {
  const std::string olga = others.Add({.name = "Olga"}), chat = ZARN_QOX::ChatManager::ChatOf(ada_, olga);
  others.Befriend(ada_, olga);
  std::string said;
  int change = 0;
  // Each round starts the game anew and lets it be killed one change later than the round before,
  // while a message arrives. The loop ends with the first round that runs through without being
  // killed.
  for (bool wasKilled = true; wasKilled;) {
    ada.Reopen();
    ada.OpenChat();
    wasKilled = ada.KillDuring(++change, [&] {
      // The counter has already been raised when this runs, so the first round writes "Number 1",
      // and the text added to said below matches it.
      others.Write(olga, ada_, "Number " + engine::ToText(change));
      ada.Wait(0.1f);
    });
    said += "Number " + engine::ToText(change) + "|";
  }
  // A count of 3 means that at least two rounds were cut short. With less, the test would hardly
  // have tried anything.
  EXPECT_GT(change, 2);
  ada.Reopen();
  ada.OpenChat();
  EXPECT_EQ(ada.Bubbles("theirs"), said);
}

// A message that fails leaves no bubble and comes back into the field, from where the same text
// can be sent again without typing.
TEST_F(Chat, GivesBackWhatCouldNotBeSent) {
  others.Befriend(ada_, others.Add({.name = "Olga"}));
  ada.Reopen();
  ada.OpenChat();
  ada.SetOnline(false);
  ada.Say("Are you there?");
  ada.Picture("offline");
  EXPECT_EQ(ada.Bubbles("own"), "");
  ada.Click("noInternet/paper/ok");
  EXPECT_EQ(ada.Read("foot/write/field: TextField.typed"), "Are you there?");
  ada.SetOnline(true);
  // Sends what was given back, so nothing is typed before this click. The next text goes into a
  // field that must be empty again, or the two would arrive as one.
  ada.Click("foot/write/send");
  ada.Type("Hello?");
  ada.Click("foot/write/send");
  // The failed attempt must not turn up as a second "Are you there?" once the network is back.
  ada.WaitUntil([&] { return ada.Bubbles("own") == "Are you there?|Hello?|"; });
  EXPECT_EQ(ada.Read("foot/write/field: TextField.typed"), "");
}

// What is said about somebody must not wait in the field when they are chosen.
TEST_F(Chat, GivesBackWhatCouldNotBeSentBesideWhomItIsFor) {
  for (const char* name : {"Olga", "Mira"}) others.Befriend(ada_, others.Add({.name = name}));
  ada.Reopen();
  ada.OpenChat();
  ada.Click("everybody");
  ada.Click(ada.Row("Olga"));
  // Keeps the message on its way long enough for the player to choose Mira and for the network to
  // go before the answer comes.
  ada.Set("outside", engine::Json::Parse(R"({"Documents.Add": 0.5})"));
  ada.Say("Mira talks too much");
  ada.Click(ada.Row("Mira"));
  ada.SetOnline(false);
  ada.WaitFor("noInternet/paper/ok");
  EXPECT_EQ(ada.Read("foot/write/field: TextField.typed"), "Mira talks too much");
  // The text returns together with its chat: the view goes back to Olga, so that words about Mira
  // can't be sent to Mira by mistake.
  EXPECT_EQ(ada.Shown("head/name"), "Olga");
}

TEST_F(Chat, ListsWhoWritesMeanwhileAmongTheRecentFriends) {
  const std::string dan = others.Add({.name = "Dan"}), bob = others.Add({.name = "Bob"});
  for (const std::string& id : {dan, bob}) others.Befriend(ada_, id);
  others.Write(dan, ada_, "Hello");
  ada.Reopen();
  ada.OpenChat();
  // Dan has written and Bob hasn't, so the list of recent friends holds Dan alone at first.
  EXPECT_FALSE(ada.IsActive(ada.Row("Bob")));
  others.Write(bob, ada_, "It is urgent!");
  ada.WaitUntil([&] { return ada.IsActive(ada.Row("Bob") + "/waiting"); });
}

// Whoever answers at once means the one whom they see.
TEST_F(Chat, OpensWithWhoeverHasWritten) {
  const std::string cyd = others.Add({.name = "Cyd"}), bob = others.Add({.name = "Bob"}),
                    dan = others.Add({.name = "Dan"});
  // Bob is the second of the three to be befriended, so being first or last in that order can't be
  // why the chat opens with him.
  for (const std::string& id : {cyd, bob, dan}) others.Befriend(ada_, id);
  others.Write(bob, ada_, "Where is the key?");
  ada.Reopen();
  ada.OpenChat();
  EXPECT_EQ(ada.Shown("head/name"), "Bob");
  EXPECT_EQ(ada.Bubbles("theirs"), "Where is the key?|");
}

TEST_F(Chat, OpensWithSomebodyWhomItLists) {
  // Nobody has written here, so the list starts with everybody. Only Ada's message to Bob makes
  // him a recent friend and leaves the others out at the next visit.
  for (const char* name : {"Cyd", "Bob", "Dan"}) others.Befriend(ada_, others.Add({.name = name}));
  ada.Reopen();
  ada.OpenChat();
  ada.Click(ada.Row("Bob"));
  ada.Say("Hello, Bob");
  ada.WaitUntil([&] { return ada.Bubbles("own") == "Hello, Bob|"; });
  ada.Click("head/close");
  // Closing the chat leads back to the tray, which is still open, so the entry is clicked directly
  // instead of going through OpenChat.
  ada.Click("friendTray/frame/entrances/messages");
  ada.Wait(1);
  EXPECT_FALSE(ada.IsActive(ada.Row("Cyd")) || ada.IsActive(ada.Row("Dan")));
  EXPECT_EQ(ada.Shown("head/name"), "Bob");
}

// Dan ends the friendship while his chat was the last one open. Afterwards his row, his messages,
// his notices and his history must be gone, and those of Bob and Eve must not suffer.
TEST_F(Chat, EndsWithTheFriendship) {
  const std::string dan = others.Add({.name = "Dan"}), bob = others.Add({.name = "Bob"}),
                    eve = others.Add({.name = "Eve"});
  for (const std::string& id : {dan, bob, eve}) others.Befriend(ada_, id);
  ada.Reopen();
  ada.OpenChat();
  ada.Click(ada.Row("Dan"));
  ada.Click("head/close");
  others.Post(dan, "removefriend", {{"PlayerID", dan}, {"FriendPlayerID", ada_}});
  ada.Click("friendTray/frame/entrances/messages");
  ada.Wait(1);
  // Three friends fill the rows 0 to 2, so a missing third row means that one of them has left the
  // list.
  EXPECT_FALSE(ada.IsActive("friends/all/friend[2]"));
  others.Write(dan, ada_, "Do you still hear me?");
  ada.Click(ada.Row("Bob"));
  // Written after Dan's message, so once it is seen, Dan's has had its chance to appear and must
  // not stand beside it.
  others.Write(bob, ada_, "Who is Dan?");
  ada.WaitUntil([&] { return ada.Bubbles("theirs") == "Who is Dan?|"; });
  ada.Click(ada.Row("Eve"));
  ada.Say("Hello, Eve");
  ada.WaitUntil([&] { return ada.Bubbles("own") == "Hello, Eve|"; });
  ada.Click("head/close");
  const std::string token = others.Post("", "getplayertokenid", {{"PlayerID", ada_}}).body;
  // Tells only whether a banner is up, not whose it is. That is why Dan is tried before Bob: a
  // banner left by Bob would look like one from Dan.
  const auto isTold = [&](const std::string& writer) {
    others.Post(writer, "fcmnot", {{"TokenID", token}, {"Body", "A message"}, {"Type", "Chat"}});
    ada.Wait(0.5f);
    return ada.IsActive("news-of-friends/banner");
  };
  EXPECT_FALSE(isTold(dan));
  EXPECT_TRUE(isTold(bob));
  EXPECT_EQ(History(ada, ZARN_QOX::ChatManager::ChatOf(ada_, dan)), "");
  EXPECT_EQ(History(ada, ZARN_QOX::ChatManager::ChatOf(ada_, eve)), "Hello, Eve|");
  ada.Click("friendTray/frame/entrances/messages");
  ada.WaitFor("head/close");
  EXPECT_FALSE(ada.IsActive("news-of-friends/banner")) << "it would lie over the friend's name";
}

TEST_F(Chat, CallsFriendsByTheirNewName) {
  const std::string dan = others.Add({.name = "Dan"});
  others.Befriend(ada_, dan);
  ada.Reopen();
  ada.OpenChat();
  // Goes straight to the service, so the running game isn't told and still holds the old name.
  others.Post(dan, "updateplayer",
              {{"PlayerID", dan},
               {"PlayerUserName", "Daniel"},
               {"PlayerAvatar", "3"},
               {"PlayerStarCount", "0"},
               {"PlayerLevelCount", "0"}});
  // The new name is asked for only after the second visit; the first may still show the old one.
  for (int visit = 0; visit < 2; ++visit) {
    ada.Click("head/close");
    ada.Wait(0.5f);
    ada.Click("friendTray/frame/entrances/messages");
    ada.Wait(0.5f);
  }
  EXPECT_EQ(ada.Shown("head/name"), "Daniel");
}

// Nobody goes on talking to who has left.
TEST_F(Chat, EndsAtOnceForWhoIsRemoved) {
  Talker ben("Ben");
  const std::string ben_ = ben.Settle(others), mira = others.Add({.name = "Mira"});
  for (const std::string& id : {ben_, mira}) others.Befriend(ada_, id);
  ada.Reopen();
  ben.Reopen();
  ada.OpenChat();
  ada.Click(ada.Row("Ben"));
  // Typed but not sent, so there is a started text that must not pass to whoever is shown next.
  ada.Type("Are you");
  ben.OpenFriends();
  ben.WaitFor("ownTab/list/all/friend");
  ben.Click("ownTab/list/all/friend");
  ben.WaitFor("other-profile/frame/remove");
  ben.Click("other-profile/frame/remove");
  ben.Wait(0.5f);
  // Ada does nothing here: the removal in Ben's game alone must turn her open chat to the friend
  // who remains.
  ada.WaitUntil([&] { return ada.Shown("head/name") == "Mira"; });
  ada.Picture("after");
  EXPECT_EQ(ada.Read("foot/write/field: TextField.typed"), "");
  EXPECT_FALSE(ada.IsActive("news-of-friends/banner"));
  // With the last friend goes the whole screen, and the player reads why.
  others.Post(mira, "removefriend", {{"PlayerID", mira}, {"FriendPlayerID", ada_}});
  // Mira has no game that would send the notice of the removal, so the test sends it in her name,
  // to the token under which the service knows Ada's device.
  const std::string token = others.Post("", "getplayertokenid", {{"PlayerID", ada_}}).body;
  others.Post(mira, "fcmnot", {{"TokenID", token}, {"Type", "FriendRemoved"}});
  ada.WaitUntil([&] { return ada.IsActive("ownTab/empty"); });
  EXPECT_FALSE(ada.IsActive("head/close"));
  ada.Wait(1);
  ada.Picture("nobody left");
}

namespace {

// The device's notice of a message leads to the chat, as soon as it is known who the friends are.
class ChatNotice : public testing::Test {
 protected:
  Talker ada{"Ada", ""};
  Others others{ada};
  const std::string ada_ = ada.Settle(others), bob = others.Add({.name = "Bob"});

  // The members are initialised before this body runs, so Ada is settled without a notice, and
  // only later starts are led by one.
  ChatNotice() {
    ChangePlayer(ada, [](ZARN_QOX::GameData& player) {
      player.newPromotionIndex = UTF::UtilityData::lastPromotionIndex;  // nor does the newest game open by itself
    });
    ada.options["push"] = "Chat";
  }
  // Not part of the constructor, so that a test can first see what the notice does when there are
  // no friends yet.
  void Befriend() {
    others.Befriend(ada_, bob);
    others.Write(bob, ada_, "Where is the key?");
  }
};

}  // namespace

TEST_F(ChatNotice, OfANewFriendOpensAListThatNamesThePlayersPlaces) {
  Befriend();
  // Replaces the kind set by the constructor, and must do so before the game starts again.
  ada.options["push"] = "FriendAdded";
  ada.Reopen();
  ada.WaitFor("ownTab/places/city");
  EXPECT_EQ(ada.Shown("ownTab/places/city/label"), "Munich");
}

TEST_F(ChatNotice, OpensTheChatBeforeWhatElseFriendsHaveSent) {
  // Without friends the same notice leads to the page of friends instead of a chat.
  ada.WaitFor("people/friends/frame/close");
  EXPECT_FALSE(ada.IsActive("head/close")) << "there is nobody to talk to";
  Befriend();
  // The gift would open a page by itself too. The chat comes first, and the gifts follow when it
  // is left with Back.
  others.Give(bob, ada_, 50);
  ada.Reopen();
  ada.WaitFor("head/close");
  ada.Wait(0.5f);
  EXPECT_EQ(ada.Shown("head/name"), "Bob");
  EXPECT_FALSE(ada.IsActive("people/friends") || ada.IsActive("gifting/gifts"));
  ada.Picture("opened");
  ada.PressBack();
  ada.WaitFor("gifting/gifts/close");
}

// While the service is slow, the player goes on, and perhaps finds the chat.
TEST_F(ChatNotice, OpensNothingOverOtherPagesAndNoChatTwice) {
  Befriend();
  ada.Set("delay of the network", 8);
  // In the first round the player stays in the tray until the answers have come, and the chat
  // opens once the tray is closed. In the second the player has already visited the chat, so it
  // must not open again.
  for (const bool findsIt : {false, true}) {
    ada.Reopen();
    ada.WaitFor("Home/entrances/friends");
    ada.Click("Home/entrances/friends");
    // Longer than the delay set above, so the friends are known by now, and still nothing may open
    // over the tray.
    ada.Wait(10);
    EXPECT_FALSE(ada.IsActive("head/close"));
    if (findsIt) {
      ada.Click("friendTray/frame/entrances/messages");
      ada.WaitFor("head/close");
      ada.Click("head/close");
    }
    ada.PressBack();
    ada.Wait(1);
    EXPECT_EQ(ada.IsActive("head/close"), !findsIt);
  }
}

// A file of noise and a time that can't be cost neither the other messages nor the other friends.
TEST_F(Chat, BearsWhatMakesNoSense) {
  // Has to be announced before the noisy file is read, as this error is part of what the test
  // wants.
  ExpectError("MessageList cannot be read");
  const std::string olga = others.Add({.name = "Olga"}), mira = others.Add({.name = "Mira"});
  for (const std::string& id : {olga, mira}) others.Befriend(ada_, id);
  // The game must not be running while its file is replaced, or it could write its own history
  // over the noise.
  ada.Quit();
  const std::string noisy = ZARN_QOX::NewContainer::PathOf(ZARN_QOX::ChatManager::ChatOf(ada_, olga));
  engine::Files::SetFolder(ada.DataFolder());
  engine::Files::Write(noisy, "\x01 noise");
  others.Write(olga, ada_, "Still here");
  // The time still fits into a signed 64-bit number, which ends at about 9.22e18, so it passes as
  // a number and fails only as a date.
  engine::Json strange =
      engine::Json::Parse(R"({"message": "From the end of time", "timestamp": 9000000000000000000})");
  strange.Set("senderId", mira);
  strange.Set("receiverId", ada_);
  strange.Set("seenBy", engine::Json::MakeMembers());
  platform::Documents::Add(ZARN_QOX::ChatManager::MessagesOf(ZARN_QOX::ChatManager::ChatOf(ada_, mira)), strange);
  others.Write(mira, ada_, "And from today");
  const std::string badge = "friendTray/frame/entrances/messages/badge";
  // Olga has sent one message and Mira two, yet the badge shows 2, because it counts people and
  // not messages.
  ada.WaitUntil([&] { return ada.Shown(badge + "/number") == "2"; });  // friends have written
  ada.OpenChat();
  ada.Click(ada.Row("Olga"));
  EXPECT_EQ(ada.Bubbles("theirs"), "Still here|");
  ada.Click(ada.Row("Mira"));
  // Only the length is compared, 36 characters in either order, since the place of a message with
  // such a time is left open.
  EXPECT_EQ(ada.Bubbles("theirs").size(), std::string("From the end of time|And from today|").size());
  // The noise is set aside under another name and not deleted.
  EXPECT_TRUE(std::filesystem::exists(ada.DataFolder() / (noisy + ".unreadable")));
  ada.Click("head/close");
  ada.WaitFor("friendTray/frame/entrances/messages");
  EXPECT_FALSE(ada.IsActive(badge));
}

// What a changed copy of the game sends must not stop this one whenever the chat is opened.
TEST_F(Chat, HearsNoMoreThanCanBeTyped) {
  const std::string olga = others.Add({.name = "Olga"});
  others.Befriend(ada_, olga);
  // Each of these letters counts twice, and the last one wouldn't fit whole.
  std::string endless = "a", heard = "a";
  for (int i = 0; i < 100'000; ++i) endless += "x\u0323";
  // One letter and 249 pairs make 499. Another pair would make 501, so a limit of 500 has to leave
  // the pair out instead of cutting off its dot.
  for (int i = 0; i < 249; ++i) heard += "x\u0323";
  others.Write(olga, ada_, endless);
  ada.Reopen();
  ada.OpenChat();
  EXPECT_EQ(ada.Bubbles("theirs"), heard + "|");
}

TEST(ChatHistory, IsShownInPartsAndTellsTheDay) {
  Player game("history");
  game.Wait(0.05f);
  // Must come before AddMessages, so that the history lands in the folder from which this game
  // reads when "load" is clicked.
  engine::Files::SetFolder(game.DataFolder());
  List<ZARN_QOX::Message> all;
  for (int i = 0; i < 25; ++i)
    all.Add(ZARN_QOX::Message(engine::ToText(i), "Olga", "Number " + engine::ToText(i),
                              engine::DateTime(2026, 5, i < 15 ? 1 : 2, 17, 4)));
  ZARN_QOX::NewContainer("7").AddMessages(all);
  game.Click("load");
  // Of the 25 messages 20 are there at first, with the numbers 0 to 19.
  EXPECT_TRUE(game.IsActive("messages/theirs[19]"));
  EXPECT_FALSE(game.IsActive("messages/theirs[20]"));
  EXPECT_EQ(game.Read("messages/theirs[19]/seen/bubble/time: Text.text"), "05:04 PM");
  EXPECT_FALSE(game.IsActive("messages/theirs/seen")) << "what is not in view is not drawn";
  EXPECT_EQ(game.Read("date/text: Text.text"), "2026-05-02");
  // The date shows for a moment after loading. It has to be gone before the drag, or the test
  // couldn't tell whether the drag brought it back.
  game.Wait(1.2f);
  const engine::Vector2 middle = game.Where("middle");
  game.Drag(middle, engine::Vector2{middle.x, middle.y - 20});
  EXPECT_FALSE(game.IsActive("date")) << "hardly moved";
  // Far enough to reach the fifteen messages of the first day, so the date returns and names that
  // day.
  game.TurnWheel("middle", 5);
  EXPECT_EQ(game.Read("date/text: Text.text"), "2026-05-01");
  EXPECT_TRUE(game.IsActive("date"));
  game.Picture("earlier");
  game.Wait(1.2f);
  EXPECT_FALSE(game.IsActive("date"));
}

TEST_F(Chat, FindsFriendsAndHidesMessages) {
  const std::string dan = others.Add({.name = "Dan"});
  for (const std::string& id : {dan, others.Add({.name = "ANN"}), others.Add({.name = "Bob"})})
    others.Befriend(ada_, id);
  for (const char* text : {"One", "Two", "Three"}) others.Write(dan, ada_, text);
  ada.Reopen();
  ada.OpenChat();
  // Asks for the names in a fixed order, so "DanBob" tells who is listed but not who stands above
  // whom.
  const auto listed = [&] {
    std::string names;
    for (const char* name : {"Dan", "ANN", "Bob"})
      if (ada.IsActive(ada.Row(name))) names += name;
    return names;
  };
  EXPECT_EQ(listed(), "Dan") << "who wrote stands beside the chat, also when it is the first one that opens";
  ada.Click("everybody");
  ada.Click("search");
  ada.Type("an");
  ada.Wait(0.1f);
  // Upper and lower case make no difference: "an" finds both Dan and ANN.
  EXPECT_EQ(listed(), "DanANN");
  ada.Click("search/clear");
  ada.Wait(0.1f);
  EXPECT_EQ(listed(), "DanANNBob");
  ada.Click(ada.Row("Bob"));
  ada.Say("Hello Bob");
  ada.Click("recent");
  // Writing to Bob has made him a recent friend, while ANN, with whom nothing was said, drops out.
  EXPECT_EQ(listed(), "DanBob");
  ada.Click("everybody");
  ada.Click(ada.Row("Dan"));

  const auto hasTail = [&](int message) {
    return ada.IsActive("messages/theirs[" + engine::ToText(message) + "]/seen/tail");
  };
  // Only the last of several messages in a row from one person has a tail. When "Three" is hidden,
  // "Two" becomes the last and must get it.
  EXPECT_TRUE(!hasTail(0) && !hasTail(1) && hasTail(2));
  ada.Click("head/hide");
  ada.Wait(0.3f);
  ada.Click("messages/theirs[2]/seen/hide");
  ada.Picture("hidden");
  EXPECT_EQ(ada.Bubbles("theirs"), "One|Two|");
  EXPECT_TRUE(!hasTail(0) && hasTail(1));
  ada.PressBack();  // ends that, not the talk
  ada.Wait(0.3f);
  // Turning to somebody else and back builds the view again from the history, where the hidden
  // message still is.
  ada.Click(ada.Row("ANN"));
  ada.Click(ada.Row("Dan"));
  EXPECT_EQ(ada.Bubbles("theirs"), "One|Two|Three|") << "only the view had lost it";
}

// What somebody has who has deleted their account: nobody whom they know, and so no chats.
TEST_F(Chat, EndsWithTheAccount) {
  const std::string olga = others.Add({.name = "Olga"});
  others.Befriend(ada_, olga);
  others.Write(olga, ada_, "Hello");
  ada.Reopen();
  ada.OpenChat();
  ada.Click("head/close");
  ada.PressBack();
  ada.Click("Home/player");
  ada.WaitFor("profile/frame/delete");
  ada.Click("profile/frame/delete");
  ada.Click("profile/question/delete/yes");
  // The id may be empty between the old account and the new one, so both conditions are needed to
  // know that the new one is there.
  ada.WaitUntil([&] { return !others.Of(ada).empty() && others.Of(ada) != ada_; });
  ada.WaitFor("Home/entrances/friends");
  ada.Open("friends", "friendTray", "messages");
  EXPECT_TRUE(ada.IsActive("friends/frame"));
  EXPECT_FALSE(ada.IsActive("chat"));
}

TEST_F(Chat, ListsAllWhenTheRecentFriendsHaveGone) {
  const std::string dan = others.Add({.name = "Dan"});
  others.Befriend(ada_, dan);
  ada.Reopen();
  ada.OpenChat();
  ada.Say("Goodbye, Dan");
  ada.WaitUntil([&] { return ada.Bubbles("own") == "Goodbye, Dan|"; });
  // Dan was the only one with whom Ada had talked, so no recent friend is left. Bob, who is new
  // and silent, shows only if the list falls back to everybody.
  others.Post(dan, "removefriend", {{"PlayerID", dan}, {"FriendPlayerID", ada_}});
  others.Befriend(ada_, others.Add({.name = "Bob"}));
  ada.Reopen();
  ada.OpenChat();
  EXPECT_TRUE(ada.IsActive(ada.Row("Bob")));
}

// All that a chat shows, with long names and texts, in languages of all kinds.
TEST_F(Chat, IsReadInAllLanguages) {
  const std::string mira = others.Add({.name = "Mira the Baker of Upper"});
  others.Befriend(ada_, mira);
  int face = 1;
  for (const char* name : {"พ่อครัวผู้ยิ่งใหญ่แห่งเมือง", "مريم الخبازة", "WWWWWWWWWWWWWWWWWWWW"})
    others.Befriend(ada_, others.Add({.name = name, .face = face++}));
  for (const char* text :
       {"Good evening! The bread is still warm.", "Llanfairpwllgwyngyllgogerychwyrndrobwllllantysiliogogogoch",
        "สวัสดีตอนเย็น ขนมปังยังอุ่นอยู่เลย คุณหากุญแจดอกที่สองเจอหรือยัง",
        "أين المفتاح الثاني؟ لقد بحثت عنه في كل مكان ولم أجده، هل هو تحت القطة أم خلف الباب الكبير؟"})
    others.Write(mira, ada_, text);
  others.Write(ada_, mira, "It was under the cat. Of course it was under the cat, where else would a key be?");
  const std::pair<int, const char*> languages[] = {{1, "ENGLISH"}, {4, "GERMAN"}, {24, "THAI"}, {2, "ARABIC"}};
  for (const auto& [number, name] : languages) {
    // Both the number and the name of the language are changed, and the start language with them,
    // so that they agree when the game reads them.
    ChangePlayer(ada, [&](ZARN_QOX::GameData& player) {
      player.currentLanguage = player.startLanguage = number;
      player.currentLang = name;
    });
    ada.OpenChat();
    ada.Wait(0.2f);
    // The fourth and last of Mira's texts, so the picture is taken with all of them in place.
    EXPECT_TRUE(ada.IsActive("messages/theirs[3]"));
    ada.Picture(std::string("talk ") + name);
    ada.Click("everybody");
    // A friend without messages, whose name runs from right to left, gives the second picture: the
    // empty chat.
    ada.Click(ada.Row("مريم الخبازة"));
    ada.Click("head/hide");
    ada.Wait(0.3f);
    ada.Picture(std::string("empty ") + name);
  }
}
