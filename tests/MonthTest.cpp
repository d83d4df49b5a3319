#include <array>
#include <cstdlib>
#include <deque>
#include <iostream>
#include <random>

#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "level/BaseLevelManager.h"
#include "platform/SharedFile.h"
#include "social/chat/ChatHistory.h"
#include "social/chat/ChatManager.h"
#include "social/webservice/WebExchange.h"
#include "state/UserData.h"
#include "state/UtilityData.h"
#include "tests/Errors.h"
#include "tests/PlayedGame.h"
#include "tests/social/Copy.h"

// A month in the life of three players of one service. By chance, but the same for the same seed, they play, pay, write
// and meet, lose the network and are killed. Whatever happened: nothing is lost or paid twice, and both sides of
// everything agree.
//
//   FROM=100 TO=200 STEPS=100 build/test/tests --gtest_filter='*Month*'

namespace {

using ZARN_QOX::GameData, ZARN_QOX::LevelData, ZARN_QOX::UserData;

// What a level's last step does. Outside of levels nothing: it is set again at each start.
const Surrounding lastStep("last step", [](const engine::Json&) {
  if (auto* const level = engine::Scenes::Find<QM_Common::BaseLevelManager>()) level->OnLevelCompleted.Raise();
});

// What a player owns. Each device has silver of its own; all else goes to the account, which keeps the larger number.
enum { Gold, Keys, Stars, Silver };
constexpr int GameData::*goods[] = {&GameData::GoldCoinCount, &GameData::KeyCount, &GameData::EarnedStarCount,
                                    &GameData::SilverCoinCount};
using Purse = std::array<int, std::size(goods)>;
Purse operator+(Purse purse, const Purse& more) {
  for (size_t i = 0; i < purse.size(); ++i) purse[i] += more[i];
  return purse;
}

struct Device : Copy {
  Device(const std::string& name, const std::string& owner) : Copy(owner), name(name), owner(owner) {}
  const std::string name, owner;
  std::string id;  // of the player whom the service knows there
  Purse owns{};
  std::vector<Purse> late;  // what a killed game may pay at its next start
  bool isOnline = true, isOpen = false;
};

// "X 10", "+10"
int NumberIn(const std::string& text) {
  return std::atoi(text.substr(std::min(text.find_first_of("0123456789"), text.size())).c_str());
}

int FromEnvironment(const char* name, int otherwise) {
  const char* const value = std::getenv(name);
  return value ? std::atoi(value) : otherwise;
}

class Month : public testing::TestWithParam<int> {
 protected:
  Month() {
    for (const char* error : {"Cannot connect", "Response Code: 0", "Response Text: ", "It rests"}) MayLog(error);
    for (const auto& [name, owner] :
         {std::pair("Ada's phone", "Ada"), {"Ada's tablet", "Ada"}, {"Ben's phone", "Ben"}, {"Cleo's phone", "Cleo"}})
      devices.emplace_back(name, owner);
    others = Others(devices[0]);
    for (Device& device : devices) device.id = device.Settle(others);
    for (const size_t device : {0, 1}) others.Befriend(devices[device].id, devices[2].id);
    for (Device& device : devices) {
      ChangePlayer(device, [](GameData& player) {
        player.GoldCoinCount = player.KeyCount = player.SilverCoinCount = 200;
        player.AllCompletedLevels.Add({901, 8});
        player.newPromotionIndex = UTF::UtilityData::lastPromotionIndex;
      });
      device.owns = Has(device);
      Remember(device);
    }
  }
  int Chance(int below) { return static_cast<int>(random() % static_cast<unsigned>(below)); }
  void Tell(const std::string& what) { told += what + "\n"; }
  void TearDown() override {
    if (HasFailure()) std::cout << "Seed " << GetParam() << ", what happened:\n" << told << std::flush;
  }

  // The purse

