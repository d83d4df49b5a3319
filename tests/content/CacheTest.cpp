/*
 * Covers two jobs around downloaded bundles: rewriting an address for the right server and
 * chapter, and remembering which folder holds which level so that it can be deleted later. The
 * address rules are plain functions checked against a table. The cache tests write real files,
 * record folder names with the manager and then look at the disk and at the record together. The
 * two have to agree: an entry goes when its folder goes, and stays when nothing was deleted.
 */
#include "content/AddressableLink.h"
#include "content/LoadingPage.h"
#include "engine/Files.h"
#include "state/UtilityData.h"
#include "tests/state/PlayerState.h"

// From where bundles come, and what is remembered of those that have come.

using ZARN_QOX::DataManager;
namespace Files = engine::Files;
namespace Link = ZARN_QOX::AddressableLink;

namespace {

class Addresses : public PlayerState {};
class Cache : public PlayerState {};

}  // namespace

TEST_F(Addresses, AreThoseOfTheChapter) {
  const std::string level = "local:content2/qm1level905_scenes_all.bundle";
  const std::string common = "local:content2/common_assets_all.bundle";
  using Rule = std::string (*)(const std::string&, bool);
  // The number in the file name picks the chapter's folder: 905 leads to qm46 and 1003 to qm1,
  // whichever level the player is in. A name without a level number, like the common assets,
  // passes unchanged through the rule for levels.
  const struct {
    Rule rule;
    std::string address, becomes;
  } cases[] = {
      {DataManager::UseZARNServerURL, level,
       "local:content2/androidassets/qm46/version41Bundle/qm1level905_scenes_all.bundle"},
      {DataManager::UseAlternateServerURL, level,
       "local:content/androidassets/qm46/version40Bundle/qm1level905_scenes_all.bundle"},
      {DataManager::UseZARNServerURL, "x/qm1level1003_scenes_all.bundle",
       "local:content2/androidassets/qm1/version41Bundle/qm1level1003_scenes_all.bundle"},
      {DataManager::UseZARNServerURL, common, common},
      {DataManager::UseAlternativeServerCommonURL, common, "local:content2/commonassets/common_assets_all.bundle"},
      {DataManager::UseZARNServerCommonURL, level, "local:content/commonassets/qm1level905_scenes_all.bundle"},
      {DataManager::UseZARNServerCommonURL, "Bundles/common_assets_all.bundle", "Bundles/common_assets_all.bundle"},
      {DataManager::UseZARNServerEarnedCoinsURL, "https://example.org/p3.bundle",
       "local:content/androidassets/earncoingames1/p3.bundle"},
  };
  for (const auto& one : cases) {
    EXPECT_EQ(one.rule(one.address, true), one.becomes);
    // With the flag false, every rule has to hand the address back untouched.
    EXPECT_EQ(one.rule(one.address, false), one.address) << "it is no bundle";
  }
}

TEST_F(Addresses, DependOnTheRegionAndAreTold) {
  std::string told;
  manager.UrlShow.Add(&manager, [&told](std::string address) { told = address; });
  EXPECT_EQ(Link::GetQMZARNServer(45), "local:content/androidassets/qm46/version40Bundle/");
  // Listeners hear the same address that the call returned.
  EXPECT_EQ(told, Link::HelperRUZarnServer(45));
  UTF::UtilityData::isInRussia = false;
  EXPECT_EQ(Link::GetQMZARNServer(45), "local:content/androidassets/qm46/version41Bundle/");
  // Either flag is enough: the static one is false here and the player's own still selects this
  // server.
  player.isInRussia = true;
  EXPECT_EQ(Link::GetQMZARNServer(45), Link::HelperRUZarnServer(45));
  UTF::UtilityData::isInRussia = true;
  // Chapters have the indexes 0 to 45, so 45 stands for qm46. Numbers on either side fall back to
  // the first chapter.
  for (int outside : {-1, 46}) EXPECT_EQ(Link::HelperZarnServer(outside), Link::HelperZarnServer(0));
}

