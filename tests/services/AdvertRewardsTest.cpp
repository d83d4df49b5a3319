/*
 * Plays the "adverts" scene as a player would and checks through AdvertPage's fields that a gift
 * is paid once for an advert watched to its end and not otherwise. Most reward tests loop over the
 * offers table, press its button, finish with WatchToTheEnd and compare the field with its value
 * before. The "outside" setting and SetOnline make the networks fail or answer late. The later
 * tests treat adverts between pages, banners and the consent form in the same scene.
 */
#include <set>

#include "platform/Device.h"
#include "services/RewardedAdManagerKeys.h"
#include "tests/PlayedGame.h"
#include "tests/Player.h"

// Gifts for watched adverts, over all the networks that are asked for them.

namespace {

// Tests reach this by its name through game.Set. The manager is checked first because the setting
// may be applied while there is no instance.
const Surrounding keyUnit("unit of the key adverts", [](const engine::Json& id) {
  const auto& adverts = ZARN_QOX::RewardedAdManagerKeys::Instance;
  if (adverts) adverts->AdUnitId(id.Text());
});

// The flag is true for an upright picture, so it is turned round for SetLandscape.
const Surrounding standing("picture stands",
                           [](const engine::Json& is) { platform::Device::SetLandscape(!is.Flag()); });

int Count(Player& game, const std::string& field) { return std::stoi(game.Read(field)); }

// Each row joins a button to the field that its gift raises. Hints rise by 2 for an advert, keys
// and coin gifts by 1.
const struct Offer {
  std::string button, field;
  int gift;
  float patience;  // seconds until it gives up; the mediation network looks again and again
} offers[] = {{"page/hints", "AdvertPage.hintCount", 2, 3},
              {"page/keys", "AdvertPage.keyCount", 1, 3},
              {"page/coins", "AdvertPage.coinGifts", 1, 11}};

void WatchToTheEnd(Player& game) {
  game.WaitFor("advert/collect");
  game.Click("advert/collect");
  game.Wait(2.5f);  // until the page may ask again
}

}  // namespace

// The first advert is left early and pays nothing. The second is asked for by five presses and
// still pays once, so hints go from, say, 5 to 7 and not to 15.
TEST(AdvertRewards, ArePaidOnceForEachAdvertWatchedToTheEnd) {
  for (const Offer& offer : offers) {
    Player game("adverts");
    game.Wait(1);
    const int before = Count(game, offer.field);
    game.Click(offer.button);
    game.WaitFor("advert/leave");
    game.Click("advert/leave");
    game.Wait(2.5f);
    EXPECT_EQ(Count(game, offer.field), before) << offer.button;

    // The place is looked up once, before the advert can cover the button. The later presses then
    // land on that spot whatever lies over it.
    const engine::Vector2 place = game.Where(offer.button);
    for (int press = 0; press < 5; ++press) game.Click(place);
    WatchToTheEnd(game);
    // Surplus presses get three more seconds to bring a second advert or a second gift before the
    // checks.
    game.Wait(3);
    EXPECT_FALSE(game.IsActive("advert")) << offer.button;
    EXPECT_EQ(Count(game, offer.field), before + offer.gift) << offer.button;
    if (offer.button == "page/coins") continue;  // another panel pays it
    // Starting the game again shows that the gift was saved and not just counted in memory.
    game.Reopen();
    EXPECT_EQ(Count(game, offer.field), before + offer.gift) << offer.button;
  }
}

TEST(AdvertRewards, AreNotPaidWhenTheGameEndsDuringTheAdvert) {
  Player game("adverts");
  const int before = Count(game, "AdvertPage.hintCount");
  game.Click("page/hints");
  // The advert could be collected here, but the game ends before the press, so no gift is due.
  game.WaitFor("advert/collect");
  game.Reopen();
  const float time = std::stof(game.Read("AdvertPage.time"));
  game.Wait(1);
  // One second of waiting must move the game's time by one second, or the advert has left the
  // restarted game paused.
  EXPECT_NEAR(std::stof(game.Read("AdvertPage.time")), time + 1, 0.1f);
  EXPECT_EQ(Count(game, "AdvertPage.hintCount"), before);
}

