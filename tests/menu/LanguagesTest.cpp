/*
 * Walks through the pages in several languages and takes a picture of each; only a few texts are
 * compared by code. Begin stores a player who speaks the language of the test, then Look follows a
 * list of pages, pressing its way into each and closing what the list says. One fixture starts at
 * home, the one derived from it on the last page. Road stores nothing and goes from the first
 * start into a level and back.
 */
#include "engine/Numbers.h"
#include "state/LevelData.h"
#include "tests/levels/Save901.h"
#include "tests/state/Saved.h"

// The way into a level and back, and the pages around it, as players of other languages see them.

namespace {

struct Language {
  int number;
  const char* name;
};
// GoogleTest finds this through the namespace of Language and prints the name for a failed case
// instead of its bytes.
void PrintTo(const Language& language, std::ostream* out) { *out << language.name; }
constexpr Language looked[] = {{1, "ENGLISH"}, {4, "GERMAN"}, {24, "THAI"}, {2, "ARABIC"}};

// A page, the presses that lead to it from the page before, and how often Escape closes something after it.
struct Page {
  const char* name;
  std::vector<std::string> way;
  int closes;
};

class OtherLanguages : public testing::TestWithParam<Language> {
 protected:
  void Begin() {
    game.options["account"] = GetParam().name;
    ChangePlayer(game, [](ZARN_QOX::GameData& player) {
      AnswerHome(player);
      player.currentLanguage = GetParam().number;
      player.currentLang = GetParam().name;
      // Twelve of each, so that the purse shows its counters; silver keys, for one, are hidden
      // below 10.
      player.KeyCount = player.SilverCoinCount = player.SilverKeyCount = player.SkipCount = 12;
    });
  }
  // Each way begins where the page before it ended. With closes at 0 a page stays open for the
  // next one, and a wrong number would leave the following button out of reach.
  void Look(const std::vector<Page>& pages) {
    for (const Page& page : pages) {
      for (const std::string& button : page.way) {
        game.WaitFor(button);
        game.Click(button);
        game.Wait(1.2f);  // it drops in from above
      }
      game.Picture(page.name);
      for (int i = 0; i < page.closes; ++i) {
        game.PressBack();
        game.Wait(0.2f);
      }
    }
  }
  Player game;

  explicit OtherLanguages(const std::string& scene = "NewMainMenu") : game(scene) {}
};

INSTANTIATE_TEST_SUITE_P(Menu, OtherLanguages, testing::ValuesIn(looked),
                         [](const auto& info) { return std::string(info.param.name); });

class LastPageInOtherLanguages : public OtherLanguages {
 protected:
  LastPageInOtherLanguages() : OtherLanguages("CongratulationPage") {}
};
// A derived fixture does not inherit the values of its base and would have no cases without this.
// The lambda ends each test's name with the language, as in THAI.
INSTANTIATE_TEST_SUITE_P(Menu, LastPageInOtherLanguages, testing::ValuesIn(looked),
                         [](const auto& info) { return std::string(info.param.name); });

}  // namespace

TEST_P(OtherLanguages, HaveAllPagesOfHome) {
  Begin();
  // The three store tabs share one closing after the last of them. Settings stays open under terms
  // and languages, which close only themselves; progress closes twice, itself and then settings,
  // and that leads home.
  Look({{"best", {"Home/entrances/best"}, 1},
        {"path", {"Home/path"}, 1},
        {"store coins", {"Home/purse/gold"}, 0},
        {"store help", {"store/tabs/help"}, 0},
        {"store exchange", {"store/tabs/exchange"}, 1},
        {"store keys", {"Home/purse/keys"}, 1},
        {"settings", {"Home/options"}, 0},
        {"terms", {"settings/frame/terms"}, 1},
        {"languages", {"settings/frame/language"}, 1},
        {"progress", {"settings/frame/progress"}, 2}});
  // Arabic, number 2, runs from right to left, so its text has to stand at the right.
  EXPECT_EQ(game.Read("settings/privacy/frame/window/text: Text.align"), GetParam().number == 2 ? "Right" : "Left");
  game.WaitFor("Home/play");
  game.SetOnline(false);
  Look({{"offline", {"Home/options", "settings/frame/progress"}, 2}});
  game.PressBack();
  game.WaitFor("quitGame/no");
  game.Wait(0.2f);
  game.Picture("leave");
}

