/*
 * Reads labels in a running game whose language is handled by a small component. Choose stores the
 * language in the player's record, loads its texts and only then lets labels and images update;
 * OnFirstFrame loads the texts of a language saved earlier. The tests switch by clicks, and one
 * reopens the game to see that the choice was kept.
 */
#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/TextImageChanger.h"
#include "tests/Player.h"

// What the player reads after choosing a language, now and at the next start.

namespace {

using namespace ZARN_QOX;

class Speech : public engine::Component {
 public:
  // Stands for the game's start.
  void OnCreated() override { DataManager::Instance->LoadGameData(); }
  void OnFirstFrame() override {
    if (DataManager::PlayerRecord().currentLanguage == 0) Choose(1);
    Show();
  }
  void Choose(int language) {
    GameData& player = DataManager::PlayerRecord();
    // Languages count from 1, and 0 means that none is chosen yet. Passing 0 here would read the
    // list at index -1.
    player.currentLanguage = language;
    player.currentLang = LocalizationManager::GetLanguageList()[language - 1];
    DataManager::Instance->SaveGameData();
    Show();
    DataManager::Instance->InvokeUIUpdate();
    engine::Scenes::Find<TextImageChanger>()->SetImageText();
  }
  OPERATIONS(Choose)

 private:
  void Show() {
    const GameData& player = DataManager::PlayerRecord();
    DataManager::Instance->LoadLocalizationFromResources(engine::ToText(player.currentLanguage));
    LocalizationManager::Language(player.currentLang);
  }
};

}  // namespace

COMPONENT(Speech)

TEST(Speech, EveryLabelFollowsTheLanguageAlsoAtTheNextStart) {
  Player game("speech");
  const auto read = [&](const std::string& label) { return game.Read(label + ": Text.text"); };
  const auto all = [&] { return read("title") + ", " + read("hidden") + ", " + read("old"); };
  EXPECT_EQ(all(), "Language, Play, Settings");
  // The label is hidden during the switch and must still have the new text when it is shown.
  game.Click("hide");
  game.Click("french");
  const std::string french = "Langue, Jouer, Réglages";
  EXPECT_EQ(all(), french);
  EXPECT_FALSE(game.IsActive("logo"));
  game.Click("show");
  EXPECT_EQ(all(), french);
  game.Reopen();
  EXPECT_EQ(all(), french);
  EXPECT_TRUE(game.IsActive("words"));
  game.Click("english");
  EXPECT_FALSE(game.IsActive("words"));
}

TEST(Speech, ThaiHasAFontOfItsOwnAndLettersAreStoredAsTheyAreDrawn) {
  Player game("speech");
  const auto seen = [&](const char* language) {
    game.Click(language);
    game.Picture(language);
    return game.Read("title: Text.text") + " " + game.Read("title: Text.font");
  };
  EXPECT_EQ(seen("thai"), "ภาษา Fonts/NotoSans-Regular");
  // The Hebrew word is stored last letter first, the order in which it is drawn from left to
  // right.
  EXPECT_EQ(seen("hebrew"), "הפש Fonts/Merienda-New");
  EXPECT_EQ(seen("arabic"), "ﺔﻐﻠﻟﺍ Fonts/Merienda-New");
}