// Without network, and when the networks have none: the page can ask again, and then it pays.
TEST(AdvertRewards, CanBeAskedForAgainWhenNoAdvertHasCome) {
  for (const Offer& offer : offers) {
    Player game("adverts");
    game.Set("outside", engine::Json::Parse(R"({"Adverts": "No fill"})"));
    const int before = Count(game, offer.field);
    // The first round is online with networks that have no advert, the second without network.
    // After the offer's patience the button must be free in both, or the player couldn't ask
    // again.
    for (const bool isOnline : {true, false}) {
      game.SetOnline(isOnline);
      game.Click(offer.button);
      game.Wait(offer.patience);
      EXPECT_EQ(game.Read(offer.button + ": Button.clickable"), "true");
      EXPECT_FALSE(game.IsActive("advert"));
    }
    game.SetOnline(true);
    game.Set("outside", {});
    game.Click(offer.button);
    WatchToTheEnd(game);
    EXPECT_GT(Count(game, offer.field), before) << offer.button;
  }
}

TEST(AdvertRewards, DoNotComeFromAUnitThatTheSettingsLack) {
  Player game("adverts");
  game.Wait(1);
  game.Set("unit of the key adverts", "");
  game.Click("page/keys");
  game.Wait(3);
  EXPECT_FALSE(game.IsActive("advert"));
  EXPECT_EQ(game.Read("page/keys: Button.clickable"), "true");
}

// The network goes while the advert is on the screen, and the gift is still due. The next press
// finds no network and gives up, and the one after it pays again.
TEST(AdvertRewards, ArePaidWhenTheNetworkIsLostMeanwhile) {
  for (const Offer& offer : offers) {
    Player game("adverts");
    game.Wait(1);
    const int before = Count(game, offer.field);
    game.Click(offer.button);
    game.WaitFor("advert/leave");
    game.SetOnline(false);
    WatchToTheEnd(game);
    EXPECT_EQ(Count(game, offer.field), before + offer.gift) << offer.button;
    EXPECT_EQ(game.Read(offer.button + ": Button.clickable"), "true");
    game.Click(offer.button);
    game.Wait(offer.patience);
    game.SetOnline(true);
    game.Click(offer.button);
    WatchToTheEnd(game);
    // Two adverts were watched, so hints have risen by 2 * 2 = 4. The press without network
    // between them adds nothing.
    EXPECT_EQ(Count(game, offer.field), before + 2 * offer.gift) << offer.button;
  }
}

// However late the networks answer, whatever is pressed meanwhile.
TEST(AdvertRewards, ArePaidOnceWhenAdvertsComeLate) {
  for (const Offer& offer : offers) {
    Player game("adverts");
    game.Set("outside", engine::Json::Parse(R"({"Adverts.Load": "No fill"})"));
    game.Wait(11);  // until all have given up what they load at the start
    // Loading now takes 7 seconds, longer than the 3 that hints and keys wait. The four presses
    // below come one second apart, so all of them fall into that one load.
    game.Set("outside", engine::Json::Parse(R"({"Adverts.Load": 7})"));
    const int before = Count(game, offer.field);
    const engine::Vector2 place = game.Where(offer.button);
    for (int press = 0; press < 4; ++press) {
      game.Click(place);
      game.Wait(1);
    }
    WatchToTheEnd(game);
    // The long wait gives every request left over from the four presses time to answer. One that
    // still showed its advert would fail the next check.
    game.Wait(25);
    EXPECT_FALSE(game.IsActive("advert")) << offer.button;
    EXPECT_EQ(Count(game, offer.field), before + offer.gift) << offer.button;
  }
}

TEST(AdvertRewards, ArePaidWholeOrNotAtAllWhenTheGameIsKilled) {
  Player game("adverts");
  int count = Count(game, "AdvertPage.hintCount");
  bool isKilled = true;
  // Each round kills the game one change later while the gift is collected, until the action runs
  // through without being killed. This tries each point at which saving can break off.
  for (int change = 1; isKilled; ++change) {
    game.Click("page/hints");
    game.WaitFor("advert/collect");
    isKilled = game.KillDuring(change, [&] {
      game.Click("advert/collect");
      game.Wait(1);
    });
    const int now = Count(game, "AdvertPage.hintCount");
    // From 5 hints the count may stay 5 or become 7, but 6 would be half a gift. The result is the
    // starting point of the next round, as a gift once paid stays paid.
    EXPECT_TRUE(now == count || now == count + 2) << now << " after " << count;
    count = now;
  }
}

TEST(AdvertRewards, AnAdvertThatComesAfterThePageHasClosedIsKeptForTheNextPress) {
  Player game("adverts");
  game.Click("page/hints");
  game.Click("closePage");
  game.Wait(3);
  EXPECT_FALSE(game.IsActive("advert"));
  game.Click("openPage");
  game.Click("page/hints");
  // A tenth of a second is too short for a new load, so an advert that appears in it was the one
  // kept from before.
  game.WaitFor("advert/leave", 0.1f);
}

