#include <algorithm>

#include "social/ChatManager.h"
#include "social/chat/ChatHistory.h"
#include "tests/Errors.h"
#include "tests/social/Copy.h"

// What friends write to each other.

namespace {

struct Talker : Copy {
  explicit Talker(const std::string& account) : Copy(account) {}

  void OpenChat() {
    Open("friends", "friendTray", "messages");
    WaitFor("head/close");
  }
  // The row of a friend in the list beside the chat.
  std::string Row(const std::string& name) {
    for (int i = 0; i < 9; ++i) {
      const std::string row = "friends/all/friend[" + std::to_string(i) + "]";
      if (Shown(row + "/name") == name) return row;
    }
    return "";
  }
  void Say(const std::string& text) {
    Click("foot/write/field");
    Type(text);
    Click("foot/write/send");
    Wait(0.1f);
  }
  // The friend's messages and the player's own, as they stand on the screen.
  std::string Bubbles(const std::string& whose) {
    std::string all;
    for (int i = 0;; ++i) {
      const std::string bubble = "middle/messages/" + whose + "[" + std::to_string(i) + "]";
      if (!IsActive(bubble)) return all;
      all += Shown(bubble + "/seen/bubble/line/text") + "|";
    }
  }
};

class Chat : public testing::Test {
 protected:
  // What the device keeps of the talk.
  static std::string History(const Player& game, const std::string& chat) {
    engine::Files::SetFolder(game.DataFolder());
    std::string all;
    for (const ZARN_QOX::Message& message : ZARN_QOX::ReadHistory(ZARN_QOX::NewContainer::PathOf(chat)))
      all += message.Content + "|";
    return all;
  }
  std::string InTheCloud(const std::string& chat) {
    return others.Documents(ZARN_QOX::ChatManager::MessagesOf(chat)).Write();
  }

  Talker ada{"Ada"};
  Others others{ada};
  const std::string ada_ = ada.Settle(others);
};

}  // namespace

TEST_F(Chat, ReachesBothOnceAndLeavesTheCloud) {
  Talker ben("Ben");
  const std::string ben_ = ben.Settle(others), olga = others.Add({.name = "Olga", .face = 5});
  const std::string chat = ZARN_QOX::ChatManager::ChatOf(ada_, ben_);
  others.Befriend(ben_, olga);
  others.Befriend(ben_, ada_);
  ada.Reopen();
  ben.Reopen();
  ben.WaitFor("Home/entrances/friends");
  ben.Click("Home/entrances/friends");
  ben.Picture("tray");
  ben.PressBack();
  ben.OpenChat();
  EXPECT_EQ(ben.Shown("head/name"), "Olga");
  EXPECT_TRUE(ben.IsActive("middle/hello"));
  ben.Picture("nothing said");

  ada.OpenChat();
  for (const char* text : {"Good evening!", "أين المفتاح؟", "Where is the key?"}) ada.Say(text);
  EXPECT_EQ(ada.Bubbles("own"), "Good evening!|أين المفتاح؟|Where is the key?|");
  ben.WaitUntil([&] { return ben.Shown(ben.Row("Ada") + "/waiting/count") == "3"; }, 2);
  EXPECT_TRUE(ben.Shown(ben.Row("Ada") + "/time").ends_with("M"));
  ben.Picture("three wait");
  EXPECT_FALSE(ben.IsActive("news-of-friends/banner")) << "it would lie over the chat that shows them";

  // Ben looks here and there while Ada goes on.
  std::string said = "Good evening!|أين المفتاح؟|Where is the key?|";
  for (int i = 0; i < 6; ++i) {
    const std::string text = "And " + std::to_string(i);
    others.Write(ada_, ben_, text);
    said += text + "|";
    ben.Click(ben.Row(i % 2 ? "Olga" : "Ada"));
  }
  ben.Wait(0.2f);
  EXPECT_EQ(ben.Shown(ben.Row("Ada") + "/waiting/count"), "1") << "what came while Olga was chosen";
  ben.Click(ben.Row("Ada"));
  EXPECT_FALSE(ben.IsActive(ben.Row("Ada") + "/waiting"));
  EXPECT_EQ(ben.Bubbles("theirs"), said);
  for (const char* text : {"Under the cat.", "Where else?", "Good night!"}) ben.Say(text);
  ada.WaitUntil([&] { return ada.Bubbles("theirs") == "Under the cat.|Where else?|Good night!|"; }, 2);
  ada.Picture("talk");
  ada.Wait(0.2f);
  EXPECT_EQ(InTheCloud(chat), "{}");

  for (Talker* game : {&ada, &ben}) {
    game->Reopen();
    game->OpenChat();
    EXPECT_EQ(History(*game, chat), said + "Under the cat.|Where else?|Good night!|");
  }
  EXPECT_EQ(ada.Bubbles("own"), said);
}
