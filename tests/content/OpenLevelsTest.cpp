/*
 * Follows levels and mini-games from the content servers through the loading overlay onto the disk
 * and into play. Each fixture test starts a game on the overlay page with servers of its own,
 * whose answers can be made slow, cut, altered or missing for chosen files. Republishing is done
 * by writing sources and packing them again. The results are read from outside: the texts on the
 * screen, the log, the stored files and the saved game data.
 */
#include <fstream>

#include "content/AddressableBundleName.h"
#include "engine/Cipher.h"
#include "engine/Numbers.h"
#include "engine/Resources.h"
#include "state/GameData.h"
#include "tests/Bundle.h"
#include "tests/ContentServers.h"
#include "tests/Errors.h"
#include "tests/OwnFolder.h"
#include "tests/Player.h"
#include "tests/state/Saved.h"

// Levels and mini-games on their way from the content servers to the player.

namespace {

namespace fs = std::filesystem;

// The player must be declared before the servers, which are made from it. The helpers name the two
// things a level needs on disk, its bundle folder and its texts, which are fetched, stored and
// lost separately.
class OpenLevels : public testing::Test {
 protected:
  Player game{"overlay"};
  ContentServers servers{game};

  fs::path FolderOf(int level) {
    return game.DataFolder() / "Bundles" / ZARN_QOX::AddressableBundleName::BundleName(level);
  }
  fs::path TextsOf(int level) {
    return game.DataFolder() / "Localization" / ("localization_assetbundle_level_" + engine::ToText(level));
  }
  // Level bundles and texts are looked for on both servers, so trouble at one of them alone would
  // let the other help out.
  void TroubleEverywhere(const std::string& file, const std::string& what) {
    for (const char* server : {"content", "content2"}) servers.Trouble(server, file, what);
  }
  // The leading 0 keeps stoi from throwing while the label is still empty. Reading stops at the
  // first character that is no digit, so "42.5 %" gives 42.
  int Percent() { return std::stoi("0" + game.Read("loading/percent: Text.text")); }
  void WaitForLevel(int level) {
    const std::string title = "Level " + engine::ToText(level);
    // Presence is asked first and the title second, because another level's page has the same
    // object names.
    game.WaitUntil([&] { return game.IsActive("page/number") && game.Read("page/number: Text.text") == title; });
    game.Wait(0.1f);
  }
  // Level 902 is stored then, and not open.
  void Visit902() {
    game.Wait(0.2f);
    game.Click("page/level902");
    WaitForLevel(902);
    game.Reopen();
    game.Wait(0.2f);
  }
  bool IsListedAsFetching(int level) {
    // Reads what was saved to disk and not what the running game holds in memory, so it tells what
    // the next start would find.
    return Saved<ZARN_QOX::GameData>(game, "GameData.json").DownloadingQMLevels.Has(level);
  }
};

// The search goes on one character after each hit, so overlapping hits count as well: "aa" is
// found twice in "aaa".
int Count(const std::string& text, const std::string& part) {
  int count = 0;
  for (size_t at = text.find(part); at != text.npos; at = text.find(part, at + 1)) ++count;
  return count;
}

}  // namespace

TEST_F(OpenLevels, ALevelLeadsToTheNextAlsoWithoutNetwork) {
  ExpectError("Failed to download Localization AssetBundle");  // of the level after that
  servers.Trouble("content2", "qm1level902", "slow");
  game.Click("page/level902");
  game.WaitUntil([&] { return Percent() > 20; });
  EXPECT_LT(Percent(), 80);
  game.Picture("bar");
  WaitForLevel(902);
  EXPECT_EQ(game.Read("greeting: Text.text"), "Hello");
  // While 902 is being played, the next level and its texts are fetched ahead. Both must be on
  // disk before the network goes, since 903 is opened without it below.
  game.WaitUntil([&] { return exists(FolderOf(903)) && exists(TextsOf(903)); });
  game.Wait(0.5f);
  game.SetOnline(false);
  EXPECT_TRUE(exists(FolderOf(902)));
  game.Click("end");
  game.WaitFor("page/level903");
  EXPECT_FALSE(exists(FolderOf(902)));
  EXPECT_FALSE(exists(TextsOf(902)));
  game.Click("page/level903");
  WaitForLevel(903);
}

