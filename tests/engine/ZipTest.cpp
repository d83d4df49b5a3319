/*
 * Packs bundles in memory, writes them to files and opens them with engine::Zip. Some bundles are
 * whole, others have their bytes changed afterwards, which gives archives that the packer would
 * not make. Open must refuse a bundle outright for a bad name, a size over the limit or a broken
 * structure, while damaged content shows only in Read and IsWhole.
 */
#include "engine/Zip.h"

#include <gtest/gtest.h>

#include "engine/Files.h"
#include "tests/Bundle.h"
#include "tests/Errors.h"

using engine::Zip;
namespace Files = engine::Files;

namespace {

// Goes on behind the inserted text, so a replacement that contains the searched text is not
// replaced again. With both of the same length, the sizes and offsets inside an archive still fit.
std::string Replaced(std::string text, const std::string& what, const std::string& with) {
  for (size_t at = 0; (at = text.find(what, at)) != text.npos; at += with.size()) text.replace(at, what.size(), with);
  return text;
}

}  // namespace

TEST(Zip, ReadsItsEntriesAfterTheFileWasDeleted) {
  Files::Write("level",
               Packed({{"texts/en.json", "a door"}, {"art.new/door.png", std::string(50000, 'x')}, {"a", ""}}));
  const std::optional<Zip> zip = Zip::Open("level");
  ASSERT_TRUE(zip);
  // Other bytes first, then no file at all: a Zip that went back to the file would fail either
  // way.
  Files::Write("level", "something else");
  Files::Delete("level");
  // Sorted, not in the order in which they were packed.
  EXPECT_EQ(zip->Names(), (std::vector<std::string>{"a", "art.new/door.png", "texts/en.json"}));
  EXPECT_EQ(zip->Read("texts/en.json"), "a door");
  EXPECT_EQ(zip->Read("texts/en"), "a door") << "without its ending";
  // The dot in the folder's name must not be taken for the start of the ending.
  EXPECT_EQ(zip->Read("art.new/door"), std::string(50000, 'x'));
  EXPECT_EQ(zip->Read("a"), "");
  // Apart from its ending a name must match as a whole, so a folder, a last part or a shortened
  // name finds nothing.
  for (const char* missing : {"", "art", "texts", "en", "texts/e", "texts/en.js"}) EXPECT_FALSE(zip->Read(missing));
}

TEST(Zip, RefusesTheWholeForOneEntryThatItMustNotHold) {
  // One byte more than 16 MB, which is 16777216 bytes.
  const std::string content = "content", huge((16 << 20) + 1, 'x');
  const struct {
    std::string bytes, error;
  } cases[] = {
      {Packed({{"a", content}, {"../x", content}}), "'../x' has no name inside"},
      {Packed({{"a/./x", content}}), "'a/./x' has no name inside"},
      {Packed({{"a//x", content}}), "'a//x' has no name inside"},
      {Packed({{"/x", content}}), "'/x' has no name inside"},
      {Replaced(Packed({{"door1", content}, {"door2", content}}), "door2", "door1"), "'door1' stands twice"},
      {Packed({{"x", huge}}), "'x' is larger than 16 MB"},
  };
  for (const auto& refused : cases) {
    ExpectError("bundles/level is refused: its entry " + refused.error);
    Files::Write("bundles/level", refused.bytes);
    EXPECT_FALSE(Zip::Open("bundles/level")) << refused.error;
  }
}

// However small the file is: reading it whole would stop the game.
TEST(Zip, RefusesWhatUnpacksToTooMuch) {
  std::vector<std::pair<std::string, std::string>> entries;
  // Four times 16 MB is exactly the 64 MB that are allowed, so the single byte of the fifth entry
  // is already too much.
  for (const char* name : {"1", "2", "3", "4"}) entries.emplace_back(name, std::string(16 << 20, 'x'));
  Files::Write("level", Packed(entries));
  EXPECT_TRUE(Zip::Open("level"));
  entries.emplace_back("5", "x");
  Files::Write("level", Packed(entries));
  ExpectError("level is refused: it unpacks to more than 64 MB");
  EXPECT_FALSE(Zip::IsWhole("level"));
}
TEST(Zip, RefusesEntriesThatShareTheirBytes) {
  // Both names of the list at the end lead to the first entry.
  std::string noise;
  for (unsigned i = 0; i < 2000; ++i) noise += static_cast<char>(i * i >> 3);
  std::string bytes = Packed({{"door1", noise}, {"door2", noise}});
  // The search starts at 1 to pass the header of the first entry at 0. The other signature begins
  // the list of entries at the end.
  const size_t second = bytes.find("PK\x03\x04", 1), list = bytes.find("PK\x01\x02");
  // Cuts out the whole second entry, so the list now begins at second.
  bytes.erase(second, list - second);
  // The first record of the list stands at second itself; one byte further on, the search finds
  // the record of door2.
  const size_t entry = bytes.find("PK\x01\x02", second + 1), end = bytes.find("PK\x05\x06");
  // Bytes 42 to 45 of a record hold the offset of its entry; zero leads to the first one.
  bytes.replace(entry + 42, 4, 4, '\0');
  const auto offset = static_cast<char>(second & 0xff), high = static_cast<char>(second >> 8);
  // The end record holds the start of the list at byte 16, low byte first, and must follow the
  // cut. An offset of 2035, or 0x07F3, is written as F3 07 00 00.
  bytes.replace(end + 16, 4, {offset, high, 0, 0});
  Files::Write("level", bytes);
  ExpectError("level is refused: its entries share their bytes");
  EXPECT_FALSE(Zip::Open("level"));
}

TEST(Zip, NoticesWhatIsDamaged) {
  const std::string whole = Packed({{"door", "a plain door"}, {"key", "a plain key"}});
  ExpectError("level: its entry 'door' is damaged");
  // The length stays the same, so the archive still opens and only the checksum of this entry no
  // longer fits.
  Files::Write("level", Replaced(whole, "plain door", "plane door"));
  const std::optional<Zip> zip = Zip::Open("level");
  ASSERT_TRUE(zip);
  EXPECT_FALSE(zip->Read("door"));
  EXPECT_EQ(zip->Read("key"), "a plain key");
  EXPECT_FALSE(Zip::IsWhole("level"));
  Files::Write("level", whole);
  EXPECT_TRUE(Zip::IsWhole("level"));

  ExpectError("level is no bundle");
  // Without its last 9 bytes the archive has no complete end record, from which the list is found.
  for (const std::string& bytes : {whole.substr(0, whole.size() - 9), std::string(), std::string("<html></html>")}) {
    Files::Write("level", bytes);
    EXPECT_FALSE(Zip::Open("level")) << bytes.size();
  }
  EXPECT_FALSE(Zip::Open("missing"));
}
