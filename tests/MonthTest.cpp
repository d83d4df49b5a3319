/*
 * Plays random but repeatable days of the game through its own buttons and books every change of
 * money as it goes. The fixture's constructor gives four devices their start; then a deed and a
 * device are drawn step by step, GoHome clears the screen, and the deed presses its way through
 * the pages. What may touch the purse runs inside Deal or Try, which hand the allowed changes to
 * Count, and that compares them with the purse last seen. The closing check sets the devices, the
 * service's tables and the gifts still lying there against this ledger. Draws share one generator,
 * so an added or moved draw changes what a seed plays.
 */
#include <cstdlib>
#include <deque>
#include <iostream>
#include <random>
#include <thread>

#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "level/BaseLevelManager.h"
#include "platform/SharedFile.h"
#include "social/chat/ChatHistory.h"
#include "social/chat/ChatManager.h"
#include "social/webservice/WebExchange.h"
#include "state/DataManager.h"
#include "state/UserData.h"
#include "state/UtilityData.h"
#include "tests/Device.h"
#include "tests/Errors.h"
#include "tests/PlayedGame.h"

// A month in the life of three players of one service. By chance, but the same for the same seed, they play, pay, write
// and meet, while the network goes, nobody answers and games are killed. A ledger follows what each of them owns. In
// the end all come home: nothing is lost or paid twice, and both sides of everything agree.
//
//   FROM=100 TO=200 STEPS=100 build/test/tests --gtest_filter='*Month*'

namespace {

using ZARN_QOX::GameData, ZARN_QOX::LevelData, ZARN_QOX::UserData;

// Where things wait for a player, each until it is answered.
constexpr const char *friendRequests = "QMFriendRequest/*/Requests", *gifts = "QMPlayers/*/Sharing",
                     *wishes = "QMPlayers/*/Requests", *dares = "QMPlayerChallenges/*/Challenges";

// What a level's last step does. Outside of levels nothing: it is set again at each start.
const Surrounding lastStep("last step", [](const engine::Json&) {
  if (auto* const level = engine::Scenes::Find<QM_Common::BaseLevelManager>()) level->OnLevelCompleted.Raise();
});

// A variable that is set but holds no number counts as 0, not as the other value: STEPS=abc plays
// no step at all.
int FromEnvironment(const char* name, int otherwise) {
  const char* const value = std::getenv(name);
  return value ? std::atoi(value) : otherwise;
}

// The parameter is the seed. googletest builds a new fixture for each one, so devices, ledger and
// story start afresh.
class Month : public testing::TestWithParam<int> {
 protected:
  Month() {
    // "It rests" is what Deal makes a service answer, and deeds switch the network off. Such
    // trouble is made on purpose, so these texts are announced before anything runs.
    for (const char* error : {"Cannot connect", "Response Code: 0", "Response Text: ", "It rests"}) MayLog(error);
    // The order matters: 0 and 1 are Ada's, 2 is Ben's, and the code below picks them by these
    // numbers. Cleo starts without a friend.
    for (const auto& [name, owner] :
         {std::pair("Ada's phone", "Ada"), {"Ada's tablet", "Ada"}, {"Ben's phone", "Ben"}, {"Cleo's phone", "Cleo"}})
      devices.emplace_back(name, owner);
    others = Others(devices[0]);
    // Ids come from here, so this has to be done before anybody can be befriended.
    for (Device& device : devices) device.id = device.Settle(others);
    for (const size_t adas : {0, 1}) others.Befriend(devices[adas].id, devices[2].id);
    for (Device& device : devices) {
      // With 200 of each, everybody can pay from the first step on: the dearest exchange costs 100
      // silver.
      ChangePlayer(device, [](GameData& player) {
        player.GoldCoinCount = player.KeyCount = player.SilverCoinCount = 200;
        player.AllCompletedLevels.Add({901, 8});
        player.newPromotionIndex = UTF::UtilityData::lastPromotionIndex;
      });
      // Ada's sum is simply what the last device in the loop has. That holds only while all of
      // them begin with the same purse.
      earned = device.owns = device.Has();
    }
  }
  // The story is long, so it is shown only for a failure. The seed it names goes into FROM, with
  // the same STEPS, to play it again.
  void TearDown() override {
    if (HasFailure()) std::cout << "Seed " << GetParam() << ", what happened:\n" << told << std::flush;
  }

