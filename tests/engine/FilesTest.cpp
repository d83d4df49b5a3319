/*
 * Runs the file layer against a real folder, and then what builds on it: resources, preferences
 * and encryption, with a digest at the end. The tests work under OwnFolder(), where "data" is the
 * folder Files works in and its neighbours, such as "outside", stand for the rest of the disk.
 * ExpectError names a message ahead of the call that brings it about. Preferences are put to the
 * test by pointing Files at another folder and back, which makes them be read again.
 */
#include "engine/Files.h"

#include <gtest/gtest.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>

#include "engine/Cipher.h"
#include "engine/Preferences.h"
#include "engine/Resources.h"
#include "tests/Errors.h"
#include "tests/FileChanges.h"
#include "tests/NoFreeFile.h"
#include "tests/OwnFolder.h"

namespace fs = std::filesystem;
namespace Files = engine::Files;
using namespace std::string_view_literals;

TEST(Files, StayInTheDataFolder) {
  ExpectError("is no name for a file");
  WriteFile("outside", "untouched");
  // The sv suffix keeps the length of each literal, so "x\0y" arrives as three bytes; as a C
  // string it would end after the x and be a good name.
  for (std::string_view name : {""sv, "/etc/passwd"sv, "../outside"sv, "a/../../outside"sv, ".."sv, "."sv, "x\0y"sv}) {
    EXPECT_FALSE(Files::Write(name, "x")) << name;
    EXPECT_FALSE(Files::Read(name)) << name;
    EXPECT_FALSE(Files::Delete(name)) << name;
    EXPECT_FALSE(Files::Move(name, "inside")) << name;
  }
  // "untouched" has 9 bytes. A Write that had got through would leave 1, and a Delete or Move
  // would leave no file to measure.
  EXPECT_EQ(fs::file_size(OwnFolder() / "outside"), 9);
  // An empty name or "." would mean the data folder itself, and Delete would take all of it away.
  EXPECT_TRUE(fs::is_directory(OwnFolder() / "data"));
}

TEST(Files, HavePlainNamesWhenOthersChooseThem) {
  // Letters beyond ASCII, spaces and two dots inside a name are fine.
  for (std::string_view name : {"qm1level902_scenes_all.bundle"sv, "Déjà vu 2"sv, "a..b"sv, "~"sv})
    EXPECT_TRUE(Files::IsPlainName(name)) << name;
  // Stricter than the check of paths: a plain name has no folder in it, so separators are refused
  // wherever they stand, the backslash too, and so is a dot at the beginning.
  for (std::string_view name : {""sv, "."sv, ".."sv, ".hidden"sv, "a/b"sv, "/a"sv, "a/"sv, "..\\a"sv, "a\0b"sv})
    EXPECT_FALSE(Files::IsPlainName(name)) << name;
}

TEST(Files, AreListedMovedAndDeleted) {
  EXPECT_TRUE(Files::Write("levels/2/b", "second"));
  EXPECT_TRUE(Files::Write("levels/2/a", ""));
  EXPECT_TRUE(Files::Write("levels/2/b", "third"));
  // Sorted by name, since b was written first; writing it twice gives no second entry.
  EXPECT_EQ(Files::List("levels/2"), (std::vector<std::string>{"a", "b"}));
  // Read gives an optional: an empty file is "", a missing one is nothing, as b shows after the
  // move.
  EXPECT_EQ(Files::Read("levels/2/a"), "");
  EXPECT_TRUE(Files::Move("levels/2/b", "c"));
  EXPECT_EQ(Files::Read("c"), "third");
  EXPECT_FALSE(Files::Read("levels/2/b"));
  ExpectError("levels: Is a directory");
  EXPECT_FALSE(Files::Write("levels", "x")) << "a folder";
  // The folder goes together with what it holds; levels/2/a is still in there.
  EXPECT_TRUE(Files::Delete("levels"));
  EXPECT_FALSE(Files::Exists("levels"));
  Files::Write("c.unreadable", "older");
  // The first name for a file set aside is taken, so a number is added and the older one is not
  // lost. The list below shows that c itself has been renamed, not copied.
  EXPECT_EQ(Files::KeepUnreadable("c"), "c.unreadable2");
  EXPECT_EQ(Files::List(""), (std::vector<std::string>{"c.unreadable", "c.unreadable2"}));
}

TEST(Files, AreWrittenWhateverLiesInTheWay) {
  // A file stands where a folder is needed. It is set aside under another name, so its text can
  // still be found.
  Files::Write("levels", "a file");
  EXPECT_TRUE(Files::MakeFolder("levels"));
  EXPECT_EQ(Files::Read("levels.unreadable"), "a file");
  // The folder inside makes save.new a folder that isn't empty, which a plain remove or rename
  // over it would not get rid of. Saving must work all the same.
  Files::MakeFolder("levels/save.new/folder");
  EXPECT_TRUE(Files::Write("levels/save", "x"));
  EXPECT_EQ(Files::Read("levels/save"), "x");
  WriteFile("outside", "untouched");
  // Now a link lies there. Writing through it would change the file outside the data folder, whose
  // 9 bytes are counted below.
  fs::create_symlink(OwnFolder() / "outside", OwnFolder() / "data/levels/save.new");
  EXPECT_TRUE(Files::Write("levels/save", "y"));
  EXPECT_EQ(Files::Read("levels/save"), "y");
  EXPECT_EQ(fs::file_size(OwnFolder() / "outside"), 9);
}

