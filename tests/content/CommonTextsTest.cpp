/*
 * Checks where texts come from: the game's own resources, a bundle on disk or one from a server.
 * The fixture serves a bundle that the test can swap between two loads and counts the requests,
 * which shows whether a load used the disk or the network. A text that is not found comes back as
 * its key, so a failed load shows in what Localize returns. Expected errors are announced before
 * the step that raises them.
 */
#include <gtest/gtest.h>

#include "engine/Record.h"
#include "engine/Text.h"
#include "engine/Web.h"
#include "state/LocalizationManager.h"
#include "tests/Bundle.h"
#include "tests/Errors.h"
#include "tests/Player.h"
#include "tests/state/PlayerState.h"

using ZARN_QOX::DataManager;
using ZARN_QOX::LocalizationScriptableObject;
using ZARN_QOX::LocalizationManager::Localize;

namespace {

class CommonTexts : public PlayerState {
 protected:
  int requests = 0;
  std::string bundle;
  engine::Component& page = Object::Make("page").Add<engine::Text>();

  CommonTexts() {
    // The handler reads the bundle at the time of the request, so a test may change it after the
    // fixture was built.
    engine::Web::Serve("local:texts", [this](const std::string&, const engine::Web::Form&) {
      ++requests;
      return engine::WebAnswer{engine::WebResult::Success, 200, bundle, ""};
    });
    engine::Loop::Frame(0.1);
  }

  void Load(int language, const char* file = "texts") {
    page.Start(manager.LoadDictionaryContainerClearAndLoad("local:texts", file, language));
    Wait(0.5f);
  }
};

}  // namespace

TEST(Level, HasItsTextsAndItsNumberWhoeverLoadsIt) {
  for (const auto& [scene, number] : {std::pair("QM_901", "1"), {"QM_902", "2"}}) {
    Player game(scene);
    // One level may open with a dialogue and another with a page of text; both name the speaker.
    game.WaitUntil([&] { return game.IsActive("dialogue/strip") || game.IsActive("textPanel/page"); });
    const bool isDialogue = game.IsActive("dialogue/strip");
    EXPECT_EQ(game.Read(isDialogue ? "dialogue/strip/speaker: Text.text" : "textPanel/page/speaker: Text.text"),
              "Mara");
    // The line break belongs to the search, or "level : 1" would also be found in "level : 10".
    EXPECT_NE(game.Log().find(std::string("level : ") + number + "\n"), std::string::npos);
    game.Quit();
  }
}

TEST_F(CommonTexts, AreThoseOfOneLanguage) {
  manager.LoadLocalizationFromResources("1");
  EXPECT_EQ(Localize("QM_Common_Play"), "Play");
  manager.LoadLocalizationFromResources("3");
  EXPECT_EQ(Localize("QM_Common_Play"), "Jouer");
  ExpectError("No data found for language code: 27");
  // The texts of the language before must be gone too: the key comes back and not "Jouer".
  manager.LoadLocalizationFromResources("27");
  EXPECT_EQ(Localize("QM_Common_Play"), "QM_Common_Play");
}

TEST_F(CommonTexts, AreFetchedOnceWhenTheirBundleIsWhole) {
  LocalizationScriptableObject sheet;
  sheet.languages.Add({"3", {}}).keyValues.Add({"greeting", "Salut"});
  const std::string whole = Packed({{"QM_Common", engine::ToText(sheet)}});
  // Half of the bytes arrive with a success code, so the damage shows only when the bundle is
  // read.
  bundle = whole.substr(0, whole.size() / 2);
  ExpectError("is no bundle");
  ExpectError("Failed to download AssetBundle: it is damaged");
  Load(3);
  EXPECT_EQ(Localize("greeting"), "greeting");
  bundle = whole;
  Load(3);
  EXPECT_EQ(Localize("greeting"), "Salut");
  // Already on disk, so the count stays at 2: the damaged one and the whole one.
  Load(3);
  EXPECT_EQ(requests, 2);
}

TEST_F(CommonTexts, AreFetchedAnewWhenTheirBundleIsDamaged) {
  LocalizationScriptableObject sheet;
  sheet.languages.Add({"3", {}}).keyValues.Add({"greeting", "Salut"});
  bundle = Packed({{"QM_Common", engine::ToText(sheet)}});
  engine::Files::Write("texts", "damaged");
  ExpectError("texts is no bundle");
  ExpectError("Failed to load AssetBundle.");
  // The damaged file is met first and ends this load without a request; the next load fetches the
  // bundle.
  Load(3);
  EXPECT_EQ(requests, 0);
  Load(3);
  EXPECT_EQ(Localize("greeting"), "Salut");
}

TEST_F(CommonTexts, TouchNoFileInOtherFolders) {
  engine::Files::Write("QM46/record", "precious");
  ExpectError("is no name for an AssetBundle");
  // A name that contains a folder is refused before the disk or the server is touched.
  Load(3, "QM46/record");
  EXPECT_EQ(engine::Files::Read("QM46/record"), "precious");
  EXPECT_EQ(requests, 0);
}