  // One deed a step, by one device. It ends at the first failure, because after that the ledger
  // would only report the consequences.
  void Live() {
    struct Deed {
      const char* name;
      void (Month::*act)(Device&);
      const char* answers = nullptr;  // what waits: somebody does it for whom something does
    };
    // Each row has the same chance. A deed that needs something lying there names the place, so
    // that it isn't mostly drawn for somebody with nothing to answer.
    const Deed deeds[] = {{"exchanges", &Month::Exchange},
                          {"watches an advert", &Month::WatchAnAdvert},
                          {"spins for coins", &Month::SpinForCoins},
                          {"spins for help", &Month::SpinForHelp},
                          {"empties the piggy bank", &Month::EmptyThePiggyBank},
                          {"plays pairs", &Month::PlayPairs},
                          {"finishes a level", &Month::FinishLevel},
                          {"is renamed", &Month::Rename},
                          {"deletes the account", &Month::DeleteAccount},
                          {"asks for friendship", &Month::AskForFriendship},
                          {"answers a friend", &Month::AnswerFriendship, friendRequests},
                          {"ends a friendship", &Month::EndFriendship},
                          {"follows a link", &Month::FollowALink},
                          {"gives", &Month::Give},
                          {"asks for a gift", &Month::AskForAGift},
                          {"takes a gift", &Month::TakeAGift, gifts},
                          {"dares a friend", &Month::Dare},
                          {"answers a dare", &Month::AnswerADare, dares},
                          {"writes", &Month::Write},
                          {"leaves", &Month::Leave},
                          {"dies", &Month::Die},
                          {"signs out, or in again", &Month::SignOutOrIn},
                          {"loses the network, or has it again", &Month::LoseNetwork},
                          {"starts when all others do", &Month::StartTogether},
                          {"sleeps", &Month::Sleep}};
    const int steps = FromEnvironment("STEPS", 13);
    for (int step = 0; step < steps && !HasFailure(); ++step) {
      const Deed& deed = OneOf(deeds);
      Device* device = &OneOf(devices);
      // The last device in the row that is online and has something waiting takes over: if both
      // Ada's phone and Ben's have a request, Ben answers. If nobody has any, the drawn device
      // stays and finds nothing to do.
      for (Device& other : devices)
        if (deed.answers && other.isOnline && Lying(other, deed.answers)) device = &other;
      Tell(engine::ToText(step) + ". " + device->name + " " + deed.name);
      // Deeds press buttons of the home page first, so whatever the last one left open has to be
      // closed. The purse is counted there, too.
      GoHome(*device);
      (this->*deed.act)(*device);
    }
  }

  // Everybody has been at home with a network, twice: what one has told, the other has heard.
  void Settle() {
    Tell("all come home");
    for (int visit = 0; visit < 2; ++visit)
      for (Device& device : devices) {
        // The account and the network are put right while the game is closed, so that it starts
        // with both.
        Leave(device);
        device.options["account"] = device.owner;
        device.SetOnline(device.isOnline = true);
        GoHome(device);
        // On the first visit those later in the row haven't spoken yet: Ada's list can't show what
        // Cleo tells after her. Only the second visit can be compared.
        if (visit == 0) continue;
        OpenFriends(device, "people");
        device.Push("friends/frame/own");
        EXPECT_EQ(device.Number("friends/frame/own/count"), FriendsOf(device).size()) << device.name;
      }
    // All games are closed before the first file is read, so no device still writes while another
    // is compared with it.
    for (Device& device : devices) Leave(device);
    for (Device& device : devices) {
      SCOPED_TRACE(device.name);
      Count(device);
      ServiceKnows(device);
      for (const Device& other : devices)
        if (FriendsOf(device).contains(other.id)) EXPECT_EQ(ChatOf(device, other), ChatOf(other, device)) << other.name;
    }
    // Give adds to the given sum, taking and deleting subtract from it. What lies at the service,
    // for present and deleted players together, must be exactly that: if Ben sends 5 gold and
    // nobody takes it, both sides say 5.
    Purse lying;
    for (const Device& device : devices) lying = lying + GiftsFor(device.id);
    for (const std::string& player : gone) lying = lying + GiftsFor(player);
    EXPECT_EQ(lying, given) << "gifts are on their way";
    AdaHasTheSameOnBothDevices();
  }
  void AdaHasTheSameOnBothDevices() {
    std::set<std::string> found;
    // The phone goes twice: first it tells what it has, then the tablet takes that in and adds its
    // own, and only the second visit brings the tablet's part back to the phone.
    for (const size_t device : {0, 1, 0}) {
      devices[device].Wait(3);
      Leave(devices[device]);
    }
    // Equal texts fall together in the set, so one entry means agreement. If there are two, the
    // failure prints both.
    for (const size_t device : {0, 1}) {
      const auto player = Saved<GameData>(devices[device], "GameData.json");
      found.insert(engine::ToText(player.GoldCoinCount) + " gold " + engine::ToText(player.KeyCount) + " keys " +
                   engine::ToText(player.TotalStarCount) + " stars " + engine::ToText(player.HintCount) + " hints");
    }
    EXPECT_EQ(found.size(), 1) << testing::PrintToString(found);
  }
  void ServiceKnows(const Device& device) {
    const auto player = Saved<GameData>(device, "GameData.json");
    const auto user = Saved<UserData>(device, "UserData.json");
    const auto map = Saved<LevelData>(device, "QMLevelData.json");
    // The total is added up anew from its parts, the stars earned elsewhere and those of each
    // level, and then serves as the measure for the service as well.
    int stars = player.EarnedStarCount;
    for (const int some : map.QM46LevelStars) stars += some;
    EXPECT_EQ(player.TotalStarCount, stars);
    const auto row = ZARN_QOX::WebExchange::Fields(others.Post("", "getplayer", {{"PlayerID", device.id}}).body);
    // Stops only this method, which has to return void for it. Without the check a short answer
    // would be read past its end below.
    ASSERT_GT(row.size(), 5u);
    EXPECT_EQ(row[1], user.PlayerUserName);
    EXPECT_EQ(row[2], engine::ToText(user.PlayerUserImage));
    EXPECT_EQ(row[4], engine::ToText(stars));
    EXPECT_EQ(row[5], engine::ToText(map.GetQM46CompletedLevels()));
    // What the service calls open lies there. Whoever is killed while asking may have asked without the service.
    const auto open = [&](const std::string& table, const std::string& receiver) {
      // Names of tables and columns can't be bound to a question mark, so they are joined into the
      // text; the id is bound.
      return platform::SharedFile::Do("SELECT 1 FROM " + table + " WHERE status = 'Pending' AND " + receiver + " = ?",
                                      {device.id})
          .size();
    };
    EXPECT_LE(open("friend_requests", "receiver"), Lying(device, friendRequests));
    EXPECT_LE(open("challenges", "challenged"), Lying(device, dares));
  }
  // Read from the service's own table, not from a device, so that the game's list is compared with
  // something it hasn't made itself. A friend who is entered twice counts once.
  static std::set<std::string> FriendsOf(const Device& device) {
    std::set<std::string> all;
    for (const auto& row : platform::SharedFile::Do("SELECT friend FROM friends WHERE player = ?", {device.id}))
      all.insert(row[0].Text());
    return all;
  }
  static std::string ChatOf(const Device& device, const Device& other) {
    // The folder is a setting of the whole process and stays after the call, so each chat has to
    // set its own device's folder before reading.
    engine::Files::SetFolder(device.DataFolder());
    const std::string chat = ZARN_QOX::ChatManager::ChatOf(device.id, other.id);
    std::string all;
    // Order and borders of messages count: the bar keeps "ab", "c" apart from "a", "bc".
    for (const ZARN_QOX::Message& message : ZARN_QOX::ReadHistory(ZARN_QOX::NewContainer::PathOf(chat)))
      all += message.Content + "|";
    return all;
  }