  static Purse Has(const Device& device) {
    const auto player = Saved<GameData>(device, "GameData.json");
    Purse purse;
    for (size_t i = 0; i < purse.size(); ++i) purse[i] = player.*goods[i];
    return purse;
  }
  void Remember(const Device& device) {
    Purse& all = most.try_emplace(device.owner, device.owns).first->second;
    for (size_t i = 0; i < all.size(); ++i) all[i] = std::max(all[i], device.owns[i]);
  }
  // The other device may have brought more.
  bool Fits(const Device& device, const Purse& has, const Purse& expected) {
    for (size_t i = 0; i < has.size(); ++i) {
      const bool isJoined =
          device.owner == "Ada" && i != Silver && has[i] > expected[i] && has[i] <= most[device.owner][i];
      if (has[i] != expected[i] && !isJoined) return false;
    }
    return true;
  }
  void Count(Device& device, const Purse& change = {}) {
    const Purse has = Has(device);
    for (const Purse& some : std::exchange(device.late, {}))
      if (!Fits(device, has, device.owns) && Fits(device, has, device.owns + some)) device.owns = has;
    EXPECT_TRUE(Fits(device, has, device.owns + change)) << device.name << " has " << testing::PrintToString(has)
                                                         << ", not " << testing::PrintToString(device.owns + change);
    device.owns = has;
    Remember(device);
  }
  // Does something that changes the purse in one of these ways, or is killed meanwhile: then it is done or not done.
  // Answers whether it is.
  bool Deal(Device& device, const std::vector<Purse>& changes, const std::function<void()>& steps) {
    Count(device);
    const int trouble = Chance(6), moment = 1 + Chance(12);
    const char* const rests = trouble == 2 ? R"({"SocialService": "It rests"})" : R"({"Documents": "It rests"})";
    const bool isHeard = trouble < 2 || trouble > 3;
    if (!isHeard) device.Set("outside", engine::Json::Parse(rests));
    const bool isKilled = trouble < 2 && device.KillDuring(moment, steps);
    if (trouble >= 2) steps();
    if (!isHeard) device.Set("outside", engine::Json::MakeMembers());
    if (isKilled) Tell("   killed at change " + engine::ToText(moment));
    if (!isHeard) Tell("   while nobody answers: " + std::string(rests));
    device.isOpen = !isKilled;
    const Purse has = Has(device);
    const bool isDone = std::ranges::any_of(changes, [&](const Purse& some) { return has == device.owns + some; });
    if ((isKilled || !isHeard) && !isDone && Fits(device, has, device.owns)) {
      device.late = changes;
      return false;
    }
    const auto change =
        std::ranges::find_if(changes, [&](const Purse& some) { return Fits(device, has, device.owns + some); });
    Count(device, change == changes.end() ? changes[0] : *change);
    return true;
  }

  // Ways

  static bool IsReached(Device& device, const std::string& object) {
    const bool isBelowTheChat = device.IsActive("foot/write") && !object.starts_with("foot");
    if (isBelowTheChat || !device.IsActive(object)) return false;
    const engine::Vector2 there = device.Where(object);
    return std::ranges::any_of(device.Touchable(), [&](engine::Vector2 place) { return (place - there).Length() < 3; });
  }
  void Press(Device& device, const std::string& button) {
    device.WaitFor(button);
    device.Click(button);
    device.Wait(0.7f);
  }
  size_t Lying(const std::string& collection) { return others.Documents(collection).members.size(); }
  int Claims(const Device& device) {
    return std::atoi(others.Post(device.id, "getplayerchallengeclaimcount", {{"PlayerID", device.id}}).body.c_str());
  }

  // Presses whatever of this can be pressed, until home is there.
  void LeaveThePage(Device& device, const std::vector<std::string>& buttons) {
    for (int look = 0; !device.IsActive("Home/player"); ++look) {
      const auto button =
          std::ranges::find_if(buttons, [&](const std::string& some) { return IsReached(device, some); });
      if (button != buttons.end()) device.Click(*button);
      if (look == 40) device.WaitFor("Home/player", 0);
      device.Wait(0.5f);
    }
  }