// Players in Russia get adverts of another network there, also for what is offered outside the store.
TEST(AdvertRewards, ComeFromTheRegionalNetworkForPlayersInRussia) {
  // Without preparation the first press on the gift brings no advert, and a second one is needed.
  // With it the first press is enough. Both ways must end in a single gift.
  for (const bool isPrepared : {false, true}) {
    Player game("adverts");
    game.Set("time zone", "Europe/Moscow");
    game.Wait(1);
    if (isPrepared) game.Click("page/prepare");
    game.Wait(1);
    game.Click("page/gift");
    if (!isPrepared) {
      game.Wait(1);
      EXPECT_FALSE(game.IsActive("advert"));
      game.Click("page/gift");
    }
    WatchToTheEnd(game);
    EXPECT_EQ(Count(game, "AdvertPage.giftsTaken"), 1);
    EXPECT_FALSE(game.IsActive("advert"));
  }
}

TEST(AdvertRewards, ComeFromWhicheverNetworkIsOn) {
  // Each network gets a new game, so both counters start at 0 and can be compared with "1"
  // directly.
  for (const std::string network : {"primary", "maker"}) {
    Player game("adverts");
    game.Click("page/" + network);
    game.Click("page/coins");
    WatchToTheEnd(game);
    EXPECT_EQ(game.Read("AdvertPage.coinGifts"), "1") << network;
    game.Click("page/earn");
    WatchToTheEnd(game);
    EXPECT_EQ(game.Read("AdvertPage.earnedCoins"), "1") << network;
  }
}

TEST(AdvertRewards, OfTheMakersNetworkSayWhenTheyHaveEndedOrNotCome) {
  Player game("adverts");
  game.Click("page/maker");
  game.Click("page/coins");
  game.WaitFor("advert/leave");
  game.Click("advert/leave");
  // Leaving early ends the request just as watching does, so requestsEnded rises while coinGifts
  // stays 0.
  EXPECT_EQ(game.Read("AdvertPage.requestsEnded"), "1");
  EXPECT_EQ(game.Read("AdvertPage.coinGifts"), "0");
  game.SetOnline(false);
  game.Wait(1);
  game.Click("page/coins");
  // Without network the answer comes between 4.5 and 5.5 seconds after the press: the count is
  // still 1 at the first reading and 2 at the second.
  game.Wait(4.5f);
  EXPECT_EQ(game.Read("AdvertPage.requestsEnded"), "1");
  game.Wait(1);
  EXPECT_EQ(game.Read("AdvertPage.requestsEnded"), "2");
}

TEST(AdvertsBetweenPages, EndAndLeaveTheGameRunning) {
  Player game("adverts");
  game.Wait(2);  // one is loaded at the start
  game.Click("page/between");
  game.WaitFor("advert/close");
  game.Picture("advert");
  game.Click("advert/close");
  const float time = std::stof(game.Read("AdvertPage.time"));
  game.Wait(2);
  // Time must run on at full speed once the advert is closed.
  EXPECT_NEAR(std::stof(game.Read("AdvertPage.time")), time + 2, 0.1f);
  game.Click("page/between");  // the next one was loaded meanwhile
  game.WaitFor("advert/close");
}

TEST(AdvertsBetweenPages, AreNotAskedForWithoutEndWhileThereIsNoNetwork) {
  Player game("adverts");
  game.Wait(1);
  game.SetOnline(false);
  game.Click("page/regional");
  // Reading the log also empties it, so the searches below see just what was written after the
  // click.
  game.Log();
  game.Wait(25);
  // No new request may come in the first 25 seconds, but one must have come after 35. So the
  // service tries again, with a long pause instead of in every frame.
  EXPECT_EQ(game.Log().find("Interstitial is requested"), std::string::npos);
  game.Wait(10);
  EXPECT_NE(game.Log().find("Interstitial is requested"), std::string::npos);
}

TEST(OutsideScreens, OfAdvertsAndConsentAreInThePlayersLanguage) {
  Player game("adverts");
  game.Set("consent", engine::Json::Parse("[2, true]"));
  game.WaitFor("consent/accept");
  // The form has to be answered first, as it would otherwise lie over the page's buttons.
  game.Click("consent/accept");
  std::set<std::string> texts;
  // The empty entry stands for the language the game starts with, so no button is clicked for it.
  for (const std::string language : {"", "german", "thai", "arabic"}) {
    if (!language.empty()) game.Click("page/" + language);
    const auto look = [&](const std::string& button, const std::string& screen, const std::string& way) {
      game.Click("page/" + button);
      game.WaitFor(screen + "/" + way);
      game.Wait(0.1f);
      game.Picture(screen + " " + button + " " + language);
      texts.insert(game.Read(screen + "/" + way + "/label: Text.text"));
      game.Click(screen + "/" + way);
      game.Wait(2.5f);  // until the next one may be shown
    };
    look("hints", "advert", "leave");
    look("keys", "advert", "collect");
    look("privacy", "consent", "accept");
  }
  // Four languages with three labels each make twelve texts. Two equal ones, such as a label left
  // untranslated, would make the set smaller.
  EXPECT_EQ(texts.size(), 12u);
}