TEST_F(OpenLevels, TheOtherServerIsAskedWhenOneSendsNothingGood) {
  // Slow, so that the bar can still be read shortly after the change to this server.
  servers.Trouble("content", "qm1level902", "slow");
  for (const char* what : {"404", "altered"}) {
    servers.Trouble("content2", "qm1level902", what);
    game.Wait(0.2f);
    // Throws away what was logged so far. Each call hands over just the lines since the last one,
    // which is why the pieces are joined in the wait below.
    game.Log();
    game.Click("page/level902");
    std::string log;
    const std::string first = "local:content2/androidassets/qm46/version41Bundle/qm1level902_scenes_all.bundle",
                      second = "local:content/androidassets/qm46/version40Bundle/qm1level902_scenes_all.bundle";
    game.WaitUntil([&] { return (log += game.Log()).find(second) != log.npos; });
    EXPECT_LT(log.find(first), log.find(second));
    game.Wait(0.1f);
    // The bar must neither fall back to the start nor run ahead when the second server takes over:
    // from 30 up to 49 is accepted.
    EXPECT_GE(Percent(), 30);
    EXPECT_LT(Percent(), 50);
    WaitForLevel(902);
    EXPECT_FALSE(IsListedAsFetching(902));
    game.Wait(1);
    // Otherwise the second round would find the level stored and ask no server at all.
    fs::remove_all(FolderOf(902));
    game.Reopen();
  }
}

TEST_F(OpenLevels, WhenBothServersFailThereAreTwoWaysOn) {
  TroubleEverywhere("qm1level902", "cut");
  game.Wait(0.2f);
  game.Click("page/level902");
  game.WaitFor("loading/retry");
  EXPECT_EQ(game.Read("loading/offline/label: Text.text"), "Can't be loaded right now");
  // Holds when the folder was never made as well as when it is empty; a cut file must not be left
  // in it.
  EXPECT_FALSE(exists(game.DataFolder() / "Bundles") && !fs::is_empty(game.DataFolder() / "Bundles"));
  game.Wait(0.1f);
  game.Picture("failed");
  game.Click("loading/home");
  game.WaitFor("Home/play");
  game.Reopen();
  game.Wait(0.2f);
  EXPECT_FALSE(IsListedAsFetching(902));
  // The first way on was home. The second is to try again, which must work as soon as the servers
  // send the whole file.
  game.Click("page/level902");
  game.WaitFor("loading/retry");
  TroubleEverywhere("qm1level902", "");
  game.Click("loading/retry");
  WaitForLevel(902);
}

TEST_F(OpenLevels, OneThatIsNotPublishedIsAskedForByNobodyButThePlayer) {
  // Both the scene and its texts are taken away before packing, so that what is published knows
  // nothing of 903.
  for (const char* file : {"scenes/QM_903.json", "Localization_Level_903.json"})
    fs::remove(OwnFolder() / "sources" / file);
  ContentServers::Pack();
  game.Wait(0.2f);
  game.Click("page/level902");
  WaitForLevel(902);
  game.Wait(0.5f);
  game.Click("end");
  game.WaitFor("page/level903");
  // The part sought occurs in the name of the texts, localization_assetbundle_level_903. The
  // bundle is called qm1level903 and would not match.
  EXPECT_EQ(Count(game.Log(), "level_903"), 0);
  ExpectError("HTTP/1.1 404");
  ExpectError("Failed to load AssetBundle.");
  // A click of the player does lead to a request, whose 404 ends in the retry overlay.
  game.Click("page/level903");
  game.WaitFor("loading/retry");
  game.Click("loading/home");
  game.WaitFor("Home/play");
}