  // The ledger

  // The purse has changed in one of these ways since the last look. Ada has two devices, and the account keeps the
  // larger number of each: so they may have more than they have earned themselves, but not more than both together.
  // Answers which way it was.
  size_t Count(Device& device, const std::vector<Purse>& ways = {{}}) {
    // An exact match is looked for first, and the first way that fits wins. If none does, the
    // answer is the number of ways, which is also how a failure shows to the caller.
    const Purse has = device.Has();
    size_t way = 0;
    while (way < ways.size() && has != device.owns + ways[way]) ++way;
    // Say the phone had 200 gold and Ada has earned 220, 20 of it on the tablet. After an exchange
    // for 10 more, anything from 210 to 230 is right on the phone.
    if (way == ways.size() && device.owner == "Ada") {
      way = 0;
      while (way < ways.size() && !(HasAll(has, device.owns + ways[way]) && HasAll(earned + ways[way], has))) ++way;
    }
    EXPECT_LT(way, ways.size()) << device.name << " had " << device.owns << "and has " << has;
    // Only gains are added. What one device spends may come back from the other, which still has
    // the larger number, so the upper limit must not sink.
    if (way < ways.size() && device.owner == "Ada")
      for (const auto& [name, some] : goods) earned.*some += std::max(ways[way].*some, 0);
    // Taken over even after a failure, so that the same difference isn't reported again at the
    // next look.
    device.owns = has;
    return way;
  }

  // Does what changes the purse in one of these ways. Two times in three the game is killed meanwhile, or nobody
  // answers outside: then it is done, or not at all. Answers whether it is.
  bool Deal(Device& device, std::vector<Purse> ways, const std::function<void()>& steps) {
    // Books what has come since the last look, so that only the change made by these steps is
    // judged below.
    Count(device);
    // "Not at all" is added behind the given ways and so gets this number. For one way of 20 gold
    // it is 1: Count answers 0 if the gold has come and 1 if it hasn't.
    const size_t undone = ways.size();
    // 0 and 1 kill the game, 2 and 3 silence one service each, 4 and 5 leave it in peace.
    const int trouble = Chance(6);
    if (trouble < 2) {
      const int change = 1 + Chance(12);
      // If the steps are through before the chosen change is reached, nobody is killed, and then
      // the deal has to be done: "not at all" is allowed only after a real kill.
      if (device.KillDuring(change, steps)) {
        Tell("   killed at change " + engine::ToText(change));
        // Callers look at this before they press anything more, and GoHome then treats the next
        // start as a new one.
        device.isOpen = false;
        ways.push_back({});
      }
    } else if (trouble < 4) {
      const char* const silent = trouble == 2 ? "SocialService" : "Documents";
      Tell(std::string("   without an answer of ") + silent);
      engine::Json outside = engine::Json::MakeMembers();
      outside.Set(silent, "It rests");
      device.Set("outside", outside);
      steps();
      // The services answer again before the purse is counted, or the trouble would reach into the
      // deeds that follow.
      device.Set("outside", engine::Json::MakeMembers());
      ways.push_back({});
    } else {
      steps();
    }
    // Without trouble no empty way was added, so this number then means that nothing fitted: Count
    // has already failed, and the deal isn't taken as done.
    return Count(device, ways) != undone;
  }
  // The same for what costs and brings nothing.
  void Try(Device& device, const std::function<void()>& steps) { Deal(device, {{}}, steps); }