TEST(Banner, HangsAtTheBottomOfAMiniGameAndGoesWithIt) {
  Player game("adverts");
  game.Wait(2);
  EXPECT_FALSE(game.IsActive("banner"));
  game.Click("page/play");
  game.WaitFor("banner/strip");
  // Heights count from the lower edge, so a small y means the bottom of the picture.
  EXPECT_LT(game.Where("banner/strip").y, 100);
  game.Picture("banner");
  game.Click("page/leaveGame");
  game.Wait(2);
  EXPECT_FALSE(game.IsActive("banner"));
  game.Click("page/play");  // and leaves before it has come
  // The game is left 0.6 seconds after the banner was asked for. Hiding must also hold for a
  // banner that is still loading, or it would appear over the page later.
  game.Wait(0.6f);
  game.Click("page/leaveGame");
  game.Wait(3);
  EXPECT_FALSE(game.IsActive("banner"));
}

TEST(Banner, HangsAtTheBottomWhenThePictureStands) {
  Player game("adverts");
  game.Wait(1);
  game.Set("picture stands", true);
  game.Click("page/play");
  game.WaitFor("banner/strip");
  EXPECT_LT(game.Where("banner/strip").y, 100);
}

TEST(Banner, OfThePrimaryNetworkHangsAtTheTopWhenItHasCome) {
  Player game("adverts");
  game.Wait(1);
  game.Click("page/loadTop");
  game.WaitFor("banner/strip");
  EXPECT_GT(game.Where("banner/strip").y, 620);
  EXPECT_NE(game.Log().find("Banner view recorded an impression."), std::string::npos);
  game.Click("page/hideTop");
  EXPECT_FALSE(game.IsActive("banner"));
  // Hiding outlasts the banner it was called for: one loaded afterwards doesn't show itself.
  game.Click("page/loadTop");  // stays hidden
  game.Wait(1);
  EXPECT_FALSE(game.IsActive("banner"));
}

TEST(Consent, IsAskedForOnceAndCanBeChanged) {
  Player game("adverts");
  game.Set("consent", engine::Json::Parse("[2, true]"));
  game.WaitFor("consent/accept");
  game.Wait(0.1f);
  game.Picture("form");
  // The back button must not close the form, since accept is still clicked after it.
  game.PressBack();
  game.Click("consent/accept");
  game.Wait(1);
  EXPECT_FALSE(game.IsActive("consent"));
  game.Reopen();
  game.Wait(2);
  EXPECT_FALSE(game.IsActive("consent"));
  game.Click("page/privacy");
  game.WaitFor("consent/refuse");
  // The form accepted earlier doesn't count here, because Reopen started the page's fields at 0
  // again.
  EXPECT_EQ(game.Read("AdvertPage.formsClosed"), "0");
  game.Click("consent/refuse");
  game.Wait(0.1f);
  EXPECT_EQ(game.Read("AdvertPage.formsClosed"), "1");
}

TEST(Consent, IsAskedForAtHomeWhenItCouldNotBeBefore) {
  Player game;
  game.Set("consent", engine::Json::Parse("[2, true]"));
  // The consent service doesn't answer during the start, so the game has to go on without the form
  // and ask once the language is chosen. After that answer a restart must not ask again.
  game.Set("outside", engine::Json::Parse(R"({"Consent": "No answer"})"));
  game.WaitFor("title/accept");
  game.Click("title/accept");
  game.WaitFor("pages/language/frame/continue");
  EXPECT_FALSE(game.IsActive("consent"));
  game.Set("outside", {});
  game.Click("pages/language/frame/continue");
  game.WaitFor("consent/accept");
  game.Click("consent/accept");
  game.WaitFor("Home/play");
  game.Reopen();
  game.WaitFor("Home/play");
  game.Wait(2);
  EXPECT_FALSE(game.IsActive("consent"));
}

TEST(Consent, IsNotAskedForWhereItIsNotRequired) {
  Player game("adverts");
  game.Wait(2);
  game.Click("page/privacy");
  game.Wait(0.1f);
  EXPECT_FALSE(game.IsActive("consent"));
  // FormClosed is raised even though no form was shown, so code that waits for it goes on.
  EXPECT_EQ(game.Read("AdvertPage.formsClosed"), "1");
}