  // Home, where some pages open by themselves, each with a reason.
  void GoHome(Device& device) {
    const std::string& id = device.id;
    const int claims = Claims(device);
    const std::pair<const char*, bool> pages[] = {
        {"daily-gift", true},
        {"gifting/gifts", Lying("QMPlayers/" + id + "/Sharing")},
        {"gifting/requests", Lying("QMPlayers/" + id + "/Requests")},
        {"friends/frame", Lying("QMFriendRequest/" + id + "/Requests")},
        {"challenge-hub/frame", Lying("QMPlayerChallenges/" + id + "/Challenges")},
        {"challenge-rewards/frame", claims > 0}};
    const bool isNew = !std::exchange(device.isOpen, true);
    device.WaitUntil([&] { return device.IsActive("Home/player"); });
    device.Wait(isNew ? 7 : 0.5f);
    for (int closed = 0; !IsReached(device, "Home/entrances/friends"); ++closed) {
      if (closed == 12) device.WaitFor("Home/entrances/friends", 0);
      for (const auto& [page, hasReason] : pages)
        if (device.IsActive(page)) {
          Tell(std::string("   ") + page + " is open");
          if (isNew) EXPECT_TRUE(hasReason) << page << " opens by itself";
        }
      if (IsReached(device, "challenge-rewards/frame/claim")) {
        Deal(device, {{5 * claims, 0, claims}}, [&] { Press(device, "challenge-rewards/frame/claim"); });
        if (!device.isOpen) return GoHome(device);
      } else if (device.IsActive("daily-gift") && Chance(2)) {
        TakeTheDailyGift(device);
        if (!device.isOpen) return GoHome(device);
      } else {
        device.PressBack();
      }
      device.Wait(0.7f);
      if (device.IsActive("quitGame/no")) Press(device, "quitGame/no");
    }
    Count(device);
    EXPECT_EQ(NumberIn(device.Shown("Home/purse/gold/number")), device.owns[Gold]);
  }

  void TakeTheDailyGift(Device& device) {
    if (IsReached(device, "daily-gift/frame/toRight")) Press(device, "daily-gift/frame/toRight");
    const std::string way = Chance(2) ? "daily-gift/frame/gold" : "daily-gift/frame/keys";
    if (!IsReached(device, way + "/take")) return device.PressBack();
    const int amount = NumberIn(device.Shown(way + "/amount"));
    Tell("   takes the gift of the day");
    Deal(device, {way.ends_with("gold") ? Purse{amount} : Purse{0, amount}}, [&] {
      Press(device, way + "/take");
      device.Wait(4);
    });
  }

  // What people do

  void Spin(Device& device) {
    Press(device, "Home/entrances/gifts");
    Press(device, "giftTray/frame/entrances/freeWheel");
    if (!IsReached(device, "free-wheel/left/spin")) return;
    std::vector<Purse> prizes;
    for (int i = 0; i < 8; ++i)
      prizes.push_back({NumberIn(device.Shown("free-wheel/wheel/number[" + engine::ToText(i) + "]"))});
    Deal(device, prizes, [&] {
      device.Click("free-wheel/left/spin");
      device.WaitUntil([&] { return device.Read("free-wheel: FreeSpinWheel._isStarted") == "false"; });
      device.Wait(1);
    });
  }
  void PlayPairs(Device& device) {
    Press(device, "Home/entrances/shop");
    if (!IsReached(device, "store/tabs/earn")) return;
    Press(device, "store/tabs/earn");
    Press(device, "picker/upper/game1");
    device.WaitUntil([&] { return device.IsActive("frame/level/number") || device.IsActive("loading/home"); });
    device.Wait(2);
    if (device.IsActive("loading/home")) return Press(device, "loading/home");
    if (device.IsActive("rules/paper/ok")) Press(device, "rules/paper/ok");
    Tell("   plays level " + device.Shown("frame/level/number"));
    const int level = NumberIn(device.Shown("frame/level/number"));
    std::vector<std::vector<Player::Spot>> moves;
    for (int pair = 1; device.IsActive("card" + engine::ToText(pair) + "a"); ++pair)
      for (const char* card : {"a", "b"}) moves.push_back({"card" + engine::ToText(pair) + card});
    Deal(device, {{0, 0, level < 3 ? 20 : 40}}, [&] {
      device.Play("boards", moves);
      device.WaitFor("won/paper/collect");
      device.Click("won/paper/collect");
      device.Wait(6);
    });
    if (!device.isOpen) return;
    Press(device, "frame/home");
    LeaveThePage(device, {"page/home"});
  }
  void Exchange(Device& device) {
    const std::pair<const char*, Purse> deals[] = {{"silver/s1", {10, 0, 0, -100}},
                                                   {"toKeys/c1", {0, 1, 0, -50}},
                                                   {"toKeys/g1", {-10, 1}},
                                                   {"fromKeys/k1", {5, -1}}};
    const auto& [button, change] = deals[Chance(std::size(deals))];
    Press(device, "Home/purse/gold");
    Press(device, "store/tabs/exchange");
    const std::string way = std::string("store/exchange/") + button;
    if (device.IsActive(way) && device.Read(way + ": Button.clickable") == "true")
      Deal(device, {change}, [&] { Press(device, way); });
  }
  static int CoinsOfTheLevel(Device& device) {
    return device.IsActive("claim/panel") ? NumberIn(device.Shown("claim/panel/amount")) : 0;
  }
  void FinishLevel(Device& device) {
    Press(device, "Home/play");
    device.WaitUntil([&] { return device.IsActive("rooms") || device.IsActive("loading/offline"); });
    if (device.IsActive("loading/offline")) return Press(device, "loading/home");
    device.Wait(1);
    device.Set("last step", true);
    device.WaitUntil([&] { return device.IsActive("page/home"); });
    device.Wait(2);
    const int coins = CoinsOfTheLevel(device);
    Count(device);
    LeaveThePage(device, {"claim/panel/collect", "milestone/paper/ok", "page/review/no", "page/home"});
    Count(device, {coins});
  }
  void Rename(Device& device) {
    Press(device, "Home/player");
    if (!device.isOnline) return;
    Press(device, "profile/frame/name/edit");
    device.Type(device.owner + " " + engine::ToText(Chance(100)));
    Press(device, "profile/frame/newName/accept");
    Press(device, "profile/frame/faces/face[" + engine::ToText(1 + Chance(10)) + "]");
  }
  // With others