TEST(Files, StayAsTheyAreWhileTheyCannotBeRead) {
  // Load hands the text to the function it is given and returns false, without calling it a
  // success, when there is no file.
  const auto load = [](std::string& text) {
    return Files::Load("save", [&](const std::string& read) { text = read; });
  };
  std::string text;
  EXPECT_FALSE(load(text)) << "there is none yet";
  Files::Write("save", "precious");
  ExpectError("cannot read save: ");
  ExpectError("cannot replace save: it could not be read");
  {
    // Lives only in this block, so files can be opened again right after it and the refusal below
    // comes from what Load remembers.
    const NoFreeFile now;
    EXPECT_THROW(load(text), std::runtime_error);
  }
  // After a failed Load the content is unknown, and replacing it could destroy a good save. The
  // refusal holds for this name alone.
  EXPECT_FALSE(Files::Write("save", "new"));
  EXPECT_TRUE(Files::Write("other", "new"));
  // A Load that succeeds lifts the refusal, so the next Write goes through.
  EXPECT_TRUE(load(text));
  EXPECT_EQ(text, "precious");
  EXPECT_TRUE(Files::Write("save", "new")) << "by somebody who knows what was there";
  // std::bad_alloc is no std::runtime_error, so Load has to turn it into one. It must not take it
  // for a damaged text either: the list below has no save.unreadable.
  EXPECT_THROW(Files::Load("save", [](const std::string&) { throw std::bad_alloc(); }), std::runtime_error);
  EXPECT_EQ(Files::List(""), (std::vector<std::string>{"other", "save"})) << "no memory is no damage";
}

TEST(Files, ThatAreNoneReadAsEmptyOnes) {
  Files::MakeFolder("folder");
  // Opening a pipe for reading normally waits for a writer. There is none here, so a plain open
  // would hang the test.
  mkfifo((OwnFolder() / "data/pipe").c_str(), 0600);
  for (const char* name : {"folder", "pipe"}) {
    EXPECT_EQ(Files::Read(name), "");
    // The function throws to say that it can't use the text. In the end both names are plain
    // files, and the folder and the pipe lie beside them with ".unreadable" added.
    EXPECT_THROW(Files::Load(name, [](const std::string&) { throw std::runtime_error("empty"); }), std::runtime_error);
    EXPECT_TRUE(Files::Write(name, "x"));
  }
  EXPECT_EQ(Files::List(""), (std::vector<std::string>{"folder", "folder.unreadable", "pipe", "pipe.unreadable"}));
}

TEST(Files, AreWholeWhenTheProgramIsKilledWhileSaving) {
  // They differ in length and letter, so a file that is cut short or mixed from both equals
  // neither.
  const std::string texts[] = {std::string(300000, 'a'), std::string(200000, 'b')};
  Files::Write("save", texts[0]);
  // Each round lets the child die at a later change, so that the steps of a save are interrupted
  // one after the other.
  for (int change = 1; change <= 8; ++change) {
    const pid_t child = fork();
    if (child == 0) {
      FileChanges::DieAt(change);
      // The loop has no end: the child leaves it only by dying, and never returns into the test
      // runner. The wait below relies on that.
      for (int k = 0;; ++k) Files::Write("save", texts[k % 2]);
    }
    waitpid(child, nullptr, 0);
    // A missing file becomes "", which is neither text, so a moment without any save fails as
    // well.
    const std::string saved = Files::Read("save").value_or("");
    EXPECT_TRUE(saved == texts[0] || saved == texts[1]) << saved.size();
    EXPECT_EQ(Files::List("").size(), 1) << "what the killed program left is nobody's file";
  }
}

TEST(Resources, AreSearchedInTheNewestFolderFirst) {
  // Names of texts have no ending, so b.json in the old folder and b.bytes in the new one are the
  // same text. It is listed once and read from the folder added last, while a is still found in
  // the old one.
  WriteFile("old/texts/rooms/b.json", "old b");
  WriteFile("old/texts/rooms/a.bytes", "old a");
  WriteFile("new/texts/rooms/b.bytes", "new b");
  WriteFile("new/texts/rooms/b.png", "");
  engine::Resources::AddFolder(OwnFolder() / "old");
  engine::Resources::AddFolder(OwnFolder() / "new");
  EXPECT_EQ(engine::Resources::TextsIn("texts/rooms"), (std::vector<std::string>{"texts/rooms/a", "texts/rooms/b"}));
  EXPECT_EQ(engine::Resources::Text("texts/rooms/a"), "old a");
  EXPECT_EQ(engine::Resources::Text("texts/rooms/b"), "new b");
  // A folder is no text, though its name exists.
  EXPECT_FALSE(engine::Resources::Text("texts/rooms"));
  EXPECT_FALSE(engine::Resources::Read("../data/secret"));
  // Asked for a png, Find gives the webp that lies there; an svg keeps its ending.
  EXPECT_TRUE(engine::Resources::Find("art/ui/coin.png").path.ends_with("/assets/art/ui/coin.webp"));
  EXPECT_TRUE(engine::Resources::Find("art/ui/coin.svg").path.ends_with("/assets/art/ui/coin.svg"));
}

