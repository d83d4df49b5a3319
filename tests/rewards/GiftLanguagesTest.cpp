/*
 * Walks through the gift pages in four languages and takes a picture of each for a person to look
 * at. Every language gets two games, one at home and one at the end of a level, both prepared by
 * the same lambda with a different level. Only the title of one gift is compared as text.
 */
#include "engine/Numbers.h"
#include "tests/state/Saved.h"

using ZARN_QOX::GameData;

namespace {

const struct {
  int number;
  // Null where there is no text to compare, and then the title is only pictured.
  const char *name, *gifts;
} languages[] = {{1, "ENGLISH", "Gifts"},
                 {4, "GERMAN", "Geschenke"},
                 {24, "THAI", "ของขวัญ"},
                 {2, "ARABIC", nullptr}};  // stored in the order in which it is drawn

}  // namespace

TEST(GiftLanguages, AreThoseOfThePlayer) {
  for (const auto& language : languages) {
    SCOPED_TRACE(language.name);
    const std::string name = language.name;
    // Writes the language as both number and name, since the record holds the two separately. The
    // level also goes into the account name, which keeps home and end apart.
    const auto begin = [&](Player& game, int level) {
      game.options = {{"account", name + engine::ToText(level)}};  // progress of one account would meet in the cloud
      ChangePlayer(game, [&](GameData& player) {
        AnswerHome(player);
        player.DailyGiftOffer.completed = false;
        player.currentLanguage = language.number;
        player.currentLang = language.name;
        player.EarnedStarCount = 47;
        player.CurrentLevel = level;
        player.CurrentLevelCategory = ZARN_QOX::EnumLevelCategory::QM46;
        player.lastLevelCompletedTime = 1200;
      });
    };
    Player home("NewMainMenu");
    begin(home, 901);
    home.WaitFor("daily-gift/frame/bonus50/take");
    home.Wait(1);
    if (language.gifts) EXPECT_EQ(home.Read("daily-gift/frame/bonus100/title: Text.text"), language.gifts);
    home.Picture(name + "-gift");
    home.Click("daily-gift/frame/toRight");
    home.Picture(name + "-more");
    home.Click("daily-gift/frame/toRight");
    home.Wait(1);
    home.Picture(name + "-others");
    home.Click("daily-gift/frame/close");
    home.Click("Home/entrances/gifts");
    home.Picture(name + "-tray");
    home.Click("giftTray/frame/entrances/pig");
    home.Wait(1);
    home.Picture(name + "-pig");

    Player end("CongratulationPage");
    // Level 920 ends a chapter, so this page offers the boxes that are pictured below.
    begin(end, 920);
    end.WaitFor("claim/panel/collect");
    end.Click("claim/panel/collect");
    end.WaitFor("milestone/paper/ok");  // this record has no level yet, which is a round number
    end.Click("milestone/paper/ok");
    end.WaitFor("page/ways/more");
    end.Wait(1);
    end.Picture(name + "-boxes");
    // The question for a review is answered first, before the button behind it is pressed.
    end.Click("page/review/no");
    end.Click("page/ways/more");
    end.Wait(1);
    end.Picture(name + "-end");
  }
}