TEST_F(Cache, ForgetsALevelOnlyWithItsFolder) {
  Files::Write("Bundles/aaaa/bundle", "905");
  Files::Write("Bundles/bbbb/bundle", "906");
  manager.AddLevelFolderName(905, "aaaa");
  // The first folder recorded for a level is kept, so bbbb is not taken over and its files survive
  // below.
  manager.AddLevelFolderName(905, "bbbb");
  Reload();
  EXPECT_EQ(manager.RetrieveDeleteFolderData(905), "aaaa");
  EXPECT_EQ(manager.RetrieveDeleteFolderData(906), "");
  // 906 has files but no record, and without a record nothing is deleted.
  manager.DeleteFiles(906);
  manager.DeleteFiles(905);
  Reload();
  EXPECT_FALSE(Files::Exists("Bundles/aaaa"));
  EXPECT_TRUE(Files::Exists("Bundles/bbbb"));
  EXPECT_EQ(player.levelAndFolders.Count(), 0);
  // No such folder exists, so there is nothing to delete and the entry stays.
  manager.AddLevelFolderName(905, "gone");
  manager.DeleteFiles(905);
  EXPECT_EQ(player.levelAndFolders.Count(), 1);
}

TEST_F(Cache, DeletesNothingOutsideItself) {
  Files::Write("QM46/record", "precious");
  Files::Write("Bundles/aaaa/bundle", "905");
  Files::Write("Bundles/file", "no folder");
  // These names climb out of the cache, begin with a dot, mean a plain file or are empty. One
  // starts with a folder that does exist and leaves it again. None may lead to a deletion.
  for (const char* folder : {"../QM46", "/", "..", "...", "aaaa/../../QM46", ".aaa", "file", ""}) {
    SCOPED_TRACE(folder);
    // A recorded folder is not replaced by a later one, so the list is emptied for the next name
    // to be taken.
    player.levelAndFolders.Clear();
    manager.AddLevelFolderName(905, folder);
    manager.DeleteFiles(905);
    // The page has a deletion of its own, which must keep to the same limits.
    Object::Make("page").Add<ZARN_QOX::LoadingPage>().DeleteFiles(905);
    EXPECT_EQ(player.levelAndFolders.Count(), 1);
    EXPECT_EQ(Files::Read("QM46/record"), "precious");
    EXPECT_TRUE(Files::Exists("Bundles/aaaa/bundle"));
    EXPECT_TRUE(Files::Exists("Bundles/file"));
  }
}

TEST_F(Cache, ThrowsAwayALevelWhoseVersionHasChanged) {
  auto& page = Object::Make("page").Add<ZARN_QOX::LoadingPage>();
  // Level 2 is described by the second Level element of the list.
  player.CurrentLevel = 2;
  manager.AddLevelFolderName(2, "aaaa");
  Files::Write("Bundles/aaaa/bundle", "2");
  // No second element, a word or 0 in it, or a text that is no list: none of these is a version,
  // so the files stay.
  for (const char* list : {"", "<a/>", "<a><Level>7</Level></a>", "<a><Level>7</Level><Level>new</Level></a>",
                           "<a><Level>7</Level><Level>0</Level></a>"})
    EXPECT_FALSE(page.isDeleted(list)) << list;
  EXPECT_TRUE(Files::Exists("Bundles/aaaa"));
  // 8 is a new version for level 2, and its folder goes. The version is then remembered, so the
  // same list deletes nothing after the reload.
  const std::string later = "<a><Level>7</Level><Level>8</Level></a>";
  EXPECT_TRUE(page.isDeleted(later));
  EXPECT_FALSE(Files::Exists("Bundles/aaaa"));
  Reload();
  EXPECT_FALSE(page.isDeleted(later));
  // The list has no element for this level, which counts as no change.
  player.CurrentLevel = 901;
  EXPECT_FALSE(page.isDeleted(later));
}
