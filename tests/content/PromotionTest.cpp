/*
 * Tests the recommended games at two levels. The first two tests drive a whole game through
 * Player: they click buttons, and read the fields that the OtherPages component fills. The others
 * use the fixture Recommended, which wires a DataManager by hand and calls it directly, then looks
 * at the player's record and at UtilityData. Most of these follow a sequence, so each step builds
 * on the indices or files that the step before it left behind.
 */
#include "engine/Files.h"
#include "engine/Picture.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "engine/Sound.h"
#include "engine/Text.h"
#include "engine/Time.h"
#include "state/LocalizeText.h"
#include "state/UtilityData.h"
#include "tests/ContentServers.h"
#include "tests/OwnFolder.h"
#include "tests/Player.h"
#include "tests/state/PlayerState.h"

// Other games that this one recommends: panels that stop it, the order in which the games come, and news of them.

TEST(Recommendation, StopsTheGameUntilItIsClosed) {
  Player game("mini-games");
  game.Wait(0.2f);
  game.Click("page/next");
  // Waits until another picture has replaced cover-1.png, so that it can't change in the midst of
  // the loop below.
  game.WaitUntil([&] { return game.Read("atPause/game: Picture.picture") != "art/promotion/cover-1.png"; });
  const std::pair<const char*, const char*> languages[] = {
      {"", "English"}, {"page/german", "German"}, {"page/thai", "Thai"}, {"page/arabic", "Arabic"}};
  for (const auto& [button, name] : languages) {
    if (*button) game.Click(button);
    game.Click("page/recommend");
    const std::string time = game.Read("page: OtherPages.time");
    game.Wait(0.5f);
    // OtherPages adds the frame's time to this field, so an equal text after half a second means
    // that game time stood still. The check after closing shows that the clock runs again and
    // wasn't simply stuck.
    EXPECT_EQ(game.Read("page: OtherPages.time"), time);
    game.Picture(name);
    game.Click("atPause/close");
    EXPECT_FALSE(game.IsActive("atPause"));
    game.Wait(0.5f);
    EXPECT_NE(game.Read("page: OtherPages.time"), time);
  }
  game.Click("page/recommend");
  game.Click("atPause/look");
  // The panel has been opened five times by now and the address is still that of LatestGame0:
  // opening and closing don't move on to another game.
  EXPECT_EQ(game.OpenedAddress(), "https://example.org/store/promoted/LatestGame0");
  EXPECT_FALSE(game.IsActive("atPause"));
}

TEST(Recommendation, FetchesAPictureOnce) {
  Player game("mini-games");
  ContentServers servers(game);
  // Waits for exactly this count, so a callback too many would run past it and the wait would not
  // end well.
  const auto shows = [&](const char* count) {
    game.Click("page/poster");
    game.WaitUntil([&] { return game.Read("OtherPages.posters") == count; });
  };
  const std::filesystem::path file = game.DataFolder() / "FullPromotionImg/poster.png";
  WriteFile("content/poster.png", engine::Resources::Read("art/promotion/cover-1.png").value());
  shows("1");
  // With the server answering 404, the second poster can come from nowhere but the file that the
  // first download left.
  servers.Trouble("promotion", "poster", "404");
  shows("2");
  std::filesystem::resize_file(file, 9);  // a damaged one is thrown away
  game.Click("page/poster");
  // The server still answers 404 here. If it worked, a new download could put the file back before
  // this loop saw that it was gone.
  game.WaitUntil([&] { return !exists(file); });
  servers.Trouble("promotion", "poster", "");
  shows("3");
}

namespace {

// Gives the manager the few things that promotion needs without loading a scene: a caption to
// write to and a path for the pictures. The caption is made by its member initializer, so it
// exists before the constructor's body hands out its address.
class Recommended : public PlayerState {
 protected:
  engine::Text& caption = Object::Make("caption").Add<engine::Text>();

  Recommended() {
    caption.Owner().Add<ZARN_QOX::LocalizeText>();
    manager.gameTypeText = &caption;
    manager.localSpriteBundlePath = "CustomSprites/fullpromotionImages";
    engine::Files::Write(manager.localSpriteBundlePath, "");
  }
};

using Type = ZARN_QOX::FullPromotionType;

}  // namespace