TEST_F(OpenLevels, ALostConnectionCostsOnlyTime) {
  TroubleEverywhere("qm1level902", "slow");
  game.Wait(0.2f);
  game.Click("page/level902");
  game.WaitUntil([&] { return Percent() >= 40; });
  game.SetOnline(false);
  game.WaitFor("loading/retry");
  // A lost connection is worded differently from two failing servers, which give "Can't be loaded
  // right now".
  EXPECT_EQ(game.Read("loading/offline/label: Text.text"), "No internet connection");
  game.Click("loading/retry");
  // A retry while still offline must bring the button back and not leave the overlay waiting.
  game.Wait(1);
  EXPECT_TRUE(game.IsActive("loading/retry"));
  game.SetOnline(true);
  game.Click("loading/retry");
  WaitForLevel(902);
}

TEST_F(OpenLevels, HomeEndsADownload) {
  servers.Trouble("content2", "qm1level902", "slow");
  game.Wait(0.2f);
  game.Click("page/level902");
  game.WaitUntil([&] { return Percent() > 20; });
  game.Click("loading/home");
  // Time enough for a download that was not really stopped to go on and pull the player out of the
  // menu.
  game.Wait(3);
  EXPECT_TRUE(game.IsActive("Home/play"));
  // The game is ended before the disk is looked at, so nothing can be written or tidied up between
  // the checks.
  game.Quit();
  EXPECT_FALSE(exists(FolderOf(902)));
  EXPECT_FALSE(IsListedAsFetching(902));
}

TEST_F(OpenLevels, EveryWayLeadsIntoTheLevel) {
  ContentServers::Write("texts/NewsPageNewRelease.xml", "<news><Level>1</Level></news>");
  ContentServers::Pack();
  // What all levels share has to come from the other server, then.
  servers.Trouble("content2", "common_assets", "404");
  for (const char* way : {"shared902", "changed902", "old902"}) {
    SCOPED_TRACE(way);
    game.Wait(0.2f);
    game.Click(std::string("page/") + way);
    WaitForLevel(902);
    // Ending the level deletes its files, so the next way starts without them too.
    game.Click("end");
    game.WaitFor("page/level902");
  }
}

TEST(OutOfTheBox, ALevelIsThereWithinASecond) {
  // No content servers are set up here and the wait is limited to 1, so the level must come from
  // what the game already has.
  Player game("overlay");
  game.Wait(0.2f);
  game.Click("page/level902");
  game.WaitUntil([&] { return game.IsActive("rooms/room0"); }, 1);
}

TEST_F(OpenLevels, ALevelBringsAllThatItShowsAndSounds) {
  for (const auto& [source, own] :
       {std::pair("art/ui/bag.png", "art/902/cat.webp"), {"sounds/click.wav", "sounds/902-cat.ogg"}}) {
    // The empty file makes sure that the folder exists, which copy_file would not create. That is
    // also why the copy must be allowed to overwrite.
    WriteFile(std::string("sources/") + own, "");
    fs::copy_file(engine::Resources::Find(source).path, OwnFolder() / "sources" / own,
                  fs::copy_options::overwrite_existing);
  }
  // The scene asks for cat.png and 902-cat.wav while the sources hold cat.webp and 902-cat.ogg, so
  // both must be found in spite of their different endings.
  ContentServers::Write("scenes/QM_902.json", R"json({ "objects": [
    { "name": "camera", "camera": true },
    { "name": "page", "canvas": true, "components": { "LevelPages": {} }, "children": [
      { "name": "cat", "picture": "art/902/cat.png", "button": { "click": "cat: SoundSource.Play()" },
        "soundSource": { "clip": "sounds/902-cat.wav" } },
      { "name": "end", "at": [0, -250], "picture": "art/902/cat.png", "button": { "click": "LevelPages.Finish()" } } ] } ] })json");
  ContentServers::Pack();
  game.Wait(0.2f);
  game.Click("page/level902");
  game.WaitFor("cat");
  game.Click("cat");
  game.Wait(0.1f);
  game.Picture("cat");
  game.Click("end");
  game.WaitFor("page/level902");
}