TEST(Preferences, AreRememberedOnThisDevice) {
  using namespace engine;
  Preferences::Set("visits", 3);
  Preferences::Set("volume", 0.25);
  Preferences::Set("name", "Zoë");
  Preferences::Set("tutorial", true);
  Preferences::Set("gone", 1);
  Preferences::Delete("gone");
  // In a folder without preferences nothing may be left over from the last one. Going back then
  // proves that the values came from the file.
  Files::SetFolder(OwnFolder() / "other");
  EXPECT_FALSE(Preferences::Has("visits"));
  Files::SetFolder(OwnFolder() / "data");
  EXPECT_EQ(Preferences::Whole("visits"), 3);
  EXPECT_EQ(Preferences::Number("volume"), 0.25);
  EXPECT_EQ(Preferences::Text("name"), "Zoë");
  EXPECT_TRUE(Preferences::Flag("tutorial"));
  EXPECT_FALSE(Preferences::Has("gone"));
  // The value is a text, so the fallback is returned.
  EXPECT_EQ(Preferences::Whole("name", 7), 7) << "of another kind";

  Files::SetFolder(OwnFolder() / "damaged");
  // JSON that breaks off. Reading gives defaults, and the first Set writes a new file only after
  // the damaged one has been set aside.
  Files::Write("preferences.json", "{\"visits\":");
  ExpectError("no preferences: preferences.json");
  EXPECT_EQ(Preferences::Whole("visits"), 0);
  Preferences::Set("visits", 1);
  EXPECT_EQ(Files::Read("preferences.json.unreadable"), "{\"visits\":");

  Files::SetFolder(OwnFolder() / "data");
  ExpectError("cannot read preferences.json: Too many open files");
  ExpectError("cannot replace preferences.json: it could not be read");
  {
    const NoFreeFile now;
    // The file is intact but can't be opened at this moment, so 0 is only a stopgap. The Set after
    // it must not put 1 in place of the stored 3.
    EXPECT_EQ(Preferences::Whole("visits"), 0);
  }
  Preferences::Set("visits", 1);
  Files::SetFolder(OwnFolder() / "other");
  EXPECT_FALSE(Preferences::Has("visits"));
  Files::SetFolder(OwnFolder() / "data");
  EXPECT_EQ(Preferences::Whole("visits"), 3) << "there again at the next start";
}

TEST(Cipher, AgreesWithOthersAndRefusesWhatIsDamaged) {
  using namespace engine;
  // Key and start have 16 bytes each.
  const std::string key = "0123456789abcdef", start = "fedcba9876543210";
  // 13 bytes are filled up to one block of 16, which makes 24 characters of Base64.
  EXPECT_EQ(ToBase64(Encrypt("a door, a key", key, start)), "gnMSVO8ERXVUTSwcAPH7Ow==");
  // Lengths on both sides of a block, where the filling changes: 16 bytes need a further block, 15
  // don't.
  for (size_t length : {0, 1, 15, 16, 17, 1000}) {
    const std::string text(length, 'x');
    EXPECT_EQ(Decrypt(Encrypt(text, key, start), key, start), text);
    EXPECT_EQ(FromBase64(ToBase64(text)), text);
  }
  const std::string bytes = Encrypt(std::string(100, 'x'), key, start);
  // 50 is no multiple of 16, so the last block is incomplete.
  EXPECT_THROW(Decrypt(bytes.substr(0, 50), key, start), std::runtime_error);
  EXPECT_THROW(Decrypt("", key, start), std::runtime_error);
  // This key has the right length, so the mistake shows only in what comes out; the next one is
  // refused for its length.
  EXPECT_THROW(Decrypt(bytes, "another key 1234", start), std::runtime_error);
  EXPECT_THROW(Decrypt(bytes, "short", start), std::runtime_error);
  // Wrong length, filling in the middle, too much filling, foreign characters. The last has 8
  // characters, a proper length, so only the line break in it can be the reason.
  for (const char* text : {"abc", "ab=c", "a===", "ab!?", "====", "abcd\nabc"})
    EXPECT_THROW(FromBase64(text), std::runtime_error) << text;
}

TEST(Sha256, AgreesWithOthersHoweverTheBytesCome) {
  const char* digits = "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad";
  EXPECT_EQ(engine::Sha256().Add("abc").Digits(), digits);
  // Only the order of the bytes counts, not how they are divided among the calls; an empty part
  // changes nothing.
  EXPECT_EQ(engine::Sha256().Add("a").Add("").Add("bc").Digits(), digits);
}