  void Open(Device& device, const char* entry) {
    Press(device, "Home/entrances/friends");
    Press(device, std::string("friendTray/frame/entrances/") + entry);
  }
  // Presses a button of one of the rows that a list shows.
  bool PressInARow(Device& device, const std::string& list, const std::string& row, const std::string& button) {
    device.Wait(1);
    std::vector<std::string> found;
    for (int i = 0; i < 5; ++i)
      if (const std::string some = list + "/" + row + "[" + engine::ToText(i) + "]" + button; IsReached(device, some))
        found.push_back(some);
    if (found.empty()) return false;
    Press(device, found[static_cast<size_t>(Chance(static_cast<int>(found.size())))]);
    return true;
  }
  void AskForFriendship(Device& device) {
    Open(device, "people");
    if (!device.isOnline) return;
    Press(device, "friends/frame/find");
    MayDie(device, [&] { PressInARow(device, "findTab/list/all", "stranger", "/ask"); });
  }
  void AnswerFriendship(Device& device) {
    Open(device, "people");
    if (!device.isOnline) return;
    Press(device, "friends/frame/requests");
    MayDie(device, [&] { PressInARow(device, "requestsTab/list/all", "asker", Chance(4) ? "/yes" : "/no"); });
  }
  void EndFriendship(Device& device) {
    Open(device, "people");
    if (!device.isOnline) return;
    Press(device, "friends/frame/own");
    if (Chance(2) || !PressInARow(device, "ownTab/list/all", "friend", "")) return;
    MayDie(device, [&] { Press(device, "other-profile/frame/remove"); });
  }
  void Give(Device& device) {
    Open(device, "give");
    if (!device.isOnline) return;
    int amount = 10;
    if (IsReached(device, "requests/list/all/request/give")) {
      Press(device, "requests/list/all/request/give");
      amount = NumberIn(device.Shown("amount/paper/field/line/typed"));
    } else if (PressInARow(device, "give/list/all", "friend", "/choose")) {
      Press(device, "amount/paper/more");
    } else {
      return;
    }
    if (amount > Has(device)[Gold]) return;
    if (Deal(device, {{-amount}}, [&] { Press(device, "amount/paper/give"); })) given += amount;
  }
  void AskForAGift(Device& device) {
    Open(device, "ask");
    if (!device.isOnline) return;
    if (!PressInARow(device, "ask/list/all", "friend", "/choose")) return;
    Press(device, "amount/paper/more");
    MayDie(device, [&] { Press(device, "amount/paper/ask"); });
  }
  void TakeAGift(Device& device) {
    const engine::Json gifts = others.Documents("QMPlayers/" + device.id + "/Sharing");
    if (gifts.members.empty() || !device.isOnline) return;
    Open(device, "ask");
    if (!IsReached(device, "gifts/list/all/gift/take")) return;
    const int amount = NumberIn(device.Shown("gifts/list/all/gift/amount"));
    if (Deal(device, {{amount}}, [&] { Press(device, "gifts/list/all/gift/take"); })) given -= amount;
  }
  int Lying() {
    int sum = 0;
    for (const Device& device : devices)
      for (const auto& [id, gift] : others.Documents("QMPlayers/" + device.id + "/Sharing").members)
        sum += gift["value"].Whole();
    return sum;
  }
  void Dare(Device& device) {
    Open(device, "challenges");
    if (!device.isOnline) return;
    Press(device, "tabs/send");
    if (!PressInARow(device, "challenges-send/levels/all", "level", "")) return;
    MayDie(device, [&] { PressInARow(device, "challenges-send/friends/all", "friend", "/dare"); });
  }
  void AnswerADare(Device& device) {
    if (!device.isOnline || !Lying("QMPlayerChallenges/" + device.id + "/Challenges")) return;
    Open(device, "challenges");
    const bool isAccepted = Chance(3);
    if (!isAccepted)
      return MayDie(device, [&] { PressInARow(device, "challenges-received/list/all", "challenge", "/no"); });
    if (!PressInARow(device, "challenges-received/list/all", "challenge", "/yes")) return;
    Press(device, "versus/play");
    device.WaitUntil([&] { return device.IsActive("rooms") || device.IsActive("challenge-result"); });
    const bool isFast = Chance(2);
    if (!isFast) device.WaitFor("challenge-result/ways/home", 60);
    if (!device.IsActive("challenge-result")) device.Set("last step", true);
    device.WaitUntil([&] { return device.IsActive("challenge-result"); });
    device.Wait(1);
    const bool isWon = device.Shown("challenge-result/outcome/word") == "Victory";
    Tell(isWon ? "   wins" : "   loses");
    Count(device, isWon ? Purse{10, 0, 3} : Purse{});
    const int coins = CoinsOfTheLevel(device);
    LeaveThePage(device, {"claim/panel/collect", "victory/paper/yes", "challenge-result/ways/home"});
    Count(device, {coins});
  }
  void Write(Device& device) {
    Open(device, "messages");
    if (!device.isOnline || !IsReached(device, "foot/write/field")) return;
    device.Click("foot/write/field");
    device.Type("Message " + engine::ToText(Chance(1000)));
    MayDie(device, [&] {
      device.PressKey(engine::Key::Return);
      device.Wait(0.5f);
    });
  }
  void MayDie(Device& device, const std::function<void()>& steps) { Deal(device, {Purse{}}, steps); }