TEST_F(OpenLevels, ALevelThatHasToBeFetchedBringsItsNewTexts) {
  Visit902();
  // The bundle is gone but the old texts stay. If they were kept because they exist, the greeting
  // would still be "Hello".
  fs::remove_all(FolderOf(902));
  ContentServers::Write("Localization_Level_902.json", R"({"languages":[{"languageCode":"1","keyValues":[
    {"key":"QM_L902_Start","value":"Good day"}]}]})");
  ContentServers::Pack();
  game.Wait(0.2f);
  game.Click("page/level902");
  WaitForLevel(902);
  EXPECT_EQ(game.Read("greeting: Text.text"), "Good day");
}

// With the old ones it would be stored, and speak in keys for ever.
TEST_F(OpenLevels, ALevelThatCameAheadWaitsForItsNewTexts) {
  ExpectError("Failed to download Localization AssetBundle");
  game.Wait(0.2f);
  game.Click("page/level902");
  game.WaitUntil([&] { return exists(TextsOf(903)); });
  game.Reopen();
  // Now the old texts of 903 are there without their level, and no server has new ones.
  fs::remove_all(FolderOf(903));
  TroubleEverywhere("localization_assetbundle_level_903", "404");
  game.Wait(0.2f);
  game.Click("page/level902");
  WaitForLevel(902);
  // The level is fetched ahead again, and the old texts have to go although nothing can replace
  // them yet.
  game.WaitUntil([&] { return exists(FolderOf(903)) && !exists(TextsOf(903)); });
  game.Wait(0.5f);
  game.SetOnline(false);
  game.Click("end");
  game.WaitFor("page/level903");
  game.Click("page/level903");
  // The bundle alone is not enough to open 903 offline; the overlay has to wait until its texts
  // can be fetched.
  game.WaitFor("loading/retry");
  game.SetOnline(true);
  TroubleEverywhere("localization_assetbundle_level_903", "");
  game.Click("loading/retry");
  WaitForLevel(903);
}

TEST_F(OpenLevels, TextsThatHaveJustComeStayWhenTheirLevelIsTriedAgain) {
  // The first try for the level fails, so there is a second one, while the texts come at once. The
  // network delay leaves time to act in between.
  servers.Trouble("content2", "qm1level903", "404");
  game.Set("delay of the network", 1);
  game.Wait(0.2f);
  game.Click("page/level902");
  game.WaitUntil([&] { return exists(TextsOf(903)); });
  // From here on the texts could not be fetched again. If the second try deleted them, they would
  // be missing at the end.
  TroubleEverywhere("localization_assetbundle_level_903", "404");
  game.WaitUntil([&] { return Saved<ZARN_QOX::GameData>(game, "GameData.json").DownloadedQMLevels.Has(903); });
  EXPECT_TRUE(exists(TextsOf(903)));
}

TEST_F(OpenLevels, TextsThatAreDamagedAreFetchedAnew) {
  ExpectError("localization_assetbundle_level_902 is no bundle");
  ExpectError("Failed to load AssetBundle.");
  Visit902();
  std::ofstream(TextsOf(902)) << "damaged";
  game.Click("page/level902");
  // The first click merely finds out that the texts are unusable; the retry is what fetches good
  // ones.
  game.WaitFor("loading/retry");
  game.Click("loading/retry");
  WaitForLevel(902);
  EXPECT_EQ(game.Read("greeting: Text.text"), "Hello");
}

TEST_F(OpenLevels, TextsWithoutThePlayersLanguageAreFetchedAnew) {
  ExpectError("Failed to load LocalizationScriptableObject from AssetBundle.");
  ExpectError("No data found for language code: 1");
  ExpectError("Failed to load AssetBundle.");
  const std::string foreign = R"({"languages":[{"languageCode":"99","keyValues":[{"key":"a","value":"b"}]}]})";
  // Two ways to lack the language. The first file holds the sheet of 903, so none is found for
  // 902. The second holds the right sheet, but with language 99 and not 1.
  for (const char* sheet : {"Localization_Level_903.json", "Localization_Level_902.json"}) {
    SCOPED_TRACE(sheet);
    Visit902();
    std::ofstream(TextsOf(902), std::ios::binary) << Packed({{sheet, foreign}});
    game.Click("page/level902");
    game.WaitFor("loading/retry");
    game.Click("loading/retry");
    WaitForLevel(902);
    EXPECT_EQ(game.Read("greeting: Text.text"), "Hello");
    game.Reopen();
  }
}