  // At home, where some pages open by themselves, each with a reason.

  void GoHome(Device& device) {
    if (device.isOpen) device.Wait(0.5f);
    // Closes one page a turn until the entrance can be pressed.
    for (int closed = 0; !device.isOpen || !device.Reaches("Home/entrances/friends"); ++closed) {
      // After 30 turns something won't close. Waiting without any time left leaves it to the wait
      // to complain, instead of turning here forever.
      if (closed == 30) device.WaitFor("Home/entrances/friends", 0);
      // Only the first turn after a start comes in here, since the flag is set at once; the
      // following turns close what has opened.
      if (!std::exchange(device.isOpen, true)) {
        // The reasons are looked up before home is waited for: they tell what lay there at the
        // start, not what is left after the pages have shown it. Any number above zero is a
        // reason.
        const std::pair<const char*, bool> pages[] = {{"daily-gift", true},
                                                      {"gifting/gifts", Lying(device, gifts)},
                                                      {"gifting/requests", Lying(device, wishes)},
                                                      {"friends/frame", Lying(device, friendRequests)},
                                                      {"challenge-hub/frame", Lying(device, dares)},
                                                      {"challenge-rewards/frame", Claims(device)}};
        device.WaitUntil([&] { return device.IsActive("Home/player"); });
        device.Wait(7);
        for (const auto& [page, hasReason] : pages)
          if (device.IsActive(page)) EXPECT_TRUE(hasReason) << page << " opens by itself";
      } else if (device.IsActive("challenge-rewards/frame/claim")) {  // to press "back" would take them, too
        // Asked before the button is pressed, because pressing uses the claims up. Two claims
        // bring 10 gold and 2 stars.
        const int claims = Claims(device);
        Tell("   is paid for lost challenges");
        Deal(device, {{.gold = 5 * claims, .stars = claims}}, [&] { device.Push("challenge-rewards/frame/claim"); });
      } else if (device.IsActive("daily-gift") && Chance(2)) {
        TakeTheDailyGift(device);
      } else if (device.IsActive("create-user/question/yes")) {
        device.Push("create-user/question/yes");
      } else if (device.IsActive("quitGame/no")) {
        device.Push("quitGame/no");
      } else {
        // Any other page is closed like this, with time to disappear before the next look.
        device.PressBack();
        device.Wait(0.7f);
      }
    }
    // Being at home must not change the purse by itself. For Ada, what her other device has
    // brought is allowed.
    Count(device);
    EXPECT_EQ(device.Number("Home/purse/gold/number"), Saved<GameData>(device, "GameData.json").GoldCoinCount);
  }
  int Claims(const Device& device) {
    // An answer that is empty or no number counts as no claim.
    return std::atoi(others.Post(device.id, "getplayerchallengeclaimcount", {{"PlayerID", device.id}}).body.c_str());
  }
  void TakeTheDailyGift(Device& device) {
    device.WaitFor("daily-gift/frame/close");  // it drops in from above
    if (device.Reaches("daily-gift/frame/toRight")) device.Push("daily-gift/frame/toRight");
    const bool isGold = Chance(2);
    const std::string way = isGold ? "daily-gift/frame/gold" : "daily-gift/frame/keys";
    // This half of the gift may have been taken already; then the page is only closed.
    if (!device.Reaches(way + "/take")) return device.PressBack();
    // The page says what the gift is worth, and the ledger takes that number before the button is
    // pressed.
    const int amount = device.Number(way + "/amount");
    Tell("   takes the gift of the day");
    Deal(device, {isGold ? Purse{.gold = amount} : Purse{.keys = amount}}, [&] {
      device.Push(way + "/take");
      // The wait belongs to the steps, so the game can also be killed while the gift is arriving.
      device.Wait(4);
    });
  }

  // What one does alone

