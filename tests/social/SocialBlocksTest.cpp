/*
 * Types into the building blocks of the social pages and reads the result back, once in each of
 * four languages. The language is written into the stored player first, and pictures are taken
 * empty and filled.
 */
#include "state/GameData.h"
#include "tests/state/Saved.h"

// What the pages among players are put together from, as players of four languages see and use it.

namespace {

struct Language {
  int number;
  const char* name;
  // Umlauts, Thai and Arabic take several bytes per letter in UTF-8, and must come back unchanged.
  const char* typed;
};

class SocialBlocks : public testing::TestWithParam<Language> {};
INSTANTIATE_TEST_SUITE_P(Social, SocialBlocks,
                         testing::Values(Language{1, "ENGLISH", "Mira"}, Language{4, "GERMAN", "Jörg Großmann"},
                                         Language{24, "THAI", "พ่อครัว"}, Language{2, "ARABIC", "مريم"}),
                         [](const auto& info) { return std::string(info.param.name); });

}  // namespace

TEST_P(SocialBlocks, AreReadAndUsed) {
  Player game("blocks");
  ChangePlayer(game, [](ZARN_QOX::GameData& player) {
    player.currentLanguage = GetParam().number;
    player.currentLang = GetParam().name;
  });
  game.Wait(1);
  game.Picture("empty");
  game.Click("message");
  game.Type(GetParam().typed);
  game.Click("search");
  game.Type(GetParam().typed);
  // The found name follows the search field, so clearing the field has to empty it too.
  EXPECT_EQ(game.Read("found/name: Text.text"), GetParam().typed);
  game.Picture("typed");
  game.Click("search/clear");
  EXPECT_EQ(game.Read("found/name: Text.text"), "");
  game.Click("friend");
  EXPECT_FALSE(game.IsActive("friend/open"));
}