TEST_F(OpenLevels, TextsComeFromAnyServerThatHasThem) {
  ExpectError("Failed to download AssetBundle from primary URL: HTTP/1.1 404");
  ExpectError("Failed to download AssetBundle from fallback URL as well: it is damaged");
  ExpectError("Failed to load AssetBundle.");
  // Texts are asked for in the opposite order to level bundles: content is the primary server here
  // and content2 the fallback, as the expected errors tell.
  servers.Trouble("content", "localization", "404");
  servers.Trouble("content2", "localization", "cut");
  ExpectError("is no bundle");
  game.Wait(0.2f);
  game.Click("page/level902");
  game.WaitFor("loading/retry");
  // The cut answer of the fallback must not be stored as if it were the texts.
  EXPECT_FALSE(exists(TextsOf(902)));
  servers.Trouble("content2", "localization", "");
  game.Click("loading/retry");
  WaitForLevel(902);
}

TEST_F(OpenLevels, ADamagedLevelIsThrownAwayAndComesFresh) {
  game.Wait(0.2f);
  game.Click("page/level902");
  WaitForLevel(902);
  const fs::path bundle = fs::directory_iterator(FolderOf(902))->path();
  fs::resize_file(bundle, fs::file_size(bundle) / 2);
  game.Click("repair");
  // The level's page is still open at this point, so waiting for the level at once would succeed
  // before anything was repaired. The file has to vanish first.
  game.WaitUntil([&] { return !exists(bundle); });
  WaitForLevel(902);
  std::ifstream file(bundle, std::ios::binary);
  const std::string bytes{std::istreambuf_iterator<char>(file), {}};
  // A bundle is named after the SHA-256 digest of its bytes, so the name alone tells whether the
  // content is whole.
  EXPECT_EQ(engine::Sha256().Add(bytes).Digits(), bundle.filename());

  game.Reopen();  // without a look at its settings it is found out, too
  game.Wait(0.2f);
  ExpectError("is no bundle");
  fs::resize_file(bundle, fs::file_size(bundle) / 2);
  // Unlike damaged texts, a damaged bundle is replaced within the same opening, without a press on
  // retry.
  game.Click("page/level902");
  WaitForLevel(902);
  EXPECT_EQ(fs::file_size(bundle), bytes.size());
}

TEST_F(OpenLevels, AMiniGameOpensOverThePageAndGoesAgain) {
  ContentServers::Write("scenes/QM_EarnedCoins_P3.json", R"json({ "covers": true, "objects": [
    { "name": "gameCamera", "camera": true }, { "name": "pairs", "canvas": true, "components": { "LevelPages": {} },
      "children": [ { "name": "home", "picture": "art/ui/button-home.png",
                      "button": { "click": "LevelPages.LeaveMiniGame()" } } ] } ] })json");
  ContentServers::Pack();
  game.Wait(0.2f);
  // The second round shows that leaving the mini-game cleared enough away for it to be opened
  // again.
  for (int i = 0; i < 2; ++i) {
    game.Click("page/miniGame");
    game.WaitFor("pairs/home");
    game.Wait(0.1f);
    EXPECT_FALSE(game.IsActive("loading"));
    game.Click("pairs/home");
    game.WaitUntil([&] { return !game.IsActive("pairs"); });
    game.Wait(0.1f);
  }
  servers.Trouble("content2", "qm1level902", "slow");
  game.Click("page/level902");
  game.WaitUntil([&] { return Percent() > 20; });
  game.Click("loading/home");  // which was dead after a mini-game
  game.WaitFor("Home/play");
}