  void OpenStore(Device& device) {
    device.Push("Home/purse/gold");
    // A reward may still stand here from a game that was killed after the advert. Collecting it
    // must bring nothing, since Try allows no change: a second payment fails. If the game is
    // killed meanwhile, callers find it closed.
    for (const char* reward : {"store/goldReward/content/collect", "store/silverReward/content/collect"})
      if (device.isOpen && device.Reaches(reward)) Try(device, [&] { device.Push(reward); });
  }
  void Exchange(Device& device) {
    // Each button with its price and its gain in one purse: the first takes 100 silver and brings
    // 10 gold.
    const std::pair<const char*, Purse> deals[] = {{"silver/s1", {.gold = 10, .silver = -100}},
                                                   {"toKeys/c1", {.keys = 1, .silver = -50}},
                                                   {"toKeys/g1", {.gold = -10, .keys = 1}},
                                                   {"fromKeys/k1", {.gold = 5, .keys = -1}}};
    const auto& [button, change] = OneOf(deals);
    OpenStore(device);
    if (!device.isOpen) return;
    device.Push("store/tabs/exchange");
    const std::string way = std::string("store/exchange/") + button;
    // A button that can't be clicked must be left alone: without trouble Deal insists on the
    // change, and a press without effect would fail.
    if (device.IsActive(way) && device.Read(way + ": Button.clickable") == "true")
      Deal(device, {change}, [&] { device.Push(way); });
  }
  void WatchAnAdvert(Device& device) {
    const bool isGold = Chance(2);
    OpenStore(device);
    if (!device.isOpen || !device.isOnline) return;
    // All three presses are one deal, so that a kill can fall between watching and collecting, and
    // the reward has come once or not at all.
    Deal(device, {isGold ? Purse{.gold = 20} : Purse{.silver = 100}}, [&] {
      device.Push(isGold ? "store/coins/gold/get" : "store/coins/silver/get");
      device.Push("advert/collect");
      device.Push(isGold ? "store/goldReward/content/collect" : "store/silverReward/content/collect");
    });
  }
  void OpenGifts(Device& device, const char* entry) {
    device.Push("Home/entrances/gifts");
    device.Push(std::string("giftTray/frame/entrances/") + entry);
  }
  void SpinForCoins(Device& device) {
    OpenGifts(device, "freeWheel");
    if (!device.Reaches("free-wheel/left/spin")) return;
    // Whatever the wheel shows may be won. Numbers that appear twice do no harm, as the first fit
    // is enough.
    std::vector<Purse> prizes;
    for (int i = 0; i < 8; ++i)
      prizes.push_back({.gold = device.Number("free-wheel/wheel/number[" + engine::ToText(i) + "]")});
    Deal(device, prizes, [&] { Spin(device, "free-wheel/left/spin", "free-wheel: FreeSpinWheel._isStarted"); });
  }
  void SpinForHelp(Device& device) {
    OpenGifts(device, "prizeWheel");
    if (!device.Reaches("prize-wheel/spin")) return;
    // The empty purse at the end allows a spin that brings nothing, even when there was no
    // trouble.
    Deal(device, {{.hints = 4}, {.hints = 5}, {.hints = 7}, {.skips = 5}, {.videos = 2}, {.skips = 2, .videos = 1}, {}},
         [&] { Spin(device, "prize-wheel/spin", "prize-wheel: SpinWheel._isStarted"); });
  }
  void Spin(Device& device, const char* button, const char* isTurning) {
    device.Click(button);
    // The wheel's own field tells when it stands still, so the length of a turn needn't be known
    // here. The second after it leaves time for the prize.
    device.WaitUntil([&] { return device.Read(isTurning) == "false"; });
    device.Wait(1);
  }
  void EmptyThePiggyBank(Device& device) {
    OpenGifts(device, "pig");
    // Entry i is what gift[i] holds, so both have to keep the same order. Each gift is a deal of
    // its own, and after a kill the rest stay for another time.
    const Purse inside[] = {{.hints = 1}, {.hints = 2}, {.skips = 2}, {.videos = 1}, {.hints = 1, .skips = 1},
                            {.hints = 2}};
    for (int i = 0; i < 6 && device.isOpen; ++i) {
      const std::string take = "piggy-bank/frame/gift[" + engine::ToText(i) + "]/take";
      if (device.Reaches(take) && device.Read(take + ": Button.clickable") == "true")
        Deal(device, {inside[i]}, [&] { device.Push(take); });
    }
  }
  void PlayPairs(Device& device) {
    device.Push("Home/entrances/shop");
    if (!device.Reaches("store/tabs/earn")) return;
    device.Push("store/tabs/earn");
    device.Push("picker/upper/game1");
    // Either the board comes or, without a connection, a page that only leads home. Waiting for
    // the board alone might not end.
    device.WaitUntil([&] { return device.IsActive("frame/level/number") || device.IsActive("loading/home"); });
    device.Wait(2);
    if (device.IsActive("loading/home")) return device.Push("loading/home");
    if (device.IsActive("rules/paper/ok")) device.Push("rules/paper/ok");
    // The names of the cards give the solution: card1a, card1b, card2a and so on, until there is
    // no next pair.
    std::vector<std::vector<Player::Spot>> moves;
    for (int pair = 1; device.IsActive("card" + engine::ToText(pair) + "a"); ++pair)
      for (const char* card : {"a", "b"}) moves.push_back({"card" + engine::ToText(pair) + card});
    // The level is read before playing, as winning may change it. Levels 1 and 2 pay 20 stars,
    // later ones 40.
    Deal(device, {{.stars = device.Number("frame/level/number") < 3 ? 20 : 40}}, [&] {
      device.Play("boards", moves);
      device.Push("won/paper/collect");
      device.Wait(6);
    });
    if (!device.isOpen) return;
    device.Push("frame/home");
    LeaveThePages(device, {{"page/home"}});
  }
  void FinishLevel(Device& device) {
    device.Push("Home/play");
    device.WaitUntil([&] { return device.IsActive("rooms") || device.IsActive("loading/offline"); });
    if (device.IsActive("loading/offline")) return device.Push("loading/home");
    device.Wait(1);
    // What the level owes is worked out before its last step, because finishing it marks the help
    // as paid.
    Deal(device, {HelpPaidBack(device)}, [&] {
      device.Set("last step", true);
      device.WaitUntil([&] { return device.IsActive("page/home"); });
      device.Wait(2);
    });
    // The order is the rank: prizes stand before "page/home", so they are taken before the page is
    // left. An entry without purses must not change the money.
    LeaveThePages(device, {{"claim/panel/collect"},
                           {"milestone/paper/ok"},
                           {"mystery-boxes/one", {{.gold = 60}, {.gold = 75}, {.keys = 12}, {.gold = 50, .keys = 5}}},
                           {"page/result/claim", {{.keys = 1}}},
                           {"page/review/no"},
                           {"page/home"}});
  }
  // Each level pays once for the help that was used there.
  Purse HelpPaidBack(Device& device) {
    const int level = Saved<GameData>(device, "GameData.json").CurrentLevel;
    // The list begins with level 901 at place 0, so level 903 is looked up at 2.
    const bool isPaid = Saved<LevelData>(device, "QMLevelData.json").QM46HintRewardGiven[level - 901];
    return {.gold = isPaid ? 0 : 5};
  }
  struct WayOut {
    const char* button;
    std::vector<Purse> pays{{}};
  };
  // Presses whatever of this can be pressed, the first of them first, until home is there.
  void LeaveThePages(Device& device, const std::vector<WayOut>& ways) {
    // A kill inside a deal ends the loop, as the game is closed then. After 40 looks, at least 20
    // seconds, the wait for home has to explain itself.
    for (int look = 0; device.isOpen && !device.IsActive("Home/player"); ++look) {
      const auto way = std::ranges::find_if(ways, [&](const WayOut& some) { return device.Reaches(some.button); });
      // Each press is a deal, so every page's prize is booked by itself and may be hit by trouble
      // of its own.
      if (way != ways.end()) Deal(device, way->pays, [&] { device.Push(way->button); });
      if (look == 40) device.WaitFor("Home/player", 0);
      if (device.isOpen) device.Wait(0.5f);
    }
  }
  void Rename(Device& device) {
    device.Push("Home/player");
    if (!device.isOnline) return;
    device.Push("profile/frame/name/edit");
    device.Type(device.owner + " " + engine::ToText(Chance(100)));
    device.Push("profile/frame/newName/accept");
    device.Push("profile/frame/faces/face[" + engine::ToText(1 + Chance(10)) + "]");
  }