  void Leave(Device& device) {
    device.Quit();
    device.isOpen = false;
  }
  void Die(Device& device) {
    device.Wait(static_cast<float>(Chance(20)) / 10);
    device.Kill();
    device.isOpen = false;
  }
  void LoseNetwork(Device& device) { device.SetOnline(device.isOnline = !device.isOnline); }
  void Sleep(Device&) {
    now = now.AddHours(24);
    for (Device& device : devices) {
      device.SetClock(now);
      device.SetServerClock(now);
    }
  }

  // For what only they can do for whom something waits, one of these.
  Device& Somebody(void (Month::*act)(Device&)) {
    const std::pair<void (Month::*)(Device&), std::pair<const char*, const char*>> answers[] = {
        {&Month::AnswerFriendship, {"QMFriendRequest/", "/Requests"}},
        {&Month::TakeAGift, {"QMPlayers/", "/Sharing"}},
        {&Month::AnswerADare, {"QMPlayerChallenges/", "/Challenges"}}};
    for (const auto& [answer, where] : answers)
      for (Device& device : devices)
        if (act == answer && device.isOnline && Lying(where.first + device.id + where.second)) return device;
    return devices[static_cast<size_t>(Chance(static_cast<int>(devices.size())))];
  }

  void Live() {
    const std::pair<const char*, void (Month::*)(Device&)> actions[] = {
        {"exchanges", &Month::Exchange},
        {"spins", &Month::Spin},
        {"plays pairs", &Month::PlayPairs},
        {"finishes a level", &Month::FinishLevel},
        {"is renamed", &Month::Rename},
        {"leaves", &Month::Leave},
        {"dies", &Month::Die},
        {"loses the network, or has it again", &Month::LoseNetwork},
        {"sleeps", &Month::Sleep},
        {"asks for friendship", &Month::AskForFriendship},
        {"answers a friend", &Month::AnswerFriendship},
        {"ends a friendship", &Month::EndFriendship},
        {"gives", &Month::Give},
        {"asks for a gift", &Month::AskForAGift},
        {"takes a gift", &Month::TakeAGift},
        {"dares a friend", &Month::Dare},
        {"answers a dare", &Month::AnswerADare},
        {"writes", &Month::Write}};
    const int steps = FromEnvironment("STEPS", 13);
    for (int step = 0; step < steps && !HasFailure(); ++step) {
      const auto& [name, act] = actions[Chance(std::size(actions))];
      Device& device = Somebody(act);
      Tell(engine::ToText(step) + ". " + device.name + " " + name);
      GoHome(device);
      (this->*act)(device);
    }
  }

