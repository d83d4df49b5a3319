#pragma once
#include <string>

#include "tests/social/Others.h"
#include "tests/state/Saved.h"

// A copy of the game at home, with an account of its own, where everything that opens by itself is answered.
struct Copy : Player {
  explicit Copy(const std::string& account, std::string scene = "NewMainMenu") : Player(std::move(scene)) {
    options["account"] = account;
    ChangePlayer(*this, [](ZARN_QOX::GameData& player) {
      AnswerHome(player);
      player.PrivacyPolicyAccepted = true;
      player.startLanguage = player.currentLanguage = 1;
    });
  }
  // The second start of somebody whom the others know. Answers their id.
  std::string Settle(Others& others) {
    std::string id;
    WaitUntil([&] {
      id = others.Of(*this);
      return !id.empty() && Shown("profile/frame/country") == "Germany";
    });
    Wait(0.5f);
    Reopen();
    WaitFor("Home/player");
    return id;
  }
  void Open(const char* entrance, const char* tray, const char* entry) {
    WaitFor(std::string("Home/entrances/") + entrance);
    Click(std::string("Home/entrances/") + entrance);
    Click(std::string(tray) + "/frame/entrances/" + entry);
    Wait(1);  // the page drops in from above
  }
  void OpenFriends() { Open("friends", "friendTray", "people"); }
  void OpenRanks() { Open("best", "bestTray", "rank"); }

  std::string Shown(const std::string& text) { return Read(text + ": Text.text"); }
  bool Lists(const std::string& list, const std::string& row) { return IsActive(list + "/list/all/" + row); }
  bool Lists(const std::string& list, const std::string& row, const std::string& name) {
    return Lists(list, row) && Shown(list + "/list/all/" + row + "/name") == name;
  }
};