TEST_F(OpenLevels, EachComesFromItsOwnPlaceWhateverCameBefore) {
  ContentServers::Write("scenes/QM_EarnedCoins_P3.json", R"json({ "objects": [ { "name": "pairs" } ] })json");
  ContentServers::Pack();
  game.Wait(0.2f);
  game.Click("page/miniGame");
  game.WaitUntil([&] { return game.IsActive("pairs"); });
  game.Wait(0.1f);
  game.Log();
  game.Click("page/old902");
  WaitForLevel(902);
  // The level must come from the folder of the levels even though a mini-game was opened just
  // before, and be asked for once.
  EXPECT_EQ(Count(game.Log(), "local:content2/androidassets/qm46/version41Bundle/qm1level902_scenes_all.bundle"), 1);
  game.Wait(1);
  game.Click("end");
  game.WaitFor("page/updateMiniGame");
  // With nothing stored, the mini-game has to be fetched again, this time from the folder of the
  // mini-games after a level came before it.
  fs::remove_all(game.DataFolder() / "Bundles");
  game.Click("page/updateMiniGame");
  game.WaitUntil([&] { return game.IsActive("pairs"); });
  EXPECT_EQ(Count(game.Log(), "local:content2/androidassets/earncoingames1/qmearnedcoinsp3_scenes_all.bundle"), 1);
}

TEST_F(OpenLevels, AMiniGameIsAskedForAgainAndAgainButNotWithoutPause) {
  ContentServers::Write("scenes/QM_EarnedCoins_P3.json", R"({ "objects": [ { "name": "pairs" } ] })");
  ContentServers::Pack();
  TroubleEverywhere("qmearnedcoinsp3", "404");
  game.Wait(0.2f);
  game.Log();
  game.Click("page/miniGame");
  game.Wait(10);
  // The pauses double, 1, 2 and 4 s. If that goes on, the fifth request comes at 15 s, well after
  // the count at 10.
  EXPECT_EQ(Count(game.Log(), "qmearnedcoinsp3_scenes_all.bundle: HTTP/1.1 404"), 4) << "after 0, 1, 3 and 7 s";
  TroubleEverywhere("qmearnedcoinsp3", "");
  game.WaitUntil([&] { return game.IsActive("pairs"); });
}

TEST_F(OpenLevels, ANewerCatalogueIsTakenFirst) {
  ContentServers::Write("scenes/QM_1.json", R"json({ "objects": [ { "name": "oldest" } ] })json");
  ContentServers::Write("scenes/QM_EarnedCoins_P3.json", R"json({ "objects": [ { "name": "oldPairs" } ] })json");
  ContentServers::Pack();
  game.Wait(0.2f);
  game.Click("page/update");
  game.WaitUntil([&] { return game.IsActive("oldest"); });
  EXPECT_NE(game.Log().find("direct load"), std::string::npos);
  game.Reopen();
  game.Wait(0.2f);
  game.Click("page/miniGame");
  game.WaitUntil([&] { return game.IsActive("oldPairs"); });
  game.Wait(0.1f);

  // The game is not reopened after this, so the new publication must be noticed by a running game
  // that has already shown the old scene.
  ContentServers::Write("settings.json", R"json({ "publication": 2 })json");
  ContentServers::Write("scenes/QM_EarnedCoins_P3.json", R"json({ "objects": [ { "name": "newPairs" } ] })json");
  ContentServers::Pack();
  game.Click("page/updateMiniGame");
  game.WaitUntil([&] { return game.IsActive("newPairs"); });
  // page/miniGame left the page in place, or the last click would have been impossible. This way
  // replaces it.
  EXPECT_FALSE(game.IsActive("page"));
}

TEST(LevelAlone, ComesFromTheContentServersWhenItsPageNamesOne) {
  Player game("custom");
  const ContentServers servers(game);
  game.Wait(0.2f);
  game.Click("menu/play");
  game.WaitUntil([&] { return game.IsActive("page/number"); });
  // The click names no level, so 905 has to come from the page itself.
  EXPECT_EQ(game.Read("page/number: Text.text"), "Level 905");
}