  // Everybody has been at home with a network, twice: what one has told, the other has heard.
  void Settle() {
    Tell("all come home");
    for (int visit = 0; visit < 2; ++visit)
      for (Device& device : devices) {
        Leave(device);
        device.SetOnline(device.isOnline = true);
        GoHome(device);
        if (visit == 0) continue;
        const auto friends = platform::SharedFile::Do("SELECT 1 FROM friends WHERE player = ?", {device.id});
        Open(device, "people");
        Press(device, "friends/frame/own");
        EXPECT_EQ(NumberIn(device.Shown("friends/frame/own/count")), friends.size()) << device.name;
      }
    for (Device& device : devices) Leave(device);
    const auto areFriends = [](const Device& one, const Device& other) {
      return !platform::SharedFile::Do("SELECT 1 FROM friends WHERE player = ? AND friend = ?", {one.id, other.id})
                  .empty();
    };
    for (Device& device : devices) {
      SCOPED_TRACE(device.name);
      Count(device);
      const auto player = Saved<GameData>(device, "GameData.json");
      const auto user = Saved<UserData>(device, "UserData.json");
      const auto map = Saved<LevelData>(device, "QMLevelData.json");
      int stars = player.EarnedStarCount;
      for (const int some : map.QM46LevelStars) stars += some;
      EXPECT_EQ(player.TotalStarCount, stars);
      const auto row = ZARN_QOX::WebExchange::Fields(others.Post("", "getplayer", {{"PlayerID", device.id}}).body);
      ASSERT_GT(row.size(), 5u);
      EXPECT_EQ(row[1], user.PlayerUserName);
      EXPECT_EQ(row[2], engine::ToText(user.PlayerUserImage));
      EXPECT_EQ(row[4], engine::ToText(player.TotalStarCount));
      EXPECT_EQ(row[5], engine::ToText(map.GetQM46CompletedLevels()));
      // Requests and challenges: what the service calls open lies there. Whoever is killed while asking may have asked
      // without the service.
      const auto open = [&](const char* table, const char* receiver) {
        return platform::SharedFile::Do(
                   std::string("SELECT id FROM ") + table + " WHERE status = 'Pending' AND " + receiver + " = ?",
                   {device.id})
            .size();
      };
      EXPECT_LE(open("friend_requests", "receiver"), Lying("QMFriendRequest/" + device.id + "/Requests"));
      EXPECT_LE(open("challenges", "challenged"), Lying("QMPlayerChallenges/" + device.id + "/Challenges"));
      for (const Device& other : devices) {
        const std::string chat = ZARN_QOX::ChatManager::ChatOf(device.id, other.id);
        if (areFriends(device, other)) EXPECT_EQ(Said(device, chat), Said(other, chat)) << other.name;
      }
    }
    EXPECT_EQ(Lying(), given);
  }
  static std::string Said(const Device& device, const std::string& chat) {
    engine::Files::SetFolder(device.DataFolder());
    std::string all;
    for (const ZARN_QOX::Message& message : ZARN_QOX::ReadHistory(ZARN_QOX::NewContainer::PathOf(chat)))
      all += message.Content + "|";
    return all;
  }

  std::mt19937 random{static_cast<unsigned>(GetParam())};
  std::string told;
  std::deque<Device> devices;
  Others others;
  engine::DateTime now{2026, 6, 1, 12};
  std::map<std::string, Purse> most;
  int given = 0;  // and not taken yet
};

// The last one once found a challenge that was waited for without end.
std::vector<int> Seeds() {
  const int from = FromEnvironment("FROM", 0), to = FromEnvironment("TO", from + 1);
  std::vector<int> seeds;
  for (int seed = from; seed < to; ++seed) seeds.push_back(seed);
  return from > 0 ? seeds : std::vector{1, 35};
}

INSTANTIATE_TEST_SUITE_P(Players, Month, testing::ValuesIn(Seeds()), testing::PrintToStringParamName());

}  // namespace

TEST_P(Month, LeavesEverybodyWithWhatIsTheirs) {
  Live();
  if (!HasFailure()) Settle();
}