TEST_F(Recommended, GamesAreShownWhileThisOneIsSilent) {
  manager.canvasObj = Object::Make("at pause");
  manager.canvasObjCongartulation = Object::Make("at the end of a level");
  manager.ParentCanvasObj = Object::Make("both");
  auto& sound = Object::Make("sound").Add<engine::SoundSource>();
  sound.PlayClip("sounds/click.wav");
  manager.CallIfGamePaused();
  EXPECT_TRUE(manager.canvasObj->IsActive());
  EXPECT_FALSE(manager.canvasObjCongartulation->IsActive());
  EXPECT_EQ(engine::Time::Scale(), 0);
  // The clip would be over within two seconds if it ran on. That it still counts as playing shows
  // that the pause holds it; after CloseGamePause the same two seconds are enough for it to end.
  Wait(2);
  EXPECT_TRUE(sound.IsPlaying());
  manager.CloseGamePause();
  Wait(2);
  EXPECT_FALSE(sound.IsPlaying());

  // The scenes are empty because it matters only that they are loaded. With both there, the panel
  // for the end of a level is chosen instead of the one for a pause, and PopUpScene is unloaded.
  for (const char* page : {"CongratulationPage", "PopUpScene"}) {
    WriteFile(std::string("scenes/") + page + ".json", R"({ "objects": [] })");
    engine::Scenes::Add(page);
  }
  Wait(0.5f);
  manager.CallIfGamePaused();
  EXPECT_FALSE(manager.canvasObj->IsActive());
  EXPECT_TRUE(manager.canvasObjCongartulation->IsActive());
  Wait(0.5f);
  EXPECT_FALSE(engine::Scenes::IsLoaded("PopUpScene"));
}

TEST_F(Recommended, GamesComeInTurnAndNeverThisOne) {
  std::string names;
  for (int i = 0; i < 6; ++i) {
    // Without a picture, an owner or a callback nothing moves the turn on, so the next line does
    // what OtherPages does in its callback.
    manager.UpdateDownloadedFullPromotionImage(nullptr, nullptr, nullptr);
    manager.UpdatePromotionGeneral();
    names += UTF::UtilityData::currentGameName + " ";
  }
  // The four types take turns and each keeps its own index, so the fifth name is LatestGame1.
  // Recommended games begin at 1, since index 0 is passed over.
  EXPECT_EQ(names, "LatestGame0 NewReleaseGame0 RecommendedGame1 TrendingGame0 LatestGame1 NewReleaseGame1 ");
  EXPECT_EQ(caption.Shown(), "QM_C_B401");

  // RecommendedGame22 is the last of its list, as the next test shows, so 23 lies one past the
  // end: it wraps to 0, which is passed over, and becomes 1.
  player.gamePromotion = {.currentType = Type::RecommendedGame, .currentIndexRecommendedGame = 23};
  manager.UpdateDownloadedFullPromotionImage(nullptr, nullptr, nullptr);
  EXPECT_EQ(player.gamePromotion.currentIndexRecommendedGame, 1);
}

TEST_F(Recommended, GiftsGoThroughTheListsBackwards) {
  player.gamePromotionWithOutNewReleaseGift.currentIndexRecommendedGame = 1;
  std::string names;
  for (int i = 0; i < 4; ++i) {
    // Read anew in each round, because the update itself moves currentType on.
    const int type = static_cast<int>(player.gamePromotionWithOutNewReleaseGift.currentType);
    manager.UpdateWithOutNewRelease(type);
    names += UTF::UtilityData::CurrentWithoutNewReleaseGameNameGift + " ";
  }
  // From 1 the recommended index steps down to 0, which is passed over, and so to 22 at the end.
  // The latest games wrap to 15 and then go on to 14. New releases are left out of these turns.
  EXPECT_EQ(names, "LatestGame15 RecommendedGame22 TrendingGame27 LatestGame14 ");
  manager.UpdateNewRelease(static_cast<int>(Type::NewReleaseGame));
  EXPECT_EQ(player.currentNewReleaseIndexGift, 4);
  EXPECT_EQ(UTF::UtilityData::CurrentNewReleaseGameName, "NewReleaseGame4");
}

TEST_F(Recommended, NewsCountUpToWhatMakesNoSense) {
  manager.ParseXML(
      "<News><link>https://example.org/a</link><promocode>WELCOME</promocode><promocodecoin>70</promocodecoin>"
      "<fullpromotiongameid>3</fullpromotiongameid><offerId>8</offerId><offerId>9</offerId></News>");
  EXPECT_EQ(player.linkText, "https://example.org/a");
  EXPECT_EQ(player.newPromoCode, "WELCOME");
  EXPECT_EQ(UTF::UtilityData::promocodeCoins, 70);
  EXPECT_EQ(player.currentScenarioGameID, 3);
  EXPECT_EQ(UTF::UtilityData::newDownload, 1);
  // The first offerId stays, and the 9 after it changes nothing.
  EXPECT_EQ(player.offerID, 8);

  // Elements take effect one by one: LATER is stored before "many" turns out to be no number, and
  // the offerId behind it is not reached, so 8 remains.
  manager.ParseXML("<News><promocode>LATER</promocode><promocodecoin>many</promocodecoin><offerId>5</offerId></News>");
  EXPECT_EQ(player.newPromoCode, "LATER");
  EXPECT_EQ(player.offerID, 8);
  // The text ends before the element is closed, so BROKEN is not taken over.
  manager.ParseXML("<News><promocode>BROKEN");
  EXPECT_EQ(player.newPromoCode, "LATER");
}