  // Somebody new begins, with the same levels and money. What others have sent is gone.
  void DeleteAccount(Device& device) {
    device.Push("Home/player");
    if (!device.isOnline) return;
    device.Push("profile/frame/delete");
    // Has to be read before the account goes. It leaves the given sum below, since nobody can take
    // these gifts any more.
    const Purse lost = GiftsFor(device.id);
    // The old id is kept, because gifts can still arrive under it and have to be found in the end.
    gone.push_back(device.id);
    device.Push("profile/question/delete/yes");
    device.WaitUntil([&] { return !device.IsActive("profile"); });
    given = given - lost;
    // The new player's first pages open as after a start, so GoHome has to check their reasons
    // again.
    device.isOpen = false;
    GoHome(device);
    // The id is empty until the new player is known. Everything after this is looked up by it, so
    // nothing may go on with the old one.
    device.WaitUntil([&] { return !(device.id = others.Of(device)).empty(); });
    Leave(device);  // the pages of friends know the new player from the next start on
  }

  // What one does with others

  // Answers whether the page opens: without a network it doesn't.
  bool OpenFriends(Device& device, const char* entry) {
    device.Push("Home/entrances/friends");
    device.Push(std::string("friendTray/frame/entrances/") + entry);
    return device.isOnline;
  }
  // Presses a button of one of the rows that a list shows.
  bool PushInARow(Device& device, const std::string& row, const std::string& button) {
    // The list needs a moment to fill. Only the first five rows are tried, and an empty list
    // answers false without a press or a draw.
    device.Wait(1);
    std::vector<std::string> found;
    for (int i = 0; i < 5; ++i)
      if (const std::string some = row + "[" + engine::ToText(i) + "]" + button; device.Reaches(some))
        found.push_back(some);
    if (!found.empty()) device.Push(OneOf(found));
    return !found.empty();
  }
  void AskForFriendship(Device& device) {
    if (!OpenFriends(device, "people")) return;
    device.Push("friends/frame/find");
    Try(device, [&] { PushInARow(device, "findTab/list/all/stranger", "/ask"); });
  }
  void AnswerFriendship(Device& device) {
    if (!OpenFriends(device, "people")) return;
    device.Push("friends/frame/requests");
    // Three times in four it is yes.
    const char* const answer = Chance(4) ? "/yes" : "/no";
    Try(device, [&] { PushInARow(device, "requestsTab/list/all/asker", answer); });
  }
  void EndFriendship(Device& device) {
    if (!OpenFriends(device, "people")) return;
    device.Push("friends/frame/own");
    // Half the time nothing is ended, so that friendships live long enough for gifts, dares and
    // messages.
    if (Chance(2) || !PushInARow(device, "ownTab/list/all/friend", "")) return;
    Try(device, [&] { device.Push("other-profile/frame/remove"); });
  }
  // Opens the game with the link that somebody has sent, and is their friend.
  void FollowALink(Device& device) {
    Leave(device);
    // The sender is drawn from all devices, so it may also be the player's own link or that of
    // somebody who is a friend already.
    device.link = "https://a.b?addfriends=" +
                  ZARN_QOX::DataManager::EncryptString(R"({"playerId":")" + OneOf(devices).id + R"("})",
                                                       UTF::UtilityData::key, UTF::UtilityData::iv);
    GoHome(device);
    // Otherwise the next start would follow the same link again.
    device.link.clear();
  }
  void Give(Device& device) {
    if (!OpenFriends(device, "give")) return;
    // A friend's wish is answered first if there is one; otherwise somebody is chosen from the
    // list.
    if (device.Reaches("requests/list/all/request/give")) {
      device.Push("requests/list/all/request/give");
    } else if (PushInARow(device, "give/list/all/friend", "/choose")) {
      if (Chance(2)) device.Push("amount/paper/keys");
      device.Push("amount/paper/more");
    } else {
      return;
    }
    // Amount and kind are read from the page, after the choices above, so the ledger expects just
    // what is going to be sent.
    const int amount = device.Number("amount/paper/field/line/typed");
    const bool isGold = device.Shown("amount/paper/type") == "Gold Coin";
    const Purse gift = isGold ? Purse{.gold = amount} : Purse{.keys = amount};
    // Who has too little doesn't try. The given sum grows only if the purse has really paid: after
    // a kill that came too early both stay as they were.
    if (HasAll(device.Has(), gift) && Deal(device, {Purse{} - gift}, [&] { device.Push("amount/paper/give"); }))
      given = given + gift;
  }
  void AskForAGift(Device& device) {
    if (!OpenFriends(device, "ask") || !PushInARow(device, "ask/list/all/friend", "/choose")) return;
    device.Push("amount/paper/more");
    Try(device, [&] { device.Push("amount/paper/ask"); });
  }
  void TakeAGift(Device& device) {
    if (!OpenFriends(device, "ask") || !device.Reaches("gifts/list/all/gift/take")) return;
    const int amount = device.Number("gifts/list/all/gift/amount");
    const Purse gift = device.IsActive("gifts/list/all/gift/coins") ? Purse{.gold = amount} : Purse{.keys = amount};
    // If the deal isn't done, the gift counts as still lying there and can be taken later.
    if (Deal(device, {gift}, [&] { device.Push("gifts/list/all/gift/take"); })) given = given - gift;
  }
  Purse GiftsFor(const std::string& player) {
    Purse all;
    // "Key" goes to the keys, every other type to the gold.
    for (const auto& [id, gift] : others.Documents("QMPlayers/" + player + "/Sharing").members)
      (gift["type"].Text() == "Key" ? all.keys : all.gold) += gift["value"].Whole();
    return all;
  }
  void Dare(Device& device) {
    if (!OpenFriends(device, "challenges")) return;
    device.Push("tabs/send");
    if (!PushInARow(device, "challenges-send/levels/all/level", "")) return;
    Try(device, [&] { PushInARow(device, "challenges-send/friends/all/friend", "/dare"); });
  }
  void AnswerADare(Device& device) {
    if (!Lying(device, dares) || !OpenFriends(device, "challenges")) return;
    if (Chance(3) == 0)
      return Try(device, [&] { PushInARow(device, "challenges-received/list/all/challenge", "/no"); });
    if (!PushInARow(device, "challenges-received/list/all/challenge", "/yes")) return;
    device.Push("versus/play");
    // The result may come up without a level, so both are waited for.
    device.WaitUntil([&] { return device.IsActive("rooms") || device.IsActive("challenge-result"); });
    if (Chance(2)) device.WaitFor("challenge-result/ways/home", 60);  // too slow
    const Purse help = HelpPaidBack(device);
    // Won, lost after finishing, or never finished. If the help isn't paid yet, that is 15 gold
    // and 3 stars, or 5 gold, or nothing.
    Deal(device, {help + Purse{.gold = 10, .stars = 3}, help, {}}, [&] {
      // If time has run out, the result is already there and there is no level left to finish.
      if (!device.IsActive("challenge-result")) device.Set("last step", true);
      device.WaitUntil([&] { return device.IsActive("challenge-result"); });
      device.Wait(1);
      Tell("   " + device.Shown("challenge-result/outcome/word"));
    });
    LeaveThePages(device, {{"claim/panel/collect"}, {"victory/paper/yes"}, {"challenge-result/ways/home"}});
  }
  void Write(Device& device) {
    if (!OpenFriends(device, "messages") || !device.Reaches("foot/write/field")) return;
    device.Click("foot/write/field");
    // The number makes messages tell apart, so that a lost or doubled one shows when both sides of
    // the chat are compared.
    device.Type("Message " + engine::ToText(Chance(1000)));
    Try(device, [&] {
      device.PressKey(engine::Key::Return);
      device.Wait(0.5f);
    });
  }