TEST_P(OtherLanguages, HaveAllPagesOfALevel) {
  Begin();
  Save901(game.DataFolder(), 1, {}, "FirstCutsceneplayed,");
  game.WaitFor("Home/play");
  game.Click("Home/play");
  game.WaitUntil([this] { return !game.IsActive("Home"); });
  Look({{"pause", {"hud/settings"}, 0},
        {"begin again", {"pause/frame/reset"}, 1},
        {"skip", {"pause/frame/skip"}, 1},
        {"store", {"metaCounters/coins"}, 1}});
  game.PressBack();
  game.WaitFor("quitLevel/no");
  game.Wait(0.2f);
  game.Picture("leave");
}

TEST_P(LastPageInOtherLanguages, HasAllItsPages) {
  game.Set("outside", engine::Json::Parse(R"({"Adverts.Load": "No fill"})"));
  Begin();
  ChangePlayer(game, [](ZARN_QOX::GameData& player) {
    player.CurrentLevel = 901;
    player.CurrentLevelCategory = ZARN_QOX::EnumLevelCategory::QM46;
    player.congratulationPageId = 1;  // it pays nothing
  });
  auto map = Saved<ZARN_QOX::LevelData>(game, "QMLevelData.json");
  // The first place belongs to level 901, the one the player is said to have just finished, so
  // that the record and the last page agree.
  map.QM46LevelCompleted[0] = 3;
  Save(game, "QMLevelData.json", map);
  game.WaitFor("page/review/no");
  game.Click("page/review/no");
  Look({{"pig", {"page/ways/pig"}, 1},
        {"more", {"page/ways/more"}, 0},
        {"other games", {"moreTray/frame/entrances/games"}, 2},
        {"exchange", {"page/purse/silverKeys"}, 1}});
  game.SetOnline(false);
  // Two presses, two things to close: the notice about the connection, then the store under it.
  Look({{"offline", {"page/purse/gold", "pages/store/coins/gold/get"}, 2}});
  game.WaitFor("page/next");
}

// From the first start into the first level and home again, with the pointer and Escape alone.
class Road : public testing::TestWithParam<int> {};
// The end of the range is left out, so this covers languages 1 to 25.
INSTANTIATE_TEST_SUITE_P(Menu, Road, testing::Range(1, 26));

TEST_P(Road, LeadsIntoTheLevelAndBackInEveryLanguage) {
  Player game;
  game.WaitFor("title/accept");
  game.Click("title/accept");
  const std::string slot = "pages/language/frame/slot[" + engine::ToText(GetParam() - 1) + "]";
  game.WaitFor(slot);
  game.Click(slot);
  game.Click("pages/language/frame/continue");
  game.WaitFor("Home/play");
  game.Wait(0.1f);
  const std::string play = game.Read("Home/play/label: Text.text");
  // Checks both directions at once: English must say "Play", and any other language that says it
  // has no word of its own.
  EXPECT_EQ(play == "Play", GetParam() == 1) << play;
  game.Click("Home/play");
  // Escape is meant for the level, so neither home nor the loading screen may still be there to
  // receive it.
  game.WaitUntil([&] { return !game.IsActive("Home") && !game.IsActive("loading"); });
  game.PressBack();
  game.WaitFor("quitLevel/yes");
  game.Click("quitLevel/yes");
  game.WaitFor("Home/play");
  EXPECT_EQ(game.Read("Home/play/label: Text.text"), play);
}
