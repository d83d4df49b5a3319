/*
 * Runs a small game from outside and checks what adverts report to it, how they hold it up and how
 * they can be left. Clicks start the routines of Kiosk, which load adverts, listen to them and
 * append what they hear to one text. Tests read that text and the other fields by name through
 * Player. The text is never emptied, so each expected value contains all that came before it in
 * the same game.
 */
#include "platform/Adverts.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "engine/Time.h"
#include "tests/Player.h"

using platform::AdvertKind;
using platform::AdvertNetwork;
using platform::AdvertNotice;

namespace {

// Loads an advert when somebody wants to watch one, and writes down all that it hears.
class Kiosk : public engine::Component {
 public:
  std::string heard;
  int backPresses = 0;
  float time = 0;

  void OnFirstFrame() override { platform::Adverts::Start(AdvertNetwork::Mediation, "key"); }
  void OnFrame() override {
    // Counts frames in which the back key reached the game. It must stay 0 while an advert takes
    // the key for itself.
    backPresses += engine::Pointer::WasBackPressed();
    time += engine::Time::Delta();
  }

  engine::Routine Watch() {
    try {
      const auto advert = co_await platform::Adverts::Load(AdvertNetwork::Mediation, AdvertKind::Rewarded, "a");
      // Listening starts before the advert is shown, so that no notice is missed. "asked " is
      // written before "Opened" arrives, as notices come after Show() has returned.
      Listen(*advert);
      advert->Show();
      advert->Destroy();  // it ends properly in spite of this
      heard += "asked ";
    } catch (const platform::AdvertError& error) {
      // A failed load is thrown out of the co_await above. No space follows the message, which is
      // why two failures read "0 Dns lookup failed3 No fill".
      heard += engine::ToText(error.code) + " " + error.what();
    }
  }
  engine::Routine WatchBoth() {
    const auto first = co_await platform::Adverts::Load(AdvertNetwork::Mediation, AdvertKind::Rewarded, "a");
    const auto second = co_await platform::Adverts::Load(AdvertNetwork::Mediation, AdvertKind::Interstitial, "b");
    // The second is shown while the first is still up. It gets ShowFailed but is not used up, and
    // CanShow() confirms that below.
    for (const auto& advert : {first, second}) {
      Listen(*advert);
      advert->Show();
    }
    // Real seconds, because the advert that is up stops the game's own time.
    co_await engine::RealSeconds(1);
    heard += second->CanShow() ? "second is left " : "second is lost ";
  }
  engine::Routine HangBanner(bool shows) {
    const auto banner = co_await platform::Adverts::Load(AdvertNetwork::Mediation, AdvertKind::Banner, "b");
    banner->place = 2;
    // Hidden in the same step in which it arrives, so it must not appear even for one frame.
    if (!shows) banner->Hide();
  }

  FIELDS(heard, backPresses, time)
  OPERATIONS(Watch, WatchBoth, HangBanner)

 private:
  void Listen(platform::Advert& advert) {
    advert.Noticed.Add(this, [this](AdvertNotice notice) {
      // Indexed by the notice's number, so the order has to follow the values from 0 to 5.
      constexpr const char* names[] = {"Opened", "Impression", "Clicked", "Earned", "Closed", "ShowFailed"};
      heard += std::string(names[notice.what]) + " ";
    });
  }
};

}  // namespace

COMPONENT(Kiosk)

TEST(Adverts, PayWhoWatchesThemToTheEnd) {
  Player game("kiosk");
  game.Click("kiosk");
  game.WaitFor("advert/leave");
  EXPECT_EQ(game.Read("Kiosk.heard"), "asked Opened Impression ");
  game.Picture("begins");
  game.Click("advert/leave");
  // Leaving early gives Closed without Earned. Collecting at the end gives Earned before Closed.
  EXPECT_EQ(game.Read("Kiosk.heard"), "asked Opened Impression Closed ");
  game.Click("kiosk");
  game.WaitFor("advert/collect");
  game.Picture("ends");
  game.Click("advert/collect");
  EXPECT_EQ(game.Read("Kiosk.heard"), "asked Opened Impression Closed asked Opened Impression Earned Closed ");
  EXPECT_FALSE(game.IsActive("advert"));
}

TEST(Adverts, HoldTheGameAndKeepEverythingFromIt) {
  Player game("kiosk");
  game.Click("kiosk");
  game.WaitFor("advert/leave");
  const std::string time = game.Read("Kiosk.time");
  const std::string heard = game.Read("Kiosk.heard");
  game.Click(engine::Vector2{640, 360});  // the button behind
  game.Wait(1);
  EXPECT_EQ(game.Read("Kiosk.time"), time);
  EXPECT_EQ(game.Read("Kiosk.heard"), heard);
  game.PressBack();
  game.Wait(0.1f);
  EXPECT_FALSE(game.IsActive("advert"));
  EXPECT_EQ(game.Read("Kiosk.backPresses"), "0");
  EXPECT_NE(game.Read("Kiosk.time"), time);
}

// Also in the frame in which the clock changes
TEST(Adverts, MayBeLeftAtAnyMoment) {
  Player game("kiosk");
  const std::string clock = "advert/clock/seconds: Text.text";
  // The wait begins when the clock's text changes and lasts 55 to 62 frames of a sixtieth, about
  // 0.92 to 1.03 seconds. That covers the frames on both sides of the next change.
  for (int frames = 55; frames < 63; ++frames) {
    game.Click("kiosk");
    game.WaitFor("advert/leave");
    const std::string seconds = game.Read(clock);
    game.WaitUntil([&] { return game.Read(clock) != seconds; });
    game.Wait(static_cast<float>(frames) / 60);
    game.PressBack();
    game.Wait(0.1f);
    EXPECT_FALSE(game.IsActive("advert"));
  }
}

TEST(Adverts, OneAtATimeIsShownAndTheOtherIsLeft) {
  Player game("kiosk");
  game.Click("both");
  game.WaitFor("advert/collect");
  game.Click("advert/collect");
  EXPECT_EQ(game.Read("Kiosk.heard"), "Opened Impression ShowFailed second is left Earned Closed ");
}

TEST(Adverts, SayWhyNoneHasCome) {
  Player game("kiosk");
  game.SetOnline(false);
  game.Click("kiosk");
  game.Wait(1);
  EXPECT_EQ(game.Read("Kiosk.heard"), "0 Dns lookup failed");
  game.SetOnline(true);
  game.Set("outside", engine::Json::Parse(R"({"Adverts.Load": "No fill"})"));
  game.Click("kiosk");
  game.Wait(1);
  EXPECT_EQ(game.Read("Kiosk.heard"), "0 Dns lookup failed3 No fill");
}

TEST(Adverts, BannersHangAtTheirEdgeUnlessTheyAreHidden) {
  Player game("kiosk");
  game.Click("hide");
  for (int i = 0; i < 60; ++i) {
    game.Wait(1 / 60.0f);
    ASSERT_FALSE(game.IsActive("banner"));
  }
  game.Click("hang");
  game.WaitFor("banner/strip");
  EXPECT_NEAR(game.Where("banner/strip").y, 37.5f, 1);
  game.Picture("banner");
}