  // What happens to them

  void Leave(Device& device) {
    device.Quit();
    device.isOpen = false;
  }
  void Die(Device& device) {
    // Between 0 and 1.9 seconds, so that the kill meets different moments of what home is doing.
    device.Wait(static_cast<float>(Chance(20)) / 10);
    device.Kill();
    device.isOpen = false;
  }
  void SignOutOrIn(Device& device) {
    Leave(device);
    // The option is changed while the game is closed and counts from the next start on.
    std::string& account = device.options["account"];
    account = account == "none" ? device.owner : "none";
  }
  void LoseNetwork(Device& device) { device.SetOnline(device.isOnline = !device.isOnline); }
  void StartTogether(Device&) {
    for (Device& device : devices) {
      Leave(device);
      device.Wait(0);
    }
    std::vector<std::thread> players;
    // Each thread touches only its own device, and none of them draws a number, so the draws of a
    // seed stay the same. All are joined before anything shared is used again.
    for (Device& device : devices) players.emplace_back([&device] { device.Wait(3); });
    for (std::thread& player : players) player.join();
    for (Device& device : devices) Leave(device);  // what opens by itself then has its reasons now
  }
  void Sleep(Device&) {
    // All devices and the service move on by the same day, whichever device was drawn; their
    // clocks must not drift apart.
    now = now.AddHours(24);
    for (Device& device : devices) {
      device.SetClock(now);
      device.SetServerClock(now);
    }
  }

  // From 0 to below - 1, and below must not be 0. The standard fixes the numbers of mt19937 but
  // not those of its distributions, so the plain remainder gives the same draws with every
  // library.
  int Chance(int below) { return static_cast<int>(random() % static_cast<unsigned>(below)); }
  // Answers a reference into the list, which is why the address of a drawn device can be kept. The
  // list must not be empty.
  template <class List>
  auto OneOf(List& list) -> decltype(*std::begin(list)) {
    return *std::next(std::begin(list), Chance(static_cast<int>(std::size(list))));
  }
  void Tell(const std::string& what) { told += what + "\n"; }
  static std::string Place(std::string place, const Device& device) {
    // The place has to contain a star; without one replace throws std::out_of_range.
    return place.replace(place.find('*'), 1, device.id);
  }
  size_t Lying(const Device& device, const char* place) {
    return others.Documents(Place(place, device)).members.size();
  }

  std::mt19937 random{static_cast<unsigned>(GetParam())};
  std::string told;
  // A deque leaves its elements where they are when it grows at the end, so devices never have to
  // be moved.
  std::deque<Device> devices;
  Others others;
  engine::DateTime now{2026, 6, 1, 12};
  Purse earned;                   // by Ada, on both devices
  Purse given;                    // and not taken yet
  std::vector<std::string> gone;  // players who have deleted their account: friends may still give to them for a while
};

// The last one once found a challenge that was waited for without end.
std::vector<int> Seeds() {
  // TO itself is no longer played: FROM=100 TO=200 means 100 to 199, and FROM alone is one seed.
  // Without FROM, or with 0, the two fixed seeds are played.
  const int from = FromEnvironment("FROM", 0), to = FromEnvironment("TO", from + 1);
  std::vector<int> seeds;
  for (int seed = from; seed < to; ++seed) seeds.push_back(seed);
  return from > 0 ? seeds : std::vector{1, 35};
}

// The seed becomes the end of the test's name, so a filter can pick a single one.
INSTANTIATE_TEST_SUITE_P(Players, Month, testing::ValuesIn(Seeds()), testing::PrintToStringParamName());

}  // namespace

TEST_P(Month, LeavesEverybodyWithWhatIsTheirs) {
  Live();
  // After a failure the ledger no longer fits, and the closing check would only add noise to the
  // first finding.
  if (!HasFailure()) Settle();
}
